namespace Orvane.Practice;

/// <summary>Models of what stands on maps, by the names that the first map's files have. Other maps number theirs.</summary>
static partial class Scenery
{
    static readonly Dictionary<string, Action<Sculptor>> shapes = new(
    [
        .. Plants(), .. Stones(), .. Buildings(), .. Furnishings(), .. Market(), .. Lights(), .. Seasons(),
        .. Wood(), .. Waterworks(), .. MillWood(), .. Desert(), .. Heights(), .. Machines(),
        .. Dungeon(), .. Winter(), .. Sea(), .. DrownedCity(), .. Fortress(),
    ]);

    /// <summary>The game draws one mesh of some models as light, by its place in the file.</summary>
    static readonly Dictionary<string, int> lights = new()
    {
        ["House03"] = 4, ["House05"] = 2, ["HouseWall02"] = 4, ["Carriage01"] = 2, ["StreetLight01"] = 1,
    };

    /// <summary>What follows a "#" only tells apart models that look alike.</summary>
    public static Model Build(string name)
    {
        name = name.Split('#')[0];
        var sculptor = Build(shapes[name]);
        if (lights.TryGetValue(name, out int place))
            sculptor.Model.MoveMesh(GLOW, place);
        return sculptor.Model;
    }

    static Sculptor Build(Action<Sculptor> shape)
    {
        var skeleton = new Skeleton();
        skeleton.Add("base", null, default);
        var sculptor = new Sculptor(new(skeleton));
        shape(sculptor);
        return sculptor;
    }

    /// <summary>The pictures that all maps share, and the models that no map places but the game itself. Each map writes its own.</summary>
    public static void Make(AssetFolder assets, int seed)
    {
        foreach (var (name, _) in Seasons())
            assets.Write($"Object1/{name}.smd", ModelFile.Model(Build(name)));
        Textures(assets, seed);
        WoodTextures(assets, seed);
        WaterworksTextures(assets, seed);
        MachineTextures(assets, seed);
    }

    static KeyValuePair<string, Action<Sculptor>> Shape(string name, Action<Sculptor> build) => new(name, build);
}
