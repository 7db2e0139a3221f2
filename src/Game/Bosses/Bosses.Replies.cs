/*
 * Turns the server's boss packets into the state that the window draws. OnBosses tells the two
 * formats apart and passes the packet to ReadRows or ReadReply; the latter reads either a tab's
 * list or one sheet. Both also record which kind of server answered, and that decides what Step
 * asks next. Fields are read strictly in the order they arrive, so the order of the reads is the
 * format.
 */
using Orvane.Engine;

namespace Orvane;

partial class Bosses
{
    /// <summary>In place of a row count, this byte marks the newer answers.</summary>
    const byte NEWER = 0xFF;

    public static void OnBosses(ReadOnlySpan<byte> packet)
    {
        // Seven bytes are the newer header, since its body starts at index 7.
        if (packet.Length >= 7 && packet[4] == NEWER)
            ReadReply(packet);
        else if (packet.Length >= 5)
            ReadRows(packet);
    }

    static void ReadRows(ReadOnlySpan<byte> packet)
    {
        const int FIRST = 5, SIZE = 28, MOST = 64;
        // Only Unknown gives way, so a late older answer can't undo Newer.
        if (BossesFrom == BossServer.Unknown)
            BossesFrom = BossServer.Older;
        // The length limits the count: 89 bytes that claim 10 rows hold (89 - 5) / 28 = 3, and 3
        // are read.
        var rows = new BossRow[Math.Min(Math.Min(packet[4], (packet.Length - FIRST) / SIZE), MOST)];
        for (int i = 0; i < rows.Length; i++)
        {
            var row = packet.Slice(FIRST + SIZE * i, SIZE);
            rows[i] = new(row.CString(0, 20), row.U16LE(20), row[22], row[23], Due.In(row.U32LE(24)));
        }
        Rows = [.. rows];
    }

    /// <summary>An answer that ends too early changes nothing but what is known of the golden invasion.</summary>
    static void ReadReply(ReadOnlySpan<byte> packet)
    {
        int kind = packet[5];
        if (kind is < 1 or > 6)
            return;
        // Kinds come in pairs, odd for a list and even for a sheet: 3 and 4 both give tab 1, and 5
        // and 6 give tab 2.
        int tab = (kind - 1) / 2;
        var body = new PacketReader(packet[7..]);
        // After a short packet the code below the catch still runs, so even a broken answer
        // settles that the server is Newer.
        try
        {
            if (kind % 2 == 1)
                ReadList(ref body, tab);
            else
                TakeSheet(ReadSheet(ref body, tab));
        }
        catch (EndOfStreamException error)
        {
            Log.Warning($"[Bosses2] paquete v2 sub {kind} corto o inválido ({packet.Length} B): {error.Message}");
        }
        // Whatever the older question would have said no longer matters.
        (BossesFrom, askedOlder) = (BossServer.Newer, false);
    }

    static void ReadList(ref PacketReader body, int tab)
    {
        if (tab == GOLDEN)
            GoldenInvasion = new(body.U8() != 0, Due.In(body.U32()));
        var bosses = new ListedBoss[body.U8()];
        for (int i = 0; i < bosses.Length; i++)
            bosses[i] = ReadBoss(ref body);
        // The invasions are an optional tail, matched to the bosses just read.
        if (tab != GOLDEN && body.HasMore)
            ReadInvasions(ref body, bosses);

        Tabs[tab].Bosses.Clear();
        Tabs[tab].Bosses.AddRange(bosses);
        Tabs[tab].HasAnswer = true;
        // BossesFrom is set after this method returns, so this is logged for the first list and
        // not for each refresh.
        if (BossesFrom != BossServer.Newer)
            Log.Info($"[Bosses2] servidor v2: {bosses.Length} bosses");
    }

    static ListedBoss ReadBoss(ref PacketReader body)
    {
        int id = body.U8(), monster = body.U16(), level = body.U16();
        // Health and defence arrive before rank. The initializer below runs in written order, so
        // its lines can't be rearranged either.
        uint health = body.U32(), defence = body.U32();
        return new()
        {
            Id = id, Monster = monster, Level = level, Health = health, Defence = defence,
            Rank = body.U16(),
            FullDamageResets = body.U16(),
            RespawnSeconds = body.U32(),
            Total = body.U8(),
            Alive = body.U8(),
            Next = Due.In(body.U32()),
            Traits = (BossTraits)body.U8(),
            Name = body.ShortText(),
            Map = body.ShortText(),
        };
    }

    static void ReadInvasions(ref PacketReader body, ListedBoss[] bosses)
    {
        for (int left = body.U8(); left > 0; left--)
        {
            int id = body.U8();
            var invasion = new BossInvasion(body.U8() != 0, Due.In(body.U32()));
            // An id that matches no boss has still been read, which keeps the reader in step for
            // the next one.
            foreach (var boss in bosses)
            {
                if (boss.Id == id)
                    boss.Invasion = invasion;
            }
        }
    }

    static void TakeSheet(BossSheet sheet) => lastSheet = sheet;
}
