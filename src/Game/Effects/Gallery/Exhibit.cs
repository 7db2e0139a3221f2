using Orvane.Engine;

namespace Orvane;

/// <summary>Something to look at in the gallery. Skills are there by themselves; other things need a line here.</summary>
sealed record Exhibit(string Name, Action<GalleryStage> Show)
{
    static readonly Exhibit[] others =
    [
        new("Blast.Hit fuego", _ => Blast.Hit(GalleryStage.To, Element.Fire)),
        new("Blast.Hit hielo", _ => Blast.Hit(GalleryStage.To, Element.Ice)),
        new("Blast.Hit veneno", _ => Blast.Hit(GalleryStage.To, Element.Poison)),
        new("TeleportSparks", stage => Effect.Show(new TeleportSparks(GalleryStage.From))),
        new("ArrivalCircle", stage => Effect.Show(new ArrivalCircle(new(stage.Caster, GalleryStage.From)))),
        new("Fireworks", stage => Effect.Show(new Fireworks(GalleryStage.From))),
    ];

    public static Exhibit[] All(GalleryStage stage) => [.. SkillLooks.Skills.Select(skill => OfSkill(stage, skill)), .. others];

    /// <summary>A skill is called by its number and by the effects that it shows in half a second.</summary>
    static Exhibit OfSkill(GalleryStage stage, int skill)
    {
        const int TICKS = 14;
        var names = new List<string>();
        Effects.Shown = effect => names.Add(effect.GetType().Name);
        Cast(stage, skill);
        for (int i = 0; i < TICKS; i++)
            Effects.Tick(GalleryStage.From);
        Effects.Shown = null;
        stage.Clear();
        return new($"{skill} {string.Join(' ', names.Distinct().Take(3))}", stage =>
        {
            stage.Play(skill);
            Cast(stage, skill);
        });
    }

    static void Cast(GalleryStage stage, int skill)
    {
        if (SkillLooks.IsForSelf(skill))
            SkillLooks.Bless(stage.CastOf(skill, onSelf: true));
        else
            SkillLooks.Spread(stage.CastOf(skill));
    }
}
