/*
 * A page of icons over the whole screen, for looking through all models at once. OnUpdate handles
 * the key and keeps the index of the page's first item; OnGui paints from there as many items as
 * Columns and Rows allow. The pictures come from ItemIcons.Draw, which makes them over several
 * frames, so a new page fills gradually.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>F7 shows the icons of all items that have a model, each plain, excellent, ancient and at level 13. Pressed again, it turns the page.</summary>
sealed class ItemIconsView : Component
{
    const float CELL = 58, NAME = 14, GAP = 12;

    static readonly (bool Excellent, bool Ancient, int Level)[] looks = [default, (true, false, 0), (false, true, 0), (false, false, 13)];

    int[] items = [];
    /// <summary>
    /// Index into items of the first one on the page; -1 while the view is closed.
    /// </summary>
    int first = -1;

    protected override void OnCreate() => GuiDepth = -20; // over everything

    protected override void OnUpdate()
    {
        if (!Input.WasPressed(Key.F7))
            return;
        // Collected at the first press, and sorted by code, so groups stay together.
        if (items.Length == 0)
            items = [.. ItemModelTable.Items.Where(item => AssetPaths.Find(item.Value.Path) is not null).Select(item => item.Key).Order()];
        // A window of 1920 by 1080 has 7 columns and 14 rows, so each press moves on by 98 items.
        // Past the last item the view closes, and the next press begins again.
        first = first < 0 ? 0 : first + Columns * Rows;
        if (first >= items.Length)
            first = -1;
    }

    protected override void OnGui()
    {
        if (first < 0 || !Gui.Event.IsRepaint)
            return;
        Gui.Fill(new(0, 0, Screen.Width, Screen.Height), new(0.12f, 0.11f, 0.1f));
        for (int i = 0; i < Columns * Rows && first + i < items.Length; i++)
            DrawItem(new(items[first + i]), GAP + i % Columns * (CELL * looks.Length + GAP), GAP + i / Columns * (CELL + NAME));
    }

    static int Columns => (int)((Screen.Width - GAP) / (CELL * looks.Length + GAP));
    static int Rows => (int)((Screen.Height - GAP) / (CELL + NAME));

    static void DrawItem(ItemCode code, float x, float y)
    {
        for (int i = 0; i < looks.Length; i++)
        {
            var (excellent, ancient, level) = looks[i];
            var area = new Rect(x + i * CELL, y, CELL - 2, CELL - 2);
            Gui.Fill(area, new(0.24f, 0.2f, 0.15f));
            // The answer isn't needed: where no picture can be drawn the empty frame stays, with
            // the name below.
            ItemIcons.Draw(area, new() { Group = code.Group, Number = code.Number, Level = level, Excellent = excellent, Ancient = ancient });
        }
        Gui.Label(new(x, y + CELL - 3, CELL * looks.Length, NAME), $"{code.Group}/{code.Number} {RynGameData.ItemName(code.Group, code.Number)}", Gui.Skin.Label with { Size = 10 });
    }
}
