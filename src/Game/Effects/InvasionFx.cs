namespace Orvane;

/// <summary>What invasions bring to the sky and under the invaders' feet.</summary>
static class InvasionFx
{
    /// <summary>0 ends it.</summary>
    public static void SetSkyEvent(int number) { }

    public static void OnMapChanged() { }
}
