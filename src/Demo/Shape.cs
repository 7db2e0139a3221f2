using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>Collects triangles for a mesh. Corners go clockwise, seen from the front.</summary>
sealed class Shape
{
    readonly List<Vector3> vertices = [];
    readonly List<Vector3> normals = [];
    readonly List<Vector2> uv = [];
    readonly List<Vector4> colors = [];
    readonly List<int> bones = [];
    readonly List<int> triangles = [];

    /// <summary>Multiplies the texture in all that follows.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The part of the texture that each following face shows, counted from the bottom left.</summary>
    public Rect Part { get; set; } = new(0, 0, 1, 1);

    /// <summary>The bone that moves what follows.</summary>
    public int Bone { get; set; }

    public bool IsEmpty => triangles.Count == 0;

    public int Corner(Vector3 place, Vector3 normal, float u, float v)
    {
        vertices.Add(place);
        normals.Add(normal);
        uv.Add(new(Part.X + u * Part.Width, Part.Y + v * Part.Height));
        colors.Add(Color);
        bones.Add(Bone);
        return vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c) => triangles.AddRange([a, b, c]);

    /// <summary>A flat face, by its corners as one sees them from the front.</summary>
    public void Face(Vector3 leftBottom, Vector3 leftTop, Vector3 rightTop, Vector3 rightBottom)
    {
        var normal = Vector3.Cross(leftTop - leftBottom, rightTop - leftBottom).Normalised();
        int a = Corner(leftBottom, normal, 0, 0), b = Corner(leftTop, normal, 0, 1), c = Corner(rightTop, normal, 1, 1), d = Corner(rightBottom, normal, 1, 0);
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>A box that stands on the middle of its lower side. Nobody sees that side.</summary>
    public void Box(Vector3 foot, Vector3 size)
    {
        Side(0);
        Side(90);
        Side(180);
        Side(270);
        float x = size.X / 2, z = size.Z / 2;
        var top = foot with { Y = foot.Y + size.Y };
        Face(top + new Vector3(-x, 0, -z), top + new Vector3(-x, 0, z), top + new Vector3(x, 0, z), top + new Vector3(x, 0, -z));

        void Side(float degrees)
        {
            // The side at -z has +x on its right; the others are turned.
            var turn = Turn.About(Vector3.UnitY, degrees);
            var (width, depth) = degrees % 180 == 0 ? (size.X, size.Z) : (size.Z, size.X);
            var middle = foot + Vector3.Transform(new(0, 0, -depth / 2), turn);
            var right = Vector3.Transform(new(width / 2, 0, 0), turn);
            var up = new Vector3(0, size.Y, 0);
            Face(middle - right, middle - right + up, middle + right + up, middle + right);
        }
    }

    /// <summary>A round body along y, given by its outline from below: pairs of height and radius.</summary>
    public void Round(Vector3 foot, int sides, params ReadOnlySpan<(float Height, float Radius)> outline)
    {
        for (int ring = 0; ring < outline.Length; ring++)
        {
            // The normal stands upright on the outline here.
            var before = outline[Math.Max(ring - 1, 0)];
            var after = outline[Math.Min(ring + 1, outline.Length - 1)];
            var slope = new Vector2(after.Height - before.Height, before.Radius - after.Radius).Normalised();
            for (int i = 0; i <= sides; i++)
            {
                var (sine, cosine) = MathF.SinCos(MathF.Tau * i / sides);
                var (height, radius) = outline[ring];
                int here = Corner(
                    foot + new Vector3(sine * radius, height, cosine * radius),
                    new(sine * slope.X, slope.Y, cosine * slope.X),
                    1 - i / (float)sides, ring / (outline.Length - 1f));
                if (ring == 0 || i == 0)
                    continue;
                int below = here - sides - 1;
                Triangle(below, here, here - 1);
                Triangle(below, here - 1, below - 1);
            }
        }
    }

    /// <summary>A ball that is a little uneven, as treetops and rocks are.</summary>
    public void Lump(Vector3 middle, Vector3 size, float unevenness, Dice dice, int sides = 7)
    {
        int from = vertices.Count;
        Round(middle, sides, (-0.5f, 0.05f), (-0.35f, 0.38f), (0, 0.5f), (0.32f, 0.4f), (0.5f, 0.05f));
        for (int i = from; i < vertices.Count; i++)
        {
            // The seam has two corners at one place, which must stay together.
            bool isSeam = (i - from) % (sides + 1) == sides;
            var offset = (vertices[i] - middle) * size;
            vertices[i] = isSeam ? vertices[i - sides] : middle + offset * (1 + dice.Range(-unevenness, unevenness));
            normals[i] = (normals[i] / size).Normalised();
            // A little darker below, where less of the sky reaches it.
            colors[i] *= new Vector4(new Vector3(0.85f + 0.3f * (offset.Y / size.Y + 0.2f)), 1);
        }
    }

    public Mesh ToMesh(string name)
    {
        var mesh = new Mesh
        {
            Name = name,
            Vertices = [.. vertices],
            Normals = [.. normals],
            Uv = [.. uv],
            Colors = [.. colors],
        };
        mesh.SetTriangles([.. triangles]);
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <summary>A mesh whose vertices follow bones, and the list of these bones that its renderers need.</summary>
    public (Mesh Mesh, int[] Bones) ToSkinnedMesh(string name, Skeleton skeleton)
    {
        int[] used = [.. bones.Distinct().Order()];
        var mesh = ToMesh(name);
        mesh.BoneIndices = [.. bones.Select(bone => Array.IndexOf(used, bone))];
        mesh.BindPoses = [.. used.Select(skeleton.BindPoseOf)];
        return (mesh, used);
    }
}
