/*
 * Outlines what GuiRecord lists from the last repaint, with one Gui.Fill strip for each side.
 * Switching the view on switches the recording on as well, and Draw holds the recording off while
 * it paints its own lines.
 */
namespace Orvane.Engine;

/// <summary>Shows where everything lies that the GUI has drawn: texts green, pictures blue, cut parts in red.</summary>
public static class GuiDebug
{
    static readonly Color text = new(0.4f, 1, 0.4f, 0.8f), picture = new(0.4f, 0.7f, 1, 0.5f), cut = new(1, 0.3f, 0.3f, 0.8f);

    static bool wasRecording;

    public static bool ShowsRectangles
    {
        get;
        set
        {
            if (field == value)
                return;
            // Remembers whether somebody else was already recording, so that switching the view
            // off leaves their recording on.
            if (value)
                wasRecording = GuiRecord.IsOn;
            GuiRecord.IsOn = value || wasRecording;
            field = value;
        }
    }

    /// <summary>Lies over the whole picture, one frame late.</summary>
    internal static void Draw()
    {
        if (!ShowsRectangles)
            return;
        GuiRecord.IsOn = false;
        foreach (ref readonly var item in GuiRecord.Items)
        {
            // Being cut decides first: a text half outside its clip is red, not green.
            if (item.IsVisible)
                DrawEdges(item.Visible, item.Visible != item.Area ? cut : item.Text is null ? picture : text);
        }
        GuiRecord.IsOn = true;
    }

    static void DrawEdges(Rect area, Color color)
    {
        Gui.Fill(area with { Height = 1 }, color);
        Gui.Fill(area with { Y = area.Bottom - 1, Height = 1 }, color);
        Gui.Fill(area with { Width = 1 }, color);
        Gui.Fill(area with { X = area.Right - 1, Width = 1 }, color);
    }
}
