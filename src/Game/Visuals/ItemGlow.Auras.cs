/*
 * Keeps a list of things that carry a luck aura and animates the two quads of each. AttachLuckAura
 * creates the quads as children of the thing; LuckAuraTick then has to run regularly, since it
 * alone gives them their size and their turn towards the camera. Materials are shared by texture
 * and colour.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Two quads that turn towards the camera shine around lucky things on the ground.
partial class ItemGlow
{
    const float AURA_SIZE = 70, AURA_HEIGHT = 15, TURN_A_SECOND = 50;
    static readonly Color TalismanWhite = new(0.55f, 0.55f, 0.5f);

    readonly record struct LuckAura(SceneObject Root, SceneObject Flare, SceneObject Shiny);

    static readonly List<LuckAura> luckAuras = [];
    static readonly Dictionary<(string Texture, Color Colour), Material> auraMats = [];

    /// <summary>Green for the jewel of luck, white for the talisman. Nothing gets two.</summary>
    public static void AttachLuckAura(SceneObject? thing, bool talisman = false)
    {
        if (thing is null || luckAuras.Exists(aura => aura.Root == thing))
            return;
        var colour = talisman ? TalismanWhite : JewelOfLuckGreen;
        luckAuras.Add(new(thing, LuckQuad(thing, "LuckFlare", "flare01.jpg", colour), LuckQuad(thing, "LuckShiny", "Shiny02.jpg", colour)));
    }

    static void LuckAuraTick()
    {
        float pulse = (Wave(3) + 1) / 2;
        // Backwards, so that removing an entry does not shift those still to be visited.
        for (int i = luckAuras.Count - 1; i >= 0; i--)
        {
            var (root, flare, shiny) = luckAuras[i];
            // The loss of any one of the three ends the whole entry.
            if (!root.Alive() || !flare.Alive() || !shiny.Alive())
            {
                luckAuras.RemoveAt(i);
                continue;
            }
            // Without a main camera the quads keep their rotation but still pulse.
            if (Camera.Main is { } camera)
            {
                flare.Rotation = camera.Owner.Rotation;
                // The spin acts first, about the quad's own Z axis, and then the camera's
                // rotation. At 50 degrees a second a full turn takes 7.2 seconds.
                shiny.Rotation = camera.Owner.Rotation * Turn.About(Vector3.UnitZ, (float)(Clock.Game * TURN_A_SECOND % 360));
            }
            // As the pulse goes from 0 to 1, the flare grows from 112 to 154 and the shiny quad
            // from 56 to 84, in the thing's local units.
            flare.LocalScale = new((1.6f + 0.6f * pulse) * AURA_SIZE);
            shiny.LocalScale = new((0.8f + 0.4f * pulse) * AURA_SIZE);
        }
    }

    static SceneObject LuckQuad(SceneObject parent, string name, string texture, Color colour)
    {
        // A destroyed material is replaced under the same key.
        if (!auraMats.TryGetValue((texture, colour), out var material) || !material.Alive())
        {
            material = new Material(ChromeShader ?? Shader.Find("Sprites/Default")) { MainTexture = EffectTex(texture), Color = colour };
            material.Set(MODE, 4);
            material.Set("_Steady", 1);
            auraMats[(texture, colour)] = material;
        }
        var quad = new SceneObject(LAYER + name, parent) { Layer = parent.Layer, LocalPosition = new(0, AURA_HEIGHT, 0) };
        var renderer = quad.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material) = (Shapes.Quad, material);
        renderer.CastsShadows = false;
        return quad;
    }
}
