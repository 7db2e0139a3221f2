/*
 * Plays the hero's emotes and reactions to hits, and takes him through death and return. The clips
 * share actionLock with attacks: OnUpdate counts it down, and while it is above zero Walk and
 * Stand leave the running clip alone. emoteOn marks a lock that belongs to an emote, which
 * EndEmote may therefore cut short. Die empties what would move the hero, and OnUpdate does
 * nothing more until OnRespawn clears IsDead.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Emotes, hits, death and return.
partial class PlayerController
{
    /// <summary>
    /// The &amp;&amp; binds first: a lock counts as busy unless an emote set it, so one emote can
    /// follow another before its clip ends.
    /// </summary>
    public bool EmoteBusy =>
        IsDead || path.Count > 0 || HasAttackTarget || talkTarget.Alive() || HasPickTarget || attackCooldown > 0 || actionLock > 0 && !emoteOn;

    public bool CanEmoteMounted => IsInSafeZone || Seen.Mount == RynAppearance.MountNone;

    /// <summary>False when the hero has other things to do.</summary>
    public bool PlayEmote(int playerAction, float speed, byte actionCode)
    {
        if (EmoteBusy || !CanEmoteMounted || TransformSkin >= 0 || !Animator.Alive() ||
            CharacterModelFactory.EmoteClip(Animator, playerAction, speed) is not { } key)
            return false;
        Animator.Play(key, restart: true);
        actionLock = Animator.Duration(key);
        emoteOn = true;
        int direction = RynSpace.DirByteFromAngle(RynAngle);
        Send(Request.Of(0x18).Byte(direction).Byte(actionCode));
        Log.Info(string.Format(Cultures.Player, "[Emote] {0} codigo {1} dir {2} ({3:0.0}s)", playerAction, actionCode, direction, actionLock));
        return true;
    }

    public override void TakeHit(int damage, int shield, int kind)
    {
        // A hit of 0 damage makes no sound and no flinch, but still shows "MISS" below. The flinch
        // also waits for a free actionLock, so it can't cut off a blow or an emote.
        if (damage > 0)
        {
            // The last hit can arrive after the death.
            if (!IsDead && actionLock <= 0 && Animator.Alive())
            {
                Animator.Play("shock", restart: true);
                actionLock = Animator.Duration("shock");
            }
            RynAudio.HitSound(Owner.Position, bow: false);
            SoundPain(dying: false);
        }
        DamagePopup.Spawn(Owner.Position + new Vector3(0, 220, 0), damage < 1 ? "MISS" : damage.ToString(), kind, true, -1);
        if (shield >= 1)
            DamagePopup.Spawn(Owner.Position + new Vector3(0, 245, 0), shield.ToString(), DamagePopup.KindShield, true, -1);
    }

    public override void Die()
    {
        IsDead = true;
        path.Clear();

        // Whatever the hero was after would lead it away by itself when it is back.
        ClearTargets();
        // Arrive would otherwise take up the old goal again after the return.
        walkGoal = null;
        Animator?.Play("die", restart: true);
        SoundPain(dying: true);
        if (NetEntity.IsChaosCastleVoid(TileX, TileY))
            RynAudio.Play(96, Owner.Position);
    }

    public void OnRespawn(int x, int y)
    {
        IsDead = false;
        TeleportToTile(x, y);
        Animator?.Play("stop", restart: true);
    }

    /// <summary>
    /// Runs in each update after actionLock is counted down. Setting the lock to 0 when something
    /// else begins lets the walking clip play; otherwise the hero would move on in the emote's
    /// pose.
    /// </summary>
    void EndEmote()
    {
        if (!emoteOn)
            return;
        if (actionLock <= 0)
            emoteOn = false;
        else if (path.Count > 0 || HasAttackTarget || talkTarget.Alive() || HasPickTarget)
            (emoteOn, actionLock) = (false, 0);
    }
}
