/*
 * Holds the fixed data for drawing monsters and NPCs, parsed once from text when the class is
 * first used and read-only afterwards. A type number stands in at most one of Npcs, PlayerNpcs and
 * MonsterFiles, which decides whether it is built from named parts, dressed as a player or drawn
 * from a numbered monster model; keep them disjoint when adding rows. A range with a plus counts
 * up, so 1-2:2+ gives type 1 file 2 and type 2 file 3, while 132-134:61 gives all three file 61.
 * Player gear uses item codes: 3593 is 7 * 512 + 9, helm number 9.
 */
using System.Collections.Frozen;

namespace Orvane;

/// <summary>How the classic monsters and NPCs are drawn, by the server's type numbers.</summary>
static class NpcModelTable
{
    /// <summary>A main model and the parts that complete it.</summary>
    public static readonly FrozenDictionary<int, string[]> Npcs = TableText.Read(
        """
        204:Object82 205-209:Object57 224:NpcClerk 230:Man01,ManHead01,ManUpper02,ManGloves02,ManBoots01 231:RuzuvoTrader01 232:BloodCastle01
        233:BloodCastle02 235:Sevina01 237:DevilNpc01 238:MixNpc01 239:Tournament01 240:Storage01 241:Master01 242:ElfWizard01 243:ElfMerchant01
        244:SnowMerchant01 245:SnowWizard01 246:SnowSmith01 248:Man01,ManHead02,ManUpper02,ManGloves02,ManBoots02
        250:Man01,ManHead01,ManUpper01,ManGloves01,ManBoots01 251:Smith01 253:Girl01,GirlHead01,GirlUpper01,GirlLower01 254:Wizard01
        255:Female01,FemaleHead02,FemaleUpper02,FemaleLower02,FemaleBoots02 256:npc_mulyak 259:kalnpc 368:Elpis 369:os 370:je 376:npcpharmercy1
        377:npcpharmercy2 379:Wedding 406:devin 407:WereQuarrel 408:cry2doorhead 450:cherry_blossom 451:sakuratree 452:goblinmaster 453:seedgoblin
        477:snowman 478:npc_mulyak 479:titus 492:gambler_moss 540:Lugard 541-542:DoppelgangerBox 543:duprian 544:barnert
        545:UnitedMarketPlace_christine 546:UnitedMarkedPlace_raul 547:UnitedMarkedPlace_julia 566:tersia 567:bena 568:gambler_moss
        577:UnitedMarketPlace_christine 578:volvo 579:npc_burial
        """, names => names.Split(','));

    /// <summary>Drawn as players: helm, armour, pants, gloves, boots, right and left weapon, each an item type code or -1.</summary>
    public static readonly FrozenDictionary<int, int[]> PlayerNpcs = TableText.Read(
        """
        14:-1,-1,-1,-1,-1,1545,3076 15:-1,-1,-1,-1,-1,-1,2050 16:-1,-1,-1,-1,-1,515,3078 34:3587,4099,4611,5123,5635,2565,3086
        55:-1,-1,-1,-1,-1,1545,3076 56:-1,-1,-1,-1,-1,1545,3076 229:3593,4105,4617,5129,5641,1543,-1 236:-1,-1,-1,-1,-1,-1,-1
        247:3593,4105,4617,5129,5641,2059,2055 249:3593,4105,4617,5129,5641,1543,-1 257:3608,4120,4632,5144,5656,-1,-1
        258:3593,4105,4617,5129,5641,-1,-1 371:3593,4105,4617,5129,5641,-1,-1 372:-1,-1,-1,-1,-1,-1,-1 373:-1,-1,-1,-1,-1,-1,-1
        374:-1,-1,-1,-1,-1,-1,-1 375:3614,4126,4638,5150,5662,-1,-1 378:-1,-1,-1,-1,-1,-1,-1 414:3593,4105,4617,5129,5641,-1,-1
        464:3593,4105,4617,5129,5641,2059,2055 503:-1,-1,-1,-1,-1,-1,-1 548:-1,-1,-1,-1,-1,-1,-1 590:3593,4105,4617,5129,5641,-1,-1
        710:3612,4124,4636,5148,5660,-1,-1 711:3629,4141,4653,5165,5677,-1,-1 712:3589,4101,4613,5125,5637,-1,-1
        """, codes => Array.ConvertAll(codes.Split(','), TableText.Int));

    /// <summary>The number in the name of a monster's model.</summary>
    public static readonly FrozenDictionary<int, int> MonsterFiles = TableText.Read(
        """
        1-2:2+ 3:10 5:2 6-7:5+ 9:5 10:4 11:8 12:7 13:9 17-32:11+ 33:20 35:12 36:29 37-42:27+ 43:3 44:32 45-50:34+ 51:34 52:36 53-54:40+ 57-58:42+
        59-62:43+ 63:45 64-66:47+ 67:28 68-73:50+ 74:53 75:55 77:56 78:20 79:32 80:37 81:35 82:43 83:42 84:48 85:47 86:60 87:59 88:58 89:63 90:48
        91:47 92:60 93:59 94:58 95:63 96:48 97:47 98:60 99:59 111:58 112:63 113:48 114:47 115:60 116:59 117:58 118:63 119:48 120:47 121:60 122:59
        123:58 124:63 125:48 126:47 127:60 128:59 129:58 130:63 131:62 132-134:61 135:49 136:48 137-138:47+ 139:47 140:60 141:59 142:58 143:63 150:33
        151:41 162:71 164:71 166:71 168:71 170:71 172:71 226:445 234:20 300:46 301:53 413:128 426:71 428:48 429:47 430:60 431:59 432:58 433:63 466:157
        476:156 493:4 494:27 495:102 496:53 497:110 498:116 499:150 500:143 501:32 502:129 700:218 701:113 702:127 703:56
        """, TableText.Int);

    /// <summary>
    /// Size factors by type number, not by model, since types that share a file can differ in size:
    /// types 2 and 43 both use monster file 3, at 0.5 and 0.7. The keys cut across the other
    /// tables, with monsters, NPCs such as 368 and player-like types such as 372 side by side, and
    /// even 152 to 158 and 200, which are listed in Unsupported. Not every type has a row, 11 and
    /// 17 for example, so a reader must be ready for a missing key. A range without a plus repeats
    /// its value: 61-62:1.5 sets both to 1.5.
    /// </summary>
    public static readonly FrozenDictionary<int, float> Scales = TableText.Read(
        """
        0:0.8 1:0.85 2:0.5 3:0.4 4:1.15 5:1.1 6:0.85 7:1.6 8:1.0 9:1.1 10:0.8 12:0.6 13:1.1 14:0.95 15:1.1 16:1.2 18:1.5 19:1.1 20:1.4 21:0.95 23:1.15
        25:1.1 26:0.8 27:1.1 28:0.8 29:0.95 30:0.75 31:1.3 33:1.2 34:1.0 35:1.3 36:1.2 37:1.1 38:1.6 39:1.2 40:1.3 41:1.1 42:1.3 43:0.7 44:0.9 45:0.6
        46:1.0 47:1.1 48:1.4 49:1.0 50:1.8 51:1.0 52:1.4 53:1.8 54:1.1 55:1.4 56:0.8 57:1.4 58:1.8 59:2.1 60:2.2 61-62:1.5 63:1.9 64:1.2 65:1.3 66:1.7
        67:2.4 68:1.4 69:1.0 70:1.3 71:1.1 72:1.45 73:0.8 74:1.3 75:1.0 77:1.0 78:0.8 79:0.9 80:1.4 81:1.0 82:1.8 83:1.4 84-85:1.1 86:1.0 87:0.8
        88:1.19 89:1.2 90-91:1.1 92:1.0 93:0.8 94:1.19 95:1.2 96-97:1.1 98:1.0 99:0.8 111:1.19 112:1.2 113-114:1.1 115:1.0 116:0.8 117:1.19 118:1.2
        119-120:1.1 121:1.0 122:0.8 123:1.19 124:1.2 125-126:1.1 127:1.0 128:0.8 129:1.19 130:1.2 131-134:0.8 135:1.7 136:1.3 137:1.2 138-139:1.1
        140:1.0 141:0.8 142:1.19 143:1.2 150:0.12 151:1.3 152-158:1.0 162-173:0.9 200:1.8 224:1.0 232-233:1.0 234:1.5 235-236:1.0 251:0.95 257:1.0
        300:1.5 301:1.3 368:2.5 372-373:0.95 374:0.85 376-378:1.0 379:1.1 407:1.9 408:1.2 413:0.8 426-427:0.9 428-429:1.1 430:1.0 431:0.8 432:1.19
        433:1.2 450:0.65 451:1.0 452:1.1 453:0.9 466:0.9 468-475:0.43 476:1.7 477:1.3 479:1.1 492-493:0.8 494:1.1 495:1.35 496:1.1 497-498:1.3 499:1.5
        500:0.95 501:0.88 540:1.1 541:2.3 542:3.3 543-544:1.0 545:1.1 546-547:1.0 566:0.93 568:0.8 577:1.1 578:0.9 579:0.95 700:1.3 701:1.1 702:1.0
        703:1.4
        """, TableText.Float);

    /// <summary>These never become the default monster.</summary>
    public static readonly FrozenSet<int> Unsupported = [100, 101, 102, 103, 106, 152, 153, 154, 155, 156, 157, 158, 200];
}
