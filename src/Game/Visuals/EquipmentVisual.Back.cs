/*
 * Hangs items on the back bone and turns most left-hand ones into plain meshes. AttachBack picks a
 * placement by item range; right-hand items and shields take it as their local transform. Other
 * left-hand items pass through BakeMatrix, OnBackMesh and Baked, which write the placement into
 * the vertices themselves. The results are cached by source mesh and shared between carriers.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class EquipmentVisual
{
    sealed record BackMesh(Matrix4x4 Matrix, Mesh Mesh);

    // By the weapon's own mesh, and gone with it.
    static readonly ConditionalWeakTable<Mesh, BackMesh> backMeshes = [];

    /// <summary>Hangs an item on the back. Left-hand weapons lie across the right one.</summary>
    SceneObject? AttachBack(int item, bool isRightHand, int blendMesh)
    {
        var (position, rotation) = item switch
        {
            >= ItemModelTable.MODEL_CROSSBOW and <= 2062 => (new Vector3(-10, 8, 40), RynQ(0, 20, 180)),
            >= ItemModelTable.MODEL_BOW and < ItemModelTable.MODEL_STAFF => (new Vector3(-10, 5, 10), RynQ(70, 0, 90)),
            >= ItemModelTable.MODEL_SHIELD and < ItemModelTable.MODEL_HELM => (new Vector3(-10, 0, 0), RynQ(70, 0, 90)),
            _ => (new Vector3(-20, 5, 40), RynQ(70, 0, 90)),
        };
        if (isRightHand)
            return Attach(item, BACK, position, rotation, "Equip_Back0", blendMesh);
        if (item is >= ItemModelTable.MODEL_SHIELD and < ItemModelTable.MODEL_HELM)
            return Attach(item, BACK, position, rotation, "Equip_Back1", blendMesh);

        // Attached at zero and unturned, so that the model's space equals the bone's and the
        // matrix alone places the vertices.
        var weapon = Attach(item, BACK, Vector3.Zero, Quaternion.Identity, "Equip_Back1", blendMesh);
        // The left factor acts first: a vertex is turned and moved by the crossing offset, then by
        // the placement of its item.
        if (weapon is not null)
            BakeMatrix(weapon, Placed(new(0, 10, -30), RynQ(145, 0, 275)) * Placed(position, rotation));
        return weapon;

        static Matrix4x4 Placed(Vector3 position, Quaternion rotation) => Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position);
    }

    /// <summary>Turns the model into plain meshes that stand where the matrix puts them.</summary>
    static void BakeMatrix(SceneObject model, Matrix4x4 matrix)
    {
        var renderers = new List<SkinnedRenderer>();
        model.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            var still = new SceneObject(renderer.Name + "_Static", model) { Layer = model.Layer };
            var drawn = still.Add<MeshRenderer>();
            drawn.Mesh = OnBackMesh(renderer, model, matrix);
            drawn.Materials = renderer.Materials;
            // Must follow the bake, which still reads this renderer's mesh and world matrix.
            renderer.Owner.DestroyNow();
        }
    }

    /// <summary>All who carry the same weapon share its mesh, so that they are drawn together.</summary>
    static Mesh? OnBackMesh(SkinnedRenderer renderer, SceneObject model, Matrix4x4 matrix)
    {
        if (renderer.Mesh is not { } source)
            return null;
        // Bakes anew when the mesh is unknown, the matrix differs or the baked mesh was destroyed.
        // Otherwise the pose of the earlier bake serves later carriers too.
        if (!backMeshes.TryGetValue(source, out var known) || known.Matrix != matrix || !known.Mesh.Alive())
            backMeshes.AddOrUpdate(source, known = new(matrix, Baked(renderer, model, matrix, source.Name + "_espalda")));
        return known.Mesh;
    }

    /// <summary>A plain mesh of the current pose, in the space of an object above and moved within it.</summary>
    static Mesh Baked(SkinnedRenderer renderer, SceneObject above, Matrix4x4 moved, string name)
    {
        var mesh = new Mesh { Name = name };
        renderer.BakeInto(mesh);
        Matrix4x4.Invert(above.WorldMatrix, out var toLocal);
        // Goes from the renderer's space to the world, into the space of the object above, then
        // through the extra move. The place of the carrier in the world cancels out, which is why
        // the mesh can be shared.
        var way = renderer.Owner.WorldMatrix * toLocal * moved;
        Matrix4x4.Invert(way, out var inverse);
        // The inverse transpose keeps normals upright on their surface even under uneven scaling.
        var turn = Matrix4x4.Transpose(inverse);
        mesh.Vertices = Array.ConvertAll(mesh.Vertices, vertex => Vector3.Transform(vertex, way));
        mesh.Normals = Array.ConvertAll(mesh.Normals, normal => Vector3.TransformNormal(normal, turn).Normalised());
        // A negative determinant means mirroring, which turns triangles inside out. Swapping two
        // corners, (0, 1, 2) to (0, 2, 1), restores their facing.
        for (int i = 0; i < mesh.SubMeshCount && way.GetDeterminant() < 0; i++)
        {
            int[] corners = mesh.GetTriangles(i);
            for (int corner = 0; corner + 2 < corners.Length; corner += 3)
                (corners[corner + 1], corners[corner + 2]) = (corners[corner + 2], corners[corner + 1]);
            mesh.SetTriangles(corners, i);
        }
        mesh.RecalculateBounds();
        return mesh;
    }
}
