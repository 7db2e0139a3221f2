/*
 * Checks the bytes and text that the asset writers produce for pictures, height maps, name tables
 * and models, and the arithmetic of poses. Each test builds a tiny input in memory, runs one
 * writer and compares the result with values worked out by hand, so the expectations also serve as
 * a description of the formats.
 */
using System.Numerics;
using System.Text;
using Orvane.Practice;
using SkiaSharp;

namespace Orvane.Tests;

public class AssetsFilesTests
{
    static readonly Vector4 red = new(1, 0, 0, 1), green = new(0, 1, 0, 1), faint = new(0, 0, 1, 0.2f);

    [Fact]
    public void A_tga_begins_with_its_bottom_row()
    {
        var picture = new Picture(4, 2);
        for (int x = 0; x < 4; x++)
            (picture[x, 0], picture[x, 1]) = (x < 3 ? red : green, x == 2 ? faint : green);

        byte[] header = [0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4, 0, 2, 0, 24, 0];
        // Colours are stored as blue, green, red. Row 1 of the picture comes first, and the faint
        // blue loses its alpha here.
        byte[] below = [0, 255, 0, 0, 255, 0, 255, 0, 0, 0, 255, 0], above = [0, 0, 255, 0, 0, 255, 0, 0, 255, 0, 255, 0];
        Assert.Equal([.. header, .. below, .. above], Tga.Plain(picture));

        byte[] packedHeader = [0, 0, 10, 0, 0, 0, 0, 0, 0, 0, 0, 0, 4, 0, 2, 0, 32, 8];
        // A first byte of 0x81 repeats the next pixel twice, while 1 announces two separate
        // pixels. The alpha of 0.2 becomes 51.
        byte[] packedBelow = [0x81, 0, 255, 0, 255, 1, 255, 0, 0, 51, 0, 255, 0, 255], packedAbove = [0x82, 0, 0, 255, 255, 0, 0, 255, 0, 255];
        Assert.Equal([.. packedHeader, .. packedBelow, .. packedAbove], Tga.WithAlpha(picture));
    }

    [Fact]
    public void Heights_are_a_bitmap_whose_colours_count_from_500_below()
    {
        var heights = new float[MapFiles.CELLS];
        (heights[0], heights[1], heights[256]) = (-500, 0, 1200.4f);

        using var bitmap = SKBitmap.Decode(MapFiles.Heights(heights));

        // The low byte goes to red and the high byte to green: 1200 becomes 1700, which is 6 * 256
        // + 164.
        SKColor Of(int height) => new(red: (byte)(height + 500), green: (byte)((height + 500) >> 8), blue: 0);
        // The first row of heights is the bottom row of the bitmap, so index 256 is found at y
        // 254.
        Assert.Equal([Of(-500), Of(0), Of(1200)], [bitmap.GetPixel(0, 255), bitmap.GetPixel(1, 255), bitmap.GetPixel(0, 254)]);
    }

    [Fact]
    public void Tables_are_scrambled_record_by_record()
    {
        var file = ServerNames.Write(new(0, "Sol", 3), new(1, "Luna"));

        // The key starts anew with each record, so the place counts from the record's beginning.
        byte At(int record, int place) => (byte)(file[record + place] ^ Operator.Xor3[place % 3]);
        Assert.Equal("Sol\0"u8, [At(0, 2), At(0, 3), At(0, 4), At(0, 5)]);
        Assert.Equal(3, At(0, 36));
        // Byte 51 tells how many bytes follow the fixed 53 of a record.
        int second = 53 + At(0, 51);
        Assert.Equal([1, (byte)'L'], [At(second, 0), At(second, 2)]);
        Assert.Equal(file.Length, second + 53 + At(second, 51));
    }

    [Fact]
    public void A_model_is_written_with_single_spaces()
    {
        var skeleton = new Skeleton();
        skeleton.Add("raíz", null, new(0, 0, 90));
        skeleton.Add("L Hand", "raíz", new(10, 0, 90), Turns.Degrees(0, 0, 90));
        var model = new Model(skeleton);
        // One plate of four corners gives two triangles, hence the second picture name at the end
        // of the expected lines.
        new Sculptor(model).On("L Hand").Paint("piel.jpg").Plate(new(0, 0, 0), new(1.5f, 0, 0), new(1.5f, 0, 2), new(0, 0, 2));

        var lines = Encoding.UTF8.GetString(ModelFile.Model(model)).Split('\n');

        Assert.Equal(
            ["version 1", "nodes", "0 \"raíz\" -1", "1 \"L Hand\" 0", "end", "skeleton", "time 0", "0 0 0 90 0 0 0", "1 10 0 0 0 0 1.5708", "end",
            "triangles", "piel.jpg", "1 0 0 0 0 -1 0 0 0", "1 1.5 0 0 0 -1 0 1 0", "1 1.5 0 2 0 -1 0 1 1", "piel.jpg"], lines[..16]);
    }

    /// <summary>Whatever the axes of a bone are, a pose moves it the same way.</summary>
    [Fact]
    public void A_pose_is_told_in_the_axes_of_the_model()
    {
        var skeleton = new Skeleton();
        skeleton.Add("brazo", null, new(0, 0, 100), Turns.Degrees(20, -50, 130));
        skeleton.Add("mano", "brazo", new(30, 0, 100), Turns.Degrees(-70, 10, 200));

        var (place, turn) = skeleton.Local(0, Turns.Degrees(0, 90, 0), default);
        var angles = Turns.Angles(turn) * (180 / MathF.PI);
        var written = Turns.Degrees(angles.X, angles.Y, angles.Z);
        // A quarter turn about Y takes the hand's offset of 30 along X to -30 along Z, so it ends
        // at height 70.
        var hand = place + Vector3.Transform(skeleton.Local(1, Quaternion.Identity, default).Place, written);

        Assert.True(Vector3.Distance(hand, new(0, 0, 70)) < 0.001f, $"{hand}");
    }
}
