using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

partial class HeadStack
{
    const int MOST_MOVES = 12;
    const float GAP = 2, LINES_UP = 5, LINES_DOWN = 4, GLIDE = 12;

    /// <summary>Nobody else's goes into the gap between it and what is below it.</summary>
    readonly record struct Piece(Part Part, Rect Area, float Gap = 0)
    {
        public Rect Solid => Area with { Height = Area.Height + Gap };
    }

    /// <summary>Pieces that move as one, and the rectangle around them.</summary>
    readonly record struct Block(Rect Area, int First, int End);

    static readonly List<Piece> pieces = [];

    /// <summary>What has its place in this frame.</summary>
    static readonly List<Block> taken = [];

    static HeadSight sight;

    /// <summary>Where a height above a figure's feet is on the screen; null behind the camera and beyond the distance.</summary>
    public static GuiPoint? PointOver(GameEntity figure, float height, float farthest) => sight.Over(figure).At(height, farthest);

    /// <summary>The place nearest above, or else below, where nothing lies; it is taken now. Null when it may not move so far.</summary>
    public static Rect? Take(Rect area, float up, float down)
    {
        var block = BlockOf(area);
        if (FindShift(block, 0, up, down) is not { } shift)
            return null;
        Take(block, shift);
        return area.Moved(0, shift);
    }

    /// <summary>Nothing else goes there in this frame.</summary>
    public static void Take(Rect area) => Take(BlockOf(area), 0);

    /// <summary>How high above its feet the numbers of a figure's hits begin to rise, so that its column strikes none of them through.</summary>
    public static float StartOfNumbers(GameEntity figure)
    {
        const float usual = 220, rise = 170, letters = 30;
        // Those of players rise beside them.
        float top = figure is { IsMonster: true, Head.IsShown: true } ? sight.Over(figure).HeightAt(figure.Head.Area.Y) : 0;
        return top > usual - letters && top < usual + rise ? top + letters : usual;
    }

    static void Place(in Column column)
    {
        var figure = column.Figure;
        // A sign goes where its owner's name went.
        float start = column.IsSign && figure.Head.IsShown ? figure.Head.Shift - figure.Head.Late : 0;
        var block = column.Block;
        float? room = FindShift(block, start, LINES_UP * Letters.Size, (column.IsSign ? LINES_UP : LINES_DOWN) * Letters.Size);
        if (room is null)
            DropCovered(block);
        float shift = room ?? 0, shown = shift;
        Take(block, shift);

        // It glides there: others may get in its way at any moment.
        var before = PlaceOf(column);
        if (before.IsShown && MathF.Abs(shift - before.Shift) > 1)
            shown = Maths.Lerp(before.Shift, shift, MathF.Min(1, GLIDE * (float)Clock.UnscaledStep));
        var place = new HeadPlace(block.Area.Moved(0, shown), shown, shown - shift, Clock.Frame);
        if (column.IsSign)
            figure.Sign = place;
        else
            figure.Head = place;
    }

    static HeadPlace PlaceOf(in Column column) => column.IsSign ? column.Figure.Sign : column.Figure.Head;

    /// <summary>Two texts on each other are worth less than one.</summary>
    static void DropCovered(in Block block)
    {
        for (int i = block.First; i < block.End; i++)
        {
            if (PushOf(new(pieces[i].Solid, i, i + 1), 0, isUp: true) != 0)
                pieces[i] = default;
        }
    }

    static void Take(in Block block, float shift)
    {
        foreach (ref var piece in PiecesOf(block))
            piece = piece with { Area = piece.Area.Moved(0, shift) };
        taken.Add(block with { Area = block.Area.Moved(0, shift) });
    }

    static Block BlockOf(Rect area)
    {
        pieces.Add(new(default, area));
        return new(area, pieces.Count - 1, pieces.Count);
    }

    static Span<Piece> PiecesOf(in Block block) => CollectionsMarshal.AsSpan(pieces)[block.First..block.End];

    /// <summary>Downwards it would soon cover the figure: only where that is much less. Null when there is no room near by.</summary>
    static float? FindShift(in Block block, float start, float up, float down)
    {
        float? above = FindShift(block, start, up, isUp: true);
        if (above == start)
            return start;
        float? below = FindShift(block, start, above is { } way ? MathF.Min(down, (start - way) / 3) : down, isUp: false);
        return below ?? above;
    }

    static float? FindShift(in Block block, float start, float farthest, bool isUp)
    {
        float shift = start;
        for (int i = 0; i < MOST_MOVES; i++)
        {
            float push = PushOf(block, shift, isUp);
            if (push == 0)
                return shift;
            shift += push;
            if (MathF.Abs(shift - start) > farthest || isUp && block.Area.Y + shift < 0)
                return null;
        }
        return null;
    }

    /// <summary>How far it must move on from there to leave the first thing that is in its way; 0 when nothing is.</summary>
    static float PushOf(in Block block, float shift, bool isUp)
    {
        var area = block.Area.Moved(0, shift);
        var own = PiecesOf(block);
        foreach (ref readonly var other in CollectionsMarshal.AsSpan(taken))
        {
            if (!other.Area.Overlaps(area))
                continue;
            float push = 0;
            foreach (ref readonly var theirs in PiecesOf(other))
            {
                foreach (ref readonly var piece in own)
                    push = Farther(push, piece.Solid.Moved(0, shift), theirs.Solid, isUp);
            }
            if (push != 0)
                return push;
        }
        if (Pane.Over(area) is null)
            return 0;
        foreach (ref readonly var piece in own)
        {
            if (Pane.Over(piece.Area.Moved(0, shift)) is { } part)
                return Farther(0, piece.Area.Moved(0, shift), part, isUp);
        }
        return 0;
    }

    static float Farther(float push, Rect area, Rect other, bool isUp) =>
        !area.Overlaps(other) ? push : isUp ? MathF.Min(push, other.Y - GAP - area.Bottom) : MathF.Max(push, other.Bottom + GAP - area.Y);
}

/// <summary>Where a column was painted last, how far from where it belongs, and how far from where it goes: downwards in pixels.</summary>
readonly record struct HeadPlace(Rect Area, float Shift, float Late, int Frame)
{
    public bool IsShown => Area.Width > 0 && Clock.Frame - Frame <= 1;
}
