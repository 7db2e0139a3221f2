using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

partial class Input
{
    static readonly List<InputEvent> arrived = [], current = [];

    /// <summary>Where each of <see cref="touches"/> is by now: a finger that began in this frame is shown moving in the next.</summary>
    static readonly List<ScreenPoint> latest = [];

    /// <summary>Whether the window has the keyboard, as of this frame.</summary>
    internal static bool HasFocus { get; private set; } = true;

    /// <summary>The events that this frame's GUI pass goes through, in their order of arrival.</summary>
    internal static ReadOnlySpan<InputEvent> Events => CollectionsMarshal.AsSpan(current);

    /// <summary>Joins the events of the next frame, as if a device had sent it.</summary>
    public static void Inject(InputEvent happened)
    {
        if (!Device.IsPhone || !PlayFinger(happened))
            arrived.Add(happened);
    }

    /// <summary>Turns what arrived since the last frame into the state of this one.</summary>
    internal static void BeginFrame()
    {
        current.Clear();
        keys.BeginFrame();
        buttons.BeginFrame();
        MouseMovement = default;
        MouseWheel = 0;
        ForgetLiftedFingers();

        // What would end something that began in this frame waits for the next one, and so does all behind it.
        int taken = 0;
        while (taken < arrived.Count && !EndsWhatBeganNow(arrived[taken]))
            Take(arrived[taken++]);
        arrived.RemoveRange(0, taken);
        MoveFingers();
    }

    internal static void Reset()
    {
        arrived.Clear();
        ReleaseAll();
        BeginFrame();
        current.Clear();
        MousePosition = default;
        HasFocus = true;
        ForgetPlayedFingers();
    }

    static bool EndsWhatBeganNow(in InputEvent happened) => happened.Kind switch
    {
        InputKind.KeyUp => keys.WasPressed((int)happened.Key),
        InputKind.MouseUp => buttons.WasPressed(happened.Id),
        InputKind.TouchUp or InputKind.TouchCancel => PhaseOf(happened.Id) == TouchPhase.Began,
        // A finger that is put down again at once gets a life of its own.
        InputKind.TouchDown => PhaseOf(happened.Id) is TouchPhase.Ended or TouchPhase.Cancelled,
        InputKind.FocusLost => keys.AnyPressed || buttons.AnyPressed || touches.Exists(static touch => touch.Phase == TouchPhase.Began),
        _ => false,
    };

    static void Take(InputEvent happened)
    {
        // A device that sends something exists, whatever the system says about it.
        HasMouse |= happened.Kind is InputKind.MouseDown;
        HasTouchscreen |= happened.Kind is InputKind.TouchDown;
        switch (happened.Kind)
        {
            case InputKind.MouseMove:
                MoveMouse(happened.Position);
                break;
            case InputKind.MouseDown:
                MoveMouse(happened.Position);
                buttons.Press(happened.Id);
                break;
            case InputKind.MouseUp:
                MoveMouse(happened.Position);
                buttons.Release(happened.Id);
                break;
            case InputKind.MouseWheel:
                MouseWheel += happened.Wheel.Y;
                break;
            case InputKind.TouchDown:
                if (IndexOf(happened.Id) >= 0)
                    return;
                touches.Add(new(happened.Id, TouchPhase.Began, happened.Position, default, Clock.RealNow));
                latest.Add(happened.Position);
                break;
            case InputKind.TouchMove:
                if (IndexOf(happened.Id) is not (>= 0 and var moved))
                    return;
                latest[moved] = happened.Position;
                break;
            case InputKind.TouchUp or InputKind.TouchCancel:
                if (IndexOf(happened.Id) is not (>= 0 and var lifted))
                    return;
                latest[lifted] = happened.Position;
                touches[lifted] = touches[lifted] with { Phase = happened.Kind == InputKind.TouchUp ? TouchPhase.Ended : TouchPhase.Cancelled };
                break;
            case InputKind.KeyDown:
                // Some systems repeat a held key without saying so.
                happened = happened with { IsRepeat = happened.IsRepeat || IsHeld(happened.Key) };
                if (!happened.IsRepeat)
                    keys.Press((int)happened.Key);
                break;
            case InputKind.KeyUp:
                keys.Release((int)happened.Key);
                break;
            case InputKind.FocusLost:
                ReleaseAll();
                HasFocus = false;
                break;
            case InputKind.FocusGained:
                HasFocus = true;
                break;
        }
        current.Add(happened with { Modifiers = HeldModifiers() });
    }

    /// <summary>Nobody hears any more what happens to the keys, so everything counts as let go.</summary>
    static void ReleaseAll()
    {
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Phase is not (TouchPhase.Ended or TouchPhase.Cancelled))
                Take(new(InputKind.TouchCancel) { Id = touches[i].Id, Position = latest[i] });
        }
        for (int button = 0; button < buttons.Count; button++)
        {
            if (buttons.IsHeld(button))
                Take(new(InputKind.MouseUp) { Id = button, Position = MousePosition });
        }
        for (int key = 0; key < keys.Count; key++)
        {
            if (keys.IsHeld(key))
                Take(new(InputKind.KeyUp) { Key = (Key)key });
        }
    }

    static void MoveMouse(ScreenPoint place)
    {
        MouseMovement += place - MousePosition;
        MousePosition = place;
    }

    static void ForgetLiftedFingers()
    {
        for (int i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].Phase is not (TouchPhase.Ended or TouchPhase.Cancelled))
            {
                touches[i] = touches[i] with { Phase = TouchPhase.Still, Movement = default };
                continue;
            }
            touches.RemoveAt(i);
            latest.RemoveAt(i);
        }
    }

    static void MoveFingers()
    {
        for (int i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Phase == TouchPhase.Began || latest[i] == touch.Position)
                continue;
            touches[i] = touch with
            {
                Phase = touch.Phase == TouchPhase.Still ? TouchPhase.Moved : touch.Phase,
                Position = latest[i],
                Movement = latest[i] - touch.Position,
            };
        }
    }

    static TouchPhase? PhaseOf(int finger) => IndexOf(finger) is >= 0 and var index ? touches[index].Phase : null;

    static int IndexOf(int finger)
    {
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Id == finger)
                return i;
        }
        return -1;
    }

    static Modifiers HeldModifiers() =>
        (IsHeld(Key.Shift) ? Modifiers.Shift : 0) | (IsHeld(Key.Control) ? Modifiers.Control : 0)
        | (IsHeld(Key.Alt) ? Modifiers.Alt : 0) | (IsHeld(Key.Command) ? Modifiers.Command : 0);
}
