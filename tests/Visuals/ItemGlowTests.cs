/*
 * Checks the glow layers and tints that ItemGlow puts on item models. Load writes a small model
 * and its pictures among the assets and reads it back with SmdModelLoader. The tests then apply
 * ItemGlow steps to it and look at the renderers beneath. Layers sets the added renderers apart
 * from the base one, while Colours and Tint read the colour values that renderers carry
 * themselves. The game and the map files must both exist before Load is called.
 */
using System.Numerics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class ItemGlowTests
{
    /// <summary>
    /// Group * 512 + number again: 3091 is group 6, number 19, and 4097 is group 8, number 1. Both
    /// swords are in group 0.
    /// </summary>
    const int SWORD = 19, PULSING_SWORD = 10, SHIELD = 3091, HELM = 3585, ARMOUR = 4097;
    /// <summary>
    /// These two also stand in the list of levels below, where they are passed on as levels 1 and
    /// 2; they must differ from the real levels there.
    /// </summary>
    const int EXCELLENT = 1, ANCIENT = 2;

    [Fact]
    public void A_shield_of_a_high_level_shines_in_part()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        var shield = Load(game, files, SHIELD, "a.jpg", "b.jpg");

        // Level 6 is still too low to give this shield a layer.
        ItemGlow.ApplyLevel(shield, SHIELD, 6);
        Assert.Empty(Layers(shield));
        ItemGlow.ApplyLevel(shield, SHIELD, 13);
        ItemGlow.ApplyLevel(shield, SHIELD, 7);

        // The order counts as well as the names, and Glow_0 is expected twice after the two calls.
        Assert.Equal(["Glow_3", "Glow_1", "Glow_0", "Glow_0"], Layers(shield).Select(layer => layer.Name));
        // The model has two materials, but a layer fills just the first slot. The empty second
        // slot is what leaves part of the shield without shine.
        Assert.All(Layers(shield), layer => Assert.Equal((true, false), (layer.GetMaterial(0) is not null, layer.GetMaterial(1) is not null)));
    }

    [Fact]
    public void Every_step_of_an_item_looks_different_and_none_is_dark()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        var seen = new HashSet<string>();
        foreach (int level in (int[])[0, 3, 5, 7, 9, 11, 13, 15, EXCELLENT, ANCIENT])
        {
            // A new model for each step, so that layers of the step before cannot enter the
            // comparison.
            var armour = Load(game, files, ARMOUR, "a.jpg");
            ItemGlow.ApplyLevel(armour, ARMOUR, level);
            ItemGlow.ApplyTint(armour, ARMOUR, level);
            if (level == EXCELLENT)
                ItemGlow.ApplyExcellent(armour, ARMOUR, null);
            if (level == ANCIENT)
                ItemGlow.ApplyAncient(armour, ARMOUR);

            // A renderer without values of its own is drawn untinted, which counts as white here.
            var own = armour.GetBelow<SkinnedRenderer>()!.OwnValues?.GetVector(Material.COLOR) ?? Vector4.One;
            // White adds up to 3, and a grey of 0.6 to 1.8, which fails. Bodies with layers are
            // let off, since the layers bring light of their own.
            if (Layers(armour) is [])
                Assert.True(own.X + own.Y + own.Z > 2, $"+{level} is dark without any light on it: {own}");
            // Add returns false for a text already in the set. The text joins the body's tint with
            // the name and colours of its layers, so two steps may share a tint if their layers
            // differ.
            Assert.True(seen.Add($"{own} {string.Join(", ", Layers(armour).Select(layer => $"{layer.Name} {layer.Material!.Color} {layer.OwnValues?.GetVector(Material.COLOR)}"))}"), $"+{level} looks like another one");
        }
    }

    [Fact]
    public void A_face_does_not_shine_and_does_not_lie_on_the_ground()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        // Three material slots: skin, metal and a hollow. The picture names matter, because the
        // checks below expect the first and third slots to be empty in the layers.
        var helm = Load(game, files, HELM, "skin_a.jpg", "b.jpg", "hollow.jpg");

        ItemGlow.ApplyLevel(helm, HELM, 15);
        ItemGlow.ApplyExcellent(helm, HELM, null);
        ItemGlow.ApplyAncient(helm, HELM);
        Assert.Equal(5, Layers(helm).Count);
        Assert.All(Layers(helm), layer => Assert.Equal([true, false, true], layer.Materials.Select(material => material is null)));

        var colours = Colours(helm);
        // Ground light may change the body but must leave the layers' colours as they were.
        RynLighting.Apply(helm, new(0.5f, 0.5f, 0.5f), 1);
        Assert.Equal(colours, Colours(helm));

        // Hiding the skin empties the first slot of the base renderer, while the hollow, left out
        // of the layers, stays visible here.
        ItemGlow.HideSkin(helm);
        Assert.Equal([true, false, false], helm.GetBelow<SkinnedRenderer>()!.Materials.Select(material => material is null));
    }

    [Fact]
    public void A_weapon_is_drawn_again_in_other_ways_unless_the_operator_forbids_it()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        var sword = Load(game, files, SWORD, "a.jpg");

        UiConfig.ApplyText("""{ "gfx": { "weaponFx": { "dk": false } } }""", "prueba");
        ItemGlow.ApplyWeaponPasses(sword, SWORD);
        Assert.Empty(Layers(sword));

        // Only a real false has switched the passes off; the text "no" is of the wrong type and
        // leaves them on.
        UiConfig.ApplyText("""{ "gfx": { "weaponFx": { "dk": "no" } } }""", "prueba");
        ItemGlow.ApplyWeaponPasses(sword, SWORD);
        Assert.Equal(["Glow_W4_0", "Glow_W2_0", "Glow_W5_0"], Layers(sword).Select(layer => layer.Name));
        // With the passes on, the base renderer's own material is exchanged as well, so code that
        // reads it afterwards finds this one.
        Assert.Equal("p3_oculta", sword.GetBelow<SkinnedRenderer>()!.Material!.Name);
        Assert.Equal(2, ItemGlow.WeaponPassRenderers);

        sword.Destroy();
        game.Frames(2);
        // The count is brought up to date by Tick, after the destroyed sword has had two frames to
        // go.
        ItemGlow.Tick();
        Assert.Equal(0, ItemGlow.WeaponPassRenderers);
    }

    [Fact]
    public void Ground_light_joins_the_colour_of_an_item_and_spares_its_layers()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        var sword = Load(game, files, PULSING_SWORD, "a.jpg");
        var renderer = sword.GetBelow<SkinnedRenderer>()!;

        // 0.6 * 2 is 1.2, yet the tint stays at white, so the product is capped at 1.
        RynLighting.Apply(sword, new(0.6f, 0.6f, 0.6f), 2);
        Assert.Equal(Vector4.One, Tint(renderer));
        // Level 2 must not enter the sword among the items whose tint is kept changing.
        ItemGlow.ApplyTint(sword, 0, 2);
        Assert.Equal(0, ItemGlow.DynCount);

        ItemGlow.ApplyTint(sword, 0, 9);
        ItemGlow.ApplyLevel(sword, PULSING_SWORD, 9);
        var colours = Colours(sword);
        RynLighting.Apply(sword, new(0.5f, 0.5f, 0.5f), 1);
        // The light gives 0.5 * 1 and the item's own tint 0.9, and the two are multiplied: 0.45,
        // compared to three decimals.
        Assert.Equal(0.45f, Tint(renderer).X, 3);
        Assert.Equal(colours, Colours(sword));

        ItemGlow.SetDarkBody(renderer, 0.99f);
        // Black with full alpha: the body goes dark without becoming transparent.
        Assert.Equal(Vector4.UnitW, Tint(renderer));
    }

    static SceneObject Load(RunningGame game, SmallMap files, int item, params string[] textures)
    {
        game.Expect("[TexFalta]");
        var entry = ItemModelTable.Items[item];
        string path = files.Add(Path.GetRelativePath(ClientConfig.AssetsRoot, entry.Path), textures);
        // The effect pictures must be on disk before any glow is applied, or the layers would have
        // nothing to draw with.
        foreach (string picture in (string[])["Chrome01.jpg", "Chrome02.jpg", "Shiny01.jpg"])
            files.Write("Effect/" + picture, Picture.Paint(4, 4, (u, v) => new(u, v, 1, 1)).Jpeg());
        return SmdModelLoader.Load(path, ClientConfig.AssetsRoot)!;
    }

    static List<SkinnedRenderer> Layers(SceneObject model)
    {
        var renderers = new List<SkinnedRenderer>();
        model.GetAllBelow(renderers);
        // Keeps the order in which GetAllBelow finds the renderers, on which the comparisons of
        // names rely.
        return renderers.FindAll(renderer => !ItemGlow.IsBase(renderer));
    }

    static List<Vector4?> Colours(SceneObject model) => Layers(model).ConvertAll(layer => layer.OwnValues?.GetVector(Material.COLOR));
    /// <summary>
    /// Needs a renderer that has already been lit or tinted; before that OwnValues may be null.
    /// Colours gives null in that case instead.
    /// </summary>
    static Vector4 Tint(Renderer renderer) => renderer.OwnValues!.GetVector(Material.COLOR);
}
