namespace Orvane;

/// <summary>Duels, and who is a killer or an outlaw.</summary>
static partial class PvpUI
{
    public static void RequestDuel(GameEntity opponent) { }
    public static void Route(ReadOnlySpan<byte> packet) { }
    public static void OnHeroStateChanged(ReadOnlySpan<byte> packet) { }
    public static void SetState(ushort id, int state) { }

    public static void Reset() { }
}
