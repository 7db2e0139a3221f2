/*
 * Draws a banner once, when the class is initialised, and gives every reader the same array of PNG
 * bytes.
 */
using SkiaSharp;

namespace Orvane.Practice;

/// <summary>What news may show: a banner with a sun over hills.</summary>
static class NoticePicture
{
    const int WIDTH = 480, HEIGHT = 200;

    public static byte[] Png { get; } = Picture.Draw(WIDTH, HEIGHT, canvas =>
    {
        canvas.Fill(new(0, 0, WIDTH, HEIGHT), new(96, 160, 220), new(250, 214, 160));
        canvas.Dot(new(255, 236, 150), 340, 90, 44);
        // Centred below the lower edge (320 against a height of 200), so that only its top shows,
        // as a hill.
        canvas.Dot(new(92, 150, 92), 100, 320, 200);
        canvas.Dot(new(70, 124, 84), 330, 360, 230);
        canvas.Outline(new(4, 4, WIDTH - 4, HEIGHT - 4), new(226, 178, 92), 6, 10);
    }).Png();
}
