using System.Diagnostics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>What the dearest of the frames in which a finer texture arrives takes more than usual, in the town with its crowd.</summary>
static class LateBench
{
    const int USUAL = 100, ROUNDS = 9, MOST_FRAMES = 5000;

    static int time;

    public static void Run()
    {
        GraphicsLevel.Choose(2);
        // The textures arrive in the same order each time. A frame that had to wait for the machine in one round didn't in another.
        var least = new Dictionary<int, double>();
        for (int round = 0; round < ROUNDS; round++)
        {
            Switch(false);
            var usual = new double[USUAL];
            for (int i = 0; i < USUAL; i++)
                usual[i] = Stage.RunFrame();
            double median = Stage.Median(usual);
            Switch(true);
            for (int i = 0, since = 0; i < MOST_FRAMES && since < USUAL; i++, since++)
            {
                int before = FineTextures.CacheStats().Count;
                double taken = Stage.RunFrame() - median;
                int count = FineTextures.CacheStats().Count;
                if (count == before)
                    continue;
                since = 0;
                least[count] = Math.Min(least.GetValueOrDefault(count, double.MaxValue), taken);
            }
        }
        Stage.Print("tiers.late.ms", least.Values.Max(), "ms");
        Stage.Print("tiers.late.textures", least.Count, "textures");
    }

    static void Switch(bool isOn)
    {
        var settings = PracticeSettings.Read();
        settings["gfx"]!["hd"]!["tex"]!["on"] = isOn;
        UiConfig.ApplyText(settings.ToJsonString(), "bench", $"late{++time}");
        for (int i = 0; i < USUAL && !isOn; i++)
            Stage.RunFrame();
    }
}
