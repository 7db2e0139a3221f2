namespace Orvane;

/// <summary>The map under water, where one part of its settings is wanted.</summary>
static class SunkenLand
{
    public const int MAP = 7;

    public static Section Wish(string part) => MapLoader.LoadedMap == MAP ? Section.On("rodeda", part) : Section.None;
}
