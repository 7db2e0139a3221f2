using System.Numerics;

namespace Orvane.Practice;

/// <summary>A bone: its joint and its axes in the space of the model, which has x to its left, y behind it and z up.</summary>
readonly record struct Bone(string Name, int Parent, Vector3 Joint, Quaternion Axes);

/// <summary>Bones in the order of their numbers; parents come before their children.</summary>
sealed class Skeleton
{
    readonly List<Bone> bones = [];

    public IReadOnlyList<Bone> Bones => bones;

    public int this[string name] => bones.FindIndex(bone => bone.Name == name) is >= 0 and var found ? found : throw new KeyNotFoundException(name);

    /// <summary>Adds a bone and answers its number. Without axes it has those of the model.</summary>
    public int Add(string name, string? parent, Vector3 joint, Quaternion? axes = null)
    {
        bones.Add(new(name, parent == null ? -1 : this[parent], joint, axes ?? Quaternion.Identity));
        return bones.Count - 1;
    }

    /// <summary>Leaves out numbers, so that the next bone gets this one. Files have no line for those between.</summary>
    public void SkipTo(int number)
    {
        while (bones.Count < number)
            bones.Add(new("", -1, default, Quaternion.Identity));
    }

    public void Rename(string bone, string name) => bones[this[bone]] = bones[this[bone]] with { Name = name };

    /// <summary>Gives a bone another place and other axes; what it moves stays where it is.</summary>
    public void Move(int bone, Vector3 joint, Quaternion axes) => bones[bone] = bones[bone] with { Joint = joint, Axes = axes };

    /// <summary>
    /// Place and turn relative to the parent. The turn of the pose is given in the axes of the model, as if every bone stood
    /// straight, so that a pose can be written without knowing the bone's own axes.
    /// </summary>
    public (Vector3 Place, Quaternion Turn) Local(int bone, Quaternion poseTurn, Vector3 poseShift)
    {
        var own = bones[bone];
        var (parentJoint, parentAxes) = own.Parent < 0 ? (Vector3.Zero, Quaternion.Identity) : (bones[own.Parent].Joint, bones[own.Parent].Axes);
        var back = Quaternion.Conjugate(parentAxes);
        return (Vector3.Transform(own.Joint - parentJoint + poseShift, back), back * poseTurn * own.Axes);
    }
}
