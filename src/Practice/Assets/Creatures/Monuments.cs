/*
 * Writes a model and a clip for each thing that stands still. Make walks through the table of
 * paths and shapes, gives each shape a fresh sculptor, scales the result and saves it beside a
 * clip that holds nothing but the rest pose. The shapes made here begin with Thing, which adds a
 * single bone for everything to hang on; the gates and statues come from CreatureShapes.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Writes what the server calls a creature though it is a thing: gates, statues, trees, chests.</summary>
static class Monuments
{
    /// <summary>
    /// STONE serves several gates and statues and also the bases of smaller things, so another
    /// picture here changes them all.
    /// </summary>
    const string STONE = "piel03.jpg", BLOSSOM = "hojas-cerezo-copa.jpg";

    /// <summary>The game draws a few of them several times as large.</summary>
    static readonly Dictionary<string, float> sizes = new() { ["NPC/to3gate"] = 0.25f, ["NPC/DoppelgangerBox"] = 0.45f };

    /// <summary>
    /// The path has no ending, since Make builds two file names from it. One shape may stand here
    /// several times, under other paths or with another skin.
    /// </summary>
    static readonly (string Path, Func<Sculptor, Sculptor> Shape)[] all =
    [
        ("Skill/hellgate", s => CreatureShapes.Gate(s, "piel01.jpg")),
        ("NPC/NpcBarrier", s => CreatureShapes.Gate(s, STONE)),
        ("NPC/to3gate", s => CreatureShapes.Gate(s, STONE)),
        ("NPC/cry2doorhead", s => CreatureShapes.Gate(s, "piel07.jpg")),
        ("NPC/songsom", s => CreatureShapes.Statue(s, STONE)),
        ("NPC/songko", s => CreatureShapes.Statue(s, "piel07.jpg")),
        ("NPC/songk2", s => CreatureShapes.Statue(s, "piel09.jpg")),
        ("Object35/Object57", s => CreatureShapes.Statue(s, STONE)),
        ("Object35/Object82", s => CreatureShapes.Statue(s, "piel07.jpg")),
        ("NPC/NpcCrown", Crown),
        ("NPC/NpcCheckFloor", s => Thing(s).Paint(STONE).Box(new(0, 0, 4), new(180, 180, 8)).Paint(CreatureShapes.HORN).Box(new(0, 0, 9), new(120, 120, 3))),
        ("NPC/NpcGateSwitch", s => Thing(s).Paint(STONE).Box(new(0, 0, 35), new(60, 60, 70), 0.8f).Paint(CreatureShapes.CLAW).Loft(6, new(new(0, 0, 66), 4, 4), new(new(24, 0, 118), 4, 4)).Ball(new(25, 0, 122), new(9), 8, 5)),
        ("NPC/Model_Npc_Catapult_Att", Catapult),
        ("NPC/Model_Npc_Catapult_Def", Catapult),
        ("NPC/DoppelgangerBox", Chest),
        ("NPC/LuckyItem/npc_burial", Chest),
        ("NPC/snowman", Snowman),
        ("NPC/cherryblossom/cherry_blossom", Cherry),
        ("NPC/cherryblossom/sakuratree", Cherry),
    ];

    public static void Make(AssetFolder assets, int seed)
    {
        foreach (var (path, shape) in all)
        {
            // A path that isn't in sizes keeps its size. The chest is 100 long, so it comes out at
            // 45 as NPC/DoppelgangerBox and at 100 as npc_burial.
            var model = shape(new(new Model(new()))).Model.Scale(sizes.GetValueOrDefault(path, 1));
            assets.Write(path + ".smd", ModelFile.Model(model));
            // NPC/snowman gives NPC/snowman.smd and NPC/anims/snowman_1.smd. The skeleton is taken
            // from the scaled model, so that the clip fits it.
            assets.Write($"{Path.GetDirectoryName(path)}/anims/{Path.GetFileName(path)}_1.smd", ModelFile.Clip(model.Skeleton, [Pose.Rest]));
        }
    }

    /// <summary>
    /// Must come before any drawing, since it makes the one bone and chooses it. No shape here
    /// chooses another afterwards.
    /// </summary>
    static Sculptor Thing(Sculptor s)
    {
        s.Model.Skeleton.Add("muro", null, default);
        return s.On("muro");
    }

    static Sculptor Crown(Sculptor s)
    {
        Thing(s).Paint(STONE).Box(new(0, 0, 45), new(70, 70, 90), 0.8f).Paint("piel08.jpg").Loft(10, new(new(0, 0, 92), 24, 24), new(new(0, 0, 108), 25, 25));
        // Five points, 72 degrees apart. SinCos returns the sine first, hence y before x: the
        // first point stands at (20, 0), the second at about (6.2, 19).
        for (int i = 0; i < 5; i++)
        {
            (float y, float x) = MathF.SinCos(i * MathF.Tau / 5);
            s.Loft(4, new(new(x * 20, y * 20, 106), 7, 7), new(new(x * 26, y * 26, 132), 0, 0));
        }
        return s;
    }

    static Sculptor Catapult(Sculptor s)
    {
        Thing(s).Paint("piel08.jpg").Box(new(0, 0, 44), new(110, 200, 20));
        foreach (int side in new[] { 1, -1 })
        {
            // The posts begin at 47, inside the frame, which ends at 54, so no gap shows between
            // them.
            s.Box(new(side * 46, 0, 92), new(14, 20, 90));
            // A wheel is a short tube lying along x. Its middle is as high as its radius of 30, so
            // it just touches the ground, and it starts at 56, right outside the frame's half
            // width of 55.
            foreach (int y in new[] { 70, -70 })
                s.Loft(10, new(new(side * 56, y, 30), 30, 30), new(new(side * 68, y, 30), 30, 30));
        }
        return s.Loft(6, new(new(0, -60, 60), 8, 8), new(new(0, 96, 166), 7, 7)).Paint(STONE).Ball(new(0, 100, 184), new(22), 9, 6);
    }

    /// <summary>
    /// The lid is a tube lying along the chest with half of it sunk in the box: its radius of 32 is
    /// half the depth of 64, and its axis runs along the upper rim at 52.
    /// </summary>
    static Sculptor Chest(Sculptor s) => Thing(s).Paint("piel08.jpg").Box(new(0, 0, 26), new(100, 64, 52)).Loft(10, new(new(-50, 0, 52), 32, 32), new(new(50, 0, 52), 32, 32))
        .Paint(CreatureShapes.CLAW).Box(new(-34, 0, 30), new(10, 70, 62)).Box(new(34, 0, 30), new(10, 70, 62)).Paint(CreatureShapes.HORN).Box(new(0, -35, 48), new(16, 8, 20));

    static Sculptor Snowman(Sculptor s)
    {
        // The balls sink into each other, the middle one by 14 and the head by 9, so that they
        // hold together.
        Thing(s).Paint(CreatureShapes.HORN).Ball(new(0, 0, 36), new(44, 44, 40), 12, 8).Ball(new(0, 0, 92), new(32, 32, 30), 12, 8).Ball(new(0, 0, 136), new(23), 12, 8);
        s.Paint(CreatureShapes.CLAW).Loft(12, new(new(0, 0, 152), 28, 28), new(new(0, 0, 156), 28, 28)).Loft(12, new(new(0, 0, 156), 17, 17), new(new(0, 0, 184), 17, 17));
        foreach (int side in new[] { 1, -1 })
            s.Ball(new(side * 8, -21, 142), new(3), 6, 4).Loft(5, new(new(side * 28, 0, 100), 3, 3), new(new(side * 74, -10, 122), 2, 2));
        return s.Paint("piel08.jpg").Loft(6, new(new(0, -20, 136), 4, 4), new(new(0, -44, 134), 0, 0));
    }

    static Sculptor Cherry(Sculptor s)
    {
        Thing(s).Paint("corteza.jpg").Loft(7, new(new(0, 0, 0), 22, 22), new(new(6, 0, 90), 13, 13), new(new(0, 0, 200), 9, 9));
        // Rough starts after the trunk and goes back to 0 at the end, so it touches the blossom
        // only. The largest ball reaches down to 176 and hides the top of the trunk at 200.
        return s.Rough(12, 40).Paint(BLOSSOM).Ball(new(0, 0, 250), new(90, 90, 74), 10, 6).Ball(new(62, 20, 206), new(60, 60, 48), 9, 5).Ball(new(-58, -24, 212), new(64, 64, 50), 9, 5).Rough(0);
    }
}
