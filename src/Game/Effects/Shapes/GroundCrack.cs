/*
 * Shows one numbered piece of broken ground, whose number picks the model, the colour and the
 * course of its glow. The constructor sets the first colour, and Fly changes it by the ticks left.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A torn piece of ground that glows up and sinks. There are eight of them; 3 and 6 are dark and solid.</summary>
sealed class GroundCrack : ModelEffect
{
    readonly int number;
    readonly Color light;

    public GroundCrack(int number, GamePoint place, float heading, float scale, int life) : base("Skill/EarthQuake0" + number, life)
    {
        this.number = number;
        light = MapLoader.LightAt(place.ToEngine());
        (Place, Angles, Scale) = (place, heading, scale);
        bool isSolid = number is 3 or 6;
        (Shines, Color) = (isSolid ? SmdModelLoader.NONE : 0, isSolid ? light : Color.Black);
    }

    protected override void Fly()
    {
        // Number 2 with 15 ticks left glows at 0.5, with 10 at 1, with 4 at 0.4. With 25 left the
        // value is negative, so it stays black.
        var (sinksFrom, glow) = number switch
        {
            1 or 4 or 7 => (10, Left * 0.1f / 3),
            5 or 8 => (15, (Left < 30 ? Left : 40 - Left) * 0.1f),
            2 => (5, (Left < 10 ? Left : 20 - Left) * 0.1f),
            _ => (13, -1f),
        };
        if (Left < sinksFrom)
            Place.Z -= 0.5f;
        // Below 0 the colour stays untouched, which lets 3 and 6 keep the light of the ground.
        if (glow < 0)
            return;
        Color = new(glow, glow, glow);
        if (number is 5 or 2)
            Light(Place, new(Maths.Clamp01(glow), 0, 0), tiles: 1);
    }
}
