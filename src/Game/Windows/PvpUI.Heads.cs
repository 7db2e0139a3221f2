using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class PvpUI
{
    /// <summary>How far above its place a figure's name stands, and how far away it can still be read.</summary>
    const float HEAD = 238, FARTHEST = 2500;

    // By state; whoever is beyond them is a murderer.
    static readonly Color[] nameColors =
    [
        Color.FromBytes(150, 255, 240), Color.FromBytes(100, 120, 255), Color.FromBytes(140, 180, 255),
        Color.FromBytes(200, 220, 255), Color.FromBytes(255, 150, 60), Color.FromBytes(255, 80, 30),
    ];

    public static Color NameColor(int state) => state >= 0 && state < nameColors.Length ? nameColors[state] : Color.FromBytes(255, 0, 0);

    /// <summary>Names above the players in view.</summary>
    public static void DrawHeads()
    {
        if (!Gui.Event.IsRepaint || !GameSettings.ShowNames || Camera.Main is not { } camera)
            return;
        var style = HeadStyle;
        var shadow = style with { TextColor = Color.Black };
        foreach (var figure in Figures.All)
        {
            if (!figure.Alive() || !figure.IsPlayer || PlaceOverHead(camera, figure) is not { } place)
                continue;
            string name = (figure.IsHero ? GameStateManager.SelectedCharacter?.Name : figure.DisplayName) ?? "";
            var size = style.SizeOf(name);
            var area = new Rect(place.X - size.X / 2, place.Y - size.Y, size.X + 4, size.Y);
            if (!area.Overlaps(new(0, 0, Screen.Width, Screen.Height)))
                continue;
            Gui.Label(area.Moved(1, 1), name, shadow);
            var color = NameColor(StateOf(figure.ServerId));
            if (style.TextColor != color)
                style = style with { TextColor = color };
            Gui.Label(area, name, style);
        }
    }

    internal static GuiStyle HeadStyle => Ui.Text(MathF.Max(10, MathF.Round(8 * GameHud.Scale)), Color.White, TextAlign.MiddleLeft, bold: true);

    /// <summary>The middle of the upper edge of a player's name: what else stands above him begins there. Null while it is not shown.</summary>
    internal static GuiPoint? TopOfName(Camera camera, GameEntity player) =>
        GameSettings.ShowNames && PlaceOverHead(camera, player) is { } place ? new(place.X, place.Y - HeadStyle.SizeOf("A").Y) : null;

    /// <summary>Null for whom the camera can't see or who is too far away.</summary>
    internal static GuiPoint? PlaceOverHead(Camera camera, GameEntity figure)
    {
        var (point, depth) = camera.ToScreen(figure.Owner.Position + new Vector3(0, HEAD, 0));
        return depth is > 0 and <= FARTHEST ? point.ToGui() : null;
    }
}
