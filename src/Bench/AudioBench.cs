/*
 * Measures how much of a core the mixing of 24 voices takes. Run writes the sample sounds, starts
 * a scene whose Build sets off the loads, and turns frames until no worker is busy, because Play
 * goes on after Build has returned. Then it calls Mixer.Mix directly.
 */
using Orvane.Engine;
using Orvane.Practice;

namespace Orvane.Bench;

/// <summary>A loud moment: music, four loops and nineteen blows and cries at once.</summary>
static class AudioBench
{
    const int VOICES = 24, BLOCKS = 20;

    static readonly string[] loops = ["aWind", "aRain", "aWater", "aDungeon"], blows = ["eMeleeHit1", "pMaleDie", "eSwingWeapon1", "mBullAttack1"];

    public static void Run()
    {
        SampleAssets.Make(ProjectFolder.Assets, seed: 1, Console.Error.WriteLine);
        Stage.Start("Sounds", Build);
        while (Worker.UnderWay > 0)
            App.RunFrame();
        App.RunFrame();

        var block = new float[Mixer.BLOCK * 2];
        double milliseconds = Stage.Measure(() =>
        {
            for (int i = 0; i < BLOCKS; i++)
                Mixer.Mix(block);
        }, 300);
        // Time spent mixing over the time that the mixed sound lasts: 0.01 would be a hundredth of
        // one core.
        Stage.Print("mix.share", milliseconds / 1000 / ((double)BLOCKS * Mixer.BLOCK / Mixer.RATE), "cores");
        App.Stop();
    }

    static void Build()
    {
        _ = Play("Music/main_theme.ogg", streamed: true);
        // Voices 1 to 4 take the loops, 5 to 23 the blows in turn, beginning with blows[5 % 4],
        // which is pMaleDie.
        for (int i = 1; i < VOICES; i++)
            _ = Play($"Sound/{(i <= loops.Length ? loops[i - 1] : blows[i % blows.Length])}.wav", streamed: false);
    }

    static async Task Play(string file, bool streamed)
    {
        var source = new SceneObject(file).Add<AudioSource>();
        source.Clip = await AudioClip.Load(Path.Combine(ProjectFolder.Assets, file), streamed);
        // Even a short blow repeats, so no voice falls silent while the mixing is measured.
        source.Loop = true;
        source.Play();
    }
}
