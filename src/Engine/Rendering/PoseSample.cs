using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// The bones of a tree between two frames of a clip. It is computed when somebody looks, and once for all models that stand
/// alike: the pieces of a figure share it.
/// </summary>
sealed class PoseSample
{
    static readonly PoseSample?[] latest = new PoseSample?[4];
    static int latestPlace;
    static float[] locals = [];

    readonly Matrix4x4[] matrices;
    Skeleton skeleton = null!;
    PoseClip clip = null!;
    ClipMap map = null!;
    int frame, nextFrame, users;
    float t;
    bool pinsRoot, isComputed;

    PoseSample(int bones) => matrices = new Matrix4x4[bones];

    /// <summary>From each bone's space to the model's.</summary>
    internal Matrix4x4[] Matrices
    {
        get
        {
            if (!isComputed)
                Compute();
            return matrices;
        }
    }

    internal PoseClip Clip => clip;
    internal ClipMap Map => map;

    internal bool Is(PoseClip clip, int frame, int nextFrame, float t, bool pinsRoot) =>
        this.frame == frame && this.t == t && this.clip == clip && this.nextFrame == nextFrame && this.pinsRoot == pinsRoot;

    /// <summary>Where a bone stands on the one above it.</summary>
    internal (Vector3 Position, Quaternion Rotation) LocalOf(int bone)
    {
        int from = map.ClipBones[bone];
        if (from < 0)
            return (skeleton.BindPositions[bone], skeleton.BindRotations[bone]);
        var position = Vector3.Lerp(clip.Positions[frame][from], clip.Positions[nextFrame][from], t);
        if (from == 0 && pinsRoot)
            position = clip.Positions[0][0] with { Z = position.Z };
        return (position, Quaternion.Slerp(clip.Rotations[frame][from], clip.Rotations[nextFrame][from], t));
    }

    /// <summary>Gives the same sample to all who ask for the same shortly after each other. Each must leave it in the end.</summary>
    internal static PoseSample Join(Skeleton skeleton, ClipMap map, PoseClip clip, int frame, int nextFrame, float t, bool pinsRoot)
    {
        foreach (var other in latest)
        {
            // Bones that the clip doesn't move stand as in the skeleton, so then it must be the very same.
            if (other is { users: > 0 } && other.map == map && other.Is(clip, frame, nextFrame, t, pinsRoot) &&
                (other.skeleton == skeleton || map.MovesAll))
            {
                return other.Share();
            }
        }

        var sample = skeleton.Tree.FreeSamples.TryPop(out var free) ? free : new PoseSample(skeleton.Count);
        (sample.skeleton, sample.map, sample.clip) = (skeleton, map, clip);
        (sample.frame, sample.nextFrame, sample.t, sample.pinsRoot) = (frame, nextFrame, t, pinsRoot);
        sample.users = 1;
        sample.isComputed = false;
        latest[latestPlace++ % latest.Length] = sample;
        return sample;
    }

    /// <summary>For one more user.</summary>
    internal PoseSample Share()
    {
        users++;
        return this;
    }

    internal void Leave()
    {
        if (--users == 0)
            skeleton.Tree.FreeSamples.Push(this);
    }

    void Compute()
    {
        isComputed = true;
        ComputeLocals();
        int row = clip.RowLength;
        var (order, parents, clipBones) = (skeleton.Tree.Order, skeleton.Tree.Parents, map.ClipBones);
        var target = MemoryMarshal.Cast<Matrix4x4, Vector4>(matrices.AsSpan());
        foreach (int bone in order)
        {
            int from = clipBones[bone], parent = parents[bone];
            if (from < 0)
            {
                matrices[bone] = parent < 0 ? skeleton.BindLocal(bone) : skeleton.BindLocal(bone) * matrices[parent];
                continue;
            }

            var local = locals.AsSpan(from, row * 11 + 1);
            var place = target.Slice(bone * 4, 4);
            if (parent < 0)
            {
                place[0] = new(local[0], local[row], local[row * 2], 0);
                place[1] = new(local[row * 3], local[row * 4], local[row * 5], 0);
                place[2] = new(local[row * 6], local[row * 7], local[row * 8], 0);
                place[3] = new(local[row * 9], local[row * 10], local[row * 11], 1);
                continue;
            }

            Vector4 x = target[parent * 4], y = target[parent * 4 + 1], z = target[parent * 4 + 2], w = target[parent * 4 + 3];
            place[0] = x * local[0] + y * local[row] + z * local[row * 2];
            place[1] = x * local[row * 3] + y * local[row * 4] + z * local[row * 5];
            place[2] = x * local[row * 6] + y * local[row * 7] + z * local[row * 8];
            place[3] = x * local[row * 9] + y * local[row * 10] + z * local[row * 11] + w;
        }
    }

    /// <summary>
    /// Blends the two frames, a vector of bones at a time, into rows of numbers: the nine of each rotation matrix, then x, y, z.
    /// </summary>
    void ComputeLocals()
    {
        int row = clip.RowLength;
        if (locals.Length < row * 12)
            locals = new float[row * 12];

        float[] a = clip.Lanes[frame], b = clip.Lanes[nextFrame];
        var bend = new Vector<float>(t * (t - 0.5f) * (t - 1) * 2 / 3);
        for (int i = 0; i < row; i += Vector<float>.Count)
        {
            for (int axis = 0; axis < 3; axis++)
            {
                var from = new Vector<float>(a, axis * row + i);
                (from + (new Vector<float>(b, axis * row + i) - from) * t).CopyTo(locals, (9 + axis) * row + i);
            }

            Vector<float> ax = new(a, 3 * row + i), ay = new(a, 4 * row + i), az = new(a, 5 * row + i), aw = new(a, 6 * row + i);
            Vector<float> bx = new(b, 3 * row + i), by = new(b, 4 * row + i), bz = new(b, 5 * row + i), bw = new(b, 6 * row + i);
            var dot = ax * bx + ay * by + az * bz + aw * bw;

            // A straight blend is too slow at the ends and too fast in the middle; the bend evens that out to second order.
            var share = (Vector<float>.One - Vector.Abs(dot)) * bend + new Vector<float>(t);
            var rest = Vector<float>.One - share;
            share = Vector.ConditionalSelect(Vector.LessThan(dot, Vector<float>.Zero), -share, share);
            var x = ax * rest + bx * share;
            var y = ay * rest + by * share;
            var z = az * rest + bz * share;
            var w = aw * rest + bw * share;

            var two = new Vector<float>(2) / (x * x + y * y + z * z + w * w);
            Vector<float> x2 = x * two, y2 = y * two, z2 = z * two;
            Vector<float> xx = x * x2, yy = y * y2, zz = z * z2, xy = x * y2, xz = x * z2, yz = y * z2, xw = w * x2, yw = w * y2, zw = w * z2;
            (Vector<float>.One - yy - zz).CopyTo(locals, i);
            (xy + zw).CopyTo(locals, row + i);
            (xz - yw).CopyTo(locals, row * 2 + i);
            (xy - zw).CopyTo(locals, row * 3 + i);
            (Vector<float>.One - xx - zz).CopyTo(locals, row * 4 + i);
            (yz + xw).CopyTo(locals, row * 5 + i);
            (xz + yw).CopyTo(locals, row * 6 + i);
            (yz - xw).CopyTo(locals, row * 7 + i);
            (Vector<float>.One - xx - yy).CopyTo(locals, row * 8 + i);
        }
        if (pinsRoot)
            (locals[row * 9], locals[row * 10]) = (clip.Positions[0][0].X, clip.Positions[0][0].Y);
    }
}
