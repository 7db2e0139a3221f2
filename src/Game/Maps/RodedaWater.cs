/*
 * Swaps the current caustic picture into the registered materials. Register loads the pictures on
 * first use and makes sure that a runner exists, whose OnUpdate then calls SetFrame.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>The play of light on shallow water: 32 pictures, 25 a second, on all materials that ask for it.</summary>
sealed class RodedaWater : Component
{
    const int FRAMES = 32;
    static readonly ValueId CAUSTIC = "_CausticTex";

    static readonly List<Material> mats = [];
    static Texture?[]? frames;
    static RodedaWater? runner;

    public static void Register(Material material)
    {
        string root = CharacterModelFactory.ConvertedAssetsRoot;
        frames ??= [.. Enumerable.Range(0, FRAMES).Select(i => RynTextures.LoadTexture($"wt{i:00}.jpg", root, Path.Combine(root, "Object8")).Texture)];
        mats.RemoveAll(known => !known.Alive());
        mats.Add(material);
        material.Set(CAUSTIC, frames[0]);
        if (!runner.Alive())
            runner = new SceneObject("[RodedaWater]").Add<RodedaWater>();
    }

    public static void SetFrame(int frame)
    {
        foreach (var material in mats)
        {
            // The pictures are there whenever the list has an entry: Register loads them before
            // adding, and Reset drops both.
            if (material.Alive())
                material.Set(CAUSTIC, frames![frame % FRAMES]);
        }
    }

    public static void Reset()
    {
        mats.Clear();
        frames = null;
    }

    /// <summary>
    /// After 2 seconds of game time this is 50 % 32, picture 18.
    /// </summary>
    protected override void OnUpdate() => SetFrame((int)(Clock.Game * 25 % FRAMES));
}
