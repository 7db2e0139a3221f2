/*
 * Gives the lines of a walkthrough their effect: a table pairs each syntax with a function that
 * injects input, waits, checks what was drawn, logged or sent, or takes and compares pictures.
 * Line.Read picks the entry that fits a line, and Play awaits its task before the next line
 * begins. Input steps end by waiting for a frame, so that events of different steps do not fall
 * together. Mouse steps share the remembered pointer, so one line can press and a later one
 * release. A check that does not hold throws WalkthroughFailure.
 */
using System.Numerics;

namespace Orvane.Engine;

partial class Walkthrough
{
    /// <summary>
    /// Line.Read takes the first entry that fits, so a step added later cannot replace an earlier
    /// one that fits the same line. Only the open places count as arguments: "touch 1 down 40 60"
    /// gives 1, 40 and 60 at the indexes 0, 1 and 2.
    /// </summary>
    static readonly List<Step> steps =
    [
        new("wait N", a => WaitGameTime(a.Number(0))),
        new("wait scene W N", a => WaitFor(() => Scenes.ActiveName == a.Text(0), a.Number(1), () => $"the scene is \"{Scenes.ActiveName}\"")),
        new("wait text \"T\" N", a => WaitFor(() => IsShown(a.Text(0)), a.Number(1), ListTexts)),
        new("wait log \"T\" N", a => WaitFor(() => WasLogged(a.Text(0)), a.Number(1), () => "no line of the log has it")),

        new("click \"T\"", a => Click(PlaceOf(a.Text(0)))),
        new("click \"T\" N", a => Click(PlaceOf(a.Text(0), (int)a.Number(1)))),
        new("click under \"T\"", a => Click(PlaceUnder(a.Text(0)))),
        new("click N N", a => Click(new(a.Number(0), a.Number(1)))),
        new("click right \"T\"", a => Click(PlaceOf(a.Text(0)), RIGHT)),
        new("click right N N", a => Click(new(a.Number(0), a.Number(1)), RIGHT)),
        new("press \"T\"", a => Press(PlaceOf(a.Text(0)))),
        new("press N N", a => Press(new(a.Number(0), a.Number(1)))),
        new("release", _ => Release(pointer)),
        new("release N N", a => Release(new(a.Number(0), a.Number(1)))),
        new("wheel N N N", a => Turn(a.Number(0), new(a.Number(1), a.Number(2)))),
        new("drag N N N N N", a => Drag(new(a.Number(0), a.Number(1)), new(a.Number(2), a.Number(3)), a.Number(4))),
        new("touch N down N N", a => Touch(InputKind.TouchDown, a)),
        new("touch N move N N", a => Touch(InputKind.TouchMove, a)),
        new("touch N up N N", a => Touch(InputKind.TouchUp, a)),
        new("type \"T\"", a => Type(a.Text(0))),
        new("key KEY", a => Strike(FindKey(a.Text(0)))),

        new("pause N", a => Pause(a.Number(0))),
        new("restart", _ => LeaveFor(App.Quit)),
        new("kill", _ => LeaveFor(() => System.Diagnostics.Process.GetCurrentProcess().Kill())),

        new("expect text \"T\"", a => Expect(IsShown(a.Text(0)), ListTexts)),
        new("refuse text \"T\"", a => Expect(!IsShown(a.Text(0)), () => "it is drawn")),
        new("expect log \"T\"", a => Expect(WasLogged(a.Text(0)), () => "no line of the log has it")),
        new("refuse log \"T\"", a => Expect(!WasLogged(a.Text(0)), () => "the log has it")),
        new("expect sent \"HEX\"", a => Expect(WasSent(a.Text(0)), ListSent)),

        new("shot W", a => Screenshot.Take(PictureFile(a.Text(0)))),
        new("expect alike W W N", a => ExpectAlike(PictureFile(a.Text(0)), PictureFile(a.Text(1)), a.Number(2))),
        new("expect light W N of W", a => ExpectLight(PictureFile(a.Text(0)), a.Number(1), PictureFile(a.Text(2)))),
    ];

    /// <summary>
    /// Sent as the Id of an event. For touches that same Id is the finger, so LEFT is also finger
    /// 0.
    /// </summary>
    const int LEFT = 0, RIGHT = 1;

    /// <summary>Limits in seconds are meant for a machine with nothing else to do. A busy one has so many times longer, and at least so many frames a second.</summary>
    const int PATIENCE = 4, LEAST_FRAMES = 10;

    /// <summary>Where the mouse, or the first finger of a phone, was last.</summary>
    static GuiPoint pointer;

    /// <summary>Adds a step of the game's own, in the form that <see cref="steps"/> uses.</summary>
    public static void Add(string syntax, Func<WalkArguments, Task> run) => steps.Add(new(syntax, run));

    /// <summary>Presses and lets go, as for a place in the world that the game has found.</summary>
    public static Task Click(GuiPoint place) => Click(place, LEFT);

    static async Task Click(GuiPoint place, int button)
    {
        await Press(place, button);
        await Release(place, button);
    }

    public static async Task Press(GuiPoint place, int button = LEFT)
    {
        // The pointer arrives first: what it hovers over may look different, and only then take the press.
        if (!Device.IsPhone)
            await Move(place);
        Inject(Device.IsPhone ? InputKind.TouchDown : InputKind.MouseDown, place, button);
        await Wait.NextFrame();
    }

    /// <summary>
    /// Without a frame between them, press and release would arrive together; each therefore waits
    /// for its own.
    /// </summary>
    public static async Task Release(GuiPoint place, int button = LEFT)
    {
        // A release elsewhere needs a move first, so that the program sees the pointer arrive.
        // After a press at the same place this is skipped.
        if (place != pointer)
            await Move(place);
        Inject(Device.IsPhone ? InputKind.TouchUp : InputKind.MouseUp, place, button);
        await Wait.NextFrame();
    }

    public static Task Move(GuiPoint place)
    {
        Inject(Device.IsPhone ? InputKind.TouchMove : InputKind.MouseMove, place);
        return Wait.NextFrame();
    }

    /// <summary>Notches of the wheel, positive away from the player.</summary>
    static async Task Turn(float notches, GuiPoint place)
    {
        // Brings the pointer to the place and lets a frame pass before the wheel turns there.
        await Move(place);
        Input.Inject(new(InputKind.MouseWheel) { Position = place.ToScreen(), Wheel = new(0, notches) });
        await Wait.NextFrame();
    }

    /// <summary>
    /// The way follows the clock, not a count of frames: 0.5 s into a drag of 2 s from (0, 0) to
    /// (100, 40) the pointer is at (25, 10).
    /// </summary>
    public static async Task Drag(GuiPoint from, GuiPoint to, float seconds)
    {
        await Press(from);
        double start = Clock.Unscaled;
        for (float way = 0; way < 1;)
        {
            // Capped at 1, so a late frame does not overshoot the target. With zero seconds or
            // less a single move goes straight there.
            way = seconds > 0 ? MathF.Min(1, (float)(Clock.Unscaled - start) / seconds) : 1;
            var place = Vector2.Lerp(from.ToVector(), to.ToVector(), way);
            await Move(new(place.X, place.Y));
        }
        await Release(to);
    }

    static void Inject(InputKind kind, GuiPoint place, int id = 0)
    {
        // Kept for a bare "release" and for Release, which compares its place with it. Every event
        // with a pointer position should come through here or follow a Move.
        pointer = place;
        Input.Inject(new(kind) { Id = id, Position = place.ToScreen() });
    }

    /// <summary>
    /// Takes its finger from the line, so several can be down at once. The remembered pointer stays
    /// as it was.
    /// </summary>
    static Task Touch(InputKind kind, WalkArguments a)
    {
        Input.Inject(new(kind) { Id = (int)a.Number(0), Position = new GuiPoint(a.Number(1), a.Number(2)).ToScreen() });
        return Wait.NextFrame();
    }

    static Task Type(string text)
    {
        // One event for each character, all before the same frame.
        foreach (char letter in text)
            Input.Inject(new(InputKind.Text) { Text = letter.ToString() });
        return Wait.NextFrame();
    }

    static async Task Strike(Key key)
    {
        Input.Inject(new(InputKind.KeyDown) { Key = key });
        // The key stays down for a frame, so that code which looks at its state once a frame can
        // see it.
        await Wait.NextFrame();
        Input.Inject(new(InputKind.KeyUp) { Key = key });
        await Wait.NextFrame();
    }

    static Task Pause(float seconds)
    {
        App.Pause(seconds);
        return Wait.NextFrame();
    }

    /// <summary>
    /// Runs on Clock.Game, unlike WaitFor, and has no time limit. Zero seconds end at once, without
    /// a frame.
    /// </summary>
    static async Task WaitGameTime(float seconds)
    {
        double end = Clock.Game + seconds;
        while (Clock.Game < end)
            await Wait.NextFrame();
    }

    public static async Task WaitFor(Func<bool> isThere, float seconds, Func<string> reason)
    {
        // For 5 seconds the limits are 20 s and 50 frames.
        double end = Clock.Unscaled + seconds * PATIENCE;
        int lastFrame = Clock.Frame + (int)(seconds * LEAST_FRAMES);
        while (!isThere())
        {
            // Both limits must have passed: at one frame a second, 20 s are over after 20 frames,
            // but the wait goes on to the 50th. The condition is asked first, so it may still come
            // true at the very end.
            if (Clock.Unscaled >= end && Clock.Frame >= lastFrame)
                throw new WalkthroughFailure($"not within {seconds * PATIENCE} s; {reason()}.");
            await Wait.NextFrame();
        }
    }

    /// <summary>
    /// Throws at once instead of returning a failed task; Play calls the step inside its try and
    /// catches both. The reason is only built on failure.
    /// </summary>
    static Task Expect(bool holds, Func<string> reason) =>
        holds ? Task.CompletedTask : throw new WalkthroughFailure(reason() + ".");

    /// <summary>
    /// Adds no extension: a line that compares pictures must repeat the name exactly as "shot" had
    /// it.
    /// </summary>
    static string PictureFile(string name) => Path.Combine(shotsFolder, name);

    /// <summary>Some percent may differ: whatever moves.</summary>
    static Task ExpectAlike(string file, string other, float percent)
    {
        float difference = PictureFacts.Difference(file, other);
        return Expect(difference <= percent, () => $"{difference:0.0} % of their pixels differ");
    }

    /// <summary>The middle of a picture has at least this share of another one's light.</summary>
    static Task ExpectLight(string file, float share, string other)
    {
        // A ratio, not percent: 0.3 against 0.4 gives 0.75, which passes a share of 0.7.
        float found = PictureFacts.Brightness(file) / PictureFacts.Brightness(other);
        return Expect(found >= share, () => $"it has {found:0.00} of its light");
    }

    /// <summary>This process plays no further line.</summary>
    static Task LeaveFor(Action end)
    {
        // Must come before the end, since a killed process writes nothing more. It throws without
        // a resume file, and then the program keeps running.
        Remember();
        end();
        // Never completes, so Play stays at this line while the program shuts down, and does not
        // count it as played.
        return new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously).Task;
    }
}
