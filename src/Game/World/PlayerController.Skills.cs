using Orvane.Engine;

namespace Orvane;

partial class PlayerController
{
    const int COUNTERS = 50;
    const ushort NOBODY = 0xFFFF;

    byte areaCounter, hitCounter;

    // What the player asked for in the middle of a blow, or while the hero reeled from one.
    (int Skill, GameEntity? Ally, double Until) nextCast;

    /// <summary>The player wants a blessing, or what strikes all around, now: in the middle of a blow it comes next.</summary>
    public void CastWhenFree(int skill, GameEntity? ally)
    {
        const double PATIENCE = 2;
        nextCast = (skill, ally, Clock.Game + PATIENCE);
        CastNext();
    }

    void CastNext()
    {
        if (nextCast.Skill == 0 || IsActing)
            return;
        var (skill, ally, until) = nextCast;
        nextCast = default;
        if (Clock.Game <= until && !CastSelfSkill(skill, ally) && skill == SkillBar.SelectedSkillNumber)
            CastAreaSkillInPlace();
    }

    /// <summary>Strengthens the hero or an ally. True when the skill is of that kind, even when it could not be cast now.</summary>
    public bool CastSelfSkill(int skill, GameEntity? ally)
    {
        if (skill < 0 || IsDead || !PacketBuilder.SelfSkills.Contains(skill))
            return false;
        if (IsActing)
            return true;
        if (IsInSafeZone)
        {
            Status.Show("En zona segura no se pueden usar buffs (regla del servidor).");
            return true;
        }
        if (skill is 233 or 380 or 383 && Hero.HasSwellOfMagicPower)
        {
            Status.Show("Expansion of Wizardry ya está activa.");
            return true;
        }

        bool forAlly = ally is { IsPlayer: true } && ally.Alive() && !Target.IsFoe(ally) && PacketBuilder.AllySkills.Contains(skill);
        if ((forAlly ? (ushort)ally!.ServerId : Hero.Id) is not { } id)
        {
            Status.Show("Todavía no se conoce tu id en el mapa.");
            return true;
        }
        Send(SkillOn(skill, id));
        Log.Info($"[Skill] buff {RynGameData.SkillName(skill)} ({skill}) a {id} (MP {Hero.Mp} AG {Hero.Ag})");
        Hero.ExpectSkillAck(skill);
        attackTarget = null;
        SoundBlow(skill);
        var receiver = forAlly ? ally!.Owner : Owner;
        SkillLooks.OnFigure(skill, receiver);
        PlaySkillAnimation(skill);
        return true;
    }

    /// <summary>
    /// By its key, which has chosen it before: whatever strikes all around, unless the hero is fighting somebody with it or stands in a
    /// safe zone. False when the key means something else.
    /// </summary>
    public bool CastAroundByKey()
    {
        if (HasAttackTarget || IsInSafeZone || !PacketBuilder.AreaSkills.Contains(SkillBar.SelectedSkillNumber))
            return false;
        CastWhenFree(SkillBar.SelectedSkillNumber, null);
        return true;
    }

    /// <summary>Casts the chosen area skill around the hero; true when it is one.</summary>
    public bool CastAreaSkillInPlace()
    {
        int skill = SkillBar.SelectedSkillNumber;
        if (IsDead || !PacketBuilder.AreaSkills.Contains(skill) || IsActing)
            return false;
        if (IsInSafeZone)
        {
            Status.Show(SAFE_TEXT);
            return true;
        }
        TellOfMana(skill);
        SendAreaSkill(skill, null);
        SoundBlow(skill);
        PlaySkillAnimation(skill);
        return true;
    }

    /// <summary>The server passes over a cast without mana, and says nothing.</summary>
    static void TellOfMana(int skill)
    {
        if (!RynHelper.Running && Hero.Mp < RynGameData.SkillMana(skill))
            Status.Show($"{RynGameData.SkillName(skill)}: falta maná ({Hero.Mp}/{RynGameData.SkillMana(skill)}).");
    }

    /// <summary>The cast, and whom it hits.</summary>
    void SendAreaSkill(int skill, GameEntity? target)
    {
        const int MOST_TARGETS = 50;
        if (IsInSafeZone)
            return;
        var aim = target.Alive() ? target : null;
        var centre = aim is not null && PacketBuilder.AreaSkillAtTarget.Contains(skill) ? (aim.TileX, aim.TileY) : (TileX, TileY);
        int rotation = (int)(RynAngle / 360 * 256) & 0xFF;
        areaCounter = Next(areaCounter);
        Send(Request.Marked(0x1E).Id(skill).Byte(centre.TileX).Byte(centre.TileY).Byte(rotation).Short(0).Id(aim?.ServerId ?? NOBODY).Byte(areaCounter));

        var hit = TargetsAround(centre, SkillRange(skill));
        if (hit.Count > 0)
        {
            hitCounter = Next(hitCounter);
            int count = Math.Min(hit.Count, MOST_TARGETS);
            var request = Request.Marked(0xDB).Id(skill).Byte(centre.TileX).Byte(centre.TileY).Byte(hitCounter).Byte(count);
            for (int i = 0; i < count; i++)
                request.Id(hit[i]).Byte(areaCounter);
            Send(request);
        }
        Log.Info($"[Skill] área {RynGameData.SkillName(skill)} ({skill}) en ({centre.TileX},{centre.TileY}) rot {rotation}, {hit.Count} objetivo(s)");
        SkillLooks.OnArea(skill, Owner.Position, (aim?.Owner ?? Owner).Position, RynAngle, Owner, aim?.Owner);

        static byte Next(byte counter) => counter >= COUNTERS ? (byte)1 : (byte)(counter + 1);
    }

    /// <summary>Another one's area skill with this centre can hit him.</summary>
    public bool IsWithin(int skill, int x, int y) => Distance((x, y), (TileX, TileY)) <= SkillRange(skill);

    /// <summary>A skill on one figure, the hero himself too.</summary>
    internal static Request SkillOn(int skill, ushort target) => Request.Marked(0x19).Id(skill).Id(target);

    static List<ushort> TargetsAround((int X, int Y) centre, int range)
    {
        List<ushort> found = [];
        foreach (var entity in Figures.All)
        {
            if (entity.IsHero || !entity.Alive() || entity.IsDead)
                continue;
            if (Distance(centre, (entity.TileX, entity.TileY)) <= range && !MapAttributes.IsSafeZone(entity.TileX, entity.TileY) && Target.MayStrike(entity))
                found.Add((ushort)entity.ServerId);
        }
        return found;
    }
}
