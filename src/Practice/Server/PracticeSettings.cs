using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvane.Practice;

/// <summary>What the operator of the practice world tells every client, from "settings.json": all that the game can show is on.</summary>
public static class PracticeSettings
{
    public static JsonObject Read()
    {
        using var file = typeof(PracticeSettings).Assembly.GetManifestResourceStream("settings.json")!;
        return JsonNode.Parse(file, documentOptions: new() { CommentHandling = JsonCommentHandling.Skip })!.AsObject();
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
