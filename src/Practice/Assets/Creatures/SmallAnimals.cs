/*
 * Makes small animals that have one model and one clip. Save lets a shape such as Rat fill an
 * empty model with bones and skin, scales it, and writes it together with a hurrying clip made for
 * the scaled skeleton.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Animals that only enliven a place: one model and one clip each.</summary>
static class SmallAnimals
{
    public static void Save(AssetFolder assets, string path, float size, Func<Sculptor, Sculptor> shape, float stride, float beat)
    {
        var model = new Model(new());
        // The shape draws into this model, so what it returns isn't needed.
        shape(new(model));
        model = model.Scale(size);
        assets.Write(path + ".smd", ModelFile.Model(model));
        // The path needs a slash, or the slices below throw. The second slice keeps the slash:
        // a/rat gives a/anims/rat_1.smd.
        int slash = path.LastIndexOf('/');
        assets.Write($"{path[..slash]}/anims{path[slash..]}_1.smd", ModelFile.Clip(model.Skeleton, CreatureMotions.Hurry(model.Skeleton, stride, beat)));
    }

    /// <summary>Some 80 units long without its tail.</summary>
    public static Sculptor Rat(Sculptor s, string skin)
    {
        var bones = s.Model.Skeleton;
        bones.Add("base", null, new(0, 0, 16));
        // Starts at the same point as the base. Head and tail hang on the torso and the legs on
        // the base, so the body can sway without dragging the feet.
        bones.Add("torso", "base", new(0, 0, 16));
        bones.Add("cabeza", "torso", new(0, -24, 18));
        bones.Add("cola", "torso", new(0, 32, 14));
        s.On("torso").Paint(skin).Loft(9, new(new(0, 38, 14), 4, 4), new(new(0, 26, 17), 14, 12), new(new(0, 4, 19), 16, 15), new(new(0, -18, 18), 11, 11), new(new(0, -28, 18), 8, 8));
        s.On("cabeza").Loft(8, new(new(0, -24, 19), 9, 9), new(new(0, -36, 18), 8, 8), new(new(0, -52, 13), 3, 3), new(new(0, -55, 12), 0, 0));
        s.On("cola").Paint("piel11.jpg").Loft(5, new(new(0, 34, 14), 3.4f, 3.4f), new(new(4, 62, 7), 2.4f, 2.4f), new(new(-6, 96, 5), 0, 0));
        foreach (int side in (int[])[1, -1])
        {
            s.On("cabeza").Paint("piel11.jpg").Ball(new(side * 8, -28, 28), new(5, 2, 6), 7, 4).Paint(Fiends.EYE).Ball(new(side * 5.4f, -41, 20), new(1.8f, 1.8f, 1.8f), 6, 4);
            foreach (float y in (float[])[-14, 20])
            {
                // The rat faces -y, so a negative y means a front leg: "pata FL" at (9, -14) and
                // "pata BR" at (-9, 20).
                string bone = $"pata {(y < 0 ? 'F' : 'B')}{(side > 0 ? 'L' : 'R')}";
                bones.Add(bone, "base", new(side * 9, y, 14));
                s.On(bone).Paint(skin).Loft(5, new(new(side * 9, y, 15), 5, 6), new(new(side * 11, y - 2, 2), 2.4f, 3), new(new(side * 11, y - 8, 0), 2, 2));
            }
        }
        return s;
    }
}
