/*
 * Casts skills and looks at the effects they bring. One test goes through the whole list and waits
 * until all is over; the other counts the images of a single sword while they are still in the
 * air.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public class SkillLooksTests
{
    [Fact]
    public void Every_skill_can_be_seen_in_every_way_and_leaves_nothing_behind()
    {
        using var game = new RunningGame();
        SceneObject caster = new("caster"), target = new("target") { Position = new(300, 0, 400) };
        foreach (int skill in SkillLooks.Skills)
        {
            SkillLooks.OnTarget(skill, caster, caster.Position, target.Position, 45, target);
            // The area is cast with null for a target, the case in which a place alone is aimed
            // at.
            SkillLooks.OnArea(skill, caster.Position, target.Position, 45, caster, null);
            SkillLooks.OnFigure(skill, caster);
        }
        // The caster goes while the effects still run, so they must also end without the one they
        // belong to.
        caster.Destroy();
        game.Seconds(75);

        // A short or empty list would leave nothing behind either, so its length is checked too.
        Assert.Equal(95, SkillLooks.Skills.Except([6, 15]).Count());
        Assert.Equal((0, 0), (Effects.Count, Particles.Count));
    }

    [Fact]
    public void Only_the_first_image_of_a_black_sword_is_solid()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        game.Do("server \"come\"");
        game.Do("server \"wear 0 19 0\"");
        game.Seconds(1);
        game.Do("server \"cast 41 area\"");
        game.Seconds(0.5f);

        var areSolid = new List<bool>();
        Effect.Each<WeaponImage>(image =>
        {
            var layers = new List<SkinnedRenderer>();
            image.Thing!.GetAllBelow(layers);
            areSolid.Add(layers.Exists(layer => layer.Enabled && layer.GetMaterial(0)?.Name == "p3_negro"));
        });
        // False sorts before true, so this compares numbers: five images, just one of them with a
        // visible black layer.
        Assert.Equal([false, false, false, false, true], areSolid.Order());
    }
}
