/*
 * Follows things on the ground from the packet that drops them to the one that takes them away.
 * Packets go through PacketRouter, and other tests call GroundItems.Add directly; both end in
 * GroundItems.All, which the checks read. ManualPickup chooses from what lies there and remembers
 * what was refused. Time has to be moved on by frames for the fall.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class GroundItemTests
{
    [Fact]
    public void Drops_arrive_bounce_and_are_taken_away()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        // Settles the item size before any packet is read: the entries below hold 12 bytes for the
        // item.
        Protocol.Force(extended: false);
        // The amount is in the third and fifth bytes of money: 39 * 256 + 16 = 10000.
        byte[] sword = [3, 0x28, 20, 0, 0, 0, 0, 0, 0, 0, 0, 0], money = [15, 0, 39, 0, 16, 0xE0, 0, 0, 0, 0, 0, 0];
        // The third entry is cut.
        PacketRouter.Route([0xC2, 0, 0, 0x20, 3, 0x81, 5, 10, 20, .. sword, 0x01, 6, 11, 20, .. money, 0x01, 7, 12, 20, 1, 2]);

        // The number's top bit is masked out, so 0x81, 5 becomes 0x105. The cut third entry adds
        // nothing and does not spoil the two before it.
        Assert.Equal([0x105, 0x106], GroundItems.All.Select(item => (int)item.ServerId).Order());
        var dropped = GroundItems.All.Single(item => item.ServerId == 0x105);
        // The ground is at 15, and a fresh drop begins 180 above it.
        Assert.Equal(15 + 180, dropped.Owner.Position.Y, 1);
        Assert.Equal("10.000 Zen", GroundItems.All.Single(item => item.IsZen).Label.Replace(',', '.'));
        // In the fourth frame of this length it stands still at its highest.
        for (int i = 0; i < 60; i++)
            game.Frame(1 / 30.0);
        Assert.Equal((dropped.BaseY, false), (dropped.Owner.Position.Y, dropped.IsFalling));

        // Takes away 0x105 and also 99, which was never there; the unknown number must do no harm.
        PacketRouter.Route([0xC2, 0, 9, 0x21, 2, 0x81, 5, 0, 99]);
        Assert.Equal(0x106, Assert.Single(GroundItems.All).ServerId);
    }

    [Fact]
    public void Dropped_armour_lies_where_it_is_tapped()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        game.Expect("[Tex");
        MapLoader.Load(0);
        const int BOOTS = 11;
        // 11 * 512 is the first entry of the group, the same thing as the item added below with
        // number 0.
        map.Add(Path.GetRelativePath(ClientConfig.AssetsRoot, ItemModelTable.Items[BOOTS * 512].Path));

        var boots = GroundItems.Add(1, fresh: false, 10, 10, new() { Group = BOOTS }, zen: false, 0).Owner;
        var model = boots.GetBelow<SkinnedRenderer>()!;
        // Compares with the middle of the mesh in the world, because a model's own origin can lie
        // far from what is seen of it.
        Assert.Equal(0, Vector3.Distance(boots.Position, model.Owner.ToWorld(model.Mesh!.Bounds.Centre)), 0.01f);
    }

    [Fact]
    public void Labels_name_the_worth_of_things()
    {
        (int Group, int Number, int Level, bool Excellent, bool Luck, int Value, Color Color)[] cases =
        [
            (12, 36, 9, true, false, 4, new(1, 0.8f, 0.1f)),
            (0, 3, 9, true, false, 4, new(0.1f, 1, 0.5f)),
            (0, 3, 5, false, true, 0, new(0.4f, 0.7f, 1)),
            (0, 3, 7, false, false, 2, new(1, 0.8f, 0.1f)),
            (14, 13, 0, false, false, 3, new(1, 0.8f, 0.1f)),
            (13, 14, 0, true, false, 4, new(1, 0.8f, 0.1f)),
            (0, 3, 3, false, false, 0, new(1, 0.5f, 0.2f)),
        ];
        // Value and colour do not follow from each other: level 3 and the lucky level 5 are both
        // worth 0 but differ in colour, while values 2 and 3 share one.
        foreach (var (group, number, level, excellent, luck, value, color) in cases)
        {
            var ground = new GroundItem { Item = new() { Group = group, Number = number, Level = level, Excellent = excellent, Luck = luck } };
            Assert.Equal((value, color), (GroundItemLabels.Value(ground), GroundItems.LabelColor(ground)));
        }
        // Only the ending is compared, so the item's name may change.
        Assert.EndsWith(" +5 +Luck", GroundItems.LabelText(new() { Group = 0, Number = 3, Level = 5, Luck = true }));
    }

    [Fact]
    public void The_hand_passes_over_what_was_refused()
    {
        using var game = new RunningGame("GameScene");
        using var map = new SmallMap();
        MapLoader.Load(0);
        var hero = Hero.Figure!;
        hero.TeleportToTile(10, 10);
        // With the hero at x 10 these lie 1, 3 and 11 tiles away.
        foreach (var (id, x) in ((ushort, int)[])[(1, 11), (2, 13), (3, 21)])
            GroundItems.Add(id, fresh: false, x, 10, new() { Group = 14 }, zen: false, 0);
        game.Frame();

        Assert.Equal(1, ManualPickup.Nearest(hero)!.ServerId);
        // A thing already asked for is passed over at once, before any answer has come.
        ManualPickup.OnRequested(ManualPickup.Nearest(hero)!);
        Assert.Equal(2, ManualPickup.Nearest(hero)!.ServerId);
        game.Frame(1);
        ManualPickup.OnFailed(255);
        for (int i = 0; i < 20; i++)
            game.Frame(0.3);
        // Six seconds after the refusal the nearer thing is still left out.
        Assert.Equal(2, ManualPickup.Nearest(hero)!.ServerId);
        GroundItems.Remove(2);
        // Thing 1 was refused and thing 3, at 11 tiles, is out of reach, so nothing is left to
        // choose.
        Assert.Null(ManualPickup.Nearest(hero));

        // Another thing with the same number was never refused.
        GroundItems.Add(1, fresh: false, 11, 10, new() { Group = 14 }, zen: false, 0);
        Assert.Equal(1, ManualPickup.Nearest(hero)!.ServerId);
    }
}
