namespace Orvane.Practice;

/// <summary>Moves any creature by the names of its bones: what is called a leg walks, what is called a wing beats.</summary>
static class CreatureMotions
{
    /// <summary>The clips by the numbers at the end of their file names.</summary>
    public static IEnumerable<(int Suffix, List<Pose> Frames)> All(Skeleton skeleton) =>
    [
        (1, Motions.Loop(12, t => Stand(skeleton, t))),
        (3, Motions.Stride(10, "base", t => Walk(skeleton, t))),
        (4, Motions.Once(12, t => Attack(skeleton, t))),
        (5, Motions.Once(14, t => Sweep(skeleton, t))),
        (6, Motions.Once(7, t => Flinch(skeleton, t))),
        (7, Motions.Once(14, t => Die(skeleton, t))),
    ];

    /// <summary>Mounts and pets stand and walk by turns: their clips are numbered in pairs for the ground and the air.</summary>
    public static IEnumerable<(int Suffix, List<Pose> Frames)> Companion(Skeleton skeleton) =>
    [
        (1, Motions.Loop(12, t => Stand(skeleton, t))),
        (2, Motions.Loop(10, t => Walk(skeleton, t))),
        (3, Motions.Loop(10, t => Walk(skeleton, t))),
        (4, Motions.Loop(10, t => Walk(skeleton, t))),
    ];

    /// <summary>Slow beats of the wings, with the legs laid back.</summary>
    public static List<Pose> Fly(Skeleton skeleton) => Motions.Loop(16, t =>
    {
        var pose = Move(skeleton, t / 2, 0, 0, 0).Shift("base", 0, 0, -14 * Wave(t)).Turn("torso", 3 * Wave(t, 0.1f)).Turn("cabeza", -4 * Wave(t, 0.1f));
        foreach (var bone in skeleton.Bones)
        {
            int side = bone.Joint.X > 0 ? 1 : -1;
            if (bone.Name.StartsWith("ala"))
                pose.Turn(bone.Name, 8 * Wave(t, 0.25f), -side * (8 + 40 * Wave(t)));
            else if (bone.Name.StartsWith("pata"))
                pose.Turn(bone.Name, 62);
        }
        return pose;
    });

    /// <summary>Both arms go up, and down again with what they have gathered.</summary>
    public static List<Pose> Cast(Skeleton skeleton) => Motions.Once(18, t =>
    {
        float up = MathF.Sin(MathF.Min(t * 1.5f, 1) * MathF.PI), ahead = t > 0.5f ? MathF.Sin((t - 0.5f) * MathF.Tau) : 0;
        var pose = Move(skeleton, t, 2, 0, 30).Shift("base", 0, -10 * ahead, 8 * up).Turn("torso", -14 * up + 22 * ahead).Turn("cabeza", -18 * up + 10 * ahead);
        foreach (var bone in skeleton.Bones.Where(bone => bone.Name.StartsWith("brazo")))
            pose.Turn(bone.Name, -150 * up - 80 * ahead, (bone.Joint.X > 0 ? 1 : -1) * 18 * up);
        // What the hands hold stays upright.
        foreach (var bone in skeleton.Bones.Where(bone => bone.Name.StartsWith("mano")))
            pose.Turn(bone.Name, 140 * up + 55 * ahead);
        return pose;
    });

    /// <summary>Running or flying on the spot, for what the game itself moves.</summary>
    public static List<Pose> Hurry(Skeleton skeleton, float stride, float beat) => Motions.Loop(8, t => Move(skeleton, t, stride, 3, beat));

    static Pose Stand(Skeleton skeleton, float t) => Move(skeleton, t, 2, 2, 22);

    static Pose Walk(Skeleton skeleton, float t) => Move(skeleton, t, 30, 5, 36);

    static Pose Move(Skeleton skeleton, float t, float stride, float bounce, float beat)
    {
        var pose = new Pose().Shift("base", 0, 0, bounce * Wave(t * 2)).Turn("torso", bounce * 0.7f * Wave(t), 0, stride * 0.15f * Wave(t)).Turn("cabeza", -bounce * Wave(t, 0.15f), 0, bounce * Wave(t, 0.3f));
        int leg = 0;
        foreach (var bone in skeleton.Bones)
        {
            int side = bone.Joint.X > 0 ? 1 : -1;
            switch (bone.Name.Split(' ')[0])
            {
                // Neighbours step in turn; front and hind legs of one side do, too.
                case "pata": pose.Turn(bone.Name, stride * Wave(t, leg++ % 4 is 0 or 3 ? 0 : 0.5f)); break;
                case "pie": pose.Turn(bone.Name, stride * (0.5f + 0.5f * Wave(t, side > 0 ? 0.3f : 0.8f))); break;
                case "brazo": pose.Turn(bone.Name, stride * 0.7f * side * Wave(t) - 8, -side * (6 + bounce * Wave(t))); break;
                case "codo": pose.Turn(bone.Name, -24); break;
                case "ala": pose.Turn(bone.Name, 0, -side * beat * Wave(t * 2), -side * beat * 0.3f * Wave(t * 2, 0.2f)); break;
                case "cola": pose.Turn(bone.Name, 0, 0, (10 + stride * 0.4f) * Wave(t)); break;
            }
        }
        return pose;
    }

    static Pose Attack(Skeleton skeleton, float t)
    {
        float back = t < 0.4f ? MathF.Sin(t / 0.4f * MathF.PI) : 0, ahead = t > 0.3f ? MathF.Sin((t - 0.3f) / 0.7f * MathF.PI) : 0;
        var pose = Move(skeleton, t, 4, 0, 40).Shift("base", 0, 12 * back - 26 * ahead, 6 * ahead).Turn("torso", -16 * back + 20 * ahead).Turn("cabeza", -14 * back + 16 * ahead);
        foreach (var bone in skeleton.Bones.Where(bone => bone.Name.StartsWith("brazo")))
            pose.Turn(bone.Name, -120 * back - 70 * ahead, 0, 0);
        return pose;
    }

    /// <summary>The second blow comes from the side: one arm swings across; who has none throws the whole body round.</summary>
    static Pose Sweep(Skeleton skeleton, float t)
    {
        float back = t < 0.4f ? MathF.Sin(t / 0.4f * MathF.PI) : 0, across = t > 0.3f ? MathF.Sin((t - 0.3f) / 0.7f * MathF.PI) : 0;
        var pose = Move(skeleton, t, 4, 0, 30).Shift("base", 0, -18 * across, 0).Turn("torso", 10 * across, 0, -34 * back + 46 * across).Turn("cabeza", 0, 0, 26 * back - 30 * across);
        foreach (var bone in skeleton.Bones.Where(bone => bone.Name.StartsWith("brazo")))
            pose.Turn(bone.Name, bone.Joint.X < 0 ? -84 * MathF.Max(back, across) : -20, 0, bone.Joint.X < 0 ? -50 * back + 40 * across : 0);
        return pose;
    }

    static Pose Flinch(Skeleton skeleton, float t)
    {
        float hit = MathF.Sin(t * MathF.PI);
        return Move(skeleton, t, 3, 0, 10).Shift("base", 0, 10 * hit, 0).Turn("torso", -14 * hit, 0, 10 * hit).Turn("cabeza", -18 * hit);
    }

    static Pose Die(Skeleton skeleton, float t)
    {
        float down = 1 - MathF.Pow(1 - MathF.Min(t * 1.2f, 1), 2), hips = skeleton.Bones[0].Joint.Z;
        return Move(skeleton, 0, 8 * down, 0, 0).Turn("base", 0, 84 * down).Shift("base", 0, 0, -MathF.Max(hips - 26, 0) * down).Turn("cabeza", 0, 14 * down);
    }

    static float Wave(float t, float ahead = 0) => MathF.Sin((t + ahead) * MathF.Tau);
}
