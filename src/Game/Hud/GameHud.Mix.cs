/*
 * Entry points of the HUD for craft results and for opening the mix by type and NPC.
 */
namespace Orvane;

partial class GameHud
{
    public static void OnCraftResult(ReadOnlySpan<byte> packet) { }
    public static void OpenMix(int type, int npc) { }
}
