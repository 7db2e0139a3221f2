namespace Orvane;

partial class SocialUI
{
    /// <summary>The classic chat, or what the newer one shows while its window is closed.</summary>
    public static void DrawChat()
    {
        if (!UiConfig.ChatNewStyle)
        {
            ClassicChat.Draw();
            BoxRect = ClassicChat.BoxRect;
            ChatButtonRect = ClassicChat.ButtonRect;
            return;
        }
        BoxRect = GameHud.Windows.Chat.ScreenArea;
        if (!Typing)
            DrawClosedChat();
    }
}
