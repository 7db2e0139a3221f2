/*
 * Steers a pet in steps of 1/25 second, whatever the frame rate. OnUpdate reads the position, lets
 * the one movement method for Mode change it by reference, writes it back, and after the steps
 * sets the rotation from angle. A pet isn't a child of its owner, so it destroys itself once
 * Followed is null. OnEnable and OnDisable keep it in brains, where the raven's attack looks for
 * it.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>How pets behave: some hover, some collect money, the raven fights.</summary>
sealed partial class PetBrain : Component
{
    const int MOST_TICKS = 10;

    public enum Kind { Mount, Demon, Stand, Collecter, Skeleton, Unicorn, Raven }

    float angle, pitch, speed, tickAcc;

    public EquipmentVisual? OwnerVisual { get; set; }
    public SmdAnimator? Anim { get; set; }
    public Kind Mode { get; set; }

    SceneObject? Followed => PetVisuals.WalkerOf(OwnerVisual);

    /// <summary>The hero's own pets fetch money for real.</summary>
    bool LocalOwner => Followed is { } followed && followed == Hero.Figure?.Owner;

    float Lift => Mode switch
    {
        Kind.Demon or Kind.Stand => 230,
        Kind.Collecter => 20,
        Kind.Skeleton => 50,
        Kind.Unicorn => 200,
        _ => 250,
    };

    /// <summary>Appears above the owner, who has found its own place by now.</summary>
    protected override void OnSetUp()
    {
        if (Followed is not { } followed)
            return;
        Owner.Position = followed.Position + new Vector3(Dice.Main.Range(-60f, 60), Lift, Dice.Main.Range(-60f, 60));
        angle = Dice.Main.Range(0f, 360);
    }

    public static float AngleTo(Vector3 from, Vector3 to) => RynSpace.CreateAngle(from.X, from.Z, to.X, to.Z);

    /// <summary>Turns by at most so many degrees.</summary>
    public static float TurnTo(float from, float to, float most)
    {
        // From 0 to 90 with most 20 gives 20; from 80 to 90 gives exactly 90, so it never swings
        // past the goal.
        float way = Maths.DeltaAngle(from, to);
        return MathF.Abs(way) < most ? to : from + MathF.CopySign(most, way);
    }

    public static float FlatDistance(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Z - b.Z).Length();

    protected override void OnEnable() => brains.Add(this);
    protected override void OnDisable() => brains.Remove(this);

    protected override void OnUpdate()
    {
        if (Followed is not { } followed)
        {
            Owner.Destroy();
            return;
        }
        tickAcc += Clock.StepF * 25;
        // A frame of one second owes 25 ticks: 10 run now, and the other 15 stay in tickAcc for
        // the next frames.
        for (int i = 0; i < MOST_TICKS && tickAcc >= 1; i++, tickAcc--)
        {
            var p = Owner.Position;
            if (Mode == Kind.Raven)
                RavenTick(ref p, followed.Position);
            else if (Mode is Kind.Demon or Kind.Stand)
                Hover(ref p, followed.Position);
            else
                Collect(ref p, followed.Position);
            Owner.Position = p;
        }
        var turn = RynSpace.Yaw(angle);
        Owner.Rotation = Mode == Kind.Raven ? turn * Turn.About(Vector3.UnitX, pitch) : turn;
    }

    void Hover(ref Vector3 p, Vector3 owner)
    {
        float distance = FlatDistance(p, owner);
        p.Y = owner.Y + Lift;
        if (distance >= 2500)
            p = owner + new Vector3(0, Mode == Kind.Stand ? 200 : Lift, 0);
        else if (distance >= 50)
            angle = TurnTo(angle, AngleTo(p, owner), 10);
        Advance(ref p, speed);
        // The floor of 1 keeps the logarithm from going below zero. At distance 100 pull is 9.2,
        // which makes a speed of 14.2 for a Demon and 16.6 for a Stand; the next tick moves by it.
        float pull = 2 * MathF.Log(MathF.Max(distance, 1));
        speed = distance <= 50 ? 0 : Mode == Kind.Demon ? pull + 5 : 1.8f * pull;
    }

    void Advance(ref Vector3 p, float step)
    {
        float radians = angle * Maths.DegreesToRadians;
        // Angle 0 goes along -Z and 90 along +X.
        p += new Vector3(MathF.Sin(radians) * step, 0, -MathF.Cos(radians) * step);
    }

    void Play(string key)
    {
        if (Anim.Alive() && Anim.HasClip(key))
            Anim.Play(key);
    }
}
