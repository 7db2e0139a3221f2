/*
 * Lists the commands of PlayerCommands as a column of buttons, with the target's name below when
 * one is preset. The window keeps no choice of its own: a click hands the index to
 * PlayerCommands.Choose, and Pending tells which button stays lit. Closing it also makes
 * PlayerCommands forget.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What one can do with another player.</summary>
sealed partial class CommandWindow() : GameWindow("cmd")
{
    const float WIDTH = 190, HEIGHT = 429, ROW = 30;

    protected override Rect CloseCross => new(163, 6, 18, 18);
    protected override Rect ZoomButtons => new(8, 8, 36, 16);

    public override void Close()
    {
        base.Close();
        PlayerCommands.Forget();
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        var safe = Ui.SafeArea;
        float free = safe.Height - ClassicBar.BarHeight - 8;
        // The tighter side decides: with 858 free and a screen 1900 wide the factors are 2 and
        // 3.2, so 2 is taken before the zoom.
        float scale = MathF.Min(free / HEIGHT, Screen.Width * 0.32f / WIDTH) * zoom;
        // Centred in the free height. Zoomed beyond it the difference turns negative, and the 4
        // keeps the top on the screen.
        return new(safe.Right - 8 - WIDTH * scale, safe.Y + MathF.Max(4, (free - HEIGHT * scale) / 2), WIDTH, HEIGHT, scale);
    }

    protected override void Draw()
    {
        Classic.Stone(Area, withTitlePlate: false);
        Classic.Title(new(0, 6, WIDTH, 16), "Command Window", AtLeast(9, 11));
        // The index in Names is also the command's number, so their order matters to Choose.
        for (int i = 0; i < PlayerCommands.Names.Length; i++)
            DrawCommand(i, new(41, 33 + ROW * i, 108, 29));
        if (PlayerCommands.Preset is { } player)
            Gui.Label(new(0, 363, WIDTH, 14), $"Objetivo: {player.DisplayName}", Ui.Text(AtLeast(7, 10), new(1, 0.85f, 0.4f), TextAlign.MiddleCentre));
        if (Classic.Button(new(13, 388, 36, 29), Classic.Sprite.Exit))
            Close();
    }

    static void DrawCommand(int command, Rect area)
    {
        if (Ui.Clicked(area, true, out bool isDown))
            PlayerCommands.Choose(command);
        Classic.State(area, "newui_btn_empty.tga", isDown || PlayerCommands.Pending == command ? 2 : 0, 3);
        Gui.Label(area, PlayerCommands.Names[command], Ui.Text(AtLeast(8, 11), new(0.9f, 0.9f, 0.9f), TextAlign.MiddleCentre));
    }

    static float AtLeast(float size, float pixels) => MathF.Max(size, Ui.Pixels(pixels));
}
