namespace Orvane;

/// <summary>Hunts on the player's behalf.</summary>
static partial class RynHelper
{
    /// <summary>What the server acknowledged.</summary>
    public enum AckKind { Basic, Skill, Area }

    public static bool Running { get; private set; }
    /// <summary>What the dark raven does when its owner fights.</summary>
    public static int RavenMode { get; private set; }

    public static void OnRavenMode(int mode) => RavenMode = mode;

    public static void Reset()
    {
        Running = OfflineRequested = false;
        RavenMode = 0;
    }
}
