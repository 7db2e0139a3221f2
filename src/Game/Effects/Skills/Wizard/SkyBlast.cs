/*
 * Falls along a slope from SkyFall, drawing a trail, and bursts at the height of the target or
 * when its life runs out. The trail is a separate effect, shown in Begin, fed in Fly and released
 * in End.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A blue comet that falls aslant and bursts.</summary>
sealed class SkyBlast : ModelEffect
{
    readonly GamePoint target;
    readonly Trail trail = new(Sheets.LaserStreak, width: 100, new(0.4f, 0.6f, 1), most: 12);

    public SkyBlast(GamePoint ground) : base("Skill/Blast01", life: 30)
    {
        target = ground;
        // At changes the height but keeps the rate of fall and works out the sideways speed again,
        // so the comet still meets the target.
        var fall = SkyFall.Onto(target).At(target, Whole(300, 800));
        (Shines, Place, Angles, Scale, Speed) = (0, fall.Start, (0, 20, 0), Whole(10, 18) * 0.1f, fall.Speed);
    }

    public override bool Begin() => base.Begin() && Show(trail) is not null;

    protected override void Fly()
    {
        trail.Push(Place);
        float shine = Whole(7, 11) * 0.1f;
        Light(Place, new(0.2f * shine, 0.4f * shine, shine), tiles: 2);
        if (Place.Z > target.Z && Left > 0)
            return;
        var ground = Place.WithZ(target.Z);
        Stones.Throw(ground, 6);
        Emit(new(Sheets.Ring, 10) { Place = ground + (0, 0, 80), Grows = 0.2f, Fades = true });
        Show(new Explosion(ground + (0, 0, 80), Color.White));
        Stop();
    }

    public override void End()
    {
        base.End();
        trail.Release();
    }
}
