namespace Orvane.Engine;

/// <summary>Draws a mesh where its object stands.</summary>
public abstract partial class Renderer : Component
{
    Material?[] materials = [];
    ShaderValues? ownValues;
    ShaderValues?[] ownOfParts = [];

    /// <summary>The mesh that is drawn; it can be swapped at any time.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            MarkChanged();
        }
    }

    public bool CastsShadows
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            MarkChanged();
        }
    } = true;

    /// <summary>Within a queue above 2500, lower ones are drawn first.</summary>
    public int DrawOrder
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            MarkChanged();
        }
    }

    /// <summary>A copy of the list; write it back to change it. With more materials than sub-meshes, the last sub-mesh is drawn once for each further one.</summary>
    public Material?[] Materials
    {
        get => (Material?[])materials.Clone();
        set
        {
            materials = (Material?[])value.Clone();
            MarkChanged();
        }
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
            MarkChanged();
        }
    }

    /// <summary>The renderer's own values, which go before those of its materials; null while there are none.</summary>
    [NotCopied]
    public ShaderValues? OwnValues
    {
        get => ownValues;
        set => Hold(ref ownValues, value);
    }

    /// <summary>Own values of one sub-mesh, which go before all others. Further materials count as further sub-meshes.</summary>
    public ShaderValues? GetOwnValues(int subMesh) => subMesh < ownOfParts.Length ? ownOfParts[subMesh] : null;

    public void SetOwnValues(int subMesh, ShaderValues? values)
    {
        if (subMesh >= ownOfParts.Length)
            Array.Resize(ref ownOfParts, subMesh + 1);
        Hold(ref ownOfParts[subMesh], values);
    }

    /// <summary>The box around what is drawn, in the world; right at any moment, also on inactive objects.</summary>
    public abstract Bounds WorldBounds { get; }

    void Hold(ref ShaderValues? place, ShaderValues? values)
    {
        if (place == values)
            return;
        place?.RemoveHolder(this);
        values?.AddHolder(this);
        place = values;
        MarkChanged();
    }
}

/// <summary>Draws a rigid mesh.</summary>
public sealed class MeshRenderer : Renderer
{
    public override Bounds WorldBounds => Mesh.Alive() ? Mesh.Bounds.Transformed(Owner.WorldMatrix) : Bounds.Around(Owner.Position, default);
}
