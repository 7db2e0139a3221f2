/*
 * Exercises how a named part of the "hd" settings is switched on, merged with the values of the
 * current map and compared, and how the graphics level comes from the machine and rebuilds the
 * map. Tests pass a piece of JSON to Configure, which applies it and chooses level 1, then read
 * Section, GraphicsLevel or MapLoader. Rebuilding needs frames to run, so the last test lets time
 * pass between a change and its check. The game world belongs to one test case and is disposed
 * after it.
 */
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class SectionTests : IDisposable
{
    readonly RunningGame game = RunningGame.InWorld(withAssets: true);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Puts the "hd" text beside a tier "n2" that covers all maps. The text must be accepted, or
    /// the test stops before any level is chosen. In this raw string only doubled braces insert a
    /// value; single ones are JSON.
    /// </summary>
    static void Configure(string hd, string level = "true")
    {
        Assert.True(UiConfig.ApplyText($$"""{ "gfx": { "n2": { "on": {{level}}, "maps": "all" }, "hd": {{hd}} } }""", "prueba"));
        GraphicsLevel.Choose(1);
    }

    /// <summary>
    /// The three results differ in what holds when nothing is said: on, off, or on only if the
    /// section exists. So an empty "fog" object gives true, false, true. A minLevel of 2 beats
    /// "on", since level 1 is chosen, and a 5 in place of a map's object is ignored.
    /// </summary>
    [Theory]
    [InlineData("{}", true, false, false)]
    [InlineData("""{ "fog": false }""", false, false, false)]
    [InlineData("""{ "fog": {} }""", true, false, true)]
    [InlineData("""{ "fog": { "on": true, "minLevel": 2 } }""", false, false, false)]
    [InlineData("""{ "fog": { "on": false }, "byMap": { "0": { "fog": true } } }""", true, true, true)]
    [InlineData("""{ "fog": { "on": true }, "maps": [3] }""", false, false, false)] // the tier doesn't run here
    [InlineData("""{ "fog": true, "maps": [3], "byMap": { "0": { "maps": [0] } } }""", false, false, false)] // a map can't bring it
    [InlineData("""{ "fog": { "on": true }, "byMap": { "0": 5 } }""", true, true, true)]
    public void A_section_is_on_by_its_switch_its_level_and_its_map(string hd, bool usual, bool onlyIfSaid, bool onlyIfThere)
    {
        Configure(hd);
        Assert.Equal((usual, onlyIfSaid, onlyIfThere), (Section.Hd("fog").IsOn, Section.Hd("fog", isOn: false).IsOn, Section.On("fog").IsOn));
    }

    [Fact]
    public void A_maps_own_values_lie_over_the_others_member_by_member()
    {
        // The map's "a" is text and no number, so 1 from below shows through. Objects merge by
        // member, but a list is replaced whole: Single would throw if [7] were added to [1, 2].
        Configure("""{ "air": { "a": 1, "b": 2, "in": { "x": 1, "y": 2 }, "list": [1, 2] }, "byMap": { "0": { "air": { "b": 3, "a": "x", "in": { "y": 5 }, "list": [7] } } } }""");
        var air = Section.On("air");
        var inner = air.Part("in");
        Assert.Equal((1, 3, 1, 5, 7), ((int)air.Number("a", 0), (int)air.Number("b", 0), (int)inner.Number("x", 0), (int)inner.Number("y", 0), air.Numbers("list").Single()));

        // What says the same is the same, though the document came anew.
        Configure("""{ "air": { "a": 1, "b": 4, "in": { "x": 1, "y": 5 }, "list": [7] } }""");
        // Only "b" differs, 4 against 3, which is enough to make the outer sections unequal.
        Assert.NotEqual(air, Section.On("air"));
        Assert.Equal(inner, Section.On("air").Part("in"));
    }

    /// <summary>
    /// A higher number in the name is no higher level: G610 gets 1, G68 gets 2. A phone with 2999
    /// MB falls to 0, while a desktop card with 2000 MB keeps 2. llvmpipe draws in software, so no
    /// amount of memory helps it.
    /// </summary>
    [Theory]
    [InlineData(true, "Mali-G57", 6000, 1)]
    [InlineData(true, "Mali-G68 MC4", 6000, 2)]
    [InlineData(true, "Mali-G610", 6000, 1)]
    [InlineData(true, "Adreno (TM) 640", 6000, 2)]
    [InlineData(true, "Adreno (TM) 619", 6000, 1)]
    [InlineData(true, "Immortalis-G715", 2999, 0)]
    [InlineData(false, "some card", 2000, 2)]
    [InlineData(false, "llvmpipe (LLVM 19)", 64000, 0)]
    public void The_level_follows_the_machine(bool isPhone, string card, int megabytes, int level) =>
        Assert.Equal(level, GraphicsLevel.OfMachine(isPhone, card, megabytes));

    [Fact]
    public void Another_level_builds_the_map_anew_and_the_hero_walks_on()
    {
        game.Seconds(0.5f);
        Configure("{}");
        // Taken before any frame runs, so this is still the old root.
        var (before, hero) = (MapLoader.CurrentRoot, Hero.Figure!);
        hero.WalkTo(137, 122);
        bool wasWalkable = MapAttributes.IsWalkable(130, 130);
        // Flips the tile whichever way the assets have it, so the later check can't pass on the
        // map's own value.
        MapAttributes.Change([new(130, 130, 130, 130)], MapAttributes.TW_NOMOVE, add: wasWalkable);
        game.Seconds(0.5f);
        Assert.NotEqual(before, MapLoader.CurrentRoot);
        Assert.NotEqual(wasWalkable, MapAttributes.IsWalkable(130, 130)); // gates stay as the server left them
        Assert.True(hero.IsWalkingPath);
        game.Until(() => (hero.TileX, hero.TileY) == (137, 122));

        // So do settings that are part of the ground, but not others. Who was led to a map without files stays there.
        MapAttributes.Enter(5);
        before = MapLoader.CurrentRoot;
        Configure("""{ "fog": false }""");
        game.Seconds(0.1f);
        Assert.Equal(before, MapLoader.CurrentRoot);
        Configure("""{ "terrainLight": { "on": true, "relief": 1 } }""");
        game.Seconds(0.1f);
        Assert.NotEqual(before, MapLoader.CurrentRoot);
        Assert.Equal(5, MapAttributes.CurrentMap);

        // A configuration that says nothing of it goes back.
        Assert.True(UiConfig.ApplyText("{}", "prueba"));
        game.Seconds(0.5f);
        Assert.Equal(0, GraphicsLevel.Here);
    }
}
