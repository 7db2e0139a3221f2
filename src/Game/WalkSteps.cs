using System.Net.Http;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The steps of walkthroughs that need to know the game.</summary>
static partial class WalkSteps
{
    /// <summary>How far above its feet a figure is clicked.</summary>
    const float CHEST = 80;

    /// <summary>How many seconds a click waits for what it is meant for.</summary>
    const float PATIENCE = 3;

    /// <summary>How the practice server gets its orders; a test has it in its own process.</summary>
    public static Func<string, Task> TellServer { get; set; } = PostCommand;

    public static void Register()
    {
        Walkthrough.HasNews = static () => GameWindow.IsAnyNew || Dealings.IsNew;
        Walkthrough.Add("server \"T\"", a => TellServer(a.Text(0)));
        Walkthrough.Add("click tile N N", a => ClickTile((int)a.Number(0), (int)a.Number(1)));
        Walkthrough.Add("wait tile N N N", a => WaitForTile((int)a.Number(0), (int)a.Number(1), a.Number(2)));
        Walkthrough.Add("walk to N N", a => WalkTo((int)a.Number(0), (int)a.Number(1)));
        Walkthrough.Add("click entity \"T\"", a => ClickEntity(a.Text(0)));
        Walkthrough.Add("click character \"T\"", a => ClickCharacter(a.Text(0)));
        RegisterEntering();
        RegisterWindows();
        RegisterDevices();
        Walkthrough.Add("read \"T\" of \"T\"", a => ReadChapter(a.Text(0), a.Text(1)));
    }

    /// <summary>The practice server takes commands on the port to which the game connects.</summary>
    static async Task PostCommand(string command)
    {
        string address = $"http://{new Uri(ClientConfig.ProxyUrl()).Authority}/command";
        try
        {
            await Web.PostText(address, command);
        }
        catch (HttpRequestException error)
        {
            throw new WalkthroughFailure(error.Message);
        }
    }

    static Task ClickTile(int x, int y) => ClickWorld(GroundOf(x, y));

    static Vector3 GroundOf(int x, int y)
    {
        var centre = RynSpace.TileCenter(x, y);
        return centre with { Y = RynSpace.GroundHeight(centre.X, centre.Z, 0) };
    }

    static Task WaitForTile(int x, int y, float seconds)
    {
        static (int, int)? Tile() => Hero.Figure is { } hero ? (hero.TileX, hero.TileY) : null;
        return Walkthrough.WaitFor(() => Tile() == (x, y), seconds, () => $"the hero is at {Tile()}");
    }

    /// <summary>As a player finds his way: he clicks on ground that he sees, stands, and clicks again. Ends beside the tile, or with the hero's death.</summary>
    static async Task WalkTo(int x, int y)
    {
        const int STRIDE = 6, MOST_CLICKS = 40;
        const float ASIDE = 2, PAUSE = 0.4f;
        for (int clicks = 0; clicks < MOST_CLICKS; clicks++)
        {
            if (Hero.Figure is not { IsDead: false } hero)
                return;
            var way = new Vector2(x - hero.TileX, y - hero.TileY);
            float length = way.Length();
            if (length < 2)
                return;
            // Whatever took the last click, the next one goes past it. What lies outside of the picture, or under a button, is too far.
            Vector2 ahead = way / length, aside = new Vector2(-ahead.Y, ahead.X) * (clicks % 3 * ASIDE);
            for (float stride = MathF.Min(STRIDE, length); stride >= 1; stride--)
            {
                var goal = ahead * stride + aside * stride / STRIDE;
                if (InPicture(GroundOf(hero.TileX + (int)MathF.Round(goal.X), hero.TileY + (int)MathF.Round(goal.Y))) is not { } spot || MobileHud.IsOver(spot.ToScreen()) || Pane.Covers(spot))
                    continue;
                await Walkthrough.Click(spot);
                break;
            }
            (int, int) before;
            do
            {
                before = (hero.TileX, hero.TileY);
                await Wait.Seconds(PAUSE);
            }
            while (hero.Alive() && before != (hero.TileX, hero.TileY));
        }
        throw new WalkthroughFailure("there seems to be no way.");
    }

    /// <summary>
    /// The nearest one who is called so, or whose kind has the number, as in "#253"; as soon as the pointer would hit just this one:
    /// figures walk, and stand before each other.
    /// </summary>
    static async Task ClickEntity(string name)
    {
        var entities = new List<GameEntity>();
        GameEntity? meant = null, hit = null;
        GuiPoint? spot = null;
        await Walkthrough.WaitFor(IsFree, PATIENCE, Why);
        await Walkthrough.Click(spot!.Value);

        bool IsFree()
        {
            entities.Clear();
            Scenes.FindAll(entities);
            var here = Hero.Figure?.Owner.Position ?? Vector3.Zero;
            meant = entities.Where(one => one.DisplayName == name || !one.IsPlayer && name == $"#{one.TypeNumber}").MinBy(one => Vector3.Distance(one.Owner.Position, here));
            spot = meant is null ? null : InPicture(meant.Owner.Position + new Vector3(0, CHEST, 0));
            hit = spot is { } place ? Scenes.FindFirst<WorldPointer>()?.FigureUnder(place.ToScreen()) : null;
            return hit is not null && hit == meant;
        }

        string Why() => meant is null ? $"nobody is called so; there are: {string.Join(", ", entities.Select(one => one.IsPlayer ? one.DisplayName : $"{one.DisplayName} (#{one.TypeNumber})"))}"
            : spot is null ? $"it is outside of the picture, at {meant.Owner.Position}, and the hero at {Hero.Figure?.Owner.Position}"
            : $"{hit?.DisplayName ?? "something"} is before it";
    }

    /// <summary>One of those who stand for choice.</summary>
    static Task ClickCharacter(string name)
    {
        var stand = Scenes.Find(CharSelect3D.NameOfStand(name)) ?? throw new WalkthroughFailure("nobody here is called so.");
        return ClickWorld(stand.Position + new Vector3(0, CHEST, 0));
    }

    /// <summary>The camera may still be on its way to where the hero has just arrived.</summary>
    static async Task ClickWorld(Vector3 place)
    {
        await Walkthrough.WaitFor(() => InPicture(place) is not null, PATIENCE, () => "it is outside of the picture");
        await Walkthrough.Click(InPicture(place)!.Value);
    }

    static GuiPoint? InPicture(Vector3 place)
    {
        if (Camera.Main is not { } camera)
            return null;
        var (point, depth) = camera.ToScreen(place);
        var spot = point.ToGui();
        return depth > 0 && new Rect(0, 0, Screen.Width, Screen.Height).Contains(spot) ? spot : null;
    }
}
