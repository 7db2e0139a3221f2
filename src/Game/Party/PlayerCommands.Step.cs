/*
 * Keeps the hero close to one followed player. Follow sets the target, and Step, called again and
 * again, sends the hero after it at most once in 0.7 seconds. It ends when either figure is gone,
 * the target is dead or too far, or CancelFollow is called.
 */
using Orvane.Engine;

namespace Orvane;

// The hero walks after another player.
partial class PlayerCommands
{
    const double STEP_SECONDS = 0.7;
    const int NEAR = 2, FAR = 20;

    static GameEntity? followed;
    static double nextStepAt;

    public static void CancelFollow() => followed = null;

    public static void Step()
    {
        if (followed is null || Clock.Game < nextStepAt)
            return;
        nextStepAt = Clock.Game + STEP_SECONDS;
        if (!followed.Alive() || followed.IsDead || Hero.Figure is not { } hero)
        {
            CancelFollow();
            return;
        }
        // The longer axis counts: 3 tiles across and 5 down are 5. Up to 2 the hero stands but
        // goes on following, from 3 to 20 he walks, beyond that he gives up.
        int distance = Math.Max(Math.Abs(followed.TileX - hero.TileX), Math.Abs(followed.TileY - hero.TileY));
        if (distance > FAR)
        {
            CancelFollow();
            Status.Show("El jugador se alejó: dejaste de seguirlo.");
        }
        else if (distance > NEAR)
        {
            hero.WalkTo(followed.TileX, followed.TileY);
        }
    }

    static void Follow(GameEntity target)
    {
        followed = target;
        Status.Show($"Siguiendo a {target.DisplayName} (camina para dejar de seguir).");
    }
}
