/*
 * Gives the window under the id "mreset" a fixed zoom.
 */
namespace Orvane;

/// <summary>The master reset.</summary>
sealed partial class MasterResetWindow() : GameWindow("mreset")
{
    protected override bool CanZoom => false;
}
