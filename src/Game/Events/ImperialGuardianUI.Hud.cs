namespace Orvane;

partial class ImperialGuardianUI
{
    /// <summary>How the fortress event stands.</summary>
    public static void DrawHud() { }
}
