/*
 * Tests the engine of effects: how frames become ticks, what order things run in, what ends an
 * effect, and how particles, lamps and settings by the hour behave. Most tests show a small effect
 * of their own and call Effects.Tick directly, which makes time exact; Advance and the game's
 * frames are used where real seconds matter. Effects, particles, lamps and shader values are
 * static and shared, so each test has its own game, disposed of at its end.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class EffectTests : IDisposable
{
    readonly RunningGame game = new();
    readonly Sheet sheet = new("punto.jpg");

    public EffectTests()
    {
        // The game's own folder serves for the assets, so a picture exists only once PaintSheet
        // has written it.
        Preferences.Set("zk.assets", game.Folder);
        ClientConfig.Reset();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A remainder is carried over: 0.03 seconds make no tick, but twice that makes one. A frame of
    /// 0.3 gives five ticks and loses the rest, so 0.04 more makes six.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0.03 }, 0)]
    [InlineData(new[] { 0.03, 0.03 }, 1)]
    [InlineData(new[] { 0.21, 0.03 }, 5)] // what is due beyond five ticks is dropped
    [InlineData(new[] { 0.3, 0.04 }, 6)]
    public void Frames_of_any_length_make_even_ticks(double[] frames, int ticks)
    {
        var effect = Effect.Show(new Counter())!;
        foreach (double seconds in frames)
            Effects.Advance((float)seconds, default);
        Assert.Equal(ticks, effect.Age);
    }

    [Fact]
    public void What_an_effect_shows_or_delays_waits_for_the_next_tick()
    {
        List<string> order = [];
        Effect.Show(new Counter(effect =>
        {
            // Acts in its first tick only; otherwise each further tick would add to the order.
            if (effect.Age > 1)
                return;
            Effect.Show(new Counter(_ => order.Add("shown"), life: 1));
            Effect.After(0, () => order.Add("after 0"));
            Effect.After(2, () => order.Add("after 2"));
        }));
        for (int i = 0; i < 4; i++)
        {
            Effects.Tick(default);
            order.Add("-");
        }
        // The first tick runs nothing of what it ordered. In the second the delayed action comes
        // before the new effect, and a delay of 2 runs two ticks after it was asked for.
        Assert.Equal("- after 0 shown - after 2 - -", string.Join(' ', order));
    }

    [Fact]
    public void An_error_ends_one_effect_and_is_told_once()
    {
        game.Expect("efecto Counter", "efecto EffectTests");
        var healthy = Effect.Show(new Counter())!;
        for (int i = 0; i < 3; i++)
            Effect.Show(new Counter(_ => throw new InvalidOperationException("roto")));
        // A delayed action has no effect to be named after, so its error is told under the class
        // that wrote it.
        Effect.After(1, () => throw new InvalidOperationException("roto"));
        Effects.Tick(default);
        Effects.Tick(default);

        // Only the healthy effect is left, and it got both ticks although its neighbours threw in
        // the first.
        Assert.Equal((1, 2), (Effects.Count, healthy.Age));
        Assert.Single(game.Lines, line => line.Contains("efecto Counter"));
    }

    [Fact]
    public void A_change_of_the_map_ends_all_but_what_hangs_on_figures()
    {
        var figure = new SceneObject("figure");
        bool wasCalled = false;
        var (lost, kept) = (Effect.Show(new Counter())!, Effect.Show(new Halo(figure))!);
        // It circles a figure, so it has to outlive the change of the map just as the halo does.
        var circling = Effect.Show(new OrbitTrail(new(figure, default), sheet, Color.White, most: 3, number: 0))!;
        Effect.After(1, () => wasCalled = true);
        Effect.Light(default, Color.White, 3);
        Effects.Clear();
        Effects.Tick(default);
        // The delayed action is gone as well: the tick in which it was due has passed without a
        // call.
        Assert.Equal((true, true, false, false, 2, false), (lost.IsOver, lost.HasEnded, kept.IsOver, circling.IsOver, Effects.Count, wasCalled));
        Assert.Equal(0, ShaderValues.Global.GetFloat("_LampCount"));

        figure.Destroy();
        Effects.Tick(default);
        // The halo ends with its figure, but the circling trail is still there.
        Assert.Equal((true, 1), (kept.IsOver, Effects.Count));
        // Now that its figure is gone nothing protects the trail, and Clear removes it too.
        Effects.Clear();
        Assert.Equal(0, Effects.Count);
    }

    [Fact]
    public void Particles_need_their_picture_which_may_come_later()
    {
        Effect.Emit(new(sheet, 3));
        // The second attempt must not repeat the warning, or a fire would write one in each tick.
        Effect.Emit(new(sheet, 3));
        Assert.Equal(0, Particles.Count);
        Assert.Single(game.Lines, line => line.Contains("falta textura Effect/punto.jpg"));

        PaintSheet();
        // Leaves time for the missing picture to be looked for again, which does not happen with
        // each particle.
        game.Seconds(6);
        Effect.Emit(new(sheet, 3));
        Assert.Equal(1, Particles.Count);
    }

    /// <summary>
    /// An Ember runs before the particles, which then age in the same tick: a life of 1 is used up
    /// unseen, and of 2 one is left. A Counter runs after them, so its particle keeps its whole
    /// life until the next tick.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(1, 1, 1)] // made behind the particles, it is seen for one tick
    [InlineData(2, 0, 1)]
    public void A_particle_from_a_fire_has_moved_before_it_is_seen(int life, int isLate, int seen)
    {
        PaintSheet();
        Action<Effect> emit = _ => Effect.Emit(new(sheet, life));
        Effect.Show<Effect>(isLate == 1 ? new Counter(emit, life: 1) : new Ember(emit));
        Effects.Tick(default);
        Assert.Equal(seen, Particles.Count);
    }

    [Fact]
    public void The_lamps_nearest_to_the_focus_shine()
    {
        Effect.Show(new Counter(_ =>
        {
            // Counts down so that the nearest lamps are named last; taking the first sixteen would
            // give the wrong ones.
            for (int i = 20; i > 0; i--)
                Effect.Light((i * 100, 0, 1000 - i), new(i, 0, 0), tiles: 4);
        }));
        Effects.Tick((50, 0, 0));
        Assert.True(ShaderValues.Global.TryGet("_Lamps", out Vector4[]? places));
        // Each entry holds X, Y, the reach in tiles and the height. Of twenty lamps sixteen fit,
        // sorted from the nearest at 100 to the one at 1600.
        Assert.Equal((16, new Vector4(100, 0, 4, 999), new Vector4(1600, 0, 4, 984)), (Lamps.Count, places[0], places[15]));
        // The last ones dim, or they would go on and off as one walks.
        Assert.True(ShaderValues.Global.TryGet("_LampColors", out Vector4[]? colors));
        Assert.Equal(1, colors[0].X);
        // At full strength this lamp would have 16, so at most half of it may be left.
        Assert.InRange(colors[15].X, 0.1f, 8);
        // One tile away a lamp of four has three quarters of its strength.
        Assert.Equal(1 * 0.75f + 2 * 0.5f + 3 * 0.25f, Lamps.At(default).R, 0.001f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(53_731_000)]
    public void Lights_that_circle_somebody_neither_rest_nor_jump(int number)
    {
        // A float near 53.7 million moves in steps of 4, so an angle worked out from such a number
        // would stand still for some ticks and then jump.
        for (int tick = 0; tick < 50; tick++)
            Assert.InRange(OrbitTrail.Wander(number + tick).Distance(OrbitTrail.Wander(number + tick + 1)), 0.01f, 0.3f);
    }

    /// <summary>
    /// The fog begins at 1000 and ends at 2000, so at 1500 half is left and at 2100 nothing. Light
    /// and shadow fade in colour and alpha alike; Alpha keeps its colour, and its alpha becomes 0.5
    /// × 0.5 = 0.25.
    /// </summary>
    [Theory]
    [InlineData(1, 900, nameof(SheetBlend.Add), 1, 1)]
    [InlineData(0.25, 900, nameof(SheetBlend.Add), 0.25, 0.25)]
    [InlineData(1, 1500, nameof(SheetBlend.Darken), 0.5, 0.5)]
    [InlineData(0.5, 1500, nameof(SheetBlend.Alpha), 1, 0.25)] // what covers keeps its colour and gets thinner
    [InlineData(1, 2100, nameof(SheetBlend.Add), 0, 0)]
    public void What_burns_on_a_thing_is_seen_as_much_as_that_and_no_farther_through_the_fog(float seen, float away, string by, float bright, float alpha)
    {
        PaintSheet();
        var blend = Enum.Parse<SheetBlend>(by);
        var camera = new SceneObject("camera").Add<Camera>();
        // Start supplies the air that Renew begins from, so it has to be set before that call.
        Air.Start = static () => new() { FogStart = 1000, FogEnd = 2000 };
        Air.Renew();
        Sheet picture = new("punto.jpg", blend);
        var thing = new PlacedThing(0, "torch", 0, (away, 0, 0), default, 1, null, "") { Seen = seen };
        // Both ways of showing are tried, a source of particles and a fixed sprite, since each
        // must take the strength from the thing's Seen.
        Effects.ShowOn(thing, thing => Effect.Show(new PlacedSource(thing.Place, place => Effect.Emit(new(picture, 2) { Place = place }))) is not null);
        Effects.ShowOn(thing, thing => Effect.Show(new PlacedSprite(thing.Place, picture, 1, Color.White)) is not null);
        Effects.Tick(default);
        Effects.Draw(camera);
        var colors = SheetBatch.Of("punto.jpg", blend, "Effect").Colors;
        // One particle and one sprite, with four corners each.
        Assert.Equal(8, colors.Length);
        foreach (var color in colors)
            Assert.Equal((bright, alpha), (color.X, color.W));
    }

    /// <summary>
    /// Each pair is an hour and a value. From 6 to 18 noon lies halfway, and so it does from 2 to
    /// 22 once the pairs are sorted. Entries that are no pairs are skipped, a single pair holds for
    /// the whole day, and an empty list gives the caller's value.
    /// </summary>
    [Theory]
    [InlineData("[]", 0.5f)]
    [InlineData("[[6, 0], [18, 1]]", 0.5f)]
    [InlineData("[[14, 1], [10, 0]]", 0.5f)] // in any order
    [InlineData("[[22, 0], [2, 1]]", 0.5f)] // over midnight
    [InlineData("[[12, 0.3], \"x\", [1]]", 0.3f)]
    public void Settings_follow_the_hour(string curve, float atNoon)
    {
        Assert.True(UiConfig.ApplyText($$"""{ "gfx": { "hd": { "view": { "byHour": {{curve}} } } } }""", "test"));
        Assert.Equal(atNoon, Section.OfMap("view").ByHour("byHour", 0.5f), 0.001f);
    }

    /// <summary>A picture of one pixel.</summary>
    void PaintSheet()
    {
        Directory.CreateDirectory(Path.Combine(game.Folder, "Effect"));
        // The sheet asks for punto.jpg, yet the file is a .tga: the name is matched without its
        // ending.
        File.WriteAllBytes(Path.Combine(game.Folder, "Effect", "punto.tga"), [0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 1, 0, 24, 0, 255, 255, 255]);
    }

    /// <summary>
    /// Runs the given action in each tick, or just grows older without one, which makes Age a count
    /// of ticks.
    /// </summary>
    sealed class Counter(Action<Effect>? act = null, int life = Effect.ENDLESS) : Effect(life)
    {
        /// <summary>
        /// Shows that End was really called, which IsOver alone does not prove.
        /// </summary>
        public bool HasEnded { get; private set; }
        public override void Tick() => act?.Invoke(this);
        public override void End() => HasEnded = true;
    }

    sealed class Ember(Action<Effect> act) : Effect(life: 1)
    {
        /// <summary>
        /// Puts this effect ahead of the particles within a tick, in contrast to Counter.
        /// </summary>
        protected internal override bool IsEarly => true;
        public override void Tick() => act(this);
    }

    /// <summary>
    /// Adds nothing of its own, so that only the tie between ThingEffect and its object is tested.
    /// </summary>
    sealed class Halo(SceneObject thing) : ThingEffect(thing);
}
