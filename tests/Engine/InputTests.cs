/*
 * Checks how queued input is dealt out over frames. Inject only queues; Input.BeginFrame hands
 * over what fits into the next frame and makes the rest wait, so that a press and its release
 * aren't lost by falling into one frame. Input and Device are static, so their state is put back
 * around each test.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class InputTests : IDisposable
{
    public InputTests() => Input.Reset();

    public void Dispose()
    {
        Input.Reset();
        Device.IsPhone = false;
    }

    [Fact]
    public void What_begins_and_ends_between_two_frames_is_seen_in_two()
    {
        // Inside this class Key is the helper method, so the key itself is written as Engine.Key.
        Key(InputKind.KeyDown, Engine.Key.I);
        Key(InputKind.KeyUp, Engine.Key.I);
        Mouse(InputKind.MouseDown, 5, 5);
        Mouse(InputKind.MouseUp, 5, 5);

        Input.BeginFrame();
        Assert.True(Input.WasPressed(Engine.Key.I) && Input.IsHeld(Engine.Key.I) && !Input.WasReleased(Engine.Key.I));
        Assert.False(Input.IsMouseHeld(0)); // all behind the waiting key waits too

        // The key goes up here, and only now does the mouse go down; its release has to wait for a
        // third frame.
        Input.BeginFrame();
        Assert.True(Input.WasReleased(Engine.Key.I) && !Input.IsHeld(Engine.Key.I) && Input.WasMousePressed(0));
        Input.BeginFrame();
        Assert.True(Input.WasMouseReleased(0) && !Input.WasReleased(Engine.Key.I));
        Input.BeginFrame();
        Assert.Equal(0, Input.Events.Length);
    }

    [Fact]
    public void A_finger_begins_where_it_came_down_and_moves_in_the_next_frame()
    {
        Finger(InputKind.TouchDown, 0, 10);
        Finger(InputKind.TouchMove, 0, 30);
        Finger(InputKind.TouchUp, 0, 40);
        Assert.Equal(["0 Began 10", "0 Ended 40", ""], Frames(3));

        Finger(InputKind.TouchDown, 0, 10);
        Finger(InputKind.TouchMove, 0, 30);
        // Another finger needn't wait: it begins in the same frame as finger 0, whose move is put
        // off to the next.
        Finger(InputKind.TouchDown, 1, 50);
        Assert.Equal(["0 Began 10, 1 Began 50", "0 Moved 30, 1 Still 50", "0 Still 30, 1 Still 50"], Frames(3));

        Input.Inject(new(InputKind.FocusLost));
        Assert.Equal(["0 Cancelled 30, 1 Cancelled 50", ""], Frames(2));
    }

    [Fact]
    public void Losing_the_focus_releases_what_is_held_and_the_gui_hears_it()
    {
        Key(InputKind.KeyDown, Engine.Key.Shift);
        Mouse(InputKind.MouseDown, 5, 5);
        Input.Inject(new(InputKind.FocusLost));
        Input.BeginFrame();
        Assert.True(Input.HasFocus);

        Input.BeginFrame();
        Assert.False(Input.IsHeld(Engine.Key.Shift) || Input.IsMouseHeld(0) || Input.HasFocus);
        // The releases come ahead of FocusLost, one for the mouse and one for the key, so whoever
        // follows only the events is left with nothing held.
        Assert.Equal([InputKind.MouseUp, InputKind.KeyUp, InputKind.FocusLost], Input.Events.ToArray().Select(happened => happened.Kind));
    }

    [Fact]
    public void On_a_phone_the_mouse_is_a_finger_and_with_Control_a_second_one()
    {
        Device.IsPhone = true;
        Mouse(InputKind.MouseDown, 10, 0);
        Assert.Equal(["0 Began 10"], Frames(1));
        // Control keeps finger 0 where it is although the mouse goes up, and the next press begins
        // finger 1. Both end once mouse and Control are let go.
        Key(InputKind.KeyDown, Engine.Key.Control);
        Mouse(InputKind.MouseUp, 10, 0);
        Mouse(InputKind.MouseMove, 60, 0);
        Mouse(InputKind.MouseDown, 60, 0);
        Mouse(InputKind.MouseMove, 70, 0);
        Assert.Equal(["0 Still 10, 1 Began 60", "0 Still 10, 1 Moved 70"], Frames(2));
        Mouse(InputKind.MouseUp, 70, 0);
        Key(InputKind.KeyUp, Engine.Key.Control);
        Assert.Equal(["0 Ended 10, 1 Ended 70", ""], Frames(2));
        Assert.False(Input.WasMousePressed(0));
    }

    /// <summary>
    /// The count matters, as each BeginFrame uses up queued input. The spread runs the lambda at
    /// once and in order; a frame without fingers gives "".
    /// </summary>
    static string[] Frames(int count) => [.. Enumerable.Range(0, count).Select(_ =>
    {
        Input.BeginFrame();
        return string.Join(", ", Input.Touches.ToArray().Select(touch => $"{touch.Id} {touch.Phase} {touch.Position.X}"));
    })];

    static void Key(InputKind kind, Key key) => Input.Inject(new(kind) { Key = key });
    static void Mouse(InputKind kind, float x, float y) => Input.Inject(new(kind) { Position = new(x, y) });
    static void Finger(InputKind kind, int id, float x) => Input.Inject(new(kind) { Id = id, Position = new(x, 0) });
}
