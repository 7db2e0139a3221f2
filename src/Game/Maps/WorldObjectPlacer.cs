/*
 * Fills a map with its objects from a binary list of fixed-size records. PlaceAll drives the work:
 * Read decodes a record, NameOf picks the model, LoadTemplate prepares it, Place clones it into
 * the scene and Announce tells the effects about it. Templates are shared by name, stay inactive
 * and live only until PlaceAll ends. ForgetCastles comes before the first record, and RepeatMatch
 * and the duel ring after the last one.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Puts the houses, trees, walls and other objects of a map in their places.</summary>
static partial class WorldObjectPlacer
{
    /// <summary>
    /// A record is a 2-byte type and seven 4-byte floats: 2 + 7 * 4 = 30. The count stands at byte
    /// 2 of the head.
    /// </summary>
    const int RECORD = 30, HEAD = 4;

    /// <summary>A record of the objects file: world units, and angles in degrees.</summary>
    readonly record struct Placed(int Type, float X, float Y, float Height, Vector3 Angles, float Scale);

    /// <summary>The root of all placed objects, or null without a usable file.</summary>
    public static SceneObject? PlaceAll(string jboPath, string objectsFolder, string textureSearchRoot, SceneObject parent, int map)
    {
        if (AssetPaths.Find(jboPath) is not { } path)
        {
            Log.Warning("[WorldObjectPlacer] No existe: " + jboPath);
            return null;
        }
        ReadOnlySpan<byte> data = File.ReadAllBytes(path);
        if (data.Length < HEAD)
        {
            Log.Warning("[WorldObjectPlacer] " + jboPath + " demasiado chico.");
            return null;
        }

        ForgetCastles(map);
        var root = new SceneObject("WorldObjects", parent);
        var templates = new Dictionary<string, SceneObject?>();
        // The count is signed, so a negative one places nothing. Only complete records are taken:
        // 100 bytes hold (100 - 4) / 30 = 3, and the last 6 bytes are ignored.
        int count = (short)data.U16LE(2), whole = (data.Length - HEAD) / RECORD, placed = 0, hidden = 0, unknown = 0, missing = 0;
        if (whole < count)
            Log.Warning($"[WorldObjectPlacer] {jboPath} está cortado: {whole} de {count} objetos.");
        // The smaller number keeps Read inside the data when the file is cut short.
        for (int i = 0; i < Math.Min(count, whole); i++)
        {
            var record = Read(data, HEAD + RECORD * i);
            if (NameOf(map, record.Type) is not { } name)
            {
                unknown++;
                continue;
            }
            string model = Path.Combine(objectsFolder, name + ".smd");
            // These are not announced either, so they get no effects, unlike the hidden ones
            // below.
            if (DuelRing.Hides(record.X, record.Y))
            {
                hidden++;
                continue;
            }
            if (IsHidden(map, record.Type, name))
            {
                // Only its fire, light or smoke is seen.
                Announce(map, name, record, null, model);
                hidden++;
                continue;
            }
            // A failed load is kept as null, so a missing model is tried once and not for each
            // record. Town types 0 and 13 are both Tree01 and share the template, set up with the
            // type that comes first.
            if (!templates.TryGetValue(name, out var template))
                templates.Add(name, template = LoadTemplate(model, textureSearchRoot, map, record.Type, name));
            if (template is null)
            {
                missing++;
                continue;
            }
            var instance = Place(template, root, record, map);
            instance.Name = $"{name}_{i}";
            // Such an object counts as hidden and as placed, so the numbers in the log can add up
            // to more than the records.
            if (SortForCastle(instance, map, record.Type))
                hidden++;
            Announce(map, name, record, instance, model);
            placed++;
        }
        RepeatMatch();
        if (map == MapNumbers.TOWN)
            DuelRing.Build(root);

        // The clones stand on their own by now; the templates were only there to be copied.
        foreach (var template in templates.Values)
            template?.DestroyNow();
        Log.Info($"[WorldObjectPlacer] {jboPath}: {placed} objetos puestos, {hidden} ocultos (HiddenMesh -2), {unknown} sin modelo conocido (huecos del enum), {missing} con modelo conocido pero sin archivo convertido.");
        return root;
    }

    static Placed Read(ReadOnlySpan<byte> data, int at)
    {
        // The last float starts at 26 and ends with the record at 30.
        return new((short)data.U16LE(at), Float(data, at + 2), Float(data, at + 6), Float(data, at + 10),
            new(Float(data, at + 14), Float(data, at + 18), Float(data, at + 22)), Float(data, at + 26));

        static float Float(ReadOnlySpan<byte> data, int at) => BitConverter.Int32BitsToSingle(data.I32LE(at));
    }

    /// <summary>
    /// Outside the town the model's number is the type plus one: type 0 is Object01, type 99 is
    /// Object100.
    /// </summary>
    static string? NameOf(int map, int type) => map == MapNumbers.TOWN ? WorldObjectTable.GetModelName(type) : $"Object{type + 1:00}";

    static SceneObject? LoadTemplate(string model, string textureSearchRoot, int map, int type, string name)
    {
        if (AssetPaths.Find(model) is null || SmdModelLoader.Load(model, textureSearchRoot, BlendMeshOf(map, type, name)) is not { } template)
            return null;
        ConfigureBlendFx(template, map, type);
        if (IsTwoSidedMap(map))
            TwoSidedTemplate(template);
        if (IsUnseen(map, type))
            RenderersOf(template).ForEach(static renderer => renderer.Enabled = false);
        // Keeps the template itself out of sight. Place wakes each clone, but leaves renderers
        // that were switched off as they are.
        template.Active = false;
        return template;
    }

    static SceneObject Place(SceneObject template, SceneObject root, in Placed record, int map)
    {
        var instance = template.Clone(root);
        // The file gives the height last, the engine has it in Y, so the two change places.
        instance.LocalPosition = new(record.X, record.Height, record.Y);
        instance.LocalRotation = RynSpace.ToEngine(record.Angles) * Turn.About(Vector3.UnitX, -90);
        // The one negative factor mirrors the model. Dropping it would change the handedness that
        // the rotation above goes with.
        instance.LocalScale = new(record.Scale, -record.Scale, record.Scale);
        instance.Active = true;
        // Light is looked up on the ground, at height 0, whatever the object's own height.
        RynLighting.Apply(instance, MapLoader.LightAt(new(record.X, 0, record.Y)), 1);
        // Here the third angle also sets the blend phase: 0.5 degrees gives 50.
        if (map == MapNumbers.DESERT && record.Type == 7)
            SetBlendPhase(instance, record.Angles.Z * 100);
        return instance;
    }

    /// <summary>Effects want to know of each object, also of those without a model.</summary>
    static void Announce(int map, string name, in Placed record, SceneObject? instance, string model)
    {
        var angles = record.Angles;
        // The position keeps the file's order, height last, unlike LocalPosition in Place.
        var thing = new PlacedThing(map, name, record.Type, new(record.X, record.Y, record.Height), new(angles.X, angles.Y, angles.Z), record.Scale, instance, model);
        PlacedThing.All.Add(thing);
        ObjectLooks.Dress(thing);
    }
}
