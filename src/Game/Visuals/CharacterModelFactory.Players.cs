/*
 * Puts together the bodies of players from five pieces, helm to boots, each an item's model or the
 * bare one of the class. BuildPlayer fills a root through AddPieces, or with a single guard body
 * in the Chaos Castle, and Dress then adds size, motions and equipment. ResolveArmorPiecePath
 * decides which file an item means for a class; FilesOf uses the same rule to name the files
 * without loading them.
 */
using Orvane.Engine;

namespace Orvane;

partial class CharacterModelFactory
{
    // In these sets rage fighters wear their own pieces.
    static readonly int[] MonkCommon = [5, 6, 8, 9];

    // By piece: helm, armour, pants, gloves, boots.
    static readonly string[] BodyPieceNames = ["HelmClass", "ArmorClass", "PantClass", "GloveClass", "BootClass"];
    /// <summary>
    /// Indexed by item group less 7, as is the next table, so the order must remain helm, armour,
    /// pants, gloves, boots.
    /// </summary>
    static readonly string[] SummonerSets = ["MODEL_HELM2", "MODEL_ARMOR2", "MODEL_PANTS2", "MODEL_GLOVES2", "MODEL_BOOTS2"];
    // No gloves were made for them: that set is empty, and the ordinary ones are worn.
    static readonly string[] MonkSets = ["MODEL_HELM_MONK", "MODEL_ARMOR_MONK", "MODEL_PANTS_MONK", "MODEL_GLOVES_MONK", "MODEL_BOOTS_MONK"];

    /// <summary>In the Chaos Castle all look alike.</summary>
    public static bool CcGuardOn => MapAttributes.InChaosCastle && Section.Gfx("cc").Amount("guard", 1) >= 0.5f;

    /// <summary>Some maps prescribe what players look like.</summary>
    public static RynAppearance ForCurrentMap(RynAppearance look) => CcGuardOn && !look.CcGuard ? ChaosCastleGuard(look) : look;

    /// <summary>The outfit in which nobody knows who is who. Only the class stays.</summary>
    public static RynAppearance ChaosCastleGuard(RynAppearance look)
    {
        // Starts from an empty look instead of changing the given one, so that armour, wings,
        // mount and levels can't give anybody away.
        var guard = RynAppearance.Empty(look.ServerClass);
        (guard.Weapon0, guard.Weapon1) = BaseClass(look.ServerClass) switch
        {
            HeroClass.Knight or HeroClass.Gladiator or HeroClass.Lord or HeroClass.Fighter => (16, 16),
            HeroClass.Elf => (2067, -1),
            _ => (2565, -1),
        };
        // Makes BuildPlayer use the guard's body and keeps ForCurrentMap from replacing the look a
        // second time.
        guard.CcGuard = true;
        return guard;
    }

    /// <summary>The bare body of a class.</summary>
    public static SceneObject? BuildPlayerBody(string name, int serverClass) => BuildPlayer(name, RynAppearance.Empty(serverClass), safeZone: true);

    /// <summary>A dressed player; null when the models are missing.</summary>
    public static SceneObject? BuildPlayer(string name, RynAppearance look, bool safeZone)
    {
        var root = new SceneObject(name);
        // The ordinary pieces are the fallback when the guard's body is missing. The player fails
        // only when not a single piece could be loaded; one or more gaps are accepted.
        if (!(look.CcGuard && AddGuardBody(root)) && AddPieces(root, look) == 0)
        {
            root.DestroyNow();
            return null;
        }
        return Dress(root, look, 1, safeZone);
    }

    /// <summary>The model of an armour piece as this class wears it; null for items without one.</summary>
    public static string? ResolveArmorPiecePath(int item, int serverClass)
    {
        var (group, number) = new ItemCode(item);
        var baseClass = BaseClass(serverClass);
        // The place in the list is the place in the rage fighters' table: number 8 gives 2. Other
        // numbers give -1 and keep the common model.
        int common = Array.IndexOf(MonkCommon, number);
        // Keeps group - 7 within 0 to 4, the bounds of the set tables. Weapons, wings and the like
        // go straight to the item table.
        if (group is >= 7 and <= 11)
        {
            (string Set, int Place)? variant = baseClass switch
            {
                HeroClass.Summoner when number is 10 or 11 => (SummonerSets[group - 7], number - 10),
                HeroClass.Lord when group == 7 && number is 0 or 5 or 6 or 8 or 9 => ("MODEL_MASK_HELM", number),
                HeroClass.Fighter when common >= 0 => (MonkSets[group - 7], common),
                _ => null,
            };
            // A variant without an entry is no failure: the search goes on with the model that all
            // classes share. This is how a rage fighter gets ordinary gloves.
            if (variant is { } key && ItemModelTable.ClassVariants.TryGetValue(key, out var own))
                return own.Path;
        }
        return ItemModelTable.Items.TryGetValue(item, out var entry) ? entry.Path : null;
    }

    /// <summary>The models that a player's look is made of, as far as its items tell.</summary>
    public static IEnumerable<string> FilesOf(RynAppearance look)
    {
        foreach (string piece in PiecesOf(look))
            yield return piece;
        // Codes that have no entry in the table, such as that of an empty hand, are left out.
        foreach (int item in (int[])[look.Weapon0, look.Weapon1, look.Wing])
        {
            if (ItemModelTable.Items.TryGetValue(item, out var entry))
                yield return entry.Path;
        }
    }

    /// <summary>
    /// Follows the choice AddPieces makes for each piece, so a change to one belongs in the other
    /// too.
    /// </summary>
    static IEnumerable<string> PiecesOf(RynAppearance look)
    {
        int[] worn = [look.Helm, look.Armor, look.Pants, look.Gloves, look.Boots];
        for (int i = 0; i < worn.Length; i++)
            yield return (worn[i] >= 0 ? ResolveArmorPiecePath(worn[i], look.ServerClass) : null) ?? BarePiecePath(i, look.ServerClass);
    }

    /// <summary>
    /// Class 16 has skin 4 and wears HelmClass05, class 2 has skin 7 and wears HelmClass201, class
    /// 3 has skin 14 and wears HelmClass301. Numbers out of range count as skin 15, which ends in
    /// 302.
    /// </summary>
    static string BarePiecePath(int piece, int serverClass) =>
        AssetPath($"Player/{BodyPieceNames[piece]}{BodySuffix(SkinIndexForServerClass(serverClass))}.smd");

    static bool AddGuardBody(SceneObject root)
    {
        if (SmdModelLoader.Load(AssetPath("Player/Angel.smd"), ConvertedAssetsRoot, smooth: true) is not { } body)
        {
            Log.Warning("[CC] falta Player/Angel.smd: se usa el cuerpo normal");
            // The root is still empty at this point, so BuildPlayer can go on to fill it with
            // pieces.
            return false;
        }
        body.Name = "Piece0_Angel";
        body.SetParent(root);
        return true;
    }

    static int AddPieces(SceneObject root, in RynAppearance look)
    {
        int[] worn = [look.Helm, look.Armor, look.Pants, look.Gloves, look.Boots];
        int count = 0;
        // All pieces of a body move as one.
        SkeletonPose? bones = null;
        for (int i = 0; i < worn.Length; i++)
        {
            string bare = BarePiecePath(i, look.ServerClass);
            string path = (worn[i] >= 0 ? ResolveArmorPiecePath(worn[i], look.ServerClass) : null) ?? bare;
            var piece = SmdModelLoader.Load(path, ConvertedAssetsRoot, smooth: true, body: bones);
            // An item whose model doesn't load leaves the bare piece instead of a hole in the
            // body. When the path is the bare one already, a second try would be pointless.
            if (piece is null && worn[i] >= 0 && path != bare)
                piece = SmdModelLoader.Load(bare, ConvertedAssetsRoot, smooth: true, body: bones);
            if (piece is null)
                continue;
            // The first piece that loads lends its skeleton to those after it. That need not be
            // the helm, as pieces that fail are skipped.
            bones ??= piece.Skeleton;

            piece.Name = $"Piece{i}_{Path.GetFileNameWithoutExtension(path)}";
            piece.SetParent(root);
            count++;
            // Bare pieces have no level or glow. Slots 0 and 1 belong to the weapons, so the helm
            // is slot 2 and the boots are 6.
            if (worn[i] >= 0)
                ApplyLooks(piece, worn[i], look, slot: i + 2, path);
        }
        return count;
    }

    static void ApplyLooks(SceneObject piece, int item, in RynAppearance look, int slot, string path)
    {
        int level = look.Levels is null ? 0 : look.ItemLevel(slot);
        ItemGlow.ApplyLevel(piece, item, level);
        ItemGlow.ApplyTint(piece, item, level);
        ItemGlow.ApplyMgBab2(piece, item, level);
        int bit = RynAppearance.SlotBit(slot);
        // A piece marked as both shows only the excellent look.
        if ((look.ExcMask & bit) != 0)
            ItemGlow.ApplyExcellent(piece, item, path);
        else if ((look.AncMask & bit) != 0)
            ItemGlow.ApplyAncient(piece, item);
    }

    /// <summary>Makes a player of a body: its size, motions and equipment.</summary>
    static SceneObject Dress(SceneObject root, in RynAppearance look, float scale, bool safeZone)
    {
        RynSpace.ApplyModelBasis(root, scale);
        var animator = root.Add<SmdAnimator>();
        ConfigurePlayerClips(animator, look);
        var equipment = root.Add<EquipmentVisual>();
        // Has to be set before Refresh, which is given nothing but the safe zone.
        equipment.Appearance = look;
        equipment.Refresh(safeZone);
        // Starts on foot and at rest even for riders and flyers; callers that want another pose
        // play it afterwards.
        animator.Play("stop");
        return root;
    }
}
