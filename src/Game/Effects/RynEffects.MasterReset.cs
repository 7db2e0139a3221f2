using Orvane.Engine;

namespace Orvane;

partial class RynEffects
{
    /// <summary>How often players have been reborn as masters, by name. The server may tell it only once, so it outlasts their leaving.</summary>
    public static Dictionary<string, int> MasterResets { get; } = [];

    /// <summary>A count below 1 forgets the name.</summary>
    public static void SetMasterReset(string name, int count)
    {
        if (name.Length == 0)
            return;
        if (count < 1)
        {
            MasterResets.Remove(name);
            return;
        }
        MasterResets[name] = count;
        if (Figures.FindPlayer(name) is { } figure)
            FigureLooks.Show(figure);
    }

    /// <summary>The colour of the aura that belongs to this count.</summary>
    public static Color MasterResetColor(int count) => MasterRank.Of(count).First;

    /// <summary>Somebody has just been reborn.</summary>
    public static void MasterResetCelebration(string name, int count)
    {
        EnsureRunner();
        Effect.Show(new MasterCelebration(name, count));
        RynAudio.Play(RynSoundTable.LEVEL_UP);
    }

    static void ResetMasterResets() => MasterResets.Clear();
    static void ForgetHeroMasterResets() => MasterResets.Clear();
}
