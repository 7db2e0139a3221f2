/*
 * Draws the stat rows, the lines of derived values under them, and the buttons that spend points.
 * DrawStat must come before the lines of its stat, since it sets lineTop, which Line then moves
 * down. Where MasterResets has the server's figures they are shown; otherwise most values come
 * from combat, which Draw computes beforehand, or from Hero. The buttons hand their points to
 * StatPointQueue and share one set of hold timers.
 */
using Orvane.Engine;

namespace Orvane;

// The stats with the button that raises each, and below them what they are good for.
partial class CharacterWindow
{
    const int KNIGHT_OF_OLD = 7, DUEL_MASTER = 13, LORD_EMPEROR = 17;
    const float LINE = 12.5f;

    static readonly GuiStyle lineStyle = Ui.Text(8.5f, new(0.85f, 0.85f, 0.85f), TextAlign.MiddleLeft);

    /// <summary>Where the next line goes.</summary>
    float lineTop;

    /// <summary>
    /// Until the server's class is known, the hero is treated as class 7.
    /// </summary>
    static int ServerClass => Hero.ServerClass ?? KNIGHT_OF_OLD;

    void DrawStats()
    {
        var hero = CharacterModelFactory.BaseClass(ServerClass);
        DrawStat(0, 120, "STR", Hero.Str, gold);
        DrawStrength();
        DrawStat(1, 168, "AGI", Hero.Agi, gold);
        DrawAgility(hero);
        DrawStat(2, 230, "STA", Hero.Vit, gold);
        DrawStamina();
        DrawStat(3, 281, "ENG", Hero.Ene, gold);
        DrawEnergy(hero);
        if (hero == HeroClass.Lord)
            DrawStat(4, 345, "Command", Hero.Cmd, command);
    }

    /// <summary>
    /// The number is what StatPointQueue receives, so it must belong to the name and value beside
    /// it.
    /// </summary>
    void DrawStat(int stat, float y, string name, int value, Color color)
    {
        Classic.Picture(new(11, y, 170, 21), "newui_cha_textbox02.tga");
        var style = Text(color, TextAlign.MiddleCentre, bold: true);
        Gui.Label(new(11, y, 74, 21), name, style);
        Gui.Label(new(85, y, 74, 21), $"{value}", style);
        lineTop = y + 23;
        if (Hero.Points > 0)
            RunAddButton(stat, new(160, y + 2, 16, 15));
    }

    void RunAddButton(int stat, Rect area)
    {
        // The negative inset makes the touch area larger than the picture.
        var press = Press.On(area.Inset(-Ui.Dp(8)));
        Classic.State(area, "newui_chainfo_btn_level.tga", press.IsHeld ? 1 : 0, 2);
        // A new press spends at once and starts the hold: the first repeat is due after 0.45
        // seconds, later ones 0.12 apart.
        if (press.Began)
        {
            (heldSince, nextRepeat, refusalsBefore) = (Clock.Game, Clock.Game + FIRST_REPEAT, StatPointQueue.Refusals);
            StatPointQueue.Queue(stat, multiplier);
            return;
        }
        // A hold stops repeating after any refusal since the press, after 10 seconds, or with a
        // multiplier above 10. That allows at most 80 repeats, the last at 0.45 + 79 * 0.12 = 9.93
        // seconds.
        bool repeats = press.IsHeld && multiplier <= MOST_REPEATED && StatPointQueue.Refusals == refusalsBefore && Clock.Game - heldSince <= LONGEST_HOLD;
        // Waiting for a busy queue doesn't move nextRepeat, so the repeat goes out in the first
        // draw that finds it free.
        if (!repeats || Clock.Game < nextRepeat || StatPointQueue.IsBusy || StatPointQueue.Available == 0)
            return;
        nextRepeat = Clock.Game + NEXT_REPEAT;
        StatPointQueue.Queue(stat, multiplier);
    }

    void Line(Caption text)
    {
        // The size is set per call because the floor of 10 pixels, in window units, can change
        // with the scale.
        Gui.Label(new(22, lineTop, 160, 12), text, lineStyle with { Size = MathF.Max(8.5f, Ui.Pixels(10)) });
        lineTop += LINE;
    }

    static int Told(int id) => (int)MasterResets.Stat(id);

    void DrawStrength()
    {
        if (MasterResets.HasStats)
        {
            Line($"Daño (tasa PvM): {Told(1):N0}~{Told(2):N0} ({Told(8):N0})");
            Line($"Tasa de ataque (PvP): {Told(9):N0}");
            return;
        }
        // Without two weapons in use, the higher bound of either hand counts, each bound on its
        // own: 40~60 and 50~55 show 50 ~ 60.
        var (right, left) = (combat.Right, combat.Left);
        if (combat.IsDual)
            Line($"Daño: {right.Min:N0}~{right.Max:N0} / {left.Min:N0}~{left.Max:N0}");
        else
            Line($"Daño: {Math.Max(right.Min, left.Min):N0} ~ {Math.Max(right.Max, left.Max):N0}");
        Line($"Tasa de ataque: {combat.AttackRate:N0}");
    }

    void DrawAgility(HeroClass hero)
    {
        if (MasterResets.HasStats)
        {
            // Wizards and summoners use stat 13 if it is above 0, and otherwise stat 12 like the
            // rest. If that is 0 too, the line is left out.
            int speed = hero is HeroClass.Wizard or HeroClass.Summoner && Told(13) > 0 ? Told(13) : Told(12);
            Line($"Defensa (tasa PvM): {Told(7):N0} ({Told(10):N0})");
            if (speed > 0)
                Line($"Vel. ataque: {speed:N0}");
            Line($"Tasa de defensa (PvP): {Told(11):N0}");
            return;
        }
        Line($"Defensa: {combat.Defense:N0}");
        // A negative Hero.Resets leaves out the speed line altogether.
        if (Hero.Resets >= 0 && combat.UsesMagic && Hero.MagicSpeed >= 1)
            Line($"Vel. ataque: {Hero.AttackSpeed:N0} / mágica: {Hero.MagicSpeed:N0}");
        else if (Hero.Resets >= 0)
            Line($"Vel. ataque: {Hero.AttackSpeed:N0}");
        Line($"Tasa de defensa: {combat.Blocking:N0}");
    }

    void DrawStamina()
    {
        Line($"HP: {Hero.Hp:N0} / {Hero.MaxHp:N0}");
        if (MasterResets.HasStats)
            Line($"SD: {Told(14):N0} / {Told(15):N0}");
        else
            Line($"SD: {Hero.Sd:N0} / {Hero.MaxSd:N0}");
    }

    void DrawEnergy(HeroClass hero)
    {
        Line($"Maná: {Hero.Mp:N0} / {Hero.MaxMp:N0}");
        Line($"AG: {Hero.Ag:N0} / {Hero.MaxAg:N0}");
        // A server maximum of 0 falls back to the local computation. The curse damage below has no
        // such fallback and is left out.
        if (combat.UsesMagic && MasterResets.HasStats && Told(4) > 0)
            Line($"Daño mágico: {Told(3):N0} ~ {Told(4):N0}");
        else if (combat.UsesMagic)
            Line($"Daño mágico: {combat.Magic.Min:N0} ~ {combat.Magic.Max:N0}");
        if (hero == HeroClass.Summoner && MasterResets.HasStats && Told(6) > 0)
            Line($"Daño de maldición: {Told(5):N0} ~ {Told(6):N0}");
        DrawSkillDamage(hero);
    }

    void DrawSkillDamage(HeroClass hero)
    {
        // Other classes get no line. Casts cut the fraction off: a Lord with 1000 energy has 200 +
        // 62.5, shown as 262 %, or 250 % as LORD_EMPEROR.
        switch (hero)
        {
            case HeroClass.Knight:
                Line($"Daño de skill: {(int)(200 + Hero.Ene * 0.15)} %");
                break;
            case HeroClass.Gladiator:
                Line($"Daño de skill: {(ServerClass == DUEL_MASTER ? 200 : (int)(200 + Hero.Str * 0.0442))} %");
                break;
            case HeroClass.Lord:
                Line($"Daño de skill: {(int)(200 + Hero.Ene * (ServerClass == LORD_EMPEROR ? 0.05 : 0.0625))} %");
                break;
            case HeroClass.Fighter:
                Line($"Daño Dragon Roar/Slasher: {Hero.Ene / 10 + 50} %");
                // Whole divisions, each rounded down by itself: energy 1005 and agility 1007 give
                // 100 + 125 + 100 = 325.
                Line($"Daño Dark Side: {Hero.Ene / 10 + Hero.Agi / 8 + 100} %");
                break;
        }
    }
}
