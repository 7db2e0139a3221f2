namespace Orvane;

/// <summary>What the hero does with an NPC or another player: shop, vault, mix box, trade and personal shops.</summary>
sealed partial class DealWindow() : GameWindow(new("npc", 0.6f, 3.5f, "npc.scale"))
{
    protected override float OffsetUnit => ItemWindows.Unit;
}
