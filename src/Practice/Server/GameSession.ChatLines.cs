namespace Orvane.Practice;

partial class GameSession
{
    /// <summary>What a line of the chat does that begins with "/". The text is what follows the word.</summary>
    delegate void Order(Character hero, string text);

    /// <summary>The server answers such lines; nobody else hears them.</summary>
    static readonly Dictionary<string, Func<GameSession, Order>> orders = new(StringComparer.OrdinalIgnoreCase)
    {
        ["/post"] = player => player.Post,
        ["/baul"] = player => player.ChangeVault,
        ["/ginfo"] = player => player.ListGuildInformation,
        ["/baulguild"] = player => player.OpenGuildVault,
        ["/invasiones"] = player => player.TellInvasions,
        ["/bosses"] = player => player.TellBosses,
        ["/cartas"] = player => (hero, _) => player.OfferQuests(hero, People.CARD_MASTER),
        ["/ampliar"] = player => (hero, _) => player.OfferQuests(hero, People.TRAVELLER),
        ["/offlevel"] = player => player.LevelOffline,
    };

    void Obey(Character hero, string line)
    {
        string[] words = line.Split(' ', 2, StringSplitOptions.TrimEntries);
        if (orders.TryGetValue(words[0], out var order))
            order(this)(hero, words.ElementAtOrDefault(1) ?? "");
        else
            SayAsServer($"No existe el comando {words[0]}.");
    }
}
