/*
 * Draws the vault's second half in a window beside the deal window, using DealWindow's frame and
 * shelves from VAULT_HALF on. It shows only while the stored choice is unfolded and DealWindow has
 * an extension.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The second half of the vault, beside the first and as large.</summary>
sealed partial class VaultExtensionWindow() : GameWindow("vaultext")
{
    const string UNFOLDED = "vaultext.open";

    /// <summary>The player's choice outlasts the program.</summary>
    public static bool IsUnfolded
    {
        // Without a stored choice the half counts as unfolded.
        get => Preferences.GetInt(UNFOLDED, 1) == 1;
        set
        {
            Preferences.Set(UNFOLDED, value ? 1 : 0);
            Preferences.Save();
        }
    }

    /// <summary>
    /// Setting this only stores the choice: closing folds later vaults too, and opening shows
    /// nothing while there is no extension.
    /// </summary>
    public override bool IsOpen { get => IsUnfolded && DealWindow.HasExtension; set => IsUnfolded = value; }

    protected override bool IsSurprising => !Dealings.IsExpected;
    protected override float OffsetUnit => ItemWindows.Unit;
    protected override bool CanZoom => false;
    protected override Rect CloseCross => new(164, 6, 18, 18);

    protected override WindowPlace UsualPlace(float zoom) => ItemWindows.Beside(HudWindows.Now.Deal);

    protected override void Draw()
    {
        DealWindow.DrawVaultFrame(Guilds.VaultMode ? "Baúl de guild (ext.)" : "Expanded Vault", titleTop: 3);
        DealWindow.DrawShelves(DealWindow.VAULT_HALF);
        Gui.Label(new(12, 345, 166, 40), "Casillas 121-240. Arrastra ítems entre baúl, extensión e inventario. La X la pliega.", ItemWindows.Note);
    }
}
