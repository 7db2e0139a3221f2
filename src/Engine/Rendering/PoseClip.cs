using System.Numerics;

namespace Orvane.Engine;

/// <summary>The frames of an animation: for each frame the local position and rotation of every bone, by the clip's own bone numbers.</summary>
public sealed class PoseClip
{
    // The widest vector that any processor has, in floats.
    const int LANES = 16;

    readonly Dictionary<BoneTree, ClipMap> maps = [];
    float[][]? lanes;

    public PoseClip(string?[] boneNames, Vector3[][] positions, Quaternion[][] rotations)
    {
        BoneNames = boneNames;
        Positions = positions;
        Rotations = rotations;
    }

    /// <summary>Null for numbers that the clip doesn't use.</summary>
    public string?[] BoneNames { get; }
    public Vector3[][] Positions { get; }
    public Quaternion[][] Rotations { get; }
    public int FrameCount => Positions.Length;

    /// <summary>How many numbers each of the seven rows of a frame in <see cref="Lanes"/> takes: whole vectors for all bones.</summary>
    internal int RowLength => (BoneNames.Length + LANES - 1) / LANES * LANES;

    /// <summary>For each frame seven rows, one number a bone: x, y, z of the positions, then x, y, z, w of the rotations.</summary>
    internal float[][] Lanes => lanes ??= MakeLanes();

    internal ClipMap MapTo(BoneTree tree)
    {
        if (!maps.TryGetValue(tree, out var map))
            maps.Add(tree, map = new(this, tree));
        return map;
    }

    float[][] MakeLanes()
    {
        int row = RowLength;
        var all = new float[FrameCount][];
        for (int frame = 0; frame < FrameCount; frame++)
        {
            var numbers = all[frame] = new float[row * 7];
            numbers.AsSpan(row * 6).Fill(1);
            for (int bone = 0; bone < BoneNames.Length; bone++)
            {
                // All zeros are no rotation, and would divide by nothing.
                var (place, turn) = (Positions[frame][bone], Rotations[frame][bone]);
                if (turn == default)
                    turn = Quaternion.Identity;
                for (int i = 0; i < 3; i++)
                    numbers[row * i + bone] = place[i];
                for (int i = 0; i < 4; i++)
                    numbers[row * (i + 3) + bone] = turn[i];
            }
        }
        return all;
    }
}

/// <summary>Which bone of a clip moves which bone of a tree.</summary>
sealed class ClipMap
{
    internal ClipMap(PoseClip clip, BoneTree tree)
    {
        var numbers = new Dictionary<string, int>();
        for (int i = 0; i < clip.BoneNames.Length; i++)
        {
            if (clip.BoneNames[i] is { } name)
                numbers[name] = i;
        }
        ClipBones = Array.ConvertAll(tree.Names, name => numbers.GetValueOrDefault(name, -1));
        MovesAll = !ClipBones.Contains(-1);

        for (int bone = 0; bone < ClipBones.Length; bone++)
        {
            if (tree.Parents[bone] < 0 && ClipBones[bone] is >= 0 and var number)
                Roam = MathF.Max(Roam, clip.Positions.Select(places => places[number].Length()).DefaultIfEmpty().Max());
        }
    }

    /// <summary>How far from the model's root the clip takes the bones that hang directly on it.</summary>
    internal float Roam { get; }

    /// <summary>For each bone of the tree its number in the clip; -1 when the clip doesn't move it.</summary>
    internal int[] ClipBones { get; }

    internal bool MovesAll { get; }

    /// <summary>Whether this one moves whatever another one for the same tree moves.</summary>
    internal bool MovesAllOf(ClipMap other)
    {
        for (int i = 0; i < ClipBones.Length; i++)
        {
            if (ClipBones[i] < 0 && other.ClipBones[i] >= 0)
                return false;
        }
        return true;
    }
}
