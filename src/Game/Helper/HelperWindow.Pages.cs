/*
 * Draws the pages for loot, for answers to other players and for the offline hunt. The first two
 * store the result of each check in the settings record at once, so the next control in the same
 * event already sees it. Names of extra items are written in a text field, kept in extraItem, and
 * moved to the record's list by the add button. The offline page changes no record: it shows
 * advice and a cached text about potions, and passes taps on to RynHelper and RynBackground.
 */
using Orvane.Engine;

namespace Orvane;

// What is picked up, whom the hero answers, and the hunt on the server.
partial class HelperWindow
{
    /// <summary>
    /// The list may hold more names than it shows. Five rows of 13 from 240 end at 305, inside the
    /// panel that ends at 310; a sixth would cross its edge.
    /// </summary>
    const int MOST_EXTRA_ITEMS = 12, LISTED_EXTRA_ITEMS = 5;

    /// <summary>
    /// An index into the list of extra items, or -1 when none is chosen.
    /// </summary>
    int chosenItem = -1;

    // Made again when one of the settings on which it depends has changed.
    string potionText = "";
    (bool, bool, int, int, bool) potionTextOf;

    void DrawLoot(HelperSettings record)
    {
        Panel(12, 73, 68, 50);
        Panel(75, 73, 102, 50);
        Panel(12, 120, 165, 30);
        Panel(12, 147, 165, 195);
        Panel(16, 235, 158, 75);

        record.ObtainRange = Range(record.ObtainRange);
        record.RepairItem = Check(82, 77, L("Reparar items", "Repair Item"), record.RepairItem);
        record.PickAll = Check(20, 125, L("Recoger todo lo cercano", "Pick all near items"), record.PickAll);
        record.PickSelected = Check(20, 152, L("Recoger items elegidos", "Pick selected items"), record.PickSelected);
        record.PickJewel = Check(22, 170, L("Joya/Gema", "Jewel/Gem"), record.PickJewel, 60);
        record.PickAncient = Check(85, 170, "Set", record.PickAncient, 60);
        record.PickZen = Check(22, 185, "Zen", record.PickZen, 60);
        record.PickExcellent = Check(85, 185, L("Item Excelente", "Excellent Item"), record.PickExcellent, 80);
        record.PickExtra = Check(22, 200, L("Agregar item extra", "Add extra item"), record.PickExtra, 100);
        DrawExtraItems(record.ExtraItems);
        DrawExtension();
    }

    void DrawExtraItems(List<string> names)
    {
        TextEntry(34, 216, 94, Entry.ExtraItem, extraItem);
        // Button stands first in the condition because it also draws; behind the other tests it
        // would vanish while the name is empty. On a desktop the press on it lies outside the
        // field, so RunEntry has already copied the draft into extraItem before the tap is judged
        // here.
        if (Button(new(132, 208, 38, 24), L("Anadir", "Add")) && extraItem.Length > 0 && names.Count < MOST_EXTRA_ITEMS)
        {
            names.Add(extraItem);
            extraItem = "";
        }
        // Only the first rows can be chosen. With seven names, indices 0 to 4 are shown, and
        // deleting one of them brings the sixth name into the last row.
        for (int i = 0; i < Math.Min(names.Count, LISTED_EXTRA_ITEMS); i++)
        {
            var row = new Rect(20, 240 + 13 * i, 150, 13);
            if (chosenItem == i)
                Gui.Fill(row, new(0.6f, 0.6f, 0.6f, 0.7f));
            Write(24, 241 + 13 * i, 142, names[i]);
            if (IsTapped(row))
                chosenItem = i;
        }
        // The upper bound is checked as well, because the index outlives the event and the list
        // can be shorter by then.
        if (!Button(new(132, 309, 38, 24), L("Borrar", "Delete")) || chosenItem < 0 || chosenItem >= names.Count)
            return;
        names.RemoveAt(chosenItem);
        // Without this the index would point at the name that moved up, and a second tap would
        // delete that one too.
        chosenItem = -1;
    }

    /// <summary>The same two lines at all times.</summary>
    static void DrawExtension()
    {
        Panel(12, 340, 165, 46);
        Write(20, 347, 150, L("Funcion extra en uso", "Extension function in use"));
        Write(new(20, 364, 150, 13), L("Sin funcion extra en uso", "No extension function being used"), orange);
    }

    void DrawOther(HelperSettings record)
    {
        Panel(12, 73, 165, 77);
        Panel(12, 147, 165, 195);
        record.AutoAcceptFriend = Check(20, 80, L("Auto aceptar - Amigo", "Auto accept - Friend"), record.AutoAcceptFriend);
        record.AutoAcceptGuild = Check(20, 97, L("Auto aceptar - Guild", "Auto accept - Guild member"), record.AutoAcceptGuild);

        // One excludes the other.
        bool accepts = Check(20, 114, L("Auto aceptar - Grupo", "Auto accept - Party"), record.AutoAcceptParty);
        // The record still holds the old value here, so this is true only in the event that turns
        // accepting on. Stored before the test, the new value would hide the change. With
        // rejecting on, a tap here turns it off, and the check below is already drawn empty.
        if (accepts && !record.AutoAcceptParty)
            record.AutoRejectParty = false;
        record.AutoAcceptParty = accepts;
        bool rejects = Check(20, 131, L("Auto rechazar - Grupo", "Auto reject - Party"), record.AutoRejectParty);
        // The same the other way round: it clears accepting, which was stored just above and is
        // drawn empty from the next event on.
        if (rejects && !record.AutoRejectParty)
            record.AutoAcceptParty = false;
        record.AutoRejectParty = rejects;

        record.UseSelfDefense = Check(20, 153, L("Contraataque PVP", "PVP Counterattack"), record.UseSelfDefense);
        DrawExtension();
    }

    void DrawOffline()
    {
        Panel(12, 73, 165, 235);
        Gui.Label(new(12, 82, 165, 14), L("NIVELEO OFFLINE", "OFFLINE LEVELING"), Text(9, orange, TextAlign.TopCentre, bold: true));
        // The text wraps and is clipped to this area, so longer advice is cut off instead of
        // running into the potion line at 289.
        Gui.Label(new(20, 98, 149, 188), L(SPANISH_ADVICE, ENGLISH_ADVICE), Text(8.5f, Color.White, wrap: true) with { Clip = true });
        Write(new(20, 289, 149, 13), PotionText, new(0.4f, 1, 0.4f));
        DrawHandOver(new(22, 318, 146, 32));

        // While the answer is awaited, the message takes the place of the two plates below, which
        // can then be neither seen nor tapped.
        if (RynHelper.IsOfflevelAwaited)
        {
            Write(new(12, 356, 165, 14), L("Esperando al servidor...", "Waiting for server..."), sky, TextAlign.MiddleCentre, bold: true);
            return;
        }
        bool isAutomatic = RynBackground.AutoOffEnabled;
        var automatic = new Rect(12, 354, 122, 20);
        // A plate with IsTapped instead of PlateButton, since this one lies on a page that scrolls
        // and a press may be the start of a drag.
        DrawPlate(automatic, isAutomatic ? L("Auto al bloquear: SI", "Auto on lock: ON") : L("Auto al bloquear: NO", "Auto on lock: OFF"),
            isAutomatic ? new(0.4f, 1, 0.4f) : faint, plate);
        if (IsTapped(automatic))
            RynBackground.AutoOffEnabled = !isAutomatic;
        var help = new Rect(138, 354, 38, 20);
        DrawPlate(help, L("Ayuda", "Help"), Color.White, plate);
        if (IsTapped(help))
            RynBackground.OpenHelp();
    }

    void DrawHandOver(Rect area)
    {
        if (RynHelper.Running)
            DrawPlate(area, L("Activar Offlevel", "Activate Offlevel"), Color.White, plate, sky);
        else
            DrawPlate(area, L("Inicia el Helper primero", "Start the Helper first"), new(0.6f, 0.6f, 0.6f), new(0.15f, 0.15f, 0.15f, 0.85f), new(0.4f, 0.4f, 0.4f));
        // The grey plate takes taps as well, to tell the player what is missing.
        if (!IsTapped(area))
            return;
        if (RynHelper.Running)
            RynHelper.RequestOfflevel();
        else
            Status.Show(L("Inicia primero el RYN Helper.", "Start the RYN Helper first."));
    }

    string PotionText
    {
        get
        {
            // The text is built again only when this tuple differs from the one kept with it. The
            // language is part of it, so switching between ES and EN renews the text. A further
            // setting used by the text has to be added here and to the type of potionTextOf, or
            // the old text would stay.
            var now = (RynHelper.Cfg.AutoPotion, RynHelper.ManaPotion, RynHelper.HpThreshold, RynHelper.ManaThreshold, RynHelper.IsSpanish);
            if (potionText == "" || now != potionTextOf)
                (potionText, potionTextOf) = (RynHelper.OfflevelPotionText(), now);
            return potionText;
        }
    }

    /// <summary>
    /// L picks between this and the English text, so a change to one belongs in both.
    /// </summary>
    const string SPANISH_ADVICE = """
        Sube de nivel mientras estas ausente. Tu personaje se queda en el juego y sigue cazando en el servidor con la configuracion de tu RYN Helper.
        Antes de empezar:
        - Activa el RYN Helper (ON) y mantente vivo, fuera de la zona segura.
        - Tu configuracion actual se guarda automaticamente.
        El juego se cerrara. Vuelve a entrar cuando quieras para detenerlo.
        Riesgos: otros jugadores pueden atacarte; si tu personaje muere, la sesion termina. Maximo 6 horas.
        """;

    const string ENGLISH_ADVICE = """
        Keep leveling while you are away. Your character stays in the game and keeps hunting on the server with your RYN Helper settings.
        Before you start:
        - Turn the RYN Helper ON and stay alive, outside the safe zone.
        - Your current settings are saved automatically.
        The game will close. Log in again at any time to stop it.
        Risks: other players can attack you; if your character dies, the session ends. Maximum 6 hours.
        """;
}
