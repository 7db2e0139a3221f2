/*
 * Sorts the server's type numbers by a switch whose first matching arm wins, so exceptions must
 * stand above the wide ranges: 375 is over 259 but becomes an NPC through ForcedNpc, while 230
 * matches no range and falls to the last arm, also an NPC.
 */
namespace Orvane;

partial class WorldEntityManager
{
    /// <summary>
    /// SpawnOrUpdateNpc compares these for equality; KindTrap and KindTmp both leave IsMonster and
    /// IsNpc false.
    /// </summary>
    public const int KindMonster = 2, KindNpc = 4, KindTrap = 8, KindTmp = 32;

    // Count as NPCs whatever their number says.
    static readonly HashSet<int> ForcedNpc =
    [
        367, 371, 375, 376, 377, 379, 380, 381, 382, 383, 384, 385, 406, 407, 408, 414, 415, 416, 417, 450, 452, 453, 464, 465, 467,
        468, 469, 470, 471, 472, 473, 474, 475, 478, 479, 492, 522, 538, 540, 541, 542, 543, 544, 545, 546, 547, 566, 568, 577, 578,
        579, 590, 710, 711, 712,
    ];

    /// <summary>Monster, NPC or trap, by the server's type number.</summary>
    public static int ObjectKind(int type) => type switch
    {
        451 => KindTmp,
        >= 480 and <= 491 => KindMonster,
        >= 368 and <= 370 => KindNpc,
        _ when ForcedNpc.Contains(type) => KindNpc,
        200 or > 259 => KindMonster,
        >= 100 and <= 110 => KindTrap,
        < 200 => KindMonster,
        _ => KindNpc,
    };
}
