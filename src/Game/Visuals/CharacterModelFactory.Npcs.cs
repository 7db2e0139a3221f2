/*
 * Builds NPCs, either from model files of their own or as people in player equipment. BuildNpc
 * hangs the parts under one root with a single animator and returns null when none could be
 * loaded. BuildPlayerNpc turns a table row into an appearance through LookOf, has a skeleton or an
 * ordinary player body dressed in it, and then adds the glow and pose of certain types.
 */
using System.Collections.Frozen;
using Orvane.Engine;

namespace Orvane;

partial class CharacterModelFactory
{
    // Types that wear player equipment on the bones of a skeleton: its model and its size.
    static readonly FrozenDictionary<int, (int Model, float Scale)> SkeletonPlayers = new Dictionary<int, (int, float)>
    {
        // Type 14 becomes Skill/Skeleton01 at 0.95 of the size. The 0 is part of the name that
        // BuildPlayerNpc puts together, so model numbers must have one digit.
        [14] = (1, 0.95f), [15] = (2, 1.1f), [16] = (3, 1.2f), [55] = (1, 1.4f), [56] = (1, 0.8f), [236] = (2, 1),
    }.ToFrozenDictionary();

    // Models that do not lie in the folder itself.
    static readonly FrozenDictionary<string, string> NpcPathOverride = new Dictionary<string, string>
    {
        ["Object82"] = "../Object35/Object82",
        ["Object57"] = "../Object35/Object57",
        ["cherry_blossom"] = "cherryblossom/cherry_blossom",
        ["sakuratree"] = "cherryblossom/sakuratree",
        ["npc_burial"] = "LuckyItem/npc_burial",
    }.ToFrozenDictionary();

    static int NpcBlendMesh(string main) => main is "MixNpc01" or "ElfWizard01" ? 1 : SmdModelLoader.NONE;

    public static string NpcRel(string model) => NpcPathOverride.GetValueOrDefault(model, model);

    /// <summary>An NPC of one or more models that move together; null when none of them is there.</summary>
    public static SceneObject? BuildNpc(string main, string[] parts, string name)
    {
        var root = new SceneObject(name);
        // Chosen by the main model but used for all of its parts.
        int blendMesh = NpcBlendMesh(main);
        foreach (string part in parts.Prepend(main))
        {
            string path = AssetPath($"NPC/{NpcRel(part)}.smd");
            // A file without vertices is passed over, so that it doesn't count as a part and keep
            // an otherwise empty root alive.
            if (AssetPaths.Find(path) is not null && SmdModelLoader.Parse(path) is { Vertices.Length: > 0 })
                SmdModelLoader.Load(path, ConvertedAssetsRoot, blendMesh, smooth: true)?.SetParent(root);
        }
        if (root.ChildCount == 0)
        {
            root.DestroyNow();
            return null;
        }

        RynSpace.ApplyModelBasis(root, 1);
        var animator = root.Add<SmdAnimator>();
        string file = NpcRel(main);
        int slash = file.LastIndexOf('/');
        // The clips lie in an anims folder beside the model: "LuckyItem/npc_burial" gives
        // NPC/LuckyItem/anims/npc_burial_1.smd. Without a slash the index is -1, the first slice
        // is empty and the second is the whole name. Models from outside the NPC folder get no
        // clip.
        if (!file.StartsWith("..", StringComparison.Ordinal))
            animator.AddClip("stop", $"NPC/{file[..(slash + 1)]}anims/{file[(slash + 1)..]}_1.smd", 0.25f, loop: true);
        animator.Play("stop");
        return root;
    }

    /// <summary>An NPC that looks like a player.</summary>
    static SceneObject? BuildPlayerNpc(int type, int[] worn, string name, bool safeZone)
    {
        var look = LookOf(type, worn);
        SceneObject? model = null;
        if (SkeletonPlayers.TryGetValue(type, out var body))
            model = BuildSkeletonPlayer(name, $"Skeleton0{body.Model}", body.Scale, look, safeZone)?.From($"Skill/Skeleton0{body.Model} (jugador esqueleto)");
        // Also the way out when the skeleton's model is missing. These NPCs are dressed as in a
        // safe zone wherever they stand, except for the two that fly.
        model ??= BuildPlayer(name, look, safeZone: type is not (257 or 710))?.From("jugador con equipo");
        if (model is null)
            return null;

        if (type == 236)
            ItemGlow.Apply(model, [1, 0], new(1, 0.75f, 0.3f, 1));
        if (type is 258 or 371 or 414 or 590)
        {
            foreach (var piece in model)
            {
                // The prefix is given by AddPieces and BuildSkeletonPlayer; it tells the body from
                // other children and must stay the same there.
                if (piece.Name.StartsWith("Piece", StringComparison.Ordinal))
                    ItemGlow.ApplyPcRoom(piece);
            }
            if (model.Get<EquipmentVisual>() is { } guest)
                GuestLight.Carry(guest.Owner);
        }
        // Dress ends by playing "stop", so the flying pose has to be set after it.
        if (type is 257 or 710)
            model.Get<SmdAnimator>()?.Play("stop_fly");
        return model;
    }

    static RynAppearance LookOf(int type, int[] worn)
    {
        // A row needs seven entries: helm, armour, pants, gloves, boots and the two weapons. A
        // shorter one throws.
        var look = RynAppearance.Empty(type switch { 710 => 17, 711 => 7, _ => 0 });
        (look.Helm, look.Armor, look.Pants, look.Gloves, look.Boots, look.Weapon0, look.Weapon1) = (worn[0], worn[1], worn[2], worn[3], worn[4], worn[5], worn[6]);
        (int glow, look.Wing) = type switch
        {
            257 => (6, 6147),
            375 => (4, 6181),
            590 => (7, -1),
            710 => (7, 6184),
            711 => (7, 6180),
            712 => (3, -1),
            _ => (0, -1),
        };
        // Slots 0 and 1 are the weapons and stay at level 0; 2 to 6 are helm to boots, as
        // AddPieces numbers them.
        look.Levels = [0, 0, glow, glow, glow, glow, glow];
        look.DarkRaven = type == 710;
        return look;
    }
}
