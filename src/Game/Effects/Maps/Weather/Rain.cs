/*
 * Runs a pool of falling drops on two maps, with splashes and lightning only on the stormy one.
 * New works out how many ticks a drop has until it lands, Tick counts them down and puts a fresh
 * drop in the same slot, and Draw only places the streaks between ticks. No drop is tested against
 * the ground while it falls. The live drops are the first count entries of the array.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Slanting rain that splashes on the ground, and lightning now and then. Between the sky islands it falls into nothing.</summary>
sealed class Rain : Ambience
{
    /// <summary>
    /// Left is the number of ticks until the drop lands. Up reaches from the middle of the streak
    /// to its end, so a streak is twice HEIGHT, or 40, long.
    /// </summary>
    record struct Drop(GamePoint Place, GamePoint Speed, GamePoint Up, int Left);

    const int MOST = 1200, IN_THE_SKY = 80;
    const float WIDTH = 1, HEIGHT = 20, NEAREST = 350;

    static readonly Sheet streak = new("rain01.tga", folder: "World1"), ripple = new("rain02.tga", folder: "World1"), splash = new("rain03.tga", folder: "World10");
    static readonly Particle ring = new(ripple, 20) { Grows = 0.03f }, drops = new(splash, 20) { Grows = 0.03f };

    readonly Drop[] rain = new Drop[MOST];
    int count;
    float stroke = -1, nextStroke;
    GamePoint struck;

    /// <summary>
    /// The sky map needs only its section to be on; the other one also needs the "rain" amount to
    /// be at least 0.5.
    /// </summary>
    protected override Section Wish => Section.OnMap(MapNumbers.DEVIL_SQUARE, MapNumbers.SKY) is { IsOn: true } here && (MapLoader.LoadedMap == MapNumbers.SKY || Ds("rain", 1) >= 0.5f) ? here : Section.None;

    protected override void Enter() => (count, stroke, nextStroke) = (0, -1, Now + Real(3, 8));

    public override void Tick()
    {
        bool isStormy = MapLoader.LoadedMap == MapNumbers.DEVIL_SQUARE;
        int usual = isStormy ? (int)Maths.Clamp(Ds("rainMax", 200), 0, MOST) : IN_THE_SKY, wanted = Math.Min(usual + View.MoreLeaves(usual), MOST);
        // Fewer wanted drops simply cut off the tail. More are added below, after the others have
        // moved.
        count = Math.Min(count, wanted);
        for (int i = 0; i < count; i++)
        {
            ref var drop = ref rain[i];
            drop.Place += drop.Speed;
            if (--drop.Left > 0)
                continue;
            // The landing point can lie a little above or below the ground, as ticks are whole, so
            // the splash is set on the ground's own height.
            if (isStormy && Chance(Maths.Clamp01(Ds("splash", 0.5f))))
                Splash(drop.Place.WithZ(Weather.GroundAt(drop.Place)));
            drop = New(isStormy);
        }
        while (count < wanted)
            rain[count++] = New(isStormy);
        if (isStormy && Ds("lightning", 1) >= 0.5f)
            Strike();
    }

    public override void Draw()
    {
        for (int i = 0; i < count; i++)
        {
            ref readonly var drop = ref rain[i];
            // Invisible up to 350 from the eye and full from 700: at 525 it is half seen.
            var place = drop.Place + drop.Speed * Progress;
            // Right before the eye a drop would be a beam.
            float seen = Maths.Clamp01((place.Distance(View.Eye) - NEAREST) / NEAREST);
            GamePoint side = (WIDTH, WIDTH, 0);
            if (seen > 0)
                streak.Quad(place - side - drop.Up, place + side - drop.Up, place + side + drop.Up, place - side + drop.Up, Air.Now.Daylight * seen);
        }
    }

    static float Ds(string key, float otherwise) => Section.Gfx("ds").Amount(key, otherwise);

    /// <summary>It flies straight, so its landing is worked out once.</summary>
    static Drop New(bool isStormy)
    {
        var place = Weather.InView(isStormy ? Whole(300, 500) : Whole(200, 400), 120);
        Angles tilt = (isStormy ? -(OneIn(2) ? Whole(20, 40) : Whole(30, 50)) : -30, 0, 0);
        var speed = tilt.Turned((0, 0, -(isStormy ? Whole(40) + 30 : Whole(20, 44))));
        // A first guess with the ground under the starting place, then a second with the ground
        // where that guess lands, since slanting drops come down elsewhere. Falling 26 a tick from
        // 390 above the ground gives 15 ticks. The clamp gives a drop that would start below its
        // landing ground one tick, and ends the others after 60 at most.
        float ticks = (place.Z - Weather.GroundAt(place)) / -speed.Z;
        ticks = (place.Z - Weather.GroundAt(place + speed * ticks)) / -speed.Z;
        return new(place, speed, tilt.Turned((0, 0, HEIGHT)), Math.Clamp((int)ticks, 1, 60));
    }

    static void Splash(GamePoint place)
    {
        float scale = (Whole(6) + 8) * 0.1f;
        if (OneIn(4))
            Emit(ring with { Place = place + (0, 0, 10), Scale = scale });
        else
            Emit(drops with { Place = place + (Whole(10) - 5, Whole(10) - 5, Whole(10) + 5), Scale = scale });
    }

    /// <summary>One stroke, seconds apart from the next: quick flashes again and again can harm people.</summary>
    void Strike()
    {
        // A stroke keeps its place for its whole length, while the light is sent again in each
        // tick for as long as the flash is above 0. The next start is drawn together with this
        // one, 4 to 11 seconds on.
        if (Now >= nextStroke)
        {
            (stroke, nextStroke) = (Now, Now + Real(4, 11));
            struck = View.Focus + (Whole(1200) - 600, Whole(1200) - 600, 0);
        }
        float bright = 1.5f * DoubleFlash.At(Now - stroke);
        if (bright > 0)
            Light(struck, new(0.2f * bright, 0.3f * bright, 0.5f * bright), tiles: 12);
    }
}
