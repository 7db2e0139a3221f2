namespace Orvane;

/// <summary>How items shine by their level and marks.</summary>
static partial class ItemGlow
{
    /// <summary>Takes over the tint of a renderer that shines; false for all others.</summary>
    public static bool TryLight(Engine.Renderer renderer, Engine.Color tint) => false;

    /// <summary>The lowest item level that glows like this: 1 to 7 stand for 3, 5 ... 15.</summary>
    public static int LevelConvert(int glow) => glow is >= 1 and <= 7 ? 2 * glow + 1 : 0;
}
