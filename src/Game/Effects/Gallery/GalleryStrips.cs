/*
 * Goes through the exhibits without a window and saves one image for each. Show sets the clock so
 * that each frame is one tick; OnLateUpdate then counts the ticks, lets the camera draw into one
 * of four textures at the chosen ones, and takes the screenshot of what OnGui lays side by side.
 * After the last exhibit the program quits.
 */
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>Takes four pictures of each effect, always with the same dice, and saves them side by side.</summary>
[Order(2100)] // after the effects have ticked
sealed class GalleryStrips : Component
{
    const int PICTURE_WIDTH = 320, PICTURE_HEIGHT = 240, TITLE = 22, SEED = 5;

    public const int WIDTH = 4 * PICTURE_WIDTH, HEIGHT = PICTURE_HEIGHT + TITLE;

    static readonly int[] ticks = [4, 8, 16, 24];

    readonly RenderTexture[] pictures = [.. ticks.Select(_ => new RenderTexture(PICTURE_WIDTH, PICTURE_HEIGHT, samples: 1))];
    GalleryStage stage = null!;
    Exhibit[] exhibits = [];
    string folder = "";
    /// <summary>
    /// Begins at 25, so the first frame counts to 26 and goes straight to Next, without a
    /// screenshot of nothing.
    /// </summary>
    int current = -1, tick = ticks[^1] + 1;

    public void Show(GalleryStage where, Exhibit[] what, string shots)
    {
        (stage, exhibits, folder) = (where, what, shots);
        stage.Camera.Target = pictures[0];
        Clock.FixedStep = Effects.TICK_SECONDS;
        Screen.FramesPerSecond = 1000;
    }

    protected override void OnLateUpdate()
    {
        tick++;
        int picture = Array.IndexOf(ticks, tick);
        // The camera draws only in the four chosen frames, so each texture keeps its picture until
        // the strip is saved.
        stage.Camera.Enabled = picture >= 0;
        if (picture >= 0)
            stage.Camera.Target = pictures[picture];
        // Also without a picture: some effects follow what they see in each frame.
        Effects.Draw(stage.Camera);
        // One tick after the last picture, at 25, when all four are finished; Next follows at 26,
        // so the name and the pictures still belong together.
        if (tick == ticks[^1] + 1)
            _ = Screenshot.Take(Path.Combine(folder, FileName));
        else if (tick > ticks[^1])
            Next();
    }

    protected override void OnGui()
    {
        if (current < 0 || current >= exhibits.Length)
            return;
        for (int i = 0; i < pictures.Length; i++)
            Gui.Picture(new(i * PICTURE_WIDTH, TITLE, PICTURE_WIDTH - 2, PICTURE_HEIGHT), pictures[i]);
        Gui.Label(new(6, 0, WIDTH, TITLE), exhibits[current].Name, Gui.Skin.Label with { Align = TextAlign.MiddleLeft });
    }

    string FileName => string.Create(CultureInfo.InvariantCulture, $"{current + 1:000}-{exhibits[current].Name.Replace(' ', '-')}.png");

    void Next()
    {
        current++;
        tick = 0;
        if (current >= exhibits.Length)
        {
            App.Quit();
            return;
        }
        stage.Clear();
        // Seeded after clearing and right before showing, so an exhibit's dice do not depend on
        // those before it.
        Effects.Dice.Seed(SEED);
        exhibits[current].Show(stage);
    }
}
