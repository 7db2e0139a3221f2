/*
 * Checks the list of places to travel to: its order for each account, the level that a class
 * needs, the request that is sent, and what is read from a damaged table. Each test starts its own
 * QuietServer. Where the table matters, GiveFile has to write it before WarpPlaces.Load reads it.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class WarpTests
{
    [Fact]
    public void The_favourites_of_an_account_come_first()
    {
        using var server = new QuietServer();
        GiveFile(WarpTable.Write());
        AutoReconnect.Remember("Orvane", "");
        WarpPlaces.Load();
        string[] usual = [.. Names()];
        Assert.Equal(WarpTable.All.Select(place => place.Name), usual);

        WarpPlaces.ToggleFavourite(5);
        WarpPlaces.ToggleFavourite(3);
        Assert.Equal([Name(3), Name(5), usual[0]], Names().Take(3));
        // Kept in the order of choosing, 5 before 3, though the list shows 3 first.
        Assert.Equal("5,3", Preferences.GetText("zk.movefav.C2C7E3F264614E0D"));

        AutoReconnect.Remember("otra", "");
        Assert.Equal(usual, Names());
        // Capitals in the account's name make no difference: the favourites of "Orvane" come back.
        AutoReconnect.Remember("orvane", "");
        Assert.Equal([Name(3), Name(5), usual[0]], Names().Take(3));
        // Choosing a place again takes it off, which also leaves no favourites behind for this
        // account.
        WarpPlaces.ToggleFavourite(5);
        WarpPlaces.ToggleFavourite(3);
        Assert.Equal(usual, Names());

        static IEnumerable<string> Names() => WarpPlaces.InOrder().Select(place => place.Name);
        static string Name(int number) => WarpTable.All.First(place => place.Number == number).Name;
    }

    /// <summary>
    /// The lowered levels fit two thirds rounded down: 220 gives 146, and 11 gives 7. Class 16 gets
    /// that at 11 but not at 400.
    /// </summary>
    [Theory]
    // level of the place, server class, needed level
    [InlineData(10, 4, 10)]
    [InlineData(10, 12, 6)]
    [InlineData(11, 16, 7)]
    [InlineData(220, 24, 146)]
    [InlineData(400, 16, 400)]
    public void Some_classes_travel_earlier(int level, int serverClass, int needed)
    {
        using var server = new QuietServer();
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno", ServerClass = (byte)serverClass });
        var place = new WarpPlace(3, "Prado", level, 0);
        Assert.Equal(needed, place.NeededLevel);
        ToldHero.Is(needed);
        Assert.False(place.IsTooHigh || place.IsTooDear);
        ToldHero.Is(needed - 1);
        Assert.True(place.IsTooHigh);

        // The hero is still one level short, yet the request goes out. Its last two bytes are the
        // place's number, 3, low byte first.
        Assert.True(WarpPlaces.Go(place));
        Assert.Equal(["C10A8E02000000000300"], server.Heard());
        Assert.Equal("Teletransporte a Prado...", Status.Last);
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("FFFFFFFF", 0)]
    [InlineData("02000000", 0)]
    public void A_damaged_file_gives_what_it_holds(string start, int count)
    {
        using var server = new QuietServer();
        GiveFile(Convert.FromHexString(start));
        WarpPlaces.Load();
        Assert.Equal(count, WarpPlaces.InOrder().Count);
        // Four bytes, one whole entry of 84 and a second that lacks its last byte: only the whole
        // one counts.
        GiveFile(WarpTable.Write()[..(4 + 84 + 83)]);
        WarpPlaces.Load();
        Assert.Single(WarpPlaces.InOrder());
    }

    static void GiveFile(byte[] data)
    {
        string folder = Directory.CreateDirectory(Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Local", "Eng")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "MoveReq_eng.bmd"), data);
        // Comes after the writing, so that the next Load looks for the file afresh.
        AssetPaths.Forget();
    }
}
