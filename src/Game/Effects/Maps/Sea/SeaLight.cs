using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The play of light on the bottom of the sea: one more layer over its ground.</summary>
sealed class SeaLight : Ambience
{
    const int SIZE = MapLoader.SIZE;

    SceneObject? layer;
    Mesh? mesh;

    public bool IsShown => layer.Alive() && layer.Active;

    protected override Section Wish => SunkenLand.Part("caustics");

    protected override void Enter()
    {
        if (MapLoader.GroundMeshFor(MapNumbers.SEA) is not { } ground)
            return;
        int[] triangles = Triangles();
        mesh = new() { Name = "Rodeda_causticas", Vertices = ground.Vertices, Normals = ground.Normals };
        (mesh.Uv, mesh.Colors) = Spread(ground.Vertices.Length);
        mesh.SetTriangles(triangles);
        mesh.RecalculateBounds();
        layer = new(mesh.Name, Home);
        var renderer = layer.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Materials, renderer.CastsShadows) = (mesh, [MapLoader.RodedaCausticMaterial()], false);
        Log.Info(string.Format(Cultures.Player, "[Rodeda] cáusticas: {0} casillas, fuerza {1:0.00}, escala {2:0.00}", triangles.Length / 6, Strength, Scale));
    }

    protected override void Leave()
    {
        mesh?.Destroy();
        (layer, mesh) = (null, null);
    }

    public override void Tick()
    {
        // It comes back only when the machine has some air again.
        const float BACK = 5;
        if (layer.Alive())
            layer.Active = AutoQuality.Rate >= Settings.Number("fpsOff", 18) + (layer.Active ? 0 : BACK);
    }

    float Strength => Settings.Number("strength", 0.35f);
    float Scale => Settings.Number("scale", 0.18f);

    /// <summary>The picture lies a little askew, so that it doesn't follow the tiles, and is fainter where the ground is dark.</summary>
    (Vector2[] Uv, Vector4[] Colors) Spread(int count)
    {
        float strength = Strength, scale = Scale, byLight = Settings.Number("light", 0.5f, 0, 1);
        var (uv, colors) = (new Vector2[count], new Vector4[count]);
        for (int i = 0; i < count; i++)
        {
            int x = i % SIZE, y = i / SIZE;
            var light = MapLoader.Light is { } lights && i < lights.Length ? lights[i] : new(0.5f);
            float bright = Maths.Clamp01(1.6f * (light.X + light.Y + light.Z) / 3);
            uv[i] = new Vector2(x + 0.13f * y, y - 0.07f * x) * scale;
            colors[i] = new(1, 1, 1, strength * float.Lerp(1, bright, byLight));
        }
        return (uv, colors);
    }

    /// <summary>Two for each tile that has ground.</summary>
    static int[] Triangles()
    {
        var triangles = new List<int>(SIZE * SIZE * 6);
        for (int y = 0; y < SIZE - 1; y++)
        {
            for (int x = 0; x < SIZE - 1; x++)
            {
                int a = x + SIZE * y, b = a + 1, c = a + SIZE, d = c + 1;
                if (!MapAttributes.IsHole(x, y))
                    triangles.AddRange([a, c, b, b, c, d]);
            }
        }
        return [.. triangles];
    }
}
