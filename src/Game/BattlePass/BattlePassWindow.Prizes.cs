/*
 * Draws one column of the track: the node of a goal, its title, and the usual and the VIP prize
 * below. DrawColumn takes the goal and its states from BattlePass, and DrawPrize turns each state
 * into a CardLook with opacity, colours and button text. A tap goes through OnButton, which claims
 * the prize or opens the VIP window. Nothing is kept here between frames: a card looks different
 * once the server's answer has changed the state.
 */
using Orvane.Engine;

namespace Orvane;

partial class BattlePassWindow
{
    /// <summary>How a prize looks in one state. Without a button there is no prize.</summary>
    readonly record struct CardLook(string? Button, float Opacity, Color Border, Color Back, Color ButtonBorder, Color Text);

    /// <summary>
    /// Static fields are set in the order they are written, so these must stay above the looks that
    /// use them; further down they would still be zero at that time.
    /// </summary>
    static readonly Color grey = new(0.498f, 0.541f, 0.659f), ink = Flat.Hex(0x0A0F1C, 1), green = new(0.435f, 0.89f, 0.608f);

    static readonly CardLook
        locked    = new("Bloqueado", 0.6f,  Flat.Gold.WithAlpha(0.25f), Flat.Dark,    grey.WithAlpha(0.4f), Flat.Dim),
        claimable = new("Reclamar",  1,     Flat.Gold,                  Flat.Gold,    Flat.GoldL,           ink),
        claimed   = new("Reclamado", 0.75f, green.WithAlpha(0.5f),      Flat.GreenBg, Flat.GreenBg,         Flat.White),
        skipped   = new("Saltado",   0.4f,  grey.WithAlpha(0.3f),       Flat.Dark,    grey.WithAlpha(0.4f), Flat.Dim),
        vipOnly   = new("Hazte VIP", 0.85f, Flat.Gold.WithAlpha(0.4f),  Flat.Dark,    Flat.Gold,            Flat.GoldL),
        none      = new(null,        0.35f, grey.WithAlpha(0.2f),       default,      default,              default);

    /// <summary>
    /// A prize names its badge by a number from 1: 1 is the first text here, 4 the last.
    /// </summary>
    static readonly string[] badges = ["PACK", "x100", "TÍTULO", "QUARN"];

    /// <summary>
    /// States are cast from bytes of the packet, so a value without a case can come; it looks
    /// locked.
    /// </summary>
    static CardLook Look(PrizeState state) => state switch
    {
        PrizeState.Claimable => claimable,
        PrizeState.Claimed => claimed,
        PrizeState.Skipped => skipped,
        PrizeState.VipOnly => vipOnly,
        PrizeState.None => none,
        _ => locked,
    };

    static void DrawColumn(int number, Rect head, Rect usual, Rect vip)
    {
        // Not null here: the window draws columns only when IsComplete, which needs all goals.
        var goal = BattlePass.Goal(number)!;
        var (state, vipState) = (BattlePass.StateOf(number, false), BattlePass.StateOf(number, true));
        DrawNode(head, isReached: number < BattlePass.Own.Next, IsSkipped(state ?? PrizeState.Locked, vipState ?? PrizeState.None));
        // The last goal and the round ones have their colour whether reached or not; the others
        // turn from dim to gold when reached.
        var color = number == BattlePass.Count - 1 || goal.IsRound ? Flat.GoldT : number < BattlePass.Own.Next ? Flat.GoldL : Flat.Dim;
        Flat.Text(new(head.X, head.Y + 34, head.Width, 20), BattlePass.Title(number), 14, color, TextAlign.MiddleCentre, bold: true);
        DrawPrize(number, isVip: false, goal.Usual, state ?? PrizeState.Locked, usual);
        DrawPrize(number, isVip: true, goal.Vip, vipState ?? PrizeState.Locked, vip);
    }

    /// <summary>It lies below where the hero's pass began.</summary>
    static bool IsSkipped(PrizeState usual, PrizeState vip) =>
        usual is PrizeState.Skipped or PrizeState.None && vip is PrizeState.Skipped or PrizeState.None && (usual, vip) != (PrizeState.None, PrizeState.None);

    static void DrawNode(Rect head, bool isReached, bool isSkipped)
    {
        // Half a gap longer on each side, so that the pieces of neighbouring columns meet in one
        // line.
        Gui.Fill(new(head.X - GAP / 2, head.Y + 15, head.Width + GAP, 3), isReached ? Flat.Gold : grey.WithAlpha(0.35f));
        // The line runs from 15 to 18 and the node from 1.5 to 31.5, so both have their middle at
        // 16.5.
        var node = new Rect(head.Centre.X - 15, head.Y + 1.5f, 30, 30);
        var border = isReached ? Flat.GoldL : grey.WithAlpha(0.5f);
        // Skipped goes before reached in the filling and the mark, while the border tells only
        // whether the goal is reached.
        Flat.Box(node, isSkipped ? Flat.Hex(0x3A4766, 1) : isReached ? Flat.Gold : Flat.Hex(0x1A2744, 1), border, 2);
        if (isSkipped)
            Flat.Text(node, "-", 13, ink, TextAlign.MiddleCentre, bold: true);
        else if (isReached)
            Gui.Fill(node.Inset(10), ink);
    }

    static void DrawPrize(int goal, bool isVip, PassPrize prize, PrizeState state, Rect card)
    {
        var look = Look(state);
        // Gui.Color is shared by all drawing, so it must be put back at the end; a return in
        // between would leave what follows faded.
        var before = Gui.Color;
        Gui.Color = Color.White.WithAlpha(look.Opacity);
        DrawCard(card, isVip, look, isBright: state == PrizeState.Claimable);
        if (look.Button is null)
            Flat.Text(card, "—", 22, Flat.Dim, TextAlign.MiddleCentre, bold: true);
        else
            DrawContent(card, isVip, prize);
        // Each state that has a button text gets a real button, and OnButton decides whether a tap
        // on it does anything.
        if (look.Button is not null && Flat.Button(new(card.X + 6, card.Bottom - 34, card.Width - 12, 26), look.Button, 11, look.Back, look.ButtonBorder, look.Text))
            OnButton(goal, isVip, state);
        Gui.Color = before;
    }

    /// <summary>
    /// Claim only sends the request, and drops it within 1.05 seconds of the last one. The card
    /// stays claimable until ReadResult or ReadState stores a new state.
    /// </summary>
    static void OnButton(int goal, bool isVip, PrizeState state)
    {
        if (state == PrizeState.Claimable)
            BattlePass.Claim(goal, isVip);
        else if (state == PrizeState.VipOnly)
            HudWindows.Now.Vip.Open();
    }

    static void DrawCard(Rect card, bool isVip, in CardLook look, bool isBright)
    {
        Gui.Fill(card, Flat.Card);
        // Five bands fade downwards on a VIP card, with alpha 0.45, 0.36, 0.27, 0.18 and 0.09.
        for (int i = 0; isVip && i < 5; i++)
            Gui.Fill(new(card.X, card.Y + card.Height / 5 * i, card.Width, card.Height / 5), new(0.353f, 0.275f, 0.078f, 0.45f - 0.09f * i));
        if (!isBright)
        {
            Flat.Border(card, look.Border, 1);
            return;
        }
        // The sine is brought from -1..1 to 0..1 and then to 0..0.6, so the border goes at most
        // 60% of the way to white, about once in 1.8 seconds.
        float pulse = 0.6f * ((float)Math.Sin(3.5 * Clock.Game) * 0.5f + 0.5f);
        Flat.Border(card, Color.Lerp(look.Border, Color.White, pulse), 2);
    }

    static void DrawContent(Rect card, bool isVip, PassPrize prize)
    {
        float side = MathF.Min(58, 0.4f * card.Height);
        var box = new Rect(card.Centre.X - side / 2, card.Y + 10, side, side);
        Flat.Box(box, new(0.031f, 0.063f, 0.122f, 0.85f), isVip ? new(0.949f, 0.831f, 0.541f, 0.6f) : Flat.Gold.WithAlpha(0.35f), 1);
        if (prize.Item is { } item)
            ItemIcons.Draw(box.Inset(4), item, big: true);
        if (prize.Badge > 0 && prize.Badge <= badges.Length)
            DrawBadge(box, badges[prize.Badge - 1]);

        // Ends 38 above the bottom of the card, as the button begins at 34.
        var text = Rect.FromEdges(card.X + 6, box.Bottom + 6, card.Right - 6, card.Bottom - 38);
        Flat.Text(text, prize.Text, 12, isVip ? Flat.Hex(0xFFF1C9, 1) : Flat.White, TextAlign.TopCentre, bold: true, wrap: true);
    }

    static void DrawBadge(Rect box, string text)
    {
        var style = Flat.Style(9, ink, TextAlign.MiddleCentre, bold: true);
        float width = style.WidthOf(text) + 10;
        // Sticks out 6 to the right of the box and grows to the left with its text. It ends 5
        // below the box, just above the prize text, which begins at 6.
        var tag = new Rect(box.Right + 6 - width, box.Bottom - 10, width, 15);
        Gui.Fill(tag, Flat.Gold);
        Gui.Label(tag, text, style);
    }
}
