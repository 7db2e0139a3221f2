/*
 * Makes the samples of pictures, tints and a mesh drawn among them. The textures and the wheel are
 * made once for the type and kept in static fields, as the actions run over and over; the other
 * sample lists use item and sign too. Tints are left set, since DrawSamples resets them after each
 * sample.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

partial class SamplePage
{
    static readonly Texture item = PaintedPictures.Item(26), sign = PaintedPictures.Sign(), planks = PaintedPictures.Planks("wood", new(0.75f, 0.5f, 0.3f)),
        panel = PaintedPictures.Panel(new(0.2f, 0.3f, 0.45f), new(0.9f, 0.8f, 0.5f));
    static readonly Mesh wheel = MakeWheel();

    static Sample[] Pictures() =>
    [
        new("Imagen: estirada, entera, llena", 64, area =>
        {
            var place = area with { Width = 110 };
            Gui.Picture(place, sign);
            Gui.Picture(place.Moved(120, 0), sign, PictureFit.KeepAspect);
            Gui.Picture(place.Moved(240, 0), sign, PictureFit.Fill);
        }),

        new("Una parte, contada desde abajo a la izquierda", 64, area =>
            Gui.PicturePart(area with { Width = 64 }, sign, new(0.25f, 0.5f, 0.5f, 0.4f))),

        new("En espejo, con tamaños negativos", 64, area =>
        {
            var place = area with { Width = 64 };
            // Starting at 1 with width -1 reads the picture from right to left. The next line does
            // the same with the height and turns it upside down.
            Gui.PicturePart(place, sign, new(1, 0, -1, 1));
            Gui.PicturePart(place.Moved(74, 0), sign, new(0, 1, 1, -1));
        }),

        new("Repetida, más allá de 1", 64, area => Gui.PicturePart(area with { Width = 256 }, planks, new(0, 0, 4, 1))),

        new("En nueve partes: las esquinas no se estiran", 64, area =>
        {
            // Two sizes with the same border of 8: only the parts between the corners differ.
            Gui.NinePart(area with { Width = 200 }, panel, new(8));
            Gui.NinePart(new(area.X + 210, area.Y, 40, 64), panel, new(8));
        }),

        new("Un estilo con fondo, que cambia bajo el puntero", 44, area =>
        {
            // The padding of 40 keeps the caption clear of the star, which ends at 8 + 28 = 36.
            // The star is drawn after the button, or the background would cover it.
            var style = Gui.Skin.Button with
            {
                Normal = new(Color.White, panel),
                Hover = new(Color.Yellow, panel),
                Border = new(8),
                Padding = new(40, 6, 12, 6),
                Align = TextAlign.MiddleLeft,
            };
            Gui.Button(area with { Width = 180 }, "Con su estrella", style);
            Gui.Picture(new(area.X + 8, area.Y + 8, 28, 28), item);
        }),

        new("Color y transparencia", 48, area =>
        {
            var place = area with { Width = 48 };
            Gui.Picture(place, item);
            Gui.Color = new(1, 0.4f, 0.4f);
            Gui.Picture(place.Moved(56, 0), item);
            // Replaces the red tint rather than adding to it, so this picture is only fainter.
            Gui.Color = new(1, 1, 1, 0.35f);
            Gui.Picture(place.Moved(112, 0), item);
        }),

        new("Rectángulo de un color", 20, area => Gui.Fill(area with { Width = 200 }, new(0.3f, 0.7f, 0.5f))),

        new("Una malla entre las imágenes", 84, area =>
        {
            // The order of calls is the order of layers: the wheel covers this bar, and the last
            // bar covers the wheel. With a radius of 40 about y = 42 the wheel spans 2 to 82,
            // within the sample's 84.
            Gui.Fill(new(area.X, area.Y + 10, 120, 30), new(0.5f, 0.3f, 0.6f));
            Gui.DrawMesh(wheel, null, new(area.X + 60, area.Y + 42));
            Gui.Fill(new(area.X, area.Y + 50, 120, 10), new(0.3f, 0.5f, 0.6f));
        }),

        new("Una imagen que falta no dibuja nada", 20, area => Gui.Picture(area, null)),
    ];

    /// <summary>In GUI units: y points down.</summary>
    static Mesh MakeWheel()
    {
        const int sides = 24;
        // Three corners for each wedge, shared with no other, so that a wedge has one flat colour.
        // The first corner of each is never set and stays at zero, the centre.
        var places = new Vector3[sides * 3];
        var colors = new Vector4[sides * 3];
        for (int i = 0; i < sides; i++)
        {
            places[i * 3 + 1] = At(i);
            // For the last wedge At(24) is a full turn and meets At(0), which closes the wheel.
            places[i * 3 + 2] = At(i + 1);
            // The sine keeps each channel between 0.2 and 1; the offsets 2 and 4 set the three
            // channels apart.
            colors.AsSpan(i * 3, 3).Fill(new(0.6f + 0.4f * MathF.Sin(i), 0.6f + 0.4f * MathF.Sin(i + 2), 0.6f + 0.4f * MathF.Sin(i + 4), 1));
        }
        var mesh = new Mesh { Name = "wheel", Vertices = places, Colors = colors };
        // No corners are shared, so the indices simply run from 0 to 71.
        mesh.SetTriangles([.. Enumerable.Range(0, places.Length)]);
        mesh.RecalculateBounds();
        return mesh;

        static Vector3 At(int i) => new(40 * MathF.Sin(MathF.Tau * i / sides), 40 * MathF.Cos(MathF.Tau * i / sides), 0);
    }
}
