/*
 * Draws a faint wall of moving sand texture across the view, far ahead, as stacked horizontal
 * bands cut into parts. It keeps no state: each Draw works out the strength, the wall's place and
 * the heat of each part edge, then lays the quads. The local functions at the end give place,
 * texture offset and shade for an edge, so neighbouring quads agree where they meet.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The air trembles over the hot ground far ahead.</summary>
sealed class HeatHaze : Ambience
{
    const int MOST = 12, PARTS = 12;
    const float TILE = 100;

    static readonly Sheet sand = new("sand01.jpg", folder: "Object9");

    protected override Section Wish => Desert.Wish("heat");

    public override void Draw()
    {
        float strength = Settings.Number("alpha", 0.06f) * MathF.Max(Settings.ByHour("byHour", 1), 0) * DesertWind.Sunshine * (1 - PassingStorm.Strength);
        if (strength <= 0.002f)
            return;
        // Looking straight up or down leaves no level direction, so +Y stands in and the wall
        // still has a width.
        var ahead = View.Forward.WithZ(0).Direction() is { Length: > 0 } way ? way : (0, 1, 0);
        float high = Settings.Number("height", 380), tremble = Now * 2.3f;
        int bands = (int)Settings.Number("strips", 6, 1, MOST);
        var foot = DesertSand.Ground(View.Eye + ahead * Settings.Number("distance", 2600));
        // On a height it would hang in the air, over the low ground before it.
        foot.Z = MathF.Min(foot.Z, View.Focus.Z);
        var side = new GamePoint(ahead.Y, -ahead.X, 0) * (Settings.Number("width", 5200) / 2);
        var color = Settings.Color("color", new(1, 0.94f, 0.82f)) * (strength * Air.Now.Clearness(foot));
        // One more entry than there are parts, because heat belongs to the edges: a part beside a
        // hole fades out across its width.
        Span<float> hot = stackalloc float[PARTS + 1];
        for (int part = 0; part <= PARTS; part++)
        {
            var place = Along(part);
            // Over an abyss no ground heats the air.
            hot[part] = MapAttributes.IsHole((int)(place.X / TILE), (int)(place.Y / TILE)) ? 0 : 1;
        }
        for (int i = 0; i < bands; i++)
        {
            var (low, top) = (Edge(i), Edge(i + 1));
            GamePoint lower = (0, 0, high * i / bands), upper = (0, 0, high * (i + 1) / bands);
            for (int part = 0; part < PARTS; part++)
            {
                float left = 2f * part / PARTS, right = 2f * (part + 1) / PARTS;
                // Shade is 0 at the lowest and highest edge and 1 in the middle: with 6 bands,
                // edge 0 gives 0, edge 3 gives 1, edge 6 gives 0.
                sand.Quad(new(Along(part) + lower, low.U + left, low.V, Shade(i, hot[part])), new(Along(part + 1) + lower, low.U + right, low.V, Shade(i, hot[part + 1])),
                    new(Along(part + 1) + upper, top.U + right, top.V, Shade(i + 1, hot[part + 1])), new(Along(part) + upper, top.U + left, top.V, Shade(i + 1, hot[part])));
            }
        }

        // Runs from foot - side at part 0, through foot at part 6, to foot + side at part 12.
        GamePoint Along(int part) => foot + side * (2f * part / PARTS - 1);
        (float U, float V) Edge(int i) => (Now * 0.02f + 0.04f * MathF.Sin(tremble + 1.7f * i), Now * 0.05f + 0.07f * i);
        // Its foot fades as its top does, or it would end in a line.
        Color Shade(int i, float share) => (color * (share * MathF.Max(MathF.Sin(MathF.PI * i / bands), 0))).WithAlpha(1);
    }
}
