namespace Orvane;

partial class ItemModelTable
{
    // Groups 7 to 11 are armour and follow one rule.
    static (int Group, string Folder, string Rows)[] Groups =>
    [
        (0, "Data/Item/", "0-21:Sword01+ 22:HDK_Sword 23:HDK_Sword2 24:CW_Sword 25:CW_Sword2 26-28:Sword_27+ 31-35:Sword32+"),
        (1, "Data/Item/", "0-8:Axe01+"),
        (2, "Data/Item/", "0-12:Mace01+ 13:Saint 14:HDK_Mace 15:CW_Mace 16-17:Mace_17+ 18:gamble_safter01"),
        (3, "Data/Item/", "0-10:Spear01+ 11:gamble_scyder01"),
        (4, "Data/Item/", """
            0-6:Bow01+ 7:Arrows01 8-14:CrossBow01+ 15:Arrows02 16:CrossBow17 17-18:Bow18+ 19:CrossBow20 20:Bow20 21:HDK_Bow 22:CW_Bow 23:Bow_24
            24:gamblebow
            """),
        (5, "Data/Item/", """
            0-11:Staff01+ 12:HDK_Staff 13:CW_Staff 14-20:Staff15+ 21:Book_of_Sahamutt 22:Book_of_Neil 23:Book_of_Rargle 30-32:Staff_31+ 33:gamble_wand
            34:gamble_stick 36:Archangelus
            """),
        (6, "Data/Item/", "0-16:Shield01+ 17-20:Shield_18+ 21:crosssheild"),
        (12, "Data/Item/", """
            0-6:Wing01+ 7-14:Gem01+ 15:Jewel15 16-20:Gem10+ 21-24:SkillScroll 30-31:Jewel01+ 32:giftbox_r 33:giftbox_g 34:giftbox_b 35:SkillScroll
            36-39:Wing08+ 40:DarkLordRobe02 41-43:Wing42+ 44-47:Gem06 48:SkillScroll 49-50:Wing50+ 60-65:s30_seed 70-74:s30_sphere_body01+
            100-105:s30_sphere01 106-111:s30_sphere02 112-117:s30_sphere03 118-123:s30_sphere04 124-129:s30_sphere05 130:DarkLordRobe 135:Wing50
            136:Jewel03 137:jewel22 138:suho 139:rs 140:jos 141:Jewel15 142:LowRefineStone 143:HighRefineStone 144:Jewel15
            """),
        (12, "Data/Item/Ingameshop/", "131:alice1wing 132:elf_wing 133:angel_wing 134:devil_wing"),
        (13, "Data/Player/", "0-3:Helper01+"),
        (13, "Data/Item/", """
            4:DarkHorseHorn 5:SpiritBill 7:Covenant 8-9:Ring01+ 10:Ring01 11:SummonBook 12-13:Necklace01+ 14-15:Quest04+ 16-18:EventBloodCastle00+
            20:MagicRing00 21:FireRing 22:GroundRing 23:WindRing 24:ManaRing 25:IceNecklace 26:WindNecklace 27:WaterNecklace 28:AgNecklace
            29:EventChaosCastle 30:DarkLordRobe 31:DarkHorseSoul 32-37:FR_1+ 38:kanneck2 39-42:Ring01 49:scrollpaper 50:oath 51:songbl 52:condolstone
            53:condolwing 71:gamble_scyderx01 72:gamble_wand01 73:gamble_bowx01 74:gamble_safterx01 75:gamble_stickx01 76:PandaPetRing 80:PandaPet
            116:monmark02 122:SkeletonRing 123:skeletonpet 129:SheepStatue 132:goldenork_cham 134:horseshoe
            """),
        (13, "Data/Item/partCharge1/", "43-45:monmark01+ 46:entrancegray 47:entrancered 48:entrancebleu"),
        (13, "Data/Item/partCharge2/", """
            54:resetfruit_power 55:resetfruit_quick 56:resetfruit_strenth 57:resetfruit_energe 58:resetfruit_command 59:sealmove 60:indulgence
            61:entrancepurple
            """),
        (13, "Data/Item/partCharge4/", "62:Curemark 63:Holinessmark 64:demon 65:maria"),
        (13, "Data/Item/xmas/", "66:santa_village 67:xmas_deer"),
        (13, "Data/Item/partCharge5/", "69:ressurection 70:potalcharm"),
        (13, "Data/Item/partCharge6/", "81:suhocham01 82:imteam_protect 93:MasterSealA 94:MasterSealB 124:ChannelCard"),
        (13, "Data/Item/Ingameshop/", "97-98:charactercard 119:FRpotionB 120:FRpotionC 121:entrancegreen"),
        (13, "Data/Item/partcharge7/", "103:EXPscroll 104:injang_AG 105:injang_SD 106:pet_unicorn 107:FatalRing"),
        (13, "Data/Item/InGameShop/", """
            109:PeriodRingBlue 110:PeriodRingRed 111:PeriodRingYellow 112:PeriodRingViolet 113:necklace_red 114:necklace_blue 115:necklace_green
            """),
        (13, "Data/Item/partCharge8/", "125:DoppelCard 126:BarcaCard 127:Barca7Card"),
        (13, "Data/Item/LuckyItem/", "135-139:LuckyCardgreen 140-144:LuckyCardred"),
        (14, "Data/Item/", """
            0-6:Potion01+ 7:SpecialPotion 8:Antidote01 9:Beer01 10:Scroll01 11:MagicBox01 12:Event01 13-14:Jewel01+ 15:Gold01 16:Jewel03
            17-19:Devil00+ 20:Drink00 21:ConChip00 22:jewel22 23-26:Quest00+ 27:godesteel 28-29:HELLASITEM00+ 31:suho 32:giftbox_bp 33:giftbox_br
            34:giftbox_bb 35-37:sdwater01+ 38-40:megawater01+ 41:rs 42:jos 43:LowRefineStone 44:HighRefineStone 45:hobakhead 46-48:hellowinscroll
            49:Gogi 50:pumpkincup 52:GM02 63:GM01 64:songss 65:deathbeamstone 66:hellhorn 67:phoenixfeather 68:Deye 100:coin7 101:doubt_paper
            102:warrant 103-108:secromicon_piece 109:secromicon 111:speculum 140:strengscroll 141:requitalbox_red 142:requitalbox_violet
            143:requitalbox_blue 144:requitalbox_wood 200:Jewel15 201-202:MagicBox08
            """),
        (14, "Data/Item/partCharge1/", """
            53:bujuck01 54:juju 58:expensiveitem01 59:expensiveitem02a 60:expensiveitem02b 61:expensiveitem03a 62:expensiveitem03b
            """),
        (14, "Data/Item/partCharge2/", """
            70:EPotionR 71:EPotionB 72:elitescroll_quick 73:elitescroll_depence 74:elitescroll_anger 75:elitescroll_magic 76:elitescroll_strenth
            77:elitescroll_mana 78:secret_power 79:secret_quick 80:secret_strenth 81:secret_energe 82:secret_command 83:expensiveitem04b 94:EPotionR
            """),
        (14, "Data/Item/cherryblossom/", "84:cherrybox 85:chwine 86:chgateaux 87:chpetal 88:chbranche 89:chbranche_red 90:chbranche_yellow"),
        (14, "Data/Item/partCharge3/", "91:alicecard 92-93:juju 95:juju"),
        (14, "Data/Item/partCharge4/", "96:strengamulet 97:battlescroll 98:strengscroll 203:strengamulet"),
        (14, "Data/Item/XMas/", "99:xmasfire"),
        (14, "Data/Item/Ingameshop/", "112:ItemBoxKey_silver 113:ItemBoxKey_gold 114-119:primium_membership_item 126-132:primium_membership_item"),
        (14, "Data/Item/InGameShop/", """
            120:gold_coin 121:itembox_gold 122:itembox_silver 123:itembox_gold 124:itembox_silver 134-139:package_money_item
            """),
        (14, "Data/Item/partcharge7/", "133:ESDPotion"),
        (14, "Data/Item/partCharge8/", "145-150:rareitem_ticket7+"),
        (14, "Data/Item/LuckyItem/", "160-161:lucky_items01+"),
        (15, "Data/Item/", "0-18:Book01+ 19-27:rollofpaper 28-29:Book18 30-36:rollofpaper"),
    ];
}
