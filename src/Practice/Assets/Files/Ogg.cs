/*
 * Encodes samples to an Ogg Vorbis file in memory. The three header packets go first, then the
 * sound is fed to the encoder in parts, and after each part the finished packets move into the
 * stream and full pages into the file. The end must be signalled and drained last, or the tail of
 * the sound is missing.
 */
using OggVorbisEncoder;

namespace Orvane.Practice;

/// <summary>Writes mono sound as Ogg Vorbis, a tenth as long as a WAV.</summary>
static class Ogg
{
    const float QUALITY = 0.4f;
    const int PART = 1024;

    /// <summary>So many samples at the beginning get lost in the encoder.</summary>
    const int LOST = 512;

    /// <summary>Samples from -1 to 1.</summary>
    public static byte[] Write(float[] samples)
    {
        var info = VorbisInfo.InitVariableBitRate(1, Wav.RATE, QUALITY);
        var stream = new OggStream(serialNumber: 1);
        var file = new MemoryStream();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Forces the headers out, so that the sound begins on a page of its own, as the format
        // demands.
        WritePages(stream, file, all: true);

        var encoder = ProcessingState.Create(info);
        // Puts silence in front for the encoder to lose; this makes a new array and leaves the
        // caller's alone.
        samples = [.. new float[LOST], .. samples];
        for (int at = 0; at < samples.Length; at += PART)
        {
            // The last part may be shorter than PART.
            encoder.WriteData([samples], Math.Min(PART, samples.Length - at), at);
            WritePackets(encoder, stream, file);
        }
        encoder.WriteEndOfStream();
        WritePackets(encoder, stream, file);
        WritePages(stream, file, all: true);
        return file.ToArray();
    }

    static void WritePackets(ProcessingState encoder, OggStream stream, MemoryStream file)
    {
        while (encoder.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            WritePages(stream, file, all: false);
        }
    }

    /// <summary>
    /// With all set, a page that is only partly filled is written too.
    /// </summary>
    static void WritePages(OggStream stream, MemoryStream file, bool all)
    {
        while (stream.PageOut(out var page, all))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
