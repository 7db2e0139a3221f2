using Orvane.Engine;

namespace Orvane;

// What the server says when the hero talks to somebody.
partial class Dealings
{
    public const int CHAOS_MACHINE = 3;

    /// <summary>What lies in a window comes right behind it.</summary>
    const double LIST_FOLLOWS = 1;

    /// <summary>The player waits for the window that opens now, and sees no other in its place.</summary>
    static bool isAskedFor;

    /// <summary>When a window with a list was refused last.</summary>
    static double refusedAt = -LIST_FOLLOWS;

    /// <summary>The next list belongs to a window that never opened.</summary>
    static bool IsListRefused
    {
        get
        {
            bool isRefused = Clock.Game - refusedAt < LIST_FOLLOWS;
            refusedAt = -LIST_FOLLOWS;
            return isRefused;
        }
    }

    /// <summary>The server lets the hero into the window of the NPC that was spoken to.</summary>
    public static void OnNpcWindow(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        int window = packet[3];
        // The server has opened it before it will read of whatever is still on its way into the box.
        string reason = ReasonToStay(HoldsItems);
        isAskedFor = asked.IsAwaited && !wasBusy && NpcWindow < 0;
        if (!asked.MayOpen() || reason.Length > 0)
        {
            refusedAt = window is 0 or 1 or VAULT ? Clock.Game : -LIST_FOLLOWS;
            if (reason.Length > 0)
                Status.Show(reason);
            Log.Info($"[NPC] ventana {window} ignorada: {(reason.Length > 0 ? reason : "ya está cerrada")}");
            return;
        }
        refusedAt = -LIST_FOLLOWS;
        GameHud.EnsureExists();
        if (NpcWindow == WinOtherShop)
            PlayerShops.CloseOther();
        // The new window takes the old one's place, wherever it stands.
        CloseNpcWindowLocal();
        ForgetPeople();
        switch (window)
        {
            case CHAOS_MACHINE when LastTalkNpc is 710 or 711:
                EventPeople.OpenCofre(LastTalkNpc);
                break;
            case CHAOS_MACHINE:
                Guilds.OnNpcWindow(window);
                Mixing.Open(0, 238);
                break;
            case 0 or 1:
                OpenNpcWindow(window, "tienda");
                break;
            case 2:
                OpenNpcWindow(window, "baúl");
                break;
            case 4 or 6:
                EventEntry.Open(window);
                break;
            case 7 or 17 or 18 or 23 or 24:
                EventPeople.OpenMixMenu(window);
                break;
            case 9:
                HudWindows.Now.JewelPack.IsOpen = true;
                HudWindows.Now.Bag.IsOpen = true;
                break;
            case 19:
                Mixing.Open(6, 370);
                break;
            case 21:
                Mixing.Open(8, 375);
                break;
            case 22:
                Mixing.Open(9, 450);
                break;
            case 32:
                EventPeople.OpenDelgado();
                break;
            case 35:
                EventPeople.OpenDoppelganger(packet.Length > 4 ? packet[4] : 0);
                break;
            case 36:
                ImperialFortress.OpenNpc();
                break;
            default:
                RefuseNpcWindow(window);
                break;
        }
    }

    static void OpenNpcWindow(int window, string name)
    {
        Guilds.OnNpcWindow(window);
        NpcWindow = window;
        OnNpcWindowOpened();
        Log.Info("[NPC] Ventana abierta: " + name + ".");
    }

    static void RefuseNpcWindow(int window)
    {
        string name = window switch
        {
            12 => "Castle Senior",
            20 => "Illusion Temple",
            25 => "reinicio de stats",
            33 => "ver duelos (Titus)",
            _ => window.ToString(),
        };
        Status.Show($"Ventana de NPC '{name}' todavía no está en el móvil.");
        Log.Info($"[NPC] ventana {window} ({name}) sin portar");
        CloseNpc();
    }
}
