/*
 * Shows the vault's zen and moves it in or out through a dialog. A money button sets
 * takesMoneyOut, which keeps DrawMoneyDialog drawing in later passes until an answer, Enter,
 * Refuse or Begin sets it back to null. DrawDialog and AnswerOf supply the box and its two
 * buttons, and Vaults.MoveVaultMoney gets the direction and the amount as typed.
 */
using Orvane.Engine;

namespace Orvane;

// Zen goes into the vault and out of it by a dialog over the window.
partial class DealWindow
{
    /// <summary>What the open dialog does; null while it is closed.</summary>
    bool? takesMoneyOut;
    /// <summary>
    /// Stays text until it is handed to MoveVaultMoney. Both money buttons empty it, so no amount
    /// is carried from one dialog into the next.
    /// </summary>
    string zen = "";

    void DrawVaultMoney()
    {
        Classic.Picture(new(10, 342, 170, 26), "newui_item_money.tga");
        Gui.Label(new(40, 345, 135, 20), $"{Hero.VaultMoney:N0}", Ui.Text(11, vaultMoney, TextAlign.MiddleRight, bold: true));
        Marks.Set("vault.zen", new(13, 391, 73, 29));
        if (MoneyButton(new(13, 391, 36, 29), "newui_Bt_money01.tga", "+Zen"))
            (takesMoneyOut, zen) = (false, "");
        if (MoneyButton(new(50, 391, 36, 29), "newui_Bt_money02.tga", "-Zen"))
            (takesMoneyOut, zen) = (true, "");
    }

    /// <summary>The picture's content fills only its upper left corner.</summary>
    static bool MoneyButton(Rect area, string file, string otherwise)
    {
        // The part is measured in fractions of the picture, with the vertical one counted from the
        // bottom. For 36 by 29 out of 64 by 32 it is 0.5625 wide and runs from 0.09375 up to 1.
        if (Classic.Texture(file) is { } picture)
            Gui.PicturePart(area, picture, new(0, 1 - area.Height / picture.Height, area.Width / picture.Width, area.Height / picture.Height));
        else
            Gui.Box(area, otherwise, Gui.Skin.Box with { Size = 9, Align = TextAlign.MiddleCentre });
        return Ui.Clicked(area);
    }

    void DrawMoneyDialog()
    {
        const string field = "zenInput";
        if (takesMoneyOut is not { } takesOut)
            return;
        // Nothing behind it may be touched.
        using var pane = Pane.Begin("money", Area);
        var (box, answers) = DrawDialog(130, content: 50);
        Gui.Label(new(box.X, box.Y + 12, box.Width, 16), takesOut ? "Retirar zen" : "Depositar zen", Ui.Text(11, ItemWindows.Title, TextAlign.MiddleCentre, bold: true));
        Gui.Focus(field);
        // Must stay right before AmountField, which is the control that Focus means by this name.
        Gui.NameNext(field);
        zen = ItemWindows.AmountField(new(box.X + 16, box.Y + 32, box.Width - 32, 20), zen);
        Gui.Label(new(box.X + 16, box.Y + 54, box.Width - 32, 14), $"Máx: {(takesOut ? Hero.VaultMoney : Hero.Money):N0}", ItemWindows.Note with { Align = TextAlign.MiddleCentre });

        // The "or" belongs to the key pattern, so both Enter keys are bound to the conditions
        // before it: while the guide is active, neither confirms.
        bool isEntered = !Guide.IsActive && Gui.Event.RawKind == GuiEventKind.KeyDown && Gui.Event.Key is Key.Enter or Key.PadEnter;
        bool? answer = AnswerOf(answers);
        if (answer == true || isEntered)
            Vaults.MoveVaultMoney(takesOut, zen);
        // No closes without moving anything. Yes and Enter close too, whatever becomes of the
        // request.
        if (answer is not null || isEntered)
            takesMoneyOut = null;
    }

    /// <summary>A box over the window with room for two answers at its foot.</summary>
    static (Rect Box, Rect Answers) DrawDialog(float top, float content)
    {
        const float scale = 17 / 23f, width = 170;
        // Classic measures in its own units: a content of 50 is asked for as about 67.6, and the
        // height that comes back is scaled down again.
        int middles = Classic.MsgBoxMiddles(content / scale);
        var box = new Rect(10, top, width, Classic.MsgBoxHeight(middles) * scale);
        if (Classic.IsOn)
            Classic.MsgBox(box, middles);
        else
            Flat.Box(box, Flat.Panel.WithAlpha(1), Flat.Gold, 1);
        return (box, new(box.X, box.Bottom - 50 * scale, width, 30 * scale));
    }

    /// <summary>Yes, no, or none yet. The sprites bring their words along.</summary>
    static bool? AnswerOf(Rect row)
    {
        Rect yes = new(row.Centre.X - 44, row.Y, 40, row.Height), no = new(row.Centre.X + 4, row.Y, 40, row.Height);
        Marks.Set("yes", yes);
        Marks.Set("no", no);
        // Both buttons are called before either result is looked at, since the call also draws
        // them.
        bool agrees = Classic.IsOn ? Classic.Button(yes, Classic.Sprite.Ok, expand: true) : Flat.Button(yes, "OK", 9);
        bool refuses = Classic.IsOn ? Classic.Button(no, Classic.Sprite.Cancel, expand: true) : Flat.Button(no, "Cancelar", 8);
        return agrees ? true : refuses ? false : null;
    }
}
