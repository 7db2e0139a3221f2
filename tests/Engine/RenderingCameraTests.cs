/*
 * Checks that a camera's planes, its screen points, its rays and the WasSeen of a renderer give
 * the same answer for one place. The place is given as the camera sees it and turned into world
 * coordinates first.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What cameras and renderers know without OpenGL.</summary>
public class RenderingCameraTests
{
    [Theory]
    [InlineData(0, 0, 100, true)]
    [InlineData(99, 0, 100, true)]
    [InlineData(101, 0, 100, false)] // past the right edge
    [InlineData(0, 101, 100, false)]
    [InlineData(0, 0, 5, false)]     // before the near plane
    [InlineData(0, 0, 1001, false)]
    public void Points_rays_and_planes_agree_on_what_is_seen(float x, float y, float z, bool seen)
    {
        using var game = new RunningGame();
        // With 90 degrees and a square target the view reaches as far sideways as it is deep: at z
        // 100 the edge is at 100, so 99 is seen and 101 isn't.
        var camera = new SceneObject("cámara") { LocalPosition = new(70_000, 10, 0), LocalRotation = Turn.About(Vector3.UnitY, 90) }.Add<Camera>();
        (camera.FieldOfView, camera.Near, camera.Far, camera.Target) = (90, 10, 1000, new RenderTexture(200, 200));
        var place = camera.Owner.ToWorld(new(x, y, z));
        var thing = new SceneObject("cosa") { LocalPosition = place }.Add<MeshRenderer>();
        thing.Mesh = new Mesh { Vertices = [default], Bounds = Bounds.Around(default, new(0.01f)) };
        thing.Material = new Material(Shader.Find("Standard"));

        var planes = new Plane[6];
        camera.GetPlanes(planes);
        game.Frame();
        Assert.Equal((seen, seen), (planes.All(plane => Plane.DotCoordinate(plane, place) > 0), thing.WasSeen));

        var (point, depth) = camera.ToScreen(place);
        Assert.Equal(z, depth, 0.1f);
        var ray = camera.RayThrough(point);
        // A place before the near plane lies behind the ray's origin, so it is reached with a
        // negative distance.
        Assert.True(Vector3.Distance(ray.At(Vector3.Distance(place, ray.Origin) * (z < 10 ? -1 : 1)), place) < 0.1f);
    }
}
