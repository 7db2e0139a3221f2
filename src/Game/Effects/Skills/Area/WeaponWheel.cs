/*
 * Starts an image of the caster's weapon in each tick, fainter than the one before, so that they
 * chase each other round him. WeaponWheel looks up the weapon anew every time and turns its table
 * entry into a model name. WeaponImage takes that model, gives it the glow of its item and level,
 * and circles the caster wherever he goes, with smoke and light that weaken with its opacity.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Images of the caster's weapon that wheel around him.</summary>
sealed class WeaponWheel(Cast cast) : Effect(life: 5)
{
    /// <summary>
    /// Indexed by Age - 1, one for each tick of life; a longer life needs more entries.
    /// </summary>
    static readonly float[] opacities = [1, 0.6f, 0.5f, 0.4f, 0.3f];

    public override void Tick()
    {
        // Without a living caster or his equipment this is null, and item and level become 0. A
        // negative Weapon0 does the same, so item 0 is shown if the table has it.
        var look = cast.By.Alive() ? cast.By.GetBelow<EquipmentVisual>()?.Appearance : null;
        int item = Math.Max(look?.Weapon0 ?? 0, 0), level = look?.Weapon0 >= 0 && look.Value.Levels is not null ? look.Value.ItemLevel(0) : 0;
        if (ItemModelTable.Items.TryGetValue(item, out var entry))
        {
            // The table's path becomes one relative to the assets root and without extension, the
            // form in which the base class gets its model.
            string model = Path.GetRelativePath(CharacterModelFactory.ConvertedAssetsRoot, Path.ChangeExtension(entry.Path, null));
            Show(new WeaponImage(cast, item, level, model, opacities[Age - 1]));
        }
    }
}

/// <summary>One of them, in a shower of sparks.</summary>
sealed class WeaponImage : ModelEffect
{
    static readonly Particle puff = new(Sheets.Smoke, 16) { Color = new(0.6f, 0.6f, 0.6f), Motion = Motions.Smoke };
    static readonly Particle spark = new(Sheets.Spark1, 8) { Scale = 0.3f, Fades = true };
    static readonly Particle drop = new(Sheets.Spark2, 16) { Scale = 0.6f, Falls = 1.2f, Fades = true };
    static readonly Particle glow = new(Sheets.Light, 1) { Scale = 2, Color = new(1, 0.8f, 0.6f) };

    readonly Cast cast;
    readonly int item, level;
    readonly float radius, opacity;
    float around, turn;

    public WeaponImage(Cast cast, int item, int level, string model, float opacity) : base(model, life: 25)
    {
        (this.cast, this.item, this.level, this.opacity, around) = (cast, item, level, opacity, cast.Heading);
        // Items from SPEAR up to, but not including, BOW circle further out.
        radius = item is >= ItemOptions.SPEAR and < ItemOptions.BOW ? 180 : 150;
        (Shines, IsClear) = (ItemGlow.WeaponBlendMesh(item), opacity < 0.99f);
        (Place, Angles, Scale) = (cast.Caster.Place, (0, 90, around), item is >= ItemOptions.SPEAR and < ItemOptions.SHIELD ? 0.7f : 0.8f);
    }

    public override bool Begin()
    {
        // The glow is put on Thing, so the base class has to begin first.
        if (!base.Begin())
            return false;
        if (level >= 7)
            ItemGlow.ApplyLevel(Thing, item, level);
        ItemGlow.ApplyWeaponPasses(Thing, item);
        // Comes after the passes are applied, and only for the faint images; the first, with
        // opacity 1, keeps its solid passes.
        if (IsClear)
            ItemGlow.HideSolidPasses(Thing!);
        return true;
    }

    protected override void Fly()
    {
        // 18 degrees per tick round the caster, while turn spins the weapon by 30 more, so its own
        // angle changes by 48. An image that starts a tick later trails by 18 degrees.
        around -= 18;
        turn -= 30;
        var low = cast.Caster.Place + Turned(around, (0, -radius, 0));
        (Place, Angles) = (low + (0, 0, 100), (0, 90, around + turn));
        var light = MapLoader.LightAt(Place.ToEngine());
        Color = new(light.R + 0.3f, light.G + 0.3f, light.B + 0.3f, opacity);

        // All images pass the same places: the fainter ones add less, or the ground would be white by day.
        Emit(puff with { Place = low + (0, 0, 20), Scale = Whole(48, 80) * 0.01f, Turn = Whole(360), Color = puff.Color * (opacity * opacity) });
        for (int i = 0; i < 4; i++)
            Spray(low);
        Emit(glow with { Place = low + (0, 0, 20), Color = glow.Color * (opacity * opacity) });
        Light(low, new Color(0.25f, 0.23f, 0.2f) * opacity, tiles: 3);
    }

    void Spray(GamePoint low)
    {
        // The image moves towards smaller angles, so around + 90 points back along its path: the
        // sparks fly off behind it, spread by the random part.
        var way = new Angles(Whole(-30, 30), 0, around + 90 + Whole(30));
        var place = low + Around(10);
        Emit(spark with { Place = place, Speed = Turned(way, (0, -Whole(6, 26), 0)), Life = Whole(8, 16), Turn = Whole(360) });
        if (OneIn(4))
            Emit(drop with { Place = place, Speed = Turned(way, (0, -Whole(10, 20), 0)) });
    }
}
