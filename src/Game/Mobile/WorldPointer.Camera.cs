/*
 * Turns the movement of the first two fingers in camIds into camera changes. HandleTwoFingers runs
 * after the touches of the frame are tracked, compares the pair with its place in the frame
 * before, and lets Choose settle once per pair between tilting and zooming with turning. When the
 * pair breaks up, EndTwoFingers saves a tilt or counts a tap.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Two fingers zoom and turn the camera, or tilt it when they lie one above the other. Two quick taps with both bring it back.
partial class WorldPointer
{
    enum Gesture { Undecided, ZoomAndTurn, Tilt }

    const double QUICK = 0.35, TWICE_WITHIN = 0.5;

    /// <summary>
    /// A lastDist below 0 means that no pair was down in the last frame, so the next one starts
    /// afresh.
    /// </summary>
    float lastDist = -1, lastAngle, tw2Dist0;
    Vector2 lastMid, tw2Mid0, tw2Acc;
    Gesture tw2Mode;
    bool tw2Moved;
    double tw2T0, lastTapEnd = -10;

    CameraController? Follow => MainCamera.Alive() ? MainCamera.Owner.Get<CameraController>() : Scenes.FindFirst<CameraController>();

    void HandleTwoFingers()
    {
        if (camIds.Count < 2)
        {
            if (lastDist > 0)
                EndTwoFingers();
            lastDist = -1;
            return;
        }
        Vector2 a = fingers[camIds[0]].Position.ToVector(), b = fingers[camIds[1]].Position.ToVector(), between = b - a, mid = (a + b) / 2;
        float angle = MathF.Atan2(between.Y, between.X) * Maths.RadiansToDegrees, dist = between.Length();
        if (lastDist < 0)
        {
            (tw2Mode, tw2Moved, tw2Acc) = (Gesture.Undecided, false, default);
            (tw2T0, tw2Dist0, tw2Mid0) = (Clock.Game, dist, mid);
        }
        // A new pair has nothing to compare with yet. Fingers almost touching would make the ratio
        // and the angle jump.
        if (dist > 10 && lastDist > 0 && Follow is { } camera)
        {
            tw2Acc += mid - lastMid;
            tw2Moved |= (mid - tw2Mid0).Length() > STRAYS * Dp || MathF.Abs(dist - tw2Dist0) > STRAYS * Dp;
            if (tw2Mode == Gesture.Undecided && tw2Moved)
                tw2Mode = Choose(between, dist);
            // Spreading from 100 to 125 pixels gives a factor of 0.8.
            if (tw2Mode == Gesture.ZoomAndTurn)
                ZoomAndTurn(camera, lastDist / dist, 0.3f * (mid.X - lastMid.X), Maths.DeltaAngle(lastAngle, angle));
            else if (tw2Mode == Gesture.Tilt && (mid.Y - lastMid.Y) / Dp is var way && MathF.Abs(way) > 0.01f)
                camera.TiltBy(-way * UiConfig.CamSens);
        }
        (lastDist, lastAngle, lastMid) = (dist, angle, mid);
    }

    Gesture Choose(Vector2 between, float dist)
    {
        bool areStacked = dist > 15 * Dp && MathF.Abs(between.Y) > 0.75f * dist;
        // A summed movement of (5, 20) counts as upright, since 20 > 8, provided the distance
        // changed by no more than 16.
        bool goUpright = MathF.Abs(tw2Acc.Y) > 1.6f * MathF.Abs(tw2Acc.X) && MathF.Abs(dist - tw2Dist0) <= 0.8f * MathF.Abs(tw2Acc.Y);
        return areStacked && goUpright ? Gesture.Tilt : Gesture.ZoomAndTurn;
    }

    static void ZoomAndTurn(CameraController camera, float factor, float pan, float twist)
    {
        if (MathF.Abs(factor - 1) > 0.002f)
            camera.ZoomScale(factor);
        if (MathF.Abs(pan - twist) > 0.01f)
            camera.RotationY += pan - twist;
    }

    void EndTwoFingers()
    {
        if (tw2Mode == Gesture.Tilt)
            Follow?.SaveTilt();
        if (!tw2Moved && Clock.Game - tw2T0 < QUICK)
        {
            bool isSecond = Clock.Game - lastTapEnd < TWICE_WITHIN;
            if (isSecond)
                CameraController.ResetView();
            // After a reset the time goes back to -10, so a third tap counts as a first one.
            lastTapEnd = isSecond ? -10 : Clock.Game;
        }
        tw2Mode = Gesture.Undecided;
    }
}
