namespace Orvane.Engine;

/// <summary>Draws a mesh where its object stands.</summary>
public abstract partial class Renderer : Component
{
    Material?[] materials = [];

    /// <summary>The mesh that is drawn; it can be swapped at any time.</summary>
    public Mesh? Mesh { get; set; }

    public bool CastsShadows { get; set; } = true;
    public bool ReceivesShadows { get; set; } = true;

    /// <summary>Within a queue above 2500, lower ones are drawn first.</summary>
    public int DrawOrder { get; set; }

    /// <summary>A copy of the list; write it back to change it. With more materials than sub-meshes, the last sub-mesh is drawn once for each further one.</summary>
    public Material?[] Materials
    {
        get => (Material?[])materials.Clone();
        set => materials = (Material?[])value.Clone();
    }

    public int MaterialCount => materials.Length;
    public Material? GetMaterial(int index) => index < materials.Length ? materials[index] : null;

    /// <summary>The first material.</summary>
    [NotCopied]
    public Material? Material
    {
        get => GetMaterial(0);
        set
        {
            if (materials.Length == 0)
                materials = new Material?[1];
            materials[0] = value;
        }
    }

    /// <summary>The renderer's own values, which go before those of its materials; null while there are none.</summary>
    [NotCopied]
    public ShaderValues? OwnValues { get; set; }

    /// <summary>Own values of one sub-mesh, which go before all others.</summary>
    public ShaderValues? GetOwnValues(int subMesh) => null;
    public void SetOwnValues(int subMesh, ShaderValues? values) { }

    /// <summary>The box around what is drawn, in the world; right at any moment, also on inactive objects.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>Whether some camera drew it in the last frame.</summary>
    public bool WasSeen { get; internal set; }
}

/// <summary>Draws a rigid mesh.</summary>
public sealed class MeshRenderer : Renderer
{
    public override Bounds WorldBounds => Mesh.Alive() ? Mesh.Bounds.Transformed(Owner.WorldMatrix) : Bounds.Around(Owner.Position, default);
}
