/*
 * Keeps the hero's attack target and strikes it. Attack sets the target; UpdateAttack drops it,
 * walks towards it or passes it to TryStrike, whose checks come before Strike sends the request
 * and shows the blow. PlaySkillAnimation ends the chain by setting actionLock and attackCooldown,
 * which space the blows. The target stays set after a blow, so the next update can strike again.
 */
using Orvane.Engine;

namespace Orvane;

partial class PlayerController
{
    const int HIT_ACTION = 120, NO_SKILL = -1, LONGEST_SKILL = 8;
    const double SEARCH_PAUSE = 0.5;
    const string SAFE_TEXT = "En zona segura no se puede atacar.";

    GameEntity? attackTarget;

    // A goal that cannot be reached is not searched for in every frame.
    (int X, int Y) vainGoal;
    double vainUntil;

    /// <summary>-1 leaves the choice to the player, 0 is the plain hit, others are chosen by the helper.</summary>
    public int HelperSkill { get; set; } = NO_SKILL;

    /// <summary>The player asked for the plain hit.</summary>
    public bool BasicOnly { get; set; }

    public bool HasAttackTarget => attackTarget.Alive();
    public int AttackTargetId => attackTarget.Alive() ? attackTarget.ServerId : -1;

    /// <summary>Whom his raven may strike with him; -1 for nobody.</summary>
    public int PreyId => attackTarget.Alive() && Target.MayStrike(attackTarget) ? attackTarget.ServerId : -1;

    /// <summary>Goes for the target until it dies, flees to safety, or the player wants something else.</summary>
    public void Attack(GameEntity? target)
    {
        if (IsDead || !target.Alive())
            return;
        if (IsInSafeZone)
        {
            Status.Show(SAFE_TEXT);
            Log.Info($"[Player] ataque rechazado en zona segura ({TileX},{TileY})");
            return;
        }
        (attackTarget, strikesUntil) = (target, Clock.Game + PRESS_LASTS);
        talkTarget = null;
        // Only a pickup begun with the button gives way to the attack.
        if (pickFromButton)
            ClearPickup();
    }

    /// <summary>
    /// The same target again is ignored, since Attack would renew strikesUntil; null leaves the
    /// present target.
    /// </summary>
    public void SwitchAttack(GameEntity? target)
    {
        if (target.Alive() && target != attackTarget)
            Attack(target);
    }

    public void StopAttack() => attackTarget = null;

    public void OnTargetKilled(ushort id)
    {
        // Without a target the id is -1, which no ushort equals. While a press still waits, the
        // nearest target takes the dead one's place.
        if (AttackTargetId == id)
            attackTarget = IsPressWaiting ? TouchControls.FindNearest(this) : null;
    }

    void ClearTargets()
    {
        attackTarget = talkTarget = null;
        ClearPickup();
    }

    /// <summary>
    /// Needs a target: the caller must have checked that there is one.
    /// </summary>
    void UpdateAttack()
    {
        var target = attackTarget!;
        if (target.IsDead || !Target.IsFoe(target) || MapAttributes.IsSafeZone(target.TileX, target.TileY))
        {
            attackTarget = null;
            return;
        }

        int skill = ChooseSkill();
        // While the stick leads, he neither walks to the target nor stops for it.
        if (StickHeld)
        {
            StrikeInPassing(skill);
            return;
        }
        if (!IsInReach(target, skill))
        {
            // A walk under way is finished before the next search, even if the target has moved
            // meanwhile.
            if (path.Count == 0 && Approach(target.TileX, target.TileY))
                Log.Info($"[Atk] objetivo a {Distance((TileX, TileY), (target.TileX, target.TileY))} casillas (rango {RangeOf(skill)}): acercándose.");
            return;
        }
        if (path.Count > 0)
            StopHere();
        TryStrike(target, skill);
    }

    /// <summary>False when he can't just now, or not here.</summary>
    bool TryStrike(GameEntity target, int skill)
    {
        // Asked first, so that a blow still running brings up no safe zone message.
        if (IsActing)
            return false;
        if (IsInSafeZone)
        {
            attackTarget = null;
            Status.Show(SAFE_TEXT);
            return false;
        }
        // The helper's limit counts only while it runs; the player's own attacks pass it by.
        if (!Target.MayStrike(target) || RynHelper.Running && !RynHelper.CanSendAttack)
            return false;
        Strike(target, skill);
        return true;
    }

    /// <summary>Walks towards a tile; false while a search for it has just failed, or the stick leads.</summary>
    bool Approach(int x, int y)
    {
        if (StickHeld || vainGoal == (x, y) && Clock.Game < vainUntil)
            return false;
        // The first failure still returns true and later ones false, so the caller logs a vain
        // goal once. Failing at 20.0, the goal is not searched for again before 20.5.
        bool isNew = vainGoal != (x, y);
        WalkToTile(x, y);
        if (path.Count > 0)
        {
            vainGoal = default;
            return true;
        }
        vainGoal = (x, y);
        vainUntil = Clock.Game + SEARCH_PAUSE;
        return isNew;
    }

    /// <summary>
    /// A helper's skill above 0 comes first, then the plain hit if the helper or the player wants
    /// it, then the skill bar. Skills for oneself can't be aimed at a target and become the plain
    /// hit.
    /// </summary>
    int ChooseSkill()
    {
        int skill = HelperSkill > 0 ? HelperSkill : BasicOnly || HelperSkill == 0 ? NO_SKILL : SkillBar.SelectedSkillNumber;
        return PacketBuilder.SelfSkills.Contains(skill) ? NO_SKILL : skill;
    }

    /// <summary>
    /// Keeps the range within 1 to 8 tiles: 0 in the data becomes 1, and 12 becomes 8.
    /// </summary>
    static int SkillRange(int skill) => Math.Clamp(RynGameData.SkillDistance(skill), 1, LONGEST_SKILL);

    int RangeOf(int skill) => skill > 0 ? SkillRange(skill) : AttackRange();

    bool IsInReach(GameEntity target, int skill) => Distance((TileX, TileY), (target.TileX, target.TileY)) <= RangeOf(skill);

    /// <summary>Bows reach 6 tiles.</summary>
    int AttackRange() => appearance.HasBow ? 6 : 1;

    void Strike(GameEntity target, int skill)
    {
        ushort id = (ushort)target.ServerId;
        // Comes before RynAngle is read for the request and the effects below.
        Face(target.Owner.Position);
        Log.Info(skill > 0 ? $"[Skill] enviado {RynGameData.SkillName(skill)} ({skill}) a {id}" : $"[Atk] golpe enviado a {id}");
        RynHelper.NoteSent(skill > 0 ? skill : NO_SKILL, id);
        TellOfMana(skill);
        if (skill <= 0)
        {
            Send(Request.Of(0x11).Id(id).Byte(HIT_ACTION).Byte(RynSpace.DirByteFromAngle(RynAngle)));
            PlainShot.Of(this, target);
        }
        else if (PacketBuilder.AreaSkills.Contains(skill))
        {
            SendAreaSkill(skill, target);
        }
        else
        {
            Send(SkillOn(skill, id));
            SkillLooks.OnTarget(skill, Owner, Owner.Position, target.Owner.Position, RynAngle, target.Owner);
        }
        PlaySkillAnimation(skill);
        SoundBlow(skill);
    }

    /// <summary>The clip holds the hero, and the next attack waits at least as long.</summary>
    void PlaySkillAnimation(int skill)
    {
        if (Animator.Alive())
        {
            string key = skill <= 0 || Equipment is null ? "attack" : CharacterModelFactory.SkillClip(Animator, skill, Seen);
            Animator.Play(key, restart: true);
            actionLock = Animator.Duration(key);
            if (!RynHelper.Running)
                Log.Info(string.Format(Cultures.Player, "[Skill] acción local '{0}' duración {1:0.00}s (clip actual {2})", key, actionLock, Animator.CurrentPath));
        }
        // The longer of the two counts. With default settings and attack speed 100 the floor is
        // (450 - 120) / 1000 = 0.33 seconds: a clip of 0.8 makes him wait 0.8, one of 0.2 still
        // 0.33.
        attackCooldown = MathF.Max(PcAttackSpeed.Floor, actionLock);
    }
}
