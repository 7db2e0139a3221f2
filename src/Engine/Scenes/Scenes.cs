namespace Orvane.Engine;

/// <summary>Scenes are built by code that is registered under a name; one of them is active.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Action> builders = [];
    static readonly List<EngineObject> toDestroy = [];
    static string? next;

    public static string ActiveName { get; private set; } = "";

    /// <summary>Raised after the new scene's objects were set up.</summary>
    public static event Action<string>? Loaded;

    internal static SiblingList Roots { get; } = new();

    public static void Register(string name, Action build) => builders[name] = build;

    /// <summary>Returns at once; the scene changes at the end of this frame.</summary>
    public static void Load(string name)
    {
        if (!builders.ContainsKey(name))
            throw new ArgumentException($"No scene is registered as \"{name}\".", nameof(name));
        next = name;
    }

    /// <summary>The first living object with this name, depth first over all roots.</summary>
    public static SceneObject? Find(string name)
    {
        for (int i = 0; i < Roots.End; i++)
        {
            if (Roots.At(i) is not { } root)
                continue;
            if (root.Name == name)
                return root;
            if (root.FindBelow(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first active component of a kind in the scene. Slow: keep the result.</summary>
    public static T? FindFirst<T>() where T : class
    {
        for (int i = 0; i < Roots.End; i++)
        {
            if (Roots.At(i)?.GetBelow<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Appends all components of a kind in the scene. Slow: keep the result.</summary>
    public static void FindAll<T>(List<T> found, bool includeInactive = false) where T : class
    {
        for (int i = 0; i < Roots.End; i++)
            Roots.At(i)?.GetAllBelow(found, includeInactive);
    }

    internal static void DestroyLater(EngineObject thing) => toDestroy.Add(thing);

    /// <summary>Makes the first scene. The action runs when its objects exist but are not yet set up.</summary>
    internal static void Start(string name, Action? beforeSetUp)
    {
        Load(name);
        next = null;
        Begin(name, beforeSetUp);
        SiblingList.CloseAllGaps();
    }

    /// <summary>The end of a frame: what was marked goes, and a wanted scene replaces the active one.</summary>
    internal static void EndFrame()
    {
        ReleaseMarked();
        if (next is { } name)
        {
            next = null;
            EndActive();
            Begin(name, beforeSetUp: null);
        }
        SiblingList.CloseAllGaps();
    }

    /// <summary>Disables and destroys what belongs to the active scene, also what these callbacks create in it.</summary>
    static void EndActive()
    {
        for (int i = 0; i < Roots.End; i++)
        {
            if (Roots.At(i) is { Persistent: false } root)
                root.Disable();
        }
        for (int i = 0; i < Roots.End; i++)
        {
            if (Roots.At(i) is { Persistent: false } root)
                root.DestroyNow();
        }
        ReleaseMarked();
    }

    static void Begin(string name, Action? beforeSetUp)
    {
        ActiveName = name;
        Guard(name, builders[name]);
        if (beforeSetUp is not null)
            Guard(name, beforeSetUp);
        Callbacks.SetUpNew();
        foreach (var listener in Delegate.EnumerateInvocationList(Loaded))
            Guard(name, () => listener(name));
    }

    static void ReleaseMarked()
    {
        for (int i = 0; i < toDestroy.Count; i++)
            toDestroy[i].DestroyNow();
        toDestroy.Clear();
    }

    /// <summary>A scene that fails halfway is shown as far as it came.</summary>
    static void Guard(string scene, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Exception(error, "escena " + scene);
        }
    }

    internal static void Reset()
    {
        for (int i = 0; i < Roots.End; i++)
            Roots.At(i)?.DestroyNow();
        ReleaseMarked();
        SiblingList.CloseAllGaps();
        builders.Clear();
        next = null;
        ActiveName = "";
        Loaded = null;
    }
}
