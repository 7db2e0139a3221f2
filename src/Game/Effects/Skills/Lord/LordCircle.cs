/*
 * Lays two circles over each other where the anchor is at the start, both for 250 ticks with ten
 * of fading at either end.
 */
namespace Orvane;

/// <summary>A blue circle that stays for ten seconds.</summary>
sealed class LordCircle(Anchor on) : Effect
{
    public override bool Begin()
    {
        Show(new Apparition("Skill/Circle01", on.Place, heading: 0, life: 250) { Wears = "Effect/magic_b.jpg", Color = new(0.5f, 0.5f, 1), FadesIn = 10, FadesOut = 10 });
        Show(new Apparition("Skill/Circle02", on.Place, heading: 0, life: 250) { Scrolls = 0.25f, Color = new(0.05f, 0.05f, 0.5f), FadesIn = 10, FadesOut = 10 });
        return false;
    }
}
