/*
 * Drives the camera and the touch stick with made-up input and reads what came of it. Put moves
 * two fingers together for the pinch, while the stick test sends its touches and presses as text
 * commands through RunningGame. Frames must run between inputs, since the camera gets to its new
 * zoom over time.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class FingerTests
{
    [Fact]
    public void Fingers_that_part_bring_the_camera_closer()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        game.Frame(0.04);
        var camera = Scenes.FindFirst<CameraController>()!;
        float before = camera.CurrentZoom;

        Put(InputKind.TouchDown, 600, 660);
        game.Frame(0.04);
        // The fingers start 60 apart and end at 500 and 760, which is 260 apart. The small steps
        // let each frame see a movement.
        for (int spread = 0; spread <= 100; spread += 20)
        {
            Put(InputKind.TouchMove, 600 - spread, 660 + spread);
            game.Frame(0.04);
        }
        Put(InputKind.TouchUp, 500, 760);
        // Time for the zoom to settle before it is read.
        for (int i = 0; i < 20; i++)
            game.Frame(0.04);

        Assert.InRange(camera.CurrentZoom, 1, before * 0.7f);
    }

    [Fact]
    public void A_reset_brings_back_the_first_view()
    {
        using var game = new RunningGame("GameScene");
        var camera = Scenes.FindFirst<CameraController>()!;
        float before = camera.CurrentZoom;

        // 0.6 lies below the limit of 0.7 checked next, so the reset really has something to undo.
        camera.ZoomScale(0.6f);
        game.Frame(1);
        Assert.InRange(camera.CurrentZoom, 1, before * 0.7f);
        CameraController.ResetView();
        game.Frame(1);
        Assert.Equal(before, camera.CurrentZoom, 10f);
    }

    [Theory]
    // how far from the middle, in radii of the stick -> who gets it
    [InlineData(0.5f, true, true)]
    [InlineData(1.5f, true, false)] // a mouse needs what lies beside the stick for clicks
    [InlineData(2.5f, false, false)]
    public void The_stick_is_held_while_another_finger_rests_on_a_button(float away, bool byFinger, bool byMouse)
    {
        using var game = new RunningGame("GameScene");
        Input.HasTouchscreen = true;
        game.Frames(2);
        // Tries a grid of 8 by 8 steps, 160 to a row, for a point that a pane covers, so no
        // button's place is written down here. First throws if there is none.
        var button = Enumerable.Range(0, 20_000).Select(i => new GuiPoint(i % 160 * 8, i / 160 * 8)).First(Pane.Covers);
        // Straight up from the middle of the stick; 0.5 is inside its radius, 1.5 and 2.5 are
        // outside.
        var stick = MobileHud.StickHomeIn.ToGui() + new System.Numerics.Vector2(0, -away * MobileHud.StickR);
        // Invariant keeps the decimal point, which a comma from the machine's own culture would
        // spoil.
        game.Do(FormattableString.Invariant($"touch 1 down {button.X} {button.Y}"));
        game.Do(FormattableString.Invariant($"touch 2 down {stick.X} {stick.Y}"));
        Assert.Equal(byFinger, IsHeld());
        game.Do("touch 1 up 0 0");
        game.Do("touch 2 up 0 0");

        // Both fingers are up by now, so what is held next can only come from the mouse.
        Input.HasTouchscreen = false;
        game.Do(FormattableString.Invariant($"press {stick.X} {stick.Y}"));
        Assert.Equal(byMouse, IsHeld());

        // Only then every point belongs to it.
        static bool IsHeld() => TouchControls.Instance!.IsOverControls(new(640, 200));
    }

    /// <summary>
    /// The ids 1 and 2 stay the same from down to up, which is what makes the events two continuing
    /// touches.
    /// </summary>
    static void Put(InputKind kind, float first, float second)
    {
        Input.Inject(new(kind) { Id = 1, Position = new(first, 500) });
        Input.Inject(new(kind) { Id = 2, Position = new(second, 500) });
    }
}
