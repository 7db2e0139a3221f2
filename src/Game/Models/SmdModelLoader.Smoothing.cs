/*
 * Averages the normals of creature meshes and switches between these and the file's own.
 * RegisterSmooth keeps both arrays for a mesh, so ApplySmooth only has to exchange them;
 * SoftByMesh offers the smoothed ones to the subdivision as well. ComputeSmooth works on its
 * arguments alone: it gathers corners by PosKey and gives each the average of those faces nearby
 * that don't turn too far from its own.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

// Creatures are modelled with hard facets. Their normals can be averaged over neighbouring faces.
partial class SmdModelLoader
{
    /// <summary>Places closer than 0.02 count as one.</summary>
    const float WELD = 50;

    static readonly List<(Mesh Mesh, Vector3[] FromFile, Vector3[] Smoothed)> SmoothMeshes = [];
    static readonly Dictionary<Mesh, Vector3[]> SoftByMesh = [];
    /// <summary>
    /// What the meshes show now, as opposed to SmoothEnabled, which is the setting.
    /// </summary>
    static bool smoothOn;

    static Section Creatures => Section.Of("gfx").Part("creatures");

    public static bool SmoothEnabled => Creatures.Is("smoothNormals", true);

    /// <summary>Edges sharper than this stay, in degrees.</summary>
    public static float SmoothAngle => Creatures.Number("smoothAngle", 65, 1, 179);

    /// <summary>Shows all creatures with smooth or with their own normals.</summary>
    public static void ApplySmooth(bool on)
    {
        if (on == smoothOn)
            return;
        smoothOn = on;
        // Dead meshes must go first, as the loop below writes to each one left.
        SmoothMeshes.RemoveAll(entry => !entry.Mesh.Alive());
        foreach (var (mesh, fromFile, smoothed) in SmoothMeshes)
            mesh.Normals = on ? smoothed : fromFile;
        Log.Info(string.Format(Cultures.Player, "[Normales] criaturas {0} en {1} mallas (ángulo {2:0}°)", on ? "suaves" : "originales", SmoothMeshes.Count, SmoothAngle));
    }

    static void RegisterSmooth(Mesh mesh, ParsedSmd parsed)
    {
        // A mesh that is turned away here has no entry, so a later ApplySmooth does not touch it.
        if (!SmoothEnabled || parsed.SmoothNormals(SmoothAngle) is not { } smoothed)
            return;
        SmoothMeshes.Add((mesh, parsed.Normals, smoothed));
        SoftByMesh[mesh] = smoothed;
        // ApplySmooth changes only meshes already in the list, so a newcomer has to catch up here.
        if (smoothOn)
            mesh.Normals = smoothed;
    }

    /// <summary>Normals for single corners, three to a triangle; null when they don't make whole triangles.</summary>
    public static Vector3[]? ComputeSmooth(Vector3[] places, Vector3[] normals, float angle)
    {
        if (places.Length < 3 || places.Length % 3 != 0)
            return null;
        var faces = new Vector3[places.Length / 3];
        var weights = new float[places.Length];
        var corners = new Dictionary<(int, int, int), List<int>>();
        for (int t = 0; t < faces.Length; t++)
        {
            faces[t] = FaceNormal(places, normals, 3 * t);
            for (int k = 0; k < 3; k++)
            {
                int at = 3 * t + k;
                // Faces weigh by their angle at the corner, so the cut of a flat side does not
                // matter: two triangles with 45 degrees each count as much as one with 90.
                weights[at] = AngleBetween(places[3 * t + (k + 1) % 3] - places[at], places[3 * t + (k + 2) % 3] - places[at]);
                ref var list = ref CollectionsMarshal.GetValueRefOrAddDefault(corners, PosKey(places[at]), out _);
                (list ??= []).Add(at);
            }
        }

        float threshold = MathF.Cos(angle * Maths.DegreesToRadians);
        var smoothed = new Vector3[places.Length];
        foreach (var list in corners.Values)
        {
            foreach (int i in list)
            {
                var own = faces[i / 3];
                var sum = Vector3.Zero;
                foreach (int j in list)
                {
                    // Each face is compared with the corner's own, not with the average. Corners
                    // at one place can thus end up with different normals, which is what keeps a
                    // sharp edge sharp.
                    if (Vector3.Dot(faces[j / 3], own) >= threshold)
                        sum += faces[j / 3] * weights[j];
                }
                smoothed[i] = sum.LengthSquared() > 1e-12f ? sum.Normalised() : normals[i].LengthSquared() > 1e-12f ? normals[i].Normalised() : own;
            }
        }
        return smoothed;
    }

    /// <summary>
    /// Rounds to cells 0.02 wide: 0.095 and 0.109 both give 5, 0.111 gives 6.
    /// </summary>
    public static (int, int, int) PosKey(Vector3 place) =>
        ((int)MathF.Round(place.X * WELD), (int)MathF.Round(place.Y * WELD), (int)MathF.Round(place.Z * WELD));

    /// <summary>Faces to the side to which the corners' own normals point.</summary>
    static Vector3 FaceNormal(Vector3[] places, Vector3[] normals, int first)
    {
        var face = Vector3.Cross(places[first + 1] - places[first], places[first + 2] - places[first]);
        var given = normals[first] + normals[first + 1] + normals[first + 2];
        // A triangle without area takes the direction of its normals, or straight up when these
        // cancel out too.
        if (face.LengthSquared() < 1e-12f)
            return given.LengthSquared() > 1e-12f ? given.Normalised() : Vector3.UnitY;
        face = face.Normalised();
        return Vector3.Dot(face, given) < 0 ? -face : face;
    }

    static float AngleBetween(Vector3 a, Vector3 b)
    {
        float size = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        // An edge without length gives the corner no weight. Rounding can push the quotient just
        // past 1, where Acos would give NaN, hence the clamp.
        return size < 1e-15f ? 0 : MathF.Acos(Maths.Clamp(Vector3.Dot(a, b) / size, -1, 1));
    }
}
