/*
 * Turns hexadecimal digits into classic item records and answers with text. TryAnswer checks the
 * input first, then resets the game data, sets the asset folder and reads the records. From there
 * each item is described line by line, or all of them are tried together in every mix window. The
 * asset folder and the chosen window are static state, so two answers must not be worked out at
 * the same time.
 */
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>Tells on a command line what the game says of any items, and what they would make together.</summary>
public static class RulesCommand
{
    const int RECORD = 12, BOX = 32;

    public const string HELP = """
        item BYTES   what the game says of items: each line with its colour, * for bold, and the prices
        mix BYTES    what the mix windows would make of these items together: recipe, rate, price, ingredients

        BYTES are records of 12 bytes in hexadecimal, one behind the other; blanks may stand anywhere.
        A sword +9 with skill, luck and option, and what else makes it +10:
          item 03CF1E00000000FFFFFFFFFF
          mix  03CF1E00000000FFFFFFFFFF 0F00010000C000FFFFFFFFFF 0D00010000E000FFFFFFFFFF 0E00010000E000FFFFFFFFFF
        """;

    /// <summary>False, with one sentence, when the bytes are no items. Their tables are read from the folder of assets.</summary>
    public static bool TryAnswer(string command, string bytes, string assets, bool paints, out string answer)
    {
        string digits = bytes.Replace(" ", "");
        int count = digits.Length / (2 * RECORD);
        // An empty answer stands for accepted input. A record takes 24 digits: 48 make two items,
        // while 30 leave a rest of 6 and are refused. Only a mix is limited to 32 items.
        answer = count == 0 || digits.Length % (2 * RECORD) != 0 || !digits.All(char.IsAsciiHexDigit)
            ? $"\"{bytes}\" is no list of items: each has {RECORD} bytes, which are {2 * RECORD} hexadecimal digits."
            : command == "mix" && count > BOX ? $"A mix box holds {BOX} items, not {count}." : "";
        if (answer.Length > 0)
            return false;

        RynGameData.Reset();
        // The folder has to be set before the items are described or mixed, because their tables
        // are looked for there.
        CharacterModelFactory.ConvertedAssetsRoot = assets;
        byte[] records = Convert.FromHexString(digits);
        // Record i begins at byte 12 * i, the third at 24, and its place in the list also serves
        // as its slot.
        List<StoreItem> items = [.. Enumerable.Range(0, count).Select(i => StoreItem.ReadClassic(records, i * RECORD, (byte)i))];
        answer = command == "mix" ? Mix(items) : string.Join("\n\n", items.Select(item => Describe(item, paints)));
        return true;
    }

    static string Describe(StoreItem item, bool paints)
    {
        // Empty lines stay empty, without the colour and the mark that Show puts in front.
        var lines = ItemOptions.Build(item, storage: 1, npcShopOpen: false).Select(line => line.Text.Length == 0 ? "" : Show(line, paints));
        return string.Join("\n", [.. lines, "", string.Create(Cultures.Player, $"Bought for {ItemPrice.Buy(item):N0} zen, sold for {ItemPrice.Sell(item):N0} zen.")]);
    }

    static string Show(ItemOptions.Line line, bool paints)
    {
        var (red, green, blue) = (Byte(line.Color.R), Byte(line.Color.G), Byte(line.Color.B));
        // The colour's digits are written even when the text is painted. The closing escape keeps
        // the colour from running into the next line.
        return $"#{red:X2}{green:X2}{blue:X2} {(line.Bold ? '*' : ' ')} {(paints ? $"\e[38;2;{red};{green};{blue}m{line.Text}\e[0m" : line.Text)}";

        // Takes parts from 0 to 1 and rounds to the nearest step: 0.5 gives 127.5 + 0.5 = 128,
        // written 80. A part above 1 could need more than two digits.
        static int Byte(float part) => (int)(part * 255 + 0.5f);
    }

    /// <summary>The chaos machine tells at least how close the items come to a recipe; other windows speak only when they accept them.</summary>
    static string Mix(List<StoreItem> items)
    {
        var answers = new List<string>();
        // The first window is answered even when nothing fits, so the user gets a reply. Later
        // ones of type 0 need a recipe of the server's, the rest a finished result.
        foreach (var (type, npc, _, _) in MixRecipes.Windows)
        {
            // Evaluate works for the window set here, and Describe reads its title and NPC from
            // the same static state, so each result must be described before the next window is
            // set.
            MixRecipes.SetMixType(type, npc);
            var result = MixRecipes.Evaluate(items);
            // The chests explain the machine's recipes, but take none of them.
            if (answers.Count == 0 || (type == 0 ? result.Server is not null : result.Ready))
                answers.Add(Describe(result));
        }
        return string.Join("\n\n", answers);
    }

    static string Describe(MixRecipes.Result result)
    {
        List<string> lines = [$"{MixRecipes.MixTitle} (NPC {MixRecipes.MixNpc}): {result.DisplayName}"];
        if (result.Ready)
            lines.Add(string.Create(Cultures.Player, $"  {result.Rate + result.Plus} % for {result.Zen:N0} zen"));
        if (result.LuckJewels > 0)
            lines.Add(string.Create(Cultures.Player, $"  Jewels of luck add {result.LuckBonus} %."));
        if (result.ServerError.Length > 0)
            lines.Add($"  The server refuses: {result.ServerError}.");
        // A box that is neither filled nor empty, [-], stands for every state other than Yes and
        // No.
        lines.AddRange(result.Sources.Select(source => $"  {source.State switch { MixRecipes.SourceState.Yes => "[x]", MixRecipes.SourceState.No => "[ ]", _ => "[-]" }} {source.Text}"));
        lines.AddRange(result.Desc.Select(line => "  " + line));
        return string.Join("\n", lines);
    }
}
