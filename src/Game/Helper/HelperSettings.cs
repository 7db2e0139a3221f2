namespace Orvane;

/// <summary>How the helper hunts. The server keeps one record for each character.</summary>
sealed partial class HelperSettings
{
    // Distances in tiles, times in seconds.
    public int HuntingRange { get; set; } = 6;
    public int ObtainRange { get; set; } = 6;
    /// <summary>So long the idle hero may stay away from where the hunt began.</summary>
    public int MaxSecondsAway { get; set; } = 10;
    public bool LongRangeCounterAttack { get; set; }
    public bool ReturnToOriginalPosition { get; set; } = true;
    /// <summary>Only kept for the server's own hunt, as are two more below.</summary>
    public bool UseCombo { get; set; }

    /// <summary>0 is the plain attack.</summary>
    public int BasicSkill { get; set; }
    public HelperSkill Skill1 { get; set; } = new();
    public HelperSkill Skill2 { get; set; } = new();

    /// <summary>Three skills that strengthen the hero; 0 is an empty place.</summary>
    public int[] Buffs { get; } = new int[3];
    public int BuffInterval { get; set; } = 30;
    /// <summary>Casts them anew only when their effect is missing.</summary>
    public bool BuffDuration { get; set; }
    public bool BuffDurationParty { get; set; }

    // Thresholds in percent, in steps of ten.
    public bool AutoPotion { get; set; } = true;
    public int PotionThreshold { get; set; } = 50;
    public bool AutoHeal { get; set; }
    public int HealThreshold { get; set; } = 50;
    public bool DrainLife { get; set; }
    public bool UseAGPotion { get; set; }
    public int AGPotionThreshold { get; set; }

    public bool SupportParty { get; set; }
    public bool AutoHealParty { get; set; }
    public int HealPartyThreshold { get; set; } = 50;

    public bool UseDarkRaven { get; set; }
    /// <summary>0 rests, 1 attacks by itself, 2 attacks with its master.</summary>
    public int DarkRavenMode { get; set; }
    public bool RepairItem { get; set; }

    public bool PickAll { get; set; }
    public bool PickSelected { get; set; } = true;
    public bool PickJewel { get; set; } = true;
    public bool PickZen { get; set; } = true;
    public bool PickAncient { get; set; } = true;
    public bool PickExcellent { get; set; } = true;
    public bool PickExtra { get; set; }
    /// <summary>Parts of names.</summary>
    public List<string> ExtraItems { get; } = [];

    public bool UseSelfDefense { get; set; }
    /// <summary>Fights before it picks things up.</summary>
    public bool AttackPriority { get; set; }
    public bool FallbackBasicAttack { get; set; } = true;

    public bool AutoAcceptFriend { get; set; }
    public bool AutoAcceptGuild { get; set; }
    public bool AutoAcceptParty { get; set; }
    public bool AutoRejectParty { get; set; }
}

/// <summary>A skill that is used now and then, by time or by the number of monsters.</summary>
sealed class HelperSkill
{
    /// <summary>0 for none.</summary>
    public int Number { get; set; }
    public int Delay { get; set; } = 5;
    public bool OnTimer { get; set; } = true;
    public bool OnCondition { get; set; }
    /// <summary>Counts who attacks the hero, not who is near.</summary>
    public bool CountsAttackers { get; set; }
    /// <summary>More than two monsters, and so many more.</summary>
    public int SubCondition { get; set; }
}
