using Orvane.Engine;

namespace Orvane;

/// <summary>Morning, day, dusk and night pass over the map: by the servers' clock, or in as many minutes as the configuration says.</summary>
sealed class DayAndNight : Ambience
{
    const float NOON = 12, DAY = 24;

    static float? forced;

    readonly List<(float Hour, DayPhase Phase)> keys = [];
    bool hasHdMist;

    /// <summary>The hour of the world's day, 0 to 24. Noon where there is no other.</summary>
    public static float Hour { get; private set; } = NOON;

    /// <summary>Day and night follow each other on this map.</summary>
    public static bool IsOn { get; private set; }

    protected override Section Wish => Section.Hd("daynight");

    /// <summary>Stops the clock at an hour; null lets it go on.</summary>
    public static void Force(float? hour) => forced = hour is { } one ? Maths.Repeat(one, DAY) : null;

    protected override void Enter()
    {
        var hours = Settings.Part("hours");
        float KeyHour(string name, float otherwise) => hours.Number(name, otherwise, 0, DAY);
        float nightEnd = KeyHour("nightEnd", 4.5f), dawn = KeyHour("dawn", 6), day = KeyHour("day", 8.5f);
        float dayEnd = KeyHour("dayEnd", 17), dusk = KeyHour("dusk", 19), night = KeyHour("night", 21);

        keys.Clear();
        Add(nightEnd, "night", DayPhase.Night);
        Add(dawn, "dawn", DayPhase.Dawn);
        Add(day, "day", DayPhase.Day);
        Add(dayEnd, "day", DayPhase.Day);
        Add(dusk, "dusk", DayPhase.Dusk);
        Add(night, "night", DayPhase.Night);
        // Phases between these, only where somebody has described them.
        AddBetween("preDawn", nightEnd, dawn);
        AddBetween("morning", dawn, day);
        AddBetween("afternoon", dayEnd, dusk);
        AddBetween("twilight", dusk, night);
        keys.Sort(static (a, b) => a.Hour.CompareTo(b.Hour));
        hasHdMist = Section.Hd("fog").IsOn;
        (IsOn, Hour) = (true, HourNow());

        void Add(float hour, string name, DayPhase usual) => keys.Add((hour, DayPhase.Read(Settings.Part(name), usual)));

        void AddBetween(string name, float before, float after)
        {
            if (Settings.Part(name) is { IsOn: true, IsEmpty: false })
                Add(hours.Number(name, -1) is >= 0 and var hour ? MathF.Min(hour, DAY) : (before + after) / 2, name, new());
        }
    }

    protected override void Leave() => (IsOn, Hour) = (false, NOON);

    protected override void Tint(ref Air air)
    {
        Hour = HourNow();
        var phase = PhaseAt(Hour, out air.Night);

        (air.Fog, air.Haze) = (phase.Sky, phase.FogAmount);
        (air.Daylight, air.Lamps) = ((phase.Light * phase.LightAmount).WithAlpha(1), phase.Lamps);
        // The HD tier's mist has the colour of the phase; the other keeps its own, in the light of the hour.
        air.Mist = hasHdMist
            ? air.Mist with { Color = phase.Fog, Amount = Maths.Clamp01(air.Mist.Amount * phase.FogAmount) }
            : air.Mist with { Color = air.Mist.Color * air.Daylight };
        (air.ToSun, air.Shine) = (phase.ToSun(), phase.SunStrength);
        air.Sun = (air.Sun * phase.Sun * phase.SunStrength).WithAlpha(1);
        air.Shadow = Maths.Clamp01(air.Shadow * phase.Shadow);

        var picture = air.Grading;
        air.Grading = picture with
        {
            Exposure = picture.Exposure * phase.Exposure,
            Warm = Maths.Clamp(picture.Warm + phase.Warm, -1, 1),
            Saturation = picture.Saturation * phase.Saturation,
            Contrast = picture.Contrast * phase.Contrast,
            Glow = picture.Glow * phase.Glow,
            GlowFrom = picture.GlowFrom * phase.GlowFrom,
        };
    }

    internal DayPhase PhaseAt(float hour, out float night)
    {
        // The last key at or before this hour; over midnight the day's last one.
        int from = keys.Count - 1;
        while (from >= 0 && keys[from].Hour > hour)
            from--;
        var (began, before) = keys[from < 0 ? ^1 : from];
        var (ends, after) = keys[(from + 1) % keys.Count];
        float length = Maths.Repeat(ends - began, DAY), t = length < 0.001f ? 1 : Maths.Repeat(hour - began, DAY) / length;
        t = t * t * (3 - 2 * t);
        night = (before.IsNight ? 1 - t : 0) + (after.IsNight ? t : 0);
        return DayPhase.Between(before, after, t);
    }

    float HourNow()
    {
        if (forced is { } set)
            return set;
        if (Settings.Number("forceHour", -1) is >= 0 and var hour)
            return Maths.Repeat(hour, DAY);
        if (GameSettings.AlwaysDay)
        {
            var hours = Settings.Part("hours");
            return (hours.Number("day", 8.5f, 0, DAY) + hours.Number("dayEnd", 17, 0, DAY)) / 2;
        }
        // With fractions, or the shadows of a fast day jump.
        double now = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() / 1000.0;
        double minutes = Settings.Number("cycleMinutes", 0, 0, 1440), length = minutes > 0.01 ? minutes * 60 : 86400;
        double passed = (now + ServerClock.ChileOffsetSec((long)now)) % length;
        return Maths.Repeat((float)(passed / length * DAY) + Settings.Number("offsetHours", 0, -DAY, DAY), DAY);
    }

    static void Reset() => (forced, IsOn, Hour) = (null, false, NOON);
}
