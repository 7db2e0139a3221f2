namespace Orvane;

partial class Chat
{
    /// <summary>The classic chat, or what the newer one shows while its window is closed.</summary>
    public static void Draw()
    {
        if (!UiConfig.ChatNewStyle)
        {
            ClassicChat.Draw();
            BoxRect = ClassicChat.BoxRect;
            ChatButtonRect = ClassicChat.ButtonRect;
            return;
        }
        BoxRect = HudWindows.Now.Chat.ScreenArea;
        if (!Typing)
            DrawClosedChat();
    }
}
