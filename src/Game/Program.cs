using Orvane.Engine;

namespace Orvane;

static class Program
{
    /// <summary>Chooses what the gallery shows; null for the game itself.</summary>
    static string? effects;

    static int Main(string[] arguments)
    {
        WalkSteps.Register();
        return CommandLine.Run(arguments, Prepare,
            new("--effects", "[PALABRA]", "los efectos, uno tras otro", word => effects = word),
            // ./play keeps these for itself, but they belong into the list.
            new("--demo", "", "la demostración del motor", Ignore),
            new("--remote", "ARCHIVO", "los ajustes remotos de un archivo JSON", Ignore),
            new("--extended", "", "el servidor habla el protocolo ampliado", Ignore),
            new("--updates", "", "empieza sin archivos y los baja del servidor", Ignore));
    }

    static AppSettings Prepare()
    {
        Shader.AddFrom(typeof(Program).Assembly);
        GameStart.RegisterScenes();
        if (effects is not null)
            return Gallery.Settings(effects);
        return new()
        {
            Title = "Orvane",
            FirstScene = "StartScene",
            BeforeFirstScene = GameStart.BeforeFirstScene,
            AfterFirstScene = GameStart.AfterFirstScene,
        };
    }

    static void Ignore(string value) { }
}
