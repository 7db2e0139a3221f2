namespace Orvane;

/// <summary>A model of light that appears somewhere, plays its clip and fades.</summary>
sealed class Apparition : ModelEffect
{
    public Apparition(string model, GamePoint place, float heading, int life) : base(model, life)
    {
        (Shines, IsLight, Plays, Loops) = (0, true, 0.5f, true);
        (Place, Angles) = (place, heading);
    }
}
