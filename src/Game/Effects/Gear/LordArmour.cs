/*
 * Wear handles an outfit in two independent steps: it hides held models in the book range, then
 * gives lords a BreathingLight for each armour piece with shining textures. ShiningPart decides
 * that once per piece, from the model file, and returns a factory that already holds the renderer
 * and sub-mesh numbers. From then on each light only rewrites the colour of those sub-meshes in
 * its Tick.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The light of a lord's armour breathes; a summoner's book can be hidden.</summary>
static class LordArmour
{
    const int FIRST_BOOK = 2581, LAST_BOOK = 2589;

    public static void Wear(Outfit outfit)
    {
        // This stands before the class test, which returns early for everyone but lords.
        if (ItemGlow.WeaponFxKey("sum") && UiConfig.WeaponFx.Is("sumBook", false))
            HideBooks(outfit);
        if (CharacterModelFactory.BaseClass(outfit.Look.ServerClass) != HeroClass.Lord || !ItemGlow.WeaponFxKey("dl") || !ItemGlow.WeaponFxKey("dlHelm"))
            return;
        foreach (var piece in outfit.Wearer.Owner)
        {
            if (piece.Name.StartsWith("Piece", StringComparison.Ordinal) && ShiningPart(piece) is { } part)
                Effect.Show(part(outfit.Wearer));
        }
    }

    static void HideBooks(Outfit outfit)
    {
        ReadOnlySpan<int> items = [outfit.Look.Weapon0, outfit.Look.Weapon1];
        for (int hand = 0; hand < items.Length; hand++)
        {
            // Both ends count: 2581 and 2589 are hidden, 2590 is not.
            if (items[hand] is >= FIRST_BOOK and <= LAST_BOOK && outfit.Wearer.WeaponGo[hand] is { } book)
                book.Active = false;
        }
    }

    /// <summary>The meshes of a body piece whose textures say that they shine; null without any.</summary>
    static Func<EquipmentVisual, BreathingLight>? ShiningPart(SceneObject piece)
    {
        // Without an underscore IndexOf gives -1, so this becomes 0 and is refused below; "Piece_"
        // is refused too, as nothing follows.
        int name = piece.Name.IndexOf('_') + 1;
        string path = Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Player", piece.Name[name..] + ".smd");
        if (name == 0 || name == piece.Name.Length || AssetPaths.Find(path) is null || SmdModelLoader.Parse(path) is not { } parsed)
            return null;
        var renderers = new List<SkinnedRenderer>();
        piece.GetAllBelow(renderers, includeInactive: true);
        if (renderers.Find(renderer => ItemGlow.IsBase(renderer) && renderer.Mesh is not null) is not { Mesh: { } mesh } body)
            return null;

        // Texture flags go by the file's mesh order, so SubmeshOf translates each index to the
        // built mesh; those without a counterpart are dropped.
        int[] shining =
        [
            .. Enumerable.Range(0, parsed.Submeshes.Length)
                .Where(source => SmdModelLoader.TextureScript(parsed.Submeshes[source].Texture).R)
                .Select(source => SmdModelLoader.SubmeshOf(path, source, SmdModelLoader.NONE))
                .Where(part => part >= 0 && part < mesh.SubMeshCount),
        ];
        return shining.Length == 0 ? null : wearer => new BreathingLight(wearer, piece, body, shining);
    }
}

/// <summary>The shining meshes of one piece of armour.</summary>
sealed class BreathingLight(EquipmentVisual wearer, SceneObject piece, SkinnedRenderer body, int[] parts) : WornEffect(wearer, piece)
{
    public override void Tick()
    {
        if (!body.Alive())
            return;
        // The sine moves the level between 0.6 and 0.8; an exposure of 2 halves that, one below 1
        // changes nothing.
        float level = (MathF.Sin(Now) * 0.1f + 0.7f) / MathF.Max(Air.Now.Exposure, 1);
        Color tint = body.OwnValues is { } own && own.TryGet(Material.COLOR, out System.Numerics.Vector4 color) ? color : Color.White;
        foreach (int part in parts)
            EffectModels.ValuesOf(body, part).Set(Material.COLOR, (tint * level).WithAlpha(1));
    }
}
