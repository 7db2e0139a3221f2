using Orvane.Engine;

namespace Orvane;

/// <summary>
/// For buttons that matter. Where they appear, a press may land that was meant for what stood there before, so they take only those that
/// begin a moment later.
/// </summary>
struct PressGuard
{
    const double MOMENT = 0.5;

    int seenIn;
    double since;

    /// <summary>To be asked in every event in which the button is shown.</summary>
    public bool TakesPresses() => IsReady() || Gui.Event.Kind != GuiEventKind.Press;

    /// <summary>For a whole box: takes a press that begins too early, so that none of its controls gets it. True when the moment is over.</summary>
    public bool Settle()
    {
        bool isReady = IsReady();
        if (!isReady && Gui.Event.Kind == GuiEventKind.Press)
            Gui.Event.Use();
        return isReady;
    }

    /// <summary>The moment is over. To be asked in every event, as well.</summary>
    public bool IsReady()
    {
        if (seenIn == 0 || Clock.Frame - seenIn > 1)
            since = Clock.Unscaled;
        seenIn = Clock.Frame;
        return Clock.Unscaled - since >= MOMENT;
    }
}
