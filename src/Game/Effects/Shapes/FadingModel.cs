using Orvane.Engine;

namespace Orvane;

/// <summary>A model of light that stays where it is, turned anyhow, while its light dies by a factor in each tick.</summary>
sealed class FadingModel : ModelEffect
{
    public FadingModel(string model, GamePoint place, Color color, int life, float dims) : base(model, life) =>
        (Shines, IsLight, Counts, Place, Angles, Color, Dims) = (ALL, true, true, place, Whole(360), color, dims);
}
