namespace Orvane.Practice;

/// <summary>What the chaos machine and its like make of things.</summary>
partial class GameSession
{
    void Mix(Character hero, byte[] message) { }
    void TellMixBenefit(Character hero, byte[] message) { }
}
