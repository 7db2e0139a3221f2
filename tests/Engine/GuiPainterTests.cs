/*
 * Paints with the GUI into a window without a screen and compares colours read back from it. The
 * window is treated as a row of twenty places, each ten pixels wide: Place gives the rectangle of
 * one, and Paint returns the colour in the middle of each. A test passes its drawing to Paint,
 * which hangs it on a component for a single frame. The clipboard test keeps its own component for
 * several frames instead, because it needs more than the repaint.
 */
using Orvane.Engine;
using Silk.NET.OpenGL;
using Texture = Orvane.Engine.Texture;

namespace Orvane.Tests;

/// <summary>Draws the GUI off the screen with real OpenGL, and looks at single pixels.</summary>
[Trait("speed", "slow")]
public sealed class GuiPainterTests : IDisposable
{
    sealed class Painter : Component
    {
        public Action Draw = () => { };

        protected internal override void OnGui() => Draw();
    }

    const int WIDTH = 200, HEIGHT = 50;

    readonly RunningGame game;

    /// <summary>
    /// The window comes first, since the game needs its OpenGL; Dispose goes the other way round.
    /// </summary>
    public GuiPainterTests()
    {
        Assert.True(Window.Open(new AppSettings { Headless = true, Width = WIDTH, Height = HEIGHT }, out string reason), reason);
        game = new();
        // The game's start chose a size for its own tests.
        Screen.Width = WIDTH;
        Screen.Height = HEIGHT;
    }

    public void Dispose()
    {
        // Errors of OpenGL do not throw, they wait to be asked for. That must happen while the
        // window is still open.
        Assert.Equal(GLEnum.NoError, Graphics.Gl.GetError());
        game.Dispose();
        Window.Close();
    }

    /// <summary>The colours of the window, one every ten pixels.</summary>
    int[] Paint(Action draw)
    {
        var painter = new SceneObject("painter").Add<Painter>();
        painter.Draw = () =>
        {
            // OnGui also runs for other events, and drawing then would run the test's code more
            // than once.
            if (Gui.Event.IsRepaint)
                draw();
        };
        game.Frame();
        // Removed at once, or it would paint again in the frames of a later call.
        painter.Owner.DestroyNow();

        var pixels = new byte[WIDTH * 4];
        // A camera may have left its own target bound, so the window is chosen before reading.
        Graphics.BindFrameBuffer(0);
        Graphics.Gl.ReadPixels(0, HEIGHT / 2, WIDTH, 1, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        // A place takes 40 bytes, and byte 20 begins its sixth pixel: place 3 is read at x = 35.
        // The three bytes are packed as in 0xRRGGBB.
        return [.. Enumerable.Range(0, WIDTH / 10).Select(i => pixels[i * 40 + 20] << 16 | pixels[i * 40 + 21] << 8 | pixels[i * 40 + 22])];
    }

    static Texture Plain(int rgb, int size = 8, TextureFilter filter = TextureFilter.Linear)
    {
        var texture = new Texture(size, size) { Filter = filter };
        Fill(texture, rgb);
        return texture;
    }

    static void Fill(Texture texture, int rgb)
    {
        for (int i = 0; i < texture.Pixels.Length; i += 4)
            (texture.Pixels[i], texture.Pixels[i + 1], texture.Pixels[i + 2], texture.Pixels[i + 3]) = ((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, 255);
        // Writing into the pixels is not enough: Changed tells the texture that they are new.
        texture.Changed();
    }

    static Rect Place(int index) => new(index * 10, 0, 10, HEIGHT);

    [Theory]
    [InlineData(8, TextureFilter.Linear)]   // in a shared page
    [InlineData(8, TextureFilter.Point)]    // each on its own, more than can be bound at once
    [InlineData(200, TextureFilter.Linear)]
    public void Every_picture_shows_its_own_colours(int size, TextureFilter filter)
    {
        // No channel overflows into the next: the last colour is 20 * 0x0C0B0A = 0xF0DCC8.
        int[] colors = [.. Enumerable.Range(1, 20).Select(i => i * 0x0C0B0A)];
        var textures = Array.ConvertAll(colors, color => Plain(color, size, filter));
        Assert.Equal(colors, Paint(() =>
        {
            for (int i = 0; i < textures.Length; i++)
            {
                Gui.Picture(Place(i), textures[i]);
                textures[i].DestroyNow(); // what was drawn with it still shows
            }
        }));
    }

    [Fact]
    public void More_pictures_than_the_pages_hold_all_show()
    {
        // The product stays below 0x400000, so adding that bit keeps all thousand colours
        // different and none of them black.
        int[] colors = [.. Enumerable.Range(0, 1000).Select(i => i * 0x0123 | 0x400000)];
        Assert.Equal([colors[0], colors[^1], colors[500]], Paint(() =>
        {
            for (int i = 0; i < colors.Length; i++)
            {
                var texture = Plain(colors[i], 128);
                // The first picture has place 0 to itself, and the others cover one another in
                // place 1, where the last must win. Number 500 is also shown in place 2, to catch
                // a loss in the middle.
                Gui.Picture(Place(i == 0 ? 0 : 1), texture);
                if (i == 500)
                    Gui.Picture(Place(2), texture);
            }
        })[..3]);
    }

    [Theory]
    [InlineData(TextureFilter.Linear)]
    [InlineData(TextureFilter.Point)]
    public void A_picture_that_changes_between_two_uses_shows_both(TextureFilter filter)
    {
        var texture = Plain(0xFF0000, filter: filter);
        Assert.Equal([0xFF0000, 0x00FF00, 0], Paint(() =>
        {
            Gui.Picture(Place(0), texture);
            // The first use is already ordered but perhaps not yet drawn. It must keep the red it
            // had then.
            Fill(texture, 0x00FF00);
            Gui.Picture(Place(1), texture);
        })[..3]);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(200)]
    public void Edges_do_not_take_colour_from_the_opposite_side(int size)
    {
        var texture = new Texture(size, 1);
        // The left half is black and clear, the right half white, so any mixing across the edges
        // would give a grey.
        for (int i = 0; i < size; i++)
            texture.Pixels.AsSpan(i * 4, 4).Fill((byte)(i < size / 2 ? 0 : 255));
        Assert.Equal([0, 0xFFFFFF], Paint(() =>
        {
            // A pixel at each end of the picture, enlarged.
            Gui.BeginGroup(Place(0));
            // Each pixel of the picture becomes 30 wide, and the group shows the stretch from 5 to
            // 15. That is nearer to the edge than the pixel's middle at 15, where smoothing would
            // reach for a neighbour outside.
            Gui.Picture(new(-5, 0, size * 30, HEIGHT), texture);
            Gui.EndGroup();
            Gui.BeginGroup(Place(1));
            Gui.Picture(new(15 - size * 30, 0, size * 30, HEIGHT), texture);
            Gui.EndGroup();
        })[..2]);
    }

    [Fact]
    public void Thin_lines_do_not_get_lost()
    {
        Assert.Equal([0xFF0000, 0xFF0000, 0xFF0000, 0], Paint(() =>
        {
            Gui.SetScale(0.4f);
            // At this scale a line of 1 is only 0.4 pixels wide, and the three begin at 5.1, 15.3
            // and 25.5, each at another part of a pixel. Dividing by 0.4 undoes the scale for the
            // places.
            for (int i = 0; i < 3; i++)
                Gui.Fill(new((i * 10 + 5.1f + i * 0.2f) / 0.4f, 0, 1, HEIGHT / 0.4f), Color.Red);
        })[..4]);
    }

    [Fact]
    public void Parts_of_pictures_repeat_and_mirror()
    {
        var texture = Plain(0xFF0000, 2, TextureFilter.Point);
        for (int i = 4; i < 16; i += 8)
            (texture.Pixels[i], texture.Pixels[i + 1]) = (0, 255); // the right half is green
        Assert.Equal([0xFF0000, 0x00FF00, 0xFF0000, 0x00FF00, 0x00FF00, 0xFF0000], Paint(() =>
        {
            // The part is two pictures wide, so red and green come twice in 40 pixels, ten for
            // each half.
            Gui.PicturePart(new(0, 0, 40, HEIGHT), texture, new(0, 0, 2, 1));
            // A negative width runs from 1 back to 0, so green comes before red.
            Gui.PicturePart(new(40, 0, 20, HEIGHT), texture, new(1, 0, -1, 1));
        })[..6]);
    }

    [Fact]
    public void The_clipboard_is_that_of_the_system()
    {
        string text = "añejo";
        var painter = new SceneObject("field").Add<Painter>();
        // The field gives back its text, which goes in again at the next event, so the typing adds
        // up.
        painter.Draw = () => text = Gui.TextField(new(0, 0, 100, 30), text);
        Input.Inject(new(InputKind.MouseDown) { Position = new GuiPoint(90, 10).ToScreen() });
        // Control is pressed before each key and not let go. End drops the selection that A made,
        // so V adds to the text where it would otherwise replace it.
        foreach (var key in new[] { Key.A, Key.C, Key.End, Key.V })
        {
            Input.Inject(new(InputKind.KeyDown) { Key = Key.Control });
            Input.Inject(new(InputKind.KeyDown) { Key = key });
            Input.Inject(new(InputKind.KeyUp) { Key = key });
        }
        for (int i = 0; i < 10; i++)
            game.Frame();
        Assert.Equal(("añejoañejo", "añejo"), (text, Window.Clipboard));
    }

    [Fact]
    public void Groups_colours_and_cameras_keep_their_order()
    {
        var camera = new SceneObject("cámara").Add<Camera>();
        (camera.Enabled, camera.Clear, camera.Target) = (false, CameraClear.Color, new RenderTexture(16, 16));
        Assert.Equal([0xFF0000, 0x0000FF, 0x00FFFF, 0xFF0000, 0x800000, 0], Paint(() =>
        {
            Gui.Fill(new(0, 0, 40, HEIGHT), Color.Red);
            camera.ClearColor = Color.Blue;
            camera.DrawNow();
            // The same target is shown twice in one frame with another colour between. Place 1
            // must keep the blue it had when it was drawn, though the camera then turns it cyan.
            Gui.Picture(Place(1), camera.Target);
            camera.ClearColor = Color.Cyan;
            camera.DrawNow();
            Gui.BeginGroup(Place(2));
            // The picture reaches from 50 before the group to 50 after its start, but the group
            // cuts it to place 2, so place 3 stays red.
            Gui.Picture(new(-50, 0, 100, HEIGHT), camera.Target);
            Gui.EndGroup();
            Gui.Color = Color.White.WithAlpha(0.5f);
            // Half of red over black gives 0x80, which shows that the colour of the GUI also tints
            // fills.
            Gui.Fill(Place(4), Color.Red);
        })[..6]);
    }
}
