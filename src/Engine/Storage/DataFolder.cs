namespace Orvane.Engine;

/// <summary>The player's own folder for all that the game keeps.</summary>
public static class DataFolder
{
    public static string Root { get; internal set; } = "";

    public static string PathOf(string relative) => Path.Combine(Root, relative);
}
