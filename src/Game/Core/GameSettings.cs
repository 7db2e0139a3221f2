/*
 * Keeps the player's options in memory and in the stored preferences. EnsureLoaded reads them once
 * and applies them; the setters call it first, then limit the new value where it has a range,
 * store it, save, and pass on the change as far as that option needs it. The quality half of the
 * class turns these values into engine settings through Apply, ApplyFps and the Changed event.
 * Reset returns everything to the state before loading, and the static constructor uses it for the
 * first values.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The player's own options. Each is stored at once when it is set, under a key that begins with "zk.".</summary>
static partial class GameSettings
{
    public static readonly string[] MsaaNames = ["Apagado", "2x", "4x"];
    public static readonly string[] QualityNames = ["Baja", "Media", "Alta"];

    /// <summary>
    /// Guards EnsureLoaded, so the preferences are read once until Reset clears it.
    /// </summary>
    static bool isLoaded;
    /// <summary>
    /// Read from outside through properties that load first. Code in this class that uses the
    /// fields directly must have called EnsureLoaded before.
    /// </summary>
    static bool hudMobile, alwaysDay, fps60;
    /// <summary>
    /// Samples chosen by the player: 0, 2 or 4. Below zero there is no choice yet, and Msaa takes
    /// the number that belongs to the quality.
    /// </summary>
    static int msaa;

    /// <summary>Raised when options took effect.</summary>
    public static event Action? Changed;

    // These hold their first values until the options are loaded, which happens early in every run.

    /// <summary>0 low, 1 medium, 2 high.</summary>
    public static int Quality { get; private set; }
    /// <summary>
    /// This and the other automatic properties do not load by themselves: before EnsureLoaded they
    /// give the values from Reset.
    /// </summary>
    public static float MusicVolume { get; private set; }
    public static float SfxVolume { get; private set; }
    public static float TouchScale { get; private set; }
    public static bool ShowNames { get; private set; }
    /// <summary>The names of what lies on the ground.</summary>
    public static bool ShowItemNames { get; private set; }
    public static bool MusicLoop { get; private set; }
    public static bool Sound3D { get; private set; }
    /// <summary>0 leaves the scale of the world to the game.</summary>
    public static float RenderScaleOverride { get; private set; }

    /// <summary>The phone's HUD, otherwise the desktop's.</summary>
    public static bool HudMobile { get { EnsureLoaded(); return hudMobile; } }
    public static bool AlwaysDay { get { EnsureLoaded(); return alwaysDay; } }
    public static bool Fps60 { get { EnsureLoaded(); return fps60; } }

    /// <summary>Set when 60 frames a second cannot be held.</summary>
    public static bool Fps60Fallback { get; set; }

    /// <summary>
    /// The fallback lowers the target to 30 without touching the stored wish for 60.
    /// </summary>
    public static int TargetFps => Fps60 && !Fps60Fallback ? 60 : 30;

    static GameSettings() => Reset();

    public static void EnsureLoaded()
    {
        if (isLoaded)
            return;
        // First of all: what follows reads options too.
        isLoaded = true;

        // The default depends on the device, not on the 2 from Reset: phones start at medium,
        // others at high. Most options below pass their present value as the default instead, so
        // Reset decides it.
        Quality = Preferences.GetInt("zk.quality", Device.IsPhone ? 1 : 2);
        MusicVolume = Preferences.GetFloat("zk.music", MusicVolume);
        SfxVolume = Preferences.GetFloat("zk.sfx", SfxVolume);
        TouchScale = Preferences.GetFloat("zk.touch", TouchScale);
        ShowNames = Stored("zk.names", ShowNames);
        ShowItemNames = Stored("zk.itemnames", ShowItemNames);
        MusicLoop = Stored("zk.musicloop", MusicLoop);
        Sound3D = Stored("zk.sound3d", Sound3D);
        RenderScaleOverride = Preferences.GetFloat("zk.renderscale", RenderScaleOverride);
        hudMobile = Stored("zk.hud", hudMobile);
        msaa = Preferences.GetInt("zk.msaa", msaa);
        alwaysDay = Stored("zk.alwaysday", alwaysDay);
        fps60 = Stored("zk.fps60", !Device.IsPhone);

        Log.Info("[Opciones] Interfaz al iniciar: " + HudName);
        // Comes after all the reads, because the frame rate, the scale and the camera are worked
        // out from the loaded values.
        ApplyFps();
        Apply();
    }

    /// <summary>
    /// Stores the whole page of options in one go, with one Save and one Apply at the end, so
    /// listeners to Changed see the new values together.
    /// </summary>
    public static void Set(int quality, float music, float sfx, float touch, bool names, bool itemNames, bool musicLoop, bool sound3d, float renderScale)
    {
        EnsureLoaded();
        Quality = Store("zk.quality", Math.Clamp(quality, 0, 2));
        MusicVolume = Store("zk.music", Maths.Clamp01(music));
        SfxVolume = Store("zk.sfx", Maths.Clamp01(sfx));
        TouchScale = Store("zk.touch", Math.Clamp(touch, 0.7f, 1.6f));
        ShowNames = Store("zk.names", names);
        ShowItemNames = Store("zk.itemnames", itemNames);
        MusicLoop = Store("zk.musicloop", musicLoop);
        Sound3D = Store("zk.sound3d", sound3d);
        // Zero or less means that the game chooses the scale. Anything else is brought into 0.5 to
        // 1: 0.3 becomes 0.5, and 1.5 becomes 1.
        RenderScaleOverride = Store("zk.renderscale", renderScale <= 0 ? 0 : Math.Clamp(renderScale, 0.5f, 1));
        Preferences.Save();
        Apply();
    }

    public static void SetHudMobile(bool value)
    {
        EnsureLoaded();
        // Compared before the field is overwritten, so that only a real change is logged.
        bool isNew = value != hudMobile;
        hudMobile = Store("zk.hud", value);
        Preferences.Save();
        if (isNew)
            Log.Info("[Opciones] Interfaz -> " + HudName);
    }

    /// <summary>
    /// Does not raise Changed; whoever shows item names has to read ShowItemNames again.
    /// </summary>
    public static void SetItemNames(bool value)
    {
        EnsureLoaded();
        ShowItemNames = Store("zk.itemnames", value);
        Preferences.Save();
    }

    public static void SetAlwaysDay(bool value)
    {
        EnsureLoaded();
        alwaysDay = Store("zk.alwaysday", value);
        Preferences.Save();
        // Raises the event alone, since neither the scale, the camera nor the volumes depend on
        // this option.
        Changed?.Invoke();
    }

    /// <summary>0 off, 1 two samples, 2 four.</summary>
    public static void SetMsaa(int index)
    {
        EnsureLoaded();
        index = Math.Clamp(index, 0, 2);
        // Turns the index into samples: 0, 1, 2 become 0, 2, 4. MsaaIndex goes the other way.
        // Choosing "off" stores 0, which differs from the -1 of no choice.
        msaa = Store("zk.msaa", index * 2);
        Preferences.Save();
        Log.Info($"[MSAA] elegido por el jugador: {MsaaNames[index]} (calidad {QualityNames[Tier]}, FPS medio {RynHitch.AverageFps:0}; "
            + "costo esperado 2x ~5-10 %, 4x ~10-20 % en GPU móvil)");
        Apply();
    }

    public static void SetFps60(bool value)
    {
        EnsureLoaded();
        // Returns before the fallback is cleared, so choosing the same value again does not lift
        // it.
        if (fps60 == value)
            return;
        fps60 = Store("zk.fps60", value);
        // A new choice gives 60 frames another chance. It must precede ApplyFps, which reads
        // TargetFps.
        Fps60Fallback = false;
        Preferences.Save();
        Log.Info($"[Opciones] FPS objetivo -> {TargetFps}");
        ApplyFps();
    }

    /// <summary>The options as they are before any are loaded.</summary>
    public static void Reset()
    {
        isLoaded = false;
        Quality = 2;
        MusicVolume = 0.7f;
        SfxVolume = 0.9f;
        TouchScale = 1;
        ShowNames = ShowItemNames = Sound3D = hudMobile = true;
        MusicLoop = alwaysDay = fps60 = Fps60Fallback = false;
        RenderScaleOverride = 0;
        msaa = -1;
        AutoScale = 1;
        // No valid scale is 0, so the next ApplyResolution sees a difference and hands the scale
        // to the renderer.
        appliedScale = 0;
        // Drops all subscribers; those that live on after a Reset must subscribe again.
        Changed = null;
    }

    static string HudName => hudMobile ? "Móvil" : "PC";

    /// <summary>
    /// Switches are stored as whole numbers, 1 for on and 0 for off; when read, anything but 0
    /// counts as on.
    /// </summary>
    static bool Stored(string key, bool otherwise) => Preferences.GetInt(key, otherwise ? 1 : 0) != 0;

    static int Store(string key, int value)
    {
        Preferences.Set(key, value);
        return value;
    }

    static float Store(string key, float value)
    {
        Preferences.Set(key, value);
        return value;
    }

    /// <summary>
    /// Returns what it was given, as the other overloads do, so a setter can store and assign in
    /// one line.
    /// </summary>
    static bool Store(string key, bool value)
    {
        Preferences.Set(key, value ? 1 : 0);
        return value;
    }
}
