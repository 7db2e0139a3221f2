/*
 * Logs one line when the desert is entered and two more on each Report, with figures fetched from
 * the other ambiences and from shared state such as PassingStorm and Wind. It keeps no state of
 * its own.
 */
using Orvane.Engine;

namespace Orvane;

/// <summary>Tells the log what the desert shows, and how well the machine keeps up.</summary>
sealed class DesertReport : Ambience
{
    protected override Section Wish => Desert.Wish();

    protected override void Enter()
    {
        // Counted at the moment of entering, so whatever is added later doesn't show here.
        var falls = Ambiences.Get<SandFalls>();
        Log.Info($"[Desierto] efectos: {falls.Cliffs} acantilados con borde ({falls.RimOf(39)}/{falls.RimOf(40)}/{falls.RimOf(80)} puntos por modelo), {Ambiences.Get<Vultures>().Bones} anclas de buitres");
    }

    protected override void Report()
    {
        Log.Info(string.Format(Cultures.Player, "[Desierto] fps {0:0.0} (k {1:0.0}, nivel {2}), motas {3}, arena baja {4}, ráfaga {5:0.00}, hora {6:0.0}, relieve {7}",
            AutoQuality.Rate, View.Thinning, GraphicsLevel.Here, Ambiences.Get<DustMotes>().Count, Ambiences.Get<DesertWind>().Count, Wind.Gust, DayAndNight.Hour, MapLoader.HasRelief ? "sí" : "no"));
        var storm = Ambiences.Get<Sandstorm>();
        // The night's share is logged before the storm dims it: in a full storm it can read 1.00
        // while DesertNight draws nothing.
        Log.Info(string.Format(Cultures.Player, "[Desierto] fx tormenta {0:0.00} (nubes {1}, próxima en {2:0.0} min), remolinos {3}, buitres {4}, espejismos {5}, hilos de arena {6}, huellas {7}, noche {8:0.00}",
            PassingStorm.Strength, storm.Clouds, storm.MinutesLeft, Ambiences.Get<DustDevils>().Count, Ambiences.Get<Vultures>().Count, Ambiences.Get<Mirages>().Count,
            Ambiences.Get<SandFalls>().Count, Ambiences.Get<SandTracks>().Count, Ambiences.Get<DesertNight>().Share));
    }
}
