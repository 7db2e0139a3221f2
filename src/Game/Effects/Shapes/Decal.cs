using Orvane.Engine;

namespace Orvane;

/// <summary>A picture that lies on the ground. The size is in units.</summary>
sealed class Decal(Sheet sheet, GamePoint place, float size, Color color, int life) : Effect(life)
{
    public GamePoint Place { get; set; } = place;
    public float Size { get; set; } = size;
    public Color Color { get; set; } = color;

    /// <summary>Lies under somebody who moves.</summary>
    public SceneObject? Follows { get; init; }
    /// <summary>Added to the size, and to the turn in degrees, in each tick.</summary>
    public float Grows { get; init; }
    public float Spins { get; init; }
    public float Turn { get; set; }
    /// <summary>The factor of its colour in each tick.</summary>
    public float Dims { get; init; } = 1;
    /// <summary>For how many ticks it grows bright at first, and dark in the end.</summary>
    public int FadesIn { get; init; }
    public int FadesOut { get; init; }

    /// <summary>The circle that grows under whoever receives a blessing.</summary>
    public static Decal Circle(Anchor on, Color color) =>
        new(Sheets.MagicGround2, on.Place, 0, color, life: 20) { Follows = on.Thing, Grows = 15, FadesOut = 5 };

    public override void Tick()
    {
        if (Follows.Alive())
            Place = GamePoint.Of(Follows);
        Size += Grows;
        Turn += Spins;
        Color *= Dims;
    }

    public override void Draw()
    {
        float strength = 1;
        if (FadesIn > 0)
            strength = Maths.Clamp01((float)Age / FadesIn);
        if (FadesOut > 0)
            strength = MathF.Min(strength, Maths.Clamp01((float)Left / FadesOut));
        sheet.Mark(Place, Size, (Color * strength).WithAlpha(1), Turn);
    }
}
