using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

// A match in one of the castles: how it stands, and the ground that changes under the players' feet.
partial class Matches
{
    // The server's states of a match. Below 5 they belong to Blood Castle.
    const int CASTLE_BEGINS = 0, CASTLE_ENDS = 2, STATUE_FIGHT = 4, CHAOS_BEGINS = 5, CHAOS_ENDS = 7, COLLAPSE = 8;

    /// <summary>Tiles to which the first, second and third part of the floor belong.</summary>
    static readonly MapAttributes.Area[][] rings =
    [
        [new(23, 75, 44, 76), new(43, 77, 44, 108), new(23, 107, 42, 108), new(23, 77, 24, 106)],
        [new(25, 77, 42, 78), new(41, 79, 42, 106), new(25, 105, 40, 106), new(25, 79, 26, 104)],
        [new(27, 79, 40, 80), new(39, 81, 40, 104), new(27, 103, 38, 104), new(27, 81, 28, 102)],
    ];

    static readonly Color castleNews = new(0.9f, 0.85f, 0.6f);

    /// <summary>-1 while no match is shown.</summary>
    static int matchState = -1;
    static int matchSeconds, matchMost, matchNow, matchMap = -1;
    static double matchAt;

    /// <summary>How many parts of the floor are gone.</summary>
    static int castleStage;

    /// <summary>What is to be done in Blood Castle, as the server's texts told it.</summary>
    static string bloodCastleTask = "";

    public static void OnMatchState(ReadOnlySpan<byte> packet)
    {
        if (packet.Length < 10)
            return;
        int state = packet[3];
        switch (state)
        {
            case CASTLE_BEGINS or 1 or STATUE_FIGHT or CHAOS_BEGINS or 6:
                if (state is CASTLE_BEGINS or CHAOS_BEGINS && matchState < 0)
                {
                    bloodCastleTask = "";
                    TellMatch(state, 1);
                }
                (matchState, matchAt, matchMap) = (state, Clock.Unscaled, MapAttributes.CurrentMap);
                (matchSeconds, matchMost, matchNow) = (packet.U16LE(4), packet.U16LE(6), packet.U16LE(8));
                break;
            case CASTLE_ENDS or CHAOS_ENDS:
                (matchState, castleStage, bloodCastleTask) = (-1, 0, "");
                TellMatch(state, 0);
                break;
            case >= COLLAPSE and < COLLAPSE + 3:
                Collapse(state - COLLAPSE + 1);
                break;
        }
    }

    static void TellMatch(int state, int isOn) => Log.Info($"[Evento] {(state < CHAOS_BEGINS ? "BloodCastle" : "ChaosCastle")} estado {isOn}");

    /// <summary>A part of the floor that was left out stays where it is.</summary>
    static void Collapse(int stage)
    {
        if (castleStage >= stage)
            return;
        castleStage = stage;
        MapAttributes.Change(rings[stage - 1], MapAttributes.TW_NOGROUND, add: true);
        RynAudio.Play(97, Hero.Figure?.Owner.Position, 0.8f);
        Banners.Show("¡El piso de Chaos Castle se derrumba!", new(1, 0.45f, 0.35f), 4);
        WorldObjectPlacer.ChaosCastleCollapse(stage);
    }

    /// <summary>Rectangles or single tiles get or lose an attribute. What the packet cuts off is left alone.</summary>
    public static void OnTerrainChange(ReadOnlySpan<byte> packet)
    {
        const int FIRST = 7;
        if (packet.Length < FIRST)
            return;
        bool isRectangle = packet[3] == 0, adds = packet[5] == 0, opensGate = false;
        int attribute = packet[4], size = isRectangle ? 4 : 2;
        var areas = new List<MapAttributes.Area>();
        for (int i = 0, at = FIRST; i < packet[6] && at + size <= packet.Length; i++, at += size)
        {
            int x1 = packet[at], y1 = packet[at + 1], x2 = isRectangle ? packet[at + 2] : x1, y2 = isRectangle ? packet[at + 3] : y1;
            areas.Add(new(x1, y1, x2, y2));
            opensGate |= x1 <= 15 && x2 >= 13 && y1 <= 79 && y2 >= 76;
        }
        MapAttributes.Change(CollectionsMarshal.AsSpan(areas), attribute, adds);
        Log.Info($"[Evento] C1 46: atributo 0x{attribute:X2} {(adds ? "agregado" : "quitado")} en {packet[6]} zona(s), mapa {MapAttributes.CurrentMap}.");
        if (adds || !MapNumbers.IsBloodCastle(MapAttributes.CurrentMap))
            return;
        if (attribute == MapAttributes.TW_NOGROUND)
        {
            Banners.Show("¡El puente del castillo bajó!", castleNews, 4);
            WorldObjectPlacer.BloodCastleBridgeDown();
        }
        else if (attribute == MapAttributes.TW_NOMOVE && opensGate)
        {
            Banners.Show("¡La puerta del castillo cayó!", castleNews, 4);
        }
    }

    /// <summary>The server tells what to do next only in words. The first that fit decide.</summary>
    public static void ReadCastleTask(string text)
    {
        if (Has("destroy the Castle Gate"))
            bloodCastleTask = "Destruye la puerta del castillo";
        else if (Has("demolished the Castle Gate"))
            FellGate();
        else if (Has("Destroy the Crystal Statue"))
            bloodCastleTask = "Destruye la estatua de cristal";
        else if (Has("destroyed the Crystal Statue"))
            bloodCastleTask = "Recoge el arma del Arcángel";
        else if (Has("Archangel") && !Has("Bless"))
            bloodCastleTask = "Lleva el arma al Arcángel";

        bool Has(string words) => text.Contains(words, StringComparison.OrdinalIgnoreCase);
    }

    static void ResetMatch() => (castleStage, matchMap, bloodCastleTask) = (0, -1, "");

    static void FellGate()
    {
        const int GATE = 131;
        bloodCastleTask = "";
        foreach (var figure in Figures.All)
        {
            if (figure.TypeNumber == GATE)
                figure.Die();
        }
    }
}
