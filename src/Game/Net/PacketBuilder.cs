using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;

namespace Orvane;

/// <summary>Builds the requests to the game server. Each call gives a packet of its own.</summary>
static partial class PacketBuilder
{
    const int MOST_STEPS = 15, MOST_TARGETS = 50;

    /// <summary>Account and password travel under the three-byte scramble. Fixes the dialect for this login.</summary>
    public static byte[] Login(string account, string password)
    {
        var packet = new byte[60];
        packet[0] = 0xC3;
        packet[1] = 60;
        packet[2] = 0xF1;
        packet[3] = 0x01;
        WriteScrambled(packet.AsSpan(4, 10), account);
        WriteScrambled(packet.AsSpan(14, 20), password);
        Protocol.FreezeForLogin(account);
        if (Protocol.Extended)
        {
            WriteText(packet.AsSpan(38, 5), OperatorSettings.Get("version"));
            WriteText(packet.AsSpan(43, 16), OperatorSettings.Get("serial"));
        }
        return packet;
    }

    public static byte[] RequestCharacterList() => [0xC1, 0x05, 0xF3, 0x00, 0x00];

    public static byte[] SelectCharacter(string name)
    {
        byte[] packet = [0xC1, 0x0E, 0xF3, 0x03, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0];
        WriteText(packet.AsSpan(4, 10), name);
        return packet;
    }

    public static byte[] CreateCharacter(string name, int classNumber)
    {
        byte[] packet = [0xC1, 0x0F, 0xF3, 0x01, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, (byte)(classNumber * 4)];
        WriteText(packet.AsSpan(4, 10), name);
        return packet;
    }

    public static byte[] DeleteCharacter(string name, string? securityCode)
    {
        var packet = new byte[24];
        ((ReadOnlySpan<byte>)[0xC1, 0x18, 0xF3, 0x02]).CopyTo(packet);
        WriteText(packet.AsSpan(4, 10), name);
        WriteText(packet.AsSpan(14, 10), securityCode ?? "");
        return packet;
    }

    public static byte[] Ping(uint milliseconds)
    {
        byte[] packet = [0xC3, 0x0C, 0x0E, 0x00, 0, 0, 0, 0, 0, 0, 0, 0];
        BinaryPrimitives.WriteUInt32LittleEndian(packet.AsSpan(4), milliseconds);
        return packet;
    }

    /// <summary>At most 15 steps, two in a byte, the first of each pair in its upper half.</summary>
    public static byte[] Walk(int sourceX, int sourceY, ReadOnlySpan<byte> directions, int rotation)
    {
        int steps = Math.Min(directions.Length, MOST_STEPS);
        var packet = new byte[6 + (steps + 1) / 2];
        packet[0] = 0xC1;
        packet[1] = (byte)packet.Length;
        packet[2] = 0xD4;
        packet[3] = (byte)sourceX;
        packet[4] = (byte)sourceY;
        packet[5] = (byte)(rotation << 4 | steps);
        for (int i = 0; i < steps; i++)
            packet[6 + i / 2] |= (byte)((directions[i] & 15) << (i % 2 == 0 ? 4 : 0));
        return packet;
    }

    public static byte[] Hit(ushort targetId, int attackAnimation, int lookingDirection) =>
        [0xC1, 0x07, 0x11, (byte)(targetId >> 8), (byte)targetId, (byte)attackAnimation, (byte)lookingDirection];

    public static byte[] TargetedSkill(int skill, ushort target) =>
        [0xC3, 0x07, 0x19, (byte)(skill >> 8), (byte)skill, (byte)(target >> 8), (byte)target];

    /// <summary>0xFFFF is no extra target.</summary>
    public static byte[] AreaSkill(int skill, int x, int y, int rotation, ushort extraTarget, int counter) =>
    [
        0xC3, 0x0D, 0x1E, (byte)(skill >> 8), (byte)skill, (byte)x, (byte)y, (byte)rotation, 0, 0,
        (byte)(extraTarget >> 8), (byte)extraTarget, (byte)counter,
    ];

    public static byte[] AreaSkillHit(int skill, int x, int y, int hitCounter, ReadOnlySpan<ushort> targets, int animCounter)
    {
        int count = Math.Min(targets.Length, MOST_TARGETS);
        var packet = new byte[9 + 3 * count];
        ((ReadOnlySpan<byte>)
        [
            0xC3, (byte)packet.Length, 0xDB, (byte)(skill >> 8), (byte)skill, (byte)x, (byte)y, (byte)hitCounter, (byte)count,
        ]).CopyTo(packet);
        for (int i = 0; i < count; i++)
        {
            BinaryPrimitives.WriteUInt16BigEndian(packet.AsSpan(9 + 3 * i), targets[i]);
            packet[11 + 3 * i] = (byte)animCounter;
        }
        return packet;
    }

    /// <summary>The classic protocol wants the whole item, the extended one only its place.</summary>
    public static byte[] ItemMove(int fromStorage, int fromSlot, byte[]? item12, int toStorage, int toSlot)
    {
        if (Protocol.Extended)
            return [0xC3, 0x07, 0x24, (byte)fromStorage, (byte)fromSlot, (byte)toStorage, (byte)toSlot];

        var packet = new byte[19];
        ((ReadOnlySpan<byte>)[0xC3, 0x13, 0x24, (byte)fromStorage, (byte)fromSlot]).CopyTo(packet);
        item12.AsSpan(0, Math.Min(item12?.Length ?? 0, 12)).CopyTo(packet.AsSpan(5));
        packet[17] = (byte)toStorage;
        packet[18] = (byte)toSlot;
        return packet;
    }

    public static byte[] BuyItem(int slot) => [0xC3, 0x04, 0x32, (byte)slot];
    public static byte[] SellItem(int slot) => [0xC3, 0x04, 0x33, (byte)slot];
    public static byte[] DropItem(int x, int y, int slot) => [0xC3, 0x06, 0x23, (byte)x, (byte)y, (byte)slot];
    public static byte[] PickupItem(ushort id) => [0xC3, 0x05, 0x22, (byte)(id >> 8), (byte)id];
    public static byte[] ConsumeItem(int slot, int target) => [0xC3, 0x06, 0x26, (byte)slot, (byte)target, 0];

    public static byte[] VaultMoveMoney(int direction, uint amount)
    {
        byte[] packet = [0xC1, 0x08, 0x81, (byte)direction, 0, 0, 0, 0];
        BinaryPrimitives.WriteUInt32LittleEndian(packet.AsSpan(4), amount);
        return packet;
    }

    public static byte[] PetCommand(int mode, ushort target) =>
        [0xC1, 0x07, 0xA7, 0x00, (byte)mode, (byte)(target >> 8), (byte)target];

    /// <summary>As many whole characters as fit; gives their bytes. The rest of the field stays as it is.</summary>
    public static int WriteUtf8(Span<byte> field, string text)
    {
        Utf8.FromUtf16(text, field, out _, out int written);
        return written;
    }

    /// <summary>ASCII, cut at the field's end; the rest stays zero.</summary>
    static void WriteText(Span<byte> field, string text) => Encoding.ASCII.GetBytes(text.AsSpan(0, Math.Min(text.Length, field.Length)), field);

    /// <summary>The whole field is scrambled, its padding too.</summary>
    static void WriteScrambled(Span<byte> field, string text)
    {
        WriteText(field, text);
        for (int i = 0; i < field.Length; i++)
            field[i] ^= OperatorSettings.Xor3[i % OperatorSettings.Xor3.Length];
    }
}
