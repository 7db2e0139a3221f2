/*
 * Checks how item icons become ready over successive frames, and which model number stands in for
 * an item. Bag plays the part of a window that asks ItemIcons.Draw for its items on each repaint
 * and keeps the answers in States, which the test reads after every frame.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class ItemIconTests
{
    /// <summary>Asks for icons in each frame, as a bag does.</summary>
    sealed class Bag : Component
    {
        public StoreItem[] Items { get; set; } = [];
        public ItemIcons.State[] States { get; private set; } = [];

        protected internal override void OnGui()
        {
            // Only the repaint event counts, since OnGui may run for other events too. Slots are
            // 40 wide, ten to a row, so item 20 sits at (0, 80).
            if (Gui.Event.IsRepaint)
                States = [.. Items.Select((item, i) => ItemIcons.Draw(new(i % 10 * 40, i / 10 * 40, 40, 40), item))];
        }
    }

    [Fact]
    public void A_full_bag_gets_its_icons_over_several_frames()
    {
        using var game = new RunningGame();
        using var files = new SmallMap();
        game.Expect("[TexFalta]");
        for (int i = 1; i <= 20; i++)
            files.Add($"Item/Sword{i:00}.smd", "a.jpg");
        var bag = new SceneObject("Bag").Add<Bag>();
        // The last one has no model.
        bag.Items = [.. Enumerable.Range(0, 21).Select(number => new StoreItem { Number = number })];

        List<int> ready = [];
        for (int i = 0; i < 6; i++)
        {
            game.Frame();
            ready.Add(bag.States.Count(state => state == ItemIcons.State.Ready));
        }
        // Nothing is ready after the first frame, then six more follow per frame until the last
        // two: 6, 12, 18, 20. Item 20 stays Missing and does not hold up the others.
        Assert.Equal([0, 6, 12, 18, 20, 20], ready);
        Assert.Equal(ItemIcons.State.Missing, bag.States[20]);
        Assert.Null(Scenes.Find("[ItemIcon]"));
    }

    [Theory]
    [InlineData(14, 11, 4, 7179)]
    [InlineData(14, 11, 8, 8348)]
    [InlineData(14, 11, 13, 8344)]
    [InlineData(13, 20, 0, 8353)]
    [InlineData(13, 20, 3, 8352)]
    [InlineData(13, 20, 4, 6676)]
    [InlineData(14, 200, 9, 6159)]
    [InlineData(0, 5, 15, 5)]
    public void Some_items_are_shown_by_another_model(int group, int number, int level, int model) =>
        Assert.Equal(model, ItemIcons.PcType(group, number, level));
}
