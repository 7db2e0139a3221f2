using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Whatever a hurried player does with all the people of the town, in the end client and server agree.</summary>
public sealed class ManyDealsTests : IDisposable
{
    /// <summary>The windows that people open when nobody is in a hurry, by their types.</summary>
    static readonly Dictionary<int, string[]> usual = [];

    static readonly string[] ownShop = ["Abrir tienda", "Cerrar tienda"];

    readonly string assets = Directory.CreateTempSubdirectory("tables-").FullName;

    public ManyDealsTests() => SampleTables.Make(new(assets), seed: 1);

    public void Dispose() => Directory.Delete(assets, recursive: true);

    /// <summary>A few, or those that somebody asks for: DEALS=1-500.</summary>
    public static TheoryData<int> Seeds
    {
        get
        {
            int[] ends = [.. (Environment.GetEnvironmentVariable("DEALS") ?? "1-6").Split('-').Select(int.Parse)];
            return [.. Enumerable.Range(ends[0], ends[^1] - ends[0] + 1)];
        }
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void In_the_end_nothing_is_open_lost_or_paid_twice_and_everybody_answers(int seed)
    {
        var (fault, story, deeds) = Play(seed, [.. Enumerable.Range(0, 12 + seed % 9).Select(step => (step, (string?)null))]);
        if (fault is null)
            return;
        // What isn't needed for it is left out, as long as the same goes wrong; perhaps it does so by itself.
        if (Play(seed, []) is var (alone, calm, _) && alone == fault)
            (story, deeds) = (calm, []);
        for (int i = deeds.Count - 1; i >= 0; i--)
        {
            var (same, shorter, fewer) = Play(seed, [.. deeds.Where((_, place) => place != i)]);
            if (same == fault)
                (story, deeds, i) = (shorter, fewer, Math.Min(i, fewer.Count));
        }
        Assert.Fail($"{fault}\n{story}");
    }

    /// <summary>The first thing that is wrong in the end, if any, and what the player did.</summary>
    (string? Fault, string Story, List<(int Step, string? Deed)> Deeds) Play(int seed, List<(int Step, string? Deed)> plan)
    {
        var server = new PracticeServer();
        var hero = server.Accounts.Find("Bruno")!;
        // The large things go, so that there is room for others.
        foreach (int slot in (int[])[30, 31, 32, 34, 48, 50, 54])
            hero.Items.Remove(slot);
        Gather(server.World.Creatures, new(seed));
        using var game = RunningGame.InWorld(hero.Name, server, assets: assets);
        game.Do(seed % 2 == 0 ? "hud phone" : "hud classic");
        game.Do($"set ui.pcFrames {(seed / 2 % 2 == 0 ? "true" : "false")}");
        game.Seconds(1);

        var player = new HurriedPlayer(game, server, hero, seed);
        var done = new List<(int, string?)>();
        string? fault = null;
        // After so many deeds he waits for all answers. Every other time the last one is a talk.
        int atOnce = 3 + seed % 5;
        try
        {
            if (usual.Count == 0)
                MeetEverybody((person, windows) => usual[person.Type] = windows);
            foreach (var (step, wanted) in plan)
            {
                bool isLast = step % atOnce == atOnce - 1;
                // Often there are tasks on offer beside all that follows.
                string? first = seed % 2 == 0 && step % atOnce == 0 ? "talks to 249" : null;
                if (player.DoSomething(step, isLast && step / atOnce % 2 == 0, wanted ?? first) is not { } deed)
                    continue;
                done.Add((step, deed));
                if (isLast && (fault = FindFault()) is not null)
                    return (fault, player.Story, done);
            }
            fault = FindFault();
            MeetEverybody((person, windows) => fault ??= windows.SequenceEqual(usual[person.Type]) ? StaysOpen() is { } left ? $"after a talk with {person.Type} {left}" : null : $"{person.Type} doesn't answer");
            fault ??= Trade();
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            fault = failure.ToString();
        }
        return (fault, player.Story, done);

        // What is wrong when he has stopped and the line is quick.
        string? FindFault()
        {
            var spokenTo = player.Rest();
            var session = server.FindPlayer(hero.Name)!;
            if (player.Harm is { } harm)
                return harm;
            if (spokenTo is { } person && !session.HoldsThings && !session.Deal.StartsWith("a trade") && !game.Shows("Terminar") && !HurriedPlayer.PeoplesWindows().SequenceEqual(usual[person.TypeNumber]))
                return $"he talks to {person.TypeNumber} and sees {string.Join(" and ", HurriedPlayer.PeoplesWindows().DefaultIfEmpty("nobody"))}";
            if (HurriedPlayer.IsOpen("npc") && session.Deal.Length == 0 && !Array.Exists(ownShop, game.Shows))
                return "he sees things of somebody with whom he doesn't deal";
            if ((FindHidden() ?? StaysOpen() ?? (Known(hero) == Shown() ? null : "he has other things than he sees")) is { } wrong)
                return wrong;
            if (hero.Map != 0)
                ComeHome();
            return null;
        }

        // Whatever is open, he sees what another player asks, and can answer.
        string? FindHidden()
        {
            const string QUESTION = "Iria te desafía a duelo";
            var session = server.FindPlayer(hero.Name)!;
            if (hero.Map != 0 || session.Rival is not null || Hero.Figure!.IsDead)
                return null;
            server.Run("come");
            server.Run("duel");
            for (int i = 0; i < 4; i++)
            {
                game.Seconds(0.6);
                bool isAsked = game.Shows(QUESTION);
                // Others may have asked before her.
                if (Marks.Find("no") is { } area)
                    game.Click(new(area.Centre.X, area.Centre.Y));
                game.Seconds(0.1);
                if (isAsked && !game.Shows(QUESTION))
                    return null;
            }
            return "a challenge can't be seen or answered";
        }

        void ComeHome()
        {
            game.Until(() => !Hero.Figure!.IsDead);
            server.Run($"map 0 {World.START_X} {World.START_Y}");
            game.Seconds(1);
            game.Until(() => server.World.Creatures.TrueForAll(static person => Figures.Find((ushort)person.Id).Alive()));
        }

        void MeetEverybody(Action<Practice.Creature, string[]> see)
        {
            ComeHome();
            foreach (var person in server.World.Creatures)
            {
                var figure = Figures.Find((ushort)person.Id)!;
                figure.PlaceAt(Hero.Figure!.TileX + 1, Hero.Figure.TileY);
                Hero.Figure.Talk(figure);
                game.Seconds(0.3);
                see(person, HurriedPlayer.PeoplesWindows());
                figure.PlaceAt(person.X, person.Y);
                StaysOpen();
            }
        }

        string? Trade()
        {
            server.Run("come");
            game.Seconds(1);
            game.Do($"click entity \"{Samples.COMPANION}\"");
            game.Seconds(0.3);
            game.Click("Comerciar");
            game.Seconds(2);
            return game.Shows("Tus ítems (arrastra desde el inventario)") ? StaysOpen() : "no trade begins";
        }

        // He presses Escape until only the options would come. What then is still open, for him or at the server?
        string? StaysOpen()
        {
            const int MOST = 20;
            for (int i = 0; i < MOST; i++)
            {
                player.EmptyBox();
                bool wereOpen = HurriedPlayer.IsOpen("options");
                game.Do("key Escape");
                game.Seconds(0.1);
                if (wereOpen || !HurriedPlayer.IsOpen("options"))
                    continue;
                game.Do("key Escape");
                game.Seconds(0.1);
                if (game.Shows("Terminar"))
                    game.Click("Terminar");
                var session = server.FindPlayer(hero.Name)!;
                return session.HoldsThings ? $"the server holds things of his in {session.Deal}" : session.Deal.Length > 0 ? $"the server has opened {session.Deal}" : null;
            }
            return $"Escape doesn't close {string.Join(", ", GameWindow.Ids.Where(HurriedPlayer.IsOpen))}";
        }
    }

    /// <summary>The people of the town stand around the hero, in another order each time: near enough for a word, or for a few steps.</summary>
    static void Gather(List<Practice.Creature> creatures, Random dice)
    {
        const int SIDE = 6;
        creatures.RemoveAll(one => one.IsMonster || one.Map != 0);
        int[] places = [.. Enumerable.Range(0, creatures.Count)];
        dice.Shuffle(places);
        for (int i = 0; i < places.Length; i++)
            (creatures[i].X, creatures[i].Y) = (World.START_X + 2 * (places[i] % SIDE) - SIDE + 1, World.START_Y + 2 * (places[i] / SIDE) - SIDE + 1);
    }

    static string Known(Character hero) => $"{hero.Money}: {string.Join(' ', hero.Items.Select(pair => (pair.Key, pair.Value.Group, pair.Value.Number, pair.Value.Level, pair.Value.Durability)))}";

    static string Shown() => $"{Hero.Money}: {string.Join(' ', Hero.Inventory.OrderBy(pair => pair.Key).Select(pair => (pair.Key, (int)pair.Value.Group, (int)pair.Value.Number, (int)pair.Value.Level, (int)pair.Value.Durability)))}";
}
