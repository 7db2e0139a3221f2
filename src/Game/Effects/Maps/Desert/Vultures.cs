/*
 * Keeps a few birds circling at a distance from the player. Enter notes where the bones lie; Tick
 * matches the number of birds to the settings and the storm, then Circle moves each one along its
 * ring. ChooseCircle gives a bird its ring when it is made and again when the player has left it
 * far behind, preferring another bird's middle, then the nearest bones, then a random spot.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Vultures circle over old bones, or over each other, and leave before a storm.</summary>
sealed class Vultures : Ambience
{
    const string MODEL = "Object1/Bird01";
    const int MOST = 6;
    const float DISCOURAGED = 0.4f;

    sealed class Vulture(Animal animal)
    {
        public readonly Animal Animal = animal;
        /// <summary>
        /// The ground point that the bird circles; High is added to it, so the flight follows the
        /// land's height there.
        /// </summary>
        public GamePoint Middle;
        /// <summary>The way round in radians; how much of it in a second; the wave on which it rises and sinks.</summary>
        public float Angle, Speed, Radius, High, Phase;
        public float FlapsUntil;
    }

    readonly List<Vulture> vultures = [];
    readonly List<GamePoint> bones = [];

    public int Count => vultures.Count;
    public int Bones => bones.Count;

    protected override Section Wish => Desert.Wish("vultures");

    protected override void Enter()
    {
        foreach (var thing in PlacedThing.All)
        {
            if (thing.Type is 1 or 5)
                bones.Add(thing.Place);
        }
    }

    protected override void Leave()
    {
        vultures.Clear();
        bones.Clear();
    }

    public override void Tick()
    {
        // In a storm stronger than 0.4 none are wanted, and the loop below removes them all in the
        // same tick.
        int wanted = PassingStorm.Strength > DISCOURAGED ? 0 : Settings.Count("count", 3, MOST);
        while (vultures.Count > wanted)
        {
            vultures[^1].Animal.Remove();
            vultures.RemoveAt(vultures.Count - 1);
        }
        // If no creature can be made the loop ends, and the next tick tries again.
        while (vultures.Count < wanted && Creature(MODEL, speed: 0.5f) is { } animal)
        {
            var vulture = new Vulture(animal);
            ChooseCircle(vulture);
            vultures.Add(vulture);
        }

        var color = Air.Now.Daylight * new Color(1, 0.95f, 0.9f) * Settings.Number("dark", 0.16f);
        foreach (var vulture in vultures)
            Circle(vulture, color.WithAlpha(1));
    }

    void Circle(Vulture vulture, Color color)
    {
        const float LOST = 3000, FLAPPING = 0.9f, GLIDING = 0.12f;
        // Only the bird's own fields change here, not the list, so this may happen while Tick
        // walks through it.
        if (vulture.Middle.Along(View.Focus) > LOST * View.Reach)
            ChooseCircle(vulture);
        // Speed is in radians a second: at 0.27 a round takes about 23 seconds.
        vulture.Angle += vulture.Speed * Effects.TICK_SECONDS;
        var (sine, cosine) = MathF.SinCos(vulture.Angle);
        float side = vulture.Speed < 0 ? -1 : 1;
        vulture.Animal.Scale = Settings.Number("scale", 1.6f);
        // The second argument is the ring's tangent, turned round for a negative Speed, so the
        // bird faces the way it flies; the bank changes sign with it.
        vulture.Animal.MoveTo(vulture.Middle + (vulture.Radius * cosine, vulture.Radius * sine, vulture.High + 40 * MathF.Sin(0.3f * Now + vulture.Phase)),
            (-side * sine, side * cosine, 0), Settings.Number("bank", 22) * side);
        // After flapping it glides for at least 2.5 seconds, then has a small chance in each tick
        // to flap again.
        if (Now > vulture.FlapsUntil + 2.5f && Chance(0.004f))
            vulture.FlapsUntil = Now + Real(1, 2);
        vulture.Animal.Animator.SpeedScale = Now < vulture.FlapsUntil ? FLAPPING : GLIDING;
        vulture.Animal.Tint(color);
    }

    void ChooseCircle(Vulture vulture)
    {
        const float GATHERS = 0.6f, APART = 350;
        var focus = View.Focus;
        // "is var other" always matches and only names the pick. The comparison matters when a
        // bird already in the list chooses anew and might draw itself.
        var middle = vultures.Count > 0 && Chance(GATHERS) && vultures[Whole(vultures.Count)] is var other && other != vulture ? other.Middle : NearestBones() ?? Somewhere();
        vulture.Radius = Settings.Number("radius", 420) * Real(0.7f, 1.3f);
        // Nobody should stand below them.
        var away = (middle - focus).WithZ(0);
        // With radius 420 the middle is moved out to at least 770 from the focus, which leaves 350
        // free. If both nearly coincide there is no direction to push in, so +X is used.
        if (away.Length < vulture.Radius + APART)
            middle = focus + (away.Length < 1 ? (1, 0, 0) : away.Direction()) * (vulture.Radius + APART);
        vulture.Middle = DesertSand.Ground(middle);
        vulture.Angle = Real(0, MathF.Tau);
        // The sign decides which way round it flies.
        vulture.Speed = Settings.Number("speed", 1) * Real(0.22f, 0.32f) * (OneIn(2) ? -1 : 1);
        vulture.High = Settings.Number("height", 420) * Real(0.85f, 1.2f);
        vulture.Phase = Real(0, MathF.Tau);

        GamePoint Somewhere()
        {
            float angle = Real(0, MathF.Tau), far = Real(1200, 2000) * View.Reach;
            return focus + (MathF.Cos(angle) * far, MathF.Sin(angle) * far, 0);
        }
    }

    GamePoint? NearestBones()
    {
        // The distance starts as the limit and shrinks with each nearer find, so the result is
        // null when no bones lie within it.
        var (nearest, distance) = ((GamePoint?)null, Settings.Number("anchorDist", 1800));
        foreach (var place in bones)
        {
            if (place.Along(View.Focus) < distance)
                (nearest, distance) = (place, place.Along(View.Focus));
        }
        return nearest;
    }
}
