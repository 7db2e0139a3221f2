namespace Orvane.Engine;

/// <summary>The components of one pass in their order. What is added or removed during a pass counts from the next one on.</summary>
sealed class CallbackList
{
    readonly List<(Component Component, int Order)> entries = [];
    Component[] running = [];
    int runningCount;
    bool changed;

    internal void Add(Component component, int order)
    {
        entries.Add((component, order));
        changed = true;
    }

    internal void Remove(Component component)
    {
        int index = entries.FindIndex(entry => entry.Component == component);
        if (index >= 0)
            entries.RemoveAt(index);
        changed = true;
    }

    internal void SortByDepth() => changed = true;

    internal ReadOnlySpan<Component> Begin(bool byDepth = false)
    {
        if (changed)
        {
            changed = false;
            entries.Sort((a, b) =>
            {
                int depth = byDepth ? b.Component.GuiDepth.CompareTo(a.Component.GuiDepth) : 0;
                if (depth != 0)
                    return depth;
                return a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Component.Id.CompareTo(b.Component.Id);
            });
            if (running.Length < entries.Count)
                running = new Component[entries.Count * 2];
            Array.Clear(running);
            for (int i = 0; i < entries.Count; i++)
                running[i] = entries[i].Component;
            runningCount = entries.Count;
        }
        return running.AsSpan(0, runningCount);
    }

    internal void Clear()
    {
        entries.Clear();
        changed = true;
    }
}
