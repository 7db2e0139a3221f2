/*
 * Turns the server's packets about fights into hits, deaths, animations and skill effects on the
 * figures in view. HandleObjectHit sends a complete hit through DeliverWithParts to DeliverHit; a
 * hit that announces more parts waits in hitParts until its last part comes or OnUpdate gives up
 * waiting. The skill handlers split by caster: for the hero the packet only confirms his own
 * skill, for others it starts the animation and the effect.
 */
using System.Buffers.Binary;
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Hits, deaths, skills and pets of those in view.
partial class PacketRouter
{
    const int PART = 0xFFFF;
    const double PARTS_WAIT = 0.06;

    // A hit that does not fit into 16 bits comes in parts, which are shown as one.
    static readonly Dictionary<ushort, HitParts> hitParts = [];
    static readonly List<ushort> hitFlush = [];
    static int petAttackLogs;

    /// <summary>
    /// The sums so far. Since is the time of the first part and is not renewed by later ones.
    /// </summary>
    readonly record struct HitParts(int Damage, int Shield, int Kind, double Since);

    protected override void OnUpdate()
    {
        if (hitParts.Count == 0)
            return;
        hitFlush.Clear();
        foreach (var (id, parts) in hitParts)
        {
            if (Clock.Unscaled - parts.Since > PARTS_WAIT)
                hitFlush.Add(id);
        }
        // Delivery starts after the loop over hitParts has ended, so neither the removal nor
        // anything DeliverHit sets off can disturb the enumeration.
        foreach (ushort id in hitFlush)
        {
            hitParts.Remove(id, out var parts);
            DeliverHit(id, parts.Damage, parts.Shield, parts.Kind);
        }
    }

    /// <summary>
    /// The length tells two layouts apart. From 16 bytes on, damage and shield are 32-bit numbers;
    /// from 10 to 15 bytes they are 16-bit and may come in parts. The shorter layout carries the
    /// two status bytes only from 12 bytes on.
    /// </summary>
    static void HandleObjectHit(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 10)
            return;
        if (packet.Length >= 16)
        {
            ushort target = LowFirstId(packet, 4);
            HealthBars.OnStatus(target, packet[6], packet[7]);
            DeliverWithParts(target, packet.I32LE(8), packet.I32LE(12), packet[3] & 15);
            return;
        }

        ushort id = Id(packet, 3);
        int damage = packet.U16BE(5), shield = packet.U16BE(8), kind = packet[7] & 15;
        if (packet.Length >= 12)
            HealthBars.OnStatus(id, packet[10], packet[11]);
        // A value of 65535 announces a further part. A damage of 70000 comes as 65535, which is
        // stored, and then 4465, which ends the hit and shows 70000. If nothing follows, OnUpdate
        // delivers the stored 65535 alone.
        if (damage != PART && shield != PART)
        {
            DeliverWithParts(id, damage, shield, kind);
            return;
        }
        bool isFurther = hitParts.TryGetValue(id, out var old);
        hitParts[id] = new(old.Damage + damage, old.Shield + shield, kind, isFurther ? old.Since : Clock.Unscaled);
    }

    static void DeliverWithParts(ushort id, int damage, int shield, int kind)
    {
        // Without stored parts Remove gives zeros, so a plain hit passes unchanged. The kind is
        // that of the last packet.
        hitParts.Remove(id, out var parts);
        DeliverHit(id, parts.Damage + damage, parts.Shield + shield, kind);
    }

    static void DeliverHit(ushort id, int damage, int shield, int kind)
    {
        if (!Hero.Is(id))
            RynHelper.OnTargetHit(id, damage + shield);
        Figures.Find(id)?.TakeHit(damage, shield, kind);
    }

    static void HandleObjectGotKilled(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 9)
            return;
        ushort killed = Id(packet, 3);
        Log.Info($"[NET] Objeto {killed} muerto por {Id(packet, 7)}.");
        Figures.Find(killed)?.Die();
        // For the hero's own death only his figure falls; the steps below concern a target that
        // died.
        if (Hero.Is(killed))
            return;
        HealthBars.OnKilled(killed);
        Hero.Figure?.OnTargetKilled(killed);
        RynHelper.OnTargetHit(killed, 1);
    }

    static void HandleObjectAnimation(ReadOnlySpan<byte> packet)
    {
        const int ATTACK = 120, ATTACK_2 = 121;
        if (packet.Length < 9 || Hero.Is(Id(packet, 3)))
            return;
        ushort id = Id(packet, 3), target = Id(packet, 7);
        WorldEntityManager.Instance?.Animate(id, packet[5], packet[6], target);
        // The "or" belongs to the pattern: animation 120 or 121, and in both cases only from a
        // player.
        if (packet[6] is ATTACK or ATTACK_2 && WorldEntityManager.Instance?.Get(id) is { IsPlayer: true } player)
            PlainShot.Of(player, Figures.Find(target));
    }

    static void HandleSkillAnimation(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 9)
            return;
        int skill = packet.U16BE(3);
        ushort caster = Id(packet, 5), target = Id(packet, 7);
        Log.Info($"[Skill] recibido SkillAnimation skill {skill} de {caster} a {target}{Mine(caster)}");
        if (Hero.Is(caster))
        {
            Hero.OnLocalSkillAck(skill);
            RynHelper.OnServerAck(RynHelper.AckKind.Skill, target);
            return;
        }

        WorldEntityManager.Instance?.Animate(caster, -1, 120, target);
        if (WorldEntityManager.Instance?.Get(caster) is not { } entity)
            return;
        entity.PlaySkill(skill);
        // Without a visible target the effect gets the caster's own position as its destination.
        var aim = ObjectOf(target);
        SkillLooks.OnTarget(skill, entity.Owner, entity.Owner.Position, (aim ?? entity.Owner).Position, entity.RynAngle, aim);
    }

    static void HandleAreaSkillAnimation(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 10)
            return;
        int skill = packet.U16BE(3), x = packet[7], y = packet[8];
        ushort caster = Id(packet, 5);
        Log.Info($"[Skill] recibido AreaSkillAnimation skill {skill} de {caster} en ({x},{y}){Mine(caster)}");
        if (Hero.Is(caster))
        {
            RynHelper.OnServerAck(RynHelper.AckKind.Area, 0);
            return;
        }
        if (WorldEntityManager.Instance?.Get(caster) is not { } entity)
            return;

        if (Hero.Figure?.IsWithin(skill, x, y) == true)
            Guilds.OnAttackNear(caster);
        // One byte covers the full circle, so 51 gives 72 degrees. The angle is set before the
        // skill starts and before the effect reads it.
        entity.SetAngle(packet[9] / 255f * 360, instant: true);
        entity.PlaySkill(skill);
        var from = entity.Owner.Position;
        var centre = RynSpace.TileCenter(x, y);
        centre.Y = RynSpace.GroundHeight(centre.X, centre.Z, from.Y);
        SkillLooks.OnArea(skill, from, centre, entity.RynAngle, entity.Owner, null);
    }

    /// <summary>
    /// Target ids start at offset 10, two bytes each; reading stops at the count or at the packet's
    /// end, whichever comes first. Targets out of view stay in the chain as null.
    /// </summary>
    static void HandleChainLightning(ReadOnlySpan<byte> packet)
    {
        ushort caster = LowFirstId(packet, 6);
        int count = packet[8];
        List<SceneObject?> chain = [ObjectOf(caster)];
        for (int i = 0, at = 10; i < count && at + 1 < packet.Length; i++, at += 2)
            chain.Add(ObjectOf(LowFirstId(packet, at)));
        Log.Info($"[Skill] cadena Chain Lightning de {caster}: {count} objetivos");
        // The caster sits at index 0 and is cut off, so three entries mean two targets, the least
        // that allows a hop between them.
        if (chain.Count >= 3)
            ChainHop.Along(chain[1..]);
    }

    /// <summary>
    /// One counter limits the log: successes are written while it is below 6, failures while it is
    /// below 40. Later successes no longer raise it, so they leave the remaining room to failures.
    /// </summary>
    static void HandlePetAttack(ReadOnlySpan<byte> packet)
    {
        const int ENOUGH_GOOD = 6, ENOUGH = 40;
        ushort ownerId = Id(packet, 5), targetId = Id(packet, 7);
        if (Hero.Is(targetId))
            Guilds.OnAttackBy(ownerId);
        SceneObject? owner = ObjectOf(ownerId), target = ObjectOf(targetId);
        bool ok = owner is not null && target is not null && PetBrain.RavenAttack(owner, target, packet[4]);
        if (ok && petAttackLogs >= ENOUGH_GOOD)
            return;
        if (petAttackLogs < ENOUGH)
        {
            string result = ok ? "animado" : owner is null ? "SIN dueño" : target is null ? "SIN objetivo" : "sin cuervo del dueño";
            Log.Info($"[Cuervo] ataque tipo {packet[4]} dueño {ownerId}{Mine(ownerId)} objetivo {targetId}: {result}");
        }
        petAttackLogs++;
    }

    static void HandleRavenMode(ReadOnlySpan<byte> packet) => Log.Info($"[Cuervo] modo {packet[4]} objetivo {Id(packet, 5)}");

    static string Mine(ushort id) => Hero.Is(id) ? " (yo)" : "";

    /// <summary>
    /// Low byte first, with the top bit removed: the bytes 0x34 0x92 give 0x9234 and so the id
    /// 0x1234.
    /// </summary>
    static ushort LowFirstId(ReadOnlySpan<byte> packet, int at) => (ushort)(BinaryPrimitives.ReadUInt16LittleEndian(packet[at..]) & 0x7FFF);

    static SceneObject? ObjectOf(ushort id) => Figures.Find(id)?.Owner;
}
