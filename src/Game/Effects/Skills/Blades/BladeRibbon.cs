using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A place on a bone.</summary>
readonly record struct BonePoint(SceneObject Bone, Vector3 Offset = default)
{
    public GamePoint Place => GamePoint.Of(Bone.ToWorld(Offset));
}

/// <summary>
/// What two places of a moving model sweep over, while the next skill clip shows certain frames. It is sampled in every frame of the
/// game; fast clips are posed in between, so that the ribbon stays round.
/// </summary>
class BladeRibbon(SmdAnimator animator, BonePoint from, BonePoint to, float firstFrame, float lastFrame, Sheet sheet, bool isFine) : Effect
{
    const int MOST = 30, WAITS_TICKS = 60, MOST_POSES = 10;
    const float FINEST = 0.03f;

    readonly List<(GamePoint From, GamePoint To)> points = new(MOST + 1);
    readonly string? clipBefore = animator.CurrentKey;
    readonly float frameBefore = animator.Frame;
    string? clip;
    float last = -1;
    bool isDone;

    /// <summary>It sweeps over nothing more and shrinks away.</summary>
    public void Finish() => isDone = true;

    public override void Tick()
    {
        isDone |= clip is null && Age >= WAITS_TICKS;
        for (int i = 0; i < (isDone ? 3 : 1) && points.Count > 0; i++)
            points.RemoveAt(points.Count - 1);
        if (isDone && points.Count <= 1)
            Stop();
    }

    public override void Draw()
    {
        if (!isDone)
            Follow();
        float count = points.Count;
        for (int i = 1; i < points.Count; i++)
        {
            var (near, far) = (points[i - 1], points[i]);
            float u = (i - 1) / count, next = i / count, light = (count - i + 0.5f) / count;
            var color = new Color(light, light, light);
            sheet.Quad(new(near.From, u, 1, color), new(near.To, u, 0, color), new(far.To, next, 0, color), new(far.From, next, 1, color));
        }
    }

    void Follow()
    {
        if (!animator.Alive() || !from.Bone.Alive() || !to.Bone.Alive())
        {
            isDone = true;
            return;
        }
        if (clip is null && !HasBegun())
            return;
        float frame = animator.Frame;
        if (animator.CurrentKey != clip || frame > lastFrame || animator.IsFinished)
            isDone = true;
        else if (frame >= firstFrame)
            Sweep(frame);
        last = frame;
    }

    /// <summary>The clip that ran at the cast doesn't count, unless it began anew.</summary>
    bool HasBegun()
    {
        if (animator.CurrentKey is not { } now || !now.StartsWith("skill", StringComparison.Ordinal))
            return false;
        if (now == clipBefore && animator.Frame >= 1 && animator.Frame >= frameBefore - 0.01f)
            return false;
        clip = now;
        return true;
    }

    void Sweep(float frame)
    {
        float start = last < firstFrame ? frame : last;
        int poses = isFine && frame > start ? Math.Clamp(Maths.Round((frame - start) / FINEST), 1, MOST_POSES) : 1;
        for (int i = 1; i <= poses; i++)
        {
            if (poses > 1)
                animator.PoseAt(start + (frame - start) * i / poses);
            points.Insert(0, (from.Place, to.Place));
        }
        if (poses > 1)
            animator.PoseAt(frame);
        if (points.Count > MOST)
            points.RemoveRange(MOST, points.Count - MOST);
    }
}
