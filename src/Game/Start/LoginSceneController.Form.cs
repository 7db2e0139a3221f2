/*
 * Draws the account form and reacts to it within the same GUI call. DrawForm passes each text
 * through DrawField and stores what comes back, so the fields of the class are the only copy of
 * the input. A press on the button or the enter key starts OnLoginClicked, whose outcome appears
 * through status in a later call. IsPressing and ServerListClient.IsBusy lock the form's actions
 * meanwhile.
 */
using Orvane.Engine;

namespace Orvane;

partial class LoginSceneController
{
    void DrawForm(StartUi.LoginLayout at)
    {
        float u = StartUi.U, line = MathF.Max(1, 2 * u);
        // The two keys form one pattern, so both need the key press and a focused text field.
        bool enterKey = Gui.Event.Kind == GuiEventKind.KeyDown && Gui.Event.Key is Key.Enter or Key.PadEnter && Gui.IsTyping;

        StartUi.Frame(at.win, "Orvane");
        StartUi.Vg(at.pill, new(0.36f, 0.27f, 0.09f), new(0.20f, 0.14f, 0.04f));
        StartUi.Border(at.pill, StartUi.Gold, line);
        string server = ServerListClient.SelectedId >= 0 ? ServerListClient.SelectedName : "Orvane";
        StartUi.Label(at.pill, $"[{server}]", 26, StartUi.GoldLight, TextAlign.MiddleCentre, bold: true);

        account = DrawField(at.acc, account, ACCOUNT, "Cuenta", isPassword: false);
        password = DrawField(at.pwd, password, PASSWORD, "Contraseña", isPassword: true);
        DrawRemember(at.remember);

        bool idle = !IsPressing && !ServerListClient.IsBusy;
        // && binds tighter than ||, so the enter key obeys idle just as the button does. The task
        // is not awaited: drawing goes on while the login runs.
        if (StartUi.GoldButton(at.ok, "Entrar", 32, idle) || enterKey && idle)
            _ = OnLoginClicked();
        if (StartUi.DarkButton(at.back, "Volver", 30, !IsPressing))
        {
            status = "";
            // Stage 0 hands the screen back to the server picker, and OnGui stops drawing this
            // form.
            StartUi.Stage = 0;
        }

        // The form's own message comes first. The list's status fills in only while there is no
        // message, no server is known and the news is fresh.
        string text = status == "" && ServerListClient.Servers.Count == 0 && !ServerListClient.IsOldNews ? ServerListClient.Status : status;
        StartUi.Label(at.status, text, 24, new(1, 0.45f, 0.40f), TextAlign.MiddleCentre, bold: true, shadow: true);

        StartUi.Label(at.create, UiConfig.StartCreateText, 26, StartUi.GoldLight, TextAlign.MiddleCentre, bold: true, shadow: true);
        StartUi.Fill(new(at.create.Centre.X - 70 * u, at.create.Bottom - 4 * u, 140 * u, line), StartUi.GoldLight);
        if (StartUi.Hit(at.create))
            App.OpenLink(UiConfig.StartCreateUrl);
    }

    static string DrawField(Rect box, string text, string name, string placeholder, bool isPassword)
    {
        float u = StartUi.U;
        StartUi.Fill(box, new(0.02f, 0.02f, 0.04f, 0.92f));
        StartUi.Border(box, new(0.42f, 0.34f, 0.15f), MathF.Max(1, 2 * u));
        StartUi.Icon(new(box.X + 24 * u, box.Y + 20 * u, 44 * u, box.Height - 40 * u), isPassword);

        var area = new Rect(box.X + 84 * u, box.Y, box.Width - 102 * u, box.Height);
        if (text == "")
            StartUi.Label(area, placeholder, 26, StartUi.Dim);

        // The box is drawn above; the field brings only its text, caret and selection.
        var style = Gui.Skin.TextField with
        {
            Size = Math.Max(8, Maths.Round(28 * u)), Padding = default, Border = default,
            Normal = new(Color.White), Hover = new(Color.White), Active = new(Color.White),
        };
        // The name must be set directly before the field, since it applies to the next control.
        // The comparison with FocusedName below relies on it.
        Gui.NameNext(name);
        text = isPassword ? Gui.PasswordField(area, text, 0, style) : Gui.TextField(area, text, 0, style);
        if (Gui.FocusedName == name)
            StartUi.Border(box, StartUi.GoldLight, MathF.Max(2, 3 * u));
        return text;
    }

    void DrawRemember(Rect at)
    {
        float u = StartUi.U;
        var box = new Rect(at.X, at.Y + 2 * u, 40 * u, 40 * u);
        StartUi.Fill(box, new(0.03f, 0.03f, 0.05f));
        StartUi.Border(box, StartUi.Gold, MathF.Max(1, 2 * u));
        if (remember)
            StartUi.Fill(box.Inset(9 * u), StartUi.Gold);
        StartUi.Label(new(at.X + 54 * u, at.Y, 260 * u, 44 * u), "Recordar", 24, StartUi.Txt);

        // The area that reacts is larger than the box and includes the label: 280 by 60 units
        // against 40 by 40.
        if (!StartUi.Hit(new(at.X - 8 * u, at.Y - 8 * u, 280 * u, 60 * u)))
            return;
        remember = !remember;
        // Switching on stores just the flag, and the texts follow at the next login. Switching off
        // goes through SaveRemembered, which deletes the stored password at once.
        if (remember)
            Preferences.Set(PrefOn, 1);
        else
            SaveRemembered();
    }
}
