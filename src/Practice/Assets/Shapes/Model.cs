using System.Numerics;

namespace Orvane.Practice;

/// <summary>A corner of a triangle in the space of the model. Texture coordinates begin at the bottom left.</summary>
readonly record struct Corner(int Bone, Vector3 Place, Vector3 Normal, Vector2 Uv);

/// <summary>Triangles by texture. Seen from the front, their corners run anticlockwise.</summary>
sealed class Model(Skeleton skeleton)
{
    readonly List<(string Texture, List<Corner> Corners)> meshes = [];

    public Skeleton Skeleton => skeleton;

    /// <summary>In the order in which the textures were first named.</summary>
    public IReadOnlyList<(string Texture, List<Corner> Corners)> Meshes => meshes;

    public List<Corner> Mesh(string texture)
    {
        var found = meshes.Find(mesh => mesh.Texture == texture).Corners;
        if (found == null)
            meshes.Add((texture, found = []));
        return found;
    }

    /// <summary>Gives a texture another place in the order, by which the game picks what glows.</summary>
    public void MoveMesh(string texture, int place)
    {
        var mesh = meshes.Find(one => one.Texture == texture);
        meshes.Remove(mesh);
        meshes.Insert(place, mesh);
    }
}
