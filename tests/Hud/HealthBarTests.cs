using Orvane.Engine;

namespace Orvane.Tests;

public sealed class HealthBarTests
{
    [Fact]
    public void Bars_follow_what_the_server_tells_of_each_figure()
    {
        using var server = new QuietServer();
        // Half the health, no word of a shield; a kill empties the bar of whom it knows.
        server.Says("C1 0C 11 00 07 00 05 00 00 00 7D FF");
        Assert.Equal((0.5f, -1f, -1f), (HealthBars.Health(7), HealthBars.Find(7)!.Value.Shield, HealthBars.Health(8)));
        server.Says("C1 09 17 00 07 00 00 00 05");
        server.Says("C1 09 17 00 08 00 00 00 05");
        Assert.Equal((0f, -1f), (HealthBars.Health(7), HealthBars.Health(8)));

        // Of many only those in view are remembered.
        for (int id = 100; id <= 700; id++)
            HealthBars.OnStatus((ushort)id, 250, 0);
        Assert.Null(HealthBars.Find(300));

        HealthBars.Toggle();
        Assert.Equal((false, "Barras de vida: NO."), (HealthBars.On, Status.Last));
    }
}
