namespace Orvane;

/// <summary>How fast the hero may attack.</summary>
static partial class PcAttackSpeed
{
    public static void OnEnterWorld() { }

    public static void Reset() { }
}
