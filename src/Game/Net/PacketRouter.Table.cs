/*
 * Decides which handler a packet reaches. Route finds the place of the code, holds back world
 * packets until their scene is active, and calls Dispatch, which takes the rows for that code from
 * rowsByCode and runs those whose sub-code, header and length fit. Supporting a new packet
 * therefore means adding a row to the table. The small handlers at the end choose between two
 * receivers or drop what does not apply. Nothing is caught here: an exception from a handler skips
 * the remaining rows and goes up to the caller of Route.
 */
using System.Diagnostics;
using Orvane.Engine;

namespace Orvane;

partial class PacketRouter
{
    /// <summary>
    /// Long stands for packets starting with 0xC2 or 0xC4, whose code is in byte 3 instead of byte
    /// 2. Short is whatever IsLong denies.
    /// </summary>
    enum Header { Any, Short, Long }

    /// <summary>
    /// The span is only valid during the call and cannot be kept in a field of a class; a handler
    /// that needs the bytes later has to copy them.
    /// </summary>
    delegate void Handler(ReadOnlySpan<byte> packet);

    /// <summary>What changes the world waits for its scene, or what it makes would go down with the old one.</summary>
    enum When { Now, World }

    /// <summary>What a packet must be to reach its handler. A sub-code of -1 is not looked at.</summary>
    readonly record struct Row(byte Code, int Sub, When When, Header Header, int Least, Handler Handler);

    /// <summary>
    /// Lies outside the range of a byte, so it cannot be mistaken for a real sub-code. It also
    /// stands for a sub-code that the packet is too short to have.
    /// </summary>
    const int NONE = -1;

    /// <summary>
    /// Least counts the whole packet with its header; 0 leaves the length check to the handler. A
    /// handler that reads without checking relies on its row, as HandleNpcSpeech does with 6. Route
    /// looks at When only in the first row of a code, so rows sharing a code must agree on it: a
    /// World row behind a Now row would not wait. If several rows fit one packet, all of them run,
    /// in the order written here; a row with NONE beside one with a sub-code would thus run as
    /// well.
    /// </summary>
    static readonly Row[] table =
    [
        // code  sub  when         header        least handler
        new(0x00, NONE, When.Now,   Header.Short, 0,  packet => HandleChat(packet, whisper: false)),
        new(0x01, NONE, When.Now,   Header.Short, 6,  HandleNpcSpeech),
        new(0x02, NONE, When.Now,   Header.Short, 0,  packet => HandleChat(packet, whisper: true)),
        new(0x07, NONE, When.Now,   Header.Short, 7,  packet => Hero.OnMagicEffect(packet, Id(packet, 4))),
        new(0x0B, NONE, When.Now,   Header.Short, 0,  Invasions.OnMapEventState),
        new(0x0D, NONE, When.Now,   Header.Short, 5,  HandleServerText),
        new(0x0F, NONE, When.Now,   Header.Any,   0,  _ => { }),
        new(0x11, NONE, When.World, Header.Any,   0,  HandleObjectHit),
        new(0x12, NONE, When.World, Header.Any,   0,  HandleAddCharactersToScope),
        new(0x13, NONE, When.World, Header.Any,   0,  HandleAddNpcsToScope),
        new(0x14, NONE, When.World, Header.Any,   0,  HandleMapObjectOutOfScope),
        new(0x15, NONE, When.World, Header.Any,   0,  HandleObjectMoved),
        new(0x16, NONE, When.Now,   Header.Short, 0,  Hero.OnExperienceGained),
        new(0x17, NONE, When.World, Header.Any,   0,  HandleObjectGotKilled),
        new(0x18, NONE, When.World, Header.Any,   0,  HandleObjectAnimation),
        new(0x19, NONE, When.World, Header.Any,   0,  packet => Timed("objetivo", HandleSkillAnimation, packet)),
        new(0x1C, NONE, When.World, Header.Any,   0,  HandleMapChanged),
        new(0x1E, NONE, When.World, Header.Any,   0,  packet => Timed("área", HandleAreaSkillAnimation, packet)),
        new(0x20, NONE, When.World, Header.Long,  0,  GroundItems.HandleDropped),
        new(0x21, NONE, When.World, Header.Long,  0,  GroundItems.HandleRemoved),
        new(0x22, NONE, When.Now,   Header.Any,   0,  Hero.OnItemAdded),
        new(0x23, NONE, When.Now,   Header.Any,   5,  packet => BagItems.OnDropResult(packet[3] != 0, packet[4])),
        new(0x24, NONE, When.Now,   Header.Any,   0,  BagItems.OnItemMoved),
        new(0x25, NONE, When.World, Header.Any,   0,  HandleAppearanceChanged),
        new(0x26, NONE, When.Now,   Header.Any,   0,  Hero.OnHealth),
        new(0x27, NONE, When.Now,   Header.Any,   0,  Hero.OnMana),
        new(0x28, NONE, When.Now,   Header.Any,   0,  Hero.OnItemRemoved),
        new(0x2A, NONE, When.Now,   Header.Any,   0,  Hero.OnItemDurability),
        new(0x2F, NONE, When.World, Header.Short, 0,  HandleMoneyOnGround),
        new(0x30, NONE, When.Now,   Header.Any,   0,  Dealings.OnNpcWindow),
        new(0x31, NONE, When.Now,   Header.Long,  0,  Dealings.OnStoreItems),
        new(0x32, NONE, When.Now,   Header.Any,   0,  Hero.OnItemBought),
        new(0x33, NONE, When.Now,   Header.Any,   0,  BagItems.OnItemSold),
        new(0x36, NONE, When.Now,   Header.Any,   0,  Trade.OnRequest),
        new(0x37, NONE, When.Now,   Header.Short, 0,  Trade.OnAnswer),
        new(0x38, NONE, When.Now,   Header.Short, 0,  Trade.OnItemRemoved),
        new(0x39, NONE, When.Now,   Header.Short, 0,  Trade.OnItemAdded),
        new(0x3A, NONE, When.Now,   Header.Short, 4,  Trade.OnMoneySet),
        new(0x3B, NONE, When.Now,   Header.Short, 0,  Trade.OnMoneyUpdate),
        new(0x3C, NONE, When.Now,   Header.Short, 0,  Trade.OnButton),
        new(0x3D, NONE, When.Now,   Header.Short, 0,  Trade.OnFinished),
        new(0x3F, NONE, When.Now,   Header.Any,   0,  PlayerShops.Route),
        new(0x40, NONE, When.Now,   Header.Short, 0,  Party.OnRequest),
        new(0x42, NONE, When.Now,   Header.Short, 0,  Party.OnList),
        new(0x43, NONE, When.Now,   Header.Short, 0,  Party.OnRemoved),
        new(0x44, NONE, When.Now,   Header.Short, 0,  Party.OnHealth),
        new(0x45, NONE, When.World, Header.Long,  0,  HandleAddTransformedToScope),
        new(0x46, NONE, When.World, Header.Short, 0,  Matches.OnTerrainChange),
        new(0x50, NONE, When.Now,   Header.Short, 0,  Guilds.OnJoinRequest),
        new(0x51, NONE, When.Now,   Header.Short, 0,  Guilds.OnJoinResponse),
        new(0x52, NONE, When.Now,   Header.Long,  0,  Guilds.OnGuildList),
        new(0x53, NONE, When.Now,   Header.Short, 0,  Guilds.OnKickResponse),
        new(0x54, NONE, When.Now,   Header.Any,   0,  _ => Guilds.OnMasterDialog()),
        new(0x55, NONE, When.Now,   Header.Any,   0,  _ => Guilds.OnCreationDialog()),
        new(0x56, NONE, When.Now,   Header.Any,   0,  Guilds.OnCreationResult),
        new(0x5D, NONE, When.World, Header.Short, 0,  Guilds.OnMemberLeft),
        new(0x65, NONE, When.World, Header.Long,  0,  Guilds.OnAssign),
        new(0x66, NONE, When.Now,   Header.Short, 0,  Guilds.OnInfo),
        new(0x81, NONE, When.Now,   Header.Any,   0,  Hero.OnVaultMoney),
        new(0x86, NONE, When.Now,   Header.Any,   0,  Mixing.OnCraftResult),
        new(0x90, NONE, When.Now,   Header.Short, 0,  packet => EventEntry.OnEnterResult(packet, "Devil Square", 3)),
        new(0x91, NONE, When.Now,   Header.Short, 0,  Matches.OnOpeningState),
        new(0x92, NONE, When.Now,   Header.Short, 0,  Matches.OnMiniGameState),
        new(0x93, NONE, When.Now,   Header.Short, 0,  Matches.OnScore),
        new(0x94, NONE, When.Now,   Header.Short, 0,  GoldenArcher.OnInfo),
        new(0x9A, NONE, When.Now,   Header.Short, 0,  packet => EventEntry.OnEnterResult(packet, "Blood Castle", 3)),
        new(0x9B, NONE, When.Now,   Header.Short, 0,  Matches.OnMatchState),
        new(0xA0, NONE, When.Now,   Header.Short, 0,  Quests.OnLegacyList),
        new(0xA1, NONE, When.Now,   Header.Short, 0,  Quests.OnLegacyDialog),
        new(0xA2, NONE, When.Now,   Header.Short, 0,  Quests.OnLegacySetResult),
        new(0xA3, NONE, When.Now,   Header.Short, 0,  Quests.OnLegacyReward),
        new(0xA4, 0x00, When.Now,   Header.Short, 4,  Quests.OnLegacyKills),
        new(0xA7, NONE, When.Now,   Header.Short, 7,  HandleRavenMode),
        new(0xA8, NONE, When.Now,   Header.Short, 9,  HandlePetAttack),
        new(0xAA, NONE, When.Now,   Header.Short, 0,  Duels.Route),
        new(0xAE, NONE, When.Now,   Header.Long,  0,  RynHelper.OnConfig),
        new(0xAF, 0x01, When.Now,   Header.Short, 5,  packet => EventEntry.OnEnterResult(packet, "Chaos Castle", 4)),
        new(0xB2, 0x17, When.Now,   Header.Short, 4,  Matches.OnCastleSiegeStart),
        new(0xBD, 0x00, When.Now,   Header.Short, 4,  Matches.OnCrywolfInfo),
        new(0xBD, 0x09, When.Now,   Header.Short, 5,  MixRecipes.OnCrywolfBenefit),
        new(0xBF, 0x09, When.Now,   Header.Short, 4,  Matches.OnIllusionTempleState),
        new(0xBF, 0x0A, When.Now,   Header.Short, 10, HandleChainLightning),
        new(0xBF, 0x0B, When.Now,   Header.Short, 5,  EventPeople.OnLuckyCoin),
        new(0xBF, 0x0C, When.Now,   Header.Short, 5,  EventPeople.OnLuckyCoin),
        new(0xBF, 0x0D, When.Now,   Header.Short, 5,  EventPeople.OnLuckyCoin),
        new(0xBF, 0x0E, When.Now,   Header.Short, 5,  EventEntry.OnDoppelgangerEnter),
        new(0xBF, 0x51, When.Now,   Header.Short, 4,  RynHelper.OnStatus),
        new(0xC2, NONE, When.Now,   Header.Short, 0,  RynHelper.OnFriendRequest),
        new(0xC4, NONE, When.Now,   Header.Short, 14, HandleFriendState),
        new(0xD1, 0x00, When.Now,   Header.Short, 4,  EventPeople.OnZeruvuzGateway),
        new(0xD1, 0x01, When.Now,   Header.Short, 4,  EventPeople.OnZeruvuzGateway),
        new(0xD1, 0x02, When.Now,   Header.Short, 4,  Matches.OnZeruvuzState),
        new(0xD1, 0x03, When.Now,   Header.Short, 4,  Matches.OnZeruvuzState),
        new(0xD1, 0x11, When.Now,   Header.Short, 4,  Matches.OnRaklionState),
        new(0xD1, 0x12, When.Now,   Header.Short, 4,  Matches.OnRaklionState),
        new(0xD2, NONE, When.Now,   Header.Short, 0,  CashShop.OnCashShop),
        new(0xD4, NONE, When.World, Header.Any,   0,  HandleWalkResponse),
        new(0xDE, 0x00, When.Now,   Header.Any,   5,  GameStateManager.OnUnlockFlags),
        new(0xE1, NONE, When.Now,   Header.Short, 0,  Guilds.OnRoleAssignResult),
        new(0xE8, NONE, When.Now,   Header.Any,   0,  HandlePassOrReset),
        new(0xE9, NONE, When.Now,   Header.Long,  0,  Guilds.OnAllianceList),
        new(0xEC, NONE, When.Now,   Header.Long,  0,  Guilds.OnMemberInfo),
        new(0xED, NONE, When.Now,   Header.Long,  0,  Bosses.OnBosses),
        new(0xEE, NONE, When.Now,   Header.Long,  0,  Invasions.OnInvasionStatus),
        new(0xEF, NONE, When.Now,   Header.Short, 0,  HandleVipStatus),
        new(0xF1, 0x00, When.Now,   Header.Any,   4,  Hero.OnGameServerEntered),
        new(0xF1, 0x01, When.Now,   Header.Any,   4,  HandleLoginResponse),
        new(0xF1, 0x02, When.Now,   Header.Any,   4,  HandleLogout),
        new(0xF3, 0x00, When.Now,   Header.Any,   0,  HandleNewCharacterList),
        new(0xF3, 0x01, When.Now,   Header.Any,   0,  GameStateManager.OnCharacterCreated),
        new(0xF3, 0x02, When.Now,   Header.Any,   0,  HandleCharacterDeleted),
        new(0xF3, 0x03, When.Now,   Header.Any,   0,  HandleCharacterInformation),
        new(0xF3, 0x04, When.Now,   Header.Any,   0,  HandleRespawnAfterDeath),
        new(0xF3, 0x05, When.Now,   Header.Any,   0,  HandleLevelUp),
        new(0xF3, 0x06, When.Now,   Header.Any,   0,  HandleStatIncrease),
        new(0xF3, 0x08, When.Now,   Header.Any,   0,  Duels.OnHeroStateChanged),
        new(0xF3, 0x09, When.Now,   Header.Short, 0,  Hero.OnPoints),
        new(0xF3, 0x10, When.Now,   Header.Any,   0,  packet => Hero.OnInventory(packet, IsLong(packet) ? 5 : 4)),
        new(0xF3, 0x11, When.Now,   Header.Any,   0,  HandleSkillsAndEnter),
        new(0xF3, 0x14, When.Now,   Header.Short, 0,  Jewels.OnItemUpgraded),
        new(0xF3, 0x30, When.Now,   Header.Any,   0,  PotionKeys.OnKeyConfiguration),
        new(0xF3, 0x32, When.Now,   Header.Any,   0,  Hero.OnAttributes),
        new(0xF3, 0x40, When.Now,   Header.Short, 0,  Matches.OnServerCommand),
        new(0xF3, 0x50, When.Now,   Header.Any,   0,  HandleMasterStats),
        new(0xF3, 0x51, When.Now,   Header.Any,   0,  HandleMasterLevelUp),
        new(0xF3, 0x52, When.Now,   Header.Any,   0,  MasterTree.OnSkillUp),
        new(0xF3, 0x53, When.Now,   Header.Any,   0,  MasterTree.OnList),
        new(0xF6, NONE, When.Now,   Header.Any,   0,  Quests.Route),
        new(0xF7, NONE, When.Now,   Header.Short, 0,  ImperialFortress.OnPacket),
        new(0xF8, NONE, When.Now,   Header.Short, 5,  NpcDialogue.OnResponse),
        new(0xF9, 0x01, When.Now,   Header.Any,   4,  NpcDialogue.OnOpen),
    ];

    /// <summary>
    /// One entry for each possible byte, empty for unknown codes, so a lookup needs no range check.
    /// Static fields are set in the order they are written: this one must stay below the table, or
    /// it would be built from null and the class would fail to initialise.
    /// </summary>
    static readonly Row[][] rowsByCode = [.. Enumerable.Range(0, 256).Select(code => table.Where(row => row.Code == code).ToArray())];

    /// <summary>
    /// A code with several sub-codes comes once for each of them, as 0xBF does; a Sub of -1 stands
    /// for the whole code.
    /// </summary>
    internal static IEnumerable<(byte Code, int Sub)> KnownCodes => table.Select(row => (row.Code, row.Sub));

    /// <summary>
    /// Expects codeAt to lie inside the packet, which Route checks before the call.
    /// </summary>
    static void Dispatch(ReadOnlySpan<byte> packet, int codeAt)
    {
        byte code = packet[codeAt];
        var rows = rowsByCode[code];
        // Payment sees each dispatched packet, even one without a row, and before any handler. It
        // gets the byte right behind the code, which in long packets is not always the sub-code
        // worked out below.
        Payment.OnMessage(code, codeAt + 1 < packet.Length ? packet[codeAt + 1] : NONE);

        // Of long packets only 0xF3 has its sub-code behind the code; the others are looked at in byte 3 all the same.
        int subAt = code == 0xF3 ? codeAt + 1 : 3;
        // In C1 05 F3 03 the code is in byte 2 and the sub-code 0x03 in byte 3; in a long 0xF3
        // packet they are in bytes 3 and 4. For other long packets byte 3 is the code itself, so
        // their rows should use NONE. A packet that ends too early gets NONE and fits only rows
        // that ignore the sub-code.
        int sub = subAt < packet.Length ? packet[subAt] : NONE;
        bool isKnown = false;
        foreach (var row in rows)
        {
            if (row.Sub != NONE && row.Sub != sub)
                continue;
            // Set before length and header are checked: a packet that is too short or has the
            // wrong header is dropped without being logged as unhandled.
            isKnown = true;
            // The second comparison reads as (Header == Long) == IsLong. A Short row gives false,
            // which equals IsLong only for a short packet; a Long row gives true and needs a long
            // one.
            if (packet.Length >= row.Least && (row.Header == Header.Any || row.Header == Header.Long == IsLong(packet)))
                row.Handler(packet);
        }

        // An unknown code is always logged, an unknown sub-code only under 0xF1 and 0xF3. Under
        // other codes, such as 0xBF with 0x20, it passes silently.
        if (rows.Length == 0)
            Log.Info($"[NET] Unhandled opcode 0x{code:X2}, length {packet.Length}");
        else if (!isKnown && sub != NONE && code is 0xF1 or 0xF3)
            Log.Info($"[NET] Unhandled 0x{code:X2} subcode 0x{sub:X2}, length {packet.Length}");
    }

    /// <summary>Skills build effects and models: their cost is worth knowing.</summary>
    static void Timed(string what, Handler handler, ReadOnlySpan<byte> packet)
    {
        long start = Stopwatch.GetTimestamp();
        // If the handler throws, no time is noted and the exception goes on to the caller.
        handler(packet);
        RynHitch.Note("skill", what, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    static void HandleMoneyOnGround(ReadOnlySpan<byte> packet)
    {
        // In the classic protocol this packet is dropped here without a log line.
        if (Protocol.Extended)
            GroundItems.HandleMoneyExtended(packet);
    }

    static void HandlePassOrReset(ReadOnlySpan<byte> packet)
    {
        // Two features share this code. BattlePass looks first and returns whether the packet was
        // its own; MasterResets gets only what it turned down.
        if (!BattlePass.OnPacket(packet, IsLong(packet)))
            MasterResets.OnPacket(packet, IsLong(packet));
    }

    static void HandleVipStatus(ReadOnlySpan<byte> packet)
    {
        // When ConsumeVipProbe returns true, the answer ends here and Vip does not hear of it.
        if (!NetworkManager.ConsumeVipProbe())
            Vip.OnVipStatus(packet);
    }
}
