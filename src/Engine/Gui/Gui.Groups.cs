using System.Numerics;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>What a group changes, to be put back at its end.</summary>
    sealed class Group
    {
        internal readonly GuiClip Clip = new();
        internal Matrix4x4 MatrixBefore;
    }

    static readonly List<Group> groups = [new()];
    static int depth;

    /// <summary>The matrix in two dimensions: from the caller's units to pixels.</summary>
    static Matrix3x2 toPixels = Matrix3x2.Identity;

    static GuiClip Clip => groups[depth].Clip;

    /// <summary>
    /// From the caller's units to pixels, for row vectors. The origins of groups are part of it: what is put before it,
    /// as in <c>scale * Gui.Matrix</c>, works in the units of the present group.
    /// </summary>
    public static Matrix4x4 Matrix
    {
        get;
        set
        {
            field = value;
            toPixels = new(value.M11, value.M12, value.M21, value.M22, value.M41, value.M42);
        }
    } = Matrix4x4.Identity;

    /// <summary>Sets the matrix so that the caller draws in units that are this much larger, from this point on.</summary>
    public static void SetScale(float scale, GuiPoint origin = default) =>
        Matrix = Matrix4x4.CreateScale(scale, scale, 1) * Matrix4x4.CreateTranslation(origin.X, origin.Y, 0);

    /// <summary>Turns what follows about a point of the current units.</summary>
    public static void Turn(float degrees, GuiPoint about) =>
        Matrix = Matrix4x4.CreateRotationZ(degrees * Maths.DegreesToRadians, new Vector3(about.X, about.Y, 0)) * Matrix;

    /// <summary>Moves the origin to the rectangle's corner and cuts everything at its edges, until <see cref="EndGroup"/>.</summary>
    public static void BeginGroup(Rect area)
    {
        if (depth + 1 == groups.Count)
            groups.Add(new());
        var group = groups[depth + 1];
        group.Clip.SetWithin(Clip, area, toPixels);
        group.MatrixBefore = Matrix;
        depth++;
        Matrix = Matrix4x4.CreateTranslation(area.X, area.Y, 0) * Matrix;
    }

    /// <summary>The matrix is again what it was when the group began.</summary>
    public static void EndGroup()
    {
        if (depth == 0)
            throw new InvalidOperationException("A group ends that never began.");
        Matrix = groups[depth--].MatrixBefore;
    }

    /// <summary>From pixels to the units of the current matrix and group.</summary>
    public static GuiPoint FromScreen(GuiPoint pixels)
    {
        var place = MovementFromScreen(new(pixels.X - toPixels.M31, pixels.Y - toPixels.M32));
        return new(place.X, place.Y);
    }

    /// <summary>From the current units to pixels.</summary>
    public static GuiPoint ToScreen(GuiPoint point)
    {
        var place = Vector2.Transform(point.ToVector(), toPixels);
        return new(place.X, place.Y);
    }

    internal static Vector2 MovementFromScreen(Vector2 pixels)
    {
        float size = toPixels.M11 * toPixels.M22 - toPixels.M12 * toPixels.M21;
        return size == 0 ? default : new Vector2(
            pixels.X * toPixels.M22 - pixels.Y * toPixels.M21, pixels.Y * toPixels.M11 - pixels.X * toPixels.M12) / size;
    }

    static void LeaveGroups()
    {
        depth = 0;
        Clip.SetScreen();
    }
}
