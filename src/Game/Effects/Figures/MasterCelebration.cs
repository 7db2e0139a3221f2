using Orvane.Engine;

namespace Orvane;

/// <summary>A flash, a column of light, rings on the ground and a fountain of sparks: somebody was reborn as a master.</summary>
sealed class MasterCelebration(string name, int count) : Effect(life: 75)
{
    const float TICK = 40, TOP = 700;

    static readonly Color warm = new(1, 0.85f, 0.5f), gold = new(1, 0.8f, 0.35f);

    // The more often, the larger, and a little dimmer.
    readonly int strength = Math.Clamp(count, 1, 20);
    float Size => 1 + 1.5f * (strength - 1) / 19;
    float Dim => 1 - 0.35f * (Size - 1) / 1.5f;

    /// <summary>Who is out of view celebrates alone, but may come into view.</summary>
    public SceneObject? Figure { get; set; }

    /// <summary>The hero may be led to another map at once, and celebrates on there.</summary>
    protected internal override bool OutlivesMaps => Figures.FindPlayer(name) is not null;

    public override void Tick()
    {
        if (!Figure.Alive())
            Figure = Figures.FindPlayer(name)?.Owner;
    }

    public override void Draw()
    {
        if (!Figure.Alive())
            return;
        var place = GamePoint.Of(Figure);
        float now = (Age + Progress) * TICK;
        if (now < 350)
            DrawFlash(place, 1 - now / 350);
        if (now < 2600)
            DrawColumn(place, MathF.Min(now / 500, 1), now > 2100 ? (2600 - now) / 500 : 1);
        DrawRings(place, now);
        DrawSparks(place, now);
    }

    void DrawFlash(GamePoint place, float left) =>
        Sheets.Light.Glow(place + (0, 0, 120), (0.5f * left + 0.5f) * (6 * Size + 6), new Color(1, 0.9f, 0.7f) * (left * Dim));

    /// <summary>It grows from its top down to the ground.</summary>
    void DrawColumn(GamePoint place, float grown, float light)
    {
        const int FEWEST = 9;
        int parts = strength + FEWEST - 1;
        // Many large lights lie on each other: without this the figure would vanish in white.
        float dim = 0.8f * Dim * light * FEWEST / parts;
        for (int i = 0; i < parts; i++)
        {
            float height = TOP - i * TOP / parts;
            if (height >= (1 - grown) * TOP)
                Sheets.Light.Glow(place + (0, 0, height), Size + 2.5f, warm * dim);
        }
    }

    void DrawRings(GamePoint place, float now)
    {
        for (int i = 0; i < (strength > 9 ? 3 : 2); i++)
        {
            float part = (now - 350 * i) / 1300;
            if (part is < 0 or > 1)
                continue;
            float size = (2.5f * Size * part + 0.6f) * 100;
            Sheets.MagicGround1.Mark(place, size, gold * (1 - part), -3 * part);
            if (i == 0)
                Sheets.Sigil.Mark(place, 0.7f * size, gold * (1 - part), 6 * part);
        }
    }

    void DrawSparks(GamePoint place, float now)
    {
        int sparks = 4 * strength + 24;
        for (int i = 0; i < sparks; i++)
        {
            float part = (now - i * 1200f / sparks) / 1400;
            if (part is < 0 or > 1)
                continue;
            var (sin, cos) = MathF.SinCos(2.39996f * i + 3 * MathF.PI * part);
            float away = 30 + 140 * Size * part;
            Sheets.Shiny1.Glow(place + (away * cos, away * sin, 20 + 380 * Size * part), 0.3f * Size + 0.7f, new Color(1, 0.8f, 0.3f) * (1 - part));
        }
    }
}
