namespace Orvane.Tests;

public sealed class PaymentTests
{
    [Theory]
    // what the server opens, what is pressed, what is sent, the answer
    [InlineData("C3 04 30 09", "10", "C107BC00000000", "C1 05 28 0C 01")]
    [InlineData("C3 04 30 20", "Canjear 10 Lucky Coins", "C108BF0D0A000000", "C1 05 BF 0D 02")]
    [InlineData("C1 0A 94 00 07 00 00 00 02 00", "Registrar Rena", "C105950014", "C1 0A 94 00 08 00 00 00 01 00")]
    public void A_double_click_pays_once(string opening, string button, string sent, string answer)
    {
        using var server = new QuietServer();
        for (int slot = 12; slot < 32; slot++)
            QuietServer.Give(slot, 14, 13);
        QuietServer.Give(32, 14, 21);
        server.Says(opening);
        server.Game.Seconds(0.6);
        server.Heard();
        Click();
        Click();
        Assert.Equal([sent], Paid());

        // Neither coins that were counted, nor a balance, nor a word about another thing is the answer.
        server.Says("C1 08 BF 0B 07 00 00 00");
        server.Says("C1 2D D2 01" + string.Concat(Enumerable.Repeat(" 00", 41)));
        server.Game.Seconds(0.6);
        Click();
        Assert.Empty(Paid());

        // What lies under the pointer after the answer may be another thing.
        server.Says(answer);
        Click();
        Assert.Empty(Paid());
        server.Game.Seconds(0.6);
        // What the answer says has to be read first.
        if (Messages.First is not null)
            server.Game.Do("click mark \"ok\"");
        server.Game.Seconds(0.6);
        Click();
        Assert.Equal([sent], Paid());

        // A server that never answers.
        Click();
        server.Game.Seconds(4.1);
        Click();
        Assert.Equal([sent], Paid());

        void Click() => server.Game.Click(button);
        string[] Paid() => [.. server.Heard().Where(message => message == sent)];
    }
}
