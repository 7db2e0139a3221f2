/*
 * Tosses rubble, or a given model, into the air and lets each piece fly alone. Throw picks one
 * colour for the whole handful and shows the stones one by one. The constructor rolls heading,
 * size and speed; Fly then adds gravity, the bounce and the final sinking.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>Stones that fly up, bounce and sink into the ground.</summary>
static class Stones
{
    /// <summary>Without a model of their own they are rubble, lit as the ground is.</summary>
    public static void Throw(GamePoint place, int count = 1, string? model = null, int shines = SmdModelLoader.NONE, Color? light = null)
    {
        var color = light ?? Brighter(MapLoader.LightAt(place.ToEngine()));
        for (int i = 0; i < count; i++)
        {
            // A null from Show ends the throw: the remaining stones are not tried.
            if (Show(new Stone(model ?? (OneIn(2) ? "Skill/Stone01" : "Skill/Stone02"), place + (0, 0, 10)) { Shines = shines, Color = color }) is null)
                return;
        }
    }

    static Color Brighter(Color ground) => new(ground.R + 0.2f, ground.G + 0.2f, ground.B + 0.2f);
}

/// <summary>One of them.</summary>
sealed class Stone : ModelEffect
{
    public Stone(string model, GamePoint place) : base(model, Whole(32, 48))
    {
        float heading = Whole(360);
        (Place, Angles, Scale) = (place, heading, Whole(8, 12) * 0.1f);
        Speed = Turned(heading, (0, Whole(64, 320) * -0.1f, 0)).WithZ(Whole(8, 24) * 0.8f);
    }

    protected override void Fly()
    {
        Speed.Z -= 2.4f;
        Angles += (Left * 0.5f, Left * 0.5f, 0);
        float ground = OnGround(Place).Z;
        if (ground > Place.Z)
        {
            Place.Z = ground;
            // Falling at 10, it rises again at 3; from a fall slower than about 3.3 the rebound
            // would be under 1 and becomes 0.
            float bounce = MathF.Abs(Speed.Z) * 0.3f;
            Speed = new(Speed.X * 0.6f, Speed.Y * 0.6f, bounce < 1 ? 0 : bounce);
        }
        // The ground check above has just lifted it, so the depths do not add up: 1.5 at Left 7,
        // 10.5 at Left 1. Sinking before that check would be undone at once.
        if (Left < 8)
            Place.Z -= (8 - Left) * 1.5f;
    }
}
