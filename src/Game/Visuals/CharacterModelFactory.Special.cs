/*
 * Builds the figures that need code rather than a table row. BuildSpecialMonster first goes
 * through the types with a recipe of their own, then through a short list of statues made by
 * BuildNpc; for anything else it returns null, and the monster tables take over. The helpers below
 * it load a body for player motions, a figure from the skill folder, a Santa with his own coat, or
 * set up the look of the Doppelganger.
 */
using Orvane.Engine;

namespace Orvane;

// Types that are no ordinary monsters or NPCs: traps, gates, statues, figures of events.
partial class CharacterModelFactory
{
    /// <summary>Null for all types without a rule of their own, and when the model is missing.</summary>
    public static SceneObject? BuildSpecialMonster(int type, string name)
    {
        // A case that matches but finds no model returns null at once, without a look at the
        // statues. BuildMonsterCore then goes on to its tables and the default.
        switch (type)
        {
            case var _ when IsInvisibleTrap(type):
                // The trap is a real object with a name and a body, merely hidden.
                var trap = BuildPlayerBody(name, 0);
                if (trap is not null)
                    Hide(trap);
                return trap?.From("trampa invisible");
            case >= 152 and <= 158:
                return BuildSkillFigure("hellgate", name, SmdModelLoader.NONE, scale: 1, speed: 0.15f)?.From("Skill/HellGate (Gate to Kalima)");
            case 200:
                return BuildSkillFigure("Ball01", name, blendMesh: 2, scale: 1.8f, speed: 0.5f)?.From("Skill/Ball01 (Soccerball)");
            case 163 or 165 or 167 or 169 or 171 or 173 or 427:
                // Thrown anew for each figure, so two of the same type may differ. The weapons are
                // chosen by the file and need the same result.
                string file = Dice.Main.Chance(0.5f) ? "Monster72" : "Monster73";
                var fighter = BuildMonster(file, name).Scaled(0.9f);
                MonsterWeapons.AttachChaosCastlePair(fighter, file);
                return fighter?.From(file + " (Chaos Castle)");
            case 404:
                return BuildSkeletonPlayer(name, "unitedsoldier", 1, RynAppearance.Empty(0), safeZone: false)?.From("Skill/unitedsoldier (RYN Allies)");
            case 405:
                return BuildSkeletonPlayer(name, "illusionist", 1, RynAppearance.Empty(0), safeZone: false)?.From("Skill/illusionist (Illusion Sorcerer)");
            // Eight types for eight coats: 468 gives number 1 and 475 gives 8.
            case >= 468 and <= 475:
                return BuildSanta(name, type - 467)?.From($"NPC/xmassanta{type - 467}");
            case 538:
                return BuildPlayer(name, Doppelganger(), safeZone: false)?.From("jugador Dark Lord (Doppelganger)");
        }

        (string Model, float Scale, string Remark)? statue = type switch
        {
            105 => ("c_mon", 1, ""),
            380 => ("songsom", 1, " (Stone Statue)"),
            381 => ("allied", 1.2f, ""),
            382 => ("illusion", 1.2f, ""),
            383 => ("songko", 1.8f, ""),
            384 => ("songk2", 1.5f, ""),
            385 => ("mirazu", 0.95f, ""),
            467 => ("snowman", 1.3f, ""),
            _ => null,
        };
        // The usual way out for ordinary monsters, which match neither list.
        if (statue is not { } npc)
            return null;
        return BuildNpc(npc.Model, [], name).Scaled(npc.Scale)?.From($"NPC/{npc.Model}{npc.Remark}");
    }

    /// <summary>Another body that moves and dresses as players do; null when its model is missing.</summary>
    public static SceneObject? BuildSkeletonPlayer(string name, string file, float scale, RynAppearance look, bool safeZone)
    {
        string path = AssetPath($"Skill/{file}.smd");
        // Checked before the root is made, so a missing model leaves nothing to destroy.
        if (AssetPaths.Find(path) is null || SmdModelLoader.Load(path, ConvertedAssetsRoot, smooth: true) is not { } body)
            return null;
        var root = new SceneObject(name);
        // Bears the prefix of an armour piece, by which BuildPlayerNpc finds what it has to light
        // up. AddPieces isn't run for such a body; the look reaches it through Dress alone.
        body.Name = "Piece0_" + file;
        body.SetParent(root);
        return Dress(root, look, scale, safeZone);
    }

    static SceneObject? BuildSkillFigure(string file, string name, int blendMesh, float scale, float speed)
    {
        if (SmdModelLoader.Load(AssetPath($"Skill/{file}.smd"), ConvertedAssetsRoot, blendMesh) is not { } model)
            return null;
        model.Name = name;
        RynSpace.ApplyModelBasis(model, scale);
        var animator = model.Add<SmdAnimator>();
        // The one motion such a figure has; its speed comes from the caller, 0.15 for the gate and
        // 0.5 for the ball.
        animator.AddClip("stop", $"Skill/anims/{file}_1.smd", speed, loop: true);
        animator.Play("stop");
        return model;
    }

    static SceneObject? BuildSanta(string name, int number)
    {
        if (BuildNpc("xmassanta", [], name) is not { } model)
            return null;
        // Without the picture the figure keeps the coat of its model and is still returned.
        if (RynTextures.LoadTexture($"xmassanta{number}.jpg", ConvertedAssetsRoot, AssetPath("NPC")).Texture is { } coat)
        {
            // The coats differ, so the shared materials must not.
            var renderers = new List<Renderer>();
            // Inactive renderers are included, or a part switched on later would show the old
            // coat.
            model.GetAllBelow(renderers, includeInactive: true);
            foreach (var renderer in renderers)
                renderer.Materials = Array.ConvertAll(renderer.Materials, material => material is null ? null : new Material(material) { MainTexture = coat });
        }
        return model.Scaled(0.43f);
    }

    static RynAppearance Doppelganger()
    {
        // Class 16 has skin 4, the base of its line. The five armour codes lie 512 apart, one item
        // group after the other, and so name the same number in each.
        var look = RynAppearance.Empty(16);
        (look.Weapon0, look.Weapon1) = (1034, 3079);
        (look.Helm, look.Armor, look.Pants, look.Gloves, look.Boots) = (3611, 4123, 4635, 5147, 5659);
        // Besides the mount itself, this gives the figure the riding clips 79 and 80 in
        // ConfigurePlayerClips.
        look.Mount = RynAppearance.MountDarkHorse;
        return look;
    }
}
