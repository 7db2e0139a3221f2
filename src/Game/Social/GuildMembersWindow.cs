namespace Orvane;

/// <summary>What the server knows about each member of the guild.</summary>
sealed partial class GuildMembersWindow() : GameWindow(new("ginfo", 0.6f, 2.2f, "ginfo.scale"));
