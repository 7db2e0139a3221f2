/*
 * Shows the player one of two panels over the game: a prompt that asks for the phone's
 * permissions, or a help text with shortcuts to its settings. KeepService calls AskForPermissions
 * right after it starts the service, while OpenHelp or the prompt's second button brings up the
 * help. Two flags hold what is open: OnGui draws from them, the buttons change them, and Busy
 * reports them. The requests themselves go through Service, and their answers end up in the log.
 */
using Orvane.Engine;

namespace Orvane;

// Asks once for what a phone must allow, and explains where its settings are.
partial class RynBackground
{
    const string ASKED = "bg.asked";
    const float WIDTH = 600, MARGIN = 16;

    static readonly string[] strictMakers = ["xiaomi", "redmi", "poco"];

    static bool isPromptOpen, isHelpOpen;
    static PressGuard guard;

    /// <summary>The player reads its panel; other news wait.</summary>
    public static bool Busy => isPromptOpen || isHelpOpen;

    public static void OpenHelp() => isHelpOpen = true;

    /// <summary>Only on devices that would stop the game, and only once.</summary>
    static void AskForPermissions()
    {
        // Nothing is stored when the exemption is already there, so a later start of the service
        // can still ask if it has been withdrawn.
        if (Preferences.GetInt(ASKED, 0) != 0 || Service.IsIgnoringBattery)
            return;
        // Stored before the player answers, so a game that is closed with the prompt open does not
        // ask again.
        RememberAsking();
        isPromptOpen = true;
    }

    static void RememberAsking()
    {
        Preferences.Set(ASKED, 1);
        Preferences.Save();
    }

    protected override void OnGui()
    {
        if (!Busy)
            return;
        // Help wins when both flags are set. OpenHelp leaves isPromptOpen alone, so an unanswered
        // prompt comes back once the help is closed.
        float height = isHelpOpen ? 430 : 260;
        // Grows with the screen but stays within it. On 1280 x 720 with the help open the limits
        // are 1280 / 620 = 2.06 and 0.85 * 720 / 430 = 1.42, so the scale is at least 1 and at
        // most 1.42. A screen 480 wide gets at most 0.77.
        float scale = MathF.Min(MathF.Max(Screen.Height / 720f, Ui.ScreenDp), MathF.Min(Screen.Width / (WIDTH + 20), 0.85f * Screen.Height / height));
        // Centred, with its top at 12 % of the screen. As the scale keeps the panel within 85 % of
        // the height, its bottom stays at or above 97 %.
        Gui.SetScale(scale, new((Screen.Width - WIDTH * scale) / 2, 0.12f * Screen.Height));
        var area = new Rect(0, 0, WIDTH, height);
        using var pane = Pane.Begin("permissions", area);
        guard.Settle();
        Gui.Fill(area, new(0, 0, 0, 0.92f));
        Gui.Fill(area with { Height = 2 }, new(0.8f, 0.6f, 0.2f));
        // The text area ends 58 units above the bottom and the buttons begin at 52, so the two do
        // not overlap. A longer text needs a larger height above.
        Gui.Label(new(MARGIN, 12, WIDTH - 2 * MARGIN, height - 70), isHelpOpen ? HELP : PROMPT, Ui.Text(15, Color.White, wrap: true) with { Markup = true });
        if (isHelpOpen)
            DrawHelpButtons(height - 52);
        else
            DrawPromptButtons(height - 52);
    }

    static void DrawPromptButtons(float y)
    {
        // A part of the model's name is enough, in upper or lower case. It changes the label of
        // the second button, not what that button opens.
        bool isStrict = Array.Exists(strictMakers, static maker => Device.Model.Contains(maker, StringComparison.OrdinalIgnoreCase));
        if (Button(16, y, 180, "Permitir"))
        {
            isPromptOpen = false;
            // Notifications are requested before the battery exemption, and both before the log
            // line, which needs the two answers.
            string notices = Service.RequestNotifications(), battery = Service.RequestIgnoreBattery();
            Log.Info($"[Fondo] permisos: notificaciones {notices}, batería {battery}.");
        }
        if (Button(210, y, 180, isStrict ? "Pasos Xiaomi" : "Ver pasos"))
            (isPromptOpen, isHelpOpen) = (false, true);
        if (Button(404, y, 180, "Ahora no"))
            isPromptOpen = false;
    }

    static void DrawHelpButtons(float y)
    {
        if (Button(16, y, 136, "Batería"))
            Log.Info("[Fondo] ayuda batería: " + Service.RequestIgnoreBattery());
        if (Button(160, y, 136, "Autoinicio"))
            Log.Info("[Fondo] ayuda autoinicio: " + Service.OpenAutostart());
        if (Button(304, y, 136, "Ajustes app"))
            Log.Info("[Fondo] ayuda ajustes: " + Service.OpenAppDetails());
        if (Button(448, y, 136, "Cerrar"))
            isHelpOpen = false;
    }

    static bool Button(float x, float y, float width, string text) => Gui.Button(new(x, y, width, 40), text, Gui.Skin.Button with { Size = 15 });

    static void ResetPanel()
    {
        isPromptOpen = isHelpOpen = false;
        guard = default;
    }

    const string PROMPT = """
        <b>Seguir conectado con la pantalla bloqueada</b>

        Para que tu personaje no se desconecte al bloquear la pantalla o cambiar de app, Orvane muestra una notificación "Orvane sigue conectado" y necesita que Android no lo detenga para ahorrar batería.
        Si el RYN Helper está activo, al salir de la app tu personaje pasa a Offlevel y sigue cazando en el servidor; al volver entras solo.
        """;

    const string HELP = """
        <b>Pasos para no desconectarte (Xiaomi / Redmi / POCO)</b>
        1. Ajustes > Aplicaciones > Administrar aplicaciones > Orvane.
        2. <b>Ahorro de batería</b> > elige <b>Sin restricciones</b>.
        3. Activa <b>Autoinicio</b> (botón "Autoinicio" de abajo).
        4. <b>Notificaciones</b>: permitidas (verás "Orvane sigue conectado").
        5. En Recientes, mantén presionada la ventana de Orvane y toca el <b>candado</b>.
        Otras marcas: Ajustes > Apps > Orvane > Batería > Sin restricciones.
        Tip: con el RYN Helper activo, al bloquear la pantalla tu personaje pasa a Offlevel y sigue cazando; al volver entras solo donde quedó.
        """;
}
