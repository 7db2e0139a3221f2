/*
 * Unpacks a ZIP from front to back without its central directory. ExtractPack loops over the
 * entries: ReadHeader parses one header, then ExtractEntry lets WriteEntry unpack and hash into a
 * ".part" and renames it if it is right. The methods share one FileStream, whose position is the
 * state of the loop. A wrong entry is only counted, while a broken header, or data that ends
 * inside an entry being unpacked, throws to the caller.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Orvane;

partial class MobileUpdater
{
    /// <summary>
    /// Signatures as little-endian numbers: the bytes 50 4B 03 04 at the start of an entry read as
    /// 0x04034B50.
    /// </summary>
    const uint LOCAL_HEADER = 0x04034B50, CENTRAL_HEADER = 0x02014B50, END = 0x06054B50, END_64 = 0x06064B50;

    /// <summary>What came out of a pack: proven files, wrong ones, entries that were left alone.</summary>
    internal sealed class PackResult
    {
        /// <summary>
        /// The three counts add up to the entries handled so far, which is what onProgress
        /// receives.
        /// </summary>
        public int Ok, Bad, Skipped;
        public long Bytes;
    }

    /// <summary>
    /// Method 0 is stored and 8 is deflated; the sizes are those left after ReadLongSizes.
    /// </summary>
    readonly record struct PackEntry(string Name, int Method, long PackedSize, long Size);

    /// <summary>
    /// Unpacks the expected files in one pass over the ZIP, by the local headers alone. Each file takes its place only when
    /// size and MD5 are right; nothing is ever written outside the root.
    /// </summary>
    internal static PackResult ExtractPack(string zip, string root, Dictionary<string, (long Size, string Md5)> expected,
        Action<long, int>? onProgress = null, Action<string, StateRow>? onFileOk = null)
    {
        var result = new PackResult();
        using var pack = new FileStream(zip, FileMode.Open, FileAccess.Read, FileShare.Read, 1 << 20, FileOptions.SequentialScan);
        var copy = new byte[BUFFER];
        while (ReadHeader(pack) is { } entry)
        {
            long start = pack.Position;
            // Names must match the list exactly, in case too. Any name with ".." is left alone,
            // even a harmless "a..b.png".
            if (expected.TryGetValue(entry.Name, out var wanted) && entry.Method is 0 or 8 &&
                !entry.Name.Contains("..") && PathInside(root, entry.Name) is { } target)
                ExtractEntry(pack, entry, target, wanted, copy, result, onFileOk);
            else
                result.Skipped++;
            // Set from the start, not from where reading stopped: a skipped entry was not read,
            // and a failed one only in part. With data at 1000 and 500 packed bytes the next
            // header is at 1500.
            pack.Position = start + entry.PackedSize;
            onProgress?.Invoke(pack.Position, result.Ok + result.Bad + result.Skipped);
        }
        return result;
    }

    static void ExtractEntry(FileStream pack, PackEntry entry, string target, (long Size, string Md5) wanted, byte[] copy,
        PackResult result, Action<string, StateRow>? onFileOk)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        string part = target + ".part";
        // WriteEntry has closed the part when it returns, so it can be renamed or deleted here.
        // The size in the header must agree with the list as well.
        if (WriteEntry(pack, entry, part, wanted.Size, copy) is not { } digest || entry.Size != wanted.Size || !SameMd5(digest, wanted.Md5))
        {
            result.Bad++;
            TryDelete(part);
            return;
        }
        File.Move(part, target, overwrite: true);
        result.Ok++;
        result.Bytes += entry.Size;
        var file = new FileInfo(target);
        onFileOk?.Invoke(entry.Name, new(file.Length, file.LastWriteTimeUtc.Ticks, digest));
    }

    /// <summary>The MD5 of what was written, or null when it is not as long as expected or cannot be unpacked.</summary>
    static string? WriteEntry(FileStream pack, PackEntry entry, string part, long size, byte[] copy)
    {
        using var md5 = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        // Create empties a part left by an earlier run, since unpacking never resumes.
        using var target = new FileStream(part, FileMode.Create, FileAccess.Write, FileShare.None, BUFFER);
        // Keeps the inflater, which reads ahead in blocks, from running into the next entry. For a
        // stored entry this window is the only thing that marks the end.
        using var window = new SubStream(pack, entry.PackedSize);
        using Stream source = entry.Method == 8 ? new DeflateStream(window, CompressionMode.Decompress) : window;
        long written = 0;
        try
        {
            for (int read; (read = source.Read(copy)) > 0;)
            {
                written += read;
                // Checked before writing, so an entry that unpacks to more than expected never
                // puts the surplus on disk.
                if (written > size)
                    return null;
                md5.AppendData(copy, 0, read);
                target.Write(copy, 0, read);
            }
        }
        catch (InvalidDataException)
        {
            // Broken deflate data spoils this entry alone; the loop goes on with the next.
            return null;
        }
        return written == size ? Convert.ToHexStringLower(md5.GetHashAndReset()) : null;
    }

    /// <summary>Null at the end of the entries.</summary>
    static PackEntry? ReadHeader(FileStream pack)
    {
        Span<byte> header = stackalloc byte[26];
        long offset = pack.Position;
        if (pack.ReadAtLeast(header[..4], 4, throwOnEndOfStream: false) < 4)
            return null;
        uint signature = BinaryPrimitives.ReadUInt32LittleEndian(header);
        // The central directory follows the last entry, so its first signature ends the loop.
        // Fewer than four bytes left end it too.
        if (signature is CENTRAL_HEADER or END or END_64)
            return null;
        if (signature != LOCAL_HEADER)
            throw new InvalidDataException($"firma ZIP inválida en {offset}");
        if (pack.ReadAtLeast(header, 26, throwOnEndOfStream: false) < 26)
            throw new InvalidDataException("encabezado ZIP cortado");

        // The buffer was filled again after the signature, so offsets are four less than in the
        // ZIP format: the method, at 8 there, is at 4 here.
        int flags = BinaryPrimitives.ReadUInt16LittleEndian(header[2..]), method = BinaryPrimitives.ReadUInt16LittleEndian(header[4..]);
        long packed = BinaryPrimitives.ReadUInt32LittleEndian(header[14..]), size = BinaryPrimitives.ReadUInt32LittleEndian(header[18..]);
        var name = new byte[BinaryPrimitives.ReadUInt16LittleEndian(header[22..])];
        var extra = new byte[BinaryPrimitives.ReadUInt16LittleEndian(header[24..])];
        if (pack.ReadAtLeast(name, name.Length, throwOnEndOfStream: false) < name.Length ||
            pack.ReadAtLeast(extra, extra.Length, throwOnEndOfStream: false) < extra.Length)
            throw new InvalidDataException("nombre ZIP cortado");

        ReadLongSizes(extra, ref size, ref packed);
        // Bit 0 means encryption. Bit 3 means that the sizes follow the data, so the header could
        // not tell where the next entry starts.
        if ((flags & 0b1001) != 0)
            throw new InvalidDataException("ZIP con cifrado o data descriptor: no soportado");
        // The position is now the start of the data, so this keeps the sum in ExtractPack from
        // overflowing and the position from moving back.
        if (packed < 0 || packed > long.MaxValue - pack.Position)
            throw new InvalidDataException("ZIP cortado");
        return new(Encoding.UTF8.GetString(name).Replace('\\', '/'), method, packed, size);
    }

    /// <summary>Sizes of 4 GiB and more stand in an extra block, the unpacked one first.</summary>
    static void ReadLongSizes(ReadOnlySpan<byte> extra, ref long size, ref long packed)
    {
        // 0xFFFFFFFF in a 32-bit field says that the real value is in the extra block with id 1.
        if (size != uint.MaxValue && packed != uint.MaxValue)
            return;
        while (extra.Length >= 4)
        {
            int id = BinaryPrimitives.ReadUInt16LittleEndian(extra), length = BinaryPrimitives.ReadUInt16LittleEndian(extra[2..]);
            extra = extra[4..];
            if (id == 1)
            {
                // The block holds only the values that are marked. If just the packed size is, the
                // first eight bytes are the packed size.
                if (size == uint.MaxValue && extra.Length >= 8)
                {
                    size = BinaryPrimitives.ReadInt64LittleEndian(extra);
                    extra = extra[8..];
                }
                if (packed == uint.MaxValue && extra.Length >= 8)
                    packed = BinaryPrimitives.ReadInt64LittleEndian(extra);
                return;
            }
            // A block that claims more than is left ends the loop instead of slicing past the end.
            extra = extra[Math.Min(length, extra.Length)..];
        }
    }

    internal static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // What stays is found wrong by the next verification.
        }
    }

    /// <summary>The next bytes of a stream as a stream of their own, which leaves the other open.</summary>
    internal sealed class SubStream(Stream b, long left) : Stream
    {
        long left = left;

        public override bool CanRead => true;
        public override bool CanSeek => false;
        public override bool CanWrite => false;
        public override long Length => throw new NotSupportedException();
        public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

        public override int Read(byte[] buffer, int offset, int count)
        {
            if (left <= 0)
                return 0;
            // The minimum is taken as long and is at most count, so the cast cannot overflow.
            int read = b.Read(buffer, offset, (int)Math.Min(count, left));
            // The pack ended while bytes were still due. WriteEntry does not catch this, so it
            // stops the whole extraction.
            if (read == 0 && count > 0)
                throw new EndOfStreamException("ZIP cortado");
            left -= read;
            return read;
        }

        public override void Flush() { }
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    }
}
