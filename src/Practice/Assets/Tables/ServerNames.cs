using System.Buffers.Binary;
using System.Text;

namespace Orvane.Practice;

/// <summary>A group of up to 20 servers that share a name, and what each of them is: 0 plain, 1 without fights between players, 2 with them, 3 VIP.</summary>
readonly record struct ServerGroup(ushort Id, string Name, params byte[] Flags);

/// <summary>Writes "ServerList.bmd".</summary>
static class ServerNames
{
    const int RECORD = 53, NAME = 2, NAME_LENGTH = 32, FLAGS = 36, FLAG_COUNT = 15, TRAILER_LENGTH = 51;

    public static byte[] Write(params ReadOnlySpan<ServerGroup> groups)
    {
        var file = new MemoryStream();
        foreach (var group in groups)
        {
            // Real tables end each record with a plain text that no client needs.
            var trailer = Encoding.UTF8.GetBytes(group.Name);
            var record = new byte[RECORD];
            BinaryPrimitives.WriteUInt16LittleEndian(record, group.Id);
            Encoding.UTF8.GetBytes(group.Name).AsSpan().CopyTo(record.AsSpan(NAME, NAME_LENGTH));
            group.Flags.CopyTo(record.AsSpan(FLAGS, FLAG_COUNT));
            BinaryPrimitives.WriteInt16LittleEndian(record.AsSpan(TRAILER_LENGTH), (short)trailer.Length);
            file.Write(DataTable.Scramble(record));
            file.Write(trailer);
        }
        return file.ToArray();
    }
}
