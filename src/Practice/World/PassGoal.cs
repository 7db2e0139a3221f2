/*
 * Holds the battle pass as a fixed table of goals and tells whether a hero has reached one. Kind
 * decides how Value is read, and IsReachedBy compares it with the hero's present level and resets,
 * keeping no record of its own.
 */
namespace Orvane.Practice;

/// <summary>A goal of the battle pass: a level (0), a number of resets (1), or master resets and resets in one number (2). VIP accounts get a second prize.</summary>
readonly record struct PassGoal(int Kind, int Value, Item Prize, Item? VipPrize = null)
{
    /// <summary>
    /// The goal at level 200 names no second prize, so its VipPrize stays null.
    /// </summary>
    public static readonly PassGoal[] All =
    [
        new(0, 10,   new(14, 1, Durability: 20),  new(14, 13, Durability: 1)),
        new(0, 50,   new(14, 13, Durability: 1),  new(14, 14, Durability: 1)),
        new(0, 100,  new(14, 14, Durability: 1),  new(14, 16, Durability: 1)),
        new(0, 150,  new(14, 16, Durability: 1),  new(14, 22, Durability: 1)),
        new(0, 200,  new(0, 9, 7, 60)),
        new(0, 250,  new(14, 22, Durability: 1),  new(14, 31, Durability: 1)),
        new(0, 300,  new(14, 31, Durability: 1),  new(14, 42, Durability: 1)),
        new(0, 400,  new(12, 3, 0, 200),          new(14, 201, Durability: 1)),
        new(1, 1,    new(14, 42, Durability: 1),  new(14, 201, Durability: 1)),
        new(1, 5,    new(14, 201, Durability: 1), new(14, 202, Durability: 1)),
        new(1, 50,   new(14, 202, Durability: 1), new(13, 37, 0, 255)),
        new(2, 1001, new(13, 37, 0, 255),         new(12, 36, 0, 200)),
    ];

    /// <summary>
    /// A reset of either sort passes the level goals, even for a hero of level 1 again. For 1001,
    /// one master reset and one reset are enough (1 * 1000 + 1), but a master reset alone gives
    /// 1000 and falls short.
    /// </summary>
    public bool IsReachedBy(Character hero) => Kind switch
    {
        0 => hero.Level >= Value || hero.Resets > 0 || hero.MasterResets > 0,
        1 => hero.Resets >= Value || hero.MasterResets > 0,
        _ => hero.MasterResets * 1000 + hero.Resets >= Value,
    };
}
