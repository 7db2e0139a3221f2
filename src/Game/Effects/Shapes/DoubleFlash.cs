namespace Orvane;

/// <summary>How bright lightning is after its stroke: a flash, a short dip, a second flash that fades. Strokes must be seconds apart.</summary>
static class DoubleFlash
{
    /// <summary>0 to 1, so many seconds after the stroke.</summary>
    public static float At(float seconds) => seconds switch
    {
        < 0 or >= 0.6f => 0,
        < 0.07f => 1,
        < 0.15f => 0.2f,
        < 0.24f => 0.8f,
        _ => 0.8f * (1 - (seconds - 0.24f) / 0.36f),
    };
}
