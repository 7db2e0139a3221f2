using System.Text.RegularExpressions;
using Orvane.Engine;

namespace Orvane;

/// <summary>Groups of monsters on several maps. The server announces them in words, and tells on request where they still stand.</summary>
static partial class Invasions
{
    /// <summary>A group of invaders. Its place is -1 when the server doesn't tell it.</summary>
    public readonly record struct Invaders(string Name, int Map, int Total, int Alive, int X, int Y);

    /// <summary>One kind of invasion, and how the present one stands. The server reports only some kinds, by their number.</summary>
    public sealed class Invasion(string name, string letter, Color color, int minutes, int reportedAs = 0)
    {
        public string Name => name;
        public string Letter => letter;
        public Color Color => color;
        public bool IsReported => reportedAs > 0;
        public int ReportedAs => reportedAs;

        public bool IsOn { get; private set; }
        public double EndsAt { get; private set; }
        public List<Invaders> Groups { get; } = [];
        public int Alive => Sum(Groups);
        public int MinutesLeft => (int)(Math.Max(0, Math.Ceiling(EndsAt - Clock.Unscaled)) / 60);

        /// <summary>One that goes on already keeps its end.</summary>
        internal void Begin()
        {
            if (!IsOn || EndsAt <= Clock.Unscaled)
                EndsAt = Clock.Unscaled + minutes * 60;
            IsOn = true;
        }

        internal void End()
        {
            IsOn = false;
            Groups.Clear();
            if (Shown == this)
                Shown = null;
        }

        static int Sum(List<Invaders> groups)
        {
            int sum = 0;
            foreach (var group in groups)
                sum += group.Alive;
            return sum;
        }
    }

    static readonly Invasion
        golden = new("Invasión Dorada",                "D", new(1, 0.82f, 0.25f),    120, reportedAs: 1),
        dragon = new("Invasión del Red Dragon",        "R", new(1, 0.35f, 0.3f),     30,  reportedAs: 2),
        silver = new("Invasión Plateada",              "P", new(0.8f, 0.87f, 1),     30,  reportedAs: 3),
        wizard = new("Invasión del White Wizard",      "W", new(0.6f, 0.85f, 1),     30),
        ridaru = new("Ridaru",                         "M", new(0.5f, 1, 0.55f),     30),
        cursed = new("Invasión Golden Cursed Wizard",  "W", new(1, 0.55f, 0.15f),    720, reportedAs: 4);

    static readonly Invasion[] invasions = [golden, dragon, silver, wizard, ridaru, cursed];

    static double invasionsAskedAt = Matches.LONG_AGO, invasionsToldAt = Matches.LONG_AGO;

    /// <summary>The one whose groups the player reads about.</summary>
    public static Invasion? Shown { get; internal set; }

    /// <summary>The server has told lately where invaders are.</summary>
    public static bool KnowsInvaders => Clock.Game - invasionsToldAt <= 15;

    public static void AskForInvasions()
    {
        double every = Shown is not null ? 5 : Array.Exists(invasions, static one => one is { IsReported: true, IsOn: true }) ? 10 : 60;
        if (Clock.Game - invasionsAskedAt < every)
            return;
        invasionsAskedAt = Clock.Game;
        Chat.SendRaw("/invasiones");
    }

    [GeneratedRegex(@"^\[(?<map>[^\]]+)\]\s*(?<rest>.+)$")]
    private static partial Regex InvasionNews { get; }

    /// <summary>Such a text begins with the map in square brackets.</summary>
    public static void ReadInvasion(string text)
    {
        var news = InvasionNews.Match(text);
        if (!news.Success || InvasionIn(news.Groups["rest"].Value) is not { } invasion)
            return;
        string rest = news.Groups["rest"].Value, map = news.Groups["map"].Value;
        if (rest.Contains("ended", StringComparison.Ordinal) || rest.Contains("termin", StringComparison.Ordinal))
        {
            invasion.End();
            Banners.Show($"{invasion.Name} terminó en {map}", invasion.Color, 5);
            return;
        }
        invasion.Begin();
        Banners.Show($"¡{invasion.Name}! en {map}", invasion.Color, 7);
        invasionsAskedAt = Matches.LONG_AGO;
    }

    /// <summary>The first name that fits decides: the cursed wizard is golden too.</summary>
    static Invasion? InvasionIn(string text)
    {
        return Names("Cursed Wizard") ? cursed
            : Names("Golden") ? golden
            : Names("Red Dragon") ? dragon
            : Names("Silver") ? silver
            : Names("White Wizard") ? wizard
            : Names("Ridaru") ? ridaru
            : null;

        bool Names(string name) => text.Contains(name, StringComparison.Ordinal);
    }

    /// <summary>Rows of 28 bytes, then the place of each in 2 bytes.</summary>
    public static void OnInvasionStatus(ReadOnlySpan<byte> packet)
    {
        const int FIRST = 5, ROW = 28;
        if (packet.Length <= 4)
            return;
        invasionsToldAt = Clock.Game;
        foreach (var invasion in invasions)
        {
            if (invasion.IsReported)
                invasion.Groups.Clear();
        }
        int count = packet[4];
        for (int i = 0, at = FIRST; i < count && at + ROW <= packet.Length; i++, at += ROW)
        {
            int kind = packet[at + 22], place = FIRST + ROW * count + 2 * i;
            bool hasPlace = (packet[at + 23] & 1) != 0 && place + 2 <= packet.Length;
            Array.Find(invasions, one => one.IsReported && one.ReportedAs == kind)?.Groups.Add(new(
                packet.CString(at, 20), packet.U16LE(at + 20), packet.U16LE(at + 24), packet.U16LE(at + 26), hasPlace ? packet[place] : -1, hasPlace ? packet[place + 1] : -1));
        }
        foreach (var invasion in invasions)
        {
            if (invasion.Groups.Count > 0)
                invasion.Begin();
            else if (invasion.IsReported)
                invasion.End();
        }
    }

    /// <summary>What the sky shows. Its end is not the invasion's.</summary>
    public static void OnMapEventState(ReadOnlySpan<byte> packet)
    {
        const int DRAGONS = 1, GOLDEN = 3;
        if (packet.Length < 5)
            return;
        int number = packet[3] != 0 ? packet[4] : 0;
        InvasionSky.Announce(number);
        if (number == GOLDEN)
            golden.Begin();
        else if (number == DRAGONS)
            dragon.Begin();
    }

    static void ResetInvasions() => invasionsAskedAt = invasionsToldAt = Matches.LONG_AGO;

    public static void EndInvasions() => Array.ForEach(invasions, static invasion => invasion.End());
}
