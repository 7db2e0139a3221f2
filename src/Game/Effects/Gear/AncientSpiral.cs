namespace Orvane;

/// <summary>Two ribbons that wind around whoever wears a full ancient set and stands still.</summary>
static class AncientSpiral
{
    public static void Wear(Outfit outfit) { }
}
