/*
 * Pins down the conventions of the maths: which way turns run, how rounding and wrapping behave,
 * which edges belong to a rectangle, and what odd input gives. The tests share no state, only the
 * small tolerance in Near.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public class MathsTests
{
    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.0001f, $"{expected} / {actual}");

    [Fact]
    public void Positive_turns_run_as_the_game_expects()
    {
        Near(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, Turn.Euler(0, 90, 0)));
        Near(Vector3.UnitZ, Vector3.Transform(Vector3.UnitY, Turn.Euler(90, 0, 0)));
        Near(Vector3.UnitY, Vector3.Transform(Vector3.UnitX, Turn.Euler(0, 0, 90)));
        Near(new(0, 0, -1), Vector3.Transform(Vector3.UnitX, Turn.Euler(0, 90, 0)));
        Near(new(0.6f, 0, 0.8f), Vector3.Transform(Vector3.UnitZ, Turn.Look(new(3, 0, 4))));
        // Straight down has no heading, and opposite vectors have no single axis between them, so
        // these two cases need an answer of their own.
        Near(new(0, -1, 0), Vector3.Transform(Vector3.UnitZ, Turn.Look(new(0, -5, 0))));
        Near(new(0, 1, 0), Vector3.Transform(new(0, -1, 0), Turn.Between(new(0, -2, 0), new(0, 3, 0))));
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(-80, 350, 170)]
    [InlineData(90, 40, 0)]
    [InlineData(-90, 200, 0)]
    [InlineData(89.5f, 40, 25)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z)
    {
        var turn = Turn.Euler(x, y, z);
        var again = Turn.Euler(Turn.ToEuler(turn));
        // Different angles can name one turn, above all at 90 and -90 degrees of x, and a
        // quaternion and its negative are the same turn. So rotations are compared, by the size of
        // the dot product.
        Assert.True(MathF.Abs(Quaternion.Dot(turn, again)) > 0.999999f);
    }

    [Fact]
    public void Odd_numbers_do_no_harm()
    {
        // With the bounds swapped, 2 is below the first and gives 5, while 7 is above the second
        // and gives 1.
        Assert.Equal((5, 1, 3), (Maths.Clamp(2, 5, 1), Maths.Clamp(7, 5, 1), Maths.Clamp(3, 1, 5)));
        // Halves go to the even neighbour.
        Assert.Equal((2, 4, -2), (Maths.Round(2.5f), Maths.Round(3.5f), Maths.Round(-1.5f)));
        // -1e-9 + 360 rounds to 360 as a float, which must come out as 0, since 360 lies outside
        // the range. A length of 0 gives 0.
        Assert.Equal((350, 0, 0, 0), (Maths.Repeat(-10, 360), Maths.Repeat(720, 360), Maths.Repeat(-1e-9f, 360), Maths.Repeat(5, 0)));
        Assert.Equal((20, -20, 180), (Maths.DeltaAngle(350, 10), Maths.DeltaAngle(10, 350), Maths.DeltaAngle(0, 180)));
        Assert.Equal((Vector3.Zero, Vector3.UnitX), (new Vector3(0.000009f, 0, 0).Normalised(), new Vector3(0.00002f, 0, 0).Normalised()));
        Assert.Equal((0, 0.5f), (Maths.InverseLerp(3, 3, 9), Maths.InverseLerp(2, 4, 3)));
        Assert.Equal(new Dice(7).Range(0, 1000), new Dice(7).Range(0, 1000));
    }

    [Theory]
    [InlineData(10, 20, true)]
    [InlineData(39.9f, 59.9f, true)]
    [InlineData(40, 30, false)]
    [InlineData(20, 60, false)]
    public void A_rectangle_holds_its_left_and_top_edges_only(float x, float y, bool inside) =>
        Assert.Equal(inside, new Rect(10, 20, 30, 40).Contains(new GuiPoint(x, y)));
}
