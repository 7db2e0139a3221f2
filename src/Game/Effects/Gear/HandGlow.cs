namespace Orvane;

/// <summary>Lights on weapons that are held in a hand.</summary>
static class HandGlow
{
    public static void Wear(Outfit outfit) { }
}
