namespace Orvane.Practice;

/// <summary>People who take jewels, coins and tokens.</summary>
partial class GameSession
{
    void GiveToArcher(Character hero, byte[] message) { }
    void LeaveArcher(Character hero, byte[] message) { }
    void PackJewels(Character hero, byte[] message) { }
    void UnpackJewels(Character hero, byte[] message) { }
    void TellCoins(Character hero, byte[] message) { }
    void RegisterCoin(Character hero, byte[] message) { }
    void ExchangeCoins(Character hero, byte[] message) { }
    void Donate(Character hero, byte[] message) { }
}
