namespace Orvane;

/// <summary>The desert's map, where its settings or one part of them are wanted. Other maps have no sand to blow, whatever is said for all.</summary>
static class Desert
{
    public static Section Wish(string? part = null) => MapLoader.LoadedMap == MapNumbers.DESERT ? Section.On("desert", part) : Section.None;
}
