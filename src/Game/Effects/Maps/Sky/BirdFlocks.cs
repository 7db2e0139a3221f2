/*
 * Keeps a number of bird flocks circling below the hero's height. Tick fits the number of flocks
 * to the settings and the hour, then Wheel moves the middle of each flock and Fly places its birds
 * around that middle. Wheel has to run first, because Fly uses the new middle, heading and turn.
 * The flocks drift with the shared wind and are now and then drawn towards AirCurrents.Heading.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Flocks of birds that wheel around the sky islands and keep away from the hero.</summary>
sealed class BirdFlocks : Ambience
{
    /// <summary>
    /// Offset and Phase are drawn once for each bird, so it keeps its place in the flock but sways
    /// out of step with the others.
    /// </summary>
    sealed class Bird(Animal animal)
    {
        public readonly Animal Animal = animal;
        public readonly GamePoint Offset = (Real(-160, 160), Real(-160, 160), Real(-40, 40));
        public readonly float Phase = Real(0, MathF.Tau);
    }

    sealed class Flock
    {
        public readonly List<Bird> Birds = [];
        public GamePoint Middle;
        /// <summary>Degrees, and how many more in each tick.</summary>
        public float Heading = Whole(360), Turn;
        public float Speed;
    }

    const int MOST = 6, MOST_BIRDS = 12, LEAST_BIRDS = 3;

    readonly List<Flock> flocks = new(MOST);

    protected override Section Wish => SkyIslands.Wish("birds");

    protected override void Leave() => flocks.Clear();

    public override void Tick()
    {
        // The share for the hour scales the setting before rounding: 3 flocks at 0.4 give 1.2 and
        // so 1.
        int wanted = (int)Maths.Clamp(MathF.Round(Settings.Number("flocks", 3) * Maths.Clamp01(Settings.ByHour("byHour", 1))), 0, MOST);
        while (flocks.Count > wanted)
        {
            foreach (var bird in flocks[^1].Birds)
                bird.Animal.Remove();
            flocks.RemoveAt(flocks.Count - 1);
        }
        // One in each tick, or arriving would take long.
        if (flocks.Count < wanted)
            flocks.Add(Gather());
        foreach (var flock in flocks)
        {
            Wheel(flock);
            foreach (var bird in flock.Birds)
                Fly(flock, bird);
        }
    }

    Flock Gather()
    {
        float angle = Real(0, MathF.Tau), far = Real(900, 2200) * View.Reach;
        var flock = new Flock
        {
            Speed = Settings.Number("speed", 9) * Real(0.8f, 1.2f),
            Middle = View.Focus + (MathF.Cos(angle) * far, MathF.Sin(angle) * far, -Real(Settings.Number("low", 200), Settings.Number("high", 450))),
        };
        // With perFlock at 5 a flock gets 3 to 5 birds; a setting below 3 counts as 3.
        int count = Whole(LEAST_BIRDS, Math.Max((int)Settings.Number("perFlock", 5, 0, MOST_BIRDS), LEAST_BIRDS) + 1);
        // When no creature is to be had the loop ends, and the flock keeps the birds it has got so
        // far.
        while (flock.Birds.Count < count && Creature("Object1/Bird01", speed: 0.5f) is { } animal)
        {
            animal.Scale = Settings.Number("size", 1) * Real(0.85f, 1.15f);
            flock.Birds.Add(new(animal));
        }
        return flock;
    }

    void Wheel(Flock flock)
    {
        const float SHY = 600, LOST = 3200, BACK = 1800, SWERVE = 1.2f;
        if (Chance(0.01f))
            flock.Turn = Real(-0.8f, 0.8f);
        // At 0.5 the wind is followed in about a quarter of the ticks. In the others the target is
        // the flock's own heading, which makes the pull below zero.
        float target = AirCurrents.Heading is { } current && Settings.Number("followWind", 0.5f) > Real(0, 2) ? current : flock.Heading;
        // The wrap finds the shorter way round: from 350 to 10 degrees it gives 20, not -340, and
        // 0.002 of that adds 0.04 degrees.
        flock.Heading += flock.Turn + 0.002f * (Maths.Repeat(target - flock.Heading + 180, 360) - 180);
        var way = Turned(flock.Heading, (1, 0, 0));
        flock.Middle += way * (flock.Speed * (1 + 0.6f * Wind.Gust)) + Wind.Now * 0.5f;

        var away = (flock.Middle - View.Focus).WithZ(0);
        // The sign of the cross product tells on which side of the flight the hero lies, and the
        // flock turns to the other. This turn lasts until the random change above replaces it.
        if (away.Length < SHY)
            flock.Turn = way.X * away.Y - way.Y * away.X >= -0.01f ? SWERVE : -SWERVE;
        // A flock left behind comes back at 1800, beyond the shy distance, and heads for the hero.
        if (away.Length > LOST)
        {
            float angle = Real(0, 360);
            flock.Middle = View.Focus + Turned(angle, (BACK, 0, 0));
            flock.Heading = angle + 180;
        }
        float low = Settings.Number("low", 200), high = Settings.Number("high", 450);
        // The height is set anew in each tick, so no rise or fall adds up. It swings between low
        // and high below the hero, with 325 as the middle for 200 and 450.
        flock.Middle.Z = View.Focus.Z - float.Lerp(low, high, 0.5f + 0.5f * MathF.Sin(0.1f * Now + flock.Heading * Maths.DegreesToRadians));
    }

    static void Fly(Flock flock, Bird bird)
    {
        var animal = bird.Animal;
        var place = flock.Middle + bird.Offset + (30 * MathF.Sin(0.7f * Now + bird.Phase), 30 * MathF.Cos(0.6f * Now + bird.Phase), 25 * MathF.Sin(0.9f * Now + bird.Phase));
        var step = place - animal.Place;
        // A tiny step has no usable direction, and one over 100 is a jump, as when the flock was
        // moved back, so the bird then looks along the flock's heading.
        if (step.Length is < 0.1f or > 100)
            step = Turned(flock.Heading, (1, 0, 0));
        animal.MoveTo(place, step.WithZ(step.Z * animal.Pitch / 20), -flock.Turn * animal.Bank);
        // Whoever dives, or meets a gust, beats its wings faster.
        animal.Animator.SpeedScale = 0.7f + 0.6f * Maths.Clamp01(0.5f - 0.2f * step.Z) + 0.4f * Wind.Gust;
        animal.Tint((MapLoader.LightAt(place.ToEngine()) * Air.Now.Daylight).WithAlpha(1));
    }
}
