namespace Orvane;

/// <summary>Where something begins that falls aslant onto a place, and how it flies.</summary>
readonly record struct SkyFall(GamePoint Start, GamePoint Speed)
{
    public static SkyFall Onto(GamePoint target)
    {
        var start = target + (Effect.Whole(200, 300), Effect.Whole(-50, 50), Effect.Whole(500, 800));
        return From(start, target, Effect.Whole(50, 100));
    }

    /// <summary>The same from another height.</summary>
    public SkyFall At(GamePoint target, float height) => From(Start.WithZ(target.Z + height), target, -Speed.Z);

    static SkyFall From(GamePoint start, GamePoint target, float fall)
    {
        float ticks = MathF.Max((start.Z - target.Z) / fall, 1);
        return new(start, new((target.X - start.X) / ticks, (target.Y - start.Y) / ticks, -fall));
    }
}
