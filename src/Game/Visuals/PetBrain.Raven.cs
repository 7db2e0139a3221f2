/*
 * Moves a raven pet one tick at a time and runs its attacks. RavenTick chooses by the owner's
 * tile: in a safe zone the raven drops its attack and perches on the hand, elsewhere AttackTick
 * gets the tick first and FlyAbout takes it when there is no fight. RavenAttack finds an owner's
 * raven in the shared list and sets rai, which the following ticks carry out. The movement methods
 * change p by reference and leave angle and pitch for OnUpdate to turn into a rotation.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The raven sits on its owner's hand in towns, flies about elsewhere, and attacks when the server says so.
partial class PetBrain
{
    const int CHARGE_TICKS = 15, BLAST_BONE = 6;

    /// <summary>
    /// A dive goes Attack, Escape, None and a spell goes Magic, None. Losing the target ends
    /// either, except during Escape, which no longer needs one.
    /// </summary>
    enum RAi { None, Attack, Escape, Magic }

    /// <summary>
    /// OnEnable and OnDisable keep this list, so a disabled brain is not found. It holds pets of
    /// other kinds too, hence the check of Mode in RavenAttack.
    /// </summary>
    static readonly List<PetBrain> brains = [];

    SceneObject? leftHand, rTarget;
    /// <summary>
    /// In flight ahead is zero or negative, and FlyAbout negates it to go forward. rVel is the
    /// dive's way in a tick, rGrav what the next tick adds to it.
    /// </summary>
    float ahead, climb, rVel, rGrav;
    int lostTicks, rLife, rAtkTime;
    RAi rai;

    /// <summary>The raven of this owner attacks; false when there is none. Kind 0 dives, all others cast.</summary>
    public static bool RavenAttack(SceneObject? owner, SceneObject? target, int kind)
    {
        if (!owner.Alive() || !target.Alive())
            return false;
        var raven = brains.Find(brain => brain.Mode == Kind.Raven && brain.Followed == owner);
        raven?.StartAttack(target, kind);
        return raven is not null;
    }

    void StartAttack(SceneObject target, int kind)
    {
        (rTarget, rLife, rAtkTime) = (target, 0, 0);
        rai = kind == 0 ? RAi.Attack : RAi.Magic;
        (rGrav, rVel) = (0.5f, 20 + Dice.Main.Range(0, 10));
        RynAudio.Play(kind == 0 ? RynSoundTable.DSPIRIT_RUSH : RynSoundTable.DSPIRIT_MISSILE, Owner.Position);
    }

    void RavenTick(ref Vector3 p, Vector3 owner)
    {
        var (tileX, tileY) = RynSpace.TileOf(owner);
        if (MapAttributes.IsSafeZone(tileX, tileY))
        {
            rai = RAi.None;
            if (!leftHand.Alive())
                leftHand = EquipmentVisual.FindBone(OwnerVisual!.Owner, "Bip01 L Hand");
            if (leftHand is not null)
            {
                Perch(ref p, leftHand.ToWorld(new(-10, 0, 10)));
                return;
            }
        }
        else if (AttackTick(ref p, owner))
        {
            return;
        }
        FlyAbout(ref p, owner);
    }

    void Perch(ref Vector3 p, Vector3 hand)
    {
        float distance = Vector3.Distance(p, hand);
        if (distance > 50)
        {
            speed++;
            angle = AngleTo(p, hand);
            // The share of the way is capped at 1, so a fast raven can't overshoot the hand. At
            // distance 100 and speed 10 it goes 10 units.
            p += (hand - p) * MathF.Min(MathF.Max(speed, 3) / distance, 1);
            Play("a1");
            return;
        }
        (p, speed, pitch) = (hand, 3, 0);
        angle = -120 - Turn.ToEuler(Followed!.Rotation).Y;
        Play("a2");
    }

    void FlyAbout(ref Vector3 p, Vector3 owner)
    {
        var dice = Dice.Main;
        float distance = FlatDistance(p, owner);
        bool isFar = distance >= 150;
        if (isFar)
            angle = TurnTo(angle, AngleTo(p, owner), 5 + dice.Range(0, 15));
        Advance(ref p, -ahead);
        p.Y += climb;

        float wanted = owner.Y + (OwnerVisual!.Appearance.Mount == RynAppearance.MountDarkHorse ? 350 : 250);
        int patience = 28;
        if (p.Y < wanted)
            (pitch, climb, patience) = (MathF.Max(pitch - 2, -15), MathF.Max(climb, 1), 10);
        else if (p.Y > wanted + 100)
            (pitch, climb, patience) = (MathF.Min(pitch + 2, 15), MathF.Min(climb, -1), 20);
        if (dice.Chance(1f / patience))
        {
            // Halving makes ahead near a tenth of the push: with pushes of 160 it goes -8, -12,
            // -14, so "a1" starts with the third.
            int push = isFar ? 128 + dice.Range(0, 64) : 32 + dice.Range(0, 8);
            if (!isFar)
                angle += dice.Range(0, 60);
            (ahead, climb) = ((ahead - 0.1f * push) * 0.5f, 0.1f * dice.Range(-32, 32));
        }
        Play(ahead < -12 ? "a1" : "stop");
        RavenLights.Fly(GamePoint.Of(p + new Vector3(dice.Range(-25, 26), dice.Range(-10, 21), dice.Range(-25, 26))));

        // Only the jump clears lostTicks. The 91st tick counted triggers it, after some 3.6
        // seconds at 25 a second.
        if ((distance > 640 || p.Y < owner.Y - 200) && ++lostTicks > 90)
        {
            lostTicks = 0;
            p = owner + new Vector3(0, 250, 0);
        }
        if (dice.Chance(1 / 6000f))
            RynAudio.Play(RynSoundTable.DSPIRIT_SHOUT, p);
    }

    /// <summary>False when there is nothing to fight.</summary>
    bool AttackTick(ref Vector3 p, Vector3 owner)
    {
        if (rai == RAi.None)
            return false;
        bool hasTarget = rTarget.Alive() && rTarget.ActiveInHierarchy;
        if (!hasTarget && rai != RAi.Escape)
        {
            rai = RAi.None;
            return false;
        }
        // The cap holds rAtkTime at 15, which is odd, so from then on Dive's test for odd ticks
        // passes at each tick instead of every other.
        rAtkTime = Math.Min(rAtkTime + 1, CHARGE_TICKS);
        var model = Anim!.Owner;
        if (rai == RAi.Magic)
        {
            angle = TurnTo(angle, AngleTo(p, rTarget!.Position), 40);
            if (rAtkTime < CHARGE_TICKS)
            {
                RavenLights.Charge(model);
                return true;
            }
            RavenLights.Shoot(model, GamePoint.Of(rTarget.Position + new Vector3(0, 80, 0)));
            rai = RAi.None;
            return true;
        }

        float climbing = pitch * Maths.DegreesToRadians;
        // It moves along the angle and pitch of the tick before; Dive only steers for the next
        // one.
        Advance(ref p, MathF.Cos(climbing) * rVel);
        p.Y -= MathF.Sin(climbing) * rVel;
        if (rai == RAi.Attack)
        {
            Dive(p, rTarget!.Position + new Vector3(0, 50, 0), owner, model);
        }
        else
        {
            if (FlatDistance(p, owner) >= 250)
                rai = RAi.None;
            rVel--;
        }
        Play("a3");
        return true;
    }

    void Dive(Vector3 p, Vector3 aim, Vector3 owner, SceneObject model)
    {
        angle = TurnTo(angle, AngleTo(p, aim), rVel);
        pitch = TurnTo(pitch, MathF.Atan2(p.Y - aim.Y, FlatDistance(p, aim)) * Maths.RadiansToDegrees, rVel);
        // rLife is counted after this test, so a dive gives up at its 22nd tick at the latest.
        // Pitch -45 makes the escape climb.
        if (Vector3.Distance(p, aim) < 20 || rLife > 20)
            (rai, pitch) = (RAi.Escape, -45);
        rLife++;
        // From 20 the speed goes 20.5, 21.2, 22.1. It is also the most degrees to turn in a tick,
        // so a faster raven steers harder.
        rVel += rGrav;
        rGrav += 0.2f;
        bool airForce = p.Y > owner.Y + 100 && rAtkTime > 3 && rAtkTime % 2 == 1;
        RavenLights.Dive(GamePoint.Of(p), angle, rAtkTime, airForce ? GamePoint.Of(BonePos(model, BLAST_BONE) ?? p) : null);
    }

    /// <summary>A little before a bone of the raven, by its number; null when it has fewer.</summary>
    static Vector3? BonePos(SceneObject model, int bone) =>
        model.Skeleton is { } pose && bone < pose.Skeleton.Count ? Vector3.Transform(new(50, 0, 0), pose.WorldMatrixOf(bone)) : null;
}
