using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A ribbon behind something that moves. Who shows it feeds it, and releases it in the end: then it shrinks away.
/// It also does while nobody feeds it, and is there again when somebody does.
/// </summary>
sealed class Trail(Sheet sheet, float width, Color color, int most) : Effect
{
    /// <summary>Who feeds it rests, or is gone without a word.</summary>
    const int FORGOTTEN_TICKS = 50;

    readonly List<GamePoint> points = new(most + 1);
    bool isReleased;
    int fedAt;

    public Color Color { get; set; } = color;
    public int Count => points.Count;

    /// <summary>Its newest point.</summary>
    public void Push(GamePoint place)
    {
        if (IsOver && !isReleased)
        {
            BeginAnew();
            points.Clear();
            Show(this);
        }
        fedAt = Age;
        points.Insert(0, place);
        if (points.Count > most)
            points.RemoveAt(most);
    }

    public void DropOldest()
    {
        if (points.Count > 0)
            points.RemoveAt(points.Count - 1);
    }

    public void Release() => isReleased = true;

    public override void Tick()
    {
        if (!isReleased && Age - fedAt <= FORGOTTEN_TICKS)
            return;
        DropOldest();
        DropOldest();
        if (points.Count <= 1)
            Stop();
    }

    public override void Draw() => sheet.Ribbon(points, width, Color, fades: true);
}
