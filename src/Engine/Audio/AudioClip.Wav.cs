/*
 * Reads a WAV file part by part, starting after the 12 bytes that IsWav tests. The format must
 * come before the sound, since channels stays 0 until then and data is passed over. The first data
 * part after it ends the search: ToSamples turns it into 16-bit samples. ToSample also serves the
 * Vorbis reader.
 */
using System.Buffers.Binary;

namespace Orvane.Engine;

partial class AudioClip
{
    const int PCM = 1, FLOAT = 3, EXTENSIBLE = 0xFFFE;

    static bool IsWav(ReadOnlySpan<byte> file) => file.Length >= 12 && file.StartsWith("RIFF"u8) && file[8..].StartsWith("WAVE"u8);

    static AudioClip ReadWav(ReadOnlySpan<byte> file, out bool isCut)
    {
        int kind = 0, rate = 0, channels = 0, bits = 0;
        for (int at = 12; at + 8 <= file.Length;)
        {
            var name = file.Slice(at, 4);
            uint length = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            var content = file[(at + 8)..];
            // If the file ends early, content stays at what is left of it.
            bool isShort = length > content.Length;
            if (!isShort)
                content = content[..(int)length];

            if (name.SequenceEqual("fmt "u8) && content.Length >= 16)
            {
                kind = BinaryPrimitives.ReadUInt16LittleEndian(content);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(content[2..]);
                rate = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(content[4..]), int.MaxValue);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(content[14..]);
                // In the longer header, the real kind stands in the first two bytes of the
                // sub-format.
                if (kind == EXTENSIBLE && content.Length >= 26)
                    kind = BinaryPrimitives.ReadUInt16LittleEndian(content[24..]);
            }
            else if (name.SequenceEqual("data"u8) && channels > 0)
            {
                CheckFormat(rate, channels);
                // Programs that write while they record cannot know the length and leave it at its maximum.
                isCut = isShort && length != uint.MaxValue;
                return new(rate, channels, ToSamples(content, kind, bits, channels));
            }
            if (isShort)
                break;
            // Parts begin at even places.
            at += 8 + content.Length + (content.Length & 1);
        }
        throw new InvalidDataException("el archivo WAV está dañado");
    }

    static short[] ToSamples(ReadOnlySpan<byte> data, int kind, int bits, int channels)
    {
        int size = bits / 8;
        if ((kind, bits) is not ((PCM, 8 or 16 or 24 or 32) or (FLOAT, 32)))
            throw new InvalidDataException($"no se admite WAV de formato {kind} y {bits} bits");

        // Whole frames only: 10 bytes of 16-bit stereo give 10 / 4 * 2 = 4 samples. The check
        // above keeps size from being 0 here.
        var samples = new short[data.Length / (size * channels) * channels];
        for (int i = 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * size, size);
            // Single bytes are unsigned, with silence at 128: 0 becomes -32768 and 255 becomes
            // 32512.
            samples[i] = kind == FLOAT ? ToSample(BinaryPrimitives.ReadSingleLittleEndian(sample))
                : size == 1 ? (short)((sample[0] - 128) << 8)
                // The upper two bytes come last.
                : BinaryPrimitives.ReadInt16LittleEndian(sample[(size - 2)..]);
        }
        return samples;
    }

    /// <summary>
    /// Clamping first keeps louder values from wrapping round; -1 gives -32767.
    /// </summary>
    static short ToSample(float value) => (short)MathF.Round(Math.Clamp(value, -1, 1) * short.MaxValue);
}
