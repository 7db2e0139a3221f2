/*
 * Turns one wanted icon into a picture. The artist calls Build, which loads the model, gives it
 * its looks and its pose, and then Photograph, which renders it on the shared stage and destroys
 * it. A null from either stays in the cache, where Find reports it as missing. The stage and the
 * list of renderers are shared by all icons, so one must be finished before the next begins.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class ItemIcons
{
    /// <summary>A model of size 1 has so many pixels a unit, in a bag with cells of 32.</summary>
    const float PIXELS_A_UNIT = 0.28f, CELL = 32;
    const float MARGIN = 1.08f;
    const int SAMPLES = 4, GLOVES = 10;
    /// <summary>
    /// The space left between the two gloves, in units of the model; each keeps half of it from the
    /// middle.
    /// </summary>
    const float GLOVE_GAP = 6;

    static readonly List<Renderer> renderers = [];
    static readonly PictureStage stage = new("[ItemIconCam]");

    // From 8338 on; a few have none.
    static readonly string?[] eventModels =
    [
        "Event02", "Event03", null, null, "MagicBox02", "MagicBox03", "MagicBox05", "Beer02", "MagicBox06", "MagicBox07", "MagicBox08", "EventBloodCastle03",
        "QuestItem3rd00", "QuestItem3rd01", "RingOfLordEvent00", "MagicRing00", "DarkLordSleeve", null, "LifestoneItem",
    ];

    /// <summary>The model, turned as it is shown, below an object of its own.</summary>
    static SceneObject? Build(in Icon icon)
    {
        // PathOf goes by the model that stands for the item, while the test for gloves and the
        // looks go by the item's own code.
        if (PathOf(icon.Model, icon.Level) is not { } path || SmdModelLoader.Load(path, CharacterModelFactory.ConvertedAssetsRoot) is not { } model)
            return null;
        ItemGlow.HideSkin(model);
        AddLooks(model, icon);
        if (icon.Item / ItemCode.GROUP_SIZE == GLOVES)
            BringTogether(model);
        var pose = PoseOf(icon.Model, icon.Level);
        model.LocalRotation = SmdModelLoader.RynRotation(pose.X * Maths.DegreesToRadians, pose.Y * Maths.DegreesToRadians, pose.Z * Maths.DegreesToRadians);
        // Models are made with z towards the one who looks.
        var stand = new SceneObject("[ItemIcon]") { LocalScale = new(1, 1, -1) };
        model.SetParent(stand);
        return stand;
    }

    /// <summary>Gloves are modelled where the hands of a body are, which leaves most of the picture empty.</summary>
    static void BringTogether(SceneObject model)
    {
        var (left, right) = (model.FindBelow("Bip01 L Clavicle"), model.FindBelow("Bip01 R Clavicle"));
        if (left is null || right is null || model.GetBelow<SkinnedRenderer>()?.Mesh is not { } mesh)
            return;
        // The smallest distance of any vertex from the plane between the hands is half the gap
        // between the gloves.
        float inner = float.MaxValue;
        foreach (var vertex in mesh.Vertices)
            inner = MathF.Min(inner, MathF.Abs(vertex.X));
        // With an inner distance of 20 each glove moves 17 and stops 3 from the middle. Gloves
        // that are closer than that already stay where they are.
        float way = MathF.Max(0, inner - GLOVE_GAP / 2);
        left.Position += new Vector3(left.Position.X > 0 ? -way : way, 0, 0);
        right.Position += new Vector3(right.Position.X > 0 ? -way : way, 0, 0);
    }

    /// <summary>The model goes afterwards.</summary>
    static RenderTexture? Photograph(SceneObject model, in Icon icon)
    {
        var (width, height) = RynGameData.ItemSize(icon.Item / 512, icon.Item % 512);
        var bounds = PictureStage.BoundsOf(model);
        if (bounds.IsEmpty)
        {
            // Nobody else holds the model, so it has to go on this way out too.
            model.DestroyNow();
            return null;
        }
        var (centre, half) = (bounds.Centre, bounds.HalfSize);
        // The longest side of the model. The camera stands three of these before its centre and
        // sees six far, so the model lies between 2.5 and 3.5 of them, whichever way it is turned.
        float depth = MathF.Max(0.001f, 2 * MathF.Max(half.X, MathF.Max(half.Y, half.Z)));
        // Both are half the height the camera sees. The picture is width to height cells, so a
        // half breadth of 40 in a picture of 2 by 1 needs a half height of 20. The usual one
        // follows from the pose: two cells high at size 1 gives 32 / 0.28, about 114 units.
        float fitting = MathF.Max(half.Y, half.X * height / width) * MARGIN, usual = height * CELL / 2 / (PoseOf(icon.Model, icon.Level).Size * PIXELS_A_UNIT);

        var camera = stage.Camera;
        camera.IsOrthographic = camera.UsesNeutralLight = true;
        (camera.Samples, camera.Near, camera.Far) = (SAMPLES, 0.1f, 6 * depth);
        // A big icon fills its frame. In a bag the usual scale holds, so that items keep their
        // proportions, unless the model would be cut off by it.
        camera.HalfHeight = icon.IsBig ? fitting : MathF.Max(fitting, usual);
        camera.Owner.Position = centre with { Z = centre.Z - 3 * depth };

        // An item of 2 by 3 cells at 64 pixels a cell becomes a picture of 128 by 192.
        int cell = cellSizes[icon.Size];
        var picture = new RenderTexture(width * cell, height * cell) { Name = $"icon {icon.Item}", Wrap = TextureWrap.Clamp };
        stage.Draw(model, picture);
        picture.Seal();
        // Not before the stage has drawn it. The picture lives on in the cache until Reset
        // destroys it.
        model.DestroyNow();
        return picture;
    }

    static void AddLooks(SceneObject model, in Icon icon)
    {
        // Glow is 0 or 7 to 15, so an item that glows less gets no level effect at all.
        if (icon.Glow > 0)
            ItemGlow.ApplyLevel(model, icon.Item, icon.Glow);
        if (icon.Look == Look.Ancient)
            ItemGlow.ApplyAncient(model, icon.Item);
        else if (icon.Look == Look.Excellent)
            ItemGlow.ApplyExcellent(model, icon.Item, null);
        if (icon.Item == ItemGlow.JewelOfLuckModel)
            ItemGlow.ApplyJewelOfLuck(model, icon: true);
        else if (icon.Item is 7369 or 7370)
            ItemGlow.ApplyCofre(model, esmeralda: icon.Item == 7369, icon: true);
        ItemGlow.ApplyChaosCard(model, icon.Item, icon: true);
        // Comes last, because it goes through the layers that the calls above have left on the
        // model.
        FinishLayers(model, icon.Look == Look.Excellent ? 1 : 0.9f);
    }

    /// <summary>Layers that come and go in the world stand still at their brightest, and none shines in the holes of what it covers.</summary>
    static void FinishLayers(SceneObject model, float strength)
    {
        model.GetAllBelow(renderers);
        foreach (var layer in renderers)
        {
            if (ItemGlow.IsBase(layer) || !RynLighting.IsGlow(layer))
                continue;
            // A layer and what it covers share one mesh; that is how they are matched, and their
            // parts have the same numbers.
            var below = renderers.Find(renderer => renderer.Mesh == layer.Mesh && ItemGlow.IsBase(renderer));
            for (int part = 0; part < layer.MaterialCount; part++)
            {
                var values = new ShaderValues();
                values.Set("_RynExcFixed", 1);
                values.Set("_RynExcL", strength);
                if (below?.GetMaterial(part) is { } material && ItemGlow.IsCutout(material))
                {
                    // Feathers are seen from both sides.
                    values.Set("_HolesTex", material.MainTexture);
                    values.Set(Material.CULL, 0);
                }
                layer.SetOwnValues(part, values);
            }
        }
        // Otherwise the shared list would hold on to the renderers of a model that is about to be
        // destroyed.
        renderers.Clear();
    }

    static string? PathOf(int model, int level)
    {
        // At level 0 the orb borrows the first event model and at level 2 the second; other levels
        // use the one listed under its own code.
        if (model == ORB && level is 0 or 2)
            model = level == 0 ? FIRST_EVENT : FIRST_EVENT + 1;
        // Code 8342 is number 4, "MagicBox02". Codes below 8338 give a negative number, and 8340
        // finds null; both go on to the table of items.
        int number = model - FIRST_EVENT;
        if (number >= 0 && number < eventModels.Length && eventModels[number] is { } file)
            return CharacterModelFactory.ModelPath("Data/Item/", file);
        return ItemModelTable.Items.TryGetValue(model, out var entry) ? entry.Path : null;
    }
}
