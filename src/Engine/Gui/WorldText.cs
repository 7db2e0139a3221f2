/*
 * Enabled texts sit in a static list. DrawAll empties the batches, lets each text append its
 * letters as quads to the batch of the page that holds their pictures, then draws the batches that
 * received any. Batches outlive the call, so their meshes and arrays are reused. Corners are
 * computed relative to the camera, and the matrix at the draw moves them back into the world.
 */
using System.Numerics;

namespace Orvane.Engine;

/// <summary>Text that stands in the world and turns to the main camera: bold, centred on its object, with a black outline.</summary>
public sealed class WorldText : Component
{
    /// <summary>After all effects, so that it can be read.</summary>
    const int QUEUE = 3100;

    // In pixels. The next larger one is drawn smaller, so that text that moves needs few pictures.
    static readonly int[] pictureSizes = [16, 24, 36, 54, 80, 120];

    static readonly List<WorldText> shown = [];
    static readonly List<Batch> batches = [];

    public string Text { get; set; } = "";
    /// <summary>The size in units of the world, counted like that of a style. The scale of the object multiplies it.</summary>
    public float Height { get; set; } = 1;
    public Color Color { get; set; } = Color.White;

    protected internal override void OnEnable() => shown.Add(this);
    protected internal override void OnDisable() => shown.Remove(this);

    /// <summary>Hands all texts to the renderer, in one mesh for each page with glyphs.</summary>
    internal static void DrawAll()
    {
        if (shown.Count == 0 || Camera.Main is not { } camera)
            return;
        foreach (var batch in batches)
            batch.Begin();
        foreach (var text in shown)
            text.Draw(camera);
        foreach (var batch in batches)
            batch.Draw(camera);
    }

    void Draw(Camera camera)
    {
        var place = Owner.Position - camera.Owner.Position;
        // Depth is measured along the view direction, not as distance. Only the object's vertical
        // axis gives the scale, so stretching it sideways does not change the text.
        float depth = Vector3.Dot(place, camera.Owner.Forward), size = Height * Owner.WorldMatrix.Y.AsVector3().Length();
        if (depth < camera.Near || depth > camera.Far || Color.A <= 0 || size <= 0)
            return;
        // The height of the world that the camera sees at this depth. With 60 degrees at depth 10
        // it is about 11.5 units, so a text of size 1 on 1080 pixels covers about 94 and takes the
        // pictures of 120.
        float seen = camera.IsOrthographic ? camera.HalfHeight * 2 : 2 * depth * MathF.Tan(camera.FieldOfView * Maths.DegreesToRadians / 2);
        int pictureSize = PictureSizeFor(size * camera.PixelSize.Y / seen);

        var text = GuiText.Find(Text, new GuiStyle { Size = pictureSize, Bold = true }, 0);
        // World steps for one pixel of the picture; down is negative because the layout's Y grows
        // downwards.
        var (right, down) = (camera.Owner.Right * (size / pictureSize), camera.Owner.Up * (-size / pictureSize));
        for (int i = 0; i < text.Lines.Length; i++)
        {
            var line = text.Lines[i];
            // Each line is centred by its own width, but the height of the whole block centres
            // them vertically.
            var start = place - right * (line.Width / 2) + down * (line.BaseLine - text.Size.Y / 2);
            int end = i + 1 < text.Lines.Length ? text.Lines[i + 1].FirstLetter : text.Letters.Length;
            foreach (ref readonly var letter in text.Letters[line.FirstLetter..end])
            {
                // A copy, because Find takes it by reference and the letter is read-only; the quad
                // uses the value after the call.
                float x = letter.X;
                var picture = GlyphPictures.Find(letter.Glyph, letter.Size, ref x, outlined: true);
                if (picture.Page is not null)
                    BatchOf(picture.Page).Add(picture, start + right * (x + picture.Left) + down * picture.Top, right * picture.Width, down * picture.Height, Color);
            }
        }
    }

    /// <summary>
    /// Relies on the sizes being in ascending order: 30 pixels give 36, while 200 give 120, which
    /// is then drawn enlarged.
    /// </summary>
    static int PictureSizeFor(float pixels)
    {
        foreach (int size in pictureSizes)
        {
            if (size >= pixels)
                return size;
        }
        return pictureSizes[^1];
    }

    /// <summary>
    /// May add to the list because DrawAll is going through the texts at that point, not the
    /// batches. A new batch starts with a count of zero, so it needs no Begin.
    /// </summary>
    static Batch BatchOf(GuiPainterPage page)
    {
        foreach (var batch in batches)
        {
            if (batch.Page == page)
                return batch;
        }
        var made = new Batch(page);
        batches.Add(made);
        return made;
    }

    /// <summary>The letters whose pictures lie in one page. Places are relative to the camera.</summary>
    sealed class Batch(GuiPainterPage page)
    {
        readonly Mesh mesh = new() { Name = "world text", IsDynamic = true };
        readonly Material material = new(Shader.Find("Sprites/Default")) { Name = "world text", MainTexture = page, Queue = QUEUE };
        int count;

        internal GuiPainterPage Page => page;

        internal void Begin() => count = 0;

        /// <summary>
        /// Corners and picture coordinates must keep the same order, round the quad from the top
        /// left, since the triangles from Grow depend on it.
        /// </summary>
        internal void Add(in GlyphPicture picture, Vector3 corner, Vector3 right, Vector3 down, Color color)
        {
            if (count + 4 > mesh.Vertices.Length)
                Grow();
            var places = mesh.Vertices.AsSpan(count, 4);
            (places[0], places[1], places[2], places[3]) = (corner, corner + right, corner + right + down, corner + down);
            var uv = mesh.Uv.AsSpan(count, 4);
            (uv[0], uv[1], uv[2], uv[3]) = (new(picture.U, picture.V), new(picture.EndU, picture.V), new(picture.EndU, picture.EndV), new(picture.U, picture.EndV));
            mesh.Colors.AsSpan(count, 4).Fill(color);
            count += 4;
        }

        internal void Draw(Camera camera)
        {
            if (count == 0)
                return;
            page.LastUse = GuiPainter.Flushes;
            mesh.VertexCount = count;
            mesh.Changed();
            Renderers.DrawMesh(mesh, 0, material, Matrix4x4.CreateTranslation(camera.Owner.Position), camera: camera);
        }

        void Grow()
        {
            // Four vertices a letter, so half the vertex count is twice the letters: 256 vertices
            // hold 64 letters and grow to 128.
            int letters = Math.Max(64, mesh.Vertices.Length / 2);
            var (vertices, uv, colors, triangles) = (mesh.Vertices, mesh.Uv, mesh.Colors, new int[letters * 6]);
            Array.Resize(ref vertices, letters * 4);
            Array.Resize(ref uv, letters * 4);
            Array.Resize(ref colors, letters * 4);
            // Two triangles for each quad; letter 1 gets 4, 5, 6 and 4, 6, 7.
            for (int i = 0; i < letters; i++)
                ((ReadOnlySpan<int>)[i * 4, i * 4 + 1, i * 4 + 2, i * 4, i * 4 + 2, i * 4 + 3]).CopyTo(triangles.AsSpan(i * 6));
            (mesh.Vertices, mesh.Uv, mesh.Colors) = (vertices, uv, colors);
            mesh.SetTriangles(triangles);
        }
    }
}
