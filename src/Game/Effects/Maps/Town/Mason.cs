using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Puts buildings together from boxes and round skins, one mesh for each picture. Places are in tiles, heights in tiles above its foot.</summary>
sealed class Mason(float foot)
{
    const float TILE = 100;

    sealed record Part(Texture? Picture, List<Vector3> Places, List<Vector2> Uv);

    readonly List<Part> parts = [];

    /// <summary>Four corners, anticlockwise as seen from the front, and where they lie on the picture.</summary>
    public void Quad(Texture? picture, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector2 ua, Vector2 ub, Vector2 uc, Vector2 ud)
    {
        var part = parts.Find(one => one.Picture == picture);
        if (part is null)
            parts.Add(part = new(picture, [], []));
        part.Places.AddRange([InWorld(a), InWorld(b), InWorld(c), InWorld(d)]);
        part.Uv.AddRange([ua, ub, uc, ud]);

        Vector3 InWorld(Vector3 place) => new(place.X * TILE, foot + place.Z * TILE, place.Y * TILE);
    }

    /// <summary>
    /// Some faces of a box: "t" is the top, the others are named for where they look. The picture repeats so many times in a tile,
    /// on upright faces from the box's foot on.
    /// </summary>
    public void Box(Vector3 from, Vector3 to, string faces, Func<char, Texture?> picture, float across = 1, float up = 1)
    {
        float low = 0, high = (to.Z - from.Z) * up;
        foreach (char face in faces)
        {
            var (a, b) = face switch
            {
                'n' => (new Vector2(to.X, to.Y), new Vector2(from.X, to.Y)),
                's' => (new(from.X, from.Y), new(to.X, from.Y)),
                'e' => (new(to.X, from.Y), new(to.X, to.Y)),
                _ => (new(from.X, to.Y), new(from.X, from.Y)),
            };
            if (face == 't')
            {
                Quad(picture(face), new(from.X, from.Y, to.Z), new(to.X, from.Y, to.Z), to, new(from.X, to.Y, to.Z),
                    new Vector2(from.X, from.Y) * across, new Vector2(to.X, from.Y) * across, new Vector2(to.X, to.Y) * across, new Vector2(from.X, to.Y) * across);
                continue;
            }
            float left = (face is 'n' or 's' ? a.X : a.Y) * across, right = (face is 'n' or 's' ? b.X : b.Y) * across;
            Quad(picture(face), new(a, from.Z), new(b, from.Z), new(b, to.Z), new(a, to.Z), new(left, low), new(right, low), new(right, high), new(left, high));
        }
    }

    /// <summary>A round skin: the place for each share of the way around it and along it, both from 0 to 1.</summary>
    public void Skin(Texture? picture, int sides, int pieces, Func<float, float, Vector3> place, float length = 1)
    {
        for (int piece = 0; piece < pieces; piece++)
        {
            float low = (float)piece / pieces, high = (piece + 1f) / pieces;
            for (int side = 0; side < sides; side++)
            {
                float left = (float)side / sides, right = (side + 1f) / sides;
                Quad(picture, place(left, low), place(right, low), place(right, high), place(left, high),
                    new(left, low * length), new(right, low * length), new(right, high * length), new(left, high * length));
            }
        }
    }

    /// <summary>Hangs all meshes below an object, and counts their triangles.</summary>
    public int Finish(SceneObject parent)
    {
        int triangles = 0;
        foreach (var part in parts)
        {
            var indices = new int[part.Places.Count / 4 * 6];
            for (int quad = 0; quad < indices.Length / 6; quad++)
            {
                // The engine swaps two axes, and with them left and right.
                int first = quad * 4;
                ((ReadOnlySpan<int>)[first, first + 2, first + 1, first, first + 3, first + 2]).CopyTo(indices.AsSpan(quad * 6));
            }
            var mesh = new Mesh { Name = "ring_" + part.Picture?.Name, Vertices = [.. part.Places], Uv = [.. part.Uv] };
            mesh.SetTriangles(indices);
            mesh.RecalculateNormals();
            mesh.RecalculateBounds();

            var material = RynTextures.Create(part.Picture, RynTextures.Blending.Opaque);
            material.Set(Material.CULL, 0);
            var renderer = new SceneObject(mesh.Name, parent).Add<MeshRenderer>();
            (renderer.Mesh, renderer.Material, renderer.CastsShadows) = (mesh, material, false);
            triangles += indices.Length / 3;
        }
        return triangles;
    }
}
