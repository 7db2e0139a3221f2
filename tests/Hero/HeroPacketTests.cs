/*
 * Routes single packets through PacketRouter and checks what they leave in Hero, in Status.Last or
 * on the screen. Protocol.Force decides between the classic and the extended reading, so it must
 * come before the packet. Most cases are rows of bytes with the expected outcome, among them
 * packets that are too short or have the wrong header and must change nothing. The last two tests
 * send several packets in a row, and there each result builds on the one before.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>What the server tells about the hero, its things and its fights.</summary>
public sealed class HeroPacketTests
{
    /// <summary>
    /// FF carries the current values and FE the most. Untouched numbers show the start, 0 for a
    /// current value and 1 for a maximum. The short forms put the high byte first, 01 2C being 300;
    /// the long ones the low byte, 10 27 being 10000. FD is read as extended only, yet the 24 bytes
    /// of the last row count in the classic protocol too, and a most mana of zero still gives 1.
    /// </summary>
    [Theory]
    // extended, packet: health, most, mana, most, stamina, most, shield, most
    [InlineData(false, "C1 09 26 FF 01 2C 00 00 05",                   300, 1, 0, 1, 0, 1, 5, 1)]
    [InlineData(false, "C1 09 26 FE 00 00 00 00 07",                   0, 1, 0, 1, 0, 1, 0, 7)]
    [InlineData(false, "C3 09 26 FF 01 2C 00 00 05",                   0, 1, 0, 1, 0, 1, 0, 1)]
    [InlineData(false, "C1 08 27 FF 00 64 00 0A",                      0, 1, 100, 1, 10, 1, 0, 1)]
    [InlineData(false, "C1 0C 26 FD 10 27 00 00 05 00 00 00",          0, 1, 0, 1, 0, 1, 0, 1)]
    [InlineData(true,  "C1 0C 26 FD 10 27 00 00 05 00 00 00",          10000, 1, 0, 1, 0, 1, 5, 1)]
    [InlineData(false, "C1 18 27 FE 10 27 00 00 02 00 00 00 00 00 00 00 04 00 00 00 00 00 00 00", 0, 10000, 0, 1, 0, 4, 0, 2)]
    public void Health_and_mana_come_in_several_forms(bool extended, string packet, params int[] values)
    {
        using var game = new RunningGame("GameScene");
        Protocol.Force(extended);
        PacketRouter.Route(PacketRouterTests.Hex(packet));
        int[] now = [Hero.Hp, Hero.MaxHp, Hero.Mp, Hero.MaxMp, Hero.Ag, Hero.MaxAg, Hero.Sd, Hero.MaxSd];
        Assert.Equal(values, now);
    }

    /// <summary>
    /// An empty text means that the packet must leave no message. Slot 0C is 12, and FF in its
    /// place is a refusal. The same nine bytes of a purchase count in the extended protocol but are
    /// too few in the classic one, whose item takes twelve.
    /// </summary>
    [Theory]
    [InlineData(false, "C1 08 F3 05 0A 00 03 00", "¡Subiste a nivel 10!")]
    [InlineData(false, "C1 06 F3 51 0C 00", "¡Subiste a nivel master 12!")]
    [InlineData(false, "C1 10 32 0C 03 08 14 00 00 00 FF FF FF FF FF FF", "Comprado: Item 0/3 (casilla 12).")]
    [InlineData(true,  "C1 09 32 0C 00 03 01 14 00", "Comprado: Item 0/3 (casilla 12).")] // a plain item has five bytes
    [InlineData(false, "C1 09 32 0C 00 03 01 14 00", "")]
    [InlineData(false, "C1 04 32 FF", "No se pudo comprar (zen o espacio insuficiente).")]
    [InlineData(false, "C1 04 32 0C", "")]
    [InlineData(false, "C3 10 22 0C 03 08 14 00 00 00 FF FF FF FF FF FF", "Recibido: Item 0/3")]
    [InlineData(false, "C3 10 22 FF 03 08 14 00 00 00 FF FF FF FF FF FF", "")]
    [InlineData(false, "C3 04 30 05", "Ventana de NPC '5' todavía no está en el móvil.")]
    [InlineData(false, "C3 04 30 21", "Ventana de NPC 'ver duelos (Titus)' todavía no está en el móvil.")]
    [InlineData(false, "C1 11 0D 01 30 30 30 30 30 30 30 30 30 48 6F 79 00", "Hoy")]
    [InlineData(false, "C1 07 0D 00 48 6F 79", "")] // for the chat only
    [InlineData(false, "C1 08 01 00 09 48 6F 79", "NPC: Hoy")]
    public void The_player_reads_what_happened(bool extended, string packet, string text)
    {
        using var game = new RunningGame("GameScene");
        Protocol.Force(extended);
        PacketRouter.Route(PacketRouterTests.Hex(packet));
        Assert.Equal(text, Status.Last);
    }

    /// <summary>
    /// The fourth digit pair of each head is its subcode; the second is the length, 48 being 72,
    /// and must agree with the first column.
    /// </summary>
    [Theory] // the packet's length, where the money stands in it, and what comes before
    [InlineData(72, 52, "C3 48 F3 03")]
    [InlineData(92, 68, "C3 5C F3 03")]
    [InlineData(36, 32, "C3 24 F3 04")]
    [InlineData(12, 8, "C1 0C 81 00")]
    [InlineData(8, 4, "C3 08 22 FE")]
    public void Three_thousand_million_zen_are_no_debt(int length, int at, string head)
    {
        using var game = new RunningGame("GameScene");
        Protocol.Force(true);
        byte[] packet = new byte[length];
        PacketRouterTests.Hex(head).CopyTo(packet, 0);
        // The same from either end.
        (packet[at], packet[at + 3]) = (0xB0, 0xB0);
        PacketRouter.Route(packet);
        Assert.Equal(0xB00000B0, Hero.Money);
    }

    [Fact]
    public void Skills_are_listed_learned_and_forgotten()
    {
        using var game = new RunningGame("GameScene");
        // The class must be known before the list arrives: 120 to 123 stand in no packet and are
        // added for this class.
        Hero.Choose(new CharacterSlotInfo { Name = "Bruno", ServerClass = 16 });
        (string Packet, int[] Skills)[] cases =
        [
            // The last entry is cut. Every dark lord commands the raven.
            ("C1 0F F3 11 03 00 00 3C 00 00 01 3D 00 00 02", [60, 61, 120, 121, 122, 123]),
            ("C1 0A F3 11 FE 00 05 3E 00 01",                [60, 61, 120, 121, 122, 123, 62]),
            ("C1 0A F3 11 FF 00 00 3C 00 00",                [61, 120, 121, 122, 123, 62]),
            ("C1 06 F3 11 00 00",                            [61, 120, 121, 122, 123, 62]),
        ];
        // Each packet changes the list left by the one before. Entries take four bytes after a
        // head of six, so the first packet of 15 holds two and a stray byte. FE appends 62, FF
        // removes 60, and an empty list takes nothing away.
        foreach (var (packet, skills) in cases)
        {
            PacketRouter.Route(PacketRouterTests.Hex(packet));
            Assert.Equal(skills, Hero.Skills.Select(skill => skill.Number));
        }
    }

    [Fact]
    public void Hits_that_come_in_parts_are_shown_as_one()
    {
        using var game = new RunningGame("GameScene");
        // The router also has to stand in the scene, since the end of this test depends on frames
        // passing.
        new SceneObject("Router").Add<PacketRouter>();
        Hero.KnowId(5);

        Hit("FF FF"); // a part
        Hit("FF FF");
        Assert.Empty(Shown());
        // FF FF announces that more follows, so the sum is 65535 + 65535 + 1000 = 132070.
        Hit("03 E8");
        Assert.Equal(["132070"], Shown());

        Hit("FF FF");
        // Here no further part comes. After 0.05 seconds the hit is still held back, after 0.1 it
        // is shown alone as 65535.
        game.Frame(0.05);
        Assert.Single(Shown());
        game.Frame(0.05);
        Assert.Equal(["132070", "65535"], Shown());

        static void Hit(string damage) => PacketRouter.Route(PacketRouterTests.Hex($"C1 0A 11 00 05 {damage} 00 00 00"));
        static IEnumerable<string> Shown()
        {
            // Reads the popups that are in the scene now, so the first one must still be there
            // when the second appears.
            List<DamagePopup> popups = [];
            Scenes.FindAll(popups);
            return popups.Select(popup => popup.Owner.Get<WorldText>()!.Text);
        }
    }
}
