using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// Triangles with their vertex data, readable at any time. The front of a triangle A, B, C is the side to which
/// (B - A) x (C - A) points.
/// </summary>
public sealed partial class Mesh : EngineObject
{
    Vector3[] vertices = [];
    Vector3[] normals = [];
    Vector2[] uv = [];
    Vector2[] uv2 = [];
    Vector4[] colors = [];
    int[] boneIndices = [];
    Matrix4x4[] bindPoses = [];
    BoneMix[] boneMixes = [];
    int[][] triangles = [[]];
    Bounds bounds = Bounds.Empty;

    public Vector3[] Vertices { get => vertices; set { vertices = value; Changed(); } }
    public Vector3[] Normals { get => normals; set { normals = value; Changed(); } }
    public Vector2[] Uv { get => uv; set { uv = value; Changed(); } }
    public Vector2[] Uv2 { get => uv2; set { uv2 = value; Changed(); } }
    /// <summary>May exceed 1 or be negative. None means white.</summary>
    public Vector4[] Colors { get => colors; set { colors = value; Changed(); } }

    /// <summary>For each vertex the one entry of the renderer's bone list that moves it.</summary>
    public int[] BoneIndices { get => boneIndices; set { boneIndices = value; Changed(); } }
    /// <summary>For each entry of the bone list: from the model's space to the bone's, in the bind pose.</summary>
    public Matrix4x4[] BindPoses { get => bindPoses; set { bindPoses = value; Changed(); } }

    /// <summary>Further entries behind those of the bind poses, for vertices that lie between bones.</summary>
    public BoneMix[] BoneMixes { get => boneMixes; set { boneMixes = value; Changed(); } }

    /// <summary>Drawn from here on if fewer vertices than the arrays hold are in use; -1 for all.</summary>
    public int VertexCount { get; set; } = -1;

    public Bounds Bounds { get => bounds; set { bounds = value; BoundsVersion++; } }

    /// <summary>How often the arrays are rewritten: dynamic ones every frame.</summary>
    public bool IsDynamic { get; set; }

    public int SubMeshCount
    {
        get => triangles.Length;
        set
        {
            int had = triangles.Length;
            Array.Resize(ref triangles, value);
            for (int i = had; i < value; i++)
                triangles[i] = [];
            Changed();
        }
    }

    internal int Version { get; private set; }
    internal int BoundsVersion { get; private set; }

    public int[] GetTriangles(int subMesh) => triangles[subMesh];

    public void SetTriangles(int[] indices, int subMesh = 0)
    {
        triangles[subMesh] = indices;
        Changed();
    }

    /// <summary>Call it after writing into one of the arrays.</summary>
    public void Changed() => Version++;

    public void RecalculateBounds() => Bounds = Bounds.Of(VertexCount < 0 ? vertices : vertices.AsSpan(0, VertexCount));

    public override void Destroy()
    {
        IsDestroyed = true;
        ReleaseGpu();
    }

    public override void DestroyNow() => Destroy();
}

/// <summary>Up to four entries of a bone list and how much each counts; the weights add up to 1.</summary>
public readonly record struct BoneMix(int A, int B, int C, int D, Vector4 Weights)
{
    public int this[int index] => index switch { 0 => A, 1 => B, 2 => C, _ => D };
}
