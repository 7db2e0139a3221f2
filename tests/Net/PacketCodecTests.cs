/*
 * Checks the bytes that leave and enter the client: random messages against the handlers, the
 * login and walk packets, items in their extended and classic forms, and the packed look of a
 * character. The constructor clears scenes and stores and subscribes Keep to the log, which
 * collects errors for the random test. Dispose takes it off again. The other tests compare small
 * byte arrays that can be followed by hand.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class PacketCodecTests : IDisposable
{
    readonly List<string> errors = [];

    public PacketCodecTests()
    {
        Scenes.Reset();
        Stores.Reset();
        Log.Written += Keep;
    }

    public void Dispose()
    {
        // Log.Written outlives the test object; left subscribed, it would go on calling Keep for
        // later tests.
        Log.Written -= Keep;
        Scenes.Reset();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_message_breaks_its_handler_however_it_is_cut(bool extended)
    {
        using var game = new RunningGame("StartScene");
        game.Expect(""); // the messages speak of things that no world has
        // Messages of the world wait until GameScene stands, so without this load their handlers
        // would not run here.
        Scenes.Load("GameScene");
        Scenes.EndFrame();
        Protocol.Force(extended);
        var dice = new Dice(7);

        foreach (var (code, sub) in PacketRouter.KnownCodes)
        {
            // Each known code gets 97 lengths under two headers. The bytes of the length field
            // stay random, so a handler can't rely on them agreeing with the real size.
            for (int length = 3; length < 100; length++)
            {
                foreach (byte header in (byte[])[0xC1, 0xC2])
                {
                    var packet = new byte[length];
                    for (int i = 0; i < length; i++)
                        packet[i] = (byte)dice.Range(0, 256);
                    packet[0] = header;
                    Put(packet, header == 0xC1 ? 2 : 3, code);
                    if (sub >= 0)
                        Put(packet, header == 0xC1 || code != 0xF3 ? 3 : 4, (byte)sub);
                    PacketRouter.RouteGuarded(packet);
                }
            }
        }

        // This world has no models, of which it complains once for each.
        Assert.DoesNotContain(errors, line => !line.StartsWith("[SMD]", StringComparison.Ordinal));
        // Random values must not leave a maximum at zero.
        Assert.True(Hero.MaxHp >= 1 && Hero.MaxMp >= 1 && Hero.MaxSd >= 1 && Hero.MaxAg >= 1);

        // Places beyond the end are skipped: a C2 packet of three bytes has no room for its code
        // at index 3 and is sent without one.
        static void Put(byte[] packet, int at, byte value)
        {
            if (at < packet.Length)
                packet[at] = value;
        }
    }

    [Fact]
    public void A_login_hides_both_fields_under_the_scramble()
    {
        var packet = PacketBuilder.Login("cuenta123456", "clave");

        // The name takes 10 bytes from index 4 and the password 20 from index 14. The name is cut
        // from twelve letters to ten, the short password filled up with zeros before scrambling.
        Assert.Equal([0xC3, 60, 0xF1, 0x01], packet[..4]);
        var key = OperatorSettings.Xor3;
        Assert.Equal("cuenta1234", Plain(4, 10));
        Assert.Equal("clave" + new string('\0', 15), Plain(14, 20));
        Assert.All(packet[34..], value => Assert.Equal(0, value));

        // The key of three bytes starts anew with each field, hence i and not at + i.
        string Plain(int at, int length) => string.Concat(Enumerable.Range(0, length).Select(i => (char)(packet[at + i] ^ key[i % 3])));
    }

    /// <summary>
    /// The sixth byte holds the rotation in its upper half and the number of steps in its lower.
    /// Steps 1 2 3 become 12 30: the first of a pair is the upper half, and an odd one is filled up
    /// with 0.
    /// </summary>
    [Theory]
    [InlineData("", 1, "C1 06 D4 05 06 10")]
    [InlineData("1 2 3", 0, "C1 08 D4 05 06 03 12 30")]
    public void Steps_travel_two_in_a_byte(string steps, int rotation, string packet) =>
        Assert.Equal(PacketRouterTests.Hex(packet), PlayerController.StepsFrom(5, 6, [.. steps.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(byte.Parse)], rotation));

    /// <summary>
    /// The classic second byte keeps the level times eight, so 3 gives 0x18. ItemLen counts all
    /// seven sockets, 6 + 7 = 13, though five are kept; otherwise the next item would be read from
    /// the wrong place. Missing sockets become FF.
    /// </summary>
    [Theory]
    [InlineData("70 05 03 FF 00", 5, "05 18 FF 00 00 70 00 FF FF FF FF FF")]
    [InlineData("71 05 0F 10 0F 25 3F", 7, "05 FD 10 FF 00 70 00 FF FF FF FF FF")]             // option, luck, skill, excellent; number over 255
    [InlineData("C0 01 00 01 80 07 1 2 3 4 5 6 7", 13, "01 00 01 00 00 C0 00 01 02 03 04 05")] // seven sockets announced, five kept
    [InlineData("C0 01 00 01 80", 6, "01 00 01 00 00 C0 00 FF FF FF FF FF")]                   // cut before the sockets
    public void Extended_items_become_classic_ones(string item, int length, string classic)
    {
        Protocol.Force(true);
        byte[] data = [.. item.Split(' ').Select(text => Convert.ToByte(text, 16))];

        Assert.Equal(length, ExtCodec.ItemLen(data, 0));
        Assert.Equal(PacketRouterTests.Hex(classic), ExtCodec.ToStd(data, 0));
    }

    [Fact]
    public void A_classic_look_is_read_bit_by_bit()
    {
        // A dark lord (16) with the raven in the second hand, a helm without bits set to "none", wings of the third level.
        byte[] data = [16 << 3, 3, 0x05, 0x1F, 0xFF, 0x0D, 0, 0, 7, 0x88, 0x80, 0x81, 0x04, 0xA0, 0xFF, 0xFF, 0x03, 0x41];

        var look = RynAppearance.Decode(data, 0);

        // The raven is no weapon: the second hand reads -1 and the flag tells of it.
        Assert.Equal((16, 3, -1, true), (look.ServerClass, look.Weapon0, look.Weapon1, look.DarkRaven));
        // An item is its group times 512 plus its number, here group 7 and number 17.
        Assert.Equal(7 * 512 + 17, look.Helm);
        Assert.Equal([7, 0, 0, 0, 0, 0, 0], look.Levels);
        Assert.Equal((0x80, 0x80, true), (look.ExcMask, look.AncMask, look.FullAncient));
        Assert.Equal((RynAppearance.MountFenrir, 4, 6273 + 2), (look.Mount, look.FenrirColor, look.Wing));
    }

    [Fact]
    public void Changing_a_copy_leaves_the_original_alone()
    {
        var first = RynAppearance.Empty(0);
        var copy = first;
        copy.SetEquipItem(2, 7, 1, 13, true, false, 1, -1);

        // Levels holds 6 where ItemLevel answers 13, so the two scales must not be mixed.
        Assert.Equal((6, 13, 0x80), (copy.Levels[2], copy.ItemLevel(2), copy.ExcMask));
        // Assignment alone must be enough to separate the two; an array shared between them would
        // show the 6 here.
        Assert.Equal(0, first.Levels[2]);
    }

    void Keep(LogLine line)
    {
        if (line.Kind is LogKind.Error or LogKind.Exception)
            errors.Add(line.Text);
    }
}
