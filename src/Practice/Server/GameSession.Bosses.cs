/*
 * Answers questions about bosses with lists or with the sheet of one. TellBosses reads the words
 * of the command and picks the reply; each reply combines the fixed data in Boss.All with the
 * creatures now in the world, found by Specimens. The newer replies are written field by field
 * through Reply, which adds the header and the length. Nothing here changes the world.
 */
using System.Globalization;
using System.Text;

namespace Orvane.Practice;

/// <summary>Great monsters and when they come back.</summary>
partial class GameSession
{
    const uint NO_TIME = uint.MaxValue;

    /// <summary>Answers what the newer windows ask for: a list, or the sheet of one. The bare command gets the old list.</summary>
    void TellBosses(Character hero, string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // With this trouble on, only the bare command is answered; the newer ones meet silence.
        if (server.Troubles.OldBosses && words.Length > 0)
            return;
        switch (words)
        {
            case []:
                Send(OldBossList());
                break;
            case ["lista"]:
                Send(BossList(tab: 0, sub: 1));
                break;
            case ["dorada"]:
                Send(BossList(tab: 1, sub: 3));
                break;
            case ["kalima"]:
                Send(BossList(tab: 2, sub: 5));
                break;
            case ["ficha" or "fichad" or "fichak", var number] when int.TryParse(number, CultureInfo.InvariantCulture, out int id):
                // The ending of the word names the tab, which must match as well as the number.
                int tab = words[0] == "ficha" ? 0 : words[0] == "fichad" ? 1 : 2;
                // If no boss fits, the result has no Name, the pattern fails and nothing is sent.
                if (Boss.All.FirstOrDefault(boss => boss.Tab == tab && boss.Id == id) is { Name: not null } boss)
                    Send(BossSheet(boss));
                break;
        }
    }

    /// <summary>Who of a kind is somewhere in the world.</summary>
    Creature[] Specimens(Boss boss) => [.. server.World.Creatures.Where(one => one.Type == boss.Type && one.Map == boss.Map)];

    /// <summary>
    /// Gives the seconds until the first absent one returns: with 90 and 40 to go it is 40, and one
    /// overdue counts as 0. NO_TIME means that none is absent, either because all are there or
    /// because there are none.
    /// </summary>
    uint ReturnsIn(Creature[] specimens) =>
        specimens.Where(one => !one.IsThere).Select(one => (uint)Math.Max(0, one.BackAt - server.Now)).DefaultIfEmpty(NO_TIME).Min();

    Packet OldBossList()
    {
        // A row is 20 bytes of name, 2 of map, 1 each for how many exist and how many are there,
        // and 4 for the time.
        const int ROW = 28;
        var bosses = Boss.All.Where(boss => boss.Tab == 0).ToArray();
        var list = Packet.Long(5 + ROW * bosses.Length, 0xED).Byte(4, bosses.Length);
        for (int i = 0; i < bosses.Length; i++)
        {
            var specimens = Specimens(bosses[i]);
            int at = 5 + ROW * i;
            list.Text(at, bosses[i].Name, 20).Bytes16LE(at + 20, bosses[i].Map).Byte(at + 22, specimens.Length).Byte(at + 23, specimens.Count(one => one.IsThere)).Bytes32LE(at + 24, ReturnsIn(specimens));
        }
        return list;
    }

    Packet BossList(int tab, byte sub)
    {
        var bosses = Boss.All.Where(boss => boss.Tab == tab).ToArray();
        return Reply(sub, body =>
        {
            // Only this tab has five more bytes ahead of the count: whether the golden invasion is
            // on, and the seconds until it comes.
            if (tab == 1)
            {
                body.Write((byte)(server.IsOn(Invaders.GOLDEN) ? 1 : 0));
                body.Write((uint)(server.MinutesTo(Invaders.GOLDEN) * 60));
            }
            body.Write((byte)bosses.Length);
            foreach (var boss in bosses)
            {
                var specimens = Specimens(boss);
                body.Write((byte)boss.Id);
                // BinaryWriter takes the width from the type of its argument, so these casts set
                // the layout; changing one shifts all that follows.
                body.Write((ushort)boss.Type);
                body.Write((ushort)boss.Level);
                body.Write(boss.Health);
                body.Write(boss.Level * 4);
                body.Write((ushort)(boss.Level / 50));
                body.Write((ushort)(boss.Level / 20));
                body.Write((uint)Boss.ABSENCE);
                body.Write((byte)specimens.Length);
                body.Write((byte)specimens.Count(one => one.IsThere));
                body.Write(ReturnsIn(specimens));
                body.Write((byte)0);
                Write(body, boss.Name);
                Write(body, boss.Place);
            }
        });
    }

    /// <summary>
    /// The sheets use the even codes 2, 4 and 6 for tabs 0, 1 and 2, each one above the code of its
    /// tab's list.
    /// </summary>
    Packet BossSheet(Boss boss) => Reply((byte)(2 * boss.Tab + 2), body =>
    {
        var specimens = Specimens(boss);
        body.Write((byte)boss.Id);
        body.Write((ushort)boss.Type);
        body.Write((ushort)boss.Level);
        foreach (int number in (int[])[boss.Health, boss.Level * 2, boss.Level * 3, boss.Level * 4, boss.Level * 30, boss.Level * 50])
            body.Write(number);
        body.Write((ushort)(boss.Level / 50));
        body.Write((ushort)(boss.Level / 20));
        body.Write((uint)Boss.ABSENCE);
        body.Write((byte)0);
        Write(body, boss.Name);
        Write(body, boss.Place);
        byte[] description = Encoding.UTF8.GetBytes(boss.Description);
        // The description has two bytes of length, unlike the names, which have one.
        body.Write((ushort)description.Length);
        body.Write(description);

        body.Write((byte)specimens.Length);
        foreach (var one in specimens)
        {
            body.Write((byte)(one.IsThere ? 1 : 0));
            // Here each specimen has its own time, and NO_TIME stands for one that is there.
            body.Write(one.IsThere ? NO_TIME : (uint)Math.Max(0, one.BackAt - server.Now));
            body.Write((byte)one.X);
            body.Write((byte)one.Y);
            Write(body, boss.Name);
            Write(body, boss.Place);
        }
        // One section: what one gets.
        body.Write((byte)1);
        Write(body, "Recompensas");
        body.Write((byte)1);
        body.Write((byte)1);
        Write(body, boss.Prize.Kind.Name);
        Write(body, "100 %");
    });

    /// <summary>
    /// The body is written first because the packet needs its length. The writer is disposed before
    /// that length is read, so that everything is flushed, and leaveOpen keeps the stream readable.
    /// </summary>
    static Packet Reply(byte sub, Action<BinaryWriter> write)
    {
        var body = new MemoryStream();
        using (var writer = new BinaryWriter(body, Encoding.UTF8, leaveOpen: true))
            write(writer);
        return Packet.Long(7 + (int)body.Length, 0xED, 0xFF, sub).Block(7, body.ToArray());
    }

    /// <summary>One byte of length, then the text.</summary>
    static void Write(BinaryWriter body, string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        // The length counts UTF-8 bytes, not letters: \"ñ\" counts as 2. A text must fit in 255
        // bytes.
        body.Write((byte)bytes.Length);
        body.Write(bytes);
    }
}
