/*
 * Lays out the hunting page and writes the answers straight back into the settings record it is
 * given. Checks and the range are drawn and read in the same call; number fields differ, as their
 * values arrive later through ApplyEntry. DrawHunt sets the common rows and picks the part that
 * depends on the hero's class: ravens for a Lord, a second skill for the others. The setting
 * buttons and skill slots only choose what is offered beside the page.
 */
using Orvane.Engine;

namespace Orvane;

partial class HelperWindow
{
    /// <summary>Some classes have settings of their own.</summary>
    void DrawHunt(HelperSettings record)
    {
        var heroClass = Hero.Class;
        // The panels go first because later drawing covers earlier drawing; after the controls
        // they would lie over them.
        Panel(12, 73, 68, 52);
        Panel(75, 73, 102, 52);
        Panel(12, 122, 165, 38);
        Panel(12, 157, 165, 134);
        Panel(12, 288, 165, 69);

        record.HuntingRange = Range(record.HuntingRange);
        record.AutoPotion = Check(82, 77, L("Pocion", "Potion"), record.AutoPotion, 52);
        // Two classes use the same place for different settings; for another class it stays empty.
        if (heroClass == HeroClass.Elf)
            record.AutoHeal = Check(82, 91, L("Auto curar", "Auto Heal"), record.AutoHeal, 52);
        else if (heroClass == HeroClass.Summoner)
            record.DrainLife = Check(82, 91, L("Drenar vida", "Drain Life"), record.DrainLife, 52);
        ConfigButton(132, 80, Beside.Potions);
        record.UseAGPotion = Check(82, 105, L("Auto Pocion AG", "Auto AG Potion"), record.UseAGPotion);

        record.LongRangeCounterAttack = Check(20, 127, L("Contraataque a distancia", "Long-distance counterattack"), record.LongRangeCounterAttack);
        record.ReturnToOriginalPosition = Check(20, 141, L("Pos. original", "Original pos."), record.ReturnToOriginalPosition, 78);
        Write(99, 144, 44, L("Distancia", "Distance"));
        NumberEntry(146, 141, 18, Entry.SecondsAway, record.MaxSecondsAway);
        Write(166, 144, 8, "s");

        Write(21, 162, 38, L("H. Basica", "Basic"));
        Slot(20, 172, SkillSlot.Basic);
        Write(61, 162, 112, L("Habilidad Activ. 1", "Activation Skill 1"));
        Slot(61, 172, SkillSlot.First);
        DrawActivation(174, record.Skill1, Entry.FirstDelay, Beside.FirstCondition);
        // Both parts fill the same rows, from about 212 down to the fallback check, so only one of
        // them may be drawn.
        if (heroClass == HeroClass.Lord)
            DrawRaven(record);
        else
            DrawSecondSkill(record, heroClass);

        record.FallbackBasicAttack = Check(20, 266, L("Ataque basico de respaldo", "Basic attack fallback"), record.FallbackBasicAttack);
        record.BuffDuration = Check(20, 292, L("Duracion de buff", "Buff Duration"), record.BuffDuration);
        Slot(22, 308, SkillSlot.FirstBuff);
        Slot(56, 308, SkillSlot.SecondBuff);
        Slot(90, 308, SkillSlot.ThirdBuff);
        record.AttackPriority = Check(20, 364, L("Prioridad de ataque", "Attack Priority"), record.AttackPriority);
    }

    /// <summary>When a skill is used: after some time, by the number of monsters, or both.</summary>
    void DrawActivation(float y, HelperSkill skill, Entry delay, Beside condition)
    {
        skill.OnTimer = Check(94, y, L("Retardo", "Delay"), skill.OnTimer, 44);
        // The field gives nothing back. ApplyEntry finds the skill by the entry alone, so
        // FirstDelay must come with Skill1 and SecondDelay with Skill2, or the number lands in the
        // other skill.
        NumberEntry(140, y, 20, delay, skill.Delay);
        Write(162, y + 3, 10, "s");
        skill.OnCondition = Check(94, y + 17, L("Cond", "Con"), skill.OnCondition, 36);
        ConfigButton(132, y + 17, condition);
    }

    void DrawSecondSkill(HelperSettings record, HeroClass heroClass)
    {
        Write(61, 212, 112, L("Habilidad Activ. 2", "Activation Skill 2"));
        Slot(61, 222, SkillSlot.Second);
        DrawActivation(226, record.Skill2, Entry.SecondDelay, Beside.SecondCondition);
        if (heroClass is HeroClass.Wizard or HeroClass.Elf)
        {
            record.SupportParty = Check(20, 218, L("Grupo", "Party"), record.SupportParty, 40);
            ConfigButton(19, 234, Beside.Party);
        }
        else if (heroClass == HeroClass.Knight)
        {
            record.UseCombo = Check(20, 226, "Combo", record.UseCombo, 40);
        }
    }

    void DrawRaven(HelperSettings record)
    {
        record.UseDarkRaven = Check(20, 218, L("Usar Dark Spirits", "Use Dark Spirits"), record.UseDarkRaven);
        // Choice is true only for a tap on a mode that is not yet chosen, and a tap is used up
        // once, so at most one of the three modes is stored in an event. From mode 1, a tap on the
        // second choice stores 0.
        if (Choice(30, 235, L("Auto Ataque", "Auto Attack"), record.DarkRavenMode == 1, 62))
            record.DarkRavenMode = 1;
        if (Choice(94, 235, L("Detener ataque", "Cease Attack"), record.DarkRavenMode == 0, 76))
            record.DarkRavenMode = 0;
        if (Choice(30, 250, L("Atacar juntos", "Attack Together"), record.DarkRavenMode == 2, 76))
            record.DarkRavenMode = 2;
    }

    void ConfigButton(float x, float y, Beside panel)
    {
        // A second tap on the same button closes its panel, and another button swaps it: with
        // Potions open, its own button gives Nothing and the one for Party gives Party. Either way
        // offeredFor goes back to None.
        if (Button(new(x, y, 38, 24), L("Config", "Setting")))
            (offeredFor, beside) = (SkillSlot.None, beside == panel ? Beside.Nothing : panel);
    }

    void Slot(float x, float y, SkillSlot slot)
    {
        var area = new Rect(x, y, 32, 38);
        Classic.Picture(area, "newui_skillbox.jpg");
        SkillBar.DrawSkillIcon(new(x + 6, y + 5, 20, 28), SkillIn(slot));
        if (IsTapped(area))
            OfferSkills(slot);
    }
}
