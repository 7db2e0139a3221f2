/*
 * Defines what a boss's sheet holds and reads it from the body of a newer answer. ReadSheet takes
 * the fixed fields first, then specimens, then sections, and last the optional additions, which
 * fill in the sheet and specimens already made. If the body ends too early, the exception leaves
 * ReadSheet before the sheet is handed on, so the previous one stays in place.
 */
using Orvane.Engine;

namespace Orvane;

partial class Bosses
{
    /// <summary>
    /// The server sends these as a byte that is cast, so their order is part of the format: 0, 1,
    /// 2.
    /// </summary>
    public enum SpecimenState { Ordinary, RevivesWithInvasion, WaitsForInvasion }

    /// <summary>One of several that bear the same boss's name.</summary>
    public sealed record Specimen(bool IsAlive, Due Next, int X, int Y, string Name, string Map)
    {
        public SpecimenState State { get; set; }
        /// <summary>Who killed it last; empty when nobody knows.</summary>
        public string Killer { get; set; } = "";
    }

    /// <summary>
    /// Cast from a byte as well, so new kinds belong at the end.
    /// </summary>
    public enum RewardKind { Plain, Good, Golden }

    /// <summary>A table of free texts.</summary>
    public sealed record BossSection(string Title, IReadOnlyList<(RewardKind Kind, string Left, string Right)> Rows);

    /// <summary>All that the server tells about one boss.</summary>
    public sealed record BossSheet : Boss
    {
        public int Tab { get; init; }
        public uint LeastDamage { get; init; }
        public uint MostDamage { get; init; }
        /// <summary>In tenths, as the attack rate.</summary>
        public uint DefenceRate { get; init; }
        public uint AttackRate { get; init; }
        public string Description { get; init; } = "";
        public IReadOnlyList<Specimen> Specimens { get; init; } = [];
        public IReadOnlyList<BossSection> Sections { get; init; } = [];
        /// <summary>Who killed it last; empty when nobody knows.</summary>
        public string Killer { get; set; } = "";
        /// <summary>In real time.</summary>
        public double KilledAt { get; set; }

        public int Alive => Specimens.Count(one => one.IsAlive);
        /// <summary>
        /// When true, Step asks for the sheet again after 10 seconds instead of 30.
        /// </summary>
        public bool IsOutdated => Invasion is { HasBegun: true } || Specimens.Any(one => !one.IsAlive && one.Next.IsOver);
    }

    static BossSheet ReadSheet(ref PacketReader body, int tab)
    {
        // Reading into locals keeps the order of the packet, where the damage limits and rates
        // stand between health and rank.
        int id = body.U8(), monster = body.U16(), level = body.U16();
        uint health = body.U32(), least = body.U32(), most = body.U32(), defence = body.U32(), defenceRate = body.U32(), attackRate = body.U32();
        int rank = body.U16(), resets = body.U16();
        var sheet = new BossSheet
        {
            Tab = tab, Id = id, Monster = monster, Level = level, Rank = rank, FullDamageResets = resets,
            Health = health, LeastDamage = least, MostDamage = most, Defence = defence, DefenceRate = defenceRate, AttackRate = attackRate,
            RespawnSeconds = body.U32(),
            Traits = (BossTraits)body.U8(),
            Name = body.ShortText(),
            Map = body.ShortText(),
            Description = body.LongText(),
            Specimens = ReadSpecimens(ref body),
            Sections = ReadSections(ref body),
        };
        ReadAdditions(ref body, sheet);
        return sheet;
    }

    static Specimen[] ReadSpecimens(ref PacketReader body)
    {
        var specimens = new Specimen[body.U8()];
        // Arguments are evaluated from left to right, so they follow the packet: alive, seconds,
        // X, Y, name, map.
        for (int i = 0; i < specimens.Length; i++)
            specimens[i] = new(body.U8() != 0, Due.In(body.U32()), body.U8(), body.U8(), body.ShortText(), body.ShortText());
        return specimens;
    }

    static BossSection[] ReadSections(ref PacketReader body)
    {
        // A section is a title, a row count and the rows; a count of 0 gives an empty section.
        var sections = new BossSection[body.U8()];
        for (int i = 0; i < sections.Length; i++)
        {
            string title = body.ShortText();
            var rows = new (RewardKind, string, string)[body.U8()];
            for (int row = 0; row < rows.Length; row++)
                rows[row] = ((RewardKind)body.U8(), body.ShortText(), body.ShortText());
            sections[i] = new(title, rows);
        }
        return sections;
    }

    /// <summary>Four blocks in a fixed order. Servers that know only the first ones end there.</summary>
    static void ReadAdditions(ref PacketReader body, BossSheet sheet)
    {
        // The first byte says whether the block has contents. With any value but 1 nothing more is
        // read for it, and the next block starts right after.
        if (body.HasMore && body.U8() == 1)
            sheet.Invasion = new(body.U8() != 0, Due.In(body.U32()));

        // This count is the block's own and may differ from the number of specimens. Surplus
        // states are read and dropped, because skipping the read would shift the blocks that
        // follow; specimens without one stay Ordinary.
        for (int i = 0, count = body.HasMore ? body.U8() : 0; i < count; i++)
        {
            var state = (SpecimenState)body.U8();
            if (i < sheet.Specimens.Count)
                sheet.Specimens[i].State = state;
        }

        if (body.HasMore && body.U8() == 1)
        {
            sheet.Killer = body.ShortText();
            body.U32(); // unknown
            // The server gives seconds since the kill. At clock 500, a kill 120 seconds ago gives
            // 380; one from before the game started gives a negative time, such as 500 - 3600 =
            // -3100.
            sheet.KilledAt = Clock.Unscaled - body.U32();
        }

        // The same rule as for the states: read every name, keep those that have a specimen.
        for (int i = 0, count = body.HasMore ? body.U8() : 0; i < count; i++)
        {
            string killer = body.ShortText();
            if (i < sheet.Specimens.Count)
                sheet.Specimens[i].Killer = killer;
        }
    }
}
