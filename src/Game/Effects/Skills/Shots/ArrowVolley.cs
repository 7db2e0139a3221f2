/*
 * Opens a volley at the bow: Begin shows three swirls and a blade model, then hands the arrows
 * themselves to an ArrowFan. Swirl holds the set-up that the four models share.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Swirls ahead of the bow, and a volley out of them.</summary>
sealed class ArrowVolley(Cast cast) : Effect
{
    static readonly Color pale = new(0.8f, 0.9f, 1.6f);

    public override bool Begin()
    {
        GamePoint bow = cast.From + Turned(cast.Heading, (-10, -60, 135)), behind = bow + Turned(cast.Heading, (0, 20, 0));
        var ahead = cast.From + Turned(cast.Heading, (0, -120, 145));
        if (ModelEffect.HasRoom)
        {
            Show(Swirl("Effect/multishot03", behind, life: 12, grows: 0.25f));
            Show(Swirl("Effect/multishot01", bow, life: 16, grows: 0.2f));
            Show(Swirl("Effect/multishot02", behind, life: 13, grows: 0.3f));
            // Replaces what Swirl set: the blades stand at full size from the start, while the
            // others grow from 0.001.
            var blades = Swirl("Effect/bladetonedo", ahead, life: 14, grows: 0);
            (blades.Scale, blades.Plays, blades.FadesOut) = (1, 0.5f, 14);
            Show(blades);
        }
        // Stands outside the check for room, so the arrows fly even when the models are left out.
        Show(new ArrowFan(cast.Caster, ArrowKind.Of(cast.By), cast.Heading, ahead));
        return false;
    }

    /// <summary>
    /// With grows at 0.25, a life of 12 ticks takes a swirl to a Scale of about 3.
    /// </summary>
    ModelEffect Swirl(string model, GamePoint place, int life, float grows) => new(model, life)
    {
        Shines = ModelEffect.ALL, IsLight = true, Counts = true, Plays = 1 / 6f, Place = place, Angles = cast.Heading, Scale = 0.001f, Grows = grows, Color = pale, FadesOut = 18,
    };
}
