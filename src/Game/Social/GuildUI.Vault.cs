namespace Orvane;

partial class GuildUI
{
    /// <summary>Every answer of an NPC passes here: one of them is the guild's vault.</summary>
    public static void OnNpcWindow(int window) { }
    public static void OnServerMessage(string text) { }
}
