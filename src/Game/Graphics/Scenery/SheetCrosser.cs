/*
 * Makes a plant fuller by copying each flat sheet of its parts with holes and turning the copies
 * around an axis within the sheet, so that they cross it. Cross takes the parts one by one:
 * SheetsOf splits the triangles into connected groups, FootAndAxis accepts or refuses a group with
 * the help of PlaneOf, and Repeat adds the turned copies. New vertices go behind the old ones, so
 * old indices stay valid, and origins tells which vertex each one repeats. The source mesh is only
 * read, and up is z.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Finds the flat sheets of a plant and repeats each around its own upright axis. Usable from any thread.</summary>
sealed class SheetCrosser(Section settings)
{
    /// <summary>How a sheet lies: its middle, what it faces, and its longest way.</summary>
    readonly record struct Plane(Vector3 Middle, Vector3 Normal, Vector3 Axis);

    /// <summary>
    /// flat is the greatest thickness as a share of the sheet's size: at 0.2 a sheet 100 wide may
    /// be 20 thick.
    /// </summary>
    readonly float flat = settings.Number("flat", 0.2f, 0.01f, 1), leastSize = settings.Number("minSize", 20, 0, 2000);
    /// <summary>
    /// lies is compared with the upright part of a sheet's normal, which is 1 for a sheet that lies
    /// level and 0 for one that stands.
    /// </summary>
    readonly float upward = settings.Number("up", 0.7f, 0, 1), lies = settings.Number("vertical", 0.6f, 0.05f, 1);
    readonly bool crossesLying = settings.Is("lying", true);

    /// <summary>Of each sheet, with itself.</summary>
    public int Planes { get; } = (int)settings.Number("planes", 3, 2, 4);

    /// <summary>A fuller copy of a mesh in a model's own space, whose parts with holes are told; null where it has no flat sheet.</summary>
    public Mesh? Cross(Mesh source, bool[] hasHoles)
    {
        int count = source.Vertices.Length;
        // Missing normals and uv are filled in, so that these lists keep step with places.
        List<Vector3> places = [.. source.Vertices], normals = source.Normals.Length == count ? [.. source.Normals] : [.. Enumerable.Repeat(Vector3.UnitZ, count)];
        List<Vector2> uv = source.Uv.Length == count ? [.. source.Uv] : [.. new Vector2[count]];
        // Each new vertex follows the bone of the one that it repeats.
        List<int> origins = [.. Enumerable.Range(0, count)];
        var middle = source.Bounds.Centre;
        var parts = new int[source.SubMeshCount][];
        for (int part = 0; part < parts.Length; part++)
        {
            int[] triangles = source.GetTriangles(part);
            List<int> added = [];
            if (part < hasHoles.Length && hasHoles[part])
            {
                foreach (var sheet in SheetsOf(source.Vertices, triangles))
                    Repeat(sheet, added);
            }
            parts[part] = [.. triangles, .. added];
        }
        if (places.Count == count)
            return null;

        T[] Follow<T>(T[] values) => values.Length == count ? [.. origins.Select(origin => values[origin])] : [];
        var copy = new Mesh
        {
            Name = source.Name + "_cruz", Vertices = [.. places], Normals = [.. normals], Uv = [.. uv], Colors = Follow(source.Colors),
            BoneIndices = Follow(source.BoneIndices), BindPoses = source.BindPoses, BoneMixes = source.BoneMixes, SubMeshCount = parts.Length,
        };
        for (int part = 0; part < parts.Length; part++)
            copy.SetTriangles(parts[part], part);
        copy.RecalculateBounds();
        return copy;

        void Repeat(List<int> sheet, List<int> added)
        {
            int[] vertices = [.. sheet.Distinct()];
            if (FootAndAxis(places, vertices) is not var (foot, axis))
                return;
            // The old sheet gets the same soft normals as its copies, or they would be lit
            // differently.
            foreach (int vertex in vertices)
                normals[vertex] = UpAndOut(places[vertex] - middle);
            for (int i = 1; i < Planes; i++)
            {
                // With 3 planes the copies stand at 60 and 120 degrees. The turns stop short of
                // 180, where the sheet would lie in its own plane again.
                var turn = Quaternion.CreateFromAxisAngle(axis, i * MathF.PI / Planes);
                var repeated = new Dictionary<int, int>();
                foreach (int vertex in vertices)
                {
                    var place = foot + Vector3.Transform(places[vertex] - foot, turn);
                    repeated.Add(vertex, places.Count);
                    places.Add(place);
                    normals.Add(UpAndOut(place - middle));
                    uv.Add(uv[vertex]);
                    origins.Add(vertex);
                }
                added.AddRange(sheet.Select(vertex => repeated[vertex]));
            }
        }
    }

    /// <summary>Triangles that touch at a corner belong together. The corners of each sheet, three for each triangle.</summary>
    static IEnumerable<List<int>> SheetsOf(Vector3[] places, int[] triangles)
    {
        // Each triangle points towards another of its sheet, and a root points to itself.
        int[] parents = [.. Enumerable.Range(0, triangles.Length / 3)];
        int RootOf(int triangle)
        {
            while (parents[triangle] != triangle)
                triangle = parents[triangle] = parents[parents[triangle]];
            return triangle;
        }

        var firstAt = new Dictionary<(float, float, float), int>();
        for (int i = 0; i < parents.Length * 3; i++)
        {
            // Within half a unit.
            var place = places[triangles[i]] * 2;
            // Places are compared, not indices, so different vertices at one spot still join their
            // triangles. 1.1 and 1.2 both become 2 here, 1.3 becomes 3.
            var key = (MathF.Round(place.X), MathF.Round(place.Y), MathF.Round(place.Z));
            if (!firstAt.TryAdd(key, i / 3))
                parents[RootOf(i / 3)] = RootOf(firstAt[key]);
        }
        // Keeps the order in which sheets first appear, so the order of the new vertices does not
        // hang on hashing.
        var sheets = new OrderedDictionary<int, List<int>>();
        for (int i = 0; i < parents.Length; i++)
        {
            int root = RootOf(i);
            if (!sheets.TryGetValue(root, out var sheet))
                sheets.Add(root, sheet = []);
            sheet.AddRange(triangles.AsSpan(3 * i, 3));
        }
        return sheets.Values;
    }

    /// <summary>Where a sheet stands and what it is turned around; null where it is too small or too thick.</summary>
    (Vector3 Foot, Vector3 Axis)? FootAndAxis(List<Vector3> places, int[] vertices)
    {
        if (PlaneOf(places, vertices) is not { } plane)
            return null;
        var aside = Vector3.Cross(plane.Normal, plane.Axis);
        float size = MathF.Max(Width(plane.Axis), Width(aside));
        if (size < leastSize || Width(plane.Normal) > size * flat)
            return null;
        float tilt = MathF.Abs(plane.Normal.Z);
        if (tilt >= lies && !crossesLying)
            return null;
        // A lying sheet turns around its longest way. A standing one turns around the upright as
        // far as that lies within the sheet; this is not zero, since its tilt is below 1.
        var axis = tilt >= lies ? plane.Axis : (Vector3.UnitZ - plane.Normal * plane.Normal.Z).Normalised();
        var side = Vector3.Cross(axis, plane.Normal).Normalised();
        var (left, right) = Range(side);
        // The middle is a mean and leans to where vertices crowd, so it is moved to the centre of
        // the range: from -30 to 50 means 10 aside. Along the axis the foot is the low end.
        return (plane.Middle + side * ((left + right) / 2) + axis * Range(axis).Least, axis);

        float Width(Vector3 way) => Range(way) is var (least, most) ? most - least : 0;

        (float Least, float Most) Range(Vector3 way)
        {
            // Both can start at 0, as places measured from their mean lie on both sides of it.
            var (least, most) = (0f, 0f);
            foreach (int vertex in vertices)
            {
                float at = Vector3.Dot(places[vertex] - plane.Middle, way);
                (least, most) = (MathF.Min(least, at), MathF.Max(most, at));
            }
            return (least, most);
        }
    }

    /// <summary>Soft light, as if all sheets together were round.</summary>
    Vector3 UpAndOut(Vector3 fromMiddle)
    {
        var outward = new Vector3(fromMiddle.X, fromMiddle.Y, 0);
        outward = outward.LengthSquared() > 0.0001f ? Vector3.Normalize(outward) : default;
        var normal = upward * Vector3.UnitZ + (1 - upward) * outward;
        return normal.LengthSquared() > 0.000001f ? Vector3.Normalize(normal) : Vector3.UnitZ;
    }

    /// <summary>The main axes of some points: those of their covariance, turned until nothing is left beside its diagonal.</summary>
    static Plane? PlaneOf(List<Vector3> places, int[] vertices)
    {
        const int MOST_ROUNDS = 24;
        const double NOTHING = 1e-12;
        if (vertices.Length < 3)
            return null;
        var middle = Vector3.Zero;
        foreach (int vertex in vertices)
            middle += places[vertex] / vertices.Length;

        double[,] a = new double[3, 3], axes = { { 1, 0, 0 }, { 0, 1, 0 }, { 0, 0, 1 } };
        foreach (int vertex in vertices)
        {
            var d = places[vertex] - middle;
            for (int i = 0; i < 9; i++)
                a[i / 3, i % 3] += (double)d[i / 3] * d[i % 3];
        }
        // A turn for one pair disturbs the other two, hence the rounds.
        for (int round = 0; round < MOST_ROUNDS && Math.Abs(a[0, 1]) + Math.Abs(a[0, 2]) + Math.Abs(a[1, 2]) > 1e-9; round++)
        {
            foreach (var (p, q) in (ReadOnlySpan<(int, int)>)[(0, 1), (0, 2), (1, 2)])
            {
                if (Math.Abs(a[p, q]) < NOTHING)
                    continue;
                // The angle that brings a[p, q] to zero: equal diagonals of 1 with 1 beside them
                // give 45 degrees, and the diagonal becomes 0 and 2.
                var (sine, cosine) = Math.SinCos(0.5 * Math.Atan2(2 * a[p, q], a[q, q] - a[p, p]));
                for (int i = 0; i < 3; i++)
                    (a[i, p], a[i, q]) = (cosine * a[i, p] - sine * a[i, q], sine * a[i, p] + cosine * a[i, q]);
                // Columns were turned above and rows here, which keeps the matrix symmetric. The
                // columns of axes gather the same turns.
                for (int i = 0; i < 3; i++)
                    (a[p, i], a[q, i]) = (cosine * a[p, i] - sine * a[q, i], sine * a[p, i] + cosine * a[q, i]);
                for (int i = 0; i < 3; i++)
                    (axes[i, p], axes[i, q]) = (cosine * axes[i, p] - sine * axes[i, q], sine * axes[i, p] + cosine * axes[i, q]);
            }
        }

        int thinnest = 0, longest = 0;
        for (int i = 1; i < 3; i++)
        {
            if (a[i, i] < a[thinnest, thinnest])
                thinnest = i;
            if (a[i, i] > a[longest, longest])
                longest = i;
        }
        // The least spread gives the normal. The same index for both means equal spread in all
        // directions, as with points all in one spot, and that is no plane.
        return thinnest == longest ? null : new(middle, Column(thinnest), Column(longest));

        Vector3 Column(int i) => Vector3.Normalize(new((float)axes[0, i], (float)axes[1, i], (float)axes[2, i]));
    }
}
