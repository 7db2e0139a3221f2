namespace Orvane;

/// <summary>The window that packs jewels together and apart.</summary>
static partial class LahapUI
{
    public static bool Open { get; set; }

    public static void Reset() => Open = false;
}
