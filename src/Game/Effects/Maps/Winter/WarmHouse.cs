using Orvane.Engine;

namespace Orvane;

/// <summary>Somebody has lit a fire in there: its front shines on the snow.</summary>
sealed class WarmHouse : PlacedEffect
{
    const float HEIGHT = 120;

    static readonly Particle glow = new(Sheets.Light, 14) { Scale = 2.4f, Color = new(0.55f, 0.3f, 0.1f), Fades = true };

    readonly GamePoint along;

    public WarmHouse(PlacedThing house) : base(house.Place + (0, 0, HEIGHT))
    {
        if (house.Instance?.GetBelow<Renderer>() is not { Mesh: { } mesh })
            return;
        // Within its walls nobody would see the glow.
        var half = mesh.Bounds.HalfSize * house.Scale;
        Place += Turned(house.Angles, (0, -half.Y, 0));
        along = Turned(house.Angles, (half.X * 0.6f, 0, 0));
    }

    /// <summary>On the ground before it.</summary>
    public GamePoint Foot => Place - (0, 0, HEIGHT);

    public override void Tick()
    {
        // By day one hardly sees it.
        float dark = DayAndNight.IsOn ? 0.2f + 0.8f * Air.Now.Night : 1;
        float flicker = 0.85f + 0.08f * MathF.Sin(7 * Now + Place.X) + 0.01f * Whole(-5, 5);
        Light(Place, new Color(1, 0.55f, 0.22f) * (flicker * dark), tiles: 4);
        if (OneIn(6))
            Emit(glow with { Place = Place + along * Real(-1, 1) + (0, 0, Whole(-20, 40)), Color = glow.Color * dark });
    }
}
