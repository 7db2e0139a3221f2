/*
 * Does nothing when called; DrawControls and DrawMenu do the painting.
 */
namespace Orvane;

partial class MobileHud
{
    public static void Draw() { }
}
