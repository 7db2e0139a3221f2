using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// Questions are chat commands, and the server counts how fast one writes.
partial class Bosses
{
    const double PAUSE = 1.1, OLDER_PAUSE = 3, PATIENCE = 3.5, REFRESH = 30, HURRIED_REFRESH = 10;

    /// <summary>On the game's clock.</summary>
    static double openedAt = LONG_AGO, sentAt = LONG_AGO, olderSentAt = LONG_AGO, sheetAskedAt = LONG_AGO;
    static bool askedOlder, isWatched;

    /// <summary>The newer question was left unanswered, so the older one went out.</summary>
    public static bool IsWithoutAnswer => askedOlder;

    /// <summary>How long the older question has been waiting.</summary>
    public static double OlderSilence => Clock.Game - olderSentAt;

    /// <summary>The window opens.</summary>
    public static void Open()
    {
        (SheetOf, askedOlder, isWatched) = (null, false, true);
        if (BossesFrom != BossServer.Newer)
            TabNumber = 0;
        Tab.FirstAskedAt = openedAt = Clock.Game;
        AskForList(Tab);
    }

    /// <summary>The window closes. What is known stays for the next time.</summary>
    public static void Close()
    {
        (SheetOf, isWatched) = (null, false);
        BossPictures.ReleaseAll();
    }

    public static void ChooseTab(int number)
    {
        if (number == TabNumber)
            return;
        (TabNumber, SheetOf) = (number, null);
        if (Tab.FirstAskedAt < 0)
            Tab.FirstAskedAt = Clock.Game;
        if (Clock.Game - Tab.AskedAt >= HURRIED_REFRESH)
            Tab.AskedAt = LONG_AGO;
    }

    /// <summary>Shows a boss's sheet, or the list again.</summary>
    public static void ShowSheet(int? boss)
    {
        (SheetOf, sheetAskedAt) = (boss, LONG_AGO);
        if (boss is not null)
            AskForSheet();
    }

    /// <summary>Once a frame: asks the server again while the player looks at its bosses.</summary>
    public static void Step()
    {
        if (!isWatched)
            return;
        double now = Clock.Game;
        switch (BossesFrom)
        {
            case BossServer.Older:
                if (IsTime(olderSentAt, Rows!.Exists(static row => row.Alive < row.Total && row.Next.IsOver)))
                    AskOlder();
                break;
            case BossServer.Newer when SheetOf is null:
                if (IsTime(Tab.AskedAt, Tab.IsGolden && GoldenInvasion.HasBegun || Tab.Bosses.Exists(static boss => boss.IsOutdated)))
                    AskForList(Tab);
                break;
            case BossServer.Newer:
                if (IsTime(sheetAskedAt, Sheet is { IsOutdated: true }))
                    AskForSheet();
                break;
            default:
                if (!askedOlder && now - openedAt > PATIENCE)
                {
                    askedOlder = true;
                    AskOlder();
                    Log.Info("[Bosses2] sin respuesta v2: pido v1 (/bosses)");
                }
                // Opened again so soon that the question was held back.
                if (Tab.AskedAt < openedAt)
                    AskForList(Tabs[0]);
                break;
        }
    }

    /// <summary>Sooner when something should have happened meanwhile.</summary>
    static bool IsTime(double askedAt, bool isOutdated) => Clock.Game - askedAt >= (isOutdated ? HURRIED_REFRESH : REFRESH);

    static void AskForList(BossTab tab)
    {
        if (Ask(tab.ListCommand))
            tab.AskedAt = Clock.Game;
    }

    static void AskForSheet()
    {
        if (Ask(Tab.SheetCommand + SheetOf!.Value.ToString(CultureInfo.InvariantCulture)))
            sheetAskedAt = Clock.Game;
    }

    /// <summary>False when the last question was a moment ago; whoever asks tries again.</summary>
    static bool Ask(string command)
    {
        if (Clock.Game - sentAt < PAUSE)
            return false;
        sentAt = Clock.Game;
        Chat.SendRaw(command);
        return true;
    }

    static void AskOlder()
    {
        if (Clock.Game - olderSentAt < OLDER_PAUSE)
            return;
        olderSentAt = Clock.Game;
        Chat.SendRaw("/bosses");
    }

    static void ResetBossRequests()
    {
        openedAt = sentAt = olderSentAt = sheetAskedAt = LONG_AGO;
        askedOlder = isWatched = false;
    }
}
