/*
 * Measures the same forty players twice, first with their lights and then without, and prints the
 * differences in time and memory. Run starts no stage of its own, so a world has to be running
 * before the call. At the end it clears the players and the known resets.
 */
using Orvane.Engine;

namespace Orvane.Bench;

/// <summary>Forty players of the highest rank in one view: whole sets with ornaments, glowing weapons and wings, and twenty of them reborn as masters.</summary>
static class AuraBench
{
    const int PLAYERS = 40, MASTERS = 20, FRAMES = 500;

    static readonly int[] sets = [1, 29, 30, 31, 32, 33, 43], weapons = [19, 22, 23, 25, 26, 28, 1039, 1040, 1041, 1547, 2570, 2572, 2573, 2591, 2593, 2594], wings = [36, 37, 38, 39, 43];

    /// <summary>What their lights add to a frame.</summary>
    public static void Run()
    {
        var world = WorldEntityManager.GetOrCreate();
        world.ClearAll();
        // The names have to match those of the figures below, whose first twenty thereby become
        // masters.
        for (int i = 0; i < MASTERS; i++)
            MasterResets.Know($"Amigo{i}", 20);
        for (int i = 0; i < PLAYERS; i++)
        {
            // Ten columns and four rows: player 25 stands at 122 + 5 * 2 = 132 and 108 + 2 * 3 =
            // 114.
            int x = 122 + i % 10 * 2, y = 108 + i / 10 * 3;
            world.SpawnOrUpdateCharacter((ushort)(500 + i), x, y, x, y, i % 8 + 1, $"Amigo{i}", Look(i));
        }
        var (shining, shiningBytes) = Measure();

        // The figures and their gear stay, so that both measurements share the cost of drawing
        // them.
        foreach (var one in world.All)
            one.Equipment!.Orn15.ForEach(ornament => ornament.DestroyNow());
        Effect.EndAll<WornEffect>(_ => true);
        Effect.EndAll<MasterAura>(_ => true);
        var (plain, plainBytes) = Measure();
        Stage.Print("auras.ms", shining - plain, "ms");
        Stage.Print("auras.bytes", shiningBytes - plainBytes, "B");
        MasterResets.Known.Clear();
        world.ClearAll();
    }

    static RynAppearance Look(int i)
    {
        const int HIGHEST_GLOW = 7;
        int set = sets[i % sets.Length];
        // With 7 sets, 16 weapons and 5 wings a combination comes back only after 560 players, so
        // no two of the forty look alike.
        var look = RynAppearance.Empty(4) with
        {
            Weapon0 = weapons[i % weapons.Length], Wing = 6144 + wings[i % wings.Length],
            Helm = 3584 + set, Armor = 4096 + set, Pants = 4608 + set, Gloves = 5120 + set, Boots = 5632 + set,
        };
        Array.Fill(look.Levels, HIGHEST_GLOW);
        return look;
    }

    static (double Milliseconds, double Bytes) Measure() => (Stage.MeasureFrames(FRAMES), Stage.RunFrames(FRAMES).Bytes);
}
