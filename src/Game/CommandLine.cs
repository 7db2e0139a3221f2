/*
 * Turns the program's arguments into a record of options. Read walks through them once and offers
 * each first to the Set that takes a name alone, then to the Set that also takes the following
 * argument as its value. The first argument that neither accepts ends the reading with null and a
 * message for the player. Nothing is printed or started here: help and version only leave their
 * text in Answer for the caller.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>The switches that the program was started with.</summary>
sealed record CommandLine
{
    /// <summary>
    /// The closing quotes set the left margin: the spaces before them are cut from each line, and
    /// no line of text may begin further left. A switch added to either Set needs its line here by
    /// hand.
    /// </summary>
    const string HELP = """
        ./play                    juega en el mundo de práctica
          --demo                  la demostración del motor
          --phone                 con el aspecto de un teléfono
          --size 1280x720         tamaño de la ventana
          --extended              el servidor habla el protocolo ampliado
          --updates               empieza sin archivos y los baja del servidor
          --data CARPETA          dónde guarda el juego sus datos
          --headless              sin ventana, dibuja fuera de la pantalla
          --script ARCHIVO        juega solo los pasos de un archivo
          --shots CARPETA         dónde guarda ese archivo sus imágenes
          --shot ARCHIVO          guarda una sola imagen y termina
          --wait 5                cuántos segundos antes de esa imagen
          --version, --help
        """;

    public bool Demo { get; private set; }
    public bool Phone { get; private set; }
    public bool Headless { get; private set; }
    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;
    public string? Data { get; private set; }
    public string? Script { get; private set; }
    public string Shots { get; private set; } = "shots";
    /// <summary>A single picture, and after how many seconds.</summary>
    public string? Shot { get; private set; }
    public float Wait { get; private set; } = 5;
    /// <summary>How a script goes on after the game was closed by it; ./play sets it.</summary>
    public string? Resume { get; private set; }

    /// <summary>When set, all that there is to do is to print this.</summary>
    public string? Answer { get; private set; }

    /// <summary>Null, with the reason, when a switch is unknown or incomplete.</summary>
    public static CommandLine? Read(string[] arguments, out string problem)
    {
        // Starts with the initial values of the properties, so a switch that is not given keeps
        // its default, such as 1280 by 720.
        var line = new CommandLine();
        problem = "";
        for (int i = 0; i < arguments.Length; i++)
        {
            string name = arguments[i];
            if (line.Set(name))
                continue;
            // Without a next argument there is no value to try, so "--size" at the very end is
            // reported as not understood. A value that Set refuses, as in "--size big", ends the
            // same way, and the message names the switch, not the value.
            if (i + 1 < arguments.Length && line.Set(name, arguments[i + 1]))
            {
                // Steps over the value, which would otherwise be read as a switch of its own.
                i++;
                continue;
            }
            problem = $"No entiendo \"{name}\"; con --help ves todo lo que hay.";
            return null;
        }
        return line;
    }

    bool Set(string name)
    {
        switch (name)
        {
            // Reading goes on after this, so an unknown switch behind "--help" still makes Read
            // return null.
            case "--help": Answer = HELP; return true;
            case "--version": Answer = "Orvane " + App.Version; return true;
            // The assignment is itself the result: it sets the option and returns true for
            // "known".
            case "--demo": return Demo = true;
            case "--phone": return Phone = true;
            case "--headless": return Headless = true;
            default: return false;
        }
    }

    bool Set(string name, string value)
    {
        switch (name)
        {
            // An empty folder name fails the guard and falls through to default, so it is refused
            // like an unknown switch.
            case "--data" when value != "": Data = value; return true;
            case "--script": Script = value; return true;
            case "--shots": Shots = value; return true;
            case "--shot": Shot = value; return true;
            // The invariant culture makes "2.5" mean two and a half on systems that write a
            // decimal comma too.
            case "--wait" when float.TryParse(value, CultureInfo.InvariantCulture, out float seconds):
                Wait = seconds;
                return true;
            case "--resume": Resume = value; return true;
            // Needs exactly two whole numbers above zero around a small "x": "1280x720" passes,
            // while "1280", "1280x" and "0x720" are refused. Both sizes are set together or not at
            // all.
            case "--size" when value.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h) && w > 0 && h > 0:
                (Width, Height) = (w, h);
                return true;
            default: return false;
        }
    }
}
