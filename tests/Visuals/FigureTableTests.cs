/*
 * Pins down lookups that turn plain numbers into motions and monster data. Look builds an
 * appearance for the attack and skill tests, which pass it to CharacterModelFactory and compare
 * the action and speed that come back. The monster test reads the built-in tables directly. The
 * boss test instead starts a RunningGame, feeds JSON through UiConfig and then reads BossClones.
 */
namespace Orvane.Tests;

public sealed class FigureTableTests
{
    /// <summary>
    /// Item values are group * 512 + number, so 2056 is group 4, number 8. A hand or wing left at
    /// -1 is empty, whereas no mount is 0.
    /// </summary>
    static RynAppearance Look(int serverClass = 0, int right = -1, int left = -1, int wing = -1, int mount = 0)
    {
        var look = RynAppearance.Empty(serverClass);
        (look.Weapon0, look.Weapon1, look.Wing, look.Mount) = (right, left, wing, mount);
        return look;
    }

    [Fact]
    public void Weapons_wings_and_mounts_choose_the_attack()
    {
        (RynAppearance Look, int Action, float Speed)[] cases =
        [
            (Look(), 38, 0.6f),
            (Look(left: 5), 41, 0.25f),
            (Look(8, left: 2048), 50, 0.3f),
            (Look(8, left: 2056, wing: 6144), 53, 0.3f),
            // Ammunition in the first hand is taken for the weapon.
            (Look(8, right: 2055, left: 2056), 50, 0.3f),
            (Look(16, right: 2048, mount: 4), 93, 0.25f),
            (Look(24, left: 5, mount: 4), 282, 0.25f),
            (Look(4, right: 1541, mount: 1), 57, 0.25f),
            (Look(24, mount: 2), 257, 0.25f),
        ];
        // The bow 2056 gives 53 with wing 6144 but 50 with 2055 in the first hand, so a rule
        // changed for one hand can move the other's result.
        foreach (var (look, action, speed) in cases)
            Assert.Equal((action, speed), CharacterModelFactory.AttackActionFor(look));
    }

    [Fact]
    public void Skills_have_motions_of_their_own_and_some_linger()
    {
        Assert.Equal((60, 0.3f), CharacterModelFactory.SkillActionBase(19, Look(4, right: 5)));
        // The same skill, class and weapon move from action 60 to 68 once there is a mount.
        Assert.Equal((68, 0.3f), CharacterModelFactory.SkillActionBase(19, Look(4, right: 5, mount: 1)));
        Assert.Equal((87, 0.3f), CharacterModelFactory.SkillActionBase(62, Look(16, mount: 5)));
        // Skill 999 still gets an action instead of an exception.
        Assert.Equal((39, 0.25f), CharacterModelFactory.SkillActionBase(999, Look(4, right: 5)));

        (int Action, float Speed, float Frame, int Class, int Ticks)[] cases =
            [(81, 0.25f, 10, 0, 202), (85, 0.5f, 2, 16, 6), (85, 0.5f, 2, 0, 4), (40, 0, 5, 0, 0), (40, 1, 0, 0, 1)];
        // Plain division explains 2 / 0.5 = 4, but class 16 needs 6 for the same frames, and
        // action 81 needs 202 where 10 / 0.25 would be 40. Speed 0 gives 0 ticks, and frame 0
        // still takes 1.
        foreach (var (action, speed, frame, serverClass, ticks) in cases)
            Assert.Equal(ticks, CharacterModelFactory.TicksToFrame(action, speed, frame, serverClass));
    }

    [Fact]
    public void Monsters_know_their_models_sizes_and_speeds()
    {
        // Exact row counts, so adding or losing a table row fails here until the number is changed
        // too.
        Assert.Equal((61, 26, 159, 221), (NpcModelTable.Npcs.Count, NpcModelTable.PlayerNpcs.Count, NpcModelTable.MonsterFiles.Count, NpcModelTable.Scales.Count));
        Assert.Equal((13, 210, 219, 36), (NpcModelTableExt.Npcs.Count, NpcModelTableExt.MonsterFiles.Count, NpcModelTableExt.Scales.Count, NpcModelTableExt.BlendMesh.Count));
        Assert.Equal([0.7f, 0.33f, 0.34f, 0.33f, 0.4f, 0.33f], [
            MonsterAnimSpeeds.Get(3, 2), MonsterAnimSpeeds.Get(3, 7), MonsterAnimSpeeds.Get(5, 2),
            MonsterAnimSpeeds.Get(169, 7), MonsterAnimSpeeds.Get(169, 8), MonsterAnimSpeeds.Get(3, 12)]);
    }

    [Fact]
    public void The_operator_adds_changes_and_removes_bosses()
    {
        using var game = new RunningGame();
        // One prefix matches both complaints, about 801 and 802.
        game.Expect("[BossClones] monsterClones.80");
        const string json = """
            {"monsterClones": {"705": null, "704": {"scale": 3, "glow": false}, "800": {"of": 25, "modes": [0, 4, 2.7, "1"], "name": ""},
             "801": {"of": 801}, "802": 5, "abc": {"of": 1}}}
            """;
        // Four entries at first; 705 leaves and 800 joins, so there are four again afterwards.
        Assert.Equal(4, BossClones.Table.Count);
        UiConfig.ApplyText(json, "prueba");

        Assert.Equal([704, 706, 707, 800], BossClones.Table.Keys.Order());
        // The JSON gives 704 no "of" and no name, so both must survive from the entry that was
        // there.
        Assert.Equal((275, 3, "Golden Rurovu"), (BossClones.TryGet(704)!.Value.Of, BossClones.TryGet(704)!.Value.Scale, BossClones.NameOf(704)));
        Assert.Equal((Engine.Color.White, 1.8f), (BossClones.AuraColor(704, out float tiles), tiles));
        // Of 0, 4, 2.7 and "1", the 4 and the text are dropped and 2.7 is cut to 2, not rounded to
        // 3.
        Assert.Equal([0, 2], BossClones.TryGet(800)!.Value.Modes);
        Assert.Null(BossClones.AuraColor(800, out _));
        Assert.Contains("[BossClones] monsterClones.801: falta \"of\" válido", game.Lines);
        Assert.Contains("[BossClones] monsterClones.802: se esperaba un objeto", game.Lines);
    }
}
