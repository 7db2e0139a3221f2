using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class WinDrag
{
    static readonly Dictionary<string, Vector2> off = [];
    static readonly Dictionary<string, float> userScale = [];
    static readonly Dictionary<string, Matrix4x4> placeM = [];
    static readonly Dictionary<string, (Rect Screen, int Frame)> seen = [];

    /// <summary>The window's offset from its default place, in its own units.</summary>
    public static Vector2 Get(string id)
    {
        if (!off.TryGetValue(id, out var offset))
        {
            offset = new(Preferences.GetFloat($"win.{id}.x"), Preferences.GetFloat($"win.{id}.y"));
            off.Add(id, offset);
        }
        return offset;
    }

    /// <summary>Places the window for this event, inside a screen of this size in its own units, and gives its offset.</summary>
    public static Vector2 Place(string id, Rect def, float sw, float sh)
    {
        placeM[id] = Gui.Matrix;
        var wanted = Get(id);

        // A window larger than the screen must always span it.
        float x = Maths.Clamp(def.X + wanted.X, MathF.Min(0, sw - def.Width), MathF.Max(0, sw - def.Width));
        float y = Maths.Clamp(def.Y + wanted.Y, MathF.Min(0, sh - def.Height), MathF.Max(0, sh - def.Height));

        // Not stored: on a larger screen the window finds its old place again.
        var offset = new Vector2(x - def.X, y - def.Y);
        if (Vector2.DistanceSquared(offset, wanted) >= 1e-10f)
            off[id] = offset;
        else
            offset = wanted;

        var placed = new Rect(x, y, def.Width, def.Height);
        if (!NoBlock.Contains(id))
        {
            Register(placed);
            Layer(id, placed);
        }
        seen[id] = (ToScreen(placed), Clock.Frame);
        return offset;
    }

    /// <summary>Places the window and gives the rectangle to draw it in.</summary>
    public static Rect Apply(string id, Rect def, float sw, float sh)
    {
        var offset = Place(id, def, sw, sh);
        return def.Moved(offset.X, offset.Y);
    }

    public static void Save(string id)
    {
        var offset = Get(id);
        Preferences.Set($"win.{id}.x", offset.X);
        Preferences.Set($"win.{id}.y", offset.Y);
        Preferences.Save();
    }

    /// <summary>Puts the window back to its default place.</summary>
    public static void Reset(string id)
    {
        off[id] = Vector2.Zero;
        Save(id);
    }

    /// <summary>How far content at this height must move down to stay 3 dp below the screen's top.</summary>
    public static float Pin(float yLocal)
    {
        float scaleY = Gui.Matrix.M22;
        float missing = 3 * Dp - (Gui.Matrix.M42 + scaleY * yLocal);
        return missing > 0 ? missing / (MathF.Abs(scaleY) <= 0.01f ? 1 : MathF.Abs(scaleY)) : 0;
    }

    /// <summary>Where the window was on the screen within the last 4 frames, else an empty rectangle.</summary>
    public static Rect Seen(string id) =>
        seen.TryGetValue(id, out var entry) && Clock.Frame - entry.Frame <= 4 ? entry.Screen : default;

    /// <summary>The user's scale of a window within the limits that it allows.</summary>
    public static float Scale(string id, float min, float max)
    {
        if (!userScale.TryGetValue(id, out float scale))
            userScale.Add(id, scale = Preferences.GetFloat($"win.{id}.scale", 1));
        return Maths.Clamp(scale, min, max);
    }

    public static void SetScale(string id, float v, bool save, float min, float max)
    {
        v = Maths.Clamp(v, min, max);
        userScale[id] = v;
        if (!save)
            return;
        Preferences.Set($"win.{id}.scale", v);
        Preferences.Save();
    }
}
