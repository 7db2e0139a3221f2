/*
 * Lets the player set up a custom item: level, additional option, excellent options and luck.
 * DrawChoices changes the fields when pressed, while price, completeness, bits and preview are
 * computed from them at each reading, so nothing has to be kept in step. Buy later sends the
 * level, the option and ChosenBits.
 */
using Orvane.Engine;

namespace Orvane;

// What the player chooses of a custom item.
partial class PurchaseBox
{
    /// <summary>
    /// EXCELLENT is a count and LUCK an index: luck sits right behind the six options 0 to 5. The
    /// highest level, 15, just fills the four bits that Buy leaves below the option.
    /// </summary>
    const int EXCELLENT = 6, LUCK = 6, CHOSEN = 2, HIGHEST_LEVEL = 15, HIGHEST_OPTION = 7;
    const double WARNING_SECONDS = 2.5;

    static readonly string[]
        armourOptions = ["Zen al cazar +30%", "Tasa de defensa +10%", "Reflejar daño +5%", "Reducción de daño +4%", "Maná máximo +4%", "Vida máxima +4%", "Suerte (Luck)"],
        weaponOptions = ["Maná al matar (Maná/8)", "Vida al matar (Vida/8)", "Velocidad de ataque +7", "Daño +nivel/20", "Daño +2%", "Daño excellent +10%", "Suerte (Luck)"],
        staffOptions  = ["Maná al matar (Maná/8)", "Vida al matar (Vida/8)", "Velocidad de ataque +7", "Daño mágico +nivel/20", "Daño mágico +2%", "Daño excellent +10%", "Suerte (Luck)"];

    static readonly Color socketColor = new(0.8f, 0.55f, 1), countColor = new(0.4f, 1, 0.4f), warningColor = new(1, 0.35f, 0.3f);

    /// <summary>Six excellent options in the server's order, then luck.</summary>
    readonly bool[] ticked = new bool[EXCELLENT + 1];
    int level, option;
    double warnedUntil;

    readonly bool isWings = ShopItems.IsWings(package.Item), isJewellery = ShopItems.IsJewellery(package.Item);

    int ExcellentCount => ticked.AsSpan(0, EXCELLENT).Count(true);

    /// <summary>
    /// Plain packages and wings need no ticks; everything else needs exactly two excellent ones.
    /// Luck does not count. The "Buy" button depends on this.
    /// </summary>
    bool IsComplete => !package.IsCustom || isWings || ExcellentCount == CHOSEN;

    /// <summary>Each level costs 4 % more.</summary>
    long Price => package.IsCustom ? (long)(package.Price * 0.04 * level + package.Price + 0.5) : package.Price;

    byte ChosenBits
    {
        get
        {
            int bits = 0;
            // Bit i stands for ticked[i]. Options 1 and 4 with luck give 2 + 16 + 64 = 82; seven
            // bits fit the byte.
            for (int i = 0; i < ticked.Length; i++)
                bits |= ticked[i] ? 1 << i : 0;
            return (byte)bits;
        }
    }

    /// <summary>Items themselves have two of a weapon's options the other way round than the shop.</summary>
    StoreItem Preview()
    {
        // Drops the luck bit, since luck is handed over separately.
        int bits = ChosenBits & 0x3F;
        // Swaps bits 3 and 4 and leaves the others: 0x0A becomes 0x02 | 0x10 = 0x12. Only the
        // preview is changed; the server gets ChosenBits in the shop's order.
        if (ShopItems.IsWeapon(package.Item))
            bits = bits & ~0x18 | (bits & 0x08) << 1 | (bits & 0x10) >> 1;
        return ShopItems.Make(package.Item, level, bits, ticked[LUCK], option);
    }

    void DrawChoices()
    {
        bool hasSockets = ShopItems.HasSockets(package.Item);
        // With sockets there may be eight rows, which at 13 end at 221, above the stepper at 226;
        // at 15 they would end at 237 and run into it. Seven rows at 15 end at 222.
        float height = hasSockets && !isWings ? 13 : 15, y = 117;
        if (!isWings)
        {
            string[] names = ShopItems.IsStaff(package.Item) ? staffOptions : ShopItems.IsWeapon(package.Item) ? weaponOptions : armourOptions;
            // Jewellery stops before the last name, so luck is not offered. The loop moves y on,
            // and the socket row follows below the last option.
            for (int i = 0; i < (isJewellery ? EXCELLENT : names.Length); i++, y += height)
                DrawOption(i, names[i], y, height);
        }
        if (hasSockets)
            DrawSockets(y, height);
        if (!isJewellery)
        {
            Stepper(226, "Nivel", ref level, HIGHEST_LEVEL, 1);
            Stepper(241, "Opción adicional", ref option, HIGHEST_OPTION, 4);
        }
        if (!isWings)
            ShopLook.Text(new(14, 260, 100, 12), $"Opciones: {ExcellentCount}/{CHOSEN}", 8, countColor, TextAlign.MiddleLeft, bold: true);
        // The warning takes the place of the hint, as both use the same line.
        if (Clock.Game < warnedUntil)
            ShopLook.Text(new(0, 271, WIDTH, 12), "Máximo 2 opciones", 8, warningColor, bold: true);
        else if (!IsComplete)
            ShopLook.Text(new(0, 271, WIDTH, 12), "Elige 2 opciones", 8, Color.White);
    }

    void DrawOption(int number, string name, float y, float height)
    {
        bool isTicked = ticked[number];
        ShopLook.State(new(10, y, height - 1, height - 1), ShopLook.TICK, isTicked ? 1 : 0, 3, isTicked ? ShopLook.Name : new(0.2f, 0.2f, 0.2f));
        ShopLook.Text(new(30, y + 1, 158, height - 2), name, 8, isTicked ? ShopLook.Name : ShopLook.Grey, TextAlign.MiddleLeft);
        if (!Ui.Clicked(new(10, y, 178, height)))
            return;
        // Unticking and luck are free at any time. A third excellent option changes nothing and
        // only starts the warning.
        if (isTicked || number == LUCK || ExcellentCount < CHOSEN)
            ticked[number] = !isTicked;
        else
            warnedUntil = Clock.Game + WARNING_SECONDS;
    }

    /// <summary>They come along and cannot be left out.</summary>
    static void DrawSockets(float y, float height)
    {
        var tick = new Rect(10, y, height - 1, height - 1);
        ShopLook.State(tick, ShopLook.TICK, 1, 3, ShopLook.Name);
        Gui.Fill(tick, new(0.35f, 0.35f, 0.35f, 0.45f));
        ShopLook.Text(new(30, y + 1, 158, height - 2), "2 Sockets (incluido)", 8, socketColor, TextAlign.MiddleLeft, bold: true);
    }

    /// <summary>
    /// Changes the caller's field through the reference and keeps it from 0 to most. The worth only
    /// affects the display: an option of 3 with worth 4 reads "+12", but 3 is what is stored and
    /// sent.
    /// </summary>
    static void Stepper(float y, string name, ref int value, int most, int worth)
    {
        ShopLook.Text(new(14, y, 101, 13), name, 8, ShopLook.Grey, TextAlign.MiddleLeft);
        ShopLook.Text(new(136, y, 32, 13), $"+{value * worth}", 8.5f, ShopLook.Name, bold: true);
        ShopLook.Text(new(120, y, 16, 13), "<", 9, Color.White, bold: true);
        ShopLook.Text(new(168, y, 16, 13), ">", 9, Color.White, bold: true);
        // On a touchscreen the press areas grow sideways around the arrows' centres, 128 and 176.
        // Their height stays 15, the distance between the two steppers, so these do not overlap.
        float reach = Input.HasTouchscreen ? MathF.Max(16, Ui.Dp(40)) : 16;
        if (Ui.Clicked(new(128 - reach / 2, y - 1, reach, 15)))
            value = Math.Max(0, value - 1);
        if (Ui.Clicked(new(176 - reach / 2, y - 1, reach, 15)))
            value = Math.Min(most, value + 1);
    }
}
