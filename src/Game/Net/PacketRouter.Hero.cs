/*
 * Brings the hero into the world, back from death and up in level, and hands each packet on to the
 * stores that keep his data. HandleCharacterInformation sets position, map and figure, then calls
 * EnterWorldIfNeeded. HandleSkillsAndEnter ends in the same call, so whichever of the two packets
 * is handled first can open the game.
 */
using Orvane.Engine;

namespace Orvane;

// What concerns the hero and others at once: entering the world, death and levels.
partial class PacketRouter
{
    static void HandleCharacterInformation(ReadOnlySpan<byte> packet)
    {
        // Runs even when the packet turns out too short to use.
        PcAttackSpeed.OnEnterWorld();
        if (packet.Length < 8)
        {
            Log.Warning("[NET] CharacterInformation demasiado corto, se ignora.");
            return;
        }
        int map = packet.U16LE(6), x = packet[4], y = packet[5];
        Log.Info($"[NET] Entraste al mundo. Mapa {map}, posición ({x},{y}).");
        Hero.StartAt(x, y);
        MapAttributes.Enter(map);
        Hero.OnEntered(packet);

        // Back from a lost connection, perhaps on another map: what comes next takes its height and light from there.
        int ground = MapNumbers.GroundOf(map);
        // Ground numbers are compared, not map numbers, so a change between maps that share a
        // ground loads nothing.
        if (InGameScene && ground != MapLoader.LoadedMap)
            MapLoader.Load(ground);

        // Whoever enters is alive, even when the connection was lost in death.
        Hero.Figure?.OnRespawn(x, y);

        // Only fills a gap: an id that is already known stays.
        if (Hero.Id is null && Hero.Key is { } key)
        {
            Hero.KnowId(key);
            Log.Info($"[NET] id propio {key} (de GameServerEntered, como HeroKey del PC)");
        }
        AutoReconnect.OnCharacterInformation();
        RynBackground.CheckOffSnap(map, x, y);
        EnterWorldIfNeeded();
    }

    /// <summary>
    /// Does nothing once the state is InGame, so both callers may use it in either order and
    /// repeatedly.
    /// </summary>
    static void EnterWorldIfNeeded()
    {
        if (GameStateManager.Instance is not { } states || states.State == GameState.InGame)
            return;
        Log.Info("[NET] Entraste al mundo (confirmado).");
        states.TransitionTo(GameState.InGame);
    }

    static void HandleSkillsAndEnter(ReadOnlySpan<byte> packet)
    {
        Hero.OnSkills(packet);
        EnterWorldIfNeeded();
    }

    static void HandleRespawnAfterDeath(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8)
            return;
        // He wakes up far from whomever he spoke to.
        if (Dealings.NpcWindow < Dealings.WinTrade)
            Dealings.CloseNpc();
        // Must come before Enter, while CurrentMap still names the map he died on.
        if (MapAttributes.CurrentMap != packet[6])
            Matches.OnMapChanged(MapAttributes.CurrentMap, packet[6]);
        MapAttributes.Enter(packet[6]);
        Hero.StartAt(packet[4], packet[5]);
        Hero.OnRespawned(packet);
        Hero.Figure?.OnRespawn(packet[4], packet[5]);
    }

    static void HandleLevelUp(ReadOnlySpan<byte> packet)
    {
        // The hero takes the packet first: his answer decides whether anything is announced, and
        // the text then reads his Level.
        if (!Hero.OnLevelUp(packet))
            return;
        RynAudio.Play(RynSoundTable.LEVEL_UP);
        Status.Show($"¡Subiste a nivel {Hero.Level}!");
        if (Hero.Figure is { } hero)
            Effect.Show(new TeleportSparks(GamePoint.Of(hero.Owner.Position)));
    }

    static void HandleStatIncrease(ReadOnlySpan<byte> packet)
    {
        Hero.OnStatIncrease(packet);
        StatPointQueue.OnStatAck(packet);
    }

    static void HandleMasterStats(ReadOnlySpan<byte> packet)
    {
        Hero.OnMasterStats(packet);
        MasterTree.OnPoints(packet, 22);
    }

    static void HandleMasterLevelUp(ReadOnlySpan<byte> packet)
    {
        Hero.OnMasterLevelUp(packet);
        MasterTree.OnPoints(packet, 8);
        // Guards only the level at offsets 4 and 5; the hero and the master tree have had the
        // packet at any length.
        if (packet.Length < 6)
            return;
        RynAudio.Play(RynSoundTable.LEVEL_UP);
        Status.Show($"¡Subiste a nivel master {packet.U16LE(4)}!");
    }
}
