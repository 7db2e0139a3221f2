/*
 * Drops stones from a pool that is filled once and never grows. The constructor gathers the map
 * objects of one type as sources and clones a model into hidden stones. Each Tick first lets
 * sources in range drop a stone by chance, then moves the stones in use, new ones included. Life
 * above zero marks a stone as in use; when it runs out, Fall hides the model and Drop may take the
 * slot again.
 */
using Orvane.Engine;
using static Orvane.Effect;

namespace Orvane;

/// <summary>Stones that break from the ceiling over some objects of the map, bounce once or twice and are gone.</summary>
sealed class FallingRubble
{
    const int MOST = 64;

    struct Stone
    {
        public SceneObject Model;
        public GamePoint Place;
        public float Speed, Life;
    }

    readonly List<PlacedThing> sources = [];
    readonly Stone[] stones = [];
    readonly float chance, range, scale;

    public FallingRubble(Section settings, SceneObject home)
    {
        (chance, range, scale) = (settings.Number("chance", 0.33f), settings.Number("range", 1800), settings.Number("scale", 1));
        int type = (int)settings.Number("type", 52);
        foreach (var thing in PlacedThing.All)
        {
            if (thing.Type == type)
                sources.Add(thing);
        }
        // Without sources or a model the pool stays empty, and then Drop finds no free slot and
        // Tick does nothing.
        if (sources.Count == 0 || EffectModels.Load(settings.Text("model", "Object2/DungeonStone01")) is not { } template)
            return;
        stones = new Stone[(int)settings.Number("max", 24, 0, MOST)];
        for (int i = 0; i < stones.Length; i++)
        {
            stones[i].Model = template.Clone(home);
            stones[i].Model.Active = false;
        }
        template.Destroy();
    }

    public void Tick()
    {
        foreach (var source in sources)
        {
            // When one source finds no free stone the others would not either, so the loop ends.
            if (source.Place.Along(View.Focus) <= range && Chance(chance) && !Drop(source))
                break;
        }
        for (int i = 0; i < stones.Length; i++)
        {
            if (stones[i].Life > 0)
                Fall(ref stones[i]);
        }
    }

    /// <summary>False when all stones are falling already.</summary>
    bool Drop(PlacedThing source)
    {
        int free = Array.FindIndex(stones, static stone => stone.Life <= 0);
        if (free < 0)
            return false;
        ref var stone = ref stones[free];
        stone.Place = source.Place + Turned(source.Angles.Z, (Real(-32, 32), -Real(50, 82), 0)) + (0, 0, Real(200, 328));
        (stone.Speed, stone.Life) = (-Whole(4), Whole(24, 40));
        EffectModels.Place(stone.Model, stone.Place, Real(0, 360), scale * Real(0.6f, 1.4f));
        RynLighting.Apply(stone.Model, DungeonDressing.LightAt(stone.Place, 0.5f), 1);
        stone.Model.Active = true;
        return true;
    }

    static void Fall(ref Stone stone)
    {
        // It moves by the old speed, which then drops by one: from -3 the steps are -3, -4, -5.
        stone.Place.Z += stone.Speed--;
        float ground = DungeonDressing.GroundAt(stone.Place);
        if (stone.Place.Z < ground)
        {
            (stone.Place.Z, stone.Speed) = (ground, -0.4f * stone.Speed);
            // Touching the ground costs five of its life in that tick, four here and one below.
            stone.Life -= 4;
        }
        if (--stone.Life > 0)
            stone.Model.LocalPosition = stone.Place.ToEngine();
        else
            stone.Model.Active = false;
    }
}
