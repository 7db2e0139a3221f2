using System.Diagnostics.CodeAnalysis;
using Orvane.Engine;

namespace Orvane;

/// <summary>A guild that was seen somewhere. Its mark has 64 colours of the palette, row by row from the top left.</summary>
sealed record GuildInfo(uint Id, string Name, string Alliance, byte[] Mark, Texture Picture)
{
    /// <summary>What stands above its members, and above its master.</summary>
    public string Tag { get; } = $"[{Name}]";
    public string MasterTag { get; } = $"[{Name}] ★";
}

// All guilds that were seen, and who among the players in view belongs to which.
partial class Guilds
{
    public const int MARK_SIDE = 8, MARK_CELLS = MARK_SIDE * MARK_SIDE, MARK_BYTES = MARK_CELLS / 2;

    // Guilds are kept for as long as the program runs.
    static readonly Dictionary<uint, GuildInfo> guilds = [];
    static readonly HashSet<uint> asked = [];
    static readonly Dictionary<ushort, (uint Guild, byte Role)> playerGuild = [];

    /// <summary>The first one is transparent.</summary>
    public static readonly Color[] MarkColors =
    [
        Color.FromBytes(0, 0, 0, 0),   Color.FromBytes(0, 0, 0),     Color.FromBytes(128, 128, 128), Color.FromBytes(255, 255, 255),
        Color.FromBytes(255, 0, 0),    Color.FromBytes(255, 128, 0), Color.FromBytes(255, 255, 0),   Color.FromBytes(128, 255, 0),
        Color.FromBytes(0, 255, 0),    Color.FromBytes(0, 255, 128), Color.FromBytes(0, 255, 255),   Color.FromBytes(0, 128, 255),
        Color.FromBytes(0, 0, 255),    Color.FromBytes(128, 0, 255), Color.FromBytes(255, 0, 255),   Color.FromBytes(255, 0, 128),
    ];

    /// <summary>The guild of a player in view. False while the server has not described it; the role is known before.</summary>
    public static bool TryGetGuildOf(int playerId, [NotNullWhen(true)] out GuildInfo? info, out byte role)
    {
        bool isKnown = playerGuild.TryGetValue((ushort)playerId, out var membership);
        (info, role) = (null, membership.Role);
        return isKnown && guilds.TryGetValue(membership.Guild, out info);
    }

    /// <summary>Forgets whose guild is whose among the players in view.</summary>
    public static void ClearScope()
    {
        playerGuild.Clear();
        // Whoever comes into view next may ask again for what was not answered.
        asked.Clear();
    }

    /// <summary>Asks for a guild's name and mark, once.</summary>
    static void RequestInfo(uint guild)
    {
        if (!guilds.ContainsKey(guild) && asked.Add(guild))
            Send(Request.Of(0x66, 0).Int(guild));
    }

    /// <summary>A picture of its own for a mark.</summary>
    public static Texture MarkTexture(ReadOnlySpan<byte> mark)
    {
        var texture = new Texture(MARK_SIDE, MARK_SIDE) { Name = "guild mark", Wrap = TextureWrap.Clamp, Filter = TextureFilter.Point };
        PaintMark(texture, mark);
        return texture;
    }

    public static void PaintMark(Texture texture, ReadOnlySpan<byte> mark)
    {
        for (int i = 0; i < MARK_CELLS; i++)
        {
            // A texture's first row is its lowest.
            int pixel = 4 * ((MARK_SIDE - 1 - i / MARK_SIDE) * MARK_SIDE + i % MARK_SIDE);
            var color = MarkColors[mark[i] & 15];
            texture.Pixels[pixel] = ToByte(color.R);
            texture.Pixels[pixel + 1] = ToByte(color.G);
            texture.Pixels[pixel + 2] = ToByte(color.B);
            texture.Pixels[pixel + 3] = ToByte(color.A);
        }
        texture.Changed();

        static byte ToByte(float part) => (byte)MathF.Round(255 * part);
    }

    /// <summary>Two cells travel in a byte, the first in its upper half.</summary>
    static byte[] UnpackMark(ReadOnlySpan<byte> packed)
    {
        byte[] mark = new byte[MARK_CELLS];
        for (int i = 0; i < MARK_CELLS; i++)
            mark[i] = (byte)(i % 2 == 0 ? packed[i / 2] >> 4 : packed[i / 2] & 15);
        return mark;
    }
}
