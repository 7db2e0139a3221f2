/*
 * Feeds hexadecimal server packets to the client's party code and checks the member list, the
 * status line and the packets that go back. xunit builds a new instance for each test, so each one
 * starts with Bruno as the hero and a list of three members. Entry and Says build list packets,
 * server.Says delivers a packet, and server.Heard hands over what the client has sent since it was
 * last asked.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The party as the server tells it, and what the player asks for.</summary>
public sealed class PartyTests : IDisposable
{
    // Ana leads, Bruno plays here.
    static readonly string ana = Entry("416E61", 0, health: 25, most: 100), bruno = Entry("4272756E6F", 1, health: 15, most: 100), iria = Entry("49726961", 2, health: 0, most: 0);

    readonly QuietServer server = new();

    public PartyTests()
    {
        Hero.Choose(new() { Name = "Bruno" });
        Says(3, ana, bruno, iria);
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void Health_follows_the_server()
    {
        // Halves go to the even number, so 25 of 100 and 15 of 100 both give 2 tenths. A maximum
        // of 0 gives 10 instead of dividing by zero.
        Assert.Equal(["Ana 2", "Bruno 2", "Iria 10"], Members);
        // The high half of each byte is the member's index and the low half his tenths: 14 sets
        // member 1 to 4.
        server.Says("C1 08 44 03 0A 14 2F 2F");
        Assert.Equal(["Ana 10", "Bruno 4", "Iria 15"], Members);

        // The last entry is cut short, and so is the whole list.
        Says(3, ana, bruno, iria[..40]);
        Assert.Equal(["Ana 2", "Bruno 2"], Members);
        // This packet ends before the count, and that empties the list.
        server.Says("C1 04 42 01");
        Assert.Empty(Party.Members);
    }

    [Theory]
    [InlineData("C1 04 43 01", 0, "Saliste de la party.", "")]
    [InlineData("C1 04 43 02", 2, "", "C10342")]
    [InlineData("C1 04 43 09", 3, "", "C10342")]
    public void Somebody_leaves(string packet, int left, string status, string asked)
    {
        // Index 1 is the hero himself, so the whole list goes. After 2, and after the unknown 9,
        // the client asks for a new list.
        server.Says(packet);
        Assert.Equal((left, status, asked), (Party.Members.Count, Status.Last, string.Concat(server.Heard())));
        if (left == 2)
            server.Says("C1 04 43 00");
        Assert.Equal(left == 3 ? 3 : 0, Party.Members.Count);
    }

    [Fact]
    public void The_player_leaves_by_his_own_index()
    {
        Party.Leave();
        Assert.Equal(["C1044301"], server.Heard());
        // The list stays until the server confirms the departure.
        Assert.Equal(3, Party.Members.Count);
    }

    [Fact]
    public void An_invitation_waits_for_an_answer_for_a_while()
    {
        server.Says("C1 05 40 81 23");
        server.Game.Frames(2);
        Assert.True(server.Game.Shows("#33059 te invita a su party"));
        server.Game.Do("click mark \"yes\"");
        Assert.Equal(["C10641018123"], server.Heard());
        Assert.False(server.Game.Shows("#33059 te invita a su party"));

        server.Says("C1 05 40 81 23");
        server.Game.Seconds(20.5);
        Assert.False(server.Game.Shows("#33059 te invita a su party"));
        // An invitation that runs out is dropped without an answer to the server.
        Assert.Empty(server.Heard());

        (RynHelper.Cfg.AutoAcceptParty, RynHelper.Cfg.AutoRejectParty) = (true, true);
        server.Says("C1 05 40 81 23");
        // With both settings on, accepting wins over rejecting.
        Assert.Equal(["C10641018123"], server.Heard());
        Assert.Equal("RYN Helper: aceptaste la party de #33059.", Status.Last);

        // Another hero has neither party nor invitation.
        RynHelper.Cfg.AutoAcceptParty = RynHelper.Cfg.AutoRejectParty = false;
        server.Says("C1 05 40 81 23");
        Stores.ForgetHero();
        server.Game.Frames(2);
        Assert.False(server.Game.Shows("#33059 te invita a su party"));
        Assert.Empty(Party.Members);
    }

    [Fact]
    public void Nothing_is_said_to_be_sent_without_a_connection()
    {
        var target = new SceneObject("Iria").Add<NetEntity>();
        (target.ServerId, target.DisplayName) = (0x0123, "Iria");
        Party.Invite(target);
        Duels.Challenge(target);
        Guilds.RequestJoin(target);
        Assert.Equal(["C105400123", "C310AA01012349726961000000000000", "C105500123"], server.Heard());
        Assert.Equal("Pediste entrar al guild de Iria. Debe aceptarlo el jefe.", Status.Last);

        server.Game.Expect("[NET]");
        NetworkManager.Instance!.Disconnect();
        // The old message names Iria and would make the last check fail.
        Status.Show("");
        Party.Invite(target);
        Duels.Challenge(target);
        Guilds.RequestJoin(target);
        Assert.DoesNotContain("Iria", Status.Last);
    }

    static string[] Members => [.. Party.Members.Select(member => $"{member.Name} {member.HpTenths}")];

    void Says(int count, params string[] entries)
    {
        string body = string.Concat(entries);
        // Five bytes precede the entries, and a whole entry has 24, so three give a length of 77,
        // or 4D.
        server.Says($"C1{5 + body.Length / 2:X2}4201{count:X2}{body}");
    }

    static string Entry(string name, int index, int health, int most) =>
        $"{name.PadRight(20, '0')}{index:X2}0082790000{health:X2}000000{most:X2}000000";
}
