/*
 * Shows four ring models that the helper Ring sets up alike. Three stay as they are; the fourth is
 * changed before it is shown, with a higher place, a shorter life and stronger fading and
 * swelling.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Rings of arrows that fade around somebody, and one that widens above.</summary>
sealed class InfiniteArrow(Anchor on) : Effect
{
    public override bool Begin()
    {
        // Without room for models there is no sound either.
        if (!ModelEffect.HasRoom)
            return false;
        Show(Ring("Effect/arrowsre02", life: 40));
        Show(Ring("Effect/arrowsre03", life: 40));
        Show(Ring("Effect/arrowsre04", life: 40));
        var wide = Ring("Effect/arrowsre05", life: 12);
        (wide.Place, wide.Dims, wide.Swells) = (on.Place + (0, 0, 120), 0.9f, 1.2f);
        Show(wide);
        Sound(729, on.Place);
        return false;
    }

    ModelEffect Ring(string model, int life) =>
        new(model, life) { Shines = ModelEffect.ALL, IsLight = true, Counts = true, Plays = 0.5f, Loops = true, On = on, Dims = 0.95f };
}
