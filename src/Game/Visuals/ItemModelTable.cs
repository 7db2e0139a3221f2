namespace Orvane;

/// <summary>Which model an item has.</summary>
static partial class ItemModelTable
{
    /// <summary>The name of the model's file without folder and ending; null for an unknown item.</summary>
    public static string? FileOf(int code) => null;
}
