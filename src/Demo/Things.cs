/*
 * Builds the models once, in the constructor: it wraps painted pictures in materials and passes
 * them to builder methods, which fill a Shape and return its mesh paired with a material. A Shape
 * keeps state, as Part and Color hold for whatever is added after them, so the order of lines in a
 * builder decides which piece gets which picture and tint. Builders with random forms share one
 * dice, so the order of the constructor's steps matters too. House, stall, bench and sign face -z.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>Something that stands on the ground many times over.</summary>
sealed record Thing(Mesh Mesh, Material Material);

/// <summary>The models of the demo: 60 meshes with 20 textures, in groups from which the plaza chooses.</summary>
sealed class Things
{
    /// <summary>
    /// Trees, bushes, flower beds, rocks and stalls draw from here in turn: one more draw in a tree
    /// changes the forms of what is built after it.
    /// </summary>
    readonly Dice dice = new(7);

    public Thing[] Houses { get; }
    /// <summary>
    /// Indices 2, 7 and 12 are pines, since the leaves repeat after five.
    /// </summary>
    public Thing[] Trees { get; }
    public Thing[] Bushes { get; }
    public Thing[] Flowers { get; }
    public Thing[] Rocks { get; }
    public Thing[] Crates { get; }
    public Thing[] Fences { get; }
    public Thing[] Stalls { get; }
    public Thing[] Lamps { get; }
    public Thing Bench { get; }
    public Thing Basin { get; }
    public Thing Sign { get; }

    public Things()
    {
        Material[] walls =
        [
            Paint(PaintedPictures.House(0, new(0.95f, 0.89f, 0.76f), new(0.75f, 0.35f, 0.24f))),
            Paint(PaintedPictures.House(1, new(0.90f, 0.74f, 0.60f), new(0.56f, 0.30f, 0.24f))),
            Paint(PaintedPictures.House(2, new(0.80f, 0.86f, 0.86f), new(0.36f, 0.44f, 0.56f))),
            Paint(PaintedPictures.House(3, new(0.96f, 0.95f, 0.92f), new(0.80f, 0.48f, 0.28f))),
        ];
        // Walls repeat after 4 and widths after 3, so no two of the 12 share both: number 5 has
        // wall picture 1, 4 columns and 2 floors.
        Houses = [.. Enumerable.Range(0, 12).Select(i => House(i, walls[i % walls.Length]))];

        Material[] leaves =
        [
            Paint(PaintedPictures.Tree("oak", new(0.45f, 0.32f, 0.22f), new(0.42f, 0.66f, 0.26f))),
            Paint(PaintedPictures.Tree("linden", new(0.50f, 0.38f, 0.28f), new(0.58f, 0.74f, 0.30f))),
            Paint(PaintedPictures.Tree("pine", new(0.42f, 0.28f, 0.20f), new(0.24f, 0.50f, 0.36f))),
            Paint(PaintedPictures.Tree("cherry", new(0.40f, 0.28f, 0.26f), new(0.96f, 0.68f, 0.76f))),
            Paint(PaintedPictures.Tree("maple", new(0.42f, 0.30f, 0.24f), new(0.90f, 0.56f, 0.24f))),
        ];
        Trees = [.. Enumerable.Range(0, 15).Select(i => Tree(i, leaves[i % leaves.Length], isPine: i % leaves.Length == 2))];
        Bushes = [.. Enumerable.Range(0, 6).Select(i => Bush(i, leaves[i % 2]))];

        Material[] petals =
        [
            Paint(PaintedPictures.Tree("roses", new(0.30f, 0.52f, 0.24f), new(0.90f, 0.34f, 0.38f))),
            Paint(PaintedPictures.Tree("daisies", new(0.34f, 0.56f, 0.26f), new(1, 0.95f, 0.80f))),
            Paint(PaintedPictures.Tree("lavender", new(0.36f, 0.52f, 0.32f), new(0.66f, 0.54f, 0.90f))),
        ];
        Flowers = [.. Enumerable.Range(0, 6).Select(i => FlowerBed(i, petals[i % petals.Length]))];

        var stone = Paint(PaintedPictures.Rock("stone", new(0.78f, 0.74f, 0.68f)));
        var slate = Paint(PaintedPictures.Rock("slate", new(0.58f, 0.62f, 0.66f)));
        Rocks = [.. Enumerable.Range(0, 6).Select(i => Rock(i, i % 2 == 0 ? stone : slate))];
        Basin = new(BasinShape().ToMesh("basin"), stone);

        var planks = Paint(PaintedPictures.Planks("planks", new(0.72f, 0.50f, 0.30f)));
        var oldPlanks = Paint(PaintedPictures.Planks("old planks", new(0.62f, 0.54f, 0.46f)));
        Crates = [Crate(planks, 70), Crate(oldPlanks, 50), Barrel(planks), Barrel(oldPlanks)];
        Fences = [Fence(planks), Fence(oldPlanks)];
        Bench = new(BenchShape().ToMesh("bench"), planks);

        Stalls = [Stall("red", new(0.80f, 0.28f, 0.26f)), Stall("blue", new(0.26f, 0.46f, 0.70f)), Stall("green", new(0.36f, 0.60f, 0.36f))];
        Lamps = [Lamp(slate, 230), Lamp(slate, 270), Lamp(slate, 310)];
        Sign = new(SignShape().ToMesh("sign"), Paint(PaintedPictures.Sign()));
    }

    public static Material Paint(Texture texture) => new(Shader.Find("Standard")) { Name = texture.Name, MainTexture = texture };

    static Thing House(int number, Material material)
    {
        Rect plaster = new(0, 0, 0.5f, 0.5f), window = new(0.5f, 0, 0.5f, 0.5f), door = new(0, 0.5f, 0.5f, 0.5f), tiles = new(0.5f, 0.5f, 0.5f, 0.5f);
        var shape = new Shape();
        int columns = 2 + number % 3, floors = 1 + number % 2;
        const float cell = 210;
        float width = columns * cell, depth = 2 * cell, height = floors * cell;

        // The front looks towards -z.
        for (int floor = 0; floor < floors; floor++)
        {
            for (int i = 0; i < columns; i++)
            {
                Wall(0, i, columns, floor, floor == 0 && i == columns / 2 ? door : window);
                Wall(180, i, columns, floor, window);
            }
            for (int i = 0; i < 2; i++)
            {
                // Columns run the opposite way at the other end, so the order is swapped there:
                // both windows lie in the same half of the depth.
                Wall(90, i, 2, floor, i == 0 ? window : plaster);
                Wall(270, i, 2, floor, i == 0 ? plaster : window);
            }
        }

        // The roof hangs over on all sides.
        float x = width / 2 + 25, z = depth / 2 + 35, eaves = height - 25, ridge = height + 190;
        // The eaves lie 25 below the wall top, but 35 further in, at the wall, the slope has risen
        // 215 * 35 / 245, about 31, and clears the wall by 6.
        shape.Part = tiles;
        shape.Face(new(-x, eaves, -z), new(-x, ridge, 0), new(x, ridge, 0), new(x, eaves, -z));
        shape.Face(new(x, eaves, z), new(x, ridge, 0), new(-x, ridge, 0), new(-x, eaves, z));
        shape.Part = plaster;
        shape.Color = new(0.9f, 0.9f, 0.9f);
        x -= 25;
        Gable(-x, depth / 2);
        Gable(x, -depth / 2);
        // A box has no underside, so the chimney's foot must be inside the roof: it starts 60
        // above the walls, where the slope is at 94 or more.
        shape.Box(new(width / 4, height + 60, depth / 5), new(50, 190, 50));
        return new(shape.ToMesh("house" + number), material);

        // Lays the corners out for the side at -z, then turns them about y. Along counts cells
        // from the left end: with 3 columns, 0 is at x = -315.
        void Wall(float degrees, int column, int count, int floor, Rect part)
        {
            var turn = Turn.About(Vector3.UnitY, degrees);
            float away = degrees % 180 == 0 ? depth / 2 : width / 2;
            Vector3 At(float along, float up) => Vector3.Transform(new((along - count / 2f) * cell, up * cell, -away), turn);
            shape.Part = part;
            shape.Face(At(column, floor), At(column, floor + 1), At(column + 1, floor + 1), At(column + 1, floor));
        }

        // Closes the triangle under the roof at one end. Left changes sign with side, so that the
        // corners go clockwise seen from outside; the tip stays 10 below the ridge, under the
        // tiles.
        void Gable(float side, float left)
        {
            var normal = new Vector3(MathF.Sign(side), 0, 0);
            shape.Triangle(
                shape.Corner(new(side, height, left), normal, 0.1f, 0.1f),
                shape.Corner(new(side, ridge - 10, 0), normal, 0.5f, 0.9f),
                shape.Corner(new(side, height, -left), normal, 0.9f, 0.1f));
        }
    }

    /// <summary>
    /// The trunk shows the left half of the picture, the crown the right half.
    /// </summary>
    Thing Tree(int number, Material material, bool isPine)
    {
        var shape = new Shape { Part = new(0, 0, 0.5f, 1) };
        float height = dice.Range(150, 230f);
        shape.Round(default, 6, (0, 26), (30, 17), (height, 11));
        shape.Part = new(0.5f, 0, 0.5f, 1);
        if (isPine)
        {
            for (int i = 0; i < 4; i++)
            {
                // Cones start 85 apart but are 140 high, so each overlaps the next by 55, while
                // the radius shrinks from 135 to 51.
                float from = height * 0.45f + i * 85, radius = 135 - i * 28;
                shape.Color = new Color(1, 1, 1) * (0.8f + i * 0.08f);
                shape.Round(new(0, from, 0), 8, (0, radius), (140, 5));
            }
        }
        else
        {
            int lumps = 3 + number % 3;
            shape.Lump(new(0, height + 70, 0), new(230, 210, 230), 0.07f, dice);
            for (int i = 0; i < lumps; i++)
            {
                // Adding number, in radians, turns the ring of lumps, so that trees with the same
                // count differ.
                var (sine, cosine) = MathF.SinCos(MathF.Tau * i / lumps + number);
                float size = dice.Range(130, 180f);
                shape.Lump(new(sine * 85, height + dice.Range(0, 70f), cosine * 85), new(size, size * 0.85f, size), 0.07f, dice);
            }
        }
        return new(shape.ToMesh("tree" + number), material);
    }

    /// <summary>
    /// Makes 1 to 3 lumps. The first has its middle at 28 and a half height of 40, so it sinks into
    /// the ground and leaves no gap below.
    /// </summary>
    Thing Bush(int number, Material material)
    {
        var shape = new Shape { Part = new(0.5f, 0, 0.5f, 1) };
        for (int i = 0; i <= number % 3; i++)
            shape.Lump(new(i * 55 - 30, 28, i % 2 * 30), new(95 - i * 10, 80 - i * 8, 90), 0.08f, dice, 6);
        return new(shape.ToMesh("bush" + number), material);
    }

    Thing FlowerBed(int number, Material material)
    {
        var shape = new Shape();
        for (int i = 0; i < 14; i++)
        {
            Vector3 foot = new(dice.Range(-50, 50f), 0, dice.Range(-50, 50f));
            float height = dice.Range(14, 30f);
            shape.Part = new(0, 0, 0.5f, 1);
            shape.Round(foot, 3, (0, 5), (height, 1.5f));
            shape.Part = new(0.5f, 0, 0.5f, 1);
            // The blossom begins 2 below the tip of the stem, so that the two overlap.
            shape.Round(foot + new Vector3(0, height, 0), 5, (-2, 2), (3, 8), (6, 1));
        }
        return new(shape.ToMesh("flowers" + number), material);
    }

    Thing Rock(int number, Material material)
    {
        var shape = new Shape();
        // Half the height, 32 to 54, is more than 18, so the lower part is sunk in the ground.
        shape.Lump(new(0, 18, 0), new(90 + number * 12, 65 + number % 3 * 22, 80), 0.12f, dice);
        return new(shape.ToMesh("rock" + number), material);
    }

    static Thing Crate(Material material, float size)
    {
        var shape = new Shape();
        shape.Box(default, new(size));
        shape.Color = new(0.7f, 0.65f, 0.6f);
        foreach (float x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            // Posts are centred on the corners and a little higher, so their faces don't coincide
            // with the box: at size 70 they stand out 4.9 at the sides and 2.1 on top.
            foreach (float z in (ReadOnlySpan<float>)[-0.5f, 0.5f])
                shape.Box(new(x * size, 0, z * size), new(size * 0.14f, size * 1.03f, size * 0.14f));
        }
        return new(shape.ToMesh("crate " + material.Name), material);
    }

    static Thing Barrel(Material material)
    {
        var shape = new Shape();
        // Round adds no lids, so the outline makes its own: over the rim at 88, down to 84 and in
        // to radius 0.
        shape.Round(default, 10, (0, 24), (20, 30), (45, 32), (70, 30), (88, 24), (84, 22), (84, 0));
        return new(shape.ToMesh("barrel " + material.Name), material);
    }

    static Thing Fence(Material material)
    {
        var shape = new Shape();
        for (int i = 0; i < 5; i++)
            shape.Box(new(i * 40 - 80, 0, 0), new(10, 78 + i % 2 * 8, 10));
        shape.Box(new(0, 28, -7), new(200, 9, 5));
        shape.Box(new(0, 58, -7), new(200, 9, 5));
        return new(shape.ToMesh("fence " + material.Name), material);
    }

    Thing Stall(string name, Color color)
    {
        // The first stripe of the cloth is white: wood and goods take their colour from it.
        var cloth = new Rect(0, 0, 1, 1);
        // So small a patch gives nearly one colour, which Color then tints: u stays between 0.033
        // and 0.043.
        var plain = new Rect(0.2f / 6, 0.1f, 0.01f, 0.01f);
        var shape = new Shape { Part = plain, Color = new(0.66f, 0.46f, 0.30f) };
        shape.Box(new(0, 0, -40), new(220, 80, 60));
        foreach (float x in (ReadOnlySpan<float>)[-110, 110])
        {
            shape.Box(new(x, 0, -70), new(9, 200, 9));
            shape.Box(new(x, 0, 60), new(9, 245, 9));
        }
        for (int i = 0; i < 12; i++)
        {
            shape.Color = (i % 3) switch { 0 => new(0.92f, 0.55f, 0.2f), 1 => new(0.85f, 0.25f, 0.2f), _ => new(0.55f, 0.75f, 0.3f) };
            // Two rows of six: i = 7 lies at x = -48, z = -28. With its middle at 90 and a half
            // height of 12, it dips 2 into the table top at 80.
            shape.Lump(new(i % 6 * 32 - 80, 90, i / 6 * 26 - 54), new(24), 0.03f, dice, 5);
        }
        shape.Part = cloth;
        shape.Color = Color.White;
        shape.Face(new(-125, 185, -95), new(-125, 250, 70), new(125, 250, 70), new(125, 185, -95));
        // The same corners in reverse, so that the cloth is seen from below as well.
        shape.Face(new(125, 185, -95), new(125, 250, 70), new(-125, 250, 70), new(-125, 185, -95));
        shape.Face(new(-125, 165, -95), new(-125, 185, -95), new(125, 185, -95), new(125, 165, -95));
        return new(shape.ToMesh("stall " + name), Paint(PaintedPictures.Stripes("cloth " + name, color)));
    }

    static Thing Lamp(Material material, float height)
    {
        var shape = new Shape { Color = new(0.45f, 0.45f, 0.5f) };
        shape.Round(default, 6, (0, 16), (14, 14), (18, 6), (height, 5));
        shape.Box(new(0, height, 0), new(30, 6, 30));
        // With four sides, the corners lie on the axes. Radius 26 still covers the corners of the
        // lantern, where 12 + 12 = 24.
        shape.Round(new(0, height + 44, 0), 4, (0, 26), (22, 2));
        // The lantern shares the lamp's one material, so only this colour, with factors above 1,
        // sets it apart from the rest.
        shape.Color = new(2.4f, 1.9f, 1.2f);
        shape.Box(new(0, height + 6, 0), new(24, 38, 24));
        return new(shape.ToMesh("lamp " + height), material);
    }

    /// <summary>
    /// Pool, column and bowl. The column ends at 170, inside the bowl that begins at 165, and hides
    /// its open foot. Sparks has heights to match: drops start at 205, above the bowl's centre at
    /// 191, and end below 55.
    /// </summary>
    static Shape BasinShape()
    {
        var shape = new Shape();
        shape.Round(default, 24, (0, 270), (62, 262), (70, 274), (84, 274), (86, 236), (50, 232));
        shape.Round(default, 12, (0, 62), (40, 40), (150, 26), (170, 40));
        shape.Round(new(0, 165, 0), 16, (0, 30), (22, 100), (34, 122), (40, 118), (30, 90), (26, 0));
        return shape;
    }

    /// <summary>
    /// The side pieces reach up to 60 and so meet the back, which starts at 58.
    /// </summary>
    static Shape BenchShape()
    {
        var shape = new Shape();
        shape.Box(new(0, 38, 0), new(170, 8, 46));
        shape.Box(new(0, 58, 24), new(170, 34, 6));
        foreach (float x in (ReadOnlySpan<float>)[-70, 70])
            shape.Box(new(x, 0, 4), new(10, 60, 40));
        return shape;
    }

    static Shape SignShape()
    {
        var shape = new Shape { Part = new(0.1f, 0.06f, 0.05f, 0.05f), Color = new(0.6f, 0.5f, 0.4f) };
        shape.Box(new(-62, 0, 6), new(12, 190, 10));
        shape.Box(new(62, 0, 6), new(12, 190, 10));
        shape.Box(new(0, 70, 2), new(150, 130, 6));
        shape.Part = new(0, 0, 1, 1);
        shape.Color = Color.White;
        // The picture stands 1 in front of the board, whose front is at z = -1, so the two don't
        // flicker, and leaves an edge of 3 around it.
        shape.Face(new(-72, 73, -2), new(-72, 197, -2), new(72, 197, -2), new(72, 73, -2));
        return shape;
    }
}
