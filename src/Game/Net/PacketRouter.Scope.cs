/*
 * Turns the packets about scope, movement, maps and looks into calls on WorldEntityManager, Hero
 * and Figures. Lists of players and NPCs hold a count and records whose last byte tells how many
 * more bytes follow, so the loops find the next start from the record itself. The hero is kept
 * apart from the other characters: the scope handlers know him by name and give his id to Hero,
 * and later packets find him by that id. Protocol.Extended chooses between two packet layouts. A
 * change to other ground empties the scope, so whoever stands there must be announced after it.
 */
using Orvane.Engine;

namespace Orvane;

// Who comes into view, moves, changes and leaves, and on which map the hero is.
partial class PacketRouter
{
    /// <summary>
    /// Bytes in one record without the effects behind it; the last of them, byte 35 or byte 9,
    /// counts those effects.
    /// </summary>
    const int CHARACTER = 36, NPC = 10;

    static void HandleAddCharactersToScope(ReadOnlySpan<byte> packet)
    {
        var world = WorldEntityManager.GetOrCreate();
        if (Protocol.Extended)
        {
            // The extended form holds exactly one character and no count, so it is read at fixed
            // places and never enters the loop.
            if (packet.Length < 54)
                return;
            AddCharacter(world, LowFirstId(packet, 4), (packet[6], packet[7]), (packet[8], packet[9]), packet[10], packet.PlayerName(16), ExtCodec.DecodeAppearance(packet, 26));
            Log.Info("[NET] 1 jugador(es) entraron al campo de visión.");
            return;
        }

        if (packet.Length < 5 || packet[4] == 0)
            return;
        int count = packet[4];
        // A record that would run past the end stops the loop, but the log below still gives the
        // announced count.
        for (int i = 0, at = 5; i < count && at + CHARACTER <= packet.Length; i++)
        {
            AddCharacter(world, Id(packet, at), (packet[at + 2], packet[at + 3]), (packet[at + 32], packet[at + 33]), packet[at + 34],
                packet.PlayerName(at + 22), RynAppearance.Decode(packet, at + 4));
            // Each effect takes one byte: a record with two effects is 38 bytes long, and a wrong
            // step here would garble all records after it.
            at += CHARACTER + packet[at + 35];
        }
        Log.Info($"[NET] {count} jugador(es) entraron al campo de visión.");
    }

    static void AddCharacter(WorldEntityManager world, ushort id, (int X, int Y) tile, (int X, int Y) target, int flags, string name, RynAppearance look)
    {
        // The low four bits are the duel state and the high four go to the spawn: 0x53 gives state
        // 3 and 5.
        Duels.SetState(id, flags & 15);
        if (!IsSelected(name))
        {
            world.SpawnOrUpdateCharacter(id, tile.X, tile.Y, target.X, target.Y, flags >> 4, name, look);
            return;
        }
        look = WornItems.WithRealLevels(look);
        // The id comes before the rest because later packets name the hero only by it. Look and
        // place are stored in Hero even while he has no figure yet.
        Hero.KnowId(id);
        Hero.Dress(look);
        Hero.StartAt(tile.X, tile.Y);
        if (Hero.Figure is { } hero)
        {
            hero.TeleportToTile(tile.X, tile.Y);
            // Arriving in this packet means having no transformation, so one left from before is
            // taken off.
            hero.SetTransform(-1, false);
            hero.SetAppearance(look);
        }
    }

    static void HandleAddTransformedToScope(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5)
            return;
        var world = WorldEntityManager.GetOrCreate();
        // A record is 38 bytes, or 47 in the extended form. Its last byte counts the effects
        // behind it, as in the other lists.
        int count = packet[4], record = 20 + (Protocol.Extended ? 27 : 18);
        for (int i = 0, at = 5; i < count && at + record <= packet.Length; i++)
        {
            ushort id = Id(packet, at);
            int skin = packet.U16BE(at + 4), flags = packet[at + 18];
            string name = packet.PlayerName(at + 6);
            Duels.SetState(id, flags & 15);
            if (IsSelected(name))
            {
                Hero.KnowId(id);
                Hero.Figure?.SetTransform(skin, true);
            }
            else
            {
                // The top bit of the first id byte is not part of the id, since Id masks it off;
                // it is handed over on its own.
                world.SpawnTransformed(id, skin, packet[at + 2], packet[at + 3], packet[at + 16], packet[at + 17], flags >> 4, name, (packet[at] & 0x80) != 0);
            }
            at += record + packet[at + record - 1];
        }
        Log.Info($"[NET] 0x45: {count} jugador(es) transformado(s).");
    }

    static void HandleAddNpcsToScope(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 6 || packet[4] == 0)
            return;
        var world = WorldEntityManager.GetOrCreate();
        int count = packet[4], created = 0;
        for (int i = 0, at = 5; i < count; i++)
        {
            if (at + NPC > packet.Length)
            {
                Log.Warning($"[Scope] paquete de NPC cortado: {i} de {count} (largo {packet.Length}).");
                break;
            }
            ushort id = Id(packet, at);
            int type = packet.U16BE(at + 2);
            try
            {
                world.SpawnOrUpdateNpc(id, type, packet[at + 4], packet[at + 5], packet[at + 6], packet[at + 7], packet[at + 8] >> 4);
                created++;
            }
            catch (Exception error)
            {
                // One broken model must not hide all that come after it.
                Log.Error($"[Scope] error creando tipo {type} (id {id})", error);
            }
            // Standing after the catch, this step is also taken when a spawn fails, so the next
            // NPC is read from the right place.
            at += NPC + packet[at + 9];
        }
        Log.Info($"[NET] NPC/monstruos: recibidos {count}, creados {created}.");
    }

    static void HandleMapObjectOutOfScope(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 5 || WorldEntityManager.Instance is not { } world)
            return;
        // The count is in byte 3 and each id takes two bytes, with nothing between them.
        for (int i = 0, at = 4; i < packet[3] && at + 2 <= packet.Length; i++, at += 2)
        {
            world.Remove(Id(packet, at));
            PlayerShops.Signs.Remove(Id(packet, at));
        }
    }

    static void HandleObjectMoved(ReadOnlySpan<byte> packet)
    {
        if (packet.Length >= 7)
            Figures.Find(Id(packet, 3))?.PlaceAt(packet[5], packet[6]);
    }

    static void HandleWalkResponse(ReadOnlySpan<byte> packet)
    {
        // The hero's own walk is not applied from the server's echo; only others are moved here.
        if (packet.Length < 8 || Hero.Is(Id(packet, 3)))
            return;
        // Extended packets of ten bytes or more have the target two bytes further back; shorter
        // ones are read in the classic way.
        int at = Protocol.Extended && packet.Length >= 10 ? 7 : 5;
        WorldEntityManager.Instance?.Walk(Id(packet, 3), packet[at], packet[at + 1], packet[at + 2] >> 4);
    }

    static void HandleMapChanged(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 7)
            return;
        // The wide form is known by 0x0F in byte 3 and has a map number of two bytes, high byte
        // first: 00 22 is map 34. The narrow form has flag, map, x and y in bytes 3 to 6.
        bool isWide = packet.Length >= 10 && packet[3] == 0x0F;
        int flag = packet[isWide ? 4 : 3], sent = isWide ? packet.U16BE(5) : packet[4], x = packet[isWide ? 7 : 5], y = packet[isWide ? 8 : 6];
        Log.Info($"[Mapa] El servidor manda mapa {sent} ({x},{y}), cambio={flag != 0}.");
        Dealings.CloseNpcWindowLocal();
        GroundItems.Clear();

        // After a map without files the ground is still that of the map before it.
        int map = MapNumbers.GroundOf(sent);
        // Same means that both the loaded ground and the current map match. If only the ground
        // matches, the map is entered anew without being loaded again.
        bool isLoaded = map == MapNumbers.GroundOf(MapLoader.LoadedMap), isSame = isLoaded && map == MapNumbers.GroundOf(MapAttributes.CurrentMap);
        // Must run before MapAttributes.Enter, which would replace the old map number passed here.
        Matches.OnMapChanged(MapAttributes.CurrentMap, map);
        if (!isSame)
        {
            WorldEntityManager.Instance?.ClearAll();
            PlayerShops.Signs.Clear();
            Guilds.ClearScope();
            MapAttributes.Enter(map);
            if (InGameScene && !isLoaded)
                MapLoader.Load(map);
        }

        Hero.StartAt(x, y);
        if (Hero.Figure is { } hero)
        {
            hero.TeleportToTile(x, y);
            if (InGameScene && isSame)
                Effect.Show(new TeleportSparks(GamePoint.Of(hero.Owner.Position)));
            else if (InGameScene)
                Effect.Show(new ArrivalCircle(new(hero.Owner, GamePoint.Of(hero.Owner))));
        }
        // Sent last, when the old scope is gone and the hero stands at his new place. Telling the
        // server earlier could let new arrivals be wiped by the clearing above.
        NetworkManager.Instance?.Send(Request.Of(0xF3, 0x12));
        Log.Info("[Mapa] ClientReadyAfterMapChange enviado.");
    }

    /// <summary>One map goes by two numbers.</summary>
    static void HandleAppearanceChanged(ReadOnlySpan<byte> packet)
    {
        // Null means that the packet says nothing about it, and Change then keeps the value the
        // look had.
        bool? fullAncient = null;
        if (Protocol.Extended)
        {
            if (packet.Length < 14)
                return;
            fullAncient = (packet[13] & 1) != 0;
            // From here on both protocols share one path, since the extended packet has been
            // rewritten to the 17 bytes checked below.
            packet = ClassicChange(packet);
        }
        if (packet.Length < 17)
            return;

        ushort id = Id(packet, 3);
        if (Hero.Is(id))
        {
            var look = Change(Hero.Look, packet, fullAncient);
            Hero.Dress(look);
            Hero.Figure?.SetAppearance(look);
        }
        else if (Figures.Find(id) is { Equipment: { } worn } figure)
        {
            figure.SetAppearance(Change(worn.Appearance, packet, fullAncient));
        }
    }

    static RynAppearance Change(RynAppearance look, ReadOnlySpan<byte> packet, bool? fullAncient)
    {
        look.ApplyItemChange(packet, 5);
        look.FullAncient = fullAncient ?? look.FullAncient;
        return look;
    }

    /// <summary>The extended form of a changed piece in the classic layout.</summary>
    static byte[] ClassicChange(ReadOnlySpan<byte> packet)
    {
        // The item level shrinks to eight steps: level 0 or 1 gives 0, 3 gives 1, 13 gives 6 and
        // 15 gives 7.
        int group = packet[7], number = packet.U16LE(8), glow = Math.Clamp((packet[10] - 1) / 2, 0, 7);
        bool isEmpty = group == 0xFF || number == 0xFFFF;
        var classic = new byte[17];
        // The two id bytes change places, because Id reads the high byte first.
        classic[3] = packet[5];
        classic[4] = packet[4];
        classic[5] = isEmpty ? (byte)0xFF : (byte)number;
        // Glow fills the low four bits and byte 6 the high four: 2 with glow 3 becomes 0x23.
        classic[6] = (byte)(glow | packet[6] << 4);
        // Byte 5 holds only the low eight bits of the number, so bit 7 here marks one above 255:
        // 300 becomes 44 with 0x80 set.
        classic[8] = (byte)((number > 255 ? 0x80 : 0) | packet[11] & 0x3F);
        classic[9] = packet[12];
        classic[10] = isEmpty ? (byte)0xFF : (byte)(group << 4);
        return classic;
    }

    /// <summary>
    /// By name, because the hero's id is not known until a scope packet has brought it.
    /// </summary>
    static bool IsSelected(string name) => Hero.Name == name;
}
