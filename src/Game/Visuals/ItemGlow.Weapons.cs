using System.Collections.Frozen;
using Orvane.Engine;

namespace Orvane;

// Weapons with parts that shine and pulse.
partial class ItemGlow
{
    /// <summary>The source mesh that shines (-2 for all), how it pulses, and how many texture axes jump about.</summary>
    static readonly FrozenDictionary<int, (int Mesh, Pulse Pulse, int Jitter)> WeaponBlendTable = TableText.Read("""
        5:1,1,0 10:1,3,0 13:1,1,0 14:1,3,1 1028:1,4,0 1029:0,1,0 1030:1,3,0 1536:1,3,0 2054:-2,3,0 2061:-2,3,0 2062:-2,3,0 2064:-2,2,0
        2560:2,1,0 2565:2,1,2 2566:-2,3,0 2567:1,5,0 2568:-2,2,0 2569:1,1,0 2571:2,3,0 3083:1,3,0 3084:1,3,0 3085:1,3,0 3086:1,1,2
        """, row =>
    {
        int[] values = Array.ConvertAll(row.Split(','), TableText.Int);
        return (values[0], (Pulse)values[1], values[2]);
    });

    /// <summary>The source mesh to load as additive; -1 for none.</summary>
    public static int WeaponBlendMesh(int item) =>
        FxWeaponBlend && WeaponBlendTable.TryGetValue(item, out var blend) ? blend.Mesh : SmdModelLoader.NONE;

    public static void ApplyWeaponBlend(SceneObject? weapon, int item)
    {
        if (weapon is null || !FxWeaponBlend || !WeaponBlendTable.TryGetValue(item, out var blend))
            return;
        foreach (var renderer in BaseRenderers(weapon))
        {
            int[] slots = [.. Enumerable.Range(0, renderer.MaterialCount).Where(slot => IsAdditive(renderer.GetMaterial(slot)))];
            if (slots.Length == 0)
                continue;
            var record = Reg(renderer);
            (record.BlendSlots, record.Pulse, record.Jitter) = (slots, blend.Pulse, blend.Jitter);
            Write(record, Luminosity);
        }
    }

    /// <summary>The switch that weapons of this kind belong to; null for everything else.</summary>
    public static string? WeaponFxClass(int item) => item < 0 ? null : new ItemCode(item) switch
    {
        (0, >= 32 and <= 35) => "rf",
        (0, 21 or 23 or 25 or 28 or 31) or (5, 30) => "mg",
        (0 or 1 or 3, _) or (2, <= 6) => "dk",
        (2, 7 or 16) or (4, _) => "elf",
        (2, _) => "dl",
        (5, (>= 14 and <= 29) or 34 or 36) => "sum",
        (5, _) => "dw",
        (6, _) => "shield",
        _ => null,
    };

    public static bool WeaponFxKey(string? key) => key is not null && UiConfig.WeaponFx.Is(key, true);
    public static bool WeaponFxOn(int item) => WeaponFxKey(WeaponFxClass(item));
}
