using Orvane.Engine;

namespace Orvane;

/// <summary>A glowing disc on the ground under an invader, as long as it lives.</summary>
sealed class InvaderAura(GameEntity figure, Color color, float tiles) : ThingEffect(figure.Owner)
{
    readonly float phase = Real(0, MathF.Tau);

    /// <summary>Invaders and copies of bosses have one.</summary>
    public static void Light(GameEntity figure)
    {
        // Players in the shape of one have none.
        if (!figure.IsMonster)
            return;
        float tiles = figure.TypeNumber is 44 or 700 ? 3.2f : 1.8f;
        if ((ColorOf(figure.TypeNumber) ?? BossClones.AuraColor(figure.TypeNumber, out tiles)) is { } color)
            Show(new InvaderAura(figure, color, tiles));
    }

    public override void Tick()
    {
        if (!figure.Alive() || figure.IsDead)
            Stop();
    }

    public override void Draw()
    {
        float pulse = 0.75f + 0.25f * MathF.Sin(3 * Now + phase);
        Sheets.Glow.Mark(Place, 150 * tiles, (color * pulse).WithAlpha(1), 40 * Now);
    }

    static Color? ColorOf(int type) => type switch
    {
        43 or 53 or 54 or (>= 78 and <= 83) or (>= 493 and <= 502) => new(1, 0.75f, 0.25f),
        44 => new(1, 0.25f, 0.15f),
        >= 135 and <= 137 => new(0.55f, 0.75f, 1),
        >= 700 and <= 702 => new(0.85f, 0.9f, 1),
        364 => new(0.4f, 1, 0.45f),
        _ => null,
    };
}
