namespace Orvane;

/// <summary>Three tongues of fire that run over the ground.</summary>
sealed class FireScream : Effect
{
    public FireScream(Cast cast) : base(life: 1) { }

    public override void Tick() { }
}
