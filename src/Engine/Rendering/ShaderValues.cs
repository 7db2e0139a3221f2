using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Orvane.Engine;

/// <summary>
/// Named values for shaders: floats, vectors and textures. A value is looked up in the sub-mesh's own values of the renderer,
/// then the renderer's, then the material's, then <see cref="Global"/>.
/// </summary>
public sealed class ShaderValues
{
    readonly Dictionary<int, Vector4> vectors = [];
    readonly Dictionary<int, Vector4[]> arrays = [];
    readonly Dictionary<int, Texture> textures = [];

    public static ShaderValues Global { get; } = new();

    // The renderers that draw with these as their own values.
    Renderer[] holders = [];

    internal int Version { get; private set; }

    /// <summary>Changes with the textures only.</summary>
    internal int TextureVersion { get; private set; }

    public void Set(ValueId id, float value) => Set(id, new Vector4(value, 0, 0, 0));
    public void Set(ValueId id, Color value) => Set(id, (Vector4)value);

    public void Set(ValueId id, Vector4 value)
    {
        if (vectors.TryGetValue(id.Number, out var old) && old == value)
            return;
        vectors[id.Number] = value;
        Changed();
    }

    public void Set(ValueId id, Texture? value)
    {
        if (textures.GetValueOrDefault(id.Number) == value)
            return;
        if (value is null)
            textures.Remove(id.Number);
        else
            textures[id.Number] = value;
        TextureVersion++;
        Changed();
    }

    /// <summary>Copies the array's values; the length of the first call holds for good.</summary>
    public void Set(ValueId id, ReadOnlySpan<Vector4> values)
    {
        if (!arrays.TryGetValue(id.Number, out var kept))
            arrays.Add(id.Number, kept = new Vector4[values.Length]);
        values[..Math.Min(values.Length, kept.Length)].CopyTo(kept);
        Changed();
    }

    /// <summary>The value is looked up further on again; nowhere set, it is what the shader declares.</summary>
    public void Unset(ValueId id)
    {
        bool hadTexture = textures.Remove(id.Number);
        if (hadTexture)
            TextureVersion++;
        if (vectors.Remove(id.Number) | arrays.Remove(id.Number) | hadTexture)
            Changed();
    }

    public bool TryGet(ValueId id, out Vector4 value) => vectors.TryGetValue(id.Number, out value);
    public bool TryGet(ValueId id, [NotNullWhen(true)] out Vector4[]? value) => arrays.TryGetValue(id.Number, out value);

    /// <summary>0 when nothing is set under the name.</summary>
    public float GetFloat(ValueId id) => vectors.TryGetValue(id.Number, out var value) ? value.X : 0;
    public Vector4 GetVector(ValueId id) => vectors.GetValueOrDefault(id.Number);
    public Texture? GetTexture(ValueId id) => textures.GetValueOrDefault(id.Number);

    public void Clear()
    {
        vectors.Clear();
        arrays.Clear();
        textures.Clear();
        TextureVersion++;
        Changed();
    }

    public void CopyFrom(ShaderValues other)
    {
        Clear();
        foreach (var (id, value) in other.vectors)
            vectors[id] = value;
        foreach (var (id, value) in other.arrays)
            arrays[id] = (Vector4[])value.Clone();
        foreach (var (id, value) in other.textures)
            textures[id] = value;
        TextureVersion++;
        Changed();
    }

    internal ShaderValues Copy()
    {
        var copy = new ShaderValues();
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Whether anything but one value is set: a colour of its own alone needs no draw of its own.</summary>
    internal bool HasMoreThan(ValueId id) =>
        arrays.Count > 0 || textures.Count > 0 || vectors.Count > (vectors.ContainsKey(id.Number) ? 1 : 0);

    internal void AddHolder(Renderer renderer) => holders = [.. holders, renderer];
    internal void RemoveHolder(Renderer renderer) => holders = Array.FindAll(holders, holder => holder != renderer);

    void Changed()
    {
        Version++;
        foreach (var holder in holders)
            holder.ValuesChanged();
    }
}
