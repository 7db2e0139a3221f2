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

    /// <summary>A copy of another size, with its joints.</summary>
    public Model Scale(float size)
    {
        var scaled = new Skeleton();
        foreach (var bone in skeleton.Bones)
            scaled.Add(bone.Name, bone.Parent < 0 ? null : skeleton.Bones[bone.Parent].Name, bone.Joint * size, bone.Axes);
        var model = new Model(scaled);
        foreach (var (texture, corners) in meshes)
            model.Mesh(texture).AddRange(corners.Select(corner => corner with { Place = corner.Place * size }));
        return model;
    }

    /// <summary>A copy in which these bones have these numbers. Bones without a purpose fill the gaps.</summary>
    public Model Renumber(params ReadOnlySpan<(string Bone, int Number)> wanted)
    {
        var order = skeleton.Bones.Select(bone => bone.Name).ToList();
        foreach (var (bone, _) in wanted)
            order.Remove(bone);
        var numbers = wanted.ToArray().OrderBy(one => one.Number).ToArray();
        foreach (var (bone, number) in numbers)
        {
            while (order.Count < number)
                order.Add($"hueso {order.Count}");
            order.Insert(number, bone);
        }

        var copy = new Skeleton();
        foreach (string name in order)
        {
            var bone = skeleton.Bones.FirstOrDefault(one => one.Name == name);
            if (bone.Name == null)
                copy.Add(name, order[0], skeleton.Bones[0].Joint);
            else
                copy.Add(name, bone.Parent < 0 ? null : skeleton.Bones[bone.Parent].Name, bone.Joint, bone.Axes);
        }
        var model = new Model(copy);
        foreach (var (texture, corners) in meshes)
            model.Mesh(texture).AddRange(corners.Select(corner => corner with { Bone = copy[skeleton.Bones[corner.Bone].Name] }));
        return model;
    }

    /// <summary>A copy in which everything wears one texture, but for what keeps its own.</summary>
    public Model Repaint(string texture, string except)
    {
        var model = new Model(skeleton);
        foreach (var (own, corners) in meshes)
            model.Mesh(own == except ? own : texture).AddRange(corners);
        return model;
    }

    /// <summary>Forgets textures that nothing wears.</summary>
    public void DropEmpty() => meshes.RemoveAll(mesh => mesh.Corners.Count == 0);

    /// <summary>Gives a texture another place in the order, by which the game picks what glows.</summary>
    public void MoveMesh(string texture, int place)
    {
        var mesh = meshes.Find(one => one.Texture == texture);
        meshes.Remove(mesh);
        meshes.Insert(place, mesh);
    }
}
