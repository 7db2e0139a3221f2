namespace Orvane;

/// <summary>Groups of windows that the player stacks: the one in which a window was opened or pressed last lies in front.</summary>
sealed class WindowStack(GameWindow[][] groups)
{
    // Back to front. Groups that nobody has touched yet keep the order in which they were given.
    readonly GameWindow[][] order = [.. groups];

    /// <summary>One GUI event.</summary>
    public void Run()
    {
        Sort();
        foreach (var group in order)
        {
            foreach (var window in group)
                window.Run();
        }
    }

    void Sort()
    {
        for (int i = 1; i < order.Length; i++)
        {
            var group = order[i];
            int raised = RaisedAt(group), place = i;
            for (; place > 0 && RaisedAt(order[place - 1]) > raised; place--)
                order[place] = order[place - 1];
            order[place] = group;
        }
    }

    static int RaisedAt(GameWindow[] group)
    {
        int last = 0;
        foreach (var window in group)
            last = Math.Max(last, window.RaisedAt);
        return last;
    }
}
