using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>The account has eight vaults. The server keeps one of them active, and is asked by a chat command for another.</summary>
static class Vaults
{
    public const int Most = 8;

    const double SWITCH_EVERY = 0.5, ANSWER_WITHIN = 4;

    static double vaultSwitchedAt = -SWITCH_EVERY;

    /// <summary>Until its things are there, the server may already think of the vault that was chosen.</summary>
    static double awaitedUntil;

    /// <summary>The server tells which vault is active: "Baúl 3/8" or "Baúl 3 elegido…".</summary>
    public static void OnVaultMessage(string text)
    {
        if (text.Length >= 6 && text.StartsWith("Baúl ", StringComparison.Ordinal) && text[5] is >= '1' and <= '8'
            && (text[6..] == "/8" || text[6..].StartsWith(" elegido", StringComparison.Ordinal)))
            Hero.UseVault(text[5] - '0');
    }

    /// <summary>False while the vault can't be changed: something is on its way, perhaps the vault that was chosen last.</summary>
    public static bool MaySwitchVault => !ItemDrag.IsCarrying && !BagItems.IsMovingItem && Clock.Game >= awaitedUntil;

    /// <summary>What lies in the chosen vault has come.</summary>
    public static void OnContents() => awaitedUntil = 0;

    /// <summary>Asks for another vault. Behind the last comes the first.</summary>
    public static void RequestVaultSwitch(int vault)
    {
        if (!MaySwitchVault || Clock.Game - vaultSwitchedAt < SWITCH_EVERY)
            return;
        vault = vault > Most ? 1 : vault < 1 ? Most : vault;
        if (vault == Hero.ActiveVault)
            return;
        (vaultSwitchedAt, awaitedUntil) = (Clock.Game, Clock.Game + ANSWER_WITHIN);
        Dealings.ClearStore();
        Hero.UseVault(vault);
        Chat.SendRaw($"/baul {vault}");
        Log.Info($"[Baúl] /baul {vault}");
    }

    /// <summary>Puts the typed amount into the vault, or takes it out: as much of it as there is.</summary>
    public static void MoveVaultMoney(bool takesOut, string typed)
    {
        if (!long.TryParse(typed, NumberStyles.None, CultureInfo.InvariantCulture, out long amount) || amount == 0)
            return;
        amount = Math.Min(Math.Min(amount, takesOut ? Hero.VaultMoney : Hero.Money), int.MaxValue);
        if (amount <= 0)
        {
            Status.Show(takesOut ? "No hay zen para retirar." : "No hay zen para depositar.");
            return;
        }
        if (!Payment.MustWait() && Payment.Send(Request.Of(0x81).Flag(takesOut).Int((uint)amount), new Reply(0x81)))
            Status.Show(string.Create(Cultures.Player, $"{(takesOut ? "Retirando" : "Depositando")} {amount:N0} zen..."));
    }

    static void ForgetHeroVault() => (vaultSwitchedAt, awaitedUntil) = (-SWITCH_EVERY, 0);
    static void ResetVault() => ForgetHeroVault();
}
