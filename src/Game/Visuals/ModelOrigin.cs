using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>Says of a monster or NPC which model it was built from.</summary>
sealed class ModelOrigin : Component
{
    const string MONSTER_PREFIX = "Monster";

    /// <summary>In words, for the log.</summary>
    public string Text { get; set; } = "?";

    /// <summary>The file, for those that come from the monsters' folder.</summary>
    public string MonsterFile { get; set; } = "";

    /// <summary>The number of the monster's sounds; -1 is silent.</summary>
    public int SoundNumber
    {
        get
        {
            if (!Text.StartsWith(MONSTER_PREFIX, StringComparison.Ordinal))
                return -1;
            var rest = Text.AsSpan(MONSTER_PREFIX.Length);
            int end = rest.IndexOfAnyExceptInRange('0', '9');
            return int.TryParse(end < 0 ? rest : rest[..end], NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : -1;
        }
    }

    public static string Of(SceneObject model) => model.Get<ModelOrigin>()?.Text ?? "?";
}

static class ModelOrigins
{
    /// <summary>Notes what the model was built from, and gives the model.</summary>
    public static SceneObject From(this SceneObject model, string text)
    {
        (model.Get<ModelOrigin>() ?? model.Add<ModelOrigin>()).Text = text;
        return model;
    }
}
