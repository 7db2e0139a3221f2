/*
 * Compares an item's computed requirements with the hero's stats, once as a yes or no for wearing
 * it and once as a readable list of reasons for not learning from it. Both take their numbers from
 * Compute and treat hero values that are not known yet as no obstacle.
 */
namespace Orvane;

partial class ItemOptions
{
    /// <summary>Whether the hero can wear the item. While its stats are not known yet, everything fits.</summary>
    public static bool MeetsRequirements(in StoreItem item)
    {
        if (Hero.Level <= 0 || Hero.Str <= 0 && Hero.Agi <= 0)
            return true;
        var attr = Get(item.Group, item.Number);
        // Items missing from the table pass. The hero's class is not part of this answer.
        if (!attr.Valid)
            return true;
        var calc = Compute(Read(item), attr);
        return Hero.Level >= calc.ReqLevel && Has(Hero.Str, calc.ReqStr) && Has(Hero.Agi, calc.ReqDex)
            && Has(Hero.Vit, calc.ReqVit) && Has(Hero.Ene, calc.ReqEne) && Has(Hero.Cmd, calc.ReqCha);

        static bool Has(int stat, int required) => required < 1 || stat >= required;
    }

    /// <summary>Why a scroll or orb teaches the hero nothing.</summary>
    public static string WhyCannotLearn(in StoreItem item)
    {
        var reasons = new List<string>();
        var attr = Get(item.Group, item.Number);
        if (attr.Valid)
        {
            if (Hero.ServerClass is { } serverClass && !MayUse(attr, serverClass))
                reasons.Add("tu clase no puede aprenderlo");
            var calc = Compute(Read(item), attr);
            Compare("nivel", calc.ReqLevel, Hero.Level);
            Compare("fuerza", calc.ReqStr, Hero.Str);
            Compare("energía", calc.ReqEne, Hero.Ene);
            // Reported only when nothing else stands in the way.
            if (reasons.Count == 0 && attr.SkillIndex > 0 && Hero.Skills.Exists(skill => skill.Number == attr.SkillIndex))
                reasons.Add("ya conoces " + RynGameData.SkillName(attr.SkillIndex));
        }
        return reasons.Count > 0 ? string.Join(", ", reasons) : "revisa nivel, energía, fuerza y clase, o quizá ya lo conoces";

        void Compare(string what, int required, int owned)
        {
            // An owned value of 0 counts as unknown and gives no reason. With 60 required and 45
            // owned, the text names both.
            if (required > 0 && owned > 0 && owned < required)
                reasons.Add($"necesitas {what} {required} (tienes {owned})");
        }
    }
}
