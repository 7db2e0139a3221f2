/*
 * Builds a denser, rounder copy of a mesh. BuildSubdivMesh unrolls the triangles into a flat list,
 * three corners to each, beside a list with one submesh number per triangle. SubdivOnce replaces
 * both lists by ones four times as long, as often as steps asks, and Weld makes an indexed mesh of
 * the result. In each step FindMiddles settles an edge's middle once for the faces that share it,
 * so neighbours get the same point and no gap opens between them.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

// Splits each triangle into four. New corners lie on a curve through the old ones, unless the edge is sharp.
partial class SmdModelLoader
{
    /// <summary>One corner of a triangle; corners are not shared while a mesh is split.</summary>
    readonly record struct Corner(Vector3 Place, Vector3 Normal, Vector2 Uv, BoneMix Bones);

    /// <summary>The middle of an edge, the same for all faces that meet there.</summary>
    readonly record struct Middle(Vector3 Place, BoneMix Bones, bool IsCurved, Vector3 LowNormal, Vector3 HighNormal);

    /// <summary>Usable from any thread. Its smooth normals are computed where they aren't given.</summary>
    public static Mesh? BuildSubdivMesh(Mesh mesh, int steps, float bulge, Vector3[]? smooth = null)
    {
        int count = 3 * CountTris(mesh);
        if (count < 3)
            return null;
        // Must hold one normal for each vertex, as it is read by vertex index. ComputeSmooth gives
        // null when the vertices don't make whole triangles; then the mesh's own normals serve.
        var soft = smooth ?? ComputeSmooth(mesh.Vertices, mesh.Normals, SmoothAngle) ?? mesh.Normals;
        var corners = new List<Corner>(count);
        var parts = new List<int>(count / 3);
        for (int part = 0; part < mesh.SubMeshCount; part++)
        {
            foreach (int i in mesh.GetTriangles(part))
            {
                var normal = soft[i].LengthSquared() > 1e-12f ? soft[i].Normalised() : Vector3.UnitY;
                // Each corner starts with one bone at full weight. The source's bone indices must
                // therefore be plain bones, not the entries for mixes that Weld writes.
                corners.Add(new(mesh.Vertices[i], normal, i < mesh.Uv.Length ? mesh.Uv[i] : default, new(i < mesh.BoneIndices.Length ? mesh.BoneIndices[i] : 0, 0, 0, 0, Vector4.UnitX)));
            }
            // Keeps the two lists in step: parts[t] belongs to corners 3t to 3t + 2.
            parts.AddRange(Enumerable.Repeat(part, mesh.GetTriangles(part).Length / 3));
        }
        // Each step makes four times as many triangles: 500 become 2000, then 8000. With no step
        // the corners are only welded.
        for (int i = 0; i < steps; i++)
            (corners, parts) = SubdivOnce(corners, parts, bulge, SubdivAngle);
        return Weld(mesh, corners, parts);
    }

    static (List<Corner>, List<int>) SubdivOnce(List<Corner> corners, List<int> parts, float bulge, float angle)
    {
        // Corners in the same PosKey cell share a number. Faces can thus recognise a common edge
        // although their normals and texture coordinates differ.
        var ids = new int[corners.Count];
        var idByPlace = new Dictionary<(int, int, int), int>();
        for (int i = 0; i < ids.Length; i++)
        {
            ref int id = ref CollectionsMarshal.GetValueRefOrAddDefault(idByPlace, PosKey(corners[i].Place), out bool isKnown);
            // The lookup has already added the new entry when Count is read, hence the - 1: the
            // first place gets 0.
            ids[i] = isKnown ? id : id = idByPlace.Count - 1;
        }
        // Faces are compared by dot product, so the angle becomes a cosine; 110 degrees give about
        // -0.34.
        var middles = FindMiddles(corners, ids, bulge, MathF.Cos(angle * Maths.DegreesToRadians));

        var (finer, finerParts) = (new List<Corner>(corners.Count * 4), new List<int>(parts.Count * 4));
        for (int t = 0; t < parts.Count; t++)
        {
            Corner c0 = corners[3 * t], c1 = corners[3 * t + 1], c2 = corners[3 * t + 2];
            Corner e0 = Between(3 * t, 3 * t + 1), e1 = Between(3 * t + 1, 3 * t + 2), e2 = Between(3 * t + 2, 3 * t);
            // Three triangles at the old corners and one between the middles, all wound in the
            // same direction as the old one.
            finer.AddRange([c0, e0, e2, e0, c1, e1, e2, e1, c2, e0, e1, e2]);
            finerParts.AddRange([parts[t], parts[t], parts[t], parts[t]]);
        }
        return (finer, finerParts);

        // Place and bones come from the shared middle, but the texture coordinates from this
        // face's own corners, which keeps texture seams apart.
        Corner Between(int from, int to)
        {
            Corner a = corners[from], b = corners[to];
            var uv = (a.Uv + b.Uv) / 2;
            // FindMiddles skips an edge whose ends share a number, so looking it up would throw.
            if (ids[from] == ids[to])
                return a with { Uv = uv };
            // Middles are stored with the lower number first. A face that runs along the edge the
            // other way must swap the two normals to match its own a and b.
            bool rises = ids[from] < ids[to];
            var middle = middles[rises ? (ids[from], ids[to]) : (ids[to], ids[from])];
            // At a sharp edge each face averages its own normals and so keeps its own shading.
            var normal = !middle.IsCurved ? (a.Normal + b.Normal).Normalised()
                : rises ? PnNormal(a.Place, b.Place, middle.LowNormal, middle.HighNormal) : PnNormal(a.Place, b.Place, middle.HighNormal, middle.LowNormal);
            return new(middle.Place, normal, uv, middle.Bones);
        }
    }

    static Dictionary<(int, int), Middle> FindMiddles(List<Corner> corners, int[] ids, float bulge, float threshold)
    {
        // Each edge with its corners in all faces, first the one with the lower id.
        var edges = new Dictionary<(int, int), List<(int Low, int High)>>();
        for (int i = 0; i < ids.Length; i++)
        {
            // Goes round within the triangle: corners 3, 4, 5 are followed by 4, 5, 3.
            int next = i % 3 == 2 ? i - 2 : i + 1;
            if (ids[i] == ids[next])
                continue;
            // Neighbouring faces usually run along their common edge in opposite directions.
            // Putting the lower number first brings both under one key.
            var (low, high) = ids[i] < ids[next] ? (i, next) : (next, i);
            ref var sides = ref CollectionsMarshal.GetValueRefOrAddDefault(edges, (ids[low], ids[high]), out _);
            (sides ??= []).Add((low, high));
        }

        var faces = new Vector3[ids.Length / 3];
        for (int t = 0; t < faces.Length; t++)
        {
            Corner a = corners[3 * t], b = corners[3 * t + 1], c = corners[3 * t + 2];
            // A triangle without area has no direction of its own and takes that of its corners'
            // normals. Others are turned to the side of those normals, so the winding does not
            // affect the comparison of faces.
            var (face, given) = (Vector3.Cross(b.Place - a.Place, c.Place - a.Place), a.Normal + b.Normal + c.Normal);
            face = face.LengthSquared() > 1e-12f ? face.Normalised() : given.Normalised();
            faces[t] = Vector3.Dot(face, given) < 0 ? -face : face;
        }

        var middles = new Dictionary<(int, int), Middle>(edges.Count);
        foreach (var (edge, sides) in edges)
        {
            // Corners with one number can still lie slightly apart, so the first face's places and
            // bones stand for all.
            Corner low = corners[sides[0].Low], high = corners[sides[0].High];
            var (lowSum, highSum, isCurved) = (Vector3.Zero, Vector3.Zero, true);
            foreach (var side in sides)
            {
                lowSum += corners[side.Low].Normal;
                highSum += corners[side.High].Normal;
                // One face that turns too far from the first makes the edge sharp for all. An edge
                // with a single face is compared only with itself and counts as curved.
                isCurved &= Vector3.Dot(faces[side.Low / 3], faces[sides[0].Low / 3]) >= threshold;
            }
            // Normals that cancel each other out leave no direction; the first face's normal then
            // stands in.
            var lowNormal = lowSum.LengthSquared() > 1e-12f ? lowSum.Normalised() : low.Normal;
            var highNormal = highSum.LengthSquared() > 1e-12f ? highSum.Normalised() : high.Normal;
            var place = isCurved ? PnMid(low.Place, high.Place, lowNormal, highNormal, bulge) : (low.Place + high.Place) / 2;
            middles.Add(edge, new(place, Mix(low.Bones, high.Bones), isCurved, lowNormal, highNormal));
        }
        return middles;
    }

    /// <summary>The middle of the curve that leaves both ends at right angles to their normals.</summary>
    public static Vector3 PnMid(Vector3 p0, Vector3 p1, Vector3 n0, Vector3 n1, float bulge)
    {
        var way = p1 - p0;
        // With bulge 0 this is the plain middle, with 1 the middle of the cubic curve. From
        // (0,0,0) to (2,0,0) with normals (-0.6,0.8,0) and (0.6,0.8,0), the bracket gives
        // (0,1.92,0), so the middle rises by 0.24 to (1,0.24,0).
        return (p0 + p1) / 2 + (Vector3.Dot(way, n1) * n1 - Vector3.Dot(way, n0) * n0) / 8 * bulge;
    }

    /// <summary>
    /// Mirrors the summed normals at the plane across the edge, which lets the middle follow an
    /// S-shaped curve. Two normals (0.6,0.8,0) along (2,0,0) sum to (1.2,1.6,0); along is 1.2, and
    /// the result is (-0.6,0.8,0). Swapping both ends and normals changes nothing, so faces on
    /// either side agree.
    /// </summary>
    public static Vector3 PnNormal(Vector3 p0, Vector3 p1, Vector3 n0, Vector3 n1)
    {
        Vector3 sum = n0 + n1, way = p1 - p0;
        float length = way.LengthSquared(), along = length > 1e-12f ? 2 * Vector3.Dot(way, sum) / length : 0;
        var normal = sum - along * way;
        // Mirroring keeps the length, so this happens when the two normals cancel out; n0 is then
        // the last resort.
        if (normal.LengthSquared() < 1e-12f)
            normal = sum;
        return normal.LengthSquared() > 1e-12f ? normal.Normalised() : n0;
    }

    /// <summary>Half of each; the four strongest bones stay.</summary>
    static BoneMix Mix(in BoneMix a, in BoneMix b)
    {
        var weights = new List<(int Bone, float Weight)>(8);
        for (int i = 0; i < 8; i++)
        {
            var (bone, weight) = i < 4 ? (a[i], a.Weights[i] / 2) : (b[i - 4], b.Weights[i - 4] / 2);
            if (weight <= 0)
                continue;
            // A bone that moves both ends gets both halves: bone 1 alone, mixed with half bone 1
            // and half bone 2, gives 0.75 and 0.25.
            int at = weights.FindIndex(known => known.Bone == bone);
            if (at < 0)
                weights.Add((bone, weight));
            else
                weights[at] = (bone, weights[at].Weight + weight);
        }
        // Strongest first, so that the cut below drops the weakest. EntryFor also relies on this
        // order when it looks only at the first weight.
        weights.Sort((x, y) => y.Weight.CompareTo(x.Weight));
        while (weights.Count < 4)
            weights.Add(default);
        weights.RemoveRange(4, weights.Count - 4);
        float sum = weights.Sum(entry => entry.Weight);
        // Dividing makes up for dropped bones. Four bones of 0.25 mixed with a fifth of 1 give 0.5
        // and four times 0.125; one goes, and the remaining 0.875 is scaled back to 1.
        return new(weights[0].Bone, weights[1].Bone, weights[2].Bone, weights[3].Bone, new Vector4(weights[0].Weight, weights[1].Weight, weights[2].Weight, weights[3].Weight) / sum);
    }

    /// <summary>Equal corners become one vertex again.</summary>
    static Mesh Weld(Mesh from, List<Corner> corners, List<int> parts)
    {
        var index = new Dictionary<(Vector3, Vector3, Vector2, int), int>(corners.Count / 2);
        var vertices = new List<Corner>(corners.Count / 2);
        var triangles = new List<int>[from.SubMeshCount];
        for (int i = 0; i < triangles.Length; i++)
            triangles[i] = [];
        for (int i = 0; i < corners.Count; i++)
        {
            var corner = corners[i];
            // Rounding lets corners match despite small float errors. The bones' weights are not
            // in the key, so the first corner's mix stands for those that join it.
            var key = (Rounded(corner.Place * 10000), Rounded(corner.Normal * 1000), new Vector2(MathF.Round(corner.Uv.X * 100000), MathF.Round(corner.Uv.Y * 100000)), corner.Bones.A * 64 + corner.Bones.B);
            ref int vertex = ref CollectionsMarshal.GetValueRefOrAddDefault(index, key, out bool isKnown);
            if (!isKnown)
            {
                vertex = vertices.Count;
                vertices.Add(corner);
            }
            // Submesh numbers stay those of the source, even where a submesh is empty.
            triangles[parts[i / 3]].Add(vertex);
        }

        var mixes = new List<BoneMix>();
        var mixIndex = new Dictionary<BoneMix, int>();
        var mesh = new Mesh
        {
            Name = from.Name + "_sub",
            Vertices = [.. vertices.Select(vertex => vertex.Place)],
            Normals = [.. vertices.Select(vertex => vertex.Normal)],
            Uv = [.. vertices.Select(vertex => vertex.Uv)],
            BoneIndices = [.. vertices.Select(vertex => EntryFor(vertex.Bones))],
            BindPoses = from.BindPoses,
            SubMeshCount = triangles.Length,
        };
        // Must come after the initialiser above, because EntryFor fills mixes while the bone
        // indices are listed.
        mesh.BoneMixes = [.. mixes];
        for (int i = 0; i < triangles.Length; i++)
            mesh.SetTriangles([.. triangles[i]], i);
        mesh.RecalculateBounds();
        return mesh;

        // Numbers below the count of bind poses mean a bone, those from there on an entry of
        // BoneMixes. With 40 bind poses the third mix is 42.
        int EntryFor(BoneMix bones)
        {
            if (bones.Weights.X >= 1)
                return bones.A;
            if (!mixIndex.TryGetValue(bones, out int at))
            {
                mixIndex.Add(bones, at = mixes.Count);
                mixes.Add(bones);
            }
            return from.BindPoses.Length + at;
        }

        static Vector3 Rounded(Vector3 v) => new(MathF.Round(v.X), MathF.Round(v.Y), MathF.Round(v.Z));
    }
}
