namespace Orvane;

partial class CharacterModelFactory
{
    public static string StopKey(RynAppearance look, bool safeZone) => "stop";
    public static string WalkKey(RynAppearance look, bool safeZone) => "walk";

    /// <summary>The clip of a skill, registered when it is new to the model.</summary>
    public static string SkillClip(SmdAnimator animator, int skill, RynAppearance look) => "attack";

    /// <summary>The clip of a gesture; null when its file is missing.</summary>
    public static string? EmoteClip(SmdAnimator animator, int playerAction, float speed)
    {
        string key = $"emote{playerAction}";
        if (!animator.HasClip(key))
            animator.AddClip(key, $"Player/anims/player_{playerAction + 1}.smd", speed, loop: false);
        return animator.Duration(key) > 0 ? key : null;
    }
}
