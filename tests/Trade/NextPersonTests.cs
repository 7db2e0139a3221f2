/*
 * Plays a running game against a practice server and has the hero turn from one person to another,
 * to see that the client's windows and the server's deal both belong to the last one. The
 * constructor makes the server, game and hero that the tests share, and xUnit runs it anew for
 * each case. TalkTo starts a conversation, Deal shows that the server accepts goods at that
 * person's window, and AssertTrades does the same for a trade with another player. Several tests
 * first send the server a "late" command, so that answers are still under way when the hero turns
 * to somebody else.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The hero turns from one person to the next without closing anything.</summary>
public sealed class NextPersonTests : IDisposable
{
    /// <summary>
    /// TalkTo looks these numbers up among the creatures of the server's world, so each person used
    /// in a test has to stand there.
    /// </summary>
    const int MERCHANT = 253, VAULT_KEEPER = 240, MACHINE = 238, JEWEL_PACKER = 256, COIN_COLLECTOR = 478, FORTRESS = 522, SEED_MASTER = 452, TRAINER = 226, GENS = 543, GATEKEEPER = 408;
    const int ARCHER = 236, ZEN_COLLECTOR = 712, GUARD = 249, CLASS_MASTER = 235, CHARON = 237, LUGARD = 540, REFINER = 369, RESTORER = 370;
    /// <summary>
    /// A bag slot, not a kind of item: it is the key in both the client's inventory and the
    /// server's, and the place to which Deal returns the sword.
    /// </summary>
    const int SWORD = 28;

    readonly PracticeServer server = new();
    readonly RunningGame game;
    /// <summary>
    /// The server's own character. Its Money and Items tell what the server has accepted, while
    /// Hero and Dealings tell what the client shows.
    /// </summary>
    readonly Character hero;

    public NextPersonTests()
    {
        hero = server.Accounts.Find("Bruno")!;
        game = RunningGame.InWorld("Bruno", server);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Whoever_deals_with_somebody_new_has_left_the_last_one()
    {
        var windows = HudWindows.Now;
        (int Type, GameWindow Window)[] others =
        [
            (JEWEL_PACKER, windows.JewelPack), (COIN_COLLECTOR, windows.Person), (SEED_MASTER, windows.Person), (TRAINER, windows.Person),
            (GATEKEEPER, windows.Person), (FORTRESS, windows.Fortress), (GENS, windows.Talk),
        ];
        foreach (int next in (int[])[MACHINE, MERCHANT, VAULT_KEEPER])
        {
            // All 21 pairs run in one game. Each round ends with the last person's window open, so
            // the next round also begins without anything having been closed.
            foreach (var (last, window) in others)
            {
                TalkTo(last);
                Assert.True(window.IsOpen, $"{last} has a window");
                TalkTo(next);
                // He closes whatever is still there of the last one, and that must not end what he does now.
                Deal(next, before: () => Close(window));
                Assert.False(window.IsOpen, $"{last} is still there beside {next}");
                Dealings.CloseNpc();
                // The two types stand on both sides only so that a failure names the pair. -1
                // means that no window with goods is open.
                Assert.Equal((next, last, -1), (next, last, Dealings.NpcWindow));

                // The other way round the last one's goods are gone.
                TalkTo(next);
                TalkTo(last);
                Assert.Equal((next, last, -1, true), (next, last, Dealings.NpcWindow, window.IsOpen));
            }
        }
    }

    [Theory]
    [InlineData(JEWEL_PACKER)]
    [InlineData(MERCHANT)]
    [InlineData(VAULT_KEEPER)]
    [InlineData(MACHINE)]
    [InlineData(REFINER)]
    [InlineData(CLASS_MASTER)]
    public void So_has_whoever_trades(int last)
    {
        TalkTo(last);
        string[] open = HurriedPlayer.PeoplesWindows();
        Assert.Single(open);
        // A merchant's window and a trade are both called "npc", so the name alone wouldn't show
        // the change. AssertTrades also compares the kind of window and the server's deal.
        AssertTrades();
        Assert.Equal(["npc"], HurriedPlayer.PeoplesWindows());
    }

    [Fact]
    public void So_has_whoever_is_answered_late()
    {
        var packer = HudWindows.Now.JewelPack;
        // Both windows are on their way when he has long turned to the machine.
        game.Do("server \"late 2\"");
        TalkTo(JEWEL_PACKER);
        TalkTo(MACHINE);
        // Deal waits only fractions of a second for each answer, so the delay has to end before it
        // is called.
        game.Do("server \"late 0\"");
        game.Seconds(3);
        Assert.Equal((Dealings.CHAOS_MACHINE, false), (Dealings.NpcWindow, packer.IsOpen));
        Deal(MACHINE, before: () => Close(packer));
    }

    [Theory]
    // whose answer is on its way when he turns to somebody who answers in another way
    [InlineData(MACHINE, ARCHER)]
    [InlineData(MACHINE, ZEN_COLLECTOR)]
    [InlineData(JEWEL_PACKER, ARCHER)]
    [InlineData(JEWEL_PACKER, GENS)]
    public void Nor_does_a_late_window_stay_beside_the_next_one(int last, int next)
    {
        var windows = HudWindows.Now;
        game.Do("server \"late 1\"");
        TalkTo(last);
        TalkTo(next);
        game.Seconds(2);
        Assert.Equal((-1, false), (Dealings.NpcWindow, windows.JewelPack.IsOpen));
        // The collector is the one in the data who comes to the last branch, the window that
        // several people share.
        Assert.True((next == ARCHER ? windows.Archer : next == GENS ? windows.Talk : (GameWindow)windows.Person).IsOpen);
    }

    [Fact]
    public void Whoever_is_spoken_to_twice_answers_once_and_a_closed_window_stays_closed()
    {
        game.Do("server \"late 1\"");
        TalkTo(MERCHANT);
        TalkTo(MERCHANT);
        // Two talks of 0.3 s and these 0.6 s make 1.2 s since the first word, when the store must
        // be open. It is closed at once, and the 2 s after that give a second answer time to open
        // it again.
        game.Seconds(0.6);
        Assert.Equal(0, Dealings.NpcWindow);
        Dealings.CloseNpc();
        game.Seconds(2);
        Assert.Equal((-1, 0), (Dealings.NpcWindow, Dealings.StoreItems.Count));
    }

    [Fact]
    public void Who_runs_past_somebody_while_another_one_still_has_to_answer_tells_each_step_once()
    {
        TouchControls.Instance!.Enabled = false;
        game.Do("server \"late 1\"");
        TalkTo(MERCHANT);
        Hero.Figure!.SetStick(0, 1);
        // Only packets sent from the second talk on count; those of the first talk and of setting
        // off are left out.
        int before = game.Sent.Length;
        TalkTo(VAULT_KEEPER);
        Assert.InRange(game.Sent[before..].Count(packet => packet is [0xC1, _, 0xD4, ..]), 1, 2);
    }

    [Theory]
    // who is still about to answer when he turns to the next one, what the player sees then, and what stands open at the server
    [InlineData(MERCHANT, ARCHER, "garcher", "")]
    [InlineData(MERCHANT, CLASS_MASTER, "qdialog", "")]
    [InlineData(MERCHANT, GUARD, "", "")]
    [InlineData(MERCHANT, GENS, "talk", "")]
    [InlineData(CHARON, MERCHANT, "npc", "window 0 of 253")]
    [InlineData(LUGARD, MERCHANT, "npc", "window 0 of 253")]
    public void Only_the_next_one_has_a_window_here_and_at_the_server(int last, int next, string window, string deal)
    {
        game.Do("server \"late 1\"");
        TalkTo(last);
        TalkTo(next);
        game.Seconds(4);
        // Joined names would show a second window too, so this fails when anything stands beside
        // the expected one.
        Assert.Equal((window, deal), (string.Join(' ', HurriedPlayer.PeoplesWindows()), Deals));
    }

    [Theory]
    [InlineData(MERCHANT, "npc")]
    [InlineData(GENS, "talk")]
    public void A_task_that_is_taken_beside_somebody_elses_window_leaves_it_open(int person, string window)
    {
        TalkTo(GUARD);
        TalkTo(person);
        game.Click(game.Texts.First(static text => text.StartsWith("  ", StringComparison.Ordinal)));
        game.Seconds(0.3);
        game.Click("Aceptar");
        game.Seconds(0.3);
        Assert.Single(Quests.Active);
        Assert.Equal([window], HurriedPlayer.PeoplesWindows());
        // Deal knows only goods: it would take GENS for the vault keeper, so for that person the
        // open window has to be enough.
        if (person == MERCHANT)
            Deal(MERCHANT, before: () => { });
        AssertTrades();
    }

    [Fact]
    public void What_is_put_into_a_box_that_gives_way_to_another_comes_back()
    {
        game.Do("server \"late 2.5\"");
        TalkTo(RESTORER);
        // With TalkTo's own 0.3 s the two requests lie 1.5 s apart. That leaves time between the
        // answers to put the sword into the first box before the second person's answer replaces
        // it.
        game.Seconds(1.2);
        TalkTo(REFINER);
        game.Until(() => HurriedPlayer.PeoplesWindows().Length > 0);
        // If the first one's box is there, he is quick enough to use it.
        if (Dealings.NpcWindow == Dealings.CHAOS_MACHINE)
            BagItems.RequestMove(Hero.Inventory[SWORD], Storage.Bag, (Storage)3, 4);
        game.Do("server \"late 0\"");
        game.Seconds(6);
        game.Do("key Escape");
        game.Seconds(0.3);
        // The sword must be back in its old slot at the server, and nothing may be left open
        // there.
        Assert.Equal((true, ""), (hero.Items.ContainsKey(SWORD), Deals));
        AssertTrades();
    }

    [Theory]
    [InlineData("map 2 190 40")]
    [InlineData("hurt 1000000")]
    public void Nobody_speaks_on_after_a_journey_or_death(string command)
    {
        TalkTo(CLASS_MASTER);
        // Without this the wait below would also succeed if the dialog had never opened.
        Assert.True(HudWindows.Now.QuestDialog.IsOpen);
        server.Run(command);
        game.Until(static () => HurriedPlayer.PeoplesWindows().Length == 0, seconds: 20);
    }

    [Fact]
    public void What_another_player_asks_lies_above_a_persons_box_messages_and_what_a_window_asks()
    {
        game.Do("open sample.classic");
        game.Click("Cambiar de personaje");
        TalkTo(ZEN_COLLECTOR);
        server.Run("send happy-hour");
        server.Run("duel");
        game.Seconds(0.5);
        string[] texts = [.. game.Texts.Where(static text => text is "Cerrar" or "Iria te desafía a duelo" || text.StartsWith("Faltan 5 minutos", StringComparison.Ordinal))];
        // The last text counts as the topmost. Distinct is needed because the same words may be
        // shown more than once, and three kinds must be there together.
        Assert.Equal((3, "Iria te desafía a duelo"), (texts.Distinct().Count(), texts[^1]));
        // One Escape takes away only the challenge; the person's window beneath it stays.
        game.Do("key Escape");
        Assert.Equal((false, true), (game.Shows("Iria te desafía a duelo"), HudWindows.Now.Person.IsOpen));

        server.Run("trade");
        game.Seconds(0.5);
        game.Do("click mark \"yes\"");
        game.Seconds(0.5);
        Assert.Equal((false, "a trade with Iria"), (HudWindows.Now.Person.IsOpen, Deals));
    }

    string Deals => server.FindPlayer(hero.Name)!.Deal;

    void AssertTrades()
    {
        // Nothing here answers for the companion, who must agree within the second below. Answers
        // must not be delayed when this is called.
        Trade.Ask(Figures.Find((ushort)server.Companion.Session.Id));
        game.Seconds(1);
        Assert.Equal((Dealings.WinTrade, $"a trade with {Samples.COMPANION}"), (Dealings.NpcWindow, Deals));
    }

    static void Close(GameWindow window)
    {
        if (window.IsOpen)
            window.Close();
    }

    /// <summary>What the server allows only at this person's window.</summary>
    void Deal(int type, Action before)
    {
        // A purchase is proved by the server's money going down. The store must already have come,
        // as its first item is bought.
        if (type == MERCHANT)
        {
            before();
            long money = hero.Money;
            BagItems.Buy(Dealings.StoreItems[0]);
            game.Seconds(0.7);
            Assert.True(hero.Money < money, Status.Last);
            return;
        }
        var storage = type == MACHINE ? (Storage)3 : Storage.Vault;
        Move(Hero.Inventory[SWORD], Storage.Bag, storage, 4);
        // The old window is closed while the sword lies in the new box, so a close that ended the
        // wrong deal would show when the sword is taken out. It goes back to its old slot, ready
        // for the next call.
        before();
        game.Seconds(0.3);
        Assert.False(hero.Items.ContainsKey(SWORD));
        Move(Dealings.StoreItems.Find(static item => item.Slot == 4), storage, Storage.Bag, SWORD);
        Assert.True(hero.Items.ContainsKey(SWORD), Status.Last);
    }

    void Move(in StoreItem item, Storage from, Storage to, int toSlot)
    {
        BagItems.RequestMove(item, from, to, toSlot);
        game.Seconds(0.3);
    }

    void TalkTo(int type)
    {
        var person = Figures.Find((ushort)server.World.Creatures.Find(one => one.Type == type)!.Id)!;
        // Only the client's figure is moved, to the tile beside the hero; the server's creature
        // keeps its place. With delayed answers this method returns before the window has come.
        person.PlaceAt(Hero.Figure!.TileX + 1, Hero.Figure.TileY);
        Hero.Figure.Talk(person);
        game.Seconds(0.3);
    }
}
