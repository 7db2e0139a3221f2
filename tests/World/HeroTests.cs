/*
 * Drives the hero through walking, attacking, changes of shape and map changes, and checks his
 * tile, his target and his animation after a number of frames. Most tests run in GameScene with
 * SmallMap as the asset tree, while the one about motions needs the assets and a server to answer.
 * Input comes by direct calls on the hero or as packets given to PacketRouter, and frames must
 * pass before movement shows.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class HeroTests
{
    [Fact]
    public void The_hero_walks_around_a_wall_leg_by_leg()
    {
        using var game = new RunningGame("GameScene");
        // Must come before MapLoader.Load, because its constructor points the asset preference at
        // the temporary tree. Being declared after the game, it is also disposed before it.
        using var map = new SmallMap();
        var hero = Hero.Figure!;
        MapLoader.Load(0);
        hero.TeleportToTile(15, 30);

        // The wall at x = 20 lies between start and goal and opens only at y = 40, so he has to go
        // ten tiles aside and come back.
        hero.WalkTo(25, 30);
        // At most 400 frames of 0.04 are 16 seconds, so a hero who gets stuck fails the test
        // instead of hanging it.
        for (int i = 0; i < 400 && (hero.TileX, hero.TileY) != (25, 30); i++)
            game.Frame(0.04);

        Assert.Equal((25, 30), (hero.TileX, hero.TileY));
        Assert.False(hero.IsWalkingPath);
        Assert.Equal(15, hero.Owner.Position.Y, 2);
    }

    [Fact]
    public void The_stick_slides_along_a_wall_and_stops_with_the_step()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        var hero = Hero.Figure!;
        MapLoader.Load(0);
        hero.TeleportToTile(19, 10);
        TouchControls.Instance!.Enabled = false;

        // The push is diagonal, but x = 20 is wall: only the y part can move him, from 10 to
        // somewhere in 13 to 16.
        hero.SetStick(1, 1);
        for (int i = 0; i < 40; i++)
            game.Frame(0.04);
        hero.SetStick(0, 0);
        // These 0.8 seconds let him finish the step he was in when the stick was released.
        for (int i = 0; i < 20; i++)
            game.Frame(0.04);

        Assert.Equal(19, hero.TileX);
        Assert.InRange(hero.TileY, 13, 16);
        Assert.False(hero.IsWalkingPath);
    }

    [Fact]
    public void Who_attacks_on_his_way_glides_to_the_middle_of_his_tile()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        var hero = Hero.Figure!;
        hero.TeleportToTile(40, 30);
        var foe = StandAt(1, 39, 30);
        hero.WalkTo(50, 30);
        // Only 0.24 seconds pass, so the attack catches him on his way and still on tile 40.
        for (int i = 0; i < 6; i++)
            game.Frame(0.04);

        hero.Attack(foe);
        float farthest = 0;
        for (int i = 0; i < 20; i++)
        {
            var before = hero.Owner.Position;
            game.Frame(0.04);
            farthest = MathF.Max(farthest, (hero.Owner.Position - before).Length());
        }
        // At least 1 in some frame shows that he did move, and at most 20 in any frame that he
        // glided and did not jump.
        Assert.InRange(farthest, 1, 20);
        Assert.Equal(RynSpace.TileCenter(40, 30).X, hero.Owner.Position.X, 0.01f);
    }

    [Theory]
    // how far away the chosen monster is, whom the button attacks
    [InlineData(8, 1)]
    [InlineData(14, 2)]
    public void The_attack_button_leaves_what_is_far_behind(int away, int attacked)
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        var hero = Hero.Figure!;
        hero.TeleportToTile(40, 30);
        // At 8 tiles the chosen one stands on 48 and is still attacked. At 14 he stands on 54, and
        // the button takes number 2, who is 2 tiles away.
        var chosen = StandAt(1, 40 + away, 30);
        var near = StandAt(2, 42, 30);
        Target.Instance!.SetTarget(chosen);
        TouchControls.AttackNearest(basic: true);
        Assert.Equal(attacked, hero.AttackTargetId);

        // A player is let go as soon as nobody wants to kill players any more.
        near.IsMonster = false;
        hero.Attack(near);
        game.Frame();
        Assert.False(hero.HasAttackTarget);
    }

    [Fact]
    public void The_hero_moves_like_what_he_is_seen_in()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        var hero = Hero.Figure!;
        var winged = Hero.Look with { Weapon0 = 0, Weapon1 = -1, Wing = 6146 };
        var rider = winged with { Mount = RynAppearance.MountFenrir };

        game.Do("server \"map 0 150 126\"");
        // The command takes effect some frames later, so both map and tile are awaited before
        // motions are read.
        game.Until(() => MapAttributes.CurrentMap == 0 && hero.TileX == 150);
        Assert.Equal(("stop_fly", "walk_fly"), Motions(winged));
        Assert.Equal(("stop_ride", "walk_ride"), Motions(rider));

        // In another shape he goes as that one does: a slime, and a lord on his horse.
        hero.SetTransform(2, rebuild: true);
        Assert.Equal(("stop", "walk"), Motions(winged));
        hero.SetTransform(538, rebuild: true);
        Assert.Equal(("stop_ride", "walk_ride"), Motions(winged));
        hero.SetTransform(-1, rebuild: true);

        // In the castle everybody is a guard on foot.
        game.Do("server \"map 18 33 92\"");
        game.Until(() => MapAttributes.InChaosCastle && hero.TileX == 33);
        Assert.Equal(("stop_armed", "walk_armed"), Motions(winged));
        Assert.Equal(("stop_armed", "walk_armed"), Motions(rider));

        (string?, string?) Motions(RynAppearance look)
        {
            // Each call sets the look, reads the standing motion, then sends him one tile on and
            // reads the motion while he is still walking. Waiting for the end of the path lets the
            // next call begin with a standing hero.
            hero.SetAppearance(look);
            game.Seconds(0.1);
            string? standing = hero.Animator!.CurrentKey;
            hero.WalkTo(hero.TileX, hero.TileY + 1);
            game.Seconds(0.1);
            string? walking = hero.Animator.CurrentKey;
            game.Until(() => !hero.IsWalkingPath);
            return (standing, walking);
        }
    }

    [Fact]
    public void Who_lost_the_connection_in_death_is_alive_when_back()
    {
        using var game = new RunningGame("GameScene");
        var hero = Hero.Figure!;
        hero.Die();
        // The last tile bytes used are 0A and 0B, which are the 10 and 11 expected below.
        PacketRouter.Route(PacketRouterTests.Hex("C1 08 F3 03 0A 0B 00 00"));
        Assert.Equal((false, 10, 11), (hero.IsDead, hero.TileX, hero.TileY));
    }

    [Fact]
    public void The_hero_comes_back_from_maps_without_files()
    {
        using var game = new RunningGame("GameScene");
        using var files = new SmallMap();

        PacketRouter.Route(PacketRouterTests.Hex("C1 07 1C 01 00 0A 0B")); // nothing was loaded before
        Assert.Equal((0, 0), (MapLoader.LoadedMap, MapAttributes.CurrentMap));
        // SmallMap has a folder for map 0 only. For map 5 the current map changes, but the loaded
        // one stays 0, and the way back must cope with that difference.
        PacketRouter.Route(PacketRouterTests.Hex("C1 07 1C 01 05 0A 0B"));
        Assert.Equal((0, 5), (MapLoader.LoadedMap, MapAttributes.CurrentMap));
        PacketRouter.Route(PacketRouterTests.Hex("C1 07 1C 01 00 0A 0B"));
        Assert.Equal((0, 0), (MapLoader.LoadedMap, MapAttributes.CurrentMap));
    }

    [Fact]
    public void The_pet_of_the_hero_asks_for_money()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        game.Expect("[NET] Envío descartado", "[Tex", "[Anim]");
        map.Add("Player/HelmClass01.smd");
        map.Add("Item/PandaPet.smd");
        MapLoader.Load(0);
        var hero = Hero.Figure!;
        hero.TeleportToTile(10, 10);
        hero.SetAppearance(RynAppearance.Empty(0) with { Pet = 80 });
        new SceneObject("Red").Add<NetworkManager>();

        // The money lies one tile beside the hero, who never walks there himself.
        GroundItems.Add(7, fresh: false, 11, 10, new() { Group = 14, Number = 15 }, zen: true, 100);
        game.Seconds(8);

        // The request is recognised by the log line that ends with its code.
        Assert.Contains(game.Lines, line => line.EndsWith("(0x22)."));
    }

    /// <summary>
    /// Makes a monster on the given tile; the id is what AttackTargetId is compared with.
    /// </summary>
    static NetEntity StandAt(int id, int x, int y)
    {
        var one = new SceneObject($"{id}").Add<NetEntity>();
        (one.ServerId, one.IsMonster) = (id, true);
        one.PlaceAt(x, y);
        return one;
    }
}
