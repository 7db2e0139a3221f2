/*
 * Lets ten ice shards fall around the target, each an effect of its own. Begin only places them,
 * and Blizzard itself has nothing left to do. A shard's Fly moves and brightens it, emits its
 * particles anew in each tick, and calls Break once the ground is above it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Shards of ice that fall all over the place.</summary>
sealed class Blizzard(Cast cast) : Effect
{
    public override bool Begin()
    {
        var ground = OnGround(cast.To);
        // The height grows with the index, so the shards land one after another: the first starts
        // at 600, the last up to about 450 higher.
        for (int i = 0; i < 10; i++)
            Show(new IceShard(ground + (Whole(-50, 250), Whole(-150, 150), i * Whole(50) + 600), cast.Heading));
        return false;
    }
}

/// <summary>One of them: it drifts, falls faster and faster, and breaks on the ground.</summary>
sealed class IceShard : ModelEffect
{
    const string MODEL = "Skill/blizzard";

    static readonly Particle glow = new(Sheets.Light, 1);
    static readonly Particle puff = new(Sheets.Smoke, 16) { Motion = Motions.Smoke };
    static readonly Particle crackle = new(Sheets.Thunder, 10) { Scale = 0.5f, Spins = 10, Fades = true };
    static readonly Particle glint = new(Sheets.Shiny2, 1);

    /// <summary>
    /// The path without the trembling. Fly works out X and Y from it afresh, so the shaking of up
    /// to 10 each way never adds up; only the height is carried on in Place.
    /// </summary>
    GamePoint column;

    public IceShard(GamePoint place, float heading) : base(MODEL, Whole(15, 30))
    {
        column = place;
        (Shines, Place, Angles, Scale, Color) = (ALL, place, heading, 0.5f, Color.Black);
        Speed = (0, 0, -Whole(30, 60));
    }

    protected override void Fly()
    {
        column.X -= 10;
        Place = new(column.X + MathF.Sin(Whole(1000) * 0.01f) * 10, column.Y + MathF.Sin(Whole(1000) * 0.01f) * 10, Place.Z);
        Speed.Z -= Whole(5);
        // From black to full light in ten ticks, so that a shard does not pop up in the sky.
        float light = MathF.Min(Color.R + 0.1f, 1);
        Color = new(light, light, light);

        Emit(glow with { Place = Place, Turn = Whole(360), Color = Color });
        Emit(puff with { Place = Place, Scale = Whole(48, 80) * 0.01f, Turn = Whole(360) });
        if (OneIn(2))
            Emit(crackle with { Place = Place, Turn = Whole(360) });
        Emit(glint with { Place = Place, Scale = Whole(4, 8) * 0.2f, Turn = Whole(360), Color = Color });
        if (OnGround(Place).Z > Place.Z)
            Break();
    }

    void Break()
    {
        var place = Place + (0, 0, 50);
        Emit(puff with { Place = place, Life = 20, Scale = Whole(80, 112) * 0.025f, Turn = Whole(360), Color = new(0.24f, 0.28f, 0.8f) });
        // A still copy with the same angles and size takes over while this one stops, so the swap
        // does not show.
        Show(new ModelEffect(MODEL, life: 20) { Shines = ALL, Place = place, Angles = Angles, Scale = Scale, Dims = 1 / 1.1f });
        Stop();
    }
}
