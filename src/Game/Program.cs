/*
 * Starts the program from its command line. Main registers the walk steps, describes the options
 * and passes Prepare to CommandLine.Run. The options leave their values in two static fields:
 * Prepare reads one to decide between the gallery and the game, and Begin, the hook after the
 * first scene, reads the other to set the HUD.
 */
using Orvane.Engine;

namespace Orvane;

static class Program
{
    /// <summary>Chooses what the gallery shows; null for the game itself.</summary>
    static string? effects;

    /// <summary>Which HUD the player gets, whatever he chose last.</summary>
    static bool? isPhoneHud;

    static int Main(string[] arguments)
    {
        WalkSteps.Register();
        // A HUD name that WalkSteps.IsPhoneHud does not know comes back as null and is turned into
        // a FormatException.
        return CommandLine.Run(arguments, Prepare,
            new("--effects", "[PALABRA]", "los efectos, uno tras otro", word => effects = word),
            new("--hud", "classic", "la barra clásica (classic) o el HUD del teléfono (phone)", name => isPhoneHud = WalkSteps.IsPhoneHud(name) ?? throw new FormatException()),
            // ./play keeps these for itself, but they belong into the list.
            new("--demo", "", "la demostración del motor", Ignore),
            new("--remote", "ARCHIVO", "los ajustes remotos de un archivo JSON", Ignore),
            new("--lasting", "", "las cuentas duran también en un guion", Ignore),
            new("--extended", "", "el servidor habla el protocolo ampliado", Ignore),
            new("--updates", "", "empieza sin archivos y los baja del servidor", Ignore));
    }

    static AppSettings Prepare()
    {
        Shader.AddFrom(typeof(Program).Assembly);
        GameStart.RegisterScenes();
        // The gallery gets settings of its own, so Begin is not hooked in and a HUD choice has no
        // effect there.
        if (effects is not null)
            return Gallery.Settings(effects);
        return new()
        {
            Title = "Orvane",
            FirstScene = "StartScene",
            BeforeFirstScene = GameStart.BeforeFirstScene,
            AfterFirstScene = Begin,
        };
    }

    static void Begin()
    {
        // Null means that the option was not given, and the stored HUD setting stays untouched.
        if (isPhoneHud is { } isPhone)
            GameSettings.SetHudMobile(isPhone);
        GameStart.AfterFirstScene();
    }

    static void Ignore(string value) { }
}
