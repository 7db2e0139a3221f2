using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Music, ambience and sounds.</summary>
static partial class RynAudio
{
    public static void Play(int sound, Vector3? position = null, float volume = 1) { }

    /// <summary>The sound of an item that was picked up or bought.</summary>
    public static void ItemPicked(int group, int number) { }

    /// <summary>Takes the volumes over from the options.</summary>
    public static void ApplyVolumes() { }

    /// <summary>At the start of a GUI pass; tells whether the event is a press.</summary>
    public static bool GuiBegin() => Gui.Event.Kind == GuiEventKind.Press;

    /// <summary>At its end: clicks when a control took the press.</summary>
    public static void GuiEnd(bool wasDown) { }
}
