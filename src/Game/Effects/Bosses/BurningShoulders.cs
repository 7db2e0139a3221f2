/*
 * Each tick sends one flame from bone 6 and one from bone 13, while blows are left to the OnStrike
 * inherited from FireRinger.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Fire blows out of its shoulders, and the ground around it lies in the dark.</summary>
sealed class BurningShoulders(SceneObject model, string path) : FireRinger(model, path)
{
    static readonly Particle flame = new(Sheets.Fire, 24) { Color = new(1, 0.6f, 0.4f), Motion = Motions.Flame };

    public override void Dress() => BossLooks.Wear(Thing, Path, "bv02_2.jpg", "bv01_2.jpg");

    public override void Tick()
    {
        Burn(6);
        Burn(13);
    }

    public override void Draw() => DarkGround.Draw(Place);

    void Burn(int shoulder)
    {
        if (Bones.Has(shoulder))
        {
            // The speed is about -3.2 to -4.8 along y, turned by the figure's angle so that the
            // jets swing round with the body.
            Emit(flame with
            {
                Place = Bones.At(shoulder), Speed = Turned(Figure!.RynAngle, (0, Whole(32, 48) * -0.1f, 0)),
                Scale = Whole(128, 192) * 0.01f, Turn = Whole(360),
            });
        }
    }
}
