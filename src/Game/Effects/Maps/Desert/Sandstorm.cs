/*
 * Joins a PassingStorm to the desert's settings: Tick drives it with the steady wind, Tint colours
 * the air with its sand, and Draw paints its clouds in the present dust light. Leave ends the
 * storm, so none outlasts the visit.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>A storm of sand that comes every half hour or so.</summary>
sealed class Sandstorm : Ambience
{
    static readonly Color sand = new(0.79f, 0.55f, 0.32f), dust = new(0.86f, 0.66f, 0.44f);

    readonly PassingStorm storm = new("[Desierto] TORMENTA de arena");

    public int Clouds => storm.Count;
    public float MinutesLeft => storm.MinutesLeft;

    protected override Section Wish => Desert.Wish("storm");

    protected override void Leave() => storm.End();

    public override void Tick() => storm.Tick(Settings, Wind.Steady);

    protected override void Tint(ref Air air) => PassingStorm.Tint(ref air, Settings, sand);

    public override void Draw() => storm.Draw(Settings.Color("puffColor", dust) * Air.Now.DustLight, Settings.Number("puffAlpha", 0.5f), isLit: true);
}
