namespace Orvane;

/// <summary>The chat as a window with tabs.</summary>
sealed partial class ChatWindow() : GameWindow("chatwin")
{
    protected override bool IsOverStick => true;
}
