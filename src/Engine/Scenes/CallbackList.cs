using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>The components of one pass in their order. Who joins during a pass takes part from the next one on.</summary>
sealed class CallbackList(Comparison<Component> order)
{
    readonly List<Component> sorted = [];
    readonly List<Component> joining = [];
    bool someLeft, orderChanged;

    internal void Add(Component component) => joining.Add(component);

    /// <summary>Destroyed components leave before the next pass.</summary>
    internal void SomeLeft() => someLeft = true;

    internal void OrderChanged() => orderChanged = true;

    /// <summary>The components as they stand now. The span holds until the next call.</summary>
    internal ReadOnlySpan<Component> Begin()
    {
        if (someLeft)
        {
            sorted.RemoveAll(static component => component.IsDestroyed);
            joining.RemoveAll(static component => component.IsDestroyed);
            someLeft = false;
        }
        if (orderChanged)
        {
            sorted.Sort(order);
            orderChanged = false;
        }
        if (joining.Count > 0)
            LetJoin();
        return CollectionsMarshal.AsSpan(sorted);
    }

    internal void Clear()
    {
        sorted.Clear();
        joining.Clear();
    }

    /// <summary>Merges from the back: a few newcomers among thousands cost no sorting of them all.</summary>
    void LetJoin()
    {
        joining.Sort(order);
        int old = sorted.Count - 1, fresh = joining.Count - 1;
        sorted.AddRange(joining);
        for (int to = sorted.Count - 1; fresh >= 0; to--)
            sorted[to] = old >= 0 && order(sorted[old], joining[fresh]) > 0 ? sorted[old--] : joining[fresh--];
        joining.Clear();
    }
}
