using System.Numerics;

namespace Orvane.Engine;

/// <summary>Factors of a blend, as materials store them in "_SrcBlend" and "_DstBlend".</summary>
public static class Blend
{
    public const int ZERO = 0, ONE = 1, SOURCE_COLOR = 3, SOURCE_ALPHA = 5, ONE_MINUS_SOURCE_COLOR = 6, ONE_MINUS_SOURCE_ALPHA = 10;

    /// <summary>As the source's factor: of both colours the darker one stays, part by part, and the target's factor is ONE.</summary>
    public const int DARKER = 100;
}

/// <summary>A shader with its values and its place in the order of drawing.</summary>
public sealed class Material : EngineObject
{
    public static readonly ValueId MAIN_TEXTURE = "_MainTex", MAIN_TEXTURE_PLACE = "_MainTex_ST", COLOR = "_Color",
        SOURCE_BLEND = "_SrcBlend", TARGET_BLEND = "_DstBlend", CULL = "_Cull", WRITES_DEPTH = "_ZWrite";

    /// <summary>From the next one on, what is blended is drawn from far to near; the sky comes in between.</summary>
    internal const int LAST_SOLID_QUEUE = 2500;

    public Material(Shader? shader)
    {
        Shader = shader;
        Queue = shader?.Queue ?? 2000;
        Look = new(this);
        Values.Set(MAIN_TEXTURE_PLACE, new Vector4(1, 1, 0, 0));
    }

    /// <summary>A copy with all values.</summary>
    public Material(Material other)
    {
        Shader = other.Shader;
        Name = other.Name;
        Queue = other.Queue;
        Look = new(this);
        Values.CopyFrom(other.Values);
    }

    public Shader? Shader { get; set; }
    public ShaderValues Values { get; } = new();

    /// <summary>2000 solid, 2450 cut-out, 3000 blended; lower ones are drawn first.</summary>
    public int Queue { get; set; }

    /// <summary>How it is drawn by all renderers that bring no more than a colour of their own.</summary>
    internal DrawLook Look { get; }

    public Texture? MainTexture { get => Values.GetTexture(MAIN_TEXTURE); set => Values.Set(MAIN_TEXTURE, value); }

    public Color Color
    {
        get => Values.TryGet(COLOR, out Vector4 color) ? color : Color.White;
        set => Set(COLOR, value);
    }

    public Vector2 TextureOffset
    {
        get { var place = Values.GetVector(MAIN_TEXTURE_PLACE); return new(place.Z, place.W); }
        set { var place = Values.GetVector(MAIN_TEXTURE_PLACE); Values.Set(MAIN_TEXTURE_PLACE, new Vector4(place.X, place.Y, value.X, value.Y)); }
    }

    /// <summary>Whether the shader knows such a value. Setting one that it doesn't know does nothing.</summary>
    public bool Has(ValueId id) => Shader?.Declares(id) ?? false;

    public void Set(ValueId id, float value) { if (Has(id)) Values.Set(id, value); }
    public void Set(ValueId id, Vector4 value) { if (Has(id)) Values.Set(id, value); }
    public void Set(ValueId id, Color value) { if (Has(id)) Values.Set(id, value); }
    public void Set(ValueId id, Texture? value) { if (Has(id)) Values.Set(id, value); }

    public override void Destroy() => IsDestroyed = true;
    public override void DestroyNow() => IsDestroyed = true;
}
