/*
 * Turns a model, or a clip of poses, into UTF-8 text made of sections that close with "end". Model
 * and Clip both begin with the same node list and then write skeleton frames; Model adds its
 * triangles. Bones are named by their index in the skeleton, so node lines, frames and corners
 * have to agree on it. Number puts the space before each value, which is why a line's first field
 * is appended without one.
 */
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Orvane.Practice;

/// <summary>Writes models and clips as text. Fields are divided by exactly one space.</summary>
static class ModelFile
{
    /// <summary>
    /// The skeleton section holds one frame, the rest pose at time 0.
    /// </summary>
    public static byte[] Model(Model model)
    {
        var text = new StringBuilder();
        Nodes(text, model.Skeleton);
        text.Append("skeleton\n");
        Frame(text, model.Skeleton, 0, Pose.Rest);
        text.Append("end\ntriangles\n");
        foreach (var (texture, corners) in model.Meshes)
        {
            for (int i = 0; i < corners.Count; i++)
            {
                // The texture name goes before each triangle, thus before corners 0, 3, 6 and so
                // on; the corner count must be a multiple of three.
                if (i % 3 == 0)
                    text.Append(texture).Append('\n');
                Corner(text, corners[i]);
            }
        }
        text.Append("end\n");
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    /// <summary>
    /// The time of a frame is its index in the list.
    /// </summary>
    public static byte[] Clip(Skeleton skeleton, IReadOnlyList<Pose> frames)
    {
        var text = new StringBuilder();
        Nodes(text, skeleton);
        text.Append("skeleton\n");
        for (int i = 0; i < frames.Count; i++)
            Frame(text, skeleton, i, frames[i]);
        text.Append("end\n");
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    static void Nodes(StringBuilder text, Skeleton skeleton)
    {
        text.Append("version 1\nnodes\n");
        for (int i = 0; i < skeleton.Bones.Count; i++)
        {
            // A nameless bone gets no line but keeps its index: if bone 1 has no name, the lines
            // are 0 and 2, and parents and corners still point to the right bones. Frame must skip
            // the same ones.
            if (skeleton.Bones[i].Name.Length > 0)
                text.Append(CultureInfo.InvariantCulture, $"{i} \"{skeleton.Bones[i].Name}\" {skeleton.Bones[i].Parent}\n");
        }
        text.Append("end\n");
    }

    static void Frame(StringBuilder text, Skeleton skeleton, int time, Pose pose)
    {
        text.Append(CultureInfo.InvariantCulture, $"time {time}\n");
        for (int i = 0; i < skeleton.Bones.Count; i++)
        {
            if (skeleton.Bones[i].Name.Length == 0)
                continue;
            var (turn, shift) = pose[skeleton.Bones[i].Name];
            var local = skeleton.Local(i, turn, shift);
            text.Append(i);
            Numbers(text, local.Place, 3);
            Numbers(text, Turns.Angles(local.Turn), 4);
            text.Append('\n');
        }
    }

    static void Corner(StringBuilder text, Corner corner)
    {
        text.Append(corner.Bone);
        Numbers(text, corner.Place, 2);
        Numbers(text, corner.Normal, 2);
        Number(text, corner.Uv.X, 4);
        Number(text, corner.Uv.Y, 4);
        text.Append('\n');
    }

    static void Numbers(StringBuilder text, Vector3 values, int digits)
    {
        Number(text, values.X, digits);
        Number(text, values.Y, digits);
        Number(text, values.Z, digits);
    }

    /// <summary>
    /// Rounds as a double, since a widened float carries extra digits: 0.1f is written as 0.1, not
    /// 0.10000000149. The invariant culture keeps the decimal point a point.
    /// </summary>
    static void Number(StringBuilder text, float value, int digits)
    {
        // Adding zero turns -0 into 0.
        double rounded = Math.Round((double)value, digits) + 0.0;
        text.Append(' ').Append(CultureInfo.InvariantCulture, $"{rounded}");
    }
}
