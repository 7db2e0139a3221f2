/*
 * Hangs flames on the caster's weapon and draws two ribbons between spheres of the flame model
 * while the next skill clip shows frames 5 to 13. Begin sets everything up. The ribbons take their
 * timing from the animator of the body, but their places from the spheres, which move with the
 * weapon.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Flames that swing with the weapon.</summary>
sealed class FlameStrike(Cast cast) : Effect
{
    public override bool Begin()
    {
        var animator = WeaponBlur.FindWeapon(cast.By, out var weapon);
        var place = weapon is null ? cast.From + (0, 0, 110) : GamePoint.Of(weapon);
        Light(place, new(1, 0.5f, 0.2f), tiles: 3);
        // The order matters: the flames are shown before the animator is checked, so without a
        // weapon they still burn at the cast's own place, only without ribbons.
        if (!ModelEffect.HasRoom || Show(new Flames(place, weapon)) is not { Thing: { } flames } || animator is null)
            return false;
        Blur("Sphere04", "Sphere02", Sheets.BlurRed);
        Blur("Sphere01", "Sphere03", Sheets.BlurPale);
        return false;

        void Blur(string from, string to, Sheet sheet)
        {
            // If either sphere is missing, this ribbon is left out and the other may still come.
            if (flames.FindBelow(from) is { } one && flames.FindBelow(to) is { } other)
                Show(new BladeRibbon(animator, new(one), new(other), firstFrame: 5, lastFrame: 13, sheet, isFine: false));
        }
    }

    sealed class Flames : ModelEffect
    {
        float strength;

        public Flames(GamePoint place, SceneObject? weapon) : base("Effect/FlameStrike", life: 35) =>
            (Shines, IsLight, Counts, Plays, Place, HangsOn, Scale, Color) = (ALL, true, true, 0.69f, place, weapon, 0.9f, Color.Black);

        protected override void Fly()
        {
            // Rises by 0.1 per tick up to 1, and falls by as much once Left is 18 or less.
            strength = Maths.Clamp01(strength + (Left + 1 < 20 ? -0.1f : 0.1f));
            Color = Color.White * strength;
        }
    }
}
