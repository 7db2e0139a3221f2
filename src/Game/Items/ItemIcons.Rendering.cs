using Orvane.Engine;

namespace Orvane;

partial class ItemIcons
{
    /// <summary>A model of size 1 has so many pixels a unit, in a bag with cells of 32.</summary>
    const float PIXELS_A_UNIT = 0.28f, CELL = 32;
    const float MARGIN = 1.08f;
    const int SAMPLES = 4;

    static readonly List<Renderer> layers = [];
    static readonly PictureStage stage = new("[ItemIconCam]");

    // From 8338 on; a few have none.
    static readonly string?[] eventModels =
    [
        "Event02", "Event03", null, null, "MagicBox02", "MagicBox03", "MagicBox05", "Beer02", "MagicBox06", "MagicBox07", "MagicBox08", "EventBloodCastle03",
        "QuestItem3rd00", "QuestItem3rd01", "RingOfLordEvent00", "MagicRing00", "DarkLordSleeve", null, "LifestoneItem",
    ];

    static Texture? Render(in Icon icon)
    {
        if (PathOf(icon.Model, icon.Level) is not { } path || SmdModelLoader.Load(path, CharacterModelFactory.ConvertedAssetsRoot) is not { } model)
            return null;
        var pose = PoseOf(icon.Model, icon.Level);
        // Models are made with z towards the one who looks.
        var root = new SceneObject("[ItemIcon]") { LocalScale = new(1, 1, -1) };
        try
        {
            ItemGlow.HideSkin(model);
            model.SetParent(root);
            model.LocalRotation = SmdModelLoader.RynRotation(pose.X * Maths.DegreesToRadians, pose.Y * Maths.DegreesToRadians, pose.Z * Maths.DegreesToRadians);
            AddLooks(model, icon);
            return Photograph(model, pose, icon);
        }
        finally
        {
            root.DestroyNow();
        }
    }

    static RenderTexture Photograph(SceneObject model, in Pose pose, in Icon icon)
    {
        var (width, height) = RynGameData.ItemSize(icon.Item / 512, icon.Item % 512);
        var bounds = PictureStage.BoundsOf(model);
        var (centre, half) = (bounds.Centre, bounds.HalfSize);
        float depth = MathF.Max(0.001f, 2 * MathF.Max(half.X, MathF.Max(half.Y, half.Z)));
        float fitting = MathF.Max(half.Y, half.X * height / width) * MARGIN, usual = height * CELL / 2 / (pose.Size * PIXELS_A_UNIT);

        var camera = stage.Camera;
        camera.IsOrthographic = camera.UsesNeutralLight = true;
        (camera.Samples, camera.Near, camera.Far) = (SAMPLES, 0.1f, 6 * depth);
        camera.HalfHeight = icon.IsBig ? fitting : MathF.Max(fitting, usual);
        camera.Owner.Position = centre with { Z = centre.Z - 3 * depth };

        int cell = cellSizes[icon.Size];
        var picture = new RenderTexture(width * cell, height * cell) { Name = "icon " + model.Name, Wrap = TextureWrap.Clamp };
        stage.Draw(model, picture);
        picture.Seal();
        return picture;
    }

    static void AddLooks(SceneObject model, in Icon icon)
    {
        if (icon.Glow > 0)
            ItemGlow.ApplyLevel(model, icon.Item, icon.Glow);
        if (icon.Look == Look.Ancient)
            ItemGlow.ApplyAncient(model, icon.Item);
        else if (icon.Look == Look.Excellent)
            ItemGlow.ApplyExcellent(model, icon.Item, null);
        if (icon.Look != Look.Plain)
            HoldShine(model, icon.Look == Look.Excellent ? 1 : 0.9f);

        if (icon.Item == ItemGlow.JewelOfLuckModel)
            ItemGlow.ApplyJewelOfLuck(model, icon: true);
        else if (icon.Item is 7369 or 7370)
            ItemGlow.ApplyCofre(model, esmeralda: icon.Item == 7369, icon: true);
        ItemGlow.ApplyChaosCard(model, icon.Item, icon: true);
    }

    /// <summary>Layers that come and go in the world are drawn at their brightest.</summary>
    static void HoldShine(SceneObject model, float strength)
    {
        model.GetAllBelow(layers);
        foreach (var layer in layers)
        {
            if (ItemGlow.IsBase(layer) || layer.Material?.Values.GetFloat(ItemGlow.MODE) is not >= 4)
                continue;
            var values = layer.OwnValues ??= new();
            values.Set("_RynExcFixed", 1);
            values.Set("_RynExcL", strength);
        }
        layers.Clear();
    }

    static string? PathOf(int model, int level)
    {
        if (model == ORB && level is 0 or 2)
            model = level == 0 ? FIRST_EVENT : FIRST_EVENT + 1;
        int number = model - FIRST_EVENT;
        if (number >= 0 && number < eventModels.Length && eventModels[number] is { } file)
            return CharacterModelFactory.ModelPath("Data/Item/", file);
        return ItemModelTable.Items.TryGetValue(model, out var entry) ? entry.Path : null;
    }
}
