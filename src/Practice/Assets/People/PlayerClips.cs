/*
 * Writes one animation file for each action number from 1 to 290. A number is looked up among the
 * gestures first, then among the skill moves, and only then in the general list here, whose last
 * case answers whatever is left. An entry in either table therefore hides the case for that number
 * below: 61 never reaches the range from 40 to 78.
 */
namespace Orvane.Practice;

/// <summary>The numbered actions of the players. The game knows some 290 of them; those that look alike share a motion.</summary>
static class PlayerClips
{
    const int COUNT = 290;

    /// <summary>
    /// What a rider takes from a move made on foot. Root and legs are left out, so they stay as the
    /// saddle needs them.
    /// </summary>
    static readonly string[] upperBody =
        [Body.CHEST, Body.HEAD, Body.Of(-1, "UpperArm"), Body.Of(-1, "Forearm"), Body.Of(-1, "Hand"), Body.Of(1, "UpperArm"), Body.Of(1, "Forearm"), Body.Of(1, "Hand")];

    /// <summary>
    /// The upper end is exclusive, hence the 1 added. Numbers run side by side in no fixed order,
    /// so the motions must not write to shared state; the static tables are only read.
    /// </summary>
    public static void Make(AssetFolder assets, int seed) =>
        Parallel.For(1, COUNT + 1, number => assets.Write($"Player/anims/player_{number}.smd", ModelFile.Clip(Body.Skeleton, Gestures.Find(number) ?? SkillMoves.Find(number) ?? Frames(number))));

    /// <summary>
    /// The first case that fits wins, so single numbers must stand above the ranges that hold them:
    /// 66 spins because it comes before 40 to 78, and 258 strikes from the saddle because it comes
    /// before 252 to 263.
    /// </summary>
    static List<Pose> Frames(int number) => number switch
    {
        2 or 3 => Motions.Loop(16, t => Motions.Stand(t, Hold.Nothing)),
        4 or 5 or 6 => Motions.Loop(16, t => Motions.Stand(t, Hold.Sword)),
        7 or 8 => Motions.Loop(16, t => Motions.Stand(t, Hold.Spear)),
        9 or 10 or 11 => Motions.Loop(16, t => Motions.Stand(t, Hold.Bow)),
        12 or 13 => Motions.Loop(14, t => Motions.Fly(t, 6, Hold.Nothing)),
        14 or 123 => Motions.Loop(14, t => Motions.Ride(t, 1, Hold.Nothing)),
        15 or 79 or (>= 124 and <= 126) => Motions.Loop(14, t => Motions.Ride(t, 1, Hold.Sword)),
        16 or 17 => Motions.Stride(8, "Bip01", t => Motions.Walk(t, Hold.Nothing)),
        18 or 19 => Motions.Stride(8, "Bip01", t => Motions.Walk(t, Hold.Sword)),
        20 or 21 => Motions.Stride(8, "Bip01", t => Motions.Walk(t, Hold.Spear)),
        22 or 23 or 24 => Motions.Stride(8, "Bip01", t => Motions.Walk(t, Hold.Bow)),
        35 or 36 => Motions.Loop(10, t => Motions.Fly(t, 34, Hold.Nothing)),
        37 or 127 => Motions.Loop(8, t => Motions.Ride(t, 7, Hold.Nothing)),
        38 or 80 or (>= 128 and <= 130) => Motions.Loop(8, t => Motions.Ride(t, 7, Hold.Sword)),
        39 => Motions.Once(14, t => Motions.Strike(t, -1, 80)),
        42 or 43 => Motions.Once(8, t => Motions.Strike(t, 1, 110)),
        48 or 49 or 50 => Motions.Once(8, t => Motions.Strike(t, -1, 60)),
        >= 51 and <= 54 => Motions.Once(9, Motions.Shoot),
        59 or 60 or 99 or 102 => Motions.Once(9, t => InSaddle(Motions.Shoot(t))),
        // A lord's call to friends, of which the game shows the end very slowly.
        84 or 95 => Motions.Once(7, t => InSaddle(Motions.Cast(t))),
        69 or 70 or 83 or 86 or 87 or 93 or 96 or 98 => Motions.Once(9, t => InSaddle(Motions.Cast(t))),
        >= 107 and <= 110 or >= 279 and <= 282 => Motions.Once(6, t => InSaddle(Motions.Flinch(t))),
        >= 55 and <= 58 or >= 82 and <= 106 or 258 or >= 283 => Motions.Once(9, t => InSaddle(Motions.Strike(t, -1, 120))),
        66 => Motions.Once(10, Motions.Spin),
        >= 40 and <= 78 => Motions.Once(8, t => Motions.Strike(t, -1, 120)),
        >= 137 and <= 185 => Motions.Once(9, Motions.Cast),
        231 => Motions.Once(6, Motions.Flinch),
        232 => Motions.Once(14, Motions.Fall),
        >= 252 and <= 263 => Motions.Once(8, t => Motions.Strike(t, number % 2 == 0 ? 1 : -1, 90)),
        _ => Motions.Loop(16, t => Motions.Wave(t, Hold.Nothing)),
    };

    /// <summary>Only the upper body takes part.</summary>
    static Pose InSaddle(Pose move)
    {
        // Time and bounce of 0 give the same seat for every frame. The move's own root is dropped,
        // such as the sideways turn of 50 degrees in Shoot.
        var seat = Motions.Ride(0, 0, Hold.Nothing);
        foreach (string bone in upperBody)
            seat.Take(bone, move);
        return seat;
    }
}
