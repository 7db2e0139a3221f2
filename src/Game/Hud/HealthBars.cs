using Orvane.Engine;

namespace Orvane;

/// <summary>Health bars above figures and of the target.</summary>
static partial class HealthBars
{
    const float FULL = 250;
    const byte UNKNOWN = 255;
    const int MANY = 600;
    const string SWITCH = "zk.hpbars";

    /// <summary>What the server told last: parts of full health and shield, -1 for unknown, and when, in unscaled time.</summary>
    public readonly record struct Bars(float Health, float Shield, double Since);

    static readonly Dictionary<int, Bars> told = [];

    /// <summary>The bars in the world are shown; that of the target always is.</summary>
    public static bool On => Preferences.GetInt(SWITCH, 1) == 1;

    public static void Toggle()
    {
        Preferences.Set(SWITCH, On ? 0 : 1);
        Preferences.Save();
        Status.Show(On ? "Barras de vida: SI (jugadores y monstruos)." : "Barras de vida: NO.");
    }

    /// <summary>Null for somebody who was not hit yet.</summary>
    public static Bars? Find(int id) => told.TryGetValue(id & 0x7FFF, out var status) ? status : null;

    /// <summary>The part of full health, -1 for unknown.</summary>
    public static float Health(int id) => Find(id)?.Health ?? -1;

    /// <summary>The bytes count up to 250; 255 is not known.</summary>
    public static void OnStatus(ushort id, byte health, byte shield)
    {
        told[id & 0x7FFF] = new(Part(health), Part(shield), Clock.Unscaled);
        if (told.Count > MANY)
            ForgetAbsent();

        static float Part(byte value) => value == UNKNOWN ? -1 : value / FULL;
    }

    public static void OnKilled(ushort id)
    {
        if (Find(id) is { } status)
            told[id & 0x7FFF] = status with { Health = 0 };
    }

    /// <summary>Somebody new has this id.</summary>
    public static void Forget(ushort id) => told.Remove(id & 0x7FFF);

    public static void Reset() => told.Clear();

    static void ForgetAbsent()
    {
        foreach (int id in told.Keys)
        {
            if (Figures.Find((ushort)id) is null)
                told.Remove(id);
        }
    }
}
