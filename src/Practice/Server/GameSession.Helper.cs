namespace Orvane.Practice;

/// <summary>The helper that hunts alone.</summary>
partial class GameSession
{
    void StoreHelper(Character hero, byte[] message) { }
    void SwitchHelper(Character hero, byte[] message) { }
    void LevelOffline(Character hero, string text) { }
}
