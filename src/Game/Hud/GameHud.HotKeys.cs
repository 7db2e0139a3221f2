using Orvane.Engine;

namespace Orvane;

// The keys Q, W, E and R drink potions.
partial class GameHud
{
    /// <summary>What they drink: numbers of group 14, -1 for none, and their least level.</summary>
    public static int[] HotKeyType { get; } = [1, 4, -1, -1];
    public static int[] HotKeyLevel { get; } = [0, 0, 0, 0];
    public static readonly string[] HotKeyName = ["Q", "W", "E", "R"];

    public static void UseHotKey(int key) { }

    /// <summary>The bag slot from which a key drinks, -1 for none, and how many potions of its kind there are.</summary>
    public static int HotKeySlot(int key, out int count)
    {
        count = 0;
        return -1;
    }

    /// <summary>The keys as the server keeps them for this character.</summary>
    public static void OnKeyConfiguration(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 34)
            return;
        ReadOnlySpan<int> types = [25, 26, 27, 29], levels = [33, 32, 31, 30];
        for (int key = 0; key < types.Length; key++)
        {
            HotKeyType[key] = packet[types[key]] == 0xFF ? -1 : packet[types[key]];
            HotKeyLevel[key] = packet[levels[key]];
        }
        ReadSkillKeys(packet);
        Log.Info($"[Inv] Atajos QWER: {packet[25]} {packet[26]} {packet[27]} {packet[29]}");
    }

    static void ResetHotKeys()
    {
        ((int[])[1, 4, -1, -1]).CopyTo(HotKeyType, 0);
        Array.Clear(HotKeyLevel);
    }
}
