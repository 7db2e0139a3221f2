/*
 * Turns the type number of a monster or NPC into a figure ready for the scene. BuildMonster by
 * type sets up the shared state and hands over to BuildMonsterCore, which tries the types with
 * rules of their own, then the classic tables, then the newer ones, and at last a default. A
 * source that can't deliver returns null, and the next one gets its turn. Clones and aliases call
 * BuildMonster again for the type they borrow from, so underWay and the subdivision scope have to
 * survive nested calls. BuildMonster by file does the loading and registers the motions.
 */
using System.Collections.Frozen;
using Orvane.Engine;

namespace Orvane;

partial class CharacterModelFactory
{
    const string DEFAULT_MONSTER = "Monster01";

    // Drawn with the model of another type.
    static readonly FrozenDictionary<int, int> ServerAlias = TableText.Read("602:541 620:204 669:34 658-668:380", TableText.Int);
    static readonly FrozenSet<int> InvisibleTraps = [100, 101, 102, 103, 104, 106, 523, 9000, 9010, 9011];
    /// <summary>
    /// Types already warned about. Add returns true only the first time, so a crowd of the same
    /// type writes one line to the log.
    /// </summary>
    static readonly HashSet<int> MissingLogged = [];

    /// <summary>Types that are being built now. The operator may have made clones of one another, which must not go round in circles.</summary>
    static readonly HashSet<int> underWay = [];

    // Key, file ending, action, loops, and whether the model may lack it.
    static readonly (string Key, int File, bool Loop, bool IsOptional)[] MonsterClips =
    [
        ("stop", 1, true, false), ("walk", 3, true, false), ("attack", 4, false, false), ("attack2", 5, false, true),
        ("attack3", 9, false, true), ("attack4", 10, false, true), ("shock", 6, false, false), ("die", 7, false, false),
    ];

    static readonly Color golden = new(1, 0.6f, 0.3f, 1);

    /// <summary>During a siege the crown's guardian stone can be seen.</summary>
    public static bool CastleSiegeActive { get; set; }

    public static bool IsInvisibleTrap(int type) => InvisibleTraps.Contains(type);

    /// <summary>The figure of a monster or NPC. Unknown ones get a default, so that nobody stays unseen; null when even that is missing.</summary>
    public static SceneObject? BuildMonster(int type, string name, bool safeZone)
    {
        // Add returns false when this type is already being built further up the stack, and then
        // it may not borrow. If A is a clone of B and B one of A, the chain runs A, B, A, and the
        // second A falls back on its own model.
        bool outer = SmdModelLoader.SubdivScope, isFirst = underWay.Add(type);
        // The scope is static and read while models load, so it has to be set before the build. A
        // nested build sets its own and puts this one back in its finally.
        SmdModelLoader.SubdivScope = SmdModelLoader.SubdivListed(type, null);
        try
        {
            if (BuildMonsterCore(type, name, safeZone, mayBorrow: isFirst) is not { } model)
                return null;
            // A borrowed model has been through this already for the type it came from, as the
            // inner call ends here too. What follows is added for the type that was asked for.
            if (ItemGlow.ChromeBossColor(type, out var colour))
                ItemGlow.ApplyBodyChrome(model, colour);
            BossEffects.Dress(model, type, model.Get<ModelOrigin>()?.MonsterFile ?? "");
            return model;
        }
        finally
        {
            SmdModelLoader.SubdivScope = outer;
            // Only the call that entered the type takes it out. If an inner one did, the type
            // could borrow again while it is still being built.
            if (isFirst)
                underWay.Remove(type);
        }
    }

    /// <summary>A monster by its model's name, with its motions. Mesh numbers are those of the model file.</summary>
    public static SceneObject? BuildMonster(string file, string name, int blendMesh = SmdModelLoader.NONE, int hiddenMesh = SmdModelLoader.NONE)
    {
        string modelFile = AssetPath($"Monster/{file}.smd");
        if (SmdModelLoader.Load(modelFile, ConvertedAssetsRoot, blendMesh, hiddenMesh, smooth: true) is not { } model)
            return null;
        model.Name = name;
        model.Add<ModelOrigin>().MonsterFile = modelFile;
        RynSpace.ApplyModelBasis(model, 1);

        // The digits at the end of the name: in "Monster01" the last other character is at 6, so
        // the slice starts at 7 and gives "01". A name without digits at its end counts as number
        // 0. Speeds thus go by the model's number, not by the monster's type.
        string digits = file[(file.AsSpan().LastIndexOfAnyExceptInRange('0', '9') + 1)..];
        int number = digits.Length > 0 ? TableText.Int(digits) : 0;
        var animator = model.Add<SmdAnimator>();
        foreach (var (key, clip, loop, isOptional) in MonsterClips)
        {
            // Clips that may be lacking are registered only when their file is found, so HasClip
            // can tell whether the model has them. Files count from 1 and actions from 0: "walk"
            // is file 3 and takes the speed of action 2.
            string path = $"Monster/anims/{file}_{clip}.smd";
            if (!isOptional || AssetPaths.Find(AssetPath(path)) is not null)
                animator.AddClip(key, path, MonsterAnimSpeeds.Get(number, clip - 1), loop);
        }
        animator.Play("stop");
        return model;
    }

    /// <summary>The model of an ordinary monster or NPC; null for those that follow rules of their own.</summary>
    public static string? FileOf(int type) =>
        NpcModelTable.Npcs.TryGetValue(type, out string[]? parts) ? AssetPath($"NPC/{parts[0]}.smd")
        : NpcModelTable.MonsterFiles.TryGetValue(type, out int number) || NpcModelTableExt.MonsterFiles.TryGetValue(type, out number) ? AssetPath($"Monster/Monster{number:00}.smd")
        : null;

    /// <summary>The source meshes of a monster that shine and that are left out.</summary>
    public static (int Blend, int Hidden) MonsterMeshFlags(int type) => type switch
    {
        0 or 1 => (-1, 0),
        5 or 64 or 137 => (-1, 1),
        65 or 136 => (-1, 2),
        22 or 47 or 68 or 69 => (0, -1),
        18 or 28 or 35 or 36 or 71 or 74 or 301 or 496 => (1, -1),
        25 or 53 or 58 or 59 or 82 or 200 => (2, -1),
        49 => (5, -1),
        63 or 70 => (-2, -1),
        _ => (NpcModelTableExt.BlendMesh.GetValueOrDefault(type, -1), NpcModelTableExt.HiddenMesh.GetValueOrDefault(type, -1)),
    };

    static SceneObject? BuildMonsterCore(int type, string name, bool safeZone, bool mayBorrow)
    {
        // Returns before the scale tables are looked at. An alias has been sized by the inner
        // build under the other type's number, and a second scale would come on top of it.
        if (BuildByOwnRule(type, name, safeZone, mayBorrow) is { } own)
            return own;

        bool isClassic = NpcModelTable.Scales.TryGetValue(type, out float scale);
        var model = BuildClassic(type, name, safeZone) ?? BuildNewer(type, name);
        // Has to come before the default is put in: the newer scales are meant for the type's own
        // model and leave the default alone. A classic scale is applied at the end and so reaches
        // the default as well.
        if (!isClassic && NpcModelTableExt.Scales.TryGetValue(type, out float newer))
            model.Scaled(newer);
        model ??= BuildDefault(type, name, safeZone);
        return isClassic ? model.Scaled(scale) : model;
    }

    /// <summary>Types that borrow the model of another one or are no ordinary figures. They have their size already.</summary>
    static SceneObject? BuildByOwnRule(int type, string name, bool safeZone, bool mayBorrow)
    {
        if (type == 283 && BuildGuardianStone(name) is { } stone)
            return stone;
        if (type == 226 && BuildNpc("Breeder", [], name) is { } breeder)
            return breeder.From("NPC/Breeder");
        // Goes through the whole of BuildMonster, so the copy has the weapons, glow and size of
        // its model before it is decorated. When that yields nothing, the alias and the special
        // rules are still tried.
        if (mayBorrow && BossClones.TryGet(type) is { } clone && BuildMonster(clone.Of, name, safeZone) is { } boss)
        {
            BossClones.Decorate(boss, clone);
            return boss.From($"{ModelOrigin.Of(boss)} (boss clon de {clone.Of})");
        }
        if (mayBorrow && ServerAlias.TryGetValue(type, out int alias) && BuildMonster(alias, name, safeZone) is { } model)
        {
            if (type == 669)
                ItemGlow.Apply(model, [1, 0], golden);
            return model.From($"{ModelOrigin.Of(model)} (alias de {alias})");
        }
        return BuildSpecialMonster(type, name);
    }

    static SceneObject? BuildGuardianStone(string name)
    {
        if (BuildMonster("Monster75", name) is not { } model)
            return null;
        // The flag is read once, at building time. A stone that already stands is not touched here
        // when the siege begins or ends.
        if (!CastleSiegeActive)
            Hide(model);
        AuroraFx.Attach(model, CastleSiegeActive);
        return model.From(CastleSiegeActive ? "Monster75" : "Monster75 (oculto, HiddenMesh -2)");
    }

    static SceneObject? BuildClassic(int type, string name, bool safeZone)
    {
        // An entry whose model can't be built doesn't end the search; the type may still be in one
        // of the tables below.
        if (NpcModelTable.Npcs.TryGetValue(type, out string[]? parts) && BuildNpc(parts[0], parts[1..], name) is { } npc)
            return npc.From("NPC/" + parts[0]);
        if (NpcModelTable.PlayerNpcs.TryGetValue(type, out int[]? worn) && BuildPlayerNpc(type, worn, name, safeZone) is { } player)
            return player;
        if (!NpcModelTable.MonsterFiles.TryGetValue(type, out int number))
            return null;

        var (blend, hidden) = MonsterMeshFlags(type);
        string file = $"Monster{number:00}";
        if (BuildMonster(file, name, blend, hidden) is not { } model)
            return null;
        if (ItemGlow.IsGolden(type))
            ItemGlow.Apply(model, [1, 0], golden);
        if (type == 49)
            model.Add<HydraGlow>();
        MonsterWeapons.Attach(model, type, file);
        // The mesh numbers go into the remark unless they are -1, which means none. Type 49 has
        // (5, -1) and so ends in " blend 5".
        return model.From(file + (blend == -1 ? "" : $" blend {blend}") + (hidden == -1 ? "" : $" oculta {hidden}"));
    }

    static SceneObject? BuildNewer(int type, string name)
    {
        if (NpcModelTableExt.Npcs.TryGetValue(type, out string? main) && BuildNpc(main, [], name) is { } npc)
            return npc.From($"NPC/{main} (ext)");
        return NpcModelTableExt.MonsterFiles.TryGetValue(type, out int number) ? BuildArmed(type, $"Monster{number:00}", name, "ext") : null;
    }

    static SceneObject? BuildDefault(int type, string name, bool safeZone)
    {
        bool isUnsupported = NpcModelTable.Unsupported.Contains(type);
        // Whoever stands in a safe zone or is listed as unsupported gets a neutral human body
        // instead of a monster. The same body serves when the default monster can't be loaded.
        if (!safeZone && !isUnsupported)
        {
            var model = BuildArmed(type, DEFAULT_MONSTER, name, "default");
            // The test of the type comes first, so 0, 4 and 8 are neither logged nor marked as
            // logged here.
            if (type is not (0 or 4 or 8) && MissingLogged.Add(type))
                Log.Warning($"[Model] número {type} sin modelo → default (Monster01, toro)");
            if (model is not null)
                return model;
        }
        if (MissingLogged.Add(type))
            Log.Warning($"[Model] número {type} sin modelo → default (cuerpo neutro{(safeZone ? ", zona segura" : ", Unsupported")})");
        return BuildPlayerBody(name, 0)?.From("cuerpo neutro (default)");
    }

    static SceneObject? BuildArmed(int type, string file, string name, string table)
    {
        // The mesh flags follow the type, also when the file is the default one.
        var (blend, hidden) = MonsterMeshFlags(type);
        if (BuildMonster(file, name, blend, hidden) is not { } model)
            return null;
        MonsterWeapons.Attach(model, type, file);
        return model.From($"{file} ({table})");
    }
}
