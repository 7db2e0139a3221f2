/*
 * Turns events in the world into sound numbers and plays them. The public methods for footsteps,
 * blows, cries, creatures and items pick a number from RynSoundTable and pass it to Play, which
 * stays silent for a number without a file, so -1 serves as silence. Variants come from adding a
 * die roll to the first number of a group, which works only while the group's numbers are
 * consecutive.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// The most common noises, chosen by what happens in the world.
partial class RynAudio
{
    const int BOWS = 4, STAFFS = 5, GROUP = 512;

    public static void Footstep(int map, int x, int y, bool safeZone)
    {
        int tile = Ensure().HeroTile(map, x, y);
        // The guard of an arm covers its whole pattern, so in a safe zone map 7 falls through to
        // the ground sound, as tile 3 of map 2 does.
        int sound = map switch
        {
            2 when tile != 3 && tile < 10 => RynSoundTable.HUMAN_WALK_SNOW,
            0 or 3 when tile == 0 => RynSoundTable.HUMAN_WALK_GRASS,
            7 or >= 24 and <= 29 or 36 or 67 when !safeZone => RynSoundTable.HUMAN_WALK_SWIM,
            57 or 58 or 62 => RynSoundTable.HUMAN_WALK_SNOW,
            _ => RynSoundTable.HUMAN_WALK_GROUND,
        };
        Play(sound, volume: 0.8f);
    }

    public static void HitSound(Vector3 position, bool bow) =>
        Play((bow ? RynSoundTable.ATTACK_MISSILE_HIT1 : RynSoundTable.ATTACK_MELEE_HIT1) + Dice.Main.Range(0, 4), position);

    /// <summary>A skill of -1 is the plain hit.</summary>
    public static void AttackStart(Vector3 position, RynAppearance appearance, int skill)
    {
        // A negative skill never reaches SkillIds.Root; a skill whose root has no entry also
        // sounds like the weapon.
        if (skill < 0 || !RynSoundTable.Skill.TryGetValue(SkillIds.Root(skill), out int sound))
            sound = WeaponSound(appearance.Weapon0, appearance.Weapon1);
        Play(sound, position);
    }

    /// <summary>Without a position it is the hero's own cry.</summary>
    public static void Pain(Vector3? position, int serverClass, bool dying)
    {
        int sound;
        // The female test comes first and so wins over the class. A Lord who rolls 0 while not
        // dying falls through to the human screams.
        if (CharacterModelFactory.IsFemale(serverClass))
            sound = dying ? RynSoundTable.FEMALE_SCREAM02 : RynSoundTable.FEMALE_SCREAM01 + Dice.Main.Range(0, 2);
        else if (CharacterModelFactory.BaseClass(serverClass) == HeroClass.Lord && (dying || Dice.Main.Range(0, 5) != 0))
            sound = dying ? RynSoundTable.DARKLORD_DEAD : RynSoundTable.DARKLORD_PAIN;
        else
            sound = dying ? RynSoundTable.HUMAN_SCREAM04 : RynSoundTable.HUMAN_SCREAM01 + Dice.Main.Range(0, 3);
        Play(sound, position);
    }

    /// <summary>A creature's sound: 0 idle, 1 attack, 2 death.</summary>
    public static void Monster(int model, int kind, Vector3 position)
    {
        // Indexes 0 and 1 are idle, 2 and 3 attack, 4 death; for model 1 an attack starts at 212.
        if (RynSoundTable.Monster.TryGetValue(model, out int[]? sounds))
            Play(sounds[kind is 0 or 1 ? kind * 2 + Dice.Main.Range(0, 2) : 4], position);
    }

    /// <summary>Jewels ring when they fall.</summary>
    public static bool IsJewel(int group, int number) => (group, number) is (12, 15 or 30 or 31) or (14, 13 or 14 or 16 or 22 or 31);

    /// <summary>The sound of an item that was picked up or bought.</summary>
    public static void ItemPicked(int group, int number) => Play(ItemSound(group, number, RynSoundTable.GET_ITEM01));

    public static void ItemDropped(int group, int number, bool isMoney, Vector3 position) =>
        Play(isMoney ? RynSoundTable.DROP_GOLD01 : ItemSound(group, number, RynSoundTable.DROP_ITEM01), position);

    static int ItemSound(int group, int number, int otherwise) =>
        IsJewel(group, number) ? RynSoundTable.JEWEL01 : (group, number) == (14, 41) ? RynSoundTable.JEWEL02 : otherwise;

    /// <summary>Two item type codes; -1 for empty hands, which make no sound.</summary>
    static int WeaponSound(int right, int left)
    {
        // A code is group * 512 + number: 2056 is group 4, number 8, a crossbow. Without the test,
        // -1 / 512 would give group 0.
        int group = right < 0 ? -1 : right / GROUP;
        if (group == BOWS || left / GROUP == BOWS)
            return (group == BOWS ? right : left) % GROUP is >= 8 and <= 14 or 16 or 18 or 19 ? RynSoundTable.CROSSBOW01 : RynSoundTable.BOW01;
        if (group == STAFFS)
            return RynSoundTable.MAGIC;
        return right < 0 && left < 0 ? -1 : RynSoundTable.BRANDISH_SWORD01 + Dice.Main.Range(0, 2);
    }
}
