/*
 * Picks music and ambient loops from the active scene, the map, the hero's tile and the state of
 * events. Choose refills the wanted set, and SetAmbient then brings the running loops in line with
 * it, so the set must be complete before that call. Music goes its own way through ChooseMusic,
 * where an event's choice comes before the map's. The ground under the hero comes from a map layer
 * that is kept until the map changes.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

// Which music and which loops suit the place where the hero is.
partial class RynAudio
{
    const double SECONDS_BETWEEN_CHOICES = 0.25;

    /// <summary>Loops of things in the world are heard from this far.</summary>
    const float NEAR_SOUNDS = 1200;

    readonly HashSet<int> wanted = [];
    double untilChoice, untilBird;
    /// <summary>
    /// No map has this number, so the first call of HeroTile loads a layer.
    /// </summary>
    int layerMap = -99;
    byte[]? layer1;

    void Choose()
    {
        wanted.Clear();
        switch (Scenes.ActiveName)
        {
            case "LoginScene" or "CharSelectScene" or "LoadingScene":
                PlayMusic("login_theme", GameSettings.MusicLoop);
                SetAmbient();
                break;
            // While there is no hero figure no case matches, and music and loops stay as they
            // were, although wanted is already empty.
            case "GameScene" when Hero.Figure is { } hero:
                int map = MapAttributes.CurrentMap, tile = HeroTile(map, hero.TileX, hero.TileY);
                ChooseMusic(map, hero.TileX, hero.TileY, tile);
                AddWanted(map, tile, hero);
                SetAmbient();
                if (map == MapNumbers.NORIA)
                    CallBirds();
                break;
        }
    }

    void ChooseMusic(int map, int x, int y, int tile)
    {
        // An event that wants silence still returns true with a null track, so the map's own music
        // is not asked for then.
        if (!EventMusic.TryGet(map, out string? track, out bool loop))
            (track, loop) = MapMusic(map, MapAttributes.IsSafeZone(x, y), tile, x, y);

        // MapOwns asks for the town's track wherever the hero stands. On map 3 "Noria" therefore
        // survives the step out of the safe zone, while a track from another map stops here.
        if (currentMusic is not null && !MapOwns(map, currentMusic))
            StopMusic();
        // Outside a town its track goes on, but an event can end its own.
        if (track != currentMusic && (track is not null || EventMusic.Owns(map, currentMusic)))
            PlayMusic(track, loop);

        // A looping track that has run out is started again here, but not while another clip is
        // lined up, nor within 2 seconds of game time after its last start.
        bool hasEnded = currentMusic is not null && music.Clip.Alive() && !music.IsPlaying;
        if (hasEnded && currentLoop && nextClip is null && Clock.Game - musicStartedAt > 2)
        {
            music.Play();
            musicStartedAt = Clock.Game;
        }
    }

    /// <summary>
    /// Maps 0, 2 and 3 name a track only inside the safe zone; outside they fall to the last arm
    /// and give null, which ChooseMusic takes as "no new wish".
    /// </summary>
    static (string? Track, bool Loop) MapMusic(int map, bool safeZone, int tile, int x, int y) => map switch
    {
        0 when safeZone => (tile == 4 ? "Pub" : "main_theme", false),
        1 or 5 => ("Dungeon", false),
        2 when safeZone => (x is >= 205 and <= 214 && y is >= 13 and <= 31 ? "Church" : "Ruzuvo", false),
        3 when safeZone => ("Noria", false),
        4 => ("lost_tower_a", false),
        7 => ("rodeda", false),
        8 => ("duruve", false),
        10 => ("ruvuvu", false),
        >= 24 and <= 29 or 36 => ("kalima", false),
        31 => ("huntingground", false),
        33 => ("Zuri", false),
        37 => ("zeruvuz_1st", false),
        38 => ("zeruvuz_2nd", false),
        41 => ("BalgasBarrack", true),
        42 => ("BalgasRefuge", true),
        51 => ("elbeland", false),
        56 => ("SwampOfCalmness", false),
        57 => ("Raklion", false),
        62 => ("Santa_Village", false),
        63 => ("PK_Field", false),
        64 => ("DuelArena", false),
        >= 69 and <= 72 => ("ImperialGuardianFort", false),
        80 => ("Karutan_A", false),
        81 => ("Karutan_B", false),
        _ => (null, false),
    };

    /// <summary>Whether a track may go on playing on this map.</summary>
    static bool MapOwns(int map, string track) => map switch
    {
        0 => track is "Pub" or "main_theme",
        2 => track is "Church" or "Ruzuvo",
        _ => EventMusic.Owns(map, track) || track == MapMusic(map, safeZone: true, 0, 0, 0).Track,
    };

    /// <summary>The loops of a map.</summary>
    void AddWanted(int map, int tile, PlayerController hero)
    {
        // The middle of the hero's tile, at 100 units a tile: tile 10 gives 1050. NEAR_SOUNDS thus
        // reaches 12 tiles.
        var place = new GamePoint((hero.TileX + 0.5f) * 100, (hero.TileY + 0.5f) * 100, 0);
        switch (map)
        {
            case 0 when tile != 4:
            // Unknown ground, -1, passes this test and the one for map 0, so the wind blows there
            // too.
            case 2 when tile != 3 && tile <= 9:
            case 3 or 58:
                wanted.Add(RynSoundTable.WIND01);
                break;
            case 1: wanted.Add(RynSoundTable.DUNGEON01); break;
            case 4: wanted.Add(RynSoundTable.TOWER01); break;
            case 7: wanted.Add(RynSoundTable.WATER01); break;
            case 8: wanted.Add(RynSoundTable.DESERT01); break;
            // The condition holds for both maps. When the amount falls below 0.5, the loop is no
            // longer wanted and SetAmbient ends it.
            case 9 or 32 when Section.Gfx("ds").Amount("rainSound", 1) >= 0.5f: wanted.Add(RynSoundTable.RAIN01); break;
            case 10: wanted.Add(RynSoundTable.HEAVEN01); break;
            case 33: wanted.Add(582); break;
            case 37:
                wanted.Add(618);
                ThingSounds.AddNear(place, NEAR_SOUNDS, wanted);
                break;
            case 38:
                // The halls of machines always hum.
                wanted.Add(661);
                ThingSounds.AddNear(place, NEAR_SOUNDS, wanted);
                break;
            case 79:
                wanted.Add(RynSoundTable.WIND01);
                wanted.Add(RynSoundTable.RAIN01);
                break;
        }
    }

    /// <summary>Ends the loops that are not wanted any more and begins the new ones; the others run on.</summary>
    void SetAmbient()
    {
        foreach (var (sound, source) in ambient)
        {
            if (wanted.Contains(sound))
                continue;
            source.Destroy();
            ambient.Remove(sound);
        }
        foreach (int sound in wanted)
        {
            if (ambient.ContainsKey(sound) || !RynSoundTable.Files.TryGetValue(sound, out string? path))
                continue;
            var source = Owner.Add<AudioSource>();
            source.Loop = true;
            source.Volume = GameSettings.SfxVolume * AMBIENT_VOLUME;
            // Entered before the clip is loaded, so that the next choice finds the key and does
            // not begin the same loop twice.
            ambient.Add(sound, source);
            _ = BeginLoop(source, path);
        }
    }

    async Task BeginLoop(AudioSource source, string path)
    {
        var clip = await LoadClip(path);
        // SetAmbient may have destroyed the source during the loading, for instance when the hero
        // changed maps.
        if (!source.Alive())
            return;
        source.Clip = clip;
        source.Play();
    }

    /// <summary>Now and then, while the hero is in the forest.</summary>
    void CallBirds()
    {
        // Counts calls, not measured time, so it is right only if Choose runs at this interval. A
        // pause of 10 seconds is 40 calls. The countdown starts at 0, so the first call already
        // sounds.
        untilBird -= SECONDS_BETWEEN_CHOICES;
        if (untilBird > 0)
            return;
        untilBird = Dice.Main.Range(10f, 30f);
        Play(RynSoundTable.FOREST01, volume: 0.7f);
    }

    /// <summary>What the ground is made of; -1 outside the map and where its file is missing.</summary>
    int HeroTile(int map, int x, int y)
    {
        if (map != layerMap)
        {
            (layerMap, layer1) = (map, null);
            // The map's number is noted before this, so a layer that came back null is not read
            // again at each choice.
            layer1 = MapLoader.ReadLayer1(map);
        }
        // Tiles lie row by row: x 3, y 2 is at 2 * SIZE + 3.
        return layer1 is not null && x is >= 0 and < MapLoader.SIZE && y is >= 0 and < MapLoader.SIZE ? layer1[x + MapLoader.SIZE * y] : -1;
    }
}
