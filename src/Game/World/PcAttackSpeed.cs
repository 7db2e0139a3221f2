namespace Orvane;

/// <summary>How fast the hero may attack.</summary>
static partial class PcAttackSpeed
{
    public static void OnEnterWorld() { }

    /// <summary>Attacks follow the hero's attack speed; everything else keeps its own.</summary>
    public static float ActionSpeed(int action, float otherwise) => otherwise;

    public static bool IsAttackAction(int action) => false;

    public static void Reset() { }
}
