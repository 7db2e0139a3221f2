/*
 * Lists the jewels in the bag and the packs in the inventory, with buttons that ask the server to
 * join or split them. Draw calls Count before it draws any row, since the rows and their buttons
 * rely on counts and packs. A click only sends a request; the numbers here change once
 * Hero.InventoryChanges does.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Packs jewels together and apart. The server does it, and changes the inventory.</summary>
sealed class JewelPackWindow() : CollectorWindow("lahap")
{
    const int PACKS = 12, PACK_SIZE = 10, MOST_PACKS = 5;

    /// <summary>The server knows each kind by its index.</summary>
    static readonly (ItemCode Jewel, int Pack)[] kinds =
    [
        (new(14, 13), 30),  (new(14, 14), 31),  (new(14, 16), 136), (new(14, 22), 137), (new(14, 31), 138),
        (new(14, 41), 139), (new(14, 42), 140), (new(12, 15), 141), (new(14, 43), 142), (new(14, 44), 143),
    ];

    // Counted anew when the inventory changes.
    readonly int[] counts = new int[kinds.Length];
    /// <summary>
    /// Kind is an index into kinds, the same number that the request carries.
    /// </summary>
    readonly List<(StoreItem Pack, int Kind)> packs = [];
    int countedAt;

    /// <summary>Long names take two lines.</summary>
    static GuiStyle Plain => Ui.Text(MathF.Max(7, Ui.Pixels(10)), Color.White, TextAlign.MiddleLeft, wrap: true);

    protected override void Draw()
    {
        DrawFrame("Lahap");
        Count();
        var heading = Ui.Text(MathF.Max(7.5f, Ui.Pixels(10)), Heading, TextAlign.MiddleLeft, bold: true);
        Gui.Label(new(14, 32, 162, 12), "Armar packs (500.000 Zen cada 10)", heading);
        for (int kind = 0; kind < kinds.Length; kind++)
            DrawJewel(kind, 46 + 21 * kind);
        Gui.Label(new(14, 262, 162, 12), "Desarmar (1.000.000 Zen)", heading);
        for (int i = 0; i < packs.Count; i++)
            DrawPack(packs[i].Pack, packs[i].Kind, 276 + 21 * i);
        if (packs.Count == 0)
            Gui.Label(new(14, 276, 162, 18), "No tienes packs de joyas en el inventario.", Plain);
    }

    void Count()
    {
        if (countedAt == Hero.InventoryChanges)
            return;
        countedAt = Hero.InventoryChanges;
        Array.Clear(counts);
        packs.Clear();
        foreach (var (slot, item) in Hero.Inventory)
        {
            // Jewels count only from the first bag slot on, one for each item. They are tested by
            // their full code before the packs, because one jewel, 12/15, shares the packs' group.
            // FindIndex gives -1 for other items, which the pattern turns away.
            if (slot >= BagItems.FirstBagSlot && Array.FindIndex(kinds, kind => kind.Jewel == item.Code) is >= 0 and var jewel)
                counts[jewel]++;
            else if (item.Group == PACKS && packs.Count < MOST_PACKS && Array.FindIndex(kinds, kind => kind.Pack == item.Number) is >= 0 and var pack)
                packs.Add((item, pack));
        }
    }

    void DrawJewel(int kind, float y)
    {
        var jewel = kinds[kind].Jewel;
        ItemIcons.Draw(new(14, y, 16, 18), new StoreItem { Group = jewel.Group, Number = jewel.Number });
        Gui.Label(new(32, y, 70, 18), $"{RynGameData.ItemName(jewel)} ({counts[kind]})", Plain);
        // The server gets the size as 0, 1 or 2 for 10, 20 or 30 jewels. With 25 in the bag the
        // first two buttons work.
        for (int size = 0; size < 3; size++)
        {
            if (Button(new(104 + 24 * size, y, 23, 18), $"{PACK_SIZE * (size + 1)}", counts[kind] >= PACK_SIZE * (size + 1)))
                Payment.Send(Request.Of(0xBC, 0x00).Byte(kind).Byte(size).Byte(0));
        }
    }

    static void DrawPack(in StoreItem pack, int kind, float y)
    {
        ItemIcons.Draw(new(14, y, 16, 18), pack);
        // The level of a pack holds its size: level 0 is 10 jewels, level 2 is 30.
        Gui.Label(new(32, y, 100, 18), $"{pack.Name} x{PACK_SIZE * (pack.Level + 1)}", Plain);
        // The key comes from the pack and not from its row, so it stays the same when a pack above
        // disappears.
        Gui.BeginScope(HashCode.Combine(pack.Slot, kind, pack.Level));
        if (Button(new(134, y, 42, 18), "Desarmar", true))
            Payment.Send(Request.Of(0xBC, 0x01).Byte(kind).Byte(pack.Level).Byte(pack.Slot));
        Gui.EndScope();
    }

    static bool Button(Rect area, Caption text, bool enabled)
    {
        // One payment at a time: while one is under way, each button here is off.
        enabled &= !Payment.IsUnderWay;
        return Classic.IsOn ? Classic.Button(area, Classic.Sprite.EmptyVerySmall, text, 7, enabled) : Flat.Button(area, text, 7, enabled);
    }
}
