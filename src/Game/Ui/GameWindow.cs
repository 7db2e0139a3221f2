using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A window that the player opens, moves, zooms, stacks and closes. A new one says where it usually stands and draws itself in the
/// units of its design; all else happens here.
/// </summary>
abstract partial class GameWindow
{
    /// <summary>The newest window of each id.</summary>
    static readonly Dictionary<string, GameWindow> known = [];

    readonly WindowMemory memory;

    protected GameWindow(WindowMemory memory)
    {
        this.memory = memory;
        known[memory.Id] = this;
    }

    /// <summary>By the id under which the layout is stored. A window with two places has two.</summary>
    public static GameWindow? Find(string id)
    {
        foreach (var window in known.Values)
        {
            if (window.Memory.Id == id)
                return window;
        }
        return known.GetValueOrDefault(id);
    }

    /// <summary>The ids of all windows.</summary>
    public static IEnumerable<string> Ids => known.Values.Select(window => window.Memory.Id).Union(known.Keys);

    /// <summary>Override it when other state decides.</summary>
    public virtual bool IsOpen { get; set; }

    /// <summary>Its size, in units.</summary>
    public Rect Area { get; private set; }

    /// <summary>Pixels a unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Where it lies, in pixels; empty while it is closed.</summary>
    public Rect ScreenArea => IsOpen && Clock.Frame - drawnFrame <= 1 ? placed : default;

    /// <summary>A part of it in pixels; empty while it is closed.</summary>
    public Rect ToScreen(Rect part) => ScreenArea is { Width: > 0 } area
        ? new(area.X + part.X * Scale, area.Y + part.Y * Scale, part.Width * Scale, part.Height * Scale)
        : default;

    public void Toggle()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    /// <summary>The player wants it.</summary>
    public void Open()
    {
        if (!IsOpen)
            Expect();
        IsOpen = true;
    }

    /// <summary>The player has asked for what it shows next, so he may press there at once.</summary>
    public void Expect() => isExpected = true;

    /// <summary>By its cross, a key or a button. It may tell or ask the server first.</summary>
    public virtual void Close() => IsOpen = false;

    /// <summary>False while <see cref="Close"/> only says why it can't be closed.</summary>
    protected virtual bool CanClose => true;

    /// <summary>
    /// What it shows. With another subject it is another window in the place of the last one: a double click does not answer both.
    /// </summary>
    protected virtual int Subject => 0;

    /// <summary>
    /// Others open it or change its subject, perhaps where the player is pressing just then. It takes no press that begins before he can
    /// see what it shows, unless he has asked for that.
    /// </summary>
    protected virtual bool IsSurprising => false;

    /// <summary>Before the first <see cref="Draw"/> after it was closed: drops old popups and drafts.</summary>
    protected virtual void OnOpen() { }

    /// <summary>Until the player moves it.</summary>
    protected virtual WindowPlace UsualPlace(float zoom) => WindowPlace.Centred(190, 429, MathF.Max(1, Screen.Height / 720f) * zoom);

    /// <summary>Once for every GUI event, in units from its corner. A window without any content closes at once.</summary>
    protected virtual void Draw() => IsOpen = false;

    /// <summary>Moves the window where <see cref="Draw"/> leaves the press.</summary>
    protected virtual Rect TitleBar => new(0, 0, Area.Width, 30);

    /// <summary>Without a size there is none.</summary>
    protected virtual Rect CloseCross => new(Area.Width - 30, 6, 18, 18);
    protected virtual Rect ZoomButtons => default;

    protected virtual bool CanMove => true;
    protected virtual bool CanZoom => true;

    /// <summary>A part of the HUD that nobody closes.</summary>
    protected virtual bool IsFixture => false;

    /// <summary>Pixels a unit of the stored offset.</summary>
    protected virtual float OffsetUnit => 1;

    /// <summary>A window with two places has two of them.</summary>
    protected virtual WindowMemory Memory => memory;

    /// <summary>A press where no window lies: some windows close then.</summary>
    protected static bool IsPressedBeside => Pane.IsPressedBeside;

    /// <summary>Asks the player in front of this window. The top is a part of the screen's height.</summary>
    protected void Ask(string text, Action ifYes, Action? ifNo = null, float top = 0.3f) => Ask(new(text, ifYes, ifNo, top));

    protected void Ask(Question? question) => this.question = question;

    /// <summary>Answers what the window asks with "no"; false when it asks nothing.</summary>
    protected virtual bool Refuse() => question?.Refuse() == true;

    /// <summary>A press there does not move the window that is being made.</summary>
    internal protected static void KeepStill(Rect area) => isPressKept |= Gui.Event.RawKind == GuiEventKind.Press && area.Contains(Gui.Event.Position);

    static void ResetKnown() => known.Clear();

    /// <summary>The player drags it by so many pixels.</summary>
    protected virtual void MoveBy(Vector2 way)
    {
        placed = WindowMemory.OnScreen(placed.Moved(way.X, way.Y));
        Memory.Offset = (placed.Corner - usualCorner) / OffsetUnit;
    }

    /// <summary>The player lets go of it after moving it.</summary>
    protected virtual void StorePlace() => Memory.StoreOffset();
}
