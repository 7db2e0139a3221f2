/*
 * Wear looks for the star weapon in either hand and lets Hang build a wing on that hand's bone.
 * Hang loads the model, freezes it in one pose, lays extra glowing copies of single meshes over it
 * and hands two of those to the effect. Draw then changes their colours in each frame and scatters
 * marks over the wing's bones. The effect owns the wing: End destroys it, layers included.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The wing on the hand that holds the star weapon: folded while the weapon hangs on the back, else spread. It shines and pulses.</summary>
sealed class PhoenixWing(EquipmentVisual wearer, SceneObject wing, ModelBones bones, SkinnedRenderer? pulsing, SkinnedRenderer? green) : WornEffect(wearer, wing)
{
    const int STAR_WEAPON = 35;
    const string MODEL = "Item/sword36wing";

    /// <summary>
    /// The order is that of the weapon slots: 0 is right, 1 is left.
    /// </summary>
    static readonly string[] hands = ["Bip01 R Hand", "Bip01 L Hand"];

    public static void Wear(Outfit outfit)
    {
        ReadOnlySpan<int> items = [outfit.Look.Weapon0, outfit.Look.Weapon1];
        for (int hand = 0; hand < items.Length; hand++)
        {
            if (items[hand] == STAR_WEAPON && ItemGlow.WeaponFxKey("rf") && EquipmentVisual.FindBone(outfit.Wearer.Owner, hands[hand]) is { } bone)
                Hang(outfit.Wearer, bone, hand);
        }
    }

    public override void Draw()
    {
        // The sine is lifted to 0 to 2, so the pulse runs from 0.4 to 1 before exposure dims it.
        float calm = 1 / MathF.Max(Air.Now.Exposure, 1), pulse = ((MathF.Sin(Now * 3) + 1) * 0.3f + 0.4f) * calm;
        // Either layer can be null, when its texture, material or mesh was missing.
        if (pulsing.Alive())
            EffectModels.ValuesOf(pulsing, 0).Set(Material.COLOR, new Color(pulse, pulse, pulse));
        if (green.Alive())
            EffectModels.ValuesOf(green, 0).Set(Material.COLOR, new Color(0.15f, 1, 0.25f) * calm);

        // One size for all marks of a frame, 0.3 to just under 0.4; the turn differs from bone to
        // bone.
        float scale = Whole(30) / 300f + 0.3f;
        for (int bone = 3; bone <= 20; bone++)
        {
            if (bone is not (11 or 12) && bones.Has(bone))
                Sheets.Marks.Glow(bones.At(bone), scale, new(0.18f, 0.45f, 0.22f), Whole(360));
        }
    }

    public override void End() => Thing.Destroy();

    static void Hang(EquipmentVisual wearer, SceneObject bone, int hand)
    {
        if (EffectModels.Load(MODEL) is not { } wing)
            return;
        wing.Name = "Equip_RfsWing" + hand;
        // The parent comes first, since the position and rotation below are meant relative to the
        // hand.
        wing.SetParent(bone);
        (wing.LocalPosition, wing.LocalRotation) = (new(15, -5, 0), EquipmentVisual.RynQ(hand == 0 ? 80 : 100, 10, -75));
        wing.SetLayerOfAll(wearer.Owner.Layer);

        // The clip holds the poses; it never runs.
        var animator = wing.Add<SmdAnimator>();
        animator.AddClip("open", "Item/anims/sword36wing_1.smd", 0, loop: false);
        // Frame 0 is folded, frame 2 spread. OnBack is read only here, so a running wing keeps its
        // pose.
        animator.SampleNow("open", wearer.OnBack ? 0 : 2);
        animator.Enabled = false;
        // The wing takes over the tint of the wearer's body, if that has one.
        if (wearer.Owner.GetBelow<SkinnedRenderer>()?.OwnValues is { } values && values.TryGet(Material.COLOR, out System.Numerics.Vector4 tint))
            RynLighting.Apply(wing, tint, 1);

        string path = Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, MODEL + ".smd");
        // Fetched before any layer exists, so that it is the wing's own renderer and not a copy.
        var body = wing.GetBelow<SkinnedRenderer>();
        var pulsing = LightLayer(body, path, 0, LoadShine());
        var green = LightLayer(body, path, 1, body?.GetMaterial(1)?.MainTexture);
        // A second layer over mesh 1. Its values are set once, so the effect needs no reference to
        // it.
        if (Layer(body, path, 1, "Glow_RfsC3", ItemGlow.ChromeMaterial(5, ItemGlow.Chrome2Tex, Color.White)) is { } gleam)
        {
            var still = gleam.OwnValues = new();
            still.Set("_RynExcFixed", 1);
            still.Set("_RynExcL", 1);
        }
        Show(new PhoenixWing(wearer, wing, new(wing, path), pulsing, green));
    }

    static Texture? LoadShine()
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        return RynTextures.LoadTexture("PhoenixSoul_render.jpg", root, Path.Combine(root, "Item")).Texture;
    }

    /// <summary>
    /// A placeholder picture gives no layer, rather than a glowing blank over the wing.
    /// </summary>
    static SkinnedRenderer? LightLayer(SkinnedRenderer? body, string path, int sourceMesh, Texture? texture) => RynTextures.IsPlaceholder(texture)
        ? null
        : Layer(body, path, sourceMesh, "Glow_RfsP" + sourceMesh, RynTextures.Create(texture, RynTextures.Blending.Additive));

    /// <summary>One mesh of the wing once more, in another material.</summary>
    static SkinnedRenderer? Layer(SkinnedRenderer? body, string path, int sourceMesh, string name, Material? material)
    {
        // The mesh number in the file can differ from that in the built mesh, so it is translated
        // and then checked against the range.
        int subMesh = SmdModelLoader.SubmeshOf(path, sourceMesh, SmdModelLoader.NONE);
        if (material is null || body?.Mesh is not { } mesh || subMesh < 0 || subMesh >= mesh.SubMeshCount)
            return null;
        var layer = ItemGlow.CopyNoShadow(body, name, [material]);
        // The copy keeps a single sub-mesh, to match its single material; that is why Draw always
        // writes to index 0.
        layer.Mesh = ItemGlow.SubOnly(mesh, subMesh);
        return layer;
    }
}
