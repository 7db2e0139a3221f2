using Orvane.Engine;

namespace Orvane;

/// <summary>What the archer's and the jewel packer's windows have in common.</summary>
abstract class CollectorWindow(string id) : GameWindow(id)
{
    protected static readonly Color Heading = new(0.98f, 0.87f, 0.28f);

    public override bool IsOpen => Dealings.IsShownIn(this);

    public override void Close() => Dealings.CloseNpc();

    protected override bool IsSurprising => true;
    protected override Rect CloseCross => new(163, 6, 18, 18);
    protected override Rect ZoomButtons => new(10, 10, 34, 14);

    /// <summary>A little larger than the item windows, and on the left, so that the bag can be seen beside it. Phones are small: there it takes the whole height.</summary>
    protected override WindowPlace UsualPlace(float zoom)
    {
        const float LARGER = 1.19f, GAP = 8;
        float fitting = (Ui.SafeArea.Height - 2 * GAP) / ItemWindows.HEIGHT, scale = Device.IsPhone ? fitting : MathF.Min(ItemWindows.Unit * LARGER, fitting);
        return new(Ui.SafeArea.X + GAP, Ui.SafeArea.Y + GAP, ItemWindows.WIDTH, ItemWindows.HEIGHT, scale * zoom);
    }

    protected void DrawFrame(string title)
    {
        Classic.Stone(Area, withTitlePlate: false);
        Gui.Label(new(0, 10, Area.Width, 18), title, Ui.Text(10, Color.White, TextAlign.MiddleCentre, bold: true));
        if (Classic.Button(new(13, 392, 36, 29), Classic.Sprite.Exit, expand: true))
            Close();
    }
}
