namespace Orvane.Practice;

/// <summary>The numbered actions of the players. The game knows some 290 of them; those that look alike share a motion.</summary>
static class PlayerClips
{
    const int COUNT = 290;

    public static void Make(AssetFolder assets, int seed) =>
        Parallel.For(1, COUNT + 1, number => assets.Write($"Player/anims/player_{number}.smd", ModelFile.Clip(Body.Skeleton, Gestures.Find(number) ?? Frames(number))));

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
        >= 55 and <= 60 or >= 69 and <= 70 or >= 82 and <= 110 => Motions.Once(9, Riding),
        61 or 62 or 65 or 66 => Motions.Once(10, Motions.Spin),
        >= 40 and <= 78 => Motions.Once(8, t => Motions.Strike(t, -1, 120)),
        >= 137 and <= 185 => Motions.Once(9, Motions.Cast),
        231 => Motions.Once(6, Motions.Flinch),
        232 => Motions.Once(14, Motions.Fall),
        >= 252 and <= 263 => Motions.Once(8, t => Motions.Strike(t, number % 2 == 0 ? 1 : -1, 90)),
        _ => Motions.Loop(16, t => Motions.Wave(t, Hold.Nothing)),
    };

    /// <summary>The blow comes from the saddle: only the upper body takes part.</summary>
    static Pose Riding(float t)
    {
        Pose seat = Motions.Ride(0, 0, Hold.Nothing), blow = Motions.Strike(t, -1, 120);
        foreach (string bone in new[] { Body.CHEST, Body.HEAD, Body.Of(-1, "UpperArm"), Body.Of(-1, "Forearm") })
            seat.Take(bone, blow);
        return seat;
    }
}
