/*
 * Makes and moves the fish and sharks of the river. Release makes them on entering, MoveFish and
 * MoveSharks turn them through Steer on each tick, and SwayTails places the sharks between two
 * ticks and bends their bodies. New swimmers stand at zero, where no river flows, so the first
 * tick looks for a place for them by the same path that brings back those who leave the current or
 * get too far from View.Focus.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Fish and sharks: they follow the current, waver, and stay near the hero.
partial class Rivers
{
    const float FISH_DEPTH = 2;

    sealed class Fish(Animal animal)
    {
        public readonly Animal Animal = animal;
        public readonly float Speed = Real(0.6f, 1.2f);
        public float Phase = Real(0, 6);
        public GamePoint Place, Way;
    }

    /// <summary>
    /// Each shark has a mesh of its own, since SwayTails writes into its vertices. Rest keeps the
    /// straight body from which each bend is worked out, so that bends do not add up.
    /// </summary>
    sealed class Shark(SceneObject owner, Mesh mesh)
    {
        public readonly SceneObject Owner = owner;
        public readonly Mesh Mesh = mesh;
        public readonly Vector3[] Rest = [.. mesh.Vertices];
        public readonly float Speed = Real(0.8f, 1.1f);
        public float Phase = Real(0, 6);
        /// <summary>
        /// Before is the place one tick ago, and drawing moves from it to Place.
        /// </summary>
        public GamePoint Place, Before, Way;
    }

    readonly List<Fish> swimmers = [];
    readonly List<Shark> sharks = [];
    float fishAlpha, sharkAlpha, sharkScale, sharkDepth;

    void Release()
    {
        const int LEAST_WATER = 40;
        (fishAlpha, sharkAlpha) = (Number("fishAlpha", 0.35f, 0, 1), Number("sharkAlpha", 0.85f, 0, 1));
        (sharkScale, sharkDepth) = (Number("sharkScale", 0.75f, 0.2f, 2), Number("sharkDepth", 28, 0, 200));
        // Sharks need at least 40 tiles of river, fish do not.
        int fish = Some("fish", 10, 40), wanted = course!.Tiles.Count < LEAST_WATER ? 0 : (int)Number("shark", 1, 0, 3);
        for (int i = 0; i < fish && Creature("Object1/Fish01", 1) is { } animal; i++)
        {
            animal.Scale = Real(0.4f, 0.75f);
            EffectModels.MakeClear(animal.Body);
            swimmers.Add(new(animal));
        }
        // MakeShark builds the mesh with sharkScale, so the settings must be read before this.
        for (int i = 0; i < wanted; i++)
            sharks.Add(MakeShark());
    }

    void MoveFish()
    {
        const float NEAR = 18, GONE = 24 * TILE;
        foreach (var fish in swimmers)
        {
            if (course!.At(fish.Place) == default || fish.Place.Along(View.Focus) > GONE)
            {
                // New places lie within 18 tiles, well inside the 24 at which a fish is given up,
                // so it is not moved again at once.
                var water = SomeWater(0, NEAR);
                fish.Animal.Visible = water is not null;
                if (water is not { } place)
                    continue;
                (fish.Place, fish.Way) = (place, course.At(place));
            }
            // One phase drives both a quick wag of 8 degrees and a slower weave from side to side.
            fish.Phase += Effects.TICK_SECONDS * 6;
            fish.Way = Steer(fish.Place, fish.Way, MathF.Sin(fish.Phase * 0.3f) * 0.35f, 1.5f);
            fish.Place = (fish.Place + fish.Way * (speed * 1.3f * fish.Speed * Effects.TICK_SECONDS)).WithZ(0);
            fish.Place = fish.Place.WithZ(SurfaceAt(fish.Place) - FISH_DEPTH);
            fish.Animal.MoveTo(fish.Place, Turned(MathF.Sin(fish.Phase) * 8, fish.Way));
            fish.Animal.Tint((MapLoader.LightAt(fish.Place.ToEngine()) * 0.8f).WithAlpha(fishAlpha));
        }
    }

    void MoveSharks()
    {
        const float GONE = 30 * TILE;
        foreach (var shark in sharks)
        {
            shark.Before = shark.Place;
            if (course!.At(shark.Place) == default || shark.Place.Along(View.Focus) > GONE)
            {
                var water = SomeWater(8, 22);
                shark.Owner.Active = water is not null;
                // Before is set to the new place too, or the shark would be drawn sliding there
                // from its old one.
                if (water is not { } place)
                    continue;
                (shark.Place, shark.Before, shark.Way) = (place, place, course.At(place));
            }
            shark.Phase += Effects.TICK_SECONDS * 3.2f * shark.Speed;
            shark.Way = Steer(shark.Place, shark.Way, MathF.Sin(shark.Phase * 0.15f) * 0.5f, 0.8f);
            shark.Place += shark.Way * (speed * 0.9f * shark.Speed * Effects.TICK_SECONDS);
            var renderer = shark.Owner.Get<MeshRenderer>()!;
            (renderer.OwnValues ??= new()).Set(Material.COLOR, (MapLoader.LightAt(shark.Place.ToEngine()) * 0.75f).WithAlpha(sharkAlpha));
        }
    }

    /// <summary>With the current and a little to one side of it, but away from the bank.</summary>
    GamePoint Steer(GamePoint place, GamePoint way, float aside, float quickness)
    {
        const float AHEAD = 90;
        var flow = course!.At(place);
        var wanted = (flow + new GamePoint(-flow.Y, flow.X, 0) * aside).Direction();
        // Straight on is tried first, then 40 and 80 degrees to both sides; the first way that
        // still has a current 90 units ahead wins. If none has, the wanted way stays.
        foreach (float turn in (ReadOnlySpan<float>)[0, 40, -40, 80, -80])
        {
            var other = Turned(turn, wanted);
            if (course.At(place + other * AHEAD) == default)
                continue;
            if (turn != 0)
                (wanted, quickness) = (other, quickness * 3);
            break;
        }
        if (way == default)
            way = wanted;
        // The share is held at 1, so a turn cannot swing past its goal.
        return (way + (wanted - way) * MathF.Min(quickness * Effects.TICK_SECONDS, 1)).Direction();
    }

    /// <summary>Sharks swim on between the ticks. The snout is still, the tail swings the most.</summary>
    void SwayTails()
    {
        foreach (var shark in sharks)
        {
            if (!shark.Owner.Active)
                continue;
            var place = shark.Before + (shark.Place - shark.Before) * Progress;
            shark.Owner.Place(place.WithZ(SurfaceAt(place) - sharkDepth).ToEngine(), Turn.Look(new(shark.Way.X, 0, shark.Way.Y)));
            var swayed = shark.Mesh.Vertices;
            for (int i = 0; i < swayed.Length; i++)
            {
                var rest = shark.Rest[i];
                // 0 at the snout, 0.5 in the middle and 1 at the tail. Squared and times 22 that
                // is a swing of 0, 5.5 and 22, before sharkScale.
                float toTail = Maths.Clamp01((SharkShape.SNOUT * sharkScale - rest.Z) / (2 * SharkShape.SNOUT * sharkScale));
                swayed[i].X = rest.X + toTail * toTail * sharkScale * 22 * MathF.Sin(shark.Phase * 2.2f - 0.025f * rest.Z / sharkScale);
            }
            shark.Mesh.Changed();
        }
    }

    Shark MakeShark()
    {
        var mesh = SharkShape.Make(sharkScale);
        var owner = new SceneObject("Shark", Home);
        var renderer = owner.Add<MeshRenderer>();
        var material = RynTextures.Create(SharkShape.Skin, RynTextures.Blending.Opaque);
        // Blending by alpha is what makes the sharkAlpha in the tint count.
        material.Set(Material.SOURCE_BLEND, Blend.SOURCE_ALPHA);
        material.Set(Material.TARGET_BLEND, Blend.ONE_MINUS_SOURCE_ALPHA);
        material.Set(Material.WRITES_DEPTH, 0);
        material.Set(Material.CULL, 0);
        material.Queue = 2990;
        (renderer.Mesh, renderer.Material, renderer.CastsShadows) = (mesh, material, false);
        return new(owner, mesh);
    }
}
