using Orvane.Engine;

namespace Orvane;

/// <summary>The bones of a model by the numbers that its file gives them.</summary>
sealed class ModelBones
{
    readonly SceneObject model;
    readonly SceneObject?[] bones = [];

    public ModelBones(SceneObject model, string path)
    {
        this.model = model;
        if (SmdModelLoader.Parse(path) is not { } parsed)
            return;
        bones = new SceneObject?[Math.Max(parsed.BoneIds.DefaultIfEmpty().Max(), 0) + 1];
        for (int i = 0; i < parsed.BoneIds.Length; i++)
        {
            int id = parsed.BoneIds[i];
            if (id >= 0 && bones[id] is null && parsed.Skeleton.Names[i] is { } name)
                bones[id] = model.Name == name ? model : model.FindBelow(name);
        }
    }

    /// <summary>The numbers lie below it; not all have a bone.</summary>
    public int Count => bones.Length;

    public bool Has(int bone) => this[bone] is not null;

    public SceneObject? this[int bone] => (uint)bone < (uint)bones.Length && bones[bone].Alive() ? bones[bone] : null;

    /// <summary>A place in the space of a bone; where the model stands when it lacks that bone.</summary>
    public GamePoint At(int bone, float x = 0, float y = 0, float z = 0) => GamePoint.Of(this[bone]?.ToWorld(new(x, y, z)) ?? model.Position);
}
