/*
 * Draws the running duel's score and the button to end it, from the fighters and the InDuel flag
 * that the packets keep up to date. DrawDuel chooses the look; each look sets its scale and place
 * first, then opens its pane, settles the shared guard and draws. The button only sends a request
 * through Stop, so the panel stays until the server reports the end.
 */
using Orvane.Engine;

namespace Orvane;

// The score of a duel, in both looks.
partial class Duels
{
    static readonly Color red = new(0.85f, 0.1f, 0.1f), yellow = new(0.9f, 0.8f, 0.2f);
    static readonly Color ownSide = new(0, 0.588f, 1), otherSide = new(1, 0.098f, 0.098f);

    /// <summary>The button that ends a duel appears just when both begin to strike.</summary>
    static PressGuard guard;

    public static void DrawDuel()
    {
        if (!InDuel)
            return;
        if (Classic.IsOn)
            DrawClassicScore();
        else
            DrawFlatScore();
    }

    /// <summary>Beside the small map, where it hides neither of the fighters.</summary>
    static void Place(float width, float scale) => Gui.SetScale(scale, new(CornerButtons.Left - (width + 4) * scale, HudMaps.MiniTop));

    /// <summary>The hero stands above.</summary>
    static void DrawClassicScore()
    {
        const float width = 131, height = 70;
        // At Ui.Scale 1 the left edge lies (131 + 4) * 0.9 = 121.5 units left of the corner
        // buttons.
        Place(width, 0.9f * Ui.Scale);
        var panel = new Rect(0, 0, width, height);
        var button = new Rect(width - 62, height + 2, 62, 22);
        using var pane = Pane.Begin("duel", panel);
        guard.Settle();
        // This button hangs below the panel, from 72 to 94 against a height of 70, so the pane's
        // own area does not cover it. The flat look has its button inside.
        Pane.Shield(button);

        Classic.Picture(panel, "newui_Figure_ground.tga");
        // Rows go by hero and opponent, not by the server's order; unless the hero is the second
        // fighter, the first one takes the upper row.
        bool isSecond = Hero.Id == second.Id;
        DrawRow(isSecond ? second : first, 32, ownSide);
        DrawRow(isSecond ? first : second, 53, otherSide);
        if (Classic.Button(button, Classic.Sprite.EmptySmall, "Terminar", 8))
            Stop();
    }

    static void DrawRow(in Fighter fighter, float y, Color color)
    {
        var style = Ui.Text(MathF.Max(9, Ui.Pixels(12)), color, bold: true) with { Clip = true };
        Gui.Label(new(28, y, 24, 12), $"{fighter.Score}", style);
        Gui.Label(new(55, y, 74, 12), NameOf(fighter.Id), style);
        DrawBar(new(55, y + 12, 70, 2), fighter.Health, red);
        DrawBar(new(55, y + 14.5f, 70, 1.5f), fighter.Shield, yellow);
    }

    static void DrawFlatScore()
    {
        const float width = 240, height = 53;
        Place(width, 0.7f * Ui.Scale);
        var panel = new Rect(0, 0, width, height);
        using var pane = Pane.Begin("duel", panel);
        guard.Settle();

        Gui.Fill(panel, Color.Black.WithAlpha(0.6f));
        // Here the server's order stands: first on the left, second on the right, whichever of
        // them is the hero.
        Flat.Text(new(6, 2, 90, 14), NameOf(first.Id), 8, Color.White, TextAlign.TopLeft, bold: true);
        Flat.Text(new(144, 2, 90, 14), NameOf(second.Id), 8, Color.White, TextAlign.TopRight, bold: true);
        Flat.Text(new(90, 2, 60, 16), $"{first.Score} : {second.Score}", 11, new(1, 0.85f, 0.4f), TextAlign.TopCentre, bold: true);
        DrawBar(new(6, 20, 100, 5), first.Health, red);
        DrawBar(new(134, 20, 100, 5), second.Health, red);
        DrawBar(new(6, 28, 100, 5), first.Shield, yellow);
        DrawBar(new(134, 28, 100, 5), second.Shield, yellow);
        if (Flat.Button(new(90, 35, 60, 15), "Terminar", 7))
            Stop();
    }

    static void DrawBar(Rect area, int percent, Color color)
    {
        // Black over the full width shows what is lost. The percentage comes from a packet byte,
        // which can reach 255, so it is clamped: 50 fills 35 of 70, 150 fills just the 70.
        Gui.Fill(area, Color.Black);
        Gui.Fill(area with { Width = area.Width * Math.Clamp(percent, 0, 100) / 100 }, color);
    }
}
