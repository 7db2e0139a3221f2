/*
 * Builds a WAV file in memory: a 44-byte header with little-endian fields, then two bytes for each
 * sample.
 */
using System.Buffers.Binary;

namespace Orvane.Practice;

/// <summary>Writes 16-bit mono sound.</summary>
static class Wav
{
    /// <summary>
    /// Samples per second; Ogg encodes at the same rate.
    /// </summary>
    public const int RATE = 22050;

    const int HEADER = 44;

    /// <summary>Samples from -1 to 1; what goes beyond is cut.</summary>
    public static byte[] Write(ReadOnlySpan<float> samples)
    {
        var file = new byte[HEADER + samples.Length * 2];
        "RIFF"u8.CopyTo(file);
        // The RIFF size leaves out the first 8 bytes.
        Put32(file, 4, file.Length - 8);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        Put32(file, 16, 16);
        // Format 1 is plain PCM, followed by one channel.
        Put16(file, 20, 1);
        Put16(file, 22, 1);
        Put32(file, 24, RATE);
        Put32(file, 28, RATE * 2);
        Put16(file, 32, 2);
        Put16(file, 34, 16);
        "data"u8.CopyTo(file.AsSpan(36));
        Put32(file, 40, samples.Length * 2);
        // Clamping comes before the cast, which would wrap otherwise: 1 gives 32767, -1 gives
        // -32767, and 0.5 is cut to 16383.
        for (int i = 0; i < samples.Length; i++)
            Put16(file, HEADER + i * 2, (int)(Math.Clamp(samples[i], -1, 1) * short.MaxValue));
        return file;
    }

    static void Put16(byte[] file, int at, int value) => BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(at), (short)value);

    static void Put32(byte[] file, int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(at), value);
}
