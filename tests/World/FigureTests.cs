/*
 * Follows figures made by the entity manager or by hand through changes of state: new armour on a
 * lit character, and a statue dying over a tile without ground. The first test compares the tint
 * just before and just after the change, and the second moves time in steps of 0.3 and looks at
 * position and lean.
 */
using System.Numerics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class FigureTests
{
    [Fact]
    public void New_clothes_are_lit_from_the_first_moment()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        game.Expect("[Tex", "[Anim]");
        map.Add("Player/ArmorClass02.smd");
        // A grey light, so that a lit figure can be told from an unlit one, which Tint reports as
        // white.
        map.Write("World1/TerrainLight.jpg", Picture.Paint(4, 4, (_, _) => new(0.4f, 0.4f, 0.4f, 1)).Jpeg());
        MapLoader.Load(0);
        var people = WorldEntityManager.GetOrCreate();
        people.SpawnOrUpdateCharacter(5, 10, 10, 10, 10, 1, "Ada", RynAppearance.Empty(4));

        var ada = people.Get(5)!;
        Vector4 before = Tint(ada);
        // No frame passes between this and the last check, so the new armour must be lit within
        // the call itself.
        ada.SetAppearance(RynAppearance.Empty(4) with { Armor = 4097 });

        Assert.InRange(before.X, 0.3f, 0.7f);
        Assert.Equal(before, Tint(ada));
    }

    [Fact]
    public void Statues_that_break_over_the_abyss_tip_while_they_fall()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        game.Expect("[Tex", "[Anim]");
        MapLoader.Load(0);
        MapAttributes.Enter(18);
        // Four bytes of header, then 256 * 256 = 65536 tiles, none with ground. The folder is
        // numbered one above the map.
        map.Write("World19/EncTerrain19.tta", [.. new byte[4], .. Enumerable.Repeat((byte)MapAttributes.TW_NOGROUND, 65536)]);
        var statue = new SceneObject("Statue") { Position = new(1050, 15, 1050) }.Add<NetEntity>();
        statue.TypeNumber = 131;

        statue.Die();
        game.Frame(0.3);
        game.Frame(0.3);
        game.Frame(0.3);
        Assert.True(statue.Owner.Position.Y < 15 - 140, "it falls farther than it sinks");
        // Below 0.8 means a lean of more than about 37 degrees.
        Assert.True(statue.Owner.Up.Y < 0.8f, "it leans");
        // Three more steps make 1.8 in all, by which time the statue must be gone.
        for (int i = 0; i < 3; i++)
            game.Frame(0.3);
        Assert.False(statue.Alive());
    }

    static Vector4 Tint(NetEntity figure) => figure.Owner.GetBelow<SkinnedRenderer>()!.OwnValues?.GetVector(Material.COLOR) ?? Vector4.One;
}
