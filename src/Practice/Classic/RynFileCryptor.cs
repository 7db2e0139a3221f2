namespace Orvane.Practice;

/// <summary>Unscrambles the map files of the classic client.</summary>
static class RynFileCryptor
{
    static readonly byte[] MapXorKey = Operator.Bytes("mapkey");
    static readonly byte[] chain = Operator.Bytes("mapchain");

    /// <summary>Each byte also depends on the one before it.</summary>
    public static byte[] Decrypt(ReadOnlySpan<byte> source)
    {
        var plain = new byte[source.Length];
        byte before = chain[0];
        for (int i = 0; i < source.Length; i++)
        {
            plain[i] = (byte)((source[i] ^ MapXorKey[i % MapXorKey.Length]) - before);
            before = (byte)(source[i] + chain[1]);
        }
        return plain;
    }
}
