namespace Orvane;

/// <summary>The own guild and its members.</summary>
sealed partial class GuildWindow() : GameWindow(new("guild", 0.6f, 2.2f, "guild.scale"));
