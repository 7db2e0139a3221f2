namespace Orvane;

// The joystick leads one tile at a time, so that the server always hears where the hero really stops.
partial class PlayerController
{
    int stickDx, stickDy;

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
