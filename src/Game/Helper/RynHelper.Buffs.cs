/*
 * Decides when a skill that strengthens the hero must be cast again. KeepBuffs looks at the three
 * configured slots at most twice a second and lets TryBuff cast for the first one whose turn it
 * is. StateOf compares the effects on the hero with the one a skill is known to show, taken from a
 * fixed table or learned by OnLocalEffect after a cast. CastBuff notes slot, skill and time, which
 * both the waiting times and the learning rely on. The party's round is timed here too, but its
 * casts go through a queue of their own.
 */
using System.Collections.Frozen;
using Orvane.Engine;

namespace Orvane;

// Keeps up to three skills on the hero.
partial class RynHelper
{
    const int UNKNOWN = -1, WIZARDRY = 82, SLOTS = 3;

    enum BuffState { Missing, Active, Unknown }

    /// <summary>The effect that a skill shows.</summary>
    static readonly FrozenDictionary<int, int> effectOfSkill = new (int Effect, int[] Skills)[]
    {
        (1, [28, 420, 422]), (2, [27, 417, 423]), (4, [16, 403, 404]), (5, [64, 511, 515, 517]), (6, [77, 441]), (8, [48, 356, 360]),
        (71, [217]), (81, [218, 469]), (WIZARDRY, [233, 380, 383]), (129, [266]), (130, [267, 573]), (131, [268, 569, 572]),
    }.SelectMany(row => row.Skills.Select(skill => (skill, row.Effect))).ToFrozenDictionary(pair => pair.skill, pair => pair.Effect);

    /// <summary>Effects that came right after a cast.</summary>
    static readonly Dictionary<int, int> learnedEffects = [];

    static readonly double[] buffCastAt = new double[SLOTS];
    /// <summary>
    /// Set for all slots by the interval round. It makes a slot cast even though its effect is
    /// still active, and CastBuff clears it.
    /// </summary>
    static readonly bool[] isBuffDue = new bool[SLOTS];
    static double buffsLookedAt, buffRoundAt = LONG_AGO, partyRoundAt = LONG_AGO, lastCastAt = LONG_AGO;
    static int lastCast;

    /// <summary>It strengthens whoever it is cast on.</summary>
    public static bool IsBuff(int skill) => effectOfSkill.ContainsKey(skill);

    static void KeepBuffs(PlayerController hero)
    {
        if (Cfg.Buffs is [0, 0, 0] || hero.IsActing || Clock.Game - buffsLookedAt < 0.5)
            return;
        buffsLookedAt = Clock.Game;
        // An interval of 0 turns this round off, and 1 to 9 count as 10 s. With BuffDuration set,
        // a known effect is renewed when it is missing.
        if (!Cfg.BuffDuration && Cfg.BuffInterval > 0 && Clock.Game - buffRoundAt >= Math.Max(Cfg.BuffInterval, 10))
        {
            buffRoundAt = Clock.Game;
            Array.Fill(isBuffDue, true);
        }
        // Independent of BuffDuration: an interval of 0 gives 30 s, 5 gives 10 s and 60 stays 60
        // s.
        if (Clock.Game - partyRoundAt >= Math.Max(Cfg.BuffInterval < 1 ? 30 : Cfg.BuffInterval, 10))
        {
            partyRoundAt = Clock.Game;
            QueuePartyBuffs(hero);
        }
        for (int slot = 0; slot < SLOTS; slot++)
        {
            // One cast at a time, and lower slots go first. A slot that is due but cannot be sent
            // yet also ends the loop, so later slots do not overtake it.
            if (TryBuff(slot, Cfg.Buffs[slot]))
                return;
        }
    }

    /// <summary>True when it is this one's turn, even if the server is too late for a cast now.</summary>
    static bool TryBuff(int slot, int skill)
    {
        // The 4 s give the effect time to arrive. Without them it would still look missing, and
        // the skill would be cast again at the next look.
        if (skill <= 0 || !CanCast(skill) || Clock.Game - buffCastAt[slot] < 4)
            return false;
        var state = StateOf(skill);
        // A skill with no known effect can't be seen on the hero, so it is repeated by time, 30 s
        // apart at the least.
        bool isTime = state == BuffState.Unknown && Clock.Game - buffCastAt[slot] >= Math.Max(Cfg.BuffInterval, 30);
        if (state != BuffState.Missing && !isBuffDue[slot] && !isTime)
        {
            LogRate("bo", skill, 60, $"[Helper] buff omitido {RynGameData.SkillName(skill)} ({skill}): ya activo");
            return false;
        }
        if (CanSendAttack)
            CastBuff(slot, skill, state);
        return true;
    }

    static void CastBuff(int slot, int skill, BuffState state)
    {
        isBuffDue[slot] = false;
        // lastCastAt and lastCast are what OnLocalEffect uses to tie a new effect to this skill.
        buffCastAt[slot] = lastCastAt = Clock.Game;
        lastCast = skill;
        LogRate("bc", skill, 2, $"[Helper] buff {RynGameData.SkillName(skill)} ({skill}): {state switch { BuffState.Missing => "falta el efecto", BuffState.Unknown => "efecto desconocido, por tiempo", _ => "por intervalo" }}");
        if (Hero.Id is not { } own || NetworkManager.Instance is not { } network)
            return;
        network.Send(PlayerController.SkillOn(skill, own));
        NoteSent(skill, own);
    }

    static BuffState StateOf(int skill)
    {
        int usual = effectOfSkill.GetValueOrDefault(skill, UNKNOWN), learned = learnedEffects.GetValueOrDefault(skill, UNKNOWN);
        // Leaves early when neither source knows the skill, since Missing would have it cast every
        // few seconds.
        if (usual == UNKNOWN && learned == UNKNOWN)
            return BuffState.Unknown;
        return Hero.LocalBuffs.Contains(usual) || Hero.LocalBuffs.Contains(learned) || usual == WIZARDRY && Hero.HasSwellOfMagicPower
            ? BuffState.Active : BuffState.Missing;
    }

    /// <summary>An effect begins or ends on the hero. One that comes right after a cast belongs to that skill.</summary>
    public static void OnLocalEffect(int effect, bool begins)
    {
        // The order matters: TryAdd writes, so it comes last, after the 3 s limit and the table
        // have been checked. For skill 28, effect 1 is in the table and is not learned, while
        // effect 7 would be. The first effect learned for a skill stays until ResetBuffs.
        if (!begins || lastCast <= 0 || Clock.Game - lastCastAt >= 3 || effectOfSkill.GetValueOrDefault(lastCast, UNKNOWN) == effect || !learnedEffects.TryAdd(lastCast, effect))
            return;
        Log.Info($"[Helper] buff {RynGameData.SkillName(lastCast)} ({lastCast}) -> efecto {effect} (aprendido)");
    }

    static void ForgetBuffs()
    {
        // Learned effects and cast times stay, so the waiting times go on. ResetBuffs drops those
        // as well.
        partyBuffs.Clear();
        Array.Clear(isBuffDue);
    }

    static void ResetBuffs()
    {
        ForgetBuffs();
        learnedEffects.Clear();
        Array.Fill(buffCastAt, LONG_AGO);
        buffRoundAt = partyRoundAt = lastCastAt = LONG_AGO;
        (buffsLookedAt, lastCast) = (0, 0);
    }
}
