/*
 * Turns the design sizes of the account form into screen rectangles: the local At scales each part
 * by U and shifts it by the window's corner, so all parts keep their places relative to each other
 * on any screen.
 */
using Orvane.Engine;

namespace Orvane;

partial class StartUi
{
    /// <summary>Where the parts of the account form lie on the screen.</summary>
    public readonly record struct LoginLayout(Rect win, Rect pill, Rect acc, Rect pwd, Rect remember, Rect ok, Rect back, Rect create, Rect status);

    public static LoginLayout Login()
    {
        // The 0.3 wins only on low screens where U rests at 0.5: height 400 gives max(120, 118) =
        // 120.
        float u = U, x = (Screen.Width - 760 * u) / 2, y = MathF.Max(0.3f * Screen.Height, Screen.Height / 2f - 164 * u);
        return new(
            win:      At(0, 0, 760, 410),
            pill:     At(150, 34, 460, 44),
            acc:      At(30, 96, 700, 84),
            pwd:      At(30, 192, 700, 84),
            remember: At(34, 316, 300, 44),
            ok:       At(316, 300, 210, 74),
            back:     At(540, 300, 190, 74),
            create:   At(230, 460, 300, 38),
            status:   At(-100, 420, 960, 34));

        Rect At(float left, float top, float width, float height) => new(x + left * u, y + top * u, width * u, height * u);
    }
}
