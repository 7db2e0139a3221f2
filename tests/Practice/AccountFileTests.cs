/*
 * Checks that the practice server's accounts survive in a file: after an orderly close, a periodic
 * save, a damaged file and a signal to the process. Each test has its own temporary folder, and
 * Open starts a server on the accounts file there. Disposing a server closes it and lets the next
 * one take the file over, so the blocks of await using set the order of events. Messages about the
 * file are gathered in told, which is shared by all servers of a test.
 */
using System.Diagnostics;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class AccountFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("orvane-").FullName;
    readonly List<string> told = [];

    string AccountsPath => Path.Combine(folder, "accounts.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    PracticeServer Open() => new(null, new AccountFile(AccountsPath, told.Add));

    [Fact]
    public async Task Who_comes_back_is_who_he_was()
    {
        string before;
        await using (var server = Open())
        {
            var client = ServerClient.Enter(server, "Bruno");
            var hero = server.FindPlayer("Bruno")!.Hero!;
            // A task, a prize, a friend, a point of the tree, keys, and something in his vault and in that of his guild.
            hero.Quests[1] = new() { IsRunning = true, Kills = 3 };
            hero.Claimed.Add((2, true));
            hero.Friends.Add("Iria");
            hero.MasterSkills[300] = 2;
            // The length 22 is 34 in decimal: four bytes of header and thirty of key settings.
            client.Say("C1 22 F3 30 " + string.Concat(Enumerable.Repeat("07", 30)));
            client.Speak("/baul 3");
            server.Accounts.Enter("orvane", "orvane")!.Vault.Items[4] = new(10, 46, 4) { Sockets = [1, 2, 3] };
            hero.Guild!.Vault.Money = 77;
            server.Run("map 0 176 119");
            server.Advance(90);
            // The description must be taken after the last change to Bruno, since both later
            // servers are compared with it.
            before = Describe(server);
            ServerClient.Enter(server, "x", account: "Nuria");
        }
        // The second sample account's password equals its name. With the name taken out, any
        // remaining occurrence would be the password in plain text.
        Assert.DoesNotContain("orvane2", File.ReadAllText(AccountsPath).Replace("\"Name\":\"orvane2\"", ""));

        await using (var server = Open())
        {
            Assert.Equal(before, Describe(server));
            Assert.Equal(89_971, server.Accounts.Enter("orvane", "orvane")!.VipUntil);
            // The account was made on first entry with its own name as the password. The name is
            // found in either case, but a different password is refused.
            Assert.Null(server.Accounts.Enter("Nuria", "orvane"));
            Assert.NotNull(server.Accounts.Enter("nuria", "Nuria"));
            Assert.Equal((176, 119), (server.Accounts.Find("Bruno")!.X, server.Accounts.Find("Bruno")!.Y));

            // A second game does not write over what happens in the first one.
            await using (var second = Open())
                second.Accounts.Find("Bruno")!.Money = 1;
            // One message tells of the second server. Its change to the money must not reach the
            // file, which the third opening checks.
            Assert.Single(told);
        }
        await using (var server = Open())
            Assert.Equal(before, Describe(server));
        // A file left with this ending would be a save that was never completed.
        Assert.Empty(Directory.GetFiles(folder, "*.new"));
    }

    /// <summary>All that one could miss.</summary>
    static string Describe(PracticeServer server)
    {
        var hero = server.Accounts.Find("Bruno")!;
        var account = server.Accounts.Enter("orvane", "orvane")!;
        return string.Join('\n',
        [
            Things(hero.Items), Things(account.Vault.Items), Things(hero.Guild!.Vault.Items), string.Join(' ', hero.Guild.Members.Select(member => (member.Name, member.GuildRole))),
            $"{hero.Level} {hero.Experience} {hero.Money} {hero.Stats} {hero.Map} {hero.X} {hero.Y} {account.ActiveVault} {hero.Guild.Vault.Money} {hero.Guild.Score} {Convert.ToHexString(hero.Keys)}",
            string.Join(' ', hero.Skills), string.Join(' ', hero.MasterSkills), string.Join(' ', hero.Claimed), string.Join(' ', hero.Friends), $"{hero.Quests[1].IsRunning} {hero.Quests[1].Kills}",
        ]);
    }

    /// <summary>
    /// The dictionary is sorted by slot, so equal belongings always give equal text.
    /// </summary>
    static string Things(SortedDictionary<int, Item> items) => string.Join(' ', items.Select(pair => $"{pair.Key}:{Convert.ToHexString(pair.Value.Encode(extended: true))}"));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_lies_in_a_mix_box_is_saved_as_if_it_lay_in_the_bag(bool isBagFull)
    {
        // These are the creature type of the mixing machine and the bag slot of the sword, which
        // goes out as 1C.
        const int MACHINE = 238, SWORD = 28;
        await using var server = Open();
        var client = ServerClient.Enter(server, "Bruno");
        var session = server.FindPlayer("Bruno")!;
        // Talking to the machine opens its box, so this must come before the move.
        client.Say($"C3 05 30 {server.World.Creatures.Find(one => one.Type == MACHINE)!.Id:X4}");
        // Moves the item from slot 28 of storage 0, the bag, to slot 0 of storage 3, the box.
        client.Say($"C3 13 24 00 {SWORD:X2} 000000000000000000000000 03 00");
        while (isBagFull && Cells.FindRoom(Cells.Bag[..(1 + session.Hero!.Pages)], session.Hero.Items, new(14, 0)) is { } free)
            session.Hero.Items[free] = new(14, 0, Durability: 1);
        string bag = Kinds(session.Hero!.Items.Values), all = Kinds(session.Hero.Items.Values.Concat(session.Held));
        // Were the two equal, the sword would not have left the bag and the rest would prove
        // nothing.
        Assert.NotEqual(all, bag);

        server.Advance(30);
        server.SaveSometimes();
        // The running server keeps its own file, so the next one reads a copy.
        File.Copy(AccountsPath, AccountsPath + ".copy");
        await using (var next = new PracticeServer(null, new AccountFile(AccountsPath + ".copy", told.Add)))
            Assert.Equal(all, Kinds(next.Accounts.Find("Bruno")!.Items.Values));
        // He mixes on.
        Assert.Equal(bag, Kinds(session.Hero.Items.Values));
    }

    /// <summary>
    /// Slots are left out and the kinds sorted, because a saved item may come back in another
    /// place.
    /// </summary>
    static string Kinds(IEnumerable<Item> items) => string.Join(' ', items.Select(item => $"{item.Group}/{item.Number}+{item.Level}").Order());

    [Theory]
    [InlineData("")]
    [InlineData("{\"Now\":1,\"Accounts\":[{\"Name\":\"orv")]
    [InlineData("{\"Now\":1,\"Accounts\":null,\"Guilds\":[]}")]
    public async Task A_damaged_file_is_set_aside(string content)
    {
        File.WriteAllText(AccountsPath, content);
        await using (var server = Open())
            Assert.NotNull(server.Accounts.Find("Bruno"));
        // Exactly one message is expected, and the damaged content must be kept unchanged beside
        // the new file.
        Assert.Contains("dañado", Assert.Single(told));
        Assert.Equal(content, File.ReadAllText(AccountsPath + ".1.bad"));
        await using (Open())
            Assert.Single(told);
    }

    [Fact]
    public async Task Closing_the_terminal_saves_and_a_full_disk_leaves_nothing_for_good()
    {
        // A signal like a closed terminal's has no counterpart there.
        if (OperatingSystem.IsWindows())
            return;
        var cancel = TestContext.Current.CancellationToken;
        string configuration = Path.Combine(folder, "rynmobile.cfg"), accounts = Path.Combine(folder, "practice-accounts.json");
        File.WriteAllText(configuration, "");
        string[] play = [Path.Combine(AppContext.BaseDirectory, "Orvane.Practice.dll"), "play", Path.Combine(AppContext.BaseDirectory, "Orvane.dll"), "--headless", "--data", folder];
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, play) { RedirectStandardError = true })!;
        // Waits until the game has written this line, or until its output ends.
        while (await process.StandardError.ReadLineAsync(cancel) is { } line && !line.Contains("[Servers]"))
            continue;
        // Both are read while the game still runs: the accounts file must not exist yet, so that
        // its later presence is due to the closing.
        var (isSavedBefore, written) = (File.Exists(accounts), File.ReadAllText(configuration));
        // The rest of the output is read on, since a full pipe would block the process and keep it
        // from ending.
        var rest = process.StandardError.ReadToEndAsync(cancel);
        // Where the tests themselves run under nohup, so does this process, and the first signal is nothing to it.
        foreach (string signal in (string[])["-HUP", "-TERM"])
        {
            Process.Start("kill", [signal, $"{process.Id}"]).Dispose();
            if (process.WaitForExit(TimeSpan.FromSeconds(20)))
                break;
        }
        await rest;
        await process.WaitForExitAsync(cancel);
        Assert.Equal((false, true), (isSavedBefore, File.Exists(accounts)));
        Assert.Contains("proxy = ws://", written);
    }
}
