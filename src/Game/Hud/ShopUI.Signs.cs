/*
 * Draws the titles of personal shops in boxes over their owners, passing over shops whose owner
 * has no figure or gets no place from PlaceOver. That method picks the spot: at the bars if they
 * show, else at the top of the name, else at a fixed height over the figure.
 */
using Orvane.Engine;

namespace Orvane;

partial class ShopUI
{
    const float ABOVE_HEAD = 250;

    /// <summary>The names of personal shops above their owners.</summary>
    public static void DrawSigns()
    {
        if (!Gui.Event.IsRepaint || Signs.Count == 0 || Camera.Main is not { } camera)
            return;
        var style = Gui.Skin.Box with
        {
            Align = TextAlign.MiddleCentre, Bold = true, Size = MathF.Max(10, MathF.Round(8 * GameHud.Scale)), TextColor = new(1, 0.9f, 0.3f),
        };
        foreach (var (id, title) in Signs)
        {
            if (Figures.Find(id) is not { } owner || PlaceOver(camera, owner) is not { } place)
                continue;
            var size = style.SizeOf(title);
            // The place is the middle of the lower edge, so the box grows upwards from it.
            Gui.Box(new(place.X - size.X / 2 - 3, place.Y - size.Y, size.X + 6, size.Y), title, style);
        }
    }

    /// <summary>Names and health bars would cross it out.</summary>
    static GuiPoint? PlaceOver(Camera camera, GameEntity owner) => HealthBars.ShowsAbove(owner)
        ? HealthBars.PlaceOfBars(camera, owner)
        : PvpUI.TopOfName(camera, owner) ?? HealthBars.PlaceAbove(camera, owner, ABOVE_HEAD);
}
