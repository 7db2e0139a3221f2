/*
 * Runs three effects of a dungeon: shafts of light, smoke and embers over lava, and drifting fog.
 * Enter reads the settings and lays the fog zones once; after that LookAround, every LOOK_TICKS
 * ticks, sorts the zones by distance and gathers the lava in reach. The ticks between use those
 * results: Smoulder picks from nearLava, DrawFog takes the first zones of the sorted list, and
 * other effects can ask IsLavaNear. The shafts are not found here but belong to DungeonDecor,
 * which may fill its list after Enter has run.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Light that falls in from above, lava that glows and smokes, and fog over the floor.</summary>
sealed class DungeonFire : DungeonDressing
{
    const int LOOK_TICKS = 12;
    const float LAVA_IS_NEAR = 450;

    static readonly ValueId lavaGlow = "_RynLava";

    static readonly Particle mote = new(Sheets.Light, 120) { Scale = 0.09f, Fades = true };
    static readonly Particle smoke = new(Sheets.Smoke, 70) { Grows = 0.015f, Fades = true };
    static readonly Particle ember = new(Sheets.Light, 35) { Scale = 0.08f, Color = new(1, 0.45f, 0.1f), Fades = true };

    readonly record struct Puff(GamePoint Offset, float Size, float Turn, float Turns, float Phase, float Alpha);

    sealed class Zone(GamePoint place, Puff[] puffs) : IComparable<Zone>
    {
        public readonly GamePoint Place = place;
        public readonly Puff[] Puffs = puffs;
        public float Distance;

        /// <summary>
        /// Nearest first, by the Distance that LookAround has to set before it sorts.
        /// </summary>
        public int CompareTo(Zone? other) => Distance.CompareTo(other?.Distance ?? 0);
    }

    readonly List<Zone> zones = [];
    readonly List<GamePoint> nearLava = [];
    /// <summary>
    /// In Enter this becomes DungeonDecor's own list, not a copy, so shafts added there later show
    /// up here, and its Leave empties it; change it only there.
    /// </summary>
    List<GamePoint> shafts = [];

    bool hasShafts, hasLava;
    Color shaftColor, smokeColor, fogColor;
    float shaftLight, shaftTiles, shaftDust, shaftTop, shaftFoot, shaftHead, shaftAlpha, shaftsWithin;
    float lavaRadius, lavaSmoke, lavaEmbers;
    float fogAlpha, fogClear, fogHeight, fogSpeed;
    int mostZones;

    public int ZoneCount => zones.Count;

    /// <summary>One hears it.</summary>
    public bool IsLavaNear { get; private set; }

    protected override void Enter()
    {
        Section light = Settings.Part("shafts"), lava = Settings.Part("lava"), fog = Settings.Part("fog");
        (hasShafts, shafts) = (light.IsOn, Ambiences.Get<DungeonDecor>().Shafts);
        (shaftColor, shaftLight, shaftTiles, shaftDust) = (light.Color("color", new(0.79f, 0.83f, 1)), light.Number("light", 0.35f), light.Number("range", 3.5f), light.Number("dust", 0.25f));
        (shaftTop, shaftFoot, shaftHead, shaftAlpha) = (light.Number("top", 650), light.Number("widthBottom", 230), light.Number("widthTop", 70), light.Number("alpha", 0.22f));
        // Shafts are lit as far away as torches, and by the torches' own setting.
        shaftsWithin = Settings.Part("torches").Number("visible", 2600);

        hasLava = lava.IsOn;
        (lavaRadius, lavaSmoke, lavaEmbers, smokeColor) = (lava.Number("radius", 1300), lava.Number("smoke", 0.15f), lava.Number("embers", 0.08f), lava.Color("smokeColor", new(1, 0.35f, 0.16f)));
        // Without a glow above 0 the value is not told at all. The third number is kept at 50 or
        // more.
        if (hasLava && lava.Number("glow", 0) is > 0 and var glow)
            Tell(lavaGlow, new Vector4(glow, lava.Number("speed", 0.8f), MathF.Max(lava.Number("var", 600), 50), 1));

        (fogAlpha, fogClear, fogHeight, fogSpeed) = (fog.Number("alpha", 0.12f), fog.Number("clear", 220), fog.Number("height", 25), fog.Number("speed", 0.4f));
        (fogColor, mostZones) = (fog.Color("color", new(0.54f, 0.5f, 0.66f)), (int)fog.Number("maxZones", 12));
        if (fog.IsOn)
            LayFog(fog);
    }

    protected override void Leave()
    {
        zones.Clear();
        nearLava.Clear();
        IsLavaNear = false;
    }

    public override void Tick()
    {
        if (Effects.Number % LOOK_TICKS == 0)
            LookAround();
        if (hasShafts)
            LightShafts();
        if (hasLava)
            Smoulder();
    }

    public override void Draw()
    {
        if (hasShafts)
            DrawShafts();
        DrawFog();
    }

    void LayFog(Section fog)
    {
        const int MOST = 200;
        List<GamePoint> places = [];
        foreach (object? entry in fog.List("zones") ?? [])
        {
            // Only a list that starts with two doubles counts, in tiles: [12.5, 8.0] becomes
            // (1250, 800). Other entries are passed over.
            if (entry is List<object?> and [double x, double y, ..])
                places.Add(new((float)x * 100, (float)y * 100, 0));
        }
        float gap = fog.Number("autoGap", 10) * 100;
        int[] types = fog.Numbers("autoTypes");
        foreach (var thing in PlacedThing.All)
        {
            // Told places are all kept; MOST only stops the adding from things. A thing nearer
            // than the gap, 10 tiles or 1000 units by default, to a place already taken gets no
            // fog of its own.
            if (places.Count < MOST && types.Contains(thing.Type) && !places.Exists(place => place.Along(thing.Place) < gap))
                places.Add(thing.Place);
        }

        int count = (int)fog.Number("puffs", 10, 1, 40);
        float radius = fog.Number("radius", 4) * 100, size = fog.Number("size", 260);
        foreach (var place in places)
        {
            var puffs = new Puff[count];
            for (int i = 0; i < count; i++)
            {
                // Each puff has eight numbers to itself, so puff 2 hashes with 16 to 22 and shares
                // none with another puff. A part numbered 8 or more would run into the next puff's
                // numbers. The hash depends on the place, so the fog lies the same on each visit.
                float Part(int what, float from, float to) => float.Lerp(from, to, DungeonTiles.Hash((int)place.X, (int)place.Y, i * 8 + what));
                puffs[i] = new((Part(0, -radius, radius), Part(1, -radius, radius), 0), size * Part(2, 0.7f, 1.3f), Part(3, 0, 360), Part(4, -4, 4), Part(5, 0, MathF.Tau), Part(6, 0.6f, 1));
            }
            zones.Add(new(place.WithZ(GroundAt(place)), puffs));
        }
    }

    /// <summary>Fog and lava are many; only what is near the hero is looked after in each tick.</summary>
    void LookAround()
    {
        foreach (var zone in zones)
            zone.Distance = zone.Place.Along(View.Focus);
        zones.Sort();

        nearLava.Clear();
        IsLavaNear = false;
        float reach = MathF.Max(lavaRadius, View.Far - 300);
        // The lava was cleared above, so a map without tiles, or with lava switched off, ends with
        // none near.
        if (!hasLava || DungeonTiles.Here is not { } tiles)
            return;
        foreach (var place in tiles.Lava)
        {
            float distance = place.Along(View.Focus);
            if (distance > reach)
                continue;
            nearLava.Add(place.WithZ(GroundAt(place)));
            IsLavaNear |= distance < LAVA_IS_NEAR;
        }
    }

    void LightShafts()
    {
        float wide = shaftFoot * 0.4f;
        foreach (var foot in shafts)
        {
            if (foot.Along(View.Focus) > MathF.Max(shaftsWithin, View.Far))
                continue;
            Light(foot, shaftColor * shaftLight, shaftTiles);
            if (Chance(shaftDust))
                Emit(mote with { Place = foot + (Real(-wide, wide), Real(-wide, wide), shaftTop * Real(0.3f, 0.9f)), Speed = (Real(-0.2f, 0.2f), Real(-0.2f, 0.2f), Real(-1.6f, -0.8f)), Color = shaftColor * 0.5f });
        }
    }

    void Smoulder()
    {
        // A puddle smokes less than a lake.
        const float LAKE = 60;
        // Full from 60 tiles on: 20 near tiles give 20 / 60 * 3 = 1, so each sample smokes with a
        // chance of 0.15 by default, and a lake with 0.45.
        float share = MathF.Min(nearLava.Count / LAKE, 1) * 3;
        // No lava means no samples, which keeps the loop from picking out of an empty list.
        int samples = nearLava.Count == 0 ? 0 : Maths.Round(View.Density(lavaRadius) * 3);
        for (int i = 0; i < samples; i++)
        {
            var place = nearLava[Whole(nearLava.Count)] + (Real(-50, 50), Real(-50, 50), 5);
            if (Chance(share * lavaSmoke))
                Emit(smoke with { Place = place, Speed = (Real(-0.3f, 0.3f), Real(-0.3f, 0.3f), Real(1.2f, 2.2f)), Scale = Real(0.6f, 1.1f), Turn = Whole(360), Spins = Real(-1.5f, 1.5f), Color = smokeColor * 0.22f });
            if (Chance(share * lavaEmbers))
                Emit(ember with { Place = place, Speed = (Real(-0.5f, 0.5f), Real(-0.5f, 0.5f), Real(2.5f, 4)) });
        }
    }

    /// <summary>Bright above, thin at the floor, and always with its broad side to the camera.</summary>
    void DrawShafts()
    {
        const float SEEN_WITHIN = 4200;
        // The camera's right, laid flat, keeps the shaft upright while its width turns with the
        // view.
        var aside = View.Right.WithZ(0).Direction();
        foreach (var foot in shafts)
        {
            if (foot.Distance(View.Eye) > SEEN_WITHIN)
                continue;
            // Swings between 0.7 and 1 of the alpha; the X of the foot puts shafts out of step.
            var color = shaftColor * (shaftAlpha * (MathF.Sin(0.7f * Now + foot.X * 0.01f) * 0.15f + 0.85f));
            Color low = (color * 0.35f).WithAlpha(1), high = (color * 0.9f).WithAlpha(1);
            GamePoint top = foot + (0, 0, shaftTop), wide = aside * (shaftFoot / 2), narrow = aside * (shaftHead / 2);
            Sheets.Light.Quad(new(foot - wide, 0, 0.5f, low), new(foot + wide, 1, 0.5f, low), new(top + narrow, 1, 0.5f, high), new(top - narrow, 0, 0.5f, high));
        }
    }

    void DrawFog()
    {
        const float SEEN_WITHIN = 3600;
        // The list is sorted by distance from the view's focus, so the limit leaves out the
        // farthest zones.
        for (int i = 0; i < Math.Min(zones.Count, mostZones); i++)
        {
            var zone = zones[i];
            if (zone.Place.Along(View.Eye) > SEEN_WITHIN)
                continue;
            foreach (var puff in zone.Puffs)
            {
                // Each puff wanders up to 60 units about its place on both axes; only this drawn
                // position moves, the zone stays.
                var place = zone.Place + puff.Offset + (MathF.Sin(0.05f * fogSpeed * Now + puff.Phase) * 60, MathF.Cos(0.04f * fogSpeed * Now + 1.3f * puff.Phase) * 60, 0);
                // It leaves room for the hero.
                float room = Maths.Clamp01((place.Along(View.Focus) - 0.4f * fogClear) / MathF.Max(fogClear, 1));
                // By default room is 0 within 88 units of the focus (0.4 * 220) and 1 from 308 on;
                // the sine swings between 0.6 and 1.
                float strength = (MathF.Sin(0.3f * Now + puff.Phase) * 0.2f + 0.8f) * fogAlpha * puff.Alpha * room;
                // Puffs that would hardly show leave before the light and ground are looked up.
                if (strength < 0.005f)
                    continue;
                var light = LightAt(place, 0.5f);
                Sheets.Smoke.Flat(place.WithZ(GroundAt(place) + fogHeight), puff.Size, new(fogColor.R * light.R * strength, fogColor.G * light.G * strength, fogColor.B * light.B * strength), puff.Turn + fogSpeed * Now * puff.Turns);
            }
        }
    }
}
