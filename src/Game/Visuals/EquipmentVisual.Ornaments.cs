/*
 * Adds ornaments to armour pieces whose level is above 14. Refresh calls AddOrnaments15 after it
 * has destroyed the former equipment; the method walks the table and hangs one object on a bone
 * for each row whose piece is worn and high enough. Orn15Mesh loads and bakes each file once into
 * a static cache, which lasts until Reset or until the mesh is destroyed.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Armour of the highest level grows horns and spikes.
partial class EquipmentVisual
{
    /// <summary>
    /// Pieces at this level still get nothing; 15 is the first that does.
    /// </summary>
    const int HIGHEST = 14;

    // By the slot of the piece: helm is 2, boots are 6.
    static readonly (int Slot, string File, string Bone, Vector3 Position, Vector3 Degrees)[] Orn15Table =
    [
        (2, "class15_head", "Bip01 Head", new(28, 20, 0), new(180, -90, 0)),
        (3, "class15_bodyleft", "Bip01 L UpperArm", new(5, -20, 0), new(0, -90, 0)),
        (3, "class15_bodyright", "Bip01 R UpperArm", new(5, -20, 0), new(0, -90, 0)),
        (4, "class15_pantleft", "Bip01 L Thigh", new(25, 5, -5), new(0, 90, 180)),
        (4, "class15_pantright", "Bip01 R Thigh", new(25, 5, 5), new(0, 90, 180)),
        (5, "class15_armleft", "Bip01 L Forearm", new(30, 0, 20), new(0, -90, 0)),
        (5, "class15_armright", "Bip01 R Forearm", new(30, 0, -20), new(0, -90, 0)),
        (6, "class15_bootleft", "Bip01 L Calf", new(20, 15, -10), new(0, 90, 180)),
        (6, "class15_bootright", "Bip01 R Calf", new(20, 15, 10), new(0, 90, 180)),
    ];

    static readonly Dictionary<string, Mesh> orn15Mesh = [];

    /// <summary>The ornaments that are on the body now.</summary>
    public List<SceneObject> Orn15 { get; } = [];

    public static void Reset() => orn15Mesh.Clear();

    void AddOrnaments15()
    {
        // Emptied before the checks below, so that the list does not keep destroyed ornaments when
        // they are switched off.
        Orn15.Clear();
        if (!Ornaments15.IsOn("ornaments") || MapAttributes.InChaosCastle)
            return;
        // In the order of slots 2 to 6, so that slot - 2 is the index: boots, slot 6, are at 4. A
        // negative entry means nothing is worn.
        int[] worn = [Appearance.Helm, Appearance.Armor, Appearance.Pants, Appearance.Gloves, Appearance.Boots];
        Material?[]? materials = null;
        foreach (var (slot, file, boneName, position, degrees) in Orn15Table)
        {
            // The cheap checks come first, so a file is loaded only for a piece that qualifies.
            if (worn[slot - 2] < 0 || Appearance.ItemLevel(slot) <= HIGHEST || Orn15Mesh(file) is not { } mesh || FindBone(Owner, boneName) is not { } bone)
                continue;
            materials ??= OrnamentMaterials.Get();
            if (materials is null)
                return;
            var ornament = new SceneObject("Equip_Orn15_" + file, bone) { Layer = Owner.Layer };
            (ornament.LocalPosition, ornament.LocalRotation) = (position, RynQ(degrees.X, degrees.Y, degrees.Z));
            var renderer = ornament.Add<MeshRenderer>();
            (renderer.Mesh, renderer.Materials) = (mesh, materials);
            renderer.CastsShadows = false;
            // Being in this list is what gets the ornament destroyed at the next Refresh.
            attached.Add(ornament);
            Orn15.Add(ornament);
        }
    }

    /// <summary>An ornament as one plain mesh that all characters share; null when its file is missing.</summary>
    static Mesh? Orn15Mesh(string file)
    {
        if (orn15Mesh.TryGetValue(file, out var known) && known.Alive())
            return known;
        string path = Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Item", file + ".smd");
        var model = AssetPaths.Find(path) is null ? null : SmdModelLoader.Load(path, CharacterModelFactory.ConvertedAssetsRoot);
        if (model?.GetBelow<SkinnedRenderer>(includeInactive: true) is not { Mesh: not null } renderer)
        {
            model?.DestroyNow();
            // The failure is not remembered, so the next call tries the file again and warns
            // again.
            Log.Warning("[Item15] sin malla para " + file);
            return null;
        }

        var mesh = Baked(renderer, model, Matrix4x4.Identity, file + "_15");
        // The triangles of all submeshes must be gathered before the count is cut to 1, and are
        // then written back as a single submesh.
        int[] corners = [.. Enumerable.Range(0, mesh.SubMeshCount).SelectMany(mesh.GetTriangles)];
        mesh.SubMeshCount = 1;
        mesh.SetTriangles(corners);
        model.DestroyNow();
        return orn15Mesh[file] = mesh;
    }
}
