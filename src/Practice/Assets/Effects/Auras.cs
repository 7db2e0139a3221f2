namespace Orvane.Practice;

/// <summary>Light around somebody: curtains, whirls, bursts and flames.</summary>
static class Auras
{
    /// <summary>An upright band; the game lets its picture run around.</summary>
    public static void Curtain(Sculptor s, int number)
    {
        var (radius, wider, height) = number switch { 0 => (150f, 165f, 70f), 1 => (70, 84, 60), 2 => (46, 70, 130), _ => (90, 250, 130) };
        string picture = number is 0 or 3 ? "velo-fuego.jpg" : "velo.jpg";
        s.Band(picture, 24, number == 2 ? 3 : 6, (radius, 0), (wider, height));
        if (number == 2)
            s.Band("velo.jpg", 12, 2, (20, 10), (44, 170));
        if (number == 3)
            s.Band(picture, 24, 5, (60, 0), (140, 190)).Disc("Magic_Ground2.jpg", 230);
    }

    public static void Tornado(Sculptor s, int number) =>
        s.Band("remolino.jpg", 14, 2, (16, 0), (34, 70), (52, 150), (92, 240)).Band("remolino.jpg", 12, 1, (34, 0), (56, 60), (84, 130));

    /// <summary>Turning rings of wind, each a little different.</summary>
    public static void Swirl(Sculptor s, int number)
    {
        float radius = 40 + number * 14;
        s.Band("remolino.jpg", 16, 2, (radius * 0.5f, -12), (radius, 8), (radius * 1.25f, 34));
        s.Disc(number % 2 == 0 ? "NSkill.jpg" : "twlighthik01.jpg", radius * 1.2f, 0);
    }

    /// <summary>A bent wall of light that moves ahead.</summary>
    public static void Crescent(Sculptor s, int number)
    {
        const int PARTS = 10;
        float radius = 90, height = number == 0 ? 110 : 70;
        for (int i = 0; i < PARTS; i++)
        {
            float from = (i - PARTS / 2) * 0.24f, to = from + 0.24f;
            // Its ends are points.
            float low = height * (1 - from * from / 1.44f), high = height * (1 - to * to / 1.44f);
            s.Paint("velo-azul.jpg", new(i * 0.2f, 0, i * 0.2f + 0.2f, 1));
            s.Plate(new(MathF.Sin(from) * radius, radius - MathF.Cos(from) * radius * 1.3f, 0), new(MathF.Sin(to) * radius, radius - MathF.Cos(to) * radius * 1.3f, 0),
                new(MathF.Sin(to) * radius * 1.1f, radius - MathF.Cos(to) * radius, high), new(MathF.Sin(from) * radius * 1.1f, radius - MathF.Cos(from) * radius, low));
        }
        // The game draws only the first picture of the other one as light: a second would be a black box.
        if (number == 1)
            s.Disc("flareBlue.jpg", 90, 8);
    }

    public static void Burst(Sculptor s, int number) => s.Glow(number switch { 0 => "Flashing.jpg", 1 => "Damage2.jpg", _ => "damage01mono.jpg" }, 100);

    /// <summary>Air that is pushed ahead, pointed at both ends. The first one begins at the feet, and pushes from the chest.</summary>
    public static void Cone(Sculptor s, int number)
    {
        float high = number == 0 ? 55 : 0;
        s.At(z: high, turnX: 90).Band("rafaga.jpg", 12, 2, (2, -30), (16, -8), (20, 20), (13, 70), (2, 130));
        s.At(z: high).Streak(number == 0 ? "ground_wind.jpg" : "estela-azul.jpg", 110, 40, 22).At();
    }

    /// <summary>A row of tongues of fire across the way.</summary>
    public static void Flames(Sculptor s, int number)
    {
        for (int i = -2; i <= 2; i++)
        {
            float high = 62 - 9 * Math.Abs(i), x = i * 19, y = Math.Abs(i) * 9;
            s.Paint("llama_R.jpg").Plate(new(x - 20, y, 0), new(x + 20, y, 0), new(x + 20, y + 14, high), new(x - 20, y + 14, high));
        }
        s.Paint("llama_R.jpg").Plate(new(0, -26, 0), new(0, 26, 0), new(0, 34, 56), new(0, -18, 56));
    }
}
