using System.Text;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>An asset tree with one map, number 0: flat, 15 high, with a wall at x = 20 that has a gap at y = 40.</summary>
sealed class SmallMap : IDisposable
{
    /// <summary>A triangle on one bone, with a texture of its own.</summary>
    public const string MODEL = "nodes\n0 \"base\" -1\nend\nskeleton\ntime 0\n0 0 0 0 0 0 0\nend\ntriangles\n{0}\n0 0 0 0 0 0 1 0 0\n0 9 0 0 0 0 1 1 0\n0 0 0 9 0 0 1 0 1\nend\n";

    public string Root => root;

    readonly string root = Directory.CreateTempSubdirectory("orvane").FullName;

    public SmallMap()
    {
        ClientConfig.Reset();
        Preferences.Set("zk.assets", root);
        string world = Path.Combine(root, "World1");
        Directory.CreateDirectory(world);
        File.WriteAllBytes(Path.Combine(world, "TerrainHeight.bmp"), [.. new byte[100], .. Enumerable.Repeat((byte)10, 65536)]);
        File.WriteAllBytes(Path.Combine(world, "EncTerrain1.pam"), [0, 0, .. new byte[65536], .. Enumerable.Repeat((byte)255, 65536), .. new byte[65536]]);
        var tiles = new byte[4 + 65536];
        for (int y = 0; y < 256; y++)
            tiles[4 + 20 + 256 * y] = (byte)(y == 40 ? 0 : 4);
        tiles[4 + 30 + 256 * 30] = 8;
        File.WriteAllBytes(Path.Combine(world, "EncTerrain1.tta"), tiles);
    }

    /// <summary>Gives another map the same ground, by the number of its folder.</summary>
    public void Copy(int folder)
    {
        foreach (string file in Directory.GetFiles(Path.Combine(root, "World1")))
            Write($"World{folder}/{Path.GetFileName(file).Replace("Terrain1.", $"Terrain{folder}.")}", File.ReadAllBytes(file));
    }

    /// <summary>Adds a model, by its path in the tree, with a triangle for each texture. Gives its full path.</summary>
    public string Add(string model, params string[] textures)
    {
        int from = MODEL.IndexOf("{0}", StringComparison.Ordinal), to = MODEL.LastIndexOf("end", StringComparison.Ordinal);
        var triangles = (textures is [] ? ["piel.tga"] : textures).Select(texture => string.Format(MODEL[from..to], texture));
        return Write(model, Encoding.UTF8.GetBytes(MODEL[..from] + string.Concat(triangles) + MODEL[to..]));
    }

    public string Write(string file, byte[] content)
    {
        string path = Path.Combine(root, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
        AssetPaths.Forget();
        return path;
    }

    public void Dispose()
    {
        Preferences.Reset();
        Directory.Delete(root, recursive: true);
    }
}
