/*
 * Runs a figure's death from the blow to the removal of its object. Die acts once, stores the
 * starting place and turn and chooses the kind of death; from then on OnUpdate calls only
 * PlayDeath, which moves the body by deadTimer.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// A death ends with the object: after lying there for a while, tipping over, falling into the void, or doing both at once.
partial class NetEntity
{
    const float LIES = 6, TIPS = 1.1f, TIPPED_GONE = 1.6f, FALLS = 2;

    bool isTipping, isFalling;
    float deadTimer, fallV0, fallA;
    Vector3 deathPlace;
    Quaternion deathTurn;

    /// <summary>In the Chaos Castle a tile without ground is an abyss.</summary>
    public static bool IsChaosCastleVoid(int x, int y) =>
        MapAttributes.InChaosCastle && (MapAttributes.At(x, y) & MapAttributes.TW_NOGROUND) != 0;

    public override void Die()
    {
        // A second call would start the timer and the sounds again.
        if (IsDead)
            return;
        IsDead = true;
        path.Clear();
        Ambiences.Get<DarkEyes>().Crumble(this);
        if (Animator.Alive() && Animator.HasClip("die"))
            Animator.Play("die", restart: true);
        if (Equipment is { } worn)
            RynAudio.Pain(Owner.Position, worn.Appearance.ServerClass, dying: true);
        else
            RynAudio.Monster(SoundModel, 2, Owner.Position);

        // Nobody taps or hits the dead.
        List<Collider> colliders = [];
        Owner.GetAllBelow(colliders, includeInactive: true);
        foreach (var collider in colliders)
            collider.Enabled = false;

        deadTimer = 0;
        // Each frame is reckoned from this place and turn, so no error adds up.
        deathPlace = Owner.Position;
        deathTurn = Owner.LocalRotation;
        isTipping = TypeNumber is >= 131 and <= 134;
        isFalling = IsChaosCastleVoid(TileX, TileY);
        if (isFalling)
        {
            fallV0 = Dice.Main.Range(10f, 19f) * 25;
            fallA = Dice.Main.Range(3f, 5f) * 625;
            RynAudio.Play(96, Owner.Position);
        }
    }

    void PlayDeath()
    {
        deadTimer += Clock.StepF;
        if (isTipping)
        {
            // Squared, the tipping starts slowly: half way, at 0.55 seconds, it is 21.25 degrees
            // and 35 units down, at the end 85 and 140.
            float part = Maths.Clamp01(deadTimer / TIPS);
            Owner.LocalRotation = deathTurn * Turn.About(Vector3.UnitX, -85 * part * part);
            Owner.Position = deathPlace - new Vector3(0, 140 * part * part, 0);
            if (deadTimer > TIPS)
                HideModel();
        }
        // Comes second, so a body that does both keeps the tilt but falls by this: 250 and 1875
        // make 4250 units in 2 seconds.
        if (isFalling)
            Owner.Position = deathPlace - new Vector3(0, deadTimer * fallV0 + deadTimer * deadTimer * fallA / 2, 0);
        // Tipping decides first, even over the void.
        if (deadTimer > (isTipping ? TIPPED_GONE : isFalling ? FALLS : LIES))
            Owner.Destroy();
    }

    void HideModel()
    {
        List<Renderer> renderers = [];
        Owner.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
            renderer.Enabled = false;
    }
}
