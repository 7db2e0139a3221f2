using System.Diagnostics;
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>The longest frame while a bag opens that holds 64 items nobody has seen before.</summary>
static class IconBench
{
    const int ROUNDS = 7, FRAMES = 120;

    public static void Run()
    {
        SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
        Stage.Start("Bag", () => new SceneObject("Bag").Add<UnseenItems>());
        Preferences.Set("zk.assets", ProjectFolder.Assets);
        ClientConfig.Reset();
        // How many icons a frame gets depends on the time that they take.
        Clock.Reset(byHand: false);

        var longest = new double[ROUNDS];
        // The first round is for the compiler.
        for (int round = -1; round < ROUNDS; round++)
        {
            // Neither icons nor models nor their textures are known any more.
            ItemIcons.Reset();
            SmdModelLoader.Reset();
            RynTextures.Reset();
            double most = 0;
            for (int i = 0; i < FRAMES; i++)
                most = Math.Max(most, Stage.RunFrame());
            if (round >= 0)
                longest[round] = most;
        }
        Stage.Print("icons.ms", Stage.Median(longest), "ms");
        App.Stop();
    }
}

/// <summary>Weapons, armour, wings, jewels and potions, every third one excellent.</summary>
sealed class UnseenItems : Component
{
    static readonly int[] groups = [0, 2, 5, 6, 7, 8, 12, 14];

    protected internal override void OnGui()
    {
        for (int i = 0; i < 64; i++)
        {
            var item = new StoreItem { Group = groups[i % 8], Number = i / 8, Level = i % 14, Excellent = i % 3 == 0 };
            ItemIcons.Draw(new(i % 8 * 60, i / 8 * 60, 56, 56), item);
        }
    }
}
