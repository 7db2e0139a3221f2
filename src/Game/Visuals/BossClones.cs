/*
 * Holds the bosses that borrow another monster's model, and applies their size, glow and ring.
 * Table starts from the built-in entries, lays the "monsterClones" section over them and keeps the
 * result until that section changes. The lookups by type all go through it. Decorate takes a
 * definition already found and applies it to a loaded model.
 */
using System.Collections.Frozen;
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>Bosses that are drawn with the model of another monster, larger and shining. The server's operator can add some.</summary>
static class BossClones
{
    /// <summary>
    /// Used when a boss gives no scale: a monster with a base scale of 1.2 is then drawn at 1.62.
    /// </summary>
    const float LARGER = 1.35f;

    /// <summary>The monster behind a boss and what sets it apart.</summary>
    public readonly record struct Def
    {
        /// <summary>
        /// The type whose model is drawn. Read refuses a value below 1 or equal to the boss's own
        /// type.
        /// </summary>
        public required int Of { get; init; }
        /// <summary>0 is a third larger than the monster itself.</summary>
        public float Scale { get; init; }
        /// <summary>Transparent for none.</summary>
        public Color Glow { get; init; }
        /// <summary>
        /// Null in a default Def, which is how Read tells a new boss from one it is changing.
        /// </summary>
        public int[] Modes { get; init; }
        /// <summary>
        /// Multiplies the glow colour; Decorate treats a negative value as 0.
        /// </summary>
        public float Bright { get; init; }
        /// <summary>The size of the ring on the ground, in tiles; 0 for none.</summary>
        public float Aura { get; init; }
        public string? Name { get; init; }
    }

    static readonly FrozenDictionary<int, Def> Embedded = new Dictionary<int, Def>
    {
        [704] = new() { Of = 275, Scale = 2, Glow = new(1, 0.6f, 0.3f, 1), Modes = [1, 0], Bright = 1, Aura = 1.8f, Name = "Golden Rurovu" },
        [705] = new() { Of = 576, Scale = 2.1f, Glow = new(1, 0.3f, 0.8f, 1), Modes = [1, 0], Bright = 1, Aura = 2.4f, Name = "Narcondra Boss" },
        [706] = new() { Of = 572, Scale = 2, Glow = new(1, 0.7f, 0.3f, 1), Modes = [1, 0], Bright = 1, Aura = 2.4f, Name = "Gollock Boss" },
        [707] = new() { Of = 25, Scale = 2.2f, Glow = new(0.55f, 0.82f, 1, 1), Modes = [0, 1], Bright = 1, Aura = 2, Name = "Ice Queen Boss" },
    }.ToFrozenDictionary();

    /// <summary>
    /// The section is stored with the table made from it, so that a changed section can be noticed.
    /// </summary>
    static (Section Settings, Dictionary<int, Def> Table)? made;

    /// <summary>The built-in bosses as the remote configuration changes them.</summary>
    public static IReadOnlyDictionary<int, Def> Table
    {
        get
        {
            var settings = Section.Of("monsterClones");
            if (made?.Settings != settings)
                made = (settings, Read(settings));
            return made!.Value.Table;
        }
    }

    public static Def? TryGet(int type) => Table.TryGetValue(type, out var clone) ? clone : null;

    public static string? NameOf(int type) => TryGet(type)?.Name;

    /// <summary>The ring under a boss; null for none.</summary>
    public static Color? AuraColor(int type, out float tiles)
    {
        tiles = 0;
        // Fails both for a type that is no clone and for a clone without a ring; tiles is then 0.
        if (TryGet(type) is not { Aura: > 0 } clone)
            return null;
        tiles = clone.Aura;
        // A boss with a ring but no glow gets a white ring.
        return clone.Glow.A > 0 ? clone.Glow : Color.White;
    }

    /// <summary>
    /// NpcModelTable goes first, NpcModelTableExt fills its gaps, and 1 stands for a type in
    /// neither.
    /// </summary>
    public static float BaseScale(int of) =>
        NpcModelTable.Scales.TryGetValue(of, out float scale) || NpcModelTableExt.Scales.TryGetValue(of, out scale) ? scale : 1;

    public static void Decorate(SceneObject? model, Def clone)
    {
        if (model is null)
            return;
        // A given Scale replaces the monster's own scale and is not multiplied with it: 704 is
        // drawn at 2 whatever the scale of 275.
        RynSpace.ApplyModelBasis(model, clone.Scale > 0 ? clone.Scale : BaseScale(clone.Of) * LARGER);
        float bright = MathF.Max(clone.Bright, 0);
        // Bright at 0.5 turns a glow of (1, 0.6, 0.3) into (0.5, 0.3, 0.15). A transparent glow
        // leaves the model as it is.
        if (clone.Glow.A > 0)
            ItemGlow.Apply(model, clone.Modes ?? [], new(clone.Glow.R * bright, clone.Glow.G * bright, clone.Glow.B * bright, 1));
    }

    static Dictionary<int, Def> Read(Section settings)
    {
        // A copy, so the built-in entries stay whole for the next change of the configuration.
        var table = new Dictionary<int, Def>(Embedded);
        foreach (string name in settings.Keys)
        {
            if (!int.TryParse(name, NumberStyles.Integer, CultureInfo.InvariantCulture, out int type))
                continue;
            // An explicit null removes a boss, a built-in one included.
            if (settings[name] is null)
            {
                table.Remove(type);
                continue;
            }
            if (settings[name] is double or bool or string or List<object?>)
            {
                Log.Warning($"[BossClones] monsterClones.{name}: se esperaba un objeto");
                continue;
            }

            // A type not yet in the table starts from a default Def with Of at 0, so its entry
            // must give "of". A known boss may change a single member.
            var clone = Read(settings.Part(name), table.GetValueOrDefault(type));
            if (clone.Of >= 1 && clone.Of != type)
            {
                table[type] = clone;
                continue;
            }
            Log.Warning($"[BossClones] monsterClones.{name}: falta \"of\" válido");
            // An invalid "of" also takes out the built-in boss of that number.
            table.Remove(type);
        }
        return table;
    }

    /// <summary>Members that are not given keep their value.</summary>
    static Def Read(Section settings, Def clone)
    {
        // Null or false for "glow" switches it off, while a missing "glow" keeps the earlier
        // colour.
        bool isDark = settings.Keys.Contains("glow") && settings["glow"] is null or false;
        // Bright starts at 1 for a new boss, as the 0 of a default Def would make its glow black.
        // Modes outside 0 to 3 are dropped, and an empty name becomes null.
        return new()
        {
            Of = (int)settings.Amount("of", clone.Of),
            Scale = settings.Amount("scale", clone.Scale),
            Bright = settings.Amount("bright", clone.Modes is null ? 1 : clone.Bright),
            Aura = settings.Amount("aura", clone.Aura),
            Glow = isDark ? default : settings.Color("glow", clone.Glow),
            Modes = [.. settings.Numbers("modes", clone.Modes ?? [1, 0]).Where(mode => mode is >= 0 and <= 3)],
            Name = settings.Text("name", clone.Name ?? "") is { Length: > 0 } name ? name : null,
        };
    }
}
