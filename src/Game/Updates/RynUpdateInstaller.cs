using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The system's side of an app update. On a desktop nothing that was downloaded is ever started:
/// the player sees the folder that holds it.
/// </summary>
static class RynUpdateInstaller
{
    /// <summary>0.1.0 is 100, 1.2.3 is 10203.</summary>
    public static int VersionCode { get; } = Version.Parse(App.Version) is var v ? v.Major * 10000 + v.Minor * 100 + v.Build : 0;

    public static string VersionName => App.Version;

    public static bool CanInstall => true;

    public static string InstallTitle => "Abre el paquete de la carpeta para instalarlo";

    public static void OpenInstallPermissionSettings() { }

    /// <summary>Empty when the folder was opened, else what to tell the player.</summary>
    public static string Install(string folder, string fileName) =>
        App.ShowFolder(folder) ? "" : $"El paquete está en {Path.Combine(folder, fileName)}";
}
