using System.Text;

namespace Orvane;

/// <summary>A file of equal records, scrambled byte by byte, below "Local/Eng" in the asset tree. Bytes are unscrambled as they are read.</summary>
sealed partial class DataTable(string file, int recordSize)
{
    readonly LateFile source = new("Eng/" + file, "[Data] Falta");
    byte[]? data;

    /// <summary>One record; reading a missing one gives zeros.</summary>
    public readonly ref struct Row(ReadOnlySpan<byte> record)
    {
        readonly ReadOnlySpan<byte> record = record;

        public bool Exists => record.Length > 0;

        public byte Byte(int at) => Exists ? (byte)(record[at] ^ OperatorSettings.Xor3[at % 3]) : (byte)0;
        public int U16(int at) => Byte(at) | Byte(at + 1) << 8;
        public int I32(int at) => U16(at) | U16(at + 2) << 16;

        /// <summary>The text at the record's beginning, up to a zero; each byte is a character.</summary>
        public string Text(int length)
        {
            Span<byte> text = stackalloc byte[length];
            int used = 0;
            while (used < length && Byte(used) is not 0 and var next)
                text[used++] = next;
            return Encoding.Latin1.GetString(text[..used]);
        }
    }

    public Row this[int number]
    {
        get
        {
            data ??= source.Read();
            return data is not null && number >= 0 && (number + 1L) * recordSize <= data.Length ? new(data.AsSpan(number * recordSize, recordSize)) : default;
        }
    }

    /// <summary>Works in place; the scramble begins anew in each record.</summary>
    public static Span<byte> Unscrambled(Span<byte> record)
    {
        for (int i = 0; i < record.Length; i++)
            record[i] ^= OperatorSettings.Xor3[i % 3];
        return record;
    }

    public void Reset()
    {
        data = null;
        source.Reset();
    }
}
