/*
 * Checks a skeleton whose bones can be used like scene objects, the clips that pose it and the
 * meshes that follow it. MakeSkeleton, MakeClip, MakeModel and MakeMesh build a four-bone figure
 * with round numbers, so that expected places can be worked out by hand. A test then lets the pose
 * take frames of a clip and compares the places of bones, of things hung on them and of mesh
 * vertices.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public class SkeletonTests
{
    // hips - spine - head
    //      \ leg
    static readonly string[] names = ["hips", "spine", "leg", "head"];
    /// <summary>
    /// Each entry is the index of the parent in names, and -1 marks the root. The head (3) hangs on
    /// the spine (1), so its place is 10 + 5 + 4 = 19 up z.
    /// </summary>
    static readonly int[] parents = [-1, 0, 0, 1];

    /// <summary>
    /// Additional bones all hang on the head, each at (1, 1, 1) from it.
    /// </summary>
    static Skeleton MakeSkeleton(params string[] more) => new(
        [.. names, .. more], [.. parents, .. more.Select(_ => 3)],
        [new(0, 0, 10), new(0, 0, 5), new(2, 0, -1), new(0, 0, 4), .. more.Select(_ => new Vector3(1, 1, 1))],
        Enumerable.Repeat(Quaternion.Identity, names.Length + more.Length).ToArray());

    /// <summary>
    /// Each turn makes one frame. In frame i the hips are at (i, i, 10 + i) and the spine has the
    /// given turn; all else stays as in the skeleton.
    /// </summary>
    static PoseClip MakeClip(params Quaternion[] turnsOfSpine) => new(names,
        turnsOfSpine.Select((_, i) => new Vector3[] { new(i, i, 10 + i), new(0, 0, 5), new(2, 0, -1), new(0, 0, 4) }).ToArray(),
        turnsOfSpine.Select(turn => new[] { Quaternion.Identity, turn, Quaternion.Identity, Quaternion.Identity }).ToArray());

    static SkeletonPose MakeModel(Skeleton skeleton, string name = "model", SceneObject? parent = null) => new(skeleton, new SceneObject(name, parent));

    /// <summary>One vertex on each bone, at its origin.</summary>
    static SkinnedRenderer MakeMesh(SkeletonPose pose)
    {
        // The translation of a bind matrix is the origin of its bone, so vertex i marks the place
        // of bone i, and its inverse bind pose takes it to zero.
        var binds = pose.Skeleton.BindMatrices;
        var mesh = new Mesh
        {
            Vertices = Array.ConvertAll(binds, bind => bind.Translation),
            Normals = Array.ConvertAll(binds, _ => Vector3.UnitX),
            BoneIndices = Enumerable.Range(0, binds.Length).ToArray(),
            BindPoses = Array.ConvertAll(binds, bind => Matrix4x4.Invert(bind, out var inverse) ? inverse : default),
        };
        mesh.RecalculateBounds();
        var renderer = new SceneObject("mesh", pose.Root).Add<SkinnedRenderer>();
        renderer.Mesh = mesh;
        renderer.Bones = new(pose, mesh.BoneIndices);
        return renderer;
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.002f, $"{expected} / {actual}");

    [Fact]
    public void Bones_are_found_like_objects_with_what_hangs_on_them_in_between()
    {
        using var game = new RunningGame();
        var pose = MakeModel(MakeSkeleton());
        var root = pose.Root;
        new SceneObject("head", root); // hung later than the bones
        new SceneObject("Equip_sword", root.FindBelow("spine")) { Layer = 3 };
        new SceneObject("hilt", root.FindBelow("Equip_sword"));

        // The walk goes down each branch before the next, so the head bone comes before the leg
        // although its index is higher. Things hung on a bone follow its child bones.
        Assert.Equal(["hips", "spine", "head", "Equip_sword", "hilt", "leg", "head"], Walk(root));
        // Two objects are called "head". The search finds the bone first, whose grandparent is the
        // hips; the loose one is the second child of the root.
        Assert.Equal((2, "head", "hips"), (root.ChildCount, root.GetChild(1).Name, root.FindBelow("head")!.Parent!.Parent!.Name));
        // Whole branches are left out, and the start of a name is enough: "Equip_" keeps the
        // search out of "Equip_sword", where the hilt is.
        Assert.Null(root.FindBelow("hilt", except: "hips") ?? root.FindBelow("hilt", except: "Equip_"));

        root.FindBelow("spine")!.Name = "back";
        root.FindBelow("leg")!.Destroy();
        Assert.Equal(["hips", "back", "head", "Equip_sword", "hilt", "head"], Walk(root));
        Assert.Null(root.FindBelow("leg") ?? root.FindBelow("spine"));

        root.Active = false;
        Assert.False(root.FindBelow("hilt")!.ActiveInHierarchy);
        root.SetLayerOfAll(7);
        Assert.Equal((7, 7), (root.FindBelow("hilt")!.Layer, root.FindBelow("head")!.Layer));
    }

    static List<string> Walk(SceneObject top)
    {
        var met = new List<string>();
        foreach (var child in top)
        {
            met.Add(child.Name);
            met.AddRange(Walk(child));
        }
        return met;
    }

    [Fact]
    public void A_search_in_vain_makes_no_objects()
    {
        using var game = new RunningGame();
        var pose = MakeModel(MakeSkeleton());
        Assert.Null(pose.Root.FindBelow("tail"));
        Assert.Null(pose.Root.GetBelow<Camera>());
        // MadeObjectOf only looks, so null shows that neither search has created an object for a
        // bone.
        Assert.All(Enumerable.Range(0, 4), bone => Assert.Null(pose.MadeObjectOf(bone)));
    }

    [Fact]
    public void What_hangs_on_a_bone_follows_it_at_once()
    {
        using var game = new RunningGame();
        var pose = MakeModel(MakeSkeleton());
        pose.Root.LocalScale = new(1, 1, -1);
        var renderer = MakeMesh(pose);
        var sword = new SceneObject("sword", pose.Root.FindBelow("head")) { LocalPosition = new(0, 0, 1) };
        // The head is at 19 and the sword 1 further, and the mirror turns 20 into -20. The bounds
        // reach up to -9 because of the leg, at 10 - 1 = 9.
        Near(new(0, 0, -20), sword.Position);
        Near(new(2, 0, -9), renderer.WorldBounds.Max);

        // A quarter turn about y takes the bones above the spine from +z to +x.
        var clip = MakeClip(Quaternion.Identity, Turn.Euler(0, 90, 0));
        pose.Take(clip, 1, 1, 0, pinRoot: false);
        // In frame 1 the hips are at (1, 1, 11), so the spine is at z = 16. From there 4 + 1 units
        // now point along x, which gives (6, 1, 16) before the mirror.
        Near(new(6, 1, -16), sword.Position);
        Near(new(5, 1, -10), renderer.WorldBounds.Max);
        pose.Take(clip, 0, 1, 0.5f, pinRoot: true);
        // Halfway the hips have z = 10.5, while pinning holds x and y at 0. The spine is at 15.5,
        // and the 5 units to the sword point 45 degrees between z and x.
        Near(new(5 * MathF.Sqrt(0.5f), 0, -15.5f - 5 * MathF.Sqrt(0.5f)), sword.Position);

        pose.Root.LocalPosition = new(100, 0, 0);
        Near(new(100 + 5 * MathF.Sqrt(0.5f), 0, -15.5f - 5 * MathF.Sqrt(0.5f)), sword.Position);

        // By hand, and the scale outlives the next pose.
        sword.Parent!.LocalScale = new(3);
        // The head's scale stretches the sword's distance from 1 to 3, so 4 + 3 = 7 units lie
        // beyond the spine.
        Near(new(100 + 7 * MathF.Sqrt(0.5f), 0, -15.5f - 7 * MathF.Sqrt(0.5f)), sword.Position);
        pose.Take(clip, 0, 0, 0, pinRoot: true);
        Near(new(100, 0, -22), sword.Position);
        sword.Parent.Position = new(1, 2, 3);
        // The sword is 3 units along the mirrored z axis of the head, and 3 - 3 = 0.
        Near(new(1, 2, 0), sword.Position);
    }

    [Fact]
    public void Poses_turn_evenly_between_frames()
    {
        using var game = new RunningGame();
        var pose = MakeModel(MakeSkeleton());
        var renderer = MakeMesh(pose);
        Assert.True(renderer.Bones!.IsAtRest);

        // The second one stands on the other side of the sphere: the same turn, but a long way round.
        var clip = MakeClip(Quaternion.Identity, -Turn.Euler(0, 60, 0), Turn.Euler(0, 120, 0));
        // Ten steps lead from one frame to the next. Step 13 blends frames 1 and 2 at 0.3; step 20
        // takes frame 2 alone.
        for (int step = 0; step <= 20; step++)
        {
            pose.Take(clip, step / 10 % 3, Math.Min(step / 10 + 1, 2), step % 10 / 10f, pinRoot: true);
            var neck = pose.ObjectOf(3).Position - pose.ObjectOf(1).Position;
            // The frames are 60 degrees apart, so a step is 6 degrees. Blending the long way
            // round, or unevenly, would miss this.
            Assert.Equal(step * 6, MathF.Atan2(neck.X, neck.Z) * Maths.RadiansToDegrees, 0.1f);
        }
        Assert.False(renderer.Bones.IsAtRest);

        var baked = new Mesh();
        // Moves the mesh object away from the bones, so that the baked vertices must be in its own
        // space for the comparison to hold.
        renderer.Owner.LocalPosition = new(7, 0, 0);
        renderer.BakeInto(baked);
        for (int bone = 0; bone < names.Length; bone++)
            Near(pose.ObjectOf(bone).Position, renderer.Owner.ToWorld(baked.Vertices[bone]));
        // The normal (1, 0, 0) turned by 120 degrees about y is (cos 120, 0, -sin 120).
        Near(new(-0.5f, 0, -MathF.Sqrt(0.75f)), baked.Normals[3]);
    }

    [Fact]
    public void Bones_that_a_clip_does_not_know_keep_their_place()
    {
        using var game = new RunningGame();
        var clip = MakeClip(Quaternion.Identity, Turn.Euler(0, 90, 0));
        var plain = MakeModel(MakeSkeleton());
        var feathered = MakeModel(MakeSkeleton("feather"));
        foreach (var pose in new[] { plain, feathered })
            pose.Take(clip, 1, 1, 0, pinRoot: true);
        // Two models with equal but separate skeletons at the same frame get the very same array,
        // not just equal numbers. Whoever writes into it would change both.
        Assert.Same(plain.Matrices, Taken(MakeModel(MakeSkeleton()), clip).Matrices);
        // The clip has no feather, so that bone keeps its place (1, 1, 1) relative to the head and
        // moves along with it.
        Near(feathered.ObjectOf(3).ToWorld(new(1, 1, 1)), feathered.ObjectOf(4).Position);

        var wave = new PoseClip(["feather"], [[new(9, 9, 9)]], [[Quaternion.Identity]]);
        feathered.Take(wave, 0, 0, 0, pinRoot: false);
        // The wave knows only the feather, so the head stays where frame 1 of the other clip left
        // it: hips at 11, spine at 16, then 4 along x.
        Near(new(4, 0, 16), feathered.ObjectOf(3).Position);
        feathered.Take(clip, 0, 0, 0, pinRoot: true);
        // What one clip has set remains when the next one doesn't know the bone; it doesn't fall
        // back to the skeleton's place.
        Near(new(9, 9, 9), feathered.ObjectOf(4).LocalPosition);
    }

    static SkeletonPose Taken(SkeletonPose pose, PoseClip clip)
    {
        pose.Take(clip, 1, 1, 0, pinRoot: true);
        return pose;
    }
}
