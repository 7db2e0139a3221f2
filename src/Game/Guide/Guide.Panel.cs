/*
 * Draws the help panel, where the player picks a chapter from one of four groups. In each GUI
 * event DrawPanel measures the box, then draws from top to bottom: title, subtitle, tabs, chapters
 * and the button that closes it. The static group links tabs and chapters: DrawTabs sets it and
 * DrawChapters, called afterwards, reads it, so a new choice counts in the same event. A chosen
 * chapter goes to Play, which closes the panel and notes that the player came from it.
 */
using Orvane.Engine;

namespace Orvane;

// The chapters to choose from, in four groups.
partial class Guide
{
    /// <summary>
    /// Six places for a group. The box keeps height for three rows whatever the group holds, so a
    /// seventh chapter would land on the button below.
    /// </summary>
    const int COLUMNS = 2, ROWS = 3;

    /// <summary>
    /// In the order of the cases of ChaptersOf: the index of a name is the group that its tab
    /// opens.
    /// </summary>
    static readonly string[] groupNames = ["grp.basic", "grp.char", "grp.social", "grp.sys"];

    /// <summary>The one that was looked at last.</summary>
    static int group;

    internal static Chapter[] ChaptersOf(int group) => group switch { 0 => basics, 1 => characterAndItems, 2 => social, _ => systems };

    static void DrawPanel()
    {
        holes.Clear();
        Darken(0.6f);
        Gui.SetScale(Unit);

        const float EDGE = 26, SMALL_GAP = 12;
        var safe = SafeArea;
        float row = MathF.Max(62, 30 * Dense), gap = 14, tab = MathF.Max(54, 28 * Dense);
        float title = 1.45f * TitleText.Size, subtitle = 1.5f * BodyText.Size;
        float height = 2 * EDGE + title + subtitle + SMALL_GAP + tab + 16 + ROWS * (row + gap) + 0.85f * row;
        if (safe.Height - 12 is var room && height > room)
        {
            // With 600 units of room for a height of 750, part is 0.8 and a row of 62 becomes
            // 49.6.
            float part = room / height;
            (row, gap, tab, height) = (part * row, part * gap, part * tab, room);
        }
        float width = MathF.Min(980, safe.Width - 30);
        var box = new Rect(safe.Centre.X - width / 2, safe.Centre.Y - height / 2, width, height);
        DrawBox(box, 18);

        var line = new Rect(box.X + EDGE, box.Y + EDGE, width - 2 * EDGE, title);
        Gui.Label(line, TextOf("ui.title"), TitleText with { Size = 1.15f * TitleText.Size, Align = TextAlign.TopCentre, Wrap = false });
        line = line with { Y = line.Bottom, Height = subtitle };
        Gui.Label(line, TextOf("ui.sub"), BodyText with { TextColor = quiet, Align = TextAlign.TopCentre });
        line = line with { Y = line.Bottom + SMALL_GAP, Height = tab };
        DrawTabs(line);
        DrawChapters(new(line.X, line.Bottom + 16, (line.Width - gap) / COLUMNS, row), gap);

        string close = TextOf("ui.close");
        float closeWidth = MathF.Max(220, 50 + ButtonText.WidthOf(close));
        if (Button(new(box.Centre.X - closeWidth / 2, box.Bottom - EDGE - 0.85f * row, closeWidth, 0.85f * row), close, ButtonLook.Main))
            Close("cerrar Ayuda");
        CloseBeside(box);
    }

    static void DrawTabs(Rect line)
    {
        const float GAP = 10;
        float width = (line.Width - 3 * GAP) / groupNames.Length;
        for (int i = 0; i < groupNames.Length; i++)
        {
            var area = line with { X = line.X + i * (width + GAP), Width = width };
            if (Button(area, TextOf(groupNames[i]), i == group ? ButtonLook.Main : ButtonLook.Framed))
                group = i;
        }
    }

    static void DrawChapters(Rect first, float gap)
    {
        var chapters = ChaptersOf(group);
        for (int i = 0; i < chapters.Length; i++)
        {
            // Filled row by row: i = 3 gives the second column of the second row.
            var area = first.Moved(i % COLUMNS * (first.Width + gap), i / COLUMNS * (first.Height + gap));
            // The tour, which every player knows already, comes last and without a number.
            bool isClicked = chapters[i] == tour
                ? Button(area, TextOf("ui.tour"), ButtonLook.Framed)
                : Button(area, $"{i + 1}.  {TextOf(chapters[i].Id)}", ButtonLook.Framed);
            if (isClicked)
                Play(chapters[i], fromPanel: true);
        }
    }

    /// <summary>Who presses and releases beside the panel wants it closed.</summary>
    static void CloseBeside(Rect box)
    {
        // The whole screen includes the box, hence the test of the position: a press beside the
        // box that is released over it closes nothing.
        Ui.Clicked(box);
        if (Ui.Clicked(InUnits(new(0, 0, Screen.Width, Screen.Height))) && !box.Contains(Gui.Event.Position))
            Close("toque fuera");
    }
}
