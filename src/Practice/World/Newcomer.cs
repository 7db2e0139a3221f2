namespace Orvane.Practice;

/// <summary>What a new character begins with: something to fight with, plain cloth, and potions.</summary>
static class Newcomer
{
    const int WIZARD = 0, ELF = 8, SUMMONER = 20;

    public static Character Make(string name, int characterClass, int slot) => new()
    {
        Name = name, Class = characterClass, Slot = slot, Stats = Stats.ForNew(characterClass), Items = ThingsOf(characterClass), Skills = ClassSkills.Of(characterClass)[..1],
    };

    public static SortedDictionary<int, Item> ThingsOf(int characterClass)
    {
        var things = new SortedDictionary<int, Item> { [3] = new(8, 0), [4] = new(9, 0), [6] = new(11, 0), [12] = new(14, 1, Durability: 10), [13] = new(14, 4, Durability: 10) };
        // A bow is held on the left, its arrows on the right.
        if (characterClass == ELF)
            (things[0], things[1]) = (new(4, 15, Durability: 255), new(4, 0));
        else
            things[0] = characterClass is WIZARD or SUMMONER ? new(5, 0) : new(0, 0);
        return things;
    }
}
