/*
 * Draws shafts of light at places picked once, in Enter, from the tiles of the map. Enter needs
 * ForestGround to tell open ground from trees and keeps the places in feet. Draw then works out
 * colour and strength anew and skips feet farther than FAR from the eye.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Rays of the sun that fall into the clearings of a forest.</summary>
sealed class SunRays : Ambience
{
    const float FAR = 4200;

    readonly List<GamePoint> feet = [];

    protected override Section Wish => Section.On("forest", "rays");

    protected override void Enter()
    {
        var ground = new ForestGround(Section.OfMap("forest").Numbers("treeTypes"));
        float gap = Settings.Number("gap", 12) * 100, chance = Settings.Number("chance", 0.5f);
        int most = (int)Settings.Number("max", 60, 0, 1000);
        // Looks at each third tile and leaves a margin of 3. ForestGround.Chance depends on the
        // tile alone, so the same map and settings give the same rays.
        for (int y = 3; y < MapLoader.SIZE - 3; y += 3)
        {
            for (int x = 3; x < MapLoader.SIZE - 3 && feet.Count < most; x += 3)
            {
                // On open ground at the edge of the trees.
                if (!ground.IsOpen(x, y) || ground.IsNearTree(x, y) || ForestGround.Chance(y * 78.233f + x * 12.9898f + 11692.891f) > chance || !ground.HasTreesAround(x, y, 3))
                    continue;
                var place = ForestGround.Middle(x, y);
                // A gap of 12 is 1200 units or 12 tiles; the first place found wins.
                if (!feet.Exists(other => other.Along(place) < gap))
                    feet.Add(OnGround(place));
            }
        }
        Log.Info($"[Bosque] mapa {MapLoader.LoadedMap}: {feet.Count} rayos de sol");
    }

    protected override void Leave() => feet.Clear();

    public override void Draw()
    {
        float alpha = Settings.Number("alpha", 0.16f) * MathF.Max(Settings.ByHour("byHour", 1), 0) * Maths.Clamp(Air.Now.Shine, 0, 1.5f);
        if (alpha <= 0.003f)
            return;
        var color = Settings.Color("color", new(1, 0.93f, 0.75f)) * alpha;
        float top = Settings.Number("top", 700), widthTop = Settings.Number("widthTop", 60), widthBottom = Settings.Number("widthBottom", 180), tilt = Settings.Number("tilt", 0.6f, 0, 1.5f);
        foreach (var foot in feet)
        {
            if (foot.Distance(View.Eye) > FAR)
                continue;
            // Swings between 0.6 and 1, and foot.X shifts the swing so rays differ.
            float strength = 0.8f + 0.2f * MathF.Sin(0.5f * Now + 0.013f * foot.X);
            Shaft.Draw(foot, top, widthBottom, widthTop, (color * (0.25f * strength)).WithAlpha(1), (color * strength).WithAlpha(1), tilt);
        }
    }
}
