using Orvane.Engine;

namespace Orvane;

// Windows by the ids under which their layouts are stored, with places in the units of their design: so one script runs at every size.
partial class WalkSteps
{
    static void RegisterWindows()
    {
        Walkthrough.Add("open W", a => Open(a.Text(0)));
        Walkthrough.Add("click in W N N", a => Walkthrough.Click(PlaceIn(a, 0)));
        Walkthrough.Add("press in W N N", a => Walkthrough.Press(PlaceIn(a, 0)));
        Walkthrough.Add("release in W N N", a => Walkthrough.Release(PlaceIn(a, 0)));
        Walkthrough.Add("move in W N N", a => Walkthrough.Move(PlaceIn(a, 0)));
        Walkthrough.Add("drag in W N N to W N N N", a => Walkthrough.Drag(PlaceIn(a, 0), PlaceIn(a, 3), a.Number(6)));
        Walkthrough.Add("drag in W N N by N N N", a => DragBy(PlaceIn(a, 0), a.Number(3), a.Number(4), a.Number(5)));
        Walkthrough.Add("click bar N N", a => ClickBar(a.Number(0), a.Number(1)));
        Walkthrough.Add("click mark \"T\"", async a => await Walkthrough.Click(await PlaceOf(a.Text(0))));
        Walkthrough.Add("drag mark \"T\" by N N N", async a => await DragBy(await PlaceOf(a.Text(0)), a.Number(1), a.Number(2), a.Number(3)));
        Walkthrough.Add("press mark \"T\"", async a => await Walkthrough.Press(await PlaceOf(a.Text(0))));
        Walkthrough.Add("set W W", a => Set(a.Text(0), a.Text(1)));
    }

    static Task Open(string id)
    {
        var window = Find(id);
        if (!window.IsOpen)
            window.Toggle();
        return Wait.NextFrame();
    }

    static GameWindow Find(string id) =>
        GameWindow.Find(id) ?? throw new WalkthroughFailure($"there is no window \"{id}\"; there are: {string.Join(", ", GameWindow.Ids.Order())}.");

    static GuiPoint PlaceIn(WalkArguments a, int first)
    {
        string id = a.Text(first);
        if (Find(id).ToScreen(new(a.Number(first + 1), a.Number(first + 2), 1, 1)) is not { Width: > 0 } place)
            throw new WalkthroughFailure($"the window \"{id}\" is closed.");
        return new(place.X, place.Y);
    }

    /// <summary>In the units of the bar's design, 640 x 480 with the bar at the lower edge.</summary>
    static Task ClickBar(float x, float y)
    {
        var place = ClassicBar.InBar(x, y, 0, 0);
        return Walkthrough.Click(new(place.X, place.Y));
    }

    /// <summary>In density-independent pixels, which grow with the window.</summary>
    static Task DragBy(GuiPoint from, float x, float y, float seconds) =>
        Walkthrough.Drag(from, new(from.X + x * Ui.ScreenDp, from.Y + y * Ui.ScreenDp), seconds);

    /// <summary>Some answers can be pressed only a moment after they appeared.</summary>
    static async Task<GuiPoint> PlaceOf(string mark)
    {
        await Walkthrough.WaitFor(() => Marks.Find(mark) is not null, PATIENCE, () => $"there is no such mark; there are: {string.Join(", ", Marks.Names.Order())}");
        var centre = Marks.Find(mark)!.Value.Centre;
        return new(centre.X, centre.Y);
    }
}
