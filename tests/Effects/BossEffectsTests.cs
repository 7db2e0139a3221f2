/*
 * Checks how monsters choose their blows and what the fire of a boss does in the world. The choice
 * is tried on an animator with empty clips; the fire needs a world, a boss sent by the server and
 * time for the delayed ring of explosions. Count and Effect.Each look at the running effects,
 * which belong to the whole game and not to one figure.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class BossEffectsTests
{
    [Theory]
    // type, skill, the clips that the model has, and those of four blows in a row
    [InlineData(7, 0, "attack attack2", "attack attack2 attack2 attack")]
    [InlineData(7, 0, "attack", "attack attack attack attack")]
    [InlineData(349, 0, "attack attack2", "attack attack attack attack")]
    [InlineData(459, 0, "attack attack4", "attack4 attack4 attack4 attack4")]
    [InlineData(561, 237, "attack attack2 attack3", "attack3 attack3 attack3 attack3")]
    [InlineData(561, 237, "attack attack2", "attack attack attack attack")]
    [InlineData(561, 38, "attack attack2", "attack2 attack2 attack2 attack2")]
    public void A_monster_chooses_among_its_blows(int type, int skill, string clips, string blows)
    {
        using var game = new RunningGame();
        var animator = new SceneObject("monster").Add<SmdAnimator>();
        foreach (string clip in clips.Split(' '))
            animator.AddClip(clip, "", 1, loop: false);
        int count = 0;
        // The counter is passed by reference and carries the turn from one blow to the next, which
        // gives type 7 its pattern of four. A clip the model lacks falls back to attack, as skill
        // 237 does without attack3.
        string[] seen = [.. Enumerable.Range(0, 4).Select(_ => MonsterBlows.Pick(type, skill, ref count, animator))];
        Assert.Equal(blows.Split(' '), seen);
    }

    [Fact]
    public void A_boss_burns_in_the_world_only_and_one_blow_leaves_one_ring_of_fire()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        // A figure of the same type outside the world's entities, which must not burn.
        var picture = CharacterModelFactory.BuildMonster(59, "Picture", safeZone: false);
        game.Do("server \"gallery 59\"");
        game.Until(() => WorldEntityManager.GetOrCreate().All.Any(one => one.TypeNumber == 59));
        game.Seconds(0.5f);
        var boss = WorldEntityManager.GetOrCreate().All.First(one => one.TypeNumber == 59);
        var burning = new List<SceneObject>();
        Effect.Each<BurningShoulders>(one =>
        {
            // Effects that have not had a tick yet are passed over.
            if (one.Age > 0)
                burning.Add(one.Thing);
        });
        Assert.Equal([boss.Animator!.Owner], burning);
        // The picture still exists, so its lack of fire is not due to its being gone.
        Assert.True(picture.Alive());

        boss.PlayAction("attack");
        // The second blow follows at once and must not add a ring: 8 explosions are expected, not
        // 16.
        boss.PlayAction("attack");
        game.Seconds(0.2f);
        Assert.Equal(8, Count<Explosion>());

        // One that was there before the operator switched them on.
        game.Seconds(1);
        // Without its Boss effect the figure is like one that came before the setting, and its
        // blow must still burn.
        Effect.EndAll<Boss>(one => one.Figure == boss);
        boss.PlayAction("attack");
        game.Seconds(0.2f);
        Assert.Equal(8, Count<Explosion>());

        // Whoever is gone strikes no more.
        game.Seconds(1);
        boss.PlayAction("attack");
        // Destroyed between the blow and its ring, so the delayed part finds its figure gone and
        // must do nothing.
        boss.Owner.DestroyNow();
        game.Seconds(0.2f);
        Assert.Equal((0, 0), (Count<Explosion>(), Count<BurningShoulders>() - 1));
    }

    static int Count<T>() where T : Effect
    {
        int count = 0;
        Effect.Each<T>(_ => count++);
        return count;
    }
}
