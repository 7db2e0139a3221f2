using System.Diagnostics.CodeAnalysis;

namespace Orvane.Engine;

/// <summary>
/// Whatever can be destroyed: scene objects, components, meshes, materials, textures.
/// From that moment it counts as absent everywhere, even where somebody still holds it.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>Never used twice.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    internal bool IsDestroyed { get; private protected set; }

    /// <summary>Absent from now on; what it holds is given back at the end of the frame.</summary>
    public abstract void Destroy();

    /// <summary>Absent and given back within this call.</summary>
    public abstract void DestroyNow();

    public override string ToString() => $"{GetType().Name} \"{Name}\"{(IsDestroyed ? " (destroyed)" : "")}";
}

public static class EngineObjects
{
    /// <summary>The test to use before touching anything that was kept: null and destroyed both give false.</summary>
    public static bool Alive([NotNullWhen(true)] this EngineObject? thing) => thing is { IsDestroyed: false };
}
