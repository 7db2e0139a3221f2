using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>One event for thirty open windows with 1,500 pictures and 400 texts.</summary>
static class GuiBench
{
    const int WINDOWS = 30;

    public static void Run()
    {
        Stage.Start("Windows", Build);
        Stage.Print("gui.ms", Stage.Measure(RunEvents, 1000), "ms");
        App.Stop();
    }

    /// <summary>A frame without input sends two events, layout and repaint. One alone costs less.</summary>
    public static void RunEvents()
    {
        // Vertices go into the memory of the frame, which the cameras' drawing would begin anew.
        FrameStream.BeginFrame();
        Gui.RunFrame();
    }

    internal static Texture MakePicture(int number)
    {
        var picture = new Texture(32, 32) { Name = "picture" + number };
        picture.Pixels.AsSpan().Fill((byte)(100 + number * 3));
        return picture;
    }

    static void Build()
    {
        for (int i = 0; i < WINDOWS; i++)
            new SceneObject("Window").Add<FullWindow>().Number = i;
    }
}

sealed class FullWindow : Component
{
    const int PICTURES = 50;

    static readonly Texture[] pictures = [.. Enumerable.Range(0, 40).Select(GuiBench.MakePicture)];

    readonly string[] texts = new string[14];

    public int Number { get; set; }

    protected internal override void OnSetUp()
    {
        for (int i = 0; i < texts.Length; i++)
            texts[i] = $"Ventana {Number}, línea {i}";
    }

    protected internal override void OnGui()
    {
        var place = new Rect(20 + Number % 6 * 310, 20 + Number / 6 * 200, 300, 190);
        Gui.BeginScope("Window");
        Gui.BeginGroup(place);
        Gui.Box(new(0, 0, place.Width, place.Height));
        for (int i = 0; i < PICTURES; i++)
            Gui.Picture(new(4 + i % 10 * 29, 4 + i / 10 * 16, 28, 15), pictures[(i + Number) % pictures.Length]);

        // 30 windows share 400 texts.
        int count = Number % 3 == 0 ? 14 : 13;
        for (int i = 0; i < count; i++)
            Gui.Label(new(4 + i % 2 * 146, 86 + i / 2 * 14, 146, 14), texts[i]);
        Gui.EndGroup();
        Gui.EndScope();
    }
}
