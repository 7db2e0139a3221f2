namespace Orvane;

/// <summary>A window of events. It lies above the whole HUD, the joystick included.</summary>
abstract class EventWindow(string id) : FixedWindow(id)
{
    protected override bool IsOverStick => true;
}
