/*
 * Shows the server's master reset offer with buttons to accept, decline and switch language.
 * UsualPlace rewrites the lines when the offer or language has changed and sizes the window from
 * them, and Draw then paints the same lines. Whether it is open is known only to Dealings, and
 * accepting goes through MasterResets, which closes the window once the result is good.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The server's offer to begin anew as a master. It stays open until the server has done it.</summary>
sealed partial class MasterResetWindow() : GameWindow("mreset")
{
    const float LINE = 12.5f, FIRST_LINE = 30, BUTTONS = 50, FRAME = Classic.MsgTop + Classic.MsgBot;
    const string IN_ENGLISH = "mr.en";

    readonly record struct Line(string Text, Color Color, bool IsBold = false, bool IsCentred = false, float Gap = 0);

    readonly List<Line> lines = [];
    (MasterResets.Offer Offer, bool InEnglish)? written;

    static bool InEnglish
    {
        get => Preferences.GetInt(IN_ENGLISH) == 1;
        set
        {
            Preferences.Set(IN_ENGLISH, value ? 1 : 0);
            Preferences.Save();
        }
    }

    public override bool IsOpen => Dealings.IsShownIn(this);

    public override void Close() => Dealings.CloseNpc();

    protected override bool IsSurprising => true;
    protected override bool CanZoom => false;
    protected override Rect CloseCross => new(Classic.MsgW - 32, 9, 16, 16);

    protected override WindowPlace UsualPlace(float zoom)
    {
        // Offers compare by value, so the text is made anew only when a number or the language
        // differs. It must happen before Middles is read, since the height follows from the lines.
        if (written != (MasterResets.LastOffer, InEnglish))
        {
            written = (MasterResets.LastOffer, InEnglish);
            Write(MasterResets.LastOffer, InEnglish);
        }
        // Grows with the screen from 480 high, so 960 gives 2.3, unless the width or, below, the
        // height leaves less room.
        float scale = MathF.Min(1.15f * MathF.Max(1, Screen.Height / 480f), (Screen.Width - 16) / Classic.MsgW);
        float height = Classic.MsgBoxHeight(Middles);
        scale = MathF.Min(scale, (Screen.Height - 8) / height);
        return WindowPlace.Centred(Classic.MsgW, height, scale);
    }

    int Middles
    {
        get
        {
            float text = 0;
            foreach (var line in lines)
                text += LINE + line.Gap;
            // Rounded up so that the last line still fits. The frame's top and bottom already hold
            // part of the content and are taken off.
            return (int)MathF.Max(0, MathF.Ceiling((BUTTONS + FIRST_LINE + text - FRAME) / Classic.MsgMid));
        }
    }

    protected override void Draw()
    {
        Classic.MsgBox(Area, Middles);
        Classic.Title(new(0, 8, Area.Width, 16), "Master Reset", 11);
        if (Classic.Button(new(12, 8, 30, 16), Classic.Sprite.EmptyVerySmall, InEnglish ? "ES" : "EN", 8))
            InEnglish = !InEnglish;

        // These steps must match the sum in Middles, or the text would run into the buttons.
        float y = FIRST_LINE;
        foreach (var line in lines)
        {
            y += line.Gap;
            Gui.Label(new(22, y, Area.Width - 44, LINE), line.Text, Ui.Text(8.5f, line.Color, line.IsCentred ? TextAlign.MiddleCentre : TextAlign.MiddleLeft, line.IsBold));
            y += LINE;
        }

        float middle = Area.Width / 2, top = Area.Height - 44;
        if (Classic.Button(new(middle - 100, top, 90, 26), Classic.Sprite.Empty, InEnglish ? "Accept" : "Aceptar", 9, MasterResets.LastOffer.CanAccept && !Payment.IsUnderWay))
            MasterResets.Accept();
        if (Classic.Button(new(middle + 10, top, 90, 26), Classic.Sprite.Empty, InEnglish ? "Not now" : "No por ahora", 9))
            Close();
        KeepStill(new(0, top - 4, Area.Width, 34));
    }
}
