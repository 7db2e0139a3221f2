using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>All that one picture shows in this frame, drawn in one go. Places are kept relative to the camera.</summary>
sealed class SheetBatch
{
    const double LOOK_AGAIN_SECONDS = 5;

    static readonly Dictionary<(string Folder, string File, SheetBlend Blend), SheetBatch> known = [];
    /// <summary>In the order of drawing: what darkens or covers comes before what adds.</summary>
    static readonly List<SheetBatch> inOrder = [];
    /// <summary>Triangles for so many quads, shared by all.</summary>
    static readonly Dictionary<int, int[]> triangles = [];

    /// <summary>Between these distances from the eye what is drawn now fades.</summary>
    static float fogStart = float.MaxValue, fogEnd = float.MaxValue;
    /// <summary>The square of the first one: most of what is drawn is nearer.</summary>
    static float clearWithin = float.MaxValue;

    readonly string file, folder;
    readonly SheetBlend blend;
    readonly Func<Texture>? paint;
    Material? material;
    Mesh mesh = new() { IsDynamic = true };
    double nextLook;
    bool isReported;

    Vector3[] places = [];
    Vector2[] uv = [];
    Vector4[] colors = [];
    int count;

    SheetBatch(string file, SheetBlend blend, string folder, Func<Texture>? paint)
    {
        (this.file, this.blend, this.folder, this.paint) = (file, blend, folder, paint);
        mesh.Name = "fx_" + file;
    }

    public int Width { get; private set; } = 64;
    public int Height { get; private set; } = 64;
    public bool IsForgotten { get; private set; }
    public bool IsThere => material is not null || Load();

    /// <summary>Those of all corners, as they were drawn last.</summary>
    public ReadOnlySpan<Vector4> Colors => mesh.Colors.AsSpan(0, mesh.VertexCount);

    /// <summary>How much is seen of what is drawn now.</summary>
    public static float Share { get; set; } = 1;

    /// <summary>What is drawn from now on is hidden by the fog as the world is.</summary>
    public static void EnterFog(in Air air) => (fogStart, fogEnd, clearWithin) = (air.FogStart, air.FogEnd, air.FogStart * air.FogStart);

    /// <summary>What is drawn from now on may stand in the sky.</summary>
    public static void LeaveFog() => (fogStart, fogEnd, clearWithin) = (float.MaxValue, float.MaxValue, float.MaxValue);

    public static SheetBatch Of(string file, SheetBlend blend, string folder, Func<Texture>? paint = null)
    {
        var key = (folder, file.ToLowerInvariant(), blend);
        if (known.TryGetValue(key, out var batch))
            return batch;
        known.Add(key, batch = new(file, blend, folder, paint));
        int place = inOrder.FindIndex(other => Rank(other.blend) > Rank(blend));
        inOrder.Insert(place < 0 ? inOrder.Count : place, batch);
        return batch;

        static int Rank(SheetBlend blend) => blend switch { SheetBlend.Darken or SheetBlend.Limit => 0, SheetBlend.Alpha => 1, _ => 2 };
    }

    /// <summary>Hands everything over to the renderer and begins anew.</summary>
    public static void DrawAll(Camera camera)
    {
        var eye = Matrix4x4.CreateTranslation(View.EyePlace);
        foreach (var batch in inOrder)
            batch.Draw(camera, eye);
    }

    public static void Reset()
    {
        foreach (var batch in inOrder)
        {
            batch.IsForgotten = true;
            batch.mesh.Destroy();
        }
        inOrder.Clear();
        known.Clear();
    }

    /// <summary>A quad that faces the camera.</summary>
    public void Face(Vector3 place, float width, float height, float turn, Color color, Rect part)
    {
        Vector3 right = View.Aside, up = View.Above;
        if (turn != 0)
        {
            var (sine, cosine) = MathF.SinCos(turn * Maths.DegreesToRadians);
            (right, up) = (right * cosine + up * sine, up * cosine - right * sine);
        }
        right *= width / 2;
        up *= height / 2;
        Add(place - right - up, place + right - up, place + right + up, place - right + up, part, color);
    }

    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rect part, Color color) =>
        Add(a, b, c, d, new(part.X, part.Y), new(part.X + part.Width, part.Y), new(part.X + part.Width, part.Y + part.Height), new(part.X, part.Y + part.Height), color);

    /// <summary>With a colour for each corner.</summary>
    public void AddShaded(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Rect part, Color ofA, Color ofB, Color ofC, Color ofD)
    {
        Add(a, b, c, d, part, Color.White);
        Tint(ofA, ofB, ofC, ofD);
    }

    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector2 atA, Vector2 atB, Vector2 atC, Vector2 atD, Vector4 color)
    {
        int i = Room();
        var eye = View.EyePlace;
        (places[i], places[i + 1], places[i + 2], places[i + 3]) = (a - eye, b - eye, c - eye, d - eye);
        (uv[i], uv[i + 1], uv[i + 2], uv[i + 3]) = (atA, atB, atC, atD);
        if (Share != 1 || Vector3.DistanceSquared(a, eye) > clearWithin)
            color *= SeenAt(Vector3.Distance((a + c) / 2, eye));
        colors[i] = colors[i + 1] = colors[i + 2] = colors[i + 3] = color;
    }

    public void Add(in SheetCorner a, in SheetCorner b, in SheetCorner c, in SheetCorner d)
    {
        Add(a.Place.ToEngine(), b.Place.ToEngine(), c.Place.ToEngine(), d.Place.ToEngine(), new(a.U, a.V), new(b.U, b.V), new(c.U, c.V), new(d.U, d.V), Vector4.One);
        Tint(a.Color, b.Color, c.Color, d.Color);
    }

    /// <summary>Gives the corners of the last quad, a white one, their colours.</summary>
    void Tint(Vector4 ofA, Vector4 ofB, Vector4 ofC, Vector4 ofD)
    {
        colors[count - 4] *= ofA;
        colors[count - 3] *= ofB;
        colors[count - 2] *= ofC;
        colors[count - 1] *= ofD;
    }

    /// <summary>What is left of a colour so far from the eye: what covers gets thinner, all else fainter.</summary>
    Vector4 SeenAt(float distance)
    {
        float share = Share * (1 - Maths.Clamp01((distance - fogStart) / MathF.Max(fogEnd - fogStart, 1)));
        return blend == SheetBlend.Alpha ? new(1, 1, 1, share) : new(share);
    }

    /// <summary>The first of four more vertices.</summary>
    int Room()
    {
        int first = count;
        count += 4;
        if (count > places.Length)
        {
            int size = Math.Max(places.Length * 2, 64);
            Array.Resize(ref places, size);
            Array.Resize(ref uv, size);
            Array.Resize(ref colors, size);
        }
        return first;
    }

    void Draw(Camera camera, in Matrix4x4 eye)
    {
        if (count == 0 || material is null)
            return;
        mesh.Vertices = places;
        mesh.Uv = uv;
        mesh.Colors = colors;
        mesh.VertexCount = count;
        mesh.SetTriangles(TrianglesFor(count / 4));
        Renderers.DrawMesh(mesh, 0, material, eye, camera: camera);
        count = 0;
    }

    /// <summary>A few lengths serve all: those beyond the vertices in use draw nothing.</summary>
    static int[] TrianglesFor(int quads)
    {
        int size = 16;
        while (size < quads)
            size += Math.Max(size / 4, 1);
        if (triangles.TryGetValue(size, out var indices))
            return indices;

        indices = new int[size * 6];
        for (int i = 0, vertex = 0; i < indices.Length; i += 6, vertex += 4)
        {
            indices[i] = indices[i + 3] = vertex;
            indices[i + 1] = vertex + 1;
            indices[i + 2] = indices[i + 4] = vertex + 2;
            indices[i + 5] = vertex + 3;
        }
        triangles.Add(size, indices);
        return indices;
    }

    /// <summary>A missing file is looked for again after some seconds: it may still be on its way.</summary>
    bool Load()
    {
        if (Clock.Unscaled < nextLook)
            return false;
        nextLook = Clock.Unscaled + LOOK_AGAIN_SECONDS;

        string root = CharacterModelFactory.ConvertedAssetsRoot;
        var texture = paint?.Invoke() ?? RynTextures.LoadTexture(file, root, Path.Combine(root, folder)).Texture;
        if (texture is null || Shader.Find("RynMobile/Particle") is not { } shader)
        {
            if (!isReported)
                Log.Warning($"[Efectos] falta textura {folder}/{file} o shader RynMobile/Particle");
            isReported = true;
            return false;
        }
        (Width, Height) = (texture.Width, texture.Height);
        material = new(shader) { Name = mesh.Name, MainTexture = texture };
        var (source, target) = blend switch
        {
            SheetBlend.Alpha => (Blend.SOURCE_ALPHA, Blend.ONE_MINUS_SOURCE_ALPHA),
            SheetBlend.Darken => (Blend.ZERO, Blend.ONE_MINUS_SOURCE_COLOR),
            SheetBlend.Limit => (Blend.DARKER, Blend.ONE),
            _ => (Blend.ONE, Blend.ONE),
        };
        material.Set(Material.SOURCE_BLEND, source);
        material.Set(Material.TARGET_BLEND, target);
        if (blend == SheetBlend.Limit)
        {
            // Before all that adds, or it would take their light, too.
            material.Set("_Limits", 1);
            material.Queue--;
        }
        return true;
    }
}
