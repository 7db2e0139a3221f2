/*
 * Shows the class quest that Quests holds in DialogQuest and DialogState, with the kill counts, in
 * a classic or a flat look. Quests.OnLegacyDialog stores both values and then gives this window to
 * Dealings, which decides whether it is open and is asked to close it. On repaint Draw fetches the
 * text from Describe, which keeps the last one; a press on the main button goes to
 * Quests.AcceptClassQuest.
 */
using System.Text;
using Orvane.Engine;

namespace Orvane;

/// <summary>A class quest that an NPC explains: its state, what was killed for it, and one button.</summary>
sealed class QuestDialog() : FixedWindow("qdialog")
{
    string text = "";

    public override bool IsOpen => Dealings.IsShownIn(this);

    public override void Close() => Dealings.CloseNpc();

    protected override bool IsSurprising => true;

    protected override WindowPlace UsualPlace(float zoom) => Classic.IsOn
        ? WindowPlace.Centred(190, 230, QuestWindow.FittingScale) with { Y = 0.12f * Screen.Height }
        : WindowPlace.Centred(240, 110, Ui.Scale) with { Y = 0.25f * Screen.Height };

    protected override void Draw()
    {
        // Other GUI events reuse the text of the last repaint.
        if (Gui.Event.IsRepaint)
            text = Describe();
        // State 1 is "en curso" in Quests.ClassStates, so the button then hands the quest in. Both
        // captions lead to the same request.
        string name = Quests.ClassQuestName(Quests.DialogQuest), action = Quests.DialogState == 1 ? "Entregar / completar" : "Aceptar quest";
        bool isAccepted;
        if (Classic.IsOn)
        {
            Classic.Stone(Area, withTitlePlate: true);
            Classic.Title(new(0, 10, 190, 16), name, MathF.Max(8.5f, Ui.Pixels(11)));
            Classic.Line(new(0, 60, 188, 21), quest: true);
            float size = MathF.Max(7, Ui.Pixels(9));
            Classic.Label(new(22, 84, 146, 70), text, Classic.Style(size, Color.White, TextAlign.MiddleCentre));
            isAccepted = Classic.Button(new(41, 150, 108, 29), Classic.Sprite.Empty, action, size, expand: true);
            if (Classic.Close(new(13, 193, 36, 29)))
                Close();
        }
        else
        {
            Flat.Box(Area, Flat.Panel, Flat.Gold, 1);
            Flat.Text(new(0, 4, 240, 16), name, 10, Flat.GoldT, TextAlign.MiddleCentre, bold: true);
            Flat.Text(new(8, 24, 224, 40), text, 8, Flat.White, TextAlign.MiddleCentre, wrap: true);
            isAccepted = Flat.Button(new(14, 80, 120, 22), action, 8);
            if (Flat.Button(new(146, 80, 80, 22), "Cerrar", 8))
                Close();
        }
        if (isAccepted)
            Quests.AcceptClassQuest();
    }

    string lastText = "";
    (int Quest, int State, long Kills) described = (-1, -1, -1);

    /// <summary>Made anew when the quest, its state or the kills change.</summary>
    string Describe()
    {
        // Counts are widened to long before they are added, so their sum can't overflow an int.
        // The -1 in described matches no quest or state read from a byte, so the first call builds
        // the text.
        var now = (Quests.DialogQuest, Quests.DialogState, Quests.Kills.Sum(static pair => (long)pair.Count));
        if (now == described)
            return lastText;
        described = now;
        // The mask keeps the index within the four states: 6 & 3 gives 2, "completada".
        var builder = new StringBuilder($"Estado: {Quests.ClassStates[Quests.DialogState & 3]}.");
        // In the flat look later kills follow on the same line, because its text area is just 40
        // high.
        for (int i = 0; i < Quests.Kills.Count; i++)
            builder.Append(i == 0 || Classic.IsOn ? "\n" : "  ").Append($"{Quests.MonsterName(Quests.Kills[i].Monster)}: {Quests.Kills[i].Count}");
        return lastText = builder.ToString();
    }
}
