/*
 * Fills the window's left and middle as a cascade: a tab decides the categories, a category
 * decides the goods, and the page picks which nine of them lie on the cards. Each choice resets
 * what depends on it, so Choose ends in ShowGoods, and ShowGoods goes back to page 0. The draw
 * methods read these fields and also handle presses, so a press can change them in the middle of a
 * pass. Buying only sets the purchase field; the window's Draw then runs the box.
 */
using Orvane.Engine;

namespace Orvane;

// Tabs, the categories below them, and the goods of one category on cards.
partial class CashShopWindow
{
    const int CARDS = 9, COLUMNS = 3;
    const float CARD_WIDTH = 122, CARD_HEIGHT = 121, CATEGORY_HEIGHT = 33;

    static readonly Color
        chosenFill = new(0.3f, 0.25f, 0.15f), fill = new(0.12f, 0.1f, 0.08f), discountFill = new(0.75f, 0.08f, 0.06f, 0.92f),
        saleFill = new(0.804f, 0.071f, 0.071f, 0.941f), launchFill = new(0.588f, 0.039f, 0.039f, 0.902f),
        oldPrice = new(0.686f, 0.686f, 0.686f), strike = new(0.95f, 0.15f, 0.15f);

    static readonly Rect grid = new(98, 30, 376, 362);

    readonly Scroller column = new();
    /// <summary>
    /// The catalogue from which the arrays below were taken. The window compares it with
    /// CashShop.Catalogue to notice new prices.
    /// </summary>
    ShopCatalogue? catalogue;
    ShopCatalogue.Category[] roots = [], categories = [];
    ShopCatalogue.Package[] goods = [];
    /// <summary>
    /// Runs parallel to goods, with the same index for both; default where the package's code is no
    /// item.
    /// </summary>
    StoreItem[] items = [];
    ShopCatalogue.Category? root, category;
    int page;

    /// <summary>
    /// Rounds up: 9 goods make (9 + 8) / 9 = 1 page, 10 make 2. An empty category still counts as
    /// one page, so the highest page index stays 0 or more.
    /// </summary>
    int Pages => Math.Max(1, (goods.Length + CARDS - 1) / CARDS);

    /// <summary>Another one begins with its first category; the same one is shown as it was left.</summary>
    void ShowCatalogue(ShopCatalogue shown)
    {
        // Compares references, so a catalogue that was read again counts as another one even with
        // the same content.
        if (catalogue == shown)
            return;
        (catalogue, roots) = (shown, shown.Roots);
        Choose(roots.FirstOrDefault());
    }

    /// <summary>
    /// Without tabs this gets null: Below then finds nothing, and ShowGoods(null) lists the
    /// packages whose category is 0. The same goods appear for a tab that has no categories. The
    /// catalogue must be set before.
    /// </summary>
    void Choose(ShopCatalogue.Category? tab)
    {
        (root, categories) = (tab, catalogue!.Below(tab));
        // The new list may be shorter than the old scroll position.
        column.Place = 0;
        ShowGoods(categories.FirstOrDefault());
    }

    void ShowGoods(ShopCatalogue.Category? chosen)
    {
        (category, goods, page) = (chosen, catalogue!.In(chosen), 0);
        // Made once for each choice and not at each draw; it must be renewed whenever goods
        // changes.
        items = [.. goods.Select(package => ShopItems.IsItem(package.Item) ? ShopItems.Make(package.Item) : default)];
    }

    void DrawTabs()
    {
        // Tabs share 387 units but grow no wider than 76: five get 76 each, six get 64.5.
        float width = MathF.Min(76, 387f / Math.Max(roots.Length, 1));
        for (int i = 0; i < roots.Length; i++)
        {
            var area = new Rect(95 + width * i, 0, width, 23);
            bool isChosen = roots[i] == root;
            ShopLook.State(area, ShopLook.FOLDER + "ingame_Tab_Up.tga", isChosen ? 1 : 0, 2, isChosen ? chosenFill : fill);
            ShopLook.Text(new(area.X + 3, 2, width - 6, 21), roots[i].Name, 8.5f, isChosen ? ShopLook.Gold : Color.White, bold: true);
            if (Ui.Clicked(area))
                Choose(roots[i]);
        }
    }

    void DrawCategories()
    {
        // The content ends at the bottom of the last button: 33 * (n - 1) + 3 + 27 = 33 * n - 3.
        column.Begin(new(6, 28, 88, 362), CATEGORY_HEIGHT * categories.Length - 3);
        column.Drag();
        for (int i = 0; i < categories.Length; i++)
        {
            var area = new Rect(7, CATEGORY_HEIGHT * i + 3, 73, 27);
            if (column.IsTapped(area))
                ShowGoods(categories[i]);
            if (!column.Shows(area))
                continue;
            bool isChosen = categories[i] == category;
            ShopLook.State(area, ShopLook.FOLDER + "ingame_Bt01.tga", isChosen ? 2 : 0, 3, isChosen ? chosenFill : fill);
            // Links two buttons: 8 high, it spans the gap of 6 and overlaps both by 1. The last
            // button has none below to link to.
            if (i < categories.Length - 1)
                Classic.Picture(new(41.5f, area.Bottom - 1, 4, 8), ShopLook.FOLDER + "ingame_Deco_Center.tga");
            ShopLook.Text(new(area.X + 3, area.Y, area.Width - 6, area.Height), categories[i].Name, 7.5f, isChosen ? ShopLook.Gold : Color.White, bold: true);
        }
        column.End();
        // A lantern hangs from the last one where there is room.
        if (categories.Length > 0 && CATEGORY_HEIGHT * categories.Length <= 365)
            Classic.Picture(new(6, 28 + CATEGORY_HEIGHT * categories.Length - 7, 47, 100), ShopLook.FOLDER + "ingame_Deco_Dn.tga");
    }

    void DrawGoods()
    {
        for (int slot = 0; slot < CARDS; slot++)
        {
            // Slots run row by row: slot 5 is column 2 of row 1, at x = 244 and y = 121.
            float x = CARD_WIDTH * (slot % COLUMNS), y = CARD_HEIGHT * (slot / COLUMNS);
            int number = CARDS * page + slot;
            if (number >= goods.Length)
            {
                // Places after the last of the goods show the shop's sign and have no button.
                Classic.Picture(new(x + 128, y + 52, 57, 57), ShopLook.SIGN);
                continue;
            }
            DrawCard(x, y, goods[number], items[number]);
            // The reach is larger than the picture, but begins at y + 122, where the area of
            // CardAt ends (34 + 88), so button and card do not compete for a tap.
            if (ShopLook.Button(new(x + 162, y + 126, 52, 26), "Buy", reach: new(x + 158, y + 122, 58, 32)))
                purchase = new(goods[number]);
        }
        FollowGrid();
    }

    static void DrawCard(float x, float y, ShopCatalogue.Package package, in StoreItem item)
    {
        // A card takes no presses itself, so other events have nothing to do here.
        if (!Gui.Event.IsRepaint)
            return;
        ShopLook.Text(new(x + 105, y + 36, 104, 12), package.Name, 8.5f, Color.White);
        ShopLook.Item(new(x + 104, y + 52, 104, 56), package.Item, item);
        if (package.IsOnSale)
            DrawSale(x, y, package);
        if (package.Discount is { } discount)
        {
            var tag = new Rect(x + 103, y + 50, 40, 10);
            Gui.Fill(tag, discountFill);
            ShopLook.Text(tag, discount, 6.5f, Color.White, bold: true);
        }
        ShopLook.Text(new(x + 105, y + 109, 104, 12), $"{package.Price:N0} {package.Unit}", 8.5f, ShopLook.Gold);
    }

    static void DrawSale(float x, float y, ShopCatalogue.Package package)
    {
        // Beside the discount, if there is one.
        var badge = new Rect(x + (package.Discount is null ? 127 : 146), y + 51, 60, 11);
        Gui.Fill(badge, saleFill);
        ShopLook.Text(badge, "OFERTA", 8, Color.White, bold: true);
        var launch = new Rect(x + 107, y + 64, 100, 10);
        Gui.Fill(launch, launchFill);
        ShopLook.Text(launch, "Precio de lanzamiento", 6.5f, Color.White);
        // UsualPrice is 0 unless the note names a price higher than the present one; then only the
        // two badges are drawn.
        if (package.UsualPrice < 1)
            return;

        var area = new Rect(x + 105, y + 98, 104, 11);
        Caption before = $"{package.UsualPrice:N0} {package.Unit}";
        // The line is as long as the text plus 1 on each side, but the text counts for no more
        // than the area's width.
        float width = MathF.Min(area.Width, Ui.Text(8.5f, oldPrice).WidthOf(before.Text));
        ShopLook.Text(area, before, 8.5f, oldPrice);
        Gui.Fill(new(area.Centre.X - width / 2 - 1, area.Centre.Y - 0.5f, width + 2, 1), strike);
    }

    /// <summary>What the buttons leave: a tap buys, a long press describes, a sideways drag turns the page.</summary>
    void FollowGrid()
    {
        var press = Press.On(grid, still: 10);
        // Turns the page only for a drag longer than 40 dp that goes more sideways than up or
        // down. Leftwards leads to the next page; the clamp stops at both ends.
        if (press.IsDrop && MathF.Abs(press.Total.X) > Ui.Dp(40) && MathF.Abs(press.Total.X) > MathF.Abs(press.Total.Y))
            page = Math.Clamp(page + (press.Total.X < 0 ? 1 : -1), 0, Pages - 1);
        // Goes on for a long press, or for a tap that was not a long press before. Without
        // WasLong, letting go after reading a description could buy.
        if (!press.IsLong && (!press.IsTap || press.WasLong) || CardAt(Gui.Event.Position) is not (>= 0 and var slot))
            return;
        int number = CARDS * page + slot;
        if (number >= goods.Length)
            return;
        if (press.IsTap)
            purchase = new(goods[number]);
        else if (ShopItems.IsItem(goods[number].Item))
            ItemTooltip.Show(items[number], PurchaseBox.Place, -1);
    }

    /// <summary>The upper part of a card, above its button; -1 beside all of them.</summary>
    static int CardAt(GuiPoint at)
    {
        // Takes off the offset of the first card. A point at (350, 170) becomes (250, 136): column
        // 2, row 1, and 6 and 15 units into the card, so slot 5.
        float x = at.X - 100, y = at.Y - 34;
        // Floor turns -0.5 into -1, which is then refused; a plain cast would make it 0 and count
        // points left of or above the grid as cards.
        int column = (int)MathF.Floor(x / CARD_WIDTH), row = (int)MathF.Floor(y / CARD_HEIGHT);
        bool isOnCard = column is >= 0 and < COLUMNS && row is >= 0 and < CARDS / COLUMNS && x - CARD_WIDTH * column <= 118 && y - CARD_HEIGHT * row <= 88;
        return isOnCard ? column + COLUMNS * row : -1;
    }

    void DrawPager()
    {
        // The arrows are enabled only where there is a page to go to, which keeps page within
        // range without a clamp.
        if (ShopLook.Button(new(231, 397, 20, 23), "", page > 0, ShopLook.FOLDER + "ingame_Bt_page_L.tga"))
            page--;
        if (ShopLook.Button(new(307, 397, 20, 23), "", page < Pages - 1, ShopLook.FOLDER + "ingame_Bt_page_R.tga"))
            page++;
        ShopLook.Text(new(251, 400, 56, 14), $"{page + 1} / {Pages}", 8.5f, Color.White, bold: true);
    }
}
