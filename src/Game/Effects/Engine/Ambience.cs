using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// What a map does by itself: light, weather, animals, water. It begins anew with each map and each change of its settings.
/// What it shows, tells the shaders or hangs below <see cref="Home"/> goes with it.
/// </summary>
abstract class Ambience : Effect
{
    const double FIRST_REPORT = 3, BETWEEN_REPORTS = 30;

    static readonly HashSet<string> missing = [];

    readonly List<ValueId> told = [];
    readonly List<Animal> animals = [];
    // The other sections that it read when it entered, and the configuration for which they were last compared.
    readonly List<SectionStore.Asked> others = [];
    Section entered;
    int map = -1, version, visits;
    bool hasFailed;
    double nextReport;
    SceneObject? home;

    /// <summary>Where it is wanted.</summary>
    protected abstract Section Wish { get; }

    /// <summary>What the configuration says of it.</summary>
    protected Section Settings => entered;

    /// <summary>For objects that it makes; they go when it leaves.</summary>
    protected SceneObject Home => home.Alive() ? home : home = new(GetType().Name);

    public bool IsHere => entered.IsOn;

    /// <summary>Prepares what the map needs: <see cref="PlacedThing.All"/> is known.</summary>
    protected virtual void Enter() { }

    /// <summary>Forgets the map's objects.</summary>
    protected virtual void Leave() { }

    /// <summary>Tells the log how much it shows: soon after the arrival, and then twice a minute.</summary>
    protected virtual void Report() { }

    /// <summary>Changes the air of this frame, as the ambiences before it left it. It lasts for one frame.</summary>
    protected virtual void Tint(ref Air air) { }

    /// <summary>A value for all shaders, gone when the ambience leaves.</summary>
    protected void Tell(ValueId id, Vector4 value)
    {
        Remember(id);
        ShaderValues.Global.Set(id, value);
    }

    protected void Tell(ValueId id, ReadOnlySpan<Vector4> values)
    {
        Remember(id);
        ShaderValues.Global.Set(id, values);
    }

    protected void Tell(ValueId id, float value) => Tell(id, new Vector4(value, 0, 0, 0));
    protected void Tell(ValueId id, Color value) => Tell(id, (Vector4)value);

    protected void Tell(ValueId id, Texture? value)
    {
        Remember(id);
        ShaderValues.Global.Set(id, value);
    }

    /// <summary>A picture below the assets. Null when there is no such file, or the configuration's name leads out of the assets.</summary>
    protected static Texture? Picture(string name)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        if (AssetPaths.Find(root, name) is { } path)
            return RynTextures.LoadTexture(Path.GetFileName(path), root, Path.GetDirectoryName(path)).Texture;
        if (missing.Add(name))
            Log.Warning($"[Efectos] falta {name}");
        return null;
    }

    /// <summary>An animal that plays one of its clips, or null without its model. It goes with the ambience.</summary>
    protected Animal? Creature(string model, float speed, int clip = 1)
    {
        if (Animal.Make(model, speed, clip, Home) is not { } animal)
            return null;
        animals.Add(animal);
        return animal;
    }

    /// <summary>Works something out on another thread. What comes of it is shown then, unless the ambience has left meanwhile.</summary>
    protected void Prepare<T>(Func<T> work, Action<T> show) => _ = Show(work, show, visits);

    async Task Show<T>(Func<T> work, Action<T> show, int visit)
    {
        try
        {
            var made = await Worker.Run(work);
            if (visit == visits && !Effects.Run(this, _ => { show(made); return true; }))
                hasFailed = true;
        }
        catch (Exception error)
        {
            Effects.Report(this, error);
        }
    }

    internal void Follow()
    {
        var wish = Section.None;
        try
        {
            if (MapLoader.LoadedMap >= 0)
                wish = Wish;
        }
        catch (Exception error)
        {
            Effects.Report(this, error);
        }
        if (wish == entered && map == MapLoader.LoadedMap && !HaveOthersChanged())
            return;
        Abandon();
        (entered, map, version, nextReport) = (wish, MapLoader.LoadedMap, UiConfig.Version, Clock.Unscaled + FIRST_REPORT);
        SectionStore.Listener = others;
        hasFailed = entered.IsOn && !Effects.Run(this, static ambience => { ambience.Enter(); return true; });
        SectionStore.Listener = null;
    }

    bool HaveOthersChanged()
    {
        if (version == UiConfig.Version)
            return false;
        version = UiConfig.Version;
        foreach (var other in others)
        {
            if (other.HasChanged)
                return true;
        }
        return false;
    }

    /// <summary>After an error it rests until the map or its settings change.</summary>
    internal void TickIfHere()
    {
        if (!IsHere || hasFailed)
            return;
        hasFailed = !Effects.Run(this, static ambience => { ambience.Tick(); return true; });
        if (hasFailed || Clock.Unscaled < nextReport)
            return;
        nextReport = Clock.Unscaled + BETWEEN_REPORTS;
        Effects.Run(this, static ambience => { ambience.Report(); return true; });
    }

    internal void TintIfHere(ref Air air)
    {
        if (!IsHere || hasFailed)
            return;
        try
        {
            Tint(ref air);
        }
        catch (Exception error)
        {
            hasFailed = true;
            Effects.Report(this, error);
        }
    }

    internal void DrawIfHere()
    {
        if (!IsHere || hasFailed)
            return;
        animals.RemoveAll(static animal => !animal.Draw());
        hasFailed = !Effects.Run(this, static ambience => { ambience.Draw(); return true; });
    }

    internal void Abandon()
    {
        visits++;
        if (entered.IsOn)
            Effects.Run(this, static ambience => { ambience.Leave(); return true; });
        Effects.EndWith(this);
        animals.Clear();
        if (home.Alive())
            home.Destroy();
        foreach (var id in told)
            ShaderValues.Global.Unset(id);
        told.Clear();
        others.Clear();
        (entered, home, map) = (Section.None, null, -1);
    }

    static void Reset() => missing.Clear();

    void Remember(ValueId id)
    {
        if (!told.Contains(id))
            told.Add(id);
    }
}
