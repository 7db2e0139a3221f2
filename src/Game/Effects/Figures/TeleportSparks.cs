namespace Orvane;

/// <summary>Sparks in a column where somebody vanishes or appears.</summary>
sealed class TeleportSparks(GamePoint place) : Effect(life: 10)
{
    const int SPARKS = 18, APART = 24;

    /// <summary>Shrinks to nothing at once.</summary>
    static readonly Particle spark = new(Sheets.Spark3, 2) { Grows = -2 };

    protected internal override bool IsEarly => true;

    public override void Tick()
    {
        float light = Left * 0.1f;
        for (int i = 1; i <= SPARKS; i++)
        {
            var way = Turned((Whole(360), Whole(360), Whole(360)), (0, -50, 0));
            Emit(spark with { Place = place + (0, 0, APART * i), Speed = way, Scale = i == 1 ? 12 : 6, Color = new(light, light, light) });
        }
    }
}
