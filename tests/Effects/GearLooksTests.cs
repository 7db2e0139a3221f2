/*
 * Tests what players show of their gear and of their master resets. The first test builds an
 * appearance by hand and needs no running game. The others start one with assets and give it time
 * between an order and the look at the effects it brought. Surrounded gathers the names under the
 * auras for the test of the resets.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class GearLooksTests
{
    [Theory]
    // class, the sets and the levels of helm, armour, pants, gloves and boots; -1 is nothing
    [InlineData(4, new[] { 1, 1, 1, 1, 1 }, new[] { 15, 11, 13, 9, 15 }, 9)]
    [InlineData(4, new[] { 1, 1, 1, 1, 1 }, new[] { 15, 8, 13, 9, 15 }, -1)] // a dull piece
    [InlineData(4, new[] { 1, 1, 2, 1, 1 }, new[] { 15, 15, 15, 15, 15 }, -1)] // of another set
    [InlineData(4, new[] { -1, 1, 1, 1, 1 }, new[] { 0, 15, 15, 15, 15 }, -1)]
    [InlineData(12, new[] { -1, 1, 1, 1, 1 }, new[] { 0, 15, 12, 15, 15 }, 12)] // gladiators have no helm,
    [InlineData(24, new[] { 1, 1, 1, -1, 1 }, new[] { 13, 15, 15, 0, 15 }, 13)] // fighters no gloves
    public void A_whole_set_shines_as_its_lowest_piece(int serverClass, int[] sets, int[] levels, int shines)
    {
        // Groups go from 7 for the helm to 11 for the boots, with 512 numbers each: armour of set
        // 1 is 8 * 512 + 1 = 4097. A negative set gives -1, a bare place.
        int Piece(int i) => sets[i] < 0 ? -1 : (7 + i) * 512 + sets[i];
        // Two zeros come before the levels, so that of the helm stands at index 2 and that of the
        // boots at 6.
        var look = RynAppearance.Empty(serverClass) with
        {
            Helm = Piece(0), Armor = Piece(1), Pants = Piece(2), Gloves = Piece(3), Boots = Piece(4), RealLevels = [0, 0, .. levels],
        };
        Assert.Equal(shines, FullSetAura.LevelOf(look));
    }

    [Fact]
    public void A_light_whose_bone_is_missing_sits_where_the_weapon_is_held()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        var axe = EffectModels.Load("Item/Axe01")!;
        axe.Position = new(100, 20, 300);
        var bones = new ModelBones(axe, Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Item/Axe01.smd"));
        Assert.False(bones.Has(9));
        // Without the bone the offset 0, -80, 5 counts for nothing. The axe's own place comes back
        // with the height last, so 100, 20, 300 turns into 100, 300, 20.
        Assert.Equal(new GamePoint(100, 300, 20), bones.At(9, 0, -80, 5));
    }

    [Fact]
    public void Whoever_has_begun_anew_is_surrounded_once_until_the_count_is_taken_back()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        game.Do("server \"rebirth 3\"");
        game.Seconds(1);
        Assert.Equal(["Iria"], Surrounded());
        game.Do("server \"rebirth 20\"");
        game.Seconds(1);
        Assert.Equal(["Iria"], Surrounded());

        // The server may tell it only once: who goes keeps the count.
        game.Do("server \"leave\"");
        game.Seconds(1);
        Assert.Empty(Surrounded());
        Assert.Equal(20, MasterResets.Known["Iria"]);
        game.Do("server \"come\"");
        game.Seconds(1);
        Assert.Equal(["Iria"], Surrounded());

        MasterResets.Know("Iria", 0);
        game.Seconds(1);
        Assert.Empty(Surrounded());
    }

    [Fact]
    public void Whoever_celebrates_does_so_on_the_next_map_too()
    {
        using var game = RunningGame.InWorld("Bruno", withAssets: true);
        MasterResets.Celebrate("Bruno", 1);
        game.Do("server \"map 1 126 50\"");
        game.Until(() => MapLoader.LoadedMap == 1);
        int celebrations = 0;
        Effect.Each<MasterCelebration>(_ => celebrations++);
        // It began before the change of map, and must be neither lost nor doubled by it.
        Assert.Equal(1, celebrations);
    }

    /// <summary>
    /// A list and not a set, so that an aura made twice names its owner twice and fails the
    /// comparison.
    /// </summary>
    static List<string> Surrounded()
    {
        var names = new List<string>();
        Effect.Each<MasterAura>(aura => names.Add(aura.Thing.Get<GameEntity>()?.DisplayName ?? "?"));
        return names;
    }
}
