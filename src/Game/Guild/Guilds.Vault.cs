using Orvane.Engine;

namespace Orvane;

// The guild's vault opens in the window of the hero's own one.
partial class Guilds
{
    const int VAULT_WINDOW = 2;
    const double ANSWER_SECONDS = 6;

    // Groups and numbers of what nobody but its owner may have.
    static readonly HashSet<ItemCode> bound =
    [
        .. ((int[])[0, 1, 20, 64, 65, 67, 80, 106, 123]).Select(static number => new ItemCode(13, number)),
        .. ((int[])[23, 24, 25, 26, 65, 66, 67, 68]).Select(static number => new ItemCode(14, number)),
    ];

    static double vaultAskedAt = double.NegativeInfinity;
    static bool isVaultAsked;

    /// <summary>The open vault is the guild's, and perhaps the hero may only look at it.</summary>
    public static bool VaultMode { get; private set; }
    public static bool VaultReadOnly { get; private set; }

    public static void OpenVault()
    {
        if (!IsMember)
        {
            Status.Show("No perteneces a ninguna guild.");
            return;
        }
        if (Clock.Game - vaultAskedAt < 1 || Dealings.NpcWindow == VAULT_WINDOW && VaultMode)
            return;
        if (Dealings.NpcWindow >= 0)
        {
            Status.Show("Cierra las ventanas abiertas antes de abrir el baúl de guild.");
            return;
        }
        Dealings.CloseNpc();
        (isVaultAsked, vaultAskedAt) = (true, Clock.Game);
        VaultReadOnly = MyRole is not (GENERAL or SECOND or MASTER);
        Chat.SendRaw("/baulguild");
        Log.Info("[Guild] /baulguild");
    }

    /// <summary>Every answer of an NPC passes here: one of them is the guild's vault.</summary>
    public static void OnNpcWindow(int window)
    {
        VaultMode = window == VAULT_WINDOW && isVaultAsked && Clock.Game - vaultAskedAt < ANSWER_SECONDS;
        isVaultAsked = false;
        if (VaultMode)
            Log.Info($"[Guild] baúl de guild abierto (solo lectura={VaultReadOnly})");
    }

    /// <summary>The server says in words who may do what.</summary>
    public static void OnServerMessage(string text)
    {
        if (!text.Contains("aúl de guild", StringComparison.OrdinalIgnoreCase) && !text.Contains("ninguna guild", StringComparison.OrdinalIgnoreCase))
            return;
        bool mayMove = Begins("Baúl de guild abierto");
        if (mayMove || Begins("Baúl de guild (solo lectura"))
        {
            VaultReadOnly = !mayMove;
            VaultMode |= Dealings.NpcWindow == VAULT_WINDOW;
        }
        else if (Has("en uso por") || Has("desactivado") || Has("no disponible") || Has("ninguna guild") || Begins("Cierra las ventanas") || Begins("No puedes abrir"))
        {
            isVaultAsked = false;
        }
        else if (Begins("El baúl de guild ya no está disponible"))
        {
            VaultReadOnly = true;
        }

        bool Begins(string words) => text.StartsWith(words, StringComparison.Ordinal);
        bool Has(string words) => text.Contains(words, StringComparison.Ordinal);
    }

    /// <summary>Why an item may not go into the open vault or out of it; empty when it may.</summary>
    public static string VaultBlockReason(in StoreItem item, Storage from, Storage to)
    {
        if (from != Storage.Vault && to != Storage.Vault)
            return "";
        if (VaultMode && VaultReadOnly)
            return "Solo el líder, el segundo al mando y los generales pueden mover ítems del baúl de guild.";
        if (to == Storage.Vault && from != Storage.Vault && ItemOptions.StoreBanReason(item) is { Length: > 0 } ban)
            return ban;
        return VaultMode && from != to && IsBoundToCharacter(item.Code) ? "Este ítem está ligado al personaje: no entra ni sale del baúl de guild." : "";
    }

    public static bool IsBoundToCharacter(ItemCode code) => bound.Contains(code);

    static void ForgetVault()
    {
        isVaultAsked = VaultMode = VaultReadOnly = false;
        vaultAskedAt = double.NegativeInfinity;
    }

    /// <summary>A closed vault is nobody's, and what the server does not answer is given up.</summary>
    static void WatchVault()
    {
        if (VaultMode && Dealings.NpcWindow != VAULT_WINDOW)
            VaultMode = VaultReadOnly = false;
        isVaultAsked &= Clock.Game - vaultAskedAt <= ANSWER_SECONDS;
    }
}
