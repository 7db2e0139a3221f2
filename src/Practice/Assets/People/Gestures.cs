/*
 * Builds the body language clips for action numbers 188 to 229. The table pairs a number with a
 * motion, the dictionary spreads shared motions over two numbers, and Find samples the chosen one
 * through Motions.Once. For each frame, Ease lets the motion change a fresh standing pose and then
 * blends it with an untouched one. The small helpers hand back the pose they were given, so that
 * calls can be nested inside the table's lambdas.
 */
namespace Orvane.Practice;

/// <summary>What people show each other with their bodies, by the numbers of the player's actions.</summary>
static class Gestures
{
    /// <summary>
    /// The sides are signs as well as names: Motions.Arm multiplies the outward angle by them,
    /// which mirrors the limbs. With 22 frames the times are i / 21, from exactly 0 to exactly 1.
    /// </summary>
    const int RIGHT = -1, LEFT = 1, FRAMES = 22;

    /// <summary>Women have the next number too where there is a motion of their own.</summary>
    static readonly (int Number, bool ForBoth, Action<Pose, float> Play)[] all =
    [
        (188, true, (pose, t) => Arm(pose, RIGHT, 20, 128, 34 + 32 * Wave(t * 3))),
        (190, true, (pose, t) => Both(pose, 10, 150, 16 + 22 * Wave(t * 2)).Turn(Body.HEAD, 6, 0, 8 * Wave(t))),
        (192, true, (pose, t) => Clap(pose, 52, t)),
        (194, true, (pose, t) => Both(Jump(pose, t * 3), 30, 150, 14)),
        (196, true, (pose, t) => Arm(pose.Turn(Body.CHEST, 6, 0, 14), RIGHT, 86, 14, 2)),
        (198, true, (pose, t) => Arm(pose, RIGHT, 62, 20, 66 + 46 * Wave(t * 3))),
        (200, true, (pose, t) => Arm(pose.Turn(Body.HEAD, 0, 0, 34 * Wave(t * 3)), RIGHT, 58, 24 + 18 * Wave(t * 3), 40)),
        (202, true, (pose, t) => Both(pose.Turn(Body.CHEST, 16 + 4 * Wave(t * 5)).Turn(Body.HEAD, 26), 74, -6, 134)),
        (204, true, (pose, t) => Both(pose.Turn(Body.SPINE, 26).Turn(Body.CHEST, 20).Turn(Body.HEAD, 20), 6, 4, 8)),
        (206, true, (pose, t) => CrossArms(Leg(pose, LEFT, 26 * MathF.Max(Wave(t * 3), 0), 50 * MathF.Max(Wave(t * 3), 0)))),
        (208, true, (pose, t) => Arm(pose.Turn(Body.HEAD, -14), RIGHT, 30, 148 + 12 * Wave(t * 3), 30 + 26 * Wave(t * 3))),
        (210, true, (pose, t) => Arm(Arm(pose.Turn(Body.CHEST, -10 + 5 * Wave(t * 6)).Turn(Body.HEAD, -16 + 4 * Wave(t * 6)), RIGHT, 34, -10, 96), LEFT, 10, 14, 40)),
        (212, true, (pose, t) => Both(Crouch(pose, 0.7f).Turn(Body.HEAD, 10, 30, 0), 62, -4, 128).Turn(Body.CHEST, 10 + 3 * Wave(t))),
        (214, true, (pose, t) => Both(pose.Turn(Body.CHEST, 14, 0, 3 * Wave(t * 12)).Turn(Body.HEAD, 10, 0, 4 * Wave(t * 12, 0.3f)), 44, -16, 106)),
        (216, true, (pose, t) => Arm(pose, RIGHT, 60 + 16 * Wave(t * 3), 30 + 16 * Wave(t * 3, 0.25f), 60)),
        (218, false, (pose, t) => Arm(Kneel(pose).Turn(Body.HEAD, 24), RIGHT, 34, -14, 92)),
        (219, false, (pose, t) => Arm(pose.Turn(Body.CHEST, -4), RIGHT, 62, 58, 128)),
        // Scissors, rock and paper: three beats of the fist, then the choice.
        (220, false, (pose, t) => Choose(pose, t, ahead: 78, outwards: 34, elbow: 8)),
        (221, false, (pose, t) => Choose(pose, t, ahead: 56, outwards: 4, elbow: 44)),
        (222, false, (pose, t) => Choose(pose, t, ahead: 40, outwards: 64, elbow: 10)),
        (223, false, (pose, t) => Both(Sway(pose, t * 4), 30, 34, 70)),
        (224, false, (pose, t) => Arm(Arm(Leg(Leg(pose, RIGHT, 16, 24, 16), LEFT, -12, 14, 16), LEFT, -14, 34, 84), RIGHT, 70, 10, 50 + 42 * Wave(t * 4))),
        (225, false, (pose, t) => Arm(pose.Turn(Body.CHEST, 4, 0, 20 * Wave(t)).Turn(Body.HEAD, 0, 0, 38 * Wave(t)), RIGHT, 74, 34, 124)),
        (226, false, (pose, t) => Arm(pose.Turn(Body.HEAD, t > 0.5f ? -22 : 0), RIGHT, 82, 10, t > 0.5f ? 104 : 34)),
        (227, false, (pose, t) => Clap(Sway(pose, t * 2), 128, t)),
        (228, false, (pose, t) => Arm(Arm(Dance(pose, t), RIGHT, 30, 92 + 46 * Wave(t * 2), 40), LEFT, 30, 92 - 46 * Wave(t * 2), 40)),
        (229, false, (pose, t) => Arm(Leg(Leg(pose.Turn(Body.CHEST, 16), LEFT, 40, 44), RIGHT, -26, 10), RIGHT, t < 0.4f ? 150 : 92, 10, 4)),
    ];

    /// <summary>
    /// An entry for both takes its own number and the next, so 188 also answers 189. ToDictionary
    /// throws on a duplicate key, so the number after such an entry must stay free. Static fields
    /// are set in the order they are written, so this one must stay below the table.
    /// </summary>
    static readonly Dictionary<int, Action<Pose, float>> byNumber = all
        .SelectMany(one => one.ForBoth ? [(one.Number, one.Play), (one.Number + 1, one.Play)] : new[] { (one.Number, one.Play) }).ToDictionary();

    /// <summary>Null for other motions.</summary>
    public static List<Pose>? Find(int number) => byNumber.TryGetValue(number, out var play) ? Motions.Once(FRAMES, t => Ease(play, t)) : null;

    /// <summary>Out of the stand and back into it.</summary>
    static Pose Ease(Action<Pose, float> play, float t)
    {
        // Two separate poses, because the motion changes the one it gets in place. The time is
        // fixed at 0, so no breathing mixes with the gesture.
        Pose rest = Motions.Stand(0, Hold.Nothing), shown = Motions.Stand(0, Hold.Nothing);
        play(shown, t);
        // Rises during the first sixth, stays at 1 and falls during the last sixth. Frame 1 has t
        // = 0.048, which gives 0.29 here and 0.2 after smoothing; frames 4 to 17 show the gesture
        // in full.
        float share = Math.Clamp(MathF.Min(t, 1 - t) * 6, 0, 1);
        return Pose.Between(rest, shown, share * share * (3 - 2 * share));
    }

    static Pose Arm(Pose pose, int side, float ahead, float outwards, float elbow)
    {
        Motions.Arm(pose, side, ahead, outwards, elbow);
        return pose;
    }

    static Pose Both(Pose pose, float ahead, float outwards, float elbow) => Arm(Arm(pose, RIGHT, ahead, outwards, elbow), LEFT, ahead, outwards, elbow);

    /// <summary>
    /// Spreads the leg by 4 degrees where nothing is given, while Motions.Leg itself takes 0.
    /// </summary>
    static Pose Leg(Pose pose, int side, float ahead, float knee, float outwards = 4)
    {
        Motions.Leg(pose, side, ahead, knee, outwards);
        return pose;
    }

    static Pose CrossArms(Pose pose) => Both(pose, 36, -20, 92);

    /// <summary>
    /// The absolute value turns four waves into eight openings, between 8 and 24 degrees outwards.
    /// </summary>
    static Pose Clap(Pose pose, float ahead, float t) => Both(pose, ahead, 8 + 16 * MathF.Abs(Wave(t * 4)), 58);

    static Pose Jump(Pose pose, float t)
    {
        // Half a wave for each whole unit of t, so a caller that passes t * 3 gets three hops.
        float high = MathF.Abs(Wave(t * 0.5f));
        return Leg(Leg(pose.Shift("Bip01", 0, 0, 18 * high), RIGHT, 20 * high, 34 * high), LEFT, 4 * high, 24 * high);
    }

    static Pose Sway(Pose pose, float t) => Leg(Leg(pose.Turn(Body.PELVIS, 0, 8 * Wave(t), 14 * Wave(t)).Turn(Body.CHEST, 0, -8 * Wave(t), -12 * Wave(t)), RIGHT, 10 + 6 * Wave(t), 18), LEFT, 10 - 6 * Wave(t), 18);

    static Pose Dance(Pose pose, float t)
    {
        // The sign chooses the leg: at 0.5 the right thigh goes 18 degrees ahead and the left gets
        // 0, at -0.5 the other way round.
        float step = Wave(t * 2);
        return Leg(Leg(pose.Shift("Bip01", 10 * step, 0, 4 * MathF.Abs(Wave(t * 4))).Turn("Bip01", 0, 0, 26 * Wave(t)), RIGHT, 36 * MathF.Max(step, 0), 54 * MathF.Max(step, 0), 8), LEFT, 36 * MathF.Max(-step, 0), 54 * MathF.Max(-step, 0), 8);
    }

    /// <summary>From 0 (upright) to 1 (on the heels).</summary>
    static Pose Crouch(Pose pose, float depth) => Leg(Leg(pose.Shift("Bip01", 0, 0, -38 * depth), RIGHT, 84 * depth, 128 * depth), LEFT, 84 * depth, 128 * depth);

    static Pose Kneel(Pose pose) => Leg(Leg(pose.Shift("Bip01", 0, 0, -40), RIGHT, 2, 92), LEFT, 88, 92);

    /// <summary>
    /// The fist beats 0.55 * 5.4, or nearly three, times, so the elbow is close to its middle of 84
    /// when the choice comes. There is no blend between the two: frame 11 (0.524) still beats and
    /// frame 12 (0.571) shows the hand.
    /// </summary>
    static Pose Choose(Pose pose, float t, float ahead, float outwards, float elbow) =>
        t < 0.55f ? Arm(pose, RIGHT, 40, 4, 84 + 34 * Wave(t * 5.4f)) : Arm(pose, RIGHT, ahead, outwards, elbow);

    /// <summary>
    /// One unit of t is a full cycle, and the lead is counted in cycles too: 0.25 starts at the
    /// peak.
    /// </summary>
    static float Wave(float t, float ahead = 0) => MathF.Sin((t + ahead) * MathF.Tau);
}
