/*
 * Turns a map and a tile number into a picture and then into a finished ground material.
 * TerrainMaterial asks TileFile for the file, its folder and two flags, loads the texture, and
 * sets the shader's values and blending from them, with SeamOf supplying the edge width. ShowTiles
 * calls it once per tile number, with overlay false for the lower mesh and true for the one
 * blended over it. Each call makes a new material.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class MapLoader
{
    /// <summary>
    /// The position of TileWater01 in TileTextures. TellShore looks for the same number in the
    /// lower layer, so list and constant must move together.
    /// </summary>
    public const int WaterIndex = 5;

    /// <summary>
    /// The index is the tile number, 0 to 13. Higher numbers never get here, because TileFile
    /// answers them first.
    /// </summary>
    static readonly string[] TileTextures =
    [
        "TileGrass01", "TileGrass02", "TileGround01", "TileGround02", "TileGround03", "TileWater01", "TileWood01",
        "TileRock01", "TileRock02", "TileRock03", "TileRock04", "TileRock05", "TileRock06", "TileRock07",
    ];

    /// <summary>The picture of a tile number on a map, and whether it has holes or flows.</summary>
    public static (string File, string Folder, bool Alpha, bool Water) TileFile(int map, int tile)
    {
        string world = WorldDir(map);
        // The first matching arm wins, so exceptions for single maps stand before the general
        // rules. Tile 14 gives ExtTile01.jpg on any map; tile 10 gives AlphaTile01.tga on map 70,
        // but TileRock04.jpg on map 1.
        return (map, tile) switch
        {
            (51, 2) => ("AlphaTileGround01.tga", world, true, false),
            (39, 3) => ("AlphaTileGround02.tga", world, true, false),
            (>= 45 and <= 50, 4) => ("AlphaTileGround03.tga", world, true, false),
            (>= 69 and <= 74 or 77 or 78, 10) => ("AlphaTile01.tga", world, true, false),
            (63 or 66, 11) => ("song_lava1.jpg", Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Object64"), false, true),
            (80 or 81, 12) => ("AlphaTile01.tga", world, true, false),
            (_, >= 14) => ($"ExtTile{tile - 13:00}.jpg", world, false, false),
            (MapNumbers.TOWN, 0 or 3 or 7) when ChristmasTown.IsOn => ("TileGrass01.jpg", WorldDir(MapNumbers.WINTER), false, false),
            (MapNumbers.TOWN, 1 or 2 or 8) when ChristmasTown.IsOn => ("TileGrass02.jpg", WorldDir(MapNumbers.WINTER), false, false),
            _ => (TileTextures[tile] + ".jpg", world, false, tile == WaterIndex),
        };
    }

    /// <summary>The play of light on shallow water, to be laid over the ground once more.</summary>
    public static Material RodedaCausticMaterial() => TerrainMaterial(7, WaterIndex, overlay: true);

    /// <summary>A new material for a tile; overlays are blended by the ground's vertex alpha.</summary>
    public static Material TerrainMaterial(int map, int tile, bool overlay)
    {
        var (file, folder, alpha, water) = TileFile(map, tile);
        // Only file and folder are replaced here. The alpha and water flags stay those of the tile
        // that was asked for.
        if (AssetPaths.Find(Path.Combine(folder, file)) is null)
        {
            Log.Warning($"[Mapa] {map}: falta {file} en {folder}; casilla {tile} con TileGrass01 del mismo mundo.");
            (file, folder) = ("TileGrass01.jpg", WorldDir(map));
        }
        var (texture, _) = RynTextures.LoadTexture(file, CharacterModelFactory.ConvertedAssetsRoot, folder);
        if (Shader.Find("RynMobile/Terrain") is not { } shader)
            return RynTextures.Create(texture, RynTextures.Blending.Opaque);

        // Taken after the replacement above, so the "_r3" picture and the seam are looked up for
        // the picture really used.
        string name = Path.GetFileNameWithoutExtension(file);
        var material = new Material(shader) { Name = name, MainTexture = texture };
        FineTextures.OfGround(texture, overlay);
        material.Set("_ReliefTex", FineTextures.ReliefOf(texture));
        bool isAnew = Section.N2("r3").IsOn && AssetPaths.Find(folder, name + "_r3.jpg") is not null;
        material.Set("_Anew", isAnew ? 1 : 0);
        material.Set("_Seam", SeamOf(name, isAnew));
        // The first component tells the layers apart: 0 to 0.156 below, 0.3 to 0.664 for overlays.
        material.Set("_DbgColor", overlay ? new Vector4(tile % 14 * 0.028f + 0.3f, 0.9f, 1, 0) : new Vector4(tile % 14 * 0.012f, 1, tile % 3 * 0.2f + 0.55f, 0));
        if (Section.Hd("smooth", isOn: false).Part("pixel").Numbers("snowTiles", 0, 1).Contains(tile))
            material.Set("_IsSnow", 1);
        if (water)
            material.Set("_Water", 1);
        if (alpha)
            material.Set("_Cutoff", 0.25f);
        // The caustic adds its colour to what is already drawn instead of covering it. It takes
        // back the _Water set above for tile 5, and its queue, 2011, puts it after the ordinary
        // overlays at 2010.
        if (overlay && (map, tile) == (7, WaterIndex))
        {
            material.Set("_Caustic", 1);
            material.Set("_Water", 0);
            material.Set(Material.SOURCE_BLEND, Blend.ONE);
            material.Set(Material.TARGET_BLEND, Blend.ONE);
            material.Set(Material.WRITES_DEPTH, 0);
            material.Queue = 2011;
            RodedaWater.Register(material);
        }
        else if (overlay)
        {
            // The upper mesh has the same vertices as the lower one. Its vertex alpha is the
            // opacity from LightGround, so the lower texture shows through by the rest.
            material.Set("_Blend", 1);
            material.Set(Material.SOURCE_BLEND, Blend.SOURCE_ALPHA);
            material.Set(Material.TARGET_BLEND, Blend.ONE_MINUS_SOURCE_ALPHA);
            material.Set(Material.WRITES_DEPTH, 0);
            material.Queue = 2010;
        }
        return material;
    }

    /// <summary>How much of a picture's edges has to be hidden: some grounds don't close. One that was painted anew needs the large patches with it.</summary>
    static float SeamOf(string name, bool isAnew)
    {
        var seams = Section.N2("seams");
        if (!seams.IsOn || !seams.Texts("tiles", "TileGround03", "TileRock02").Contains(name, StringComparer.OrdinalIgnoreCase))
            return 0;
        // A listed picture normally gets the configured width. If it was painted anew, it gets
        // that only while "macro" is on with a strength above 0.001, and otherwise 0.
        var patches = Section.N2("macro");
        return isAnew && !(patches.IsOn && patches.Number("strength", 1, 0, 1) > 0.001f) ? 0 : seams.Number("width", 0.06f, 0, 0.4f);
    }
}
