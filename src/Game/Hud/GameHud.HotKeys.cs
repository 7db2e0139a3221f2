namespace Orvane;

// The keys Q, W, E and R drink potions.
partial class GameHud
{
    public static void UseHotKey(int key) { }

    /// <summary>The bag slot from which a key drinks, -1 for none, and how many potions of its kind there are.</summary>
    public static int HotKeySlot(int key, out int count)
    {
        count = 0;
        return -1;
    }
}
