/*
 * Builds and animates the light under the selected stand. UpdateGlow runs each frame, makes the
 * object on the first selection, and then rewrites the shared vertex arrays for both layers before
 * telling the mesh that they changed. The vertices form a fixed grid that follows the ground, and
 * only the texture coordinates turn. GlowMaterial also serves the pedestal of the class preview.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Light on the ground around the chosen character: two layers that turn against each other.
partial class CharSelect3D
{
    /// <summary>
    /// A 9 by 9 grid gives 81 vertices a layer; layer 1 starts at index 81 in each array.
    /// </summary>
    const int AurN = 9, LAYER = AurN * AurN;

    static readonly Vector3[] aurV = new Vector3[2 * LAYER];
    static readonly Vector2[] aurUV = new Vector2[2 * LAYER];
    static readonly Vector4[] aurC = new Vector4[2 * LAYER];

    SceneObject? aurora;
    Mesh? auroraMesh;
    /// <summary>
    /// Set before the first attempt, so a missing texture or shader is logged once and not looked
    /// for again each frame.
    /// </summary>
    bool auroraTried;

    void UpdateGlow()
    {
        bool isShown = HasSelection && panel != Panel.Create;
        if (isShown && !auroraTried)
            MakeGlow();
        if (aurora is null || auroraMesh is null)
            return;
        aurora.Active = isShown;
        if (!isShown)
            return;

        // t is in milliseconds. Brightness swings between 0.2 and 0.8 about every 4.2 seconds, and
        // 0.01 degrees per millisecond makes a full turn in 36 seconds.
        float t = (float)(Clock.Game * 1000), shine = 0.5f + 0.3f * MathF.Sin(0.0015f * t);
        Array.Fill(aurC, new(shine, shine, shine, 1));
        FillLayer(0, 180, 0.01f * t, chars[selected].Position);
        FillLayer(1, 120, -0.01f * t, chars[selected].Position);
        auroraMesh.Changed();
        auroraMesh.RecalculateBounds();
    }

    static void FillLayer(int layer, float size, float degrees, Vector3 centre)
    {
        (float sin, float cos) = MathF.SinCos(degrees * Maths.DegreesToRadians);
        // Half the diagonal of a square is about 0.707 of its side, so 0.71 lets the grid cover
        // the picture at any angle. For size 180 the grid reaches 127.8 each way: column 0 lies at
        // -127.8, column 4 at 0 and column 8 at 127.8.
        float reach = 0.71f * size;
        for (int row = 0; row < AurN; row++)
        {
            for (int column = 0; column < AurN; column++)
            {
                float x = 2 * reach * column / (AurN - 1) - reach, z = 2 * reach * row / (AurN - 1) - reach;
                // Where the map gives no height, or an absurd one, the vertex takes the height of
                // the stand.
                bool hasGround = MapLoader.TryHeightAt(centre.X + x, centre.Z + z, out float height) && MathF.Abs(height) < 100000;
                int i = layer * LAYER + row * AurN + column;
                // Lifted 3 units off the ground, and the second layer one more, so the surfaces do
                // not flicker through each other.
                aurV[i] = new(centre.X + x, (hasGround ? height : centre.Y) + 3 + layer, centre.Z + z);
                // The centre of the grid maps to 0.5, 0.5. Corners can fall outside 0 to 1, which
                // is why GlowMaterial clamps the texture: repeating would show pieces of further
                // copies.
                aurUV[i] = new((x * cos + z * sin) / size + 0.5f, (z * cos - x * sin) / size + 0.5f);
            }
        }
    }

    void MakeGlow()
    {
        auroraTried = true;
        if (GlowMaterial() is not { } material)
        {
            Log.Warning("[CharSelect] falta Skill/gmmzine.jpg o RynMobile/Particle: sin luz de selección");
            return;
        }
        aurora = new SceneObject("AuroraSeleccion");
        auroraMesh = new Mesh { Name = "aurora", IsDynamic = true, Vertices = aurV, Uv = aurUV, Colors = aurC };
        auroraMesh.SetTriangles(GlowTriangles());
        var renderer = aurora.Add<MeshRenderer>();
        renderer.Mesh = auroraMesh;
        renderer.Material = material;
    }

    static int[] GlowTriangles()
    {
        var indices = new List<int>();
        for (int layer = 0; layer < 2; layer++)
        {
            for (int row = 0; row < AurN - 1; row++)
            {
                for (int column = 0; column < AurN - 1; column++)
                {
                    int at = layer * LAYER + row * AurN + column;
                    // Two triangles per cell. For the first cell they are 0, 9, 1 and 1, 9, 10.
                    indices.AddRange([at, at + AurN, at + 1, at + 1, at + AurN, at + AurN + 1]);
                }
            }
        }
        return [.. indices];
    }

    /// <summary>The glow's picture, added to what lies below; null when a piece is missing.</summary>
    static Material? GlowMaterial()
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        var (texture, _) = RynTextures.LoadTexture("gmmzine.jpg", root, Path.Combine(root, "Skill"));
        if (texture is null || Shader.Find("RynMobile/Particle") is not { } shader)
            return null;
        texture.Wrap = TextureWrap.Clamp;
        var material = new Material(shader) { MainTexture = texture, Queue = 3000 };
        // Source and target both count in full, so the light adds to the ground and black parts of
        // the picture leave it unchanged.
        material.Set(Material.SOURCE_BLEND, Blend.ONE);
        material.Set(Material.TARGET_BLEND, Blend.ONE);
        return material;
    }
}
