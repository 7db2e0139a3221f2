namespace Orvane;

/// <summary>Dark clouds and a burning circle, from which images of the caster leap from foe to foe.</summary>
sealed class ShadowLeap : Effect
{
    public ShadowLeap(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}
