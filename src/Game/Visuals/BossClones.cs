using System.Collections.Frozen;
using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>Bosses that are drawn with the model of another monster, larger and shining. The server's operator can add some.</summary>
static class BossClones
{
    const float LARGER = 1.35f;

    /// <summary>The monster behind a boss and what sets it apart.</summary>
    public readonly record struct Def
    {
        public required int Of { get; init; }
        /// <summary>0 is a third larger than the monster itself.</summary>
        public float Scale { get; init; }
        /// <summary>Transparent for none.</summary>
        public Color Glow { get; init; }
        public int[] Modes { get; init; }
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

    static Dictionary<int, Def>? cur;
    static int curVersion = -1;
    static object? curSrc;

    /// <summary>The built-in bosses as the remote configuration changes them.</summary>
    public static IReadOnlyDictionary<int, Def> Table
    {
        get
        {
            var section = UiConfig.MonsterClones;
            if (cur is null || curVersion != UiConfig.Version || curSrc != section)
                (cur, curVersion, curSrc) = (Read(section), UiConfig.Version, section);
            return cur;
        }
    }

    public static Def? TryGet(int type) => Table.TryGetValue(type, out var clone) ? clone : null;

    public static string? NameOf(int type) => TryGet(type)?.Name;

    /// <summary>The ring under a boss; null for none.</summary>
    public static Color? AuraColor(int type, out float tiles)
    {
        tiles = 0;
        if (TryGet(type) is not { Aura: > 0 } clone)
            return null;
        tiles = clone.Aura;
        return clone.Glow.A > 0 ? clone.Glow : Color.White;
    }

    public static float BaseScale(int of) =>
        NpcModelTable.Scales.TryGetValue(of, out float scale) || NpcModelTableExt.Scales.TryGetValue(of, out scale) ? scale : 1;

    public static void Decorate(SceneObject? model, Def clone)
    {
        if (model is null)
            return;
        RynSpace.ApplyModelBasis(model, clone.Scale > 0 ? clone.Scale : BaseScale(clone.Of) * LARGER);
        float bright = MathF.Max(clone.Bright, 0);
        if (clone.Glow.A > 0)
            ItemGlow.Apply(model, clone.Modes ?? [], new(clone.Glow.R * bright, clone.Glow.G * bright, clone.Glow.B * bright, 1));
    }

    static Dictionary<int, Def> Read(Dictionary<string, object?>? section)
    {
        var table = new Dictionary<int, Def>(Embedded);
        foreach (var (name, value) in section ?? [])
        {
            if (!int.TryParse(name, NumberStyles.Integer, CultureInfo.InvariantCulture, out int type))
                continue;
            if (value is null)
            {
                table.Remove(type);
                continue;
            }
            if (value is not Dictionary<string, object?> members)
            {
                Log.Warning($"[BossClones] monsterClones.{name}: se esperaba un objeto");
                continue;
            }

            var clone = Read(members, table.GetValueOrDefault(type));
            if (clone.Of >= 1 && clone.Of != type)
            {
                table[type] = clone;
                continue;
            }
            Log.Warning($"[BossClones] monsterClones.{name}: falta \"of\" válido");
            table.Remove(type);
        }
        return table;
    }

    /// <summary>Members that are not given keep their value.</summary>
    static Def Read(Dictionary<string, object?> members, Def clone)
    {
        if (clone.Modes is null)
            clone = clone with { Modes = [1, 0], Bright = 1 };
        clone = clone with
        {
            Of = (int)UiConfig.Num(members, "of", clone.Of),
            Scale = UiConfig.Num(members, "scale", clone.Scale),
            Bright = UiConfig.Num(members, "bright", clone.Bright),
            Aura = UiConfig.Num(members, "aura", clone.Aura),
        };
        if (members.TryGetValue("glow", out object? glow))
        {
            if (glow is null or false)
                clone = clone with { Glow = default };
            else if (UiConfig.TryColor(glow as string, out var colour))
                clone = clone with { Glow = colour };
        }
        if (members.GetValueOrDefault("modes") is List<object?> modes)
            clone = clone with { Modes = [.. modes.OfType<double>().Where(mode => mode is >= 0 and <= 3).Select(mode => (int)mode)] };
        if (members.GetValueOrDefault("name") is string text)
            clone = clone with { Name = text.Length > 0 ? text : null };
        return clone;
    }
}
