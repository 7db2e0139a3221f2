/*
 * Measures how many bytes the current thread allocates between the begin and the end of a
 * component callback, and sums that by component type and pass. RynHitch sets the switch in its
 * update. At the end of its window it asks for the report and then clears the sums.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Counts what each kind of component allocates in its callbacks. Switched off it costs nothing.</summary>
static class RynAlloc
{
    static readonly Dictionary<(string Type, CallbackPass Pass), (long Bytes, int Calls)> acc = [];
    /// <summary>
    /// One mark serves all callbacks: End must follow its own Begin before another one starts.
    /// </summary>
    static long start;

    public static bool On
    {
        get => CallbackHooks.Begin is not null;
        set
        {
            if (value == On)
                return;
            CallbackHooks.Begin = value ? Begin : null;
            CallbackHooks.End = value ? End : null;
        }
    }

    /// <summary>The greediest callbacks, for each frame.</summary>
    public static string Report(int frames, int top)
    {
        frames = Math.Max(frames, 1);
        double total = acc.Values.Sum(cost => cost.Bytes) / 1024.0 / frames;
        var parts = acc.Where(entry => entry.Value.Bytes > 0).OrderByDescending(entry => entry.Value.Bytes).Take(top).Select(entry =>
            $"{entry.Key.Type}.{entry.Key.Pass} {entry.Value.Bytes / 1024.0 / frames:0.0} KB/cuadro ({(double)entry.Value.Calls / frames:0.#}/cuadro)");
        return $"scripts {total:0.0} KB/cuadro: " + string.Join(", ", parts);
    }

    public static void Clear() => acc.Clear();

    static void Begin(string type, CallbackPass pass) => start = GC.GetAllocatedBytesForCurrentThread();

    static void End(string type, CallbackPass pass)
    {
        long bytes = GC.GetAllocatedBytesForCurrentThread() - start;
        // A new key starts at zero; the ref changes the entry in place, without a second lookup.
        ref var cost = ref CollectionsMarshal.GetValueRefOrAddDefault(acc, (type, pass), out _);
        cost.Bytes += bytes;
        cost.Calls++;
    }
}
