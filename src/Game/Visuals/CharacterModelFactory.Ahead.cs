using Orvane.Engine;

namespace Orvane;

/// <summary>A model as a creature of this type will ask for it.</summary>
readonly record struct PreparedModel(int Type, string Path, int BlendMesh, int HiddenMesh, bool IsCreature);

partial class CharacterModelFactory
{
    /// <summary>The models of a monster or NPC and of what it holds; none for those that follow rules of their own.</summary>
    public static IEnumerable<PreparedModel> ModelsOf(int type)
    {
        int shape = BossClones.TryGet(type)?.Of ?? ServerAlias.GetValueOrDefault(type, type);
        if (NpcModelTable.Npcs.TryGetValue(shape, out string[]? parts))
            return parts.Select(part => Body(AssetPath($"NPC/{NpcRel(part)}.smd"), NpcBlendMesh(parts[0])));
        if (NpcModelTable.PlayerNpcs.TryGetValue(shape, out int[]? worn))
        {
            var look = LookOf(shape, worn);
            string skeleton = AssetPath($"Skill/Skeleton0{SkeletonPlayers.GetValueOrDefault(shape).Model}.smd");
            var pieces = AssetPaths.Find(skeleton) is null ? PiecesOf(look) : [skeleton];
            return pieces.Select(piece => Body(piece)).Concat(Held(look.Weapon0, look.Weapon1));
        }
        if (FileOf(shape) is not { } file)
            return [];
        var (blend, hidden) = MonsterMeshFlags(shape);
        return Held(MonsterWeapons.Of(shape)).Prepend(Body(file, blend, hidden));

        PreparedModel Body(string path, int blendMesh = SmdModelLoader.NONE, int hiddenMesh = SmdModelLoader.NONE) => new(type, path, blendMesh, hiddenMesh, true);

        IEnumerable<PreparedModel> Held(params int[] items) => items.Where(ItemModelTable.Items.ContainsKey)
            .Select(item => new PreparedModel(type, ItemModelTable.Items[item].Path, ItemGlow.WeaponBlendMesh(item), SmdModelLoader.NONE, false));
    }
}
