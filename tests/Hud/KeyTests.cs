/*
 * Checks which skill or potion a key stands for and what pressing it sends. QuietServer delivers
 * packets or puts things into the bag, then SkillBar and PotionKeys are asked directly. Skill
 * slots have three sources: the order of learning, the server's list and the player's own choice,
 * which wins and outlives Stores.ForgetHero. The last test repeats such questions to show that
 * they allocate nothing.
 */
namespace Orvane.Tests;

/// <summary>What digits and the potion keys do.</summary>
public sealed class KeyTests
{
    // Skill 30 on slot 2, potions 3, 5, none and 37.
    const string KEYS = "C1 22 F3 30 FF FF FF FF 00 1E FF FF FF FF FF FF FF FF FF FF FF FF FF FF 07 03 05 FF 08 25 00 00 01 00";

    [Fact]
    public void Slots_are_those_of_the_server_until_the_player_sets_his_own()
    {
        using var server = new QuietServer();
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno", ServerClass = 4 });
        Learn(server);
        // With no slots set, the learned skills fill the squares in order.
        Assert.Equal([20, 30, 40, -1], Squares());

        server.Says(KEYS);
        Assert.Equal([-1, 30, -1, -1], Squares());
        // A skill stands on one square only, so 30 leaves square 1. Square 3 is slot 4 in the
        // packet, two bytes each, which is why 001E moves behind four empty slots.
        SkillBar.AssignSquare(3, 30);
        Assert.Equal([-1, -1, -1, 30], Squares());
        Assert.Equal([KEYS.Replace(" ", "").Replace("FFFFFFFF001EFFFFFFFF", "FFFFFFFFFFFFFFFF001E")], server.Heard());

        // The next entry: the server still has the old slots, this computer knows better. What he has forgotten is gone.
        Stores.ForgetHero();
        server.Says(KEYS);
        Learn(server);
        Assert.Equal([-1, -1, -1, 30], Squares());
        server.Says(KEYS);
        Assert.Equal([-1, -1, -1, 30], Squares());
        Stores.ForgetHero();
        // Only 20 is learned now. His own slots hold just 30, and the free squares are not filled
        // with 20 instead.
        server.Says("C1 0A F3 11 01 00 00 14 00 01");
        Assert.Equal([-1, -1, -1, -1], Squares());

        static int[] Squares() => [.. Enumerable.Range(0, 4).Select(SkillBar.SquareSkill)];
    }

    [Fact]
    public void The_chosen_skill_stays_chosen_when_others_go()
    {
        using var server = new QuietServer();
        Learn(server);
        SkillBar.OnSquareTap(1);
        // When 20 goes, 30 moves from index 1 to 0 and the selection follows the skill, not the
        // index. When 30 itself goes, nothing is selected.
        server.Says("C1 0A F3 11 FF 00 00 14 00 00");
        Assert.Equal((0, 30), (SkillBar.SelectedSkill, SkillBar.SelectedSkillNumber));
        server.Says("C1 0A F3 11 FF 00 00 1E 00 00");
        Assert.Equal((-1, -1), (SkillBar.SelectedSkill, SkillBar.SelectedSkillNumber));

        SkillBar.OnSquareTap(0);
        Assert.Equal(40, SkillBar.SelectedSkillNumber);
        SkillBar.OnSquareTap(0);
        Assert.Equal(-1, SkillBar.SelectedSkillNumber);
        Assert.True(SkillBar.TryPetCommand(121));
        // Returns true because the command is recognised, yet nothing is sent without a target.
        // Command 121 goes out as 01 with FFFF for no target.
        Assert.True(SkillBar.TryPetCommand(123));
        Assert.Equal(["C107A70001FFFF"], server.Heard());
        Assert.Equal("Cuervo: primero ataca o elige un objetivo.", Status.Last);
    }

    [Fact]
    public void A_key_drinks_the_largest_potion_that_is_not_for_sale()
    {
        using var server = new QuietServer();
        QuietServer.Give(20, 14, 1, durability: 3);
        QuietServer.Give(14, 14, 3, durability: 2);
        QuietServer.Give(30, 14, 3, durability: 2);
        QuietServer.Give(210, 14, 3, durability: 9);
        // Number 3 goes before number 1, and of two equal ones slot 30 before 14. The count takes
        // both kinds together, 3 + 2 + 2 = 7, without the nine in slot 210, which are for sale.
        Assert.Equal((30, 7), (PotionKeys.SlotOf(0, out int count), count));
        PotionKeys.Use(0);
        Assert.Equal(["C306261E0000"], server.Heard());
        server.Says("C1 04 28 1E");
        Assert.Equal((14, 5), (PotionKeys.SlotOf(0, out count), count));
        PotionKeys.Use(1);
        Assert.Equal("W: no tienes esa poción.", Status.Last);

        // The server sets W to mana potions of level 1.
        server.Says(KEYS);
        QuietServer.Give(40, 14, 5, level: 0);
        // A set key demands the exact level, so the potion of level 0 is no match.
        Assert.Equal(-1, PotionKeys.SlotOf(1, out _));
        QuietServer.Give(41, 14, 5, level: 1);
        Assert.Equal(41, PotionKeys.SlotOf(1, out _));
    }

    [Fact]
    public void Looking_at_things_in_each_frame_costs_no_memory()
    {
        using var server = new QuietServer();
        ToldHero.Is(50, strength: 100);
        Learn(server);
        SkillBar.OnSquareTap(1);
        var helm = QuietServer.Give(2, 7, 1, level: 9);
        QuietServer.Give(12, 14, 3, durability: 9);
        // The move stays unanswered, so the question about the hidden slot 2 is asked while one is
        // pending.
        BagItems.RequestMove(helm, Storage.Bag, Storage.Bag, 40);
        // The first round may still allocate, for example for caches, and is left out of the
        // measurement.
        Look();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            Look();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Look()
        {
            ItemOptions.MeetsRequirements(helm);
            BagItems.IsHidden(Storage.Bag, 2);
            PotionKeys.SlotOf(0, out _);
            SkillBar.SquareSkill(SkillBar.SelectedSkill);
            Hero.Step();
            CombatStats.Compute();
        }
    }

    /// <summary>
    /// Teaches 20, 30 and 40, in this order: 14, 1E and 28 in the packet.
    /// </summary>
    static void Learn(QuietServer server) => server.Says("C1 12 F3 11 03 00 00 14 00 01 01 1E 00 01 02 28 00 01");
}
