namespace Orvane.Engine;

/// <summary>Scenes are built by code that is registered under a name; one of them is active.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Action> builders = [];
    static readonly List<SceneObject> roots = [];
    static readonly List<EngineObject> toDestroy = [];
    static string? next;

    public static string ActiveName { get; private set; } = "";

    /// <summary>Raised after the new scene's objects were set up.</summary>
    public static event Action<string>? Loaded;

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
        foreach (var root in roots)
        {
            if (root.Alive() && root.Name == name)
                return root;
            if (root.Alive() && root.FindBelow(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first active component of a kind in the scene. Slow: keep the result.</summary>
    public static T? FindFirst<T>() where T : class
    {
        foreach (var root in roots)
        {
            if (root.Alive() && root.GetBelow<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Appends all components of a kind in the scene. Slow: keep the result.</summary>
    public static void FindAll<T>(List<T> found, bool includeInactive = false) where T : class
    {
        foreach (var root in roots)
            root.GetAllBelow(found, includeInactive);
    }

    internal static void AddRoot(SceneObject root) => roots.Add(root);
    internal static void RemoveRoot(SceneObject root) => roots.Remove(root);
    internal static void DestroyLater(EngineObject thing) => toDestroy.Add(thing);

    /// <summary>The end of a frame: what was marked goes, and a wanted scene replaces the active one.</summary>
    internal static void EndFrame()
    {
        ReleaseMarked();
        if (next is not { } name)
            return;
        next = null;

        foreach (var root in roots.ToArray())
        {
            if (!root.Persistent)
                root.Destroy();
        }
        ReleaseMarked();
        ActiveName = name;
        builders[name]();
        Callbacks.SetUpNew();
        Loaded?.Invoke(name);
    }

    static void ReleaseMarked()
    {
        for (int i = 0; i < toDestroy.Count; i++)
            toDestroy[i].DestroyNow();
        toDestroy.Clear();
    }

    internal static void Reset()
    {
        foreach (var root in roots.ToArray())
            root.DestroyNow();
        ReleaseMarked();
        roots.Clear();
        builders.Clear();
        next = null;
        ActiveName = "";
        Loaded = null;
    }
}
