/*
 * Provides masks finer than the tiles, either computed or painted. PaintMask samples weights per
 * cell between the cells, blurs them and returns a new texture. LoadHdAtlas keeps one painted
 * picture and reads which channel belongs to which tile; FindCover notes the cells that each
 * channel touches. HdChannel gives a tile's channel only after LoadHdAtlas has succeeded, and -1
 * otherwise.
 */
using Orvane.Engine;

namespace Orvane;

// Finer than the tiles: pictures that say where a texture ends.
partial class TerrainSmooth
{
    /// <summary>
    /// Two pixels to a cell along each side, hence the division by 2 in PaintMask.
    /// </summary>
    const int MASK = 512;

    static Texture? hdAtlas;
    static string hdAtlasPath = "";
    static bool[][] hdCover = [];
    static IReadOnlyDictionary<int, int>? hdChannels;

    static Texture PaintMask(float[] weights, int blur)
    {
        var pixels = new float[MASK * MASK];
        for (int y = 0, i = 0; y < MASK; y++)
        {
            // Pixel centres are mapped to cell centres: pixels 1 and 2 read at 0.25 and 0.75,
            // while pixel 0 falls at -0.25 and is clamped to 0.
            for (int x = 0; x < MASK; x++, i++)
                pixels[i] = Between(weights, (x + 0.5f) / 2 - 0.5f, (y + 0.5f) / 2 - 0.5f);
        }
        if (blur > 0)
            pixels = Blurred(pixels, MASK, blur, MASK - 1);
        var mask = new Texture(MASK, MASK, singleChannel: true) { Name = "smooth_mask", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < pixels.Length; i++)
            mask.Pixels[i] = (byte)(Maths.Clamp01(pixels[i]) * 255 + 0.5f);
        mask.Changed();
        return mask;
    }

    /// <summary>A map may bring a painted mask; its four channels stand for four textures.</summary>
    static void LoadHdAtlas(int map, Section wish)
    {
        // Cleared first, so that each early return leaves HdChannel at -1, even with an earlier
        // atlas still loaded.
        hdChannels = null;
        string name = wish.Text("file", "smooth_mask_hd.png");
        if (!wish.Is("on", false) || name.Length == 0)
            return;
        string folder = MapLoader.WorldDir(map);
        if (AssetPaths.Find(folder, name) is not { } file)
        {
            Log.Warning("[HD] máscara HD no encontrada: " + Path.Combine(folder, name));
            return;
        }
        // The atlas and its cover are kept while the path is the same; the channels below are read
        // anew each time.
        if (!hdAtlas.Alive() || hdAtlasPath != file)
        {
            hdAtlas?.Destroy();
            hdAtlas = Texture.FromFile(file, mipmaps: true);
            if (hdAtlas is null)
                return;
            (hdAtlas.Name, hdAtlas.Wrap, hdAtlas.Anisotropy, hdAtlasPath) = ("smooth_mask_hd", TextureWrap.Clamp, 4, file);
            FindCover(hdAtlas);
        }
        hdChannels = wish.Part("channels").NumbersByNumber();
    }

    static void FindCover(Texture atlas)
    {
        hdCover = [new bool[CELLS], new bool[CELLS], new bool[CELLS], new bool[CELLS]];
        // Pixels per cell, taken from the width for both directions: 1024 pixels over 256 cells
        // give 4. At least 1, since it is a divisor.
        int scale = Math.Max(atlas.Width / SIZE, 1);
        for (int i = 0; i < atlas.Width * atlas.Height; i++)
        {
            int x = i % atlas.Width / scale, y = i / atlas.Width / scale;
            // One pixel with a value of 2 or more is enough to mark the whole cell.
            for (int channel = 0; channel < 4 && x < SIZE && y < SIZE; channel++)
                hdCover[channel][x + SIZE * y] |= atlas.Pixels[4 * i + channel] >= 2;
        }
    }

    static int HdChannel(int tile) => hdAtlas.Alive() && hdChannels?.TryGetValue(tile, out int channel) == true && channel is >= 0 and < 4 ? channel : -1;

    /// <summary>
    /// Blends the four surrounding cells: x = 3.25 takes three quarters of column 3 and one quarter
    /// of column 4. The clamp keeps the right and lower neighbours inside the grid.
    /// </summary>
    static float Between(float[] grid, float x, float y)
    {
        (x, y) = (Maths.Clamp(x, 0, 254.999f), Maths.Clamp(y, 0, 254.999f));
        int i = (int)x + SIZE * (int)y;
        float u = x - (int)x;
        return Maths.Lerp(Maths.Lerp(grid[i], grid[i + 1], u), Maths.Lerp(grid[i + SIZE], grid[i + SIZE + 1], u), y - (int)y);
    }

    /// <summary>The mean of a square around each cell, as far as there is any of it: first along the rows, then along the columns. Cells after the last one don't count.</summary>
    static float[] Blurred(float[] cells, int side, int radius, int last)
    {
        // Running sums: each step adds the cell that enters the square and takes off the one that
        // leaves, so a larger radius costs hardly more.
        float[] rows = new float[cells.Length], blurred = new float[cells.Length], sums = new float[side];
        for (int y = 0; y < side; y++)
        {
            Span<float> from = cells.AsSpan(y * side, side), to = rows.AsSpan(y * side, side);
            float sum = 0;
            // Holds the cells before the first end; the loop adds cell number radius itself at x =
            // 0.
            for (int x = 0; x < radius; x++)
                sum += from[x];
            for (int x = 0; x < side; x++)
            {
                int first = x - radius, end = x + radius;
                if (end <= last)
                    sum += from[end];
                if (first > 0)
                    sum -= from[first - 1];
                // Divides by the cells really inside: with radius 2, 3 at the first cell and 5
                // further in. It stays above zero only if last is at least side - 1 - radius.
                to[x] = sum / (Math.Min(end, last) - Math.Max(first, 0) + 1);
            }
        }
        // The same again downwards, with one sum per column, adding and removing whole rows.
        for (int y = 0; y < radius; y++)
            Add(y, 1);
        for (int y = 0; y < side; y++)
        {
            int first = y - radius, end = y + radius;
            if (end <= last)
                Add(end, 1);
            if (first > 0)
                Add(first - 1, -1);
            float share = 1f / (Math.Min(end, last) - Math.Max(first, 0) + 1);
            for (int x = 0; x < side; x++)
                blurred[x + y * side] = sums[x] * share;
        }
        return blurred;

        void Add(int row, float sign)
        {
            for (int x = 0; x < side; x++)
                sums[x] += sign * rows[x + row * side];
        }
    }
}
