/*
 * Shows two kinds of fog in the abyss whose heights AbyssCurtain publishes: a few wide sheets in
 * one mesh, and puffs that rise near the hero. Tick starts, moves and ends the puffs. Draw
 * rewrites the mesh of the sheets and draws the puffs, and Spread builds that mesh anew when the
 * number of layers changes. While Depth is null, Tick clears the puffs and Draw does nothing.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>Sheets of fog drift through the abyss, and near the hero mist rises out of it.</summary>
sealed class AbyssMist : Ambience
{
    /// <summary>
    /// Rise is in units per second. Life counts ticks down from FullLife, and the two together tell
    /// how far a puff has faded in or out.
    /// </summary>
    record struct Puff(GamePoint Place, float Rise, int Life, int FullLife, float Size, float Turn);

    const int MOST_SHEETS = 5, MOST_PUFFS = 60, TRIES = 8;
    const float BEYOND = 2000, MAP = 25_600;

    static readonly Color topByNight = new(0.32f, 0.4f, 0.55f), topByDay = new(0.7f, 0.78f, 0.88f), vapour = new(0.72f, 0.8f, 0.92f);
    /// <summary>
    /// From -2000 to 27600 both ways, so the sheets reach past the map. Spread's triangles rely on
    /// this order: both low, X high, Y high, both high.
    /// </summary>
    static readonly Vector2[] corners = [new(-BEYOND), new(MAP + BEYOND, -BEYOND), new(-BEYOND, MAP + BEYOND), new(MAP + BEYOND)];

    readonly List<Puff> puffs = new(MOST_PUFFS);
    FogLayers fog = new(0);
    Mesh? sheets;
    SceneObject? shown;
    float due;

    protected override Section Wish => WinterScenery.Wanted("abyss");

    protected override void Leave()
    {
        puffs.Clear();
        (fog, sheets, shown, due) = (new(0), null, null, 0);
    }

    public override void Tick()
    {
        var mist = Settings.Part("mist");
        int most = mist.Is("on", true) ? mist.Count("count", 14, MOST_PUFFS) : 0;
        if (AbyssCurtain.Depth is not { } depth || most == 0)
        {
            puffs.Clear();
            return;
        }
        // Puffs owed, gathered in fractions from tick to tick. The cap of 3 keeps a long wait,
        // with no room or no hole nearby, from ending in a burst.
        due = MathF.Min(due + mist.Number("rate", 2.5f) * Effects.TICK_SECONDS, 3);
        // A try that hits solid ground costs nothing of what is due, so there may be up to 8 in a
        // tick.
        for (int i = 0; i < TRIES && due >= 1 && puffs.Count < most; i++)
            Rise(mist, depth.Top);

        // Down there one hardly feels it.
        var wind = Wind.Now.WithZ(0) * (0.15f * Effects.TICK_SECONDS);
        // Backwards, as RemoveAt shifts the later ones down.
        for (int i = puffs.Count - 1; i >= 0; i--)
        {
            // This points into the list's own storage, so that the changes stay. Nothing may be
            // added while it is in use, and it is not touched after the removal.
            ref var puff = ref CollectionsMarshal.AsSpan(puffs)[i];
            puff.Place += wind + (0, 0, puff.Rise * Effects.TICK_SECONDS);
            puff.Size += 25 * Effects.TICK_SECONDS;
            puff.Turn += 4 * Effects.TICK_SECONDS;
            if (--puff.Life <= 0)
                puffs.RemoveAt(i);
        }
    }

    public override void Draw()
    {
        if (AbyssCurtain.Depth is not { } depth)
            return;
        var day = Air.Now.Daylight;
        float bright = (day.R + day.G + day.B) / 3;
        DrawSheets(depth.Top, depth.Floor, Maths.Clamp(bright, 0.5f, 1.1f));
        DrawPuffs(day * Maths.Clamp(bright, 0.45f, 1.1f));
    }

    /// <summary>Somewhere around the hero, if there is no ground.</summary>
    void Rise(Section mist, float top)
    {
        float radius = mist.Number("radius", 1700) * View.Reach;
        var (sine, cosine) = MathF.SinCos(Real(0, MathF.Tau));
        // The root spreads the puffs evenly over the disc; without it they would crowd round the
        // hero. A draw of 0.25 lands at half the radius.
        var place = View.Focus + new GamePoint(cosine, sine, 0) * (radius * MathF.Sqrt(Real(0, 1)));
        // Places are in units and the map's attributes in tiles of 100.
        if (!MapAttributes.IsHole((int)(place.X / 100), (int)(place.Y / 100)))
            return;
        due--;
        int life = (int)(Real(mist.Number("lifeMin", 9), mist.Number("lifeMax", 15)) / Effects.TICK_SECONDS);
        // A puff starts 500 to 1400 below the rim. At 55 a second it climbs 660 in 12 seconds, so
        // many fade before they reach the top.
        puffs.Add(new(place.WithZ(top - Real(500, 1400)), mist.Number("rise", 55) * Real(0.7f, 1.3f), life, life, Real(380, 760), Real(0, 360)));
    }

    void DrawPuffs(Color light)
    {
        const float UNSEEN = 0.004f;
        var mist = Settings.Part("mist");
        var color = mist.Color("color", vapour) * light;
        // Never 0, since the distance is divided by it.
        float alpha = mist.Number("alpha", 0.22f), near = MathF.Max(Section.OfMap("winter").Part("city").Number("nearFade", 1.6f), 0.01f);
        foreach (ref readonly var puff in CollectionsMarshal.AsSpan(puffs))
        {
            // The sine fades a puff in and out, with its peak at half its life. The last factor
            // hides it close to the eye: at a size of 500 and a near of 1.6 it is unseen up to 400
            // away, half there at 800 and full from 1200.
            float share = alpha * MathF.Sin(MathF.PI * (1 - (float)puff.Life / puff.FullLife)) * Maths.Clamp01(puff.Place.Distance(View.Eye) / (near * puff.Size) - 0.5f);
            if (share >= UNSEEN)
                Sheets.GroundSmoke.Cloud(puff.Place, puff.Size, puff.Size * 0.6f, color.WithAlpha(MathF.Min(share, 1)), puff.Turn);
        }
    }

    void DrawSheets(float top, float floor, float bright)
    {
        var look = Settings.Part("fog");
        int count = look.Is("on", true) ? look.Count("layers", 3, MOST_SHEETS) : 0;
        if (count != fog.Count)
            Spread(count);
        if (sheets is null)
            return;

        float night = Air.Now.Night, size = look.Number("tile", 2200, 300, 1e6f), start = top - look.Number("start", 250);
        var high = Color.Lerp(look.Color("top", topByDay), look.Color("nightTop", topByNight), night) * bright;
        var low = Color.Lerp(look.Color("mid", AbyssCurtain.MiddleByDay), look.Color("nightMid", AbyssCurtain.MiddleByNight), night) * bright;
        (high, low) = (high.WithAlpha(look.Number("alphaTop", 0.3f)), low.WithAlpha(look.Number("alphaLow", 0.65f)));
        // Moved by Clock.Step here and not in Tick, so the sheets glide with the drawing.
        fog.Drift((float)Clock.Step, look.Number("scroll", 9), new(Wind.Way.X, Wind.Way.Y));
        // The mesh is filled from its end: with three sheets, sheet 0 writes vertices 8 to 11 and
        // sheet 2 writes 0 to 3.
        for (int i = 0; i < count; i++)
        {
            var sheet = fog.Get(i, high, low, size);
            for (int k = 0; k < 4; k++)
            {
                // The lowest comes first: what is drawn later lies over it.
                int at = 4 * (count - 1 - i) + k;
                // The factor of 0.92 keeps even a Depth of 1 above the floor: from 0 down to -2000
                // it lies at -1840. Height is the second coordinate in the mesh, so a corner's Y
                // goes third.
                sheets.Vertices[at] = new(corners[k].X, start - 0.92f * sheet.Depth * (start - floor), corners[k].Y);
                sheets.Uv[at] = sheet.Offset + corners[k] / sheet.Size;
                sheets.Colors[at] = sheet.Color;
            }
        }
        sheets.Changed();
        // The heights and so the bounds change with the settings; stale bounds could hide sheets
        // that are in view.
        sheets.RecalculateBounds();
    }

    /// <summary>As many sheets as the quality allows, in place of those before.</summary>
    void Spread(int count)
    {
        shown?.Destroy();
        (fog, sheets, shown) = (new(count), null, null);
        // The new layers are already in place, so a missing shader is not looked for again in each
        // frame; DrawSheets stops at the missing mesh.
        if (count == 0 || Shader.Find("RynMobile/AbyssFog") is not { } shader)
            return;
        var triangles = new int[6 * count];
        // Two triangles for each sheet, 0 1 2 and 2 1 3, moved on by 4 vertices per sheet: index 9
        // is in sheet 1 with a remainder of 3, so it gives 4 + 2 = 6.
        for (int i = 0; i < triangles.Length; i++)
            triangles[i] = i / 6 * 4 + (i % 6) switch { 0 => 0, 1 or 4 => 1, 2 or 3 => 2, _ => 3 };
        sheets = new() { Name = "RuzuvoNieblaAbismo", IsDynamic = true, Vertices = new Vector3[4 * count], Uv = new Vector2[4 * count], Colors = new Vector4[4 * count] };
        sheets.SetTriangles(triangles);
        shown = new("[RuzuvoNieblaAbismo]", Home);
        var renderer = shown.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material, renderer.CastsShadows) = (sheets, new(shader) { Name = sheets.Name, MainTexture = FogLayers.Noise }, false);
    }
}
