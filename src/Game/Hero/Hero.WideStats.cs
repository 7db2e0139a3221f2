using Orvane.Engine;

namespace Orvane;

// The classic protocol cuts life, mana, stamina and shield to 16 bits. What is missing is found again: from the hero's attributes,
// from what was known before, and from a present value that stays above its maximum.
partial class Hero
{
    const int STEP = 1 << 16, LEAST_ESTIMATE = 65000, MOST_LOGS = 8;
    const double BELIEVED_AFTER = 1;

    // By base class: what a point of energy, vitality, agility, strength and command adds to the stamina.
    static readonly float[][] staminaOf =
    [
        [0.2f,  0.3f, 0.4f,  0.2f,  0],
        [1,     0.3f, 0.2f,  0.15f, 0],
        [0.2f,  0.3f, 0.2f,  0.3f,  0],
        [0.15f, 0.3f, 0.25f, 0.2f,  0],
        [0.15f, 0.1f, 0.2f,  0.3f,  0.3f],
        [0.15f, 0.3f, 0.25f, 0.2f,  0],
        [1,     0.3f, 0.2f,  0.15f, 0],
    ];

    // What a point of energy and a level add to the mana.
    static readonly (float Energy, float Level)[] manaOf = [(2, 2), (1, 0.5f), (1.5f, 1.5f), (2, 1), (0, 1), (1.7f, 1.5f), (1.3f, 1)];

    /// <summary>Since when life, shield, mana and stamina are above their maxima; 0 while they are not.</summary>
    static readonly double[] aboveSince = new double[4];
    static int wideLogs;

    /// <summary>The number with these last 16 bits that lies nearest to the estimate.</summary>
    internal static int Unwrap16(int raw, double estimate) =>
        estimate < LEAST_ESTIMATE ? raw : raw + STEP * (int)Math.Max(0, Math.Round((estimate - raw) / STEP));

    static int FixMaxMp(int raw) => Widen(raw, MaxMp, manaOf[(int)Class].Energy * Ene + manaOf[(int)Class].Level * Level);

    static int FixMaxAg(int raw)
    {
        float[] adds = staminaOf[(int)Class];
        return Widen(raw, MaxAg, adds[0] * Ene + adds[1] * Vit + adds[2] * Agi + adds[3] * Str + adds[4] * Cmd);
    }

    /// <summary>A new maximum is near the former one, or near the estimate while there is none.</summary>
    static int Widen(int raw, int former, double estimate = 0) => Protocol.Extended ? raw : Unwrap16(raw, former >= STEP ? former : estimate);

    /// <summary>The value of those with these last 16 bits that fits the maximum and is nearest to the previous one; a rise is likelier than a fall.</summary>
    internal static int UnwrapCur(int raw, int max, int previous, string what)
    {
        if (raw is < 0 or >= STEP || max < STEP)
            return raw;
        int found = raw;
        if ((max - raw) % STEP == 0)
        {
            found = max;
        }
        else if (previous >= 0)
        {
            double least = double.MaxValue;
            for (long value = raw; value <= max; value += STEP)
            {
                double cost = value < previous ? previous - value : (value - previous) / 2.0;
                if (cost < least)
                    (least, found) = (cost, (int)value);
            }
        }
        if (found != raw && wideLogs++ < MOST_LOGS)
            Log.Info($"[Stats] {what} 16 bits: crudo {raw} -> {found} (máx {max}, antes {previous})");
        return found;
    }

    /// <summary>Life and shield: nothing left is nothing left.</summary>
    static int UnwrapHealth(int raw, int max, int previous, string what) => Protocol.Extended || raw == 0 ? raw : UnwrapCur(raw, max, previous, what);

    /// <summary>A value above its maximum is normal for a moment, when a buff ends. When it stays, the maximum was cut.</summary>
    static void StepMaxima()
    {
        if (Protocol.Extended)
            return;
        MaxHp = Believe(0, MaxHp, Hp);
        MaxSd = Believe(1, MaxSd, Sd);
        MaxMp = Believe(2, MaxMp, Mp);
        MaxAg = Believe(3, MaxAg, Ag);

        static int Believe(int which, int max, int now)
        {
            ref double since = ref aboveSince[which];
            if (now <= max)
                since = 0;
            else if (since == 0)
                since = Clock.Game;
            else if (Clock.Game - since >= BELIEVED_AFTER)
                return max + (now - max + STEP - 1) / STEP * STEP;
            return max;
        }
    }

    /// <summary>Each character information begins anew.</summary>
    static void ForgetMaxima()
    {
        MaxHp = MaxSd = MaxMp = MaxAg = 1;
        Array.Clear(aboveSince);
    }

    static void ResetWideStats()
    {
        Array.Clear(aboveSince);
        wideLogs = 0;
    }
}
