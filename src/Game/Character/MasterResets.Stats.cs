using System.Buffers.Binary;
using Orvane.Engine;

namespace Orvane;

// The server computes the hero's full statistics and tells them as numbered values when it is asked.
partial class MasterResets
{
    /// <summary>How a value reads: a part or percentage, a whole number, or a factor that stands for what it takes away.</summary>
    enum Form { Percent, Number, Reduction }

    readonly record struct StatRow(int Id, string Label, Form Form);

    static readonly Color header = new(1, 0.78f, 0.24f), nothing = new(0.6f, 0.6f, 0.6f);

    static readonly StatRow[] attack =
    [
        new(20, "Prob. crítico",        Form.Percent),
        new(21, "Prob. excelente",      Form.Percent),
        new(22, "Daño crítico extra",   Form.Number),
        new(23, "Daño excelente extra", Form.Number),
        new(24, "Prob. doble daño",     Form.Percent),
        new(25, "Ignorar defensa",      Form.Percent),
        new(50, "Atravesar SD",         Form.Percent),
        new(45, "Prob. aturdir",        Form.Percent),
    ];

    static readonly StatRow[] defense =
    [
        new(26, "Reducción de daño",      Form.Reduction),
        new(51, "Reducción por armadura", Form.Percent),
        new(27, "Reflejo de daño",        Form.Percent),
        new(48, "Prob. reflejo total",    Form.Percent),
        new(28, "Resist. veneno",         Form.Percent),
        new(29, "Resist. rayo",           Form.Percent),
        new(30, "Resist. hielo",          Form.Percent),
    ];

    static readonly StatRow[] recovery =
    [
        new(31, "Vida al matar", Form.Percent),
        new(34, "Vida al matar", Form.Number),
        new(32, "Maná al matar", Form.Percent),
        new(35, "Maná al matar", Form.Number),
        new(33, "SD al matar",   Form.Percent),
        new(36, "SD al matar",   Form.Number),
        new(37, "Regen. vida",   Form.Percent),
        new(41, "Regen. vida",   Form.Number),
        new(38, "Regen. maná",   Form.Percent),
        new(42, "Regen. maná",   Form.Number),
        new(39, "Regen. SD",     Form.Percent),
        new(43, "Regen. SD",     Form.Number),
        new(40, "Regen. AG",     Form.Percent),
        new(44, "Regen. AG",     Form.Number),
        new(49, "Prob. vida llena al golpear", Form.Percent),
    ];

    static readonly StatRow[] duels = [new(46, "Daño extra PvP", Form.Number), new(47, "Defensa PvP", Form.Number)];

    /// <summary>The open sheet sends it each second, so it is written once.</summary>
    static readonly byte[] statsRequest = Request.Of(0xE8, 0x0A);
    static readonly float[] stats = new float[64];
    static double lastRequest = double.NegativeInfinity;

    /// <summary>The server has told its own numbers since the hero entered the world.</summary>
    public static bool HasStats { get; private set; }

    /// <summary>Grows with each answer: what shows the values is made anew only then.</summary>
    public static int StatChanges { get; private set; }

    /// <summary>1 to 15 are damage, rates, speeds and shield, from 20 on the rows below; 0 for what is not known.</summary>
    public static double Stat(int id) => id > 0 && id < stats.Length ? stats[id] : 0;

    /// <summary>Asks for them, but not sooner than after this many seconds.</summary>
    public static void RequestStats(float atMostEvery)
    {
        if (Clock.Game - lastRequest < atMostEvery)
            return;
        lastRequest = Clock.Game;
        Send(statsRequest);
    }

    public static void ClearStats()
    {
        Array.Clear(stats);
        HasStats = false;
        StatChanges++;
        lastRequest = double.NegativeInfinity;
    }

    /// <summary>The list of further statistics, with the colour of each line.</summary>
    public static List<(string Text, Color Color)> MoreStatsLines()
    {
        List<(string Text, Color Color)> lines = [("Ataque / Attack", header)];
        AddRange("Daño físico", 1);
        AddRange("Daño mágico", 3);
        AddRange("Daño maldición", 5);
        AddRows(attack);
        lines.Add(("Defensa / Defense", header));
        AddNumber("Defensa", 7);
        AddRows(defense);
        lines.Add(("Recuperación / Recovery", header));
        int before = lines.Count;
        AddRows(recovery);
        if (lines.Count == before)
            lines.Add(("-", nothing));
        lines.Add(("PvP", header));
        AddNumber("Tasa ataque PvP", 9);
        AddNumber("Tasa defensa PvP", 11);
        AddRows(duels);
        return lines;

        void AddNumber(string label, int id) => lines.Add(($"{label}: {(int)Stat(id)}", Color.White));

        void AddRange(string label, int id)
        {
            if (Stat(id + 1) > 0)
                lines.Add(($"{label}: {(int)Stat(id)} ~ {(int)Stat(id + 1)}", Color.White));
        }

        void AddRows(StatRow[] rows)
        {
            foreach (var row in rows)
            {
                if (Describe(row.Form, stats[row.Id]) is { } value)
                    lines.Add(($"{row.Label}: {value}", Color.White));
            }
        }
    }

    /// <summary>Null for what is not worth a line.</summary>
    static string? Describe(Form form, float value)
    {
        const float LEAST = 0.0001f;
        if (form == Form.Reduction)
            value = value is > 0 and < 1 ? 1 - value : 0;
        if (value <= LEAST)
            return null;
        // The server may send a part or a percentage.
        return form == Form.Number
            ? Math.Round(value).ToString("0", Cultures.Player)
            : (value <= 1 ? value * 100 : value).ToString("0.0", Cultures.Player) + "%";
    }

    static void ReadStats(ReadOnlySpan<byte> packet)
    {
        const int RECORD = 5;
        for (int i = 0, at = 6; i < packet[5] && at + RECORD <= packet.Length; i++, at += RECORD)
        {
            if (packet[at] > 0 && packet[at] < stats.Length)
                stats[packet[at]] = BinaryPrimitives.ReadSingleLittleEndian(packet[(at + 1)..]);
        }
        if (!HasStats)
            Log.Info($"[MR] stats del servidor: {packet[5]} valores");
        HasStats = true;
        StatChanges++;
    }

    static void ResetStats() => ClearStats();
}
