namespace Orvane;

/// <summary>Watches for frames that take too long, and tells what filled them.</summary>
static partial class RynHitch
{
    /// <summary>The next two frames load a map: however long they take, they are no hitch.</summary>
    public static bool MapLoadThisFrame { set { } }

    /// <summary>Reports what an expensive step cost. Categories are short and Spanish: "mapa", "red", "tex" ...</summary>
    public static void Note(string category, string? what, double milliseconds) { }
}
