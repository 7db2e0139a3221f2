/*
 * Turns a weapon's entry in WeaponPassTable into layers, each drawing one sub-mesh again with a
 * material for its kind. ApplyWeaponPasses finds the slot, gets a shared material from
 * PassMaterial, adds the layer and registers a PR record, through which PWrite sets colour and
 * movement from then on. HideSolidPasses works on finished layers, so it has to run after that.
 * Each call of ApplyWeaponPasses adds a new set of layers.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Weapons whose parts are drawn again in other ways.
partial class ItemGlow
{
    enum WK { Hide, Add, Chrome, Normal, Black, Mul }

    /// <summary>How one source mesh of a weapon is drawn once more.</summary>
    sealed record WP(int Mesh, WK Kind)
    {
        /// <summary>The glow mode of chrome.</summary>
        public int Mode { get; init; }
        /// <summary>Null for the mesh's own texture.</summary>
        public string? Texture { get; init; }
        public string Folder { get; init; } = "Effect";
        public bool IsClamped { get; init; }
        public Color Colour { get; init; } = Color.White;
        /// <summary>The light of the ground tints it.</summary>
        public bool IsLit { get; init; } = true;
        public Func<double, double>? Light { get; init; }
        public Func<double, Vector2>? Offset { get; init; }
        public Vector2 Scroll { get; init; }
    }

    /// <summary>
    /// The colour isn't part of the key: PWrite puts it on each layer, so weapons with different
    /// colours can share a material.
    /// </summary>
    static readonly Dictionary<(WK Kind, int Mode, Texture Texture), Material> passMats = [];
    static Material? hiddenMat, blackMat;

    public static void ApplyWeaponPasses(SceneObject? weapon, int item)
    {
        if (weapon is null || !WeaponPassTable.TryGetValue(item, out var passes) || !WeaponFxOn(item) || !ItemModelTable.Items.TryGetValue(item, out var entry))
            return;
        // Only the first base mesh gets passes, and its slots are the ones that the table refers
        // to.
        if (BaseMeshes(weapon) is not [{ Mesh: { } mesh } renderer, ..])
            return;

        var own = renderer.Materials;
        // A copy, so that hiding a slot doesn't take its material away from later passes, which
        // read it from own.
        var shown = (Material?[])own.Clone();
        foreach (var pass in passes)
        {
            int slot = SmdModelLoader.SubmeshOf(entry.Path, pass.Mesh, SmdModelLoader.NONE);
            // A source mesh that has no slot in this model is skipped, and the other passes still
            // apply.
            if (slot < 0 || slot >= mesh.SubMeshCount || slot >= own.Length)
                continue;
            if (pass.Kind == WK.Hide)
            {
                // Additive black adds nothing to the picture. The slot disappears but keeps its
                // place, so the numbers of the others don't shift.
                shown[slot] = hiddenMat ??= Plain("p3_oculta", RynTextures.Blending.Additive);
                continue;
            }
            if (PassMaterial(pass, own[slot]) is not { } material)
                continue;

            var layer = CopyNoShadow(renderer, $"{LAYER}W{(int)pass.Kind}_{pass.Mesh}", [material]);
            // The layer has a single material, so its mesh is cut down to the one sub-mesh that
            // this material is for.
            layer.Mesh = SubOnly(mesh, slot);
            if (pass.Kind == WK.Black)
                continue;
            var record = new PR(layer, pass);
            prMap.Add(layer, record);
            prList.Add(record);
            // Written at once because PassTick leaves out passes without a Light or Offset
            // function; they would get no colour otherwise.
            PWrite(record, Clock.Game * 1000);
        }
        renderer.Materials = shown;
    }

    /// <summary>For weapons that are half transparent: layers that cover or darken what lies behind would make them solid again.</summary>
    public static void HideSolidPasses(SceneObject weapon)
    {
        var layers = new List<SkinnedRenderer>();
        weapon.GetAllBelow(layers, includeInactive: true);
        foreach (var layer in layers)
        {
            // Black layers have no record in prMap, so they are known by their shared material
            // instead.
            bool isBlack = blackMat is not null && layer.GetMaterial(0) == blackMat;
            if (isBlack || prMap.TryGetValue(layer, out var record) && record.Pass.Kind is (WK.Normal or WK.Mul))
                layer.Enabled = false;
        }
    }

    static Material? PassMaterial(WP pass, Material? own)
    {
        // The weapon's own material, not a copy. If the slot has none, the pass is skipped.
        if (pass.Kind == WK.Normal)
            return own;
        if (pass.Kind == WK.Black)
            return blackMat ??= Plain("p3_negro", RynTextures.Blending.Opaque);
        // Chrome falls back on the texture of its mode, the other kinds on the texture of the
        // mesh. If neither is found, the pass is dropped.
        var texture = pass.Kind == WK.Chrome && pass.Texture is null ? TexForMode(pass.Mode) : PassTex(pass, own);
        if (texture is null)
            return null;
        if (passMats.TryGetValue((pass.Kind, pass.Mode, texture), out var known) && known.Alive())
            return known;

        Material? material;
        if (pass.Kind == WK.Chrome)
        {
            material = ChromeMaterial(pass.Mode, texture, Color.White);
            material?.Name = "p3_cromo" + pass.Mode;
        }
        else
        {
            material = RynTextures.Create(texture, RynTextures.Blending.Additive);
            material.Name = (pass.Kind == WK.Mul ? "p3_mul_" : "p3_") + texture.Name;
            if (pass.Kind == WK.Mul)
            {
                // What lies behind is multiplied with the texture.
                material.Set(Material.SOURCE_BLEND, Blend.ZERO);
                // With the source at zero only the product is left: 0.8 behind a texel of 0.5
                // becomes 0.4.
                material.Set(Material.TARGET_BLEND, Blend.SOURCE_COLOR);
                material.Queue = 3020;
            }
        }
        if (material is not null)
            passMats[(pass.Kind, pass.Mode, texture)] = material;
        return material;
    }

    static Texture? PassTex(WP pass, Material? own)
    {
        string root = ClientConfig.AssetsRoot;
        if (pass.Texture is not null)
        {
            var named = RynTextures.LoadTexture(pass.Texture, root, Path.Combine(root, pass.Folder)).Texture;
            named?.Wrap = pass.IsClamped ? TextureWrap.Clamp : TextureWrap.Repeat;
            return named;
        }
        if (own?.MainTexture is not { } texture || RynTextures.IsPlaceholder(texture))
            return null;
        // Movement runs past the edge of the texture, so it has to repeat. The wrap belongs to the
        // texture itself and thus changes for everything that uses it.
        if (pass.Scroll != default || pass.Offset is not null)
            texture.Wrap = TextureWrap.Repeat;
        return texture;
    }

    static Material Plain(string name, RynTextures.Blending blend)
    {
        var material = RynTextures.Create(Texture.Black, blend);
        material.Name = name;
        return material;
    }
}
