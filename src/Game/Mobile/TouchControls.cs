using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The joystick and, without the phone's HUD, six round buttons. Fingers and the mouse all end up as presses; what the controls
/// take does not reach the world.
/// </summary>
sealed partial class TouchControls : Component
{
    const int NOBODY = -2, MOUSE = -1;
    const float DEAD = 0.3f, STRAIGHT = 0.38f;

    readonly Dictionary<int, double> beganDone = [];
    ScreenPoint stickCenter, stickPos;
    int stickTouchId = NOBODY;
    bool isTurning;

    public static TouchControls? Instance { get => field.Alive() ? field : null; private set; }

    public static void EnsureExists()
    {
        if (Instance is null)
            new SceneObject("[TouchControls]").Add<TouchControls>();
    }

    /// <summary>A finger that comes down there belongs to the controls.</summary>
    public bool TakesFinger(ScreenPoint point) => IsOverButton(point, byFinger: true) || InStickZone(point);

    /// <summary>What is under the point belongs to the controls; while the stick is held, everything.</summary>
    public bool IsOverControls(ScreenPoint point) => stickTouchId != NOBODY || IsOverButton(point, byFinger: false) || InStickZone(point);

    public bool InStickZone(ScreenPoint point) => AreShown && (point - StickHome).Length() < StickTouchArea;

    protected override void OnCreate()
    {
        Instance = this;
        Pane.StickAt = StickAtGui;
    }

    protected override void OnDestroy()
    {
        if (Pane.StickAt == StickAtGui)
            Pane.StickAt = null;
    }

    protected override void OnPause(bool paused) => stickTouchId = NOBODY;

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            stickTouchId = NOBODY;
    }

    protected override void OnUpdate()
    {
        if (!ReadTouches() && Input.HasMouse)
            ReadMouse();
        MobileHud.Tick();
        var (dx, dy) = Direction();
        if ((dx, dy) != (0, 0))
            PlayerCommands.CancelFollow();
        Hero.Figure?.SetStick(dx, dy);
    }

    bool StickAtGui(GuiPoint point) => IsActive && InStickZone(point.ToScreen());

    /// <summary>True while any finger is down.</summary>
    bool ReadTouches()
    {
        bool anyPressed = false, stickSeen = false;
        foreach (var touch in Input.Touches)
        {
            bool isPressed = touch.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled);
            anyPressed |= isPressed;
            if (touch.Phase == TouchPhase.Began && beganDone.GetValueOrDefault(touch.Id, -1) != touch.StartedAt)
            {
                beganDone[touch.Id] = touch.StartedAt;
                Press(touch.Id, touch.Position);
            }
            if (isPressed && touch.Id == stickTouchId)
            {
                stickPos = touch.Position;
                stickSeen = true;
            }
        }
        if (stickTouchId >= 0 && !stickSeen)
            stickTouchId = NOBODY;
        return anyPressed;
    }

    void ReadMouse()
    {
        if (Input.WasMousePressed(0))
            Press(MOUSE, Input.MousePosition);
        if (stickTouchId == MOUSE)
        {
            if (Input.IsMouseHeld(0))
                stickPos = Input.MousePosition;
            else
                stickTouchId = NOBODY;
        }
        if (Input.WasMousePressed(1))
            isTurning = !GameHud.PointerOverUI(Input.MousePosition);
        if (isTurning && Input.IsMouseHeld(1) && Camera.Main?.Owner.Get<CameraController>() is { } follow)
            follow.RotationY += 0.3f * Input.MouseMovement.X;
    }

    void Press(int id, ScreenPoint point)
    {
        // Only what lies under this finger counts: another one may hold something else.
        if (Pane.Covers(point.ToGui()))
            return;
        if (MobileHud.On ? MobileHud.OnPress(point, id) : AreShown && PressButton(point, byFinger: id != MOUSE))
            return;
        if (InStickZone(point) && stickTouchId == NOBODY)
            TakeStick(id, point);
    }

    /// <summary>The stick comes some way towards the finger.</summary>
    void TakeStick(int id, ScreenPoint point)
    {
        stickTouchId = id;
        stickPos = point;
        stickCenter = Towards(StickHome, point, 1.1f * StickRadius);
    }

    /// <summary>The tile direction in which the stick points, as the camera sees it.</summary>
    (int X, int Y) Direction()
    {
        var offset = stickPos - stickCenter;
        if (stickTouchId == NOBODY || offset.Length() <= DEAD * StickRadius)
            return (0, 0);
        var eye = Camera.Main?.Owner;
        var way = Flat(eye?.Forward ?? Vector3.UnitZ) * offset.Y + Flat(eye?.Right ?? Vector3.UnitX) * offset.X;
        way = way.Normalised();
        return (Step(way.X), Step(way.Y));

        static Vector2 Flat(Vector3 v) => new Vector2(v.X, v.Z).Normalised();
        static int Step(float part) => part > STRAIGHT ? 1 : part < -STRAIGHT ? -1 : 0;
    }

    /// <summary>A point on the way, at most so far from its beginning.</summary>
    static ScreenPoint Towards(ScreenPoint from, ScreenPoint to, float most)
    {
        var way = to - from;
        float length = way.Length();
        if (length > most)
            way *= most / length;
        return new(from.X + way.X, from.Y + way.Y);
    }
}
