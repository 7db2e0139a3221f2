using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>On some maps the ground is a moving sheet of water that follows the hero.</summary>
[Order(100)]
sealed class KalimaWater : Component
{
    const int N = 42;
    const float Scale = 50, REST = 350;

    static readonly float[] heights = new float[N * N];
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

    public static bool IsKalima(int map) => map is 36 or (>= 24 and <= 29);

    protected override void OnCreate()
    {
        (mesh.Vertices, mesh.Normals, mesh.Uv, mesh.Colors) = (places, normals, uv, colors);
        var corners = new List<int>();
        for (int i = 0; i < N - 1; i++)
        {
            for (int j = 0; j < N - 1; j++)
            {
                int d = N * i + j;
                corners.AddRange((i + j) % 2 == 0 ? [d, d + N + 1, d + 1, d, d + N, d + N + 1] : [d, d + N, d + 1, d + 1, d + N, d + N + 1]);
            }
        }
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
        var (tileX, tileY) = PlayerController.LocalInstance is { } hero ? (hero.TileX, hero.TileY) : FocusTile;
        int left = 2 * tileX - 25, near = 2 * tileY - 15;
        double t = Clock.Game * 1000;
        for (int k = 0; k < places.Length; k++)
        {
            int x = left + k % N, y = near + k / N;
            heights[k] = x is >= 0 and <= 255 && y is >= 0 and <= 255 ? HeightAt(t, x, y) : REST;
            places[k] = new(Scale * x, heights[k], Scale * y);
        }
        for (int k = 0; k < places.Length; k++)
        {
            int i = k / N, j = k % N;
            float dx = heights[N * i + Math.Max(j - 1, 0)] - heights[N * i + Math.Min(j + 1, N - 1)];
            float dz = heights[N * Math.Max(i - 1, 0) + j] - heights[N * Math.Min(i + 1, N - 1) + j];
            var n = new Vector3(dx, 100, dz) / MathF.Sqrt(dx * dx + dz * dz + 10000);
            float light = 1 - (n.X + n.Y - n.Z);
            normals[k] = n;
            uv[k] = new(0.5f * n.Z + 0.5f, 0.5f * n.Y + 0.1f);
            colors[k] = new(Maths.Clamp01(light), Maths.Clamp01(2.5f * light), Maths.Clamp01(3 * light), 1);
        }
        mesh.Changed();
        mesh.RecalculateBounds();
    }

    /// <summary>Two long waves and two short ones, in whole steps.</summary>
    static float HeightAt(double t, int x, int y)
    {
        double slow = Math.Truncate(Math.Truncate(25 * Math.Sin(0.001 * t + 0.5 * y + 0.5 * x)) - 25 * Math.Sin(0.002 * t + 0.3 * y + x));
        double fast = Math.Truncate(Math.Truncate(50 * Math.Sin(0.005 * t + 0.1 * y + 0.1 * x)) - 50 * Math.Sin(0.003 * t + 0.5 * y + 0.1 * x));
        return REST + (float)(slow + fast) / 4;
    }

    static void MakeMaterials()
    {
        deep = RynTextures.Create(Load("water1.tga", TextureWrap.Repeat), RynTextures.Blending.Cutout);
        deep.Color = new(0.2f, 0.5f, 0.65f);
        var texture = Load("water2.jpg", TextureWrap.Clamp);
        if (Shader.Find("RynMobile/Particle") is not { } shader)
        {
            shine = RynTextures.Create(texture, RynTextures.Blending.Additive);
            return;
        }
        shine = new Material(shader) { MainTexture = texture };
        shine.Set(Material.SOURCE_BLEND, Blend.ONE);
        shine.Set(Material.TARGET_BLEND, Blend.ONE);
    }

    static Texture? Load(string file, TextureWrap wrap)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        var texture = RynTextures.LoadTexture(file, root, Path.Combine(root, "Object25")).Texture;
        texture?.Wrap = wrap;
        return texture;
    }
}
