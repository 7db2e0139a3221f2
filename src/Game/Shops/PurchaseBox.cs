/*
 * Runs the box for one package, called through Run for each GUI event. A plain package goes from
 * "Buy" to a confirmation and is sent by "OK"; a custom one is sent by "Buy" at once. The box only
 * sets IsOpen to false when it is done, and the window then drops it.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Buys one package of the cash shop. A plain one is confirmed first; of a custom one the player chooses level and options before,
/// and pays for the level.
/// </summary>
sealed partial class PurchaseBox(ShopCatalogue.Package package)
{
    /// <summary>For the item window, which offers nothing to do with such a thing.</summary>
    public const Storage Place = (Storage)(-20);

    const float WIDTH = 198, HEIGHT = 324;

    /// <summary>
    /// One for each button that sends a purchase: "Buy" of a custom package and "OK". "Buy" of a
    /// plain one only leads to the confirmation and goes without.
    /// </summary>
    PressGuard guard, confirmGuard;
    bool isConfirming;

    public bool IsOpen { get; private set; } = true;

    /// <summary>One GUI event, in the middle of the shop.</summary>
    public void Run(Rect shop)
    {
        // Disposed in reverse order: the pane ends first, then the GUI state from before the
        // scaling returns.
        using var state = Gui.KeepState();
        float scale = MathF.Min(0.94f * Screen.Height / HEIGHT, 0.9f * Screen.Width / WIDTH), width = WIDTH * scale;
        // Centred on the shop sideways, but kept on the screen if the shop lies near an edge; in
        // height it is centred on the screen. Rounding gives whole pixels.
        Gui.SetScale(scale, new(MathF.Round(Maths.Clamp(shop.Centre.X - width / 2, 0, Screen.Width - width)), MathF.Round((Screen.Height - HEIGHT * scale) / 2)));
        var area = new Rect(0, 0, WIDTH, HEIGHT);
        using var pane = Pane.Begin("purchase", area);

        ShopLook.Ground(area, ShopLook.FOLDER + "ingame_pack_back01.tga");
        ShopLook.Text(new(0, 8, WIDTH, 14), isConfirming ? "Confirmación de compra" : "Shop", 9, Color.White, bold: true);
        DrawItem();
        // The plain price is enough, since only packages that are not custom reach the
        // confirmation.
        if (isConfirming)
            ShopLook.Wrapped(new(14, 122, 170, 120), $"¿Comprar {package.Name} por {package.Price:N0} {package.Unit}?", 8.5f, Color.White, TextAlign.MiddleCentre);
        else if (package.IsCustom)
            DrawChoices();
        else
            DrawDescription();
        // A custom price of 1000 at level 5 gives 200 + 1000 + 0.5, cut to 1200; the half makes
        // the cast round.
        if (!isConfirming)
            ShopLook.Text(new(110, 260, 74, 12), $"{Price:N0} {package.Unit}", 8.5f, ShopLook.Gold, TextAlign.MiddleRight, bold: true);
        DrawButtons();
    }

    void DrawItem()
    {
        var area = new Rect(50, 34, 96, 60);
        if (Gui.Event.IsRepaint)
            ShopLook.Item(area, package.Item, ShopItems.IsItem(package.Item) ? Preview() : default);
        ShopLook.Text(new(4, 98, 190, 14), package.Name, 8.5f, ShopLook.Name, bold: true);
        if (!isConfirming && ShopItems.IsItem(package.Item) && Ui.Clicked(area))
            ItemTooltip.Show(Preview(), Place, -1);
    }

    void DrawDescription()
    {
        ShopLook.Wrapped(new(14, 118, 170, 130), package.Description, 8, Color.White, TextAlign.TopCentre);
        if (!ShopItems.HasSockets(package.Item))
            return;
        // Only the package's name tells a set from a single piece: "complet" anywhere in it, or
        // "Set " at its start, in upper or lower case.
        bool isSet = package.Name.Contains("Complet", StringComparison.OrdinalIgnoreCase) || package.Name.StartsWith("Set ", StringComparison.OrdinalIgnoreCase);
        ShopLook.Text(new(4, 246, 190, 12), isSet ? "Incluye 2 sockets vacíos por pieza" : "Incluye 2 sockets vacíos", 8, socketColor, bold: true);
    }

    void DrawButtons()
    {
        Rect yes = new(36, 286, 52, 26), no = new(110, 286, 52, 26);
        // "OK" appears where "Buy" was.
        if (isConfirming)
        {
            if (ShopLook.Button(yes, "OK", takesPresses: confirmGuard.TakesPresses()))
                Buy();
        }
        else if (ShopLook.Button(yes, "Buy", IsComplete, takesPresses: !package.IsCustom || guard.TakesPresses()))
        {
            if (package.IsCustom)
                Buy();
            else
                isConfirming = true;
        }
        // Closes the box from the confirmation too, without going back a step.
        if (ShopLook.Button(no, "Cancel"))
            IsOpen = false;
    }

    void Buy()
    {
        // Stays open when nothing was sent, so the choices are kept. Level 9 with option 3 is sent
        // as 9 | 48 = 57 in place of the item's code; a plain package sends its code and no
        // options.
        IsOpen = !CashShop.Buy(package.Id, package.Category, package.IsCustom ? level | option << 4 : package.Item, package.Currency, package.IsCustom ? ChosenBits : (byte)0);
    }
}
