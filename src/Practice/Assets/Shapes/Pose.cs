using System.Numerics;

namespace Orvane.Practice;

/// <summary>How far bones are turned and moved away from their rest, by name, in the axes of the model.</summary>
sealed class Pose
{
    public static readonly Pose Rest = new();

    readonly Dictionary<string, (Quaternion Turn, Vector3 Shift)> moved = [];

    public (Quaternion Turn, Vector3 Shift) this[string bone] => moved.GetValueOrDefault(bone, (Quaternion.Identity, Vector3.Zero));

    /// <summary>From 0 (the first pose) to 1 (the second).</summary>
    public static Pose Between(Pose from, Pose to, float share)
    {
        var pose = new Pose();
        foreach (string bone in from.moved.Keys.Union(to.moved.Keys))
            pose.moved[bone] = (Quaternion.Slerp(from[bone].Turn, to[bone].Turn, share), Vector3.Lerp(from[bone].Shift, to[bone].Shift, share));
        return pose;
    }

    /// <summary>Degrees about x (positive leans ahead), y and z.</summary>
    public Pose Turn(string bone, float x, float y = 0, float z = 0)
    {
        moved[bone] = (Turns.Degrees(x, y, z), this[bone].Shift);
        return this;
    }

    /// <summary>Moves a bone as another pose does.</summary>
    public Pose Take(string bone, Pose other)
    {
        moved[bone] = other[bone];
        return this;
    }

    public Pose Shift(string bone, float x, float y, float z)
    {
        moved[bone] = (this[bone].Turn, new(x, y, z));
        return this;
    }
}
