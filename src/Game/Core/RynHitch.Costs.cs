/*
 * Gathers what expensive steps report through Note, by category, once for the running frame and
 * once for the summary window. RynHitch describes a frame that took too long from the first list
 * and empties it on each update. The second feeds LoadsSoFar and is emptied when the window ends.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Orvane;

partial class RynHitch
{
    // In the order of their first note.
    static readonly List<Cost> frameCosts = [], windowCosts = [];

    struct Cost
    {
        public string Category;
        public int Count;
        public double Milliseconds, Worst;
        public string? First, WorstWhat;
    }

    /// <summary>Reports what an expensive step cost. Categories are short and Spanish: "mapa", "red", "tex" ...</summary>
    public static void Note(string category, string? what, double milliseconds)
    {
        AddTo(frameCosts, category, what, milliseconds);
        AddTo(windowCosts, category, what, milliseconds);
    }

    /// <summary>The five dearest categories since the last summary.</summary>
    public static string LoadsSoFar()
    {
        // Equal sums keep the order of their first note, as the sort is stable. Named notes of 10,
        // 40 and 5 ms under "tex" give "tex x3 55 ms", followed by the name and the 40 ms of the
        // worst.
        var parts = windowCosts.OrderByDescending(cost => cost.Milliseconds).Take(5).Select(cost =>
            Describe(cost) + (cost is { Worst: >= 30, WorstWhat: not null } ? $" (peor {cost.WorstWhat} {cost.Worst:0} ms)" : ""));
        string text = string.Join(", ", parts);
        return text.Length > 0 ? text : "nada";
    }

    static void AddTo(List<Cost> costs, string category, string? what, double milliseconds)
    {
        int at = 0;
        while (at < costs.Count && costs[at].Category != category)
            at++;
        if (at == costs.Count)
            costs.Add(new() { Category = category });

        // Taken only after a possible Add, which may move the list's storage and leave the ref
        // pointing at the old one.
        ref var cost = ref CollectionsMarshal.AsSpan(costs)[at];
        cost.Count++;
        cost.Milliseconds += milliseconds;
        cost.First ??= what;
        // On a tie the earlier name stays; a note of 0 ms sets no worst.
        if (milliseconds > cost.Worst)
        {
            cost.Worst = milliseconds;
            cost.WorstWhat = what;
        }
    }

    static string DescribeFrame(int collections)
    {
        var text = new StringBuilder();
        foreach (var cost in frameCosts)
        {
            text.Append(text.Length > 0 ? ", " : "").Append(Describe(cost));
            if (cost.First is not null)
                text.Append(" (").Append(cost.First).Append(cost.Count > 1 ? "...)" : ")");
        }
        if (collections > 0)
            text.Append(text.Length > 0 ? ", " : "").Append("GC x").Append(collections);
        return text.Length > 0 ? text.ToString() : "sin carga registrada (¿GPU/pipeline o sistema?)";
    }

    /// <summary>
    /// A single note under 1 ms shows its category alone.
    /// </summary>
    static string Describe(in Cost cost) =>
        cost.Category + (cost.Count > 1 ? $" x{cost.Count}" : "") + (cost.Milliseconds >= 1 ? $" {cost.Milliseconds:0} ms" : "");
}
