using Orvane.Engine;

namespace Orvane;

/// <summary>A ribbon behind something that moves. Who shows it feeds it, and releases it in the end: then it shrinks away.</summary>
sealed class Trail(Sheet sheet, float width, Color color, int most) : Effect
{
    /// <summary>Nobody feeds it any more, and nobody said so.</summary>
    const int FORGOTTEN_TICKS = 50;

    readonly List<GamePoint> points = new(most + 1);
    bool isReleased;
    int fedAt;

    public Color Color { get; set; } = color;
    public int Count => points.Count;

    /// <summary>Its newest point.</summary>
    public void Push(GamePoint place)
    {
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
        isReleased |= Age - fedAt > FORGOTTEN_TICKS;
        if (!isReleased)
            return;
        DropOldest();
        DropOldest();
        if (points.Count <= 1)
            Stop();
    }

    public override void Draw() => sheet.Ribbon(points, width, Color, fades: true);
}
