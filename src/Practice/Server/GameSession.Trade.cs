namespace Orvane.Practice;

/// <summary>Trade between two players.</summary>
partial class GameSession
{
    void AskForTrade(Character hero, byte[] message) { }
    void AnswerTrade(Character hero, byte[] message) { }
    void OfferMoney(Character hero, byte[] message) { }
    void PressTradeButton(Character hero, byte[] message) { }
    void CancelTrade(Character hero, byte[] message) { }
}
