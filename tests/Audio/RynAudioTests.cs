/*
 * Plays files and music through RynAudio on a fresh SoundStage and compares the levels that
 * HeardSound reports with values worked out by hand. The stage writes constant waves, so the
 * levels of sounds that play together simply add up. The tests give the files first, start the
 * playing, and let Run load and advance the game before they read a level or the log.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class RynAudioTests : IDisposable
{
    readonly SoundStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The level falls in a straight line to nothing at 1500: at 1200 it is 1 - 1200 / 1500 = 0.2.
    /// Straight to the side, the far ear gets 0.4 of the near one, here 0.2 * 0.4 = 0.08.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0, 1, 1)]
    [InlineData(750, 0, 0.2f, 0.5f)] // half as loud, and to the right
    [InlineData(0, -750, 0.5f, 0.5f)]
    [InlineData(-1200, 0, 0.2f, 0.08f)]
    [InlineData(1500.1f, 0, 0, 0)]
    public void Sounds_come_from_where_they_happen(float x, float z, float left, float right)
    {
        new SceneObject("camera").Add<Camera>();
        stage.Give("Sound/x", 0.5f);
        var heard = new HeardSound();
        // The height of 999 must not count, or the first row could not reach the full level.
        RynAudio.PlayFile("Sound/x", new Vector3(x, 999, z));
        stage.Run(0.1);
        Assert.Equal((left * 0.5f, right * 0.5f), (heard.Level(0), heard.Level(1)), (a, b) => Vector2.Distance(new(a.Item1, a.Item2), new(b.Item1, b.Item2)) < 0.001f);
    }

    /// <summary>
    /// Sixteen sounds play at once: 15 * 0.02 + 0.3 = 0.6. The next one replaces the first new
    /// sound, so the sum stays; the one after it replaces the old sound, which leaves 16 * 0.02 =
    /// 0.32. At 5 seconds each, none ends by itself meanwhile.
    /// </summary>
    [Fact]
    public void The_seventeenth_sound_takes_the_place_of_the_one_that_has_played_longest()
    {
        stage.Give("Sound/old", 0.3f);
        stage.Give("Sound/new", 0.02f);
        var heard = new HeardSound();
        RynAudio.PlayFile("Sound/new");
        stage.Run(0.02);
        RynAudio.PlayFile("Sound/old");
        stage.Run(0.02);
        for (int i = 0; i < 14; i++)
            RynAudio.PlayFile("Sound/new");
        stage.Run(0.1);
        Assert.Equal(0.6f, heard.Level(), 0.001f);
        RynAudio.PlayFile("Sound/new");
        stage.Run(0.1);
        Assert.Equal(0.6f, heard.Level(), 0.001f);
        RynAudio.PlayFile("Sound/new");
        stage.Run(0.1);
        Assert.Equal(0.32f, heard.Level(), 0.001f);
    }

    [Fact]
    public void A_missing_or_damaged_file_is_told_once_and_one_too_far_away_is_not_even_looked_for()
    {
        stage.Game.Expect("[Audio] no se pudo cargar Sound/damaged");
        new SceneObject("camera").Add<Camera>();
        stage.Give("Sound/damaged.ogg", "no sound"u8.ToArray());
        // This file was never given, so a search for it would leave a line in the log.
        RynAudio.PlayFile("Sound/far", new Vector3(1501, 0, 0));
        for (int i = 0; i < 3; i++)
        {
            RynAudio.PlayFile("Sound/none");
            RynAudio.PlayFile("Sound/damaged");
            stage.Run(0.02);
        }
        Assert.Single(stage.Game.Lines, "[Audio] falta Sound/none (.ogg/.wav) en ConvertedAssets");
        Assert.Single(stage.Game.Lines, "[Audio] no se pudo cargar Sound/damaged: el archivo Ogg está dañado");
        Assert.DoesNotContain(stage.Game.Lines, line => line.Contains("Sound/far"));
    }

    [Fact]
    public void The_old_track_fades_out_before_the_new_one_fades_in()
    {
        stage.Give("Music/old", 0.8f, 10);
        stage.Give("Music/new", -0.8f, 10);
        var heard = new HeardSound();
        RynAudio.PlayMusic("old", loop: false);
        // Fades go by real time, as Run does: the levels below are reached although the game's
        // clock runs at a tenth.
        Clock.Scale = 0.1;
        // Fading in takes 1.5 seconds, so half the level is there after 0.75.
        stage.Run(0.75);
        Assert.Equal(0.4f, heard.Level(), 0.03f);
        stage.Run(0.85);
        Assert.Equal(0.8f, heard.Level(), 0.001f);

        // The opposite sign tells the tracks apart. The old one fades out in 0.8 seconds; after
        // 0.85 the new one has barely begun, near -0.8 * 0.05 / 1.5 = -0.03.
        RynAudio.PlayMusic("new", loop: false);
        stage.Run(0.4);
        Assert.Equal(0.4f, heard.Level(), 0.03f);
        stage.Run(0.45);
        Assert.InRange(heard.Level(), -0.05f, 0.02f);
        stage.Run(1.5);
        Assert.Equal(-0.8f, heard.Level(), 0.001f);
        Assert.InRange(heard.Roughness(0, 2.3), 0, 0.001f);

        RynAudio.StopMusic();
        stage.Run(0.9);
        Assert.Equal(0, heard.Level());
        Assert.Equal(["[Audio] música old", "[Audio] música new"], stage.Game.Lines.Where(line => line.Contains("música")));
    }

    [Fact]
    public void A_click_sounds_when_a_control_takes_the_press()
    {
        stage.Give("Sound/iButtonClick", 0.5f);
        new SceneObject("window").Add<ButtonWindow>();
        var heard = new HeardSound();
        Press(200, 200);
        Assert.Equal(0, heard.Level());
        Press(50, 50);
        Assert.Equal(0.5f, heard.Level(), 0.001f);
    }

    void Press(float x, float y)
    {
        // Input counts y from the bottom, the window from the top.
        Input.Inject(new(InputKind.MouseDown) { Position = new(x, Screen.Height - y) });
        stage.Run(0.05);
        Input.Inject(new(InputKind.MouseUp) { Position = new(x, Screen.Height - y) });
        stage.Run(0.05);
    }

    sealed class ButtonWindow : Component
    {
        protected internal override void OnGui()
        {
            bool wasDown = RynAudio.GuiBegin();
            Gui.Button(new(0, 0, 100, 100), "");
            RynAudio.GuiEnd(wasDown);
        }
    }
}
