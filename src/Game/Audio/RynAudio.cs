using Orvane.Engine;

namespace Orvane;

/// <summary>Music, ambience and sounds. One object holds all voices and outlives every scene.</summary>
sealed partial class RynAudio : Component
{
    const int POOL_SIZE = 16;
    const float AMBIENT_VOLUME = 0.6f;

    static readonly int[] soonNeeded =
    [
        RynSoundTable.CLICK01, RynSoundTable.HUMAN_WALK_GROUND, RynSoundTable.HUMAN_WALK_GRASS, RynSoundTable.BRANDISH_SWORD01,
        RynSoundTable.BRANDISH_SWORD02, RynSoundTable.ATTACK_MELEE_HIT1, RynSoundTable.GET_ITEM01, RynSoundTable.DRINK01,
    ];

    /// <summary>For sounds that play once.</summary>
    readonly AudioSource[] pool = new AudioSource[POOL_SIZE];

    /// <summary>The loops that play now, by sound.</summary>
    readonly Dictionary<int, AudioSource> ambient = [];

    AudioSource music = null!;

    static RynAudio? Instance { get => field.Alive() ? field : null; set; }

    /// <summary>When the first scene exists.</summary>
    public static void Boot() => Ensure();

    /// <summary>Takes the volumes over from the options. What plays only once keeps the one that it began with.</summary>
    public static void ApplyVolumes()
    {
        if (Instance is not { } audio)
            return;
        audio.music.Volume = GameSettings.MusicVolume * audio.fade;
        audio.music.Loop = audio.currentLoop || GameSettings.MusicLoop;
        foreach (var loop in audio.ambient.Values)
            loop.Volume = GameSettings.SfxVolume * AMBIENT_VOLUME;
    }

    public static void Reset() => Instance?.Owner.DestroyNow();

    static RynAudio Ensure()
    {
        if (Instance is { } audio)
            return audio;
        var holder = new SceneObject("RynAudio");
        holder.KeepAcrossScenes();
        return holder.Add<RynAudio>();
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            Owner.Destroy();
            return;
        }
        Instance = this;
        music = Owner.Add<AudioSource>();
        for (int i = 0; i < pool.Length; i++)
            pool[i] = Owner.Add<AudioSource>();
        GameSettings.EnsureLoaded();
        ApplyVolumes();
        foreach (int sound in soonNeeded)
            _ = LoadClip(RynSoundTable.Files[sound]);
    }

    protected override void OnUpdate()
    {
        untilChoice -= Clock.Step;
        if (untilChoice > 0)
            return;
        untilChoice = SECONDS_BETWEEN_CHOICES;
        Choose();
    }

    protected override void OnLateUpdate() => FadeMusic();
}
