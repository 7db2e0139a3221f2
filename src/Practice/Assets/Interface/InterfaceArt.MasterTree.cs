/*
 * Draws the board of the master skills, the box of a node and eight arrows. The board is drawn
 * whole and then cut into two files, so that leather, lines and columns run on across the cut. Box
 * and arrows are small pictures with free space to the right and below. The arrows share one local
 * function, which takes the way from tail to tip.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>The tree of master skills: a board with three columns, the nodes' boxes, and the arrows between them.</summary>
static partial class InterfaceArt
{
    static void MasterTree(AssetFolder assets, int seed)
    {
        const int WIDE = 640, HIGH = 428, LEFT = 512;
        var leather = Leather(seed + 1);
        var board = Sprite(WIDE, HIGH, canvas =>
        {
            Board(canvas, leather, WIDE, HIGH);
            canvas.Fill(new(10, 3, WIDE - 10, 24), new(70, 62, 60), new(30, 27, 34), 4);
            canvas.Outline(new(10, 3, WIDE - 10, 24), Palette.Gold, 1.2f, 4);
            Action<SKCanvas, float, float>[] signs = [(c, _, _) => Mini(c, Pennant), StarSign, (c, _, _) => Mini(c, Crossed)];
            for (int column = 0; column < 3; column++)
            {
                // Columns start at 9, 219 and 429 and are 202 wide, so the last ends at 631 and
                // leaves the same 9 units as on the left.
                float x = 9 + column * 210;
                canvas.Fill(new(x, 44, x + 202, 421), new(12, 12, 20, 130), new(34, 36, 52, 130), 5);
                canvas.Outline(new(x, 44, x + 202, 421), Palette.Bronze, 1.2f, 5);
                canvas.Dot(Palette.Bronze, x + 101, 40, 13.4f);
                canvas.Dot(new(36, 34, 44), x + 101, 40, 12);
                canvas.Save();
                // Signs draw around 0, 0, so the origin goes to the middle of the disc and back
                // before the next column.
                canvas.Translate(x + 101, 40);
                signs[column](canvas, 0, 0);
                canvas.Restore();
            }
        });
        // The cut is at 512 of 640 units, which leaves 128 for the second file. Cut's bounds are
        // multiplied by FINE, unlike the drawing's own units.
        Save(assets, "new_Master_back01.jpg", Cut(board, 0, 0, LEFT * FINE, HIGH * FINE));
        Save(assets, "new_Master_back02.jpg", Cut(board, LEFT * FINE, 0, (WIDE - LEFT) * FINE, HIGH * FINE));

        // The game takes what it needs from the top left corner of these.
        Save(assets, "new_Master_box.tga", Sprite(64, 64, canvas =>
        {
            Plaque(canvas, new(1, 0.5f, 48, 37.5f));
            Recess(canvas, new(6, 3, 30, 35), 2);
            Recess(canvas, new(37, 21, 47, 36), 2);
        }));
        // The points run from tail to tip, and at least two are needed, since the last two give
        // the direction.
        Arrow("01", 32, 8, new(0, 3.5f), new(25, 3.5f));
        Arrow("02", 32, 8, new(27, 3.5f), new(3, 3.5f));
        Arrow("03", 8, 16, new(3.5f, 0), new(3.5f, 9));
        Arrow("04", 8, 64, new(3.5f, 0), new(3.5f, 45));
        Arrow("05", 64, 32, new(1, 2), new(39, 2), new(39, 27));
        Arrow("06", 64, 32, new(41, 2), new(3.5f, 2), new(3.5f, 27));
        Arrow("07", 64, 32, new(2, 0), new(2, 11), new(36, 11), new(36, 24));
        Arrow("08", 64, 32, new(37, 27), new(37, 3), new(4, 3));

        void Arrow(string number, float width, float height, params SKPoint[] way) => Save(assets, $"new_Master_arrow{number}.tga", Sprite(width, height, canvas =>
        {
            SKPoint tip = way[^1], before = way[^2];
            // Direction of the last step with length 1; the floor of 1 prevents a division by zero
            // if both points coincide. Arrow 01 gives x = 1 and y = 0, so its head reaches from 22
            // to 27.6 and from 0.3 to 6.7 in height.
            float length = MathF.Max((tip - before).Length, 1), x = (tip.X - before.X) / length, y = (tip.Y - before.Y) / length;
            canvas.Line(new(40, 24, 12), 3, way);
            canvas.Line(Palette.Gold, 1.6f, way);
            canvas.Polygon(Palette.Cream, new(tip.X + x * 2.6f, tip.Y + y * 2.6f), new(tip.X - x * 3 - y * 3.2f, tip.Y - y * 3 + x * 3.2f), new(tip.X - x * 3 + y * 3.2f, tip.Y - y * 3 - x * 3.2f));
        }));

        // Gives a sign that asks for a colour the shape of the other signs in the array.
        static void Mini(SKCanvas canvas, Action<SKCanvas, SKColor> sign) => sign(canvas, Palette.Gold);
    }
}
