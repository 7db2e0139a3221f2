using Orvane.Engine;

namespace Orvane;

/// <summary>The party: who is in it and how they are, as the server tells.</summary>
static class Party
{
    const int FULL_TENTHS = 10;
    const double INVITATION_SECONDS = 20;

    /// <summary>Somebody of the party, and where the server saw him last. The one with index 0 leads it.</summary>
    public sealed record Member(string Name, int Index, int Map, int X, int Y, int Hp, int MaxHp)
    {
        public bool IsLeader => Index == 0;

        /// <summary>Health in tenths; the server may tell more than ten.</summary>
        public int HpTenths { get; internal set; } = MaxHp < 1 ? FULL_TENTHS : (int)Math.Clamp(MathF.Round(Hp * 10f / MaxHp), 0, FULL_TENTHS);
    }

    static Question? invitation;

    /// <summary>As the server ordered them; empty without a party.</summary>
    public static List<Member> Members { get; } = [];

    public static bool Has(GameEntity player)
    {
        foreach (var member in Members)
        {
            if (member.Name == player.DisplayName)
                return true;
        }
        return false;
    }

    /// <summary>Asks another player into the party.</summary>
    public static void Invite(GameEntity? target)
    {
        if (target.Alive() && NetworkManager.TrySend(Request.Of(0x40).Id(target.ServerId)))
            Status.Show($"Invitación de party enviada a {target.DisplayName}.");
    }

    /// <summary>The id goes back as the server wrote it.</summary>
    static void Respond(ushort inviter, bool accept) =>
        NetworkManager.Instance?.Send(Request.Of(0x41).Flag(accept).Id(inviter));

    public static void Leave()
    {
        if (Members.Find(static member => member.Name == Hero.Name) is { } self)
            NetworkManager.Instance?.Send(Request.Of(0x43).Byte(self.Index));
        else
            Members.Clear();
    }

    public static void RequestList() => NetworkManager.Instance?.Send(Request.Of(0x42));

    public static void OnRequest(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        ushort inviter = packet.U16BE(3);
        string name = Figures.Find(PacketRouter.Id(packet, 3))?.DisplayName ?? $"#{inviter}";
        Log.Info($"[Party] invitación de {name} ({inviter})");
        invitation?.Close();
        if (RynHelper.Cfg.AutoAcceptParty)
            AnswerAlone(inviter, true, "aceptaste", "aceptada", name);
        else if (RynHelper.Cfg.AutoRejectParty)
            AnswerAlone(inviter, false, "rechazaste", "rechazada", name);
        else
            invitation = Question.Ask(new(name + " te invita a su party", () => Respond(inviter, true), () => Respond(inviter, false))
            {
                Until = Clock.Game + INVITATION_SECONDS,
                Answers = new("Aceptar", "Rechazar"),
            });
    }

    /// <summary>The helper answers in the player's place.</summary>
    static void AnswerAlone(ushort inviter, bool accept, string deed, string result, string name)
    {
        Respond(inviter, accept);
        Status.Show($"RYN Helper: {deed} la party de {name}.");
        Log.Info($"[Helper] party {result} sola");
    }

    public static void OnList(ReadOnlySpan<byte> packet)
    {
        const int HEAD = 5, ENTRY = 24;
        Members.Clear();
        if (packet.Length < HEAD)
            return;
        for (int i = 0, at = HEAD; i < packet[4] && at + ENTRY <= packet.Length; i++, at += ENTRY)
        {
            Members.Add(new(packet.CString(at, 10), packet[at + 10], packet[at + 11], packet[at + 12], packet[at + 13],
                packet.I32LE(at + 16), packet.I32LE(at + 20)));
        }
        Log.Info($"[Party] lista: {Members.Count} miembro(s)");
    }

    public static void OnRemoved(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        int index = packet[3];
        if (Members.Find(member => member.Index == index) is { } gone && gone.Name == Hero.Name)
        {
            Members.Clear();
            Status.Show("Saliste de la party.");
            return;
        }
        Members.RemoveAll(member => member.Index == index);
        if (Members.Count == 1)
            Members.Clear();
        if (Members.Count > 0)
            RequestList();
    }

    /// <summary>A byte for each member: the index in its upper half, tenths of health in the lower one.</summary>
    public static void OnHealth(ReadOnlySpan<byte> packet)
    {
        for (int i = 4; i < packet.Length && i < 4 + packet[3]; i++)
        {
            foreach (var member in Members)
            {
                if (member.Index == packet[i] >> 4)
                    member.HpTenths = packet[i] & 15;
            }
        }
    }

    /// <summary>A friend came to a server, or went.</summary>
    public static void OnFriendState(string name, byte server)
    {
        const byte IGNORED = 252, AWAY = 255;
        if (name.Length > 0 && server != IGNORED)
            Chat.AddSystem(server == AWAY ? name + " se desconectó." : $"{name} se conectó (Ch {server + 1}).");
    }

    /// <summary>The connection is new: the server has to tell it again.</summary>
    public static void Forget()
    {
        Members.Clear();
        invitation?.Close();
        invitation = null;
    }

    static void ForgetHeroParty() => Forget();

    static void ResetParty() => ForgetHeroParty();
}
