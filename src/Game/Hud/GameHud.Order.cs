using Orvane.Engine;

namespace Orvane;

// What the HUD draws, from back to front. A new window takes its place in one of the groups, a new part of the HUD in one of the lists.
partial class GameHud
{
    /// <summary>Windows that stay together: a press on one raises its whole group.</summary>
    internal static GameWindow[][] Groups(HudWindows w) =>
    [
        [w.Guild, w.GuildMembers, w.GuildEditor],
        [w.Helper],
        [w.Shortcuts, w.Talk, w.Archer, w.JewelPack, w.CashShop, w.Vip, w.Bosses, w.BattlePass, w.MasterReset, w.QuestDialog, w.Quests],
        [w.Deal, w.VaultExtension, w.Bag, w.BagExtension],
        [w.Character],
        [w.MasterTree],
        [w.Warp],
        [w.Commands],
    ];

    static void DrawAll()
    {
        using (Pane.BeginHud())
        {
            Part(HeadStack.Draw);
            Part(TouchControls.Draw);
            DrawBehindWindows();
            HudWindows.Now.Stack.Run();
            DrawInFront();
        }
    }

    static void DrawBehindWindows()
    {
        if (MobileHud.On)
        {
            Part(MobileHud.Draw);
            HudWindows.Now.Servers.Run();
            HudWindows.Now.Emotes.Run();
        }
        else
        {
            Part(ClassicBar.Draw);
        }
        Part(Chat.Draw);
        HudWindows.Now.Chat.Run();
        HudWindows.Now.Party.Run();
        Part(HudMaps.Draw);
        Part(Duels.DrawDuel);
        Part(CornerButtons.Draw);
        Part(Status.Draw);
        Part(MobileHud.DrawSkillPanels);
    }

    static void DrawInFront()
    {
        HudWindows.Now.PlayerMenu.Run();
        Part(SystemMenu.Draw);
        Part(ItemTooltip.Draw);
        Part(Jewels.Draw);
        Part(MobileHud.DrawMenu);
        Part(ItemDrag.Finish);
        HudWindows.Now.Options.Run();
    }

    /// <summary>A part that throws is logged, and the others go on.</summary>
    internal static void Part(Action draw)
    {
        using var state = Gui.KeepState();
        try
        {
            draw();
        }
        catch (Exception error)
        {
            Log.Recurring(error, $"{draw.Method.DeclaringType?.Name}.{draw.Method.Name}");
        }
    }
}
