/*
 * Turns an item's level into glow layers, a tint of its own colour and, for three armour sets,
 * chrome under the cut-out parts. ApplyLevel adds one layer for each mode from ModesForLevel and
 * then has LevelMeshMask blank parts of certain shields. ApplyTint and ApplyMgBab2 register
 * renderers through Reg and write their first values at once. The underlay materials are static,
 * made on first need and shared by all pieces.
 */
using Orvane.Engine;

namespace Orvane;

// Items shine the more, the higher their level.
partial class ItemGlow
{
    /// <summary>
    /// MakeUnderlay fills all three together; a chrome that is not null stands for the whole set
    /// being ready.
    /// </summary>
    static Material? bab2Chrome, bab2Black, bab2None;

    // The operator can switch these looks off.
    public static bool FxAncientSpiral => CfgFx("ancientSpiral");
    public static bool FxLevelTint => CfgFx("levelTint");
    public static bool FxMgBab2 => CfgFx("mgBab2");
    public static bool FxWeaponBlend => CfgFx("weaponBlend");

    public static bool CfgFx(string key) => UiConfig.ItemFx.Is(key, true);

    /// <summary>The lowest item level that glows like this: 1 to 7 stand for 3, 5 ... 15.</summary>
    public static int LevelConvert(int glow) => glow is >= 1 and <= 7 ? 2 * glow + 1 : 0;

    /// <summary>
    /// The modes are applied in the order given here. Levels 7 and 8 get one layer, 9 and 10 two,
    /// and from 11 on there are three, where mode 3 takes the place of mode 2 at 13.
    /// </summary>
    public static int[] ModesForLevel(int level) => level switch
    {
        < 7 => [],
        < 9 => [0],
        < 11 => [0, 1],
        < 13 => [2, 1, 0],
        _ => [3, 1, 0],
    };

    /// <summary>
    /// Modes 0 and 1 take the item's main colour, 2 and 3 the second one. At level 13 that is mode
    /// 3 in Color2For, then 1 and 0 in ColorFor; from level 15 on each colour is multiplied by 1.6.
    /// </summary>
    public static void ApplyLevel(SceneObject? piece, int item, int level)
    {
        int[] modes = ModesForLevel(level);
        float blaze = level < 15 ? 1 : 1.6f;
        foreach (int mode in modes)
            Apply(piece, [mode], (mode < 2 ? ColorFor(item) : Color2For(item)) * blaze);
        // The mask edits layers that exist already, so it has to come after the loop.
        if (piece is not null && modes.Length > 0)
            LevelMeshMask(piece, item);
    }

    /// <summary>A few shields shine only in part.</summary>
    public static bool LevelMeshOn(int item, int mode, int mesh) => item switch
    {
        3088 => mode >= 2 || mesh != 2,
        3091 => mesh == 0,
        3092 => mode >= 2 || mesh == 0,
        _ => true,
    };

    /// <summary>Changes the item's own colour: low levels breathe, high ones take on the colour in which they shine.</summary>
    public static void ApplyTint(SceneObject? piece, int item, int level)
    {
        // Below level 3 the method returns without touching the piece, so it does not undo an
        // earlier tint.
        if (level < 3 || piece is null || !FxLevelTint)
            return;
        var (tint, factor) = TintFor(level);
        // The more light lies on it, the darker the item itself must be for its drawing to be seen.
        var hue = level switch
        {
            < 7 => Color.White,
            < 11 => Color.Lerp(Color.White, ColorFor(item), 0.15f),
            < 13 => Color.Lerp(Color.White, ColorFor(item), 0.5f) * 0.9f,
            < 15 => Color.Lerp(Color.White, Color2For(item), 0.3f) * 0.8f,
            _ => Color.Lerp(Color.White, ColorFor(item), 0.4f) * 0.65f,
        };
        foreach (var renderer in BaseRenderers(piece))
        {
            var record = Reg(renderer);
            (record.Tint, record.Factor, record.Multiplier) = (tint, factor, hue);
            Write(record, Luminosity);
        }
    }

    /// <summary>
    /// The factor is below 1 only for the steady tints: level 8 gives 0.8, level 9 and above 0.9.
    /// </summary>
    public static (Tint Tint, float Factor) TintFor(int level) => level switch
    {
        < 3 => (Tint.None, 1),
        < 5 => (Tint.Warm, 1),
        < 7 => (Tint.Cool, 1),
        < 9 => (Tint.Steady, 0.8f),
        _ => (Tint.Steady, 0.9f),
    };

    /// <summary>Three armour sets have chrome below their cut-out parts.</summary>
    public static bool IsMgBab2(int item) => item is >= ItemOptions.ARMOR and < ItemOptions.WING && new ItemCode(item).Number is 15 or 20 or 23;

    public static void ApplyMgBab2(SceneObject? piece, int item, int level)
    {
        // MakeUnderlay stands last because it loads a texture and may warn; pieces that do not
        // qualify never get that far.
        if (piece is null || !FxMgBab2 || !IsMgBab2(item) || ChromeShader is null || !MakeUnderlay())
            return;
        var multiplier = new ItemCode(item).Number switch
        {
            15 => Color.White,
            20 => new(0.85f, 0.85f, 1.2f),
            _ => new Color(0.3f, 0.8f, 1),
        };
        foreach (var renderer in BaseMeshes(piece))
        {
            if (renderer.Mesh is null || !renderer.Materials.Any(IsCutout))
                continue;
            // Each copy keeps one material for every slot of the source, with bab2None where the
            // part is not cut out, so that the slots still match the submeshes. The black copy has
            // queue 2440 and the chrome 2445, which puts the black underneath.
            CopyNoShadow(renderer, LAYER + "Bab2U", Array.ConvertAll(renderer.Materials, material => IsCutout(material) ? bab2Black : bab2None));
            var layer = CopyNoShadow(renderer, LAYER + "Bab2", Array.ConvertAll(renderer.Materials, material => IsCutout(material) ? bab2Chrome : bab2None));
            // Only the chrome copy is registered and tinted; the black one stays as it was made.
            var record = Reg(layer);
            (record.Multiplier, record.FollowsExposure) = (multiplier, true);
            (record.Tint, record.Factor) = FxLevelTint ? TintFor(level) : (Tint.None, 1);
            Write(record, Luminosity);
        }
    }

    static bool MakeUnderlay()
    {
        if (bab2Chrome is not null)
            return true;
        // A missing texture leaves bab2Chrome null, so each later call looks for it again.
        if (EffectTex("bab2.jpg") is not { } texture)
        {
            Log.Warning("[Bab2] falta Effect/bab2.jpg");
            return false;
        }
        texture.Wrap = TextureWrap.Repeat;
        bab2Chrome = ChromeMaterial(0, texture, Color.White)!;
        (bab2Chrome.Name, bab2Chrome.Queue) = ("bab2_chrome", 2445);
        bab2Black = RynTextures.Create(Texture.Black, RynTextures.Blending.Opaque);
        (bab2Black.Name, bab2Black.Queue) = ("bab2_black", 2440);
        bab2Black.Set(Material.CULL, 0);
        bab2None = ChromeMaterial(1, null, Color.Black)!;
        bab2None.Name = "bab2_none";
        return true;
    }

    /// <summary>Takes the parts that do not shine out of the level layers.</summary>
    static void LevelMeshMask(SceneObject piece, int item)
    {
        if (item is not (3088 or 3091 or 3092) || !ItemModelTable.Items.TryGetValue(item, out var entry))
            return;
        var layers = new List<SkinnedRenderer>();
        piece.GetAllBelow(layers, includeInactive: true);
        foreach (var layer in layers)
        {
            // Level layers are known by a digit right after the prefix, which is their mode. Other
            // layers, such as those whose names go on with Bab2, fail this test and keep their
            // materials.
            if (IsBase(layer) || layer.Name.Length <= LAYER.Length || !char.IsAsciiDigit(layer.Name[LAYER.Length]))
                continue;
            int mode = layer.Name[LAYER.Length] - '0';
            // A copy is changed and then assigned as a whole, so the array that was read stays as
            // it is.
            var materials = (Material?[])layer.Materials.Clone();
            for (int mesh = 0; mesh < 8; mesh++)
            {
                // Mesh numbers of the model file are translated to material slots; -1 means that
                // the mesh keeps its shine. For item 3088 in mode 0 only mesh 2 is blanked, while
                // in mode 2 or 3 nothing is.
                int slot = LevelMeshOn(item, mode, mesh) ? -1 : SmdModelLoader.SubmeshOf(entry.Path, mesh, SmdModelLoader.NONE);
                if (slot >= 0 && slot < materials.Length)
                    materials[slot] = null;
            }
            layer.Materials = materials;
        }
    }
}
