namespace Orvane;

/// <summary>Items and appearances as the extended protocol packs them.</summary>
static class ExtCodec
{
    /// <summary>The bytes that the item at this offset takes; 12 in the classic protocol.</summary>
    public static int ItemLen(ReadOnlySpan<byte> data, int at) => 12;

    /// <summary>The same item as a classic record of 12 bytes.</summary>
    public static byte[] ToStd(ReadOnlySpan<byte> data, int at) => [0, 0, 0, 0, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF];

    public static RynAppearance DecodeAppearance(ReadOnlySpan<byte> data, int at) => RynAppearance.Empty(0);
}
