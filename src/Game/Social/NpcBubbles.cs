namespace Orvane;

/// <summary>What NPCs say, in bubbles above their heads.</summary>
static partial class NpcBubbles
{
    public static void Draw() { }
}
