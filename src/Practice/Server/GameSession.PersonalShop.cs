namespace Orvane.Practice;

/// <summary>Players who sell from their own bag.</summary>
partial class GameSession
{
    void SetShopPrice(Character hero, byte[] message) { }
    void OpenOwnShop(Character hero, byte[] message) { }
    void CloseOwnShop(Character hero, byte[] message) { }
    void VisitShop(Character hero, byte[] message) { }
    void BuyFromPlayer(Character hero, byte[] message) { }
    void LeaveShop(Character hero, byte[] message) { }
}
