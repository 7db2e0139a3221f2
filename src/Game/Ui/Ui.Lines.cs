using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class Ui
{
    /// <summary>An arrowhead in the middle of the rectangle.</summary>
    public static void Chevron(Rect area, bool up, float thick, Color color)
    {
        float rise = 0.16f * area.Height * (up ? 1 : -1), reach = 0.32f * area.Width;
        var tip = area.Centre - new Vector2(0, rise);
        Line(area.Centre + new Vector2(-reach, rise), tip, thick, color);
        Line(tip, area.Centre + new Vector2(reach, rise), thick, color);
    }

    /// <summary>A straight line of some thickness.</summary>
    public static void Line(Vector2 from, Vector2 to, float thick, Color color)
    {
        if (!Gui.Event.IsRepaint)
            return;
        var matrix = Gui.Matrix;
        var middle = (from + to) / 2;
        float length = Vector2.Distance(from, to);
        Gui.Turn(MathF.Atan2(to.Y - from.Y, to.X - from.X) * Maths.RadiansToDegrees, new(middle.X, middle.Y));
        Gui.Fill(new(middle.X - length / 2, middle.Y - thick / 2, length, thick), color);
        Gui.Matrix = matrix;
    }
}
