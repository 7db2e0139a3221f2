using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Emotes, hits, death and return.
partial class PlayerController
{
    public bool EmoteBusy =>
        IsDead || path.Count > 0 || HasAttackTarget || talkTarget.Alive() || HasPickTarget || attackCooldown > 0 || actionLock > 0 && !emoteOn;

    public bool CanEmoteMounted => IsInSafeZone || appearance.Mount == RynAppearance.MountNone;

    /// <summary>False when the hero has other things to do.</summary>
    public bool PlayEmote(int playerAction, float speed, byte actionCode)
    {
        if (EmoteBusy || !CanEmoteMounted || TransformSkin >= 0 || !animator.Alive() ||
            CharacterModelFactory.EmoteClip(animator, playerAction, speed) is not { } key)
            return false;
        animator.Play(key, restart: true);
        actionLock = animator.Duration(key);
        emoteOn = true;
        int direction = RynSpace.DirByteFromAngle(RynAngle);
        Send([0xC1, 0x05, 0x18, (byte)direction, actionCode]);
        Log.Info(string.Format(Cultures.Player, "[Emote] {0} codigo {1} dir {2} ({3:0.0}s)", playerAction, actionCode, direction, actionLock));
        return true;
    }

    public void OnHit(int damage, int kind)
    {
        if (damage > 0)
        {
            // The last hit can arrive after the death.
            if (!IsDead && actionLock <= 0 && animator.Alive())
            {
                animator.Play("shock", restart: true);
                actionLock = animator.Duration("shock");
            }
            RynAudio.HitSound(Owner.Position, bow: false);
            RynAudio.Pain(null, appearance.ServerClass, dying: false);
        }
        DamagePopup.Spawn(Owner.Position + new Vector3(0, 220, 0), damage < 1 ? "MISS" : damage.ToString(), kind, true, -1);
    }

    public void OnKilled()
    {
        IsDead = true;
        path.Clear();

        // Whatever the hero was after would lead it away by itself when it is back.
        ClearTargets();
        walkGoal = null;
        animator?.Play("die", restart: true);
        RynAudio.Pain(null, appearance.ServerClass, dying: true);
        if (NetEntity.IsChaosCastleVoid(TileX, TileY))
            RynAudio.Play(96, Owner.Position);
    }

    public void OnRespawn(int x, int y)
    {
        IsDead = false;
        TeleportToTile(x, y);
        animator?.Play("stop", restart: true);
    }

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
