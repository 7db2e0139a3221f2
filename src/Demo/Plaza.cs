/*
 * Builds the town square through Build: fixed things first, then random plants until the count is
 * full, then the fountain and the walkers. Places are reckoned from the middle of the ground; Put
 * adds that middle, drops the thing onto the ground and counts it. PutTurned also notes a circle
 * in taken, and planting keeps clear of those circles, so the fixed things must come before it.
 * The random steps share one dice, so a draw more or less changes what comes after it.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>Places 3,000 things and 200 people on the ground.</summary>
sealed class Plaza
{
    const int THINGS = 3000, PEOPLE = 200;

    readonly Things things = new();
    readonly Dice dice = new(11);
    readonly SceneObject home = new("Things");
    readonly uint ground = Layers.MaskOf("Ground");
    /// <summary>
    /// Circles measured from the middle, with the vector's Y holding z. PutTurned enters its things
    /// and PlantTheRest its trees; Basin and Sign go through Put alone and are not in here.
    /// </summary>
    readonly List<(Vector2 Place, float Radius)> taken = [];
    /// <summary>
    /// Raised by Put. Basin and Sign, 72 houses and 160 furnishings make 234, so planting adds the
    /// other 2,766.
    /// </summary>
    int count;

    static Vector3 Middle => new(Ground.CENTRE, 0, Ground.CENTRE);

    public void Build(People people)
    {
        Put(things.Basin, 0, 0, 0);
        Put(things.Sign, -250, -1150, 14);
        BuildHouses();
        FurnishPlaza();
        PlantTheRest();
        AddFountain();
        AddPeople(people);
    }

    /// <summary>Houses around the plaza look at it; more stand along the roads.</summary>
    void BuildHouses()
    {
        for (int side = 0; side < 4; side++)
        {
            for (int i = 0; i < 4; i++)
            {
                // For i from 0 to 3 this gives -720, -1500, 720 and 1500.
                float along = (i < 2 ? -1 : 1) * (i % 2 == 0 ? 720 : 1500);
                PutTurned(Nth(things.Houses, side * 5 + i * 3), along, Ground.PLAZA + 330, side * 90);
            }
            // Even and odd i make a pair across the road, with opposite quarter turns. The
            // whole-number i / 2 moves each pair 1,150 further out, from 3,100 to 10,000.
            for (int i = 0; i < 14; i++)
                PutTurned(Nth(things.Houses, side * 7 + i * 5), i % 2 == 0 ? -720 : 720, 3100 + i / 2 * 1150, side * 90, i % 2 == 0 ? -90 : 90);
        }
    }

    void FurnishPlaza()
    {
        for (int side = 0; side < 4; side++)
        {
            for (int i = -1; i <= 1; i += 2)
            {
                PutTurned(things.Bench, i * 180, 520, side * 90);
                PutTurned(Nth(things.Lamps, side), i * 420, 620, side * 90);
                // i + 1 is 0 or 2, which keeps the number from going below zero, where Nth would
                // fail. Neighbouring sides share a number at their corner: side 0 with i = 1 and
                // side 1 with i = -1 both give 2.
                PutTurned(Nth(things.Trees, side * 2 + i + 1), i * 1180, 1180, side * 90);
                PutTurned(Nth(things.Flowers, side * 2 + i + 1), i * 1050, 1180, side * 90);
                PutTurned(Nth(things.Flowers, side * 2 + i + 1), i * 1180, 1050, side * 90);
                for (int n = 0; n < 3; n++)
                    PutTurned(Nth(things.Stalls, side + n), i * (620 + n * 330), 1560, side * 90);
                // Starting at 780 with the stalls' step of 330 puts crates between stalls, which
                // stand at 620, 950 and 1,280.
                for (int n = 0; n < 4; n++)
                    PutTurned(Nth(things.Crates, side + n), i * (780 + n * 330) + dice.Range(-25, 25f), 1600 + dice.Range(-20, 40f), side * 90, dice.Range(-30, 30f));
                for (int n = 0; n < 8; n++)
                    PutTurned(Nth(things.Lamps, n), i * (Ground.ROAD + 30), 2100 + n * 1000, side * 90);
            }
        }
    }

    /// <summary>Gardens near the houses, woods further out.</summary>
    void PlantTheRest()
    {
        // A refused place leaves count as it was, so the same kind is tried again elsewhere. The
        // loop ends only when enough plants have found room.
        while (count < THINGS)
        {
            var (thing, radius) = (count % 10) switch
            {
                < 5 => (Pick(things.Trees), 130f),
                < 7 => (Pick(things.Bushes), 60f),
                7 => (Pick(things.Flowers), 60f),
                8 => (Pick(things.Rocks), 60f),
                _ => (Pick(things.Fences), 100f),
            };
            // Fewer far away, so that the town lies in a thick wood and the hills behind are open.
            float reach = Ground.CENTRE - 100, away = MathF.Pow(dice.Next(), 0.7f);
            // A draw of 0.5 gives 0.5^0.7, about 0.62, so that plant lands in a square of 0.62
            // times the full reach.
            var place = new Vector2(dice.Range(-1, 1f), dice.Range(-1, 1f)) * (reach * away);
            if (Ground.IsPaved(place.X + Ground.CENTRE, place.Y + Ground.CENTRE) || taken.Exists(other => Vector2.Distance(other.Place, place) < other.Radius + radius))
                continue;
            // Only trees, at 130, pass this test. They are noted with 91, so two trees stay at
            // least 221 apart, while smaller plants may overlap each other.
            if (radius > 100)
                taken.Add((place, radius * 0.7f));
            Put(thing, place.X, place.Y, dice.Range(0, 360f), dice.Range(0.85f, 1.3f));
        }
    }

    /// <summary>Begins again after the last one.</summary>
    static Thing Nth(Thing[] group, int number) => group[number % group.Length];

    Thing Pick(Thing[] group) => group[dice.Range(0, group.Length)];

    /// <summary>On one of the four sides, which are equal but for a turn about the middle. The thing looks at the middle.</summary>
    void PutTurned(Thing thing, float along, float away, float side, float turn = 0)
    {
        // Side 0 lies towards positive z; the others are the same place turned in steps of 90
        // degrees.
        var place = Vector3.Transform(new(along, 0, away), Turn.About(Vector3.UnitY, side));
        Put(thing, place.X, place.Z, side + turn);
        taken.Add((new(place.X, place.Z), thing.Mesh.Bounds.HalfSize.X));
    }

    void Put(Thing thing, float x, float z, float degrees, float scale = 1)
    {
        var place = Middle + new Vector3(x, 0, z);
        // Searches from height 3,000 down to -3,000. On a miss the thing stays at height 0.
        if (Rays.Down(place with { Y = 3000 }, 6000, ground, out var hit))
            place = hit.Point;
        var renderer = new SceneObject(thing.Mesh.Name, home)
        {
            LocalPosition = place,
            LocalRotation = Turn.About(Vector3.UnitY, degrees),
            LocalScale = new(scale),
        }.Add<MeshRenderer>();
        renderer.Mesh = thing.Mesh;
        renderer.Material = thing.Material;
        count++;
    }

    void AddFountain()
    {
        var water = new Shape();
        water.Round(default, 24, (70, 238), (71, 0));
        water.Round(default, 16, (196, 108), (197, 0));
        var surface = new SceneObject("Water") { LocalPosition = Middle }.Add<MeshRenderer>();
        surface.Mesh = water.ToMesh("water");
        surface.Material = Things.Paint(PaintedPictures.Water());

        var name = new SceneObject("Name") { LocalPosition = Middle + new Vector3(0, 560, 0) }.Add<WorldText>();
        name.Text = "Plaza de la Fuente";
        name.Height = 60;
        name.Color = new(1, 0.92f, 0.7f);

        var glow = new Material(Shader.Find("Sprites/Default")) { Name = "spark", MainTexture = PaintedPictures.Spark() };
        // One and one add the spark's colour to what is behind it, so black parts leave no trace.
        glow.Set(Material.SOURCE_BLEND, Blend.ONE);
        glow.Set(Material.TARGET_BLEND, Blend.ONE);
        new SceneObject("Sparks") { LocalPosition = Middle }.Add<Sparks>().Material = glow;
    }

    void AddPeople(People people)
    {
        var crowd = new SceneObject("People");
        for (int i = 0; i < PEOPLE; i++)
        {
            // Ten rings around the fountain; neighbouring ones turn against each other.
            int ring = i % 10;
            var walker = people.Add(crowd);
            walker.Middle = Middle;
            walker.Radius = 640 + ring * 85;
            // For i = 37 the ring is 7 and the slot 3 of 20, so the angle starts at 54 degrees and
            // the dice shifts it within the slot. PEOPLE must stay a multiple of 10, or the slots
            // no longer fit the circle.
            walker.Angle = MathF.Tau * (i / 10 + dice.Next() * 0.7f) / (PEOPLE / 10);
            walker.Clockwise = ring % 2 == 0;
        }
    }
}
