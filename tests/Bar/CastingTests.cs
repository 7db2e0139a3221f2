/*
 * Checks which packets a cast sends, by touch button and by key, and how casts behave in the
 * middle of another, without mana and among players. For each test the constructor builds a
 * server, a small map and a hero at tile (40, 30); Learn then teaches a skill through a server
 * packet, and Stand puts somebody next to the hero. The outcome is read from server.Heard(), which
 * hands over what was sent since its last call, so a bare call to it throws earlier traffic away.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class CastingTests : IDisposable
{
    const int HERO = 0x4001, OTHER = 5, FIREBALL = 4;

    readonly QuietServer server = new();
    readonly SmallMap map = new();

    /// <summary>
    /// The skill table has to be on the map's disk before the map loads, and the hero's id has to
    /// be known before his figure is moved.
    /// </summary>
    public CastingTests()
    {
        map.Write("Local/Eng/skill_eng.bmd", SkillTable.Write());
        server.Game.Expect("sin confirmación del servidor");
        MapLoader.Load(0);
        Hero.KnowId(HERO);
        Hero.Figure!.TeleportToTile(40, 30);
    }

    public void Dispose()
    {
        map.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData("nobody")]
    [InlineData("a monster")]
    [InlineData("a friend")]
    public void The_classic_look_casts_by_mouse_and_keys_what_the_round_buttons_cast(string beside)
    {
        var other = beside == "nobody" ? null : Stand(isMonster: beside == "a monster");
        // Class numbers are multiples of four. Classes can share skills, so doubles are dropped;
        // 120 to 123 are added by hand.
        int[] skills = [.. Enumerable.Range(0, ClassSkills.Classes).SelectMany(one => ClassSkills.Of(4 * one)).Select(skill => skill.Number).Distinct(), 120, 121, 122, 123];
        foreach (int skill in skills)
        {
            Learn(skill);
            string byButtons = Cast(isClassic: false), byKeys = Cast(isClassic: true);
            Assert.Equal($"{skill}: {byButtons}", $"{skill}: {byKeys}");
            // Two empty strings are equal too, so the comparison above would pass if neither way
            // cast anything. With a monster as target that must not happen.
            Assert.True(byKeys.Length > 0 || beside != "a monster", $"{skill} is never cast");
        }

        // Both runs begin alike: no skill selected, the same target, no attack, and 1.5 seconds
        // for an earlier cast to end. The result is the first 14 hex digits, thus seven bytes, of
        // the first message, or an empty string if nothing was sent.
        string Cast(bool isClassic)
        {
            GameSettings.SetHudMobile(!isClassic);
            SkillBar.SelectSkill(-1);
            Target.Instance!.SetTarget(other);
            Hero.Figure!.StopAttack();
            server.Game.Seconds(1.5);
            server.Heard();
            server.Game.Do("key 1");
            if (!isClassic)
                TouchControls.AttackNearest(basic: false);
            else if (beside == "a monster")
                Target.Instance!.SetTarget(other);
            else
                server.Game.Do("key 1");
            server.Game.Seconds(0.2);
            // Kind, skill, and the target or the place.
            return server.Heard().Select(message => message[..Math.Min(14, message.Length)]).FirstOrDefault("");
        }
    }

    [Fact]
    public void A_key_pressed_in_the_middle_of_a_cast_casts_again_after_it()
    {
        const int FIELD = 41;
        Learn(FIELD);
        GameSettings.SetHudMobile(false);
        server.Game.Do("key 1");
        server.Heard();
        // The first press starts a cast and the second falls into it. One cast is heard at once,
        // the other only after the wait.
        for (int i = 0; i < 2; i++)
            server.Game.Do("key 1");
        Assert.Equal(1, Casts());
        server.Game.Seconds(1.5);
        Assert.Equal(1, Casts());

        int Casts() => server.Heard().Count(message => message.StartsWith("C30D1E"));
    }

    [Fact]
    public void Who_casts_without_mana_learns_why_nothing_happens()
    {
        Learn(FIREBALL);
        SkillBar.SelectSkill(0);
        Target.Instance!.SetTarget(Stand(isMonster: true));
        // No key or button is pressed: a selected skill and a monster as target are enough for the
        // attempt.
        server.Game.Seconds(0.2);
        Assert.Equal("Bola de fuego: falta maná (0/3).", Status.Last);
    }

    /// <summary>
    /// In both packets 001A is skill 26, and the last two bytes are the target. Ana is healed
    /// herself (0005 is OTHER), while beside the stranger the hero heals himself (4001 is HERO).
    /// </summary>
    [Theory]
    [InlineData("Ana", "C307" + "19001A0005")]
    [InlineData("Iria", "C307" + "19001A4001")]
    public void Who_wants_to_fight_players_still_heals_the_party(string name, string cast)
    {
        const int HEAL = 26;
        // Ana is in the party, Iria is a stranger.
        server.Says("C1 1D 42 01 01 416E6100000000000000 01 00 28 1E 0000 64000000 64000000");
        Learn(HEAL);
        SkillBar.SelectSkill(0);
        server.Game.Seconds(0.5);
        server.Game.Do("click mark \"pk\"");
        var other = Stand(isMonster: false);
        other.DisplayName = name;
        Target.Instance!.SetTarget(other);
        // In this mode a stranger becomes a target to attack, a party member does not.
        Assert.Equal(name == "Iria", Hero.Figure!.HasAttackTarget);
        server.Heard();
        TouchControls.AttackNearest(basic: false);
        Assert.Equal([cast], server.Heard());
    }

    /// <summary>
    /// The skill number goes low byte first: 26 becomes 1A 00. The list holds just this skill,
    /// which is why key 1 and bar place 0 reach it.
    /// </summary>
    void Learn(int skill) => server.Says($"C1 0A F3 11 01 00 00 {skill & 255:X2} {skill >> 8:X2} 00");

    static NetEntity Stand(bool isMonster)
    {
        var other = new SceneObject("other").Add<NetEntity>();
        (other.ServerId, other.IsMonster) = (OTHER, isMonster);
        other.PlaceAt(41, 30);
        return other;
    }
}
