using Orvane.Engine;

namespace Orvane;

/// <summary>
/// For a button that pays or gives. Where it appears, the second half of a double click may land, so it takes only presses that begin a moment later.
/// </summary>
struct PayGuard
{
    const double MOMENT = 0.5;

    int seenIn;
    double since;

    /// <summary>To be asked in every event in which the button is shown.</summary>
    public bool TakesPresses()
    {
        if (seenIn == 0 || Clock.Frame - seenIn > 1)
            since = Clock.Unscaled;
        seenIn = Clock.Frame;
        return Clock.Unscaled - since >= MOMENT || Gui.Event.Kind != GuiEventKind.Press;
    }
}
