using Orvane.Engine;

namespace Orvane;

// Two castles change while their matches run: a bridge comes down, a floor collapses ring by ring.
partial class WorldObjectPlacer
{
    static readonly List<SceneObject> bcPlanks = [], bcRaised = [];
    static readonly List<SceneObject>[] ccGroups = [[], [], [], []];

    // What has happened on the map that was placed last.
    static int castle = -1, ringsFallen;
    static bool isBridgeDown;

    static bool BcBridgeOn => Section.Of("events").Amount("bcBridge", 1) >= 0.5f;
    static bool CcCollapseOn => Section.Gfx("cc").Amount("collapse", 1) >= 0.5f;

    public static void BloodCastleBridgeDown()
    {
        if (bcPlanks.Count == 0 && bcRaised.Count == 0)
            return;
        Show(bcPlanks, true);
        Show(bcRaised, false);
        Log.Info($"[WorldObjectPlacer] BC: puente abajo ({bcPlanks.Count} tablones visibles, {bcRaised.Count} puente levantado oculto)");
        bcPlanks.Clear();
        bcRaised.Clear();
        isBridgeDown = true;
    }

    /// <summary>Levels 1 to 3: a ring sinks, and the edge of the next one is seen.</summary>
    public static void ChaosCastleCollapse(int level)
    {
        if (level is < 1 or > 3)
            return;
        var (shown, sinking) = (ccGroups[level], ccGroups[level - 1]);
        if (shown.Count == 0 && sinking.Count == 0)
            return;
        Show(shown, true);
        Log.Info($"[WorldObjectPlacer] CC: caída {level}: {shown.Count} bloques del borde visibles, {sinking.Count} hundiéndose");
        CcCollapseRunner.Sink(sinking);
        ringsFallen = level;
    }

    static void ForgetCastles(int map)
    {
        if (map != castle)
            (castle, ringsFallen, isBridgeDown) = (map, 0, false);
        bcPlanks.Clear();
        bcRaised.Clear();
        foreach (var group in ccGroups)
            group.Clear();
    }

    /// <summary>A map that is built again for another look stays as its match has left it.</summary>
    static void RepeatMatch()
    {
        for (int ring = 1; ring <= ringsFallen; ring++)
        {
            Show(ccGroups[ring], true);
            Show(ccGroups[ring - 1], false);
        }
        if (isBridgeDown)
            BloodCastleBridgeDown();
    }

    /// <summary>Keeps what the match will show or hide. True when the object is hidden until then.</summary>
    static bool SortForCastle(SceneObject instance, int map, int type)
    {
        if (MapNumbers.IsBloodCastle(map) && BcBridgeOn)
        {
            if (type is 9 or 10)
                bcPlanks.Add(instance);
            else if (type == 36)
                bcRaised.Add(instance);
            instance.Active = type is not (9 or 10);
            return false;
        }
        if (!MapNumbers.IsChaosCastle(map) || !CcCollapseOn || RingOf(type) is not (>= 0 and var ring))
            return false;
        ccGroups[ring].Add(instance);
        instance.Active = ring == 0;
        return ring > 0;
    }

    static void Reset() => (castle, ringsFallen, isBridgeDown) = (-1, 0, false);

    static int RingOf(int type) => type switch
    {
        (>= 0 and <= 5) or (>= 13 and <= 17) => 0,
        >= 30 and <= 35 => 1,
        >= 24 and <= 29 => 2,
        >= 18 and <= 21 => 3,
        _ => -1,
    };

    static void Show(List<SceneObject> objects, bool visible)
    {
        foreach (var thing in objects)
        {
            if (thing.Alive())
                thing.Active = visible;
        }
    }
}
