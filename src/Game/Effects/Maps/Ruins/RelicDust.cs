/*
 * Keeps a number of glowing motes floating around the view. Each tick moves them, drops those that
 * are too old or out of view and fills up to the number that Relics.Count allows; drawing makes
 * them twinkle and fade. The living ones are the first count entries of the array.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Motes that float in the air of the halls.</summary>
sealed class RelicDust : Ambience
{
    record struct Mote(GamePoint Place, GamePoint Speed, float Left, float Life, float Size, float Phase);

    const int MOST = 260;

    readonly Mote[] motes = new Mote[MOST];
    int count;

    protected override Section Wish => Relics.Wish("dust");

    protected override void Leave() => count = 0;

    public override void Tick()
    {
        float radius = Settings.Number("radius", 1200), speed = Settings.Number("speed", 0.35f);
        for (int i = count - 1; i >= 0; i--)
        {
            ref var one = ref motes[i];
            one.Place += one.Speed;
            one.Speed += new GamePoint(Real(-0.03f, 0.03f), Real(-0.03f, 0.03f), Real(-0.02f, 0.02f)) * speed;
            // The last mote takes the place of the one that goes. Because the loop runs backwards,
            // that one has already been moved in this tick and is not skipped.
            if (--one.Left <= 0 || !View.Holds(radius, one.Place, 1.3f))
                one = motes[--count];
        }
        int wanted = Relics.Count(Settings, 90, radius, MOST);
        while (count < wanted)
            motes[count++] = Rise(radius, speed);
    }

    public override void Draw()
    {
        var color = MistPuff.Shade(Settings.Color("color", new(0.9f, 0.85f, 0.75f)), Color.White, Settings.Number("brightness", 0.5f));
        foreach (ref readonly var one in motes.AsSpan(0, count))
        {
            // Twinkles between 0.4 and 1, each mote in its own phase, and fades in and out over 30
            // ticks at both ends of its life.
            float strength = (0.7f + 0.3f * MathF.Sin(2 * Now + one.Phase)) * Relics.Fade(one.Left, one.Life, 30);
            Sheets.Light.Face(one.Place, one.Size, one.Size, (color * strength).WithAlpha(1));
        }
    }

    Mote Rise(float radius, float speed)
    {
        float life = Real(120, 260);
        // The life is given twice: the first counts down, the second stays, and Fade needs both.
        return new(OnGround(View.Somewhere(radius, 0)) + (0, 0, Real(Settings.Number("low", 30), Settings.Number("high", 320))),
            new GamePoint(Real(-1, 1), Real(-1, 1), Real(-0.2f, 0.3f)) * speed, life, life, Settings.Number("size", 6) * Real(0.6f, 1.4f), Real(0, MathF.Tau));
    }
}
