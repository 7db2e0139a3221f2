/*
 * Builds the coloured text lines that describe one item. Build decodes the item, looks up its
 * table row and computes its fight values once. It then passes one shared LineList through the Add
 * helpers, each of which appends what applies to the item and stays silent otherwise. The order of
 * those calls is the order of the text in the window. Class and requirement lines are also
 * compared with the hero's current state, so the result is a snapshot that goes stale when the
 * hero changes.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

// What the window of an item says about it.
partial class ItemOptions
{
    public readonly record struct Line(string Text, Color Color, bool Bold);

    const int OWN_BAG = 0, NPC_OFFER = -1, ARCHANGEL = 6675, PROTECTION = 7371;

    static readonly Color
        White = Color.White, Blue = new(0.5f, 0.7f, 1), Red = new(1, 0.25f, 0.2f), Yellow = new(1, 0.85f, 0.25f), Green = new(0.35f, 1, 0.35f),
        GreenBlue = new(0.25f, 1, 0.85f), Violet = new(0.8f, 0.5f, 1), Gray = new(0.7f, 0.7f, 0.7f), Pink = new(1, 0.3f, 0.75f);

    // By base class and stage.
    static readonly string[][] ClassStage =
    [
        ["Dark Wizard", "Soul Master", "Grand Master"],
        ["Dark Knight", "Blade Knight", "Blade Master"],
        ["Fairy Elf", "Muse Elf", "High Elf"],
        ["Magic Gladiator", "Magic Gladiator", "Duel Master"],
        ["Dark Lord", "Dark Lord", "Lord Emperor"],
        ["Summoner", "Bloody Summoner", "Dimension Master"],
        ["Rage Fighter", "Rage Fighter", "Fist Master"],
    ];

    /// <summary>The lines so far. Sections begin with a gap, which is never doubled and never first.</summary>
    sealed class LineList : List<Line>
    {
        public void Add(string text, Color color, bool bold = false) => Add(new Line(text, color, bold));

        public void Gap()
        {
            // A gap is a line with empty text, so the text of the last line is enough to tell
            // whether one is already there.
            if (Count > 0 && this[^1].Text.Length > 0)
                Add("", Color.Clear);
        }
    }

    /// <summary>Storage is where the item lies: 0 the own bag, -1 what a merchant offers.</summary>
    public static List<Line> Build(in StoreItem item, int storage, bool npcShopOpen)
    {
        var opt = Read(item);
        var attr = Get(item.Group, item.Number);
        var calc = Compute(opt, attr);
        // Wing-like items may carry Exc bits too, but they get neither the excellent name nor its
        // colours.
        bool isExcellent = opt.Exc != 0 && !IsWingLike(opt.Type);
        var color = NameColor(opt, isExcellent);
        var lines = new LineList();

        // Any other storage value shows no price, and neither does the own bag while no merchant's
        // shop is open.
        if (storage == NPC_OFFER)
            lines.Add(string.Format(Cultures.Player, "Purchasing price: {0:N0} Zen", ItemPrice.Buy(item)), color);
        else if (storage == OWN_BAG && npcShopOpen)
            lines.Add(string.Format(Cultures.Player, "Selling price: {0:N0} Zen", ItemPrice.Sell(item)), color);
        // Without a price line the list is still empty, so this adds nothing and the name becomes
        // the first line.
        lines.Gap();
        lines.Add(FullName(item, opt, isExcellent), color, bold: true);
        lines.Gap();

        AddUse(lines, opt.Type);
        AddValues(lines, item, opt, attr, calc, isExcellent);
        AddRequirements(lines, calc);
        AddClasses(lines, opt.Type, attr);
        AddEffects(lines, opt, calc);
        AddOptions(lines, item, opt, attr);
        AddSections(lines, item.Group, opt);
        return lines;
    }

    /// <summary>
    /// The order of the tests is the precedence. Fixed colours by type come first, then wing-like
    /// items leave with the plain colour, so the ancient, socket and excellent colours can't reach
    /// them.
    /// </summary>
    static Color NameColor(in Opt opt, bool isExcellent)
    {
        int type = opt.Type;
        bool hasOptions = opt.Skill || opt.Luck || opt.OptionLevel >= 1;
        if (type == PROTECTION)
            return Red;
        if (type is 7185 or 7186 or 7187 or 6672 or 6673 or ARCHANGEL)
            return Yellow;
        // Level outranks options: a +7 item with luck is yellow, a +6 item with luck is blue, and
        // a +6 item without skill, luck or option is white.
        var plain = opt.Level >= 7 ? Yellow : hasOptions ? Blue : White;
        if (IsWingLike(type))
            return plain;
        if (type is 6159 or 6174 or 6175 or 7181 or 7182 or 7184 or 7190 or 7199 or (>= 7209 and <= 7212))
            return Yellow;
        // An item that is both ancient and excellent takes the ancient colour, although its name
        // carries both words.
        return IsDivine(type) ? Violet : opt.AncientSet > 0 ? GreenBlue : opt.Socket ? Violet : isExcellent ? Green : plain;
    }

    static string FullName(in StoreItem item, in Opt opt, bool isExcellent)
    {
        // Here the level selects which weapon the item stands for, so the method returns before a
        // "+1" or "+2" could be appended.
        if (opt.Type == ARCHANGEL)
            return $"Absolute {opt.Level switch { 1 => "Sword", 2 => "Crossbow", _ => "Staff" }} of Archangel";
        string name = RynGameData.ItemName(item.Group, item.Number);
        if (opt.AncientSet > 0)
            name = "Ancient " + name;
        // Put on after "Ancient", so an item with both reads "Excellent Ancient" and then its
        // name.
        if (isExcellent)
            name = "Excellent " + name;
        // Items of group 14 hide their level, except types 7185 to 7187.
        return opt.Level > 0 && (item.Group != 14 || opt.Type is >= 7185 and <= 7187) ? $"{name} +{opt.Level}" : name;
    }

    static void AddUse(LineList lines, int type)
    {
        if (type == ARCHANGEL)
            lines.Add("Quest Item", White);
        if (type == PROTECTION)
        {
            bool isSpanish = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName == "es";
            lines.Add(isSpanish ? "Protege tu ítem al mejorar de +10 a +15 en la Chaos Machine." : "Protects your item when upgrading +10 to +15 in the Chaos Machine.", Green);
            lines.Add(isSpanish ? "Si la mezcla falla, el ítem vuelve a +0 y conserva sus opciones." : "If the mix fails, the item returns to +0 and keeps its options.", Green);
            lines.Add(isSpanish ? "1 por mezcla. Se consume aunque salga bien." : "1 per mix. Consumed even on success.", White);
            lines.Add(isSpanish ? "Compatible con Jewel of Luck." : "Works with Jewel of Luck.", Yellow);
        }
        if (type is 7185 or 7186)
            lines.Add("It is used to combine items for a Devil Square Invitation", White);
        if (type == 7187)
        {
            lines.Add("The remaining time is shown", White);
            lines.Add("when you right click on your mouse.", White);
        }
        // The types handled above have no entry here, so they yield null and skip the closing hint
        // on how to apply the item to another.
        string? use = type switch
        {
            7181 => "It is used to increase your item level up to +6",
            7182 => "It is used to increase your item level up to +7, +8, +9",
            7184 => "Increases item option by 1 level",
            7210 => "Adds a refinery (Harmony) option to weapons and armor",
            7211 or 7212 => "Raises the Harmony option level",
            _ => null,
        };
        if (use is null)
            return;
        lines.Add(use, White);
        lines.Add("Arrástrala encima de un ítem de la bolsa", Yellow);
        lines.Add("o toca \"Aplicar a un ítem\".", Yellow);
    }

    static void AddValues(LineList lines, in StoreItem item, in Opt opt, in Attr attr, in Calc calc, bool isExcellent)
    {
        var marked = isExcellent ? Blue : White;
        // The bonuses are added to both bounds separately, so the lower one is capped to keep the
        // range from running backwards.
        if (calc.DamageMin > 0)
            lines.Add($"{(attr.TwoHand ? "Two" : "One")}-handed Damage: {Math.Min(calc.DamageMin, calc.DamageMax)} ~ {calc.DamageMax}", marked);
        // Blue for an excellent item is limited to types from HELM up to WING; a shield's defense
        // stays white.
        if (calc.Defense > 0)
            lines.Add($"Defense: {calc.Defense}", opt.Type is >= HELM and < WING ? marked : White);
        if (calc.MagicDefense > 0)
            lines.Add($"Magic Defense: {calc.MagicDefense}", White);
        if (attr.Blocking > 0)
            lines.Add($"Defense rate: {calc.Blocking}", marked);
        if (attr.WeaponSpeed > 0)
            lines.Add($"Attack speed: {attr.WeaponSpeed}", White);
        if (attr.WalkSpeed > 0)
            lines.Add($"Moving speed: {attr.WalkSpeed}", White);
        // For group 14 the durability field holds the size of a stack. If neither the table nor
        // the item has more than 1, the durability test below decides instead.
        if (item.Group == 14 && (attr.Durability > 1 || item.Durability > 1))
            lines.Add($"Number of items: {item.Durability}", White);
        else if (attr.Durability >= 1 || attr.MagicDur >= 1)
            lines.Add($"Durability: [{item.Durability}/{ItemPrice.MaxDurability(item, RynGameData.Attr(item.Group, item.Number), opt.Type)}]", item.Durability == 0 ? Red : White);
    }

    static void AddRequirements(LineList lines, in Calc calc)
    {
        ReadOnlySpan<(string Label, int Required, int Owned)> rows =
        [
            ("Minimum level", calc.ReqLevel, Hero.Level), ("Strength", calc.ReqStr, Hero.Str), ("Agility", calc.ReqDex, Hero.Agi),
            ("Vitality", calc.ReqVit, Hero.Vit), ("Energy", calc.ReqEne, Hero.Ene), ("Command", calc.ReqCha, Hero.Cmd),
        ];
        foreach (var (label, required, owned) in rows)
        {
            // A requirement of 0 means none and gets no line. With 120 strength required and 100
            // owned, the line turns red and ends in "(lacking 20)".
            if (required >= 1)
                lines.Add($"{label} requirement: {required}" + (owned < required ? $" (lacking {required - owned})" : ""), owned < required ? Red : White);
        }
    }

    static void AddClasses(LineList lines, int type, in Attr attr)
    {
        // Types from HELPER up get no class lines, even if their table row restricts the classes.
        if (type >= HELPER || attr.RequireClass.IsForAll)
            return;
        var classes = attr.RequireClass;
        int? hero = Hero.ServerClass;
        for (int i = 0; i < ClassStages.COUNT; i++)
        {
            if (classes[i] == 0)
                continue;
            // The class number holds the base class above its two lowest bits. For example 6 gives
            // base class 1 and stage 2, so it fits a row that asks for stage 2 but not one that
            // asks for 3. An unknown hero class fits everything.
            bool fits = hero is not { } serverClass || serverClass >> 2 == i && StageOf(serverClass) >= classes[i];
            // A table value may be as high as 15, so it is capped at 3 to stay inside the names;
            // zero was skipped above, so the index can't be negative.
            lines.Add("Can be equipped by " + ClassStage[i][Math.Min(classes[i], 3) - 1], fits ? White : Red);
        }
    }

    static void AddEffects(LineList lines, in Opt opt, in Calc calc)
    {
        // The first matching arm wins, so types 2581 to 2589 must stay ahead of the staff range to
        // be labelled as curse spells. The percentage is the computed power, not the one in the
        // table.
        string? effect = opt.Type switch
        {
            >= BOOTS and < WING when opt.Level >= 5 => "Increases moving speed",
            >= GLOVES and < BOOTS when opt.Level >= 5 => "Swimming speed increase",
            >= 2581 and <= 2589 when calc.MagicPower >= 1 => $"Curse spell: {calc.MagicPower}%",
            >= STAFF and < SHIELD when calc.MagicPower >= 1 => $"Wizardry Dmg: {calc.MagicPower}%",
            _ when IsCepter(opt.Type) && calc.MagicPower >= 1 => $"Increase pet attack as {calc.MagicPower}%",
            _ => null,
        };
        // Leaving before the gap avoids opening a section that would have no text.
        if (effect is null)
            return;
        lines.Gap();
        lines.Add(effect, Blue, bold: true);
    }
}
