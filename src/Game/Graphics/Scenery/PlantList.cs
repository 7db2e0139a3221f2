using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>What stands for a type of objects: one plant for each, or a group of so many.</summary>
sealed record PlantChoice(PlantModel[] Models, (int Least, int Most)? Count, float? Height, float Size, Color Tint, float Extra)
{
    public bool IsGroup => Count is { Most: > 1 };
}

/// <summary>A folder of plants, with the list that says which objects they replace. The configuration goes before it.</summary>
sealed class PlantList
{
    const int MOST_IN_GROUP = 40;

    readonly Dictionary<string, PlantModel> models = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<int, PlantChoice?> choices = [];
    readonly Queue<PlantModel> unbuilt = [];
    readonly Section settings, types;
    readonly string name;
    readonly int listed;

    /// <summary>Throws a FormatException for a damaged list.</summary>
    public PlantList(string path, Section settings)
    {
        this.settings = settings;
        var list = Section.Read(File.ReadAllText(path));
        types = list.Part("types");
        string folder = Path.GetDirectoryName(path)!;
        name = Path.GetFileName(folder);
        foreach (string model in list.Part("models").Keys)
        {
            listed++;
            if (AssetPaths.Find(folder, model + ".smd") is { } file)
                models[model] = new(file, list.Part("models").Part(model));
        }
        foreach (var model in models.Values)
            unbuilt.Enqueue(model);
    }

    /// <summary>Other threads read all models side by side; one is built in each frame. True when all are there.</summary>
    public bool Prepare()
    {
        bool isRead = true;
        foreach (var model in unbuilt)
            isRead &= model.IsRead;
        if (isRead && unbuilt.TryDequeue(out var next))
            next.Build(settings.Number("wind", 1, 0, 5));
        if (unbuilt.Count > 0)
            return false;
        Log.Info($"[N3] bundle {name} cargado: {models.Values.Count(static model => model.IsUsable)}/{listed} modelos");
        return true;
    }

    /// <summary>Null for objects that stay as they are.</summary>
    public PlantChoice? For(int type)
    {
        if (!choices.TryGetValue(type, out var choice))
            choices.Add(type, choice = Choose(type));
        return choice;
    }

    public PlantModel[] Find(string[] names) =>
        [.. names.Select(name => models.GetValueOrDefault(name)).OfType<PlantModel>().Where(model => model.IsUsable)];

    public void Destroy()
    {
        foreach (var model in models.Values)
            model.Destroy();
    }

    PlantChoice? Choose(int type)
    {
        string key = type.ToString(CultureInfo.InvariantCulture);
        var usual = types.Part(key);
        bool stays = settings.List("keepRyn") is null ? usual.Is("keep", false) : settings.Numbers("keepRyn").Contains(type);
        if (stays || Find(settings.Part("types").Texts(key, usual.Texts("models"))) is not { Length: > 0 } found)
            return null;
        var count = CountOf(settings.Part("typeCount"), key) ?? CountOf(usual, "count");
        // Its own height is that of a plant in a group; a single one is as high as what it replaces.
        float height = settings.Part("typeHeight").Number(key, count is { Most: > 1 } ? usual.Number("height", float.NaN) : float.NaN);
        return new(found, count, float.IsNaN(height) ? null : Maths.Clamp(height, 1, 5000), settings.Part("typeMult").Number(key, 1, 0.05f, 10),
            settings.Color("tint", Color.White) * settings.Part("typeTint").Color(key, Color.White), settings.Part("extra").Number(key, 0, 0, 1));
    }

    static (int Least, int Most)? CountOf(Section section, string key)
    {
        if (section.List(key) is [double from, double to, ..])
        {
            int least = (int)Math.Clamp(from, 0, MOST_IN_GROUP);
            return (least, (int)Math.Clamp(to, least, MOST_IN_GROUP));
        }
        float number = section.Number(key, float.NaN);
        int count = (int)Maths.Clamp(number, 0, MOST_IN_GROUP);
        return float.IsNaN(number) ? null : (count, count);
    }
}
