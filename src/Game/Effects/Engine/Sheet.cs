using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Adds to what lies behind, covers it, darkens it, or lets it be no brighter than white less the sheet's colour.</summary>
enum SheetBlend { Add, Alpha, Darken, Limit }

/// <summary>How a picture is cut: a row of four, the nine at the top left of sixteen, all sixteen.</summary>
enum SheetCells { None, Four, Nine, Sixteen }

/// <summary>A corner of a free quad; u and v are 0, 0 at the picture's bottom left.</summary>
record struct SheetCorner(GamePoint Place, float U, float V, Color Color);

/// <summary>
/// A picture of the asset tree on which effects draw in each frame. Without its file nothing is shown.
/// Sizes by scale are the picture's pixels times the scale, all others are units.
/// </summary>
sealed class Sheet(string file, SheetBlend blend = SheetBlend.Add, string folder = "Effect")
{
    readonly Func<Texture>? paint;
    SheetBatch? batch;

    /// <summary>On a picture that the program paints itself, when it is first needed. The name tells it from others.</summary>
    public Sheet(string name, Func<Texture> paint, SheetBlend blend = SheetBlend.Add) : this(name, blend, folder: "") => this.paint = paint;

    public SheetCells Cells { get; init; }

    /// <summary>Counts as a picture of so many pixels, though it may be a finer one; 0 for what it has.</summary>
    public int Side { get; init; }

    /// <summary>Takes its place where the assets lack its file.</summary>
    public Sheet? Otherwise { get; init; }

    /// <summary>Whether there is something to draw on.</summary>
    public bool IsThere => Batch.IsThere;

    /// <summary>In pixels.</summary>
    public int Width => Side > 0 ? Side : Batch.Width;
    public int Height => Side > 0 ? Side : Batch.Height;

    SheetBatch Batch
    {
        get
        {
            if (batch is not { IsForgotten: false })
                batch = SheetBatch.Of(file, blend, folder, paint);
            return Otherwise is null || batch.IsThere ? batch : Otherwise.Batch;
        }
    }

    /// <summary>A picture, or one of its cells, that faces the camera.</summary>
    public void Glow(GamePoint place, float scale, Color color, float turn = 0, int cell = 0)
    {
        var batch = Batch;
        if (!batch.IsThere)
            return;
        float width = Width * scale, height = Height * scale;
        if (Cells == SheetCells.None)
        {
            batch.Face(place.ToEngine(), width, height, turn, color, new(0, 0, 1, 1));
            return;
        }
        // The game's own sheets leave a thin edge around each cell.
        const float EDGE = 0.005f, SIDE = 0.25f;
        if (Cells == SheetCells.Four)
        {
            batch.Face(place.ToEngine(), width * SIDE, height, turn, color, new(Math.Min(cell, 3) * SIDE, 0, SIDE, 1));
            return;
        }
        if (Cells == SheetCells.Nine)
            (width, height) = (width * SIDE, height * SIDE);
        int columns = Cells == SheetCells.Nine ? 3 : 4;
        cell %= columns * columns;
        batch.Face(place.ToEngine(), width, height, turn, color,
            new(cell % columns * SIDE + EDGE, 1 - (cell / columns + 1) * SIDE + EDGE, SIDE - 2 * EDGE, SIDE - 2 * EDGE));
    }

    /// <summary>The same with its width and height in units.</summary>
    public void Face(GamePoint place, float width, float height, Color color, float turn = 0)
    {
        var batch = Batch;
        if (batch.IsThere)
            batch.Face(place.ToEngine(), width, height, turn, color, new(0, 0, 1, 1));
    }

    /// <summary>A cloud near the ground: the same, but so much nearer to the eye that the ground doesn't cut it with a hard line.</summary>
    public void Cloud(GamePoint place, float width, float height, Color color, float turn = 0)
    {
        // A share of the way to the eye. It shrinks by the same share, so it looks as large as before.
        var way = View.Eye - place;
        float nearer = MathF.Min(MathF.Max(width, height) * 0.5f / MathF.Max(way.Length, 1), 0.5f);
        Face(place + way * nearer, width * (1 - nearer), height * (1 - nearer), color, turn);
    }

    /// <summary>Lies on its back, a little above the place.</summary>
    public void Flat(GamePoint place, float size, Color color, float turn = 0)
    {
        const float ABOVE = 3;
        var batch = Batch;
        if (!batch.IsThere || size <= 0)
            return;
        var (sine, cosine) = MathF.SinCos(turn * Maths.DegreesToRadians);
        float x = (cosine + sine) * size / 2, y = (cosine - sine) * size / 2;
        var centre = new Vector3(place.X, place.Z + ABOVE, place.Y);
        batch.Add(
            centre - new Vector3(x, 0, y), centre + new Vector3(y, 0, -x), centre + new Vector3(x, 0, y), centre + new Vector3(-y, 0, x),
            new(0, 0, 1, 1), color);
    }

    /// <summary>A sign on the ground at somebody's feet, seen through high grass. On a bridge it lies level.</summary>
    public void Mark(GamePoint place, float size, Color color, float turn = 0)
    {
        // How high the blades are, or the bumps between the corners.
        const float GRASS = 65, BUMPS = 8, STEP = 30;
        if (!Batch.IsThere)
            return;
        // Light added to white snow would not be seen.
        if (blend == SheetBlend.Add)
            Sheets.MarkShade.Mark(place, size, MarkShade.For(color, Lamps.At(place)));
        if (MapLoader.TryHeightAt(place.X, place.Y, out float ground) && MathF.Abs(place.Z - ground) < STEP)
            Drape(place, size, size, color, -turn, through: Grass.IsShown ? GRASS : BUMPS);
        else
            Flat(place, size, color, turn);
    }

    /// <summary>Lies on the ground as it rises and falls, a little above it. Towards the ground's end it fades: no edge hangs in the air.</summary>
    public void Drape(GamePoint place, float size, Color color, float turn = 0, float above = 3) =>
        Drape(place, size, size, color, turn, above);

    public void Drape(GamePoint place, float width, float height, Color color, float turn = 0, float above = 3, float through = 0)
    {
        // As fine as the ground, but never finer than one can see.
        const float STEP = 100;
        const int MOST = 12;
        var batch = Batch;
        if (!batch.IsThere || width <= 0 || height <= 0)
            return;
        // On a square one piece does: there most signs are.
        int most = through > 0 && IsLevel(place, MathF.Max(width, height) / 2) ? 1 : MOST;
        int columns = Math.Clamp((int)MathF.Ceiling(width / STEP), 1, most), rows = Math.Clamp((int)MathF.Ceiling(height / STEP), 1, most);
        var (sine, cosine) = MathF.SinCos(turn * Maths.DegreesToRadians);
        Span<Vector3> line = stackalloc Vector3[MOST + 1], next = stackalloc Vector3[MOST + 1];
        Span<bool> isFirm = stackalloc bool[MOST + 1], isNextFirm = stackalloc bool[MOST + 1];
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= columns; column++)
            {
                float x = ((float)column / columns - 0.5f) * width, y = ((float)row / rows - 0.5f) * height;
                float atX = place.X + x * cosine - y * sine, atY = place.Y + x * sine + y * cosine;
                var corner = new Vector3(atX, MapLoader.TryHeightAt(atX, atY, out float ground) ? ground + above : place.Z + above, atY);
                next[column] = through > 0 ? Before(corner, through) : corner;
                isNextFirm[column] = IsFirm(atX, atY);
            }
            for (int column = 0; row > 0 && column < columns; column++)
            {
                if (isFirm[column] || isFirm[column + 1] || isNextFirm[column + 1] || isNextFirm[column])
                    batch.AddShaded(line[column], line[column + 1], next[column + 1], next[column],
                        new((float)column / columns, (row - 1f) / rows, 1f / columns, 1f / rows),
                        Shade(isFirm[column]), Shade(isFirm[column + 1]), Shade(isNextFirm[column + 1]), Shade(isNextFirm[column]));
            }
            next.CopyTo(line);
            isNextFirm.CopyTo(isFirm);
        }

        static bool IsLevel(GamePoint at, float reach) =>
            MapLoader.TryHeightAt(at.X, at.Y, out float middle) && IsAsHigh(at.X - reach, at.Y - reach, middle) && IsAsHigh(at.X + reach, at.Y - reach, middle)
            && IsAsHigh(at.X - reach, at.Y + reach, middle) && IsAsHigh(at.X + reach, at.Y + reach, middle);
        static bool IsAsHigh(float x, float y, float other) => MapLoader.TryHeightAt(x, y, out float ground) && MathF.Abs(ground - other) < 2;

        // Nearer to the eye it lies before what is so high, and still in its place on the screen.
        static Vector3 Before(Vector3 corner, float high)
        {
            const float LOWEST = 0.2f;
            var way = (View.EyePlace - corner).Normalised();
            return corner + way * (high / MathF.Max(way.Y, LOWEST));
        }

        Color Shade(bool isFirm) => isFirm ? color : blend == SheetBlend.Alpha ? color.WithAlpha(0) : Color.Clear;

        // So far from the edge that what fades beside it ends with the ground.
        static bool IsFirm(float x, float y) => !IsHole(x - STEP / 2, y - STEP / 2) && !IsHole(x + STEP / 2, y - STEP / 2) && !IsHole(x - STEP / 2, y + STEP / 2) && !IsHole(x + STEP / 2, y + STEP / 2);
        static bool IsHole(float x, float y) => MapAttributes.IsHole((int)(x / STEP), (int)(y / STEP));
    }

    /// <summary>The whole picture between four corners: bottom left, bottom right, top right, top left.</summary>
    public void Quad(GamePoint a, GamePoint b, GamePoint c, GamePoint d, Color color)
    {
        var batch = Batch;
        if (batch.IsThere)
            batch.Add(a.ToEngine(), b.ToEngine(), c.ToEngine(), d.ToEngine(), new(0, 0, 1, 1), color);
    }

    public void Quad(in SheetCorner a, in SheetCorner b, in SheetCorner c, in SheetCorner d)
    {
        var batch = Batch;
        if (batch.IsThere)
            batch.Add(a, b, c, d);
    }

    /// <summary>A strip along the points that turns its broad side to the camera. A fading one is dark at its last point.</summary>
    public void Ribbon(ReadOnlySpan<GamePoint> points, float width, Color color, bool fades = false)
    {
        var batch = Batch;
        if (!batch.IsThere)
            return;
        float length = points.Length - 1;
        for (int i = 1; i < points.Length; i++)
        {
            Vector3 from = points[i - 1].ToEngine(), to = points[i].ToEngine(), side = Vector3.Cross(to - from, View.Ahead);
            if (side.LengthSquared() < 0.000001f)
                continue;
            side = side.Normalised() * (width / 2);
            float u = (i - 1) / length, next = i / length;
            var shade = (fades ? color * (1 - (u + next) / 2) : color).WithAlpha(1);
            batch.Add(from - side, from + side, to + side, to - side, new(u, 0), new(u, 1), new(next, 1), new(next, 0), shade);
        }
    }

    public void Ribbon(List<GamePoint> points, float width, Color color, bool fades = false) =>
        Ribbon(CollectionsMarshal.AsSpan(points), width, color, fades);
}
