/*
 * Draws the vault page of the deal window, for the hero's own vault or, in Guilds.VaultMode, the
 * guild's. DrawVault lays down the frame and the first half of the cells, then the choice of
 * vault, the money and its dialog for the own one, or notes for the guild's. The items are read
 * from Dealings.StoreItems; a drop only becomes a request to BagItems.
 */
using Orvane.Engine;

namespace Orvane;

// The own vault with its money, or the guild's.
partial class DealWindow
{
    /// <summary>A vault has a second half of as many cells, which lies in a window of its own.</summary>
    public const int VAULT_HALF = 120;

    const float SHELVES_Y = 36;

    static readonly Color vaultMoney = new(1, 0.3f, 0.3f);

    public static bool IsOwnVault => Dealings.NpcWindow == VAULT && !Guilds.VaultMode;

    /// <summary>One that holds an item is there, whatever the server says.</summary>
    public static bool HasExtension => Dealings.NpcWindow == VAULT
        && (Guilds.VaultMode || Hero.VaultExtended || Dealings.StoreItems.Exists(static item => item.Slot >= VAULT_HALF));

    void DrawVault()
    {
        bool isOwn = IsOwnVault;
        DrawVaultFrame(isOwn ? "Baúl" : "Baúl de guild", titleTop: isOwn ? 2 : 6);
        DrawShelves(0);
        if (isOwn)
        {
            DrawVaultChoice();
            DrawVaultMoney();
            DrawHint(new(12, 368, 166, 24), "Arrastra ítems entre baúl e inventario. Botones de abajo: depositar / retirar zen.");
        }
        else
        {
            Gui.Label(new(12, 342, 166, 22), Guilds.VaultReadOnly ? "Solo lectura (Líder, Segundo y Generales mueven ítems)" : "Zen bloqueado en el baúl de guild", ItemWindows.Note);
            DrawHint(new(12, 368, 166, 24), Guilds.VaultReadOnly
                ? "Puedes mirar el baúl de guild; no mover ítems."
                : "Arrastra ítems entre el baúl de guild y el inventario. Pets ligados y objetos de quest no entran.");
        }
        if (HasExtension)
            DrawExtensionToggle();
        // Comes last, so that the dialog is painted over shelves and buttons.
        if (isOwn)
            DrawMoneyDialog();
    }

    /// <summary>That of a guild looks pale.</summary>
    internal static void DrawVaultFrame(string title, float titleTop)
    {
        // The tint holds for whatever is drawn next, so it is put back before the title, which
        // keeps its full strength.
        var color = Gui.Color;
        if (Guilds.VaultMode)
            Gui.Color = color.WithAlpha(0.45f);
        ItemWindows.DrawFrame("");
        Gui.Color = color;
        ItemWindows.DrawTitle(title, titleTop);
    }

    /// <summary>One half of the vault, from this slot on. It turns red under an item that may not go in.</summary>
    internal static void DrawShelves(int first)
    {
        // 120 cells in 8 columns make 15 rows. VAULT_HALF must stay a multiple of COLUMNS, or the
        // division drops the last, partly filled row.
        const int rows = VAULT_HALF / COLUMNS;
        ItemDrag.DrawGrid(GRID_X, SHELVES_Y, COLUMNS, rows);
        // Moves within the vault are not checked here. The tint is only a sign: a drop still goes
        // to RequestMove below.
        if (ItemDrag.IsCarrying && ItemDrag.From != Storage.Vault && Guilds.VaultBlockReason(ItemDrag.Item, ItemDrag.From, Storage.Vault).Length > 0)
            Gui.Fill(new(GRID_X, SHELVES_Y, COLUMNS * ItemDrag.CELL, rows * ItemDrag.CELL), new(1, 0, 0, 0.28f));
        foreach (var item in Dealings.StoreItems)
        {
            // Slots count through both halves, cells from 0 in each: with first = 120, slot 125 is
            // drawn in cell 5, and a drop on cell 5 asks for slot 125.
            if (item.Slot >= first && item.Slot < first + VAULT_HALF)
                ItemDrag.Draw(GRID_X, SHELVES_Y, COLUMNS, item.Slot - first, item, Storage.Vault);
        }
        if (ItemDrag.DropsIntoGrid(GRID_X, SHELVES_Y, COLUMNS, rows, out int cell))
            BagItems.RequestMove(ItemDrag.Item, ItemDrag.From, Storage.Vault, first + cell);
    }

    static void DrawExtensionToggle()
    {
        var area = new Rect(90, 391, 66, 24);
        if (IsOwnVault)
            Marks.Set("vault.ext", area);
        // Read before the click, so this pass still paints the old state and the next one the new.
        bool isUnfolded = VaultExtensionWindow.IsUnfolded;
        if (Ui.Clicked(area))
            VaultExtensionWindow.IsUnfolded = !isUnfolded;
        Flat.Box(area, isUnfolded ? new(0.45f, 0.32f, 0.08f, 0.9f) : new(0.1f, 0.14f, 0.22f, 0.9f), new(0.95f, 0.78f, 0.25f), 0.8f);
        Gui.Label(area, isUnfolded ? "◀ Plegar ext." : "Extensión ▶", Ui.Text(9, new(1, 0.9f, 0.6f), TextAlign.MiddleCentre, bold: true));
    }
}
