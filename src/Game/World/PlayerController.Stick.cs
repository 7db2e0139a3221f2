using Orvane.Engine;

namespace Orvane;

// The joystick leads one tile at a time, so that the server always hears where the hero really stops.
partial class PlayerController
{
    /// <summary>How long a press of "attack" waits for somebody in reach. Only the time counts in which he could strike.</summary>
    const double PRESS_LASTS = 1;

    int stickDx, stickDy;
    double strikesUntil;

    /// <summary>A hit kept him from striking at once. The next one may come soon, so he doesn't wait for the end of his step.</summary>
    bool isHurried;

    /// <summary>The stick has to wait for the end of a blow.</summary>
    bool standsForBlow;

    /// <summary>Where he stood for a press last. The step from there is always taken to its end.</summary>
    (int X, int Y) stoodAt;

    public bool StickHeld { get; private set; }

    /// <summary>With the stick held, "attack" was pressed and no blow came yet. It need not be at whom the press meant.</summary>
    bool IsPressWaiting => StickHeld && Clock.Game <= strikesUntil;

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
    /// With the stick held, a press of "attack" is one blow at whoever is in reach. He ends his step before it, unless that leads out of
    /// reach or a hit came first, and takes another one after it, however fast the player presses. Only who lets go of the stick meanwhile
    /// fights on.
    /// </summary>
    void StrikeInPassing(int skill)
    {
        if (IsActing)
            strikesUntil += Clock.Step;
        if (standsForBlow)
            return;
        isHurried |= IsActing;
        if (!IsPressWaiting)
            (attackTarget, isHurried) = (null, false);
        if (FoeInPassing(skill) is not { } foe)
            return;
        if (path.Count > 0)
        {
            bool endsStep = IsActing || !isHurried;
            if (stoodAt == (TileX, TileY) || endsStep && !LeavesBehind(foe, path.Peek(), skill))
                return;
            stoodAt = (TileX, TileY);
            StopHere();
        }
        if (!TryStrike(foe, skill))
            return;
        (attackTarget, strikesUntil) = (foe, 0);
        (standsForBlow, stoodAt) = (true, (TileX, TileY));
    }

    /// <summary>Whom a waiting press would strike from here.</summary>
    GameEntity? FoeInPassing(int skill)
    {
        if (!attackTarget.Alive())
            return null;
        var foe = IsInReach(attackTarget, skill) ? attackTarget : TouchControls.FindNearest(this);
        return foe is not null && IsInReach(foe, skill) ? foe : null;
    }

    bool LeavesBehind(GameEntity foe, (int X, int Y) step, int skill) => Distance(step, (foe.TileX, foe.TileY)) > RangeOf(skill);

    /// <summary>Before anything else is asked of him.</summary>
    void RunOnAfterBlow()
    {
        if (!standsForBlow || actionLock > 0)
            return;
        standsForBlow = false;
        StickStep();
    }

    bool IsFreeToStep => StickHeld && path.Count == 0 && !IsHeldByPress;

    /// <summary>Who reels from a hit while a press waits stays until he can strike, if one more step would leave the foe behind.</summary>
    bool IsHeldByPress
    {
        get
        {
            if (standsForBlow || !StickHeld || !IsActing)
                return standsForBlow;
            int skill = ChooseSkill();
            return FoeInPassing(skill) is { } foe && LeavesBehind(foe, (TileX + stickDx, TileY + stickDy), skill);
        }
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
