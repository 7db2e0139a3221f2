/*
 * Keeps a guild's data and ties it to its members, where Add and Remove change both sides of the
 * bond together.
 */
using System.Text.Json.Serialization;

namespace Orvane.Practice;

/// <summary>A guild, with a mark of 64 colours, two to a byte.</summary>
sealed class Guild
{
    public const int MASTER = 128, SECOND = 64, GENERAL = 32, MEMBER = 0, NONE = 255;

    public required int Id { get; init; }
    public required string Name { get; init; }
    public required byte[] Mark { get; init; }
    public string Alliance { get; set; } = "";
    public string Rival { get; set; } = "";
    public int Score { get; set; }
    /// <summary>
    /// Left out of the JSON, so a guild read back has no members until Add is called for each.
    /// </summary>
    [JsonIgnore]
    public List<Character> Members { get; } = [];
    public Vault Vault { get; init; } = new();

    public void Add(Character member, int role)
    {
        Members.Add(member);
        (member.Guild, member.GuildRole) = (this, role);
    }

    public void Remove(Character member)
    {
        Members.Remove(member);
        (member.Guild, member.GuildRole) = (null, NONE);
    }

    /// <summary>A heart on a field, in two colours of the palette.</summary>
    public static byte[] Paint(int heart, int field)
    {
        string[] rows = [".##..##.", "########", "########", "########", ".######.", "..####..", "...##...", "........"];
        string cells = string.Concat(rows);
        // The first cell goes into the upper half: Paint(2, 5) starts with field, heart, which
        // gives 0x52. Both colours must lie within 0 to 15, or they spill over.
        return [.. Enumerable.Range(0, 32).Select(i => (byte)(Colour(cells[2 * i]) << 4 | Colour(cells[2 * i + 1])))];

        int Colour(char cell) => cell == '#' ? heart : field;
    }
}
