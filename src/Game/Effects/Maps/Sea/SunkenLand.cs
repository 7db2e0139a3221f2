using Orvane.Engine;

namespace Orvane;

/// <summary>The map under water. Now and then the log tells how much lives there.</summary>
sealed class SunkenLand : Ambience
{
    protected override Section Wish => Part();

    /// <summary>Where its settings or one part of them are wanted.</summary>
    public static Section Part(string? name = null) => MapLoader.LoadedMap == MapNumbers.SEA ? Section.On("rodeda", name) : Section.None;

    protected override void Report()
    {
        var fish = Ambiences.Get<FishSchools>();
        Log.Info(string.Format(Cultures.Player, "[Rodeda] fps {0:0.0} (k {1:0.0}, nivel {2}), peces {3}/{4}, cardúmenes {5}, cáusticas {6}, partículas {7}",
            AutoQuality.Rate, View.Thinning, GraphicsLevel.Here, fish.Count, fish.Wanted, fish.Schools, Ambiences.Get<SeaLight>().IsShown ? "sí" : "no", Particles.Count));
    }
}
