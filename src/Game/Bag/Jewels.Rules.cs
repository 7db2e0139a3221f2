/*
 * Decides on the client whether a jewel may be tried on an item and words the warning that comes
 * before it is spent. TryApply asks JewelBlockReason first and shows what it returns; only when
 * that is empty does it ask JewelConfirmText, where null means that the jewel is sent without a
 * question. Limits and percentages are read from the "jewels" section at each use, with the
 * numbers here as defaults.
 */
namespace Orvane;

// Which jewel improves what, and what the player risks. The server decides; its rates come with the remote configuration.
partial class Jewels
{
    // Jewels of group 14 that are applied to other items.
    public const int Bless = 13, Soul = 14, Life = 16, Harmony = 42, LowerRefine = 43, HigherRefine = 44;

    const string CLOSE_FIRST = "Cierra el baúl, la Chaos Machine o el comercio para usar joyas.";
    const string TAKE_OFF_FIRST = "Quítate el ítem para mejorarlo: las joyas se aplican a ítems de la bolsa, no a lo equipado.";

    static int SoulRate => JewelNumber("soulRate", 50);
    static int SoulLuckBonus => JewelNumber("soulLuck", 25);
    static int SoulResetFrom => JewelNumber("soulResetFrom", 7);
    static int BlessMax => JewelNumber("blessMax", 6);
    static int SoulMax => JewelNumber("soulMax", 9);
    static int LifeRate => JewelNumber("lifeRate", 65);
    static int LifeLuckBonus => JewelNumber("lifeLuck", 15);

    /// <summary>
    /// Besides blocking jewels, this keeps a picked jewel alive in Step while the bag is closed.
    /// </summary>
    static bool IsJewelWindowInTheWay => Dealings.NpcWindow is Dealings.VAULT or Dealings.CHAOS_MACHINE or >= Dealings.WinTrade;

    public static bool IsApplicable(in StoreItem item) =>
        item.Group == 14 && item.Number is Bless or Soul or Life or Harmony or LowerRefine or HigherRefine;

    public static string JewelShortName(int number) => number switch
    {
        Bless => "Jewel of Bless",
        Soul => "Jewel of Soul",
        Life => "Jewel of Life",
        Harmony => "Jewel of Harmony",
        LowerRefine => "Lower Refine Stone",
        HigherRefine => "Higher Refine Stone",
        _ => "joya",
    };

    /// <summary>Why the jewel does nothing for an item of the bag; empty when it may.</summary>
    public static string JewelBlockReason(in StoreItem jewel, in StoreItem target)
    {
        // The checks run from the general to the particular and the first that applies gives the
        // message. Slots below the first one of the bag hold worn items.
        if (target.Slot < BagItems.FirstBagSlot)
            return TAKE_OFF_FIRST;
        if (IsJewelWindowInTheWay)
            return CLOSE_FIRST;
        // Has to come before IsLevelable, which is false for a Fenrir and would refuse the repair.
        // Other jewels go on and are refused there.
        if (jewel.Number == Bless && IsFenrir(target))
            return target.Durability >= 255 ? "Ese Horn of Fenrir no necesita reparación." : "";
        // IsLevelable would refuse these groups too; this only gives them a more helpful text.
        if (target.Group is 14 or 15)
            return "Las joyas se aplican a armas, armaduras, escudos y alas.";
        if (!IsLevelable(target))
            return $"{JewelShortName(jewel.Number)} no se puede usar en {target.Name}.";
        if (IsLuckyItem(target))
            return "Los ítems Lucky no aceptan esta joya.";
        // The limits are the highest level that can be reached: with BlessMax 6 an item at +5 is
        // accepted and one at +6 is refused.
        return jewel.Number switch
        {
            Bless when target.Level >= BlessMax => $"Jewel of Bless sube hasta +{BlessMax}. Para seguir usa Jewel of Soul (hasta +{SoulMax}).",
            Soul when target.Level >= SoulMax => $"Jewel of Soul sube hasta +{SoulMax}. Desde +{SoulMax} se sigue en la Chaos Machine.",
            Life when target.OptionLevel >= 7 => "Ese ítem ya tiene la opción al máximo.",
            Harmony => HarmonyBlockReason(target),
            LowerRefine or HigherRefine => RefineBlockReason(target),
            _ => "",
        };
    }

    /// <summary>What the player is told before the jewel is spent; null when nothing can go wrong.</summary>
    public static string? JewelConfirmText(in StoreItem jewel, in StoreItem target)
    {
        string label = target.Name + (target.Level >= 1 ? $" +{target.Level}" : ""), name = JewelShortName(jewel.Number);
        const string spent = "La joya se gasta en los dos casos.";
        // The texts are split at each line break when drawn: the first line becomes the title, and
        // those that begin with "Éxito" or "Si falla" get their own colour.
        switch (jewel.Number)
        {
            case Bless:
                return IsFenrir(target) ? $"¿Reparar {label} con Jewel of Bless?" : null;
            case Soul:
                // By default 50 + 25 = 75; the cap keeps configured numbers from promising more
                // than 100 %.
                int withLuck = Math.Min(SoulRate + SoulLuckBonus, 100);
                string luck = target.Luck ? " (incluye Luck)" : $" ({withLuck} % si el ítem tiene Luck)";
                // With the default of 7, a failure takes +6 to +5 but +7 to +0. An item at +0
                // stays there instead of showing -1.
                string loss = target.Level >= SoulResetFrom ? "VUELVE A +0" : $"baja a +{Math.Max(target.Level - 1, 0)}";
                return $"{name} en {label}\nÉxito: {(target.Luck ? withLuck : Math.Min(SoulRate, 100))} %{luck}\nSi sale bien: queda +{target.Level + 1}\nSi falla: {loss}\n{spent}";
            case Life:
                int rate = Math.Min(LifeRate + (target.Luck ? LifeLuckBonus : 0), 100);
                // Only an item that has an option can lose it, so the warning depends on the
                // target.
                string outcome = target.OptionLevel > 0
                    ? "Si sale bien: la opción sube un nivel\nSi falla: SE PIERDE la opción del ítem"
                    : "Si sale bien: el ítem gana una opción\nSi falla: queda igual";
                return $"{name} en {label}\nÉxito: {rate} %{(target.Luck ? " (incluye Luck)" : "")}\n{outcome}\n{spent}";
            case Harmony:
                return $"{name} en {label}\nÉxito: {JewelNumber("harmonyRate", 60)} %\nSi sale bien: gana una opción de Harmony al azar\nSi falla: queda igual\n{spent}";
            default:
                // IsApplicable has let only the known jewels through, so what is not the lower
                // stone here is the higher one.
                int refine = jewel.Number == LowerRefine ? JewelNumber("lowerRefineRate", 20) : JewelNumber("higherRefineRate", 80);
                return $"{name} en {label}\nÉxito: {refine} %\nSi sale bien: la opción de Harmony sube un nivel\nSi falla: la opción vuelve a su nivel base\nLa piedra se gasta en los dos casos.";
        }
    }

    static bool IsFenrir(in StoreItem item) => (item.Group, item.Number) == (13, 37);
    static bool IsLuckyItem(in StoreItem item) => item.Group is >= 7 and <= 11 && item.Number is >= 62 and <= 72;

    /// <summary>
    /// The first match counts, so the two exceptions in group 4 must precede the rule for groups up
    /// to 11: (4, 7) is false, (4, 8) true. In group 12 only the listed numbers pass: 6 does, 7
    /// doesn't.
    /// </summary>
    static bool IsLevelable(in StoreItem item) => (item.Group, item.Number) switch
    {
        (4, 7 or 15) => false,
        (<= 11, _) => true,
        (12, <= 6 or (>= 36 and <= 43) or 49 or 50 or (>= 130 and <= 135)) => true,
        (13, 30) => true,
        _ => false,
    };

    static string HarmonyBlockReason(in StoreItem target)
    {
        var options = ItemOptions.Read(target);
        if (options.Socket)
            return "Los ítems con socket no aceptan Jewel of Harmony.";
        if (options.AncientSet > 0)
            return "Los ítems ancient no aceptan Jewel of Harmony.";
        if (options.HarmonyType > 0)
            return "Ese ítem ya tiene una opción de Harmony (para subirla usa Refine Stones).";
        // Needed although IsLevelable has passed, because that also lets through some items of
        // groups 12 and 13.
        return target.Group >= 12 ? "Jewel of Harmony solo sirve en armas, bastones, escudos y armaduras." : "";
    }

    static string RefineBlockReason(in StoreItem target)
    {
        var options = ItemOptions.Read(target);
        if (options.Socket)
            return "Los ítems con socket no aceptan Refine Stones.";
        // The opposite of the rule for Harmony: a stone raises an existing option, so there must
        // be one.
        return options.HarmonyType > 0 ? "" : "Primero ponle una opción con Jewel of Harmony.";
    }

    /// <summary>
    /// Fractions are rounded, not cut off: 64.6 becomes 65. A half goes to the even neighbour, so
    /// 62.5 becomes 62.
    /// </summary>
    static int JewelNumber(string key, int otherwise) => (int)MathF.Round(Section.Of("jewels").Amount(key, otherwise));
}
