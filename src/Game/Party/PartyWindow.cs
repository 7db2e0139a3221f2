/*
 * Shows a row for each of Party.Members and a button to leave below them. It has no state of its
 * own: the list decides whether it is open, how high it is and where the button sits, so a change
 * in Party shows at the next drawing. Draw picks the classic or the flat row by Classic.IsOn.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Who is in the party, and how they are.</summary>
sealed class PartyWindow() : GameWindow(new("party", 0.6f, 2))
{
    const float ROW = 24, BUTTON = 16, WIDTH = 77, FLAT_WIDTH = 90;

    static readonly Color leader = new(1, 0.5803922f, 0.08627451f), health = new(0.85f, 0.1f, 0.1f);

    protected override bool IsFixture => true;
    /// <summary>
    /// The setter does nothing on purpose of the rule that the list alone decides: the window
    /// cannot be opened without members or closed while there are some.
    /// </summary>
    public override bool IsOpen { get => Party.Members.Count > 0; set { } }

    /// <summary>The way out moves with each member that comes or goes.</summary>
    protected override int Subject => Party.Members.Count;
    protected override bool IsSurprising => true;
    /// <summary>
    /// An empty rectangle, as for the cross: there is neither a title bar nor a cross to hit.
    /// </summary>
    protected override Rect TitleBar => default;
    protected override Rect CloseCross => default;
    protected override bool CanMove => Classic.IsOn;
    protected override bool CanZoom => Classic.IsOn;

    /// <summary>
    /// Right under the last row: three members put it at 72 and make the window 88 high.
    /// </summary>
    static float ButtonTop => ROW * Party.Members.Count;

    /// <summary>The upper left corner belongs to the options, or to the hero's portrait.</summary>
    protected override WindowPlace UsualPlace(float zoom)
    {
        var safe = Ui.SafeArea;
        // Without the mobile controls the top is 44 up to a height of 720 and grows from there, to
        // 66 at 1080.
        float k = Ui.Scale, top = MobileHud.On ? 0.28f * Screen.Height : 44 * MathF.Max(1, Screen.Height / 720f);
        // The flat look leaves the zoom out, in step with CanZoom.
        return new(safe.X + 6 * k, safe.Y + top, Classic.IsOn ? WIDTH : FLAT_WIDTH, ButtonTop + BUTTON, Classic.IsOn ? k * zoom : k);
    }

    protected override void Draw()
    {
        for (int i = 0; i < Party.Members.Count; i++)
        {
            if (Classic.IsOn)
                DrawClassic(Party.Members[i], ROW * i);
            else
                DrawFlat(Party.Members[i], ROW * i);
        }
        var button = new Rect(0, ButtonTop, Area.Width, BUTTON);
        float size = MathF.Max(6, Ui.Pixels(9));
        // Leave comes after the rows because it can empty Members at once, when the hero is not
        // among them.
        if (Classic.IsOn ? Classic.Button(button, Classic.Sprite.EmptySmall, "Salir de party", size) : Flat.Button(button, "Salir de party", size))
            Party.Leave();
    }

    static void DrawClassic(Party.Member member, float y)
    {
        Gui.Fill(new(2, y + 2, 74, 17), Color.Black.WithAlpha(0.9f));
        Classic.Picture(new(0, y, WIDTH, 23), "newui_Party_Back.tga");
        if (member.IsLeader)
            Classic.Picture(new(53, y + 3, 9, 10), "newui_party_flag.tga");
        var style = Ui.Text(MathF.Max(7, Ui.Pixels(10)), member.IsLeader ? leader : Color.White) with { Clip = true };
        // The leader's name gets 48 units and so ends at 52, just before the flag at 53. Clip cuts
        // off what is longer.
        Gui.Label(new(4, y + 3, member.IsLeader ? 48 : 70, 12), member.Name, style);
        // The bar's width is the health: 7 tenths give 69 * 0.7 = 48.3.
        Classic.Picture(new(4, y + 16, 69 * PartOf(member), 3), "newui_party_hpbar.jpg");
    }

    static void DrawFlat(Party.Member member, float y)
    {
        Flat.Box(new(0, y, FLAT_WIDTH, 22), Flat.Panel, Flat.GoldA, 0.5f);
        var name = new Rect(3, y + 1, 84, 12);
        if (member.IsLeader)
            Flat.Text(name, $"★ {member.Name}", 8, Color.White);
        else
            Flat.Text(name, member.Name, 8, Color.White);
        Gui.Fill(new(3, y + 13, 84, 5), Color.Black);
        Gui.Fill(new(3, y + 13, 84 * PartOf(member), 5), health);
    }

    /// <summary>
    /// Party.OnHealth takes tenths from half a byte, so up to 15 can come. 15 would give 1.5 and
    /// run out of the frame, hence the limit of 1.
    /// </summary>
    static float PartOf(Party.Member member) => MathF.Min(1, member.HpTenths / 10f);
}
