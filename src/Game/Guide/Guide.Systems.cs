/*
 * Lists the chapters about warping, the helper, hunting offline, events and resets, which the
 * panel offers as its last group. DrawStep runs a step's action whenever the player enters it,
 * forwards or back, so each step that points into a page of the helper opens that page itself and
 * relies on no step before it. Windows changed on the way are noted in changed and put back when
 * the chapter closes.
 */
namespace Orvane;

// The chapters about travelling, hunting without hands, events and resets.
partial class Guide
{
    /// <summary>
    /// OnPage counts in the units of the scrolled page, Part in those of the window: OnPage(12,
    /// 157, 165, 134) spans y 157 to 291 of the page. LeaveHelper closes the helper in mid-chapter
    /// if a step had opened it, and leaves it open if the player had.
    /// </summary>
    static readonly Chapter[] systems =
    [
        new("ch.move",
            new("mv.open",    Mark("move")),
            new("mv.list",    Opening(Warp), Whole(Warp)),
            new("mv.red",     Opening(Warp), Whole(Warp)),
            new("mv.mg",      Opening(Warp), Whole(Warp)),
            new("mv.fav",     Opening(Warp), Whole(Warp)),
            new("mv.close",   Opening(Warp), Whole(Warp))),

        new("ch.helper",
            new("hp.btns",    Mark("helper")),
            new("hp.win",     HelperPage(0), Whole(Helper)),
            new("hp.range",   HelperPage(0), OnPage(12, 73, 165, 87)),
            new("hp.skills",  HelperPage(0), OnPage(12, 157, 165, 134)),
            new("hp.potion",  ShowPotions, Mark("helper.ext"), OnPage(80, 75, 97, 17)),
            new("hp.heal",    HelperPage(0), OnPage(80, 89, 97, 17)),
            new("hp.ag",      HelperPage(0), OnPage(80, 103, 97, 18)),
            new("hp.counter", HelperPage(0), OnPage(12, 122, 165, 20)),
            new("hp.party",   HelperPage(0), OnPage(12, 212, 80, 50)),
            new("hp.loot",    HelperPage(1), OnPage(12, 73, 165, 270)),
            new("hp.repair",  HelperPage(1), OnPage(80, 75, 97, 18)),
            new("hp.other",   HelperPage(2), OnPage(12, 73, 165, 100)),
            new("hp.save",    HelperPage(0), Part(Helper, 118, 386, 56, 32)),
            new("hp.go",      LeaveHelper, Mark("helper"))),

        new("ch.off",
            new("off.what"),
            new("off.tab",    HelperPage(3), Part(Helper, 10, 44, 172, 30)),
            new("off.need",   HelperPage(3), OnPage(12, 73, 165, 235)),
            new("off.btn",    HelperPage(3), OnPage(20, 316, 150, 36)),
            new("off.auto",   HelperPage(3), OnPage(10, 352, 126, 24)),
            new("off.risk",   LeaveHelper)),

        new("ch.events",
            new("ev.open",    Opening(Countdown), Whole(Countdown)),
            new("ev.read",    Opening(Countdown), Whole(Countdown)),
            new("ev.alerts",  Hiding(Countdown)),
            new("ev.inv",     Mark("invchips")),
            new("ev.enter"),
            new("ev.bosses",  Opening(Bosses), Whole(Bosses))),

        new("ch.mr",
            new("mr.reset"),
            new("mr.npc",     Whole(MasterReset)),
            new("mr.req",     Whole(MasterReset)),
            new("mr.what",    Whole(MasterReset)),
            new("mr.prizes",  Whole(MasterReset)),
            new("mr.aura"),
            new("mr.tree")),
    ];
}
