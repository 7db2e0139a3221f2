/*
 * Compares the computed damage, rates and defence with values worked out beforehand for several
 * classes and sets of gear. The constructor writes a small item table of its own, and each case
 * then chooses a hero, tells his statistics, dresses him and calls CombatStats.Compute.
 */
namespace Orvane.Tests;

public sealed class CombatStatsTests : IDisposable
{
    // Group times 512 and number.
    const int SWORD = 3, BOW = 2048, ARROWS = 2063, STAFF = 2560, SHIELD = 3072, ARMOUR = 4096, PENDANT = 6669;
    const int BY_LEVEL = 0x10, TWO_PERCENT = 0x08;

    readonly OwnTables tables = new();

    public CombatStatsTests()
    {
        // Each triple is a field of the item's record: its offset, its width in bytes and its
        // value.
        tables.Add(SWORD, "Espada", (40, 2, 10), (42, 2, 20));
        tables.Add(BOW, "Arco", (40, 2, 10), (42, 2, 20));
        tables.Add(STAFF, "Bastón", (40, 2, 5), (42, 2, 6), (52, 2, 20));
        tables.Add(SHIELD, "Escudo", (44, 1, 10), (45, 1, 5));
        tables.Add(ARMOUR, "Armadura", (45, 1, 7));
        tables.Save();
    }

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// Two swords show the sum: 13 to 20 bare, 10 to 20 from the sword and 2 from the pendant
    /// (level 40 / 20) make 25 to 42. The right one adds 4 for its option.
    /// </summary>
    [Fact]
    public void Damage_and_rates_follow_class_and_gear()
    {
        (string Case, int Class, (int Slot, int Type, int Level, int Option, int Exc)[] Worn, CombatStats.Result Expected)[] cases =
        [
            ("a wizard without gear", 0, [],
                new() { Right = new(10, 20), Left = new(10, 20), Magic = new(11, 25), UsesMagic = true, AttackRate = 250, Blocking = 6, Defense = 5 }),
            ("the arrows' level counts for the bow", 8, [(0, ARROWS, 2, 0, 0), (1, BOW, 0, 0, 0)],
                new() { Right = new(7, 15), Left = new(18, 37), Magic = new(11, 25), AttackRate = 250, Blocking = 5, Defense = 2 }),
            ("a staff strikes with the left hand", 0, [(0, STAFF, 0, 1, BY_LEVEL | TWO_PERCENT)],
                new() { Right = new(10, 20), Left = new(15, 26), Magic = new(18, 34), UsesMagic = true, AttackRate = 250, Blocking = 6, Defense = 5 }),
            ("two swords and a pendant", 4, [(0, SWORD, 0, 1, 0), (1, SWORD, 0, 0, 0), (9, PENDANT, 0, 0, BY_LEVEL)],
                new() { Right = new(29, 46), Left = new(25, 42), Magic = new(11, 25), IsDual = true, AttackRate = 250, Blocking = 6, Defense = 6 }),
            ("sword, shield and armour", 4, [(0, SWORD, 0, 0, 0), (1, SHIELD, 0, 1, 0), (3, ARMOUR, 0, 1, 0)],
                new() { Right = new(23, 40), Left = new(13, 20), Magic = new(11, 25), AttackRate = 250, Blocking = 21, Defense = 22 }),
        ];
        foreach (var (name, serverClass, worn, expected) in cases)
        {
            // Gear of the case before would otherwise count again.
            Hero.Inventory.Clear();
            Hero.Choose(new CharacterSlotInfo { Name = "Ana", ServerClass = (byte)serverClass });
            // Strength is told as 65616, but the expected values are those of 80, its low 16 bits.
            ToldHero.Is(40, strength: 80 + 65536, agility: 20, energy: 100);
            foreach (var (slot, type, level, option, exc) in worn)
                Hero.PutItem(OwnTables.Item(type, level, durability: 20, exc, option) with { Slot = (byte)slot });
            Assert.Equal((name, expected), (name, CombatStats.Compute()));
        }

        // What is broken does not count.
        Hero.PutItem(Hero.Inventory[1] with { Durability = 0 });
        // This relies on the last case, whose slot 1 holds the shield. Without its 10 and the 5 of
        // its option, blocking falls from 21 to 6.
        Assert.Equal(6, CombatStats.Compute().Blocking);
    }
}
