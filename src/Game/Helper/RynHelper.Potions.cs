/*
 * Drinks life, mana and AG potions from the bag when a value is low. Hunt calls DrinkPotions in
 * each step: it uses at most one potion for life or mana, then lets DrinkForStamina look at AG.
 * FindPotion gives the slot for all three. The times of the last potions space them out; AG waits
 * for life and mana, but not the other way round. The thresholds are read from Preferences at the
 * first use of a property, and the setters store them there.
 */
using Orvane.Engine;

namespace Orvane;

// Potions of the bag. Their thresholds belong to this device, apart from the record that the server keeps.
partial class RynHelper
{
    const int POTIONS = 14, FIRST_BAG_SLOT = 12, SAME_MANA_MOST = 5;
    const double BETWEEN_POTIONS = 0.7, BETWEEN_SAME = 0.8, MANA_REST = 30;

    static bool isManaOn = true, areSettingsRead;
    /// <summary>
    /// An ownHpPercent of -1 means that this device has none. manaAfterPotion is the mana as read
    /// right after the last mana potion was used.
    /// </summary>
    static int manaPercent = 50, ownHpPercent = -1, manaAfterPotion = -1, potionsWithoutEffect;
    static double hpPotionAt, manaPotionAt, agPotionAt, manaRestUntil;

    public static bool ManaPotion
    {
        get { ReadPotionSettings(); return isManaOn; }
        set { ReadPotionSettings(); isManaOn = value; Preferences.Set("helper.manaOn", value ? 1 : 0); Preferences.Save(); }
    }

    public static int ManaThreshold
    {
        get { ReadPotionSettings(); return manaPercent; }
        set { ReadPotionSettings(); manaPercent = value; Preferences.Set("helper.manaPct", value); Preferences.Save(); }
    }

    /// <summary>The device's own threshold goes before that of the record, which knows only tens.</summary>
    public static int HpThreshold
    {
        // Below 10 there is no threshold of this device, and that of the record is used, held
        // between 10 and 90.
        get { ReadPotionSettings(); return ownHpPercent >= 10 ? ownHpPercent : Percent(Cfg.PotionThreshold); }
        set
        {
            ReadPotionSettings();
            // The exact value stays here and the record gets the nearest ten: 47 is kept as 47,
            // while the record gets 50.
            ownHpPercent = Percent(value);
            Cfg.PotionThreshold = InTens(ownHpPercent);
            Preferences.Set("helper.hpPct", ownHpPercent);
            Preferences.Save();
        }
    }

    /// <summary>The hero's life in percent, rounded up.</summary>
    static int HpPercent => Hero.MaxHp < 1 ? 100 : (int)((Hero.Hp * 100L + Hero.MaxHp - 1) / Hero.MaxHp);

    /// <summary>
    /// Math.Round takes a half to the even number: 45 becomes 40, but 55 becomes 60. The result
    /// stays between 10 and 90.
    /// </summary>
    static int InTens(int percent) => Percent((int)Math.Round(percent / 10.0) * 10);

    static void DrinkPotions()
    {
        // Multiplied instead of divided, so nothing is lost by rounding, and in long, so that
        // large values don't overflow. With 50%, 499 of 1000 is low and 500 is not; for mana, 500
        // would already be low.
        bool isHpLow = Cfg.AutoPotion && Hero.MaxHp > 0 && Hero.Hp * 100L < (long)Hero.MaxHp * HpThreshold;
        bool isManaLow = ManaPotion && Hero.MaxMp > 0 && Hero.Hp > 0 && Hero.Mp * 100L <= (long)Hero.MaxMp * ManaThreshold && Clock.Game > manaRestUntil;
        // Life and mana share this interval. When both are low, the one drunk longer ago has its
        // turn, but life under half of its threshold goes first: with 50% that is below 25%.
        if ((isHpLow || isManaLow) && Clock.Game - Math.Max(hpPotionAt, manaPotionAt) >= BETWEEN_POTIONS)
        {
            // In turns, unless life is in danger.
            bool isLifeFirst = isHpLow && (!isManaLow || hpPotionAt < manaPotionAt || Hero.Hp * 200L < (long)Hero.MaxHp * HpThreshold);
            // Mana is also tried when life comes first but its potions have run out.
            if (!(isLifeFirst && DrinkForLife()) && isManaLow)
                DrinkForMana();
        }
        DrinkForStamina();
    }

    /// <summary>False when there is none.</summary>
    static bool DrinkForLife()
    {
        // Nothing is drunk, but true keeps the turn for life, so that mana doesn't take it in the
        // short time left.
        if (Clock.Game - hpPotionAt <= BETWEEN_SAME)
            return true;
        int slot = FindPotion(3, 0);
        if (slot < 0)
        {
            LogRate("nohp", 60, $"[Helper] vida baja pero no hay pociones de vida (14,0-14,3)");
            return false;
        }
        BagItems.Use(slot);
        hpPotionAt = Clock.Game;
        LogRate("hp", 10, $"[Helper] poción de vida: {Hero.Hp}/{Hero.MaxHp} (< {HpThreshold}%)");
        return true;
    }

    static void DrinkForMana()
    {
        if (Clock.Game - manaPotionAt <= BETWEEN_SAME)
            return;
        // Counts the tries in a row that find the mana just as the last potion left it, less than
        // 3 s later. Six potions without effect bring it to 6 at the seventh try, which starts the
        // rest.
        potionsWithoutEffect = Hero.Mp == manaAfterPotion && Clock.Game - manaPotionAt < 3 ? potionsWithoutEffect + 1 : 0;
        if (potionsWithoutEffect > SAME_MANA_MOST)
        {
            potionsWithoutEffect = 0;
            // DrinkPotions doesn't regard mana as low until then; life potions go on as before.
            manaRestUntil = Clock.Game + MANA_REST;
            Log.Warning($"[Helper] poción de maná sin efecto x6 ({Hero.Mp}/{Hero.MaxMp}): pausa 30 s");
            return;
        }
        int slot = FindPotion(6, 4);
        if (slot < 0)
        {
            LogRate("nomp", 60, $"[Helper] maná bajo pero no hay pociones de maná (14,4-14,6) en el inventario");
            return;
        }
        BagItems.Use(slot);
        (manaPotionAt, manaAfterPotion) = (Clock.Game, Hero.Mp);
        LogRate("mp", 10, $"[Helper] poción de maná: {Hero.Mp}/{Hero.MaxMp} (< {ManaThreshold}%)");
    }

    static void DrinkForStamina()
    {
        const double TRY_AGAIN = 9;
        // The percentage is rounded up: with a threshold of 40, 401 of 1000 counts as 41 and is
        // left alone, while 400 is drunk for.
        if (!Cfg.UseAGPotion || Hero.MaxAg <= 0 || Hero.Ag <= 0 || Hero.Hp <= 0 || (Hero.Ag * 100L + Hero.MaxAg - 1) / Hero.MaxAg > Percent(Cfg.AGPotionThreshold))
            return;
        if (Clock.Game - Math.Max(agPotionAt, Math.Max(hpPotionAt, manaPotionAt)) <= BETWEEN_POTIONS || Clock.Game - agPotionAt <= 1)
            return;
        int slot = FindPotion(40, 38);
        // Without a potion the time is set 9 s ahead. As more than 1 s must have passed since it,
        // the bag is searched again after 10 s.
        agPotionAt = slot < 0 ? Clock.Game + TRY_AGAIN : Clock.Game;
        if (slot < 0)
            return;
        BagItems.Use(slot);
        LogRate("ag", 10, $"[Helper] poción AG (compleja): {Hero.Ag}/{Hero.MaxAg}");
    }

    /// <summary>The highest slot of the best kind; what the hero sells in its own shop is not for drinking.</summary>
    static int FindPotion(int best, int least)
    {
        // The better kind goes before the place: a lower number is looked for when no slot holds
        // the higher one.
        for (int number = best; number >= least; number--)
        {
            int slot = -1;
            foreach (var (place, item) in Hero.Inventory)
            {
                if (place is >= FIRST_BAG_SLOT and < BagItems.FirstShopSlot && item.Group == POTIONS && item.Number == number)
                    slot = Math.Max(slot, place);
            }
            if (slot >= 0)
                return slot;
        }
        return -1;
    }

    static void ReadPotionSettings()
    {
        if (areSettingsRead)
            return;
        areSettingsRead = true;
        isManaOn = Preferences.GetInt("helper.manaOn", 1) != 0;
        manaPercent = Percent(Preferences.GetInt("helper.manaPct", 50));
        // Not clamped like the mana, because -1 must remain recognizable as "none".
        ownHpPercent = Preferences.GetInt("helper.hpPct", -1);
    }

    static void ResetPotions()
    {
        // What is stored stays; the next use of a property reads it again.
        areSettingsRead = false;
        (isManaOn, manaPercent, ownHpPercent, manaAfterPotion, potionsWithoutEffect) = (true, 50, -1, -1, 0);
        hpPotionAt = manaPotionAt = agPotionAt = manaRestUntil = 0;
    }
}
