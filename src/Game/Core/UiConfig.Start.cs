/*
 * Keeps the window look, the camera's limits and the start screen's texts, which Apply fills from
 * the sections "ui", "camera" and "start". Reset sends an empty document down the same path, so
 * the defaults in these readers are also the built-in values.
 */
namespace Orvane;

partial class UiConfig
{
    /// <summary>Windows wear the classic skin; otherwise the plain one.</summary>
    public static bool PcFrames { get; private set; }

    // Pitches in degrees; 0 as the highest one means the camera's own.
    public static float CamPitchMin { get; private set; }
    public static float CamPitchMax { get; private set; }
    public static float CamSens { get; private set; }
    public static float CamLowDist { get; private set; }
    public static float CamLowFar { get; private set; }

    public static string StartSubtitle { get; private set; } = "";
    public static string StartCreateUrl { get; private set; } = "";
    public static string StartCreateText { get; private set; } = "";
    public static string StartPickTitle { get; private set; } = "";

    static void ReadUi(Section ui)
    {
        PcFrames = ui.Is("pcFrames", true);
    }

    static void ReadCamera(Section camera)
    {
        // After the name come the default, the lowest and the highest value: without "pitchMin"
        // the result is 12, within a range of 3 to 60.
        CamPitchMin = camera.Number("pitchMin", 12, 3, 60);
        CamPitchMax = camera.Number("pitchMax", 0, 0, 80);
        CamSens = camera.Number("sensitivity", 0.25f, 0.02f, 2);
        CamLowDist = camera.Number("lowDistance", 0.55f, 0.2f, 1.2f);
        CamLowFar = camera.Number("lowFarClip", 0.8f, 0.3f, 1);
    }

    static void ReadStart(Section start)
    {
        // Both defaults are asked of OperatorSettings at each reading, so they follow the
        // operator's values as of the last applied document.
        StartSubtitle = start.Text("subtitle", OperatorSettings.Get("subtitle"));
        StartCreateUrl = start.Text("createUrl", OperatorSettings.Get("accounts"));
        StartCreateText = start.Text("createText", "Crear cuenta");
        StartPickTitle = start.Text("pickTitle", "Elegir servidor");
    }
}
