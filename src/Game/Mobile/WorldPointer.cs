/*
 * Follows each finger that comes down on the world and decides whether it means a tap, a long
 * press or part of a camera gesture. OnUpdate first runs Track for the touches of the frame, then
 * HandleTwoFingers, which reads the same fingers and camIds. Without touches it clears that state
 * and takes mouse clicks instead. Taps and clicks meet in HandleTapAt, which tries figures and
 * items before the ground.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Taps, clicks and gestures on the world: picking up, choosing, walking, and turning the camera.</summary>
sealed partial class WorldPointer : Component
{
    const float TAP_WITHIN = 0.6f, LONG_PRESS = 0.5f, STRAYS = 14, FAR = 100000;

    /// <summary>One finger that came down on the world.</summary>
    sealed class Finger(ScreenPoint start)
    {
        public ScreenPoint Start { get; } = start;
        public ScreenPoint Position { get; set; } = start;
        public double StartedAt { get; } = Clock.Game;
        public bool Moved { get; set; }
        public bool Consumed { get; set; }
    }

    readonly Dictionary<int, Finger> fingers = [];
    /// <summary>
    /// Holds the same ids as fingers, in the order in which they came down. Add and remove in both
    /// together: HandleTwoFingers looks its first two ids up in fingers without checking.
    /// </summary>
    readonly List<int> camIds = [];
    bool gestureMulti;

    /// <summary>Through which taps reach the world.</summary>
    public Camera? MainCamera { get; set; }

    static float Dp => MathF.Max(1, Screen.Dpi / 160);

    /// <summary>Whom a tap there would mean.</summary>
    public GameEntity? FigureUnder(ScreenPoint point) => IsOverInterface(point) ? null : EntityAt(point);

    protected override void OnUpdate()
    {
        var touches = Input.Touches;
        foreach (var touch in touches)
            Track(touch);
        if (touches.Length > 0)
        {
            // Stays true until no tracked finger is left, so the last finger of a pair neither
            // taps nor presses long. Track has already run with the value of the frame before,
            // which still holds when both lift at once.
            gestureMulti = fingers.Count > 0 && (gestureMulti || fingers.Count > 1);
            HandleTwoFingers();
            return;
        }

        fingers.Clear();
        camIds.Clear();
        gestureMulti = false;
        (lastDist, tw2Mode) = (-1, Gesture.Undecided);
        if (Input.HasMouse && Input.WasMousePressed(0))
            HandleTapAt(Input.MousePosition);
    }

    void Track(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            // Decided only when the finger lands: one that starts on the interface or the controls
            // stays ignored, even if it slides onto the world.
            bool isTaken = IsOverInterface(touch.Position) || TouchControls.Instance?.TakesFinger(touch.Position) == true;
            if (!isTaken && fingers.TryAdd(touch.Id, new(touch.Position)))
                camIds.Add(touch.Id);
            return;
        }
        if (!fingers.TryGetValue(touch.Id, out var finger))
            return;
        finger.Position = touch.Position;
        // Once set it stays, even if the finger returns. At 320 dpi the limit is 28 pixels.
        finger.Moved |= (touch.Position - finger.Start).Length() > STRAYS * Dp;
        double held = Clock.Game - finger.StartedAt;
        bool isFree = !gestureMulti && !finger.Moved && !finger.Consumed;
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
        {
            fingers.Remove(touch.Id);
            camIds.Remove(touch.Id);
            if (isFree && touch.Phase == TouchPhase.Ended && held < TAP_WITHIN)
                HandleTapAt(finger.Start);
        }
        else if (isFree && fingers.Count == 1 && held >= LONG_PRESS)
        {
            // Set whether or not a player is found, so letting go afterwards does not also count
            // as a tap.
            finger.Consumed = true;
            if (EntityAt(finger.Start) is { IsMonster: false, IsNpc: false } player && player.Owner != Hero.Figure?.Owner)
                PlayerCommands.OpenFor(player);
        }
    }

    void HandleTapAt(ScreenPoint point)
    {
        // A held stick claims every point, so another finger's tap does nothing meanwhile.
        if (IsOverInterface(point) || TouchControls.Instance?.IsOverControls(point) == true || GroundItemLabels.TryPick(point) || !MainCamera.Alive())
            return;
        var ray = MainCamera.RayThrough(point);
        var hero = Hero.Figure;
        if (Rays.Cast(ray, FAR, Layers.MaskOf("Entity"), out var hit))
        {
            if (hit.Object.GetAbove<GroundItem>() is { } item)
            {
                hero?.PickUp(item);
                return;
            }
            if (hit.Object.GetAbove<GameEntity>() is { } entity)
            {
                // A waiting command gets the figure first; if it does not take it, the figure
                // becomes the target.
                if (PlayerCommands.HasPending && PlayerCommands.TryExecuteOn(entity))
                    return;
                if (Target.Instance is { } manager)
                {
                    manager.SetTarget(entity);
                    return;
                }
            }
        }
        if (Rays.Cast(ray, FAR, Layers.MaskOf("Ground"), out var ground))
        {
            PlayerCommands.CancelFollow();
            Target.Instance?.LetGoOfFriend();
            hero?.MoveTo(ground.Point);
        }
    }

    GameEntity? EntityAt(ScreenPoint point) =>
        MainCamera.Alive() && Rays.Cast(MainCamera.RayThrough(point), FAR, Layers.MaskOf("Entity"), out var hit) ? hit.Object.GetAbove<GameEntity>() : null;

    static bool IsOverInterface(ScreenPoint point) => GameHud.PointerOverUI(point);
}
