/*
 * Drives the phone's HUD through scripted input: Do aims clicks, presses and touches at a text, a
 * named mark or a point, and the tests then look at painted texts, skill slots, the hero's tile or
 * sent packets. InTheFields brings a hero with more than four skills to a place where he can walk.
 * Taps, holds and repeated presses differ by the game time that passes between the commands, so
 * the waits are part of what is tested. Points from the screen or the camera go through ToGui
 * before they are compared or clicked.
 */
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>The phone's HUD, played with the mouse. Fights and the town are in the walkthroughs.</summary>
public sealed class PhoneHudTests
{
    [Fact]
    public void Round_buttons_stand_where_the_design_has_them()
    {
        using var game = new RunningGame();
        (Screen.Width, Screen.Height) = (1920, 1080);
        game.Frame();
        // The places follow the screen's size, so they are worked out after it has been set; the
        // numbers below hold for 1920 * 1080.
        MobileHud.Place();
        Is(MobileHud.SwapButton,    1843.2f,  1035.6f,  32.4f);
        Is(MobileHud.Healing,       1843.2f,  925.44f,  64.8f);
        Is(MobileHud.Mana,          1843.2f,  786.12f,  64.8f);
        Is(MobileHud.PickUp,        1870.74f, 667.86f,  37.26f);
        Is(MobileHud.Attack,        1687.2f,  984,      84);
        // Four in a row, 64.344 apart: 1586.4 + 64.344 = 1650.744, and so on.
        Is(MobileHud.ModeButton,    1586.4f,  857.16f,  28.56f);
        Is(MobileHud.NamesButton,   1650.744f, 857.16f, 28.56f);
        Is(MobileHud.PlayersButton, 1715.088f, 857.16f, 28.56f);
        Is(MobileHud.BarsButton,    1779.432f, 857.16f, 28.56f);
        // The two rows are 103.2 apart, as are the slots within a row, and the lower one lies 36
        // further left. The fold arrow stands at the height between them, (916.8 + 1020) / 2 =
        // 968.4.
        Is(MobileHud.Slots[0],      1423.2f,  916.8f,   48);
        Is(MobileHud.Slots[1],      1526.4f,  916.8f,   48);
        Is(MobileHud.Slots[2],      1387.2f,  1020,     48);
        Is(MobileHud.Slots[3],      1490.4f,  1020,     48);
        Is(MobileHud.BookButton,    1474.8f,  806.4f,   38.4f);
        Is(MobileHud.FoldArrow,     1311.4f,  968.4f,   23);
        Is(new(MobileHud.StickHomeIn.ToGui(), MobileHud.StickR), 192, 864, 124.2f);

        // Folded away they lie under the attack button.
        Preferences.Set("zk.slotsfold", 1);
        // The buttons move only after Tick, a frame and another Place have followed the stored
        // setting. Slot 0 then goes 60 to the right, from 1423.2 to 1483.2.
        MobileHud.Tick();
        game.Frame();
        MobileHud.Place();
        Is(MobileHud.Slots[0],  1483.2f, 916.8f, 48);
        Is(MobileHud.FoldArrow, 1577.8f, 968.4f, 23);

        // A hundredth of a pixel is allowed, because float arithmetic doesn't hit these decimals
        // exactly.
        static void Is(MobileHud.RoundButton button, float x, float y, float radius)
        {
            Assert.Equal(x, button.Centre.X, 0.01f);
            Assert.Equal(y, button.Centre.Y, 0.01f);
            Assert.Equal(radius, button.Radius, 0.01f);
        }
    }

    [Fact]
    public void Two_quick_presses_are_one()
    {
        using var game = InTheFields();
        game.Do("click \"R\"");
        // The button reads L by now. If this press counted, ClickRight would be on again at once;
        // after 0.3 seconds the same press does count.
        game.Do("click \"L\"");
        Assert.False(MobileHud.ClickRight);
        game.Seconds(0.3);
        game.Do("click \"L\"");
        Assert.True(MobileHud.ClickRight);
    }

    [Fact]
    public void A_slot_is_tapped_or_held()
    {
        using var game = InTheFields();
        // Marks and texts number the slots from 1, the code from 0: slot 1 is SquareSkill(0).
        int first = SkillBar.SquareSkill(0), second = SkillBar.SquareSkill(1);
        game.Do("click mark \"slot 1\"");
        game.Frame();
        Assert.Equal(first, SkillBar.SelectedSkillNumber);
        // Keeps the hold that follows from being swallowed as the second half of a double press.
        game.Seconds(0.3);
        game.Do("press mark \"slot 1\"");
        game.Seconds(0.5);
        game.Do("release");
        Assert.True(game.Shows("Elige la skill para la ranura 1"));
        Assert.Equal(first, SkillBar.SelectedSkillNumber);

        // The picker covers the book's button: what is chosen there opens no book.
        game.Click(new GuiPoint(MobileHud.Slots[0].Centre.X, MobileHud.BookButton.Centre.Y - 60));
        game.Frame();
        Assert.False(game.Shows("Elige la skill para la ranura 1") || game.Shows("Skills: toca para lanzar, mantén para asignar a una ranura"));
        Assert.Equal(SkillBar.SelectedSkillNumber, SkillBar.SquareSkill(0));
        // A choice fills the slot and selects the skill. It differs from both old ones, so a
        // picker that kept the slot's skill or took its neighbour's would fail.
        Assert.NotEqual(first, SkillBar.SquareSkill(0));
        Assert.NotEqual(second, SkillBar.SquareSkill(0));
    }

    [Fact]
    public void The_book_casts_and_fills_slots()
    {
        const string TITLE = "Skills: toca para lanzar, mantén para asignar a una ranura";
        using var game = InTheFields();
        game.Do("click mark \"book\"");
        game.Frame();
        Assert.True(game.Shows(TITLE));

        string name = RynGameData.SkillName(Hero.Skills[4].Number);
        // This is where the name is painted, and 20 pixels above it is still the same entry. The
        // place is used again for the tap below, as the book stays open after a slot is filled.
        var place = Walkthrough.PlaceOf(name);
        game.Do($"press {(int)place.X} {(int)place.Y - 20}");
        game.Seconds(0.6);
        game.Do("release");
        // The label names what slot 3 holds at this moment, so SquareSkill(2) is read before the
        // click changes it.
        game.Do($"click \"Asignar a ranura 3  (hoy: {RynGameData.SkillName(SkillBar.SquareSkill(2))})\"");
        Assert.Equal(Hero.Skills[4].Number, SkillBar.SquareSkill(2));
        Assert.True(game.Shows(TITLE));

        // A short tap on the same spot selects the skill and closes the book, where the hold
        // offered the slots.
        game.Do($"click {(int)place.X} {(int)place.Y - 20}");
        game.Frame();
        Assert.False(game.Shows(TITLE));
        Assert.Equal(Hero.Skills[4].Number, SkillBar.SelectedSkillNumber);

        // A press beside it closes it and does not walk the hero.
        game.Do("click mark \"book\"");
        game.Frame();
        var hero = Hero.Figure!;
        var tile = (hero.TileX, hero.TileY);
        game.Do("click 300 400");
        game.Seconds(1);
        Assert.False(game.Shows(TITLE));
        Assert.Equal(tile, (hero.TileX, hero.TileY));
    }

    /// <summary>
    /// A finger is forgiven 10 pixels beyond the rim but not 14; a mouse isn't forgiven even the
    /// 10.
    /// </summary>
    [Theory]
    // the look, pixels beside a potion's button, who presses, whether he drinks; else the hero walks there
    [InlineData("phone", 10, "finger", true)]
    [InlineData("phone", 14, "finger", false)]
    [InlineData("phone", 10, "mouse", false)]
    [InlineData("classic", 10, "finger", true)]
    [InlineData("classic", 14, "finger", false)]
    public void A_finger_need_not_hit_a_round_button(string look, int beside, string by, bool drinks)
    {
        using var game = RunningGame.InWorld(withAssets: true);
        Input.HasTouchscreen = by == "finger";
        game.Do("hud " + look);
        game.Do("server \"map 0 151 127\"");
        game.Seconds(1);
        var button = TouchControls.MpCircle;
        // The phone's button is in GUI coordinates already, while the classic circle is on the
        // screen's and needs its y turned. Both points lie the given pixels to the left of the
        // rim.
        var (x, y) = look == "phone" ? (MobileHud.Mana.Centre.X - MobileHud.Mana.Radius - beside, MobileHud.Mana.Centre.Y)
            : (button.Centre.X - button.Radius - beside, button.Centre.ToGui().Y);
        int before = game.Sent.Length;
        // Written invariantly, because a decimal comma from the system's language would garble the
        // coordinates.
        game.Do(FormattableString.Invariant(by == "finger" ? $"touch 1 down {x} {y}" : (FormattableString)$"click {x} {y}"));
        game.Frames(2);
        if (by == "finger")
            game.Do(FormattableString.Invariant($"touch 1 up {x} {y}"));
        game.Frames(3);
        var sent = game.Sent[before..];
        // C3 with 26 is the drink and C1 with D4 the walk. Both are checked, so a press that does
        // neither, or both, fails.
        Assert.Equal((drinks, !drinks), (sent.Any(packet => packet is [0xC3, _, 0x26, ..]), sent.Any(packet => packet is [0xC1, _, 0xD4, ..])));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hand_fetches_what_it_points_at(bool byFinger)
    {
        using var game = InTheFields();
        game.Do("server \"item 0 5 9\"");
        game.Until(() => GroundItems.Count > 0);
        game.Seconds(0.5);
        var item = GroundItems.All.First();
        var at = Camera.Main!.ToScreen(item.Owner.Position).Point.ToGui();
        if (byFinger)
        {
            // The tip of the hand is above the finger, which would hide it.
            var button = MobileHud.PickUp;
            game.Do($"touch 1 down {(int)button.Centre.X} {(int)button.Centre.Y}");
            // The tip is 1.35 * 1.6 = 2.16 radii above the finger, so the finger goes that far
            // below the item; with a radius of 37.26 that is about 80 pixels. The mouse is
            // released on the item itself.
            game.Do($"touch 1 move {(int)at.X} {(int)(at.Y + 1.35f * 1.6f * button.Radius)}");
            game.Seconds(0.3);
            game.Do($"touch 1 up {(int)at.X} {(int)(at.Y + 1.35f * 1.6f * button.Radius)}");
        }
        else
        {
            game.Do("press mark \"hand\"");
            game.Seconds(0.3);
            game.Do($"release {(int)at.X} {(int)at.Y}");
        }
        game.Until(() => GroundItems.Count == 0, 5);
        Assert.Contains(game.Lines, line => line.Contains("[HUD] modo mano OFF: recoge", StringComparison.Ordinal));
    }

    [Theory]
    // what lies over the joystick, who gets a finger there
    [InlineData("nothing", "joystick")]
    [InlineData("a window", "window")]
    [InlineData("the reach of a window's button", "joystick")]
    public void The_joystick_lies_below_all_that_is_painted(string above, string taker)
    {
        using var server = new QuietServer();
        var stick = MobileHud.StickHomeIn.ToGui();
        string taken = "";
        // Taking 50 from each side puts the stick in the middle of the window. In the other cases
        // the window stands away from it.
        var window = new SmallWindow("w", above == "a window" ? new(stick.X - 50, stick.Y - 50, 100, 100) : new(600, 100, 100, 100));
        window.Content = () =>
        {
            // Given in the window's own coordinates: as it stands at (600, 100), the area begins
            // 50 left of the stick and 50 above it. It covers the stick although nothing is
            // painted there, and must not take the finger.
            if (above.StartsWith("the reach", StringComparison.Ordinal))
                Pane.Reach(new(stick.X - 650, stick.Y - 150, 100, 100));
            if (Gui.Button(new(0, 0, 100, 100)))
                taken = "window";
        };
        SmallWindow.Show(server.Game, window);
        server.Game.Do($"touch 1 down {(int)stick.X} {(int)stick.Y}");
        server.Game.Frame();
        // Asked while the finger is still down, after a frame in which window and stick could both
        // have taken it.
        if (TouchControls.Instance!.IsOverControls(default))
            taken = "joystick";
        server.Game.Do($"touch 1 up {(int)stick.X} {(int)stick.Y}");
        server.Game.Frame();
        Assert.Equal(taker, taken);
    }

    [Fact]
    public void The_menu_takes_all_presses_and_opens_windows()
    {
        using var game = InTheFields();
        game.Do("click mark \"menu\"");
        game.Frame();
        Assert.True(game.Shows("Salir del juego"));
        var hero = Hero.Figure!;
        var tile = (hero.TileX, hero.TileY);
        // On the stick and on nothing: it closes, and nobody walks.
        game.Do("press mark \"stick\"");
        // Long enough for the hero to leave his tile if the stick got the press.
        game.Seconds(0.5);
        game.Do("release");
        game.Frame();
        Assert.False(game.Shows("Salir del juego"));
        Assert.Equal(tile, (hero.TileX, hero.TileY));

        game.Do("click mark \"menu\"");
        game.Do("click \"Inventario\"");
        game.Frame();
        Assert.True(HudWindows.Now.Bag.IsOpen);
        Assert.False(game.Shows("Salir del juego"));
    }

    /// <summary>
    /// A name of several words may go on to a second line. A single word has no place to wrap, so
    /// it is cut and ends in an ellipsis. The size may shrink from 15, but not below 8.
    /// </summary>
    [Theory]
    [InlineData("Corte", 100, "Corte", false)]
    [InlineData("Golpe de la montaña", 80, "Golpe de la montaña", true)]
    [InlineData("Incomprensibilidades", 40, "…", false)]
    public void Long_names_are_fitted(string name, float width, string end, bool wraps)
    {
        using var game = new RunningGame();
        var (shown, size, wrap) = FittedText.Fit(name, width, 15);
        Assert.EndsWith(end, shown);
        Assert.Equal(wraps, wrap);
        Assert.InRange(size, 8, 15);
    }

    static RunningGame InTheFields()
    {
        var game = RunningGame.InWorld();
        game.Do("hud phone");
        game.Do("server \"learn\"");
        game.Do("server \"map 0 151 127\"");
        // Skills arrive some time after the command. Tests use Skills[4], so there must be at
        // least five.
        game.Until(() => Hero.Skills.Count > 4);
        game.Seconds(1);
        return game;
    }
}
