using Orvane.Engine;

namespace Orvane;

// How a deal begins: the hero speaks to somebody, and the server answers.
partial class Dealings
{
    /// <summary>Somebody who has nothing to say doesn't answer. So long one waits for him.</summary>
    const double PATIENCE = 4;

    static double askedAt = -PATIENCE;

    /// <summary>The hero has left somebody who had not answered yet.</summary>
    static bool hasTurnedAway;

    /// <summary>The hero came from somebody else's window.</summary>
    static bool wasBusy;

    /// <summary>The next list belongs to a window that never opened.</summary>
    static bool isListRefused;

    /// <summary>The type number of the NPC that the hero talked to last.</summary>
    public static int LastTalkNpc { get; private set; } = -1;

    /// <summary>Somebody was spoken to and has not answered yet. Answers don't say whose they are, so until then nobody else is spoken to.</summary>
    public static bool IsAwaited => Clock.Game - askedAt < PATIENCE;

    /// <summary>He will answer the hero, who need not speak to him again.</summary>
    public static bool IsAwaiting(int typeNumber) => IsAwaited && !hasTurnedAway && LastTalkNpc == typeNumber;

    /// <summary>The player has waited for the window that opened last, and for whatever comes along with it.</summary>
    public static bool IsExpected { get; private set; }

    /// <summary>The hero speaks to somebody, and so has finished with the last one.</summary>
    public static void OnTalk(int typeNumber)
    {
        // Who speaks to the same person twice sees the same things again.
        wasBusy = NpcWindow >= 0 && LastTalkNpc != typeNumber;
        CloseNpc();
        present = none with { SayGoodbye = SayDone };
        (LastTalkNpc, askedAt, hasTurnedAway) = (typeNumber, Clock.Game, false);
    }

    /// <summary>The hero turns to somebody else: an answer that is still on its way shows nothing any more.</summary>
    public static void TurnAway() => hasTurnedAway |= IsAwaited;

    /// <summary>
    /// Each answer of people passes here, with what ends this deal at the server. A window of the server's takes the place of the one before,
    /// which the server has left by itself. False when the hero can't leave that one, or has turned away from the one who answers.
    /// </summary>
    internal static bool Answer(Action? goodbye, bool isWindow = false)
    {
        bool wasAwaited = IsAwaited;
        IsExpected = wasAwaited && !wasBusy && NpcWindow < 0;
        askedAt = -PATIENCE;
        if (wasAwaited && hasTurnedAway)
        {
            goodbye?.Invoke();
            return false;
        }
        // Late news of somebody whom he has left.
        if (!wasAwaited && !isWindow && present.Window is not null)
            return false;
        // The server has answered before it will read of whatever is still on its way into the box.
        if (ReasonToStay(HoldsItems) is { Length: > 0 } reason)
        {
            Status.Show(reason);
            return false;
        }
        // It counts the shops of players apart.
        if (NpcWindow == WinOtherShop)
            PlayerShops.CloseOther();
        CloseNpcWindowLocal();
        present = none with { SayGoodbye = goodbye };
        return true;
    }

    /// <summary>Somebody says a few words. When it is the one whom the hero has asked, that is all.</summary>
    public static void OnWords(int speaker)
    {
        if (Figures.Find((ushort)speaker) is { IsNpc: true } npc && npc.TypeNumber == LastTalkNpc)
            askedAt = -PATIENCE;
    }

    /// <summary>The server lets the hero into the window of the NPC that was spoken to.</summary>
    public static void OnNpcWindow(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        int window = packet[3];
        bool isOpen = Answer(window is CHAOS_MACHINE or (>= 17 and <= 24) ? SayMixed : SayDone, isWindow: true);
        isListRefused = !isOpen && window is 0 or 1 or VAULT;
        if (!isOpen)
        {
            Log.Info($"[NPC] ventana {window} ignorada");
            return;
        }
        GameHud.EnsureExists();
        switch (window)
        {
            case CHAOS_MACHINE when LastTalkNpc is 710 or 711:
                EventPeople.OpenCofre(LastTalkNpc);
                break;
            case CHAOS_MACHINE:
                Guilds.OnNpcWindow(window);
                Mixing.Open(0, 238);
                break;
            case 0 or 1 or VAULT:
                Guilds.OnNpcWindow(window);
                ShowGoods(window);
                Log.Info($"[NPC] Ventana abierta: {(window == VAULT ? "baúl" : "tienda")}.");
                break;
            case 4 or 6:
                SayGoodbyeNow();
                EventEntry.Open(window);
                break;
            case 7 or 17 or 18 or 23 or 24:
                EventPeople.OpenMixMenu(window);
                break;
            case 9:
                ShowIn(HudWindows.Now.JewelPack);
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
                SayGoodbyeNow();
                EventPeople.OpenDoppelganger(packet.Length > 4 ? packet[4] : 0);
                break;
            case 36:
                ShowIn(HudWindows.Now.Fortress);
                break;
            default:
                RefuseNpcWindow(window);
                break;
        }
    }

    /// <summary>What lies in the window.</summary>
    public static void OnStoreItems(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 6)
            return;
        if (isListRefused)
        {
            isListRefused = false;
            return;
        }
        ClearStore();
        StoreItem.ReadList(packet, 5, StoreItems.Add);
        Vaults.OnContents();
        Log.Info($"[NPC] {StoreItems.Count} ítem(s) en la ventana.");
    }

    /// <summary>The deal goes on over things. The bag opens with them, and closes with them unless it was open before.</summary>
    internal static void ShowGoods(int window)
    {
        var windows = HudWindows.Now;
        ShowIn(windows.Deal, window);
        openedAt = Clock.Unscaled;
        if (IsExpected)
        {
            windows.Deal.Expect();
            windows.Bag.Expect();
        }
        bagCameAlong |= !windows.Bag.IsOpen;
        windows.Bag.IsOpen = true;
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

    /// <summary>The server needs to hear it at once, and the window stays.</summary>
    static void SayGoodbyeNow()
    {
        present.SayGoodbye?.Invoke();
        present = present with { SayGoodbye = null };
    }

    /// <summary>The hero has finished with an NPC.</summary>
    internal static void SayDone() => NetworkManager.Instance?.Send(Request.Of(0x31));

    /// <summary>He has finished with a mix box. What lies in it comes back.</summary>
    internal static void SayMixed() => NetworkManager.Instance?.Send(Request.Of(0x87));

    static void ForgetTalk()
    {
        (askedAt, LastTalkNpc) = (-PATIENCE, -1);
        hasTurnedAway = wasBusy = isListRefused = IsExpected = false;
    }
}
