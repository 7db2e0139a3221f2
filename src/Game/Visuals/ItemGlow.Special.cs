/*
 * Gives single items and figures fixed looks made of tints, chrome layers, an additive card layer
 * or a darker body. Tints go into a renderer's record through Multiply or SetDarkBody, while shine
 * is added as layers by Apply, ApplySmr or Copy. The names of these layers begin with LAYER, so a
 * later walk over the base meshes passes them by. Materials for cards and for ApplyPcRoom are made
 * on first use and kept until ForgetMaterials drops them.
 */
using Orvane.Engine;

namespace Orvane;

// Items and figures with looks of their own.
partial class ItemGlow
{
    public const int JewelOfLuckModel = 7368, TalismanModel = 7371;

    static readonly Color JewelOfLuckGreen = new(0.1f, 1, 0.5f), ZozaroChrome = new(0.5f, 0.25f, 0), pcRoom = new(0.9f, 0.7f, 1);
    static readonly Dictionary<string, Material?> cardMats = [];
    static Material? pcChrome, pcMetal, pcNone;

    public static void ApplyJewelOfLuck(SceneObject? piece, bool icon)
    {
        // Multiply replaces the tint, so repeating it changes nothing, but Apply adds new layers
        // at each call.
        Multiply(piece, new(0.35f, 1.15f, 0.6f));
        // The numbers are glow modes, with one layer for each. An icon gets mode 1 alone, at four
        // fifths of the colour: (0.08, 0.8, 0.4).
        Apply(piece, icon ? [1] : [1, 0], icon ? JewelOfLuckGreen * 0.8f : JewelOfLuckGreen);
    }

    /// <summary>A chest: emerald or white.</summary>
    public static void ApplyCofre(SceneObject? piece, bool esmeralda, bool icon)
    {
        Multiply(piece, esmeralda ? new(0.25f, 1.1f, 0.55f) : new(1.15f, 1.15f, 1.2f));
        var colour = esmeralda ? new Color(0.05f, 0.9f, 0.4f) : new(0.95f, 0.97f, 1);
        Apply(piece, icon ? [1] : [0, 1], icon ? colour * 0.8f : colour);
    }

    public static string? ChaosCardLayer(int item) => item switch
    {
        7222 => "Item/partCharge1/juju_r.jpg",
        7260 => "Item/partCharge3/jujug_R.jpg",
        7261 => "Item/partCharge3/jujul_R.jpg",
        7263 => "Item/partCharge3/jujum_R.jpg",
        _ => null,
    };

    public static void ApplyChaosCard(SceneObject? piece, int item, bool icon)
    {
        if (piece is null || ChaosCardLayer(item) is not { } path)
            return;
        // A failed read is kept as null too, so the file isn't read again for every card until the
        // cache is cleared.
        if (!cardMats.TryGetValue(path, out var material))
        {
            var texture = RynTextures.ReadFile(Path.Combine(ClientConfig.AssetsRoot, path)).Texture;
            cardMats[path] = material = texture is null ? null : RynTextures.Create(texture, RynTextures.Blending.Additive);
        }
        if (material is null)
            return;
        foreach (var renderer in BaseMeshes(piece))
        {
            if (renderer.Mesh is null)
                continue;
            var record = Reg(CopyNoShadow(renderer, LAYER + "Card", [material]));
            // With this set, TryLight leaves the light of the layer white. The steady tint holds
            // an icon at 0.8 without further writes, whereas Tint.Card makes Tick rewrite the
            // layer.
            record.HasFixedLight = true;
            (record.Tint, record.Factor) = icon ? (Tint.Steady, 0.8f) : (Tint.Card, 1);
            Write(record, Luminosity);
        }
    }

    /// <summary>The colour of bosses that are covered in chrome.</summary>
    public static bool ChromeBossColor(int monster, out Color colour)
    {
        colour = monster switch
        {
            38 => new(1, 0.2f, 0),
            52 or 700 or 701 or 702 => Color.White,
            59 => ZozaroChrome,
            67 => new(0.8f, 0.8f, 1),
            _ => Color.Clear,
        };
        // Color.Clear has an alpha of 0 and stands for no match, so a colour in the list needs an
        // alpha above 0 to count.
        return colour.A > 0;
    }

    public static bool IsGolden(int monster) => monster is 43 or 53 or 54 or (>= 78 and <= 83) or (>= 493 and <= 502);

    /// <summary>Covers a body, but not what it carries.</summary>
    public static void ApplyBodyChrome(SceneObject? figure, Color colour)
    {
        foreach (var renderer in BaseMeshes(figure))
        {
            // The figure can't be null here: BaseMeshes gives an empty list for null, and the loop
            // doesn't run.
            if (!IsEquipment(renderer.Owner, figure!))
                ApplySmr(renderer, [0], colour);
        }
    }

    /// <summary>Only the first material of a piece shines.</summary>
    public static void ApplyPcRoom(SceneObject? piece)
    {
        if (piece is null || ChromeShader is null)
            return;
        pcChrome ??= ChromeMaterial(0, EffectTex("eff_lighting.jpg"), pcRoom);
        pcMetal ??= ChromeMaterial(1, EffectTex("eff_lighting.jpg"), pcRoom);
        pcNone ??= ChromeMaterial(1, null, Color.Black);
        foreach (var renderer in BaseMeshes(piece))
        {
            Copy(renderer, LAYER + "PcC", First(pcChrome!));
            Copy(renderer, LAYER + "PcM", First(pcMetal!));

            Material?[] First(Material material)
            {
                // Filled makes a new array at each call, so the two layers don't share one. It is
                // empty for a mesh without sub-meshes, hence the check of the length.
                var materials = Filled(renderer, pcNone!);
                if (materials.Length > 0)
                    materials[0] = material;
                return materials;
            }
        }
    }

    /// <summary>Takes so much from the light that falls on a renderer.</summary>
    public static void SetDarkBody(Renderer? renderer, float darker)
    {
        if (renderer is null)
            return;
        var record = Reg(renderer);
        // Replaces the former value instead of adding to it, so 0 brings back the full light.
        record.Darker = darker;
        Write(record, Luminosity);
    }

    static void Multiply(SceneObject? piece, Color multiplier)
    {
        foreach (var renderer in BaseRenderers(piece))
        {
            var record = Reg(renderer);
            record.Multiplier = multiplier;
            Write(record, Luminosity);
        }
    }

    static bool IsEquipment(SceneObject at, SceneObject figure)
    {
        // Starts at the renderer's own object and stops before the figure, whose own name
        // therefore doesn't count. A null parent ends the walk as well.
        for (var above = at; above is not null && above != figure; above = above.Parent)
        {
            if (above.Name.StartsWith("Equip_", StringComparison.Ordinal))
                return true;
        }
        return false;
    }
}
