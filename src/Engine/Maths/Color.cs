/*
 * Keeps four floats and does plain arithmetic on each part. The implicit conversions to and from
 * Vector4 let Lerp and ToRgba handle all four at once. Values stay unclamped until ToRgba packs
 * them into bytes.
 */
using System.Numerics;

namespace Orvane.Engine;

/// <summary>A colour used as it stands, without conversion to linear light. Values may exceed 1 or be negative.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    public static readonly Color Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0);
    public static readonly Color Green = new(0, 1, 0);
    public static readonly Color Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, 0.92f, 0.016f);
    public static readonly Color Cyan = new(0, 1, 1);
    public static readonly Color Magenta = new(1, 0, 1);

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);
    public static implicit operator Color(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Scales alpha too, so half of an opaque colour is also half transparent; WithAlpha can
    /// restore it.
    /// </summary>
    public static Color operator *(Color a, float b) => new(a.R * b, a.G * b, a.B * b, a.A * b);

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color a, Color b, float t) => Vector4.Lerp(a, b, Maths.Clamp01(t));

    /// <summary>Red in the lowest byte, each part clamped to 0..255.</summary>
    public uint ToRgba()
    {
        // The cast below cuts off decimals, so adding a half rounds: 0.5 becomes 128. Clamping
        // first keeps each part at 255 or less, so none spills into its neighbour's byte.
        var scaled = Vector4.Clamp(this, Vector4.Zero, Vector4.One) * 255f + new Vector4(0.5f);
        return (uint)scaled.X | (uint)scaled.Y << 8 | (uint)scaled.Z << 16 | (uint)scaled.W << 24;
    }
}
