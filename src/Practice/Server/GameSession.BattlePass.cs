/*
 * Shows the battle pass and hands out its prizes. TellBattlePass sends the catalogue if asked,
 * then the hero's state; ClaimPassPrize gives one prize and reports how it went. Both rely on
 * PassStateOf, which works out the state of a prize from the goal, the VIP right and the hero's
 * Claimed set.
 */
using System.Text;

namespace Orvane.Practice;

/// <summary>The battle pass and its prizes.</summary>
partial class GameSession
{
    const int LOCKED = 0, CLAIMABLE = 1, CLAIMED = 2, VIP_ONLY = 4, WITHOUT = 5;

    void TellBattlePass(Character hero, byte[] message)
    {
        const int HALF = 6;
        if (message.U8(4) == 1)
        {
            // The catalogue goes out in two messages, the first marked 1 and the last marked 0.
            // Each record carries its index in the whole list, so the second starts at 6.
            Send(PassCatalogue(0, PassGoal.All[..HALF], part: 1));
            Send(PassCatalogue(HALF, PassGoal.All[HALF..], part: 0));
        }
        Send(PassState(hero, opens: false));
    }

    static Packet PassCatalogue(int first, PassGoal[] goals, int part)
    {
        // Records differ in length because of the names, so they are joined first and the packet
        // is sized afterwards. The value goes low byte first.
        byte[] records = [.. goals.SelectMany((goal, i) => (byte[])[(byte)(first + i), (byte)goal.Kind, (byte)goal.Value, (byte)(goal.Value >> 8), .. Prize(goal.Prize), .. Prize(goal.VipPrize)])];
        return Packet.Long(8 + records.Length, 0xE8, 0x22).Byte(5, PassGoal.All.Length).Byte(6, part).Byte(7, goals.Length).Block(8, records);

        static byte[] Prize(Item? prize)
        {
            const int NO_ITEM = 255;
            // No prize still takes seven bytes, the last two being name lengths of zero, so the
            // reader finds the next field.
            if (prize is null)
                return [NO_ITEM, 0, 0, 0, 0, 0, 0];
            byte[] name = Encoding.UTF8.GetBytes(prize.Kind.Name);
            return [(byte)prize.Group, (byte)prize.Number, (byte)(prize.Number >> 8), (byte)prize.Level, 0, (byte)name.Length, .. name, (byte)name.Length, .. name];
        }
    }

    Packet PassState(Character hero, bool opens)
    {
        const int IS_OPEN = 2, IS_VIP = 1;
        var goals = PassGoal.All;
        // FindIndex gives -1 when all goals are reached; the number of goals is sent then.
        int next = Array.FindIndex(goals, goal => !goal.IsReachedBy(hero));
        var state = Packet.Long(19 + 2 * goals.Length, 0xE8, 0x20).Byte(5, opens ? 1 : 0).Byte(6, IS_OPEN | (IsVip ? IS_VIP : 0))
            .Bytes16LE(7, hero.Resets).Bytes16LE(9, hero.Level).Bytes16LE(11, hero.MasterResets).Bytes16LE(15, 1)
            .Byte(17, next < 0 ? goals.Length : next).Byte(18, goals.Length);
        for (int i = 0; i < goals.Length; i++)
            state.Byte(19 + 2 * i, PassStateOf(hero, i, vip: false)).Byte(20 + 2 * i, PassStateOf(hero, i, vip: true));
        return state;
    }

    int PassStateOf(Character hero, int goal, bool vip)
    {
        var (_, _, prize, vipPrize) = PassGoal.All[goal];
        // The order matters: a claimed prize stays claimed even if the hero no longer reaches the
        // goal, and a goal not reached shows as locked before VIP is considered.
        return (vip ? vipPrize : prize) is null ? WITHOUT
            : hero.Claimed.Contains((goal, vip)) ? CLAIMED
            : !PassGoal.All[goal].IsReachedBy(hero) ? LOCKED
            : vip && !IsVip ? VIP_ONLY : CLAIMABLE;
    }

    void ClaimPassPrize(Character hero, byte[] message)
    {
        const int NOT_REACHED = 1, DONE_BEFORE = 2, FOR_VIP = 4, FULL = 5, UNKNOWN = 7;
        int goal = message.U8(4);
        bool vip = message.U8(5) == 1;
        int result = goal >= PassGoal.All.Length ? UNKNOWN : PassStateOf(hero, goal, vip) switch { CLAIMABLE => 0, CLAIMED => DONE_BEFORE, LOCKED => NOT_REACHED, VIP_ONLY => FOR_VIP, _ => UNKNOWN };
        bool isStored = false;
        // Store is tried only when Receive fails. If both fail, the prize is not marked as claimed
        // and can be asked for again.
        if (result == 0 && (vip ? PassGoal.All[goal].VipPrize : PassGoal.All[goal].Prize) is { } prize && !Receive(hero, prize) && !(isStored = Store(hero, prize)))
            result = FULL;
        if (result == 0)
            hero.Claimed.Add((goal, vip));
        // The state is read after the claim was noted, so success reports CLAIMED. An unknown goal
        // may lie outside the list and must not be looked up.
        Send(Packet.Short(9, 0xE8, 0x21).Byte(4, result).Byte(5, goal).Byte(6, vip ? 1 : 0).Byte(7, result == UNKNOWN ? 0 : PassStateOf(hero, goal, vip)).Byte(8, isStored ? 1 : 0));
    }
}
