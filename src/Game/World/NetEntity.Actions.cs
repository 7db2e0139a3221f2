/*
 * Plays what a figure does besides walking: blows, flinches, skills and emotes. TakeHit, PlaySkill
 * and PlayEmote all go through PlayAction, which starts the clip and sets actionLock, the time for
 * which Idle and Walk leave the clip alone. A figure without Equipment takes the monster's clips
 * and sounds.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

partial class NetEntity
{
    /// <summary>
    /// PlaySkill leaves monsterSkill for the attack it starts right after; picking the clip uses it
    /// up.
    /// </summary>
    int monsterSkill, swordCount;

    /// <summary>Plays an action with its sound. Until it ends, neither standing nor walking replaces it.</summary>
    public void PlayAction(string key)
    {
        emoteOn = false;
        if (IsDead || !Animator.Alive() || !Animator.HasClip(key))
            return;

        bool isMonsterAttack = key == "attack" && Equipment is null;
        string clip = key;
        if (isMonsterAttack)
        {
            clip = MonsterBlows.Pick(TypeNumber, monsterSkill, ref swordCount, Animator);
            monsterSkill = 0;
        }
        Animator.Play(clip, restart: true);
        // Measured on the clip really played, which for a monster may differ from the key.
        actionLock = Animator.Duration(clip);
        if (isMonsterAttack)
            BossEffects.Strike(this, TypeNumber, clip);

        // The pattern covers both keys, so Equipment can't be null in the branches below.
        if (Equipment is null && key is "attack" or "shock")
            RynAudio.Monster(SoundModel, 1, Owner.Position);
        else if (key == "attack")
            RynAudio.AttackStart(Owner.Position, Equipment!.Appearance, -1);
        else if (key == "shock")
            RynAudio.Pain(Owner.Position, Equipment!.Appearance.ServerClass, dying: false);
    }

    public override void TakeHit(int damage, int shield, int kind)
    {
        var place = Owner.Position;
        if (damage + shield > 0)
        {
            if (!IsDead)
                PlayAction("shock");
            RynAudio.HitSound(place, bow: false);
        }
        // Damage 0 with shield 30 shows MISS, and 30 a little higher.
        DamagePopup.Spawn(place + new Vector3(0, HeadStack.StartOfNumbers(this), 0), damage < 1 ? "MISS" : damage.ToString(), kind, false, ServerId, IsMonster);
        if (shield >= 1)
            DamagePopup.Spawn(place + new Vector3(0, HeadStack.StartOfNumbers(this) + 25, 0), shield.ToString(), DamagePopup.KindShield, false, ServerId, IsMonster);
    }

    public void PlaySkill(int skill)
    {
        Ambiences.Get<DarkEyes>().Spring(this);
        if (Equipment is not { } worn || !Animator.Alive())
        {
            monsterSkill = skill;
            PlayAction("attack");
            return;
        }
        PlayAction(CharacterModelFactory.SkillClip(Animator, skill, worn.Appearance));
        RynAudio.AttackStart(Owner.Position, worn.Appearance, skill);
    }

    public void PlayEmote(int playerAction, float speed)
    {
        if (IsDead || !Animator.Alive() || CharacterModelFactory.EmoteClip(Animator, playerAction, speed) is not { } key)
            return;
        // Walk moves the figure even under an action, so it is put on its last tile first.
        if (path.Count > 0)
        {
            var (x, y) = path.Last();
            PlaceAt(x, y);
        }
        PlayAction(key);
        // Must follow PlayAction, which clears the flag.
        emoteOn = true;
    }
}
