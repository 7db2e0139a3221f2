using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Where the player has moved a window and how large he made it. It outlasts the program. A stored zoom is a multiple of the
/// grain when there is one.
/// </summary>
sealed class WindowMemory(string id, float least = 0.6f, float most = 1.6f, string? zoomKey = null, float usualZoom = 1, float step = 0.1f, float grain = 0)
{
    // By their keys, so that windows can share them.
    static readonly Dictionary<string, Vector2> offsets = [];
    static readonly Dictionary<string, float> zooms = [];

    readonly string zoomKey = zoomKey ?? $"win.{id}.scale";

    public static implicit operator WindowMemory(string id) => new(id);

    public string Id => id;

    /// <summary>How much a press on a zoom button changes.</summary>
    public float Step => step;

    /// <summary>The player holds what follows him.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>From the usual place, in the units in which this window stores it.</summary>
    public Vector2 Offset
    {
        get
        {
            if (!offsets.TryGetValue(id, out var offset))
                offsets[id] = offset = new(Preferences.GetFloat($"win.{id}.x"), Preferences.GetFloat($"win.{id}.y"));
            return offset;
        }
        set => offsets[id] = value;
    }

    public float Zoom
    {
        get
        {
            if (!zooms.TryGetValue(zoomKey, out float zoom))
                zooms[zoomKey] = zoom = Preferences.GetFloat(zoomKey, usualZoom);
            return Maths.Clamp(zoom, least, most);
        }
        set => zooms[zoomKey] = Maths.Clamp(grain > 0 ? MathF.Round(value / grain) * grain : value, least, most);
    }

    public void StoreOffset()
    {
        Preferences.Set($"win.{id}.x", Offset.X);
        Preferences.Set($"win.{id}.y", Offset.Y);
        Preferences.Save();
    }

    public void StoreZoom()
    {
        Preferences.Set(zoomKey, Zoom);
        Preferences.Save();
    }

    public static void Reset()
    {
        offsets.Clear();
        zooms.Clear();
    }

    /// <summary>
    /// The place on the screen of something that is no window, in pixels: the player drags it where he likes. A press that
    /// stays where it is counts as a tap.
    /// </summary>
    public Rect Follow(Rect usual, out bool tapped)
    {
        var placed = OnScreen(usual.Moved(Offset.X, Offset.Y));
        Pane.Shield(placed);
        var press = Press.On(placed);
        if (press.Way != Vector2.Zero)
        {
            placed = OnScreen(placed.Moved(press.Way.X, press.Way.Y));
            Offset = new(placed.X - usual.X, placed.Y - usual.Y);
        }
        if (press.IsDrop)
            StoreOffset();
        (tapped, IsHeld) = (press.IsTap, press.IsHeld);
        return placed;
    }

    /// <summary>Pushed back onto the screen; what is larger than it must always span it.</summary>
    public static Rect OnScreen(Rect area)
    {
        float roomX = Screen.Width - area.Width, roomY = Screen.Height - area.Height;
        return area with
        {
            X = Maths.Clamp(area.X, MathF.Min(0, roomX), MathF.Max(0, roomX)),
            Y = Maths.Clamp(area.Y, MathF.Min(0, roomY), MathF.Max(0, roomY)),
        };
    }
}
