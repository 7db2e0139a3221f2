/*
 * Draws an animated gem with rings and sparks as one mesh of flat triangles. Draw paints two halos
 * directly, resets the counters, and lets Octa, Ring and Sparkles append to the shared static
 * arrays through Line, Diamond and Tri; Show then hands the arrays to the mesh. Rot and Pr take
 * model points to the screen beforehand, so the order of the calls decides what covers what. The
 * shapes follow from the time passed in, and no animation state is kept between pictures.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The turning gem of the start screens, built anew as a flat mesh for every picture.</summary>
static class StartGem
{
    // Stretched upwards and downwards.
    static readonly Vector3[] corners = [new(0, 1.45f, 0), new(0, -1.45f, 0), new(1, 0, 0), new(-1, 0, 0), new(0, 0, 1), new(0, 0, -1)];

    /// <summary>
    /// Indices into corners. Each edge occurs in two faces, once in each direction, and Octa relies
    /// on this to draw it once. Keep the winding when changing a face.
    /// </summary>
    static readonly (int A, int B, int C)[] Faces =
        [(0, 2, 4), (0, 4, 3), (0, 3, 5), (0, 5, 2), (1, 4, 2), (1, 3, 4), (1, 5, 3), (1, 2, 5)];

    static readonly Vector3 light = Vector3.Normalize(new(-0.4f, 0.7f, -0.6f));

    // 6 rings and gems with about 1000 points; the arrays grow when a caller wants more.
    static Vector3[] vs = new Vector3[4096];
    static Vector4[] cs = new Vector4[4096];
    static int[] ts = new int[8192];
    static int points, indices;
    static Mesh? mesh;

    /// <summary>Centred on c, with k pixels for one unit of the model, at t seconds.</summary>
    public static void Draw(Vector2 c, float k, float t)
    {
        // Other GUI events would only rebuild the same picture.
        if (!Gui.Event.IsRepaint)
            return;
        Halo(c, 1.8f * k, new(0.31f, 0.83f, 1, 0.4f));
        Halo(c, k, new(0.75f, 0.97f, 1, 0.5f + 0.15f * MathF.Sin(2.2f * t)));

        // From here to Show the parts are appended from back to front: a ring, the body, the wire
        // gem, the core, two more rings, then the sparks.
        points = indices = 0;
        // Below a k of about 83 the width stays at 1.5 pixels, so small gems keep visible lines.
        float line = MathF.Max(1.5f, 0.018f * k);
        Ring(c, k, 1.95f, 1.25f, 0.25f, 0.55f * t, 0.55f, line);
        Octa(c, k, 0.9f * t, 1.2f, new(0.18f, 0.72f, 0.94f, 0.66f), new(0.84f, 0.98f, 1, 0.95f), 1.4f * line);
        Octa(c, k, -1.17f * t, 0.62f, null, new(0.5f, 0.9f, 1, 0.6f), line);
        Octa(c, k, 1.8f * t, 0.3f, new(0.92f, 1, 1, 0.95f), new(1, 1, 1, 0.9f), line);
        Ring(c, k, 2.3f, -0.7f, 0.9f, -0.38f * t, 0.45f, line);
        Ring(c, k, 2.62f, 0.25f, -1.2f, 0.26f * t, 0.38f, line);
        Sparkles(c, k, t);
        Show();
    }

    static void Halo(Vector2 c, float half, Color tint)
    {
        // The tint is shared by the whole GUI, so the former colour is put back after the picture.
        var color = Gui.Color;
        Gui.Color = tint;
        Gui.Picture(new(c.X - half, c.Y - half, 2 * half, 2 * half), StartUi.Glow());
        Gui.Color = color;
    }

    /// <summary>An octahedron; without a body only its edges.</summary>
    static void Octa(Vector2 c, float k, float ay, float scale, Color? body, Color edge, float width)
    {
        Span<Vector3> turned = stackalloc Vector3[corners.Length];
        Span<Vector2> flat = stackalloc Vector2[corners.Length];
        for (int i = 0; i < corners.Length; i++)
        {
            turned[i] = Rot(corners[i] * scale, ay, 0.28f, 0);
            flat[i] = Pr(turned[i], c, k);
        }

        if (body is { } color)
        {
            // The farthest faces first.
            Span<int> order = [0, 1, 2, 3, 4, 5, 6, 7];
            Span<float> depths = stackalloc float[Faces.Length];
            // Sorting is ascending and larger z is farther, so the negated sum puts the farthest
            // face first. Sort moves order along with the keys. The body is translucent, so a
            // wrong order would show.
            for (int i = 0; i < Faces.Length; i++)
                depths[i] = -(turned[Faces[i].A].Z + turned[Faces[i].B].Z + turned[Faces[i].C].Z);
            depths.Sort(order);
            foreach (int i in order)
            {
                var (a, b, d) = Faces[i];
                var normal = Vector3.Cross(turned[b] - turned[a], turned[d] - turned[a]).Normalised();
                // Runs from 0.35 for a face that gets neither light nor a frontal view up to a
                // limit of 1.
                float shade = 0.35f + 0.5f * Maths.Clamp01(Vector3.Dot(normal, light)) + 0.15f * MathF.Abs(normal.Z);
                Tri(flat[a], flat[b], flat[d], new(color.R * shade * 1.25f, color.G * shade * 1.2f, color.B * shade * 1.1f, color.A));
            }
        }

        foreach (var (a, b, d) in Faces)
        {
            // Of the two directions of an edge only the one from the lower to the higher index
            // draws, which makes 12 lines from 8 faces. Drawing both would double the translucent
            // colour.
            if (a < b)
                Line(flat[a], flat[b], width, edge);
            if (b < d)
                Line(flat[b], flat[d], width, edge);
            if (d < a)
                Line(flat[d], flat[a], width, edge);
        }
    }

    /// <summary>A circle with bright arcs and a small diamond that travels along.</summary>
    static void Ring(Vector2 c, float k, float r, float tx, float tz, float spin, float alpha, float width)
    {
        const int STEPS = 72;
        var last = Vector2.Zero;
        // Includes step 72, which repeats the angle of step 0 and closes the circle. The diamond
        // sits on that point and moves with spin.
        for (int i = 0; i <= STEPS; i++)
        {
            float angle = i / (float)STEPS * MathF.Tau + spin;
            var point = Pr(Rot(new(r * MathF.Cos(angle), r * MathF.Sin(angle), 0), 0, tx, tz), c, k);
            // Whole-number division: steps 0 to 11, 36 to 47 and 72 are bright. Segment 72 joins
            // the arc at the start, which gives two arcs of 60 degrees.
            bool isBright = i / 12 % 3 == 0;
            if (i > 0)
                Line(last, point, isBright ? 2.4f * width : width, new(0.55f, 0.90f, 1, isBright ? alpha : 0.55f * alpha));
            last = point;
        }
        Diamond(last, 3 * width, Color.White);
    }

    /// <summary>Rise through a band six units high and fade at its ends.</summary>
    static void Sparkles(Vector2 c, float k, float t)
    {
        for (int i = 0; i < 36; i++)
        {
            // Multiples of an irrational fraction spread the sparks evenly without random numbers,
            // so each one keeps its path from picture to picture.
            float seed = Fraction(0.6180339f * i);
            float twinkle = MathF.Sin(40 * seed + (2.5f * seed + 1.2f) * t);
            // Runs from -3 to 3 and starts again below. Spark 0 has seed 0 and rises 0.15 units a
            // second, so it needs 40 seconds for the band.
            float height = Maths.Repeat(7 * seed + (0.3f * seed + 0.15f) * t, 6) - 3;
            var place = new Vector2(c.X + (Fraction(0.7548776f * i) - 0.5f) * 5.6f * k, c.Y - height * k);
            // The last factor is 1 up to a height of 2, 0.5 at 2.5 and 0 at 3, which hides the
            // jump back to the bottom.
            float alpha = (0.25f + 0.75f * (0.5f + 0.5f * twinkle)) * Maths.Clamp01(3 - MathF.Abs(height));
            Diamond(place, (0.02f * seed + 0.015f) * k, new(0.6f, 0.92f, 1, alpha));
        }
    }

    static float Fraction(float value) => value - MathF.Floor(value);

    /// <summary>
    /// Turns about the y axis first, then x, then z; another order gives another pose.
    /// </summary>
    static Vector3 Rot(Vector3 v, float ay, float ax, float az)
    {
        (float sy, float cy) = MathF.SinCos(ay);
        (float sx, float cx) = MathF.SinCos(ax);
        (float sz, float cz) = MathF.SinCos(az);
        float x = v.X * cy + v.Z * sy, z = v.Z * cy - v.X * sy;
        float y = v.Y * cx - z * sx;
        return new(x * cz - y * sz, x * sz + y * cz, v.Y * sx + z * cx);
    }

    /// <summary>Seen from 7 units in front; larger z is farther away.</summary>
    static Vector2 Pr(Vector3 v, Vector2 c, float k)
    {
        // A point at z = 0 keeps its size, z = 1 shrinks to 0.875 and z = -1 grows to about 1.17.
        // z must stay above -7; the widest ring reaches only -2.62. The screen's y grows
        // downwards, hence the minus below.
        float f = 7 / (v.Z + 7);
        return new(c.X + v.X * k * f, c.Y - v.Y * k * f);
    }

    static void Diamond(Vector2 c, float half, Color color)
    {
        Vector2 left = new(c.X - half, c.Y), right = new(c.X + half, c.Y);
        Tri(new(c.X, c.Y - half), right, left, color);
        Tri(new(c.X, c.Y + half), left, right, color);
    }

    static void Line(Vector2 a, Vector2 b, float width, Color color)
    {
        var way = b - a;
        // Two equal points have no direction, and normalising a zero vector would give NaN
        // corners.
        if (way.LengthSquared() < 0.000001f)
            return;
        var side = Vector2.Normalize(new(-way.Y, way.X)) * (width / 2);
        Tri(a + side, a - side, b - side, color);
        Tri(a + side, b - side, b + side, color);
    }

    static void Tri(Vector2 a, Vector2 b, Vector2 c, Color color)
    {
        // Checked before the three points are written. vs and cs share the index and must grow
        // together.
        if (points + 3 > vs.Length)
        {
            Array.Resize(ref vs, vs.Length * 2);
            Array.Resize(ref cs, cs.Length * 2);
        }
        if (indices + 3 > ts.Length)
            Array.Resize(ref ts, ts.Length * 2);
        foreach (var point in (ReadOnlySpan<Vector2>)[a, b, c])
        {
            vs[points] = new(point, 0);
            cs[points] = color;
            // Each triangle brings its own three points, so points and indices advance in step.
            ts[indices++] = points++;
        }
    }

    static void Show()
    {
        // One mesh serves all pictures and is created again only if it is no longer alive.
        if (!mesh.Alive())
            mesh = new Mesh { Name = "StartGem", IsDynamic = true };

        // What is left of a longer picture collapses into one point.
        Array.Clear(ts, indices, ts.Length - indices);
        mesh.Vertices = vs;
        mesh.Colors = cs;
        mesh.VertexCount = points;
        mesh.SetTriangles(ts);
        Gui.DrawMesh(mesh, null, default);
    }
}
