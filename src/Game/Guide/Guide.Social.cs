/*
 * Lists the chapters about chat, trade, parties, guilds and emotes as plain data, which the panel
 * offers as group 2 and DrawStep plays. A step holds the id of its texts, an action that runs when
 * the step is entered, and the spots to leave bright. Windows and places are given as functions,
 * so they are looked up while the step is shown and not when this table is built. Steps without a
 * spot get their box in the middle of the screen.
 */
namespace Orvane;

// The chapters about other players.
partial class Guide
{
    /// <summary>
    /// These six fill the panel's places. InTrade(18, 324, 74, 30) covers x 18 to 92 and y 324 to
    /// 354 of the trade window, and is empty while another kind of deal, or none, is open. InGuild
    /// falls back to the whole window for a player without a guild.
    /// </summary>
    static readonly Chapter[] social =
    [
        new("ch.chat",
            new("chat.btn",     Hiding(ChatBox), Mark("chat.button")),
            new("chat.tabs",    Opening(ChatBox), Mark("chat.pills")),
            new("chat.channel", Opening(ChatBox), Mark("chat.chan")),
            new("chat.send",    Opening(ChatBox), Mark("chat.input")),
            new("chat.size",    Opening(ChatBox), Mark("chat.head")),
            new("chat.menu",    Opening(ChatBox), Mark("chat.menu")),
            new("chat.link",    Opening(ChatBox), Whole(ChatBox)),
            new("chat.mini",    Hiding(ChatBox), Mark("chat.mini"), Mark("chat.button"))),

        new("ch.pmenu",
            new("pm.open",      Whole(PlayerMenu)),
            new("pm.party",     Whole(PlayerMenu)),
            new("pm.whisper",   Whole(PlayerMenu)),
            new("pm.guild",     Whole(PlayerMenu)),
            new("pm.trade",     Whole(PlayerMenu)),
            new("pm.duel",      Whole(PlayerMenu)),
            new("pm.shop",      Whole(PlayerMenu)),
            new("pm.cmd",       Opening(Commands), Whole(Commands))),

        new("ch.trade",
            new("tr.ask"),
            new("tr.win",       WholeTrade, Whole(Bag)),
            new("tr.items",     InTrade(13, 188, 164, 84)),
            new("tr.zen",       InTrade(10, 272, 170, 46)),
            new("tr.ok",        InTrade(18, 324, 74, 30)),
            new("tr.change",    InTrade(10, 144, 170, 20)),
            new("tr.cancel",    InTrade(98, 324, 74, 30))),

        new("ch.party",
            new("pt.invite",    Whole(PlayerMenu)),
            new("pt.accept"),
            new("pt.list",      Whole(Party)),
            new("pt.leave",     Whole(Party)),
            new("pt.exp")),

        new("ch.guild",
            new("gd.open",      Round("menu")),
            new("gd.create"),
            new("gd.join"),
            new("gd.tabs",      GuildPage(1), InGuild(10, 28, 172, 24)),
            new("gd.roles",     GuildPage(1), InGuild(10, 390, 170, 28)),
            new("gd.vault",     GuildPage(1), InGuild(93, 52, 86, 21)),
            new("gd.info",      GuildPage(1), InGuild(11, 52, 82, 21)),
            new("gd.leave",     GuildPage(0), InGuild(98, 390, 80, 28))),

        new("ch.emote",
            new("emo.open",     Hiding(Emotes), Round("menu")),
            new("emo.win",      Opening(Emotes), Whole(Emotes)),
            new("emo.tap",      Opening(Emotes), Whole(Emotes)),
            new("emo.chat",     Hiding(Emotes), Mark("chat.button")),
            new("emo.rules"),
            new("emo.others")),
    ];
}
