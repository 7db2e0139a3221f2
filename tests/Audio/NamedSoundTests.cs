/*
 * Pairs things that happen in the world with the sound numbers they may make, and checks each pair
 * by loudness. The theory gets a name, looks up the action, gives files only to the sounds that
 * are allowed, and lets it happen eight times. Whichever of them chance picks, the sum is the
 * same, so the test needs no control over chance. A second test guards the sound tables
 * themselves.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What happens in the world, and which sounds it makes by chance or always.</summary>
public sealed class NamedSoundTests
{
    /// <summary>
    /// A weapon's number is its kind times 512 plus its place in that kind: BOW + 15 is 2048 + 15 =
    /// 2063. In the cases below, -1 is an empty hand.
    /// </summary>
    const int WIZARD = 1, KNIGHT = 4, ELF = 8, DARK_LORD = 16, SWORD = 3, BOW = 4 * 512, STAFF = 5 * 512, SHIELD = 6 * 512;

    static readonly Vector3 here = Vector3.Zero;

    /// <summary>
    /// Any of the listed numbers may sound; an empty list demands silence. The actions run only
    /// when the test calls them, after its stage is set up. A name used twice would replace the
    /// earlier case without an error, and names that begin with "a step" are expected at a lower
    /// volume.
    /// </summary>
    static readonly Dictionary<string, (Action Happens, int[] Sounds)> cases = new()
    {
        ["a step on grass"] = (() => RynAudio.Footstep(0, 5, 5, safeZone: false), [9]),
        ["a step on soil"] = (() => RynAudio.Footstep(60, 5, 5, safeZone: true), [8]),
        ["a step on ground that cannot be read"] = (() => RynAudio.Footstep(2, 5, 5, safeZone: true), [10]),
        ["a step under water"] = (() => RynAudio.Footstep(7, 5, 5, safeZone: false), [11]),
        ["a step in the town under water"] = (() => RynAudio.Footstep(7, 5, 5, safeZone: true), [8]),
        ["a step in a safe place of map 67"] = (() => RynAudio.Footstep(67, 5, 5, safeZone: true), [8]),
        ["a hit"] = (() => RynAudio.HitSound(here, bow: false), [70, 71, 72, 73]),
        ["an arrow's hit"] = (() => RynAudio.HitSound(here, bow: true), [75, 76, 77, 78]),
        ["a sword"] = (() => Attack(SWORD, SHIELD), [60, 61]),
        ["a bow with its quiver"] = (() => Attack(BOW + 15, BOW + 5), [85]),
        ["a crossbow"] = (() => Attack(BOW + 18, -1), [86]),
        ["a crossbow in the left hand beside a staff"] = (() => Attack(STAFF, BOW + 8), [86]),
        ["a staff"] = (() => Attack(STAFF + 2, -1), [118]),
        ["empty hands"] = (() => Attack(-1, -1), []),
        ["a skill"] = (() => Attack(SWORD, -1, skill: 9), [117]),
        ["a master skill"] = (() => Attack(SWORD, -1, skill: 517), [463]),
        ["a skill without a sound of its own"] = (() => Attack(STAFF, -1, skill: 3), [118]),
        ["a knight's cry"] = (() => RynAudio.Pain(here, KNIGHT, dying: false), [105, 106, 107]),
        ["a wizard's death"] = (() => RynAudio.Pain(null, WIZARD, dying: true), [108]),
        ["an elf's cry"] = (() => RynAudio.Pain(null, ELF, dying: false), [109, 110]),
        ["a dark lord's death"] = (() => RynAudio.Pain(here, DARK_LORD, dying: true), [455]),
        ["an idle creature"] = (() => RynAudio.Monster(1, 0, here), [210, 211]),
        ["its attack"] = (() => RynAudio.Monster(1, 1, here), [212, 213]),
        ["its death"] = (() => RynAudio.Monster(1, 2, here), [214]),
        ["a creature without a voice"] = (() => RynAudio.Monster(0, 0, here), []),
        ["a jewel picked up"] = (() => RynAudio.ItemPicked(14, 13), [69]),
        ["the stone of creation's shard"] = (() => RynAudio.ItemPicked(14, 41), [721]),
        ["an item picked up"] = (() => RynAudio.ItemPicked(12, 32), [29]),
    };

    /// <summary>
    /// Hands over the names alone, so each case is listed by its name and finds its action in the
    /// table.
    /// </summary>
    public static TheoryData<string> Names => [.. cases.Keys];

    static void Attack(int right, int left, int skill = -1) =>
        RynAudio.AttackStart(here, RynAppearance.Empty(KNIGHT) with { Weapon0 = right, Weapon1 = left }, skill);

    /// <summary>
    /// Eight sounds of 0.01 add up to 0.08. If one call chose a number that is not listed, its file
    /// would be missing and the sum would fall short by 0.01, ten times the tolerance.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Everything_has_its_own_sound(string name)
    {
        var (happens, sounds) = cases[name];
        using var stage = new SoundStage();
        using var map = new SmallMap();
        var heard = new HeardSound();
        // What is not given stays silent; where silence is right, any sound would be heard.
        foreach (var (sound, path) in RynSoundTable.Files)
        {
            if (sounds.Contains(sound) || (sounds.Length == 0 && sound < 130))
                stage.Give(path, 0.01f, seconds: 0.2);
        }
        for (int i = 0; i < 8; i++)
            happens();
        // Each file lasts 0.2 seconds, so after 0.1 all eight are still sounding together when the
        // level is read.
        stage.Run(0.1);
        // Steps are played at 0.8 of the volume, which makes 0.08 * 0.8 = 0.064.
        float volume = name.StartsWith("a step", StringComparison.Ordinal) ? 0.8f : 1;
        Assert.Equal(sounds.Length > 0 ? 0.08f * volume : 0, heard.Level(), 0.001f);
    }

    /// <summary>
    /// The counts reveal a lost or added entry and must be changed along with the tables. Every
    /// skill has to point to a sound that has a file, and every creature needs exactly five
    /// entries. The two paths are samples that would show shifted numbers.
    /// </summary>
    [Fact]
    public void The_tables_are_whole()
    {
        Assert.Equal((868, 74, 101), (RynSoundTable.Files.Count, RynSoundTable.Monster.Count, RynSoundTable.Skill.Count));
        Assert.All(RynSoundTable.Skill.Values, sound => Assert.True(RynSoundTable.Files.ContainsKey(sound)));
        Assert.All(RynSoundTable.Monster.Values, sounds => Assert.Equal(5, sounds.Length));
        Assert.Equal("Sound/w34/wq_death", RynSoundTable.Files[613]);
        Assert.Equal("Sound/Karutan/Kardamahal_entrance_env", RynSoundTable.Files[976]);
    }
}
