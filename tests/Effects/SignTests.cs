/*
 * Draws one sign into a tiny picture and reads the pixel in its middle. The constructor opens a
 * window without a screen, starts a game on it and sets up a camera that draws only when told to.
 * Below then goes through one drawing by hand: look, mark, draw the sheets, draw the camera, read.
 * Each call marks the sign anew.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Looks down on white ground, drawn off the screen with real OpenGL.</summary>
[Trait("speed", "slow")]
public sealed class SignTests : IDisposable
{
    const int SIZE = 16;

    readonly RunningGame game;
    readonly Camera camera;

    public SignTests()
    {
        Assert.True(Window.Open(new AppSettings { Headless = true, Width = SIZE, Height = SIZE }, out string reason), reason);
        game = new();
        Preferences.Set("zk.assets", game.Folder);
        ClientConfig.Reset();
        // The test draws the sheets itself, so the runner that works on effects every frame has to
        // go.
        Scenes.FindFirst<EffectsRunner>()!.Owner.Destroy();

        // A quarter turn about X makes the camera look straight down from a height of 500. With a
        // half height of 50 it sees 100 units on 16 pixels.
        camera = new SceneObject("cámara") { LocalPosition = new(0, 500, 0), LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2) }.Add<Camera>();
        camera.Enabled = false;
        camera.IsOrthographic = true;
        camera.HalfHeight = 50;
        camera.Clear = CameraClear.Color;
        camera.ClearColor = Color.White;
        camera.Target = new RenderTexture(SIZE, SIZE);
    }

    public void Dispose()
    {
        game.Dispose();
        Window.Close();
    }

    [Fact]
    public void A_sign_lies_in_a_shade_as_soon_as_it_is_seen_itself_and_leaves_the_light_of_a_fire()
    {
        var sign = new Sheet("signo.jpg");
        // As long as there is no picture there must be no shade either.
        Assert.Equal([255, 255, 255], Below(sign));

        // A black picture adds no light, so only its shade is seen.
        Directory.CreateDirectory(Path.Combine(game.Folder, "Effect"));
        File.WriteAllBytes(Path.Combine(game.Folder, "Effect", "signo.tga"), [0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 1, 0, 24, 0, 0, 0, 0]);
        game.Seconds(6);
        Assert.All(Below(sign), part => Assert.InRange(part, 50, 200));

        Lamps.Add(default, new(1, 0.3f, 0), tiles: 4);
        Lamps.Publish(default);
        var inFirelight = Below(sign);
        // The lamp is full in red and has no blue, so red comes back to white while blue stays in
        // the shade.
        Assert.Equal(255, inFirelight[0]);
        Assert.InRange(inFirelight[2], 50, 200);
    }

    /// <summary>The colour of the ground in the middle of a red sign.</summary>
    byte[] Below(Sheet sign)
    {
        View.Look(camera);
        sign.Mark(default, 100, new(1, 0.4f, 0.2f));
        SheetBatch.DrawAll(camera);
        camera.DrawNow();
        // Four bytes a pixel: the one at 8, 8 begins at (8 * 16 + 8) * 4 = 544. Three are taken,
        // without alpha.
        return camera.Target!.Pixels.AsSpan((SIZE / 2 * SIZE + SIZE / 2) * 4, 3).ToArray();
    }
}
