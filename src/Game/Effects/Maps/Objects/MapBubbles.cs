namespace Orvane;

/// <summary>Bubbles that rise for two seconds out of four.</summary>
sealed class MapBubbles(PlacedThing thing) : PlacedEffect(thing.Place)
{
    const int CYCLE = 100;

    readonly int start = Whole(CYCLE);

    public override void Tick()
    {
        if ((start + Age) % CYCLE >= CYCLE / 2 && OneIn(2))
            Bubbles.Let(Place);
    }
}
