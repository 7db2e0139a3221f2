/*
 * Wear collects the arms whose weapons have reached the highest level, together with the wearer's
 * ornaments, and shows one effect for all of them. Tick throws sparks from the hands, while Draw
 * lights arms and ornaments anew in each frame. Both ask IsOn every time, so a switched setting
 * takes effect on a running effect. Bones and ornaments can vanish meanwhile, hence the Alive
 * tests before each use.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Lights on the ornaments of armour at its highest level, and sparks from weapons at theirs.</summary>
sealed class Ornaments15 : WornEffect
{
    const int HIGHEST_LEVEL = 15, BOWS = 4;

    /// <summary>
    /// The loss is counted from the first colour, not the last one: with 4 of 7 life left the
    /// factor is 1 - 0.15 * 3 = 0.55.
    /// </summary>
    static readonly Motion fade = static (ref one) => one.Color = (one.FirstColor * (1 - 0.15f * (one.FullLife - one.Life))).WithAlpha(1);
    static readonly Particle burst = new(Sheets.Mega[0], 7) { Color = new(1, 0.2f, 0), Motion = fade };

    readonly SceneObject[] ornaments;
    /// <summary>Of the arms that hold such weapons.</summary>
    readonly (SceneObject Forearm, SceneObject Hand)[] arms;

    Ornaments15(EquipmentVisual wearer, SceneObject[] ornaments, (SceneObject, SceneObject)[] arms) : base(wearer, wearer.Owner) =>
        (this.ornaments, this.arms) = (ornaments, arms);

    /// <summary>The server can switch parts of it off.</summary>
    public static bool IsOn(string part) => UiConfig.Item15.Is(part, true);

    public static void Wear(Outfit outfit)
    {
        if (MapAttributes.InChaosCastle)
            return;
        var arms = new List<(SceneObject, SceneObject)>();
        ReadOnlySpan<int> items = [outfit.Look.Weapon0, outfit.Look.Weapon1];
        for (int hand = 0; hand < items.Length; hand++)
        {
            // A negative item number is skipped before its level is asked for.
            if (items[hand] < 0 || outfit.Look.ItemLevel(hand) < HIGHEST_LEVEL)
                continue;
            // The hand that draws a bow shines, not the one that holds it.
            string side = hand == 1 && new ItemCode(items[hand]).Group != BOWS ? "L" : "R";
            // Both bones are needed; an arm with only one of them gets no lights.
            if (EquipmentVisual.FindBone(outfit.Wearer.Owner, $"Bip01 {side} Forearm") is { } forearm && EquipmentVisual.FindBone(outfit.Wearer.Owner, $"Bip01 {side} Hand") is { } palm)
                arms.Add((forearm, palm));
        }
        // Ornaments alone are reason enough for the effect. Both lists are copied, so later
        // changes to Orn15 do not reach it.
        if (arms.Count > 0 || outfit.Wearer.Orn15.Count > 0)
            Show(new Ornaments15(outfit.Wearer, [.. outfit.Wearer.Orn15], [.. arms]));
    }

    public override void Tick()
    {
        if (!IsOn("weaponFx"))
            return;
        foreach (var (_, hand) in arms)
        {
            // One spark per living hand and tick, with its own picture, size from 0.1 to about
            // 0.9, and turn.
            if (hand.Alive())
                Emit(burst with { Sheet = Sheets.Mega[Whole(3)], Place = Ahead(hand, 10), Scale = Whole(10, 90) * 0.01f, Turn = Whole(360) });
        }
    }

    public override void Draw()
    {
        // This comes before the switches, so the shared materials keep moving even with both off.
        // Several wearers may call it in one frame; only the first call counts.
        OrnamentMaterials.Animate();
        if (IsOn("weaponFx"))
        {
            foreach (var (forearm, hand) in arms)
                DrawArm(forearm, hand);
        }
        if (!IsOn("ornamentLights"))
            return;
        float pulse = MathF.Abs(MathF.Sin(Now * 10));
        foreach (var ornament in ornaments)
        {
            if (!ornament.Alive())
                continue;
            var place = GamePoint.Of(ornament);
            Sheets.MagicGround1.Glow(place, 0.12f, new Color(0.2f, 0.4f, 1) * pulse);
            Sheets.Shiny5.Glow(place, 0.4f, new(0.4f, 0.7f, 1));
            Sheets.Pins.Glow(place, 0.6f, new(0.1f, 0.3f, 1), 90);
        }
    }

    static void DrawArm(SceneObject forearm, SceneObject hand)
    {
        if (!forearm.Alive() || !hand.Alive())
            return;
        // Three lights, at 0, 10 and 20 along the forearm.
        for (int along = 0; along <= 20; along += 10)
            Sheets.Light.Glow(Ahead(forearm, along), 0.6f, new(1, 0.6f, 0));
        float pulse = MathF.Abs(MathF.Sin(Now * 2));
        var palm = Ahead(hand, 10);
        Sheets.MagicGround1.Glow(palm, 0.35f, new(0.7f * pulse + 0.3f, 0.1f * pulse + 0.1f, 0));
        // The size is drawn anew in each frame, from 0.4 to about 0.75, which makes the flare
        // flicker.
        Sheets.FlareRed.Glow(palm, Whole(60) * 0.006f + 0.4f, Color.White);
    }

    /// <summary>
    /// The offset lies on the bone's own x axis and is turned to world space, so the lights follow
    /// the arm.
    /// </summary>
    static GamePoint Ahead(SceneObject bone, float along) => GamePoint.Of(bone.ToWorld(new(along, 0, 0)));
}
