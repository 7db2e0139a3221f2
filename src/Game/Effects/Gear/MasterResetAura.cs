namespace Orvane;

/// <summary>Sigils, rings and sparks around whoever began anew as a master; the more often, the more.</summary>
static class MasterResetAura
{
    public static void Wear(Outfit outfit) { }
}
