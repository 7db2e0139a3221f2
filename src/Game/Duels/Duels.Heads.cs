using Orvane.Engine;

namespace Orvane;

partial class Duels
{
    // By state; whoever is beyond them is a murderer.
    static readonly Color[] nameColors =
    [
        Color.FromBytes(150, 255, 240), Color.FromBytes(100, 120, 255), Color.FromBytes(140, 180, 255),
        Color.FromBytes(200, 220, 255), Color.FromBytes(255, 150, 60), Color.FromBytes(255, 80, 30),
    ];

    public static Color NameColor(int state) => state >= 0 && state < nameColors.Length ? nameColors[state] : Color.FromBytes(255, 0, 0);

    /// <summary>Names above the players in view.</summary>
    internal static HeadSize MeasureName(GameEntity figure)
    {
        // A number in place of a name is a trap's.
        if (!GameSettings.ShowNames || !figure.IsPlayer || figure.DisplayName is not { Length: > 0 } name || name[0] == '#')
            return default;
        var size = HeadStack.Letters.SizeOf(name);
        return new(size.X, size.Y, HeadStack.NAMES);
    }

    internal static void DrawName(GameEntity figure, Rect area) => HeadStack.Write(area, figure.DisplayName ?? "", NameColor(StateOf(figure.ServerId)));
}
