namespace Orvane;

/// <summary>Lights on the bones of some wings.</summary>
static class WingGlow
{
    public static void Wear(Outfit outfit) { }
}
