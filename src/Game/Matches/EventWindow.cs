namespace Orvane;

/// <summary>A window of events. It lies above the whole HUD.</summary>
abstract class EventWindow(string id) : FixedWindow(id)
{
    protected override bool IsSurprising => true;
}
