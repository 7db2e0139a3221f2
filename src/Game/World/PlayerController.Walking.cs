/*
 * Moves the hero over the tile grid and tells the server of it. WalkToTile finds a way and hands
 * one leg to Follow, which fills the path and sends it at once; OnUpdate then calls Walk in each
 * frame, and Arrive moves TileX and TileY on as each tile is reached. When a leg is used up,
 * Arrive starts the next one towards walkGoal. The packet counts from TileX and TileY, so these
 * must be right before Follow is called. TeleportToTile sets the position without sending
 * anything.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class PlayerController
{
    /// <summary>
    /// A leg of 14 steps stays below the 15 that StepsFrom can put into one packet.
    /// </summary>
    const int LONGEST_LEG = 14, SEARCH = 6000, FAR_TELEPORT = 3;

    /// <summary>
    /// The tiles still ahead. The first is the one he is walking to now; it leaves the queue on
    /// arrival.
    /// </summary>
    readonly Queue<(int X, int Y)> path = new();

    // Where a tap wants to go beyond the current leg.
    (int X, int Y)? walkGoal;
    /// <summary>
    /// Grows by 25 for each second of walking and falls to 0 in Stand, so a stop loses the run.
    /// </summary>
    float runTicks;

    /// <summary>He stopped between two tiles.</summary>
    bool isGliding;
    bool foot0, foot1;
    float lastFootFrame;

    /// <summary>A tap on the ground.</summary>
    public void MoveTo(Vector3 point)
    {
        var (x, y) = RynSpace.TileOf(point);
        WalkTo(x, y);
    }

    public void WalkTo(int tx, int ty)
    {
        ClearTargets();
        if (!IsDead)
            WalkToTile(tx, ty);
    }

    /// <summary>Walks there leg by leg and keeps the targets.</summary>
    public void WalkToTile(int tx, int ty)
    {
        // The whole goal is noted before the way is cut to one leg. When no way is found it is
        // dropped again, or Arrive would keep asking for it.
        walkGoal = (tx, ty);
        RefreshOccupied();
        var steps = MapAttributes.FindPath(TileX, TileY, tx, ty, SEARCH);
        if (steps.Count > LONGEST_LEG)
            steps.RemoveRange(LONGEST_LEG, steps.Count - LONGEST_LEG);
        if (steps.Count == 0)
        {
            walkGoal = null;
            return;
        }
        Follow(steps);
    }

    /// <summary>Whether a way leads at least beside a tile.</summary>
    public bool CanReach(int x, int y)
    {
        if (Distance((TileX, TileY), (x, y)) <= 1)
            return true;
        RefreshOccupied();
        // An empty way doesn't match the pattern and gives false. The way may end short of the
        // tile, so its last step is measured.
        return MapAttributes.FindPath(TileX, TileY, x, y, SEARCH) is [.., var end] && Distance(end, (x, y)) <= 1;
    }

    /// <summary>The server says where the hero is.</summary>
    public void TeleportToTile(int x, int y)
    {
        // A small correction keeps the fight: from (10,10) to (13,12) is 3 and changes no target,
        // to (14,10) is 4 and drops it.
        if (Distance((x, y), (TileX, TileY)) > FAR_TELEPORT)
        {
            attackTarget = null;
            Target.Instance?.ClearTarget();
        }
        (TileX, TileY) = (x, y);
        path.Clear();
        var centre = RynSpace.TileCenter(x, y);
        Owner.Position = centre with { Y = HeightGuard(centre.X, centre.Z, RynSpace.GroundHeight(centre.X, centre.Z, Owner.Position.Y)) };
        RefreshSafeZone();
        RynLighting.ApplyAtPosition(Owner, BOOST);
        Log.Info($"[Player] Posición real del servidor: ({x},{y}).");
    }

    public override void PlaceAt(int x, int y) => TeleportToTile(x, y);

    /// <summary>Notes on which tiles others stand, before a way is looked for.</summary>
    public static void RefreshOccupied()
    {
        MapAttributes.Occupied.Clear();
        foreach (var entity in Figures.All)
        {
            // The hero is left out, so his own tile doesn't count as taken. The key is X + SIZE *
            // Y, one number for each tile.
            if (!entity.IsHero && entity.Alive() && !entity.IsDead)
                MapAttributes.Occupied.Add(entity.TileX + MapLoader.SIZE * entity.TileY);
        }
    }

    /// <summary>
    /// Replaces whatever was left of the path. Each step must be a neighbour of the one before, the
    /// first of TileX and TileY, because SendWalk turns the differences into directions.
    /// </summary>
    void Follow(List<(int X, int Y)> steps)
    {
        path.Clear();
        foreach (var step in steps)
            path.Enqueue(step);
        SendWalk(steps);
    }

    /// <summary>Tells the server the steps from the current tile; none means that the hero stops here.</summary>
    void SendWalk(List<(int X, int Y)> steps)
    {
        if (steps.Count > 0)
            Dealings.CloseNpcOnMove();
        Span<byte> directions = stackalloc byte[steps.Count];
        var at = (X: TileX, Y: TileY);
        for (int i = 0; i < steps.Count; i++)
        {
            directions[i] = (byte)RynSpace.DirIndex(steps[i].X - at.X, steps[i].Y - at.Y);
            at = steps[i];
        }
        // After a walk he faces the way of its last step; without steps his present angle is sent.
        int rotation = steps.Count > 0 ? directions[^1] : RynSpace.DirByteFromAngle(RynAngle);
        Send(StepsFrom(TileX, TileY, directions, rotation));
    }

    /// <summary>At most 15 steps, two in a byte, the first of each pair in its upper half.</summary>
    internal static byte[] StepsFrom(int x, int y, ReadOnlySpan<byte> directions, int rotation)
    {
        const int MOST_STEPS = 15;
        int steps = Math.Min(directions.Length, MOST_STEPS);
        // The count shares its byte with the rotation, and 15 is the most that four bits hold.
        // Directions 1, 2, 3 with rotation 3 give 0x33, then 0x12 and 0x30: the odd last step
        // leaves the lower half 0.
        var request = Request.Of(0xD4).Byte(x).Byte(y).Byte(rotation << 4 | steps);
        for (int i = 0; i < steps; i += 2)
            request.Byte((directions[i] & 15) << 4 | (i + 1 < steps ? directions[i + 1] & 15 : 0));
        return request;
    }

    /// <summary>Ends a walk on the current tile. The server has him in its middle at once; here he glides there.</summary>
    void StopHere()
    {
        path.Clear();
        isGliding = true;
        SendWalk([]);
    }

    void Glide()
    {
        var centre = RynSpace.TileCenter(TileX, TileY);
        var way = new Vector2(centre.X - Owner.Position.X, centre.Z - Owner.Position.Z);
        float step = PcMoveSpeed() * Clock.StepF, distance = way.Length();
        // Within one step of the centre, way stays whole and he lands on it exactly. This also
        // keeps a distance of 0 from being divided by.
        isGliding = distance > step;
        if (isGliding)
            way *= step / distance;
        Owner.Position += new Vector3(way.X, 0, way.Y);
    }

    void Walk()
    {
        runTicks += 25 * Clock.StepF;
        var (x, y) = path.Peek();
        Vector3 goal = RynSpace.TileCenter(x, y), place = Owner.Position;
        Face(goal);
        var way = new Vector2(goal.X - place.X, goal.Z - place.Z);
        float step = PcMoveSpeed() * Clock.StepF, distance = way.Length();
        // Landing on the centre instead of stepping past it keeps small errors from adding up over
        // many tiles.
        if (distance <= step)
        {
            Owner.Position = goal with { Y = place.Y };
            Arrive(x, y);
        }
        else
        {
            way *= step / distance;
            Owner.Position = place + new Vector3(way.X, 0, way.Y);
        }
        place = Owner.Position;
        Owner.Position = place with { Y = HeightGuard(place.X, place.Z, RynSpace.GroundHeight(place.X, place.Z, place.Y)) };
        // During a blow or a flinch he still moves, but that clip goes on and no footsteps sound.
        if (actionLock > 0 || !Animator.Alive())
            return;
        Animator.Play(WalkKey);
        PlayFootsteps(Animator.Frame);
    }

    void Arrive(int x, int y)
    {
        (TileX, TileY) = (x, y);
        path.Dequeue();
        // The tile is already set and the old step removed, as StickStep counts from the one and
        // fills the other. With a foe as target, the attack decides about the next step.
        if (StickHeld && path.Count == 0 && !HasAttackTarget)
            StickStep();
        RefreshSafeZone();
        GateTable.Check(MapAttributes.CurrentMap, TileX, TileY);
        RynLighting.ApplyAtPosition(Owner, BOOST);
        if (path.Count > 0 || walkGoal is not { } goal || HasAttackTarget || talkTarget.Alive() || HasPickTarget)
            return;
        if (goal == (TileX, TileY))
            walkGoal = null;
        else
            WalkToTile(goal.X, goal.Y);
    }

    void PlayFootsteps(float frame)
    {
        // A frame lower than the last means that the clip has begun again, so both feet may sound
        // once more.
        if (frame < lastFootFrame)
            foot0 = foot1 = false;
        lastFootFrame = frame;
        // Frame 1.6 sounds the first foot and 4.6 the second. If a slow update jumps straight to
        // 4.6, one sound stands for both.
        if (frame >= 1.5f && !foot0 || frame >= 4.5f && !foot1)
        {
            RynAudio.Footstep(MapAttributes.CurrentMap, TileX, TileY, IsInSafeZone);
            (foot0, foot1) = (true, frame >= 4.5f);
        }
    }

    /// <summary>World units a second, by mount, wings and boots; running starts after a while.</summary>
    float PcMoveSpeed()
    {
        const int WALK = 300, RUN = 375, BOOTS_SLOT = 6, RUNNING_BOOTS = 5;
        // Asked before mount and wings, so in a safe zone none of them makes him faster.
        if (Section.Of("combat").Amount("pcWalk", 1) < 0.5f || IsInSafeZone)
            return WALK;
        // At 25 ticks a second the Fenrir speeds up after 0.4 and again after 0.8 seconds; the
        // boots below need 40 ticks, which is 1.6 seconds.
        if (appearance.Mount == RynAppearance.MountFenrir)
            return runTicks < 10 ? RUN : runTicks < 20 ? 400 : appearance.FenrirColor > 0 ? 475 : 425;
        if (appearance.Mount == RynAppearance.MountDarkHorse)
            return 425;
        if (appearance.Wing >= 0 || appearance.Mount == RynAppearance.MountUniria)
            return appearance.Wing is 6180 or 6149 ? 400 : RUN;
        if (appearance.Mount == RynAppearance.MountDinorant)
            return RUN;
        return runTicks >= 40 && Hero.Inventory.TryGetValue(BOOTS_SLOT, out var boots) && boots.Level >= RUNNING_BOOTS ? RUN : WALK;
    }
}
