/*
 * Keeps a handful of dust whirls, which Tick moves and Draw builds from rings of smoke. Each tick
 * the living ones wander and age first, then the free places get a chance to be filled by Rise,
 * which gives up if its random spot isn't open sand. A whirl that must go isn't removed at once:
 * Wander cuts its remaining life to the fading time, and Draw takes its strength from that life. A
 * storm makes new whirls rarer and all of them fainter.
 */
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Whirls of dust that rise on the open sand, wander about and die down.</summary>
sealed class DustDevils : Ambience
{
    record struct Devil(GamePoint Place, GamePoint Speed, int Life, int FullLife, float High, float Radius, float Spin, float Phase);

    const int MOST = 6, FADES_IN = 50, FADES_OUT = 75;

    static readonly Particle dust = new(Sheets.Smoke, 30) { Scale = 0.9f, Grows = 0.03f, Spins = 5, Fades = true };

    readonly List<Devil> devils = new(MOST);

    public int Count => devils.Count;

    protected override Section Wish => Desert.Wish("devils");

    protected override void Enter() => DesertSand.Load();

    protected override void Leave() => devils.Clear();

    public override void Tick()
    {
        // Without tiles the limit is 0, so whirls already there fade out and none rise.
        int most = DesertSand.IsThere ? Settings.Count("max", 3, MOST) : 0;
        float speed = Settings.Number("speed", 1.6f);
        for (int i = devils.Count - 1; i >= 0; i--)
        {
            ref var devil = ref CollectionsMarshal.AsSpan(devils)[i];
            // Places in the list decide who is wanted: when the limit drops, the later entries
            // fade.
            Wander(ref devil, speed * 1.5f, isWanted: i < most);
            if (devil.Life <= 0)
                devils.RemoveAt(i);
        }
        // Each free place has its chance, also those that may not all be taken.
        for (int free = MOST - devils.Count; free > 0 && devils.Count < most; free--)
        {
            // Six free places at 0.006 each give about 3.5 chances in 100 per tick, before Rise
            // turns any spot down.
            if (Chance(Settings.Number("chance", 0.006f) * (1 - PassingStorm.Strength)))
                Rise(speed);
        }
    }

    public override void Draw()
    {
        float alpha = Settings.Number("alpha", 0.8f) * (1 - PassingStorm.Strength);
        if (alpha <= 0.002f)
            return;
        // At least three rings, which also keeps the division by rings - 1 away from zero.
        int rings = (int)Settings.Number("rings", 9, 3, 16), pieces = (int)Settings.Number("perRing", 2, 1, 4);
        var color = Settings.Color("color", new(0.82f, 0.68f, 0.48f)) * Air.Now.Daylight;
        foreach (ref readonly var devil in CollectionsMarshal.AsSpan(devils))
        {
            // Fades at both ends of life: 25 ticks after rising the first part is 25 / 50 = 0.5,
            // and with 15 ticks left the other is 15 / 75 = 0.2.
            float strength = MathF.Min((float)devil.Life / FADES_OUT, 1) * MathF.Min((float)(devil.FullLife - devil.Life) / FADES_IN, 1) * alpha * Air.Now.Clearness(devil.Place);
            if (strength > 0.008f)
                Draw(devil, color * Color.Lerp(Color.White, MapLoader.LightAt(devil.Place.ToEngine()), 0.45f), strength, rings, pieces);
        }
    }

    /// <summary>Rings of dust above each other, wider and thinner towards the top.</summary>
    static void Draw(in Devil devil, Color color, float strength, int rings, int pieces)
    {
        for (int ring = 0; ring < rings; ring++)
        {
            float up = ring / (rings - 1f), sway = up * 30 * MathF.Sin(1.3f * Now + devil.Phase + 2.5f * up);
            // For a radius of 70 the ring grows from 31.5 at the foot to 150.5 at the top, and its
            // clouds from 90 to 350 wide.
            float radius = devil.Radius * (0.45f + 1.7f * MathF.Pow(up, 1.3f)), wide = devil.Radius / 70 * (90 + 260 * up);
            for (int piece = 0; piece < pieces; piece++)
            {
                // Spreads the pieces evenly around the ring. The term with 3.1 turns the top
                // almost half a turn ahead of the foot, which gives the twist.
                float angle = devil.Phase + devil.Spin * Now + 3.1f * up + MathF.Tau * piece / pieces;
                var place = devil.Place + (sway + radius * MathF.Cos(angle), radius * MathF.Sin(angle), devil.High * up + 15);
                Sheets.GroundSmoke.Cloud(place, wide, wide * 0.8f, color.WithAlpha(MathF.Min(strength * (1 - 0.75f * up), 1)), angle / Maths.DegreesToRadians);
            }
        }
    }

    void Wander(ref Devil devil, float fastest, bool isWanted)
    {
        const float SHY = 650, LOST = 3300;
        devil.Speed += (Real(-0.08f, 0.08f), Real(-0.08f, 0.08f), 0);
        if (devil.Speed.Length > fastest)
            devil.Speed = devil.Speed.Direction() * fastest;
        // It keeps away from whoever comes near.
        var away = (devil.Place - View.Focus).WithZ(0);
        // Added after the limit on speed, so a whirl can flee a little faster than it wanders.
        if (away.Length < SHY)
            devil.Speed += away.Direction() * 0.15f;
        devil.Place = DesertSand.Ground(devil.Place + devil.Speed + Wind.Steady * 0.5f);
        devil.Life--;
        // Only a life longer than the fading time is cut. Without that test a whirl already fading
        // would be set back to 75 each tick and never end.
        if (devil.Life > FADES_OUT && (!isWanted || away.Length > LOST || !DesertSand.IsOpen(devil.Place, 1)))
            devil.Life = FADES_OUT;

        if (!Chance(0.2f))
            return;
        var light = MapLoader.LightAt(devil.Place.ToEngine()) * Air.Now.Daylight * new Color(0.2f, 0.17f, 0.12f);
        Emit(dust with { Place = devil.Place + Around(40) + (0, 0, 12), Speed = (Wind.Steady * 0.6f).WithZ(0.7f), Turn = Whole(360), Color = light.WithAlpha(1) });
    }

    void Rise(float speed)
    {
        float angle = Real(0, MathF.Tau), far = Real(Settings.Number("minDist", 900), Settings.Number("maxDist", 2200)) * View.Reach;
        var place = DesertSand.Ground(View.Focus + (MathF.Cos(angle) * far, MathF.Sin(angle) * far, 0));
        // Asks for two free tiles around it where Wander asks for one, so a new whirl has some
        // room before it must fade.
        if (!DesertSand.IsOpen(place, 2))
            return;
        // The settings are in seconds, life is in ticks. It is stored twice, as what is left and
        // as the full span that the fade-in needs.
        int life = (int)(Real(Settings.Number("lifeMin", 14), Settings.Number("lifeMax", 26)) / Effects.TICK_SECONDS);
        devils.Add(new(place, (speed * Real(-1, 1), speed * Real(-1, 1), 0), life, life, Settings.Number("height", 520) * Real(0.75f, 1.25f),
            Settings.Number("radius", 70) * Real(0.8f, 1.2f), Real(4, 7) * (OneIn(2) ? -1 : 1), Real(0, 100)));
    }
}
