/*
 * Draws the menu above the bar and carries out the row the player taps. While IsOpen is set and
 * the mobile HUD is off, Draw takes a row index from the classic or the flat drawing, negative for
 * no tap, closes the menu and hands the index to ChooseInSystemMenu. Both drawings share the row
 * texts and get their place from AboveLastButton.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The menu above the last button of the bar.</summary>
static class SystemMenu
{
    /// <summary>
    /// ChooseInSystemMenu goes by the place of a row in this array, so a row moved here must move
    /// in its switch too.
    /// </summary>
    static readonly string[] systemMenu =
        ["Move (teletransporte)", "Command Window (D)", "Opciones", "Volver al login", "Salir del juego", "Cerrar"];

    public static bool IsOpen { get; set; }

    public static void Draw()
    {
        if (!IsOpen || MobileHud.On)
            return;
        int chosen = Classic.IsOn ? ClassicSystemMenu() : FlatSystemMenu();
        if (chosen < 0)
            return;
        // The last row, 5, has no case in the switch: closing here is all it does.
        IsOpen = false;
        ChooseInSystemMenu(chosen);
    }

    static void ChooseInSystemMenu(int row)
    {
        switch (row)
        {
            case 0:
                HudWindows.Now.Warp.Toggle();
                break;
            case 1:
                HudWindows.Now.Commands.Toggle();
                break;
            case 2:
                HudWindows.Now.Options.Open();
                break;
            case 3:
                AutoReconnect.ChangeCharacter();
                break;
            case 4:
                App.Quit();
                break;
        }
    }

    static int ClassicSystemMenu()
    {
        const float width = 112;
        float height = Classic.MenuHeight(systemMenu.Length);
        // Grows for touch, but the second limit wins: 12 pixels less than the room above the bar
        // leaves 6 over the menu and 6 under it.
        float scale = MathF.Min(MathF.Max(Ui.Scale, ClassicBar.MinTouchPx / 20), (Screen.Height - ClassicBar.BarHeight - 12) / height);
        var area = AboveLastButton(width * scale, height * scale);
        using (Pane.Begin("system menu", area))
        {
            Gui.SetScale(scale, new(area.X, area.Y));
            return Classic.Menu(new(0, 0, width, height), systemMenu);
        }
    }

    static int FlatSystemMenu()
    {
        float k = Ui.Scale, row = MathF.Max(30, 10 * k + 14), width = MathF.Max(170, 75 * k);
        var area = AboveLastButton(width + 16, systemMenu.Length * (row + 6) + 12);
        int chosen = -1;
        using (Pane.Begin("system menu", area))
        {
            Flat.Box(area, Flat.Panel, Flat.Gold, 1);
            for (int i = 0; i < systemMenu.Length; i++)
            {
                if (Flat.Button(new(area.X + 8, area.Y + 8 + i * (row + 6), width, row), systemMenu[i], 0.45f * row))
                    chosen = i;
            }
        }
        return chosen;
    }

    static Rect AboveLastButton(float width, float height)
    {
        const float gap = 6;
        float middle = ClassicBar.InBar(594, ClassicBar.DESIGN_HIGH, 0, 0).X;
        // Centred over the button, but pushed left where it would come nearer than 6 pixels to the
        // right edge.
        return new(MathF.Min(middle - width / 2, Screen.Width - gap - width), Screen.Height - ClassicBar.BarHeight - height - gap, width, height);
    }

    static void ForgetHeroSystemMenu() => IsOpen = false;
    static void ResetSystemMenu() => ForgetHeroSystemMenu();
}
