/*
 * Accepts message texts and a delete result, and does nothing with them.
 */
namespace Orvane;

sealed partial class CharSelect3D : Orvane.Engine.Component
{
    public static void ShowMessage(string text) { }
    public static void ShowCreateError(string text) { }
    public static void OnDeleteResult(int result) { }
}
