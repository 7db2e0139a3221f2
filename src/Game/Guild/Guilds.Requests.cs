using Orvane.Engine;

namespace Orvane;

partial class Guilds
{
    const int NAME = 10, GUILD_NAME = 8;

    static string newName = "";

    /// <summary>The player fills in the form for a new guild.</summary>
    public static bool IsCreating { get; private set; }

    public static void RequestList()
    {
        AskForList();
        RequestGinfo(force: false);
    }

    /// <summary>Asks what the server knows about each member. It does not like to be asked often.</summary>
    public static void RequestGinfo(bool force)
    {
        if (Clock.Game - infoAskedAt < (force ? 3 : 5))
            return;
        infoAskedAt = Clock.Game;
        Chat.SendRaw("/ginfo");
    }

    public static void RequestAlliance(bool force)
    {
        if (!force && Clock.Game - allianceAskedAt < 10)
            return;
        allianceAskedAt = Clock.Game;
        Send(Request.Of(0xE9));
    }

    /// <summary>Asks a master to take the hero into his guild.</summary>
    public static void RequestJoin(GameEntity? master)
    {
        if (master.Alive() && Send(Request.Of(0x50).Id(master.ServerId)))
            Status.Show($"Pediste entrar al guild de {master.DisplayName}. Debe aceptarlo el jefe.");
    }

    static void RespondJoin(ushort requester, bool accept) => Send(Request.Of(0x51).Flag(accept).Id(requester));

    /// <summary>Sends a member away. With the own name the hero leaves, and a master dissolves the guild.</summary>
    public static void Expel(string name) => Send(Request.Of(0x53).Text(name, NAME).Byte(0));

    public static void Leave() => Expel(Hero.Name);

    /// <summary>Gives a member a role, or takes it with <see cref="MEMBER"/>.</summary>
    public static void AssignRole(string name, byte role, byte currentRole)
    {
        const byte ASSIGN = 1, CHANGE = 2, REMOVE = 3;
        if (name.Length == 0)
            return;
        Send(Request.Of(0xE1, role == MEMBER ? REMOVE : currentRole == MEMBER ? ASSIGN : CHANGE, role).Text(name, NAME));
        infoAskedAt = double.NegativeInfinity;
        AskForList();
        Log.Info($"[Guild] cargo {role} -> {name}");
    }

    /// <summary>Founds a guild with this mark. The form stays open until the server agrees.</summary>
    public static void Create(string name, ReadOnlySpan<byte> mark)
    {
        if (Payment.Send(CreatePacket(name, mark), new Reply(0x56)))
            newName = name;
    }

    public static byte[] CreatePacket(string name, ReadOnlySpan<byte> mark)
    {
        var request = Request.Of(0x55, 0).Text(name, GUILD_NAME);
        for (int i = 0; i < MARK_BYTES; i++)
            request.Byte((mark[2 * i] & 15) << 4 | mark[2 * i + 1] & 15);
        return request;
    }

    public static void CancelCreation()
    {
        IsCreating = false;
        Send(Request.Of(0x57));
    }

    static void AskForList()
    {
        listAskedAt = Clock.Game;
        Send(Request.Of(0x52));
    }

    static void AnswerMaster(bool create) => Send(Request.Of(0x54).Flag(create));

    static bool Send(byte[] packet) => NetworkManager.TrySend(packet);
}
