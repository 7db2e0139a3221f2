namespace Orvane.Practice;

/// <summary>How the people of the towns stand while nobody asks them for anything.</summary>
static class Stances
{
    const int RIGHT = -1, LEFT = 1, FRAMES = 24;

    static readonly Action<Pose, float>[] usual = [Lean, CrossArms, FoldHands, HandsBehind, Explain];

    /// <summary>Some are seen at their trade.</summary>
    static readonly Dictionary<string, Action<Pose, float>> own = new()
    {
        ["Smith01"] = Hammer, ["SnowSmith01"] = Hammer, ["MixNpc01"] = Stir, ["npcpharmercy1"] = Stir, ["npcpharmercy2"] = Stir,
        ["Storage01"] = CrossArms, ["Wizard01"] = FoldHands, ["Elpis"] = FoldHands,
    };

    public static List<Pose> Of(string name, int number) => Motions.Loop(FRAMES, t =>
    {
        // Nobody breathes in time with his neighbour.
        t = (t + number * 0.37f) % 1;
        var pose = Motions.Stand(t, Hold.Nothing);
        own.GetValueOrDefault(name, usual[number % usual.Length])(pose, t);
        return pose;
    });

    /// <summary>The weight on one leg, a hand on the hip.</summary>
    static void Lean(Pose pose, float t)
    {
        pose.Shift("Bip01", 4, 0, -2).Turn(Body.PELVIS, 0, -5).Turn(Body.SPINE, 0, 7).Turn(Body.HEAD, 0, -3, 10 * Wave(t));
        Motions.Leg(pose, LEFT, -2, 2, 6);
        Motions.Leg(pose, RIGHT, 14, 24, 10);
        Fold(pose, LEFT, -14, 36, 70, 84);
        Motions.Arm(pose, RIGHT, 0, -8, 12 + 2 * Wave(t));
    }

    static void CrossArms(Pose pose, float t)
    {
        pose.Turn(Body.CHEST, -4 + Wave(t)).Turn(Body.HEAD, 4, 0, 14 * Wave(t));
        Fold(pose, LEFT, 22, 4, 68, 96 + Wave(t));
        Fold(pose, RIGHT, 30, 4, 68, 92 + Wave(t));
    }

    static void FoldHands(Pose pose, float t)
    {
        pose.Turn(Body.HEAD, 8 + 3 * Wave(t));
        Fold(pose, LEFT, 8, 2, 52, 62 + 2 * Wave(t));
        Fold(pose, RIGHT, 8, 2, 52, 66 + 2 * Wave(t));
    }

    static void HandsBehind(Pose pose, float t)
    {
        pose.Turn(Body.CHEST, -5 + Wave(t)).Turn(Body.HEAD, 2, 0, 18 * Wave(t));
        Motions.Arm(pose, LEFT, -34, -10, 26);
        Motions.Arm(pose, RIGHT, -34, -10, 26);
    }

    /// <summary>One open hand shows what there is.</summary>
    static void Explain(Pose pose, float t)
    {
        float shown = MathF.Max(Wave(t), 0);
        pose.Turn(Body.CHEST, 2, 0, -8 * shown).Turn(Body.HEAD, 4, 0, -12 * shown);
        Motions.Arm(pose, RIGHT, 20 + 26 * shown, 4 + 26 * shown, 70 - 24 * shown);
        Motions.Arm(pose, LEFT, 0, -8, 14);
    }

    static void Hammer(Pose pose, float t)
    {
        // Two blows in a loop: slowly up, quickly down.
        float beat = t * 2 % 1, raised = beat < 0.7f ? MathF.Sin(beat / 0.7f * MathF.PI / 2) : 1 - (beat - 0.7f) / 0.3f;
        pose.Turn(Body.SPINE, 14 - 6 * raised).Turn(Body.HEAD, 12);
        Motions.Leg(pose, LEFT, 14, 16, 8);
        Motions.Leg(pose, RIGHT, -8, 10, 8);
        Motions.Arm(pose, RIGHT, 34 + 66 * raised, 6, 30 + 56 * raised);
        Motions.Arm(pose, LEFT, 34, 0, 50);
    }

    static void Stir(Pose pose, float t)
    {
        pose.Turn(Body.SPINE, 8).Turn(Body.HEAD, 16);
        Motions.Arm(pose, RIGHT, 34 + 8 * Wave(t * 2), 4 + 10 * Wave(t * 2 + 0.25f), 62);
        Motions.Arm(pose, LEFT, 18, -8, 72);
    }

    /// <summary>Degrees: the upper arm ahead and outwards, the forearm towards the middle, and the elbow.</summary>
    static void Fold(Pose pose, int side, float ahead, float outwards, float inwards, float elbow) =>
        pose.Turn(Body.Of(side, "UpperArm"), -ahead, -side * outwards, -side * inwards).Turn(Body.Of(side, "Forearm"), -elbow);

    static float Wave(float t) => MathF.Sin(t * MathF.Tau);
}
