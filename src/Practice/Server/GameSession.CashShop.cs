using System.Globalization;

namespace Orvane.Practice;

/// <summary>The shop where one pays with bought coins, and what an account has there.</summary>
partial class GameSession
{
    const int SUBSCRIPTION = 532, DAY = 24 * 3600, MONTH = 30 * DAY;

    // What the VIP window sells: a day, a week and a month.
    static readonly (int Number, int Price, int Seconds)[] vipTimes = [(900000, 2000, DAY), (900001, 7000, 7 * DAY), (900002, 15000, MONTH)];

    bool IsVip => account!.VipUntil > server.Now;

    internal void SetVip(int seconds)
    {
        account!.VipUntil = server.Now + seconds;
        TellVip();
    }

    /// <summary>Also the sign of life that a client asks for.</summary>
    void TellVip()
    {
        double left = account is null ? 0 : Math.Max(0, account.VipUntil - server.Now);
        Send(Packet.Short(8, 0xEF).Byte(3, left > 0 ? 1 : 0).Bytes32LE(4, (long)left));
    }

    void TellShopBalance(Character hero, byte[] message) =>
        Send(Packet.Short(45, 0xD2, 0x01).Double(5, account!.Credits).Double(13, account.Credits).Double(29, 250).Double(37, 40));

    /// <summary>The catalogue lies in a folder that is named after its version. The client must know it before the shop opens.</summary>
    static Packet CatalogueVersion()
    {
        int[] parts = [.. CashShopFiles.VERSION.Split('.').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];
        return Packet.Short(10, 0xD2, 0x0C).Bytes16LE(4, parts[0]).Bytes16LE(6, parts[1]).Bytes16LE(8, parts[2]);
    }

    /// <summary>1 closes it.</summary>
    void OpenCashShop(Character hero, byte[] message)
    {
        if (message.U8(4) == 0)
            Send(Packet.Short(5, 0xD2, 0x02).Byte(4, IsRefused() ? 0 : 1));
    }

    void BuyInCashShop(Character hero, byte[] message)
    {
        const int DONE = 0, POOR = 1, FULL = 2, UNAVAILABLE = 4, GONE = 5, MOST_OPTIONS = 2;
        long number = message.U32LE(4);
        if (vipTimes.FirstOrDefault(time => time.Number == number) is { Number: > 0 } time)
        {
            bool isPaid = account!.Credits >= time.Price && !IsRefused();
            if (isPaid)
            {
                account.Credits -= time.Price;
                account.VipUntil = Math.Max(account.VipUntil, server.Now) + time.Seconds;
            }
            Send(Packet.Short(5, 0xD2, 0x03).Byte(4, isPaid ? DONE : POOR));
            return;
        }
        var package = CashShopFiles.Packages.FirstOrDefault(one => one.Number == number);
        Item? item = package.Number is 0 or SUBSCRIPTION ? null : Make(package, message.U16LE(16), message.U8(22));
        // Each level costs 4 % more.
        int price = package.Price + (4 * package.Price * (item?.Level ?? 0) + 50) / 100;
        int result = package.Number == 0 ? GONE : item is not null && int.PopCount(item.Excellent) > MOST_OPTIONS ? UNAVAILABLE : account!.Credits < price || IsRefused() ? POOR : item is not null && !HasRoomFor(hero, [item]) ? FULL : DONE;
        if (result == DONE)
        {
            account!.Credits -= price;
            if (item is null)
                account.VipUntil = Math.Max(account.VipUntil, server.Now) + MONTH;
            else
                Receive(hero, item);
        }
        Send(Packet.Short(5, 0xD2, 0x03).Byte(4, result));
        if (result == DONE && item is null)
            TellVip();
    }

    /// <summary>A thing as new, or as the player wants it: half a byte each for its level and option, then six excellent options and luck.</summary>
    static Item Make(ShopPackage package, int made, int options)
    {
        const int JEWELS = 14, EXCELLENT = 0x3F, LUCK = 0x40;
        Item item = new(package.Item / 512, package.Item % 512, Durability: 1);
        if (package.Type == CashShopFiles.CUSTOMISABLE)
            item = item with { Level = made & 15, Option = made >> 4 & 7, Excellent = Exchange(options & EXCELLENT), Luck = (options & LUCK) != 0 };
        return item.Group == JEWELS ? item : item with { Durability = Math.Min(255, ItemRules.MostDurability(item.Classic())) };

        // The shop lists two options of a weapon the other way round than items have them.
        static int Exchange(int bits) => bits & ~0x18 | (bits & 0x08) << 1 | (bits & 0x10) >> 1;
    }

    /// <summary>Nothing waits there: what is bought goes into the bag at once.</summary>
    void ListCashStorage(Character hero, byte[] message) => Send(Packet.Short(12, 0xD2, 0x06).Bytes16LE(8, 1).Bytes16LE(10, 1));
}
