using Orvane.Engine;

namespace Orvane;

/// <summary>The arrow of a plain hit: it leaves when the string is let go, and ends in whom it is meant for.</summary>
sealed class PlainShot(Cast cast) : Effect
{
    /// <summary>How far it flies when it is meant for nobody in view.</summary>
    const float ASTRAY = 600;

    const int LET_GO = 3;

    /// <summary>Who strikes without a skill shoots, if he holds a bow.</summary>
    public static void Of(GameEntity striker, GameEntity? target)
    {
        if (striker.Owner.GetBelow<EquipmentVisual>()?.Appearance.HasBow != true)
            return;
        var from = GamePoint.Of(striker.Owner);
        var to = target.Alive() ? GamePoint.Of(target.Owner) : from + Turned(striker.RynAngle, (0, -ASTRAY, 0));
        Show(new PlainShot(new(0, striker.RynAngle, from, to, striker.Owner, target?.Owner)));
    }

    public override bool Begin()
    {
        After(LET_GO, Fly);
        return false;
    }

    void Fly()
    {
        GamePoint from = cast.Caster.Place, to = cast.Target.Place;
        if (Show(new Arrow(ArrowKind.Of(cast.By), from, cast.HeadingToTarget)) is { } arrow)
            After(Math.Max(1, Maths.Round(from.Along(to) / Arrow.SPEED)), arrow.Stop);
    }
}
