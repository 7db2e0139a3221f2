namespace Orvane;

/// <summary>The wing on the hand that holds the star weapon.</summary>
static class PhoenixWing
{
    public static void Wear(Outfit outfit) { }
}
