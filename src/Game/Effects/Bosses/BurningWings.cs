using Orvane.Engine;

namespace Orvane;

/// <summary>A dark body, drawn by flames that run along its wings, arms and legs.</summary>
sealed class BurningWings(SceneObject model, string path) : Boss(model, path)
{
    const int HIPS = 2, CHEST = 5, HEAD = 6;
    const float STRONG = 1, WEAK = 0.5f, LIMB = 0.6f;

    static readonly Particle flame = new(Sheets.Flame, 10);

    /// <summary>From one bone to the next.</summary>
    static readonly (int From, int To, float Strength)[] lines =
    [
        // The arms of the wings, and out along each finger.
        (CHEST, 33, STRONG), (33, 53, STRONG), (33, 35, STRONG), (35, 49, STRONG), (49, 50, STRONG), (35, 45, STRONG), (45, 46, STRONG),
        (35, 41, STRONG), (41, 42, STRONG), (35, 37, STRONG), (37, 38, STRONG),
        (CHEST, 11, STRONG), (11, 31, STRONG), (11, 13, STRONG), (13, 27, STRONG), (27, 28, STRONG), (13, 23, STRONG), (23, 24, STRONG),
        (13, 19, STRONG), (19, 20, STRONG), (13, 15, STRONG), (15, 16, STRONG),
        // Back from the tips.
        (50, 49, WEAK), (46, 45, WEAK), (42, 41, WEAK), (38, 37, WEAK), (28, 27, WEAK), (24, 23, WEAK), (20, 19, WEAK), (16, 15, WEAK),
        // Arms and legs.
        (77, 70, LIMB), (70, 69, LIMB), (86, 84, LIMB), (84, HIPS, LIMB), (62, 55, LIMB), (55, 54, LIMB), (81, 79, LIMB), (79, HIPS, LIMB),
    ];

    public override void Dress() => BossLooks.Darken(Thing, 0.99f);

    public override void Tick()
    {
        float heat = 0.7f + 0.3f * MathF.Sin(Now * 2);
        var color = new Color(heat, heat / 2, heat / 2);
        foreach (var (from, to, strength) in lines)
            Burn(from, to, strength, color);
        if (!OneIn(2))
            return;
        Burn(HIPS, CHEST, 1.3f, color);
        if (Bones.Has(HEAD))
            Emit(flame with { Place = Bones.At(HEAD), Scale = 0.5f + Whole(32, 64) * 0.01f, Turn = Whole(360), Spins = Whole(-60, 60), Color = color });
    }

    public override void Draw() => DarkGround.Draw(Place);

    protected override void OnStrike(string clip) => Later(1, static (place, heading) =>
    {
        RingOfFire.FlareUp(place, heading);
        RingOfFire.Burst(place);
    });

    /// <summary>A flame that starts somewhere on the line and drifts to its end.</summary>
    void Burn(int from, int to, float strength, Color color)
    {
        if (!Bones.Has(from) || !Bones.Has(to))
            return;
        GamePoint start = Bones.At(from), way = Bones.At(to) - start;
        float done = Whole(80) * 0.01f;
        Emit(flame with
        {
            Place = start + way * done, Speed = way * ((1 - done) / 15), Scale = Whole(32, 64) * 0.01f + strength,
            Turn = Whole(360), Spins = Whole(-60, 60), Color = color, Fades = true,
        });
    }
}
