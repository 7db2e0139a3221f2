namespace Orvane;

/// <summary>The map of the sky islands, where one part of the settings for the air is wanted.</summary>
static class SkyIslands
{
    public const int MAP = 10;

    public static Section Wish(string part) => MapLoader.LoadedMap == MAP ? Section.On("air", part) : Section.None;
}
