using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A plant or rock that can stand many times: a rigid mesh, upright in the engine's space.</summary>
sealed class PlantModel(string path, Section says)
{
    /// <summary>So many times more than a tree does what is low give way to the wind.</summary>
    const float LOW_BENDS = 20;

    public Mesh? Mesh { get; private set; }
    public Material?[] Materials { get; private set; } = [];
    public float Height { get; private set; }
    public float Radius { get; private set; }

    public bool IsTree { get; } = says.Text("kind", "") == "tree";
    public bool IsRock { get; } = says.Text("kind", "") == "rock";

    /// <summary>The first question begins the reading, on another thread.</summary>
    public bool IsRead => SmdModelLoader.IsRead(path);

    public bool IsUsable => Mesh is not null && Height > 0;

    public void Build(float wind)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        if (SmdModelLoader.Load(path, root) is not { } model)
            return;
        var source = model.GetBelow<SkinnedRenderer>()!;
        Mesh = Upright(source.Mesh!);
        Height = Mesh.Bounds.Max.Y;
        Radius = MathF.Max(Mesh.Bounds.Size.X, Mesh.Bounds.Size.Z) / 2;
        float bends = says.Number("wind", 0) * wind * (IsTree ? 1 : LOW_BENDS);
        Materials = source.Materials;
        foreach (ref var material in Materials.AsSpan())
        {
            if (material is null)
                continue;
            material = new(material);
            // Only leaves have holes.
            material.Set("_Sways", bends > 0 && material.Values.GetFloat("_AlphaTest") > 0.5f ? 1 : 0);
            material.Set("_Bends", bends);
            material.Set("_LitClass", 1);
        }
        model.DestroyNow();
    }

    public void Destroy()
    {
        Mesh?.Destroy();
        foreach (var material in Materials)
            material?.Destroy();
    }

    /// <summary>Files have their height in z. Exchanging two axes mirrors, so the corners change their order.</summary>
    static Mesh Upright(Mesh source)
    {
        var mesh = new Mesh
        {
            Name = source.Name + "_Upright",
            Vertices = Array.ConvertAll(source.Vertices, Turned),
            Normals = Array.ConvertAll(source.Normals, Turned),
            Uv = source.Uv,
            SubMeshCount = source.SubMeshCount,
        };
        for (int part = 0; part < source.SubMeshCount; part++)
        {
            int[] corners = [.. source.GetTriangles(part)];
            for (int i = 0; i + 2 < corners.Length; i += 3)
                (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
            mesh.SetTriangles(corners, part);
        }
        mesh.RecalculateBounds();
        return mesh;

        static Vector3 Turned(Vector3 v) => new(v.X, v.Z, v.Y);
    }
}
