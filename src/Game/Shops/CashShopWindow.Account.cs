/*
 * Draws the right side of the shop window from what CashShop holds at that moment, keeping no
 * state of its own. The buttons only send requests or open another window; new money and storage
 * figures appear once CashShop has taken in the server's answer. Both draw methods run from Draw,
 * and only while there is a catalogue with packages.
 */
using Orvane.Engine;

namespace Orvane;

// On the right: what the account has.
partial class CashShopWindow
{
    void DrawAccount()
    {
        ShopLook.Text(new(498, 20, 112, 14), Hero.Name, 9, Color.White, bold: true);
        // The cast cuts off the fraction, so 99.7 shows as 99; N0 alone would round it up to 100,
        // more than the account has.
        Money(47, "My Quarn :", $"{(long)CashShop.BoughtMoney:N0}");
        Money(62, "My Quarn(P) :", $"{(long)CashShop.EarnedMoney:N0}");
        Money(77, "Orvane-Coin :", $"{CashShop.Mileage:N1}");
        if (ShopLook.Button(new(573, 94, 25, 25), "", picture: ShopLook.FOLDER + "ingame_Bt_Reset.tga"))
            CashShop.RequestBalance();
        // Toggle is called only while the VIP window is closed, so a second press does not shut it
        // again.
        if (ShopLook.Button(new(519, 123, 52, 26), "VIP") && !HudWindows.Now.Vip.IsOpen)
            HudWindows.Now.Vip.Toggle();

        static void Money(float y, string name, Caption amount)
        {
            ShopLook.Text(new(498, y, 60, 12), name, 7.5f, ShopLook.Gold, TextAlign.MiddleLeft);
            ShopLook.Text(new(558, y, 66, 12), amount, 7.5f, ShopLook.Gold, TextAlign.MiddleRight);
        }
    }

    /// <summary>The things themselves are taken out elsewhere; here is only how many there are.</summary>
    static void DrawStorage()
    {
        StorageTab(486, "Storage", ShopLook.FOLDER + "ingame_Tab01.tga", gifts: false);
        StorageTab(533, "Gift Inventory", ShopLook.FOLDER + "ingame_Tab02.tga", gifts: true);
        ShopLook.Text(new(492, 231, 96, 12), "Item Name", 7.5f, Color.White, bold: true);
        ShopLook.Text(new(592, 231, 34, 12), "Duration", 7.5f, Color.White, bold: true);

        // Until the server answers this is (0, 1, 1), which reads "1 / 1". The arrows are drawn
        // disabled, since only the first page is ever requested.
        var (total, page, pages) = CashShop.Stored;
        Classic.Picture(new(518, 366, 80, 30), ShopLook.FOLDER + "IGS_Storage_Page.tga");
        ShopLook.Button(new(500, 369, 20, 22), "", enabled: false, ShopLook.FOLDER + "IGS_Storage_Page_Left.tga");
        ShopLook.Button(new(596, 369, 20, 22), "", enabled: false, ShopLook.FOLDER + "IGS_Storage_Page_Right.tga");
        ShopLook.Text(new(518, 374, 80, 12), $"{page} / {pages}", 7.5f, Color.White, bold: true);
        if (ShopLook.Button(new(572, 396, 52, 26), "Use"))
            Status.Show(total > 0 ? "Usa el ítem desde el cliente de PC." : "No hay ítems para usar.");
    }

    static void StorageTab(float x, string name, string picture, bool gifts)
    {
        var area = new Rect(x, 208, 49, 20);
        bool isChosen = CashShop.ShowsGifts == gifts;
        var color = Gui.Color;
        // Dims the picture but keeps the alpha; the old colour is put back before the name is
        // drawn.
        if (!isChosen)
            Gui.Color = new(0.6f, 0.6f, 0.6f, color.A);
        ShopLook.State(area, picture, 0, 1, fill);
        Gui.Color = color;
        ShopLook.Text(new(x + 2, area.Y, area.Width - 4, area.Height), name, 6.5f, isChosen ? Color.White : ShopLook.Grey, bold: true);
        // The press area reaches 6 units above and below the 20 high tab, which makes it 32 high.
        if (Ui.Clicked(new(x, area.Y - 6, area.Width, area.Height + 12)) && !isChosen)
            CashShop.RequestStorage(gifts);
    }
}
