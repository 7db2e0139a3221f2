/*
 * Makes the samples of labels: alignment, size, colour, wrapping, markup and measuring. Each one
 * derives its style from the skin's label using with, which makes a changed copy and leaves the
 * skin as it is for the rest of the GUI. Heights are fixed beside each name and must hold what the
 * action draws.
 */
using Orvane.Engine;

namespace Orvane.Demo;

partial class SamplePage
{
    static Sample[] Texts() =>
    [
        new("Texto", 24, area => Gui.Label(area, "Buenos días, viajero")),

        new("Nueve alineaciones", 96, area =>
        {
            Gui.Fill(area, new(1, 1, 1, 0.08f));
            // All the labels share one rectangle and stay apart by their alignment alone. A value
            // added to the enum shows up here by itself.
            foreach (var align in Enum.GetValues<TextAlign>())
                Gui.Label(area, align.ToString(), Gui.Skin.Label with { Align = align });
        }),

        new("Tamaños de 6 a 80", 96, area =>
        {
            foreach (int size in (ReadOnlySpan<int>)[6, 8, 10, 12, 14, 18, 24, 36, 50, 80])
            {
                // Aligning at the bottom gives the sizes a common lower edge.
                var style = Gui.Skin.Label with { Size = size, Align = TextAlign.BottomLeft };
                Gui.Label(area, "Ág", style);
                // The rectangle was made for this call, so moving it disturbs no other sample. The
                // width must come from the same style that drew the text, or the letters would
                // overlap or drift apart.
                area.X += style.WidthOf("Ág") + 6;
            }
        }),

        new("Negrita y colores", 24, area =>
        {
            Gui.Label(area, "Oro", Gui.Skin.Label with { Bold = true, TextColor = Color.Yellow });
            Gui.Label(area.Moved(60, 0), "Hielo", Gui.Skin.Label with { TextColor = new(0.6f, 0.85f, 1) });
            Gui.Label(area.Moved(120, 0), "Niebla", Gui.Skin.Label with { TextColor = new(1, 1, 1, 0.4f) });
        }),

        new("Varias líneas", 64, area => Gui.Label(area with { Width = 240 },
            "Con Wrap, el texto sigue en la línea de abajo cuando llega al borde de su rectángulo.",
            Gui.Skin.Label with { Wrap = true })),

        new("Cortado o desbordado", 52, area =>
        {
            // The strip is 22 high and the second label sits 26 lower, which leaves a gap of 4 and
            // ends at 48 of the 52.
            var narrow = new Rect(area.X, area.Y, 110, 22);
            Gui.Fill(narrow, new(1, 1, 1, 0.1f));
            Gui.Label(narrow, "Este texto se corta en el borde", Gui.Skin.Label with { Clip = true });
            Gui.Label(narrow.Moved(0, 26), "Este texto sale de su rectángulo");
        }),

        new("Marcas en el texto", 34, area => Gui.Label(area,
            "Daño <b>excelente</b>: <color=#ff8040>1.250</color> <size=22>¡Crítico!</size>",
            Gui.Skin.Label with { Markup = true, Align = TextAlign.MiddleLeft })),

        new("Lo que escriben otros, sin marcas", 24, area => Gui.Label(area, "<b>Ana</b>: hola")),

        new("Letras y signos", 52, area => Gui.Label(area,
            "ÁÉÍÓÚÜÑ áéíóúüñ ¡! ¿? ª º\n… • – — → ★ × · ▶ ◀ ▾ ✓ ✔ ✘ ●",
            Gui.Skin.Label with { Size = 16 })),

        new("Medir un texto", 30, area =>
        {
            // One style for drawing and measuring, so that the first line is as long as the word.
            var style = Gui.Skin.Label with { Size = 20 };
            Gui.Label(area, "Subrayado", style);
            Gui.Fill(new(area.X, area.Y + 25, style.WidthOf("Subrayado"), 2), Color.Yellow);
            Gui.Fill(new(area.X, area.Y + 28, style.WidthOf("Subrayado", 3), 2), Color.Cyan);
        }),

        new("Números que cambian, sin memoria nueva", 24, area =>
        {
            Span<char> text = stackalloc char[32];
            // Formats straight into the stack buffer without making a string. If the text needs
            // more than 32 characters, length is 0 and the label stays empty. Only the first
            // length characters are valid, hence the slice.
            text.TryWrite(Cultures.Player, $"{Clock.Game:N1} segundos", out int length);
            Gui.Label(area, text[..length]);
        }),
    ];
}
