namespace Orvane;

partial class GuildUI
{
    /// <summary>Marks and names of guilds above the players in view.</summary>
    public static void DrawHeads() { }
}
