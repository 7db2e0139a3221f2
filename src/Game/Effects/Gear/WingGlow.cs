/*
 * Puts pulsing lights on the wings of group 12 with the numbers 36 to 39 and 43. Wear checks an
 * outfit and shows an effect that remembers the item number as its kind; Draw then picks bones,
 * sizes and colours by that kind, and Glow places them. Brightness comes from the clock alone, so
 * nothing is kept between draws.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Lights on the bones of some wings.</summary>
sealed class WingGlow(EquipmentVisual wearer, SceneObject wing, ModelBones bones, int kind) : WornEffect(wearer, wing)
{
    static ReadOnlySpan<int> Fiery => [64, 61, 69, 77, 86, 98, 97, 99, 104, 103, 105, 12, 8, 17, 26, 34, 52, 44, 51, 50, 49, 45];

    public static void Wear(Outfit outfit)
    {
        var item = new ItemCode(outfit.Look.Wing);
        // The model is parsed last, only once item and path fit, and a wing whose model gives null
        // gets no lights. The numbers here must match the cases in Draw: one let in without a case
        // would show an effect that draws nothing.
        if (outfit is { Wing: { } wing, WingPath: { Length: > 0 } path } && item is { Group: 12, Number: (>= 36 and <= 39) or 43 } && SmdModelLoader.Parse(path) is not null)
            Show(new WingGlow(outfit.Wearer, wing, new(wing, path), item.Number));
    }

    public override void Draw()
    {
        // Absolute sines stay between 0 and 1: fast swells about every 1.05 seconds, slow every
        // 1.57, and light reaches 0.4.
        float fast = MathF.Abs(MathF.Sin(Now * 3)), slow = MathF.Abs(MathF.Sin(Now * 2)), light = 0.4f * slow;
        switch (kind)
        {
            case 36:
                foreach (int bone in Fiery)
                {
                    // These four of the list get large red lights, from 1.4 up; the others small
                    // orange ones, from 0.3.
                    if (bone is 12 or 52 or 64 or 98)
                        Glow(Sheets.Light, [bone], 0.2f * fast + 1.4f, new(0.9f, 0, 0));
                    else
                        Glow(Sheets.Light, [bone], 0.2f * fast + 0.3f, new(0.8f, 0.5f, 0.2f));
                }
                break;
            case 37:
                Glow(Sheets.Light, [24, 31, 15, 8, 53, 35], 0.2f * fast + 1.3f, new(0.3f * fast + 0.5f, 0.3f * fast + 0.5f, 0.3f * fast + 0.6f));
                Glow(Sheets.Light, [22, 23, 25, 29, 30, 28, 32, 13, 16, 14, 12, 9, 7, 6, 57, 58, 40, 39], 0.2f * fast + 1.5f, new(0.1f, 0.1f, 0.9f));
                Glow(Sheets.Light, [56, 38, 51, 45], 0.2f * fast + 0.5f, new(0.1f, 0.1f, 0.9f));
                break;
            case 38:
                Glow(Sheets.Flare, [5, 6, 7, 8, 18, 19, 23, 24, 25, 27, 37, 38], 0.2f * slow + 0.6f, new(light + 0.5f, light, light));
                Glow(Sheets.Light, [4, 9, 13, 14, 26, 32, 31, 33], 1.3f, new(light, light + 0.5f, light));
                break;
            case 39:
                Glow(Sheets.Light, [6, 15, 24, 56, 47, 38], 0.2f * fast + 1.5f, new(0.3f * fast + 0.7f, 0.3f * fast + 0.5f, 0.3f * fast + 0.8f));
                break;
            case 43:
                var warm = new Color(light + 1, light + 0.7f, light + 0.2f);
                Glow(Sheets.Flare, [7, 30], 0.2f * slow + 2, warm * 0.5f);
                Glow(Sheets.Flare, [31, 43, 8, 20], 0.2f * slow + 0.5f, warm * 0.25f);
                Glow(Sheets.Flare, [29, 38, 42, 19, 15, 6], 0.2f * slow + 2, new Color(light + 0.5f, light + 0.1f, light + 0.4f) * 0.5f);
                break;
        }
    }

    void Glow(Sheet sheet, ReadOnlySpan<int> places, float scale, Color color)
    {
        foreach (int bone in places)
        {
            // A bone number that the model lacks costs only its own light.
            if (bones.Has(bone))
                sheet.Glow(bones.At(bone), scale, color);
        }
    }
}
