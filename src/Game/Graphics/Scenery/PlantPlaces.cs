/*
 * Turns one object of the map into the plants that take its place. Add decides how many there are,
 * and Grow works out the model, size, turn, place and light of each from the object's measures,
 * the choice and the settings. The measures come from SizeOf, which looks at an object's meshes
 * once for each model name and keeps the answer in sizes. The dice are made from the object's
 * place, and a salt tells one roll from another.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Where one plant stands.</summary>
readonly record struct Plant(PlantModel Model, Vector3 Place, Quaternion Turn, Vector3 Scale, Color Color)
{
    public Matrix4x4 Matrix => Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Turn) * Matrix4x4.CreateTranslation(Place);
}

/// <summary>Puts plants where an object of the map stood, about as large as it was.</summary>
sealed class PlantPlaces(Section settings, TuftPlan? tufts)
{
    /// <summary>Farther up or down lies a roof or a pit.</summary>
    const float MOST_STEP = 200;

    /// <summary>
    /// Filled and emptied within SizeOf and shared by all instances, so two threads must not
    /// measure at once.
    /// </summary>
    static readonly List<Renderer> renderers = [];

    readonly float density = settings.Number("density", 1, 0, 4), scale = settings.Number("scale", 1, 0.1f, 5);
    readonly float vary = settings.Number("vary", 0.15f, 0, 0.6f), crown = settings.Number("crown", 1.2f, 0, 5);
    readonly float exposure = settings.Number("exposure", 1, 0.2f, 3);
    readonly Dictionary<string, Vector3> sizes = [];

    public void Add(PlacedThing thing, PlantChoice choice, List<Plant> plants)
    {
        var dice = new PlaceDice(thing.Place);
        var size = SizeOf(thing);
        int count = choice.Count?.Least ?? 1;
        // A group rolls between its bounds, and density scales the result: from 2 to 6 with a
        // share of 0.5 and a density of 1.5 gives (4 * 0.5 + 2) * 1.5 = 6. Other things are
        // dropped whole by a density below 1, while one above 1 adds none.
        if (choice is { IsGroup: true, Count: var (least, most) })
            count = (int)MathF.Round(((most - least) * dice.Share(7) + least) * density);
        else if (density < 1 && dice.Share(3) >= density)
            count = 0;
        for (int i = 0; i < count; i++)
            plants.Add(Grow(thing, choice, size, dice, i, isExtra: false));
        if (count > 0 && !choice.IsGroup && dice.Share(29) < choice.Extra && Grow(thing, choice, size, dice, 1, isExtra: true) is var extra && tufts?.GrowsAt(extra.Place) == true)
            plants.Add(extra);
    }

    Plant Grow(PlacedThing thing, PlantChoice choice, Vector3 size, PlaceDice dice, int number, bool isExtra)
    {
        // The offsets from 11 to 23 leave different remainders by 7, so plants with different
        // numbers never share a roll among them.
        int salt = 7 * number;
        var model = dice.Among(choice.Models, salt + 11);
        float itsScale = MathF.Abs(thing.Scale), height = choice.Height ?? size.Z * itsScale;
        // The model must have been built before, or its Height is still 0 here.
        float high = (vary * (2 * dice.Share(salt + 13) - 1) + 1) * choice.Size * (height < 1 ? 50 : height) / model.Height * scale;
        if (isExtra)
            high *= 0.65f + 0.2f * dice.Share(31);

        // A crown may not hide more than that of the old tree.
        float wide = high, room = MathF.Max(size.X, size.Y) * crown * itsScale / 2;
        // Only the width is cut. With a room of 240, a high of 2 and a radius of 150 the crown
        // would reach 300, so wide becomes 1.6. A crown setting of 0 leaves no room and so sets no
        // limit.
        if (!choice.IsGroup && model.IsTree && room > 1 && room < high * model.Radius)
            wide = room / model.Radius;

        var turn = model.IsRock && !choice.IsGroup
            ? thing.Angles.ToEngine()
            : new Angles(0, 0, thing.Angles.Z).ToEngine() * Turn.About(Vector3.UnitY, dice.Share(salt + 17) * 360);

        var place = thing.Place;
        if (choice.IsGroup)
        {
            // The root spreads the plants evenly over the area; without it they would crowd in the
            // middle.
            float away = 0.4f * itsScale * MathF.Sqrt(dice.Share(salt + 23));
            var (sine, cosine) = MathF.SinCos(MathF.Tau * dice.Share(salt + 19));
            place = OnGround(place + Effect.Turned(thing.Angles.Z, (cosine * away * size.X, sine * away * size.Y, 0)));
        }
        else if (isExtra)
        {
            float away = itsScale * MathF.Max(size.X, size.Y) * (0.3f + 0.15f * dice.Share(39));
            var (sine, cosine) = MathF.SinCos(MathF.Tau * dice.Share(37));
            place = OnGround(place + (cosine * away, sine * away, 0), float.MaxValue);
        }
        var at = place.ToEngine();
        return new(model, at, turn, new(wide, high, wide), LightAt(at, choice.Tint * exposure));
    }

    /// <summary>However plants are tinted, they stay solid.</summary>
    public static Color LightAt(Vector3 place, Color tint) => (MapLoader.LightAt(place) * tint).WithAlpha(1);

    static GamePoint OnGround(GamePoint place, float mostStep = MOST_STEP) =>
        MapLoader.TryHeightAt(place.X, place.Y, out float ground) && MathF.Abs(ground - place.Z) < mostStep ? place.WithZ(ground) : place;

    /// <summary>Of the model as it is in its file.</summary>
    Vector3 SizeOf(PlacedThing thing)
    {
        if (sizes.TryGetValue(thing.Model, out var size))
            return size;
        var box = Bounds.Empty;
        thing.Instance!.GetAllBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers)
        {
            if (renderer.Mesh.Alive())
                box = box.Union(Ambiences.Get<CrossedPlanes>().PlainOf(renderer.Mesh).Bounds);
        }
        renderers.Clear();
        return sizes[thing.Model] = box.IsEmpty ? new(100) : box.Size;
    }
}
