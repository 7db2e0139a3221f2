/*
 * Feeds SMD text to the reader and checks the models and clips that come out, then the flags in
 * texture names and the conversions of headings and axes. The texts are deliberately flawed: open
 * quotes, short lines, unknown bones, huge numbers. Some flaws are skipped over and the rest of
 * the file is kept, while others must end in a FormatException. The tests of reader, names and
 * headings work on plain values; only the one for the model's axes needs a scene.
 */
using System.Numerics;
using System.Text;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class SmdTests
{
    /// <summary>
    /// Its flaws are a node with an open quote, a second time block, a glow corner with too few
    /// numbers, and a corner on bone 7, which no node declares.
    /// </summary>
    const string MODEL = """
        version 1
        nodes
          0 "root" -1
          1 "the hand" 0
          2 "open -1
        end
        skeleton
        time 0
        0 0 0 1 0 0 0
        1 10 0 0 0 0 1.5707963
        time 1
        1 99 0 0 0 0 0
        end
        triangles
        skin.jpg
        1 0 0 0 0 0 1 0 1
        1 1 0 0 0 0 1 0 1
        1 0 1 0 0 0 1 0 1
        glow_R.jpg
        0 0 0 0 0 0 1 0 0
        0 0 0 0 0 0 1 0 0
        0 0 0 0 0 0 1
        skin.jpg
        0 5 0 0 0 0 1 0 0
        0 6 0 0 0 0 1 0 0
        7 5 1 0 0 0 1 0 0
        end
        """;

    [Fact]
    public void A_model_keeps_its_bones_its_bind_pose_and_whole_triangles()
    {
        var model = new SmdReader(Encoding.UTF8.GetBytes(MODEL)).ReadModel();

        Assert.Equal(["root", "the hand"], model.Skeleton.Names);
        Assert.Equal([-1, 0], model.Skeleton.Parents);
        // The bind pose comes from time 0; the 99 of time 1 must not replace the 10.
        Assert.Equal(new Vector3(10, 0, 0), model.Skeleton.BindPositions[1]);
        Assert.Equal(["skin.jpg", "glow_R.jpg"], model.Submeshes.Select(mesh => mesh.Texture));
        // Both skin.jpg triangles land in one submesh. The second starts at corner 5, because the
        // two complete glow corners before it hold 3 and 4.
        Assert.Equal([0, 1, 2, 5, 6, 7], model.Submeshes[0].Triangles);
        // One short corner drops its whole triangle, but the submesh stays in the list, so submesh
        // indices still match the textures.
        Assert.Empty(model.Submeshes[1].Triangles);
        Assert.Equal(-1, model.Bones[7]);
    }

    /// <summary>
    /// Flags are capitals behind the underscore: R adds, H hides, S marks its own. A lower-case r,
    /// nothing behind the underscore, or a second underscore as in sword_01_R.jpg gives no flags.
    /// </summary>
    [Theory]
    [InlineData("hair_R.jpg", true, false, false)]
    [InlineData("cape_RS.tga", true, false, true)]
    [InlineData("a/b_H", false, true, false)]
    [InlineData("sword_01_R.jpg", false, false, false)]
    [InlineData("glow_r.jpg", false, false, false)]
    [InlineData("plain.jpg", false, false, false)]
    [InlineData("end_.jpg", false, false, false)]
    public void A_texture_name_carries_flags(string file, bool added, bool hidden, bool own) =>
        Assert.Equal((added, hidden, own, false), SmdModelLoader.TextureScript(file));

    [Fact]
    public void A_clip_carries_values_on_and_knows_whether_it_travels()
    {
        // The name reaches from the first quote of its line to the last, so inner quotes belong to
        // it. Tabs and double blanks separate numbers as well as one blank does.
        var clip = new SmdReader("nodes\n1 \"a \"b\" c\" -1\nend\nskeleton\ntime 0\n 1\t1 2 3  0 0 0\ntime 1\n0 5 0 0 0 0 0\nend\n"u8).ReadClip()!;

        Assert.Equal([null, "a \"b\" c"], clip.BoneNames);
        Assert.Equal(2, clip.FrameCount);
        // Positions is indexed by frame, then bone. Frame 1 doesn't mention bone 1, which
        // therefore keeps (1, 2, 3) from frame 0.
        Assert.Equal(new Vector3(1, 2, 3), clip.Positions[1][1]);
        Assert.Equal(new Vector3(5, 0, 0), clip.Positions[1][0]);
    }

    /// <summary>
    /// 99999999999 doesn't fit an int. Assert.Throws wants the exact type, so an OverflowException
    /// that got through would fail here.
    /// </summary>
    [Theory]
    [InlineData("0 0  0 0 0 0 0")]
    [InlineData("99999999999 0 0 0 0 0 0")]
    public void A_bad_number_is_reported_as_a_format_error(string bone) =>
        Assert.Throws<FormatException>(() => new SmdReader(Encoding.UTF8.GetBytes($"nodes\n0 \"a\" -1\nend\nskeleton\ntime 0\n{bone}\nend")).ReadModel());

    /// <summary>
    /// A table of bones by frames would need two billion places for the first row and 10,000 *
    /// 3,500 = 35 million for the second, from files of at most some 25 KB. The reader has to
    /// refuse before it allocates.
    /// </summary>
    [Theory]
    [InlineData(2_000_000_000, 1)]
    [InlineData(9999, 3500)]
    public void A_small_clip_asks_for_no_gigabytes(int bone, int frames)
    {
        string file = $"nodes\n{bone} \"a\" -1\nend\nskeleton\n{string.Concat(Enumerable.Repeat("time 0\n", frames))}end";
        Assert.Throws<FormatException>(() => new SmdReader(Encoding.UTF8.GetBytes(file)).ReadClip());
    }

    [Fact]
    public void Of_bones_with_one_name_the_last_moves_the_corners_of_all()
    {
        var model = new SmdReader("nodes\n0 \"a\" -1\n1 \"a\" 0\nend\ntriangles\nskin.jpg\n0 0 0 0 0 0 1 0 0\n1 0 0 0 0 0 1 0 0\n0 0 0 0 0 0 1 0 0\nend"u8).ReadModel();

        Assert.Equal([-1, 0], model.Skeleton.Parents);
        // The corners name bone 0, but bones are matched by name and the later "a" wins, so they
        // hang on bone 1. The skeleton itself keeps both.
        Assert.Equal([1, 1, 1], model.Bones);
    }

    /// <summary>
    /// Directions are steps of 45 degrees, shifted by one and wrapped at eight: 315 / 45 + 1 = 8
    /// becomes 0. The half step 22.5 goes up to 2, which rounding to even would not give.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(22.5f, 2)]
    [InlineData(45, 2)]
    [InlineData(315, 0)]
    [InlineData(-45, 0)]
    [InlineData(360, 1)]
    public void Headings_become_directions(float heading, int direction) => Assert.Equal(direction, RynSpace.DirByteFromAngle(heading));

    /// <summary>
    /// Zero points towards negative y and 90 towards positive x. A distance as tiny as 0.00005
    /// counts as none and yields 0 instead of 90.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 90)]
    [InlineData(0, -1, 0)]
    [InlineData(0, 1, 180)]
    [InlineData(-1, 0, 270)]
    [InlineData(0.00005f, 0, 0)]
    public void A_heading_points_from_one_place_to_another(float x, float y, float heading) =>
        Assert.Equal(heading, RynSpace.CreateAngle(0, 0, x, y), 2);

    [Fact]
    public void A_standing_model_has_its_z_up_and_is_mirrored()
    {
        Scenes.Reset();
        var model = new SceneObject("modelo");
        RynSpace.ApplyModelBasis(model, 2);
        // y and z change places and all is doubled: (1, 2, 3) becomes (2, 6, 4). Swapping two axes
        // is what mirrors the model.
        Assert.True(Vector3.Distance(new(2, 6, 4), model.ToWorld(new(1, 2, 3))) < 0.001f);
        Scenes.Reset();
    }
}
