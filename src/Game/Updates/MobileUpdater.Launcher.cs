/*
 * Draws the launcher screen and takes the player's answer, until the phase is Done. OnGui draws
 * the background, gets text and fraction from ShownProgress, then draws the question and the foot.
 * Background and foot act only on repaint events, while DrawQuestion runs for each event because
 * its buttons need the input. The screen reads fields that the update run sets, some of them from
 * workers, and answers by completing choice with the index of the button.
 */
using Orvane.Engine;

namespace Orvane;

// The launcher screen: it shows whatever the run has set, and answers its questions.
partial class MobileUpdater
{
    protected override void OnGui()
    {
        if (phase == UpdatePhase.Done)
            return;
        float u = StartUi.U, width = Screen.Width, height = Screen.Height;
        DrawBackground(u, width, height);
        var (text, part) = ShownProgress();
        DrawQuestion(u, width, height);
        DrawFoot(u, width, height, text, part);
    }

    static void DrawBackground(float u, float width, float height)
    {
        if (!Gui.Event.IsRepaint)
            return;
        // Later calls cover earlier ones, so the plain fill comes first, and the logo and gem come
        // after the gradients.
        StartUi.Fill(new(0, 0, width, height), new(0.03f, 0.05f, 0.08f));
        StartUi.Cover(BuiltInPictures.Get("UI/launcher_bg"));
        StartUi.Vg(new(0, 0, width, 0.22f * height), Color.Black.WithAlpha(0.55f), Color.Clear);
        StartUi.Vg(new(0, 0.62f * height, width, 0.38f * height), new(0.02f, 0.03f, 0.06f, 0), new(0.02f, 0.03f, 0.06f, 0.95f));
        StartUi.DrawLogo(new(36 * u, 28 * u, 560 * u, 130 * u));
        StartUi.Label(new(36 * u, 160 * u, 560 * u, 34 * u), "// " + UiConfig.StartSubtitle.ToUpperInvariant() + " · MOBILE", 20,
            new(0.45f, 0.82f, 1), TextAlign.MiddleCentre, bold: true, shadow: true);
        StartGem.Draw(new(0.5f * width, 0.4f * height), 92 * u, (float)Engine.Clock.RealNow);
    }

    /// <summary>What the counters say where there are any, else what the run has set.</summary>
    (string Text, float Part) ShownProgress()
    {
        if (phase == UpdatePhase.Busy && totalCount > 0)
            return (string.Format(Cultures.Player, "{0:N0} / {1:N0} archivos", checkedCount, totalCount), (float)checkedCount / totalCount);
        // Without a byte total the run's own text and fraction are shown; a negative fraction
        // means that the length is unknown.
        if (phase != UpdatePhase.Downloading || bytesTotal <= 0)
            return (detail, progress);

        long done = Interlocked.Read(ref bytesDone);
        // At least half a second is assumed, which avoids a division by zero and wild speeds at
        // the start. For example, 30 of 120 MB after 10 s give 3 MB/s and 30 s to go.
        double speed = done / Math.Max(0.5, Engine.Clock.RealNow - dlStart);
        string rest = speed > 1 ? TimeSpan.FromSeconds((bytesTotal - done) / speed).ToString(@"hh\:mm\:ss") : "--";
        return (string.Format(Cultures.Player, "{0} de {1}   ({2:F1} MB/s, faltan {3})", Mb(done), Mb(bytesTotal), speed / 1048576, rest),
            Maths.Clamp01((float)((double)done / bytesTotal)));
    }

    void DrawQuestion(float u, float width, float height)
    {
        float y = 0.6f * height;
        if (warn != "")
        {
            Gui.Label(new(0.15f * width, y, 0.7f * width, 100 * u), warn, Gui.Skin.Label with
            {
                Align = TextAlign.TopCentre, Wrap = true, Size = Math.Max(8, Maths.Round(24 * u)), TextColor = new(1, 0.8f, 0.45f),
            });
            // The buttons move down only when there is a warning above them.
            y += 100 * u;
        }
        if (buttons.Length == 0 || choice is null)
            return;

        float wide = 260 * u, gap = 18 * u, top = MathF.Max(y + 8 * u, 0.68f * height);
        // All buttons share the width of the widest text.
        foreach (string text in buttons)
            wide = MathF.Max(wide, StartUi.TextWidth(text, 26) + 40 * u);
        // Centres the row: two buttons of 260 with a gap of 18 on a width of 1000 start at 231.
        float left = (width - wide * buttons.Length - gap * (buttons.Length - 1)) / 2;
        for (int i = 0; i < buttons.Length; i++)
        {
            var area = new Rect(left + (wide + gap) * i, top, wide, 66 * u);
            // The first button is gold as the main answer, except during a download, where all are
            // dark.
            if (!(i == 0 && phase != UpdatePhase.Downloading ? StartUi.GoldButton(area, buttons[i], 26) : StartUi.DarkButton(area, buttons[i], 26)))
                continue;
            // Cleared before the answer is given, since code waiting for it may run at once and
            // set new buttons, which would be lost if they were cleared afterwards.
            buttons = [];
            choice.TrySetResult(i);
            return;
        }
    }

    void DrawFoot(float u, float width, float height, string text, float part)
    {
        if (!Gui.Event.IsRepaint)
            return;
        float across = width - 96 * u;
        StartUi.Label(new(48 * u, height - 148 * u, 0.7f * across, 40 * u), title, 28, Color.White, bold: true, shadow: true);

        var bar = new Rect(48 * u, height - 96 * u, across, MathF.Max(3, 7 * u));
        StartUi.Fill(bar, Color.White.WithAlpha(0.12f));
        // With a negative part, a block a fifth of the bar wide runs from left to right and starts
        // again about every 1.7 seconds.
        if (part >= 0)
            StartUi.Vg(bar with { Width = across * Maths.Clamp01(part) }, new(0.98f, 0.84f, 0.45f), new(0.78f, 0.58f, 0.20f));
        else
            StartUi.Fill(bar with { X = bar.X + 0.8f * across * (float)(0.6 * Engine.Clock.RealNow % 1), Width = 0.2f * across }, StartUi.Gold);

        StartUi.Label(new(48 * u, height - 82 * u, 0.62f * across, 34 * u), text, 21, StartUi.Dim);
        string percent = part >= 0 ? string.Format(Cultures.Player, "{0:F0}%", part * 100) : "";
        string counter = phase == UpdatePhase.Busy && totalCount > 0 ? $" · ({checkedCount}/{totalCount})" : "";
        StartUi.Label(new(width - 48 * u - 0.38f * across, height - 82 * u, 0.38f * across, 34 * u),
            percent + counter + "   v" + App.Version, 21, StartUi.Dim, TextAlign.MiddleRight);
    }
}
