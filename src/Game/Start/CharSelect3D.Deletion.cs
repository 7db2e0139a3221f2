/*
 * Asks for a code, sends the request to delete the selected character and handles the answer.
 * OpenDelete opens the panel, DrawDelete sends and remembers the name in pendingDelete, and
 * OnDeleteResult later uses that name, because the answer brings only a number. The selection may
 * change or vanish in between, so the name is not read from it again.
 */
using Orvane.Engine;

namespace Orvane;

partial class CharSelect3D
{
    string deleteCode = "";
    string? pendingDelete;

    /// <summary>1 deleted, 2 wrong code, anything else refused.</summary>
    public static void OnDeleteResult(int result)
    {
        if (!current.Alive())
            return;
        // Taken and cleared for every result, so a name from one request cannot be used by a later
        // answer.
        string? name = current.pendingDelete;
        current.pendingDelete = null;
        if (result == 2)
        {
            // The panel stays open here so that the code can be typed again; the other results
            // close it.
            message = "Código o contraseña incorrecta.";
            return;
        }

        current.panel = Panel.None;
        if (result != 1)
        {
            message = "No se pudo borrar (si está en un guild, sal primero del guild).";
            return;
        }
        if (name is not null)
            Characters.RemoveAll(character => character.Name == name);
        // List and selection are settled before the notification, so whatever reacts to it sees
        // the shortened list. onSelect(-1) tells the owner of the screen that nothing is chosen.
        current.selected = -1;
        current.onSelect(-1);
        message = "Personaje " + name + " borrado.";
        GameStateManager.NotifyCharacterListUpdated();
    }

    void OpenDelete()
    {
        if (!HasSelection)
        {
            message = "Elige primero el personaje a borrar.";
            return;
        }
        deleteCode = message = "";
        panel = Panel.Delete;
    }

    void DrawDelete(float s)
    {
        // A rebuild of the stands can drop the selection while the panel is open; closing here
        // keeps the index below valid.
        if (!HasSelection)
        {
            panel = Panel.None;
            return;
        }
        string name = Characters[selected].Name;
        var box = new Rect(Screen.Width / 2f - 150 * s, Screen.Height / 2f - 70 * s, 300 * s, 140 * s);
        Box(box);
        Gui.Label(new(box.X + 8 * s, box.Y + 6 * s, 284 * s, 34 * s), "¿Borrar a " + name + "? No se puede deshacer.",
            TextStyle(11, new(1, 0.5f, 0.4f)) with { Wrap = true });
        Gui.Label(new(box.X + 12 * s, box.Y + 46 * s, 276 * s, 18 * s), "Código de seguridad (o contraseña de la cuenta):",
            Gui.Skin.Label with { Size = Math.Max(6, Maths.Round(9 * s)) });
        deleteCode = Gui.PasswordField(new(box.X + 12 * s, box.Y + 66 * s, 276 * s, 20 * s), deleteCode, 10,
            Gui.Skin.TextField with { Size = Math.Max(6, Maths.Round(11 * s)) });

        // The name is remembered only once Send has returned true.
        if (B(new(box.X + 30 * s, box.Y + 110 * s, 100 * s, 22 * s), "Borrar", 9 * s)
            && Payment.Send(Request.Of(0xF3, 0x02).Ascii(name, 10).Ascii(deleteCode ?? "", 10), new Reply(0xF3, 0x02)))
        {
            pendingDelete = name;
            message = "Borrando...";
            Log.Info("[CharSelect] DeleteCharacter " + name);
        }
        if (B(new(box.X + 170 * s, box.Y + 110 * s, 100 * s, 22 * s), "Cancelar", 9 * s))
        {
            panel = Panel.None;
            message = "";
        }
    }
}
