using System.Numerics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>
/// Somebody who turns from one deal to the next as the dice fall, on a slow line. He does only what a player can: he clicks on what he
/// sees, drags things and presses keys. Each deed is written down, and what it cost him.
/// </summary>
sealed class HurriedPlayer
{
    /// <summary>Something that he can do now. Only some deeds may change what he owns, and each of them once.</summary>
    readonly record struct Chance(string What, Action Do, bool Pays = false);

    /// <summary>From a click to its answer, in seconds.</summary>
    const double LATEST = 3;

    // Of the windows with items, in their own units.
    const int COLUMNS = 8;
    const float CELL = 20, GRID_X = 15, BAG_Y = 200, BOX_Y = 45;

    /// <summary>The words on buttons that end something, and on those that do something. Of the last ones each press counts.</summary>
    static readonly HashSet<string>
        farewells = ["X", "x", "Salir", "Cerrar", "Cancelar", "Rechazar", "No por ahora"],
        answers =
        [
            "OK", "Aceptar", "Aceptar quest", "Entregar / completar", "Completar", "Abandonar", "Comerciar", "Duelo", "Ver su tienda", "Combinar", "Refinar", "Revivir mascota", "Extraer semilla", "Esfera de semilla",
            "Montar esfera", "Quitar esfera", "Conseguir Cofre Esmeralda", "Conseguir Cofre Diamante", "Canjear 10 Lucky Coins", "Desarmar", "10", "Entrar", "Abrir tienda", "Cerrar tienda", "Listo ✓", "Terminar",
        ],
        registrations = ["Registrar Rena", "Registrar Lucky Coin"];

    /// <summary>How the rows begin that do something.</summary>
    static readonly string[] rows = ["1. ", "2. ", "3. ", "4. "];

    /// <summary>Who has tasks, goods, or a box to put things into: beside them most can go wrong.</summary>
    static readonly int[] busiest = [249, 253, 238, 368, 369, 370];

    static readonly HashSet<string> things = [.. ItemTable.All.Values.Select(kind => kind.Name)];

    readonly PracticeServer server;
    readonly RunningGame game;
    readonly Character hero;
    readonly int seed;
    readonly double late, upwardShare, start = Clock.RealNow;
    readonly Queue<(double DueAt, int Deed, Connection Line, byte[] Message)> underWay = [];
    readonly List<(double At, string What, bool Pays, List<string> Changes)> deeds = [];
    Dictionary<string, long> owned;
    (long, int) glance;
    double upwards;
    GameEntity? lastTalk;
    bool endsWithTalk;
    Random dice = new(0);

    public HurriedPlayer(RunningGame game, PracticeServer server, Character hero, int seed)
    {
        (this.game, this.server, this.hero, this.seed) = (game, server, hero, seed);
        (late, upwardShare) = (seed % 4 * LATEST / 3, new Random(seed).NextDouble());
        owned = Belongings.Of(server, hero);
        Note(new($"has a line that is up to {late} s late", () => { }));
        game.Deliver = (line, message) => underWay.Enqueue((server.Now + upwards, deeds.Count - 1, line, message));
        game.TimePasses += _ => Arrive();
    }

    /// <summary>What he did, when, and how it changed what he owns.</summary>
    public string Story => string.Join('\n', deeds.Select(deed => $"{deed.At,6:0.00} s: he {deed.What}{string.Concat(deed.Changes.Select(change => $" [{change}]"))}"));

    /// <summary>What he paid twice, or lost without wanting to.</summary>
    public string? Harm => deeds.Where(deed => deed.Changes.Count > (deed.Pays ? 1 : 0)).Select(deed => $"he {deed.What}, and it costs him {string.Join(" and ", deed.Changes)}").FirstOrDefault();

    /// <summary>
    /// One of the things that he can do now, perhaps only a talk; or just this one, if he can. Each step has dice of its own: it stays
    /// the same when others are left out. Gives what he did.
    /// </summary>
    public string? DoSomething(int step, bool isTalk, string? wanted)
    {
        dice = new(1000 * seed + step);
        double up = late * upwardShare * dice.NextDouble(), down = late * (1 - upwardShare) * dice.NextDouble(), pause = dice.Next(3) switch { 0 => 0.1, 1 => 0.6, _ => 3 * dice.NextDouble() };
        (upwards, server.Troubles.LateSeconds) = (up, down);
        if (Choose(isTalk, wanted) is not { } chance)
            return null;
        Note(chance);
        (endsWithTalk, lastTalk) = (isTalk, null);
        chance.Do();
        game.Seconds(pause);
        return chance.What;
    }

    Chance? Choose(bool isTalk, string? wanted)
    {
        GuiPoint ground = new(dice.Next(Screen.Width), dice.Next(Screen.Height));
        Vector2 inBox = new(GRID_X + CELL * (dice.Next(COLUMNS) + 0.5f), BOX_Y + CELL * dice.Next(10)), inBag = new(GRID_X + CELL * (dice.Next(COLUMNS) + 0.5f), BAG_Y + CELL * (dice.Next(COLUMNS) + 0.5f));
        (int Weight, IEnumerable<Chance> Chances)[] kinds =
        [
            (6, People()), (8, People(busiest)), (3, Press(farewells.Contains, pays: false)), (8, Press(answers.Contains)), (1, Press(registrations.Contains, times: 1)),
            (4, Press(text => Array.Exists(rows, text.StartsWith))), (8, Tasks()),
            (2, [new("presses Escape", () => game.Do("key Escape"))]), (3, Goods()), (14, PutIn(inBox)), (4, TakeOut(inBag)), (3, Prices()), (2, Money()), (2, Questions()),
            (2, Walk(ground)), (1, Journeys()), (3, Iria()), (1, Press(text => text == "Mi tienda", pays: false)),
        ];
        if (isTalk)
            kinds = kinds[..1];
        if (wanted is not null)
            return kinds.SelectMany(kind => kind.Chances).Cast<Chance?>().FirstOrDefault(chance => chance!.Value.What == wanted);
        var possible = kinds.Select(kind => (kind.Weight, Chances: kind.Chances.ToArray())).Where(kind => kind.Chances.Length > 0).ToArray();
        // Far from the town there may be nobody.
        if (possible.Length == 0)
            return null;
        int chosen = dice.Next(possible.Sum(kind => kind.Weight)), at = 0;
        for (; chosen >= possible[at].Weight; at++)
            chosen -= possible[at].Weight;
        return possible[at].Chances[dice.Next(possible[at].Chances.Length)];
    }

    /// <summary>The line is quick again, he has arrived where he went, and so has all that was under way. Gives whom he spoke to, if that was the last thing he did.</summary>
    public GameEntity? Rest()
    {
        Note(new("rests", () => { }));
        (upwards, server.Troubles.LateSeconds) = (0, 0);
        (int, int)? before;
        do
        {
            before = (hero.X, hero.Y);
            game.Seconds(LATEST + 1.5);
        }
        while (before != (hero.X, hero.Y));
        bool isTalking = endsWithTalk && lastTalk.Alive();
        endsWithTalk = false;
        return isTalking ? lastTalk : null;
    }

    /// <summary>Takes back whatever lies in a mix box, which can't be closed before.</summary>
    public void EmptyBox()
    {
        if (Texts(text => text == "Combinar").Length == 0)
            return;
        foreach (var item in server.FindPlayer(hero.Name)!.Held.ToArray())
        {
            if (Array.Find(ThingsIn("npc"), thing => thing.Text == item.Kind.Name) is not { Text: not null } thing || Cells.FindRoom(Cells.Bag[..1], hero.Items, item) is not { } slot)
                continue;
            int cell = slot - Cells.Bag[0].First;
            Drag(thing, "inv", new(GRID_X + CELL * (cell % COLUMNS + 0.5f), BAG_Y + CELL * (cell / COLUMNS + 0.5f)));
            game.Seconds(0.7);
        }
    }

    void Note(Chance chance) => deeds.Add((Clock.RealNow - start, chance.What, chance.Pays, []));

    void Arrive()
    {
        // In a trade the other side may be the one who ends it.
        if ((hero.Money, hero.Items.Count) != glance)
            Notice(deeds.Count - 1);
        while (underWay.TryPeek(out var next) && next.DueAt <= server.Now)
        {
            underWay.Dequeue();
            if (next.Message.Code() == 0x30)
                lastTalk = Figures.Find((ushort)next.Message.U16BE(3));
            next.Line.Receive(next.Message);
            Notice(next.Deed);
        }
    }

    void Notice(int deed)
    {
        glance = (hero.Money, hero.Items.Count);
        var all = Belongings.Of(server, hero);
        if (Belongings.Difference(owned, all) is { Length: > 0 } change)
            deeds[deed].Changes.Add(change);
        owned = all;
    }

    IEnumerable<Chance> People(int[]? types = null)
    {
        foreach (var figure in Figures.All.ToArray())
        {
            if (figure.IsNpc && types?.Contains(figure.TypeNumber) != false && PlaceOf(figure) is { } place)
                yield return new($"talks to {figure.TypeNumber}", () => game.Click(place));
        }
    }

    /// <summary>Where a click means this figure; null when something else is before it.</summary>
    static GuiPoint? PlaceOf(GameEntity figure)
    {
        const float CHEST = 80;
        var (point, depth) = Camera.Main!.ToScreen(figure.Owner.Position + new Vector3(0, CHEST, 0));
        return depth > 0 && IsWorld(point) && Scenes.FindFirst<WorldPointer>()?.FigureUnder(point) == figure ? point.ToGui() : null;
    }

    static bool IsWorld(ScreenPoint point) => !GameHud.PointerOverUI(point) && TouchControls.Instance?.IsOverControls(point) != true;

    /// <summary>Twice, as the impatient do.</summary>
    IEnumerable<Chance> Press(Func<string, bool> fits, bool pays = true, int times = 2) => Texts(fits).Where(text => !IsIn("move", text) && !IsIn("options", text))
        .Select(text => new Chance($"presses \"{text.Text!.Trim()}\"", () => Click(text, times), pays));

    DrawnItem[] Texts(Func<string, bool> fits) =>
        [.. game.Drawn.Where(drawn => drawn is { IsVisible: true, Text: { } text } && fits(text)).DistinctBy(drawn => (drawn.Text, (int)drawn.Area.X / 8, (int)drawn.Area.Y / 8))];

    static bool IsIn(string window, DrawnItem drawn) => GameWindow.Find(window)?.ScreenArea.Contains(Middle(drawn)) == true;

    static GuiPoint Middle(DrawnItem drawn) => new(drawn.Visible.Centre.X, drawn.Visible.Centre.Y);

    void Click(DrawnItem drawn, int times = 1)
    {
        for (int i = 0; i < times; i++)
            game.Click(Middle(drawn));
    }

    DrawnItem[] ThingsIn(string window) => Texts(text => things.Contains(text)).Where(thing => IsIn(window, thing)).ToArray();

    /// <summary>What somebody offers, in a shop or in a trade.</summary>
    IEnumerable<Chance> Goods() => ThingsIn("npc").Select(thing => new Chance($"double-clicks {thing.Text}", () => Click(thing, times: 2), Pays: true));

    IEnumerable<Chance> PutIn(Vector2 place) => IsOpen("npc") ? ThingsIn("inv").Select(thing => new Chance($"drags {thing.Text} into the other window", () => Drag(thing, "npc", place), Pays: true)) : [];

    IEnumerable<Chance> TakeOut(Vector2 place) => ThingsIn("npc").Select(thing => new Chance($"drags {thing.Text} into the bag", () => Drag(thing, "inv", place)));

    /// <summary>Those that somebody's answer opens, and the next one's closes.</summary>
    public static string[] PeoplesWindows() => [.. GameWindow.Ids.Where(IsOpen).Except(["shortcuts", "inv", "invnpc", "invext", "move", "pmenu", "vaultext", "options", "quest", "message", "cmd"]).Order(StringComparer.Ordinal)];

    public static bool IsOpen(string window) => GameWindow.Find(window) is { ScreenArea.Width: > 0 };

    /// <summary>By its first cell, where its name begins.</summary>
    void Drag(DrawnItem thing, string window, Vector2 place)
    {
        var to = GameWindow.Find(window)!.ToScreen(new(place.X, place.Y, 1, 1));
        game.Finish(Walkthrough.Drag(new(thing.Visible.X + 2, thing.Visible.Y + 2), new(to.X, to.Y), 0.2f));
    }

    /// <summary>In his own shop.</summary>
    IEnumerable<Chance> Prices() => Texts(text => text == "Abrir tienda").Length == 0 ? [] : ThingsIn("npc").Select(thing => new Chance($"sells {thing.Text} for 777", () =>
    {
        Click(thing);
        foreach (string step in (string[])["click in npc 60 182", "type \"777\"", "click in npc 150 182"])
        {
            if (IsOpen("npc"))
                game.Do(step);
        }
    }));

    /// <summary>They stay on offer while he speaks to others. The list of journeys may lie over them.</summary>
    IEnumerable<Chance> Tasks() => IsOpen("move") ? [] : Texts(text => text.StartsWith("  ", StringComparison.Ordinal)).Where(row => IsIn("quest", row)).Select(row => new Chance($"takes the task \"{row.Text!.Trim()}\"", () =>
    {
        Click(row);
        game.Seconds(late + 0.6);
        foreach (var answer in Texts(text => text == "Te ayudaré."))
            Click(answer);
    }));

    IEnumerable<Chance> Money() => Texts(text => text is "+Zen" or "-Zen" or "Zen").Where(text => IsIn("npc", text)).Select(text => new Chance($"presses \"{text.Text}\" and writes 1000", () =>
    {
        Click(text);
        game.Do("type \"1000\"");
    }));

    IEnumerable<Chance> Questions()
    {
        foreach (string mark in (string[])["yes", "no", "ok"])
        {
            if (Marks.Find(mark) is { } area)
                yield return new($"answers with \"{mark}\"", () => game.Click(new(area.Centre.X, area.Centre.Y)), Pays: true);
        }
    }

    IEnumerable<Chance> Walk(GuiPoint place) => IsWorld(place.ToScreen()) ? [new($"clicks on the ground at {place.X} {place.Y}", () => game.Click(place))] : [];

    IEnumerable<Chance> Journeys() => Texts(text => text is "Ziruride" or "Ruzuvo").Where(text => IsIn("move", text)).Select(text => new Chance($"travels to {text.Text}", () => Click(text, times: 2), Pays: true))
        .Prepend(new("presses M", () => game.Do("key M")));

    /// <summary>The second player: what he wants of her, and she of him.</summary>
    IEnumerable<Chance> Iria()
    {
        if (Array.Find(Figures.All.ToArray(), figure => figure.DisplayName == Samples.COMPANION) is { } iria && PlaceOf(iria) is { } place)
            yield return new("clicks on Iria", () => game.Click(place));
        yield return new("is asked by Iria for a trade", () => server.Run("trade"));
        yield return new("is challenged by Iria", () => server.Run("duel"));
        if (hero.IsShopOpen)
            yield return new("is visited by Iria, who buys something", () => server.Run("buy"), Pays: true);
    }
}
