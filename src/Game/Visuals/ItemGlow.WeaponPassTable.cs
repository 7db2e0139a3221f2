/*
 * Lists, by item number, the passes that ApplyWeaponPasses turns into layers, together with the
 * functions of time that move them. The short helpers Hide, Black, Normal, Multiply, Chrome and
 * Add each build one WP with the settings that suit its kind. The L functions give a brightness
 * and the O functions a texture offset; PWrite calls them with the game time in milliseconds. An
 * item without an entry gets no passes.
 */
using System.Collections.Frozen;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The extra layers of single weapons, in the order in which they are drawn. Numbers are source meshes of the model; times are milliseconds.
partial class ItemGlow
{
    /// <summary>
    /// Item 19 shows how passes build up: mesh 0 is hidden, drawn again in black, covered with
    /// chrome of mode 1 at 0.7, and at last multiplied with a texture that scrolls along v. Hiding
    /// a mesh doesn't stop later passes from using it, as they take the weapon's own materials.
    /// </summary>
    static readonly FrozenDictionary<int, WP[]> WeaponPassTable = new Dictionary<int, WP[]>
    {
        [19] = [Hide(0), Black(0), Chrome(0, 1, 0.7f), Multiply(0, "Chrome01.jpg", 0, 0.1f)],
        [20] = [Add(2, light: L1), Add(1), Chrome(3, 0)],
        [21] = [Add(0, scroll: new(0.5f, 0.5f)), Hide(1), Normal(1, 0, 0.5f)],
        [22] = [Add(0, "Chrome07.jpg", new(0.9f, 0.42f, 0.1f), isLit: false, offset: O1, isClamped: true)],
        [23] = [Add(0), Add(2, colour: new(1, 1, 1.333f), isLit: false, light: L2), Add(1, colour: new(0.4f, 0.4f, 0.8f), isLit: false)],
        [25] = [Hide(1), Add(1, "lava.jpg", new(0.5f, 0.5f, 0.5f), isClamped: true), Add(1, scroll: new(0, 0.9f))],
        [26] =
        [
            Hide(1), Hide(3), Hide(4), Hide(5), Add(1, colour: new(1, 0, 0.2f), isLit: false), Chrome(1, 0), Add(3, isLit: false),
            Add(4, isLit: false), Add(5, isLit: false, offset: O2),
        ],
        [27] = [Chrome(1, 0)],
        [28] = [Add(2), Add(1, light: L3)],
        [31] = [Hide(0), Hide(2), Chrome(0, 0), Add(1), Add(2, light: L4, scroll: new(0.1f, -0.5f))],
        [1031] = [Hide(2), Add(2, light: L8, scroll: new(1, -0.5f))],
        [1032] = [Add(0, light: L3)],
        [1033] =
        [
            Add(0, colour: new(0.1f, 0.3f, 1), isLit: false, light: L3),
            Add(1, "Chrome01.jpg", new(0.6f, 0.8f, 1), isLit: false, scroll: new(0, 0.3f)),
        ],
        [1034] = [Hide(2), Add(2, scroll: new(0.5f, 0.5f))],
        [1035] = [Chrome(1, 0)],
        [1036] = [Add(1), Add(3)],
        [1037] = [Add(0, "Chrome01.jpg", scroll: new(0, -0.1f))],
        [1038] = [Add(0, "Chrome06.jpg", offset: O4, isClamped: true)],
        [1040] = [Hide(1), Add(1), Add(2)],
        [1042] = [Hide(1), Add(1, colour: new(0.5f, 0.5f, 0.5f))],
        [1546] = [Hide(1), Add(1, scroll: new(0.1f, 0.5f))],
        [1547] = [Hide(0), Hide(1), Add(0, colour: new(0.4f, 0.4f, 0.4f)), Add(1, colour: new(0.8f, 0.8f, 0.8f))],
        [2066] = [Hide(0), Black(0), Chrome(0, 1, 0.7f), Multiply(0, "Chrome01.jpg", 0, -0.1f)],
        [2067] = [Add(0, "Chrome01.jpg", new(0.8f, 0, 0.8f), scroll: new(-0.2f, 0)), Chrome(0, 0, texture: "bab2.jpg")],
        [2068] = [Hide(3), Hide(4), Add(3, light: L7), Add(4, light: L7)],
        [2069] = [Add(0, "Chrome06.jpg", new(0.55f, 0.55f, 0.55f), offset: O4, isClamped: true)],
        [2070] = [Hide(1), Add(1), Add(2), Chrome(2, 3, 0.5f)],
        [2570] = [Hide(0), Black(0), Chrome(0, 1, 0.7f), Multiply(0, "Chrome01.jpg", 0, -0.1f)],
        [2571] = [Chrome(1, 0), Add(0, light: L5), Chrome(0, 3)],
        [2572] = [Add(0, "energy01.jpg", offset: O3, isClamped: true)],
        [2573] = [Hide(1), Add(1, scroll: new(0.9f, 0.9f))],
        [2578] = [Add(1)],
        [2579] = [Add(1, light: L9)],
        [2590] = [Add(1, colour: new(1, 0.5f, 0.5f), isLit: false)],
        [2591] = [Add(1), Add(0, "soketmagic_stape02.jpg", new(3, 3, 3), light: L6, folder: "Item", isClamped: true)],
        [2592] = [Chrome(0, 0), Add(2), Add(3, colour: new(2, 2, 2))],
        [3087] = [Hide(1), Chrome(2, 0, 0.45f), Add(1, offset: O5), Add(2, colour: new(0.6f, 0.6f, 0.6f), light: L10, scroll: new(0.1f, 0.5f))],
        [3088] = [Hide(2), Add(2, scroll: new(0.5f, 0)), Add(3, offset: O5)],
        [3089] = [Add(1), Chrome(2, 0)],
        [3090] = [Hide(1), Add(1)],
        [3091] = [Hide(1), Hide(2), Add(1), Add(2, light: L11)],
        [3092] = [Add(1)],
        [3093] = [Hide(1), Hide(2), Chrome(1, 0), Add(2)],
    }.ToFrozenDictionary();

    static WP Hide(int mesh) => new(mesh, WK.Hide);
    static WP Black(int mesh) => new(mesh, WK.Black);
    static WP Normal(int mesh, float u, float v) => new(mesh, WK.Normal) { Scroll = new(u, v) };
    /// <summary>
    /// Builds a pass, unlike the overload that tints the renderers of a piece. It is unlit, so
    /// ground light doesn't change its colour.
    /// </summary>
    static WP Multiply(int mesh, string texture, float u, float v) => new(mesh, WK.Mul) { Texture = texture, IsLit = false, Scroll = new(u, v) };

    /// <summary>
    /// The strength becomes a grey colour, which PWrite puts on the layer. Without a texture the
    /// mode picks one; with a texture the mode still goes to the shader.
    /// </summary>
    static WP Chrome(int mesh, int mode, float strength = 1, string? texture = null) =>
        new(mesh, WK.Chrome) { Mode = mode, Texture = texture, Colour = new(strength, strength, strength), IsLit = false };

    /// <summary>
    /// Without a texture the mesh's own is used, and the folder has no effect. The colour may
    /// exceed 1, as (3, 3, 3) does for item 2591. It is nullable because Color.White can't be a
    /// default value.
    /// </summary>
    static WP Add(int mesh, string? texture = null, Color? colour = null, bool isLit = true, Func<double, double>? light = null,
        Func<double, Vector2>? offset = null, Vector2 scroll = default, string folder = "Effect", bool isClamped = false) =>
        new(mesh, WK.Add)
        {
            Texture = texture, Colour = colour ?? Color.White, IsLit = isLit, Light = light, Offset = offset, Scroll = scroll, Folder = folder, IsClamped = isClamped,
        };

    /// <summary>
    /// Runs from -0.2 to 1.2 in about 7.9 seconds. PWrite cuts negative values to 0, so the layer
    /// stays dark for a moment in each cycle.
    /// </summary>
    static double L1(double t) => 0.5 + 0.7 * Math.Sin(0.0008 * t);
    static double L2(double t) => 0.3 + 0.03 * Math.Sin(0.0015 * t);
    static double L3(double t) => 0.4 + 0.6 * Math.Sin(0.001 * t);
    static double L4(double t) => 0.5 + 0.5 * Math.Sin(0.001 * t);
    /// <summary>
    /// Below zero for half of each cycle of about 1.26 seconds, so the layer is dark for as long as
    /// it is lit.
    /// </summary>
    static double L5(double t) => Math.Sin(0.005 * t);
    /// <summary>
    /// The absolute value halves the cycle to about 3.1 seconds, and the 0.1 keeps the layer from
    /// going out: 0.1 to 1.1.
    /// </summary>
    static double L6(double t) => Math.Abs(Math.Sin(0.001 * t)) + 0.1;
    static double L7(double t) => 0.5 + 0.3 * Math.Sin(0.002 * t);
    static double L8(double t) => 0.3 + 0.5 * Math.Sin(0.001 * t);
    /// <summary>
    /// The factor covers the 0.5 as well, so this runs from -0.25 to 0.75.
    /// </summary>
    static double L9(double t) => 0.5 * (Math.Sin(0.002 * t) + 0.5);
    static double L10(double t) => 0.6 + 0.4 * Math.Sin(0.001 * t);
    static double L11(double t) => Math.Abs(Math.Sin(0.001 * t));

    /// <summary>
    /// Slides along u from -0.7 to just under 0.9 in 4 seconds, then jumps back.
    /// </summary>
    static Vector2 O1(double t) => new(Saw(t, 4000, 0.0004f, -0.7f), 0);
    /// <summary>
    /// Whole-number division makes four steps of 80 ms each: at t = 170 the count is 8, 8 / 4 is 2,
    /// and the offset is 0.5. After 320 ms it starts again.
    /// </summary>
    static Vector2 O2(double t) => new(0, (long)(0.05 * t) % 16 / 4 * 0.25f);
    /// <summary>
    /// A single argument fills both axes, so the texture slides diagonally, here from -0.3 to just
    /// under 0.1.
    /// </summary>
    static Vector2 O3(double t) => new(Saw(t, 2000, 0.0002f, -0.3f));
    static Vector2 O4(double t) => new(Saw(t, 4000, 0.0002f, -0.3f));
    /// <summary>
    /// Ignores the time: each write draws a new place, so the texture jumps instead of sliding.
    /// </summary>
    static Vector2 O5(double t) => new(RandomTenth(), RandomTenth());

    /// <summary>
    /// The remainder is taken before the slope: t = 5000 with a period of 4000, a slope of 0.0004
    /// and a start of -0.7 gives 1000 * 0.0004 - 0.7 = -0.3.
    /// </summary>
    static float Saw(double t, int period, float slope, float from) => (long)t % period * slope + from;
    static float RandomTenth() => Dice.Main.Range(0, 10) * 0.1f;
}
