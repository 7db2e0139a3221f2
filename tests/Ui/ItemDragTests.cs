/*
 * Carries an item out of one small window with simulated drags and checks where it ends: in a cell
 * of another window, on the ground, back in its place, or merely tapped. The source window calls
 * ItemDrag.Draw, the target asks ItemDrag.DropsInto, and the window host calls ItemDrag.Finish
 * after all windows have run. The second test changes something halfway, after which the release
 * must have no effect.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>A sword in the third cell of a bag; beside it a chest of 8 x 4 cells.</summary>
public sealed class ItemDragTests
{
    /// <summary>
    /// 455, 165 is 55, 65 within the chest and 45, 5 within its grid. With cells of 160 / 8 = 20
    /// that is column 2 of row 0, counted from zero. 405 is only 5 into the window, left of the
    /// grid at 10.
    /// </summary>
    [Theory]
    // let go at -> what happens
    [InlineData(455, 165, "cell 2")]     // the cell under the pointer
    [InlineData(405, 165, "back")]       // on the window, beside its grid
    [InlineData(800, 600, "ground")]     // on the world
    [InlineData(163, 125, "tap")]        // not far enough to carry it
    public void A_carried_item_goes_where_it_is_let_go(int x, int y, string happens)
    {
        using var server = new QuietServer();
        var item = QuietServer.Give(14, 0, 3);
        string heard = "back";
        var bag = new SmallWindow("from", new(100, 100, 200, 200)) { Content = () => ItemDrag.Draw(20, 20, 8, 2, item, Storage.Bag) };
        var chest = new SmallWindow("to", new(400, 100, 200, 200))
        {
            Content = () =>
            {
                if (ItemDrag.DropsInto(new(10, 60, 160, 80)))
                    heard = "cell " + ItemDrag.CellIn(10, 60, 8, 4);
            },
        };
        SmallWindow.Show(server.Game, bag, chest);
        server.Game.Do($"drag 165 125 {x} {y} 0.1");

        if (BagItems.InfoText != "")
            heard = "tap";
        // A message of another kind is passed on as it is, so an unexpected one fails the
        // comparison and shows itself.
        if (server.Heard() is [var message, ..])
            heard = message.StartsWith("C30623", StringComparison.Ordinal) ? "ground" : message;
        Assert.Equal(happens, heard);
        Assert.False(ItemDrag.IsPressed);
        // The drag carried the item and not the window beneath it.
        Assert.Equal(new(100, 100), bag.ScreenArea.Corner);
    }

    [Theory]
    // what happens while the sword is carried
    [InlineData("the partner ends the trade")]
    [InlineData("another thing takes its cell")]
    [InlineData("its window moves")]
    public void What_a_carried_item_was_meant_for_is_gone(string happens)
    {
        using var server = new QuietServer();
        server.Says("C1 10 37 01 41 6E 61 00 00 00 00 00 00 00 00 32");
        var item = QuietServer.Give(14, 0, 3);
        float x = 20;
        bool isSold = false;
        var bag = new SmallWindow("from", new(100, 100, 200, 200)) { Content = () => ItemDrag.Draw(x, 20, 8, 2, item, Storage.Bag) };
        var shop = new SmallWindow("to", new(400, 100, 200, 200)) { Content = () => isSold |= ItemDrag.DropsInto(new(0, 0, 200, 200)) };
        SmallWindow.Show(server.Game, shop, bag);
        // Heard also empties the list, so the check at the end sees only what the drags caused.
        server.Heard();
        // 500 lies on the shop and 800 on the world, so neither a sale nor a drop on the ground
        // may follow.
        foreach (int end in (int[])[500, 800])
        {
            server.Game.Do("press 165 125");
            server.Game.Finish(Walkthrough.Move(new(300, 300)));
            if (happens == "the partner ends the trade")
                server.Says("C1 04 3D 00");
            else if (happens == "its window moves")
                x += 5;
            else
                item = QuietServer.Give(14, 0, end == 500 ? 4 : 5);
            server.Game.Do($"release {end} 150");
            server.Says("C1 10 37 01 41 6E 61 00 00 00 00 00 00 00 00 32");
        }
        Assert.Empty(server.Heard());
        Assert.False(isSold);
    }
}
