/*
 * Keeps one mesh of 73 by 73 points and rewrites its places, normals, picture coordinates and
 * colours in place at every late update. OnCreate ties the arrays to the mesh, lays the triangles
 * and sets two materials; Create also calls Build at once. Build works out all heights first, then
 * takes the slopes from them. Offsets, heights and materials are static, so instances share them.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>On some maps the ground is a moving sheet of water. It follows the hero and reaches to the horizon.</summary>
[Order(100)]
sealed class KalimaWater : Component
{
    /// <summary>So many steps of half a tile lie on each side of the hero; from there on each is longer than the one before.</summary>
    const int EVEN = 24, LONGER = 12, N = 2 * (EVEN + LONGER) + 1;
    const float STEP = 50, GROWTH = 1.45f, REST = 350;

    /// <summary>Where the steps are long, no wave would keep its shape: between these distances they flatten.</summary>
    const float WAVES = 700, FLAT = 1150;

    static readonly float[] heights = new float[N * N], steps = Steps();
    static Material? deep, shine;

    readonly Vector3[] places = new Vector3[N * N], normals = new Vector3[N * N];
    readonly Vector2[] uv = new Vector2[N * N];
    readonly Vector4[] colors = new Vector4[N * N];
    readonly Mesh mesh = new() { Name = "KalimaWater", IsDynamic = true };

    /// <summary>The tile around which the water lies while there is no hero.</summary>
    public static (int X, int Y) FocusTile { get; set; } = (128, 128);

    public static void Create(SceneObject parent)
    {
        var water = new SceneObject("[KalimaWater]", parent).Add<KalimaWater>();
        water.Build();
    }

    protected override void OnCreate()
    {
        (mesh.Vertices, mesh.Normals, mesh.Uv, mesh.Colors) = (places, normals, uv, colors);
        var corners = new List<int>();
        for (int i = 0; i < N - 1; i++)
        {
            for (int j = 0; j < N - 1; j++)
            {
                int d = N * i + j;
                // The diagonal changes from square to square like a chessboard, so no grain runs
                // through the waves. Both forms wind the same way and face the same side.
                corners.AddRange((i + j) % 2 == 0 ? [d, d + N + 1, d + 1, d, d + N, d + N + 1] : [d, d + N, d + 1, d + 1, d + N, d + N + 1]);
            }
        }
        // Both submeshes hold the same triangles, so each material covers the whole sheet: first
        // deep, then shine on top.
        mesh.SubMeshCount = 2;
        mesh.SetTriangles([.. corners], 0);
        mesh.SetTriangles([.. corners], 1);

        if (!deep.Alive() || !shine.Alive())
            MakeMaterials();
        var renderer = Owner.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.Materials = [deep, shine];
        renderer.CastsShadows = false;
    }

    protected override void OnLateUpdate() => Build();
    protected override void OnDestroy() => mesh.Destroy();

    void Build()
    {
        // The points move only by whole tiles, 100 units or two even steps, so near the hero they
        // land on earlier points and waves don't swim along. The flattening below uses the exact
        // position and so doesn't jump.
        var (tileX, tileY) = Hero.Figure is { } hero ? (hero.TileX, hero.TileY) : FocusTile;
        var middle = Hero.Figure is { } walker ? walker.Owner.Position : new(100 * tileX, 0, 100 * tileY);
        double t = Clock.Game * 1000;
        for (int k = 0; k < places.Length; k++)
        {
            float x = 100 * tileX + steps[k % N], y = 100 * tileY + steps[k / N], aside = x - middle.X, ahead = y - middle.Z;
            // 1 up to 700 units from the middle, 0.5 at 925, 0 from 1150 on.
            float share = Maths.Clamp01((FLAT - MathF.Sqrt(aside * aside + ahead * ahead)) / (FLAT - WAVES));
            heights[k] = share > 0 ? REST + share * WaveAt(t, x / STEP, y / STEP) : REST;
            places[k] = new(x, heights[k], y);
        }
        const float PICTURE = 620, CALM = 0.62f;
        // One picture width in about 83 seconds. The jump from 1 to 0 doesn't show because the
        // textures repeat.
        float drift = (float)(Clock.Game * 0.012 % 1);
        for (int k = 0; k < places.Length; k++)
        {
            int i = k / N, j = k % N;
            // Needs the finished heights of the neighbours on both sides, hence the second loop.
            // They lie 100 apart on even steps, which is the 100 in the normal; at the rim a point
            // stands in for its missing neighbour.
            float dx = heights[N * i + Math.Max(j - 1, 0)] - heights[N * i + Math.Min(j + 1, N - 1)];
            float dz = heights[N * Math.Max(i - 1, 0) + j] - heights[N * Math.Min(i + 1, N - 1) + j];
            var n = new Vector3(dx, 100, dz) / MathF.Sqrt(dx * dx + dz * dz + 10000);
            // Level water gives 0; dx = 50 gives about -0.34, dx = -50 about 0.55.
            float light = 1 - (n.X + n.Y - n.Z);
            normals[k] = n;
            uv[k] = new(places[k].X / PICTURE + 0.3f * n.X + drift, places[k].Z / PICTURE + 0.3f * n.Z);
            // Calm water has a light of its own; slopes towards the light get more.
            colors[k] = new(Maths.Clamp01(CALM + light), Maths.Clamp01(CALM + 1.6f * light), Maths.Clamp01(CALM + 1.8f * light), 1);
        }
        shine?.Color = Color.White * Maths.Clamp01(Air.Now.Daylight.G);
        mesh.Changed();
        // The sheet travels with the hero, so its bounds must too.
        mesh.RecalculateBounds();
    }

    static float[] Steps()
    {
        var steps = new float[N];
        float far = EVEN * STEP, step = STEP;
        for (int i = 0; i <= EVEN + LONGER; i++)
        {
            // Grows the step before adding it: 1200, 1272.5, 1377.6 and so on to nearly 15,000.
            if (i > EVEN)
                far += step *= GROWTH;
            float away = i <= EVEN ? i * STEP : far;
            (steps[N / 2 + i], steps[N / 2 - i]) = (away, -away);
        }
        return steps;
    }

    /// <summary>Two long waves and two short ones, in whole steps.</summary>
    static float WaveAt(double t, float x, float y)
    {
        double slow = Math.Truncate(Math.Truncate(25 * Math.Sin(0.001 * t + 0.5 * y + 0.5 * x)) - 25 * Math.Sin(0.002 * t + 0.3 * y + x));
        double fast = Math.Truncate(Math.Truncate(50 * Math.Sin(0.005 * t + 0.1 * y + 0.1 * x)) - 50 * Math.Sin(0.003 * t + 0.5 * y + 0.1 * x));
        // Between -37.5 and 37.5, in quarters.
        return (float)(slow + fast) / 4;
    }

    /// <summary>
    /// The next OnCreate then makes both anew.
    /// </summary>
    static void Reset() => (deep, shine) = (null, null);

    static void MakeMaterials()
    {
        deep = RynTextures.Create(Load("water1.tga"), RynTextures.Blending.Cutout);
        deep.Color = new(0.2f, 0.5f, 0.65f);
        var texture = Load("water2.jpg");
        if (Shader.Find("RynMobile/Particle") is not { } shader)
        {
            shine = RynTextures.Create(texture, RynTextures.Blending.Additive);
            return;
        }
        shine = new Material(shader) { MainTexture = texture };
        // One and one add the shine to what is already drawn, so black adds nothing.
        shine.Set(Material.SOURCE_BLEND, Blend.ONE);
        shine.Set(Material.TARGET_BLEND, Blend.ONE);
    }

    static Texture? Load(string file)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        var texture = RynTextures.LoadTexture(file, root, Path.Combine(root, "Object25")).Texture;
        // Build's coordinates run far beyond 1.
        texture?.Wrap = TextureWrap.Repeat;
        return texture;
    }
}
