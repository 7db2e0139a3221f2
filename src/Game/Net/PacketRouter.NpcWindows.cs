/*
 * Opens the window with which the server answers a talk to an NPC. Byte 3 of the packet picks it:
 * shop, vault and chaos machine go through OpenNpcWindow, which records the number in
 * GameHud.NpcWindow, while other supported windows are opened directly on the UI class they belong
 * to. Numbers without a case end in RefuseNpcWindow, which tells the player and closes the NPC.
 */
using Orvane.Engine;

namespace Orvane;

partial class PacketRouter
{
    const int CHAOS_MACHINE = 3;

    /// <summary>The server lets the hero into the window of the NPC that was spoken to.</summary>
    static void HandleNpcWindowResponse(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 4)
            return;
        GameHud.EnsureExists();
        // The goods of the previous shop go whichever window follows, so that a new one does not
        // start with them.
        GameHud.StoreItems.Clear();
        int window = packet[3];
        switch (window)
        {
            // This guarded case must stand above the plain one: NPC 710 or 711 with window 3 opens
            // the Cofre, and with another NPC the same number falls to the case below.
            case CHAOS_MACHINE when GameHud.LastTalkNpc is 710 or 711:
                EventUI.OpenCofre(GameHud.LastTalkNpc);
                break;
            case CHAOS_MACHINE:
                MixRecipes.SetMixType(0, 238);
                GameHud.ChaosResult = "";
                OpenNpcWindow(window, "Chaos Machine");
                break;
            case 0 or 1:
                OpenNpcWindow(window, "tienda");
                break;
            case 2:
                OpenNpcWindow(window, "baúl");
                break;
            case 4 or 6:
                EventUI.OpenEnter(window);
                break;
            case 7 or 17 or 18 or 23 or 24:
                EventUI.OpenMixMenu(window);
                break;
            case 9:
                LahapUI.Open = true;
                GameHud.InventoryOpen = true;
                break;
            case 19:
                GameHud.OpenMix(6, 370);
                break;
            case 21:
                GameHud.OpenMix(8, 375);
                break;
            case 22:
                GameHud.OpenMix(9, 450);
                break;
            case 32:
                EventUI.OpenDelgado();
                break;
            case 35:
                // A packet of four bytes ends before byte 4, and 0 is passed instead.
                EventUI.OpenDoppelganger(packet.Length > 4 ? packet[4] : 0);
                break;
            case 36:
                ImperialGuardianUI.OpenNpc();
                break;
            default:
                RefuseNpcWindow(window);
                break;
        }
    }

    static void OpenNpcWindow(int window, string name)
    {
        GuildUI.OnNpcWindow(window);
        GameHud.NpcWindow = window;
        GameHud.OnNpcWindowOpened();
        Log.Info("[NPC] Ventana abierta: " + name + ".");
    }

    /// <summary>
    /// A window without a name here goes by its number: 40 is shown and logged as "40".
    /// </summary>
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
        GameHud.ShowStatus($"Ventana de NPC '{name}' todavía no está en el móvil.");
        Log.Info($"[NPC] ventana {window} ({name}) sin portar");
        GameHud.CloseNpc();
    }
}
