using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Somebody who presses everything twice and waits for nothing, on lines that answer at once or seconds later.</summary>
public sealed class HastyPlayerTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_journey_is_paid_once_and_only_by_the_living(double late)
    {
        var server = new PracticeServer();
        using var game = RunningGame.InWorld("Bruno", server);
        var hero = server.FindPlayer("Bruno")!.Hero!;
        var place = new WarpPlace(5, "Bosque", 10, 0);
        int price = WarpTable.All.First(warp => warp.Number == place.Number).Price;
        long money = hero.Money;
        game.Do("server \"hurt 9999999\"");
        game.Until(() => Hero.Figure!.IsDead);
        Assert.False(WarpPlaces.Go(place));
        NetworkManager.Instance!.Send(Convert.FromHexString("C10A8E02000000000500"));
        game.Until(() => !Hero.Figure!.IsDead);
        Assert.Equal((money, 0), (hero.Money, hero.Map));

        game.Do($"server \"late {late}\"");
        Assert.True(WarpPlaces.Go(place));
        game.Seconds(late / 2);
        Assert.False(WarpPlaces.Go(place));
        game.Seconds(late + 1);
        Assert.Equal((money - price, money - price), (hero.Money, Hero.Money));
        Assert.Equal(hero.Map, MapAttributes.CurrentMap);
    }
}
