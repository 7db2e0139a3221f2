using Orvane.Engine;

namespace Orvane;

/// <summary>Which monsters are bosses with effects of their own.</summary>
static class BossEffects
{
    static Boss? Of(int type, SceneObject model, string path) => type switch
    {
        53 or 58 => new FireRinger(model, path),
        59 => new BurningShoulders(model, path),
        63 => new BurningWings(model, path),
        161 or 181 or 189 or 197 or 267 => new GroundBreaker(model, path),
        295 => new EmberEyes(model, path),
        309 => new BloodyHands(model, path),
        349 => new DustyFeet(model, path),
        459 => new FrostStaff(model, path),
        561 => new SnakeCrown(model, path),
        _ => null,
    };

    /// <summary>Gives a new model its look, and its effects for the time when it stands in the world.</summary>
    public static void Dress(SceneObject model, int type, string path)
    {
        if (!UiConfig.BossFx || path.Length == 0 || Of(type, model, path) is not { } boss)
            return;
        Effect.EndAll<Boss>(other => other.Thing == model);
        boss.Dress();
        Effect.Show(boss);
    }

    public static void Strike(GameEntity figure, int type, string clip)
    {
        if (!UiConfig.BossFx)
            return;
        bool isKnown = false;
        Effect.Each<Boss>(boss =>
        {
            if (!boss.Thing.Alive() || boss.Figure != figure)
                return;
            isKnown = true;
            boss.Strike(clip);
        });
        // It came while bosses had no effects.
        if (!isKnown)
            Of(type, figure.Owner, "")?.Strike(clip);
    }
}
