/*
 * Gives the window under the id "pase" a fixed zoom.
 */
namespace Orvane;

/// <summary>The battle pass.</summary>
sealed partial class BattlePassWindow() : GameWindow("pase")
{
    protected override bool CanZoom => false;
}
