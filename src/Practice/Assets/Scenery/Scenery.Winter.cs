/*
 * Sculpts winter scenery: trees, cabins, a bell tower, rocks and a ship in the ice. Winter pairs
 * each model name with its builder. Walls and roof of a cabin are separate models that fit
 * together because both take their measures from Cabin and work out the same gable height. Open,
 * Rough and At stay in force on the Sculptor, so builders switch them off again when done. Snow is
 * mostly a last, roughened solid around the foot or over the top of what it lies on.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>What stands in the snow. Houses consist of walls and a roof, which the game dresses by their numbers.</summary>
static partial class Scenery
{
    /// <summary>Width, depth and height of the walls, of three sizes.</summary>
    static Vector3 Cabin(int size) => size switch { 1 => new(500, 400, 210), 2 => new(640, 440, 240), _ => new(420, 380, 200) };

    const string SNOWY_ROOF = "titel01.jpg", SNOWY_PINE = "stree01.tga", PINE_CORE = "pino-oscuro.jpg", LOGS = "troncos.jpg", SNOW = "nieve.jpg", ICE = "hielo.jpg", SNOWY_CRAG = "risco-nevado.jpg", LAMPLIGHT = "light_02_R.jpg";

    /// <summary>The pictures of boughs are empty above this height.</summary>
    public const float BOUGHS_TOP = 0.93f;

    /// <summary>
    /// Sizes 1 to 3 yield a roof and walls with the same number. SnowRock02 moves aside with At for
    /// its second rock and returns to the origin afterwards.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Action<Sculptor>>> Winter() =>
    [
        Shape("SnowPine01", s => SnowPine(s, 470, 130)),
        Shape("SnowPine02", s => SnowPine(s, 640, 165)),
        .. Enumerable.Range(1, 3).Select(size => Shape($"CabinRoof0{size}", s => CabinRoof(s, Cabin(size)))),
        .. Enumerable.Range(1, 3).Select(size => Shape($"CabinWalls0{size}", s => CabinWalls(s, Cabin(size)))),
        Shape("LitCabin01", LitCabin),
        Shape("TowerRoof01", s => s.Cover(SNOWY_ROOF, 200).Loft(4, new(new(0, 0, 520), 190, 190), new(new(0, 0, 640), 96, 96), new(new(0, 0, 780), 0, 0))),
        Shape("BellTower01", BellTower),
        Shape("Chimney01", s => s.Cover(WALL, 120).Box(new(0, 0, 70), new(56, 56, 140)).Cover(ROCK, 80).Box(new(0, 0, 146), new(70, 70, 16))),
        Shape("Halo01", s => Halo(s, new(0, 0, 150), 90)),
        Shape("Beacon01", s => s.Paint(GLOW).Box(default, new(8, 8, 8))),
        Shape("IceSpire01", s => IceSpires(s, 1)),
        Shape("FrozenShip01", FrozenShip),
        Shape("SnowRock01", s => SnowRock(s, new(86, 70, 62), 2)),
        Shape("SnowRock02", s => { SnowRock(s, new(120, 90, 140), 5); s.At(96, -30); SnowRock(s, new(60, 54, 48), 7); s.At(); }),
        Shape("Sled01", Sled),
        Shape("SnowAbyss01", s => AbyssRock(s, SNOWY_CRAG, 50.5f)),
        Shape("SnowAbyss02", s => AbyssRock(s, SNOWY_CRAG, 72)),
        // The game strews these over the snow itself.
        Shape("LadenTree01", s => LadenTree(s, 420, 120, 1)),
        Shape("LadenTree02", s => LadenTree(s, 540, 150, 2)),
        Shape("BareTree01", s => { Trunk(s, "t_04corteza.jpg", 430, 20, 4); }),
    ];

    static void SnowPine(Sculptor s, float height, float width)
    {
        const int TIERS = 6;
        s.Cover(BARK, 160).Loft(6, new(new(0, 0, -20), width * 0.16f, width * 0.16f), new(new(0, 0, height * 0.5f), width * 0.08f, width * 0.08f));
        // A dark cone inside the boughs, so that one can't look straight through the gaps in their
        // picture.
        s.Paint(PINE_CORE).Loft(7, new(new(0, 0, height * 0.2f), width * 0.45f, width * 0.45f), new(new(0, 0, height * 0.8f), 0, 0));
        s.Open();
        for (int i = 0; i < TIERS; i++)
        {
            // Tiers rise and narrow. For a height of 470 the lowest starts at 47 and ends at 174,
            // while the second starts at 106, so they overlap. The last one ends at 1.003 times
            // the height.
            float share = (float)i / TIERS, low = height * (0.1f + 0.76f * share), wide = width * (1.08f - share * 0.86f), tall = height * 0.27f;
            // The shift of 0.3 per tier keeps the repeats from lining up above one another. The
            // picture is used only up to BOUGHS_TOP, as it is empty beyond.
            s.Rough(wide * 0.1f, wide * 0.6f, i).Paint(SNOWY_PINE, new(i * 0.3f, 0, 3 + i * 0.3f, BOUGHS_TOP));
            s.Loft(9, new(new(0, 0, low - tall * 0.12f), wide, wide), new(new(0, 0, low + tall * 0.42f), wide * 0.56f, wide * 0.56f), new(new(0, 0, low + tall), wide * 0.04f, wide * 0.04f));
        }
        s.Rough(0).Open(false);
    }

    static void CabinWalls(Sculptor s, Vector3 size)
    {
        // CabinRoof works out rise by the same formula; change both or the gable no longer meets
        // the roof.
        float half = size.X / 2, deep = size.Y / 2, high = size.Z, rise = size.Y * 0.6f;
        s.Cover(WALL, 200).Box(new(0, 0, 5), new(size.X + 30, size.Y + 30, 70));
        // For a height of 210 this runs from z = 40, the top of the stone base, to 210, where the
        // gable begins.
        s.Cover(LOGS, 200).Box(new(0, 0, high / 2 + 20), new(size.X, size.Y, high - 40));
        foreach (float side in (float[])[-1, 1])
        {
            // Multiplying y by side swaps the two lower corners on the other end of the house, so
            // that both gables face outwards. The top stays 4 below the ridge.
            Vector3 low = new(side * half, -side * deep, high), back = new(side * half, side * deep, high), top = new(side * half, 0, high + rise - 4);
            // A plate needs four corners; naming the top twice makes it a triangle.
            s.Cover(LOGS, 200).Plate(low, back, top, top);
            foreach (float end in (float[])[-1, 1])
                s.Cover(TIMBER, 90).Box(new(side * half, end * deep, high / 2 + 5), new(30, 30, high - 30));
        }
        s.Paint(DOOR).Plate(new(-44, -deep - 8, 36), new(44, -deep - 8, 36), new(44, -deep - 8, 178), new(-44, -deep - 8, 178));
        s.Cover(TIMBER, 80).Box(new(0, -deep - 8, 184), new(118, 18, 14)).Cover(SNOW, 200).Box(new(0, -deep - 44, 14), new(130, 70, 40), 0.9f);
        foreach (float x in (float[])[-half * 0.62f, half * 0.62f])
            Window(s, new(x, -deep - 4, 92), Vector3.UnitX);
        // The vector gives the direction of the window's width. Its sign is turned for the
        // opposite wall, so that the window looks outwards there too.
        Window(s, new(half + 4, 0, 92), Vector3.UnitY);
        Window(s, new(-half - 4, 0, 92), -Vector3.UnitY);
        // Snow lies against the walls.
        s.Rough(14, 70, 3).Cover(SNOW, 200).Loft(12, new(new(0, 0, -20), half + 70, deep + 70), new(new(0, 0, 26), half + 14, deep + 14)).Rough(0);
    }

    static void CabinRoof(Sculptor s, Vector3 size)
    {
        float rise = size.Y * 0.6f;
        const float EAVES = 54;
        Gable(s, SNOWY_ROOF, new(0, 0, size.Z), size.X, size.Y, rise, EAVES);
        s.Cover(SNOW, 200).Loft(6, new(new(-size.X / 2 - EAVES, 0, size.Z + rise + 8), 22, 18), new(new(size.X / 2 + EAVES, 0, size.Z + rise + 8), 22, 18));

        // The lowest row of tiles: icicles hang from its corners.
        const int TILES = 14;
        // The slope goes on below the top of the walls for the width of the eaves. Cabin 1 gives
        // 210 - 54 * 240 / 200 = 145.2.
        float half = size.X / 2 + EAVES, low = size.Z - EAVES * rise / (size.Y / 2);
        s.Cover(SNOWY_ROOF, 240);
        foreach (float side in (float[])[-1, 1])
        {
            for (int i = 0; i < TILES; i++)
            {
                // corner runs from 0 to TILES and x from one end of the roof to the other. side
                // turns both x and y, so the row at the back is the front one turned half round
                // and also faces outwards.
                Vector3 At(int corner, float height) => new(side * half * (1 - 2f * corner / TILES), side * (size.Y / 2 + EAVES + 2), low + height);
                s.Plate(At(i, -4), At(i + 1, -4), At(i + 1, 16), At(i, 16));
            }
        }
    }

    /// <summary>Light falls out of its windows: the game draws its fourth mesh as light.</summary>
    static void LitCabin(Sculptor s)
    {
        CabinWalls(s, Cabin(1));
        float deep = Cabin(1).Y / 2;
        s.Paint(LAMPLIGHT);
        // 155 is 0.62 * 250, where CabinWalls puts the front windows of cabin 1; another size
        // would need another number. Each beam widens from 60 at the window to 120 on the ground.
        foreach (float x in (float[])[-155, 155])
            s.Plate(new(x - 60, -deep - 190, 4), new(x + 60, -deep - 190, 4), new(x + 30, -deep - 6, 150), new(x - 30, -deep - 6, 150));
        // Counted from 0, 3 is the fourth mesh. This has to come last, when the walls and the
        // light have their meshes.
        s.Model.MoveMesh(LAMPLIGHT, 3);
    }

    static void BellTower(Sculptor s)
    {
        s.Cover(WALL, 220).Box(new(0, 0, 180), new(210, 210, 400), 0.86f).Cover(ROCK, 140).Box(new(0, 0, 386), new(216, 216, 20));
        foreach (float x in (float[])[-80, 80])
        {
            foreach (float y in (float[])[-80, 80])
                s.Cover(TIMBER, 90).Box(new(x, y, 456), new(22, 22, 130));
        }
        s.Cover(TIMBER, 90).Box(new(0, 0, 514), new(190, 190, 14)).Paint(PUMPKIN).Loft(10, new(new(0, 0, 424), 42, 42), new(new(0, 0, 446), 31, 31), new(new(0, 0, 480), 24, 24), new(new(0, 0, 492), 0, 0));
        // The door leans back by 5 over its height, because the tower narrows upwards. The window
        // higher up sits further back for the same reason.
        s.Paint(DOOR).Plate(new(-46, -107, 0), new(46, -107, 0), new(46, -102, 150), new(-46, -102, 150));
        Window(s, new(0, -100, 230), Vector3.UnitX);
        s.Rough(14, 70, 3).Cover(SNOW, 200).Loft(10, new(new(0, 0, -20), 176, 176), new(new(0, 0, 22), 118, 118)).Rough(0);
    }

    static void IceSpires(Sculptor s, int seed)
    {
        for (int i = 0; i < 7; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, scatter the spires without rows.
            // The first stands in the middle, the rest 35 to 80 out, and the size falls from 1 to
            // 0.34.
            float angle = i * 2.4f, far = i == 0 ? 0 : 26 + 9 * i, size = 1 - i * 0.11f;
            var foot = new Vector3(MathF.Cos(angle) * far, MathF.Sin(angle) * far, -14);
            var top = foot + new Vector3(MathF.Cos(angle) * 46 * size, MathF.Sin(angle) * 46 * size, 300 * size * (0.8f + 0.3f * Noise.Random(i, seed, 3)));
            // At 0.7 of its length a spire still has some 70 per cent of its thickness, then it
            // runs quickly to a point.
            s.Paint(ICE, new(i * 0.2f, 0, i * 0.2f + 0.6f, 1)).Loft(5, new(foot, 34 * size, 30 * size), new(Vector3.Lerp(foot, top, 0.7f), 24 * size, 22 * size), new(top, 0, 0));
        }
    }

    static void SnowRock(Sculptor s, Vector3 size, int seed)
    {
        Boulder(s, size, seed);
        s.Rough(size.X * 0.3f, size.X * 0.55f, seed).Cover(SNOW, 200).Ball(new(0, 0, size.Z * 0.62f), size * new Vector3(0.94f, 0.94f, 0.86f), 9, 5).Rough(0);
    }

    /// <summary>Heeled over in the ice, its mast still up.</summary>
    static void FrozenShip(Sculptor s)
    {
        // The tilt holds for hull, deck, mast and sail alike. At() after the sail ends it, so that
        // the snow around the ship lies level.
        s.At(0, 0, 10, turnX: -4, turnY: 13);
        s.Cover(BOARDS, 160).Loft(8, new(new(0, -330, 130), 6, 20), new(new(0, -230, 70), 76, 74), new(new(0, 0, 40), 112, 96), new(new(0, 220, 60), 92, 88), new(new(0, 300, 110), 60, 54));
        s.Cover(TIMBER, 100).Box(new(0, -20, 128), new(190, 440, 12)).Cover(SNOW, 200).Box(new(0, -10, 140), new(150, 380, 18), 0.8f);
        s.Cover(BOARDS, 160).Box(new(0, 224, 178), new(150, 130, 100)).Cover(SNOW, 200).Box(new(0, 224, 234), new(166, 146, 18), 0.85f);
        s.Cover(TIMBER, 100).Loft(6, new(new(0, -20, 60), 13, 13), new(new(0, -20, 620), 8, 8)).Loft(5, new(new(-170, -20, 480), 6, 6), new(new(170, -20, 480), 6, 6));
        // The lower corners differ in height, 300 and 250, and in their distance from the mast, so
        // the sail hangs askew.
        s.Paint(CLOTH).Sheet(new(-150, -26, 300), new(96, -34, 250), new(160, -26, 474), new(-160, -26, 474)).At();
        s.Rough(20, 90, 6).Cover(SNOW, 200).Loft(12, new(new(0, 0, -16), 230, 380), new(new(0, 0, 24), 120, 280)).Rough(0);
    }

    static void Sled(Sculptor s)
    {
        foreach (int side in (int[])[-1, 1])
            s.Cover(TIMBER, 60).Box(new(side * 34, 0, 6), new(8, 170, 8)).Loft(5, new(new(side * 34, -84, 6), 4, 4), new(new(side * 34, -108, 26), 4, 4));
        s.Cover(BOARDS, 90).Box(new(0, 0, 24), new(80, 150, 8)).Cover(CLOTH, 90).Box(new(0, 20, 46), new(70, 84, 38), 0.84f).Cover(TIMBER, 60).Loft(7, new(new(-30, -44, 36), 9, 9), new(new(30, -44, 36), 9, 9));
    }

    /// <summary>Boughs that bend under their snow.</summary>
    static void LadenTree(Sculptor s, float height, float width, int seed)
    {
        s.Cover("t_04corteza.jpg", 160).Loft(6, new(new(0, 0, -20), width * 0.16f, width * 0.16f), new(new(0, 0, height * 0.6f), width * 0.07f, width * 0.07f));
        s.Open();
        for (int i = 0; i < 5; i++)
        {
            // share stops at 0.8, so the last tier starts at about 0.7 of the height and ends at
            // 0.96. The trunk ends at 0.6, inside the boughs.
            float share = i / 5f, low = height * (0.12f + 0.72f * share), wide = width * (1.05f - share * 0.8f);
            s.Rough(wide * 0.16f, wide * 0.6f, seed + i).Paint("t_04hojas.tga", new(i * 0.37f, 0, 3 + i * 0.37f, BOUGHS_TOP));
            // The middle ring keeps 0.76 of the width, where SnowPine has 0.56, so these boughs
            // bulge before they close at the top.
            s.Loft(8, new(new(0, 0, low - height * 0.08f), wide, wide), new(new(0, 0, low + height * 0.08f), wide * 0.76f, wide * 0.76f), new(new(0, 0, low + height * 0.26f), wide * 0.06f, wide * 0.06f));
        }
        s.Rough(0).Open(false);
    }
}
