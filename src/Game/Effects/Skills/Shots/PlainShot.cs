using Orvane.Engine;

namespace Orvane;

/// <summary>The arrow of a plain hit: it leaves when the string is let go, and ends in whom it is meant for.</summary>
sealed class PlainShot(GameEntity archer, GameEntity? target) : Effect
{
    const int LET_GO = 3;

    /// <summary>Who strikes without a skill shoots, if he holds a bow.</summary>
    public static void Of(GameEntity striker, GameEntity? target)
    {
        if (striker.Owner.GetBelow<EquipmentVisual>()?.Appearance.HasBow == true)
            Show(new PlainShot(striker, target));
    }

    public override bool Begin()
    {
        After(LET_GO, Fly);
        return false;
    }

    void Fly()
    {
        if (!archer.Alive())
            return;
        var from = GamePoint.Of(archer.Owner);
        var arrow = new Arrow(ArrowKind.Of(archer.Owner), from, archer.RynAngle);
        Show(target.Alive() ? arrow.Into(GamePoint.Of(target.Owner) + (0, 0, HealthBars.TopOf(target) / 2)) : arrow);
    }
}
