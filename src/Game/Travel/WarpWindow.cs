/*
 * Lists the places the hero can warp to and lets the player go there or mark favourites, in a
 * plain or a classic look that Draw picks by Classic.IsOn. Both looks fetch the places from
 * WarpPlaces.InOrder, lay out one row for each between list.Begin and list.End, and skip the
 * drawing of rows out of view. DrawPlace, DrawFavourite and TakeTap are shared, so colours and tap
 * rules are the same in both. TakeTap runs after the rows are drawn but before list.End, because
 * its rectangles use the list's own coordinates.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The list of places to which one can warp. A tap goes there, a tap on the last column makes the place a favourite.</summary>
sealed class WarpWindow() : GameWindow("move")
{
    /// <summary>
    /// ROW is the step between rows in both looks and also in TakeTap, so what is drawn and what is
    /// hit stay aligned.
    /// </summary>
    const float WIDTH = 390, ROW = 34;

    static readonly Color tooFew = new(1, 0.2f, 0.102f), notAllowed = new(0.643f, 0.153f, 0.067f), head = new(0.498f, 0.698f, 1);

    readonly Scroller list = new();

    protected override float OffsetUnit => Scale;
    protected override bool CanMove => Classic.IsOn;
    protected override bool CanZoom => Classic.IsOn;
    /// <summary>
    /// Empty in the classic look, where DrawClassic has its own two ways to close.
    /// </summary>
    protected override Rect CloseCross => Classic.IsOn ? default : new(362, 4, 20, 20);
    protected override Rect ZoomButtons => Classic.IsOn ? new(8, 6, 40, 18) : default;

    protected override WindowPlace UsualPlace(float zoom)
    {
        // Position is in pixels, width and height are in units before scaling. At a screen height
        // of 1080 the plain look gets scale 1.5 and height min(430, 720 - 140) = 430; at 480 the
        // scale stays 1 and the height drops to 340.
        float scale = MathF.Max(1, Screen.Height / 720f) * (Classic.IsOn ? zoom : 1);
        float height = Classic.IsOn ? MathF.Min(470, Screen.Height / scale - 120) : MathF.Min(430, Screen.Height / scale - 140);
        return new(16 * scale, 70 * scale, WIDTH, height, scale);
    }

    protected override void OnOpen() => WarpPlaces.Load();

    protected override void Draw()
    {
        if (Classic.IsOn)
            DrawClassic();
        else
            DrawPlain();
    }

    void DrawPlain()
    {
        Gui.Box(Area);
        Gui.Box(Area);
        Gui.Label(new(0, 2, WIDTH, 22), "Move (M)", Ui.Text(14, new(1, 0.85f, 0.45f), TextAlign.MiddleCentre, bold: true));
        Gui.Label(new(14, 24, 160, 20), "Mapa");
        Gui.Label(new(178, 24, 40, 20), "Nivel");
        Gui.Label(new(220, 24, 100, 20), "Zen");
        Gui.Label(new(318, 24, 40, 20), "Fav.");

        var view = new Rect(6, 46, 378, Area.Height - 52);
        var places = WarpPlaces.InOrder();
        list.Begin(view, ROW * places.Count);
        list.Drag();
        for (int i = 0; i < places.Count; i++)
        {
            var row = new Rect(0, ROW * i, view.Width, ROW);
            // Only the drawing is skipped; TakeTap still goes through the whole list.
            if (!list.Shows(row))
                continue;
            Gui.Box(new(0, row.Y, view.Width - 8, 31));
            DrawPlace(places[i], new(8, row.Y, 160, 31), new(172, row.Y, 40, 31), new(214, row.Y, 110, 31), TextAlign.MiddleLeft);
            DrawFavourite(new(view.Width - 46, row.Y + 4, 24, 24), places[i].Number);
        }
        if (list.Furthest > 0)
        {
            // The thumb's share of the view is the view's share of the content: 378 of 680 for 20
            // places gives a length of about 210. The check above also keeps the division by
            // Furthest from meeting zero. Adding list.Place makes the thumb stand still in the
            // view while the content scrolls under it.
            float part = view.Height / (ROW * places.Count), length = part * view.Height;
            Gui.Box(new(view.Width - 6, list.Place + list.Place / list.Furthest * (view.Height - length), 5, length));
        }
        TakeTap(places, view.Width);
        list.End();
    }

    void DrawClassic()
    {
        Gui.Fill(Area, new(0, 0, 0, 0.8f));
        var bottom = new Rect(2, Area.Height - 30, 385, 26);
        Gui.Fill(bottom, new(0.6f, 0, 0));
        Gui.Label(new(0, 4, WIDTH, 22), "Move", Ui.Text(15, new(1, 0.8f, 0.102f), TextAlign.MiddleCentre, bold: true));
        var style = Ui.Text(12, head, TextAlign.MiddleCentre);
        Gui.Label(new(14, 28, 150, 16), "Mapa", style with { Align = TextAlign.MiddleLeft });
        Gui.Label(new(160, 28, 60, 16), "Nivel", style);
        Gui.Label(new(226, 28, 80, 16), "Zen", style);
        Gui.Label(new(308, 28, 60, 16), "Fav.", style);

        DrawClassicList(new(2, 48, 366, Area.Height - 82));
        Gui.Label(bottom, "Cerrar", Ui.Text(13, Color.White, TextAlign.MiddleCentre));
        // The single | runs both controls in each event; with || a click on the bottom bar would
        // skip the close sprite.
        if (Ui.Clicked(bottom) | Classic.Close(new(350, 3, 36, 29)))
            Close();
    }

    void DrawClassicList(Rect view)
    {
        var places = WarpPlaces.InOrder();
        list.Begin(view, ROW * places.Count);
        list.Drag();
        for (int i = 0; i < places.Count; i++)
        {
            var place = places[i];
            var row = new Rect(0, ROW * i, view.Width, ROW);
            if (!list.Shows(row))
                continue;
            // Filled before DrawPlace so that the text stays on top, and only for places the hero
            // can go to.
            if (!place.IsTooHigh && !place.IsTooDear && list.IsPressed(row))
                Gui.Fill(new(0, row.Y + 1, 364, 32), new(0.8f, 0.8f, 0.1f, 0.6f));
            DrawPlace(place, new(12, row.Y, 140, ROW), new(158, row.Y, 60, ROW), new(206, row.Y, 100, ROW), TextAlign.MiddleCentre);
            DrawFavourite(new(324, row.Y + 5, 24, 24), place.Number);
        }
        TakeTap(places, view.Width);
        list.End();

        // Comes after list.End because the bar is placed in window coordinates, beside the view.
        // The position goes through a local, as ScrollBar takes it by ref.
        float scroll = list.Place;
        Classic.ScrollBar(new(view.Right + 2, view.Y, 15, view.Height), ref scroll, list.Furthest);
        list.Place = scroll;
    }

    /// <summary>What keeps the hero from going there is brighter than the rest.</summary>
    static void DrawPlace(in WarpPlace place, Rect name, Rect level, Rect price, TextAlign align)
    {
        bool isAllowed = !place.IsTooHigh && !place.IsTooDear;
        // If only the price is too high, the price is in tooFew while name and level are in
        // notAllowed; if both conditions fail, level and price are both bright.
        var usual = isAllowed ? Color.White : notAllowed;
        Gui.Label(name, place.Name, Ui.Text(13, usual, TextAlign.MiddleLeft));
        Gui.Label(level, $"{place.NeededLevel}", Ui.Text(13, place.IsTooHigh ? tooFew : usual, align));
        Gui.Label(price, $"{place.Price:N0}", Ui.Text(13, place.IsTooDear ? tooFew : usual, align));
    }

    static void DrawFavourite(Rect area, int number)
    {
        Gui.Fill(area, new(0.55f, 0.55f, 0.6f));
        Gui.Fill(area.Inset(2), new(0.05f, 0.05f, 0.08f));
        if (WarpPlaces.IsFavourite(number))
            Gui.Fill(area.Inset(5), new(1, 0.8f, 0.2f));
    }

    void TakeTap(List<WarpPlace> places, float width)
    {
        const float favouriteColumn = 64;
        for (int i = 0; i < places.Count; i++)
        {
            var place = places[i];
            if (!list.IsTapped(new(0, ROW * i, width, ROW)))
                continue;
            // The last 64 units toggle the favourite, which is wider than the 24 unit square drawn
            // there. In the plain view of 378 that is from x = 314 on.
            if (list.IsTapped(new(width - favouriteColumn, ROW * i, favouriteColumn, ROW)))
                WarpPlaces.ToggleFavourite(place.Number);
            else if (!place.IsTooHigh && !place.IsTooDear && WarpPlaces.Go(place))
                Close();
            // One tap serves one row. A tap on a blocked place ends here without effect, and the
            // window stays open when Go returns false.
            return;
        }
    }
}
