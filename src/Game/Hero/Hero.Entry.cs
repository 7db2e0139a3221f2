using Orvane.Engine;

namespace Orvane;

// The numbers that come when the hero enters the world, and when it is back from death.
partial class Hero
{
    /// <summary>The character information, in one of three lengths.</summary>
    public static void OnEntered(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 92)
            ReadExtended(packet);
        ReadExperience(packet);
        LocalBuffs.Clear();
        if (packet.Length is >= 56 and < 92)
            ReadClassic(packet);
    }

    public static void OnRespawned(ReadOnlySpan<byte> packet)
    {
        if (Protocol.Extended && packet.Length >= 36)
        {
            Hp = packet.I32LE(8);
            Mp = packet.I32LE(12);
            Sd = packet.I32LE(16);
            Ag = packet.I32LE(20);
            Experience = (long)packet.U64BE(24);
            Money = packet.U32LE(32);
        }
        else
        {
            // The server wakes the dead with full bars; the values follow.
            (Hp, Mp, Sd, Ag) = (MaxHp, MaxMp, MaxSd, MaxAg);
            ReadRespawnExperience(packet);
        }
        LocalBuffs.Clear();
    }

    static void ReadExtended(ReadOnlySpan<byte> packet)
    {
        ReadAttributes(packet);
        Cmd = packet.U16LE(34);
        Hp = packet.I32LE(36);
        MaxHp = AtLeast1(packet.I32LE(40));
        Mp = packet.I32LE(44);
        MaxMp = AtLeast1(packet.I32LE(48));
        Sd = packet.I32LE(52);
        MaxSd = AtLeast1(packet.I32LE(56));
        Ag = packet.I32LE(60);
        MaxAg = AtLeast1(packet.I32LE(64));
        Money = packet.U32LE(68);
        AttackSpeed = packet.U16LE(82);
        MagicSpeed = packet.U16LE(84);
        InventoryExtensions = packet[88];
        Resets = packet.U16LE(90);
        Log.Info($"[NET] CharacterInformationExtended: resets {Resets}, AG {Ag}/{MaxAg}");
    }

    static void ReadClassic(ReadOnlySpan<byte> packet)
    {
        ForgetMaxima();
        Hp = packet.U16LE(34);
        MaxHp = AtLeast1(packet.U16LE(36));
        ReadAttributes(packet);
        if (packet.Length >= 64)
            Cmd = packet.U16LE(62);

        // Completing mana and AG takes the attributes that were just read.
        MaxMp = AtLeast1(FixMaxMp(packet.U16LE(40)));
        Mp = UnwrapCur(packet.U16LE(38), MaxMp, -1, "maná");
        Sd = packet.U16LE(42);
        MaxSd = AtLeast1(packet.U16LE(44));
        MaxAg = AtLeast1(FixMaxAg(packet.U16LE(48)));
        Ag = UnwrapCur(packet.U16LE(46), MaxAg, -1, "AG");
        Money = packet.U32LE(52);
        if (packet.Length >= 69)
            InventoryExtensions = packet[68];
    }

    static void ReadAttributes(ReadOnlySpan<byte> packet)
    {
        Points = packet.U16LE(24);
        Str = packet.U16LE(26);
        Agi = packet.U16LE(28);
        Vit = packet.U16LE(30);
        Ene = packet.U16LE(32);
    }
}
