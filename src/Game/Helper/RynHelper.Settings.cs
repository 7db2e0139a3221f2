namespace Orvane;

partial class RynHelper
{
    /// <summary>What the player has chosen for the hunt, and whom the helper answers on his behalf.</summary>
    public sealed class Config
    {
        public bool AutoAcceptParty { get; set; }
        public bool AutoRejectParty { get; set; }
        public bool AutoAcceptGuild { get; set; }
    }

    public static Config Cfg { get; private set; } = new();

    public static void OnConfig(ReadOnlySpan<byte> packet) { }

    static void ResetSettings() => Cfg = new();
}
