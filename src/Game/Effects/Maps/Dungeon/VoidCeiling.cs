/*
 * Hangs a ceiling over the holes of a dungeon map and tells its shader where the hero is. Enter
 * needs the tiles, the shader and the picture, and leaves the map without a ceiling if one is
 * missing. CeilingShape builds the meshes, which Hang then turns into objects under Home with one
 * shared material. Draw passes the hero's place on again and again, because the opening has to
 * follow.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A ceiling of rock over what has no ground, so that nobody looks into nothing. It opens before the hero.</summary>
sealed class VoidCeiling : DungeonDressing
{
    const float CHEST = 90;

    static readonly ValueId cutOpen = "_CutOpen";

    /// <summary>
    /// The dressing of the dungeon must be on as a whole before its voidCap part is even asked for.
    /// </summary>
    protected override Section Wish => base.Wish.IsOn ? Section.On("dungeon", "voidCap") : Section.None;

    protected override void Enter()
    {
        if (DungeonTiles.Here is not { } tiles || Shader.Find("RynMobile/Ceiling") is not { } shader || Picture(Settings.Text("texture", "Object2/deep_wall12.jpg")) is not { } picture)
            return;
        float light = Settings.Number("light", 0.55f);
        var material = new Material(shader) { Name = "TechoVacio", MainTexture = picture };
        material.Set(Material.COLOR, new Color(light, light, light));

        Prepare(new CeilingShape(tiles, Settings).Build, meshes => Hang(meshes, material));
    }

    void Hang(List<Mesh> meshes, Material material)
    {
        foreach (var mesh in meshes)
        {
            var renderer = new SceneObject(mesh.Name, Home).Add<MeshRenderer>();
            (renderer.Mesh, renderer.Material, renderer.CastsShadows) = (mesh, material, false);
        }
        // Each face has four vertices of its own, hence the division.
        Log.Info($"[Mazmorra] techo sobre el vacío mapa {MapLoader.LoadedMap}: {meshes.Sum(mesh => mesh.Vertices.Length / 4)} caras, altura +{Settings.Number("height", CeilingShape.HEIGHT):0}");
    }

    public override void Draw()
    {
        var hero = View.Focus + (0, 0, CHEST);
        Tell(cutOpen, new Vector4(hero.ToEngine(), 340));
    }
}
