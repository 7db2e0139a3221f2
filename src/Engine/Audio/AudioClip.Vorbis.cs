/*
 * Reads Ogg Vorbis into a clip, either decoded at once into 16-bit samples or left with an open
 * reader for streaming. EndsProperly looks at the raw pages beforehand, and a missing end is only
 * reported through isCut, not refused. Failures of the decoder come out as InvalidDataException.
 */
using System.Buffers;
using NVorbis;

namespace Orvane.Engine;

partial class AudioClip
{
    static AudioClip ReadVorbis(byte[] file, bool streamed, out bool isCut)
    {
        isCut = !EndsProperly(file);
        try
        {
            var reader = new VorbisReader(new MemoryStream(file), closeOnDispose: true);
            CheckFormat(reader.SampleRate, reader.Channels);
            // The clip takes over the reader, so it is not disposed here: that would close its
            // stream too.
            if (streamed)
                return new(reader);
            using (reader)
                return new(reader.SampleRate, reader.Channels, Decode(reader));
        }
        // The decoder has no exception of its own: damage shows as whatever its code stumbles over.
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw new InvalidDataException("el archivo Ogg está dañado", error);
        }
    }

    static short[] Decode(VorbisReader reader)
    {
        var samples = new ArrayBufferWriter<short>();
        var part = new float[4096 * reader.Channels];
        for (int count; (count = reader.ReadSamples(part)) > 0;)
        {
            var into = samples.GetSpan(count);
            for (int i = 0; i < count; i++)
                into[i] = ToSample(part[i]);
            samples.Advance(count);
        }
        return samples.WrittenSpan.ToArray();
    }

    /// <summary>Whether the last page is whole and says that it is the last one.</summary>
    static bool EndsProperly(ReadOnlySpan<byte> file)
    {
        const int HEADER = 27, LAST_PAGE = 4;
        int page = file.LastIndexOf("OggS"u8);
        if (page < 0 || page + HEADER > file.Length || (file[page + 5] & LAST_PAGE) == 0)
            return false;
        int segments = file[page + 26], length = HEADER + segments;
        // The table's sizes add up to the page's length: two segments of 255 and 40 give 27 + 2 +
        // 295 = 324. The second condition stops where the table itself is cut.
        for (int i = 0; i < segments && page + HEADER + i < file.Length; i++)
            length += file[page + HEADER + i];
        return page + length <= file.Length;
    }
}
