/*
 * Lays out and draws the item in current. LayOut runs once for each item shown and fills text, end
 * and picture, which OnGui then draws from in each pass. A picture from the web arrives later
 * through Fetch, and the panel is less high until it is there. A pressed button goes to Press,
 * which ends the item.
 */
using Orvane.Engine;

namespace Orvane;

// The panel in the middle of the screen, in units of which 720 make its height; on a small phone they are larger.
partial class News
{
    const float WIDTH = 600, MARGIN = 16, PICTURE = 120, COUNTDOWN = 34, BUTTON_HEIGHT = 40, GAP = 10;
    const int LARGEST_PICTURE = 4096;
    const double PICTURE_SECONDS = 15;

    static readonly Color edge = new(0.8f, 0.6f, 0.2f), countdownColor = Flat.Hex(0xFF6A4A, 1);

    readonly Scroller scroller = new();
    string text = "", pictureOf = "";
    Texture? picture;
    DateTime? end;

    static GuiStyle TextStyle => Ui.Text(15, Color.White, wrap: true) with { Markup = true };

    void LayOut(NewsItem item)
    {
        (text, end, scroller.Place) = (item.TextFor(ClassKey), EndFor(item), 0);
        // The same picture stays loaded from one item to the next. One that failed is not fetched
        // again either, as long as the name does not change.
        if (item.Image == pictureOf)
            return;
        (pictureOf, picture) = (item.Image, null);
        // The download is not awaited, so the text shows at once.
        if (item.Image.StartsWith("http", StringComparison.OrdinalIgnoreCase))
            _ = Fetch(item.Image);
        else if (item.Image != "")
            picture = BuiltInPictures.Get(item.Image);
    }

    /// <summary>It may come when other news are shown already: then it is not theirs.</summary>
    async Task Fetch(string address)
    {
        try
        {
            byte[] file = await Web.GetBytes(address, PICTURE_SECONDS);
            // LayOut may have changed pictureOf during the wait, so the address is compared again.
            // A picture with a side over 4096 is dropped.
            if (pictureOf == address && Texture.Decode(file, "aviso") is { Width: <= LARGEST_PICTURE, Height: <= LARGEST_PICTURE } decoded)
                picture = decoded;
        }
        catch (HttpRequestException error)
        {
            Log.Info("[Avisos] imagen: " + error.Message);
        }
    }

    protected override void OnGui()
    {
        if (current is not { } item)
            return;
        // At a height of 1080 the first factor is 1.5. If that wins on a screen 800 wide, the
        // panel gets 0.94 * 800 / 1.5 = 501 units instead of 600.
        float scale = MathF.Max(Screen.Height / 720f, 0.8f * Ui.ScreenDp), width = MathF.Min(WIDTH, 0.94f * Screen.Width / scale), inner = width - 2 * MARGIN;
        // With a picture the text begins at 130, without one at 10. Below it 74 units are kept for
        // the buttons, or 108 with the countdown.
        float above = GAP + (picture.Alive() ? PICTURE : 0), below = 74 + (end is null ? 0 : COUNTDOWN);
        float wanted = TextStyle.HeightOf(text, inner), height = MathF.Min(above + wanted + below, 0.94f * Screen.Height / scale);
        Gui.SetScale(scale, new(MathF.Round((Screen.Width - width * scale) / 2), MathF.Round((Screen.Height - height * scale) / 2)));
        var panel = new Rect(0, 0, width, height);
        using var pane = Pane.Begin("news", panel);

        Gui.Fill(panel, Color.Black.WithAlpha(0.92f));
        Gui.Fill(panel with { Height = 2 }, edge);
        Gui.Picture(new(MARGIN, GAP, inner, PICTURE - 6), picture, PictureFit.KeepAspect);
        // The area is what the capped height leaves, while wanted is the full height of the text.
        // The difference is what can be scrolled.
        DrawText(new(MARGIN, above, inner, height - above - below), wanted);
        if (end is { } moment)
        {
            // Clamped before the cast: a far end would not fit an int, and a moment just past
            // would be negative until OnUpdate closes the item.
            int left = (int)Math.Clamp((moment - DateTime.UtcNow).TotalSeconds, 0, int.MaxValue);
            Gui.Label(new(MARGIN, height - below + 2, inner, 30), $"Vence en {Numbers.Clock(left)}", Ui.Text(16, countdownColor, TextAlign.MiddleCentre, bold: true));
        }
        DrawButtons(item, width, inner, height - 52);
    }

    /// <summary>A text that is too long for the screen can be scrolled.</summary>
    void DrawText(Rect area, float height)
    {
        scroller.Begin(area, height);
        scroller.Drag();
        Gui.Label(new(0, 0, area.Width, height), text, TextStyle);
        scroller.End();
    }

    void DrawButtons(NewsItem item, float width, float inner, float y)
    {
        int count = item.Buttons.Count;
        // Three buttons at inner 568 could have (568 - 20) / 3 = 182 each, are held to 180 and
        // start at x = 20. The division needs at least one button, which NewsItem.ReadButtons
        // provides.
        float each = MathF.Min(180, (inner - GAP * (count - 1)) / count), x = (width - each * count - GAP * (count - 1)) / 2;
        foreach (var button in item.Buttons)
        {
            if (Ui.Button(new(x, y, each, BUTTON_HEIGHT), button.Text, 15))
            {
                Press(button);
                // Press has set current to null, so the rest of the row is not drawn for an item
                // that is gone.
                return;
            }
            x += each + GAP;
        }
    }
}
