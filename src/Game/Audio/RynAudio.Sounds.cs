using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class RynAudio
{
    /// <summary>Sounds farther from the hero are not heard.</summary>
    const float HEAR_RANGE = 1500;

    /// <summary>How far to one side a sound from there goes.</summary>
    const float WIDEST_PAN = 0.6f;

    /// <summary>Plays a sound of <see cref="RynSoundTable"/> once. Without a position it is everywhere.</summary>
    public static void Play(int sound, Vector3? position = null, float volume = 1)
    {
        if (RynSoundTable.Files.TryGetValue(sound, out string? path))
            PlayFile(path, position, volume);
    }

    /// <summary>The same for a path below the assets folder, without its ending.</summary>
    public static void PlayFile(string path, Vector3? position = null, float volume = 1)
    {
        var audio = Ensure();
        float pan = 0;
        if (GameSettings.SfxVolume > 0 && (position is not { } place || !GameSettings.Sound3D || IsHeard(place, ref volume, out pan)))
            _ = audio.FireWhenLoaded(path, volume, pan);
    }

    public static void Click() => Play(RynSoundTable.CLICK01);

    /// <summary>How many seconds the loop of this sound is into its clip; -1 when it does not play.</summary>
    public static float AmbientTime(int sound) =>
        Instance?.ambient.GetValueOrDefault(sound) is { IsPlaying: true } loop ? (float)loop.Time : -1;

    /// <summary>At the start of a GUI pass; tells whether the event is a press.</summary>
    public static bool GuiBegin() => Gui.Event.Kind == GuiEventKind.Press;

    /// <summary>At its end: clicks when a control took the press.</summary>
    public static void GuiEnd(bool wasDown)
    {
        if (wasDown && Gui.Event.Kind == GuiEventKind.Used)
            Click();
    }

    /// <summary>What the way from a place to the hero's ears does to a sound; height does not count.</summary>
    static bool IsHeard(Vector3 place, ref float volume, out float pan)
    {
        pan = 0;
        var camera = Camera.Main;
        var ears = Hero.Figure?.Owner.Position ?? camera?.Owner.Position ?? place;
        float x = place.X - ears.X, z = place.Z - ears.Z, distance = MathF.Sqrt(x * x + z * z);
        if (distance > HEAR_RANGE)
            return false;
        volume *= 1 - distance / HEAR_RANGE;
        if (distance > 1 && camera is not null)
        {
            var right = camera.Owner.Right;
            pan = Math.Clamp((x * right.X + z * right.Z) / distance * WIDEST_PAN, -1, 1);
        }
        return true;
    }

    async Task FireWhenLoaded(string path, float volume, float pan)
    {
        if (await LoadClip(path) is { } clip)
            Fire(clip, volume, pan);
    }

    /// <summary>When all voices are busy, the one that is furthest into its clip gives way.</summary>
    void Fire(AudioClip clip, float volume, float pan)
    {
        var chosen = pool[0];
        foreach (var source in pool)
        {
            if (!source.IsPlaying)
            {
                chosen = source;
                break;
            }
            if (source.Time > chosen.Time)
                chosen = source;
        }
        chosen.Clip = clip;
        chosen.Volume = GameSettings.SfxVolume * volume;
        chosen.Pan = pan;
        chosen.Play();
    }
}
