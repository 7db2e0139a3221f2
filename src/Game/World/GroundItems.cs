/*
 * Keeps the things on the ground in step with the server. The Handle methods take packets apart
 * and end in Add or Remove; Add builds the object with its label, model and collider and files it
 * in items under its id. GroundItemLabels reads that dictionary through All. An entry can outlive
 * its object, so whoever walks over it tests Alive().
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What lies on the ground, by the server's ids.</summary>
static partial class GroundItems
{
    const int MONEY = 7183, PERSONAL = 6675;
    const float DROP_HEIGHT = 180, BOX = 80, LIGHT = 1.2f;

    static readonly Dictionary<ushort, GroundItem> items = [];
    static SceneObject? root;

    /// <summary>
    /// A live view of the dictionary: laying something down while walking over it breaks the walk.
    /// </summary>
    public static Dictionary<ushort, GroundItem>.ValueCollection All => items.Values;
    public static int Count => items.Count;

    /// <summary>Asks for a thing, for the hero or his pet.</summary>
    internal static Request PickUp(GroundItem item) => Request.Marked(0x22).Id(item.ServerId);

    /// <summary>A list of drops; in the classic protocol money comes as an item.</summary>
    public static void HandleDropped(ReadOnlySpan<byte> packet)
    {
        // The least an item can take, to keep the first reads inside the packet; each item's real
        // length is checked once it is known. The four bytes before it are two of id, then x and
        // y, so the first classic entry needs 5 + 4 + 12 = 21 bytes.
        const int CLASSIC = 12, SHORTEST = 5;
        if (packet.Length < 5)
            return;
        int at = 5, count = packet[4];
        for (int i = 0; i < count && at + 4 + (Protocol.Extended ? SHORTEST : CLASSIC) <= packet.Length; i++)
        {
            int itemAt = at + 4, length = ExtCodec.ItemLen(packet, itemAt);
            if (itemAt + length > packet.Length)
                return;
            bool isZen = !Protocol.Extended && packet[itemAt] == 15 && packet[itemAt + 5] >> 4 == 0xE;
            // Three bytes, the highest first, with the item's fourth byte left out: 0x01, 0x86,
            // 0xA0 make 100000.
            long amount = isZen ? packet[itemAt + 1] << 16 | packet[itemAt + 2] << 8 | packet[itemAt + 4] : 0;
            // The top bit of the first id byte marks a fresh drop, which falls and is heard.
            Add(PacketRouter.Id(packet, at), (packet[at] & 0x80) != 0, packet[at + 2], packet[at + 3], StoreItem.Read(packet, itemAt, 0), isZen, amount);
            at = itemAt + length;
        }
    }

    public static void HandleMoneyExtended(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 12)
            return;
        // Low byte first, without the top bit; here a byte of its own, packet[3], says whether the
        // drop is fresh.
        ushort id = (ushort)((packet[5] & 0x7F) << 8 | packet[4]);
        var money = new StoreItem { Group = 14, Number = 15, Raw = new byte[12] };
        Add(id, packet[3] != 0, packet[6], packet[7], money, zen: true, packet.U32LE(8));
    }

    public static void HandleRemoved(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        // A count too large ends with the packet: 3 announced in 9 bytes removes two.
        for (int i = 0, at = 5; i < packet[4] && at + 2 <= packet.Length; i++, at += 2)
            Remove(PacketRouter.Id(packet, at));
    }

    /// <summary>Lays something down, in place of what had its id.</summary>
    public static GroundItem Add(ushort id, bool fresh, int x, int y, StoreItem item, bool zen, long amount)
    {
        // Without this the old object would stay in the scene with no entry leading to it.
        Remove(id);
        if (!root.Alive())
            root = Scenes.Find("[GroundItems]") ?? new SceneObject("[GroundItems]");

        int code = zen ? MONEY : item.Code;
        if (code == PERSONAL)
            code = ItemIcons.PcType(13, 19, item.Level);
        // From the code rather than the item, so that height and angle suit the model that is
        // shown.
        int group = new ItemCode(code).Group;
        var centre = RynSpace.TileCenter(x, y);
        if (fresh)
            RynAudio.ItemDropped(item.Group, item.Number, zen, centre);

        var ground = new SceneObject($"Item_{id}", root).Add<GroundItem>();
        (ground.ServerId, ground.Item, ground.IsZen, ground.TileX, ground.TileY) = (id, item, zen, x, y);
        ground.Label = zen ? string.Format(Cultures.Player, "{0:N0} Zen", amount) : LabelText(item);
        float floor = RynSpace.GroundHeight(centre.X, centre.Z, 0);
        // Weapons lie higher.
        ground.BaseY = floor + (!zen && group <= 5 ? 70 : 30);
        // Set before ShowModel, which centres worn pieces and reads the light by this position.
        // Over a floor at 100 a fresh thing starts at 280 and comes to rest at 130, a weapon at
        // 170.
        ground.Owner.Position = centre with { Y = fresh ? floor + DROP_HEIGHT : ground.BaseY };
        if (fresh)
            ground.Throw();

        ShowModel(ground, code, group);
        ground.Owner.Add<BoxCollider>().Size = new(BOX);
        if (Layers.Find("Entity") is >= 0 and var layer)
            ground.Owner.SetLayerOfAll(layer);
        items[id] = ground;
        GroundItemLabels.Ensure();
        return ground;
    }

    public static void Remove(ushort id)
    {
        if (items.Remove(id, out var ground) && ground.Alive())
            ground.Owner.Destroy();
    }

    public static void Clear()
    {
        foreach (var ground in items.Values)
        {
            if (ground.Alive())
                ground.Owner.Destroy();
        }
        items.Clear();
    }

    public static void Reset() => Clear();

    static void ShowModel(GroundItem ground, int code, int group)
    {
        // Without a known model the thing still has its label and collider.
        if (!ItemModelTable.Items.TryGetValue(code, out var entry) || SmdModelLoader.Load(entry.Path, CharacterModelFactory.ConvertedAssetsRoot) is not { } model)
            return;
        ItemGlow.HideSkin(model);
        model.SetParent(ground.Owner);
        float scale = !ground.IsZen && group is 3 or 4 or 5 ? 0.7f : 0.8f;
        model.LocalRotation = RynSpace.ToEngine(ItemAngle(group, new ItemCode(code).Number, ground.IsZen)) * Turn.About(Vector3.UnitX, -90);
        model.LocalScale = new(scale, -scale, scale);
        // Worn pieces have their place on a body, far from where they lie.
        if (group is >= 7 and <= 11)
            model.Position += ground.Owner.Position - PictureStage.BoundsOf(model).Centre;
        if (!ground.IsZen)
            ApplyLooks(ground, model, code);
        var light = MapLoader.LightAt(ground.Owner.Position) * LIGHT;
        RynLighting.Apply(model, light, 1);
    }

    static void ApplyLooks(GroundItem ground, SceneObject model, int code)
    {
        var item = ground.Item;
        ItemGlow.ApplyLevel(model, code, item.Level);
        // Excellent wins over ancient here, while LabelColor asks for ancient first: a thing that
        // is both looks excellent under a green name.
        if (item.Excellent)
            ItemGlow.ApplyExcellent(model, code, null);
        else if (item.Ancient)
            ItemGlow.ApplyAncient(model, code);

        // By the code after Add's changes, not by the item's own.
        switch (code)
        {
            case ItemGlow.TalismanModel:
                ItemGlow.AttachLuckAura(ground.Owner, talisman: true);
                break;
            case ItemGlow.JewelOfLuckModel:
                ItemGlow.ApplyJewelOfLuck(model, icon: false);
                ItemGlow.AttachLuckAura(ground.Owner);
                break;
            case 7369 or 7370:
                ItemGlow.ApplyCofre(model, esmeralda: code == 7369, icon: false);
                break;
        }
        ItemGlow.ApplyChaosCard(model, code, icon: false);
    }

    /// <summary>How things lie, in the degrees of placed objects.</summary>
    public static Vector3 ItemAngle(int group, int number, bool zen) => group switch
    {
        _ when zen => new(0, 0, -45),
        0 or 1 => new(60, 0, -45),
        4 when number is >= 8 and <= 14 => new(90, 0, -45),
        >= 2 and <= 5 => new(0, 270, -45),
        6 => new(0, 270, 225),
        >= 8 and <= 10 => new(270, 0, -45),
        _ => new(0, 0, -45),
    };
}
