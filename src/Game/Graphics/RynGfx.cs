using Orvane.Engine;

namespace Orvane;

/// <summary>The graphics tiers: finer ground and post-processing.</summary>
static partial class RynGfx
{
    /// <summary>A frame rate forced for tests of the tiers; 0 without.</summary>
    public static float FpsOverride { get; private set; }

    static bool isUserOn = true, isUserRead;

    /// <summary>The player's switch for the finer graphics.</summary>
    public static bool UserOn
    {
        get
        {
            if (!isUserRead)
                (isUserRead, isUserOn) = (true, Preferences.GetInt("zk.gfx", 1) != 0);
            return isUserOn;
        }
    }

    /// <summary>They are at work on this map.</summary>
    public static bool ActiveHere => false;

    public static void SetUserOn(bool on)
    {
        if (on == UserOn)
            return;
        isUserOn = on;
        Preferences.Set("zk.gfx", on ? 1 : 0);
        Preferences.Save();
    }

    static void ResetUserOn() => (isUserOn, isUserRead) = (true, false);
}
