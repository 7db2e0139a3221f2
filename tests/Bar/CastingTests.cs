using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class CastingTests
{
    const int HERO = 0x4001, OTHER = 5;

    [Theory]
    [InlineData("nobody")]
    [InlineData("a monster")]
    [InlineData("a friend")]
    public void The_classic_look_casts_by_mouse_and_keys_what_the_round_buttons_cast(string beside)
    {
        using var server = new QuietServer();
        server.Game.Expect("sin confirmación del servidor");
        using var map = new SmallMap();
        MapLoader.Load(0);
        Hero.KnowId(HERO);
        var hero = Hero.Figure!;
        hero.TeleportToTile(40, 30);
        NetEntity? other = null;
        if (beside != "nobody")
        {
            other = new SceneObject(beside).Add<NetEntity>();
            (other.ServerId, other.IsMonster) = (OTHER, beside == "a monster");
            other.PlaceAt(41, 30);
        }

        int[] skills = [.. Enumerable.Range(0, ClassSkills.Classes).SelectMany(one => ClassSkills.Of(4 * one)).Select(skill => skill.Number).Distinct(), 120, 121, 122, 123];
        foreach (int skill in skills)
        {
            server.Says($"C1 0A F3 11 01 00 00 {skill & 255:X2} {skill >> 8:X2} 00");
            string byButtons = Cast(isClassic: false), byKeys = Cast(isClassic: true);
            Assert.Equal($"{skill}: {byButtons}", $"{skill}: {byKeys}");
            Assert.True(byKeys.Length > 0 || beside != "a monster", $"{skill} is never cast");
        }

        string Cast(bool isClassic)
        {
            GameSettings.SetHudMobile(!isClassic);
            SkillBar.SelectSkill(-1);
            Target.Instance!.SetTarget(other);
            hero.StopAttack();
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
}
