/*
 * Sends frozen images of the caster from foe to foe. Begin chooses the targets and makes one image
 * for each, Tick times the take-offs and hits, Draw slides and fades the images, and End destroys
 * them. Both lists share their index: image i goes to target i, from target i - 1 or, for the
 * first, from start. Each leap begins STEP ticks after the one before.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Images of somebody, in the pose of the cast, that slide to the target and from there to further foes near by.</summary>
sealed class Leap(Cast cast) : Effect
{
    const int MOST_LEAPS = 2, MOST_TARGETS = 5, STEP = 4;
    const float REACH = 300;

    readonly List<Anchor> targets = [cast.Target];
    readonly List<SceneObject> images = [];
    /// <summary>
    /// Read as soon as the Leap is made, so cast.By has to be there by then; ShadowLeap checks
    /// that.
    /// </summary>
    readonly GamePoint start = GamePoint.Of(cast.By!);

    public override bool Begin()
    {
        // Counted before anything is copied, so a Leap beyond the limit makes no images.
        int running = 0;
        Each<Leap>(_ => running++);
        if (running >= MOST_LEAPS)
            return false;
        FindMore();
        foreach (var _ in targets)
            images.Add(FrozenImage.Of(cast.By!));
        return true;
    }

    public override void Tick()
    {
        for (int i = 0; i < targets.Count; i++)
        {
            // Where somebody has left, his last place counts.
            targets[i] = targets[i] with { Otherwise = targets[i].Place };
            // The leap's own clock: the first takes off at Age 5 and hits at 8, the third at 13
            // and 16.
            int age = Age - STEP * i;
            if (age == 8)
                Hit(targets[i].Place, isFirst: i == 0);
            else if (age == 5 && ModelEffect.HasRoom)
                TakeOff(i == 0 ? start : targets[i - 1].Place);
        }
        // The last image is gone at STEP * count + 10, so this comes after all of them; five
        // targets stop at Age 35.
        if (Age > STEP * targets.Count + 14)
            Stop();
    }

    public override void Draw()
    {
        for (int i = 0; i < images.Count; i++)
        {
            // Image i sets out at STEP * (i + 1) and needs 4 ticks, so it arrives as Tick lets the
            // hit happen: for the first, 4 and 8.
            float age = Progress + Age - STEP * (i + 1);
            images[i].Active = age is >= 0 and <= 10;
            if (images[i].Active)
                Slide(images[i], i == 0 ? start : targets[i - 1].Place, targets[i].Place, age);
        }
    }

    public override void End()
    {
        foreach (var image in images)
            image.Destroy();
    }

    void FindMore()
    {
        var first = cast.Target.Place;
        // Distances count from the first target, not from leap to leap, and the nearest come
        // first. The first target is already in the list, so cast.At is left out. Without a
        // manager there are no further targets.
        var near = WorldEntityManager.Instance?.All
            .Where(other => other.Alive() && !other.IsDead && other.IsMonster && other.Owner != cast.At)
            .Select(other => (other.Owner, Distance: GamePoint.Of(other.Owner).Distance(first)))
            .Where(other => other.Distance < REACH)
            .OrderBy(other => other.Distance)
            .Take(MOST_TARGETS - 1);
        foreach (var (other, _) in near ?? [])
            targets.Add(new(other, GamePoint.Of(other)));
    }

    void Slide(SceneObject image, GamePoint from, GamePoint to, float age)
    {
        const float STANDS_OFF = 60;
        var way = (to - from).WithZ(0);
        // The copied pose already faces the way of the cast, so only the difference is turned.
        // Over less than 1 there is no clear direction, and the rotation stays.
        if (way.Length > 1)
            image.Rotation = RynSpace.Yaw(from.HeadingTo(to) - cast.Heading);
        // Stops 60 short of the foe, so as not to stand inside him; from nearer than that it goes
        // all the way.
        if (way.Length > STANDS_OFF)
            to -= way.Direction() * STANDS_OFF;
        image.Position = (from + (to - from) * Maths.Clamp01(age / 4)).ToEngine();
        // 0.9 during the slide, then 0.15 less per tick: 0 at age 10, just when Draw hides the
        // image. An exposure above 1 is divided out.
        float light = (age < 4 ? 0.9f : MathF.Max(0.9f - (age - 4) * 0.15f, 0)) / MathF.Max(Air.Now.Exposure, 1);
        EffectModels.Tint(image, new(light, light, light));
    }

    static void Hit(GamePoint place, bool isFirst)
    {
        Emit(new(Sheets.Hit, 8) { Place = place + (0, 0, 90), Scale = 1.6f, Turn = Whole(360), Fades = true });
        Puffs.Ring(place + (0, 0, 90), 10, 8, Sheets.Spark3, new(1, 0.6f, 0.3f), 1.2f, 10);
        Light(place, new(1, 0.5f, 0.3f), tiles: 2);
        if (!isFirst)
            Sound(939, place);
    }

    static void TakeOff(GamePoint place) => Show(new ModelEffect("Effect/shockwave01", life: 12)
    {
        Shines = ModelEffect.ALL, IsLight = true, Counts = true, Place = place, Angles = (90, 0, 0), Scale = 0.8f, Color = new(0.6f, 0.6f, 0.6f), Dims = 0.85f, Swells = 1.08f,
    });
}
