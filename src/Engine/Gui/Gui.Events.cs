using System.Numerics;

namespace Orvane.Engine;

partial class Gui
{
    /// <summary>Wheel units in one notch.</summary>
    const int NOTCH = 3;

    static GuiPoint pointer;
    static Vector2 movement;
    static bool hasDrag;

    // One bit for each held mouse button.
    static int heldButtons, lastButton;

    /// <summary>The finger that is the pointer, or -1. When somebody used its press, other fingers have to wait.</summary>
    static int finger = -1;
    static bool isFingerKept, isFingerLast;

    /// <summary>Runs all events of this frame through the components.</summary>
    internal static void RunFrame()
    {
        GuiPainter.BeginFrame();
        GuiText.BeginFrame();
        SendLayout();
        foreach (ref readonly var happened in Input.Events)
            Take(happened);
        SendDrag();
        Send(GuiEventKind.Repaint);
        CheckFocus();
        DebugViews.Draw();
        GuiPainter.Flush();
        GuiRecord.EndFrame();
    }

    /// <summary>A mouse button or the finger that is the pointer is held down.</summary>
    public static bool IsPointerDown => heldButtons != 0 || finger >= 0;

    /// <summary>Something lies over what is made now: no control looks as if the pointer were on it.</summary>
    public static bool IsCovered { get; set; }

    /// <summary>The present press or release comes from a finger.</summary>
    public static bool IsPointerFinger => isFingerLast;

    /// <summary>Whether something can lie under the pointer: a finger that was lifted leaves nothing behind.</summary>
    static bool IsPointerThere => !IsCovered && (!isFingerLast || finger >= 0);

    /// <summary>The mouse is already where it will be after the events of this frame.</summary>
    static void SendLayout()
    {
        var before = pointer;
        if (!isFingerLast && Input.HasMouse)
            pointer = Input.MousePosition.ToGui();
        Send(GuiEventKind.Layout);
        pointer = before;
    }

    static void Take(in InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputKind.MouseMove:
                Move(happened.Position, isDrag: heldButtons != 0);
                isFingerLast = false;
                break;
            case InputKind.MouseDown:
                SendDrag();
                Move(happened.Position, isDrag: false);
                isFingerLast = false;
                heldButtons |= 1 << happened.Id;
                Press(happened.Id, happened.Modifiers);
                break;
            case InputKind.MouseUp when (heldButtons & 1 << happened.Id) != 0:
                Move(happened.Position, isDrag: true);
                SendDrag();
                heldButtons &= ~(1 << happened.Id);
                Release(happened.Id, happened.Modifiers, isCancelled: !Input.HasFocus);
                break;
            case InputKind.MouseWheel:
                SendDrag();
                Event.Wheel = new Vector2(happened.Wheel.X, -happened.Wheel.Y) * NOTCH;
                Send(GuiEventKind.Wheel, happened.Modifiers);
                Event.Wheel = default;
                break;
            case InputKind.TouchDown or InputKind.TouchMove or InputKind.TouchUp or InputKind.TouchCancel:
                TakeTouch(happened);
                break;
            case InputKind.KeyDown or InputKind.KeyUp:
                SendDrag();
                Event.Key = happened.Key;
                Send(happened.Kind == InputKind.KeyDown ? GuiEventKind.KeyDown : GuiEventKind.KeyUp, happened.Modifiers);
                Event.Key = Key.None;
                break;
            case InputKind.Text:
                SendDrag();
                SendText(happened.Text ?? "", happened.Modifiers);
                break;
            case InputKind.Composing:
                composing = happened.Text ?? "";
                break;
        }
    }

    static void TakeTouch(in InputEvent happened)
    {
        if (happened.Kind == InputKind.TouchDown)
        {
            if (finger >= 0 && isFingerKept)
                return;
            SendDrag();
            Move(happened.Position, isDrag: false);
            (finger, isFingerLast) = (happened.Id, true);
            isFingerKept = Press(0, happened.Modifiers);
            return;
        }
        if (happened.Id != finger)
            return;
        Move(happened.Position, isDrag: true);
        if (happened.Kind == InputKind.TouchMove)
            return;
        SendDrag();
        finger = -1;
        Release(0, happened.Modifiers, isCancelled: happened.Kind == InputKind.TouchCancel);
    }

    static void Move(ScreenPoint place, bool isDrag)
    {
        var next = place.ToGui();
        if (isDrag && next != pointer)
        {
            movement += next - pointer;
            hasDrag = true;
        }
        pointer = next;
    }

    /// <summary>Movements that followed each other arrive as one.</summary>
    static void SendDrag()
    {
        if (!hasDrag)
            return;
        hasDrag = false;
        Event.Button = lastButton;
        Event.RawMovement = movement;
        movement = default;
        Send(GuiEventKind.Drag);
        Event.RawMovement = default;
    }

    /// <summary>True when somebody used it or holds the pointer.</summary>
    static bool Press(int button, Modifiers modifiers)
    {
        Event.Button = lastButton = button;
        Send(GuiEventKind.Press, modifiers);
        bool isUsed = Event.Kind == GuiEventKind.Used || HotControl != 0;
        // Who points at nothing of the GUI has finished writing.
        if (!isUsed)
            Focus("");
        return isUsed;
    }

    /// <summary>What the system ended, and not the player, must not press a button; but everybody hears that it is over.</summary>
    static void Release(int button, Modifiers modifiers, bool isCancelled)
    {
        if (isCancelled)
            HotControl = 0;
        Event.Button = button;
        Send(GuiEventKind.Release, modifiers);
        if (heldButtons == 0 && finger < 0)
            HotControl = 0;
    }

    static void SendText(string text, Modifiers modifiers)
    {
        composing = "";
        foreach (char character in text)
        {
            Event.Character = character;
            Send(GuiEventKind.KeyDown, modifiers);
        }
        Event.Character = '\0';
    }

    static void Send(GuiEventKind kind, Modifiers modifiers = Modifiers.None)
    {
        Callbacks.SetUpNew();
        Event.Kind = Event.RawKind = kind;
        Event.RawPosition = pointer;
        Event.Modifiers = modifiers;
        BeginCounting();
        Callbacks.RunGui(topmostFirst: kind is not (GuiEventKind.Layout or GuiEventKind.Repaint));
    }

    static void ForgetPointer()
    {
        (pointer, movement, hasDrag) = (default, default, false);
        (heldButtons, lastButton, finger) = (0, 0, -1);
        isFingerKept = isFingerLast = false;
        HotControl = 0;
    }
}
