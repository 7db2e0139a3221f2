namespace Orvane;

/// <summary>The character's sheet, with stat points sent in batches.</summary>
static partial class CharWindow
{
    public static void OnStatAck(ReadOnlySpan<byte> packet) { }

    public static void Reset() { }
}
