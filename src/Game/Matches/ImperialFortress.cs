using Orvane.Engine;

namespace Orvane;

/// <summary>
/// The fortress: four maps, one for each day from Thursday to Sunday. How its fight stands comes in packets, and before the first one
/// in the server's texts.
/// </summary>
static partial class ImperialFortress
{
    enum Phase { None, Waiting, Playing, Won, Failed }

    /// <summary>What one needs for a map of the fortress.</summary>
    public readonly record struct Stage(string Day, int Level, int EarlyLevel, ItemCode Ticket, string TicketName, int Rooms);

    const int FIRST_MAP = 69;
    const double EXIT_SECONDS = 120;

    static readonly Stage[] stages =
    [
        // day        level early ticket          its name               rooms
        new("cerrado", 0,   0,   new(14, 102), "Gaion's Order",       0),
        new("jueves",  220, 180, new(14, 102), "Gaion's Order",       3),
        new("viernes", 280, 240, new(14, 102), "Gaion's Order",       3),
        new("sábado",  330, 290, new(14, 102), "Gaion's Order",       3),
        new("domingo", 380, 340, new(14, 109), "Complete Secromicon", 4),
    ];

    static Phase phase;

    /// <summary>The fortress map on which the hero is, from 1.</summary>
    static int stage;

    static int roomsCleared, roomsTotal;
    static string progress = "";

    // When the fight begins, when its time is over, and when the players are sent home.
    static double startAt, endAt, exitAt;

    public static Stage StageOf(int number) => stages[number];

    /// <summary>0 when the fortress is closed. The servers live by the time of Chile.</summary>
    public static int Today => StageAt(DateTimeOffset.UtcNow.ToUnixTimeSeconds());

    internal static int StageAt(long utcSeconds) => DateTimeOffset.FromUnixTimeSeconds(utcSeconds + ServerClock.ChileOffsetSec(utcSeconds)).DayOfWeek switch
    {
        DayOfWeek.Thursday => 1,
        DayOfWeek.Friday => 2,
        DayOfWeek.Saturday => 3,
        DayOfWeek.Sunday => 4,
        _ => 0,
    };

    public static int LeastLevel(int number) => Hero.IsEarly ? stages[number].EarlyLevel : stages[number].Level;

    public static bool HasTicket(int number)
    {
        foreach (var item in Hero.Inventory.Values)
        {
            if (number > 0 && item.Code == stages[number].Ticket && item.Durability >= 1)
                return true;
        }
        return false;
    }

    public static void Enter()
    {
        if (!Payment.Send(Request.Of(0xF7, 0x01, 0x01), new(0xF7, 0x02), Reply.Journey))
            return;
        enteredAt = Clock.Game;
        Dealings.CloseNpc();
    }

    public static void OnMapChanged(int oldMap, int newMap)
    {
        const double WAIT_SECONDS = 90;
        if (MapNumbers.IsFortress(oldMap) == MapNumbers.IsFortress(newMap))
            return;
        Leave();
        if (!MapNumbers.IsFortress(newMap))
            return;
        Arrive(newMap);
        (phase, startAt) = (Phase.Waiting, Clock.Unscaled + WAIT_SECONDS);
        Banners.Show($"Fortaleza del Guardián Imperial — Mapa {stage} ({stages[stage].Day})", new(1, 0.84f, 0.3f), 6);
    }

    static void Arrive(int map)
    {
        stage = map - FIRST_MAP + 1;
        roomsTotal = stages[stage].Rooms;
    }

    /// <summary>After a reconnection inside the fortress no change of map told where the hero is.</summary>
    static void KnowStage()
    {
        if (stage == 0 && MapNumbers.IsFortress(MapAttributes.CurrentMap))
            Arrive(MapAttributes.CurrentMap);
    }

    /// <summary>Nothing is left of a fight that the hero is no longer in.</summary>
    public static void Leave()
    {
        phase = Phase.None;
        stage = roomsCleared = roomsTotal = 0;
        progress = "";
        remaining = toldStage = toldZone = timerKind = monsters = -1;
        hasTimer = false;
        resultShownAt = LONG_AGO;
    }

    public static void Reset()
    {
        Leave();
        startAt = endAt = exitAt = 0;
        ticketAskedAt = enteredAt = LONG_AGO;
    }
}
