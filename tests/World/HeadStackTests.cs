/*
 * Puts figures into a running game, lets frames pass and then reads from GuiRecord which texts
 * were drawn and where, so that overlap is judged by rectangles. The first test uses made-up
 * players and a Painter component that calls HeadStack.Draw in OnGui. The second enters the world
 * with assets and drives it by server commands. Figures must stand before the frames run, because
 * the record is read only afterwards.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class HeadStackTests
{
    [Fact]
    public void Names_in_a_crowd_stay_near_their_players_and_off_each_other()
    {
        using var game = new RunningGame();
        // The camera is not turned, so whatever is 238 high appears at half the screen's height,
        // near or far.
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Far, camera.Owner.Position) = (10000, new(0, 238, -1000));
        new SceneObject("HUD").Add<Painter>();
        PlayerShops.Signs[3] = "Pociones y joyas";

        // One behind the other, and one who stands alone.
        for (int i = 0; i < 4; i++)
            Enter(i, new(0, 0, i * 100));
        Enter(4, new(400, 0, 0));
        game.Frame();
        game.Frame();

        // A text can be recorded more than once, so the last area drawn for it counts.
        var drawn = GuiRecord.Items.ToArray().Where(item => item.Text is not null).GroupBy(item => item.Text!).ToDictionary(group => group.Key, group => group.Last().Area);
        Assert.Equal(["Jugador0", "Jugador1", "Jugador2", "Jugador3", "Jugador4", "Pociones y joyas"], drawn.Keys.Order());
        foreach (var (text, area) in drawn)
            Assert.DoesNotContain(drawn, other => other.Key != text && other.Value.Inset(1).Overlaps(area));

        // Who has room is where the height of names is seen: in the middle of this camera's picture.
        Assert.Equal(Screen.Height / 2f, drawn["Jugador0"].Bottom, 1f);
        Assert.Equal(Screen.Height / 2f, drawn["Jugador4"].Bottom, 1f);
        // Y grows downwards: a crowded name may end up 120 above the middle or 60 below it.
        Assert.All(drawn.Values, area => Assert.InRange(area.Centre.Y, Screen.Height / 2f - 120, Screen.Height / 2f + 60));
    }

    [Fact]
    public void Announcements_and_what_people_say_can_both_be_read()
    {
        const string NEWS = "Mañana a las 20:00 habrá mantenimiento de los servidores: guarden sus cosas y salgan con calma antes de esa hora";
        using var game = RunningGame.InWorld(withAssets: true);
        game.Do("server \"map 0 125 122\"");
        game.Until(() => game.Shows("Lía de las pociones"));
        game.Do($"server \"banner {NEWS}\"");
        game.Until(() => Banners.Shown.Count > 0);
        game.Seconds(1);

        List<string?> speakers = ["Bruno"];
        foreach (var figure in Figures.All)
            speakers.Add(figure.DisplayName);
        // The order of drawing must be kept, since speech is found by the name just before it.
        var drawn = GuiRecord.Items.ToArray().Where(item => item.Text is not null).ToArray();
        // The chat repeats it further down.
        var news = drawn.Where(item => item.Text == NEWS).MinBy(item => item.Area.Y).Area;
        // Below a speaker's name comes what he says.
        var said = drawn.Where((item, i) => speakers.Contains(item.Text) || i > 0 && speakers.Contains(drawn[i - 1].Text)).ToArray();
        // Without this the next check would also pass when nobody spoke.
        Assert.True(said.Length > 4, "somebody speaks");
        Assert.DoesNotContain(said, one => one.Area.Overlaps(news));
    }

    static void Enter(int id, Vector3 place)
    {
        var player = new SceneObject("player") { Position = place }.Add<NetEntity>();
        (player.ServerId, player.DisplayName) = (id, $"Jugador{id}");
    }

    sealed class Painter : Component
    {
        protected internal override void OnGui() => HeadStack.Draw();
    }
}
