namespace Orvane;

/// <summary>Founds a guild and draws its mark.</summary>
sealed partial class GuildEditorWindow() : FixedWindow("geditor");
