/*
 * Takes the text of a vault message and discards it.
 */
namespace Orvane;

partial class GameHud
{
    public static void OnVaultMessage(string text) { }
}
