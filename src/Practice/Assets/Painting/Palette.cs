using System.Numerics;
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The colours of the sample world, so that everything in it belongs together.</summary>
static class Palette
{
    public static readonly SKColor
        Night = new(22, 27, 44),
        Slate = new(43, 54, 82),
        Steel = new(92, 110, 146),
        Gold = new(238, 196, 104),
        Bronze = new(138, 92, 44),
        Cream = new(252, 240, 208),
        Berry = new(196, 62, 72),
        Leaf = new(98, 168, 78),
        Sky = new(96, 176, 226);

    public static Vector4 ToVector(this SKColor colour) => new Vector4(colour.Red, colour.Green, colour.Blue, colour.Alpha) / 255;

    /// <summary>From 0 (the first colour) to 1 (the second).</summary>
    public static SKColor Mix(SKColor a, SKColor b, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new(
            (byte)float.Lerp(a.Red, b.Red, share), (byte)float.Lerp(a.Green, b.Green, share),
            (byte)float.Lerp(a.Blue, b.Blue, share), (byte)float.Lerp(a.Alpha, b.Alpha, share));
    }
}
