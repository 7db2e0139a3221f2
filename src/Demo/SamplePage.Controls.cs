/*
 * Makes the samples of buttons, fields and sliders, and one control built by hand. The actions run
 * again for each GUI event, so what the player changes is kept in static fields: a control takes
 * the present value and returns the new one. SamplePage shows the source text of an action beside
 * it, so an edit inside one also changes what the page displays.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

partial class SamplePage
{
    static int presses, hidden;
    static bool music = true;
    static float volume = 0.6f;
    static string hero = "Ñandú", password = "secreto", note = "";
    static Vector2 piece;

    static Sample[] Controls() =>
    [
        new("Botón", 30, area =>
        {
            if (Gui.Button(area with { Width = 130 }, "Púlsame"))
                presses++;
            Gui.Label(area.Moved(144, 6), $"Pulsado {presses} veces");
        }),

        new("Botón con estilo propio", 40, area =>
        {
            var style = Gui.Skin.Button with { Size = 18, Bold = true, TextColor = Color.Yellow };
            // Left set on purpose of the sample: DrawSamples calls RestoreState after each one.
            Gui.BackgroundColor = new(0.4f, 0.8f, 0.5f);
            Gui.Button(area with { Width = 200 }, "Aceptar misión", style);
        }),

        new("Botón invisible, sobre un dibujo", 40, area =>
        {
            var place = area with { Width = 40 };
            // The picture comes first, and the button without a caption takes presses over the
            // same rectangle.
            Gui.Picture(place, item);
            if (Gui.Button(place))
                hidden++;
            Gui.Label(area.Moved(50, 11), $"Tocado {hidden} veces");
        }),

        new("Interruptor", 26, area => music = Gui.Toggle(area with { Width = 160 }, music, music ? "Música: sí" : "Música: no")),

        new("Deslizador", 26, area =>
        {
            volume = Gui.Slider(area with { Width = 180 }, volume, 0, 1);
            Gui.Label(area.Moved(194, 3), volume.ToString("P0", Cultures.Player));
        }),

        new("Campo de texto, diez letras como mucho", 28, area => hero = Gui.TextField(area with { Width = 180 }, hero, 10)),

        new("Contraseña", 28, area => password = Gui.PasswordField(area with { Width = 180 }, password, 20, Gui.Skin.TextField)),

        new("Dar el teclado a un campo", 28, area =>
        {
            // The name goes to the control that follows, so this must stand directly before the
            // field. Focus finds the field by the same name.
            Gui.NameNext("nota");
            note = Gui.TextField(area with { Width = 180 }, note);
            if (Gui.Button(new(area.X + 190, area.Y, 90, 28), "Escribir"))
                Gui.Focus("nota");
            Gui.Label(area.Moved(290, 6), Gui.IsTyping ? "El teclado escribe" : "El teclado juega");
        }),

        new("Apagados", 30, area =>
        {
            // Holds for the controls below until RestoreState turns it on again. Their results are
            // dropped, so nothing is stored.
            Gui.Enabled = false;
            Gui.Button(area with { Width = 100 }, "No ahora");
            Gui.Toggle(new(area.X + 110, area.Y, 100, 26), true, "Fijo");
            Gui.Slider(new(area.X + 220, area.Y, 100, 26), 0.3f, 0, 1);
        }),

        new("Caja, dos veces para oscurecer más", 40, area =>
        {
            Gui.Fill(area with { Width = 300 }, new(0.9f, 0.7f, 0.4f));
            Gui.Box(new(area.X + 10, area.Y + 5, 130, 30), "Una vez");
            // The first box has no caption, so the text is drawn once, above both layers.
            Gui.Box(new(area.X + 150, area.Y + 5, 130, 30));
            Gui.Box(new(area.X + 150, area.Y + 5, 130, 30), "Dos veces");
        }),

        new("Un control propio: arrastra la pieza", 70, area =>
        {
            // Asked for on every event, before any branch, so that the id stays the same from the
            // press to the drag.
            int id = Gui.ControlId();
            var place = new Rect(area.X + piece.X, area.Y + piece.Y, 30, 30);
            var kind = Gui.KindFor(id);
            // Being the hot control lets the piece follow the drag even when the pointer has left
            // it.
            if (kind == GuiEventKind.Press && place.Contains(Gui.Event.Position))
                Gui.HotControl = id;
            // The piece is 30 wide and high, so limits of 250 and 40 keep it within the strip of
            // 280 by 70.
            if (kind == GuiEventKind.Drag && Gui.HotControl == id)
                piece = Vector2.Clamp(piece + Gui.Event.Movement, default, new(250, 40));
            Gui.Fill(area with { Width = 280 }, new(1, 1, 1, 0.08f));
            Gui.Fill(place, Gui.HotControl == id ? Color.Yellow : Color.Cyan);
        }),
    ];
}
