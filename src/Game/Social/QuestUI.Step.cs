/*
 * Hands each step on to NpcDialogue and keeps no state of its own.
 */
namespace Orvane;

partial class QuestUI
{
    public static void Step() => NpcDialogue.Step();
}
