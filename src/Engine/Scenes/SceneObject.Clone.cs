namespace Orvane.Engine;

partial class SceneObject
{
    /// <summary>Copies the whole tree: component fields are copied, meshes and materials shared.</summary>
    public SceneObject Clone(SceneObject? parent = null) => throw new NotImplementedException();
}
