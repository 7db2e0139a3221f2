using Orvane.Engine;

namespace Orvane;

// Everything here is in pixels: the window is as large as its text, and fingers have to hit its buttons.
partial class ItemTooltip
{
    const float GAP = 0.6f;

    static readonly Color frame = new(0.55f, 0.42f, 0.2f);

    /// <summary>The width of the widest line in a text size.</summary>
    static (float Size, float Width) measured;

    /// <summary>The action is what the item is good for; the drop row lets it fall, or opens it.</summary>
    readonly record struct Layout(Rect Window, float Text, float Icon, float Button, Action Action, bool HasDropRow)
    {
        public float Line => 1.35f * Text;

        /// <summary>The lowest row is 0.</summary>
        public float RowY(int row) => Window.Bottom - Button - 4 * Ui.ScreenDp - row * RowHeight;
        public float RowHeight => Button + 4 * Ui.ScreenDp;
        public int Rows => 1 + (HasDropRow ? 1 : 0) + (Action == Action.None ? 0 : 1);
    }

    enum Action { None, Use, Learn, Improve }

    static Layout LayOut()
    {
        float dp = Ui.ScreenDp, screen = Screen.Height;
        float text = TextSize(5.5f, 9, 15), line = 1.35f * text, button = MathF.Max(40 * dp, 1.4f * line);
        var action = PossibleAction();
        bool hasDropRow = storage == Storage.Bag && slot >= BagItems.FirstBagSlot && BagItems.DropBlockNow(item).Length == 0;

        float width = MathF.Max(action == Action.None && !hasDropRow ? 80 * dp : 150 * dp, WidestLine(text) + 12 * dp);
        width = MathF.Min(width, 0.92f * Screen.Width);
        float icon = ItemIcons.Draw(default, item) == ItemIcons.State.Missing ? 0 : MathF.Min(54 * dp, 0.18f * screen);
        float height = icon + button + 12 * dp;
        foreach (var one in lines)
            height += one.Text.Length == 0 ? GAP * text : line;
        height += (hasDropRow ? button + 4 * dp : 0) + (action == Action.None ? 0 : button + 4 * dp);
        return new(Place(width, MathF.Min(height, 0.94f * screen)), text, icon, button, action, hasDropRow);
    }

    /// <summary>So many density-independent pixels, within limits that grow with a desktop's window as these do.</summary>
    internal static float TextSize(float dp, float least, float most)
    {
        float growth = Device.IsPhone ? 1 : Ui.ScreenDp;
        return MathF.Round(Maths.Clamp(dp * Ui.ScreenDp, least * growth, most * growth) * UiConfig.WindowScale);
    }

    static Action PossibleAction()
    {
        // In a shop things can be used, beside the vault or a trade they can't.
        if (storage != Storage.Bag || slot < BagItems.FirstBagSlot || Dealings.NpcWindow >= 2)
            return Action.None;
        if (Jewels.IsApplicable(item))
            return Action.Improve;
        return BagItems.UseKind(item) switch { ItemUse.Use => Action.Use, ItemUse.Learn => Action.Learn, _ => Action.None };
    }

    static float WidestLine(float size)
    {
        if (measured.Size == size)
            return measured.Width;
        float width = 0;
        foreach (var line in lines)
            width = MathF.Max(width, StyleOf(line, size).WidthOf(line.Text));
        measured = (size, width);
        return width;
    }

    static GuiStyle StyleOf(in ItemOptions.Line line, float size) => Ui.Text(size, line.Color, TextAlign.MiddleCentre, line.Bold);

    /// <summary>To the left of the bag and its extensions, or where there is room.</summary>
    static Rect Place(float width, float height)
    {
        float dp = Ui.ScreenDp, x = (Screen.Width - width) / 2, y = (Screen.Height - height) / 2;
        if (HudWindows.Now.Bag.ScreenArea is { Width: > 0 } bag)
        {
            x = bag.X - width - 6 * dp;
            if (HudWindows.Now.BagExtension.ScreenArea is { Width: > 0 } extension && extension.X - width - 6 * dp >= 4)
                x = MathF.Min(x, extension.X - width - 6 * dp);
            if (x < 4 && bag.Right + 6 * dp + width <= Screen.Width - 4)
                x = bag.Right + 6 * dp;
            if (x < 4)
                x = (Screen.Width - width) / 2;
            y = bag.Y;
        }
        return new(x, Maths.Clamp(y, 4, MathF.Max(4, Screen.Height - height - 4)), width, height);
    }
}
