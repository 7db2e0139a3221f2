using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Facts about the machine. Each can be replaced, so that the looks of a phone can be tried on a desktop.</summary>
public static class Device
{
    static float? replacedDpi;

    internal static float SystemDpi { get; set; } = 160;

    public static bool IsPhone { get; set; }
    /// <summary>The kind of machine, never the name that its owner gave it: it stands in reports.</summary>
    public static string Model { get; set; } = "PC " + RuntimeInformation.OSArchitecture;
    public static string SystemVersion { get; set; } = RuntimeInformation.OSDescription;
    public static int MemoryMegabytes { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public static string GraphicsName { get; set; } = "";
    public static string GraphicsInterface { get; set; } = "";
    /// <summary>160 when one density-independent pixel is one pixel, as on a desktop at 100 %.</summary>
    public static float Dpi { get => replacedDpi ?? SystemDpi; set => replacedDpi = value; }
    public static Rect? SafeArea { get; set; }
    public static bool UsesMobileData { get; set; }

    /// <summary>It is itself again, after somebody tried a phone.</summary>
    internal static void BeItself() => (IsPhone, replacedDpi, SafeArea) = (false, null, null);
}
