/*
 * Shows one tinted cloud model at the target and ten puffs of smoke around it, all at once; they
 * then fade by themselves.
 */
namespace Orvane;

/// <summary>A poisonous cloud that rises where it strikes.</summary>
sealed class PoisonCloud(Cast cast) : Effect
{
    public override bool Begin()
    {
        Show(new Apparition("Skill/Poison01", cast.To, cast.Heading, life: 30) { Color = new(0.4f, 1, 0.6f), FadesOut = 15 });
        for (int i = 0; i < 10; i++)
            Puffs.Smoke(cast.To + Around(30, 20, 120), new(0.4f, 0.6f, 1), scale: 1, life: 20);
        return false;
    }
}
