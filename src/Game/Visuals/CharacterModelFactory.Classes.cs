namespace Orvane;

partial class CharacterModelFactory
{
    // By the server's class number. Modulo 7 a skin gives the base class, its sevens the promotion.
    static readonly int[] skinByServerClass =
    [
        0, 15, 7, 14, 1, 15, 8, 15, 2, 15, 9, 16, 3, 17, 15, 15, 4, 18, 15, 15, 5, 15, 12, 19, 6, 20,
    ];

    public static int SkinIndexForServerClass(int serverClass) =>
        serverClass >= 0 && serverClass < skinByServerClass.Length ? skinByServerClass[serverClass] : 15;

    public static HeroClass BaseClass(int serverClass) => (HeroClass)(SkinIndexForServerClass(serverClass) % 7);

    public static bool IsFemale(int serverClass) => BaseClass(serverClass) is HeroClass.Elf or HeroClass.Summoner;

    /// <summary>Ends the names of the body parts that a skin has by default.</summary>
    public static string BodySuffix(int skin) => skin switch
    {
        < 7 => $"{skin + 1:00}",
        < 14 => $"2{skin - 6:00}",
        _ => $"3{skin - 13:00}",
    };
}
