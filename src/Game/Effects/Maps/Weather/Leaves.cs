/*
 * Keeps a pool of leaf quads drifting past the view on the maps that Wish picks. Enter chooses the
 * picture for the map and empties the pool, Tick moves the live leaves, replaces the lost ones and
 * fills up to the wanted number, and Draw shows them between two ticks by adding a part of their
 * speed. The live leaves are the first count entries of one fixed array, and what lies behind them
 * is stale.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Leaves that the wind carries past the hero.</summary>
sealed class Leaves : Ambience
{
    record struct Leaf(GamePoint Place, GamePoint Start, GamePoint Speed, Angles Angles, Angles Turn);

    const int USUAL = 80, MOST = 400;
    const float FARTHEST = 447;

    readonly Leaf[] leaves = new Leaf[MOST];
    Sheet? sheet;
    byte[]? town;
    int count;

    protected override Section Wish =>
        ChristmasTown.IsOn ? Section.None
        : MapLoader.LoadedMap == MapNumbers.FOREST ? Section.On("forest") is var forest && forest.Is("leaves", false) ? forest : Section.None
        : Section.OnMap(MapNumbers.TOWN, MapNumbers.NORIA, MapNumbers.SEA);

    protected override void Enter()
    {
        string world = $"World{MapLoader.FileIndex(MapLoader.LoadedMap)}";
        sheet = MapLoader.LoadedMap == MapNumbers.SEA ? new("leaf01.jpg", folder: world) : new("leaf01.tga", SheetBlend.Alpha, world);
        town = MapLoader.LoadedMap == MapNumbers.TOWN ? MapLoader.ReadLayer1(MapNumbers.TOWN) : null;
        count = 0;
    }

    public override void Tick()
    {
        int wanted = Math.Min(USUAL + View.MoreLeaves(USUAL), MOST);
        // None come while the hero is in a house.
        bool isIndoors = ChristmasTown.IsHouse(town, View.Focus);
        count = Math.Min(count, wanted);
        // Backwards, because indoors a lost leaf is overwritten by the last live one, which has
        // then already moved in this tick. Outdoors a new leaf takes the slot and count stays.
        for (int i = count - 1; i >= 0; i--)
        {
            ref var leaf = ref leaves[i];
            leaf.Speed += Jitter();
            leaf.Place += leaf.Speed;
            leaf.Turn += (Whole(-4, 4) * 0.02f, Whole(-8, 8) * 0.02f, Whole(-4, 4) * 0.02f);
            leaf.Angles += leaf.Turn;
            if (leaf.Place.Distance(leaf.Start) >= FARTHEST || View.IsOff(leaf.Place, 0.2f))
                leaf = isIndoors ? leaves[--count] : New();
        }
        while (count < wanted && !isIndoors)
            leaves[count++] = New();
    }

    public override void Draw()
    {
        const float HALF = 3, TOO_NEAR = 60, NEAR = 160;
        for (int i = 0; i < count; i++)
        {
            ref readonly var leaf = ref leaves[i];
            // Full size from 160 away, nothing at 60 or nearer: at 110 the share is 50 / 100, so
            // half is 1.5.
            var place = leaf.Place + leaf.Speed * Progress;
            // One before the eye would cover half of the picture.
            float half = HALF * Maths.Clamp01((place.Distance(View.Eye) - TOO_NEAR) / (NEAR - TOO_NEAR));
            GamePoint side = leaf.Angles.Turned((half, half, 0)), up = leaf.Angles.Turned((0, 0, half));
            sheet!.Quad(place - side - up, place + side - up, place + side + up, place - side + up, Air.Now.Daylight);
        }
    }

    static GamePoint Jitter() => new(Whole(-8, 8) * 0.1f, Whole(-8, 8) * 0.1f, Whole(-8, 8) * 0.1f);

    /// <summary>Those between the eye and the hero blow the other way.</summary>
    static Leaf New()
    {
        var place = Weather.InView(Whole(50, 350), Whole(20, 80));
        GamePoint speed = (Whole(64, 128) * -0.1f, Whole(-16, 16) * 0.1f, Whole(-16, 16) * 0.1f);
        // The usual X speed is negative. Subtracting it from 3.2 turns it round and makes it
        // faster: -6.4 becomes 9.6.
        if (place.Y < View.Eye.Y + 400)
            speed.X = 3.2f - speed.X;
        return new(place, place, speed, default, new(Whole(-8, 8) * 0.1f, Whole(-32, 32) * 0.1f, Whole(-8, 8) * 0.1f));
    }
}
