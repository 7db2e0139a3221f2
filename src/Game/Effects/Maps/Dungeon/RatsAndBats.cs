namespace Orvane;

/// <summary>Rats along the walls, which flee from the hero, and bats that fly in flocks below the ceiling.</summary>
sealed class RatsAndBats : DungeonDressing
{
    RatPack? rats;
    BatFlock? bats;

    protected override void Enter()
    {
        if (DungeonTiles.Here is not { } tiles)
            return;
        if (Settings.Part("rats") is { IsOn: true } forRats)
            rats = new(tiles, forRats, () => Creature("Object2/Rat01", 0.6f));
        if (Settings.Part("bats") is { IsOn: true } forBats)
            bats = new(tiles, forBats, () => Creature("Object2/Bat01", forBats.Number("anim", 1)));
    }

    protected override void Leave() => (rats, bats) = (null, null);

    public override void Tick()
    {
        rats?.Tick();
        bats?.Tick();
    }

    protected override void Report() => bats?.Report();

    /// <summary>Torches light animals as they pass.</summary>
    public static void LightUp(Animal animal)
    {
        var flames = Lamps.At(animal.Place);
        var ground = MapLoader.LightAt(animal.Place.ToEngine());
        animal.Tint(new(ground.R + 0.6f * flames.R, ground.G + 0.6f * flames.G, ground.B + 0.6f * flames.B));
    }
}
