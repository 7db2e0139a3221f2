namespace Orvane;

/// <summary>Throws that only depend on a place on the ground: what they decide is the same at each visit.</summary>
readonly struct PlaceDice(GamePoint place)
{
    readonly uint spot = (uint)(int)MathF.Round(place.X * 4) * 73856093 ^ (uint)(int)MathF.Round(place.Y * 4) * 19349663;

    public uint Number(int salt)
    {
        uint hash = (uint)salt * 83492791 ^ spot;
        hash = (hash ^ hash >> 13) * 1540483477;
        hash = (hash ^ hash >> 15) * 668265261;
        return hash ^ hash >> 16;
    }

    /// <summary>From 0 to just below 1.</summary>
    public float Share(int salt) => (Number(salt) & 0xFFFFFF) / 16777216f;

    public T Among<T>(T[] choices, int salt) => choices[Number(salt) % (uint)choices.Length];
}
