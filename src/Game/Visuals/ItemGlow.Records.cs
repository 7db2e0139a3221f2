/*
 * Computes the changing colours of item renderers and weapon layers and writes them into the
 * renderers' own values. Dyn records serve the items and PR records the weapon layers; each kind
 * sits in a dictionary for look-up and in a list for walking, and the two must change together.
 * Ground light enters through TryLight, which writes at once, while Tick rewrites what changes
 * with time and drops the records of dead renderers. Code that changes a record from Reg must call
 * Write itself, since Tick passes over records that aren't animated.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Renderers whose colour changes by itself, and how the light of the ground joins in.
partial class ItemGlow
{
    /// <summary>
    /// In seconds, so item colours are rewritten at most 25 times a second; weapon layers aren't
    /// held back by it.
    /// </summary>
    const double WRITE_EVERY = 0.04;
    static readonly ValueId EXPOSURE = "_RynExposure";

    public enum Tint { None, Warm, Cool, Steady, Card }
    /// <summary>
    /// Starts at 1 because WeaponBlendTable casts its second number to this type, so that 3 means
    /// Wide. A record whose Pulse was never set holds 0, which shines as evenly as None.
    /// </summary>
    enum Pulse { None = 1, Narrow, Wide, Bright, Flicker }

    /// <summary>What makes up the colour of one renderer.</summary>
    sealed class Dyn(Renderer renderer)
    {
        public Renderer Renderer { get; } = renderer;
        public Color Light { get; set; } = Color.White;
        public bool HasFixedLight { get; set; }
        /// <summary>Taken from the light.</summary>
        public float Darker { get; set; }
        public Tint Tint { get; set; }
        /// <summary>The strength of a steady tint.</summary>
        public float Factor { get; set; } = 1;
        public Color Multiplier { get; set; } = Color.White;
        public bool FollowsExposure { get; set; }
        /// <summary>A face in the same mesh would take on all colour of the item.</summary>
        public bool HasSkin { get; } = renderer.Materials.Any(IsSkin);

        /// <summary>The additive parts, which pulse on their own.</summary>
        public int[]? BlendSlots { get; set; }
        public Pulse Pulse { get; set; }
        /// <summary>So many texture axes jump about.</summary>
        public int Jitter { get; set; }

        /// <summary>
        /// Pulse and Jitter count only where there are BlendSlots. A steady tint doesn't change by
        /// itself, so a Write after each change of the record is enough for it.
        /// </summary>
        public bool IsAnimated => Tint is Tint.Warm or Tint.Cool or Tint.Card || BlendSlots is not null && (Pulse > Pulse.None || Jitter != 0);
    }

    /// <summary>A layer of a weapon.</summary>
    sealed class PR(Renderer renderer, WP pass)
    {
        public Renderer Renderer { get; } = renderer;
        public WP Pass { get; } = pass;
        public Color Light { get; set; } = Color.White;
    }

    static readonly Dictionary<Renderer, Dyn> dyn = [];
    static readonly List<Dyn> dynList = [];
    static readonly Dictionary<Renderer, PR> prMap = [];
    static readonly List<PR> prList = [];
    static double dynNext;

    public static int DynCount => dynList.Count;
    public static int WeaponPassRenderers => prList.Count;

    /// <summary>Breathes between 0.45 and 0.75.</summary>
    public static float Luminosity => 0.6f + 0.15f * Wave(4);

    /// <summary>Takes over the tint of a renderer that has a record; false for all others.</summary>
    public static bool TryLight(Renderer renderer, Color light)
    {
        if (prMap.TryGetValue(renderer, out var pass))
        {
            pass.Light = light;
            PWrite(pass, Clock.Game * 1000);
            return true;
        }
        if (!dyn.TryGetValue(renderer, out var record))
            return false;
        // A fixed light ignores the new one, but the answer is still true, because the colour of
        // this renderer is written from its record.
        if (!record.HasFixedLight)
            record.Light = light;
        Write(record, Luminosity);
        return true;
    }

    /// <summary>To be called late in every frame, after all models have moved.</summary>
    public static void Tick()
    {
        // Both run in every frame, so they must stay above the early return that spaces out the
        // item colours.
        PassTick();
        LuckAuraTick();
        if (dynList.Count == 0 || Clock.Game < dynNext)
            return;
        dynNext = Clock.Game + WRITE_EVERY;
        float luminosity = Luminosity;
        // Backwards, so that RemoveAt shifts only entries that were already visited.
        for (int i = dynList.Count - 1; i >= 0; i--)
        {
            var record = dynList[i];
            if (!record.Renderer.Alive())
            {
                dynList.RemoveAt(i);
                dyn.Remove(record.Renderer);
            }
            else if (record.IsAnimated && record.Renderer.WasSeen)
            {
                Write(record, luminosity);
            }
        }
    }

    static void PassTick()
    {
        for (int i = prList.Count - 1; i >= 0; i--)
        {
            var pass = prList[i];
            if (!pass.Renderer.Alive())
            {
                prList.RemoveAt(i);
                prMap.Remove(pass.Renderer);
            }
            else if ((pass.Pass.Light ?? (object?)pass.Pass.Offset) is not null && pass.Renderer.WasSeen)
            {
                // Only a Light or Offset function needs this. A constant Scroll is written once,
                // when the pass is applied.
                PWrite(pass, Clock.Game * 1000);
            }
        }
    }

    /// <summary>The record of a renderer, made when it is new.</summary>
    static Dyn Reg(Renderer renderer)
    {
        if (!dyn.TryGetValue(renderer, out var record))
        {
            dyn.Add(renderer, record = new(renderer));
            dynList.Add(record);
        }
        return record;
    }

    static void Write(Dyn d, float luminosity)
    {
        var (light, tint) = (d.Light, TintOf(d, luminosity));
        // Each channel stops at 0: a light of 0.5 with Darker at 0.7 gives 0, not -0.2.
        if (d.Darker > 0)
            light = new(MathF.Max(light.R - d.Darker, 0), MathF.Max(light.G - d.Darker, 0), MathF.Max(light.B - d.Darker, 0));
        float exposure = ShaderValues.Global.GetFloat(EXPOSURE), strength = d.FollowsExposure && exposure > 0.01f ? exposure : 1;
        var own = d.Multiplier * tint;
        // Only 30 % of the item's own colour reaches a mesh with skin: a multiplier of 0.8 becomes
        // 0.94.
        if (d.HasSkin)
            own = Color.Lerp(Color.White, own, 0.3f);
        var colour = (own * light * strength).WithAlpha(1);
        (d.Renderer.OwnValues ??= new()).Set(Material.COLOR, colour);
        if (d.BlendSlots is null)
            return;

        // An exposure of 2 halves the pulse. Where the record follows the exposure, this cancels
        // the doubling that is already in the colour.
        float pulse = BlendLight(d.Pulse) / MathF.Max(exposure, 1);
        // Drawn once for each write, so all additive slots of a renderer jump together. A Jitter
        // of 1 moves u alone, 2 moves both axes.
        float u = d.Jitter >= 1 ? RandomTenth() : 0, v = d.Jitter >= 2 ? RandomTenth() : 0;
        foreach (int slot in d.BlendSlots)
        {
            if (d.Renderer.GetOwnValues(slot) is not { } values)
                d.Renderer.SetOwnValues(slot, values = new());
            values.Set(Material.COLOR, (colour * pulse).WithAlpha(1));
            if (d.Jitter != 0)
                values.Set(Material.MAIN_TEXTURE_PLACE, new Vector4(1, 1, u, v));
        }
    }

    static void PWrite(PR record, double t)
    {
        var pass = record.Pass;
        // Some light functions dip below zero: L1 goes down to -0.2, which becomes 0 here. The
        // time t is in milliseconds, unlike Clock.Game.
        float strength = pass.Light is { } light ? MathF.Max((float)light(t), 0) : 1, exposure = ShaderValues.Global.GetFloat(EXPOSURE);
        if (pass.Kind is WK.Add or WK.Mul && exposure > 1)
            strength /= exposure;
        var colour = pass.Colour * strength;
        if (pass.IsLit)
            colour *= record.Light;

        var values = record.Renderer.OwnValues ??= new();
        values.Set(Material.COLOR, colour.WithAlpha(1));
        if (pass.Offset?.Invoke(t) is { } offset)
            values.Set(Material.MAIN_TEXTURE_PLACE, new Vector4(1, 1, offset.X, offset.Y));
        if (pass.Scroll != default)
            values.Set(UV_SCROLL, new Vector4(pass.Scroll, 0, 0));
    }

    /// <summary>
    /// Luminosity runs from 0.45 to 0.75, which takes the red of Warm and the blue of Cool from
    /// about 0.94 to 1.16.
    /// </summary>
    static Color TintOf(Dyn d, float luminosity) => d.Tint switch
    {
        // A sheen that comes and goes, never darker than the item by much.
        Tint.Warm => new(0.6f + 0.75f * luminosity, 0.5f + 0.6f * luminosity, 0.45f + 0.6f * luminosity),
        Tint.Cool => new(0.4f + 0.6f * luminosity, 0.5f + 0.65f * luminosity, 0.6f + 0.75f * luminosity),
        Tint.Steady => new(d.Factor, d.Factor, d.Factor),
        Tint.Card => CardLumi(),
        _ => Color.White,
    };

    static Color CardLumi()
    {
        // Adding 1.2 keeps the light above zero: it runs from 0.08 to 0.88 in a cycle of about 4.2
        // seconds.
        float light = 0.4f * (Wave(1.5) + 1.2f);
        return new(light, light, light);
    }

    /// <summary>
    /// Narrow runs from 0.7 to 1.1, Wide from 0.4 to 1 and Bright from 0.6 to 1. Flicker follows no
    /// wave but is drawn anew at each write.
    /// </summary>
    static float BlendLight(Pulse pulse) => pulse switch
    {
        Pulse.Narrow => 0.9f + 0.2f * Wave(4),
        Pulse.Wide => 0.7f + 0.3f * Wave(4),
        Pulse.Bright => 0.8f + 0.2f * Wave(4),
        Pulse.Flicker => Dice.Main.Range(0, 11) * 0.1f,
        _ => 1,
    };

    /// <summary>
    /// The speed is in radians per second: 4 gives a cycle of about 1.57 seconds. All waves of one
    /// speed keep step, as they share the game clock.
    /// </summary>
    static float Wave(double speed) => (float)Math.Sin(speed * Clock.Game);
}
