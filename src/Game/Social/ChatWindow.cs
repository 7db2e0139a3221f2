/*
 * Keeps no open state of its own: the window is open while the player types in the new chat style,
 * and setting it starts or ends input.
 */
namespace Orvane;

/// <summary>The chat as a window with tabs.</summary>
sealed partial class ChatWindow() : GameWindow("chatwin")
{
    public override bool IsOpen
    {
        get => SocialUI.Typing && UiConfig.ChatNewStyle;
        set
        {
            if (value)
                SocialUI.OpenInput();
            else
                SocialUI.CloseInput();
        }
    }

    protected override bool IsOverStick => true;
}
