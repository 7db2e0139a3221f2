/*
 * Shows the one deal that Dealings knows of, on the page that belongs to it. Each Draw pass looks
 * up Dealings.NpcWindow and calls the vault, mix, trade or shop page; if the window or the mix
 * type has changed since the last Begin, Begin first clears drafts and questions. Closing goes
 * back through Dealings, which also ends the deal at the server.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>What the hero does with an NPC or another player: shop, vault, mix box, trade and personal shops.</summary>
sealed partial class DealWindow() : GameWindow(new("npc", 0.6f, 3.5f, "npc.scale"))
{
    const float GRID_X = 15;
    const int COLUMNS = 8, VAULT = 2;
    internal const int MIX_BOX = 3;

    static readonly Color agreed = new(0.4f, 1, 0.4f);

    /// <summary>Whose drafts and open questions these are.</summary>
    (int Window, int Mix) shown = (-1, 0);

    /// <summary>
    /// Not stored here: setting true does nothing, as Dealings opens the window. After setting
    /// false it can still be true, because CloseNpc refuses while the mix box is filled.
    /// </summary>
    public override bool IsOpen
    {
        get => Dealings.IsShownIn(this);
        set
        {
            if (!value)
                Dealings.CloseNpc();
        }
    }

    protected override bool CanClose => !Dealings.IsMixBoxFilled;
    protected override int Subject => HashCode.Combine(Dealings.NpcWindow, MixRecipes.MixType);
    protected override bool IsSurprising => true;
    protected override float OffsetUnit => ItemWindows.Unit;
    /// <summary>
    /// Ends at 18 for the own vault because the touch areas of the vault choice begin there.
    /// </summary>
    protected override Rect TitleBar => new(0, 0, Area.Width, IsOwnVault ? 18 : 24);
    protected override Rect CloseCross => new(164, 6, 18, 18);
    protected override Rect ZoomButtons => new(8, 3, 34, 14);

    protected override WindowPlace UsualPlace(float zoom)
    {
        float right = MathF.Min(Screen.Width, Ui.SafeArea.Right) - 16 * Ui.ScreenDp;
        return ItemWindows.At(right - ItemWindows.WIDTH * ItemWindows.ScaleFor(zoom), zoom);
    }

    protected override void Draw()
    {
        // One deal can replace another while the window stays open, so OnOpen alone would not be
        // enough to drop the old drafts.
        if (shown != (Dealings.NpcWindow, MixRecipes.MixType))
            Begin();
        switch (Dealings.NpcWindow)
        {
            case VAULT: DrawVault(); break;
            case MIX_BOX: DrawMix(); break;
            case Dealings.WinTrade: DrawTrade(); break;
            case Dealings.WinMyShop: DrawOwnShop(); break;
            case Dealings.WinOtherShop: DrawOtherShop(); break;
            default: DrawShop(); break;
        }
    }

    protected override void OnOpen() => Begin();

    protected override bool Refuse()
    {
        // Has to be read before the fields are cleared. If anything was open, this step back only
        // closes that, and base.Refuse is not reached.
        bool asks = asksToMix || picksVault || editsZen || takesMoneyOut is not null;
        asksToMix = picksVault = editsZen = false;
        takesMoneyOut = null;
        return asks || base.Refuse();
    }

    void Begin()
    {
        shown = (Dealings.NpcWindow, MixRecipes.MixType);
        picksVault = editsZen = asksToMix = false;
        takesMoneyOut = null;
        zen = price = "";
        pricedSlot = -1;
        mixOf = default;
        Ask(null);
    }

    /// <summary>The item tapped last, or what the window is for.</summary>
    static void DrawHint(Rect area, string usual) => Gui.Label(area, BagItems.InfoText.Length > 0 ? BagItems.InfoText : usual, ItemWindows.Note);
}
