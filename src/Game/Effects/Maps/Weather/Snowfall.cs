/*
 * Keeps one pool of falling flakes and of drifters that the wind pushes over the ground. Each tick
 * works out how many are wanted, lets Move advance every live entry, and replaces those for which
 * it returns false. Under a Christmas roof lost ones are not replaced, so the pool runs empty.
 * Settings, zoom and storm change number and size through CountNow and New; without settings fixed
 * values serve.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Snow: flakes of three sizes that lie for a moment where they land, and snow that the wind drives over the ground.</summary>
sealed class Snowfall : Ambience
{
    enum Kind { Flake, Near, Large, Drift }

    record struct Flake(Kind Kind, GamePoint Place, GamePoint Speed, float Size, float Light);

    const int USUAL = 80, MOST = 1600, MOST_DRIFT = 80;

    static readonly Sheet flake = new("leaf01.jpg", folder: "World3"), large = new("leaf02.jpg", folder: "World3");

    Sheet small = flake;
    readonly Flake[] flakes = new Flake[MOST];
    int count;

    public int Count => count;

    // In the winter map it falls also without settings, but only so much.
    protected override Section Wish => WinterScenery.HasSnow ? Section.Hd("snow")
        : MapLoader.LoadedMap == MapNumbers.WINTER || IsOnRidge || ChristmasTown.IsOn ? Section.Always : Section.None;

    /// <summary>Where the wind drives ice past the frozen ridge.</summary>
    static bool IsOnRidge => MapLoader.LoadedMap is MapNumbers.RIDGE or MapNumbers.HATCHERY;

    protected override void Enter() =>
        (count, small) = (0, IsOnRidge ? new("leaf01.jpg", folder: $"World{MapLoader.FileIndex(MapLoader.LoadedMap)}") : flake);

    public override void Tick()
    {
        // Half the "drift" setting, thinned, and at most 80: 100 at a thinning of 1 gives 50. They
        // come on top of the falling flakes.
        int drifting = Math.Min((int)(View.Thinning * Settings.Number("drift", 0, 0, 400) / 2), MOST_DRIFT);
        int wanted = Math.Min(CountNow() + drifting, MOST);
        count = Math.Min(count, wanted);
        bool isIndoors = ChristmasTown.IsOn && ChristmasTown.IsRoofed(View.Focus);
        // Backwards, so that the last live flake, moved into a freed slot, is not moved twice. A
        // lost drifter is followed by a drifter, and any other by a falling flake.
        for (int i = count - 1; i >= 0; i--)
        {
            if (!Move(ref flakes[i]))
                flakes[i] = isIndoors ? flakes[--count] : flakes[i].Kind == Kind.Drift ? NewDrift() : New();
        }
        // In the loop below, the index is read before count++ raises it, so slots under drifting
        // get drifters and the later ones falling flakes.
        if (isIndoors)
            return;
        // What drifts over the ground comes first.
        while (count < wanted)
            flakes[count] = count++ < drifting ? NewDrift() : New();
    }

    public override void Draw()
    {
        var day = Air.Now.Daylight;
        for (int i = 0; i < count; i++)
        {
            ref readonly var flake = ref flakes[i];
            var place = flake.Place + flake.Speed * Progress;
            // Light dims the colour and not the alpha. Drifters are drawn low and wide: a size of
            // 20 is 4.4 high.
            var color = (day * flake.Light).WithAlpha(1);
            (flake.Kind == Kind.Large ? large : small).Face(place, flake.Size, flake.Kind == Kind.Drift ? 0.22f * flake.Size : flake.Size, color);
        }
    }

    int CountNow()
    {
        if (ChristmasTown.IsOn)
            return ChristmasTown.Flakes + View.MoreLeaves(ChristmasTown.Flakes);
        if (Settings.IsEmpty)
            return USUAL + View.MoreLeaves(USUAL);
        var winter = Section.OfMap("winter");
        // With the usual settings, a share of 1 and a zoom of 1, following the screen gives 80 *
        // 1.7 = 136 flakes. A full storm makes that 136 * 2.2, cut to 299, below its limit of 640
        // + 80 = 720. Without a storm the limit is "max" alone.
        float share = Maths.Clamp01(MathF.Max(View.Thinning, winter.Number("snowFpsK", 0.5f))), storm = PassingStorm.Strength;
        float density = Settings.Number("density", 1, 0, 8) * (Weather.FollowsScreen ? winter.Number("screenK", 1.7f) * ((View.Zoom - 1) * 0.35f + 1) : 1);
        int most = (int)Settings.Number("max", 640, 80, MOST), flakes = Math.Clamp((int)(share * density * USUAL), USUAL, most);
        float limit = storm > 0 ? share * MathF.Max(winter.Number("blizzardMax", 0), most + USUAL) : most;
        return (int)MathF.Min(flakes * (1 + storm * winter.Part("blizzard").Number("snowK", 1.2f, 0, 4)), limit);
    }

    /// <summary>False when it has melted, or nobody sees it any more.</summary>
    static bool Move(ref Flake flake)
    {
        if (View.IsOff(flake.Place, 0.2f))
            return false;
        var wind = Wind.Now;
        float ground = Weather.GroundAt(flake.Place);
        if (flake.Kind == Kind.Drift)
        {
            float gust = Wind.Gust;
            // Drifters hug the ground in waves, from 2 below it to 14 above. Their light goes a
            // twentieth of the way in each tick towards 0.15 in calm air or 0.6 at the height of a
            // gust. They never melt, and end only out of view.
            var place = flake.Place + wind * (2.2f + 2 * gust) + (Whole(-3, 3), Whole(-3, 3), 0);
            flake.Place = place.WithZ(ground + 6 + 8 * MathF.Sin((place.X + place.Y) * 0.01f));
            flake.Light += ((0.75f * gust + 0.25f) * 0.6f - flake.Light) * 0.05f;
            return true;
        }
        // Once down, a flake stays put and loses 0.05 of its light per tick, so one that starts at
        // 1 lies for about 20 ticks.
        if (flake.Place.Z <= ground)
        {
            flake.Speed = default;
            flake.Light -= 0.05f;
            return flake.Light > 0;
        }
        flake.Speed += (Whole(-8, 8) * 0.1f, Whole(-8, 8) * 0.1f, Whole(-8, 8) * 0.1f);
        flake.Place += flake.Speed + wind * (flake.Kind == Kind.Near ? 1.3f : 1);
        return !ChristmasTown.IsOn || !ChristmasTown.IsRoofed(flake.Place);
    }

    Flake New()
    {
        if (IsOnRidge)
            return new(Kind.Flake, Weather.InView(Whole(200, 400), 60), Turned((-Whole(50, 80), 0, 0), (0, 0, -Whole(30, 50))), OneIn(10) ? Whole(10, 13) : Whole(3, 13), 1);
        var winter = Section.OfMap("winter");
        float factor = winter.Number("flake", 5) / 5 * (PassingStorm.Strength * winter.Number("blizzardFlake", 0) + 1);
        // From farther away they would be too small to see.
        float far = Maths.Clamp(View.Focus.Distance(View.Eye) / 1700, 0.7f, 2.6f);
        // Size grows with half of the extra distance: at 3400 from the eye far is 2, and with a
        // factor of 1 the flake is 5 * 1.5 = 7.5.
        var (kind, size, light) = (Kind.Flake, Settings.IsEmpty ? 5 : 5 * factor * ((far - 1) * 0.5f + 1), 1f);
        if (!Settings.IsEmpty && OneIn(5))
            (kind, size, light) = (Kind.Near, ((factor - 1) * 0.6f + 1) * Whole(12, 20), winter.Number("nearLight", 0.55f));
        // Drawn after the near ones and may replace one: the size is then 10, but the light stays
        // that of a near flake.
        if (OneIn(10))
            (kind, size) = (Kind.Large, 10);
        var place = Weather.InView(Real(120, 420) * ((View.Zoom - 1) * 0.5f + 1), 40);
        return new(kind, place, Turned((-30, 0, 0), (0, 0, -Whole(8, 24))), size, light);
    }

    static Flake NewDrift()
    {
        // The height from InView is dropped; the drifter starts just above the ground, and Move
        // sets its height anew from the first tick on.
        var place = Weather.InView(6, 0);
        return new(Kind.Drift, place.WithZ(Weather.GroundAt(place) + Whole(4, 30)), default, Whole(18, 40), Whole(20) * 0.01f + 0.25f);
    }
}
