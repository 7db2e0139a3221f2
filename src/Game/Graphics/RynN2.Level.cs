using Orvane.Engine;

namespace Orvane;

// Which level the player has chosen, and which one is shown.
partial class RynN2
{
    const int AUTOMATIC = -1;

    public static readonly string[] LevelNames = ["Apagado", "Media", "Alta"];

    static int userLevel = AUTOMATIC;
    static bool isRead;

    /// <summary>0 to 2, or -1 to leave it to the game.</summary>
    public static int UserLevel
    {
        get
        {
            if (!isRead)
                (isRead, userLevel) = (true, Math.Clamp(Preferences.GetInt("zk.n2", AUTOMATIC), AUTOMATIC, 2));
            return userLevel;
        }
    }

    /// <summary>The level in effect.</summary>
    public static int Level => 0;

    public static void SetUserLevel(int level)
    {
        level = Math.Clamp(level, AUTOMATIC, 2);
        if (level == UserLevel)
            return;
        Log.Info($"[Opciones] Remaster {userLevel} -> {level} (elegido por el jugador)");
        userLevel = level;
        Preferences.Set("zk.n2", level);
        Preferences.Save();
    }

    static void ResetLevel() => (userLevel, isRead) = (AUTOMATIC, false);
}
