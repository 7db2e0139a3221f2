/*
 * Decides which map tiles bear grass and scatters plants over them, by settings read once in the
 * constructor. Add handles one tile: IsGrass and IsNearWater must let it pass, then dice built
 * from the tile's corner give model, position, size and turn, and the plants go into the caller's
 * list. GrowsAt asks only IsGrass, so ground close to water still counts there.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Where on a map tufts of grass stand.</summary>
sealed class TuftPlan
{
    const int SIZE = MapLoader.SIZE, LAST = SIZE - 1, NO_TILE = 255;
    const float TILE = 100;

    readonly MapLoader.Grids ground;
    readonly int[] tiles;
    readonly int water;
    readonly float often, height, vary, mostCover;
    readonly Color tint;

    public TuftPlan(MapLoader.Grids ground, Section settings, float exposure)
    {
        this.ground = ground;
        tiles = settings.Numbers("tiles", 0, 1);
        water = (int)MathF.Round(settings.Number("water", 1, 0, 4));
        often = settings.Number("perCell", 1.5f, 0, 8);
        height = settings.Number("height", 30, 2, 300);
        vary = settings.Number("vary", 0.35f, 0, 0.9f);
        // Rounded to a step of 1/255, so 0.25 becomes 64/255; a layer of exactly that opacity
        // still counts as thin.
        mostCover = MathF.Round(settings.Number("maxAlpha", 0.25f, 0, 1) * 255) / 255;
        tint = settings.Color("tint", Color.White) * exposure;
    }

    public bool GrowsAt(Vector3 place) => IsGrass((int)(place.X / TILE), (int)(place.Z / TILE));

    /// <summary>Those of one tile.</summary>
    public void Add(int x, int y, PlantModel[] models, List<Plant> plants)
    {
        if (!IsGrass(x, y) || IsNearWater(x, y))
            return;
        var dice = new PlaceDice(new(x * TILE, y * TILE, 0));
        // The fraction is the chance of one more: 1.5 gives one tuft, and a second where the roll
        // is below 0.5.
        int count = (int)often + (dice.Share(41) < often - (int)often ? 1 : 0);
        for (int i = 0; i < count; i++)
        {
            int salt = 61 + 5 * i;
            var model = dice.Among(models, salt - 18);
            float atX = (x + dice.Share(salt - 14)) * TILE, atY = (y + dice.Share(salt - 8)) * TILE;
            MapLoader.TryHeightAt(atX, atY, out float z);
            var place = new Vector3(atX, z, atY);
            // Dividing by the model's height makes the setting the final size: 30 with a vary of
            // 0.35 gives 19.5 to 40.5 units.
            float scale = height * (vary * (2 * dice.Share(salt - 2) - 1) + 1) / model.Height;
            plants.Add(new(model, place, Turn.About(Vector3.UnitY, dice.Share(salt) * 360), new(scale), PlantPlaces.LightAt(place, tint)));
        }
    }

    bool IsGrass(int x, int y)
    {
        // The last row and column are left out because the corners at x + 1 and y + 1 are read
        // below.
        if (x is < 0 or >= LAST || y is < 0 or >= LAST || !tiles.Contains(ground.Layer1(x + SIZE * y)))
            return false;
        for (int corner = 0; corner < 4; corner++)
        {
            int cell = x + corner % 2 + SIZE * (y + corner / 2);
            if (ground.Layer2(cell) is not NO_TILE and var upper && ground.Opacity(cell) > mostCover && !tiles.Contains(upper))
                return false;
        }
        return true;
    }

    bool IsNearWater(int x, int y)
    {
        // A reach of 1 looks at the 3 by 3 cells around this one, cut off at the map's edge.
        for (int row = Math.Max(y - water, 0); row <= Math.Min(y + water, LAST); row++)
        {
            for (int column = Math.Max(x - water, 0); column <= Math.Min(x + water, LAST); column++)
            {
                int cell = column + SIZE * row;
                if (ground.Layer1(cell) == MapLoader.WaterIndex || ground.Layer2(cell) == MapLoader.WaterIndex && ground.Opacity(cell) > mostCover)
                    return true;
            }
        }
        return false;
    }
}
