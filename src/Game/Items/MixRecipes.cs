namespace Orvane;

/// <summary>Knows the recipes of the mix windows, their chances and their price.</summary>
static partial class MixRecipes
{
    public static void SetMixType(int type, int npc) { }
    public static void OnCrywolfBenefit(ReadOnlySpan<byte> packet) { }

    public static void Reset() { }
}
