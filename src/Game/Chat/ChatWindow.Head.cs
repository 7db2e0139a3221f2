/*
 * Draws the bar at the top of the chat window and handles the taps on it. DrawHead cuts the bar up
 * from the right, buttons first, and DrawFilters fills what remains on the left. Drawing and input
 * share one pass: a part is drawn, then asked for a tap, which changes settings in Chat or the
 * state of the window. The list of lines is not told of a new filter; LayOutLines finds it by
 * comparing its Shape at the next drawing.
 */
using Orvane.Engine;

namespace Orvane;

// The filters, and the buttons beside them.
partial class ChatWindow
{
    /// <summary>
    /// In the order of ChatFilter: DrawFilters casts the index to a filter and DrawFilter casts it
    /// back, so a name in another place would label the wrong filter.
    /// </summary>
    static readonly string[] filterNames = ["Todos", "Global", "Party", "Guild", "Susurro", "Sistema"];

    GuiStyle HeadText => Ui.Text(0.9f * headLetters, ChatLook.Cream, TextAlign.MiddleCentre, bold: true);

    void DrawHead(Rect head)
    {
        // Buttons are squares as high as the bar, and each is placed from its right neighbour. A
        // narrower window therefore takes its room from the filters, not from the buttons.
        float side = head.Height;
        var close = new Rect(head.Right - side, head.Y, side, side);
        var settings = close.Moved(-side - GAP, 0);
        var size = settings.Moved(-side - GAP, 0);
        var larger = size.Moved(-side - GAP, 0);
        var smaller = larger.Moved(-side - 4, 0);

        var filters = head with { Width = smaller.X - GAP - head.X };
        DrawFilters(filters);
        DrawLetterButton(smaller, -1, side / 2);
        DrawLetterButton(larger, 1, side / 2);
        DrawSizeButton(size);
        DrawSettingsButton(settings);
        Marks.Set("chat.pills", filters);
        Marks.Set("chat.head", Rect.FromEdges(smaller.X, head.Y, size.Right, head.Bottom));
        Marks.Set("chat.menu", settings);

        DrawRoundButton(close, false);
        Gui.Label(close, "X", HeadText);
        if (Ui.Clicked(close))
            Close();
    }

    /// <summary>When there is little room, the gaps shrink first, then the letters; what does not fit even then is left out.</summary>
    void DrawFilters(Rect space)
    {
        var style = HeadText;
        int count = filterNames.Length;
        float names = 0, gap = 6, padding = 24;
        foreach (string name in filterNames)
            names += style.WidthOf(name);
        // With names 300 wide in all, the wide layout needs 5 * 6 + 6 * 24 + 300 = 474. In a space
        // of 440 the gaps become 4, which leaves 420, and the padding becomes (420 - 300) / 6 =
        // 20.
        if ((count - 1) * gap + count * padding + names > space.Width)
        {
            gap = 4;
            float room = space.Width - (count - 1) * gap;
            padding = MathF.Max(8, (room - names) / count);
            // Padding stops at 8, and from there the letters give way. In a space of 340 there
            // remain 320 - 48 = 272 for names of 300, so the letters shrink to about 0.91. They
            // stop at 0.6 of their size or 8 pixels.
            if (room - count * padding < names)
                style = style with { Size = MathF.Max(Ui.Pixels(8), style.Size * Maths.Clamp((room - count * padding) / names, 0.6f, 1)) };
        }

        float x = space.X;
        for (int i = 0; i < count; i++)
        {
            var pill = space with { X = x, Width = style.WidthOf(filterNames[i]) + padding };
            // The 2 units of tolerance keep rounding from dropping the last pill when the widths
            // were computed to fill the space exactly.
            if (pill.Right > space.Right + 2)
                break;
            DrawFilter(pill, (ChatFilter)i, style);
            x = pill.Right + gap;
        }
    }

    void DrawFilter(Rect pill, ChatFilter filter, in GuiStyle style)
    {
        bool isOn = Chat.Filter == filter;
        Flat.Round(pill, isOn ? ChatLook.Lit : ChatLook.Dim, pill.Height / 2);
        if (!isOn)
            Flat.Round(pill, ChatLook.Gold.WithAlpha(0.45f), pill.Height / 2, ChatLook.Line);
        Gui.Label(pill, filterNames[(int)filter], isOn ? style with { TextColor = ChatLook.Dark } : style);
        if (!Ui.Clicked(pill))
            return;
        Chat.Filter = filter;
        // The old distance from the newest line means nothing in another selection of lines.
        ShowNewest();
        // The player goes on where he reads. The first filters and channels have the same order.
        if (filter != ChatFilter.System)
            Chat.SetChannel((int)filter);
    }

    void DrawLetterButton(Rect area, int way, float corner)
    {
        DrawRoundButton(area, false, corner);
        // This only dims the label; a tap is handed to Chat.ChangeLetters either way.
        bool isUseful = Chat.CanChangeLetters(way);
        Gui.Label(area, way < 0 ? "A-" : "A+", HeadText with { Size = 0.8f * headLetters, TextColor = ChatLook.Cream.WithAlpha(isUseful ? 1 : 0.35f) });
        if (Ui.Clicked(area))
            Chat.ChangeLetters(way);
    }

    void DrawSizeButton(Rect area)
    {
        bool isLarge = Chat.WindowSize == 2;
        DrawRoundButton(area, isLarge);
        DrawCorners(area, grows: !isLarge, isLarge ? ChatLook.Dark : ChatLook.Cream);
        if (!Ui.Clicked(area))
            return;
        Chat.ChangeWindowSize();
        ShowNewest();
    }

    /// <summary>Four brackets, which point outwards when the window would grow.</summary>
    static void DrawCorners(Rect area, bool grows, Color color)
    {
        // For a button 40 high, the corners of a growing window lie 9.6 from the centre and their
        // arms run back to 4. Otherwise the corners lie about 3.1 from it and the arms run out to
        // about 8.7.
        float high = area.Height, thick = MathF.Max(Ui.Pixels(2), 0.065f * high), arm = 0.14f * high, far = (grows ? 0.24f : 0.077f) * high;
        for (int i = 0; i < 4; i++)
        {
            // The index gives the signs: 0 is upper left, 1 upper right, 2 lower left, 3 lower
            // right.
            float right = i % 2 * 2 - 1, down = i / 2 * 2 - 1, x = area.Centre.X + right * far, y = area.Centre.Y + down * far;
            float endX = x - (grows ? arm : -arm) * right, endY = y - (grows ? arm : -arm) * down;
            // Both strokes reach half a thickness past their ends, so that they meet in a full
            // square at the corner.
            Gui.Fill(new(MathF.Min(x, endX) - thick / 2, y - thick / 2, arm + thick, thick), color);
            Gui.Fill(new(x - thick / 2, MathF.Min(y, endY) - thick / 2, thick, arm + thick), color);
        }
    }

    void DrawSettingsButton(Rect area)
    {
        DrawRoundButton(area, areSettingsOpen);
        float wide = 0.44f * area.Width, thick = MathF.Max(Ui.Pixels(2), 0.07f * area.Height);
        for (int i = -1; i <= 1; i++)
            Gui.Fill(new(area.Centre.X - wide / 2, area.Centre.Y + 0.16f * i * area.Height - thick / 2, wide, thick), areSettingsOpen ? ChatLook.Dark : ChatLook.Cream);
        if (Ui.Clicked(area))
            areSettingsOpen = !areSettingsOpen;
    }

    static void DrawRoundButton(Rect area, bool isOn, float corner = 0)
    {
        // Without a corner it is half the height, which makes a square button a circle.
        corner = corner > 0 ? corner : area.Height / 2;
        Flat.Round(area, isOn ? ChatLook.Lit : ChatLook.Dim, corner);
        Flat.Round(area, ChatLook.Gold.WithAlpha(0.6f), corner, ChatLook.Line);
    }
}
