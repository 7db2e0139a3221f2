/*
 * Turns the table of names below into model files. Spread unfolds the names of a row, the shape of
 * that row builds each of them in a Model of its own, and a Refine method finishes it by its file
 * name before it is written. The place of a name in its row, counted from 0, goes along as the
 * number from which a shape can take its theme, size or form. A new name therefore belongs at the
 * end of its row, or all names after it change their looks. Rows reads the tables of GreatWeapons
 * and WeaponLights, and throws if a table lists a name twice.
 */
using System.Numerics;

namespace Orvane.Practice;

/// <summary>Writes a model for every item that the game knows, under the name and in the folder where it looks for it.</summary>
static class Catalogue
{
    // Names are divided by spaces. "Sword01-22" stands for Sword01 to Sword22.
    static readonly (string Folder, Action<Sculptor, int> Shape, string Names)[] rows =
    [
        ("Item", Weapons.Sword, "Sword01-22 Sword32-36 Sword_27-29 HDK_Sword HDK_Sword2 CW_Sword CW_Sword2"),
        ("Item", Weapons.Axe, "Axe01-09"),
        ("Item", Weapons.Mace, "Mace01-13 Saint HDK_Mace CW_Mace Mace_17-18 gamble_safter01 gamble_safterx01"),
        ("Item", Weapons.Spear, "Spear01-11 gamble_scyder01 gamble_scyderx01"),
        ("Item", Weapons.Bow, "Bow01-07 Bow18-20 HDK_Bow CW_Bow Bow_24 gamblebow gamble_bowx01"),
        ("Item", Weapons.Crossbow, "CrossBow01-07 CrossBow17 CrossBow20"),
        ("Item", Weapons.Quiver, "Arrows01-02"),
        ("Item", Weapons.Staff, "Staff01-12 Staff15-21 HDK_Staff CW_Staff Staff_31-33 gamble_wand gamble_stick gamble_wand01 gamble_stickx01 Archangelus"),
        ("Item", Weapons.Shield, "Shield01-17 Shield_18-21 crosssheild"),
        ("Item", Trinkets.Book, "Book_of_Sahamutt Book_of_Neil Book_of_Rargle SummonBook secromicon"),
        ("Item", Wings.Shape, "Wing01-11 Wing42-44 Wing50-51"),
        ("Item/Ingameshop", Wings.Shape, "alice1wing elf_wing angel_wing devil_wing"),
        ("Item", Trinkets.Jewel, "Jewel01-03 Jewel15 jewel22 s30_seed suho rs jos LowRefineStone HighRefineStone deathbeamstone condolstone DarkHorseSoul HELLASITEM00-01"),
        ("Item", Trinkets.Orb, "Gem01-08 Gem10-14 s30_sphere_body01-05 s30_sphere01-05 Event01 FR_1-6 Deye speculum songss Event02-03 LifestoneItem"),
        ("Item", Trinkets.Ring, "Ring01-02 MagicRing00 FireRing GroundRing WindRing ManaRing PandaPetRing SkeletonRing RingOfLordEvent00"),
        ("Item", Trinkets.Necklace, "Necklace01-02 IceNecklace WindNecklace WaterNecklace AgNecklace kanneck2 monmark02 goldenork_cham"),
        ("Item", Trinkets.Scroll, "Book01-19 SkillScroll scrollpaper oath Scroll01 rollofpaper hellowinscroll doubt_paper warrant secromicon_piece strengscroll EventBloodCastle00-02 EventChaosCastle Devil00-02 Quest00-05 SpiritBill Covenant EventBloodCastle03 QuestItem3rd00-01"),
        ("Item", Trinkets.Apple, "Potion01"),
        ("Item", Trinkets.Healing, "Potion02-04"),
        ("Item", Trinkets.Mana, "Potion05-07"),
        ("Item", Trinkets.Potion, "SpecialPotion Antidote01 Beer01 Drink00 sdwater01-03 megawater01-03 pumpkincup songbl godesteel Gogi Beer02"),
        ("Item", Trinkets.Chest, "MagicBox08"),
        ("Item", Trinkets.Box, "MagicBox01 giftbox_r giftbox_g giftbox_b giftbox_bp giftbox_br giftbox_bb requitalbox_red requitalbox_violet requitalbox_blue requitalbox_wood GM01-02 ConChip00 hobakhead SheepStatue MagicBox02-03 MagicBox05-07"),
        ("Item", Trinkets.Sleeve, "DarkLordSleeve"),
        ("Item", Trinkets.Horn, "DarkHorseHorn hellhorn phoenixfeather horseshoe condolwing"),
        ("Item", Trinkets.Coins, "Gold01 coin7"),
        ("Item", Capes.Robe, "DarkLordRobe DarkLordRobe02"),
        ("Item", Trinkets.Spikes, "class15_head class15_bodyleft class15_bodyright class15_pantleft class15_pantright class15_armleft class15_armright class15_bootleft class15_bootright"),
        ("Item/partCharge1", Trinkets.Card, "monmark01-03 entrancegray entrancered entrancebleu bujuck01 juju expensiveitem01 expensiveitem02a expensiveitem02b expensiveitem03a expensiveitem03b"),
        ("Item/partCharge2", Trinkets.Potion, "resetfruit_power resetfruit_quick resetfruit_strenth resetfruit_energe resetfruit_command EPotionR EPotionB secret_power secret_quick secret_strenth secret_energe secret_command"),
        ("Item/partCharge2", Trinkets.Scroll, "sealmove indulgence entrancepurple elitescroll_quick elitescroll_depence elitescroll_anger elitescroll_magic elitescroll_strenth elitescroll_mana expensiveitem04b"),
        ("Item/partCharge3", Trinkets.Card, "alicecard juju"),
        ("Item/partCharge4", Trinkets.Necklace, "Curemark Holinessmark strengamulet battlescroll strengscroll"),
        ("Item/partCharge5", Trinkets.Card, "ressurection potalcharm"),
        ("Item/partCharge6", Trinkets.Card, "suhocham01 imteam_protect MasterSealA MasterSealB ChannelCard"),
        ("Item/partCharge8", Trinkets.Card, "DoppelCard BarcaCard Barca7Card rareitem_ticket7-12"),
        ("Item/partcharge7", Trinkets.Scroll, "EXPscroll injang_AG injang_SD ESDPotion"),
        ("Item/partcharge7", Trinkets.Ring, "FatalRing"),
        ("Item/Ingameshop", Trinkets.Card, "charactercard FRpotionB FRpotionC entrancegreen ItemBoxKey_silver ItemBoxKey_gold primium_membership_item"),
        ("Item/InGameShop", Trinkets.Ring, "PeriodRingBlue PeriodRingRed PeriodRingYellow PeriodRingViolet"),
        ("Item/InGameShop", Trinkets.Necklace, "necklace_red necklace_blue necklace_green"),
        ("Item/InGameShop", Trinkets.Box, "gold_coin itembox_gold itembox_silver package_money_item"),
        ("Item/LuckyItem", Trinkets.Card, "LuckyCardgreen LuckyCardred lucky_items01-02"),
        ("Item/cherryblossom", Trinkets.Box, "cherrybox chwine chgateaux chpetal chbranche chbranche_red chbranche_yellow"),
        ("Item/xmas", Trinkets.Box, "santa_village"),
        ("Item/XMas", Trinkets.Box, "xmasfire"),
    ];

    /// <summary>
    /// The pictures are done before the first model is begun. Only they depend on the seed: a shape
    /// is told nothing but its number.
    /// </summary>
    public static void Make(AssetFolder assets, int seed)
    {
        ItemArt.Make(assets, seed);
        // The number counts through the whole row and is not the one in the name: Sword01-22 get 0
        // to 21, Sword32 gets 22 and Sword_27 gets 27.
        var items = rows.SelectMany(row => Spread(row.Names).Select((name, number) => (row.Folder, row.Shape, Name: name, Number: number)));
        // Models are built on several threads at once. Each has its own skeleton, model and
        // sculptor; the asset folder and the static tables are shared, so shapes must not keep
        // state in static fields.
        Parallel.ForEach(items, item =>
        {
            var skeleton = new Skeleton();
            // This must be the first bone and bear this name: WeaponLights moves bone 0 and hangs
            // its lights on "base".
            skeleton.Add("base", null, default);
            var model = new Model(skeleton);
            // The shape fills the model through the sculptor and returns nothing. It has to run
            // before Refine, which sorts and measures the corners that are there by then.
            item.Shape(new Sculptor(model), item.Number);
            // The game looks for the motions of all wings and robes in one folder.
            if (item.Shape == Wings.Shape || item.Shape == Capes.Robe)
                assets.Write($"Item/anims/{item.Name}_1.smd", ModelFile.Clip(skeleton, Wings.Beat()));
            // Refine may return another model, with its meshes split into parts, so its result has
            // to be kept. Names that are in none of its tables come back unchanged, which is why
            // trinkets and robes can pass through GreatWeapons too.
            model = item.Shape == Wings.Shape ? Wings.Refine(model, item.Name, item.Number) : GreatWeapons.Refine(model, item.Name, item.Number);
            // The folder keeps equal names apart: "juju" is written to partCharge1 and to
            // partCharge3. The tables behind Refine know only the name, so an entry there would
            // change both.
            assets.Write($"{item.Folder}/{item.Name}.smd", ModelFile.Model(model));
        });
    }

    /// <summary>Reads lines of "name name : value".</summary>
    public static Dictionary<string, string> Rows(string text) => text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
        .Select(line => line.Split(" : ")).SelectMany(row => row[0].Split(' ').Select(name => (name, row[1]))).ToDictionary();

    /// <summary>"Bow01-03 Bow_9" gives Bow01, Bow02, Bow03 and Bow_9.</summary>
    public static IEnumerable<string> Spread(string names)
    {
        foreach (string entry in names.Split(' '))
        {
            // Only the first dash counts, and it always means a range. A name that has a dash of
            // its own cannot be listed.
            int dash = entry.IndexOf('-');
            if (dash < 0)
            {
                yield return entry;
                continue;
            }

            // Digits are cut from the end only, so those inside a name stay: "QuestItem3rd00-01"
            // gives the stem "QuestItem3rd" and the digits "00". Without digits before the dash,
            // int.Parse throws.
            string first = entry[..dash], stem = first.TrimEnd("0123456789".ToCharArray()), digits = first[stem.Length..];
            // Both ends belong to the range. The width comes from the first number: "Book01-19"
            // starts with Book01, while "rareitem_ticket7-12" runs from 7 to 12 without a leading
            // zero. If the end is smaller than the start, nothing is returned.
            for (int number = int.Parse(digits); number <= int.Parse(entry[(dash + 1)..]); number++)
                yield return stem + number.ToString().PadLeft(digits.Length, '0');
        }
    }
}
