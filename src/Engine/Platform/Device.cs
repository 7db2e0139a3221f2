namespace Orvane.Engine;

/// <summary>Facts about the machine. Each can be replaced, so that the looks of a phone can be tried on a desktop.</summary>
public static class Device
{
    static float? replacedDpi;

    internal static float SystemDpi { get; set; } = 160;

    public static bool IsPhone { get; set; }
    public static string Model { get; set; } = Environment.MachineName;
    public static string SystemVersion { get; set; } = Environment.OSVersion.VersionString;
    public static int MemoryMegabytes { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static string GraphicsName { get; set; } = "";
    public static string GraphicsInterface { get; set; } = "";
    /// <summary>160 when one density-independent pixel is one pixel, as on a desktop at 100 %.</summary>
    public static float Dpi { get => replacedDpi ?? SystemDpi; set => replacedDpi = value; }
    public static Rect? SafeArea { get; set; }
    public static bool IsReachable { get; set; } = true;
    public static bool UsesMobileData { get; set; }
}
