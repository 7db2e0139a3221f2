/*
 * Packs the helper's settings into a fixed packet of 261 bytes and reads them back. Serialize puts
 * flags into single bits, small numbers into halves of a byte, and skills and times into
 * little-endian words; Deserialize takes the same places apart by number, so a field that moves
 * must move in both. The names of extra items follow from byte 69 in places of equal size. Bits
 * and Bit, and likewise Nibbles and the shifts in Deserialize, must agree on which end comes
 * first.
 */
using System.Buffers.Binary;
using System.Text;

namespace Orvane;

// The record as it travels, header included.
partial class HelperSettings
{
    public const int LENGTH = 261, LEAST_LENGTH = 69;
    const int NAMES = 69, NAME_SIZE = 15, MOST_NAMES = 12;

    // Where the hand-over to the server changes the potions.
    public const int POTION_BYTE = 27, FLAGS_BYTE = 29;

    /// <summary>
    /// Numbers are cut, not checked: a range of 16 goes out as 0, and a threshold of 55 as 5, which
    /// comes back as 50. Bytes that get no value, such as byte 4, stay zero.
    /// </summary>
    public byte[] Serialize()
    {
        byte[] packet = new byte[LENGTH];
        new byte[] { 0xC2, LENGTH >> 8, LENGTH & 0xFF, 0xAE }.CopyTo(packet, 0);
        packet[5] = Bits(false, false, false, PickJewel, PickAncient, PickExcellent, PickZen, PickExtra);
        packet[6] = Nibbles(HuntingRange, ObtainRange);
        // Ten words fill bytes 7 to 26, right up to POTION_BYTE. An eleventh value would be
        // overwritten by the lines below.
        Write(7, MaxSecondsAway & 15, BasicSkill, Skill1.Number, Skill1.Delay, Skill2.Number, Skill2.Delay, BuffInterval, Buffs[0], Buffs[1], Buffs[2]);
        packet[POTION_BYTE] = Nibbles(PotionThreshold / 10, HealThreshold / 10);
        // The heal threshold goes out a second time in the upper half; Deserialize takes it from
        // POTION_BYTE alone.
        packet[28] = Nibbles(HealPartyThreshold / 10, HealThreshold / 10);
        packet[FLAGS_BYTE] = Bits(AutoPotion, AutoHeal, DrainLife, LongRangeCounterAttack, ReturnToOriginalPosition, UseCombo, SupportParty, AutoHealParty);
        // Six flags leave bits 6 and 7 free for the condition, 0 to 3. In the next byte it sits in
        // bits 3 and 4, where two false flags hold the place.
        packet[30] = (byte)(Bits(BuffDurationParty, UseDarkRaven, BuffDuration, Skill1.OnTimer, Skill1.OnCondition, Skill1.CountsAttackers) | (Skill1.SubCondition & 3) << 6);
        packet[31] = (byte)(Bits(Skill2.OnTimer, Skill2.OnCondition, Skill2.CountsAttackers, false, false, RepairItem, PickAll, PickSelected) | (Skill2.SubCondition & 3) << 3);
        packet[32] = (byte)DarkRavenMode;
        packet[33] = Bits(UseSelfDefense, AutoAcceptFriend, AutoAcceptGuild, FallbackBasicAttack, UseAGPotion, AutoAcceptParty, AutoRejectParty, AttackPriority);
        packet[34] = Nibbles(AGPotionThreshold / 10, 0);
        for (int i = 0; i < Math.Min(ExtraItems.Count, MOST_NAMES); i++)
        {
            byte[] name = Encoding.ASCII.GetBytes(ExtraItems[i]);
            // At most 14 bytes are copied, so the last one of the place stays zero and ends the
            // name.
            name.AsSpan(0, Math.Min(name.Length, NAME_SIZE - 1)).CopyTo(packet.AsSpan(NAMES + NAME_SIZE * i));
        }
        return packet;

        void Write(int at, params ReadOnlySpan<int> values)
        {
            foreach (int value in values)
            {
                BinaryPrimitives.WriteUInt16LittleEndian(packet.AsSpan(at), (ushort)value);
                at += 2;
            }
        }
    }

    /// <summary>What is too short, or empty, gives a new record.</summary>
    public static HelperSettings Deserialize(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < LEAST_LENGTH)
            return new();
        byte picks = packet[5], first = packet[30], second = packet[31], flags = packet[FLAGS_BYTE], more = packet[33];
        // A setting left out here would come back with its default instead of what was stored.
        var read = new HelperSettings
        {
            PickJewel = Bit(picks, 3), PickAncient = Bit(picks, 4), PickExcellent = Bit(picks, 5), PickZen = Bit(picks, 6), PickExtra = Bit(picks, 7),
            HuntingRange = packet[6] & 15, ObtainRange = packet[6] >> 4, MaxSecondsAway = packet.U16LE(7) & 15, BasicSkill = packet.U16LE(9),
            Skill1 = new()
            {
                Number = packet.U16LE(11), Delay = packet.U16LE(13), OnTimer = Bit(first, 3), OnCondition = Bit(first, 4), CountsAttackers = Bit(first, 5), SubCondition = first >> 6,
            },
            Skill2 = new()
            {
                Number = packet.U16LE(15), Delay = packet.U16LE(17), OnTimer = Bit(second, 0), OnCondition = Bit(second, 1), CountsAttackers = Bit(second, 2), SubCondition = second >> 3 & 3,
            },
            BuffInterval = packet.U16LE(19), BuffDurationParty = Bit(first, 0), BuffDuration = Bit(first, 2),
            PotionThreshold = (packet[POTION_BYTE] & 15) * 10, HealThreshold = (packet[POTION_BYTE] >> 4) * 10,
            HealPartyThreshold = (packet[28] & 15) * 10, AGPotionThreshold = (packet[34] & 15) * 10,
            AutoPotion = Bit(flags, 0), AutoHeal = Bit(flags, 1), DrainLife = Bit(flags, 2), LongRangeCounterAttack = Bit(flags, 3),
            ReturnToOriginalPosition = Bit(flags, 4), UseCombo = Bit(flags, 5), SupportParty = Bit(flags, 6), AutoHealParty = Bit(flags, 7),
            UseDarkRaven = Bit(first, 1), DarkRavenMode = packet[32], RepairItem = Bit(second, 5), PickAll = Bit(second, 6), PickSelected = Bit(second, 7),
            UseSelfDefense = Bit(more, 0), AutoAcceptFriend = Bit(more, 1), AutoAcceptGuild = Bit(more, 2), FallbackBasicAttack = Bit(more, 3),
            UseAGPotion = Bit(more, 4), AutoAcceptParty = Bit(more, 5), AutoRejectParty = Bit(more, 6), AttackPriority = Bit(more, 7),
        };
        (read.Buffs[0], read.Buffs[1], read.Buffs[2]) = (packet.U16LE(21), packet.U16LE(23), packet.U16LE(25));
        // Only places that lie wholly inside the packet are read: 84 bytes hold one name at most,
        // 69 hold none.
        for (int at = NAMES; at < NAMES + NAME_SIZE * MOST_NAMES && at + NAME_SIZE <= packet.Length; at += NAME_SIZE)
        {
            if (packet.CString(at, NAME_SIZE) is { Length: > 0 } name)
                read.ExtraItems.Add(name);
        }
        // Both ranges at 0 together with the plain attack count as empty. Whatever else was read,
        // names too, then gives way to the defaults.
        return read is { HuntingRange: 0, ObtainRange: 0, BasicSkill: 0 } ? new() : read;
    }

    static bool Bit(byte value, int bit) => (value >> bit & 1) != 0;

    /// <summary>
    /// Nibbles(6, 5) gives 0x56: the first number is the lower half.
    /// </summary>
    static byte Nibbles(int low, int high) => (byte)(low & 15 | (high & 15) << 4);

    /// <summary>The first flag is the lowest bit.</summary>
    static byte Bits(params ReadOnlySpan<bool> flags)
    {
        // True, false, true gives 1 + 4 = 5.
        int value = 0;
        for (int i = 0; i < flags.Length; i++)
            value |= flags[i] ? 1 << i : 0;
        return (byte)value;
    }
}
