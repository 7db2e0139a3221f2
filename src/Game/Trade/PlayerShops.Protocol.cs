/*
 * Applies the server's personal shop packets to the state that the rest of PlayerShops keeps.
 * Route picks a handler by the sub-code and checks the length first, so that the handlers can read
 * their fixed fields directly. Answers about prices are matched with askedPrices, which SetPrice
 * fills. The contents of another's shop end the wait that View began, then open the window and
 * refill OtherItems and OtherPrices.
 */
using Orvane.Engine;

namespace Orvane;

partial class PlayerShops
{
    /// <summary>
    /// SIGN is one entry of the sign list: two bytes of id and SIGN_TEXT bytes of title.
    /// </summary>
    const int OK = 1, SIGN = 38, SIGN_TEXT = 36;

    public static void Route(ReadOnlySpan<byte> packet)
    {
        // A long header spends two bytes on the length instead of one, which moves the sub-code
        // from index 3 to 4. The packet must not be empty, as its first byte is read before the
        // length is checked.
        bool isLong = packet[0] is 0xC2 or 0xC4;
        if (packet.Length < (isLong ? 5 : 4))
            return;
        switch (packet[isLong ? 4 : 3])
        {
            case 0x00 when isLong && packet.Length >= 6: ReadSigns(packet); break;
            case 0x01 when packet.Length >= 6: OnPrice(packet[4], packet[5]); break;
            case 0x02 when packet.Length >= 5: OnOpened(packet[4] != 0); break;
            case 0x03 when packet.Length >= 7: OnClosed(PacketRouter.Id(packet, 5)); break;
            case 0x05 when isLong && packet.Length >= 55: OnContents(packet); break;
            case 0x06 when packet.Length >= 5: OnBought(packet); break;
            case 0x08 when packet.Length >= 5: OnSold(packet[4], packet.CString(5, NAME)); break;
            case 0x12 when packet.Length >= 6 && Dealings.NpcWindow == Dealings.WinOtherShop:
                Dealings.CloseNpcWindowLocal();
                Status.Show("El vendedor cerró la tienda.");
                break;
        }
    }

    static void ReadSigns(ReadOnlySpan<byte> packet)
    {
        // The count may promise more than the packet holds, so reading stops at the first entry
        // that doesn't fit. Two signs start at 6 and 44 and need 82 bytes. Signs that the packet
        // doesn't mention stay.
        for (int i = 0, at = 6; i < packet[5] && at + SIGN <= packet.Length; i++, at += SIGN)
            Signs[PacketRouter.Id(packet, at)] = packet.CString(at + 2, SIGN_TEXT);
    }

    static void OnPrice(int result, int slot)
    {
        // An answer names only the slot, so it goes to the oldest request for it. If 100 and then
        // 200 were asked for one slot, the first success stores 100 and the second 200.
        int at = askedPrices.FindIndex(asked => asked.Slot == slot);
        if (at >= 0)
        {
            if (result == OK)
                Prices[slot] = askedPrices[at].Price;
            // A refused price leaves the list too, or the next answer for this slot would be
            // matched with it.
            askedPrices.RemoveAt(at);
        }
        Status.Show(result switch
        {
            OK => "Precio guardado.",
            2 => "Casilla fuera de la tienda.",
            3 => "No hay ítem ahí.",
            4 => "Precio inválido.",
            5 => "Ítem bloqueado.",
            6 => "Nivel insuficiente para abrir tienda (6).",
            _ => "No se pudo poner el precio.",
        });
    }

    /// <summary>
    /// Either answer restarts the half second in which Open and Close do nothing, and a refusal
    /// leaves the shop marked as closed.
    /// </summary>
    static void OnOpened(bool ok)
    {
        (MyShopOpen, changedAt) = (ok, Clock.Game);
        if (ok && Hero.Id is { } id)
            Signs[id] = MyShopName;
        Status.Show(ok ? "Tienda abierta." : "No se pudo abrir la tienda (precios / nivel / zona).");
    }

    /// <summary>
    /// The owner may be the hero, the player whose shop is on view, or somebody of whom only the
    /// sign was known.
    /// </summary>
    static void OnClosed(ushort owner)
    {
        Signs.Remove(owner);
        if (Hero.Is(owner))
        {
            (MyShopOpen, changedAt) = (false, Clock.Game);
            Status.Show("Tienda cerrada.");
        }
        if (Dealings.NpcWindow == Dealings.WinOtherShop && OtherId == owner)
            Dealings.CloseNpcWindowLocal();
    }

    static void OnContents(ReadOnlySpan<byte> packet)
    {
        // A refusal ends the wait as well, so View can ask the same player again at once.
        asked = (NOBODY, 0);
        if (packet[5] == 0)
        {
            Status.Show("Esa tienda no está disponible.");
            return;
        }
        (OtherId, OtherName, OtherShopName) = (PacketRouter.Id(packet, 6), packet.CString(8, NAME), packet.CString(18, SIGN_TEXT));
        // Whoever waits for an answer has turned to somebody else since.
        if (Dealings.IsAwaited || !Dealings.OpenPlayerWindow(Dealings.WinOtherShop, CloseOther))
        {
            // Sends the OtherId and OtherName that were set just above, so they have to be
            // assigned before this.
            CloseOther();
            return;
        }
        OtherItems.Clear();
        OtherPrices.Clear();
        if (Protocol.Extended)
            ReadExtendedItems(packet);
        else
            ReadClassicItems(packet);
    }

    // Slot, item, three bytes without meaning, price.
    static void ReadClassicItems(ReadOnlySpan<byte> packet)
    {
        const int ENTRY = 20;
        for (int i = 0, at = 55; i < packet[54] && at + ENTRY <= packet.Length; i++, at += ENTRY)
            Offer(StoreItem.Read(packet, at + 1, packet[at]), packet.U32LE(at + 16));
    }

    // Price, four bytes without meaning, slot, and an item that says itself how long it is.
    static void ReadExtendedItems(ReadOnlySpan<byte> packet)
    {
        const int HEAD = 9;
        // Items differ in length, so the body moves the position itself. The least length must be
        // there before ItemLen looks at the item; the whole length is checked after it. An item of
        // 15 bytes would move the position from 55 to 79.
        for (int i = 0, at = 55; i < packet[54] && at + HEAD + StoreItem.LeastLength <= packet.Length; i++)
        {
            int length = ExtCodec.ItemLen(packet, at + HEAD);
            if (at + HEAD + length > packet.Length)
                return;
            Offer(StoreItem.Read(packet, at + HEAD, packet[at + 8]), packet.U32LE(at));
            at += HEAD + length;
        }
    }

    /// <summary>
    /// Writes both tables together, so that goods and prices keep the same slots.
    /// </summary>
    static void Offer(in StoreItem item, uint price) => (OtherItems[item.Slot], OtherPrices[item.Slot]) = (item, price);

    /// <summary>A short answer tells no slot: it is always a refusal.</summary>
    static void OnBought(ReadOnlySpan<byte> packet)
    {
        // A whole answer has the slot as its last needed byte: index 7 when extended, 20
        // otherwise. A short one with result 1 removes nothing and ends in the general refusal
        // below.
        bool isWhole = packet.Length >= (Protocol.Extended ? 8 : 21);
        int result = Protocol.Extended && isWhole ? packet[6] : packet[4];
        if (isWhole && result == OK)
        {
            int slot = packet[Protocol.Extended ? 7 : 20];
            OtherItems.Remove(slot);
            OtherPrices.Remove(slot);
            Status.Show("Compra realizada.");
            return;
        }
        Status.Show(result switch
        {
            2 => "No disponible.",
            3 => "La tienda no está abierta.",
            4 => "El vendedor está ocupado.",
            5 => "Casilla inválida.",
            6 => "Nombre o precio no coinciden.",
            7 => "No tienes zen suficiente.",
            8 => "Sin espacio o zen al máximo.",
            9 => "Ítem bloqueado.",
            _ => "No se pudo comprar.",
        });
    }

    static void OnSold(int slot, string buyer)
    {
        // The name is looked up before the item is taken. A slot missing from the inventory is
        // named by its number.
        string item = Hero.Inventory.TryGetValue(slot, out var sold) ? sold.Name : $"casilla {slot}";
        Hero.TakeItem(slot);
        Prices.Remove(slot);
        SoldLog.Add($"{buyer} compró {item}");
        Status.Show($"{buyer} compró {item}.");
    }
}
