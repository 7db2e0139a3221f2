using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What a character wears on its model: weapons, wings, ornaments. It needs to be refreshed after every change.</summary>
sealed partial class EquipmentVisual : Component
{
    const string PREFIX = "Equip_", WING = "Equip_Wing", BACK = "Bone05";

    readonly List<SceneObject> attached = [];

    public RynAppearance Appearance { get; set; }

    /// <summary>In towns the weapons hang on the back.</summary>
    public bool OnBack { get; private set; }

    /// <summary>What the right and the left hand hold, wherever it hangs.</summary>
    public SceneObject?[] WeaponGo { get; } = new SceneObject?[2];

    /// <summary>Hangs everything anew on the body.</summary>
    public void Refresh(bool onBack)
    {
        OnBack = onBack;
        foreach (var thing in attached)
        {
            if (thing.Alive())
                thing.DestroyNow();
        }
        attached.Clear();

        WeaponGo[0] = AttachWeapon(0, Appearance.Weapon0);
        WeaponGo[1] = AttachWeapon(1, Appearance.Weapon1);
        var wing = Appearance.Wing >= 0 ? AttachWing(Appearance.Wing) : null;
        AddOrnaments15();
        string? wingPath = ItemModelTable.Items.TryGetValue(Appearance.Wing, out var entry) ? entry.Path : null;
        GearLooks.Wear(new(this, Appearance, wing, wingPath));
        PetVisuals.Refresh(this, Appearance, onBack);
        Owner.Get<SmdAnimator>()?.Rebind();
    }

    /// <summary>The bone of the body with this name, not one of its equipment.</summary>
    public static SceneObject? FindBone(SceneObject at, string name) => at.Name == name ? at : at.FindBelow(name, except: PREFIX);

    /// <summary>A turn from the degrees in which items are placed.</summary>
    public static Quaternion RynQ(float x, float y, float z) =>
        SmdModelLoader.RynRotation(x * Maths.DegreesToRadians, y * Maths.DegreesToRadians, z * Maths.DegreesToRadians);

    /// <summary>Hangs an item's model on a bone; null when the bone or the model is missing.</summary>
    public SceneObject? Attach(int item, string boneName, Vector3 position, Quaternion rotation, string name, int blendMesh = SmdModelLoader.NONE)
    {
        if (!ItemModelTable.Items.TryGetValue(item, out var entry))
        {
            Log.Warning($"[Equip] Modelo {item} sin archivo en ItemModelTable.");
            return null;
        }
        if (FindBone(Owner, boneName) is not { } bone)
        {
            Log.Warning($"[Equip] No hay hueso '{boneName}' en {Owner.Name}.");
            return null;
        }
        if (SmdModelLoader.Load(entry.Path, CharacterModelFactory.ConvertedAssetsRoot, blendMesh) is not { } model)
            return null;
        model.Name = $"{name}_{entry.File}";
        model.SetParent(bone);
        (model.LocalPosition, model.LocalRotation, model.LocalScale) = (position, rotation, Vector3.One);
        model.SetLayerOfAll(Owner.Layer);
        attached.Add(model);
        return model;
    }

    SceneObject? AttachWeapon(int slot, int item)
    {
        if (item < 0)
            return null;
        int blendMesh = ItemGlow.WeaponBlendMesh(item);
        // Ammunition is always carried on the back, and some books never are.
        bool hangs = item is ItemModelTable.MODEL_BOLT or ItemModelTable.MODEL_ARROWS
            || OnBack && item < ItemModelTable.MODEL_HELM && item is not (>= 2581 and <= 2589);
        var weapon = hangs
            ? AttachBack(item, slot == 0, blendMesh)
            : Attach(item, slot == 0 ? "knife_gdf" : "hand_bofdgne01", Vector3.Zero, Quaternion.Identity, $"Equip_Weapon{slot}", blendMesh);
        if (weapon is null)
            return null;

        int level = Appearance.Levels is null ? 0 : Appearance.ItemLevel(slot), bit = RynAppearance.SlotBit(slot);
        ItemGlow.ApplyLevel(weapon, item, level);
        ItemGlow.ApplyTint(weapon, item, level);
        if (blendMesh != SmdModelLoader.NONE)
            ItemGlow.ApplyWeaponBlend(weapon, item);
        if ((Appearance.ExcMask & bit) != 0)
            ItemGlow.ApplyExcellent(weapon, item, null);
        else if ((Appearance.AncMask & bit) != 0)
            ItemGlow.ApplyAncient(weapon, item);
        ItemGlow.ApplyWeaponPasses(weapon, item);
        return weapon;
    }

    /// <summary>Wings flap, capes wave. Null for capes, which are no models.</summary>
    SceneObject? AttachWing(int item)
    {
        if (RynCape.TryCreate(Owner, item, Owner.Layer) is { } cape)
        {
            attached.Add(cape.Owner);
            return null;
        }
        var wing = item switch
        {
            ItemModelTable.MODEL_CAPE_OF_OVERRULE => Attach(item, "Bip01 Neck", new(10, -15, 0), RynQ(0, 90, 0), WING),
            6184 => Attach(item, "Bip01 Neck", new(-47, -7, 0), RynQ(0, 90, 0), WING),
            _ => Attach(item, BACK, new(0, 0, 15), Quaternion.Identity, WING, WingBlendMesh(item)),
        };
        if (wing is null)
            return null;

        WingAlphaBlend(wing);
        ThirdWingFx.Setup(wing, item);
        var animator = wing.Add<SmdAnimator>();
        string clip = $"Item/anims/{ItemModelTable.FileOf(item)}_1.smd";
        animator.AddClip("idle", clip, 0.25f, loop: true);
        animator.AddClip("fly", clip, item == 6180 ? 0.5f : 1, loop: true);
        animator.Play("idle");
        wing.Add<WingFlap>();
        return wing;
    }

    /// <summary>The source mesh of a wing that shines.</summary>
    public static int WingBlendMesh(int item) => item is 6144 or 6147 or 6164 or 6276 ? 0 : SmdModelLoader.NONE;

    /// <summary>Feathers have soft edges: cut-out materials are blended instead.</summary>
    static void WingAlphaBlend(SceneObject wing)
    {
        var renderers = new List<Renderer>();
        wing.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            if (!renderer.Materials.Any(ItemGlow.IsCutout))
                continue;
            renderer.Materials = Array.ConvertAll(renderer.Materials, material =>
            {
                if (!ItemGlow.IsCutout(material))
                    return material;
                var soft = new Material(material!) { Queue = 2990 };
                soft.Set(Material.SOURCE_BLEND, Blend.SOURCE_ALPHA);
                soft.Set(Material.TARGET_BLEND, Blend.ONE_MINUS_SOURCE_ALPHA);
                return soft;
            });
        }
    }
}
