namespace Orvane.Practice;

sealed class Account
{
    public const int MOST_CHARACTERS = 5, VAULTS = 8;

    public required string Name { get; init; }
    public required Secret Password { get; init; }
    public List<Character> Characters { get; init; } = [];

    /// <summary>One bit for each class that must be earned: 1 Summoner, 2 Dark Lord, 4 Magic Gladiator, 8 Rage Fighter.</summary>
    public int Unlocked { get; set; }
    public bool HasLargeVault { get; init; }
    /// <summary>In the server's time.</summary>
    public double VipUntil { get; set; }
    /// <summary>For the cash shop. A newcomer's buy one small thing: merchants pay zen for whatever comes from there.</summary>
    public int Credits { get; set; } = 300;

    public Vault[] Vaults { get; init; } = [.. Enumerable.Range(0, VAULTS).Select(_ => new Vault())];
    /// <summary>The one that opens, from 0 on.</summary>
    public int ActiveVault { get; set; }
    public Vault Vault => Vaults[ActiveVault];
    public Cells[] VaultCells => HasLargeVault ? Cells.Vault : Cells.Vault[..1];

    /// <summary>Lays an item into the vault that opens, or into the next one with room, and gives its number, from 0 on. Null when all are full.</summary>
    public int? Store(Item item)
    {
        for (int i = 0; i < Vaults.Length; i++)
        {
            int number = (ActiveVault + i) % Vaults.Length;
            if (Cells.FindRoom(VaultCells, Vaults[number].Items, item) is not { } place)
                continue;
            Vaults[number].Items[place] = item;
            return number;
        }
        return null;
    }
}

/// <summary>Things and money that a keeper looks after.</summary>
sealed class Vault
{
    public SortedDictionary<int, Item> Items { get; init; } = [];
    public long Money { get; set; }
}

/// <summary>All accounts: those of the samples, or as <see cref="AccountFile"/> brings them back.</summary>
sealed class Accounts
{
    readonly Dictionary<string, Account> accounts = new(StringComparer.OrdinalIgnoreCase);

    internal Accounts()
    {
        foreach (var account in Samples.Accounts())
            Put(account);
    }

    public IReadOnlyCollection<Account> All => accounts.Values;

    /// <summary>In place of the one that had the name.</summary>
    public void Put(Account account) => accounts[account.Name] = account;

    /// <summary>The account, made on the spot when nobody has the name; null when the password is wrong.</summary>
    public Account? Enter(string name, string password)
    {
        if (accounts.TryGetValue(name, out var account))
            return account.Password.Matches(password) ? account : null;
        Put(account = new Account { Name = name, Password = Secret.Of(password) });
        return account;
    }

    public Character? Find(string character) => accounts.Values.SelectMany(account => account.Characters).FirstOrDefault(one => one.Name == character);

    public bool IsNameTaken(string character) =>
        character.Equals(Samples.COMPANION, StringComparison.OrdinalIgnoreCase) ||
        accounts.Values.Any(account => account.Characters.Any(one => one.Name.Equals(character, StringComparison.OrdinalIgnoreCase)));
}
