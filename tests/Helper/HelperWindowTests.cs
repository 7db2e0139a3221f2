/*
 * Works the helper's window by clicks and keys and checks what ends up in the settings. Open
 * builds the desktop layout with the window showing, and the tests click at places inside it, so
 * they depend on that layout. After a click that opens a list or panel some frames must pass
 * before its contents can be found.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class HelperWindowTests
{
    /// <summary>
    /// Leaving the field in any way but Escape takes the number over, cut down to 15. Escape drops
    /// it and keeps 10, without closing the window.
    /// </summary>
    [Theory]
    // what is done after writing "20" into the seconds away, and what counts then
    [InlineData("key Enter", 15)]
    [InlineData("click \"Guardar\"", 15)]
    [InlineData("click \"Botin\"", 15)]
    [InlineData("click 300 300", 15)]
    [InlineData("key Escape", 10)]
    public void A_number_counts_when_its_field_is_left(string step, int expected)
    {
        using var server = Open();
        server.Game.Do("click in helper 155 148");
        server.Game.Do("key Backspace");
        server.Game.Do("key Backspace");
        // The field holds two digits, so the 7 is refused and 20 remains.
        server.Game.Do("type \"207\"");
        server.Game.Do(step);
        server.Game.Frames(3);
        Assert.Equal(expected, RynHelper.Cfg.MaxSecondsAway);
        Assert.True(HudWindows.Now.Helper.IsOpen);
        // Only "Guardar" sends the record. Hex digits 14 to 17 are bytes 7 and 8, where 15 is
        // written as 0F00.
        Assert.Equal(step.Contains("Guardar") ? 1 : 0, server.Heard().Count(message => message.StartsWith("C20105AE") && message[14..18] == "0F00"));
    }

    [Fact]
    public void A_slot_takes_one_of_the_learned_skills_that_fit_it()
    {
        using var server = Open();
        // A blow, a buff, and one that works by itself.
        server.Says("C1 12 F3 11 03 00 00 14 00 01 01 30 00 01 02 43 00 01");
        // The packet taught the skills 20, 48 and 67, in hex 14, 30 and 43.
        server.Game.Do("click in helper 36 192");
        server.Game.Frames(2);
        Assert.True(server.Game.Shows("Elige la habilidad (vacia = ninguna)"));
        server.Game.Do("click mark \"skill.20\"");
        Assert.Equal(20, RynHelper.Cfg.BasicSkill);
        Assert.False(server.Game.Shows("Elige la habilidad (vacia = ninguna)"));

        server.Game.Do("click in helper 106 327");
        server.Game.Frames(2);
        // The slot for buffs offers only 48 and the empty choice 0; the blow and the skill that
        // works by itself are left out.
        Assert.Equal(["skill.0", "skill.48"], Marks.Names.Where(name => name.StartsWith("skill.")).Order());
        server.Game.Do("click mark \"skill.48\"");
        // The click was on the third slot, so the first two stay empty.
        Assert.Equal([0, 0, 48], RynHelper.Cfg.Buffs);
    }

    [Fact]
    public void Panels_hold_what_has_no_room_on_the_page()
    {
        using var server = Open();
        server.Game.Do("click in helper 150 203");
        server.Game.Frames(2);
        // The space in front belongs to the label and has to be given.
        server.Game.Click(" Me atacan");
        server.Game.Click(" Me atacan");
        Assert.True(RynHelper.Cfg.Skill1.CountsAttackers);
        server.Game.Do("click in helper 150 92");
        server.Game.Frames(2);
        server.Game.Click(" Usar pociones de maná");
        Assert.False(RynHelper.ManaPotion);
        server.Game.Click("Cerrar");
        server.Game.Frames(2);
        Assert.False(server.Game.Shows("Pociones"));

        server.Game.Click("Otros");
        server.Game.Frames(2);
        server.Game.Click("Auto aceptar - Grupo");
        // Accepting and refusing exclude each other: the second press also takes back the first.
        server.Game.Click("Auto rechazar - Grupo");
        Assert.Equal((false, true), (RynHelper.Cfg.AutoAcceptParty, RynHelper.Cfg.AutoRejectParty));
    }

    static QuietServer Open()
    {
        var server = new QuietServer();
        // Set before the HUD is created, so the places clicked in the tests belong to the desktop
        // layout.
        GameSettings.SetHudMobile(false);
        GameHud.EnsureExists();
        HudWindows.Now.Helper.IsOpen = true;
        server.Game.Frames(3);
        return server;
    }
}
