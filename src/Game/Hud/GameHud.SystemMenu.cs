/*
 * Shows the system menu above the bar and carries out the chosen row. DrawSystemMenu gets the row
 * from the classic or the flat drawing, where a negative number means that nothing was chosen. It
 * closes the menu first and then calls ChooseInSystemMenu. On the mobile HUD nothing is drawn,
 * though the open flag stays as it is.
 */
using Orvane.Engine;

namespace Orvane;

// The menu above the last button of the bar.
partial class GameHud
{
    static readonly string[] systemMenu =
        ["Move (teletransporte)", "Command Window (D)", "Opciones", "Volver al login", "Salir del juego", "Cerrar"];

    static bool IsSystemMenuOpen { get; set; }

    static void DrawSystemMenu()
    {
        if (!IsSystemMenuOpen || MobileHud.On)
            return;
        int chosen = Classic.IsOn ? ClassicSystemMenu() : FlatSystemMenu();
        if (chosen < 0)
            return;
        IsSystemMenuOpen = false;
        ChooseInSystemMenu(chosen);
    }

    static void ChooseInSystemMenu(int row)
    {
        // Rows are places in systemMenu, so its texts and these cases must keep the same order.
        // The last row, 5, has no case: the menu is closed by then.
        switch (row)
        {
            case 0:
                Windows.Warp.Toggle();
                break;
            case 1:
                Windows.Commands.Toggle();
                break;
            case 2:
                Windows.Options.IsOpen = true;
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
        // The limit by height comes last and wins over the least touch size. Its 12 pixels are the
        // gap of 6 under the menu and as much above it.
        float scale = MathF.Min(MathF.Max(Scale, MinTouchPx / 20), (Screen.Height - BarHeight - 12) / height);
        var area = AboveLastButton(width * scale, height * scale);
        using (Pane.Begin("system menu", area))
        {
            Gui.SetScale(scale, new(area.X, area.Y));
            return Classic.Menu(new(0, 0, width, height), systemMenu);
        }
    }

    static int FlatSystemMenu()
    {
        float k = Scale, row = MathF.Max(30, 10 * k + 14), width = MathF.Max(170, 75 * k);
        // With rows of 30 the six take 6 * 36 + 12 = 228 pixels; the last button ends at 8 + 5 *
        // 36 + 30 = 218.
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
        float middle = InBar(594, DESIGN_HIGH, 0, 0).X;
        // Centred over the button unless that passes the right edge: with a middle of 1200, a
        // width of 200 and a screen of 1280, x is 1074 instead of 1100.
        return new(MathF.Min(middle - width / 2, Screen.Width - gap - width), Screen.Height - BarHeight - height - gap, width, height);
    }

    static void ForgetHeroSystemMenu() => IsSystemMenuOpen = false;
    static void ResetSystemMenu() => ForgetHeroSystemMenu();
}
