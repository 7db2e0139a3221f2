using Orvane.Engine;

namespace Orvane;

/// <summary>Special people have no window of their own: one box tells what they say, with a button for each answer.</summary>
static partial class EventPeople
{
    /// <summary>An answer. Without an act it ends the talk. One that pays or gives takes no press that was meant for what stood there before.</summary>
    public sealed record PersonAnswer(string Label, Action? Act = null, bool IsEnabled = true, bool StaysOpen = false, bool Pays = false);

    /// <summary>What somebody says. The kind is the key by which answers of the server find their box.</summary>
    public sealed record PersonTalk(string Kind, string Title, string Text, Color TitleColor, PersonAnswer[] Answers)
    {
        public double ShownAt { get; internal set; } = Clock.Unscaled;

        internal bool LooksLike(PersonTalk other) => Kind == other.Kind && Answers.Select(answer => answer.Label).SequenceEqual(other.Answers.Select(answer => answer.Label));
    }

    /// <summary>Who spoke last.</summary>
    public static PersonTalk? Person { get; private set; }

    /// <summary>Takes the place of whatever was said before. The same box with fresh numbers goes on as it was.</summary>
    static void Talk(string kind, string title, Color titleColor, string text, params PersonAnswer[] answers)
    {
        var talk = new PersonTalk(kind, title, text, titleColor, answers);
        if (IsTalking(kind) && Person!.LooksLike(talk))
            talk.ShownAt = Person.ShownAt;
        Person = talk;
        Dealings.ShowIn(HudWindows.Now.Person);
        Log.Info($"[NPC] cuadro '{kind}' abierto ({answers.Length} botones)");
    }

    /// <summary>Somebody speaks without a window of the server's.</summary>
    static void Begin(Action? goodbye, string kind, string title, Color titleColor, string text, params PersonAnswer[] answers)
    {
        if (Dealings.Answer(goodbye))
            Talk(kind, title, titleColor, text, answers);
    }

    static bool IsTalking(string kind) => HudWindows.Now.Person.IsOpen && Person?.Kind == kind;

    /// <summary>Another one's box stays.</summary>
    public static void ClosePerson(string kind)
    {
        if (IsTalking(kind))
            Dealings.CloseNpc();
    }

    /// <summary>What the answer does may open the next box.</summary>
    public static void Choose(PersonAnswer answer)
    {
        if (answer.Act is null)
            Dealings.CloseNpc();
        else if (!answer.StaysOpen)
            Dealings.ShowIn(null);
        answer.Act?.Invoke();
    }

    /// <summary>An amount as people write it, in any text that is kept.</summary>
    static string Zen(long amount) => amount.ToString("N0", Cultures.Player);
}
