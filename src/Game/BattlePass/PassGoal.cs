namespace Orvane;

/// <summary>How it stands with one prize of the battle pass. Values beyond these count as locked.</summary>
enum PrizeState : byte { Locked, Claimable, Claimed, Skipped, VipOnly, None }

/// <summary>A prize and what it says about itself. Badge 1 to 4 is a tag on its picture.</summary>
sealed record PassPrize(StoreItem? Item, int Badge, string Text);

/// <summary>A goal of the battle pass, with a prize for everybody and another one for VIP accounts.</summary>
sealed record PassGoal(PassGoal.Kinds Kind, int Value, PassPrize Usual, PassPrize Vip)
{
    /// <summary>Master resets and resets stand in one number, the first in thousands.</summary>
    public enum Kinds { Level, Resets, MasterResets }

    /// <summary>Worth a brighter title.</summary>
    public bool IsRound => Kind == Kinds.Resets && Value == 100;

    public string Title(bool isLast) => Kind switch
    {
        Kinds.Level => $"Nivel {Value}",
        Kinds.MasterResets => $"{Value / 1000}MR · R{Value % 1000}",
        Kinds.Resets when isLast && Value == 200 => "200 resets",
        _ => $"Reset {Value}",
    };
}
