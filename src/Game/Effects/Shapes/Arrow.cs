/*
 * Chooses the model of an arrow by the archer's weapon and flies it as a short-lived effect.
 * ArrowKind.Of gives the kind, which the Arrow constructor turns into a start beside the archer
 * and a level speed. Into may then bend that flight so that it ends at a mark; it works from the
 * Place the constructor has set.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The arrow that belongs to a bow.</summary>
readonly record struct ArrowKind(string Model, int Shines)
{
    /// <summary>
    /// Weapon0 decides first, and Weapon1 counts only when Weapon0 matches nothing: 2058 with 2050
    /// gives ArrowSaw01. Without a living archer or a visual, look is null, which falls through
    /// both switches to Arrow01.
    /// </summary>
    public static ArrowKind Of(SceneObject? archer)
    {
        var look = archer.Alive() ? archer.GetBelow<EquipmentVisual>()?.Appearance : null;
        return look?.Weapon0 switch
        {
            2056 or 2057 => new("Skill/ArrowSteel01", SmdModelLoader.NONE),
            2058 => new("Skill/ArrowSaw01", SmdModelLoader.NONE),
            2059 => new("Skill/ArrowLaser01", 0),
            2060 => new("Skill/ArrowThunder01", 0),
            2061 => new("Skill/ArrowWing01", 0),
            2062 => new("Skill/ArrowBomb01", SmdModelLoader.NONE),
            2064 => new("Skill/ArrowDouble01", SmdModelLoader.NONE),
            _ => look?.Weapon1 switch
            {
                2050 => new("Skill/ArrowV01", 0),
                2054 => new("Skill/ArrowNature01", ModelEffect.ALL),
                2068 => new("Skill/LaceArrow", SmdModelLoader.NONE),
                2069 => new("Skill/Arrow_Spark", SmdModelLoader.NONE),
                _ => new("Skill/Arrow01", 1),
            },
        };
    }
}

/// <summary>An arrow that flies straight on from an archer who looks that way.</summary>
sealed class Arrow : ModelEffect
{
    /// <summary>In each tick.</summary>
    const float SPEED = 70;

    public Arrow(ArrowKind kind, GamePoint archer, float heading) : base(kind.Model, life: 30)
    {
        (Shines, Angles, Scale) = (kind.Shines, heading, 0.8f);
        (Place, Speed) = (archer + Turned(heading, (-10, -60, 135)), Turned(heading, (0, -SPEED, 0)));
        // Read once, after Place is set, so the arrow keeps the light of its start. The added 0.3
        // keeps it visible over black ground.
        var light = MapLoader.LightAt(Place.ToEngine());
        Color = new(light.R + 0.3f, light.G + 0.3f, light.B + 0.3f);
    }

    /// <summary>It ends in a mark, which may stand lower or higher, and no longer flies on.</summary>
    public Arrow Into(GamePoint mark)
    {
        // At least one tick, since the next line divides by Life. A way of 380 gives 5 ticks at 76
        // each rather than exactly 70, so that the arrow arrives on a whole tick.
        Life = Math.Max(1, Maths.Round(Place.Along(mark) / SPEED));
        Speed = (mark - Place) / Life;
        // Positive when the mark lies lower: 100 down over a way of 100 gives 45 degrees.
        Angles.X = MathF.Atan2(Place.Z - mark.Z, Place.Along(mark)) * Maths.RadiansToDegrees;
        return this;
    }

    protected override void Fly() => Light(Place, new(0.48f, 0.3f, 0.12f), tiles: 2);
}
