/*
 * Spreads flat sheets of mist over walkable ground around the view, all creeping the same way.
 * Each tick moves and ages them, removes the old and the distant and lays new ones up to the
 * number from Relics.Count. Drawing works out how strong each is from its age, its place and the
 * light there.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Sheets of mist that creep over the floors of the halls.</summary>
sealed class RelicMist : Ambience
{
    record struct Veil(GamePoint Place, float Left, float Life, float Size, float Turn, float Spin, float Strength);

    const int MOST = 90;

    readonly Veil[] veils = new Veil[MOST];
    int count;

    protected override Section Wish => Relics.Wish("mist");

    protected override void Leave() => count = 0;

    public override void Tick()
    {
        float radius = Settings.Number("radius", 1400);
        var drift = new GamePoint(Settings.Number("driftX", 0.25f), Settings.Number("driftY", 0.15f), 0);
        for (int i = count - 1; i >= 0; i--)
        {
            ref var one = ref veils[i];
            one.Place += drift;
            if (--one.Left <= 0 || !View.Holds(radius, one.Place, 1.4f))
                one = veils[--count];
        }
        int wanted = Relics.Count(Settings, 24, radius, MOST);
        // Walkable gives up after a few tries, and that ends the loop too. What is still missing
        // is tried again in the next tick, so a view without floor costs little.
        while (count < wanted && Relics.Walkable(radius) is { } place)
        {
            float life = Real(300, 600);
            veils[count++] = new(place, life, life, Settings.Number("size", 520) * Real(0.7f, 1.3f), Real(0, 360), Real(-1.5f, 1.5f), Real(0.6f, 1));
        }
    }

    public override void Draw()
    {
        const float FADING = 80, UNSEEN = 0.003f;
        float alpha = Settings.Number("alpha", 0.07f), above = Settings.Number("height", 35), clear = Settings.Number("clear", 220);
        var color = Settings.Color("color", new(0.55f, 0.65f, 0.75f));
        foreach (ref readonly var one in veils.AsSpan(0, count))
        {
            float strength = alpha * one.Strength * MistPuff.Clearing(one.Place, clear) * Relics.Fade(one.Left, one.Life, FADING);
            // Sheets too faint to see are left out before the light of the ground is looked up.
            if (strength < UNSEEN)
                continue;
            var light = MapLoader.LightAt(one.Place.ToEngine());
            // Mist follows the light of the ground: grey light of 0.5 gives about 0.85, darkness
            // still 0.35, and no light more than 1.2.
            strength *= Maths.Clamp(0.33f * (light.R + light.G + light.B) + 0.35f, 0.35f, 1.2f);
            // Turn is also the phase of the slow rise and fall by 5, so the sheets do not bob
            // together.
            Sheets.Mist.Drape(one.Place, one.Size, MistPuff.Shade(color, Color.White, strength), one.Turn + Now * one.Spin, above + 5 * MathF.Sin(0.2f * Now + one.Turn));
        }
    }
}
