namespace Orvane.Engine;

/// <summary>A shader, found by name. One file each, which may hold several passes.</summary>
public sealed partial class Shader
{
    Shader(string name) => Name = name;

    public string Name { get; }

    /// <summary>Null when there is none of this name: every caller has a fallback.</summary>
    public static Shader? Find(string name) => null;

    /// <summary>Makes a shader count as missing, to try the fallbacks.</summary>
    public static void Hide(string name, bool hidden = true) { }

    /// <summary>Whether the shader declares a value of this name.</summary>
    public bool Declares(ValueId id) => false;
}
