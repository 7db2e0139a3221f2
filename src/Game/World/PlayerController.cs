using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The hero whom the player leads: one at a time, as long as the world's scene lives.</summary>
sealed partial class PlayerController : GameEntity
{
    const float BOOST = 1.35f;

    // How long the current action's clip holds, and how long until the next attack.
    float actionLock, attackCooldown;
    string? lastStopLog;
    bool emoteOn;
    RynAppearance appearance;

    public override bool IsHero => true;
    public override int ServerId => Hero.Id ?? -1;
    public override string? DisplayName => Hero.Name;

    public bool IsWalkingPath => path.Count > 0;
    public bool IsActing => actionLock > 0 || attackCooldown > 0;

    bool IsInSafeZone => MapAttributes.IsSafeZone(TileX, TileY);

    protected override void OnCreate()
    {
        Hero.Figure = this;
        (TileX, TileY) = (128, 128);
    }

    protected override void OnSetUp()
    {
        GameHud.EnsureExists();
        TouchControls.EnsureExists();
        RoofFader.EnsureExists();
        ViewClearer.EnsureExists();
        MapLoader.ResetForNewScene();
        if (MapLoader.LoadedMap != MapAttributes.CurrentMap)
            MapLoader.Load(MapAttributes.CurrentMap);

        appearance = Hero.Look;
        if (Hero.StartTile is { } tile)
            TeleportToTile(tile.X, tile.Y);
        else
            (TileX, TileY) = RynSpace.TileOf(Owner.Position);
        RebuildVisual();
        FigureLooks.Show(this);
    }

    /// <summary>The map was built again for another look: whatever the hero does goes on.</summary>
    public void OnNewLight() => RynLighting.ApplyAtPosition(Owner, BOOST);

    protected override void OnUpdate()
    {
        if (CharacterModelFactory.CcGuardOn != builtCcGuard && Animator.Alive())
            RebuildVisual();
        PcAttackSpeed.Tick();
        if (IsDead)
            return;

        if (actionLock > 0)
            actionLock -= Clock.StepF;
        if (attackCooldown > 0)
            attackCooldown -= Clock.StepF;
        EndEmote();
        RunOnAfterBlow();
        CastNext();
        FollowTargets();
        if (IsFreeToStep)
            StickStep();
        if (path.Count > 0)
            Walk();
        else
            Stand();
    }

    /// <summary>Fighting goes before talking, talking before picking up.</summary>
    void FollowTargets()
    {
        if (attackTarget.Alive())
            UpdateAttack();
        else if (talkTarget.Alive())
            UpdateTalk();
        else if (pickTarget.Alive())
            UpdatePickup();
    }

    void Stand()
    {
        runTicks = 0;
        // After a blow in passing he runs on from where he is: gliding back first would look like a jerk.
        if (isGliding && !IsHeldByPress)
            Glide();
        if (actionLock <= 0)
            Rest(StopKey);
        var place = Owner.Position;
        float ground = HeightGuard(place.X, place.Z, RynSpace.GroundHeight(place.X, place.Z, place.Y));
        if (MathF.Abs(ground - place.Y) <= 0.5f)
            return;
        Owner.Position = place with { Y = ground };
        RynLighting.ApplyAtPosition(Owner, BOOST);
    }

    void Rest(string clip)
    {
        Animator?.Play(clip);
        if (clip == lastStopLog)
            return;
        lastStopLog = clip;
        Log.Info($"[Anim] reposo -> {clip} (alas {Seen.Wing}, arma {Seen.Weapon0}/{Seen.Weapon1}, montura {Seen.Mount}, mapa {MapAttributes.CurrentMap})");
    }

    void Face(Vector3 point)
    {
        RynAngle = RynSpace.CreateAngle(Owner.Position.X, Owner.Position.Z, point.X, point.Z);
        Owner.LocalRotation = RynSpace.Yaw(RynAngle);
    }

    static int Distance((int X, int Y) a, (int X, int Y) b) => Math.Max(Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));

    static void Send(byte[] packet) => NetworkManager.Instance?.Send(packet);
}
