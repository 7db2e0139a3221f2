namespace Orvane;

/// <summary>The light of a lord's armour breathes; a summoner's book can be hidden.</summary>
static class LordArmour
{
    public static void Wear(Outfit outfit) { }
}
