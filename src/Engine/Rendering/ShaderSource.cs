using System.Globalization;
using System.Numerics;
using System.Text;

namespace Orvane.Engine;

/// <summary>
/// The text of a shader file, taken apart. Lines that declare something come first:
/// <code>
/// queue 3000;                            the usual queue of its materials
/// fades;                                 whole into the fog: what lies beyond it needn't be drawn
/// property vec4 _Color = 1 1 1 1;        float, vec2, vec3, vec4: of the renderer, the material or the global values
/// property sampler2D _MainTex = white;   white, grey, black
/// property switch _Wet = 0;              a float that chooses a way; a global one is 0 or 1. See <see cref="ShaderVariant"/>
/// global float _Exposure = 1;            the same for all; an array vec4 _Lamps[16] is read as _Lamps(i)
/// use Light;                             what stands in Light.glsl: further lines of these kinds, and GLSL for all stages
/// </code>
/// Then GLSL that all stages share. "#vertex" begins void vertex(), which may change what is between the stages, and "#fragment"
/// vec4 fragment(), which gives the colour. Where there are several passes, each begins with "#pass"; "#screen" makes one that
/// covers the whole picture.
/// </summary>
sealed class ShaderSource
{
    internal readonly record struct Value(ValueId Id, string Type, int Length, Vector4 Standard, bool IsProperty)
    {
        internal bool IsSwitch => Type == "switch";
    }

    internal readonly record struct Picture(ValueId Id, string Standard, bool IsProperty);

    sealed class PassText
    {
        internal readonly StringBuilder Vertex = new(), Fragment = new();
        internal bool CoversScreen;
    }

    readonly StringBuilder shared = new();
    readonly List<PassText> passes = [new()];
    readonly HashSet<string> used = [];
    readonly Func<string, string?> findPart;

    /// <summary>Shared parts are found by their name.</summary>
    internal ShaderSource(string text, Func<string, string?> findPart)
    {
        this.findPart = findPart;
        Read(text);
    }

    void Read(string text)
    {
        var part = shared;
        int number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split("//")[0].Split([' ', '\t', '\r', ';', '='], StringSplitOptions.RemoveEmptyEntries);
            switch (words.Length > 0 ? words[0] : "")
            {
                case "queue":
                    Queue = int.Parse(words[1], CultureInfo.InvariantCulture);
                    break;
                case "fades":
                    Fades = true;
                    break;
                case "property" or "global":
                    Declare(words);
                    break;
                case "use" when words.Length > 1:
                    Use(words[1]);
                    part.Append(CultureInfo.InvariantCulture, $"#line {number + 1} 0\n");
                    continue;
                case "#pass":
                    if (passes[^1].Fragment.Length > 0)
                        passes.Add(new());
                    break;
                case "#screen":
                    passes[^1].CoversScreen = true;
                    break;
                case "#vertex":
                    part = Begin(passes[^1].Vertex, number);
                    break;
                case "#fragment":
                    part = Begin(passes[^1].Fragment, number);
                    break;
                default:
                    part.Append(line).Append('\n');
                    continue;
            }
            // Keeps the line numbers of the driver's messages right.
            part.Append('\n');
        }
    }

    internal int Queue { get; private set; } = 2000;
    internal bool Fades { get; private set; }
    internal List<Value> Values { get; } = [];
    internal List<Picture> Pictures { get; } = [];
    internal int PassCount => passes.Count;

    internal bool CoversScreen(int pass) => passes[pass].CoversScreen;

    /// <summary>The whole text of one stage as the driver gets it. Switches that are given are built in, in their order.</summary>
    internal string TextOf(int pass, bool vertex, string common, ReadOnlySpan<float> switches)
    {
        var text = new StringBuilder("#version 330 core\n");
        text.Append(vertex ? "#define VERTEX\n" : "#define FRAGMENT\n");
        text.Append(CultureInfo.InvariantCulture, $"#define VALUE_COUNT {Values.Count + 1}\n#define GLOBAL_COUNT {GlobalValues.CAPACITY}\n");
        if (!switches.IsEmpty)
            text.Append(CultureInfo.InvariantCulture, $"#define drawNeeds vec4(vec3({switches[0]}), {switches[1]})\n");
        text.Append("#line 1\n").Append(common);
        AppendValues(text, switches.IsEmpty ? default : switches[2..]);

        var own = passes[pass];
        text.Append("#line 1\n").Append(shared);
        text.Append(vertex ? own.Vertex : own.Fragment);
        text.Append("\nvoid main()\n{\n");
        if (!vertex)
            text.Append(own.CoversScreen ? "    pixel = fragment();\n" : "    pixel = withAlpha(fragment());\n");
        else if (own.CoversScreen)
            text.Append("    placeScreen(MATERIAL_COLOR);\n");
        else
            text.Append("    placeVertex(MATERIAL_COLOR);\n").Append(own.Vertex.Length > 0 ? "    vertex();\n" : "").Append("    gl_Position = viewProjection * vec4(place, 1.0);\n");
        return text.Append("}\n").ToString();
    }

    /// <summary>Gives each value its name.</summary>
    void AppendValues(StringBuilder text, ReadOnlySpan<float> switches)
    {
        foreach (var picture in Pictures)
            text.Append("uniform sampler2D ").Append(picture.Id.Name).Append(";\n");

        string color = "vec4(1.0)";
        for (int i = 0; i < Values.Count; i++)
        {
            var value = Values[i];
            if (value.IsSwitch && !switches.IsEmpty)
            {
                text.Append(CultureInfo.InvariantCulture, $"#define {value.Id.Name} float({switches[0]})\n");
                switches = switches[1..];
                continue;
            }
            string part = value.Type switch { "float" or "switch" => ".x", "vec2" => ".xy", "vec3" => ".xyz", _ => "" };
            string place = value.IsProperty ? $"values[{i + 1}]" : $"globals[{GlobalValues.SlotOf(value.Id, value.Length)}]";
            if (value.Length > 1)
            {
                text.Append($"#define {value.Id.Name}(i) globals[{GlobalValues.SlotOf(value.Id, value.Length)} + (i)]{part}\n");
                continue;
            }
            if (value.Id == Material.COLOR)
                (color, place) = (place, "ownColor");
            text.Append($"#define {value.Id.Name} {place}{part}\n");
        }
        text.Append($"#define MATERIAL_COLOR {color}\n");
    }

    void Use(string name)
    {
        if (!used.Add(name))
            return;
        // The driver names the place of a mistake by the number of the part.
        shared.Append(CultureInfo.InvariantCulture, $"#line 1 {used.Count}\n");
        Read(findPart(name) ?? throw new FormatException($"falta la parte \"{name}\""));
    }

    void Declare(string[] words)
    {
        if (words.Length < 3)
            throw new FormatException("falta el nombre en \"" + string.Join(' ', words) + '"');
        bool isProperty = words[0] == "property";
        string type = words[1], name = words[2];
        if (type == "sampler2D")
        {
            Pictures.Add(new(name, words.Length > 3 ? words[3] : "white", isProperty));
            return;
        }
        int length = 1, bracket = name.IndexOf('[');
        if (bracket > 0)
        {
            length = int.Parse(name.AsSpan(bracket + 1).TrimEnd(']'), CultureInfo.InvariantCulture);
            name = name[..bracket];
        }
        var standard = Vector4.Zero;
        for (int i = 3; i < words.Length && i < 7; i++)
            standard[i - 3] = float.Parse(words[i], CultureInfo.InvariantCulture);
        Values.Add(new(name, type, length, standard, isProperty));
    }

    static StringBuilder Begin(StringBuilder part, int line) => part.Append(CultureInfo.InvariantCulture, $"#line {line}\n");
}
