/*
 * Entry point of the HUD for the stat increase packet; Hero.OnStatIncrease books the points.
 */
namespace Orvane;

partial class GameHud
{
    public static void OnStatIncrease(ReadOnlySpan<byte> packet) { }
}
