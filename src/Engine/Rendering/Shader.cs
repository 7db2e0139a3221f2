using System.Reflection;

namespace Orvane.Engine;

/// <summary>A shader, found by name. One file each, which may hold several passes.</summary>
public sealed partial class Shader
{
    const string FOLDER = "shaders/";

    static readonly List<Assembly> sources = [typeof(Shader).Assembly];
    static readonly Dictionary<string, Shader?> found = [];
    static readonly HashSet<string> hidden = [];

    Shader(string name, ShaderSource source)
    {
        Name = name;
        this.source = source;
    }

    public string Name { get; }

    /// <summary>Makes the shader files that are embedded in an assembly known; "A/B" stands in the file A-B.glsl.</summary>
    public static void AddFrom(Assembly assembly)
    {
        if (sources.Contains(assembly))
            return;
        sources.Add(assembly);
        found.Clear();
    }

    /// <summary>Null when there is none of this name: every caller has a fallback.</summary>
    public static Shader? Find(string name)
    {
        if (hidden.Contains(name))
            return null;
        if (!found.TryGetValue(name, out var shader))
            found.Add(name, shader = Load(name));
        return shader;
    }

    /// <summary>All that the known assemblies bring along. Files without a colour are parts that others use.</summary>
    internal static IEnumerable<Shader> All()
    {
        foreach (string file in sources.SelectMany(assembly => assembly.GetManifestResourceNames()).Where(name => name.StartsWith(FOLDER, StringComparison.Ordinal)))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (ReadFile(name + ".glsl")!.Contains("#fragment") && Find(name.Replace('-', '/')) is { } shader)
                yield return shader;
        }
    }

    /// <summary>Makes a shader count as missing, to try the fallbacks.</summary>
    public static void Hide(string name, bool hide = true)
    {
        if (hide)
            hidden.Add(name);
        else
            hidden.Remove(name);
    }

    /// <summary>Whether the shader declares a value of this name.</summary>
    public bool Declares(ValueId id) => declared.Contains(id.Number);

    /// <summary>Null, with one line in the log, when the text has mistakes.</summary>
    internal static Shader? Make(string name, string text)
    {
        try
        {
            var shader = new Shader(name, new(text, part => ReadFile(part + ".glsl")));
            return shader.Prepare() ? shader : null;
        }
        catch (FormatException error)
        {
            Log.Error($"[Shader] {name}: {error.Message}");
            return null;
        }
    }

    static Shader? Load(string name) => ReadFile(name.Replace('/', '-') + ".glsl") is { } text ? Make(name, text) : null;

    static string? ReadFile(string file)
    {
        foreach (var assembly in sources)
        {
            using var stream = assembly.GetManifestResourceStream(FOLDER + file);
            if (stream is null)
                continue;
            using var reader = new StreamReader(stream);
            return reader.ReadToEnd();
        }
        return null;
    }
}
