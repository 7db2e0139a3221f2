using System.Numerics;

namespace Orvane.Practice;

/// <summary>Figures that skills call for a moment.</summary>
static class Apparitions
{
    /// <summary>The head of a wandering spirit, and of a wailing one.</summary>
    public static void Spirit(Sculptor s, int number)
    {
        s.Paint("espectro.jpg").Loft(8, new(new(0, -26, 0), 0, 0), new(new(0, -16, 2), 13, 13), new(new(0, 4, 3), 16, 15), new(new(0, 34, 0), 9, 8), new(new(0, 80 + number * 30, -4), 0, 0));
        s.Paint("Spark02.jpg").Ball(new(7, -19, 6), new(4, 3, 4), 6, 4).Ball(new(-7, -19, 6), new(4, 3, 4), 6, 4);
    }

    public static void WolfHead(Sculptor s, int number)
    {
        s.Paint("espectro.jpg");
        s.Loft(8, new(new(0, 50, 4), 0, 0), new(new(0, 20, 4), 24, 24), new(new(0, -8, 4), 20, 19), new(new(0, -30, 0), 10, 9), new(new(0, -56, -3), 7, 6), new(new(0, -60, -3), 0, 0));
        s.Loft(6, new(new(0, -14, -16), 9, 4), new(new(0, -50, -20), 5, 3), new(new(0, -54, -20), 0, 0));
        foreach (int side in (int[])[1, -1])
        {
            s.Loft(4, new(new(side * 12, 4, 18), 7, 4), new(new(side * 17, 12, 46), 0, 0));
            s.Glow("Spark02.jpg", 7, new(side * 11, -20, 11));
        }
    }

    /// <summary>A fist that comes down, larger than a man.</summary>
    public static void Fist(Sculptor s, int number)
    {
        float side = number == 0 ? 1 : -1;
        s.Paint("espectro.jpg").At(x: side * 26, y: -70, z: 70, turnX: 35);
        s.Box(default, new(46, 40, 40));
        for (int finger = 0; finger < 4; finger++)
            s.Loft(6, new(new(-17 + finger * 11.5f, -18, 16), 6, 7), new(new(-17 + finger * 11.5f, -30, 6), 6.4f, 7), new(new(-17 + finger * 11.5f, -26, -14), 5.6f, 6));
        s.Loft(6, new(new(side * -24, -8, 0), 7, 7), new(new(side * -12, -30, -4), 6, 6)).Loft(8, new(new(0, 18, 0), 17, 16), new(new(0, 90, 8), 26, 24));
        s.At().Streak("motion_mono.jpg", 120, 40, 40);
    }

    /// <summary>Creatures that stand by their master. They are half transparent, and strike all the time.</summary>
    public static void Summons(AssetFolder assets)
    {
        (string Name, Func<Sculptor, string, Sculptor> Kind, string Skin, float Size)[] all =
        [
            ("summon_sahamutt", Fiends.Dragon, "piel01.jpg", 2.2f),
            ("summon_neil", Fiends.Wraith, "piel05.jpg", 1.2f),
            ("summon_lagul", Fiends.Golem, "piel07.jpg", 1.3f),
        ];
        foreach (var (name, kind, skin, size) in all)
        {
            var model = new Model(new());
            kind(new Sculptor(model), skin);
            model = model.Scale(size);
            assets.Write($"Skill/{name}.smd", ModelFile.Model(model));
            assets.Write($"Skill/anims/{name}_1.smd", ModelFile.Clip(model.Skeleton, CreatureMotions.All(model.Skeleton).First(clip => clip.Suffix == 4).Frames));
        }
    }

    /// <summary>Flames that whirl along a blade; the game draws trails between places on it, which are found by name.</summary>
    public static void FlameStrike(AssetFolder assets)
    {
        var model = EffectModels.Sculpt(s =>
        {
            // From the first to the third and from the fourth to the second: the inner and the outer half.
            float[] along = [-25, -140, -80, -80];
            for (int i = 0; i < along.Length; i++)
                s.Model.Skeleton.Add($"Sphere0{i + 1}", "base", new(0, along[i], 0));
            s.On("base");
            // Smaller towards the point, and beside the blade by turns.
            for (int i = 0; i < 9; i++)
                s.Glow(i % 2 == 0 ? "fantaF.jpg" : "Fire02.jpg", 26 - 2 * i, new(0, -24 - 14 * i, i % 2 == 0 ? 5 : -5));
        });
        assets.Write("Effect/FlameStrike.smd", ModelFile.Model(model));
        assets.Write("Effect/anims/FlameStrike_1.smd", ModelFile.Clip(model.Skeleton, Motions.Once(24, t => new Pose().Turn("base", 0, t * 700, 0))));
    }

    /// <summary>
    /// The wing of the phoenix weapon: burning feathers, and the arms that carry them. The game marks the points of its eight feathers
    /// on each side by the numbers of their bones, 3 to 10 and 13 to 20. It opens in three frames.
    /// </summary>
    public static void PhoenixWing(AssetFolder assets)
    {
        const int FEATHERS = 8;
        var model = EffectModels.Sculpt(s =>
        {
            foreach (int side in (int[])[1, -1])
            {
                char letter = side > 0 ? 'L' : 'R';
                Vector3 shoulder = new(side * 4, 2, 8), wrist = new(side * 26, 5, 20);
                s.Model.Skeleton.SkipTo(side > 0 ? 1 : 11);
                s.Model.Skeleton.Add($"brazo {letter}", "base", shoulder);
                s.Model.Skeleton.Add($"mano {letter}", $"brazo {letter}", wrist);
                for (int i = 0; i < FEATHERS; i++)
                {
                    // The upper half grows from the hand, the lower one along the arm.
                    float spread = i / (FEATHERS - 1f), angle = 1.2f - spread * 1.75f, length = 40 + 28 * MathF.Sin((spread + 0.15f) * 2.4f);
                    string bone = i < FEATHERS / 2 ? $"mano {letter}" : $"brazo {letter}";
                    var root = Vector3.Lerp(wrist, shoulder, MathF.Max(0, spread * 2 - 0.9f));
                    var way = new Vector3(side * MathF.Cos(angle), 0.16f, MathF.Sin(angle));
                    Vector3 tip = root + way * length, across = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitY)) * 12;
                    Feather(s.On(bone), root, tip, across);
                    s.Model.Skeleton.Add($"punta {letter}{i}", bone, tip);
                }
                s.On($"brazo {letter}").Paint("pluma-hueso.jpg").Loft(6, new(shoulder, 3, 3), new(Vector3.Lerp(shoulder, wrist, 0.5f), 2.2f, 2.6f), new(wrist, 3, 3));
                s.On($"mano {letter}").Loft(6, new(wrist, 3, 3), new(wrist + new Vector3(side * 10, 2, 20), 1.6f, 2), new(wrist + new Vector3(side * 12, 3, 40), 0, 0));
            }
        });
        assets.Write("Item/sword36wing.smd", ModelFile.Model(model));
        assets.Write("Item/anims/sword36wing_1.smd", ModelFile.Clip(model.Skeleton, Motions.Once(3, t => new Pose()
            .Turn("brazo L", 0, (1 - t) * -30, 0).Turn("mano L", 0, (1 - t) * 70, 0)
            .Turn("brazo R", 0, (1 - t) * 30, 0).Turn("mano R", 0, (1 - t) * -70, 0))));
    }

    /// <summary>Pointed at both ends, and the same from both sides.</summary>
    static void Feather(Sculptor s, Vector3 root, Vector3 tip, Vector3 across)
    {
        ReadOnlySpan<(float Along, float Wide)> parts = [(0, 0.3f), (0.35f, 0.9f), (0.75f, 0.85f), (1, 0.1f)];
        var gap = Vector3.Normalize(Vector3.Cross(tip - root, across)) * 0.3f;
        for (int i = 1; i < parts.Length; i++)
        {
            foreach (int face in (int[])[1, -1])
                s.Face("pluma-fuego.jpg", At(parts[i], -face, face), At(parts[i - 1], -face, face), At(parts[i - 1], face, face), At(parts[i], face, face));
        }

        (Vector3, Vector2) At((float Along, float Wide) part, int side, int face) =>
            (Vector3.Lerp(root, tip, part.Along) + across * (part.Wide * side) + gap * face, new(1 - part.Along, 0.5f + 0.32f * part.Wide * side));
    }
}
