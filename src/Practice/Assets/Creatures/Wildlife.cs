/*
 * Builds the models, repeating clips and skins of a bird, six fish and a beetle. Make walks one
 * table: the row's Build adds bones and shapes to a fresh model through a Sculptor, and the row's
 * Move turns a time into a Pose for the clip. Build and Move are tied together by bone names
 * alone, so a bone renamed in one must be renamed in the other. Make then paints the scales,
 * feathers and shell that the shapes refer to by file name.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>Animals that only belong to the scenery. They look towards -y, bugs towards +y; each has one clip that repeats.</summary>
static class Wildlife
{
    /// <summary>
    /// Mirrors x, and is also part of bone names such as "ala -1" and "pata 1 0", so building and
    /// moving must loop over the same values.
    /// </summary>
    static readonly int[] sides = [1, -1];

    /// <summary>
    /// Fish needs a skin, a length and a height besides the Sculptor, so a lambda binds them. One
    /// Swim serves every size because it only turns bones and holds no distances.
    /// </summary>
    static readonly (string Folder, string Name, Action<Sculptor> Build, Func<Skeleton, float, Pose> Move)[] all =
    [
        ("Object1", "Bird01", Bird, Fly),
        ("Object8", "Fish04", s => Fish(s, "escama-coral.jpg", 60, 0.62f), Swim),
        ("Object8", "Fish05", s => Fish(s, "escama-sol.jpg", 52, 0.74f), Swim),
        ("Object8", "Fish06", s => Fish(s, "escama-azul.jpg", 70, 0.44f), Swim),
        ("Object8", "Fish07", s => Fish(s, "escama-plata.jpg", 64, 0.36f), Swim),
        ("Object8", "Fish08", s => Fish(s, "escama-honda.jpg", 110, 0.34f), Swim),
        ("Object8", "Fish09", s => Fish(s, "escama-azul.jpg", 96, 0.5f), Swim),
        ("Object9", "Bug02", Beetle, Crawl),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        foreach (var (folder, name, build, move) in all)
        {
            var model = new Model(new());
            build(new(model));
            assets.Write($"{folder}/{name}.smd", ModelFile.Model(model));
            // The skeleton has its bones only after build has run. Each Move uses sines with a
            // period of 1 in t, so t = 0 and t = 1 give the same pose and the loop closes.
            assets.Write($"{folder}/anims/{name}_1.smd", ModelFile.Clip(model.Skeleton, Motions.Loop(12, t => move(model.Skeleton, t))));
        }

        // Side is 0 at u = 0 and u = 1, and 1 at u = 0.5, so both edges get the back colour and
        // meet. With 3 bands, side 0.25 gives 0.75, which is over 0.6 and darkens to 0.55; side
        // 0.4 gives 0.2 and stays bright. Zero bands means plain scales.
        void Scales(string name, SKColor back, SKColor belly, int bands) => assets.Paint($"Object1/escama-{name}.jpg", Surfaces.Shingles(SKColors.White, 12, 16, seed).Times((u, _) =>
        {
            // The seam, and with it the darkest part, runs along the back.
            float side = 1 - MathF.Abs(2 * u - 1), band = bands > 0 && side * bands % 1 > 0.6f ? 0.55f : 1;
            return Palette.Mix(back, belly, side * 1.3f).ToVector() * new Vector4(new Vector3(band), 1);
        }));
        Scales("plata", new(72, 96, 116), new(206, 220, 226), 0);
        Scales("coral", new(206, 84, 60), new(250, 214, 180), 3);
        Scales("sol", new(224, 168, 44), new(250, 240, 190), 2);
        Scales("azul", new(38, 74, 150), new(120, 196, 220), 0);
        Scales("honda", new(44, 52, 60), new(150, 160, 160), 0);
        assets.Paint("Object1/plumaje.jpg", Surfaces.Foliage(new(44, 36, 34), new(128, 108, 94), 1400, 30, 7, seed, upright: true));
        // Brightness runs from 0.6 at u = 0.75 to 1.4 at u = 0.25; the cube keeps the bright
        // streak narrow. A whole sine makes both edges equal, so no seam shows.
        assets.Paint("Object1/caparazon.jpg", Surfaces.Plaster(new(52, 96, 84), seed).Times((u, _) => new(new Vector3(0.6f + 0.8f * MathF.Pow(MathF.Sin(u * MathF.Tau) * 0.5f + 0.5f, 3)), 1)));
    }

    /// <summary>Broad wings with open fingers, a bare neck: it may pass for an eagle as well.</summary>
    static void Bird(Sculptor s)
    {
        const string PLUMES = "plumaje.jpg";
        var bones = s.Model.Skeleton;
        bones.Add("cuerpo", null, default);
        bones.Add("cabeza", "cuerpo", new(0, -26, 4));
        s.On("cuerpo").Paint(PLUMES).Loft(8, new(new(0, 34, 0), 3, 3), new(new(0, 16, 0), 9, 8), new(new(0, -8, 0), 12, 11), new(new(0, -26, 3), 7, 7), new(new(0, -34, 6), 4, 4));
        s.Sheet(new(-5, 28, 0), new(5, 28, 0), new(17, 62, -2), new(-17, 62, -2));
        s.On("cabeza").Paint(CreatureShapes.BELLY).Loft(7, new(new(0, -30, 5), 4, 4), new(new(0, -42, 7), 6, 6), new(new(0, -48, 6), 4, 4)).Paint(CreatureShapes.CLAW).Loft(5, new(new(0, -46, 6), 3, 3), new(new(0, -56, 2), 0, 0));
        foreach (int side in sides)
        {
            string wing = $"ala {side}", tip = $"punta {side}";
            bones.Add(wing, "cuerpo", new(side * 9, -8, 4));
            // The joint lies at x = 58 and z = 8, on the edge that both wing pieces share. Turning
            // around y therefore bends the wing there without opening a gap; move the joint and
            // both edges together.
            bones.Add(tip, wing, new(side * 58, -14, 8));
            Vector3 At(float x, float y, float z = 6) => new(side * x, y, z);
            Piece(wing, At(7, 14, 3), At(58, 18, 8), At(58, -16, 8), At(7, -14, 5));
            Piece(tip, At(58, 18, 8), At(92, 14, 9), At(90, -14, 9), At(58, -16, 8));
            // Each finger starts at x = 88, inside the tip piece that ends at 90 to 92, so no gap
            // shows. The middle ones reach furthest: about 106, 113, 112 and 105 for i = 0 to 3.
            for (int i = 0; i < 4; i++)
                Piece(tip, At(88, 13 - i * 7, 9), At(116 - MathF.Abs(i - 1.4f) * 7, 20 - i * 10, 11), At(118 - MathF.Abs(i - 1.4f) * 7, 15 - i * 10, 11), At(88, 8 - i * 7, 9));

            void Piece(string bone, Vector3 a, Vector3 b, Vector3 c, Vector3 d) => s.On(bone).Paint(PLUMES).Sheet(a, b, c, d);
        }
    }

    static Pose Fly(Skeleton skeleton, float t)
    {
        // The tips follow the wings a little later.
        float beat = MathF.Sin(t * MathF.Tau), late = MathF.Sin((t - 0.14f) * MathF.Tau);
        // The body moves against the beat, lowest when beat is 1. The wings swing between 36 and
        // -24, and the tips add 28 to -20 of their own, being children of the wings.
        var pose = new Pose().Shift("cuerpo", 0, 0, -5 * beat).Turn("cabeza", 3 * beat);
        foreach (int side in sides)
            pose.Turn($"ala {side}", 0, -side * (6 + 30 * beat)).Turn($"punta {side}", 0, -side * (4 + 24 * late));
        return pose;
    }

    /// <summary>So long, and so high for its length.</summary>
    static void Fish(Sculptor s, string skin, float length, float high)
    {
        // Half sizes: length 60 and high 0.62 give half 30, tall 18.6 and thick about 8.4. All
        // later measures are shares of these, so the fish scales as a whole.
        float half = length / 2, tall = half * high, thick = tall * 0.45f;
        var bones = s.Model.Skeleton;
        bones.Add("cuerpo", null, default);
        bones.Add("lomo", "cuerpo", new(0, half * 0.2f, 0));
        bones.Add("cola", "lomo", new(0, half * 0.7f, 0));
        Ring At(float y, float size, string bone) => new(new(0, half * y, 0), thick * size, tall * size, bone);
        // Each ring names its bone, and each joint falls between two rings of different bones: 0.2
        // between 0.1 and 0.5, 0.7 between 0.5 and 0.78. The skin in between bends.
        s.Paint(skin).Loft(10, At(-1, 0.16f, "cuerpo"), At(-0.8f, 0.56f, "cuerpo"), At(-0.35f, 1, "cuerpo"), At(0.1f, 0.9f, "cuerpo"), At(0.5f, 0.5f, "lomo"), At(0.78f, 0.2f, "cola"), At(0.84f, 0.16f, "cola"));
        s.On("cola").Sheet(new(0, half * 0.78f, -tall * 0.16f), new(0, half * 1.25f, -tall * 0.95f), new(0, half * 1.25f, tall * 0.95f), new(0, half * 0.78f, tall * 0.16f));
        s.On("cuerpo").Sheet(new(0, half * 0.4f, tall * 0.6f), new(0, -half * 0.5f, tall * 0.85f), new(0, -half * 0.1f, tall * 1.45f), new(0, half * 0.5f, tall * 1.1f));
        foreach (int side in sides)
        {
            s.Sheet(new(side * thick * 0.8f, -half * 0.3f, -tall * 0.2f), new(side * thick * 2.2f, half * 0.05f, -tall * 0.55f), new(side * thick * 2, half * 0.15f, -tall * 0.3f), new(side * thick * 0.8f, -half * 0.2f, 0));
            // The Sculptor keeps its paint, so the skin is set again for the fin of the next side.
            s.Paint(CreatureShapes.CLAW).Ball(new(side * thick * 0.62f, -half * 0.74f, tall * 0.18f), new(tall * 0.13f), 6, 4).Paint(skin);
        }
    }

    static Pose Swim(Skeleton skeleton, float t)
    {
        float Wave(float late) => MathF.Sin((t - late) * MathF.Tau);
        // Swing grows and lags from head to tail, so a wave runs backwards through the body. The
        // turns add up along the chain of bones.
        return new Pose().Turn("cuerpo", 0, 0, 5 * Wave(0)).Turn("lomo", 0, 0, 13 * Wave(0.16f)).Turn("cola", 0, 0, 26 * Wave(0.32f));
    }

    static void Beetle(Sculptor s)
    {
        const string SHELL = "caparazon.jpg";
        var bones = s.Model.Skeleton;
        bones.Add("cuerpo", null, new(0, 0, 7));
        s.On("cuerpo").Paint(SHELL).Ball(new(0, -5, 8), new(8, 12, 7), 10, 6).Paint(CreatureShapes.CLAW).Ball(new(0, 8, 7), new(6, 6, 5), 8, 5).Box(new(0, -5, 14.6f), new(0.8f, 20, 1.4f));
        foreach (int side in sides)
        {
            s.On("cuerpo").Loft(3, new(new(side * 2, 12, 8), 0.7f, 0.7f), new(new(side * 6, 21, 12), 0, 0));
            for (int i = 0; i < 3; i++)
            {
                string leg = $"pata {side} {i}";
                // The bone sits at the root of its leg, so the leg swings from the body. Leg 0 is
                // the front one, as bugs look towards +y; the feet end at z = 0.
                bones.Add(leg, "cuerpo", new(side * 5, 6 - i * 7, 6));
                s.On(leg).Loft(4, new(new(side * 5, 6 - i * 7, 6), 1.2f, 1.2f), new(new(side * 12, 8 - i * 8, 8), 1, 1), new(new(side * 16, 9 - i * 9, 0), 0, 0));
            }
        }
    }

    static Pose Crawl(Skeleton skeleton, float t)
    {
        var pose = new Pose().Turn("cuerpo", 0, 0, 3 * MathF.Sin(t * MathF.Tau));
        foreach (int side in sides)
        {
            // At t = 0.25 leg 0 turns by 20 on side 1 and by -20 on side -1, which for mirrored
            // legs is the same sweep. The middle pair goes against the front and rear pairs.
            for (int i = 0; i < 3; i++)
                pose.Turn($"pata {side} {i}", 0, 0, 20 * MathF.Sin((t + (i % 2 == 0 ? 0 : 0.5f) + (side > 0 ? 0 : 0.5f)) * MathF.Tau));
        }
        return pose;
    }
}
