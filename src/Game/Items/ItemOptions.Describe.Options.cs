/*
 * Writes the option part of an item's description into a list of lines. AddOptions gathers skill,
 * luck, additional and excellent texts into one blue block; AddSections adds ancient, harmony,
 * level 380 and socket blocks, each with its own gap and colour. The other methods turn a type
 * code, a group or a seed into text. Their cases are tested from the top and the first match wins,
 * so the order of overlapping ranges matters.
 */
using Orvane.Engine;

namespace Orvane;

// The options in the window of an item.
partial class ItemOptions
{
    static void AddOptions(LineList lines, in StoreItem item, in Opt opt, in Attr attr)
    {
        // Gathered first, so that the gap is written only when at least one line follows it.
        var texts = new List<string>();
        if (opt.Skill && attr.SkillIndex > 0)
            texts.Add($"{RynGameData.SkillName(attr.SkillIndex)} skill (Mana: {RynGameData.SkillMana(attr.SkillIndex)})");
        // Below the wings everything but 2055 and 2063 can show luck; from there on only what
        // counts as wing-like.
        if (opt.Luck && (opt.Type < WING && opt.Type is not (2055 or 2063) || IsWingLike(opt.Type)))
            texts.AddRange(["Luck (success rate of Jewel of Soul +25%)", "Luck (critical damage rate +5%)"]);
        // The meaning of the level depends on the item. For most it is multiplied: level 3 on a
        // sword gives +12. For 6659 it is a set of bits: 5 is 1 + 4 and gives the absorb and the
        // attack speed lines.
        if (opt.OptionLevel >= 1)
            texts.AddRange(AdditionalTexts(opt.Type, opt.OptionLevel, item.Raw));
        // The lines follow the order of the table, not that of the bits, and a bit the table lacks
        // shows nothing. On armour 33 is 32 + 1: first the HP line, then the one about Zen.
        foreach (var (bit, text) in opt.Exc != 0 ? ExcellentTexts(opt.Type, opt.Level) : [])
        {
            if ((opt.Exc & bit) != 0)
                texts.Add(text);
        }
        if (texts.Count == 0)
            return;
        lines.Gap();
        foreach (string text in texts)
            lines.Add(text, Blue);
    }

    static void AddSections(LineList lines, int group, in Opt opt)
    {
        if (opt.AncientSet > 0)
        {
            lines.Gap();
            lines.Add($"Ancient set item (type {opt.AncientSet})", GreenBlue, bold: true);
            // The bonus is kept in steps of five: 2 reads "+10 stat".
            if (opt.AncientBonus > 0)
                lines.Add($"Ancient bonus: +{opt.AncientBonus * 5} stat", GreenBlue);
        }
        if (opt.HarmonyType > 0)
        {
            lines.Gap();
            lines.Add($"{HarmonyName(opt.Type, opt.HarmonyType)} (refine level {opt.HarmonyLevel})", Yellow);
        }
        if (opt.Has380)
        {
            lines.Gap();
            foreach (string text in Level380Texts(group))
                lines.Add(text, Pink, bold: true);
        }
        if (!opt.Socket)
            return;
        lines.Gap();
        lines.Add("Socket options", Violet, bold: true);
        for (int i = 0; i < SocketCodes.COUNT; i++)
        {
            // -2 marks an empty socket and gets a grey line. Other negative values get none, and
            // the sockets after them keep their numbers.
            if (opt.Sockets[i] == -2)
                lines.Add($"Socket {i + 1}: No item application", Gray);
            else if (opt.Sockets[i] >= 0)
                lines.Add($"Socket {i + 1}: {SocketText(opt.Sockets[i])}", Violet);
        }
    }

    /// <summary>The additional option, which each kind of item has in its own way.</summary>
    static string[] AdditionalTexts(int type, int level, byte[]? raw) => type switch
    {
        6659 =>
        [
            .. (string[])((level & 1) != 0 ? ["Absorb 5% additional damage"] : []),
            .. (string[])((level & 2) != 0 ? ["Increase max AG +50"] : []),
            .. (string[])((level & 4) != 0 ? ["Increase attack speed +5"] : []),
        ],
        2055 or 2063 => [],
        < STAFF or 6146 => [$"Additional Dmg +{4 * level}"],
        >= 2581 and <= 2589 => [$"Additional curse spell +{4 * level}"],
        < SHIELD or 6145 => [$"Additional Wizardry Dmg +{4 * level}"],
        < HELM => [$"Additional defense rate +{5 * level}"],
        < WING => [$"Additional defense +{4 * level}"],
        6684 => [$"Increase max AG +{level}%"],
        6680 => [$"Increase max mana +{level}%"],
        6144 or 6185 => [$"Automatic HP recovery {level}%"],
        _ when IsWingLike(type) => [WingOptionText(type, raw, level)],
        >= 6664 and < POTION => [$"Automatic HP recovery {level}%"],
        _ => [],
    };

    /// <summary>
    /// The same option level means different things on different wings. Two bits of the item's raw
    /// data choose the kind, and the type decides the rest.
    /// </summary>
    public static string WingOptionText(int type, byte[]? raw, int option)
    {
        // Bits 4 and 5 of the fourth byte: 0x60 gives 2. Without raw data, or with less than four
        // bytes, the kind is 0.
        int kind = raw is { Length: >= 4 } ? raw[3] >> 4 & 3 : 0;
        // Kind 1 is recovery on every type, kind 0 only on 6148 and 6149.
        if (kind == 1 || kind == 0 && type is 6148 or 6149)
            return $"Automatic HP recovery {option}%";
        // Kind 2 depends on the type; kind 3, and kind 0 on the remaining types, read "Dmg". Type
        // 6148 of kind 2 with option 3 gives "Additional Wizardry Dmg +12".
        string what = kind != 2 ? "Dmg" : type switch
        {
            6148 or 6150 or 6185 or 6186 => "Wizardry Dmg",
            6183 => "curse spell",
            6193 or 6686 => "Dmg",
            _ => "defense",
        };
        return $"Additional {what} +{4 * option}";
    }

    /// <summary>
    /// The meaning of each bit for this kind of item; the same bit stands for other things on
    /// armour, weapons and wings. Types of no kind get an empty list, so their bits show nothing.
    /// </summary>
    static (int Bit, string Text)[] ExcellentTexts(int type, int level)
    {
        // Used only for second wings and capes: level 13 gives 115.
        int life = 5 * level + 50;
        if (type is (>= SHIELD and < WING) or 6664 or 6665 or (>= 6677 and <= 6680))
        {
            return
            [
                (32, "Increase Max HP +4%"), (16, "Increase Max Mana +4%"), (8, "Damage Decrease +4%"), (4, "Reflect Damage +5%"),
                (2, "Defense success rate +10%"), (1, "Increases acquisition rate of Zen after hunting monsters +30%"),
            ];
        }
        // Shields and armour have returned above, so this takes the weapons and some single codes
        // from the group of wings and jewellery.
        if (type is < SHIELD or 6668 or 6669 or (>= 6681 and <= 6684))
        {
            string damage = type is (>= STAFF and < SHIELD) or 6668 or 6681 or 6683 ? "Wizardry Dmg" : "Damage";
            return
            [
                (32, "Excellent Damage rate +10%"), (16, $"Increase {damage} +level/20"), (8, $"Increase {damage} +2%"),
                (4, "Increase Attacking(Wizardry)speed +7"), (2, "Increases acquisition rate of Life after hunting monsters +life/8"),
                (1, "Increases acquisition rate of Mana after hunting monsters +Mana/8"),
            ];
        }
        if (IsWing3(type))
        {
            return
            [
                (1, "Ignore opponent's defensive power by 5%"), (2, "Return's the enemy's attack power in 5%"),
                (4, "Complete recovery of life in 5% rate"), (8, "Complete recovery of Mana in 5% rate"),
            ];
        }
        if (!IsWing2(type) && !IsCape(type))
            return [];
        (int, string)[] common = [(1, $"Increase max HP +{life}"), (2, $"Increase max mana +{life}"), (4, "Ignore opponent's defensive power by 3%")];
        if (IsWing2(type))
            return [.. common, (8, "Increase max AG +50"), (16, "Increase attack speed +5")];
        // Of the capes only 6686 has a fourth option: at level 13 it reads "Increase Command +75".
        return type == 6686 ? [.. common, (8, $"Increase Command +{5 * level + 10}")] : common;
    }

    public static string HarmonyName(int type, int option)
    {
        // The same number means different things by group: 2 is less required strength in group 5,
        // but more maximum attack power in groups 0 to 4. Each list begins with an empty name
        // because the options count from 1, so new names belong at the end.
        string[] names = new ItemCode(type).Group switch
        {
            5 =>
            [
                "", "Magic power increase", "Required strength decrease", "Required agility decrease", "Skill damage increase",
                "Critical damage increase", "SD reduction rate increase", "Attack success rate increase (PvP)", "SD ignore rate increase",
            ],
            <= 4 =>
            [
                "", "Minimum attack power increase", "Maximum attack power increase", "Required strength decrease", "Required agility decrease",
                "Attack power increase (min/max)", "Critical damage increase", "Skill damage increase", "Attack success rate increase (PvP)",
                "SD reduction rate increase", "SD ignore rate increase",
            ],
            _ =>
            [
                "", "Defense increase", "Max AG increase", "Max HP increase", "HP auto recovery increase", "Mana auto recovery increase",
                "Defense success rate increase (PvP)", "Damage reduction increase", "SD rate increase",
            ],
        };
        // A number outside the list is shown as it is, rather than failing.
        return option >= 0 && option < names.Length ? names[option] : $"Harmony option {option}";
    }

    /// <summary>
    /// Takes the item's group, not its type code. Groups without a case, such as the shields' 6,
    /// get the general line.
    /// </summary>
    static string[] Level380Texts(int group)
    {
        const string DEFENSE = "Defense success rate increase +10";
        return group switch
        {
            <= 5 => ["Additional Damage +200", "Attack success rate increase +10"],
            7 => ["SD recovery rate increase +20", DEFENSE],
            8 => ["SD auto recovery", DEFENSE],
            9 => ["Defensive skill +200", DEFENSE],
            10 => ["Max. HP increase +200", DEFENSE],
            11 => ["Max. SD increase +700", DEFENSE],
            _ => ["Level 380 option: PvP attack/defense success rate up"],
        };
    }

    /// <summary>What a seed sphere does, by its code.</summary>
    public static string SocketText(int seed)
    {
        // A seed is the sphere level times 50 plus the option: 112 is option 12 at level 2, which
        // is Water. The options from 31 to 49 are all Earth. AddSections passes no negative seeds.
        int option = seed % 50;
        string element = option switch { < 10 => "Fire", < 16 => "Water", < 21 => "Ice", < 26 => "Wind", < 31 => "Lightning", _ => "Earth" };
        return $"{element} seed option {option} (sphere level {seed / 50})";
    }
}
