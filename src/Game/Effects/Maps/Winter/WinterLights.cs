/*
 * Draws the light that hangs over the winter village and in its sky. Enter collects the WarmHouse
 * effects, which WinterScenery puts on the map's houses, and Draw lays a soft cloud over each and
 * then draws the northern lights. Tint adds the aurora's colour to the daylight.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A warm glow over the houses of the village, and at night the northern lights.</summary>
sealed class WinterLights : Ambience
{
    /// <summary>
    /// The reflection's alpha is 0, so adding it leaves that of the daylight as it is.
    /// </summary>
    static readonly Color window = new(1, 0.62f, 0.26f), reflection = new(0.35f, 1, 0.6f, 0);

    readonly List<WarmHouse> houses = [];
    readonly NorthernLights northern = new();

    // The houses are lit while the scenery is there.
    protected override Section Wish => WinterScenery.HasSnow ? Section.Hd("winter") : Section.None;

    protected override void Enter() => Each<WarmHouse>(houses.Add);
    protected override void Leave() => houses.Clear();

    /// <summary>Snow and roofs take some of the colour of the sky.</summary>
    protected override void Tint(ref Air air)
    {
        var aurora = Settings.Part("aurora");
        if (aurora.IsOn)
            air.Daylight = (Vector4)air.Daylight + (Vector4)reflection * (aurora.Number("reflect", 0.12f) * NorthernLights.Strength(aurora, air.Night));
    }

    public override void Draw()
    {
        if (Settings.Part("city") is { IsOn: true } city)
            DrawGlow(city);
        if (Settings.Part("aurora") is { IsOn: true } aurora)
            northern.Draw(aurora);
    }

    void DrawGlow(Section city)
    {
        const float UNSEEN = 0.004f;
        // With the usual numbers 0.0875 by day and 0.35 in full night.
        float glow = Maths.Lerp(city.Number("dayGlow", 0.25f), city.Number("nightGlow", 1), Air.Now.Night) * city.Number("alpha", 0.35f);
        if (glow <= UNSEEN)
            return;
        var color = city.Color("window", window);
        float scale = city.Number("size", 2.6f), height = city.Number("height", 110), size = scale * Sheets.Light.Width;
        // A cloud is gone nearer than half of near and full from one and a half times it, so it
        // doesn't fill the view. At least 1, since it divides.
        float near = MathF.Max(size * city.Number("nearFade", 1.6f), 1), range = MathF.Max(View.Far, 2000) + 1500;
        for (int i = 0; i < houses.Count; i++)
        {
            var place = houses[i].Foot + (0, 0, height);
            float away = place.Distance(View.Eye);
            // Stays between 0.76 and 1; the index shifts the phase, so the houses don't flicker in
            // step.
            float flicker = 0.88f + 0.07f * MathF.Sin(1.7f * i + 6.3f * Now) + 0.05f * MathF.Sin(13.1f * Now + i);
            float share = glow * flicker * Maths.Clamp01(away / near - 0.5f) * Air.Now.Clearness(place) * (houses[i].Holder?.Seen ?? 1);
            // The share dims the colour itself, and alpha stays 1.
            if (away <= range && share > UNSEEN)
                Sheets.Light.Cloud(place, size, size, (color * share).WithAlpha(1));
        }
    }
}
