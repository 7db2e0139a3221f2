namespace Orvane;

/// <summary>The map of the sky islands, where one part of the settings for the air is wanted.</summary>
static class SkyIslands
{
    public static Section Wish(string part) => MapLoader.LoadedMap == MapNumbers.SKY ? Section.On("air", part) : Section.None;
}
