using System.Globalization;
using Orvane.Engine;

namespace Orvane;

/// <summary>Plays the clips of a model, at 25 frames a second, on all skeletons below its object.</summary>
sealed partial class SmdAnimator : Component
{
    const float FRAMES_A_SECOND = 25;

    /// <summary>What hangs on bones under this name keeps its own pose.</summary>
    const string ATTACHMENT = "Equip_";

    const string PLAYER_CLIPS = "Player/anims/player_";

    /// <summary>A registered clip. Between two frames it may run slower or faster. ActP1 is the player's action + 1, or 0.</summary>
    readonly record struct Entry(string Path, float Speed, bool Loop, int ActP1, float SlowFrom = 0, float SlowTo = 0, float SlowMul = 0);

    readonly Dictionary<string, Entry> entries = [];
    readonly List<SkeletonPose> skeletons = [];
    MotionClip? current;
    Entry playing;
    float frame;
    bool currentLoop;

    public float SpeedScale { get; set; } = 1;
    public string? CurrentKey { get; private set; }
    public float Frame => frame;
    public string? CurrentPath => CurrentKey is null ? null : entries[CurrentKey].Path;
    public bool IsFinished => current is not null && !currentLoop && frame >= current.FrameCount - 1;

    /// <summary>The player's action behind the current clip; -1 for other clips.</summary>
    public int CurrentPlayerAction => NumberBehind(CurrentPath, "player_") - 1;

    public bool HasClip(string key) => entries.ContainsKey(key);

    public void AddClip(string key, string path, float speed, bool loop) => Keep(key, new(path, speed, loop, NumberBehind(path, PLAYER_CLIPS)));

    /// <summary>Between the two frames, both excluded, the clip runs at this part of its speed.</summary>
    public void SetSlow(string key, float from, float to, float multiplier)
    {
        if (entries.TryGetValue(key, out var entry))
            Keep(key, entry with { SlowFrom = from, SlowTo = to, SlowMul = multiplier });
    }

    /// <summary>An unknown or missing clip leaves the current one running.</summary>
    public void Play(string key, bool restart = false)
    {
        if (!restart && key == CurrentKey || !entries.TryGetValue(key, out var entry) || LoadClip(FullPath(entry)) is not { } clip)
            return;
        if (skeletons.Count == 0)
            CollectBones();
        current = clip;
        CurrentKey = key;
        playing = entry;
        frame = 0;
        currentLoop = entry.Loop;
    }

    /// <summary>How long the clip takes once, in seconds.</summary>
    public float Duration(string key)
    {
        if (!entries.TryGetValue(key, out var entry) || LoadClip(FullPath(entry)) is not { } clip || Spd(entry) is not (> 0 and var speed))
            return 0;
        float frames = Math.Max(clip.FrameCount - 1, 1);
        if (!entry.Loop && entry.ActP1 >= 1 && PcAttackSpeed.IsAttackAction(entry.ActP1 - 1) && !clip.Locked)
            frames = clip.FrameCount;

        float seconds = frames / (speed * FRAMES_A_SECOND);
        if (entry.SlowMul is > 0 and < 1 && entry.SlowFrom < entry.SlowTo)
            seconds += (1 / entry.SlowMul - 1) * MathF.Max(MathF.Min(entry.SlowTo, frames) - entry.SlowFrom, 0) / (speed * FRAMES_A_SECOND);
        return seconds;
    }

    /// <summary>Starts the clip and shows one frame of it at once.</summary>
    public void SampleNow(string key, float atFrame)
    {
        Play(key, restart: true);
        if (current is null)
            return;
        frame = Maths.Clamp(atFrame, 0, current.FrameCount - 1);
        ApplyPose(frame);
    }

    /// <summary>Shows one frame of the current clip, which then runs on where it was.</summary>
    public void PoseAt(float atFrame)
    {
        if (current is not null)
            ApplyPose(Maths.Clamp(atFrame, 0, current.FrameCount - 1));
    }

    /// <summary>To be called after parts of the model were hung on or replaced.</summary>
    public void Rebind()
    {
        skeletons.Clear();
        if (current is not null)
            CollectBones();
    }

    protected override void OnLateUpdate()
    {
        if (current is null)
            return;
        float speed = Spd(playing);
        if (playing.SlowMul > 0 && playing.SlowFrom < frame && frame < playing.SlowTo)
            speed *= playing.SlowMul;
        frame += Clock.StepF * speed * SpeedScale * FRAMES_A_SECOND;
        if (currentLoop)
            frame %= current.Locked && current.FrameCount > 1 ? current.FrameCount - 1 : current.FrameCount;
        else
            frame = MathF.Min(frame, current.FrameCount - 1);
        ApplyPose(frame);
    }

    void Keep(string key, in Entry entry)
    {
        entries[key] = entry;
        if (key == CurrentKey)
            playing = entry;
    }

    void CollectBones() => Owner.GetSkeletonsBelow(skeletons, except: ATTACHMENT);

    void ApplyPose(float at)
    {
        int last = current!.FrameCount - 1, from = Maths.Clamp((int)MathF.Floor(at), 0, last);
        int to = currentLoop ? (from + 1) % current.FrameCount : Math.Min(from + 1, last);
        float t = Maths.Clamp01(at - MathF.Floor(at));
        foreach (var skeleton in skeletons)
            skeleton.Take(current.Frames, from, to, t, pinRoot: true);
    }

    static float Spd(in Entry entry) => entry.ActP1 >= 1 ? PcAttackSpeed.ActionSpeed(entry.ActP1 - 1, entry.Speed) : entry.Speed;

    static string FullPath(in Entry entry) => Path.Combine(CharacterModelFactory.ConvertedAssetsRoot, entry.Path);

    /// <summary>The number between a mark and the next point; 0 without one.</summary>
    static int NumberBehind(string? path, string mark)
    {
        int at = path?.LastIndexOf(mark, StringComparison.Ordinal) ?? -1;
        if (at < 0)
            return 0;
        var rest = path.AsSpan(at + mark.Length);
        int end = rest.IndexOf('.');
        return end >= 0 && int.TryParse(rest[..end], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }
}
