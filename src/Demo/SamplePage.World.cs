/*
 * Makes the samples that bring the 3D world into the GUI. SetStage puts a model and its own camera
 * far away and must run before these samples are drawn, as Stage is empty until then. The samples
 * turn the model, let the camera draw into its target and show that target as a picture.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

partial class SamplePage
{
    const int STAGE_LAYER = 9;

    /// <summary>Somebody who stands far from the plaza, in front of a camera that draws only when it is asked.</summary>
    public static (SceneObject Model, Camera Camera) Stage { get; private set; }

    public static void SetStage(SceneObject model)
    {
        model.Position = new(-90_000);
        model.SetLayerOfAll(STAGE_LAYER);
        var camera = new SceneObject("Portrait camera") { LocalPosition = new(-90_000, -90_000 + 95, -90_000 - 330) }.Add<Camera>();
        // Kept off, so that it draws only through DrawNow.
        camera.Enabled = false;
        camera.FieldOfView = 36;
        camera.Near = 10;
        camera.LayerMask = 1 << STAGE_LAYER;
        camera.Clear = CameraClear.Color;
        // A transparent background lets the fill behind the portrait show through.
        camera.ClearColor = Color.Clear;
        // Twice the 160 by 200 of the samples, so the shape matches.
        camera.Target = new(320, 400, samples: 4) { Name = "portrait" };
        Stage = (model, camera);
    }

    static Sample[] World() =>
    [
        new("Un modelo dentro de la ventana", 200, area =>
        {
            var (model, camera) = Stage;
            // OnGui also runs for input events; drawing the model then would be wasted work.
            if (Gui.Event.IsRepaint)
            {
                model.LocalRotation = Turn.About(Vector3.UnitY, (float)Clock.Game * 40);
                camera.DrawNow();
            }
            Gui.Fill(area with { Width = 160 }, new(0.3f, 0.35f, 0.5f));
            Gui.Picture(area with { Width = 160 }, camera.Target);
        }),

        new("Tres dibujos en la misma pasada", 200, area =>
        {
            var (model, camera) = Stage;
            // The three share one target, so each picture is placed before the next drawing
            // replaces it. The turns are 180, 240 and 300 degrees.
            for (int i = 0; i < 3 && Gui.Event.IsRepaint; i++)
            {
                model.LocalRotation = Turn.About(Vector3.UnitY, 180 + i * 60);
                camera.DrawNow();
                Gui.Picture(new(area.X + i * 110, area.Y, 160, 200), camera.Target);
            }
        }),

        new("De un punto del mundo a la pantalla", 24, area =>
        {
            if (Camera.Main is not { } camera)
                return;
            var (point, depth) = camera.ToScreen(new(Ground.CENTRE, 0, Ground.CENTRE));
            // A point behind the camera has no useful place on the screen, so depth is tested
            // first.
            Gui.Label(area, depth > 0 ? $"La fuente está en {point.X:0}, {point.Y:0}" : "La fuente queda detrás");
        }),
    ];
}
