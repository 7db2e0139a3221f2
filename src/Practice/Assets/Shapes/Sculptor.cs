using System.Numerics;

namespace Orvane.Practice;

/// <summary>A cross-section of a loft: half its width and depth, and the bone that moves it.</summary>
readonly record struct Ring(Vector3 Centre, float Width, float Depth, string? Bone = null);

/// <summary>Builds models from lofts, boxes and plates. Each shape takes the texture, the part of it and the bone that are set at that moment.</summary>
sealed class Sculptor(Model model)
{
    string texture = "";
    Vector4 part = new(0, 0, 1, 1);
    float tile;
    int bone, roughSeed;
    float roughness, roughSize = 1;
    bool shaded, open;
    Vector3? light;
    Matrix4x4 place = Matrix4x4.Identity, site = Matrix4x4.Identity;

    public Model Model => model;

    /// <summary>The texture is stretched over each shape, or only a part of it: left, bottom, right, top.</summary>
    public Sculptor Paint(string name, Vector4? area = null)
    {
        (texture, part, tile, shaded) = (name, area ?? new(0, 0, 1, 1), 0, false);
        return this;
    }

    public Sculptor Paint((string Name, Vector4 Area) picture) => Paint(picture.Name, picture.Area);

    /// <summary>
    /// The texture repeats after so many units, as on walls. Flat pieces that look sideways or down take its shaded twin, or
    /// buildings would have no edges: the game does not light its models.
    /// </summary>
    public Sculptor Cover(string name, float units)
    {
        (texture, part, tile, shaded) = (name, new(0, 0, 1, 1), units, true);
        return this;
    }

    /// <summary>The name of a texture's shaded twin.</summary>
    public static string Shaded(string name) => "sombra-" + name;

    /// <summary>What is built next takes the light of a surface that looks there, or again its own: leaves would be black from one side.</summary>
    public Sculptor Facing(Vector3? way = null)
    {
        light = way;
        return this;
    }

    /// <summary>Lofts built next are bent out of shape by so many units, in waves of a size.</summary>
    public Sculptor Rough(float amount, float size = 1, int seed = 0)
    {
        (roughness, roughSize, roughSeed) = (amount, size, seed);
        return this;
    }

    /// <summary>Lofts built next have no flat ends, or have them again: boughs would stand on slabs.</summary>
    public Sculptor Open(bool isOpen = true)
    {
        open = isOpen;
        return this;
    }

    public Sculptor On(string name)
    {
        bone = model.Skeleton[name];
        return this;
    }

    /// <summary>From there all places count: a shape that moves its own parts can so stand anywhere. Without arguments it is the model's middle again.</summary>
    public Sculptor Stand(float x = 0, float y = 0)
    {
        site = Matrix4x4.CreateTranslation(x, y, 0);
        return At();
    }

    /// <summary>Moves and turns (in degrees) what is built next; without arguments it is back in place.</summary>
    public Sculptor At(float x = 0, float y = 0, float z = 0, float turnZ = 0, float turnX = 0, float turnY = 0, float scale = 1)
    {
        place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Turns.Degrees(turnX, turnY, turnZ)) * Matrix4x4.CreateTranslation(x, y, z) * site;
        return this;
    }

    /// <summary>A skin over cross-sections, closed at its ends by flat caps unless they are points or left open.</summary>
    public Sculptor Loft(int sides, params ReadOnlySpan<Ring> rings)
    {
        var points = new Vector3[rings.Length, sides + 1];
        var along = new Vector3[rings.Length];
        var whole = Vector3.Normalize(rings[^1].Centre - rings[0].Centre);
        for (int i = 0; i < rings.Length; i++)
        {
            along[i] = rings[Math.Min(i + 1, rings.Length - 1)].Centre - rings[Math.Max(i - 1, 0)].Centre;
            // Where the skin turns back, as at the rim of a bowl, the cross-sections keep their way round.
            along[i] = Vector3.Dot(along[i], whole) > 0.001f ? Vector3.Normalize(along[i]) : whole;
            var reference = MathF.Abs(along[i].X) > 0.9f ? Vector3.UnitY : Vector3.UnitX;
            var across = Vector3.Normalize(reference - along[i] * Vector3.Dot(reference, along[i]));
            var deep = Vector3.Cross(along[i], across);
            for (int j = 0; j <= sides; j++)
            {
                // The seam of the texture is at the back.
                float angle = MathF.Tau * j / sides + MathF.PI / 2;
                points[i, j] = Bend(rings[i].Centre + across * (MathF.Cos(angle) * rings[i].Width) + deep * (MathF.Sin(angle) * rings[i].Depth));
            }
        }

        var lengths = new float[rings.Length];
        for (int i = 1; i < rings.Length; i++)
            lengths[i] = lengths[i - 1] + Vector3.Distance(rings[i - 1].Centre, rings[i].Centre) + MathF.Abs(rings[i].Width - rings[i - 1].Width);
        float around = MathF.Tau * MathF.Max(rings[rings.Length / 2].Width, 1);

        Corner CornerAt(ReadOnlySpan<Ring> all, int i, int j)
        {
            int next = Math.Min(i + 1, all.Length - 1), before = Math.Max(i - 1, 0), left = (j + sides - 1) % sides, right = (j + 1) % sides;
            var normal = Vector3.Cross(points[i, right] - points[i, left], points[next, j] - points[before, j]);
            normal = normal.LengthSquared() > 0.0001f ? Vector3.Normalize(normal) : i == 0 ? -along[i] : along[i];
            var uv = new Vector2((float)j / sides, lengths[i] / lengths[^1]);
            return Make(points[i, j], normal, uv, new(around, lengths[^1]), all[i].Bone);
        }

        for (int i = 0; i + 1 < rings.Length; i++)
        {
            for (int j = 0; j < sides; j++)
                Quad(CornerAt(rings, i, j), CornerAt(rings, i, j + 1), CornerAt(rings, i + 1, j + 1), CornerAt(rings, i + 1, j));
        }
        Cap(rings[0], points, 0, -along[0]);
        Cap(rings[^1], points, rings.Length - 1, along[^1]);
        return this;
    }

    /// <summary>An egg around a centre.</summary>
    public Sculptor Ball(Vector3 centre, Vector3 radius, int sides = 10, int rows = 6)
    {
        var rings = new Ring[rows + 1];
        for (int i = 0; i <= rows; i++)
        {
            float angle = MathF.PI * i / rows, wide = i is 0 || i == rows ? 0 : MathF.Sin(angle);
            rings[i] = new(centre - Vector3.UnitZ * (MathF.Cos(angle) * radius.Z), radius.X * wide, radius.Y * wide);
        }
        return Loft(sides, rings);
    }

    /// <summary>A block around a centre; the upper face can be smaller than the lower one.</summary>
    public Sculptor Box(Vector3 centre, Vector3 size, float topScale = 1)
    {
        var half = size / 2;
        Vector3 Point(int x, int y, int z)
        {
            float scale = z > 0 ? topScale : 1;
            return centre + new Vector3(x * half.X * scale, y * half.Y * scale, z * half.Z);
        }

        Plate(Point(-1, -1, -1), Point(1, -1, -1), Point(1, -1, 1), Point(-1, -1, 1));
        Plate(Point(1, 1, -1), Point(-1, 1, -1), Point(-1, 1, 1), Point(1, 1, 1));
        Plate(Point(1, -1, -1), Point(1, 1, -1), Point(1, 1, 1), Point(1, -1, 1));
        Plate(Point(-1, 1, -1), Point(-1, -1, -1), Point(-1, -1, 1), Point(-1, 1, 1));
        Plate(Point(-1, -1, 1), Point(1, -1, 1), Point(1, 1, 1), Point(-1, 1, 1));
        Plate(Point(-1, 1, -1), Point(1, 1, -1), Point(1, -1, -1), Point(-1, -1, -1));
        return this;
    }

    /// <summary>A flat piece with the picture's bottom left corner first, then anticlockwise as seen from its front.</summary>
    public Sculptor Plate(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var normal = Vector3.Normalize(Vector3.Cross(c - a, d - b));
        var size = new Vector2(Vector3.Distance(a, b), Vector3.Distance(a, d));
        string plain = texture;
        if (shaded && (MathF.Abs(normal.X) > 0.75f || normal.Z < -0.3f))
            texture = Shaded(texture);
        Quad(Make(a, normal, new(0, 0), size), Make(b, normal, new(1, 0), size), Make(c, normal, new(1, 1), size), Make(d, normal, new(0, 1), size));
        texture = plain;
        return this;
    }

    /// <summary>A flat piece of which each corner has its own place in the picture, anticlockwise as seen from its front.</summary>
    public Sculptor Face(string picture, (Vector3 Place, Vector2 Uv) a, (Vector3 Place, Vector2 Uv) b, (Vector3 Place, Vector2 Uv) c, (Vector3 Place, Vector2 Uv) d)
    {
        Paint(picture);
        var normal = Vector3.Normalize(Vector3.Cross(c.Place - a.Place, d.Place - b.Place));
        Quad(Make(a.Place, normal, a.Uv, default), Make(b.Place, normal, b.Uv, default), Make(c.Place, normal, c.Uv, default), Make(d.Place, normal, d.Uv, default));
        return this;
    }

    /// <summary>One slice of a round plate that stands across the x axis. The picture is centred on the first corner and reaches so many units.</summary>
    public Sculptor Fan(Vector3 centre, Vector3 a, Vector3 b, float reach)
    {
        var normal = Vector3.Normalize(Vector3.Cross(a - centre, b - centre));
        Corner At(Vector3 point) => Make(point, normal, new Vector2(0.5f) + new Vector2(point.Z - centre.Z, point.Y - centre.Y) / (reach * 2), new(reach));
        Triangle(At(centre), At(a), At(b));
        return this;
    }

    /// <summary>A flat piece that shows the same picture on both sides.</summary>
    public Sculptor Sheet(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        // Some maps draw both sides of everything: on one spot they would flicker.
        var gap = Vector3.Normalize(Vector3.Cross(c - a, d - b));
        return Plate(a + gap, b + gap, c + gap, d + gap).Plate(b - gap, a - gap, d - gap, c - gap);
    }

    Vector3 Bend(Vector3 point)
    {
        if (roughness == 0)
            return point;

        const int CELLS = 64;
        var p = point / (roughSize * CELLS);
        var shift = new Vector3(Noise.Smooth(p.Y, p.Z, CELLS, roughSeed), Noise.Smooth(p.Z, p.X, CELLS, roughSeed + 1), Noise.Smooth(p.X, p.Y, CELLS, roughSeed + 2));
        return point + (shift - new Vector3(0.5f)) * 2 * roughness;
    }

    void Cap(Ring ring, Vector3[,] points, int row, Vector3 normal)
    {
        if (open || ring.Width <= 0 || ring.Depth <= 0)
            return;

        int sides = points.GetLength(1) - 1;
        var centre = Make(ring.Centre, normal, new(0.5f, 0.5f), new(ring.Width * 2), ring.Bone);
        for (int j = 0; j < sides; j++)
        {
            int first = row == 0 ? j + 1 : j, second = row == 0 ? j : j + 1;
            Triangle(centre, Rim(first), Rim(second));
        }

        Corner Rim(int j)
        {
            float angle = MathF.Tau * j / sides;
            return Make(points[row, j], normal, new Vector2(0.5f) + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 0.5f, new(ring.Width * 2), ring.Bone);
        }
    }

    Corner Make(Vector3 point, Vector3 normal, Vector2 uv, Vector2 size, string? ownBone = null)
    {
        uv = tile > 0 ? uv * size / tile : new(float.Lerp(part.X, part.Z, uv.X), float.Lerp(part.Y, part.W, uv.Y));
        int number = ownBone == null ? bone : model.Skeleton[ownBone];
        return new(number, Vector3.Transform(point, place), light ?? Vector3.Normalize(Vector3.TransformNormal(normal, place)), uv);
    }

    void Quad(Corner a, Corner b, Corner c, Corner d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    void Triangle(Corner a, Corner b, Corner c)
    {
        if (Vector3.Cross(b.Place - a.Place, c.Place - a.Place).LengthSquared() > 0.0001f)
            model.Mesh(texture).AddRange([a, b, c]);
    }
}
