/*
 * Asks the server for passage when the hero reaches a tile inside an entrance of the gate table,
 * which is loaded at first need. Check only sends the request and moves nobody itself.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The areas that lead to other places: who walks into one asks the server to be taken through.</summary>
static class GateTable
{
    const int RECORD = 14, ENTRANCE = 1;
    const double PAUSE = 3;

    readonly record struct Gate(byte Flag, byte Map, byte X1, byte Y1, byte X2, byte Y2, ushort Target, ushort Level)
    {
        public bool Holds(int map, int x, int y) => Flag == ENTRANCE && Map == map && x >= X1 && x <= X2 && y >= Y1 && y <= Y2;
    }

    static readonly LateFile file = new("Gate.bmd", "[Gate] falta");
    static Gate[]? gates;
    static double lastSent = -10;

    /// <summary>To be called for each tile that the hero reaches.</summary>
    public static void Check(int map, int x, int y)
    {
        gates ??= Load();
        // After a request, tiles are ignored until PAUSE has passed, so walking on inside the area
        // does not send one for each tile.
        if (gates is null || Clock.Game - lastSent < PAUSE)
            return;
        // The place in the table is the number that the server gets, so Load must keep all records
        // in file order, even those that are no entrance.
        int number = Array.FindIndex(gates, gate => gate.Holds(map, x, y));
        if (number < 0)
            return;
        lastSent = Clock.Game;
        NetworkManager.Instance?.Send(Request.Marked(0x1C, 0x00).Short(number).Short(0));
        Log.Info($"[Gate] EnterGateRequest puerta {number} (mapa {map}, {x},{y}) -> destino {gates[number].Target}, nivel {gates[number].Level}");
    }

    public static void Reset()
    {
        gates = null;
        file.Reset();
        lastSent = -10;
    }

    static Gate[]? Load()
    {
        if (file.Read() is not { } records)
            return null;
        var found = new Gate[records.Length / RECORD];
        for (int i = 0; i < found.Length; i++)
        {
            ReadOnlySpan<byte> row = DataTable.Unscrambled(records.AsSpan(i * RECORD, RECORD));
            found[i] = new(row[0], row[1], row[2], row[3], row[4], row[5], row.U16LE(6), row.U16LE(10));
        }
        return found;
    }
}
