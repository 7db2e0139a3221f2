/*
 * Passes the step of the quests on to NpcDialogue.
 */
namespace Orvane;

partial class Quests
{
    public static void Step() => NpcDialogue.Step();
}
