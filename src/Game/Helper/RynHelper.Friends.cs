using Orvane.Engine;

namespace Orvane;

// The dark raven, and people who want to be friends.
partial class RynHelper
{
    static bool petSent;

    /// <summary>The raven gets its order once in each hunt, as soon as it is there.</summary>
    static void ActivatePet(PlayerController hero)
    {
        if (petSent || !Cfg.UseDarkRaven || hero.Equipment is not { Appearance.DarkRaven: true } || NetworkManager.Instance is not { } network)
            return;
        int mode = Math.Clamp(Cfg.DarkRavenMode, 0, 2);
        network.Send(SkillBar.RavenOrder(mode, 0xFFFF));
        petSent = true;
        Log.Info($"[Cuervo] Helper manda modo {mode}");
    }

    public static void OnFriendRequest(ReadOnlySpan<byte> packet)
    {
        const int NAME_LENGTH = 10;
        if (packet.Length < 3 + NAME_LENGTH)
            return;
        string name = packet.CString(3, NAME_LENGTH);
        Log.Info($"[Amigos] pedido de amistad de {name} (auto aceptar {Cfg.AutoAcceptFriend})");
        if (Cfg.AutoAcceptFriend && NetworkManager.TrySend(Request.Of(0xC2, 0x01).Bytes(packet.Slice(3, NAME_LENGTH))))
            Status.Show($"RYN Helper: aceptaste a {name} como amigo.");
        else
            Status.Show(name + " quiere agregarte como amigo.");
    }
}
