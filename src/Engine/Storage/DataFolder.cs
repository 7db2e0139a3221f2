namespace Orvane.Engine;

/// <summary>The player's own folder for all that the game keeps.</summary>
public static class DataFolder
{
    public static string Root { get; internal set; } = "";

    public static string PathOf(string relative) => Path.Combine(Root, relative);

    /// <summary>Finds and makes the folder. Only one that the player named is refused when it cannot be written; otherwise a temporary one steps in.</summary>
    internal static bool Open(AppSettings settings, out string problem)
    {
        problem = "";
        string usual = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), settings.Title);
        Root = Path.GetFullPath(settings.DataFolder ?? usual);
        if (IsWritable(out string reason))
            return true;

        problem = $"No se puede escribir en la carpeta de datos {Root}: {reason}";
        if (settings.DataFolder is not null)
            return false;
        Root = Directory.CreateTempSubdirectory(settings.Title).FullName;
        Log.Warning($"[Datos] {problem} Lo que se guarde ahora se perderá.");
        return true;
    }

    static bool IsWritable(out string reason)
    {
        reason = "";
        try
        {
            Directory.CreateDirectory(Root);
            string probe = PathOf(".write-" + Environment.ProcessId);
            File.Create(probe, 1, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = error.Message;
            return false;
        }
    }
}
