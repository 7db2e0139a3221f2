using Orvane.Engine;

namespace Orvane;

/// <summary>The buttons at the right edge that open windows.</summary>
sealed partial class ShortcutColumn() : FixedWindow("shortcuts")
{
    /// <summary>Smaller than this part of its usual size nobody could read it.</summary>
    const float LEAST_PART = 0.7f;

    static readonly (string Text, Action Press)[] buttons =
    [
        ("Move M",    static () => HudWindows.Now.Warp.Toggle()),
        ("Tienda X",  static () => HudWindows.Now.CashShop.Toggle()),
        ("VIP J",     static () => HudWindows.Now.Vip.Toggle()),
        ("Eventos H", static () => HudWindows.Now.Countdown.Toggle()),
        ("Bosses",    static () => HudWindows.Now.Bosses.Toggle()),
        ("Pase",      static () => HudWindows.Now.BattlePass.Toggle()),
        ("Quest",     static () => HudWindows.Now.Quests.Toggle()),
        ("Mi tienda", PlayerShops.ToggleMyShop),
        ("Cmd D",     static () => HudWindows.Now.Commands.Toggle()),
    ];

    /// <summary>It would cover buttons of the widest windows.</summary>
    protected override bool IsFixture => true;
    public override bool IsOpen => !MobileHud.On && !HudWindows.Now.Guild.IsOpen && !HudWindows.Now.BattlePass.IsOpen;

    static float Step => UiConfig.ColHeight + UiConfig.ColGap;

    /// <summary>Between the corner with the map and the round buttons for fingers, and beside the bag and its like when they stand there.</summary>
    protected override WindowPlace UsualPlace(float zoom)
    {
        var (right, top, k) = FreePlace();
        float margin = 4 * k, width = UiConfig.ColWidth * k, usual = right - width - margin, x = usual;
        while (InTheWay(x, x + width) is { } window)
            x = window.X - width - margin;
        return new(x < Ui.SafeArea.X ? usual : x, top, UiConfig.ColWidth, buttons.Length * Step, k);
    }

    /// <summary>A window of items that has cells above, behind or below the column.</summary>
    static Rect? InTheWay(float left, float right)
    {
        var windows = HudWindows.Now;
        foreach (GameWindow window in (ReadOnlySpan<GameWindow>)[windows.Deal, windows.VaultExtension, windows.Bag, windows.BagExtension])
        {
            if (window.ScreenArea is { Width: > 0 } area && area.X < right && area.Right > left)
                return area;
        }
        return null;
    }

    /// <summary>Its right edge, its top, and the scale at which all buttons have room.</summary>
    static (float Right, float Top, float Scale) FreePlace()
    {
        float k = Ui.Scale, height = buttons.Length * Step, corner = CornerButtons.Bottom;
        float top = MathF.Max(UiConfig.ColTopPct * Screen.Height, corner);
        if (TouchControls.Instance is null)
            return (Ui.SafeArea.Right, top, k);
        float end = EndAbove(TouchControls.AttackCircle), fitting = MathF.Min(k, (end - corner) / height);
        if (fitting >= LEAST_PART * k)
            return (Ui.SafeArea.Right, MathF.Max(MathF.Min(top, end - height * fitting), corner), fitting);
        // On a low screen it stands beside the map.
        top = HudMaps.MiniTop;
        return (CornerButtons.Left, top, MathF.Min(k, (EndAbove(TouchControls.NextSkillCircle) - top) / height));
    }

    static float EndAbove(TouchControls.Circle button) => Screen.Height - button.Centre.Y - button.Radius - 4 * Ui.Scale;

    protected override void Draw()
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            var area = new Rect(0, i * Step, UiConfig.ColWidth, UiConfig.ColHeight);
            Gui.Fill(area, new(0.02f, 0.02f, 0.03f));
            bool isPressed = Classic.IsOn
                ? Classic.Button(area, Classic.Sprite.EmptySmall, buttons[i].Text, UiConfig.ColFont)
                : Gui.Button(area, buttons[i].Text, Gui.Skin.Button with { Size = UiConfig.ColFont, Padding = default });
            if (isPressed)
                buttons[i].Press();
        }
    }
}
