/*
 * Measures how long skill motions last on the real assets. It goes through the classes, some
 * mounts and each class's skills, asks CharacterModelFactory for the action, loads that clip into
 * the hero's animator, applies the slowing and reads the duration.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class SkillClipTests
{
    /// <summary>The game shows parts of some motions very slowly, and a hero can do nothing else until his has ended.</summary>
    [Fact]
    public void No_skill_holds_whoever_casts_it_for_long()
    {
        const float LONGEST = 2.5f;
        const int LORD = 16;
        using var game = RunningGame.InWorld("Ezequiel", withAssets: true);
        var animator = Hero.Figure!.Animator!;
        var look = Hero.Figure.Equipment!.Appearance;
        List<string> tooLong = [];
        // Server classes lie four apart, so 16 is the fifth.
        for (int hero = 0; hero < 4 * ClassSkills.Classes; hero += 4)
        {
            foreach (int mount in (int[])[RynAppearance.MountNone, RynAppearance.MountUniria, RynAppearance.MountFenrir, hero == LORD ? RynAppearance.MountDarkHorse : RynAppearance.MountNone])
            {
                (look.ServerClass, look.Mount) = ((byte)hero, mount);
                foreach (var skill in ClassSkills.Of(hero))
                {
                    var (action, speed) = CharacterModelFactory.SkillAction(skill.Number, look);
                    string clip = $"{RynGameData.SkillName(skill.Number)}, class {hero}, mount {mount}";
                    // Files count from one and actions from zero: action 60 is player_61.smd. The
                    // slowing below needs the clip to be there already.
                    animator.AddClip(clip, $"Player/anims/player_{action + 1}.smd", speed, loop: false);
                    CharacterModelFactory.ApplySkillSlow(animator, clip, action, hero);
                    // Zero or less also counts as a failure, so a clip that did not load cannot
                    // pass as a short one.
                    if (animator.Duration(clip) is <= 0 or > LONGEST)
                        tooLong.Add($"{clip}: {animator.Duration(clip)} s");
                }
            }
        }
        Assert.Empty(tooLong);
    }
}
