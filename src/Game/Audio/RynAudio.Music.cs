using Orvane.Engine;

namespace Orvane;

partial class RynAudio
{
    const float FADE_IN_SECONDS = 1.5f, FADE_OUT_SECONDS = 0.8f, SILENT = 0.001f;

    /// <summary>The chosen track, which may still be loading while the one before fades out.</summary>
    string? currentMusic;

    bool currentLoop, stopPending;
    double musicStartedAt;
    float fade = 1, fadeTarget = 1;

    /// <summary>Loaded, and waiting for the old track to end.</summary>
    AudioClip? nextClip;

    /// <summary>Counts the choices, so that a track which arrives too late is known.</summary>
    int choice;

    /// <summary>Changes to another track; without one the music fades out and stops.</summary>
    public static void PlayMusic(string? track, bool loop)
    {
        var audio = Ensure();
        audio.currentLoop = loop;
        if (track != audio.currentMusic)
            audio.ChangeMusic(track);
        else
            audio.music.Loop = loop || GameSettings.MusicLoop;
    }

    public static void StopMusic() => Ensure().ChangeMusic(null);

    void ChangeMusic(string? track)
    {
        currentMusic = track;
        choice++;
        nextClip?.Destroy();
        nextClip = null;
        stopPending = track is null;
        if (track is null || (music.IsPlaying && fade > 0.01f))
        {
            fadeTarget = 0;
        }
        else
        {
            EndMusic();
            fade = 0;
            fadeTarget = 1;
        }
        if (track is not null)
            _ = FetchMusic(track, choice);
    }

    async Task FetchMusic(string track, int wantedBy)
    {
        var clip = await Read("Music/" + track, streamed: true);
        if (wantedBy != choice)
            clip?.Destroy();
        else if (clip is null)
            stopPending = true;
        else
            nextClip = clip;
    }

    /// <summary>Every frame, in real time: slowing the game down changes no music.</summary>
    void FadeMusic()
    {
        float step = (float)Clock.UnscaledStep / (fadeTarget > fade ? FADE_IN_SECONDS : FADE_OUT_SECONDS);
        fade = Maths.MoveTowards(fade, fadeTarget, step);
        if (stopPending && fadeTarget <= 0 && fade <= SILENT)
        {
            EndMusic();
            stopPending = false;
        }
        // Last, so that a new track begins in full silence.
        if (nextClip is not null && (!music.IsPlaying || fade <= SILENT))
            StartNext();
        music.Volume = fade * GameSettings.MusicVolume;
    }

    void StartNext()
    {
        EndMusic();
        music.Clip = nextClip;
        music.Loop = currentLoop || GameSettings.MusicLoop;
        nextClip = null;
        fade = music.Volume = 0;
        fadeTarget = 1;
        music.Play();
        musicStartedAt = Clock.Game;
        Log.Info($"[Audio] música {currentMusic}{(music.Loop ? " (bucle)" : "")}");
    }

    /// <summary>Streams are not kept.</summary>
    void EndMusic()
    {
        music.Clip?.Destroy();
        music.Clip = null;
    }
}
