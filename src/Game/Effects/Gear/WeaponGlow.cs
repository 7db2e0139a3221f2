namespace Orvane;

/// <summary>Lights on the bones of special weapons.</summary>
static class WeaponGlow
{
    public static void Wear(Outfit outfit) { }
}
