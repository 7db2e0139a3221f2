namespace Orvane;

/// <summary>A spark of frost that circles somebody frozen.</summary>
sealed class FrostSparks : Effect
{
    public FrostSparks(Anchor target) : base(life: 1) { }

    public override void Tick() { }
}
