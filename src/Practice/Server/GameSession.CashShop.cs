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
        const int DONE = 0, POOR = 1, FULL = 2, GONE = 5;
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
        Item? item = package.Number == SUBSCRIPTION ? null : new(package.Item / 512, package.Item % 512, Durability: Math.Max(package.Item / 512 == 14 ? 1 : 50, 1));
        int result = package.Number == 0 ? GONE : account!.Credits < package.Price || IsRefused() ? POOR : item is not null && !HasRoomFor(hero, [item]) ? FULL : DONE;
        if (result == DONE)
        {
            account!.Credits -= package.Price;
            if (item is null)
                account.VipUntil = Math.Max(account.VipUntil, server.Now) + MONTH;
            else
                Receive(hero, item);
        }
        Send(Packet.Short(5, 0xD2, 0x03).Byte(4, result));
        if (result == DONE && item is null)
            TellVip();
    }

    /// <summary>Nothing waits there: what is bought goes into the bag at once.</summary>
    void ListCashStorage(Character hero, byte[] message) => Send(Packet.Short(12, 0xD2, 0x06).Bytes16LE(8, 1).Bytes16LE(10, 1));
}
