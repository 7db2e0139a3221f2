namespace Orvane;

/// <summary>A burning rock that flies low and drops stones on its way.</summary>
sealed class FireBall : Effect
{
    public FireBall(GamePoint from, GamePoint target) : base(life: 1) { }

    public override void Tick() { }
}
