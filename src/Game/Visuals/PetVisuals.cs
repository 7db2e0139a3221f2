using System.Numerics;
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>The pets and the mount of each character.</summary>
static class PetVisuals
{
    const string MOUNT = "Equip_Mount";

    /// <summary>Pets walk and fly on their own, outside of the model that they belong to.</summary>
    static readonly ConditionalWeakTable<EquipmentVisual, List<SceneObject>> petsByOwner = [];

    /// <summary>Replaces what the character had before.</summary>
    public static void Refresh(EquipmentVisual owner, RynAppearance look, bool safeZone)
    {
        Forget(owner);
        foreach (var child in owner.Owner)
        {
            if (child.Name.StartsWith(MOUNT, StringComparison.Ordinal))
                child.Destroy();
        }
        if (look.Mount != RynAppearance.MountNone)
            AddMount(owner, look, safeZone);

        if (look.Helper is 0 or 1)
            AddPet(owner, "Player", look.Helper == 0 ? "Helper01" : "Helper02", 0.7f, PetBrain.Kind.Mount, 0.5f, blendMesh: look.Helper == 0 ? 1 : -1);
        if (look.DarkRaven)
            AddPet(owner, "Skill", "darkspirit", 0.7f, PetBrain.Kind.Raven, 0.4f);
        switch (look.Pet)
        {
            case 64: AddPet(owner, "Item/partCharge4", "demon", 0.2f, PetBrain.Kind.Demon, 0.5f); break;
            case 65: AddPet(owner, "Item/partCharge4", "maria", 0.4f, PetBrain.Kind.Stand, 0.5f, blendMesh: 0); break;
            case 67: AddPet(owner, "Item/xmas", "xmas_deer", 0.8f, PetBrain.Kind.Collecter, 0.5f); break;
            case 80: AddPet(owner, "Item", "PandaPet", 0.8f, PetBrain.Kind.Collecter, 0.5f); break;
            case 106: AddPet(owner, "Item/partcharge7", "pet_unicorn", 0.6f, PetBrain.Kind.Unicorn, 0.8f); break;
            case 123: AddPet(owner, "Item", "skeletonpet", 0.4f, PetBrain.Kind.Skeleton, 0.5f); break;
        }
    }

    public static void Forget(EquipmentVisual owner)
    {
        if (!petsByOwner.TryGetValue(owner, out var pets))
            return;
        foreach (var pet in pets)
        {
            if (pet.Alive())
                pet.Destroy();
        }
        petsByOwner.Remove(owner);
    }

    /// <summary>Whom the pets follow: the figure that walks, which gets its model only after the pets were made. Null once it is gone.</summary>
    public static SceneObject? WalkerOf(EquipmentVisual? owner) => owner.Alive() ? owner.Owner.Parent ?? owner.Owner : null;

    static void AddMount(EquipmentVisual owner, in RynAppearance look, bool safeZone)
    {
        bool isHorse = look.Mount == RynAppearance.MountDarkHorse, isFenrir = look.Mount > RynAppearance.MountDarkHorse;
        string name = look.Mount switch
        {
            RynAppearance.MountUniria => "Rider01",
            RynAppearance.MountDinorant => "Rider02",
            RynAppearance.MountDarkHorse => "DarkHorse",
            _ => "fenril_" + look.FenrirColor switch { 1 => "black", 2 => "blue", 4 => "gold", _ => "red" },
        };
        if (Load("Skill", name, SmdModelLoader.NONE) is not { } mount)
            return;
        mount.Name = $"{MOUNT}_{name}";
        mount.SetParent(owner.Owner);
        (mount.LocalPosition, mount.LocalRotation, mount.LocalScale) = (Vector3.Zero, Quaternion.Identity, new(isHorse ? 1 : 0.9f));
        mount.SetLayerOfAll(owner.Owner.Layer);

        // The dinorant flies where there is no ground.
        int flies = look.Mount == RynAppearance.MountDinorant && MapLoader.LoadedMap is 8 or 10 ? 1 : 0;
        var animator = mount.Add<SmdAnimator>();
        Add("stop", 1 + flies, isFenrir ? 0.4f : isHorse ? 0.3f : 0.34f);
        Add("walk", isHorse || isFenrir ? 2 : 3 + flies, isFenrir ? 1 : 0.34f);
        if (isHorse)
        {
            Add("atk", 3, 0.34f);
            Add("quake", 4, 0.34f);
        }
        animator.Play("stop");
        var follow = mount.Add<MountFollow>();
        (follow.Body, follow.IsDarkHorse) = (owner.Owner.Get<SmdAnimator>(), isHorse);
        mount.Active = !safeZone;

        void Add(string key, int clip, float speed) => animator.AddClip(key, $"Skill/anims/{name}_{clip}.smd", speed, loop: true);
    }

    static void AddPet(EquipmentVisual owner, string folder, string file, float scale, PetBrain.Kind kind, float speed, int blendMesh = SmdModelLoader.NONE)
    {
        if (Load(folder, file, blendMesh) is not { } model)
            return;
        model.Name = "Pet_" + file;
        RynSpace.ApplyModelBasis(model, scale);
        var holder = new SceneObject("PetHolder_" + file);
        model.SetParent(holder);
        holder.SetLayerOfAll(owner.Owner.Layer);

        var animator = model.Add<SmdAnimator>();
        animator.AddClip("stop", $"{folder}/anims/{file}_1.smd", speed, loop: true);
        for (int i = 1; i <= 3 && kind == PetBrain.Kind.Raven; i++)
            animator.AddClip("a" + i, $"{folder}/anims/{file}_{i + 1}.smd", speed, loop: true);
        animator.Play("stop");

        if (kind == PetBrain.Kind.Mount)
        {
            holder.Add<PetFollower>().OwnerVisual = owner;
        }
        else
        {
            var brain = holder.Add<PetBrain>();
            (brain.OwnerVisual, brain.Anim, brain.Mode) = (owner, animator, kind);
        }
        petsByOwner.GetOrCreateValue(owner).Add(holder);
    }

    static SceneObject? Load(string folder, string file, int blendMesh)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot, path = Path.Combine(root, folder, file + ".smd");
        if (AssetPaths.Find(path) is not null)
            return SmdModelLoader.Load(path, root, blendMesh);
        Log.Warning("[Pet] falta " + path);
        return null;
    }
}
