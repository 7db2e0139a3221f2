using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// What a map brings along for the effects.
partial class RynEffects
{
    static RynEffectsRunner? runner;

    /// <summary>Forgets everything that belongs to a map.</summary>
    public static void ClearWorld()
    {
        Effects.Clear();
        PlacedThing.All.Clear();
    }

    /// <summary>Something has to advance the effects while a world is shown.</summary>
    public static void EnsureRunner()
    {
        if (!runner.Alive())
            runner = new SceneObject("[RynEffectsRunner]").Add<RynEffectsRunner>();
    }

    /// <summary>The ring arena takes the place of what stands there.</summary>
    public static bool RingHides(int map, int type, float x, float y) => DuelRing.Hides(x, y);

    /// <summary>The ring's floor is open ground.</summary>
    public static void RingPatchAttributes(int map, ushort[] tiles) => DuelRing.Open(map, tiles);

    /// <summary>Tells of each placed object, also of those without a model. The place is x, y and height in world units.</summary>
    public static void RegisterObject(int map, string name, int type, Vector3 place, Vector3 angles, float scale, SceneObject? instance, string model)
    {
        var thing = new PlacedThing(map, name, type, new(place.X, place.Y, place.Z), new(angles.X, angles.Y, angles.Z), scale, instance, model);
        PlacedThing.All.Add(thing);
        ObjectLooks.Dress(thing);
    }

    /// <summary>The ring arena and the decorations of the season.</summary>
    public static void DressTown(SceneObject root, string objectsFolder, string textureSearchRoot) => DuelRing.Build(root);

    /// <summary>A puff of smoke over a breaking floor.</summary>
    public static void CcCollapseSmoke(Vector3 position)
    {
        EnsureRunner();
        Effect.Emit(new(Sheets.Smoke, Effect.Whole(20, 30))
        {
            Place = GamePoint.Of(position), FullLife = 30, Scale = Effect.Whole(48, 80) * 0.03f, Color = new(0.6f, 0.6f, 0.6f), Motion = Motions.Smoke,
        });
    }

    /// <summary>Adds the loops of what stands around the hero in the ruins. The place is x, y and height in world units.</summary>
    public static void ZeruvuzNearSounds(Vector3 hero, HashSet<int> into, float range) =>
        ThingSounds.AddNear(new(hero.X, hero.Y, hero.Z), range, into);

    /// <summary>The same among the relics, which always hum.</summary>
    public static void RelicsNearSounds(Vector3 hero, HashSet<int> into, float range)
    {
        into.Add(661);
        ThingSounds.AddNear(new(hero.X, hero.Y, hero.Z), range, into);
    }
}
