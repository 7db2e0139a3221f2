/*
 * Checks which model file an item resolves to, for any class and for classes with variants.
 * CharacterModelFactory.ResolveArmorPiecePath turns group, number and server class into a full
 * path, and ItemModelTable supplies the entries, including variants keyed by set and place.
 */
namespace Orvane.Tests;

public class ItemModelTests
{
    const int DARK_LORD = 16, SUMMONER = 20, RAGE_FIGHTER = 24;

    [Fact]
    public void Every_item_has_its_model_and_some_classes_their_own()
    {
        Stores.Reset();
        // Exact sizes, so adding or losing an entry in either table must be matched here.
        Assert.Equal((887, 147), (ItemModelTable.Items.Count, ItemModelTable.ClassVariants.Count));

        (int Group, int Number, int ServerClass, string? File)[] cases =
        [
            (0, 0, 0, "Item/Sword01"), (7, 62, 0, "Player/LuckyItem/62/new_Helm01"), (14, 203, 0, "Item/partCharge4/strengamulet"), (14, 199, 0, null),
            (13, 42, 0, "Item/Ring01"), (12, 47, 0, "Item/Gem06"), (4, 19, 0, "Item/CrossBow20"), (4, 15, 0, "Item/Arrows02"),
            (7, 15, 0, null), (8, 15, 0, "Player/ArmorMale16"), (10, 60, 0, null), (7, 60, 0, "Player/HelmMale61"), (9, 18, 0, "Player/t_PantMale19"),
            (8, 10, SUMMONER, "Player/ArmorElfC01"), (8, 11, SUMMONER, "Player/ArmorElfC02"), (8, 12, SUMMONER, "Player/ArmorElf03"), (8, 10, 4, "Player/ArmorElf01"),
            (7, 1, DARK_LORD, "Player/HelmMale02"), (7, 9, DARK_LORD, "Player/MaskHelmMale10"),
            (9, 7, RAGE_FIGHTER, "Player/PantMale08"), (9, 9, RAGE_FIGHTER, "Player/PantMonk04"), (11, 5, RAGE_FIGHTER, "Player/BootMonk01"), (10, 5, RAGE_FIGHTER, "Player/GloveMale06"),
        ];
        foreach (var (group, number, serverClass, file) in cases)
        {
            // Some rows differ only by class: 8/10 is ArmorElf01 for class 4 but ArmorElfC01 for
            // SUMMONER. Having variants does not cover every number: 8/12 still gives SUMMONER the
            // plain ArmorElf03, and 7/1 gives DARK_LORD HelmMale02.
            string? path = CharacterModelFactory.ResolveArmorPiecePath(new ItemCode(group, number), serverClass);
            // A null file means that no path may come back at all, as for 7/15, rather than a path
            // to a file that is absent.
            Assert.Equal(file is null ? null : Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, file + ".smd"), path);
        }
    }

    [Theory]
    [InlineData("MODEL_ARMOR2", 15, "ArmorMonk04")]
    [InlineData("MODEL_BOOTS_MONK", 13, "HelmClass203")]
    [InlineData("MODEL_BOOTS_MONK", 14, null)]
    [InlineData("model_armor2", 0, null)]
    public void Sets_of_a_class_have_places(string set, int place, string? file) =>
        Assert.Equal(file, ItemModelTable.ClassVariants.TryGetValue((set, place), out var entry) ? entry.File : null);
}
