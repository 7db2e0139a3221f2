using System.Numerics;

namespace Orvane.Engine;

/// <summary>The bones of a model: names, parents and bind places. All copies of the model share it.</summary>
public sealed class Skeleton
{
    readonly Dictionary<string, int> indexByName = [];

    /// <summary>A parent of -1 is the model's root. A later bone with the same name is the one that the name finds.</summary>
    public Skeleton(string[] names, int[] parents, Vector3[] positions, Quaternion[] rotations)
    {
        Names = names;
        Parents = parents;
        BindPositions = positions;
        BindRotations = rotations;
        for (int i = 0; i < names.Length; i++)
            indexByName[names[i]] = i;
    }

    public string[] Names { get; }
    public int[] Parents { get; }
    public Vector3[] BindPositions { get; }
    public Quaternion[] BindRotations { get; }
    public int Count => Names.Length;

    /// <summary>-1 when no bone has the name.</summary>
    public int IndexOf(string name) => indexByName.GetValueOrDefault(name, -1);
}
