namespace Orvane.Practice;

/// <summary>The ways between the sample maps. A gate's number is its place in this list; entrances lead to the gate after them.</summary>
public static class Gates
{
    internal static readonly Gate[] All =
    [
        //   entrance  map  x1   y1   x2   y2   target level
        new(true,     0,  135, 233, 140, 236,   1,    0),
        new(false,    1,  125,  30, 130,  34,   0,    0),
        new(true,     1,  124,  20, 131,  23,   3,    0),
        new(false,    0,  135, 224, 140, 228,   0,    0),
        new(true,     0,  221, 137, 225, 142,   5,   20),
        new(false,    2,  125,  30, 130,  34,   0,    0),
        new(true,     2,  124,  20, 131,  23,   7,    0),
        new(false,    0,  212, 128, 216, 132,   0,    0),
    ];

    /// <summary>Where somebody arrives who walks into a gate; null for gates that lead nowhere.</summary>
    public static (int Map, int X, int Y)? Destination(int gate)
    {
        if (gate < 0 || gate >= All.Length || !All[gate].Entrance)
            return null;

        var target = All[All[gate].Target];
        return (target.Map, (target.X1 + target.X2) / 2, (target.Y1 + target.Y2) / 2);
    }
}
