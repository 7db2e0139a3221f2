using Orvane.Engine;

namespace Orvane;

partial class CharacterModelFactory
{
    // Some skills linger on a few frames; the last row only does so for dark lords.
    static readonly (int[] Actions, bool LordsOnly, float From, float To, float Factor)[] SlowMotions =
    [
        ([81, 83, 94], false, 5.5f, 99, 0.1f),
        ([85, 95, 152], true, 1, 3, 0.5f),
    ];

    // By the way in which a character gets about. Asked for in every frame, so none is put together then.
    static readonly string[] stopKeys = ["stop", "stop_ride", "stop_armed", "stop_fly"], walkKeys = ["walk", "walk_ride", "walk_armed", "walk_fly"];

    public static string StopKey(RynAppearance look, bool safeZone) => stopKeys[Manner(look, safeZone)];
    public static string WalkKey(RynAppearance look, bool safeZone) => walkKeys[Manner(look, safeZone)];

    /// <summary>The clip of a skill, registered when it is new to the model.</summary>
    public static string SkillClip(SmdAnimator animator, int skill, RynAppearance look)
    {
        var (action, speed) = SkillAction(skill, look);
        string key = $"skill{action}";
        if (!animator.HasClip(key))
        {
            animator.AddClip(key, PlayerClip(action + 1), speed, loop: false);
            ApplySkillSlow(animator, key, action, look.ServerClass);
        }
        return key;
    }

    /// <summary>The clip of a gesture; null when its file is missing.</summary>
    public static string? EmoteClip(SmdAnimator animator, int playerAction, float speed)
    {
        string key = $"emote{playerAction}";
        if (!animator.HasClip(key))
            animator.AddClip(key, PlayerClip(playerAction + 1), speed, loop: false);
        return animator.Duration(key) > 0 ? key : null;
    }

    public static void ConfigurePlayerClips(SmdAnimator animator, RynAppearance look)
    {
        int female = IsFemale(look.ServerClass) ? 1 : 0, hands = FenrirHands(look);
        Add("stop", 2 + female, 0.28f);
        Add("walk", 16 + female, 0.3f);
        Add("stop_fly", 12, 0.28f);
        Add("walk_fly", 35, 0.3f);

        var (stop, pace, walk) = ArmedIdle(look, female);
        Add("stop_armed", stop, pace);
        Add("walk_armed", walk, 0.3f);

        var (attack, speed) = AttackActionFor(look);
        Add("attack", attack + 1, speed, loop: false);
        if (look.Mount == RynAppearance.MountNone)
            Add("shock", 231, 0.4f, loop: false);
        else if (look.Mount == RynAppearance.MountFenrir)
            Add("shock", (BaseClass(look.ServerClass) == HeroClass.Fighter ? 279 : 107) + hands, 0.45f, loop: false);
        Add("die", 232, 0.45f, loop: false);

        (int Stop, int Walk)? ride = look.Mount switch
        {
            RynAppearance.MountUniria or RynAppearance.MountDinorant => hands == 0 ? (14, 37) : (15, 38),
            RynAppearance.MountDarkHorse => (79, 80),
            RynAppearance.MountFenrir => (123 + hands, 127 + hands),
            _ => null,
        };
        if (ride is { } clips)
        {
            Add("stop_ride", clips.Stop, 0.28f);
            Add("walk_ride", clips.Walk, 0.33f);
        }

        void Add(string key, int file, float clipSpeed, bool loop = true) => animator.AddClip(key, PlayerClip(file), clipSpeed, loop);
    }

    /// <summary>Gives a clip that was just registered the slow motion that belongs to its action.</summary>
    public static void ApplySkillSlow(SmdAnimator? animator, string key, int action, int serverClass)
    {
        if (SlowMotion(action, serverClass) is { } slow)
            animator?.SetSlow(key, slow.From, slow.To, slow.Factor);
    }

    /// <summary>After how many ticks, 25 a second, an action shows one of its frames.</summary>
    public static int TicksToFrame(int action, float speed, float frame, int serverClass)
    {
        if (speed <= 0)
            return 0;
        float ticks = frame / speed;
        if (SlowMotion(action, serverClass) is { } slow && frame > slow.From)
            ticks += (1 / slow.Factor - 1) * (MathF.Min(frame, slow.To) - slow.From) / speed;
        return Math.Max((int)MathF.Ceiling(ticks), 1);
    }

    static (float From, float To, float Factor)? SlowMotion(int action, int serverClass)
    {
        foreach (var (actions, lordsOnly, from, to, factor) in SlowMotions)
        {
            if (actions.Contains(action) && (!lordsOnly || BaseClass(serverClass) == HeroClass.Lord))
                return (from, to, factor);
        }
        return null;
    }

    static string PlayerClip(int file) => $"Player/anims/player_{file}.smd";

    static int Manner(in RynAppearance look, bool safeZone) =>
        safeZone ? 0 : look.Mount != RynAppearance.MountNone ? 1 : look.Wing < 0 ? 2 : 3;

    static (int Stop, float Speed, int Walk) ArmedIdle(in RynAppearance look, int female) => (look.Weapon0, look.Weapon1) switch
    {
        ( >= 0 and < ItemOptions.SPEAR, _) => (5, 0.26f, 18),
        ( >= ItemOptions.SPEAR and < ItemOptions.BOW, _) => (7, 0.24f, 20),
        ( >= ItemOptions.BOW and < ItemOptions.STAFF, _) or (_, >= ItemOptions.BOW and < ItemOptions.STAFF) => (9, 0.22f, 22),
        ( < 0, < 0) => (2 + female, 0.28f, 16 + female),
        _ => (2, 0.28f, 16),
    };

    /// <summary>0 both hands are empty, 1 both are full, 2 only the right one is, 3 only the left one.</summary>
    static int FenrirHands(in RynAppearance look) => (look.Weapon0 >= 0, look.Weapon1 >= 0) switch
    {
        (false, false) => 0,
        (true, true) => 1,
        (true, false) => 2,
        _ => 3,
    };
}
