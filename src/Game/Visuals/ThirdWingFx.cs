/*
 * Adds moving light to the wings of items 6180 and 6183. Setup attaches the component and sets
 * Wing, which OnSetUp needs to choose material slots by the names of their textures. It gives some
 * slots additive materials and remembers their numbers, and for the sword wing it may add a second
 * renderer as a shining layer. OnLateUpdate then sets colours and the texture's place from the
 * game clock.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Lightning and blades that shine on two of the greatest wings.</summary>
[Order(1000)]
sealed class ThirdWingFx : Component
{
    const int LIGHTNING_WING = 36, SWORD_WING = 39;
    static readonly Vector4 STILL = new(1, 1, 0, 0);

    SkinnedRenderer? smr, layer;
    /// <summary>
    /// A -1 means that no texture matched; SetIdx skips such a slot.
    /// </summary>
    int lightIdx = -1, glowIdx = -1, dimIdx = -1;

    /// <summary>The wing's number in its item group.</summary>
    public int Wing { get; private set; }

    public static void Setup(SceneObject? wing, int item)
    {
        if (wing is not null && item is 6180 or 6183)
            wing.Add<ThirdWingFx>().Wing = item - ItemModelTable.MODEL_WING;
    }

    protected override void OnSetUp()
    {
        var renderers = new List<SkinnedRenderer>();
        Owner.GetAllBelow(renderers, includeInactive: true);
        smr = renderers.Find(ItemGlow.IsBase);
        if (smr?.Mesh is null)
        {
            Enabled = false;
            return;
        }

        var materials = (Material?[])smr.Materials.Clone();
        int layerSlot = -1;
        for (int i = 0; i < materials.Length; i++)
        {
            if (materials[i] is not { MainTexture: { } texture } material)
                continue;
            string name = texture.Name.ToLowerInvariant();
            if (Wing == LIGHTNING_WING && name.StartsWith("lightningblast", StringComparison.Ordinal))
            {
                materials[lightIdx = i] = Add(material);
                // OnLateUpdate shifts this texture by up to 0.75, so it has to repeat for the
                // image to run on past its edge.
                texture.Wrap = TextureWrap.Repeat;
            }
            else if (Wing == LIGHTNING_WING && name.StartsWith("wing3chaking", StringComparison.Ordinal) && material.Values.GetFloat(ItemGlow.ALPHA_TEST) < 0.5f)
            {
                materials[glowIdx = i] = Add(material);
            }
            else if (Wing == SWORD_WING && name.StartsWith("msword02", StringComparison.Ordinal))
            {
                materials[dimIdx = i] = Add(material);
            }
            else if (Wing == SWORD_WING && name.StartsWith("msword01", StringComparison.Ordinal))
            {
                // This slot keeps its own material; the shine comes from a layer over it.
                layerSlot = i;
            }
        }
        smr.Materials = materials;
        if (layerSlot >= 0)
            layer = AddLayer(smr, layerSlot);
    }

    protected override void OnLateUpdate()
    {
        if (!smr.Alive())
            return;
        if (Wing == SWORD_WING)
        {
            // One pulse takes about 3.1 seconds. At 0.5 the dim slot gets 0.25 and the layer 0.4.
            float pulse = MathF.Abs(MathF.Sin((float)Clock.Game)), dim = 0.3f * pulse + 0.1f;
            SetIdx(dimIdx, new(dim, dim, dim, 1), STILL);
            if (layer.Alive())
                (layer.OwnValues ??= new()).Set(Material.COLOR, new Color(0.8f * pulse, 0.8f * pulse, 0.8f * pulse, 1));
            return;
        }
        // The remainder runs from 0 to below 16, and the whole division by 4 makes steps 0 to 3 of
        // 0.16 seconds each. At 0.5 seconds, 12 / 4 gives 3, an offset of 0.75.
        int step = (int)(25 * Clock.Game % 16) / 4;
        SetIdx(glowIdx, new(1, 0.7f, 0.5f, 1), STILL);
        SetIdx(lightIdx, new(0.9f, 0.6f, 0.3f, 1), new(1, 1, step * 0.25f, 0));
    }

    static Material Add(Material material) => RynTextures.Create(material.MainTexture, RynTextures.Blending.Additive);

    void SetIdx(int slot, Color colour, Vector4 place)
    {
        if (slot < 0)
            return;
        // The slot's values are made on first use and found again in later frames.
        if (smr!.GetOwnValues(slot) is not { } values)
            smr.SetOwnValues(slot, values = new());
        values.Set(Material.COLOR, colour);
        values.Set(Material.MAIN_TEXTURE_PLACE, place);
    }

    static SkinnedRenderer? AddLayer(SkinnedRenderer wing, int slot)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        if (RynTextures.LoadTexture("msword01_r.jpg", root, Path.Combine(root, "Item")).Texture is not { } texture)
            return null;
        texture.Wrap = TextureWrap.Repeat;
        var layer = new SceneObject("Wing3Layer", wing.Owner.Parent) { Layer = wing.Owner.Layer }.Add<SkinnedRenderer>();
        // The layer takes one slot of the wing's mesh and the wing's own bones, so it moves with
        // the wing.
        layer.Mesh = ItemGlow.SubOnly(wing.Mesh!, slot);
        layer.Bones = wing.Bones;
        layer.Material = RynTextures.Create(texture, RynTextures.Blending.Additive);
        return layer;
    }
}
