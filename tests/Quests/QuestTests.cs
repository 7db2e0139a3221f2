/*
 * Feeds raw quest and steward packets to the game's client code and checks what it remembers and
 * tells the player. The first two tests hand hex bytes straight to the router and read the static
 * state it leaves behind. The last one sends them through a quiet server and looks at the texts on
 * the screen after some frames.
 */
namespace Orvane.Tests;

public sealed class QuestTests
{
    [Theory]
    [InlineData("C1 10 F6 0A 0A 00 03 00 01 00 02 00 03 00 04 00", "2 offers of 10")] // the third is cut
    [InlineData("C2 00 10 F6 0A 0A 00 03 00 01 00 02 00 03 00 04", "0 offers of 0")]  // offers are short
    [InlineData("C1 05 A0 06 1B", "3 2 1 0 0 0 0 0")]
    [InlineData("C1 06 A2 02 00 06", "Gain Hero Status: completada.")]
    [InlineData("C1 06 A2 02 05 06", "Gain Hero Status: no cumples los requisitos (código 5).")]
    [InlineData("C1 07 A3 00 00 C8 03", "Recompensa de quest: +3 puntos")]
    [InlineData("C1 09 F6 0D 01 00 01 00 00", "Todavía no cumples las condiciones de la quest.")]
    public void Answers_are_read_as_far_as_they_reach(string packet, string expected)
    {
        // The expected text has to equal one of three: the offers, the class progress or the last
        // status line. The byte 1B is 00 01 10 11 in pairs of bits; read from the lowest pair up,
        // that gives 3 2 1 0.
        using var game = new RunningGame("GameScene");
        PacketRouter.Route(PacketRouterTests.Hex(packet));
        Assert.Contains(expected, (string[])
            [$"{Quests.Offers.Count} offers of {Quests.Giver}", string.Join(' ', Quests.ClassProgress), Status.Last]);
    }

    [Fact]
    public void A_steward_tells_what_became_of_a_wish()
    {
        using var game = RunningGame.InWorld("Bruno");
        // Opens the dialogue with number 0x021F = 543. It stays open for all cases, and each
        // answer replaces its words; the last case names the same number with a count of zero
        // offers.
        Route("C1 0C F9 01 1F 02 00 00 07 00 00 00"); // 543
        (string Packet, string Words)[] cases =
        [
            ("C1 06 F8 02 01 01", "Felicitaciones por convertirte en miembro de Gens Duprian. Mucho se te pedirá en nombre de nuestra causa. Ven a verme cuando necesites ayuda con el gens."),
            ("C1 05 F8 02 00", "Ya te has unido a un gens."),
            ("C1 05 F8 0A 05", "Eres miembro de otro gens."),
            ("C1 05 F8 04 01", "Has abandonado el gens. Tu contribución se reinició a 0."),
            ("C1 08 F6 0A 1F 02 00 00", "No hay ninguna misión disponible. Vuelve más tarde."),
        ];
        foreach (var (packet, words) in cases)
        {
            Route(packet);
            Assert.Equal(words, NpcDialogue.Words);
        }

        static void Route(string packet) => PacketRouter.Route(PacketRouterTests.Hex(packet));
    }

    [Fact]
    public void Kills_of_a_class_quest_may_be_any_number()
    {
        using var server = new QuietServer();
        server.Says("C1 05 A1 00 01");
        // 0x30 is 48 bytes: 8 in front and five entries of 8. FF FF FF 7F is 2147483647, the
        // largest int, and must be shown in full.
        server.Says("C1 30 A4 00 00 00 00 00" + string.Concat(Enumerable.Repeat(" 01 00 00 00 FF FF FF 7F", 5)));
        server.Game.Frames(2);
        Assert.Contains(server.Game.Texts, static text => text.Contains(": 2147483647", StringComparison.Ordinal));
    }
}
