namespace Orvane.Practice;

/// <summary>Where the project lies, of which this program is a part.</summary>
public static class ProjectFolder
{
    public static string Root { get; } = Find();

    /// <summary>The generated world.</summary>
    public static string Assets => Path.Combine(Root, "assets");

    /// <summary>What those who play in the practice world have reached; each start goes on there.</summary>
    public static string Data => Path.Combine(Root, ".run", "data");

    static string Find()
    {
        string? folder = AppContext.BaseDirectory;
        while (folder is not null && !File.Exists(Path.Combine(folder, "Orvane.slnx")))
            folder = Path.GetDirectoryName(folder);
        return folder ?? throw new DirectoryNotFoundException($"{AppContext.BaseDirectory} lies outside of the project.");
    }
}
