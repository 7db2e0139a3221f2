/*
 * Builds the sample houses and checks that no end of a beam sticks out of the roof above it. Each
 * end is measured against each sloping triangle of the roof.
 */
using System.Numerics;
using Orvane.Practice;

namespace Orvane.Tests;

public class SampleRoofTests
{
    /// <summary>Their ends would lie on it as brown slivers.</summary>
    [Theory]
    [InlineData("House01", "House01")]
    [InlineData("House02", "House02")]
    [InlineData("House03", "House03")]
    [InlineData("House05", "House05")]
    [InlineData("Well01", "Well01")]
    [InlineData("CabinWalls01", "CabinRoof01")]
    [InlineData("CabinWalls02", "CabinRoof02")]
    [InlineData("CabinWalls03", "CabinRoof03")]
    public void No_post_or_beam_comes_through_a_roof(string walls, string roof)
    {
        // Ends up to 0.5 above the roof are let pass, and so is whatever rises 40 or more.
        const float SLACK = 0.5f, CHIMNEY = 40;
        var slopes = Scenery.Build(roof).Meshes.Where(mesh => mesh.Texture is "teja.jpg" or "paja.jpg" or "titel01.jpg").SelectMany(mesh => mesh.Corners.Chunk(3)).Where(corners => corners[0].Normal.Z is > 0.3f and < 0.95f).ToArray();
        var beams = Scenery.Build(walls).Meshes.Where(mesh => mesh.Texture.EndsWith("viga.jpg")).SelectMany(mesh => mesh.Corners).Select(corner => corner.Place).Distinct();

        // With no slopes found, the next check would pass for any beam.
        Assert.NotEmpty(slopes);
        Assert.DoesNotContain(beams, end => slopes.Any(slope => AboveOf(slope, end) is > SLACK and < CHIMNEY));
    }

    /// <summary>How far a place is above a triangle, or NaN beside it.</summary>
    static float AboveOf(Corner[] triangle, Vector3 place)
    {
        Vector3 a = triangle[0].Place, b = triangle[1].Place, c = triangle[2].Place;
        float Side(Vector3 from, Vector3 to) => (to.X - from.X) * (place.Y - from.Y) - (to.Y - from.Y) * (place.X - from.X);
        // The triangle must run counter-clockwise seen from above; a place on its edge still
        // counts as inside. NaN fails both comparisons of the caller.
        if (Side(a, b) < 0 || Side(b, c) < 0 || Side(c, a) < 0)
            return float.NaN;
        var normal = Vector3.Cross(b - a, c - a);
        return place.Z - a.Z + (normal.X * (place.X - a.X) + normal.Y * (place.Y - a.Y)) / normal.Z;
    }
}
