namespace Orvane.Practice;

/// <summary>A guild, with a mark of 64 colours, two to a byte.</summary>
sealed class Guild(int id, string name, byte[] mark)
{
    public const int MASTER = 128, SECOND = 64, GENERAL = 32, MEMBER = 0, NONE = 255;

    public int Id { get; } = id;
    public string Name { get; } = name;
    public byte[] Mark { get; } = mark;
    public string Alliance { get; set; } = "";
    public string Rival { get; set; } = "";
    public int Score { get; set; }
    public List<Character> Members { get; } = [];
    public Vault Vault { get; } = new();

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
        return [.. Enumerable.Range(0, 32).Select(i => (byte)(Colour(cells[2 * i]) << 4 | Colour(cells[2 * i + 1])))];

        int Colour(char cell) => cell == '#' ? heart : field;
    }
}
