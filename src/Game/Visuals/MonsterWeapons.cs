/*
 * Hangs item models on the hand bones of monsters. Attach by type looks the monster up in Table
 * and passes the four numbers of its row to the other Attach, which reads the monster's model file
 * and calls Hold once for each hand. Hold turns a bone number into a bone name, finds that bone in
 * the scene and puts the loaded weapon below it. Weapons use the codes of ItemModelTable, so 518
 * is 1 * 512 + 6, number 6 of group 1.
 */
using System.Collections.Frozen;
using Orvane.Engine;

namespace Orvane;

/// <summary>Arms monsters whose models have empty hands.</summary>
static class MonsterWeapons
{
    /// <summary>Two item type codes or -1, and the numbers of the bones that hold them in the model file.</summary>
    static readonly FrozenDictionary<int, int[]> Table = TableText.Read("""
        0:518,-1,42,33 1:4,-1,19,14 4:1543,-1,42,33 5:7,3081,19,14 6:2562,-1,41,32 7:514,514,41,32 8:1544,-1,42,33 9:2563,-1,41,32 10:13,-1,26,36
        13:2562,-1,29,38 17:520,-1,41,32 18:2564,-1,30,39 23:519,3082,30,39 25:2561,-1,26,35 26:512,-1,31,22 78:512,-1,31,22 28:1537,-1,24,19
        29:2058,-1,25,16 31:8,8,39,30 33:1025,3073,31,22 35:520,520,30,39 38:1545,-1,17,28 67:1545,-1,17,28 40:14,-1,30,39 41:1027,-1,42,33
        47:2061,-1,30,39 52:2061,-1,30,39 48:2566,-1,52,65 54:-1,2062,20,33 151:-1,2062,20,33 57:2062,-1,23,23 83:2062,-1,23,23 58:16,-1,43,43
        82:16,-1,43,43 59:2568,-1,43,43 64:-1,2051,39,39 85:-1,2051,39,39 91:-1,2051,39,39 97:-1,2051,39,39 114:-1,2051,39,39 120:-1,2051,39,39
        126:-1,2051,39,39 137:-1,2051,39,39 139:-1,2051,39,39 429:-1,2051,39,39 71:18,3086,36,45 74:18,3086,36,45 72:17,-1,30,39 80:2567,-1,52,65
        86:520,520,33,20 92:520,520,33,20 98:520,520,33,20 115:520,520,33,20 121:520,520,33,20 127:520,520,33,20 140:520,520,33,20 430:520,520,33,20
        88:1030,-1,30,39 94:1030,-1,30,39 111:1030,-1,30,39 117:1030,-1,30,39 123:1030,-1,30,39 129:1030,-1,30,39 142:1030,-1,30,39 432:1030,-1,30,39
        89:2560,-1,33,42 95:2560,-1,33,42 112:2560,-1,33,42 118:2560,-1,33,42 124:2560,-1,33,42 130:2560,-1,33,42 143:2560,-1,33,42 433:2560,-1,33,42
        145:1546,-1,56,42 148:1546,-1,56,42 175:1546,-1,56,42 178:1546,-1,56,42 183:1546,-1,56,42 186:1546,-1,56,42 191:1546,-1,56,42
        194:1546,-1,56,42 261:1546,-1,56,42 264:1546,-1,56,42 269:1546,-1,56,42 272:1546,-1,56,42 332:1546,-1,56,42 336:1546,-1,56,42 160:13,13,41,51
        161:13,13,41,51 180:13,13,41,51 181:13,13,41,51 188:13,13,41,51 189:13,13,41,51 196:13,13,41,51 197:13,13,41,51 266:13,13,41,51
        267:13,13,41,51 274:13,13,41,51 337:13,13,41,51 338:13,13,41,51 162:16,16,33,42 164:16,16,33,42 166:16,16,33,42 168:16,16,33,42
        170:16,16,33,42 172:16,16,33,42 426:16,16,33,42 275:-1,2571,29,49
        """, row => Array.ConvertAll(row.Split(','), TableText.Int));

    /// <summary>The items that a type gets into its hands.</summary>
    public static int[] Of(int type) => Table.TryGetValue(type, out int[]? row) ? row[..2] : [];

    /// <summary>False for types that need no weapons.</summary>
    public static bool Attach(SceneObject? model, int type, string monsterFile)
    {
        if (model is null || !Table.TryGetValue(type, out int[]? row))
            return false;
        Attach(model, monsterFile, row[0], row[1], row[2], row[3]);
        // True means that the type has a row, even if a file or a bone was missing and nothing was
        // hung.
        return true;
    }

    /// <summary>
    /// Bypasses Table and fills one hand: 2067 is 4 * 512 + 19, a crossbow, and 2565 is 5 * 512 +
    /// 5, a staff.
    /// </summary>
    public static void AttachChaosCastlePair(SceneObject? model, string monsterFile) =>
        Attach(model, monsterFile, monsterFile == "Monster72" ? 2067 : 2565, -1, 33, 42);

    /// <summary>
    /// The file must be the one the model was built from, because the bone numbers count only
    /// within it and its bone names are then looked up in the scene. If it can't be parsed, both
    /// hands stay empty.
    /// </summary>
    public static void Attach(SceneObject? model, string monsterFile, int weapon0, int weapon1, int bone0, int bone1)
    {
        string path = Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, "Monster", monsterFile + ".smd");
        if (model is null || SmdModelLoader.Parse(path) is not { } parsed)
            return;
        Hold(model, parsed, 0, weapon0, bone0);
        Hold(model, parsed, 1, weapon1, bone1);
    }

    static void Hold(SceneObject model, SmdModelLoader.ParsedSmd parsed, int slot, int weapon, int boneId)
    {
        // Bone numbers come from the file and need not equal positions in the arrays, so the
        // position is found first and then used to index the names.
        int bone = Array.IndexOf(parsed.BoneIds, boneId);
        // An empty hand ends here too: -1 is no key in Items, so it needs no test of its own.
        if (!ItemModelTable.Items.TryGetValue(weapon, out var entry) || bone < 0 || model.FindBelow(parsed.Skeleton.Names[bone], except: "Equip_") is not { } hand)
            return;
        int blendMesh = ItemGlow.WeaponBlendMesh(weapon);
        if (SmdModelLoader.Load(entry.Path, CharacterModelFactory.ConvertedAssetsRoot, blendMesh) is not { } held)
            return;
        // The blend mesh was already passed to Load; the glow can only be applied now, to the
        // finished object.
        if (blendMesh != SmdModelLoader.NONE)
            ItemGlow.ApplyWeaponBlend(held, weapon);
        // The slot keeps two equal weapons apart: type 7 holds 514 twice, as
        // Equip_MonsterWeapon0_Axe03 and Equip_MonsterWeapon1_Axe03. The name must begin with
        // "Equip_", the prefix the bone search excludes.
        held.Name = $"Equip_MonsterWeapon{slot}_{entry.File}";
        held.SetParent(hand);
        held.SetLayerOfAll(model.Layer);
    }
}
