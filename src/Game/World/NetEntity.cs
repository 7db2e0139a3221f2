/*
 * Moves a figure over the tiles. WalkTo fills the path, and OnUpdate then walks or idles in each
 * frame and turns the figure last, towards the targetAngle that Walk may just have set. PlaceAt
 * and an instant SetAngle skip all that and take effect at once. actionLock, set by PlayAction,
 * keeps standing and walking clips from replacing an action, but does not stop the movement.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>How one announced figure moves and acts: step by step over the tiles, with its clips and sounds.</summary>
sealed partial class NetEntity : GameEntity
{
    /// <summary>
    /// Counted in ground checks, not frames: with one every 0.5 seconds, an unchanged light is
    /// applied again after 3 seconds.
    /// </summary>
    const int TINT_EVERY = 6;
    const float BOOST = 1.35f, RESEAT_EVERY = 0.5f, TURN_RATE = 12.5f, SHARP_TURN = 45;

    readonly Queue<(int X, int Y)> path = new();
    float targetAngle, actionLock, groundTimer;
    /// <summary>
    /// Taken up on reaching the last tile; null keeps the direction of the last step.
    /// </summary>
    float? finalAngle;
    bool emoteOn;
    Color idleLight;
    int sameLight;

    /// <summary>World units a second.</summary>
    public float Speed { get; set; } = 250;

    public bool IsWalking => path.Count > 0;

    public override void PlaceAt(int x, int y)
    {
        (TileX, TileY) = (x, y);
        path.Clear();
        var centre = RynSpace.TileCenter(x, y);
        Owner.Position = centre with { Y = RynSpace.GroundHeight(centre.X, centre.Z, Owner.Position.Y) };
        UpdateSafeZoneEquipment();
        RynLighting.ApplyAtPosition(Owner, BOOST);
    }

    public void SetAngle(float heading, bool instant)
    {
        // Set for an instant turn as well, or TurnTowardsTarget would turn the figure back.
        targetAngle = heading;
        if (!instant)
            return;
        RynAngle = heading;
        Owner.LocalRotation = RynSpace.Yaw(heading);
    }

    /// <summary>Walks straight there, at most 14 steps; the server's next word leads on.</summary>
    public void WalkTo(int tx, int ty, float? endAngle = null)
    {
        if (IsDead)
            return;
        // Walking cuts an emote short; any other action keeps its lock and plays on while the
        // figure moves.
        if (emoteOn)
            (emoteOn, actionLock) = (false, 0);
        if (Equipment is null && Dice.Main.Range(0, 16) == 0)
            RynAudio.Monster(SoundModel, 0, Owner.Position);

        path.Clear();
        // Starts from the last tile reached, even if the figure is already between two.
        foreach (var step in MapAttributes.StraightPath(TileX, TileY, tx, ty, checkWalls: false))
            path.Enqueue(step);
        finalAngle = endAngle;
        // Already there: no step will take up the end angle, so it is set here.
        if (path.Count == 0 && endAngle is { } angle)
            targetAngle = angle;
    }

    /// <summary>Weapons go to the back in towns.</summary>
    public void UpdateSafeZoneEquipment()
    {
        bool isSafe = MapAttributes.IsSafeZone(TileX, TileY);
        // Refreshes only on a change, as this is called at every tile.
        if (Equipment.Alive() && Equipment.OnBack != isSafe)
            Equipment.Refresh(isSafe);
    }

    protected override void OnSetUp()
    {
        Animator ??= Owner.GetBelow<SmdAnimator>(includeInactive: true);
        Equipment ??= Owner.GetBelow<EquipmentVisual>(includeInactive: true);
    }

    protected override void OnUpdate()
    {
        if (IsDead)
        {
            PlayDeath();
            return;
        }
        if (actionLock > 0)
            actionLock -= Clock.StepF;
        if (path.Count > 0)
            Walk();
        else
            Idle();
        TurnTowardsTarget();
    }

    void Idle()
    {
        if (actionLock <= 0)
            Animator?.Play(StopKey);
        groundTimer += Clock.StepF;
        if (groundTimer < RESEAT_EVERY)
            return;
        groundTimer = 0;
        var place = Owner.Position;
        float ground = RynSpace.GroundHeight(place.X, place.Z, place.Y);
        if (ground != place.Y)
            Owner.Position = place with { Y = ground };

        // Somebody who stands in the same light needs no new tint, but parts that came later do.
        var light = MapLoader.LightAt(Owner.Position);
        if (light == idleLight && ++sameLight < TINT_EVERY)
            return;
        (idleLight, sameLight) = (light, 0);
        RynLighting.Apply(Owner, light, BOOST);
    }

    void Walk()
    {
        var (x, y) = path.Peek();
        Vector3 goal = RynSpace.TileCenter(x, y), place = Owner.Position;
        targetAngle = RynSpace.CreateAngle(place.X, place.Z, goal.X, goal.Z);
        var way = new Vector2(goal.X - place.X, goal.Z - place.Z);
        float step = Speed * Clock.StepF, distance = way.Length();
        // With speed 250 and a frame of 0.02 seconds a step is 5 units; from 3 units away the
        // figure lands on the centre. This also catches a distance of 0 before the division below.
        if (distance <= step)
        {
            path.Dequeue();
            (TileX, TileY) = (x, y);
            place = goal with { Y = place.Y };
            UpdateSafeZoneEquipment();
            RynLighting.ApplyAtPosition(Owner, BOOST);
            if (path.Count == 0 && finalAngle is { } angle)
                targetAngle = angle;
        }
        else
        {
            way *= step / distance;
            place += new Vector3(way.X, 0, way.Y);
        }
        Owner.Position = place with { Y = RynSpace.GroundHeight(place.X, place.Z, place.Y) };
        if (actionLock <= 0)
            Animator?.Play(WalkKey);
    }

    void TurnTowardsTarget()
    {
        float rest = Maths.DeltaAngle(RynAngle, targetAngle);
        if (rest == 0)
            return;
        // From 45 degrees on it snaps round. Smaller turns ease out: of 20 degrees, a frame of
        // 0.02 seconds takes a quarter, 5. The limit of 1 keeps frames over 0.08 seconds from
        // turning too far.
        RynAngle = MathF.Abs(rest) >= SHARP_TURN ? targetAngle : RynAngle + rest * MathF.Min(1, TURN_RATE * Clock.StepF);
        Owner.LocalRotation = RynSpace.Yaw(RynAngle);
    }
}
