namespace Orvane.Practice;

/// <summary>The shop where one pays with credits.</summary>
partial class GameSession
{
    void TellShopBalance(Character hero, byte[] message) { }
    void OpenCashShop(Character hero, byte[] message) { }
    void BuyInCashShop(Character hero, byte[] message) { }
    void ListCashStorage(Character hero, byte[] message) { }
}
