using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>All that a hero and his account own at the practice server, wherever it lies: how many or how much of each kind.</summary>
static class Belongings
{
    /// <summary>What lies in vaults may have a word of its own before its name.</summary>
    public static Dictionary<string, long> Of(PracticeServer server, Character hero, string stored = "")
    {
        var account = server.Accounts.All.First(account => account.Characters.Contains(hero));
        var owned = new Dictionary<string, long> { ["zen"] = hero.Money, ["credits"] = account.Credits, ["coins"] = hero.Coins };
        foreach (var item in hero.Items.Values.Concat(server.FindPlayer(hero.Name)?.Held ?? []))
            Add("", item);
        foreach (var vault in account.Vaults)
        {
            owned[stored + "zen"] = owned.GetValueOrDefault(stored + "zen") + vault.Money;
            foreach (var item in vault.Items.Values)
                Add(stored, item);
        }
        return owned;

        void Add(string where, Item item)
        {
            string kind = $"{where}{item.Group}/{item.Number}{(item.Level > 0 ? $"+{item.Level}" : "")}";
            owned[kind] = owned.GetValueOrDefault(kind) + (item.Group == 14 ? item.Durability : 1);
        }
    }

    public static string Difference(Dictionary<string, long> before, Dictionary<string, long> after) => string.Join(", ", before.Keys.Union(after.Keys).Order(StringComparer.Ordinal)
        .Select(what => (What: what, More: after.GetValueOrDefault(what) - before.GetValueOrDefault(what))).Where(change => change.More != 0).Select(change => $"{change.More:+0;-0} {change.What}"));
}
