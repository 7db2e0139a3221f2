using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>A file of equal records, scrambled byte by byte, below "Local/Eng" in the asset tree. Bytes are unscrambled as they are read.</summary>
sealed class DataTable(string file, int recordSize)
{
    const double TRY_EVERY = 5;

    byte[] data = [];
    double nextTry = double.NegativeInfinity;
    bool isLoaded;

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
            if (!isLoaded)
                TryLoad();
            return number >= 0 && (number + 1L) * recordSize <= data.Length ? new(data.AsSpan(number * recordSize, recordSize)) : default;
        }
    }

    public void Reset() => (data, isLoaded, nextTry) = ([], false, double.NegativeInfinity);

    /// <summary>The assets may still be on their way: a missing file is told once and looked for again.</summary>
    void TryLoad()
    {
        if (Clock.RealNow < nextTry)
            return;
        string path = Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Local", "Eng", file);
        if (AssetPaths.Find(path) is { } found)
            (data, isLoaded) = (File.ReadAllBytes(found), true);
        else if (double.IsNegativeInfinity(nextTry))
            Log.Warning("[Data] Falta " + path);
        nextTry = Clock.RealNow + TRY_EVERY;
    }
}
