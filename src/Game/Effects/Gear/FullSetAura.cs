namespace Orvane;

/// <summary>Lights on the arms of whoever wears a full set, and sparks from the boots.</summary>
static class FullSetAura
{
    public static void Wear(Outfit outfit) { }
}
