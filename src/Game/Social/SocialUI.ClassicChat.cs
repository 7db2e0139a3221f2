namespace Orvane;

partial class SocialUI
{
    /// <summary>The classic chat, and the last lines while the chat window is closed.</summary>
    public static void DrawChat()
    {
        if (!UiConfig.ChatNewStyle)
            return;
        BoxRect = GameHud.Windows.Chat.ScreenArea;
        if (!Typing)
            DrawClosedChat();
    }
}
