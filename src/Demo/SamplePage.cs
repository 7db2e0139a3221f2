using System.Numerics;
using System.Runtime.CompilerServices;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>
/// One thing that the GUI can do, drawn into the rectangle that it gets. The page shows the code of the action beside it,
/// ready to be copied.
/// </summary>
sealed record Sample(string Name, float Height, Action<Rect> Draw, [CallerArgumentExpression(nameof(Draw))] string Code = "")
{
    /// <summary>The code as one reads it: without "area =>" and the indentation of the file.</summary>
    public string Code { get; } = Tidy(Code);

    static string Tidy(string code)
    {
        string[] lines = code[(code.IndexOf("=>", StringComparison.Ordinal) + 2)..].Trim().Split('\n');
        if (lines.Length == 1)
            return lines[0];
        return lines[0].TrimEnd() == "{"
            ? Unindent(lines[1..^1], IndentOf(lines[^1]) + 4)
            : lines[0].TrimEnd() + '\n' + Unindent(lines[1..], IndentOf(lines[1]) - 4);
    }

    static string Unindent(string[] lines, int indent) => string.Join('\n', lines.Select(line => line.Length > indent ? line[indent..].TrimEnd() : ""));

    static int IndentOf(string line) => line.Length - line.TrimStart().Length;
}

/// <summary>A page of samples: what it does, how it is written, how it looks.</summary>
sealed partial class SamplePage : Component
{
    const float HEAD = 44, GAP = 12;

    static readonly GuiStyle name = Gui.Skin.Label with { Size = 14, Bold = true, TextColor = new(1, 0.87f, 0.6f) };
    static readonly GuiStyle code = Gui.Skin.Label with { Size = 12, Wrap = true, TextColor = new(0.72f, 0.82f, 0.92f) };

    (string Title, Sample[] Samples)[] sections = [];
    int open;
    Vector2 scroll;

    protected override void OnSetUp()
    {
        GuiDepth = -100_000; // in front of all windows
        sections =
        [
            ("Textos", Texts()),
            ("Controles", Controls()),
            ("Imágenes", Pictures()),
            ("Grupos y matrices", Groups()),
            ("Mundo", World()),
        ];
    }

    protected override void OnGui()
    {
        var page = new Rect(0, 0, Screen.Width, Screen.Height);
        Gui.Fill(page, new(0.10f, 0.10f, 0.14f));
        DrawHead();
        DrawSamples(Rect.FromEdges(0, HEAD, page.Right, page.Bottom));

        // Nothing goes through to the windows behind.
        if (Gui.Event.Kind is GuiEventKind.Press or GuiEventKind.Wheel)
            Gui.Event.Use();
    }

    void DrawHead()
    {
        float x = GAP;
        for (int i = 0; i < sections.Length; i++)
        {
            float width = Gui.Skin.Button.WidthOf(sections[i].Title) + 24;
            Gui.BackgroundColor = i == open ? new(1, 0.8f, 0.45f) : Color.White;
            if (Gui.Button(new(x, 8, width, 28), sections[i].Title))
                (open, scroll) = (i, default);
            x += width + 6;
        }
        Gui.BackgroundColor = Color.White;
        if (Gui.Button(new(Screen.Width - 88 - GAP, 8, 88, 28), "Volver"))
            Enabled = false;
    }

    /// <summary>Name and code stand on the left, the sample itself on the right.</summary>
    void DrawSamples(Rect area)
    {
        var samples = sections[open].Samples;
        float left = MathF.Floor(area.Width * 0.46f), codeWidth = left - 2 * GAP;
        float total = GAP;
        foreach (var sample in samples)
            total += HeightOf(sample, codeWidth) + GAP;

        scroll = Gui.BeginScroll(area, scroll, new(area.Width - 20, total));
        float y = GAP;
        foreach (var sample in samples)
        {
            float height = HeightOf(sample, codeWidth);
            Gui.Fill(new(GAP / 2, y - GAP / 2, area.Width - 20 - GAP, 1), new(1, 1, 1, 0.12f));
            Gui.Label(new(GAP, y, codeWidth, 20), sample.Name, name);
            Gui.Label(new(GAP, y + 20, codeWidth, height - 20), sample.Code, code);
            Gui.BeginScope(sample.Name);
            sample.Draw(new(left, y, area.Width - left - 20 - GAP, sample.Height));
            Gui.EndScope();
            RestoreState();
            y += height + GAP;
        }
        Gui.EndScroll();
    }

    static float HeightOf(Sample sample, float codeWidth) => MathF.Max(sample.Height, 24 + code.HeightOf(sample.Code, codeWidth));

    /// <summary>Samples are free to leave these as they like.</summary>
    static void RestoreState()
    {
        Gui.Color = Gui.BackgroundColor = Color.White;
        Gui.Enabled = true;
    }
}
