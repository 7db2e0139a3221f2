using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What stands above figures: names, guilds, bars, signs and speech. Each part says how large it is and how high it stands. What belongs to
/// one figure is a column, and columns keep clear of each other and of the HUD: the nearest stays in its place, those behind it give way,
/// and what finds no room near by is not drawn.
/// </summary>
static partial class HeadStack
{
    readonly record struct Part(float Farthest, Func<GameEntity, HeadSize> Measure, Action<GameEntity, Rect> Draw);

    readonly record struct Column(GameEntity Figure, float Depth, Block Block, bool IsSign = false);

    // From below upwards, and up to which distance from the camera they are shown.
    static readonly Part[] parts =
    [
        new(2500, Guilds.MeasureMark,    Guilds.DrawMark),
        new(2500, Duels.MeasureName,      Duels.DrawName),
        new(3000, HealthBars.MeasureBars, HealthBars.DrawBars),
    ];

    /// <summary>Too wide for a column: names come first.</summary>
    static readonly Part sign = new(3000, PlayerShops.MeasureSign, PlayerShops.DrawSign);

    const float BEHIND_ALL = 10000;

    static readonly Comparison<Column> nearestFirst = static (a, b) => a.Depth.CompareTo(b.Depth);
    static readonly List<Column> columns = [];

    static GuiStyle written, shadow;

    /// <summary>How far above the feet names stand.</summary>
    public const float NAMES = 238;

    /// <summary>The letters of names.</summary>
    public static GuiStyle Letters { get; private set; }

    public static void Draw()
    {
        if (!Gui.Event.IsRepaint)
            return;
        Letters = Ui.Text(MathF.Max(10, MathF.Round(8 * Ui.Scale)), Color.White, TextAlign.MiddleLeft, bold: true);
        (written, shadow) = (Letters, Letters with { TextColor = Color.Black });
        Clear();
        HealthBars.DrawTarget();
        MasterResets.DrawTarget();
        if (Camera.Main is not { } camera)
            return;

        sight = new(camera);
        // They belong to no pane: a press goes through.
        Take(ServerClock.ScreenRect);
        Take(Matches.PanelArea);
        Banners.TakeRoom();
        Collect();
        foreach (ref readonly var column in CollectionsMarshal.AsSpan(columns))
            Place(column);
        NpcBubbles.Draw();

        foreach (var column in columns)
        {
            foreach (ref readonly var piece in PiecesOf(column.Block))
            {
                if (piece.Area.Width > 0)
                    piece.Part.Draw(column.Figure, piece.Area.Moved(0, PlaceOf(column).Late));
            }
        }
    }

    public static void Reset() => Clear();

    /// <summary>A text with a shadow.</summary>
    public static void Write(Rect area, string text, Color color)
    {
        // Most have the colour of the one before, and a style is large.
        if (written.TextColor != color)
            written = written with { TextColor = color };
        Gui.Label(area.Moved(1, 1), text, shadow);
        Gui.Label(area, text, written);
    }

    /// <summary>What was seen in the last frame keeps nobody alive.</summary>
    static void Clear()
    {
        columns.Clear();
        pieces.Clear();
        taken.Clear();
    }

    static void Collect()
    {
        var target = Target.Instance?.CurrentTarget;
        foreach (var figure in Figures.All)
        {
            if (!figure.Alive() || figure.IsNpc)
                continue;
            var line = sight.Over(figure);
            int first = pieces.Count;
            foreach (var part in parts)
                Add(part, figure, line, first);
            // Whom the player looks for first stays in place.
            float depth = figure.IsHero ? 0 : figure == target ? 1 : line.Depth;
            if (pieces.Count > first)
                columns.Add(new(figure, depth, new(Around(first), first, pieces.Count)));

            int last = pieces.Count;
            Add(sign, figure, line, first);
            if (pieces.Count > last)
            {
                pieces[last] = pieces[last] with { Gap = 0 };
                columns.Add(new(figure, depth + BEHIND_ALL, new(pieces[last].Area, last, pieces.Count), IsSign: true));
            }
        }
        columns.Sort(nearestFirst);
    }

    /// <summary>Where it belongs, unless what is below it needs the place.</summary>
    static void Add(in Part part, GameEntity figure, in HeadSight.Line line, int first)
    {
        if (part.Measure(figure) is not { Width: > 0 } size || line.At(size.Up, part.Farthest) is not { } point)
            return;
        float y = point.Y + size.Down - size.Height, gap = 0;
        if (pieces.Count > first)
        {
            y = MathF.Min(y, pieces[^1].Area.Y - GAP - size.Height);
            gap = pieces[^1].Area.Y - y - size.Height;
        }
        var area = new Rect(point.X - size.Width / 2, y, size.Width, size.Height);
        if (area.Right > 0 && area.X < Screen.Width && area.Bottom > 0 && area.Y < Screen.Height)
            pieces.Add(new(part, area, gap));
    }

    static Rect Around(int first)
    {
        var all = pieces[first].Area;
        for (int i = first + 1; i < pieces.Count; i++)
        {
            var area = pieces[i].Area;
            all = Rect.FromEdges(MathF.Min(all.X, area.X), area.Y, MathF.Max(all.Right, area.Right), all.Bottom);
        }
        return all;
    }
}

/// <summary>
/// What a part takes, in pixels. Its lower edge stands so many units above the figure's feet and so many pixels lower.
/// </summary>
readonly record struct HeadSize(float Width, float Height, float Up, float Down = 0);
