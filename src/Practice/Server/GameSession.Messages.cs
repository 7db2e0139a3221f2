/*
 * Finds the method that answers a message from a hero in the world. HandleWorld reads the code and
 * the sub-code, searches the table of rows from the top and calls the method of the first row that
 * fits, on this session. The table is static and so shared by all sessions; that is why a row
 * holds a function that takes a session and gives back its method, and not a method already bound
 * to one player. To answer a new kind of message, a row and a method with the shape of Answer are
 * needed.
 */
namespace Orvane.Practice;

partial class GameSession
{
    /// <summary>What a message makes the server do for the hero who sent it.</summary>
    delegate void Answer(Character hero, byte[] message);

    /// <summary>The answer to one kind of message. Its sub-code stands behind the code; <see cref="ANY"/> is not looked at.</summary>
    readonly record struct Row(int Code, int Sub, Func<GameSession, Answer> Answer);

    /// <summary>
    /// Negative, while the sub-codes written in the table are zero or more, so a row with ANY
    /// cannot be confused with one that asks for a certain sub-code, not even 0x00.
    /// </summary>
    const int ANY = -1;

    /// <summary>All that is answered in the world. Each operation stands in the file of its topic.</summary>
    static readonly Row[] rows =
    [
        // code sub  operation
        new(0x00, ANY, player => player.Chat),
        new(0x02, ANY, player => player.Whisper),

        new(0x11, ANY, player => player.Hit),
        new(0x18, ANY, player => player.Gesture),
        new(0x19, ANY, player => player.CastAtTarget),
        new(0x1E, ANY, player => player.CastOverArea),
        new(0xDB, ANY, player => player.HitByArea),
        new(0xA7, ANY, player => player.CommandRaven),
        new(0xD4, ANY, player => player.Walk),
        new(0x1C, ANY, player => player.EnterGate),
        new(0x8E, 0x02, player => player.Warp),

        new(0x22, ANY, player => player.PickUp),
        new(0x23, ANY, player => player.DropItem),
        new(0x24, ANY, player => player.MoveItem),
        new(0x26, ANY, player => player.Use),
        new(0x30, ANY, player => player.Talk),
        new(0x31, ANY, player => player.CloseWindow),
        new(0x32, ANY, player => player.Buy),
        new(0x33, ANY, player => player.Sell),
        new(0x34, ANY, player => player.Repair),
        new(0x81, ANY, player => player.MoveVaultMoney),
        new(0x86, ANY, player => player.Mix),
        new(0x87, ANY, player => player.CloseWindow),
        new(0xBD, 0x09, player => player.TellMixBenefit),

        new(0x36, ANY, player => player.AskForTrade),
        new(0x37, ANY, player => player.AnswerTrade),
        new(0x3A, ANY, player => player.OfferMoney),
        new(0x3C, ANY, player => player.PressTradeButton),
        new(0x3D, ANY, player => player.CancelTrade),
        new(0x3F, 0x01, player => player.SetShopPrice),
        new(0x3F, 0x02, player => player.OpenOwnShop),
        new(0x3F, 0x03, player => player.CloseOwnShop),
        new(0x3F, 0x05, player => player.VisitShop),
        new(0x3F, 0x06, player => player.BuyFromPlayer),
        new(0x3F, 0x07, player => player.LeaveShop),

        new(0x40, ANY, player => player.InviteToParty),
        new(0x41, ANY, player => player.AnswerPartyInvitation),
        new(0x42, ANY, player => player.ListParty),
        new(0x43, ANY, player => player.LeaveParty),
        new(0xC1, ANY, player => player.AskForFriend),
        new(0xC2, 0x01, player => player.AcceptFriend),
        new(0xAA, 0x01, player => player.ChallengeToDuel),
        new(0xAA, 0x02, player => player.AnswerDuel),
        new(0xAA, 0x03, player => player.EndDuel),

        new(0x50, ANY, player => player.AskToJoinGuild),
        new(0x51, ANY, player => player.AnswerGuildWish),
        new(0x52, ANY, player => player.ListGuild),
        new(0x53, ANY, player => player.LeaveGuild),
        new(0x54, ANY, player => player.AnswerGuildMaster),
        new(0x55, ANY, player => player.CreateGuild),
        new(0x57, ANY, player => player.CancelGuildCreation),
        new(0x66, ANY, player => player.TellGuild),
        new(0xE1, ANY, player => player.AssignGuildRole),
        new(0xE9, ANY, player => player.ListAlliance),
        new(0xE5, 0x01, player => player.AskForAlliance),
        new(0xE5, 0x02, player => player.DeclareHostility),

        new(0xA0, ANY, player => player.ListClassQuests),
        new(0xA2, ANY, player => player.AdvanceClassQuest),
        new(0xF6, 0x0A, player => player.ListOfferedQuests),
        new(0xF6, 0x0B, player => player.AnswerQuest),
        new(0xF6, 0x0D, player => player.FinishQuest),
        new(0xF6, 0x0F, player => player.AbandonQuest),
        new(0xF6, 0x1A, player => player.ListRunningQuests),
        new(0xF6, 0x1B, player => player.TellQuestProgress),
        new(0xF6, 0x30, player => player.ListTalkQuests),
        new(0xF6, 0x31, player => player.TakeAura),
        new(0xF8, 0x01, player => player.JoinDuprian),
        new(0xF8, 0x02, player => player.JoinVanert),
        new(0xF8, 0x03, player => player.LeaveGens),
        new(0xF8, 0x09, player => player.ClaimGensReward),

        new(0xF3, 0x06, player => player.AddPoint),
        new(0xF3, 0x12, player => player.SeeMap),
        new(0xF3, 0x30, player => player.StoreKeys),
        new(0xF3, 0x52, player => player.LearnMasterSkill),
        new(0xE8, 0x00, player => player.TellMasterReset),
        new(0xE8, 0x01, player => player.AcceptMasterReset),
        new(0xE8, 0x05, player => player.ConfirmTreeReset),
        new(0xE8, 0x07, player => player.AskForTreeReset),
        new(0xE8, 0x0A, player => player.TellStatBonuses),
        new(0xE8, 0x20, player => player.TellBattlePass),
        new(0xE8, 0x21, player => player.ClaimPassPrize),

        new(0x90, ANY, player => player.EnterDevilSquare),
        new(0x91, ANY, player => player.TellEventTime),
        new(0x9A, ANY, player => player.EnterBloodCastle),
        new(0xAF, 0x01, player => player.EnterChaosCastle),
        new(0xBF, 0x0E, player => player.EnterDoppelganger),
        new(0xD0, ANY, player => player.Travel),
        new(0xF7, 0x01, player => player.EnterFortress),
        new(0xD1, 0x00, player => player.TellGateway),
        new(0xD1, 0x01, player => player.EnterGateway),
        new(0x95, ANY, player => player.GiveToArcher),
        new(0x97, ANY, player => player.LeaveArcher),
        new(0xBC, 0x00, player => player.PackJewels),
        new(0xBC, 0x01, player => player.UnpackJewels),
        new(0xBF, 0x0B, player => player.TellCoins),
        new(0xBF, 0x0C, player => player.RegisterCoin),
        new(0xBF, 0x0D, player => player.ExchangeCoins),
        new(0xE8, 0x31, player => player.Donate),

        new(0xD2, 0x01, player => player.TellShopBalance),
        new(0xD2, 0x02, player => player.OpenCashShop),
        new(0xD2, 0x03, player => player.BuyInCashShop),
        new(0xD2, 0x05, player => player.ListCashStorage),

        new(0xAE, ANY, player => player.StoreHelper),
        new(0xBF, 0x51, player => player.SwitchHelper),
    ];

    /// <summary>
    /// The method gets the whole message, header included, so the offsets it reads count from the
    /// first byte of the packet. Methods in rows with ANY can have their data from offset 3 on, as
    /// Buy does with its slot, and those with a sub-code have it from offset 4, as SetShopPrice
    /// does. Whether the hero may do the thing at this moment is not looked at here; each method
    /// checks its own conditions, such as the open window.
    /// </summary>
    void HandleWorld(Character hero, byte[] message)
    {
        // Both are read before the kind of message is known. For a row with ANY the second value
        // plays no part in the search, though the method may read it again, as Mix does to tell
        // its spheres apart.
        int code = message.Code(), sub = message.Sub();
        // The first fitting row wins, so a row with ANY would hide later rows of the same code; at
        // present no code has both kinds. Code 0x3F with sub-code 0x05 leads to VisitShop, while
        // 0x3F with 0x04 fits nothing. Find then returns the default Row, whose Answer is null,
        // and the message is dropped without a reply. Since Row is a struct, the result itself
        // cannot be null, and the test has to be on its Answer.
        Array.Find(rows, row => row.Code == code && (row.Sub == ANY || row.Sub == sub)).Answer?.Invoke(this)(hero, message);
    }
}
