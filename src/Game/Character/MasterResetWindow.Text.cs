/*
 * Turns a master reset offer into the window's lines of text, in English or Spanish. Write empties
 * the shared list and fills it from top to bottom through Say, which picks the language and stores
 * colour, weight, alignment and gap. The window later measures and draws that list, so each call
 * here also adds to its height.
 */
using Orvane.Engine;

namespace Orvane;

partial class MasterResetWindow
{
    static readonly Color grey = new(0.67f, 0.67f, 0.67f), plain = new(0.9f, 0.9f, 0.9f), gold = new(1, 0.78f, 0.24f), red = new(1, 0.35f, 0.35f), green = new(0.43f, 0.9f, 0.43f);

    /// <summary>What it asks for and brings, and last the price or what is missing.</summary>
    void Write(in MasterResets.Offer offer, bool inEnglish)
    {
        // Counts back to the points at one master reset. With 500 points, 3 master resets and an
        // increment of 50 it is 350, so the list runs 350, 400, 450, and the offer's 500 belongs
        // to the fourth.
        int first = offer.PointsPerReset - offer.MasterResets * offer.PointsIncrement;
        lines.Clear();
        Say($"Once you reach {offer.NeededResets} resets", $"Al llegar a {offer.NeededResets} resets", plain, isCentred: true);
        Say("you can do a Master Reset:", "puedes hacer un Master Reset:", plain, isCentred: true);
        // The two languages break their sentences at different places, so these lines only make
        // sense when changed as a group.
        Say("you go back to 1 reset and", "vuelves a 1 reset y nivel 1", plain, isCentred: true);
        Say("level 1, keeping your class,", "y conservas tu clase, tu", plain, isCentred: true);
        Say("master level and skill tree.", "master level y tu árbol.", plain, isCentred: true);

        Say("Rewards", "Premios", gold, isBold: true, isCentred: true, gap: 8);
        Say($"• +{offer.PointsIncrement} points per reset", $"• +{offer.PointsIncrement} puntos por reset", Color.White, gap: 2);
        Say("   for each Master Reset", "   por cada Master Reset", Color.White);
        Say($"   (1 MR: {first}, 2 MR: {first + offer.PointsIncrement}...)", null, grey);
        Say($"   reset 1 after a MR: {offer.FirstResetPoints}", $"   reset 1 tras el MR: {offer.FirstResetPoints}", grey);
        Say("• Special reward", "• Recompensa especial", Color.White, gap: 2);
        Say("   (ask the admin for it)", "   (pídela al admin)", grey);
        Say($"• Unlocks +{offer.MaxMasterLevel}", $"• Desbloquea +{offer.MaxMasterLevel}", Color.White, gap: 2);
        Say("   master levels", null, Color.White);

        Say($"Your resets: {offer.Resets} / {offer.NeededResets}", $"Tus resets: {offer.Resets} / {offer.NeededResets}",
            offer.Resets < offer.NeededResets ? red : green, isBold: true, isCentred: true, gap: 8);
        // The refusal takes the place of the price. An offer that can be accepted and costs 0 gets
        // neither line.
        string zen = offer.Zen.ToString("N0", Cultures.Player);
        if (!offer.CanAccept)
            SayRefusal(offer, zen);
        else if (offer.Zen != 0)
            Say($"Cost: {zen} Zen", $"Costo: {zen} Zen", gold, isCentred: true);

        // A null Spanish text means that the English one serves both languages.
        void Say(string english, string? spanish, Color color, bool isBold = false, bool isCentred = false, float gap = 0) =>
            lines.Add(new(inEnglish ? english : spanish ?? english, color, isBold, isCentred, gap));

        // The offer is handed over again because a local function can't capture an in parameter.
        void SayRefusal(in MasterResets.Offer offer, string zen)
        {
            var (english, spanish) = offer.Reason switch
            {
                1 => ($"You need {offer.NeededResets} resets.", $"Necesitas {offer.NeededResets} resets."),
                2 => ($"You need level {offer.NeededLevel}.", $"Necesitas nivel {offer.NeededLevel}."),
                3 => ($"You need {zen} Zen.", $"Necesitas {zen} Zen."),
                6 => ("Master Reset limit reached.", "Máximo de Master Resets."),
                7 => ("Close the other windows.", "Cierra las otras ventanas."),
                _ => ("Not available now.", "No disponible ahora."),
            };
            Say(english, spanish, red, isCentred: true);
        }
    }
}
