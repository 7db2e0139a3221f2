/*
 * Sets up a raised fighting stage on the town map. Plan must run first, since its answer decides
 * whether Hides, Covers, Open and Build have any effect. Build lays box colliders at once and then
 * starts Raise, in which a Mason collects the visible shapes, with pictures from DuelRingArt, and
 * hangs the finished meshes under the same object. Shapes are given in tiles and heights above the
 * foot; LayFloor turns the same measures into world units, 100 to a tile.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The ring for duels on the plaza of the first town: a stage with steps, posts and ropes, on which everybody may fight.
/// Places in it are in tiles; heights, in tiles as well, begin at its foot.
/// </summary>
static class DuelRing
{
    const int LEFT = 137, BOTTOM = 124, SIDE = 8;
    /// <summary>
    /// STEP is a third of FLOOR, so the two steps and the stage rise evenly: 1/6, 1/3, 1/2.
    /// </summary>
    const float TILE = 100, FLOOR = 0.5f, POST_RADIUS = 0.075f, POST_TOP = 2.12f, POST_FOOT = 0.66f, STEP = 1 / 6f;

    /// <summary>How high the ropes hang above the floor.</summary>
    public static readonly float[] Ropes = [0.5f, 0.9f, 1.3f];

    static readonly Vector2 middle = new(141, 128);
    /// <summary>
    /// In order around the ring, because ropes run from each corner to the next and from the last
    /// to the first.
    /// </summary>
    static readonly Vector2[] corners = [new(137.36f, 124.36f), new(144.64f, 124.36f), new(144.64f, 131.64f), new(137.36f, 131.64f)];

    /// <summary>Whether the loaded map has it: ground, tiles and what stands on them must agree.</summary>
    public static bool IsHere { get; private set; }

    /// <summary>Called once for each map, before anything of it is built.</summary>
    public static void Plan(int map) => IsHere = map == MapNumbers.TOWN && Section.Gfx("ring").Amount("on", 1) >= 0.5f;

    /// <summary>What stood there before gives way. The place is in world units.</summary>
    public static bool Hides(float x, float y) =>
        IsHere && x > LEFT * TILE && x < (LEFT + SIDE) * TILE && y > BOTTOM * TILE && y < (BOTTOM + SIDE) * TILE;

    /// <summary>
    /// True for tiles 137 to 144 in x and 124 to 131 in y; 145 and 132 are already outside.
    /// </summary>
    public static bool Covers(int tileX, int tileY) =>
        IsHere && tileX >= LEFT && tileX < LEFT + SIDE && tileY >= BOTTOM && tileY < BOTTOM + SIDE;

    /// <summary>Its floor is neither safe nor blocked.</summary>
    public static void Open(int map, ushort[] tiles)
    {
        // IsHere speaks of the planned map, but the tiles belong to the map given, so both are
        // checked.
        if (!IsHere || map != MapNumbers.TOWN)
            return;
        for (int y = BOTTOM; y < BOTTOM + SIDE; y++)
        {
            // Clears these two flags and leaves a tile's other bits alone. The complement does not
            // fit a ushort as a constant, hence unchecked.
            for (int x = LEFT; x < LEFT + SIDE; x++)
                tiles[x + MapLoader.SIZE * y] &= unchecked((ushort)~(MapAttributes.TW_SAFEZONE | MapAttributes.TW_NOMOVE));
        }
    }

    public static void Build(SceneObject parent)
    {
        if (!IsHere)
            return;
        const float USUAL_HEIGHT = 165;
        // The ground's height at the middle serves the whole ring, so the stage is level even
        // where the ground is not.
        float foot = MapLoader.TryHeightAt(middle.X * TILE, middle.Y * TILE, out float height) ? height : USUAL_HEIGHT;
        var ring = new SceneObject("[RingPvP]", parent);
        LayFloor(ring, foot);
        _ = Raise(ring, foot);
    }

    /// <summary>One can walk on it at once. What is seen takes a while the first time, because its pictures are painted then.</summary>
    static async Task Raise(SceneObject ring, float foot)
    {
        double start = Clock.RealNow;
        var stones = RynTextures.LoadTexture("TileGround02.jpg", CharacterModelFactory.ConvertedAssetsRoot, MapLoader.WorldDir(MapNumbers.TOWN)).Texture;
        var mason = await Worker.Run(() => Build(new Mason(foot), stones));
        // The map may have been left during the await, and the object for the meshes removed with
        // it.
        if (!ring.Alive())
            return;
        int triangles = mason.Finish(ring);
        RynLighting.Apply(ring, MapLoader.LightAt(new(middle.X * TILE, 0, middle.Y * TILE)), 1);
        Log.Info($"[RingPvP] ring armado: {triangles} triángulos, piso y {foot:F0}, {(Clock.RealNow - start) * 1000:F0} ms");
    }

    static Mason Build(Mason mason, Texture? stones)
    {
        BuildStage(mason, stones);
        foreach (var corner in corners)
            BuildPost(mason, corner);
        for (int i = 0; i < corners.Length; i++)
            HangRopes(mason, corners[i], corners[(i + 1) % corners.Length]);
        return mason;
    }

    static void BuildStage(Mason mason, Texture? stones)
    {
        const string SIDES = "nsew";
        mason.Box(new(136.92f, 123.92f, 0), new(145.08f, 132.08f, 0.1f), "t" + SIDES, face => DuelRingArt.Granite(face, 0.95f));
        // The factors are 1 / 1.32 and 1 / 0.36, the size in tiles of the wall that Bricks paints.
        // This wall is 0.34 high and shows 0.94 of the picture, so it does not repeat upwards.
        mason.Box(new(137, 124, 0.1f), new(145, 132, 0.44f), SIDES, DuelRingArt.Masonry, across: 0.75757575f, up: 2.7777777f);
        mason.Box(new(136.96f, 123.96f, 0.44f), new(145.04f, 132.04f, FLOOR), SIDES, face => DuelRingArt.Granite(face, 1.25f));

        // A rim of granite around the ground's own stones.
        (Vector2 From, Vector2 To)[] rims = [(new(136.96f, 123.96f), new(145.04f, 124.42f)), (new(136.96f, 131.58f), new(145.04f, 132.04f)), (new(136.96f, 124.42f), new(137.42f, 131.58f)), (new(144.58f, 124.42f), new(145.04f, 131.58f))];
        foreach (var (from, to) in rims)
            mason.Box(new(from, FLOOR), new(to, FLOOR), "t", face => DuelRingArt.Granite(face, 1));
        // 64 pixels go to a tile: a picture 256 wide gives 0.25, one repeat in four tiles.
        float size = stones is null ? 0.25f : 64f / stones.Width;
        mason.Box(new(137.42f, 124.42f, FLOOR), new(144.58f, 131.58f, FLOOR), "t", _ => stones, size);

        // Lies 0.012 tiles, or 1.2 units, above the stones, so that the two surfaces do not
        // flicker through each other.
        const float CARPET = 0.512f;
        mason.Quad(DuelRingArt.Carpet, new(138, 125, CARPET), new(144, 125, CARPET), new(144, 131, CARPET), new(138, 131, CARPET), new(0, 0), new(1, 0), new(1, 1), new(0, 1));
        mason.Box(new(138, 125, FLOOR), new(144, 131, CARPET), SIDES, DuelRingArt.CarpetEdge);

        foreach (var (left, right, low) in new[] { (136.3f, 136.92f, 0f), (136.62f, 136.98f, STEP) })
        {
            mason.Box(new(left, 127.08f, low), new(right, 128.92f, low + STEP), SIDES, face => DuelRingArt.Granite(face, 1));
            mason.Box(new(left, 127.08f, low), new(right, 128.92f, low + STEP), "t", _ => stones, size);
        }
    }

    static void BuildPost(Mason mason, Vector2 at)
    {
        const int SIDES = 22, BALL_COLUMNS = 18, BALL_ROWS = 10;
        const float BALL_RADIUS = 0.115f, BALL_HEIGHT = 2.189f, HALF = 0.15f;
        // 1 / 0.3 and 1 / 0.16 fit the picture to a face 0.3 wide and 0.16 high. Box counts across
        // from the map's origin, not from the box, which does not show because Pedestal ignores u.
        mason.Box(new(at.X - HALF, at.Y - HALF, FLOOR), new(at.X + HALF, at.Y + HALF, POST_FOOT), "tnsew", DuelRingArt.Pedestal, across: 3.3333333f, up: 6.25f);
        mason.Skin(DuelRingArt.Post, SIDES, 1, (around, along) =>
        {
            var (sine, cosine) = MathF.SinCos(around * MathF.Tau);
            return new(at.X + cosine * POST_RADIUS, at.Y + sine * POST_RADIUS, float.Lerp(POST_FOOT, POST_TOP, along));
        });
        // The ball's foot is at 2.189 - 0.115 = 2.074, below the post's top at 2.12, so it closes
        // the open end of the post.
        mason.Skin(DuelRingArt.Ball, BALL_COLUMNS, BALL_ROWS, (around, along) =>
            new Vector3(at, BALL_HEIGHT) + DuelRingArt.OnBall(around, along) * BALL_RADIUS);
    }

    static void HangRopes(Mason mason, Vector2 from, Vector2 to)
    {
        const int SIDES = 10, PIECES = 10;
        const float RADIUS = 0.04f, SAG = 0.05f, TWIST = 0.13f;
        // Ropes begin 0.045 from a post's middle, within its radius of 0.075, which hides their
        // open ends.
        var way = Vector2.Normalize(to - from);
        (from, to) = (from + way * POST_RADIUS * 0.6f, to - way * POST_RADIUS * 0.6f);
        float length = Vector2.Distance(from, to);
        var aside = new Vector3(way.Y, -way.X, 0);
        var picture = DuelRingArt.Rope(alongX: MathF.Abs(way.X) > MathF.Abs(way.Y));
        foreach (float height in Ropes)
        {
            // The sag is 0 at the posts and 0.05 halfway, where the lowest rope is at 0.5 + 0.5 -
            // 0.05 = 0.95. The picture repeats every 0.13 tiles, about 55 times on a rope of 7.19.
            mason.Skin(picture, SIDES, PIECES, (around, along) =>
            {
                var (sine, cosine) = MathF.SinCos(around * MathF.Tau);
                return new Vector3(Vector2.Lerp(from, to, along), height + FLOOR - SAG * MathF.Sin(MathF.PI * along)) + (aside * cosine + Vector3.UnitZ * sine) * RADIUS;
            }, length / TWIST);
        }
    }

    /// <summary>What one stands on: the stage and both steps.</summary>
    static void LayFloor(SceneObject ring, float foot)
    {
        var floor = new SceneObject("[RingPvP] piso", ring);
        if (Layers.Find("Ground") is >= 0 and var layer)
            floor.Layer = layer;
        Add(new(LEFT, BOTTOM), new(LEFT + SIDE, BOTTOM + SIDE), FLOOR);
        Add(new(136.3f, 127.08f), new(136.62f, 128.92f), STEP);
        Add(new(136.62f, 127.08f), new(LEFT, 128.92f), STEP * 2);

        void Add(Vector2 from, Vector2 to, float high)
        {
            var (centre, size) = ((from + to) / 2 * TILE, (to - from) * TILE);
            var box = floor.Add<BoxCollider>();
            // World places are x, height, y. A box stands on the foot, so its centre is at half
            // its height: the stage is 50 high and centred at foot + 25.
            box.Centre = new(centre.X, foot + high * TILE / 2, centre.Y);
            box.Size = new(size.X, high * TILE, size.Y);
        }
    }
}
