namespace Orvane;

partial class GuildUI
{
    /// <summary>The open vault is the guild's, and perhaps the hero may only look at it.</summary>
    public static bool VaultMode => false;
    public static bool VaultReadOnly => false;

    /// <summary>Every answer of an NPC passes here: one of them is the guild's vault.</summary>
    public static void OnNpcWindow(int window) { }
    /// <summary>Why an item may not go into the open vault or out of it; empty when it may.</summary>
    public static string VaultBlockReason(in StoreItem item, Storage from, Storage to) =>
        from != Storage.Vault && to == Storage.Vault ? ItemOptions.StoreBanReason(item) : "";

    public static void OnServerMessage(string text) { }
}
