namespace Orvane;

/// <summary>Lights on the ornaments of armour at its highest level, and sparks from weapons at theirs.</summary>
static class Ornaments15
{
    public static void Wear(Outfit outfit) { }
}
