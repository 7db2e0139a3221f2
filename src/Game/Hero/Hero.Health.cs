namespace Orvane;

partial class Hero
{
    const int CURRENT = 0xFF, MAXIMUM = 0xFE;

    /// <summary>Comes when something could not be used.</summary>
    internal const int REFUSED = 0xFD;


    /// <summary>Health and shield; the long forms tell of mana and stamina too.</summary>
    public static void OnHealth(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8 || packet[0] != 0xC1)
            return;
        int kind = packet[3];
        if (kind == REFUSED)
            BagItems.OnUseFailed();

        if (packet.Length >= 24 || Protocol.Extended && (kind == MAXIMUM && packet.Length >= 20 || kind == REFUSED && packet.Length >= 12))
        {
            ReadWide(packet, kind);
        }
        else if (packet.Length >= 9)
        {
            int health = packet.U16BE(4), shield = packet.U16BE(7);
            if (kind == CURRENT)
                (Hp, Sd) = (UnwrapHealth(health, MaxHp, Hp, "vida"), UnwrapHealth(shield, MaxSd, Sd, "SD"));
            else if (kind == MAXIMUM)
                (MaxHp, MaxSd) = (AtLeast1(Widen(health, MaxHp)), AtLeast1(Widen(shield, MaxSd)));
        }
    }

    /// <summary>Mana and stamina; the long form tells of health and shield too.</summary>
    public static void OnMana(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8 || packet[0] != 0xC1)
            return;
        int kind = packet[3];
        if (packet.Length >= 24)
        {
            ReadWide(packet, kind);
            return;
        }
        int mana = packet.U16BE(4), stamina = packet.U16BE(6);
        if (kind == CURRENT)
        {
            Mp = UnwrapCur(mana, MaxMp, Mp, "maná");
            Ag = UnwrapCur(stamina, MaxAg, Ag, "AG");
        }
        else if (kind == MAXIMUM)
        {
            MaxMp = AtLeast1(FixMaxMp(mana));
            MaxAg = AtLeast1(FixMaxAg(stamina));
        }
    }

    static void ReadWide(ReadOnlySpan<byte> packet, int kind)
    {
        if (kind == MAXIMUM)
        {
            MaxHp = AtLeast1(packet.I32LE(4));
            MaxSd = AtLeast1(packet.I32LE(8));
            MaxMp = AtLeast1(packet.I32LE(12));
            MaxAg = AtLeast1(packet.I32LE(16));
        }
        else if (kind is CURRENT or REFUSED)
        {
            Hp = packet.I32LE(4);
            Sd = packet.I32LE(8);
            if (kind == CURRENT)
                (Mp, Ag) = (packet.I32LE(12), packet.I32LE(16));
        }
    }

    /// <summary>Health, mana, shield and stamina, 32 bits each.</summary>
    static void ReadMaxima(ReadOnlySpan<byte> packet, int at)
    {
        MaxHp = AtLeast1(packet.I32LE(at));
        MaxMp = AtLeast1(packet.I32LE(at + 4));
        MaxSd = AtLeast1(packet.I32LE(at + 8));
        MaxAg = AtLeast1(packet.I32LE(at + 12));
    }
}
