using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The hand button: a tap picks up what lies nearest; held or dragged it becomes a hand that fetches what one points it at.
partial class MobileHud
{
    const double HAND_AFTER = 0.22;

    sealed record HeldHand(int Touch, ScreenPoint Start, double Since)
    {
        public ScreenPoint Finger { get; set; } = Start;
        public bool IsPointing { get; set; }
    }

    /// <summary>Null while the button is free.</summary>
    static HeldHand? hand;

    /// <summary>The finger or mouse that keeps picking up, where the remote settings want that in place of the hand.</summary>
    static int? gatherer;

    static float HandRadius => 1.6f * PickUp.Radius;

    /// <summary>A finger would hide it, so it is far enough above. The mouse points by itself.</summary>
    static ScreenPoint HandTip(HeldHand hand) => hand.Touch == MOUSE ? hand.Finger : hand.Finger with { Y = hand.Finger.Y + 1.35f * HandRadius };

    static void PressHand(ScreenPoint point, int touch)
    {
        if (UiConfig.PickupHoldMode)
        {
            if (hand is not null)
                return;
            hand = new(touch, point, Clock.Unscaled);
            Light(Control.PickUp);
            return;
        }
        if (!Accept(Control.PickUp))
            return;
        ManualPickup.PickNearest(quiet: false);
        gatherer = UiConfig.PickupHold ? touch : null;
    }

    static void MoveHand()
    {
        if (gatherer is { } touch)
        {
            if (UiConfig.PickupHold && PlaceOf(touch) is not null)
                ManualPickup.TickHold();
            else
                gatherer = null;
        }
        if (hand is null)
            return;
        if (!UiConfig.PickupHoldMode)
            DropHand();
        else if (PlaceOf(hand.Touch) is { } finger)
            PointHand(hand, finger);
        else
            UseHand(hand);
    }

    static void PointHand(HeldHand hand, ScreenPoint finger)
    {
        hand.Finger = finger;
        bool hasMoved = Vector2.Distance(finger.ToVector(), hand.Start.ToVector()) > MathF.Max(15, 8 * Screen.Dpi / 160);
        if (!hand.IsPointing && !hasMoved && Clock.Unscaled - hand.Since < HAND_AFTER)
            return;
        hand.IsPointing = true;
        ManualPickup.Hover = ManualPickup.FindAt(HandTip(hand), out _);
        Light(Control.PickUp);
    }

    static void UseHand(HeldHand hand)
    {
        if (hand.IsPointing)
            Log.Info($"[HUD] modo mano OFF: {(ManualPickup.PickAt(HandTip(hand)) ? "recoge" : "sin item: cancelado")}");
        else
            ManualPickup.PickNearest(quiet: false);
        DropHand();
    }

    static void DropHand() => (hand, ManualPickup.Hover) = (null, null);

    static void ResetHand() => (hand, gatherer) = (null, null);
}
