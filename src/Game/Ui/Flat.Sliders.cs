/*
 * Runs a whole-number slider within one switch over the event kind: a press takes Gui.HotControl,
 * drags follow until the release, and repaint draws. Pointer positions become values only in
 * ValueAt, so the result stays within 0 and max.
 */
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane;

partial class Flat
{
    /// <summary>A slider over the whole numbers from 0 to max; gives the new value.</summary>
    public static int Slider(Rect bar, int val, int max, float knobW, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        // A negative max counts as 0, which pins the value to 0 and the knob to the left.
        int id = Gui.ControlId(file, line), most = Math.Max(0, max);
        float travel = bar.Width - knobW;
        int result = Maths.Clamp(val, 0, most);
        var e = Gui.Event;

        switch (Gui.KindFor(id))
        {
            // The area hit is three times as high as the bar, one height above and one below.
            case GuiEventKind.Press when new Rect(bar.X, bar.Y - bar.Height, bar.Width, 3 * bar.Height).Contains(e.Position):
                Gui.HotControl = id;
                result = ValueAt(e.Position.X);
                e.Use();
                break;
            case GuiEventKind.Drag when Gui.HotControl == id:
                result = ValueAt(e.Position.X);
                e.Use();
                break;
            case GuiEventKind.Release when Gui.HotControl == id:
                Gui.HotControl = 0;
                e.Use();
                break;
            case GuiEventKind.Repaint:
                Box(new(bar.X, bar.Y + 0.225f * bar.Height, bar.Width, 0.55f * bar.Height), Hex(0x08101F, 0.8f), GoldA, 1);
                float knob = most < 1 ? 0 : travel * result / most;
                Box(new(bar.X + knob, bar.Y, knobW, bar.Height), Gold, GoldL, 2);
                break;
        }
        return result;

        // Half the knob is taken off so that its middle follows the pointer: with a bar of 220
        // from 0, a knob of 20 and max 10, x = 110 gives 100 / 200 * 10 = 5.
        int ValueAt(float x) =>
            most < 1 ? 0 : Maths.Clamp(Maths.Round((x - bar.X - knobW / 2) / MathF.Max(1, travel) * most), 0, most);
    }
}
