using Orvane.Engine;

namespace Orvane;

partial class UiConfig
{
    /// <summary>A short text over every screen for some time.</summary>
    public sealed record Notice(string Id, string Text)
    {
        /// <summary>Where it shows, in lower case; "all" for everywhere.</summary>
        public string Where { get; init; } = "all";
        public Color Color { get; init; } = new(1, 0.85f, 0.3f);
        public DateTime From { get; init; }
        public DateTime Until { get; init; } = DateTime.MaxValue;
        public float Seconds { get; init; }
        public bool Once { get; init; }
    }

    public static List<Notice> Notices { get; } = [];

    /// <summary>For the window that shows them.</summary>
    public static Section[] News { get; private set; } = [];

    static void ReadNotices(Section[] items)
    {
        Notices.Clear();
        foreach (var item in items)
        {
            string text = item.Text("text", "");
            if (text.Length == 0)
                continue;

            string id = item.Text("id", "");
            var notice = new Notice(id.Length > 0 ? id : TextId(text), text);
            Notices.Add(notice with
            {
                Where = item.Text("where", notice.Where).ToLowerInvariant(),
                Color = item.Color("color", notice.Color),
                From = item.Date("from", notice.From),
                Until = item.Date("until", notice.Until),
                Seconds = item.Number("seconds", 0, 0, 3600),
                Once = item.Is("once", false),
            });
        }
    }

    /// <summary>The same text gives the same id in every run: counters are stored under it.</summary>
    static string TextId(string text)
    {
        uint even = 5381, odd = 5381;
        for (int i = 0; i < text.Length; i += 2)
        {
            even = even * 33 ^ text[i];
            if (i + 1 < text.Length)
                odd = odd * 33 ^ text[i + 1];
        }
        return (even + odd * 0x5D588B65).ToString("x8");
    }
}
