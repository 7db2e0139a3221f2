using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The highest <see cref="GraphicsLevel"/> that this machine has proved to carry. Another level loads the map again. So one is lost
/// only when nothing else helps, and comes back with the next map.
/// </summary>
sealed class ProvedLevel
{
    const int FINEST = 2;
    /// <summary>Seconds below its limit that cost a level, and seconds without any trouble after which it is tried again.</summary>
    const int PATIENCE = 30, SHORTEST_REST = 150, LONGEST_REST = 36000;
    /// <summary>Seconds without any trouble after which a loss is forgotten: some machines stutter every ten minutes.</summary>
    const int FORGOTTEN = 1800;

    // Seconds in which the level is too high, and those in which nothing else helps.
    int tooSlow, hopeless;
    /// <summary>Seconds without trouble at this level.</summary>
    int good;

    /// <summary>On the map that is loaded.</summary>
    public int Here { get; private set; }

    public int OnNextMap { get; private set; }

    /// <summary>How many good seconds it takes until a lost level is tried again.</summary>
    public int Rest { get; private set; }

    /// <summary>Frames a second that a level above 0 has to reach; 0 leaves it as it is.</summary>
    public static float LeastRate => Section.Gfx("n2").Number("minFps", 26, 0, 60);

    /// <summary>The level was lost before, and hasn't proved itself since.</summary>
    bool IsTried => Rest > SHORTEST_REST && good < Rest;

    /// <summary>Where an earlier start of the program has ended.</summary>
    public void GoOn(int level, int rest)
    {
        Here = OnNextMap = Math.Clamp(level, 0, FINEST);
        Rest = Math.Clamp(rest, SHORTEST_REST, LONGEST_REST);
    }

    public void EnterMap()
    {
        if (Here != OnNextMap)
            (Here, good) = (OnNextMap, 0);
    }

    /// <summary>Once a second. True when the level was lowered, which waits while the game can lose something else, unless that is hopeless.</summary>
    public bool Judge(float frames, int hopelessSeconds, bool canLoseElse)
    {
        tooSlow = frames < LeastRate ? tooSlow + 1 : 0;
        hopeless = frames < (IsTried ? LeastRate : LeastRate / 2) ? hopeless + 1 : 0;
        return (hopeless >= hopelessSeconds || tooSlow >= PATIENCE && !canLoseElse) && Lower(frames);
    }

    /// <summary>A second without any trouble. True when it changes what is to be kept.</summary>
    public bool CountGood()
    {
        if (++good < Rest)
            return false;
        if (OnNextMap < FINEST)
        {
            OnNextMap = FINEST;
            Log.Info($"[Opciones] Remaster {GraphicsLevel.Names[Here]} -> {GraphicsLevel.Names[OnNextMap]} en el próximo mapa ({good} s sin problemas, modo automatico)");
            return true;
        }
        if (Here < FINEST || Rest == SHORTEST_REST || good < FORGOTTEN)
            return false;
        Rest = SHORTEST_REST;
        return true;
    }

    public void StartCounting() => tooSlow = hopeless = 0;

    public void Reset() => (Here, OnNextMap, Rest, good) = (FINEST, FINEST, SHORTEST_REST, 0);

    /// <summary>Only while the level is left to the game, and not where the operator's limit is 0. What the player chose stays, whatever it costs.</summary>
    bool Lower(float frames)
    {
        if (GraphicsLevel.Chosen >= 0 || GraphicsLevel.Here is not (> 0 and var level) || LeastRate <= 0)
            return false;
        // Needed again before it had proved itself: the next try waits longer.
        if (Here == FINEST)
            Rest = good < Math.Max(Rest, FORGOTTEN) ? Math.Min(Rest * 2, LONGEST_REST) : SHORTEST_REST;
        (Here, OnNextMap, good) = (level - 1, level - 1, 0);
        Log.Warning(string.Format(Cultures.Player, "[Opciones] Remaster {0} -> {1} (respaldo automatico por fps {2:0.0} < {3:0}, modo automatico)", GraphicsLevel.Names[level], GraphicsLevel.Names[Here], frames, LeastRate));
        return true;
    }
}
