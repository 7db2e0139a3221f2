using System.Numerics;
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What a press on an area has come to in the present event. It is a tap as long as the pointer stays near its beginning,
/// then a drag until the release.
/// </summary>
readonly struct Press
{
    const float LONG_SECONDS = 0.45f;

    // There is one pointer, so there is one press.
    static int held;
    static GuiPoint start;
    static double startedAt;
    static bool hasMoved, wasLong;

    /// <summary>It began now.</summary>
    public bool Began { get; private init; }
    /// <summary>The pointer is still down.</summary>
    public bool IsHeld { get; private init; }
    /// <summary>The pointer is still down and near where it was pressed.</summary>
    public bool IsStill => IsHeld && !hasMoved;
    /// <summary>It ends now, without having moved.</summary>
    public bool IsTap { get; private init; }
    /// <summary>It has now been held still for a while: true once in each press.</summary>
    public bool IsLong { get; private init; }
    /// <summary>It was <see cref="IsLong"/> before.</summary>
    public bool WasLong { get; private init; }
    /// <summary>It ends now, after it has moved.</summary>
    public bool IsDrop { get; private init; }
    /// <summary>How far the pointer dragged in this event, in the present units.</summary>
    public Vector2 Way { get; private init; }
    /// <summary>How far it is from where it was pressed.</summary>
    public Vector2 Total { get; private init; }

    /// <summary>Who asks first gets a press. Up to so many density-independent pixels it counts as still.</summary>
    public static Press On(Rect area, float still = 8, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        int id = Gui.ControlId(file, line);
        var e = Gui.Event;
        var kind = Gui.KindFor(id);
        if (kind == GuiEventKind.Press && e.Button == 0 && area.Contains(e.Position))
        {
            (held, Gui.HotControl) = (id, id);
            (start, startedAt, hasMoved, wasLong) = (e.RawPosition, Clock.Unscaled, false, false);
            e.Use();
            return new() { Began = true, IsHeld = true };
        }
        if (held != id || Gui.HotControl != id)
            return default;

        var total = e.Position - Gui.FromScreen(start);
        switch (kind)
        {
            case GuiEventKind.Drag:
                e.Use();
                return Drag(total, still);
            case GuiEventKind.Release:
                e.Use();
                (held, Gui.HotControl) = (0, 0);
                return new() { IsTap = !hasMoved, IsDrop = hasMoved, WasLong = wasLong, Total = total };
            default:
                bool isLong = !hasMoved && !wasLong && Clock.Unscaled - startedAt > LONG_SECONDS;
                wasLong |= isLong;
                return new() { IsHeld = true, IsLong = isLong, WasLong = wasLong && !isLong, Total = total };
        }
    }

    /// <summary>The first step beyond what counts as still covers the whole way from the press.</summary>
    static Press Drag(Vector2 total, float still)
    {
        var way = hasMoved ? Gui.Event.Movement : total;
        hasMoved |= (Gui.Event.RawPosition - start).Length() >= still * Ui.ScreenDp;
        return new() { IsHeld = true, WasLong = wasLong, Way = hasMoved ? way : default, Total = total };
    }
}
