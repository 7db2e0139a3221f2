using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The newer chat: what was said, and where the player writes. Its units are density-independent pixels.</summary>
sealed partial class ChatWindow() : GameWindow("chatwin")
{
    const float EDGE = 10, GAP = 6, CORNER = 14, LEAST_WIDTH = 300, LEAST_HEIGHT = 180;

    // Of the texts, and of the buttons on top, which do not grow with them.
    float letters, headLetters;

    // What the pointer asks for, in pixels; the screen may not have room for it.
    Rect? wanted;
    bool isMoving, isPressedBeside;

    public override bool IsOpen
    {
        get => Chat.Typing && UiConfig.ChatNewStyle;
        set
        {
            if (value)
                Chat.OpenInput();
            else
                Chat.CloseInput();
        }
    }

    protected override Rect CloseCross => default;
    protected override Rect TitleBar => new(0, 0, Area.Width, EDGE + HeadHeight);

    float HeadHeight => MathF.Max(30, 1.9f * headLetters);
    float RowHeight => MathF.Max(42, 2.5f * letters);

    protected override void OnOpen()
    {
        Chat.ForgetUnread();
        ShowNewest();
        (areSettingsOpen, isMoving, isPressedBeside, wanted) = (false, false, false, null);
    }

    protected override WindowPlace UsualPlace(float zoom)
    {
        Chat.LoadLayout();
        float dp = Ui.ScreenDp;
        letters = MathF.Max(10 / dp, UiConfig.ChatFontSize * Chat.LetterFactor);
        headLetters = MathF.Max(10 / dp, UiConfig.ChatFontSize);

        var (safe, own) = (RoomBesideDeal(), Chat.WindowArea);
        var (wide, high) = UsualShare();
        float floor = Chat.FloorWhileWriting(letters * dp, gap: 8 * dp), widest = safe.Width - 16 * dp;
        float width = own.Width > 0
            ? Maths.Clamp(own.Width, MathF.Min(LEAST_WIDTH * dp, widest), widest)
            : MathF.Min(MathF.Max(wide * Screen.Width, 340 * dp), widest);
        float height = MathF.Min(own.Height > 0 ? MathF.Max(own.Height, LEAST_HEIGHT * dp) : high * Screen.Height, floor - safe.Y - 6 * dp);
        float x = own.X >= 0 ? Maths.Clamp(own.X, safe.X, safe.Right - width) : safe.X + (safe.Width - width) / 2;
        float y = own.Y >= 0 ? Maths.Clamp(own.Y, safe.Y, floor - height) : floor - height;
        if (own.X < 0)
            (x, width) = BesideShortcuts(new(x, y, width, height), safe.X + 8 * dp, gap: 8 * dp);
        return new(x, y, width / dp, height / dp, dp);
    }

    /// <summary>The classic look has a column of buttons. The window moves aside for it, and is narrower where that is not enough.</summary>
    static (float X, float Width) BesideShortcuts(Rect area, float leftmost, float gap)
    {
        if (HudWindows.Now.Shortcuts.ScreenArea is not { Width: > 0 } column || !column.Overlaps(area with { Width = area.Width + gap }))
            return (area.X, area.Width);
        float end = column.X - gap, x = MathF.Max(leftmost, end - area.Width);
        return (x, end - x);
    }

    /// <summary>
    /// Whoever deals with somebody has the item windows at the right, and the party at the left: what one writes with stays within reach
    /// between them.
    /// </summary>
    static Rect RoomBesideDeal()
    {
        const float LEAST_ROOM = 220;
        var windows = HudWindows.Now;
        var room = Ui.SafeArea;
        if (!windows.Deal.IsOpen)
            return room;
        float start = MathF.Max(room.X, windows.Party.ScreenArea.Right), end = room.Right;
        foreach (GameWindow window in (ReadOnlySpan<GameWindow>)[windows.Deal, windows.VaultExtension, windows.Bag, windows.BagExtension])
        {
            if (window.ScreenArea is { Width: > 0 } area)
                end = MathF.Min(end, area.X);
        }
        float least = LEAST_ROOM * Ui.ScreenDp;
        start = MathF.Max(room.X, MathF.Min(start, end - least));
        return room with { X = start, Width = MathF.Max(least, end - start) };
    }

    /// <summary>Parts of the screen.</summary>
    static (float Width, float Height) UsualShare() => Chat.WindowSize switch
    {
        0 => (MathF.Min(UiConfig.ChatWinWidth, 0.5f), MathF.Min(UiConfig.ChatWinHeight, 0.42f)),
        1 => (UiConfig.ChatWinWidth, UiConfig.ChatWinHeight),
        _ => (0.9f, 0.85f),
    };

    protected override void MoveBy(Vector2 way)
    {
        isMoving = true;
        KeepWanted((wanted ?? ScreenArea).Moved(way.X, way.Y), keepsSize: false);
    }

    protected override void ZoomBy(Vector2 way)
    {
        var area = wanted ?? ScreenArea;
        KeepWanted(area with { Width = area.Width + way.X, Height = area.Height + way.Y }, keepsSize: true);
    }

    protected override void StorePlace()
    {
        (wanted, isMoving) = (null, false);
        Chat.StoreWindowArea();
    }

    protected override void StoreZoom() => StorePlace();

    /// <summary>A corner above or left of the screen would mean the usual place.</summary>
    void KeepWanted(Rect area, bool keepsSize)
    {
        wanted = area;
        float dp = Ui.ScreenDp;
        var own = Chat.WindowArea with { X = MathF.Max(0, area.X), Y = MathF.Max(0, area.Y) };
        Chat.WindowArea = keepsSize ? own with { Width = MathF.Max(LEAST_WIDTH * dp, area.Width), Height = MathF.Max(LEAST_HEIGHT * dp, area.Height) } : own;
    }

    protected override void Draw()
    {
        ChatKeyboard.Poll();
        Flat.Round(Area, new(0.03f, 0.03f, 0.045f, Opacity), CORNER);
        Flat.Round(Area, ChatLook.Gold, CORNER, ChatLook.Line);

        var inner = Area.Inset(EDGE);
        var head = inner with { Height = HeadHeight };
        var row = inner with { Y = inner.Bottom - RowHeight, Height = RowHeight };
        DrawHead(head);
        if (IsOpen)
            DrawRow(row);
        if (!IsOpen)
            return;
        DrawHistory(Rect.FromEdges(inner.X, head.Bottom + 8, inner.Right, row.Y - 8));
        if (areSettingsOpen)
            DrawSettings(head);
        ChatKeyboard.Letters = letters * Scale;
        if (isMoving)
            Flat.Round(Area, new(0.55f, 0.85f, 1, 0.9f), CORNER, 2);
        CloseBeside();
    }

    /// <summary>A tap into the world ends the writing: first the keyboard goes, then the window.</summary>
    void CloseBeside()
    {
        var e = Gui.Event;
        if (e.RawKind == GuiEventKind.Press)
            isPressedBeside = IsPressedBeside && e.Button == 0;
        if (e.RawKind != GuiEventKind.Release || !isPressedBeside)
            return;
        isPressedBeside = false;
        if (Area.Contains(e.Position))
            return;
        if (ChatKeyboard.IsUp)
            ChatKeyboard.Close();
        else
            Close();
    }
}
