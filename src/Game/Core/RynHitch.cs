using Orvane.Engine;

namespace Orvane;

/// <summary>
/// Watches for frames that take too long and tells what filled them; every half minute it sums up cost, garbage and memory.
/// It runs before all other components, so that a frame's notes are complete when the next one begins.
/// </summary>
[Order(int.MinValue)]
sealed partial class RynHitch : Component
{
    static RynHitch? instance;
    static int mapLoadFrames;

    int collections;
    long allocated;
    double lastLineAt = -99, memorySeconds;
    int lastMemoryMap = -99;
    bool skipNext;
    Window window = new();

    /// <summary>What was counted since the last summary.</summary>
    sealed class Window
    {
        public double Seconds, Worst;
        public string? WorstWhy;
        public int Frames, Hitches, BigHitches, MapLoads, Lines, Skipped, Collections;
        public long Allocated;
    }

    public static void Boot()
    {
        if (instance.Alive())
            return;
        var home = new SceneObject("[RynHitch]");
        home.KeepAcrossScenes();
        instance = home.Add<RynHitch>();
    }

    /// <summary>The next two frames load a map: however long they take, they are no hitch.</summary>
    public static bool MapLoadThisFrame { set => mapLoadFrames = value ? 2 : mapLoadFrames; }

    /// <summary>Garbage of the last window in KB for each frame.</summary>
    public static double LastKbPerFrame { get; private set; }

    public static double AverageFps => instance is { window: { Seconds: > 0 } window } ? window.Frames / window.Seconds : 0;

    /// <summary>What the operator says of this watch, and of what keeps frames short.</summary>
    public static Section Settings => Section.Of("gfx").Part("perf").Part("hitch");

    public static void Reset()
    {
        mapLoadFrames = 0;
        LastKbPerFrame = 0;
        frameCosts.Clear();
        windowCosts.Clear();
        RynAlloc.On = false;
        RynAlloc.Clear();
    }

    protected override void OnSetUp()
    {
        collections = GC.CollectionCount(0);
        allocated = GC.GetTotalAllocatedBytes();
    }

    protected override void OnUpdate()
    {
        int newCollections = CountGarbage();
        bool isOn = Settings.Is("on", true) && AutoQuality.ForcedRate <= 0;
        bool inGame = MapLoader.CurrentMapForAtmosphere >= 0 && GameHud.Instance is not null;
        if (isOn && inGame && !skipNext)
            Judge(Clock.UnscaledStep * 1000, newCollections);

        skipNext = false;
        frameCosts.Clear();
        if (mapLoadFrames > 0)
            mapLoadFrames--;
        ModelPreload.Tick();

        window.Seconds += Clock.UnscaledStep;
        if (window.Seconds >= Settings.Number("every", 30))
            EndWindow(report: isOn && inGame);
        Latency.Tick(inGame && Settings.Is("ping", true));
        RynAlloc.On = Settings.Is("alloc", true);

        memorySeconds += Clock.UnscaledStep;
        if (inGame && (memorySeconds >= Settings.Number("memSec", 120) || MapLoader.CurrentMapForAtmosphere != lastMemoryMap))
            ReportMemory();
    }

    protected override void OnPause(bool paused)
    {
        skipNext = true;
        if (!paused)
            return;
        frameCosts.Clear();
        ModelPreload.SaveLearned();
    }

    protected override void OnQuit() => ModelPreload.SaveLearned();

    int CountGarbage()
    {
        int newCollections = GC.CollectionCount(0) - collections;
        long total = GC.GetTotalAllocatedBytes();
        window.Frames++;
        window.Collections += newCollections;
        window.Allocated += total - allocated;
        collections += newCollections;
        allocated = total;
        return newCollections;
    }

    void Judge(double milliseconds, int newCollections)
    {
        // A frame of five seconds was no hitch: the computer slept, or somebody held the window.
        if (milliseconds <= Settings.Number("ms", 100) || milliseconds >= 5000)
            return;
        if (mapLoadFrames > 0)
        {
            window.MapLoads++;
            return;
        }

        bool isBig = milliseconds > Settings.Number("big", 250);
        string why = DescribeFrame(newCollections);
        window.Hitches++;
        if (isBig)
            window.BigHitches++;
        if (milliseconds > window.Worst)
        {
            window.Worst = milliseconds;
            window.WorstWhy = why;
        }

        if (window.Lines < (int)Settings.Number("lines", 12) && (isBig || Clock.Unscaled - lastLineAt > 2))
        {
            window.Lines++;
            lastLineAt = Clock.Unscaled;
            Log.Info($"[Tirón] {milliseconds:0} ms: {why}");
        }
        else
        {
            window.Skipped++;
        }
    }
}
