using System.Numerics;

namespace Orvane.Practice;

/// <summary>A wing on each side of the back, which beat by themselves. Higher numbers are larger.</summary>
static class Wings
{
    static readonly int[] sides = [1, -1];

    /// <summary>The game draws the first picture of these as light.</summary>
    static readonly string[] glowing = ["Wing01", "Wing04", "elf_wing"];

    /// <summary>
    /// Bones on which the game lets lights sit, by the numbers that it knows: those of the left wing from its lower edge up, then those
    /// of the right one at the same places.
    /// </summary>
    static readonly Dictionary<string, string> lights = Catalogue.Rows("""
        Wing08 : 64 61 69 77 86 97 98 99 104 103 105 / 12 8 17 26 34 44 52 51 50 49 45
        Wing09 : 24 22 56 23 25 31 29 51 30 53 28 32 57 58 / 15 13 38 16 14 8 12 45 9 35 7 6 40 39
        Wing10 : 5 4 6 7 9 8 13 18 14 19 / 23 26 24 25 32 27 31 37 33 38
        Wing11 : 6 15 24 / 56 47 38
        Wing44 : 29 31 30 38 43 42 / 19 8 7 15 20 6
        """);

    public static void Shape(Sculptor s, int number)
    {
        float size = Size(number);
        foreach (int side in sides)
        {
            string bone = Bone(side);
            s.Model.Skeleton.Add(bone, "base", new(side * 4, 2, 0));
            s.On(bone);
            Feathers(s, WingArt.File(number), side, size, behind: 0);
            // A smaller pair behind it gives depth.
            Feathers(s, WingArt.File(number), side, size * 0.66f, behind: 5);
        }
        s.On("base");
    }

    /// <summary>Some wings have parts that the game knows by the names of their pictures.</summary>
    public static Model Refine(Model model, string file, int number)
    {
        if (lights.TryGetValue(file, out string? bones))
            AddLights(model.Skeleton, bones, Size(number));
        var s = new Sculptor(model);
        foreach (int side in sides)
        {
            s.On(Bone(side));
            if (glowing.Contains(file))
                s.Paint(ItemArt.WING_GLOW).Plate(new(0, 4, -48), new(side * 88, 40, -30), new(side * 88, 40, 72), new(0, 4, 48));
            if (file == "Wing08")
                Stormy(s, side);
            if (file == "Wing11")
                Blades(s, side);
        }
        if (glowing.Contains(file))
            model.MoveMesh(ItemArt.WING_GLOW, 0);
        return model;
    }

    public static List<Pose> Beat() => Motions.Loop(12, t => new Pose().Turn(Bone(1), 0, 0, 20 * MathF.Sin(t * MathF.Tau)).Turn(Bone(-1), 0, 0, -20 * MathF.Sin(t * MathF.Tau)));

    static string Bone(int side) => side > 0 ? "ala L" : "ala R";
    static float Size(int number) => 78 + number % 6 * 9;

    static void AddLights(Skeleton skeleton, string bones, float size)
    {
        int[][] halves = Array.ConvertAll(bones.Split(" / "), half => Array.ConvertAll(half.Split(' '), int.Parse));
        foreach (int bone in halves.SelectMany(half => half).Order())
        {
            int side = halves[0].Contains(bone) ? 1 : -1, place = Array.IndexOf(halves[side > 0 ? 0 : 1], bone);
            skeleton.SkipTo(bone);
            skeleton.Add($"luz {bone}", Bone(side), OnFeather(place / (halves[0].Length - 1f), place % 2 == 0 ? 0.95f : 0.6f, side, size));
        }
    }

    /// <summary>A place on the picture of a wing, whose feathers fan out from the back: from a low one (0) to the upper edge (1), so far along it.</summary>
    static Vector3 OnFeather(float share, float along, int side, float size)
    {
        var (sine, cosine) = MathF.SinCos(float.Lerp(0.9f, -0.2f, share));
        float aside = 0.2f + 0.72f * along * cosine, down = 0.25f + 0.68f * along * sine;
        return new(side * size * aside, size * MathF.Max(0.36f * aside, 0.64f * aside - 0.12f) + 2, size * (0.56f * (1 - 2 * down) + 0.2f * aside));
    }

    /// <summary>Bent once, so that it closes around the back.</summary>
    static void Feathers(Sculptor s, string picture, int side, float size, float behind)
    {
        Vector3 root = new(side * 3, 2 + behind, behind), fold = new(side * size * 0.55f, size * 0.2f + behind, size * 0.16f), tip = new(side * size, size * 0.52f + behind, size * 0.2f), up = new(0, 0, size * 0.56f);
        s.Paint(picture, new(0, 0, 0.5f, 1)).Plate(root - up, fold - up, fold + up, root + up);
        s.Paint(picture, new(0.5f, 0, 1, 1)).Plate(fold - up, tip - up, tip + up, fold + up);
    }

    /// <summary>Lightning that jumps between four pictures, one above the other, and a glow behind it.</summary>
    static void Stormy(Sculptor s, int side)
    {
        Vector3 root = new(side * 6, 0, -20), tip = new(side * 108, 52, 34), high = new(0, 0, 44);
        s.Paint(WingArt.STORM_GLOW).Plate(root - high, tip - high, tip + high, root + high);
        s.Paint(WingArt.STORM, new(0, 0, 1, 0.25f)).Plate(root, tip, tip + high, root + high);
    }

    /// <summary>Swords in place of feathers, each with a shine of its own.</summary>
    static void Blades(Sculptor s, int side)
    {
        for (int i = 0; i < 7; i++)
        {
            float angle = 1.2f - i * 0.36f, length = 74 + 34 * MathF.Sin((i + 1) * 0.5f);
            Vector3 root = new(side * (8 + i * 3), 6 + i, 16 - i * 4), way = new(side * MathF.Cos(angle), 0.34f, MathF.Sin(angle));
            Vector3 tip = root + way * length, across = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitY)) * 5.5f;
            s.Paint(WingArt.STEEL).Loft(4, new(root, 2, 5), new(root + way * length * 0.7f, 1.6f, 6), new(tip, 0, 0));
            s.Paint(WingArt.SHINE).Plate(root - across * 2, tip - across * 2, tip + across * 2, root + across * 2);
        }
    }
}
