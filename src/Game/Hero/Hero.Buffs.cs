using Orvane.Engine;

namespace Orvane;

partial class Hero
{
    const double ACK_WITHIN = 2;

    // A buff that was cast and that the server has not confirmed yet; -1 for none.
    static int pendingBuff = -1;
    static double pendingBuffSince;

    /// <summary>Numbers of the effects that act on the hero.</summary>
    public static HashSet<int> LocalBuffs { get; } = [];

    public static bool HasSwellOfMagicPower => LocalBuffs.Contains(82) || LocalBuffs.Contains(138) || LocalBuffs.Contains(139);

    /// <summary>A buff was cast: the server's answer tells whether it took.</summary>
    public static void ExpectSkillAck(int skill) => (pendingBuff, pendingBuffSince) = (skill, Clock.Game);

    /// <summary>An effect begins or ends on somebody in view.</summary>
    public static void OnMagicEffect(ReadOnlySpan<byte> packet, ushort id)
    {
        if (packet.Length < 7 || !Is(id))
            return;
        int effect = packet[6];
        bool begins = packet[3] != 0;
        if (begins)
            LocalBuffs.Add(effect);
        else
            LocalBuffs.Remove(effect);
        RynHelper.OnLocalEffect(effect, begins);
        Log.Info($"[Buff] efecto {effect} {(begins ? "activo" : "terminó")} (activos: {string.Join(',', LocalBuffs)})");
        if (effect is 82 or 138 or 139)
            Status.Show("Expansion of Wizardry " + (begins ? "activa." : "terminó."));
    }

    public static void OnLocalSkillAck(int skill)
    {
        if (skill != pendingBuff)
            return;
        pendingBuff = -1;
        Log.Info($"[Skill] servidor confirmó {RynGameData.SkillName(skill)} ({skill})");
    }

    /// <summary>Tells the player of a buff that did not take, and the likely reason.</summary>
    static void StepPendingBuff()
    {
        if (pendingBuff < 0 || Clock.Game - pendingBuffSince < ACK_WITHIN)
            return;
        int skill = pendingBuff, cost = RynGameData.SkillMana(skill);
        pendingBuff = -1;
        string name = RynGameData.SkillName(skill), reason = Mp < cost ? $"falta maná ({Mp}/{cost})" : "el servidor la rechazó (maná/AG, rango o requisito)";
        Status.Show($"{name} no se aplicó: {reason}.");
        Log.Warning($"[Skill] sin confirmación del servidor para {name} ({skill}); MP {Mp}/{MaxMp} AG {Ag}/{MaxAg} buffs [{string.Join(',', LocalBuffs)}]");
    }

    static void ForgetHeroBuffs()
    {
        LocalBuffs.Clear();
        pendingBuff = -1;
    }

    static void ResetBuffs() => ForgetHeroBuffs();
}
