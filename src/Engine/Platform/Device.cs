namespace Orvane.Engine;

/// <summary>Facts about the machine. Each can be replaced, so that the looks of a phone can be tried on a desktop.</summary>
public static class Device
{
    public static bool IsPhone { get; set; }
    public static string Model { get; set; } = Environment.MachineName;
    public static string SystemVersion { get; set; } = Environment.OSVersion.VersionString;
    public static int MemoryMegabytes { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static string GraphicsName { get; set; } = "";
    public static string GraphicsInterface { get; set; } = "";
    public static float Dpi { get; set; } = 160;
    public static Rect? SafeArea { get; set; }
    public static bool IsReachable { get; set; } = true;
    public static bool UsesMobileData { get; set; }
}
