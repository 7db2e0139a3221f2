/*
 * Switches off skinned renderers below its owner while one of their bones is dead or too far from
 * the owner, and switches them on again later. Each check first revisits off, which holds those
 * this guard hid, then searches the renderers that are still enabled. The static logged and smrBuf
 * are shared by all guards.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// A model whose bones went missing or were carried away is drawn as long spikes. This hides such parts of a figure until they are whole again.
/// </summary>
[Order(300)]
sealed class StretchGuard : Component
{
    const float MaxDist = 3000;
    const double EVERY = 1.5;
    const int MOST_LOGGED = 200;

    static readonly HashSet<string> logged = [];
    static readonly List<SkinnedRenderer> smrBuf = [];
    static int seed;

    readonly List<SkinnedRenderer> off = [];
    double next;

    /// <summary>
    /// The ten steps of 0.15 put the first check 1 to 2.35 after enabling, so figures that arrive
    /// together don't all scan in the same frame.
    /// </summary>
    protected override void OnEnable() => next = Clock.Game + 1 + seed++ % 10 * 0.15;

    protected override void OnLateUpdate()
    {
        if (Clock.Game < next)
            return;
        next = Clock.Game + EVERY;
        // Goes backwards because RemoveAt shifts the entries behind i.
        for (int i = off.Count - 1; i >= 0; i--)
        {
            if (off[i].Alive() && !Healthy(off[i]))
                continue;
            if (off[i].Alive())
                off[i].Enabled = true;
            off.RemoveAt(i);
        }

        Owner.GetAllBelow(smrBuf);
        foreach (var renderer in smrBuf)
        {
            // A renderer that something else disabled is passed over here, so it never enters off
            // and this guard won't switch it on.
            if (!renderer.Enabled || Healthy(renderer))
                continue;
            renderer.Enabled = false;
            off.Add(renderer);
            string key = $"{Owner.Name}/{renderer.Name}";
            // The count is tested first, so the set stops growing at MOST_LOGGED; hiding goes on
            // without a warning.
            if (logged.Count < MOST_LOGGED && logged.Add(key))
                Log.Warning($"[Estirado] {key} (malla {renderer.Mesh?.Name ?? "-"}) tenía un hueso nulo o lejano: apagada (mapa {MapLoader.LoadedMap})");
        }
        smrBuf.Clear();
    }

    bool Healthy(SkinnedRenderer renderer)
    {
        if (renderer.Bones is not { } bones)
            return true;
        var here = Owner.Position;
        foreach (int bone in bones.Bones)
        {
            if (!bones.Pose.IsAlive(bone) || Vector3.DistanceSquared(bones.Pose.WorldMatrixOf(bone).Translation, here) > MaxDist * MaxDist)
                return false;
        }
        return true;
    }
}
