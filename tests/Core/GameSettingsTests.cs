/*
 * Checks that the options are limited, stored, loaded again and applied to the renderer, the frame
 * rate and the camera. GameSettings is static: Set and its siblings change and store values, Reset
 * forgets those in memory but not the stored ones, and EnsureLoaded reads them back. Tests that
 * change a device or a preference therefore call Reset and EnsureLoaded afterwards.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class GameSettingsTests
{
    [Fact]
    public void Options_are_kept_within_their_limits()
    {
        using var game = new RunningGame();
        // Every number here but the quality's neighbours is judged by its own limits: quality 5
        // becomes 2, volumes stay within 0 and 1, touch ends at 1.6 and the render scale begins at
        // 0.5.
        GameSettings.Set(5, 2, -1, 2, names: false, itemNames: true, musicLoop: true, sound3d: false, renderScale: 0.3f);
        Assert.Equal((2, 1f, 0f, 1.6f, 0.5f), (GameSettings.Quality, GameSettings.MusicVolume, GameSettings.SfxVolume, GameSettings.TouchScale, GameSettings.RenderScale));
        Assert.Equal(0.5f, Renderers.WorldScale);

        // A negative render scale asks for the quality's own, which is 0.7 at quality 0.
        GameSettings.Set(0, 1, 1, 1, true, true, true, true, -1);
        Assert.Equal(0.7f, GameSettings.RenderScale);
        // What the game takes away by itself counts at each quality, down to half of the window.
        GameSettings.AutoScale = 0.85f;
        Assert.Equal(0.595f, GameSettings.RenderScale);
        // 0.7 × 0.6 would be 0.42, so the floor of 0.5 holds; the step before gave 0.7 × 0.85 =
        // 0.595.
        GameSettings.AutoScale = 0.6f;
        Assert.Equal(0.5f, GameSettings.RenderScale);

        // The argument is an index, not a number of samples: 5 is brought down to 2, which stands
        // for 4 samples.
        GameSettings.SetMsaa(5);
        Assert.Equal((4, 2), (GameSettings.Msaa, GameSettings.MsaaIndex));
        GameSettings.SetFps60(false);
        Assert.Equal(30, Screen.FramesPerSecond);
    }

    /// <summary>
    /// Without a stored choice a phone gets 30 frames and other devices 60. A stored 0 or 1
    /// outweighs the device.
    /// </summary>
    [Theory]
    [InlineData(false, null, 60)]
    [InlineData(true, null, 30)]
    [InlineData(false, 0, 30)]
    [InlineData(true, 1, 60)]
    public void Newcomers_get_as_many_frames_as_suit_their_device_and_others_what_they_chose(bool isPhone, int? stored, int frames)
    {
        using var game = new RunningGame();
        Device.IsPhone = isPhone;
        if (stored is { } choice)
            Preferences.Set("zk.fps60", choice);
        GameSettings.Reset();
        GameSettings.EnsureLoaded();
        Assert.Equal(frames, Screen.FramesPerSecond);
    }

    [Fact]
    public void Options_come_back_at_the_next_start()
    {
        using var game = new RunningGame();
        GameSettings.Set(1, 0.25f, 0.5f, 1.2f, names: false, itemNames: false, musicLoop: true, sound3d: false, renderScale: 0.75f);
        GameSettings.SetHudMobile(false);
        GameSettings.SetAlwaysDay(true);
        GameSettings.SetMsaa(2);
        GameSettings.SetFps60(false);

        // Drops the values in memory, so that what is compared below can only come from the
        // preferences.
        GameSettings.Reset();
        GameSettings.EnsureLoaded();
        Assert.Equal((1, 0.25f, 0.5f, 1.2f, 0.75f), (GameSettings.Quality, GameSettings.MusicVolume, GameSettings.SfxVolume, GameSettings.TouchScale, GameSettings.RenderScale));
        Assert.False(GameSettings.ShowNames || GameSettings.ShowItemNames || GameSettings.Sound3D || GameSettings.HudMobile || GameSettings.Fps60);
        Assert.True(GameSettings.MusicLoop && GameSettings.AlwaysDay);
        Assert.Equal(4, GameSettings.Msaa);
        Assert.Contains("[Opciones] Interfaz al iniciar: PC", game.Lines);
    }

    /// <summary>
    /// The quality sets a least distance: 1000 is raised to 6000, but a camera that already sees
    /// farther is left alone.
    /// </summary>
    [Theory]
    [InlineData(1000, 6000)]
    [InlineData(25000, 25000)] // set farther on purpose
    public void Quality_reaches_the_camera(float far, float farAfter)
    {
        using var game = new RunningGame();
        var camera = new SceneObject("c").Add<Camera>();
        camera.Far = far;
        GameSettings.Apply();
        Assert.Equal(farAfter, camera.Far);
    }
}
