using Orvane.Engine;

namespace Orvane;

/// <summary>What a particle does in each tick beside its usual ways. A life or scale of 0 ends it.</summary>
delegate void Motion(ref Particle one);

/// <summary>One picture that flies and fades. Keep a template and change what differs: <c>spark with { Place = … }</c>.</summary>
record struct Particle(Sheet Sheet, float Life)
{
    public GamePoint Place;
    /// <summary>In each tick.</summary>
    public GamePoint Speed;
    /// <summary>1 draws as many units as the picture has pixels.</summary>
    public float Scale = 1;
    /// <summary>Degrees about the line of sight.</summary>
    public float Turn;
    public Color Color = Color.White;
    /// <summary>Smoke and water don't shine: they are as bright as the hour.</summary>
    public bool IsLit;
    /// <summary>Grows darker with the life that is left.</summary>
    public bool Fades;
    /// <summary>The life at which a fading one has its full colour; by itself the first life.</summary>
    public float FullLife;
    /// <summary>Factors of colour and scale in each tick.</summary>
    public float Dims = 1, Swells = 1;
    /// <summary>Added in each tick: to the scale, to the speed downwards, to the turn.</summary>
    public float Grows, Falls, Spins;
    /// <summary>The cell, for a sheet that has some.</summary>
    public float Frame;
    /// <summary>What some motions rise with.</summary>
    public float Lift;
    public Motion? Motion;
    /// <summary>The object of the map that gives it off: it is seen as much as that. What hangs on one needn't say so.</summary>
    public PlacedThing? Holder;

    /// <summary>The colour it began with.</summary>
    public Color FirstColor { get; internal set; }
}
