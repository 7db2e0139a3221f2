using Orvane.Engine;

namespace Orvane;

/// <summary>What a map does by itself: weather, animals, water. It begins anew with each map and each change of its settings.</summary>
abstract class Ambience : Effect
{
    Section entered;
    int map = -1;
    bool hasFailed;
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

    /// <summary>Puts back what was changed in the world, and forgets the map's objects.</summary>
    protected virtual void Leave() { }

    /// <summary>An animal that plays its clip, or null without its model; its object hangs below <see cref="Home"/>.</summary>
    protected SmdAnimator? Creature(string model, float speed)
    {
        if (EffectModels.Load(model) is not { } body)
            return null;
        var holder = new SceneObject("Criatura_" + model, Home);
        body.SetParent(holder);
        RynSpace.ApplyModelBasis(body, 1);
        return EffectModels.Play(body, model, speed, loops: true) ?? body.GetOrAdd<SmdAnimator>();
    }

    internal void Follow()
    {
        var wish = MapLoader.LoadedMap < 0 ? Section.None : Wish;
        if (wish == entered && map == MapLoader.LoadedMap)
            return;
        Abandon();
        (entered, map) = (wish, MapLoader.LoadedMap);
        hasFailed = entered.IsOn && !Effects.Guard(this, static ambience => { ambience.Enter(); return true; });
    }

    /// <summary>After an error it rests until the map or its settings change.</summary>
    internal void TickIfHere()
    {
        if (IsHere && !hasFailed)
            hasFailed = !Effects.Guard(this, static ambience => { ambience.Tick(); return true; });
    }

    internal void DrawIfHere()
    {
        if (IsHere && !hasFailed)
            hasFailed = !Effects.Guard(this, static ambience => { ambience.Draw(); return true; });
    }

    internal void Abandon()
    {
        if (entered.IsOn)
            Effects.Guard(this, static ambience => { ambience.Leave(); return true; });
        if (home.Alive())
            home.Destroy();
        (entered, home, map) = (Section.None, null, -1);
    }
}
