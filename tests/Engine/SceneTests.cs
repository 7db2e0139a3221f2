using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public class SceneTests
{
    [Fact]
    public void A_point_survives_the_way_through_a_mirrored_model()
    {
        var root = new SceneObject("modelo") { LocalPosition = new(5, 6, 7), LocalScale = new(2, -2, 2), LocalRotation = Turn.Euler(10, 20, 30) };
        var bone = new SceneObject("hueso", root) { LocalPosition = new(1, 2, 3), LocalRotation = Turn.Euler(40, 50, 60) };

        var there = bone.ToWorld(new(3, 1, 4));

        Assert.True(Vector3.Distance(bone.ToLocal(there), new(3, 1, 4)) < 0.0001f);
        // The mirror turns the bone's z axis about, but its turn stays a turn.
        Assert.Equal(1, bone.Rotation.Length(), 4);
        root.DestroyNow();
    }
}
