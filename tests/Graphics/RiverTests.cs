/*
 * Checks RiverCourse, which tells which way the water flows at a place and where foam begins
 * behind bridges. Course gives it a map with water in every cell, so the results depend on the
 * course itself and on the things passed in.
 */
namespace Orvane.Tests;

public class RiverTests
{
    static RiverCourse Course(params PlacedThing[] things)
    {
        // Water everywhere: the course decides what of it is the river.
        var ground = new byte[MapLoader.CELLS];
        Array.Fill(ground, (byte)MapLoader.WaterIndex);
        return new(ground, [.. things]);
    }

    [Theory]
    [InlineData(134, 170, 1, 0)]
    [InlineData(180, 128, 0, -1)]
    [InlineData(144, 138, 0.7071f, -0.7071f)] // it bends on the diagonals
    [InlineData(134, 84, -1, 0)]
    [InlineData(90, 128, 0, 1)]
    [InlineData(170, 160, -0.7071f, -0.7071f)] // the way out
    [InlineData(200, 128, 0, 0)]
    public void Water_flows_around_the_town(int x, int y, float flowX, float flowY)
    {
        // A tile is 100 units wide and its middle is asked for: tile 134 gives 13450.
        var way = Course().At(new((x + 0.5f) * 100, (y + 0.5f) * 100, 0));
        Assert.Equal((flowX, flowY), (MathF.Round(way.X, 4), MathF.Round(way.Y, 4)));
    }

    [Fact]
    public void Foam_begins_behind_bridges_that_stand_together()
    {
        static PlacedThing Bridge(float x, float y) => new(0, "Bridge01", 80, new(x * 100, y * 100, 0), default, 1, null, "");
        Assert.Empty(Course(Bridge(170, 123)).Foam);
        // The bridges at 16700 and 17100 make a pair and the foam lies between them; the third
        // stands alone and adds none.
        Assert.Equal([new GamePoint(16780, 12190, 0), new(16940, 12190, 0)], Course(Bridge(167, 123), Bridge(171, 123), Bridge(134, 90)).Foam.Select(Rounded));

        static GamePoint Rounded(GamePoint place) => new(MathF.Round(place.X), MathF.Round(place.Y), 0);
    }
}
