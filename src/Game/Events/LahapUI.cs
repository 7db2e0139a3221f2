namespace Orvane;

/// <summary>Packs jewels and opens their packs.</summary>
static partial class LahapUI
{
    public static bool Open { get; private set; }

    public static void OpenWindow() => Open = true;

    public static void Reset() => Open = false;
}
