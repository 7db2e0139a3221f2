using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane.Practice;

/// <summary>What the operator of the practice world tells every client, from "settings.json": all that the game can show is on.</summary>
public static class PracticeSettings
{
    public static JsonObject Read()
    {
        using var file = typeof(PracticeSettings).Assembly.GetManifestResourceStream("settings.json")!;
        var settings = JsonNode.Parse(file, documentOptions: new() { CommentHandling = JsonCommentHandling.Skip })!.AsObject();
        Spread(settings["gfx"]!["hd"]!["byMap"]!.AsObject());
        return settings;
    }

    /// <summary>Castles have many numbers and one look: "11 12 13" stands for three maps.</summary>
    static void Spread(JsonObject maps)
    {
        foreach (var (numbers, look) in maps.Where(entry => entry.Key.Contains(' ')).ToArray())
        {
            maps.Remove(numbers);
            foreach (string number in numbers.Split(' '))
                maps[number] = look!.DeepClone();
        }
    }

    /// <summary>Lays the values of one document over another's, member by member.</summary>
    public static void Lay(JsonObject upper, JsonObject lower)
    {
        foreach (var (key, value) in upper)
        {
            if (value is JsonObject members && lower[key] is JsonObject below)
                Lay(members, below);
            else
                lower[key] = value?.DeepClone();
        }
    }
}
