using System.Numerics;

namespace Orvane.Engine;

/// <summary>A draw that stands where its pose's root does, with its box below the root.</summary>
readonly record struct PosedDraw(int Number, Vector3 Centre, Vector3 HalfSize);

partial class SkeletonPose
{
    // While only the root moves, all draws are placed in one go, without a look at their renderers.
    PosedDraw[] draws = [];
    int drawCount;
    bool knowsDraws, wasPlaced;
    (bool IsAtRest, bool IsMirrored) placedAs;

    /// <summary>Who draws with these bones: all stand where the root does.</summary>
    internal List<SkinnedRenderer> Renderers { get; } = [];

    /// <summary>Some renderer came, went or draws something else.</summary>
    internal void ForgetDraws() => knowsDraws = false;

    /// <summary>Places all draws where the root stands now.</summary>
    internal void PlaceDraws()
    {
        ref readonly var world = ref Root.WorldMatrix;
        var columns = Matrix4x4.Transpose(world);
        var now = (IsAtRest, Renderer.IsMirror(world));
        if (knowsDraws && placedAs == now && !IsScaled)
        {
            DrawList.Place(draws.AsSpan(0, drawCount), world, columns);
            return;
        }
        for (int i = 0; i < Renderers.Count; i++)
            Renderers[i].PlaceDraws(world, columns);
        // Most models never move again.
        if (wasPlaced && !IsScaled)
            LearnDraws();
        (wasPlaced, placedAs) = (true, now);
    }

    void LearnDraws()
    {
        (knowsDraws, drawCount) = (true, 0);
        foreach (var renderer in Renderers)
            renderer.AddDraws(ref draws, ref drawCount);
    }
}
