/*
 * Ties the parts of the shop window together: OnOpen has CashShop load the catalogue and tell the
 * server, Draw runs all panels for each GUI event, and Close tells the server again. The purchase
 * field links the parts: the cards set it, Draw runs the box while it is set, and it blocks
 * closing by the cross and zooming.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The cash shop: tabs and categories, cards with goods, the account's money, and the box in which one buys.</summary>
sealed partial class CashShopWindow() : GameWindow(new("igs", 0.55f, 1, "igs.scale"))
{
    const float WIDTH = 640, HEIGHT = 429;

    PurchaseBox? purchase;

    /// <summary>The box lies over the window, which waits meanwhile.</summary>
    bool IsWaiting => purchase is not null;

    protected override Rect TitleBar => new(0, 0, 92, 28);
    protected override Rect CloseCross => IsWaiting ? default : new(WIDTH - 21, 4, 16, 16);
    protected override bool CanZoom => !IsWaiting;

    protected override void OnOpen()
    {
        (purchase, page) = (null, 0);
        // Open returns true only with a catalogue loaded, which is why the next step may rely on
        // it not being null.
        IsOpen = CashShop.Open();
        if (IsOpen)
            ShowCatalogue(CashShop.Catalogue!);
    }

    public override void Close()
    {
        base.Close();
        CashShop.Close();
    }

    /// <summary>
    /// Gives up the box first and returns true if there was one; without a box it returns false.
    /// </summary>
    protected override bool Refuse()
    {
        bool asks = purchase is not null;
        purchase = null;
        return asks;
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        float margin = 8 * Ui.ScreenDp;
        // The smaller of the two ratios lets the whole window fit the screen at zoom 1.
        return WindowPlace.Centred(WIDTH, HEIGHT, MathF.Min((Screen.Height - margin) / HEIGHT, (Screen.Width - margin) / WIDTH) * zoom);
    }

    protected override void Draw()
    {
        ShopLook.Ground(Area, ShopLook.FOLDER + "Ingame_Shopback.jpg");
        // Also holds for the empty catalogue that CashShop makes when the folder is missing.
        if (catalogue is not { Packages.Count: > 0 })
        {
            ShopLook.Wrapped(new(110, 120, 360, 60), "No se encontró el catálogo (ConvertedAssets/Local/InGameShopScript).", 8.5f, Color.White, TextAlign.TopCentre);
        }
        else
        {
            DrawTabs();
            DrawCategories();
            DrawGoods();
            DrawPager();
            DrawAccount();
            DrawStorage();
            ShopLook.Text(new(12, 400, 210, 14), CashShop.PurchaseResult, 7.5f, ShopLook.Gold, TextAlign.MiddleLeft);
        }
        // Checked after the panels, so their arrays do not change while being drawn, and before
        // the box, so that it cannot run once more with an old price.
        if (CashShop.Catalogue is { } newest && newest != catalogue)
            TakePrices(newest);
        if (purchase is not null)
            DrawPurchase(purchase);
        else if (IsPressedBeside)
            Close();
    }

    void TakePrices(ShopCatalogue newest)
    {
        ShowCatalogue(newest);
        if (purchase is null)
            return;
        // The box holds a package of the old catalogue, price included, so it cannot be kept.
        purchase = null;
        Status.Show("La lista de precios cambió. Mira el precio nuevo antes de comprar.");
    }

    void DrawPurchase(PurchaseBox box)
    {
        // What lies around the box gets no presses.
        using var around = Pane.Begin("around", Area);
        box.Run(ScreenArea);
        if (!box.IsOpen)
            purchase = null;
    }
}
