namespace Orvane.Engine;

/// <summary>The names and parents of a skeleton's bones. Skeletons that agree in both share one tree, and so can share poses.</summary>
sealed class BoneTree
{
    static readonly Dictionary<int, List<BoneTree>> known = [];

    readonly int[] firstBelow;
    readonly int[] nextBeside;

    BoneTree(string[] names, int[] parents)
    {
        Names = names;
        Parents = (int[])parents.Clone();
        firstBelow = new int[names.Length + 1];
        nextBeside = new int[names.Length];
        Order = new int[names.Length];
        CutLoops();
        Link();
    }

    internal string[] Names { get; }

    /// <summary>-1 is the model's root.</summary>
    internal int[] Parents { get; }

    /// <summary>All bones, each after its parent.</summary>
    internal int[] Order { get; }

    /// <summary>Poses for this tree that nobody uses at the moment.</summary>
    internal Stack<PoseSample> FreeSamples { get; } = [];

    /// <summary>The first bone that hangs on a bone, or on the root (-1); -1 for none.</summary>
    internal int FirstBelow(int bone) => firstBelow[bone + 1];

    /// <summary>The next bone with the same parent; -1 for none.</summary>
    internal int NextBeside(int bone) => nextBeside[bone];

    internal static BoneTree Of(string[] names, int[] parents)
    {
        var hash = new HashCode();
        foreach (string name in names)
            hash.Add(name);
        var tree = new BoneTree(names, parents);

        // Files may be read on worker threads.
        lock (known)
        {
            if (!known.TryGetValue(hash.ToHashCode(), out var candidates))
                known.Add(hash.ToHashCode(), candidates = []);
            if (candidates.Find(other => other.Names.AsSpan().SequenceEqual(names) && other.Parents.AsSpan().SequenceEqual(tree.Parents)) is { } same)
                return same;
            candidates.Add(tree);
            return tree;
        }
    }

    /// <summary>Files can hold parents that don't exist or hang in a circle: such bones hang on the root.</summary>
    void CutLoops()
    {
        for (int i = 0; i < Parents.Length; i++)
        {
            if ((uint)Parents[i] >= Parents.Length)
                Parents[i] = -1;
        }
        for (int i = 0; i < Parents.Length; i++)
        {
            int above = Parents[i];
            for (int steps = 0; above >= 0 && above != i && steps < Parents.Length; steps++)
                above = Parents[above];
            if (above == i)
                Parents[i] = -1;
        }
    }

    void Link()
    {
        Array.Fill(firstBelow, -1);
        // Backwards, so that the first bone ends up first in its row.
        for (int i = Parents.Length - 1; i >= 0; i--)
        {
            nextBeside[i] = firstBelow[Parents[i] + 1];
            firstBelow[Parents[i] + 1] = i;
        }

        int count = 0;
        for (int bone = FirstBelow(-1); bone >= 0; bone = NextBeside(bone))
            Order[count++] = bone;
        for (int i = 0; i < count; i++)
        {
            for (int bone = FirstBelow(Order[i]); bone >= 0; bone = NextBeside(bone))
                Order[count++] = bone;
        }
    }
}
