using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Music, ambience and sounds.</summary>
static partial class RynAudio
{
    public static void Play(int sound, Vector3? position = null, float volume = 1) { }

    /// <summary>Jewels ring when they fall.</summary>
    public static bool IsJewel(int group, int number) => (group, number) is (12, 15 or 30 or 31) or (14, 13 or 14 or 16 or 22 or 31);

    /// <summary>The sound of an item that was picked up or bought.</summary>
    public static void ItemPicked(int group, int number) { }

    /// <summary>A creature's sound: 0 idle, 1 attack, 2 death.</summary>
    public static void Monster(int model, int kind, Vector3 position) { }

    /// <summary>A skill of -1 is the plain hit.</summary>
    public static void AttackStart(Vector3 position, RynAppearance appearance, int skill) { }

    public static void HitSound(Vector3 position, bool bow) { }

    /// <summary>Without a position it is the hero's own cry.</summary>
    public static void Pain(Vector3? position, int serverClass, bool dying) { }

    public static void Footstep(int map, int x, int y, bool safeZone) { }

    /// <summary>Takes the volumes over from the options.</summary>
    public static void ApplyVolumes() { }

    /// <summary>At the start of a GUI pass; tells whether the event is a press.</summary>
    public static bool GuiBegin() => Gui.Event.Kind == GuiEventKind.Press;

    /// <summary>At its end: clicks when a control took the press.</summary>
    public static void GuiEnd(bool wasDown) { }
}
