/*
 * Builds the mount and pets for a character's look and takes the old ones away. Refresh clears
 * first, then adds what the look asks for; PetsOf is the one table of pets, which FilesOf also
 * reads to name the model files. A mount is a child of the character's object and is found again
 * by its name, while pets hang under free holders that petsByOwner remembers. Each holder gets a
 * PetFollower or a PetBrain, which moves it from then on.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>The pets and the mount of each character.</summary>
static class PetVisuals
{
    const string MOUNT = "Equip_Mount";

    sealed record Pet(string Folder, string File, float Scale, PetBrain.Kind Kind, float Speed, int BlendMesh = SmdModelLoader.NONE);

    /// <summary>Pets walk and fly on their own, outside of the model that they belong to.</summary>
    static readonly ConditionalWeakTable<EquipmentVisual, List<SceneObject>> petsByOwner = [];

    /// <summary>Replaces what the character had before.</summary>
    public static void Refresh(EquipmentVisual owner, RynAppearance look, bool safeZone)
    {
        Forget(owner);
        // The names begin with MOUNT whatever the model, such as "Equip_Mount_Rider01", so this
        // finds an earlier mount of another kind too.
        foreach (var child in owner.Owner)
        {
            if (child.Name.StartsWith(MOUNT, StringComparison.Ordinal))
                child.Destroy();
        }
        if (look.Mount != RynAppearance.MountNone)
            AddMount(owner, look, safeZone);

        foreach (var pet in PetsOf(look))
            AddPet(owner, pet);
    }

    /// <summary>The models of the mount and the pets.</summary>
    public static IEnumerable<string> FilesOf(RynAppearance look)
    {
        if (look.Mount != RynAppearance.MountNone)
            yield return ModelPath("Skill", MountName(look));
        foreach (var pet in PetsOf(look))
            yield return ModelPath(pet.Folder, pet.File);
    }

    /// <summary>
    /// Gives at most three: a helper, the raven and one bought pet. Numbers outside the table give
    /// none, without a warning.
    /// </summary>
    static IEnumerable<Pet> PetsOf(RynAppearance look)
    {
        if (look.Helper is 0 or 1)
            yield return new("Player", look.Helper == 0 ? "Helper01" : "Helper02", 0.7f, PetBrain.Kind.Mount, 0.5f, BlendMesh: look.Helper == 0 ? 1 : -1);
        if (look.DarkRaven)
            yield return new("Skill", "darkspirit", 0.7f, PetBrain.Kind.Raven, 0.4f);
        Pet? bought = look.Pet switch
        {
            64 => new("Item/partCharge4", "demon", 0.2f, PetBrain.Kind.Demon, 0.5f),
            65 => new("Item/partCharge4", "maria", 0.4f, PetBrain.Kind.Stand, 0.5f, BlendMesh: 0),
            67 => new("Item/xmas", "xmas_deer", 0.8f, PetBrain.Kind.Collecter, 0.5f),
            80 => new("Item", "PandaPet", 0.8f, PetBrain.Kind.Collecter, 0.5f),
            106 => new("Item/partcharge7", "pet_unicorn", 0.6f, PetBrain.Kind.Unicorn, 0.8f),
            123 => new("Item", "skeletonpet", 0.4f, PetBrain.Kind.Skeleton, 0.5f),
            _ => null,
        };
        if (bought is not null)
            yield return bought;
    }

    public static void Forget(EquipmentVisual owner)
    {
        if (!petsByOwner.TryGetValue(owner, out var pets))
            return;
        foreach (var pet in pets)
        {
            // A pet destroys itself once its owner is gone, so some may be dead already.
            if (pet.Alive())
                pet.Destroy();
        }
        petsByOwner.Remove(owner);
    }

    /// <summary>Whom the pets follow: the figure that walks, which gets its model only after the pets were made. Null once it is gone.</summary>
    public static SceneObject? WalkerOf(EquipmentVisual? owner) => owner.Alive() ? owner.Owner.Parent ?? owner.Owner : null;

    static void AddMount(EquipmentVisual owner, in RynAppearance look, bool safeZone)
    {
        // This relies on the order of the mount numbers: whatever is above the dark horse counts
        // as a fenrir.
        bool isHorse = look.Mount == RynAppearance.MountDarkHorse, isFenrir = look.Mount > RynAppearance.MountDarkHorse;
        string name = MountName(look);
        if (Load("Skill", name, SmdModelLoader.NONE) is not { } mount)
            return;
        mount.Name = $"{MOUNT}_{name}";
        mount.SetParent(owner.Owner);
        (mount.LocalPosition, mount.LocalRotation, mount.LocalScale) = (Vector3.Zero, Quaternion.Identity, new(isHorse ? 1 : 0.9f));
        mount.SetLayerOfAll(owner.Owner.Layer);

        // The dinorant flies where there is no ground.
        int flies = look.Mount == RynAppearance.MountDinorant && MapLoader.LoadedMap is MapNumbers.DESERT or MapNumbers.SKY ? 1 : 0;
        var animator = mount.Add<SmdAnimator>();
        // Clips are picked by number: on the DESERT and SKY maps the dinorant rests with Rider02_2
        // and walks with Rider02_4, elsewhere with _1 and _3. Horse and fenrir walk with clip 2.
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
        // In a safe zone the mount is built all the same and only switched off.
        mount.Active = !safeZone;

        void Add(string key, int clip, float speed) => animator.AddClip(key, $"Skill/anims/{name}_{clip}.smd", speed, loop: true);
    }

    /// <summary>
    /// Whatever isn't one of the three named mounts becomes a fenrir, MountNone too, so the callers
    /// rule that out first. An unlisted colour gives red.
    /// </summary>
    static string MountName(in RynAppearance look) => look.Mount switch
    {
        RynAppearance.MountUniria => "Rider01",
        RynAppearance.MountDinorant => "Rider02",
        RynAppearance.MountDarkHorse => "DarkHorse",
        _ => "fenril_" + look.FenrirColor switch { 1 => "black", 2 => "blue", 4 => "gold", _ => "red" },
    };

    static void AddPet(EquipmentVisual owner, Pet pet)
    {
        var (folder, file, scale, kind, speed, blendMesh) = pet;
        // This comes before the holder is made, so a missing file leaves no empty holder behind.
        if (Load(folder, file, blendMesh) is not { } model)
            return;
        model.Name = "Pet_" + file;
        // Basis and scale go on the model, since the component overwrites the holder's rotation
        // each frame.
        RynSpace.ApplyModelBasis(model, scale);
        var holder = new SceneObject("PetHolder_" + file);
        model.SetParent(holder);
        holder.SetLayerOfAll(owner.Owner.Layer);

        var animator = model.Add<SmdAnimator>();
        animator.AddClip("stop", $"{folder}/anims/{file}_1.smd", speed, loop: true);
        // A raven's "a1" to "a3" come from files _2 to _4, as _1 is "stop". For other kinds the
        // condition fails at once.
        for (int i = 1; i <= 3 && kind == PetBrain.Kind.Raven; i++)
            animator.AddClip("a" + i, $"{folder}/anims/{file}_{i + 1}.smd", speed, loop: true);
        animator.Play("stop");

        if (kind == PetBrain.Kind.Mount)
        {
            holder.Add<PetFollower>().OwnerVisual = owner;
        }
        else
        {
            // The brain needs these values: while OwnerVisual is null OnSetUp places nothing, and
            // OnUpdate destroys the holder.
            var brain = holder.Add<PetBrain>();
            (brain.OwnerVisual, brain.Anim, brain.Mode) = (owner, animator, kind);
        }
        petsByOwner.GetOrCreateValue(owner).Add(holder);
    }

    static SceneObject? Load(string folder, string file, int blendMesh)
    {
        string path = ModelPath(folder, file);
        // A null makes the caller skip this model and go on with the rest.
        if (AssetPaths.Find(path) is not null)
            return SmdModelLoader.Load(path, CharacterModelFactory.ConvertedAssetsRoot, blendMesh);
        Log.Warning("[Pet] falta " + path);
        return null;
    }

    static string ModelPath(string folder, string file) => Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, folder, file + ".smd");
}
