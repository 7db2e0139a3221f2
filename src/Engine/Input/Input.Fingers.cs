/*
 * Turns mouse events into touch events of finger 0 or 1 and appends them to the arrived events,
 * from which the next frame is made. Inject asks PlayFinger first and adds the event itself only
 * when the answer is false, so keys and loss of focus still get through.
 */
namespace Orvane.Engine;

partial class Input
{
    const Key SECOND_FINGER = Key.Control;

    static readonly bool[] playedFingers = new bool[2];
    static readonly ScreenPoint[] playedPlaces = new ScreenPoint[2];
    static bool mouseIsDown, playsSecond;

    /// <summary>
    /// With the looks of a phone the mouse plays a finger. While Control is held the first finger stays where it is,
    /// and the mouse plays the second one. True when the event was a mouse's.
    /// </summary>
    static bool PlayFinger(in InputEvent happened)
    {
        int finger = playsSecond ? 1 : 0;
        switch (happened.Kind)
        {
            case InputKind.MouseDown when happened.Id == 0:
                mouseIsDown = playedFingers[finger] = true;
                Place(finger, InputKind.TouchDown, happened.Position);
                return true;
            // When Control goes down during a drag, the finger becomes 1, which is not down yet,
            // so moves are swallowed and finger 0 rests until the button is pressed anew.
            case InputKind.MouseMove when mouseIsDown && playedFingers[finger]:
                Place(finger, InputKind.TouchMove, happened.Position);
                return true;
            case InputKind.MouseUp when happened.Id == 0:
                mouseIsDown = false;
                Lift(finger);
                return true;
            case InputKind.KeyDown when happened.Key == SECOND_FINGER:
                playsSecond = true;
                return false;
            case InputKind.KeyUp when happened.Key == SECOND_FINGER:
                playsSecond = false;
                // The second finger cannot outlast Control. The first stays only while the button
                // is held, and then follows the mouse again.
                Lift(1);
                if (!mouseIsDown)
                    Lift(0);
                return false;
            case InputKind.FocusLost:
                // No TouchUp is sent here, because the FocusLost that passes on cancels the
                // touches when its frame takes it.
                ForgetPlayedFingers();
                return false;
            default:
                return happened.Kind is InputKind.MouseMove or InputKind.MouseDown or InputKind.MouseUp or InputKind.MouseWheel;
        }
    }

    static void Place(int finger, InputKind kind, ScreenPoint place)
    {
        playedPlaces[finger] = place;
        arrived.Add(new(kind) { Id = finger, Position = place });
    }

    static void Lift(int finger)
    {
        if (!playedFingers[finger])
            return;
        playedFingers[finger] = false;
        arrived.Add(new(InputKind.TouchUp) { Id = finger, Position = playedPlaces[finger] });
    }

    static void ForgetPlayedFingers()
    {
        Array.Clear(playedFingers);
        mouseIsDown = playsSecond = false;
    }
}
