using Orvane.Engine;

namespace Orvane;

/// <summary>A copy of somebody that keeps the pose of this moment and only adds the light of its front.</summary>
static class FrozenImage
{
    /// <summary>Stands where he stands, inactive at first.</summary>
    public static SceneObject Of(SceneObject figure)
    {
        var image = new SceneObject("fx_image") { Position = figure.Position };
        var poses = new Dictionary<SkeletonPose, SkeletonPose>();
        var renderers = new List<SkinnedRenderer>();
        figure.GetAllBelow(renderers);
        foreach (var renderer in renderers)
        {
            // Layers that shine would turn it white.
            if (!renderer.Enabled || renderer.Mesh is null || renderer.Bones is not { } bones || !ItemGlow.IsBase(renderer))
                continue;
            if (!poses.TryGetValue(bones.Pose, out var pose))
                poses.Add(bones.Pose, pose = Freeze(bones.Pose, image));
            EffectModels.MakeDepth(Copy(renderer, new(pose, bones.Bones)));
            EffectModels.MakeLight(Copy(renderer, new(pose, bones.Bones)));
        }
        image.Active = false;
        return image;
    }

    static SceneObject Copy(SkinnedRenderer renderer, BoneList bones)
    {
        var copy = new SceneObject("part", bones.Pose.Root).Add<SkinnedRenderer>();
        (copy.Mesh, copy.Bones, copy.Materials) = (renderer.Mesh, bones, renderer.Materials);
        copy.CastsShadows = false;
        return copy.Owner;
    }

    static SkeletonPose Freeze(SkeletonPose from, SceneObject image)
    {
        // Below the same parent first: weapons hang on bones that are mirrored.
        var root = new SceneObject("pose", from.Root.Parent)
        {
            LocalPosition = from.Root.LocalPosition, LocalRotation = from.Root.LocalRotation, LocalScale = from.Root.LocalScale,
        };
        root.SetParent(image, keepPlace: true);
        var pose = new SkeletonPose(from.Skeleton, root);
        for (int bone = 0; bone < from.Skeleton.Count; bone++)
        {
            var (position, rotation, scale) = from.GetLocal(bone);
            pose.SetLocal(bone, position, rotation, scale);
        }
        return pose;
    }
}
