/*
 * Evaluates the box and lays the result out as lines that DrawMix can paint without working
 * anything out. UnderstandBox compares the inputs with those of the last time and, on a
 * difference, evaluates the recipe and writes the lines anew: sockets, result, ingredients, then
 * the recipe's remarks. All of them share mixEnd, which each added line moves down, so the order
 * of the calls is the order on the screen.
 */
using Orvane.Engine;

namespace Orvane;

// What the mix box will make, in words. They are written only when something changes on which they depend.
partial class DealWindow
{
    /// <summary>
    /// MIX_BOTTOM limits where a wrapped text may begin, not where it ends.
    /// </summary>
    const float MIX_X = 14, MIX_WIDTH = 162, MIX_TOP = 126, MIX_BOTTOM = 325;

    static readonly Color
        MixYellow = new(1, 1, 0.19f), MixRed = new(1, 0.2f, 0.08f), MixBlue = new(0.82f, 0.9f, 1), MixGray = new(0.86f, 0.86f, 0.86f);

    readonly record struct MixLine(Rect Area, string Text, Color Color, bool IsBold);

    readonly List<MixLine> mixLines = [];
    List<int> sockets = [];
    MixRecipes.Result mix = new();
    float mixEnd;

    /// <summary>All on which the answer depends, as it was.</summary>
    (int Items, int Type, int Bonus, bool IsVip, int Level) mixOf;

    void UnderstandBox()
    {
        // Whatever else Evaluate or the texts come to depend on must join this tuple, or the old
        // lines stay on the screen.
        var now = (Dealings.StoreChanges, MixRecipes.MixType, MixRecipes.CrywolfBenefit, ServerListClient.IsVipServer, Hero.Level);
        if (mixOf == now)
            return;
        // Kept before the evaluation, so a recipe that throws is tried and logged once per change
        // and not at each drawing.
        mixOf = now;
        // The open question was about the former content; a yes to it must not mix the new one.
        asksToMix = false;
        try
        {
            mix = MixRecipes.Evaluate(Dealings.StoreItems);
        }
        catch (Exception error) when (error is ArithmeticException or ArgumentException or InvalidOperationException or IndexOutOfRangeException)
        {
            // Recipes come from files: a wrong one must not close the box over its items.
            Log.Warning("[Chaos] Error evaluando la receta: " + error.Message);
            // A blank result replaces the former one, which would otherwise still be shown and
            // could be requested for other items.
            mix = new();
        }
        mixLines.Clear();
        mixEnd = MIX_TOP;
        DescribeSockets();
        if (mix.Empty)
            mixEnd += 4;
        else
            DescribeMix();
        DescribeSources();
        mixEnd += 4;
        foreach (string text in mix.Desc)
            AddWrapped(text, MixRed, MIX_BOTTOM);
    }

    void DescribeSockets()
    {
        const int mount = 12;
        bool isMount = MixRecipes.MixType == mount;
        sockets = MixRecipes.IsSocketSlotMix ? MixRecipes.SocketChoices(Dealings.StoreItems, isMount) : [];
        // A choice survives as long as it is still offered. Otherwise a single candidate is taken
        // by itself: [2] gives 2, while [0, 2] gives -1 and the player has to choose.
        if (!sockets.Contains(socket))
            socket = sockets.Count == 1 ? sockets[0] : -1;
        if (!MixRecipes.IsSocketSlotMix)
            return;
        // This line runs from 126 to 138, where DrawSockets puts its buttons of height 16. The 18
        // added below keep the next line clear of them, so the sockets must be described first.
        AddLine(sockets.Count > 0 ? "Ranura:" : isMount ? "Pon un ítem con sockets libres." : "Pon un ítem con sockets con esferas.", MixBlue, 12);
        // Their buttons.
        mixEnd += sockets.Count > 0 ? 18 : 0;
    }

    void DescribeMix()
    {
        AddLine(mix.Ready ? mix.DisplayName : mix.NameLine1, mix.Ready ? MixYellow : MixRed, 22, bold: true);
        // The server's extra is shown from 1% on, the jewels' bonus only when the mix is ready:
        // rate 60 with a plus of 5 reads "60% (+5%)".
        string rate = $"Combining Success rate: {mix.Rate}%" + (mix.Plus >= 1 ? $" (+{mix.Plus}%)" : "")
            + (mix.LuckJewels >= 1 && mix.Ready ? string.Create(Cultures.Player, $" + {mix.LuckBonus:0.0}% (Jewel of Luck)") : "");
        AddLine(rate, mix.Plus >= 1 ? MixYellow : MixBlue, 12);
        AddLine(string.Create(Cultures.Player, $"{(mix.Recipe is { ZenType: 'C' } ? "Required zen for potion: " : "Required Zen: ")}{mix.Zen:N0}"), MixBlue, 12);
        if (ServerNote() is { Length: > 0 } note)
            AddLine(note, mix.RateFromServer ? MixGray : MixRed, 22);
    }

    /// <summary>What the server adds to the chance, or why it will refuse.</summary>
    string ServerNote()
    {
        // Without a rate from the server there is a refusal to explain, unless no recipe was found
        // at all; then the empty text leaves the line out.
        if (!mix.RateFromServer)
            return mix.Recipe is null ? "" : "El servidor la rechaza" + (mix.ServerError.Length == 0 ? "." : $": {mix.ServerError}.");
        string note = (mix.VipApplied ? "VIP +8% incluido. " : "") + (mix.CharmApplied ? "Lucky Charm +3% incluido. " : "") + (mix.Plus >= 1 ? $"Crywolf +{mix.Plus}%. " : "");
        // The server's rule is named only when its number differs from the recipe found here, or
        // when none was found here.
        if (mix.Server is { } rule && mix.Recipe?.Id != rule.Num)
            note += $"Servidor: {rule.Name}.";
        return note.Trim();
    }

    /// <summary>Which ingredients are there, of the recipe that comes closest.</summary>
    void DescribeSources()
    {
        // Without a similar recipe, an empty box asks for items and a filled one is called
        // improper.
        if (mix.Similar is { } similar)
        {
            if (!mix.Ready && !mix.Empty)
                AddLine("Assembly prediction: " + (similar.MixOpt == 'C' ? "Add 380 item option" : similar.Name), MixGray, 22);
            foreach (var source in mix.Sources)
            {
                var color = source.State switch { MixRecipes.SourceState.Yes => MixYellow, MixRecipes.SourceState.Partially => MixBlue, _ => MixRed };
                // Ingredients may begin down to 315, the remarks that follow them down to 325.
                AddWrapped(source.Text, color, MIX_BOTTOM - 10);
            }
        }
        else if (mix.Empty)
        {
            AddLine("Please upload the assembly items.", MixRed, 12);
        }
        else
        {
            AddLine("Assembly prediction:", MixRed, 12);
            AddLine("Improper items for combination", MixRed, 12);
        }
    }

    void AddLine(string text, Color color, float height, bool bold = false)
    {
        mixLines.Add(new(new(MIX_X, mixEnd, MIX_WIDTH, height), text, color, bold));
        mixEnd += height;
    }

    /// <summary>Left out when it would begin below the limit.</summary>
    void AddWrapped(string text, Color color, float limit)
    {
        // A text left out doesn't move mixEnd, so later ones with the same limit are left out too.
        if (mixEnd <= limit)
            AddLine(text, color, MixText(color).HeightOf(text, MIX_WIDTH));
    }
}
