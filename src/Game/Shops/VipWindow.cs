/*
 * Draws the VIP shop window, in which buying takes two steps. Draw runs top to bottom and shows
 * one of three bodies: the benefits, the tier list, or the question whether to buy. The fields
 * asked and showsBenefits choose between them. A Buy button only stores its row in asked; Vip.Buy
 * is called from the question alone. Time left and balance are read afresh at each draw, so
 * answers to the requests sent on opening show up once they arrive.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The VIP time that is left, what it brings, and three lengths of it to buy.</summary>
sealed class VipWindow() : GameWindow(new("vip", 0.5f, 1.6f, "vip.scale"))
{
    const float WIDTH = 190, HEIGHT = 179;
    const string BENEFITS = """
        Acceso al servidor VIP
        EXP 100x (75x en los demás)
        EXP master 75x (50x en los demás)
        Pociones recuperan +30%
        Entradas de Blood Castle y Devil Square a la venta
        El tiempo comprado se suma al que te queda
        """;

    /// <summary>
    /// The index is the tier that Vip.Buy adds to its first package number, so the order must stay
    /// day, week, month. The prices are only shown; the request carries none.
    /// </summary>
    static readonly (string Name, int Price)[] tiers = [("VIP 1 dia", 2000), ("VIP 1 semana", 7000), ("VIP 1 mes", 15000)];
    static readonly Color active = new(0.5f, 1, 0.5f), benefits = new(1, 0.95f, 0.8f);

    PressGuard guard;
    bool showsBenefits;
    /// <summary>The tier that waits for the player's word; -1 for none.</summary>
    int asked = -1;

    /// <summary>
    /// Ends before the cross at 156 and starts after the reach of the "i" button, which ends at 58.
    /// </summary>
    protected override Rect TitleBar => new(60, 2, 70, 24);
    protected override Rect CloseCross => new(156, 9, 14, 14);

    protected override WindowPlace UsualPlace(float zoom)
    {
        // On a 1920 by 1080 screen with zoom 1 the height decides: 0.62 * 1080 / 179 is about
        // 3.74, against 5.05 for the width. The next line caps a large zoom at 98% of the screen.
        float fit = MathF.Min(0.62f * Screen.Height / HEIGHT, 0.5f * Screen.Width / WIDTH) * zoom;
        float scale = MathF.Min(fit, 0.98f * MathF.Min(Screen.Height / HEIGHT, Screen.Width / WIDTH));
        return WindowPlace.Centred(WIDTH, HEIGHT, scale) with { Y = 0.12f * Screen.Height };
    }

    protected override void OnOpen()
    {
        (asked, showsBenefits) = (-1, false);
        CashShop.RequestBalance();
        Vip.RequestStatus();
    }

    protected override bool Refuse()
    {
        // True only when a question was pending, which is dropped here, so a second call in a row
        // returns false.
        bool asks = asked >= 0;
        asked = -1;
        return asks;
    }

    protected override void Draw()
    {
        DrawFrame();
        if (ShopLook.Button(new(16, 7, 34, 18), "i", reach: new(6, 2, 52, 26)))
            (asked, showsBenefits) = (-1, !showsBenefits);
        ShopLook.Text(new(0, 9, WIDTH, 14), "VIP Access", 9, Color.White, bold: true);
        ShopLook.Text(new(0, 29, WIDTH, 12), $"Tu saldo: {(long)CashShop.Balance:N0} Quarn", 8, Color.White);
        DrawTimeLeft();
        if (showsBenefits)
        {
            ShopLook.Text(new(0, 56, WIDTH, 12), "Beneficios", 8, ShopLook.Gold, bold: true);
            ShopLook.Wrapped(new(16, 70, 158, 82), BENEFITS, 7.5f, benefits, TextAlign.TopLeft);
        }
        else if (asked < 0)
        {
            DrawTiers();
        }
        else
        {
            DrawQuestion();
        }
        if (ShopLook.Button(new(69, 155, 52, 22), "Close", reach: new(66, 152, 58, 27)))
            Close();
    }

    void DrawFrame()
    {
        // The ground goes first because the frame lies over it. The frame's heights 64, 70 and 45
        // add up to HEIGHT.
        ShopLook.Ground(Area, "newui_msgbox_back.jpg");
        Classic.Picture(new(0, 0, WIDTH, 64), "newui_option_top.tga");
        Classic.Picture(new(0, 64, 21, 70), "newui_option_back06(L).tga");
        Classic.Picture(new(169, 64, 21, 70), "newui_option_back06(R).tga");
        Classic.Picture(new(0, 134, WIDTH, 45), "newui_item_back03.tga");
    }

    static void DrawTimeLeft()
    {
        int left = Vip.SecondsLeft;
        var area = new Rect(0, 41, WIDTH, 12);
        var color = Vip.IsActive ? active : ShopLook.Gold;
        // 93784 seconds give 1d 2h 3m; the last minute reads 0d 0h 0m. The colour follows
        // IsActive, which can outlast the counted time.
        if (left > 0)
            ShopLook.Text(area, $"VIP: {left / 86400}d {left / 3600 % 24}h {left / 60 % 60}m", 8, color);
        else
            ShopLook.Text(area, "VIP: 0", 8, color);
    }

    void DrawTiers()
    {
        for (int i = 0; i < tiers.Length; i++)
        {
            // Rows start at 56, 88 and 120; the last reach ends at 148, just above that of Close
            // at 152.
            float y = 56 + 32 * i;
            ShopLook.Text(new(16, y, 100, 12), tiers[i].Name, 8, Color.White, TextAlign.MiddleLeft, bold: true);
            ShopLook.Text(new(16, y + 13, 100, 12), $"{tiers[i].Price:N0} Quarn", 8, ShopLook.Gold, TextAlign.MiddleLeft);
            if (ShopLook.Button(new(122, y + 2, 52, 22), "Buy", reach: new(118, y, 60, 28)))
                asked = i;
        }
    }

    void DrawQuestion()
    {
        ShopLook.Text(new(0, 58, WIDTH, 12), "Confirmación de compra", 8.5f, Color.White, bold: true);
        // Needs asked to be a valid index, so Draw comes here only when it is not negative.
        ShopLook.Wrapped(new(16, 74, 158, 40), $"¿Comprar {tiers[asked].Name} por {tiers[asked].Price:N0} Quarn?", 8, Color.White, TextAlign.MiddleCentre);
        // Vip.Buy runs only on a click, and when it returns false the question stays, so the
        // player can press again.
        if (ShopLook.Button(new(30, 118, 52, 22), "OK", reach: new(26, 114, 60, 30), takesPresses: guard.TakesPresses()) && Vip.Buy(asked))
            asked = -1;
        if (ShopLook.Button(new(108, 118, 52, 22), "Cancel", reach: new(104, 114, 60, 30)))
            asked = -1;
    }
}
