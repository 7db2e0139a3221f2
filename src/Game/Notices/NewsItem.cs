namespace Orvane;

/// <summary>One of the operators' news, as the remote configuration has it. What it lacks has its usual value.</summary>
sealed record NewsItem
{
    public sealed record Button(string Text, string Action);

    const int MOST_BUTTONS = 3, MOST = 1_000_000;
    const string CLOSE = "close";

    public required string Id { get; init; }
    public string Title { get; init; } = "";
    public string Body { get; init; } = "";
    /// <summary>The address of a picture, or the name of one that comes with the program.</summary>
    public string Image { get; init; } = "";
    /// <summary>It comes by itself when a hero enters the world; others only through the menu.</summary>
    public bool ShowsOnEntry { get; init; }
    public bool Enabled { get; init; }
    public DateTime Start { get; init; }
    public DateTime End { get; init; }
    /// <summary>After its first showing it is news for so long; 0 for always.</summary>
    public float HoursFromFirstSeen { get; init; }
    /// <summary>0 is no limit, as for the levels.</summary>
    public int MaxShows { get; init; }
    public bool OncePerDay { get; init; }
    public int MinLevel { get; init; }
    public int MaxLevel { get; init; }
    /// <summary>Empty for all.</summary>
    public string[] Classes { get; init; } = [];
    public IReadOnlyDictionary<string, string> Titles { get; init; } = new Dictionary<string, string>();
    public IReadOnlyDictionary<string, string> Bodies { get; init; } = new Dictionary<string, string>();
    public IReadOnlyList<Button> Buttons { get; init; } = [];

    public static List<NewsItem> Read(Section[] items) => [.. items.Select(Read).Where(item => item.Id != "")];

    public string TextFor(string heroClass) => $"<b>{Titles.GetValueOrDefault(heroClass, Title)}</b>\n\n{Bodies.GetValueOrDefault(heroClass, Body)}";

    static NewsItem Read(Section item) => new()
    {
        Id = item.Text("id", ""),
        Title = item.Text("title", ""),
        Body = item.Text("body", ""),
        Image = item.Text("image", ""),
        ShowsOnEntry = item.Text("showWhen", "enter") == "enter",
        Enabled = item.Is("enabled", true),
        Start = item.Date("start", DateTime.MinValue),
        End = item.Date("end", DateTime.MaxValue),
        HoursFromFirstSeen = item.Number("ttlHoursFromFirstSeen", 0, 0, MOST),
        MaxShows = (int)item.Number("maxShows", 0, 0, MOST),
        OncePerDay = item.Number("maxPerDay", 0, 0, MOST) >= 1,
        MinLevel = (int)item.Number("minLevel", 0, 0, MOST),
        MaxLevel = (int)item.Number("maxLevel", 0, 0, MOST),
        Classes = [.. item.Texts("classes").Select(name => name.ToLowerInvariant())],
        Titles = ByClass(item.Part("titleByClass")),
        Bodies = ByClass(item.Part("bodyByClass")),
        Buttons = ReadButtons(item.Parts("buttons")),
    };

    static Dictionary<string, string> ByClass(Section values)
    {
        var texts = new Dictionary<string, string>();
        foreach (string name in values.Keys)
        {
            if (values[name] is string text)
                texts[name.ToLowerInvariant()] = text;
        }
        return texts;
    }

    /// <summary>There is always one, or it could not be closed.</summary>
    static List<Button> ReadButtons(Section[] items)
    {
        List<Button> buttons = [.. items.Take(MOST_BUTTONS).Select(button => new Button(button.Text("text", "Cerrar"), button.Text("action", CLOSE)))];
        return buttons.Count > 0 ? buttons : [new("Cerrar", CLOSE)];
    }
}
