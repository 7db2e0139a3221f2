/*
 * Turns drag events into Yaw and Pitch in OnGui, then applies these angles and the held keys once
 * a frame in OnLateUpdate. Moves by wheel, pinch and keys end in Walk, which keeps the camera on
 * the map and above the ground. Walk looks for the layer called Ground, which World.Build names
 * before it adds the camera.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>Looks around: drag to turn, keys to walk, wheel or two fingers to go forwards and back.</summary>
[Order(10)]
sealed class ViewCamera : Component
{
    const float WALK = 700, EYES = 150;

    float pinch;

    /// <summary>In degrees, from +z towards +x.</summary>
    public float Yaw { get; set; }
    /// <summary>In degrees, positive looks down.</summary>
    public float Pitch { get; set; } = 14;

    protected override void OnSetUp() => GuiDepth = 1000; // below all windows: gets only what they leave

    protected override void OnGui()
    {
        int id = Gui.ControlId();
        var now = Gui.Event;
        switch (Gui.KindFor(id))
        {
            case GuiEventKind.Press:
                Gui.HotControl = id;
                now.Use();
                break;
            case GuiEventKind.Drag when Gui.HotControl == id:
                Yaw += now.Movement.X * 0.2f;
                Pitch = Maths.Clamp(Pitch + now.Movement.Y * 0.2f, -60, 85);
                now.Use();
                break;
            case GuiEventKind.Wheel:
                Walk(Owner.Forward * (now.Wheel.Y * -40));
                now.Use();
                break;
        }
    }

    protected override void OnLateUpdate()
    {
        // Comes first, as the directions used below follow from it.
        Owner.LocalRotation = Turn.Euler(Pitch, Yaw, 0);
        Walk(Owner.Forward * Pinch() * 4);
        if (Gui.IsTyping)
            return;
        float ahead = Axis(Key.W, Key.S) + Axis(Key.Up, Key.Down), aside = Axis(Key.D, Key.A) + Axis(Key.Right, Key.Left);
        // Opposite keys cancel to 0 as well, and a zero vector has no direction to normalise.
        if (ahead == 0 && aside == 0)
            return;
        var forward = Vector3.Transform(Vector3.UnitZ, Turn.Euler(0, Yaw, 0));
        Walk((forward * ahead + Owner.Right * aside).Normalised() * (WALK * (Input.IsHeld(Key.Shift) ? 3 : 1) * Clock.StepF));
    }

    static float Axis(Key more, Key less) => (Input.IsHeld(more) ? 1 : 0) - (Input.IsHeld(less) ? 1 : 0);

    /// <summary>How much further two fingers are apart than in the last frame.</summary>
    float Pinch()
    {
        // Gives 0 in the first frame with two fingers, so that nothing jumps: distances of 0, 200
        // and 230 give 0, 0 and 30.
        float before = pinch;
        pinch = Input.Touches.Length == 2 ? Vector2.Distance(Input.Touches[0].Position.ToVector(), Input.Touches[1].Position.ToVector()) : 0;
        return before > 0 && pinch > 0 ? pinch - before : 0;
    }

    void Walk(Vector3 way)
    {
        var place = Owner.LocalPosition + way;
        float edge = Ground.TILES * Ground.TILE - 200;
        place = Vector3.Clamp(place, new(200, 0, 200), new(edge, 6000, edge));
        // The ray starts above the greatest height of 6000. The ground only lifts the camera:
        // downhill it keeps its height.
        if (Rays.Down(place with { Y = 9000 }, 10_000, Layers.MaskOf("Ground"), out var hit))
            place.Y = MathF.Max(place.Y, hit.Point.Y + EYES);
        Owner.LocalPosition = place;
    }
}
