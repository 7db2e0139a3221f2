/*
 * Starts a rock high above and beside its target with a speed that covers the way in 12 ticks. Fly
 * leaves a trail in each tick and ends the fall with a blast, whose element follows the same flag
 * as the trail.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A rock that falls from the sky onto a place and strikes there, burning or with blue sparks.</summary>
sealed class FallingRock : ModelEffect
{
    static readonly Particle flame = new(Sheets.Fire, 14) { Scale = 1.2f, Color = new(1, 0.6f, 0.4f), Motion = Motions.Flame };
    static readonly Particle glow = new(Sheets.FlareBlue, 3) { Scale = 1.2f, Fades = true };

    readonly GamePoint target;
    readonly bool burns;

    public FallingRock(string model, GamePoint target, float scale, bool burns, int shines = SmdModelLoader.NONE) : base(model, life: 30)
    {
        (this.target, this.burns) = (target, burns);
        var start = target + (Whole(150, 350), Whole(-50, 50), Whole(700, 1000));
        (Place, Angles, Scale, Speed, Shines) = (start, (0, 20, 0), scale, (target - start) / 12, shines);
    }

    protected override void Fly()
    {
        Emit(burns ? flame with { Place = Place, Turn = Whole(360) } : glow with { Place = Place });
        // Height alone tells the arrival, with 20 units to spare. The check of Left makes it
        // strike before its life runs out, even if it is still higher.
        if (Place.Z > target.Z + 20 && Left > 1)
            return;
        Blast.Hit(Place, burns ? Element.Fire : Element.Lightning);
        Stop();
    }
}
