/*
 * Tick feeds four trails from the bones and picks smoke, burning hands or poison by what the
 * figure is doing. Draw lays the steady glows over body, crown and snakes, and adds the hands only
 * during a strike. The trails are effects of their own, shown from Tick and released in End.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Snakes with red eyes around a green light. Her hands burn when she strikes, and she goes up in poison.</summary>
sealed class SnakeCrown(SceneObject model, string path) : Boss(model, path)
{
    const int HIPS = 0, CHEST = 5, NECK = 33, CROWN = 68;

    static readonly Color poison = new(0.1f, 1, 0), gold = new(0.9f, 0.8f, 0.3f);
    static readonly Sheet hole = new("hole.jpg");
    static readonly int[] hands = [19, 31], snakes = [66, 67, 69, 70], trailing = [34, 35, 67, 70];
    static readonly Particle flame = new(Sheets.WispsPale[0], 16) { Scale = 0.5f, Grows = -0.02f, Spins = 6, Color = new(0, 1, 0.5f), Fades = true };

    /// <summary>
    /// Matched by index with the bones in trailing: the first two, red, follow bones 34 and 35,
    /// which Draw lights as eyes; the last two, green, follow 67 and 70, which are also in snakes.
    /// Change both arrays together.
    /// </summary>
    readonly Trail[] trails =
    [
        new(Sheets.LaserStreak, 6, new(1, 0, 0), 10), new(Sheets.LaserStreak, 6, new(1, 0, 0), 10),
        new(Sheets.LaserStreak, 10, new(0.1f, 0.6f, 0.3f), 15), new(Sheets.LaserStreak, 10, new(0.1f, 0.6f, 0.3f), 15),
    ];

    public override void Tick()
    {
        for (int i = 0; i < trails.Length; i++)
        {
            // Shown in one tick only, so that no trail is handed to Show twice.
            if (Age == 1)
                Show(trails[i]);
            if (Bones.Has(trailing[i]))
                trails[i].Push(Bones.At(trailing[i]));
        }
        if (Clip == "walk")
            Puffs.Smoke(Ground + Around(100) + (0, 0, 30), new(0.35f, 0.35f, 0.35f), 0.7f, 30);
        else if (IsStriking)
            Burn();
        else if (Clip == "die" && OneIn(3))
            Dissolve();
    }

    public override void Draw()
    {
        Glow(Sheets.Marks, CHEST, 2, gold);
        Glow(Sheets.Light, CHEST, 2.4f, poison);
        Glow(Sheets.Marks, NECK, 1.2f, gold);
        Glow(Sheets.Light, NECK, 1.4f, poison);
        for (int eye = 34; eye <= 35; eye++)
        {
            if (Bones.Has(eye))
                Sheets.LightRed.Glow(Bones.At(eye) - (0, 0.8f, 0), 0.4f, Color.White);
        }
        Glow(Sheets.Light, CROWN, 4, poison);
        Glow(Sheets.Shockwave, CROWN, 0.35f, new(0.9f, 1, 0.1f));
        Glow(Sheets.Shockwave, CROWN, 0.22f, new(0.9f, 1, 0.1f));
        Glow(Sheets.Shiny2, CROWN, 1.2f, new(0.9f, 1, 0.9f));
        foreach (int snake in snakes)
            Glow(Sheets.LightRed, snake, 0.4f, Color.White);
        // What follows belongs to strikes alone; a glow for other times must be drawn above this.
        if (!IsStriking)
            return;
        // Pulses between 0.1 and 0.3.
        float size = 0.1f + 0.1f * (MathF.Sin(Now * 5) + 1);
        foreach (int hand in hands)
            Glow(hole, hand, size, Color.White, x: 10, y: 5);
    }

    public override void End()
    {
        // Each trail was shown as a separate effect, so it has to be released here when the boss's
        // own effect ends.
        foreach (var trail in trails)
            trail.Release();
    }

    void Burn()
    {
        foreach (int hand in hands)
        {
            int count = OneIn(2) ? 2 : 1;
            // Has stands in the loop's condition, so a missing hand gives no flames; otherwise
            // there are one or two for each hand.
            for (int i = 0; Bones.Has(hand) && i < count; i++)
            {
                // The offset 10, 5 is the one that Draw uses for the glow at the hands; keep them
                // equal or flames and glow drift apart.
                Emit(flame with
                {
                    Sheet = Sheets.WispsPale[Whole(3)], Place = Bones.At(hand, 10, 5), Speed = Around(1) + (0, 0, 1.5f), Turn = Whole(360),
                });
            }
        }
        if (OneIn(6))
            Puffs.Smoke(Bones.At(CHEST), new(0.25f, 1, 0), 1, 40);
    }

    void Dissolve()
    {
        // Two rounds make four puffs a call, but Tick calls this in only about one tick of three.
        for (int i = 0; i < 2; i++)
        {
            Puffs.Smoke(Bones.At(HIPS), new(0.4f, 0.9f, 0.6f), 1, 40);
            Puffs.Smoke(Bones.At(CHEST), new(0.4f, 0.9f, 0.6f), 1, 40);
        }
    }
}
