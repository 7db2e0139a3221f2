using Orvane.Engine;

namespace Orvane;

/// <summary>The buttons at the right edge that open windows.</summary>
sealed partial class ShortcutColumn() : FixedWindow("shortcuts")
{
    static readonly (string Text, Action Press)[] buttons =
    [
        ("Move M",    static () => GameHud.Windows.Warp.Toggle()),
        ("Tienda X",  static () => GameHud.Windows.CashShop.Toggle()),
        ("VIP J",     static () => GameHud.Windows.Vip.Toggle()),
        ("Eventos H", static () => GameHud.Windows.Countdown.Toggle()),
        ("Bosses",    static () => GameHud.Windows.Bosses.Toggle()),
        ("Pase",      static () => GameHud.Windows.BattlePass.Toggle()),
        ("Quest",     static () => GameHud.Windows.Quests.Toggle()),
        ("Mi tienda", ShopUI.ToggleMyShop),
        ("Cmd D",     static () => GameHud.Windows.Commands.Toggle()),
    ];

    public override bool IsOpen => !MobileHud.On && !GameHud.Windows.Guild.IsOpen;

    static float Step => UiConfig.ColHeight + UiConfig.ColGap;

    /// <summary>Below the corner with the map, above the round buttons for fingers, and beside the bag.</summary>
    protected override WindowPlace UsualPlace(float zoom)
    {
        float k = GameHud.Scale, margin = 4 * k, height = buttons.Length * Step;
        float top = MathF.Max(UiConfig.ColTopPct * Screen.Height, GameHud.CornerBottom);
        if (TouchControls.Instance is not null)
        {
            float end = Screen.Height - TouchControls.RightClusterTopPx - margin;
            top = MathF.Max(MathF.Min(top, end - height * k), GameHud.CornerBottom);
            k = MathF.Min(k, (end - top) / height);
        }
        float width = UiConfig.ColWidth * k, x = Ui.SafeArea.Right - width - margin;
        if (GameHud.Windows.Bag.ScreenArea is { Width: > 0 } bag && bag.X < x + width)
            x = bag.X - width - margin;
        return new(x, top, UiConfig.ColWidth, height, k);
    }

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
