/*
 * Gives excellent and ancient items their shine: a chrome layer over the base meshes, and a tint
 * of the surface beneath. Both Apply methods do nothing without a piece or the chrome shader, make
 * their materials on first use, add layers through Copy and end in Deepen, which multiplies the
 * tint into the renderers' records. Calls add up: a second one stacks another layer and deepens
 * the tint again.
 */
using Orvane.Engine;

namespace Orvane;

// Excellent and ancient items.
partial class ItemGlow
{
    static readonly Dictionary<Texture, Material> excMats = [];
    static readonly Color ExcellentDepth = new(0.8f, 0.8f, 0.85f);
    static Material? excBlack, ancBlue, ancGold;

    /// <summary>Wings and capes are never shown as excellent.</summary>
    public static bool IsWingOrCape(int item) => item is (>= 6144 and <= 6150) or (>= 6180 and <= 6194) or (>= 6274 and <= 6279) or 6686;

    /// <summary>The only source mesh that shines on some pieces; -1 for all.</summary>
    public static int ExcOnlyMesh(int item) => item switch
    {
        3643 or 3644 or 4155 or 4156 => 1,
        3645 or 3657 or 4157 or 5705 => 0,
        4169 => 2,
        _ => -1,
    };

    public static void ApplyExcellent(SceneObject? piece, int item, string? path)
    {
        if (piece is null || IsWingOrCape(item) || ChromeShader is null)
            return;
        // A negative number lets all slots shine. The single shining mesh is looked up only with a
        // known path and the switch "rf" on.
        int kept = path is not null && WeaponFxKey("rf") ? SmdModelLoader.SubmeshOf(path, ExcOnlyMesh(item), SmdModelLoader.NONE) : -1;
        excBlack ??= ChromeMaterial(4, null, Color.Black);
        foreach (var renderer in BaseMeshes(piece))
        {
            var materials = new Material?[renderer.MaterialCount];
            for (int i = 0; i < materials.Length; i++)
            {
                var own = renderer.GetMaterial(i);
                if (IsDull(own))
                    continue;
                var texture = own?.MainTexture;
                // With kept at 1, slot 0 turns black and slot 1 shines with its own texture; with
                // kept at -1 the last test never applies.
                materials[i] = texture is null || RynTextures.IsPlaceholder(texture) || kept >= 0 && i != kept ? excBlack : ExcellentMaterial(texture);
            }
            Copy(renderer, LAYER + "Exc", materials);
        }
        Deepen(piece, ExcellentDepth);
    }

    public static void ApplyAncient(SceneObject? piece, int item)
    {
        if (piece is null || ChromeShader is null)
            return;
        var material = IsArmour(item) && new ItemCode(item).Number is 3 or 9 or 17
            ? ancGold ??= ChromeMaterial(5, Chrome2Tex, new(1, 0.7f, 0.2f))
            : ancBlue ??= ChromeMaterial(5, Chrome2Tex, new(0.1f, 0.6f, 1));
        foreach (var renderer in BaseMeshes(piece))
            Copy(renderer, LAYER + "Anc", Filled(renderer, material!));
        // A step of 0.35 from white towards the blue (0.1, 0.6, 1) gives (0.685, 0.86, 1).
        Deepen(piece, Color.Lerp(Color.White, material!.Color, 0.35f));
    }

    /// <summary>Light that is added to a bright surface can't be seen by day, so the surface itself takes some of its colour.</summary>
    static void Deepen(SceneObject piece, Color colour)
    {
        foreach (var renderer in BaseRenderers(piece))
        {
            var record = Reg(renderer);
            // Multiplied into what is there, so a piece with both marks gets both tints; Multiply
            // overwrites, and would wipe this out if it ran later.
            record.Multiplier *= colour;
            Write(record, Luminosity);
        }
    }

    static Material? ExcellentMaterial(Texture texture)
    {
        if (excMats.TryGetValue(texture, out var known) && known.Alive())
            return known;
        return excMats[texture] = ChromeMaterial(4, texture, Color.White)!;
    }
}
