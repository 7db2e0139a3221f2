using System.Collections.Frozen;

namespace Orvane;

// Which model shows an item, how it is turned, and how much it shines.
partial class ItemIcons
{
    /// <summary>Degrees, and the size in a bag.</summary>
    readonly record struct Pose(float X, float Y, float Z, float Size);

    const int FIRST_EVENT = 8338, EVENT_GROUP = 16;

    // Read on first use: what it is made of stands in another file.
    static FrozenDictionary<int, Pose>? poses;

    /// <summary>Items whose glow is not that of their level.</summary>
    static readonly FrozenDictionary<int, int> ownGlow = TableText.Read("""
        6144-6150:0 6155:0 6180-6187:0 6193-6194:0 6283-6284:0 6286-6287:0 6686:0 6706:0 6708-6709:0 7209-7212:0 7232:0 8342-8343:0
        8345-8346:0 8350-8351:0 8354:0
        6159:8 6174-6175:8 6280-6282:8 6285:8 6659:8 6666:8 7180-7182:8 7184:8 7190:8 7193-7194:8 7199:8 8338-8339:8 8347:8 8353:8
        6151:9 6156-6158:9 6160-6163:9 6188-6191:9 7188:9
        6695-6698:13 7219:13
        """, TableText.Int);

    /// <summary>The code of the model that stands for an item: its own, another item's, or from 8338 on one that events brought.</summary>
    public static int PcType(int group, int number, int level) => (group * 512 + number, level) switch
    {
        (6667, 1) => 8356,
        (6670, 1) => 8354,
        (6675, 1) => 19,
        (6675, 2) => 2066,
        (6675, _) => 2570,
        (6676, 0) => 8353,
        (6676, <= 3) => 8352,
        (7177, 1) => 8345,
        (7179, >= 1 and <= 3) => 8341 + level,
        (7179, 5 or 6) => 8341 + level,
        (7179, >= 8 and <= 12) => 8348,
        (7179, 13) => 8344,
        (7179, 14 or 15) => 8343,
        (7189, 1 or 2) => 8349,
        (7191, 1) => 8350,
        (7192, 1) => 8351,
        (ItemGlow.JewelOfLuckModel, _) => 6159,
        (7369 or 7370, _) => 8348,
        (ItemGlow.TalismanModel, _) => 7264,
        var (code, _) => code,
    };

    /// <summary>The level by which a model shines.</summary>
    static int GlowOf(int model, int level) => model switch
    {
        2055 or 2063 => level == 0 ? 0 : 2 * level + 1,
        >= 7185 and <= 7187 => level <= 6 ? level / 2 : 13,
        8344 => level == 13 ? 13 : 9,
        8348 => 2 * level - 15,
        8349 => level - 1,
        8352 => level + 7,
        _ => ownGlow.GetValueOrDefault(model, level),
    };

    static Pose PoseOf(int model, int level)
    {
        if (model == ORB)
            return level switch { 0 => new(180, 0, 0, 3.5f), 1 => new(270, 90, 0, 3.5f), 2 => new(90, 0, 0, 3.5f), _ => new(0, 0, 0, 3.5f) };
        poses ??= ReadPoses();
        var pose = poses.TryGetValue(model, out var own) ? own : groupPoses[Math.Min(model / 512, EVENT_GROUP)];
        return float.IsNaN(pose.Z) ? pose with { Z = RynGameData.Attr(model / 512, model % 512).TwoHand ? 25 : 15 } : pose;
    }

    static FrozenDictionary<int, Pose> ReadPoses() =>
        ownPoses.SelectMany(row => TableText.Numbers(row.Models).Select(model => (model, row.Pose))).ToFrozenDictionary(row => row.model, row => row.Pose);
}
