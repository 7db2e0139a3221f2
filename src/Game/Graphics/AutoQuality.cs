using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The one judge of whether the machine keeps up with the frame rate that the player chose. While it doesn't, the game shows less:
/// first 30 frames a second in place of 60, then less ornament, step by step, then a smaller picture, and last a lower graphics level.
/// What a machine has proved to need is kept for its next start, but steps come back, and so does the level: it may have been
/// another program that made the machine slow.
/// </summary>
static class AutoQuality
{
    const string STORED = "zk.autoquality";
    const int STEPS = 4, ALL_FRAMES = 30;
    const float LONGEST_BLOCK = 600, SOON_AGAIN = 30, LESS_GRASS = 0.25f, GRASS_A_SECOND = 0.1f;

    static readonly string[] stepNames = ["todo encendido", "sin snowFx ni nitidez", "+ carámbanos reducidos y sin bloom", "+ resolución reducida"];

    static readonly FrameRate rate = new();
    static readonly ProvedLevel level = new();
    static readonly float[] blockedUntil = new float[STEPS], blocks = new float[STEPS];

    static int step, map, configuration;
    static bool isRead;
    static float mapSince, takenBackAt;
    static int takenBack;
    /// <summary>Seconds that count for less and for more.</summary>
    static int slow, fast;

    /// <summary>Frames a second that everybody takes for measured, for tests; 0 for the real ones.</summary>
    public static float ForcedRate { get; set; }

    /// <summary>Frames in the last full second, without single long ones.</summary>
    public static float Rate => ForcedRate > 0 ? ForcedRate : rate.LastSecond;

    /// <summary>Fewer frames than that. Who was below has to get a little above it, or what depends on it would come and go.</summary>
    public static bool IsBelow(float least, bool wasBelow)
    {
        const float BACK = 3;
        return Rate < least || wasBelow && Rate <= least + BACK;
    }

    /// <summary>0 while all is well; each step up to 3 leaves out more of what is ornament.</summary>
    public static int Step { get { Read(); return step; } }

    /// <summary>The highest <see cref="GraphicsLevel"/> that this machine has proved to carry.</summary>
    public static int HighestLevel { get { Read(); return map == MapLoader.LoadedMap ? level.Here : level.OnNextMap; } }

    static Section Settings => Section.Gfx("perf").Part("auto");
    static Section ForManyFrames => Section.Gfx("perf").Part("fps60");

    static float Now => (float)Clock.Unscaled;

    /// <summary>The program begins: the log needs to say on what kind of machine.</summary>
    public static void Boot() =>
        Log.Info($"[Perf] API gráfica {Device.GraphicsInterface} ({Device.GraphicsName}), modelo {Device.Model}, pantalla {Screen.Width}x{Screen.Height}, objetivo {GameSettings.TargetFps} fps");

    /// <summary>The player wants to see what he chose, whatever was measured before.</summary>
    public static void BeginAnew()
    {
        Read();
        step = 0;
        level.Reset();
        Store();
        ApplyScale();
        StartCounting();
    }

    /// <summary>Which part of the grass stands. It changes slowly: nobody should see it go.</summary>
    public static float GrassShare { get; private set; } = 1;

    /// <summary>How many icicles may hang.</summary>
    public static int MostIcicles(int wanted) => Step < 2 ? wanted : (int)Settings.Number("icicles", 150, 0, wanted);

    /// <summary>In each frame of the world.</summary>
    public static void Tick()
    {
        if (ForcedRate > 0)
            return;
        float share = 1 - LESS_GRASS * Step;
        GrassShare = Maths.MoveTowards(GrassShare, share, GRASS_A_SECOND * Clock.StepF);
        if (map != MapLoader.LoadedMap)
        {
            (map, mapSince, GrassShare) = (MapLoader.LoadedMap, Now, share);
            level.EnterMap();
            StartCounting();
            ApplyScale();
        }
        if (configuration != UiConfig.Version)
        {
            configuration = UiConfig.Version;
            ApplyScale();
        }
        // Systems let windows that nobody sees draw seldom.
        if (!App.HasFocus)
            return;
        if (!rate.Count((float)Clock.UnscaledStep) || map < 0 || Now - mapSince < Settings.Number("grace", 8))
            return;
        EnhancedGraphics.Report();
        if (rate.TakeReport() is { } report)
            Report(report.Average, report.Least);
        Judge(rate.LastSecond);
    }

    static void Report(float average, float least)
    {
        string name = GraphicsLevel.Names[GraphicsLevel.Here];
        Log.Info(string.Format(Cultures.Player, "[Gfx] fps mapa {0}: prom {1:0.0} min {2:0.0} {3} res {4}x{5} calidad {6} perf {7} objetivo {8} nivel {9}",
            map, average, least, EnhancedGraphics.Look, Screen.Width, Screen.Height, GameSettings.Quality, step, GameSettings.TargetFps, name));
        if (GraphicsLevel.Chosen > 0 && GraphicsLevel.Here > 0 && average < ProvedLevel.LeastRate)
            Log.Info(string.Format(Cultures.Player, "[N2] fps bajo ({0:0.0} < {1:0}): se mantiene {2} (elegido por el jugador, sin baja automatica)", average, ProvedLevel.LeastRate, name));
    }

    static void Judge(float frames)
    {
        var settings = Settings;
        bool isOn = settings.Is("on", true), isMany = GameSettings.TargetFps > ALL_FRAMES;
        int needed = (int)settings.Number("dropSec", 5, 1, 600);
        // The limits are meant for 30 frames a second; 60 have a least one of their own.
        float least = isMany ? ForManyFrames.Number("minAvg", 50) : settings.Number("dropFps", 24);
        float enough = settings.Number("upFps", 28.5f) * GameSettings.TargetFps / ALL_FRAMES;
        int forgiven = isMany ? 2 : frames < enough ? 1 : slow;
        (slow, fast) = frames < least ? (slow + 1, 0) : (Math.Max(slow - forgiven, 0), frames < enough ? Math.Max(fast - 1, 0) : fast + 1);

        if (level.Judge(frames, needed, canLoseElse: isMany || isOn && slow > 0 && step < MostSteps(settings)))
        {
            Store();
            StartCounting();
        }
        else if (isMany && slow >= ForManyFrames.Number("sec", 20))
            LowerRate(frames, least);
        else if (!isOn && step > 0)
            SetStep(0, frames, "auto apagado");
        else if (!isMany && isOn && slow >= needed && step < MostSteps(settings))
            ShowLess(frames, least);
        else if (step > 0 && fast >= settings.Number(step == 3 ? "resUpSec" : "upSec", step == 3 ? 60 : 20))
            ShowMore(frames, enough);
        else if (step == 0 && frames >= enough && level.CountGood())
            Store();
    }

    static int MostSteps(Section settings) => (int)settings.Number("maxLevel", STEPS - 1, 0, STEPS - 1);

    /// <summary>Until the next start, or until the player asks for 60 again.</summary>
    static void LowerRate(float frames, float least)
    {
        GameSettings.Fps60Fallback = true;
        GameSettings.ApplyFps();
        Log.Info(string.Format(Cultures.Player, "[Perf] 60 FPS no se sostiene en mapa {0} (último promedio {1:0.0} < {2:0}): vuelve a 30", map, frames, least));
        slow = fast = 0;
    }

    static void ShowLess(float frames, float least)
    {
        // Taken back too early: the next try waits, each time longer.
        if (takenBack == step + 1 && Now - takenBackAt < SOON_AGAIN)
        {
            blockedUntil[takenBack] = Now + blocks[takenBack];
            Log.Info(string.Format(Cultures.Player, "[Perf] nivel {0} se vuelve a necesitar a los {1:0} s de quitarlo: bloqueado {2:0} s", takenBack, Now - takenBackAt, blocks[takenBack]));
            blocks[takenBack] = MathF.Min(blocks[takenBack] * 2, LONGEST_BLOCK);
        }
        SetStep(step + 1, frames, string.Format(Cultures.Player, "{0} s bajo {1:0}", slow, least));
    }

    static void ShowMore(float frames, float enough)
    {
        int needed = fast;
        fast = 0;
        if (Now < blockedUntil[step])
            return;
        (takenBack, takenBackAt) = (step, Now);
        SetStep(step - 1, frames, string.Format(Cultures.Player, "{0:0} s sobre {1:0.#}", needed, enough));
    }

    static void SetStep(int next, float frames, string why)
    {
        Log.Info(string.Format(Cultures.Player, "[Perf] nivel {0} -> {1} ({2}) en mapa {3}: fps {4:0.0} (sin {5} tirones), {6}", step, next, stepNames[next], map, frames, rate.TakeSkipped(), why));
        step = next;
        Store();
        ApplyScale();
        slow = fast = 0;
    }

    static void ApplyScale()
    {
        var most = Section.Gfx("perf").Part("res").Part("byMap").Number(MapLoader.LoadedMap.ToString(System.Globalization.CultureInfo.InvariantCulture), 1, 0, 1);
        GameSettings.AutoScale = Maths.Clamp(most * (Step > 2 ? Settings.Number("resStep", 0.85f, 0.5f, 1) : 1), 0.5f, 1);
        GameSettings.ApplyResolution();
    }

    static void StartCounting()
    {
        slow = fast = 0;
        level.StartCounting();
    }

    static void Read()
    {
        if (isRead)
            return;
        isRead = true;
        // Another card may do better.
        string[] stored = Preferences.GetText(STORED, "").Split('|');
        if (stored.Length < 3 || stored[2] != Device.GraphicsName || !int.TryParse(stored[0], out int highest) || !int.TryParse(stored[1], out int one))
            return;
        step = Math.Clamp(one, 0, STEPS - 1);
        level.GoOn(highest, stored.Length > 3 && int.TryParse(stored[3], out int seconds) ? seconds : 0);
    }

    static void Store()
    {
        Preferences.Set(STORED, $"{level.OnNextMap}|{step}|{Device.GraphicsName}|{level.Rest}");
        Preferences.Save();
    }

    static AutoQuality() => Reset();

    public static void Reset()
    {
        (ForcedRate, isRead, step, map, mapSince, takenBack, takenBackAt, GrassShare) = (0, false, 0, -1, 0, 0, 0, 1);
        configuration = 0;
        rate.Reset();
        level.Reset();
        Array.Clear(blockedUntil);
        Array.Fill(blocks, 60);
        blocks[3] = 120;
        StartCounting();
    }
}
