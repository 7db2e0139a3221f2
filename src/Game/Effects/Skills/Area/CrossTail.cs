/*
 * Keeps the last cross-sections of a flight and joins neighbours with two quads, one upright and
 * one flat. It is no effect itself: its owner calls Push for each step and Draw in each frame, and
 * nothing shortens the tail in between.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Two ribbons that cross each other behind something that flies: one upright, one flat.</summary>
sealed class CrossTail(Sheet sheet, int most)
{
    record struct Section(GamePoint Left, GamePoint Right, GamePoint Bottom, GamePoint Top);

    readonly List<Section> sections = new(most + 1);

    public Color Color { get; set; } = Color.White;

    /// <summary>The newest piece, so wide across the heading.</summary>
    public void Push(GamePoint place, Angles heading, float width)
    {
        GamePoint side = heading.Turned((width / 2, 0, 0)), up = heading.Turned((0, 0, width / 2));
        // Newest first. The list holds one more than most for a moment, hence its capacity.
        sections.Insert(0, new(place - side, place + side, place - up, place + up));
        if (sections.Count > most)
            sections.RemoveAt(most);
    }

    public void Draw()
    {
        for (int i = 1; i < sections.Count; i++)
        {
            Section near = sections[i - 1], far = sections[i];
            // The oldest edge is at 0. With most 26 and a full tail the newest is at 25/25 = 1;
            // with three sections it is only at 2/25.
            float u = (sections.Count - i) / (most - 1f), next = (sections.Count - i - 1) / (most - 1f);
            sheet.Quad(new(near.Bottom, u, 1, Color), new(near.Top, u, 0, Color), new(far.Top, next, 0, Color), new(far.Bottom, next, 1, Color));
            sheet.Quad(new(near.Left, u, 0, Color), new(near.Right, u, 1, Color), new(far.Right, next, 1, Color), new(far.Left, next, 0, Color));
        }
    }
}
