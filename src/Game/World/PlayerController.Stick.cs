using Orvane.Engine;

namespace Orvane;

// The joystick leads one tile at a time, so that the server always hears where the hero really stops.
partial class PlayerController
{
    /// <summary>How long a press of "attack" waits for somebody in reach.</summary>
    const double PRESS_LASTS = 1;

    int stickDx, stickDy;
    double strikesUntil;

    /// <summary>The stick has to wait for the end of a blow.</summary>
    bool standsForBlow;

    public bool StickHeld { get; private set; }

    /// <summary>The direction of the stick, each part -1, 0 or 1; both 0 when it is let go.</summary>
    public void SetStick(int dx, int dy)
    {
        bool isHeld = dx != 0 || dy != 0;
        if (isHeld != StickHeld)
        {
            if (isHeld)
                ClearTargets();
            walkGoal = null;
            TrimPathToCurrentStep();
        }
        (stickDx, stickDy, StickHeld) = (dx, dy, isHeld);
        standsForBlow &= isHeld;
    }

    /// <summary>
    /// With the stick held, a press of "attack" is one blow at whoever is in reach. He ends his step before it, and takes another one after
    /// it, however fast the player presses. Only who lets go of the stick meanwhile fights on.
    /// </summary>
    void StrikeInPassing(int skill)
    {
        if (standsForBlow)
            return;
        if (Clock.Game > strikesUntil)
            attackTarget = null;
        if (path.Count > 0 || attackTarget is not { } target)
            return;
        var foe = IsInReach(target, skill) ? target : TouchControls.FindNearest(this);
        if (foe is null || !IsInReach(foe, skill) || !TryStrike(foe, skill))
            return;
        (attackTarget, strikesUntil) = (foe, 0);
        standsForBlow = true;
    }

    /// <summary>Before anything else is asked of him.</summary>
    void RunOnAfterBlow()
    {
        if (!standsForBlow || actionLock > 0)
            return;
        standsForBlow = false;
        StickStep();
    }

    void TrimPathToCurrentStep()
    {
        if (path.Count >= 2)
            Follow([path.Peek()]);
    }

    /// <summary>Takes the next step, sliding along what stands in the way.</summary>
    void StickStep()
    {
        RefreshOccupied();
        ReadOnlySpan<(int X, int Y)> candidates =
            stickDx != 0 && stickDy != 0 ? [(stickDx, stickDy), (stickDx, 0), (0, stickDy)] :
            stickDx == 0 ? [(0, stickDy), (1, stickDy), (-1, stickDy)] :
            [(stickDx, 0), (stickDx, 1), (stickDx, -1)];
        foreach (var (dx, dy) in candidates)
        {
            int x = TileX + dx, y = TileY + dy;
            if (!MapAttributes.IsWalkable(x, y) || MapAttributes.IsOccupied(x, y))
                continue;
            Follow([(x, y)]);
            return;
        }
    }
}
