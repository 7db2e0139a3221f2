/*
 * Makes the samples of groups, scrolling and the GUI matrix. Inside a group, places count from its
 * corner, so each Begin needs its End before the action returns. RestoreState does not reset the
 * matrix, so the samples that change it put it back themselves.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

partial class SamplePage
{
    static Vector2 listPlace;

    static Sample[] Groups() =>
    [
        new("Un grupo corta lo que sale de él", 64, area =>
        {
            Gui.BeginGroup(area with { Width = 120 });
            Gui.Picture(new(-20, -20, 100, 100), sign);
            // Counted from the outer group. It is 40 by 40, so the fill of 200 by 200 below is cut
            // to that.
            Gui.BeginGroup(new(60, 10, 40, 40));
            Gui.Fill(new(0, 0, 200, 200), new(0.2f, 0.6f, 0.9f, 0.8f));
            Gui.Label(new(4, 4, 100, 20), "Dentro");
            Gui.EndGroup();
            Gui.EndGroup();
        }),

        new("Una lista más larga que su ventana", 110, area =>
        {
            var view = area with { Width = 200 };
            Gui.Box(view);
            // The content is 20 rows of 22, so 440 high in a view of 110. Change the loop's count
            // and this size together.
            listPlace = Gui.BeginScroll(view, listPlace, new(180, 20 * 22));
            for (int i = 0; i < 20; i++)
                Gui.Label(new(8, i * 22, 160, 22), $"Jugador {i + 1}");
            Gui.EndScroll();
        }),

        new("Más grande: todo sigue nítido", 70, area =>
        {
            var before = Gui.Matrix;
            // Applied from left to right: scale, then move, then the former matrix. The picture at
            // x = 100 thus begins 250 from the area's edge and is 60 wide.
            Gui.Matrix = Matrix4x4.CreateScale(2.5f) * Matrix4x4.CreateTranslation(area.X, area.Y, 0) * before;
            Gui.Label(new(0, 0, 100, 20), "Doble y medio");
            Gui.Picture(new(100, 0, 24, 24), item);
            Gui.Matrix = before;
        }),

        new("Girado, también dentro de un grupo", 110, area =>
        {
            var before = Gui.Matrix;
            // Turns 20 degrees a second about the centre of the group below: 15 + 80 / 2 = 55.
            Gui.Turn((float)Clock.Game * 20 % 360, new(area.X + 55, area.Y + 55));
            Gui.BeginGroup(new(area.X + 15, area.Y + 15, 80, 80));
            Gui.Picture(new(0, 0, 100, 100), sign);
            Gui.EndGroup();
            Gui.Matrix = before;
        }),

        new("El puntero en las unidades de aquí", 40, area =>
        {
            Gui.BeginGroup(area);
            Gui.Fill(new(0, 0, 300, 40), new(1, 1, 1, 0.08f));
            // Read after BeginGroup, so it counts from the group's corner.
            var place = Gui.Event.Position;
            Gui.Label(new(8, 10, 300, 20), $"{place.X:0}, {place.Y:0}");
            Gui.EndGroup();
        }),
    ];
}
