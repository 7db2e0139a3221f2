using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What shows who a figure is, whatever it wears: a master, an invader. Each entry looks at the figure and shows its effect, if it has
/// one and it is not there yet.
/// </summary>
static class FigureLooks
{
    static readonly Action<GameEntity>[] all =
    [
        MasterAura.Light,
        InvaderAura.Light,
    ];

    /// <summary>For whoever comes into view, or has just become something else.</summary>
    public static void Show(GameEntity figure)
    {
        foreach (var entry in all)
            Effects.Guard(entry, show => { show(figure); return true; });
    }
}
