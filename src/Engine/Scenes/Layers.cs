namespace Orvane.Engine;

/// <summary>Names for the 32 layers.</summary>
public static class Layers
{
    static readonly string?[] names = new string?[32];

    public static void Name(int layer, string name) => names[layer] = name;

    /// <summary>-1 when no layer has the name.</summary>
    public static int Find(string name) => Array.IndexOf(names, name);

    /// <summary>The mask of one named layer; 0 when it is missing.</summary>
    public static uint MaskOf(string name) => Find(name) is >= 0 and var layer ? 1u << layer : 0;
}
