using System.Numerics;

namespace Orvane.Practice;

/// <summary>How people move. Each motion answers the pose at a time from 0 to 1.</summary>
static class Motions
{
    /// <summary>How far the figure comes in one cycle of a walk; the game itself moves it, so this must not show.</summary>
    const float STRIDE = 90;

    /// <summary>The frames of a motion that repeats.</summary>
    public static List<Pose> Loop(int frames, Func<float, Pose> motion) => [.. Enumerable.Range(0, frames).Select(i => motion((float)i / frames))];

    /// <summary>The frames of one that is played once, both ends included.</summary>
    public static List<Pose> Once(int frames, Func<float, Pose> motion) => [.. Enumerable.Range(0, frames).Select(i => motion(i / (frames - 1f)))];

    /// <summary>A walk whose root moves ahead and whose last frame is the first one again.</summary>
    public static List<Pose> Stride(int frames, string root, Func<float, Pose> motion) => Once(frames + 1, t =>
    {
        var pose = motion(t);
        var shift = pose[root].Shift;
        return pose.Shift(root, shift.X, -STRIDE * t, shift.Z);
    });

    public static Pose Stand(float t, Hold hold)
    {
        float breath = Wave(t);
        var pose = new Pose().Shift("Bip01", 0, 0, breath * 0.6f - 0.6f).Turn(Body.CHEST, 1.5f * breath).Turn(Body.HEAD, -1 * breath, 0, 3 * Wave(t, 0.25f));
        Leg(pose, 1, 4, 6, outwards: 4);
        Leg(pose, -1, -2, 4, outwards: 4);
        Carry(pose, hold, breath * 2);
        return pose;
    }

    public static Pose Walk(float t, Hold hold)
    {
        float step = Wave(t), lift = MathF.Abs(Wave(t, 0.25f));
        var pose = new Pose().Shift("Bip01", 0, 0, lift * 4 - 3).Turn("Bip01", 5, 0, -4 * step).Turn(Body.CHEST, 4, 0, 9 * step).Turn(Body.HEAD, -6, 0, -5 * step);
        Leg(pose, 1, 34 * step, 14 + 34 * MathF.Max(Wave(t, 0.25f), 0));
        Leg(pose, -1, -34 * step, 14 + 34 * MathF.Max(-Wave(t, 0.25f), 0));
        Carry(pose, hold, 0, -30 * step);
        return pose;
    }

    public static Pose Fly(float t, float lean, Hold hold)
    {
        var pose = new Pose().Shift("Bip01", 0, 0, 26 + 6 * Wave(t)).Turn("Bip01", lean).Turn(Body.HEAD, -lean * 0.7f);
        Leg(pose, 1, -8 - lean * 0.3f, 16 + 4 * Wave(t, 0.2f));
        Leg(pose, -1, 12 - lean * 0.3f, 38 + 4 * Wave(t, 0.4f));
        Carry(pose, hold, 4 * Wave(t, 0.1f), -lean * 0.6f);
        return pose;
    }

    public static Pose Ride(float t, float bounce, Hold hold)
    {
        var pose = new Pose().Shift("Bip01", 0, 0, 26 + bounce * MathF.Abs(Wave(t))).Turn(Body.CHEST, 4 + bounce * Wave(t, 0.1f) * 0.6f).Turn(Body.HEAD, -4);
        Leg(pose, 1, 58, 62, outwards: 34);
        Leg(pose, -1, 58, 62, outwards: 34);
        Carry(pose, hold, bounce, 16);
        return pose;
    }

    /// <summary>One blow: the arm goes back, then forwards and through.</summary>
    public static Pose Strike(float t, int side, float high)
    {
        float swing = Blow(t), force = MathF.Max(swing, 0);
        var pose = new Pose().Shift("Bip01", 0, 0, -6 * force).Turn("Bip01", 6 * force).Turn(Body.CHEST, 14 * force, 0, side * 40 * swing).Turn(Body.HEAD, 0, 0, -side * 26 * swing);
        Leg(pose, side, -10 - 14 * force, 18, outwards: 6);
        Leg(pose, -side, 14 + 20 * force, 24 + 14 * force, outwards: 6);
        Arm(pose, side, high * (0.7f - 0.2f * swing), 22 - 14 * swing, 22 - 18 * swing);
        Arm(pose, -side, 24 - 10 * swing, 20, 60);
        // The wrist brings the blade down.
        return pose.Turn(Body.Of(side, "Hand"), 74 * force);
    }

    public static Pose Shoot(float t)
    {
        float pull = Math.Clamp(t * 2.4f, 0, 1) * (t < 0.62f ? 1 : 0);
        var pose = new Pose().Turn("Bip01", 0, 0, -50).Turn(Body.HEAD, 0, 0, 46);
        Leg(pose, 1, 8, 10, outwards: 14);
        Leg(pose, -1, -6, 12, outwards: 14);
        // The left arm points at the target, past which the body looks; the right elbow goes the other way.
        pose.Turn(Body.Of(1, "UpperArm"), -88, 0, 50);
        return pose.Turn(Body.Of(-1, "UpperArm"), -84, 0, 40 - 150 * pull).Turn(Body.Of(-1, "Forearm"), 0, 20 + 120 * pull);
    }

    /// <summary>Both arms gather something and throw it ahead.</summary>
    public static Pose Cast(float t)
    {
        float rise = MathF.Sin(MathF.Min(t * 1.6f, 1) * MathF.PI / 2), push = Blow(t);
        var pose = new Pose().Shift("Bip01", 0, 0, 4 * rise).Turn(Body.CHEST, -8 * rise + 16 * MathF.Max(push, 0)).Turn(Body.HEAD, -6 * rise);
        foreach (int side in new[] { 1, -1 })
        {
            Leg(pose, side, side * 10, 14, outwards: 6);
            Arm(pose, side, 70 + 50 * rise - 40 * MathF.Max(push, 0), 40 - 24 * push, 50 - 44 * push);
        }
        return pose;
    }

    public static Pose Spin(float t)
    {
        var pose = Strike(0.55f, -1, 90);
        return pose.Turn("Bip01", 8, 0, -360 * t).Shift("Bip01", 0, 0, 18 * MathF.Sin(t * MathF.PI));
    }

    public static Pose Flinch(float t)
    {
        float hit = MathF.Sin(t * MathF.PI);
        var pose = new Pose().Turn("Bip01", -12 * hit).Turn(Body.CHEST, -14 * hit, 0, 12 * hit).Turn(Body.HEAD, -16 * hit).Shift("Bip01", 0, 0, -4 * hit);
        foreach (int side in new[] { 1, -1 })
        {
            Leg(pose, side, side * 8 * hit, 14 * hit);
            Arm(pose, side, 30 * hit, 24 * hit, 50 * hit);
        }
        return pose;
    }

    public static Pose Fall(float t)
    {
        float down = 1 - MathF.Pow(1 - MathF.Min(t * 1.25f, 1), 2);
        var pose = new Pose().Turn("Bip01", -86 * down).Shift("Bip01", 0, 0, -78 * down * down).Turn(Body.HEAD, 14 * down, 0, 26 * down);
        foreach (int side in new[] { 1, -1 })
        {
            Leg(pose, side, (side > 0 ? 26 : 4) * down, (side > 0 ? 44 : 12) * down, outwards: 12 * down);
            Arm(pose, side, 14 * down, 60 * down, 24 * down);
        }
        return pose;
    }

    /// <summary>Waves a hand; the game plays it for greetings.</summary>
    public static Pose Wave(float t, Hold hold)
    {
        var pose = Stand(t, hold);
        Arm(pose, -1, 20, 120, 40 + 30 * Wave(t * 2));
        return pose;
    }

    /// <summary>Degrees: the thigh ahead and outwards, and the knee.</summary>
    public static void Leg(Pose pose, int side, float ahead, float knee, float outwards = 0) =>
        pose.Turn(Body.Of(side, "Thigh"), -ahead, -side * outwards).Turn(Body.Of(side, "Calf"), knee).Turn(Body.Of(side, "Foot"), MathF.Max(ahead - knee, -20) * 0.5f);

    /// <summary>Degrees: the upper arm ahead and outwards, and the elbow.</summary>
    public static void Arm(Pose pose, int side, float ahead, float outwards, float elbow) =>
        pose.Turn(Body.Of(side, "UpperArm"), -ahead, -side * outwards).Turn(Body.Of(side, "Forearm"), -elbow);

    static void Carry(Pose pose, Hold hold, float breath, float swing = 0)
    {
        var (right, left) = hold switch
        {
            Hold.Sword => ((Ahead: 14f, Out: 16f, Elbow: 62f), (Ahead: 10f, Out: 14f, Elbow: 40f)),
            Hold.Spear => ((30f, 20f, 70f), (46f, 6f, 60f)),
            Hold.Bow => ((6f, 10f, 30f), (40f, 14f, 50f)),
            _ => ((2f, 6f, 14f), (2f, 6f, 14f)),
        };
        float free = hold == Hold.Nothing ? 1 : 0.4f;
        Arm(pose, -1, right.Item1 + swing * free, right.Item2 + breath, right.Item3 + breath + MathF.Abs(swing) * 0.6f);
        Arm(pose, 1, left.Item1 - swing * free, left.Item2 + breath, left.Item3 + breath + MathF.Abs(swing) * 0.6f);
    }

    static float Wave(float t, float ahead = 0) => MathF.Sin((t + ahead) * MathF.Tau);

    /// <summary>From 0 back to -1, quickly to 1, and to 0 again.</summary>
    static float Blow(float t) => t switch
    {
        < 0.35f => -MathF.Sin(t / 0.35f * MathF.PI / 2),
        < 0.6f => -MathF.Cos((t - 0.35f) / 0.25f * MathF.PI),
        _ => MathF.Cos((t - 0.6f) / 0.4f * MathF.PI / 2),
    };
}

/// <summary>What people have in their hands.</summary>
enum Hold { Nothing, Sword, Spear, Bow }
