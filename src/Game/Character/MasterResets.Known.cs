namespace Orvane;

// Who was reborn as a master how often, as far as the server has told.
partial class MasterResets
{
    /// <summary>By name. The server may tell it only once, so it outlasts their leaving.</summary>
    public static Dictionary<string, int> Known { get; } = [];

    /// <summary>A count below 1 forgets the name.</summary>
    public static void Know(string name, int count)
    {
        if (name.Length == 0)
            return;
        if (count < 1)
        {
            Known.Remove(name);
            return;
        }
        Known[name] = count;
        if (Figures.FindPlayer(name) is { } figure)
            FigureLooks.Show(figure);
    }

    /// <summary>Somebody has just been reborn.</summary>
    public static void Celebrate(string name, int count)
    {
        Effect.Show(new MasterCelebration(name, count));
        RynAudio.Play(RynSoundTable.LEVEL_UP);
    }

    static void ResetKnown() => Known.Clear();
    static void ForgetHeroKnown() => Known.Clear();
}
