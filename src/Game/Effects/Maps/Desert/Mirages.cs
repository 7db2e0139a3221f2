/*
 * Keeps a few shining patches on the sand ahead, which fade as the player nears them. Tick moves
 * each patch's Strength towards a target set by distance, removes spent ones and calls Appear when
 * there are too few. Draw multiplies Strength by Clarity, which depends on hour, sunshine and
 * storm, and lays a patch on the ground with two trembling bands above it.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Around noon the sand far ahead shines like water. Whoever comes near finds nothing.</summary>
sealed class Mirages : Ambience
{
    /// <summary>
    /// Strength is the patch's own fade, from 0 to 1, and only Tick changes it. Phase sets its
    /// flicker and texture apart from the others'.
    /// </summary>
    record struct Mirage(GamePoint Place, float Width, float Phase, float Strength);

    const int MOST = 4;

    static readonly Color sky = new(0.62f, 0.75f, 0.85f);
    static readonly Sheet shimmer = new("sand01.jpg", folder: "Object9");

    readonly List<Mirage> mirages = new(MOST);
    float nextTry;

    public int Count => mirages.Count;

    protected override Section Wish => Desert.Wish("mirage");

    /// <summary>How clearly one would see them now, 0 to 1.</summary>
    float Clarity => Maths.Clamp01(Settings.ByHour("byHour", (9.5f, 0), (11.5f, 1), (15, 1), (17, 0))) * MathF.Min(DesertWind.Sunshine, 1) * (1 - PassingStorm.Strength);

    protected override void Enter() => DesertSand.Load();

    protected override void Leave()
    {
        mirages.Clear();
        // Lets the first mirage of the next visit appear without a wait.
        nextTry = 0;
    }

    public override void Tick()
    {
        const float CHANGE = 0.016f, FADING_UNITS = 600;
        // With 0 wanted, the patches already there are not cut off: each gets the target 0 and
        // fades.
        int wanted = Clarity > 0.03f && DesertSand.IsThere ? Settings.Count("count", 2, MOST) : 0;
        float distance = Settings.Number("distance", 1600), near = Settings.Number("fadeNear", 900);
        for (int i = mirages.Count - 1; i >= 0; i--)
        {
            ref var mirage = ref CollectionsMarshal.AsSpan(mirages)[i];
            // With fadeNear at 900 the target is 0 up to 900 away, 0.5 at 1200 and 1 from 1500 on.
            // Patches beyond the wanted number get 0 wherever they lie.
            float away = mirage.Place.Along(View.Focus), target = i < wanted ? Maths.Clamp01((away - near) / FADING_UNITS) : 0;
            // A full fade takes about 63 ticks, 1 / 0.016.
            mirage.Strength = Maths.MoveTowards(mirage.Strength, target, CHANGE);
            // && binds before ||: a faded patch goes if it has no target or lies beyond 1.9 times
            // the distance, and one beyond 2.2 times goes at once, however bright. At the usual
            // 1600 these limits are 3040 and 3520.
            if (mirage.Strength <= 0.001f && (target == 0 || away > 1.9f * distance) || away > 2.2f * distance)
                mirages.RemoveAt(i);
        }
        if (mirages.Count < wanted && Now >= nextTry)
            Appear(distance);
    }

    public override void Draw()
    {
        float clarity = Clarity;
        if (clarity <= 0.01f)
            return;
        var own = Settings.Color("color", sky);
        var color = DayAndNight.IsOn ? Color.Lerp(Air.Now.Fog, own, Settings.Number("tint", 0.4f, 0, 1)) : own;
        var ahead = View.Forward.WithZ(0).Direction() is { Length: > 0 } way ? way : (0, 1, 0);
        GamePoint side = (ahead.Y, -ahead.X, 0);
        // The angle of the sideways direction in degrees, so the patch lies broadside to the view:
        // looking along +Y gives 0.
        float turn = MathF.Atan2(side.Y, side.X) / Maths.DegreesToRadians;
        foreach (ref readonly var mirage in CollectionsMarshal.AsSpan(mirages))
        {
            float strength = (0.85f + 0.15f * MathF.Sin(1.7f * Now + mirage.Phase)) * clarity * mirage.Strength * Settings.Number("alpha", 0.5f);
            Tinge.Drape(Sheets.LightDark, Sheets.Light, mirage.Place, mirage.Width, mirage.Width * 0.32f, color, strength, turn);
            Shimmer(mirage, side * (mirage.Width * 0.42f), color * (strength * 0.7f));
        }
    }

    /// <summary>Two bands of trembling air above it.</summary>
    void Shimmer(in Mirage mirage, GamePoint half, Color color)
    {
        float high = Settings.Number("height", 40) / 2;
        for (int band = 0; band < 2; band++)
        {
            // The bands stand on each other: with height 40 they span 4 to 24 and 24 to 44 above
            // the place.
            var foot = mirage.Place + (0, 0, 4 + band * high);
            float u = 0.05f * Now + mirage.Phase + 0.03f * MathF.Sin(2.1f * Now + band), v = 0.1f * band;
            var shade = (color * (band == 0 ? 1 : 0.5f)).WithAlpha(1);
            shimmer.Quad(new(foot - half, u, v, shade), new(foot + half, u + 1.5f, v, shade), new(foot + half + (0, 0, high), u + 1.5f, v + 0.06f, shade), new(foot - half + (0, 0, high), u, v + 0.06f, shade));
        }
    }

    void Appear(float distance)
    {
        const float MOST_CLIMB = 250;
        // Set before the place is tested, so a failed try also waits 1.5 to 4 seconds.
        nextTry = Now + Real(1.5f, 4);
        var ahead = View.Forward.WithZ(0).Direction() is { Length: > 0 } way ? way : (0, 1, 0);
        var place = DesertSand.Ground(View.Focus + ahead * (distance * Real(0.9f, 1.15f)) + new GamePoint(-ahead.Y, ahead.X, 0) * (Real(-1, 1) * Settings.Number("spread", 1100)));
        // Refuses spots off the sand, over holes or more than 250 above or below the focus. A new
        // patch starts at Strength 0 and is faded in by Tick.
        if (DesertSand.At(place) && !MapAttributes.IsHole((int)(place.X / 100), (int)(place.Y / 100)) && MathF.Abs(place.Z - View.Focus.Z) <= MOST_CLIMB)
            mirages.Add(new(place, Settings.Number("width", 900) * Real(0.75f, 1.25f), Real(0, 50), 0));
    }
}
