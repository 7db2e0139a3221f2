using Orvane.Engine;

namespace Orvane;

partial class RynEffects
{
    /// <summary>How often players in view have been reborn as masters, by name.</summary>
    public static Dictionary<string, int> MasterResets { get; } = [];

    /// <summary>A count below 1 forgets the name.</summary>
    public static void SetMasterReset(string name, int count)
    {
        if (name.Length == 0)
            return;
        if (count < 1)
            MasterResets.Remove(name);
        else
            MasterResets[name] = count;
    }

    /// <summary>The colour of the aura that belongs to this count.</summary>
    public static Color MasterResetColor(int count) => new(1, 0.85f, 0.4f);

    /// <summary>Somebody has just been reborn.</summary>
    public static void MasterResetCelebration(string name, int count) { }

    static void ResetMasterResets() => MasterResets.Clear();
}
