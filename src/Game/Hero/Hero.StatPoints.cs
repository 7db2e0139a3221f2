/*
 * Spends the hero's free points through the server and books the answer. SendAddStat only asks;
 * Points and the attributes change when OnStatIncrease reads the reply. The attribute has to grow
 * before the maxima are read, because ReadShortMaxima widens mana and stamina with estimates made
 * from the attributes.
 */
namespace Orvane;

partial class Hero
{
    /// <summary>Spends one free point: 0 strength, 1 agility, 2 vitality, 3 energy, 4 command.</summary>
    public static void SendAddStat(int stat)
    {
        if (Points > 0)
            NetworkManager.Instance?.Send(Request.Of(0xF3, 0x06).Byte(stat));
    }

    /// <summary>A point was spent, or refused.</summary>
    public static void OnStatIncrease(ReadOnlySpan<byte> packet)
    {
        const int OK = 0x10;
        if (packet.Length < 5)
            return;
        bool isWide = Protocol.Extended && packet.Length >= 24;
        // The wide form carries the amount at 6. The short one is worth one point and packs
        // success bit and stat into one byte: 0x12 is a success for stat 2, 0x02 a refusal.
        int added = isWide ? packet.U16LE(6) : (packet[4] & OK) != 0 ? 1 : 0, stat = isWide ? packet[4] : packet[4] & 15;
        if (added == 0)
        {
            Status.Show("No se pudo asignar el punto.");
            return;
        }
        AddToStat(stat, added);
        Points = Math.Max(0, Points - added);
        if (isWide)
            ReadMaxima(packet, 8);
        else if (packet.Length >= 12)
            ReadShortMaxima(stat, packet.U16LE(6), packet.U16LE(8), packet.U16LE(10));
    }

    static void AddToStat(int stat, int added)
    {
        switch (stat)
        {
            case 0: Str += added; break;
            case 1: Agi += added; break;
            case 2: Vit += added; break;
            case 3: Ene += added; break;
            case 4: Cmd += added; break;
        }
    }

    /// <summary>0 is "unchanged". The first value is that of the stat which grew.</summary>
    static void ReadShortMaxima(int stat, int healthOrMana, int shield, int stamina)
    {
        // Life has no estimate from attributes, only the former maximum: in the classic protocol,
        // 70000 before and 4500 now give 65536 + 4500 = 70036.
        if (stat == 2 && healthOrMana != 0)
            MaxHp = Widen(healthOrMana, MaxHp);
        if (stat == 3 && healthOrMana != 0)
            MaxMp = FixMaxMp(healthOrMana);
        if (shield != 0)
            MaxSd = Widen(shield, MaxSd);
        if (stamina != 0)
            MaxAg = FixMaxAg(stamina);
    }
}
