/*
 * Shows a circle with puffs of light at the caster and picks the creature by skill: 223 charges,
 * 224 strikes, and others breathe clouds. SummonedCreature is done after Begin; the creature is a
 * model effect that runs by itself. Creature holds what they share: in each tick its Fly calls the
 * subclass's Move, which sets Opacity, may move the model and deals the blow at fixed ages, and
 * then colours the model from the result. A subclass therefore never sets Color for fading, only
 * Opacity.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A circle, and the creature that comes out of it.</summary>
sealed class SummonedCreature(Cast cast) : Effect
{
    public override bool Begin()
    {
        var place = cast.Caster.Place;
        Color light = cast.Skill switch { 223 => new(1, 0.6f, 0.4f), 224 => new(0.7f, 0.7f, 1), _ => new(0.6f, 0.6f, 0.9f) };
        Show(new Apparition("Skill/Circle01", place + (0, 0, 3), cast.Heading, life: 30) { Scale = 0.9f, Color = light, FadesOut = 15 });
        Puffs.Ring(place + (0, 0, 20), 6, 12, Sheets.Rune, light, 1.3f, 18);
        Puffs.Column(place, light, 8, 50);

        Creature creature = cast.Skill switch
        {
            223 => new ChargingCreature(place + (Away(), Away(), 0), cast.To),
            224 => new StrikingCreature(place + Turned(cast.Heading, (0, -100, 10)), cast.To),
            _ => new BreathingCreature(cast.To, cast.Heading),
        };
        Show(creature);
        return false;
    }

    /// <summary>
    /// At least 150 to either side; used for both axes, it keeps the charging creature from
    /// appearing on top of the caster.
    /// </summary>
    static int Away() => OneIn(2) ? -Whole(150, 400) : Whole(150, 450);
}

/// <summary>A creature one can see through, lit by the ground and by itself.</summary>
abstract class Creature : ModelEffect
{
    readonly Color shine;

    protected Creature(string model, GamePoint place, float heading, int life, Color shine) : base(model, life)
    {
        // Alpha 0 hides the model until Fly has given it a first colour.
        this.shine = shine;
        (IsClear, Plays, Loops, Place, Angles, Color) = (true, 0.5f, true, place, heading, shine.WithAlpha(0));
    }

    /// <summary>How much of it is seen, 0 to 1.</summary>
    protected float Opacity { get; set; }

    protected abstract void Move();

    protected sealed override void Fly()
    {
        // Must come first, since the light is read at the place, and the alpha from the opacity,
        // that Move leaves behind.
        Move();
        var light = MapLoader.LightAt(Place.ToEngine());
        Color = new((light.R + shine.R) * 0.6f, (light.G + shine.G) * 0.6f, (light.B + shine.B) * 0.6f, Opacity);
    }

    /// <summary>
    /// The sign of the step picks the bound: a negative one stops at 0 and ignores most, another
    /// stops at most.
    /// </summary>
    protected void Fade(float step, float most = 1) => Opacity = step < 0 ? MathF.Max(Opacity + step, 0) : MathF.Min(Opacity + step, most);
}

/// <summary>Appears somewhere near, charges at the target and bursts there.</summary>
sealed class ChargingCreature : Creature
{
    const int CHARGES_AT = 12, HITS_AT = 24;

    static readonly Particle flame = new(Sheets.Flame, 12) { Speed = (0, 0, 3), Scale = 1.4f, Spins = 6, Fades = true };

    readonly GamePoint target;
    /// <summary>
    /// Distance covered in one tick of the charge; 0 means that it has not been worked out yet.
    /// </summary>
    float step;

    public ChargingCreature(GamePoint place, GamePoint target) : base("Skill/summon_sahamutt", OnGround(place), place.HeadingTo(target), 80, new(1, 0.7f, 0.5f)) =>
        (this.target, Scale) = (target, 0.5f);

    protected override void Move()
    {
        // The order of the cases matters, as each age test relies on the ones before it. Opacity
        // climbs to 0.6 by age 12 and on to 0.8 during the charge; at age 25 the blow falls and
        // opacity drops to 0.5, and about five more ticks make the creature invisible.
        if (Left < 19)
        {
            Fade(-0.05f);
        }
        else if (Age <= CHARGES_AT)
        {
            Fade(0.05f, 0.6f);
        }
        else if (Age <= HITS_AT)
        {
            Fade(0.05f, 0.8f);
            Charge();
        }
        else if (Age == HITS_AT + 1)
        {
            Blast.Bomb(target);
            Blast.Hit(target, Element.Fire);
            Opacity = 0.5f;
        }
        else
        {
            Fade(-0.1f);
        }
    }

    void Charge()
    {
        float distance = Place.Along(target);
        // Set once, on the first tick of the charge, so that the 12 ticks from age 13 to 24 cover
        // the whole way: a distance of 600 gives 50 a tick.
        if (step == 0)
            step = distance / (HITS_AT - CHARGES_AT);
        // The last step lands on the target itself instead of passing it. A distance of 0 also
        // ends up here and so never divides.
        var next = distance > step ? Place + (target - Place) * (step / distance) : target;
        Place = OnGround(next.WithZ(Place.Z));
        Angles = Place.HeadingTo(target);
        // Opacity scales the flame's colour, so the flames are as faint as the creature.
        if (OneIn(2))
            Emit(flame with { Place = Place + Around(40, 60), Turn = Whole(360), Color = new(Opacity, 0.6f * Opacity, 0.3f * Opacity) });
    }
}

/// <summary>Stands beside the caster and lets swords fall on the target.</summary>
sealed class StrikingCreature : Creature
{
    static readonly Particle sword = new(Sheets.Sword, 10) { Speed = (0, 0, -14), Scale = 1.6f, Color = new(0.8f, 0.85f, 1), Fades = true };

    readonly GamePoint target;

    public StrikingCreature(GamePoint place, GamePoint target) : base("Skill/summon_neil", OnGround(place) + (0, 0, 10), place.HeadingTo(target), 80, new(0.8f, 0.8f, 1)) =>
        this.target = target;

    protected override void Move()
    {
        // Takes 18 ticks to reach 0.7, so the creature is fully there before it strikes at age 21.
        // Fading out takes 14 of the last ticks.
        Fade(Left < 19 ? -0.05f : 0.04f, 0.7f);
        if (Age != 21)
            return;
        for (int i = 0; i < 5; i++)
            Emit(sword with { Place = target + Around(50, 120), Turn = Whole(360) });
        Puffs.Ring(target + (0, 0, 10), 10, 12, Sheets.Smoke, new(0.6f, 0.6f, 0.9f), 1.3f, 16);
        Blast.Hit(target, Element.Ice);
    }
}

/// <summary>Stands over the target and breathes violet clouds.</summary>
sealed class BreathingCreature : Creature
{
    static readonly Particle smoke = new(Sheets.Smoke, 24) { Scale = 2.2f, Color = new(0.5f, 0.2f, 0.8f), Motion = Motions.Smoke };
    static readonly Particle cloud = new(Sheets.Clouds, 30) { Scale = 2.6f, Spins = 2, Color = new(0.36f, 0.06f, 0.6f), Fades = true };

    public BreathingCreature(GamePoint place, float heading) : base("Skill/summon_lagul", OnGround(place), heading, 160, new(0.8f, 0.6f, 1)) { }

    protected override void Move()
    {
        // Set outright from the age and the ticks left, not step by step. It rises to 0.8 at age
        // 16 and holds; with 28 ticks left it goes on from 0.725 down to 0.025 with none left.
        Opacity = Left < 29 ? (Left + 1) / 40f : Age < 16 ? Age / 20f : 0.8f;
        // Clouds come in one tick out of four on average, also while the creature fades.
        if (!OneIn(4))
            return;
        Emit(smoke with { Place = Place + Around(250, 20) });
        Emit(cloud with { Place = Place + Around(200, 40), Turn = Whole(360) });
    }
}
