namespace Orvane;

partial class EventUI
{
    /// <summary>Short announcements one below the other.</summary>
    public static void DrawBanners() { }
}
