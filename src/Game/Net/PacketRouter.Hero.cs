using Orvane.Engine;

namespace Orvane;

// Entering the world, and the hero's own numbers.
partial class PacketRouter
{
    static void HandleCharacterInformation(ReadOnlySpan<byte> packet)
    {
        PcAttackSpeed.OnEnterWorld();
        if (packet.Length < 8)
        {
            Log.Warning("[NET] CharacterInformation demasiado corto, se ignora.");
            return;
        }
        int map = packet.U16LE(6), x = packet[4], y = packet[5];
        Log.Info($"[NET] Entraste al mundo. Mapa {map}, posición ({x},{y}).");
        if (packet.Length >= 92)
            ReadExtendedStats(packet);
        GameStateManager.StartTile = (x, y);
        MapAttributes.CurrentMap = map;
        GameHud.Level = GameStateManager.SelectedCharacter?.Level ?? GameHud.Level;
        GameHud.OnCharacterInfoExp(packet);
        GameHud.LocalBuffs.Clear();
        if (packet.Length >= 92)
            GameHud.InventoryExtensions = packet[88];
        else if (packet.Length >= 56)
            ReadClassicStats(packet);

        // Back from a lost connection, perhaps on another map: what comes next takes its height and light from there.
        int ground = map == 32 ? 9 : map;
        if (InGameScene && ground != MapLoader.LoadedMap)
            MapLoader.Load(ground);

        // Whoever enters is alive, even when the connection was lost in death.
        PlayerController.LocalInstance?.OnRespawn(x, y);

        if (GameStateManager.LocalPlayerId is null && GameStateManager.HeroKey is { } key)
        {
            GameStateManager.LocalPlayerId = key;
            Log.Info($"[NET] id propio {key} (de GameServerEntered, como HeroKey del PC)");
        }
        AutoReconnect.OnCharacterInformation();
        RynBackground.CheckOffSnap(map, x, y);
        EnterWorldIfNeeded();
    }

    static void ReadExtendedStats(ReadOnlySpan<byte> packet)
    {
        ReadAttributes(packet);
        GameHud.Cmd = packet.U16LE(34);
        GameHud.Hp = packet.I32LE(36);
        GameHud.MaxHp = AtLeast1(packet.I32LE(40));
        GameHud.Mp = packet.I32LE(44);
        GameHud.MaxMp = AtLeast1(packet.I32LE(48));
        GameHud.Sd = packet.I32LE(52);
        GameHud.MaxSd = AtLeast1(packet.I32LE(56));
        GameHud.Ag = packet.I32LE(60);
        GameHud.MaxAg = AtLeast1(packet.I32LE(64));
        GameHud.Money = packet.I32LE(68);
        GameHud.AttackSpeed = packet.U16LE(82);
        GameHud.MagicSpeed = packet.U16LE(84);
        GameHud.Resets = packet.U16LE(90);
        Log.Info($"[NET] CharacterInformationExtended: resets {GameHud.Resets}, AG {GameHud.Ag}/{GameHud.MaxAg}");
    }

    static void ReadClassicStats(ReadOnlySpan<byte> packet)
    {
        GameHud.Hp = packet.U16LE(34);
        GameHud.MaxHp = AtLeast1(packet.U16LE(36));
        ReadAttributes(packet);
        if (packet.Length >= 64)
            GameHud.Cmd = packet.U16LE(62);

        // Completing mana and AG takes the attributes that were just read.
        GameHud.MaxMp = AtLeast1(GameHud.FixMaxMp(packet.U16LE(40)));
        GameHud.Mp = GameHud.UnwrapCur(packet.U16LE(38), GameHud.MaxMp, -1, "maná");
        GameHud.Sd = packet.U16LE(42);
        GameHud.MaxSd = AtLeast1(packet.U16LE(44));
        GameHud.MaxAg = AtLeast1(GameHud.FixMaxAg(packet.U16LE(48)));
        GameHud.Ag = GameHud.UnwrapCur(packet.U16LE(46), GameHud.MaxAg, -1, "AG");
        GameHud.Money = packet.I32LE(52);
        if (packet.Length >= 69)
            GameHud.InventoryExtensions = packet[68];
    }

    static void ReadAttributes(ReadOnlySpan<byte> packet)
    {
        GameHud.Points = packet.U16LE(24);
        GameHud.Str = packet.U16LE(26);
        GameHud.Agi = packet.U16LE(28);
        GameHud.Vit = packet.U16LE(30);
        GameHud.Ene = packet.U16LE(32);
    }

    static void EnterWorldIfNeeded()
    {
        if (GameStateManager.Instance is not { } states || states.State == GameState.InGame)
            return;
        Log.Info("[NET] Entraste al mundo (confirmado).");
        states.TransitionTo(GameState.InGame);
    }

    static void HandleSkillsAndEnter(ReadOnlySpan<byte> packet)
    {
        HandleSkillList(packet);
        EnterWorldIfNeeded();
    }

    static void HandleSkillList(ReadOnlySpan<byte> packet)
    {
        const int ADDED = 0xFE, REMOVED = 0xFF;
        GameHud.EnsureExists();
        var skills = GameHud.Skills;
        if (packet.Length == 10 && packet[4] is ADDED or REMOVED)
        {
            int number = packet.U16LE(7);
            skills.RemoveAll(skill => skill.Number == number);
            if (packet[4] == ADDED)
            {
                skills.Add(new(packet[6], number, packet[9]));
                GameHud.OnSkillAdded(number);
            }
            return;
        }

        if (packet.Length < 6)
            return;
        if (packet[4] == 0 && skills.Count > 0)
        {
            Log.Info("[Skill] lista vacía del servidor: se conserva la anterior.");
            return;
        }
        skills.Clear();
        for (int i = 0, at = 6; i < packet[4] && at + 4 <= packet.Length; i++, at += 4)
            skills.Add(new(packet[at], packet.U16LE(at + 1), packet[at + 3]));
        AddRavenCommands(skills);
        Log.Info($"[Skill] {skills.Count} skill(s): " + string.Join(", ", skills.Select(skill => RynGameData.SkillName(skill.Number))));
        GameHud.LoadSlotPrefs();
    }

    /// <summary>Every dark lord can command the raven, which no list says.</summary>
    static void AddRavenCommands(List<GameHud.SkillEntry> skills)
    {
        if (GameStateManager.SelectedCharacter is not { } character || CharacterModelFactory.BaseClass(character.ServerClass) != 4)
            return;
        for (int command = 0; command < 4; command++)
        {
            if (!skills.Exists(skill => skill.Number == 120 + command))
                skills.Add(new(200 + command, 120 + command, 0));
        }
    }

    static void HandleKeyConfiguration(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 34)
            return;
        ReadOnlySpan<int> types = [25, 26, 27, 29], levels = [33, 32, 31, 30];
        for (int key = 0; key < types.Length; key++)
        {
            GameHud.HotKeyType[key] = packet[types[key]] == 0xFF ? -1 : packet[types[key]];
            GameHud.HotKeyLevel[key] = packet[levels[key]];
        }
        GameHud.OnKeyConfiguration(packet);
        Log.Info($"[Inv] Atajos QWER: {packet[25]} {packet[26]} {packet[27]} {packet[29]}");
    }

    static void HandleRespawnAfterDeath(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 8)
            return;
        if (MapAttributes.CurrentMap != packet[6])
            EventUI.OnMapChanged(MapAttributes.CurrentMap, packet[6]);
        MapAttributes.CurrentMap = packet[6];
        GameStateManager.StartTile = (packet[4], packet[5]);
        if (Protocol.Extended && packet.Length >= 36)
        {
            GameHud.Hp = packet.I32LE(8);
            GameHud.Mp = packet.I32LE(12);
            GameHud.Sd = packet.I32LE(16);
            GameHud.Ag = packet.I32LE(20);
            GameHud.Experience = (long)packet.U64LE(24);
            GameHud.Money = packet.I32LE(32);
        }
        else
        {
            GameHud.OnRespawnExp(packet);
        }
        GameHud.LocalBuffs.Clear();
        PlayerController.LocalInstance?.OnRespawn(packet[4], packet[5]);
    }

    static void HandleLevelUp(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 8)
            GameHud.Points = packet.U16LE(6);
        if (Protocol.Extended && packet.Length >= 24)
            ReadMaxima(packet, 8);
        if (packet.Length < 6)
            return;

        int level = GameHud.Level = packet.U16LE(4);
        GameHud.OnLevelUpExp();
        if (GameStateManager.SelectedCharacter is { } character)
            GameStateManager.SelectedCharacter = character with { Level = (ushort)level };
        RynAudio.Play(RynSoundTable.LEVEL_UP);
        GameHud.ShowStatus($"¡Subiste a nivel {level}!");
        if (PlayerController.LocalInstance is { } hero)
            RynEffects.TeleportSparks(hero.Owner.Position);
    }

    static void HandleStatIncrease(ReadOnlySpan<byte> packet)
    {
        GameHud.OnStatIncrease(packet);
        CharWindow.OnStatAck(packet);
    }

    static void HandlePoints(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 8)
            GameHud.Points = (int)Math.Min(packet.U32LE(4), int.MaxValue);
    }

    static void HandleBaseStats(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 24)
            return;
        GameHud.Str = packet.I32LE(4);
        GameHud.Agi = packet.I32LE(8);
        GameHud.Vit = packet.I32LE(12);
        GameHud.Ene = packet.I32LE(16);
        GameHud.Cmd = packet.I32LE(20);
    }

    static void HandleMasterStats(ReadOnlySpan<byte> packet)
    {
        GameHud.OnMasterStats(packet);
        if (Protocol.Extended && packet.Length >= 40)
            ReadMaxima(packet, 24);
        if (packet.Length >= 24)
            MasterTreeUI.Points = packet.U16LE(22);
    }

    static void HandleMasterLevelUp(ReadOnlySpan<byte> packet)
    {
        GameHud.OnMasterLevelUp(packet);
        if (packet.Length >= 10)
            MasterTreeUI.Points = packet.U16LE(8);
        if (Protocol.Extended && packet.Length >= 28)
            ReadMaxima(packet, 12);
        if (packet.Length < 6)
            return;
        RynAudio.Play(RynSoundTable.LEVEL_UP);
        GameHud.ShowStatus($"¡Subiste a nivel master {packet.U16LE(4)}!");
    }

    /// <summary>0x26 is about health and shield, 0x27 about mana and stamina.</summary>
    static void HandleStats(ReadOnlySpan<byte> packet, byte code)
    {
        const int CURRENT = 0xFF, MAXIMUM = 0xFE, REFUSED = 0xFD;
        if (packet.Length < 8 || packet[0] != 0xC1)
            return;
        int kind = packet[3];
        if (code == 0x26 && kind == REFUSED)
            GameHud.OnUseFailed();

        bool isExtended = code == 0x26 && Protocol.Extended && (kind == MAXIMUM && packet.Length >= 20 || kind == REFUSED && packet.Length >= 12);
        if (packet.Length >= 24 || isExtended)
        {
            if (kind == MAXIMUM)
            {
                GameHud.MaxHp = AtLeast1(packet.I32LE(4));
                GameHud.MaxSd = AtLeast1(packet.I32LE(8));
                GameHud.MaxMp = AtLeast1(packet.I32LE(12));
                GameHud.MaxAg = AtLeast1(packet.I32LE(16));
            }
            else if (kind is CURRENT or REFUSED)
            {
                GameHud.Hp = packet.I32LE(4);
                GameHud.Sd = packet.I32LE(8);
                if (kind == CURRENT)
                    (GameHud.Mp, GameHud.Ag) = (packet.I32LE(12), packet.I32LE(16));
            }
        }
        else if (code == 0x26 && packet.Length >= 9)
        {
            int health = packet.U16BE(4), shield = packet.U16BE(7);
            if (kind == CURRENT)
                (GameHud.Hp, GameHud.Sd) = (health, shield);
            else if (kind == MAXIMUM)
                (GameHud.MaxHp, GameHud.MaxSd) = (AtLeast1(health), AtLeast1(shield));
        }
        else if (code == 0x27)
        {
            int mana = packet.U16BE(4), stamina = packet.U16BE(6);
            if (kind == CURRENT)
            {
                GameHud.Mp = GameHud.UnwrapCur(mana, GameHud.MaxMp, GameHud.Mp, "maná");
                GameHud.Ag = GameHud.UnwrapCur(stamina, GameHud.MaxAg, GameHud.Ag, "AG");
            }
            else if (kind == MAXIMUM)
            {
                GameHud.MaxMp = AtLeast1(GameHud.FixMaxMp(mana));
                GameHud.MaxAg = AtLeast1(GameHud.FixMaxAg(stamina));
            }
        }
    }

    /// <summary>Health, mana, shield and stamina, 32 bits each.</summary>
    static void ReadMaxima(ReadOnlySpan<byte> packet, int at)
    {
        GameHud.MaxHp = AtLeast1(packet.I32LE(at));
        GameHud.MaxMp = AtLeast1(packet.I32LE(at + 4));
        GameHud.MaxSd = AtLeast1(packet.I32LE(at + 8));
        GameHud.MaxAg = AtLeast1(packet.I32LE(at + 12));
    }

    static int AtLeast1(int value) => Math.Max(1, value);
}
