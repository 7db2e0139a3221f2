using System.Numerics;

namespace Orvane.Engine;

/// <summary>The bones of one model whose places no clip alone can tell, because somebody moved, turned or scaled them.</summary>
sealed class OwnPose(Skeleton skeleton)
{
    readonly Vector3[] positions = new Vector3[skeleton.Count];
    readonly Quaternion[] rotations = new Quaternion[skeleton.Count];
    readonly Vector3[] scales = new Vector3[skeleton.Count];
    readonly Matrix4x4[] matrices = new Matrix4x4[skeleton.Count];
    bool isComputed;

    internal bool IsScaled => scales.AsSpan().ContainsAnyExcept(Vector3.One);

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

    internal (Vector3, Quaternion, Vector3) GetLocal(int bone) => (positions[bone], rotations[bone], scales[bone]);

    internal void SetLocal(int bone, Vector3 position, Quaternion rotation, Vector3 scale)
    {
        positions[bone] = position;
        rotations[bone] = rotation;
        scales[bone] = scale;
        isComputed = false;
    }

    internal OwnPose Copy()
    {
        var copy = new OwnPose(skeleton);
        positions.CopyTo(copy.positions, 0);
        rotations.CopyTo(copy.rotations, 0);
        scales.CopyTo(copy.scales, 0);
        return copy;
    }

    /// <summary>Forgets what was done by hand and stands as the clip has it, or else as in the skeleton.</summary>
    internal void StartFrom(PoseSample? sample)
    {
        skeleton.BindPositions.CopyTo(positions, 0);
        skeleton.BindRotations.CopyTo(rotations, 0);
        Array.Fill(scales, Vector3.One);
        isComputed = false;
        if (sample is not null)
            Take(sample);
    }

    /// <summary>Follows a clip with those bones that it moves.</summary>
    internal void Take(PoseSample sample)
    {
        for (int bone = 0; bone < positions.Length; bone++)
        {
            if (sample.Map.ClipBones[bone] >= 0)
                (positions[bone], rotations[bone]) = sample.LocalOf(bone);
        }
        isComputed = false;
    }

    void Compute()
    {
        isComputed = true;
        foreach (int bone in skeleton.Tree.Order)
        {
            var local = Matrix4x4.CreateScale(scales[bone]) * Matrix4x4.CreateFromQuaternion(rotations[bone]);
            local.Translation = positions[bone];
            int parent = skeleton.Parents[bone];
            matrices[bone] = parent < 0 ? local : local * matrices[parent];
        }
    }
}
