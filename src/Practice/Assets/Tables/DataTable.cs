namespace Orvane.Practice;

/// <summary>Scrambles the records of the binary data tables.</summary>
static class DataTable
{
    /// <summary>The three bytes start anew at the first byte of each record.</summary>
    public static byte[] Scramble(ReadOnlySpan<byte> record)
    {
        var scrambled = record.ToArray();
        for (int i = 0; i < scrambled.Length; i++)
            scrambled[i] ^= Operator.Xor3[i % 3];
        return scrambled;
    }
}
