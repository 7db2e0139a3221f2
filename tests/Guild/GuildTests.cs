/*
 * Feeds packets in hex to the client and checks what it learns of guilds, what it asks in return,
 * and who may move items in the guild vault. Says delivers a packet as if from the server, and
 * Heard gives what the client has sent since it was last asked, so the order of these calls
 * matters. The helpers at the end build the member list and the details from names, roles and
 * flags.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Guilds as the server tells them, and the gate of their vault.</summary>
public sealed class GuildTests : IDisposable
{
    /// <summary>
    /// Two cells to a byte, high half first: 1F gives cells 0 and 1 the values 1 and 15, and the
    /// closing 30 gives cell 62 the value 3.
    /// </summary>
    const string MARK = "1F00000000000000000000000000000000000000000000000000000000000030";
    /// <summary>
    /// The answer for guild 7, named "Mar" in eight bytes, followed by the 32 bytes of its mark.
    /// </summary>
    const string MAR = "C139660007000000004D617200000000000000000000000000" + MARK;

    readonly QuietServer server = new();

    public GuildTests()
    {
        // The hero is 0x4001, so the packets about 0x4002 speak of somebody else.
        Hero.Choose(new() { Name = "Bruno" });
        Hero.KnowId(0x4001);
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_guild_is_asked_for_once_and_again_in_another_place()
    {
        // One player, 0x4002, in guild 7 with role 0x80. The role is known from this packet at
        // once; the name needs an answer to the request.
        const string joined = "C2 0011 65 01 07000000 80 0000 4002 000000";
        server.Says(joined);
        server.Says(joined);
        Assert.Equal(["C108660007000000"], server.Heard());
        Assert.False(Guilds.TryGetGuildOf(0x4002, out _, out byte role));
        Assert.Equal(Guilds.MASTER, role);

        // No answer came; whoever is met elsewhere may have one.
        Guilds.ClearScope();
        server.Says(joined);
        Assert.Single(server.Heard());
        server.Says(MAR);
        Assert.True(Guilds.TryGetGuildOf(0x4002, out var guild, out _));
        // The picture below has 8 cells to a row and 4 bytes to a cell, so its last row starts at
        // 7 * 32 = 224.
        Assert.Equal(("Mar", "[Mar] ★", (byte)1, (byte)15, (byte)3), (guild.Name, guild.MasterTag, guild.Mark[0], guild.Mark[1], guild.Mark[62]));

        // The first cell stands at the top left: the first pixel of the last row.
        Assert.Equal([0, 0, 0, 255, 255, 0, 128, 255], guild.Picture.Pixels[224..232]);
        // Leaving the place forgets the people but not an answered guild, so no new request goes
        // out.
        Guilds.ClearScope();
        server.Says(joined);
        Assert.Empty(server.Heard());

        // In UTF-8 the name takes nine bytes, as ñ needs two. The field holds eight, so the "!" is
        // cut off.
        byte[] founding = Guilds.CreatePacket("Mareñas!", guild.Mark);
        Assert.Equal("C12C5500" + "4D617265C3B16173" + MARK, Convert.ToHexString(founding));
    }

    [Fact]
    public void Who_is_at_war_with_the_own_guild_can_be_attacked()
    {
        var other = new SceneObject("other").Add<NetEntity>();
        other.ServerId = 0x4002;
        server.Says("C2 0011 65 01 07000000 80 0000 4002 000000");
        server.Says(MAR);
        Assert.False(Target.IsFoe(other));
        // The same kind of packet as the member list, here with no members. It names the rival as
        // "Mar" and not as guild 7, so the client must match it with the name that MAR brought.
        server.Says("C2 0018 52 01 00 0000 00000000 00 4D61720000000000 000000");
        Assert.True(Target.IsFoe(other));
    }

    [Fact]
    public void What_is_known_of_members_stays_until_they_leave()
    {
        server.Says(List(("Bruno", 0x80, 0x80), ("Celia", 0x80, 0x40)));
        Assert.True(Guilds.IsMember);
        // 300 is 2C01 in the list's header, low byte first.
        Assert.Equal((Guilds.MASTER, 300), (Guilds.MyRole, Guilds.TotalScore));

        // Celia is in Ruzuvo; David is known only from here.
        server.Says("C2 0041 EC 02" + Detail("Celia", 1, map: 2) + Detail("David", 0, map: 0));
        Assert.Equal(["Bruno", "Celia Ruzuvo", "David"], Members);
        // The list decides who belongs and the details only add to it: David goes, Celia keeps her
        // level 180. She is offline now, so her map is no longer shown.
        server.Says(List(("Bruno", 0x80, 0x80), ("Celia", 0, 0x40)));
        Assert.Equal(["Bruno", "Celia"], Members);
        Assert.Equal((180, 61), (Guilds.Members[1].Details!.Value.Level, Guilds.Members[1].Details!.Value.MinutesAway));

        // Too short: an empty list, but still a member.
        server.Says(List()[..40]);
        Assert.Empty(Guilds.Members);
        Assert.True(Guilds.IsMember);
        server.Says("C1 04 53 04");
        Assert.False(Guilds.IsMember);
    }

    /// <summary>
    /// Whole units, rounded down: 119 minutes are 1 hour. A negative number means that nothing is
    /// known.
    /// </summary>
    [Theory]
    [InlineData(-1, "sin datos")]
    [InlineData(59, "hace 59 min")]
    [InlineData(119, "hace 1 h")]
    [InlineData(1440, "hace 1 d")]
    public void Absence_is_told_in_words(int minutes, string words) => Assert.Equal(words, Guilds.LastSeen(minutes));

    /// <summary>
    /// The server's word outranks the role: it opens the vault to a plain member and closes it to a
    /// master. Bound items may not cross between storages 0 and 2 in either direction, but may move
    /// within 0.
    /// </summary>
    [Theory]
    // role, the server's word, group and number, from, to: why not
    [InlineData(0x00, "", 0, 1, 0, 2, "Solo el líder")]
    [InlineData(0x00, "", 0, 1, 2, 2, "Solo el líder")]
    [InlineData(0x00, "Baúl de guild abierto", 0, 1, 0, 2, "")]
    [InlineData(0x80, "El baúl de guild ya no está disponible", 0, 1, 0, 2, "Solo el líder")]
    [InlineData(0x20, "", 0, 1, 0, 2, "")]
    [InlineData(0x20, "", 13, 1, 0, 2, "Este ítem está ligado")]
    [InlineData(0x20, "", 14, 24, 2, 0, "Este ítem está ligado")]
    [InlineData(0x20, "", 14, 24, 0, 0, "")]
    public void The_vault_of_a_guild_has_its_rules(int role, string word, int group, int number, int from, int to, string reason)
    {
        server.Says(List(("Bruno", 0x80, role)));
        Guilds.OpenVault();
        Assert.Contains("2F6261756C6775696C64", Assert.Single(server.Heard())); // "/baulguild"
        server.Says("C3 04 30 02");
        Guilds.OnServerMessage(word);
        server.Game.Frames(2);
        Assert.True(Guilds.VaultMode);
        Assert.StartsWith(reason, Guilds.VaultBlockReason(QuietServer.Item(12, group, number), (Storage)from, (Storage)to));
        // Every text starts with an empty one, so the check above can't prove that a move is
        // allowed; this one does.
        Assert.Equal(reason.Length == 0, Guilds.VaultBlockReason(QuietServer.Item(12, group, number), (Storage)from, (Storage)to).Length == 0);

        // Closing must clear both flags, or the next vault opened would follow the guild's rules.
        Dealings.CloseNpcWindowLocal();
        server.Game.Frames(2);
        Assert.False(Guilds.VaultMode || Guilds.VaultReadOnly);
    }

    [Fact]
    public void A_late_answer_opens_the_heros_own_vault()
    {
        server.Says(List(("Bruno", 0x80, 0x80)));
        Guilds.OpenVault();
        // Asking for the guild vault is remembered only for a while. After 7 seconds the same
        // packet counts as the hero's own vault.
        server.Game.Seconds(7);
        server.Says("C3 04 30 02");
        Assert.False(Guilds.VaultMode);
    }

    static string[] Members => [.. Guilds.Members.Select(member => $"{member.Name} {member.MapName}".TrimEnd())];

    /// <summary>
    /// Fills up with zeros to ten characters, which are ten bytes only for plain ASCII names.
    /// </summary>
    static string Name(string name) => Convert.ToHexString(System.Text.Encoding.UTF8.GetBytes(name.PadRight(10, '\0')));

    /// <summary>Name, whether he plays, and role.</summary>
    static string List(params (string Name, int Online, int Role)[] members) =>
        $"C2{24 + 13 * members.Length:X4}5201{members.Length:X2}00002C010000" + new string('0', 24)
        + string.Concat(members.Select(member => $"{Name(member.Name)}00{member.Online:X2}{member.Role:X2}"));

    /// <summary>
    /// Thirty bytes a record. B400 is level 180 and 3D is 61 minutes away, both low byte first.
    /// </summary>
    static string Detail(string name, int online, int map) => $"{Name(name)}40{online:X2}0800B4000500{map:X2}0007003D00000000000000";
}
