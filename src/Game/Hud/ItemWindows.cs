using Orvane.Engine;

namespace Orvane;

/// <summary>What bag, shop, vault and their extensions have in common.</summary>
static class ItemWindows
{
    /// <summary>Pixels a unit of the layouts that they store: it grows with the screen's height.</summary>
    public static float Unit => MathF.Max(1, Screen.Height / 720f);
}
