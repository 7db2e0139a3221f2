/*
 * Gives two particular weapons an effect of their own while they are in a hand. Wear checks both
 * hands and shows FrostStars or StingerFeathers, which read their places from the weapon's bones
 * at each use. The stars come at random, the feathers only while the bow's wearer is at the frames
 * of the shot.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Stars of ice around the frost mace, and feathers that leave the stinger bow.</summary>
static class IceAndFeathers
{
    const int FROST_MACE = 1040, STINGER = 2071;

    public static void Wear(Outfit outfit)
    {
        ReadOnlySpan<int> items = [outfit.Look.Weapon0, outfit.Look.Weapon1];
        // The same index picks the item and its scene object, so items must keep the order of
        // WeaponGo.
        for (int hand = 0; hand < items.Length; hand++)
        {
            int item = items[hand];
            if (item is not (FROST_MACE or STINGER) || !ItemGlow.WeaponFxOn(item) || !ItemModelTable.Items.TryGetValue(item, out var entry))
                continue;
            // A weapon hung on the back gets nothing.
            if (outfit.Wearer.WeaponGo[hand] is not { } weapon || weapon.Name.StartsWith("Equip_Back1", StringComparison.Ordinal))
                continue;
            var bones = new ModelBones(weapon, entry.Path);
            // Both effects read bone 24 without asking again, so this check has to stay in front
            // of them.
            if (bones.Has(24))
                Effect.Show<WornEffect>(item == FROST_MACE ? new FrostStars(outfit.Wearer, weapon, bones) : new StingerFeathers(outfit.Wearer, weapon, bones));
        }
    }
}

sealed class FrostStars(EquipmentVisual wearer, SceneObject mace, ModelBones bones) : WornEffect(wearer, mace)
{
    /// <summary>Seen only in the middle third of its life.</summary>
    static readonly Motion twinkle = static (ref one) => one.Color = one.Life is > 10 and <= 20 ? Color.White : Color.Black;

    static readonly Particle star = new(Sheets.Shiny1, 30) { Scale = 0.57f, Color = Color.Black, Motion = twinkle };

    /// <summary>
    /// A star is born black on average every tenth tick, and twinkle lights it only while its life
    /// is 11 to 20 of 30.
    /// </summary>
    public override void Tick()
    {
        if (OneIn(10))
            Emit(star with { Place = bones.At(24) + Around(10, -10, 10) * 3, Turn = Whole(360) });
    }
}

sealed class StingerFeathers(EquipmentVisual wearer, SceneObject bow, ModelBones bones) : WornEffect(wearer, bow)
{
    readonly SmdAnimator? animator = wearer.Owner.Get<SmdAnimator>();
    float last = -1;

    /// <summary>At the moment of the shot.</summary>
    public override void Tick()
    {
        // Ticks can fall on the same frame of the animation more than once; comparing with the
        // last one keeps the feathers from being released again.
        if (animator?.Frame is not (>= 4.5f and <= 5 and var frame) || frame == last)
            return;
        last = frame;
        // Without bone 42 both places are the same, and bone 24 releases twice as many.
        GamePoint upper = bones.At(24), lower = bones.Has(42) ? bones.At(42) : upper;
        // The dice may give 0 and then nothing flies. Each round tries four feathers, two at each
        // place, and Release thins them out by the particle setting.
        for (int i = Whole(3); i > 0; i--)
        {
            foreach (var place in (ReadOnlySpan<GamePoint>)[upper, lower])
            {
                Release(place, shrinks: false);
                Release(place, shrinks: true);
            }
        }
    }

    static void Release(GamePoint place, bool shrinks)
    {
        if (Chance(GameSettings.ParticleFraction))
            Show(new Feather(place, shrinks));
    }

    /// <summary>Tumbles through the place and dissolves.</summary>
    sealed class Feather : Effect
    {
        readonly GamePoint way;
        readonly Angles spin = new(Whole(-5, 5), Whole(-5, 5), Whole(-5, 5));
        readonly bool shrinks;
        GamePoint place;
        Angles angles = new(Whole(360), Whole(360), Whole(360));
        float scale = 0.6f + Whole(-10, 10) * 0.018f, light = 0.6f + 0.02f * Whole(10);

        public Feather(GamePoint origin, bool shrinks) : base(Whole(20, 40))
        {
            // The place has to be set before the way, which points from there back to the origin.
            place = origin + Around(10, -10, 10) * 4;
            (way, this.shrinks) = ((origin - place).Direction(), shrinks);
        }

        public override void Tick()
        {
            // Leaves about 94 percent of the light at each tick, so after 20 ticks some 30 percent
            // remains.
            light *= 0.97f * 0.97f;
            if (shrinks)
                scale *= 0.99f;
            angles += spin;
            // The way is turned by the present angles, so the spin bends the path as well as the
            // feather.
            place += Turned(angles, way);
        }

        public override void Draw()
        {
            // Half sides, measured from the middle: a scale of 0.6 gives 12 to each side, a square
            // of 24.
            GamePoint right = Turned(angles, (scale * 20, 0, 0)), up = Turned(angles, (0, scale * 20, 0));
            Sheets.Feather.Quad(place - right - up, place + right - up, place + right + up, place - right + up, (new Color(0.2f, 0.25f, 0.3f) * light).WithAlpha(1));
        }
    }
}
