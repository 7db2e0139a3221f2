/*
 * Drives the GUI through a running game: a test opens windows whose callbacks draw controls,
 * queues input as a user would produce it, and runs frames that deliver it. A callback runs once
 * for each GUI event, so several times in a frame, and leaves its results in captured variables
 * or, through Note, in the log. Injected input has no effect until a frame runs, and some of it
 * waits for later frames, so assertions come after Frame, Click or Settle. xUnit makes a new
 * instance for each test, which gives each its own game and log.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class GuiTests : IDisposable
{
    sealed class Window : Component
    {
        public Action Draw = () => { };

        protected internal override void OnGui() => Draw();
    }

    readonly RunningGame game = new();
    readonly List<string> seen = [];

    public void Dispose() => game.Dispose();

    static Window Open(int depth, Action draw)
    {
        var window = new SceneObject("window").Add<Window>();
        (window.GuiDepth, window.Draw) = (depth, draw);
        return window;
    }

    /// <summary>Notes its letter, the kind of the event and, for those of the pointer, where it is and how far it moved.</summary>
    void Note(string name)
    {
        // RawKind still tells what a used event was, while Kind then reads Used. That is why a
        // drag that someone took is logged as "Used" and still has its position.
        var now = Gui.Event;
        string pointer = now.RawKind is GuiEventKind.Press or GuiEventKind.Drag or GuiEventKind.Release
            ? FormattableString.Invariant($" {now.Position.X:0.##},{now.Position.Y:0.##}+{now.Movement.X:0.##},{now.Movement.Y:0.##}") : "";
        seen.Add($"{name} {now.Kind}{pointer}");
    }

    static void Mouse(InputKind kind, float x, float y, int button = 0) =>
        Input.Inject(new(kind) { Id = button, Position = new GuiPoint(x, y).ToScreen() });

    static void Press(float x, float y) => Mouse(InputKind.MouseDown, x, y);
    static void Move(float x, float y) => Mouse(InputKind.MouseMove, x, y);
    static void Release(float x, float y) => Mouse(InputKind.MouseUp, x, y);

    /// <summary>
    /// Lets the keys go in reverse order, so a modifier named first stays down around the rest:
    /// Shift, Tab gives Shift down, Tab down, Tab up, Shift up.
    /// </summary>
    static void Strike(params Key[] keys)
    {
        foreach (var key in keys)
            Input.Inject(new(InputKind.KeyDown) { Key = key });
        foreach (var key in keys.Reverse())
            Input.Inject(new(InputKind.KeyUp) { Key = key });
    }

    static void Type(string text) => Input.Inject(new(InputKind.Text) { Text = text });

    void Click(float x, float y)
    {
        Press(x, y);
        game.Frame();
        Release(x, y);
        game.Frame();
    }

    /// <summary>A key that goes up waits for the frame after the one in which it went down, and all behind it waits too.</summary>
    void Settle()
    {
        // Each strike in a row can cost a frame more, so twelve have to cover the longest series
        // that a test queues before it settles.
        for (int i = 0; i < 12; i++)
            game.Frame();
    }

    [Fact]
    public void Painting_goes_upwards_and_input_downwards()
    {
        Open(5, () => Note("low"));
        Open(-5, () => Note("top"));
        Open(0, () =>
        {
            Note("middle");
            // The pattern takes in both kinds before && applies, so a press and a drag alike are
            // used only left of 100.
            if (Gui.Event.Kind is GuiEventKind.Press or GuiEventKind.Drag && Gui.Event.Position.X < 100)
                Gui.Event.Use();
        });
        game.Frame();
        Assert.Equal(["low Layout", "middle Layout", "top Layout", "low Repaint", "middle Repaint", "top Repaint"], seen);

        // A used press ends there, a used drag doesn't. Movements are added, but never across a press or release.
        seen.Clear();
        Move(5, 5);
        Press(10, 10);
        Move(12, 10);
        Move(15, 11);
        game.Frame();
        // The drag adds up from (15, 11) to the place of the release at (18, 11), which makes 3,0;
        // the release comes after it and has no movement of its own.
        Move(16, 11);
        Release(18, 11);
        game.Frame();
        Assert.Equal(
        [
            "top Press 10,10+0,0", "middle Press 10,10+0,0",
            "top Drag 15,11+5,1", "middle Drag 15,11+5,1", "low Used 15,11+5,1",
            "top Drag 18,11+3,0", "middle Drag 18,11+3,0", "low Used 18,11+3,0",
            "top Release 18,11+0,0", "middle Release 18,11+0,0", "low Release 18,11+0,0",
        ], seen.Where(line => !line.EndsWith("Layout") && !line.EndsWith("Repaint")));
    }

    [Fact]
    public void The_pointer_is_told_in_the_units_of_matrix_and_group()
    {
        Open(0, () =>
        {
            Gui.SetScale(2);
            Gui.BeginGroup(new(10, 20, 100, 100));
            Gui.Turn(90, new(0, 0));
            Note("turned");
            Gui.EndGroup();
            Note("scaled");
        });
        // Scale 2 makes (30, 60) into (15, 30), the group takes off (10, 20) and leaves (5, 10),
        // and the quarter turn makes that (10, -5). The move by 4 is 2 along x when scaled, and -2
        // along y when turned. EndGroup takes back the turn as well as the offset, which is why
        // "scaled" sees neither.
        Press(30, 60);
        Move(34, 60);
        game.Frame();
        Assert.Equal(["turned Press 10,-5+0,0", "scaled Press 15,30+0,0", "turned Drag 10,-7+0,-2", "scaled Drag 17,30+2,0"],
            seen.Where(line => line.Contains('+')).Select(line => line.Replace("-0", "0")));
    }

    [Theory]
    [InlineData(10, 10, 10, 10, true)]
    [InlineData(10, 10, 60, 10, false)] // let go outside
    [InlineData(60, 10, 10, 10, false)] // pressed outside
    [InlineData(10, 45, 10, 45, false)] // on the part that the group hides
    public void A_button_wants_press_and_release_inside(float fromX, float fromY, float toX, float toY, bool clicked)
    {
        int clicks = 0, windows = 0;
        Open(-1, () =>
        {
            // Another window opens while the button is held.
            for (int i = 0; i < windows; i++)
            {
                // Two more buttons now come before the held one. The scopes keep them from
                // changing which control the held button is, so the release still finds it.
                Gui.BeginScope("other" + i);
                Gui.Button(new(200, 200, 10, 10), "x");
                Gui.EndScope();
            }
            Gui.BeginScope("own");
            Gui.BeginGroup(new(0, 0, 100, 40));
            if (Gui.Button(new(0, 0, 50, 50), "x"))
                clicks++;
            Gui.EndGroup();
            Gui.EndScope();
        });
        Press(fromX, fromY);
        game.Frame();
        windows = 2;
        Release(toX, toY);
        game.Frame();
        Assert.Equal((clicked ? 1 : 0, 0), (clicks, Gui.HotControl));
    }

    [Fact]
    public void Leaving_the_window_lets_a_button_go_without_pressing_it()
    {
        int clicks = 0;
        Open(0, () =>
        {
            clicks += Gui.Button(new(0, 0, 50, 50), "x") ? 1 : 0;
            Note("");
        });
        Press(10, 10);
        game.Frame();
        // The loss of focus reaches the window as a release where the pointer last was. That is
        // inside the button, so position alone must not make it a click.
        Input.Inject(new(InputKind.FocusLost));
        game.Frame();
        Assert.Equal((0, 0), (clicks, Gui.HotControl));
        Assert.Contains(" Release 10,10+0,0", seen);
    }

    [Fact]
    public void Only_the_hot_control_hears_the_pointer()
    {
        float value = 0;
        bool on = false;
        Open(0, () =>
        {
            // Ten units of width make one of value, and zero lies at x = 6: 56 gives (56 - 6) / 10
            // = 5, and 81 gives 7.5.
            value = Gui.Slider(new(0, 0, 112, 20), value, 0, 10);
            on = Gui.Toggle(new(0, 30, 100, 20), on, "Música");
            Gui.Enabled = false;
            on = Gui.Toggle(new(0, 60, 100, 20), on, "x");
        });
        Press(56, 10);
        game.Frame();
        Assert.Equal(5, value);
        // This is over the first toggle, yet the slider took the press and keeps the pointer, so
        // it goes on to 7.5 and the toggle stays off.
        Move(81, 40);
        game.Frame();
        Release(81, 40);
        game.Frame();
        Assert.Equal((7.5f, false), (value, on));
        Click(10, 70);
        Assert.False(on);
        game.Click("Música");
        Assert.True(on);
    }

    [Fact]
    public void A_finger_whose_press_was_used_keeps_the_others_away()
    {
        void Touch(InputKind kind, int finger, float x)
        {
            Input.Inject(new(kind) { Id = finger, Position = new GuiPoint(x, 10).ToScreen() });
            game.Frame();
        }
        Open(0, () =>
        {
            if (Gui.Event.RawKind is not (GuiEventKind.Layout or GuiEventKind.Repaint))
                Note("");
            if (Gui.Event.Kind == GuiEventKind.Press && Gui.Event.Position.X < 100)
                Gui.Event.Use();
        });
        Touch(InputKind.TouchDown, 0, 500); // the joystick: nobody uses it
        // The press at 50 is used, and from here finger 1 is the pointer: the move of finger 0 and
        // the press of finger 2 aren't heard. Once finger 1 is up, finger 3 can press.
        Touch(InputKind.TouchDown, 1, 50);
        Touch(InputKind.TouchMove, 0, 510);
        Touch(InputKind.TouchDown, 2, 60);
        Touch(InputKind.TouchMove, 1, 52);
        Touch(InputKind.TouchUp, 1, 52);
        Touch(InputKind.TouchDown, 3, 70);
        Assert.Equal([" Press 500,10+0,0", " Press 50,10+0,0", " Drag 52,10+2,0", " Release 52,10+0,0", " Press 70,10+0,0"], seen);
    }

    [Fact]
    public void Text_is_edited_with_keys()
    {
        string text = "hola";
        var window = Open(0, () =>
        {
            Gui.NameNext("campo");
            text = Gui.TextField(new(0, 0, 200, 30), text, 8);
            // Runs after the field, so it notes only the keys that the field left unused: A while
            // nobody types, later Enter, but not Backspace.
            if (Gui.Event.Kind == GuiEventKind.KeyDown)
                seen.Add(Gui.Event.Key.ToString());
        });
        Settle();
        Strike(Key.A);
        Settle();
        Assert.Equal(("hola", false, "A"), (text, Gui.IsTyping, seen.Single()));

        Gui.Focus("campo");
        Settle();
        Assert.Equal((true, "campo"), (Gui.IsTyping, Gui.FocusedName));
        void Expect(string expected, Action input)
        {
            input();
            Settle();
            Assert.Equal(expected, text);
        }
        seen.Clear();
        Expect("hola ñu", () => Type(" ñu"));
        // Seven of eight places are taken, so one of the three marks fits.
        Expect("hola ñu!", () => Type("!!!"));
        Expect("hola ñu", () => Strike(Key.Backspace));
        Expect("hola ñu", () => Type("😀")); // needs two places
        Expect("hola u", () => { Strike(Key.Left); Strike(Key.Backspace); });
        Expect("hol u", () => { Strike(Key.Home); Strike(Key.Right); Strike(Key.Right); Strike(Key.Right); Strike(Key.Delete); });
        // The caret stands behind "hol" after the last step. Shift and Home select it, the cut
        // leaves " u" with the caret in front, and Delete takes the space. The clipboard now holds
        // "hol" for the pastes that follow.
        Expect("u", () => { Strike(Key.Shift, Key.Home); Strike(Key.Control, Key.X); Strike(Key.Delete); });
        Expect("uholhol", () => { Strike(Key.End); Strike(Key.Control, Key.V); Strike(Key.Control, Key.V); });
        Expect("x", () => { Strike(Key.Control, Key.A); Type("x"); });
        Assert.DoesNotContain("Backspace", seen);

        // Letters that are still being composed are shown, but not part of the text yet.
        Expect("x", () => Input.Inject(new(InputKind.Composing) { Text = "´" }));
        Assert.Contains("x´", game.Texts);
        Expect("xá", () => Type("á"));
        Expect("x", () => Strike(Key.Backspace));
        Expect("x", () => Strike(Key.Enter));
        Assert.Equal("Enter", seen[^1]);

        window.Enabled = false;
        Settle();
        Assert.False(Gui.IsTyping);
    }

    [Fact]
    public void Tab_leads_through_the_fields_of_a_component()
    {
        string[] texts = ["", "b", "", ""];
        Open(0, () =>
        {
            for (int i = 0; i < 3; i++)
                texts[i] = i == 1 ? Gui.PasswordField(new(0, 40, 200, 30), texts[i], 0, Gui.Skin.TextField) : Gui.TextField(new(0, i * 40, 200, 30), texts[i]);
        });
        Open(0, () => texts[3] = Gui.TextField(new(0, 200, 200, 30), texts[3]));
        Click(10, 10);
        Type("1");
        Strike(Key.Tab);
        Type("2"); // in place of what was there
        Strike(Key.Tab);
        Type("3");
        // From the third field this leads back to the first, past the fourth, which belongs to
        // another component. Tab selects what a field holds, so End comes first to keep "1" and
        // make "14".
        Strike(Key.Tab);
        Strike(Key.End);
        Type("4");
        Strike(Key.Shift, Key.Tab);
        Strike(Key.End);
        Type("5");
        Settle();
        Assert.Equal(["14", "2", "35", ""], texts);

        // Alone, a field leaves the key to others.
        Click(10, 210);
        Strike(Key.Tab);
        Type("6");
        Settle();
        Assert.Equal("6", texts[3]);
    }

    [Fact]
    public void The_pointer_places_the_caret_and_selects()
    {
        string text = "abc def", secret = "geheim";
        var style = Gui.Skin.TextField;
        // The x of the gap behind "abc", worked out from the style, so the test doesn't depend on
        // a certain font or padding.
        float letters = style.Padding.Left + style.WidthOf("abc");
        Open(0, () =>
        {
            text = Gui.TextField(new(0, 0, 200, 30), text);
            secret = Gui.PasswordField(new(0, 40, 200, 30), secret, 0, style);
        });
        Click(letters, 10);
        Type("-");
        Settle();
        Assert.Equal("abc- def", text);

        Press(letters, 10);
        Move(0, 10);
        Settle();
        Release(0, 10);
        Strike(Key.Control, Key.C);
        Settle();
        Type("x");
        Settle();
        Assert.Equal("x- def", text);

        // A copy from the password field must leave the clipboard alone: the paste brings the
        // "abc" from before, not "geheim".
        Click(100, 50);
        Strike(Key.Control, Key.A);
        Strike(Key.Control, Key.C);
        Settle();
        Strike(Key.Control, Key.V);
        Settle();
        Assert.Equal("abc", secret);
        Assert.DoesNotContain("abc", game.Texts);

        // Whoever presses where nothing is has finished writing.
        Click(300, 300);
        Assert.False(Gui.IsTyping);
    }

    [Fact]
    public void Wheel_and_finger_move_the_innermost_view()
    {
        Vector2 outer = default, inner = default;
        Open(0, () =>
        {
            // The content is higher than the view by 400 here and by 40 in the inner view, and a
            // view can't scroll further than that.
            outer = Gui.BeginScroll(new(0, 0, 100, 100), outer, new(50, 500));
            inner = Gui.BeginScroll(new(0, 0, 50, 50), inner, new(20, 90));
            Gui.EndScroll();
            Gui.EndScroll();
        });
        void Turn(float x, float y)
        {
            Move(x, y);
            Input.Inject(new(InputKind.MouseWheel) { Position = new GuiPoint(x, y).ToScreen(), Wheel = new(0, -1) });
            game.Frame();
        }
        Turn(10, 10);
        // One notch moves 45, as the outer view shows below. The inner view stops at 40, and the
        // remaining 5 don't go to the outer one.
        Assert.Equal((0, 40), (outer.Y, inner.Y));
        Turn(70, 70);
        Assert.Equal((45, 40), (outer.Y, inner.Y));

        void Touch(InputKind kind, float y)
        {
            Input.Inject(new(kind) { Position = new GuiPoint(70, y).ToScreen() });
            game.Frame();
        }
        Touch(InputKind.TouchDown, 70);
        // The finger goes up by 20 and the content follows it: 45 + 20 = 65.
        Touch(InputKind.TouchMove, 50);
        Touch(InputKind.TouchUp, 50);
        Assert.Equal((65, 40), (outer.Y, inner.Y));
    }

    [Fact]
    public void All_that_was_drawn_is_listed_in_pixels()
    {
        var picture = new Texture(4, 4);
        Open(0, () =>
        {
            Gui.SetScale(2);
            // At scale 2 this covers the pixels from 20 to 60 both ways. The picture is 60 pixels
            // wide and keeps 40 of them; "fuera" begins at 30 in a group 20 high, so it is listed
            // as not visible.
            Gui.BeginGroup(new(10, 10, 20, 20));
            Gui.Picture(new(0, 0, 30, 10), picture);
            Gui.Label(new(0, 0, 20, 20), "Ana");
            Gui.Label(new(0, 30, 20, 20), "fuera");
            Gui.EndGroup();
            // Without a texture nothing is recorded, hence three items and not four.
            Gui.Picture(new(0, 0, 10, 10), null);
        });
        game.Frame();
        var items = GuiRecord.Items.ToArray();
        Assert.Equal([(null, true), ("Ana", true), ("fuera", false)], items.Select(item => (item.Text, item.IsVisible)));
        Assert.Equal((new Rect(20, 20, 60, 20), new Rect(20, 20, 40, 20), picture), (items[0].Area, items[0].Visible, items[0].Texture));
    }

    [Fact]
    public void Turned_groups_cut_whatever_lies_outside()
    {
        // A square of 100 pixels on its tip around (200, 200).
        var clip = new GuiClip();
        clip.SetScreen();
        var turned = new GuiClip();
        turned.SetWithin(clip, new(150, 150, 100, 100), Matrix3x2.CreateRotation(MathF.PI / 4, new(200, 200)));
        // From the middle to a tip it is 50 * √2, about 70.7, so 65 straight down is inside. (245,
        // 245) is 45 + 45 = 90 away along the axes and would be inside only if the square weren't
        // turned.
        Assert.True(turned.Contains(new(200, 265)));
        Assert.False(turned.Contains(new(245, 245)));

        // Cut writes its result over the four corners and can add more, so the span has to be
        // larger than the piece.
        Span<GuiVertex> piece = stackalloc GuiVertex[32];
        (piece[0], piece[1], piece[2], piece[3]) = (new(0, 200, 0, 0, 0, 0), new(400, 200, 1, 0, 0, 0), new(400, 400, 1, 1, 0, 0), new(0, 400, 0, 1, 0, 0));
        int count = turned.Cut(piece, 4);
        float area = 0;
        for (int i = 0; i < count; i++)
        {
            var (corner, next) = (piece[i], piece[(i + 1) % count]);
            area += (corner.X * next.Y - corner.Y * next.X) / 2;
            Assert.True(MathF.Abs(corner.X - 200) + MathF.Abs(corner.Y - 200) < 70.8f);
            // Texture coordinates must follow the new corners: the piece spans x from 0 to 400 and
            // y from 200 to 400, so U is x / 400 and V is (y - 200) / 200.
            Assert.Equal((corner.X / 400, (corner.Y - 200) / 200), (corner.U, corner.V), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.001f);
        }
        Assert.Equal(5000, area, 1f); // the lower half
    }
}
