using System.Numerics;

namespace Orvane.Practice;

/// <summary>A wing on each side of the back, which beat by themselves. Higher numbers are larger.</summary>
static class Wings
{
    static readonly int[] sides = [1, -1];

    /// <summary>The game draws the first picture of these as light.</summary>
    static readonly string[] glowing = ["Wing01", "Wing04", "elf_wing"];

    public static void Shape(Sculptor s, int number)
    {
        float size = 78 + number % 6 * 9;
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
    public static Model Refine(Model model, string file)
    {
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
