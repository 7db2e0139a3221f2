/*
 * Calls to open an NPC's offer end here without any effect.
 */
namespace Orvane;

partial class EventUI
{
    public static void OpenGatekeeper() { }
    public static void OpenWerewolf() { }
    public static void OpenCofre(int npc) { }
    public static void OpenMixMenu(int window) { }
    public static void OpenDelgado() { }
}
