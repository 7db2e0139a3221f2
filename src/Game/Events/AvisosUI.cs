namespace Orvane;

/// <summary>The news of the server.</summary>
static partial class AvisosUI
{
    /// <summary>Once more, also what the player has closed.</summary>
    public static void ShowAgain() { }
}
