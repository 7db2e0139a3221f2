using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What a weapon shows in each frame, and in each tick.</summary>
sealed record WeaponGlowLook(Action<WeaponGlow> Draw)
{
    public Action<WeaponGlow>? Tick { get; init; }
    /// <summary>Not while the weapon hangs on the back.</summary>
    public bool OnlyInHand { get; init; }
    /// <summary>Of the ribbon behind the weapon's <see cref="WeaponGlow.Tip"/>.</summary>
    public float TrailWidth { get; init; }
    public Color TrailColor { get; init; }
}

/// <summary>Lights on the bones of a special weapon. What each one shows stands in <see cref="WeaponGlowLooks"/>.</summary>
sealed class WeaponGlow(EquipmentVisual wearer, SceneObject weapon, ModelBones bones, int level, WeaponGlowLook look) : WornEffect(wearer, weapon)
{
    const int TRAIL_POINTS = 12;

    readonly List<GamePoint> trail = new(TRAIL_POINTS + 1);
    readonly SmdAnimator? animator = wearer.Owner.Get<SmdAnimator>();
    float calm = 1;

    /// <summary>Its lights lie beside each other, however it is held.</summary>
    bool IsShield { get; init; }

    public int Level => level;
    public ModelBones Bones => bones;

    /// <summary>Another number in each frame, 0.35 to 0.5.</summary>
    public float Flicker { get; private set; }

    /// <summary>Set in each frame by weapons that draw a ribbon behind them.</summary>
    public GamePoint? Tip { get; set; }

    /// <summary>What a look remembers of this one weapon from frame to frame.</summary>
    public float Phase { get; set; }
    public int Number { get; set; } = 2;
    public GamePoint Shift { get; set; }
    public GamePoint OtherShift { get; set; }
    public Color Shade { get; set; }

    /// <summary>How many ticks this frame takes; a long one counts as two.</summary>
    public static float FrameTicks => MathF.Min(Clock.StepF / Effects.TICK_SECONDS, 2);

    public bool IsWalking => animator?.CurrentKey == "walk_armed";
    public bool IsAttacking => animator?.CurrentKey is { } clip && (clip.StartsWith("attack", StringComparison.Ordinal) || clip.StartsWith("skill", StringComparison.Ordinal));

    public static void Wear(Outfit outfit)
    {
        ReadOnlySpan<int> items = [outfit.Look.Weapon0, outfit.Look.Weapon1];
        for (int hand = 0; hand < items.Length; hand++)
        {
            int item = items[hand];
            if (outfit.Wearer.WeaponGo[hand] is not { } weapon || !WeaponGlowLooks.All.TryGetValue(item, out var look) || !ItemGlow.WeaponFxOn(item))
                continue;
            if (look.OnlyInHand ? !weapon.Name.StartsWith("Equip_Weapon", StringComparison.Ordinal) : weapon.Name.StartsWith("Equip_Back1", StringComparison.Ordinal))
                continue;
            if (ItemModelTable.Items.TryGetValue(item, out var entry))
                Show(new WeaponGlow(outfit.Wearer, weapon, new(weapon, entry.Path), outfit.Look.ItemLevel(hand), look) { IsShield = item >= ItemOptions.SHIELD });
        }
    }

    /// <summary>A light on a bone; without that bone at the grip.</summary>
    public void Glow(Sheet sheet, int bone, float scale, Color color, float turn = 0) => Glow(sheet, bones.At(bone), scale, color, turn);

    public void Glow(Sheet sheet, GamePoint place, float scale, Color color, float turn = 0)
    {
        if (scale > 0)
            sheet.Glow(place, scale, (color * calm).WithAlpha(1), turn);
    }

    /// <summary>A place in the weapon's own space.</summary>
    public GamePoint At(float x, float y, float z) => GamePoint.Of(Thing.ToWorld(new(x, y, z)));

    public override void Tick()
    {
        look.Tick?.Invoke(this);
        if (look.TrailWidth == 0)
            return;
        if (Tip is { } tip)
            trail.Insert(0, tip);
        if (trail.Count > (Tip is null ? 0 : TRAIL_POINTS))
            trail.RemoveAt(trail.Count - 1);
    }

    public override void Draw()
    {
        Flicker = Whole(70, 100) * 0.005f;
        Tip = null;
        calm = IsShield ? 1 : Calm();
        look.Draw(this);
        if (look.TrailWidth > 0)
            Sheets.LaserStreak.Ribbon(trail, look.TrailWidth, look.TrailColor, fades: true);
    }

    /// <summary>
    /// 1, but less for a weapon that points at the eye: all its lights lie on each other then, and would hide who holds it behind a white glare.
    /// </summary>
    float Calm()
    {
        const float LEAST = 0.35f, FROM = 0.35f, TO = 0.75f;
        GamePoint along = (At(0, -1, 0) - Place).Direction(), sight = (Place - View.Eye).Direction();
        float cosine = Vector3.Dot(along.ToEngine(), sight.ToEngine()), aside = MathF.Sqrt(MathF.Max(1 - cosine * cosine, 0));
        return float.Lerp(LEAST, 1, Maths.Clamp01((aside - FROM) / (TO - FROM)));
    }
}
