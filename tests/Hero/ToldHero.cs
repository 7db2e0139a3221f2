using System.Buffers.Binary;

namespace Orvane.Tests;

/// <summary>Gives the hero its numbers as the server does.</summary>
static class ToldHero
{
    public static void Is(int level, int strength = 0, int agility = 0, int vitality = 0, int energy = 0, int command = 0)
    {
        Hero.OnLevelUp([0xC1, 0x08, 0xF3, 0x05, (byte)level, (byte)(level >> 8), 0, 0]);
        byte[] packet = new byte[24];
        int at = 4;
        foreach (int value in (int[])[strength, agility, vitality, energy, command])
        {
            BinaryPrimitives.WriteInt32LittleEndian(packet.AsSpan(at), value);
            at += 4;
        }
        Hero.OnAttributes(packet);
    }

    /// <summary>The speeds come with the extended character information only.</summary>
    public static void Attacks(ushort attackSpeed)
    {
        byte[] packet = new byte[92];
        BinaryPrimitives.WriteUInt16LittleEndian(packet.AsSpan(82), attackSpeed);
        Hero.OnEntered(packet);
    }
}
