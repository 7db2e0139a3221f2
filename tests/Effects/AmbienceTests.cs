/*
 * Tests ambiences, trails, animals and the ring on map 0 by driving their ticks directly or by
 * loading the map. Fires is an ambience made for the test: Follow asks its Wish, enters or leaves
 * accordingly, and on leaving must take back what Enter started. Fire and Ember exist to show that
 * this also reaches an effect shown by another effect.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public sealed class AmbienceTests
{
    /// <summary>Burns something, which lights something else, and means to do more.</summary>
    sealed class Fires : Ambience
    {
        public bool IsWanted = true, Breaks;
        public int Later;

        /// <summary>
        /// Section.None sends the ambience away, another section lets it be here, and the exception
        /// stands for a mistake in its settings.
        /// </summary>
        protected override Section Wish => Breaks ? throw new InvalidOperationException("broken wish") : IsWanted ? Section.Always : Section.None;

        /// <summary>
        /// Starts one of each kind of thing that must end with the ambience: an effect, a delayed
        /// action and a shader value.
        /// </summary>
        protected override void Enter()
        {
            Show(new Fire());
            After(5, () => Later++);
            Tell("_TestFire", 3);
        }

        protected override void Tint(ref Air air) => air.Exposure *= 2;
    }

    sealed class Fire : Effect
    {
        public override void Tick()
        {
            // Lights the ember in the first tick only; otherwise the count of effects would grow
            // with each one.
            if (Age == 1)
                Show(new Ember());
        }
    }

    sealed class Ember : Effect;

    [Fact]
    public void What_an_ambience_shows_and_tells_ends_with_it()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        game.Seconds(0.2f);
        // The world may have effects of its own, so the counts below are compared with this one.
        int before = Effects.Count;
        var fires = new Fires();
        var air = new Air { Exposure = 1 };

        fires.Follow();
        fires.TintIfHere(ref air);
        Effects.Tick(default);
        Assert.Equal((before + 2, 3, 2), (Effects.Count, ShaderValues.Global.GetFloat("_TestFire"), air.Exposure));

        fires.IsWanted = false;
        fires.Follow();
        // Six ticks go past the five that the action was to wait, so a count of 0 proves that it
        // was dropped and is not merely pending.
        for (int i = 0; i < 6; i++)
            Effects.Tick(default);
        Assert.Equal((before, 0, 0), (Effects.Count, fires.Later, ShaderValues.Global.GetFloat("_TestFire")));

        // A mistake costs only what it is part of.
        game.Expect("broken wish");
        // The exception must stay inside Follow, which writes it to the log and leaves the
        // ambience switched off.
        fires.Breaks = true;
        fires.Follow();
        Assert.False(fires.IsHere);
    }

    [Fact]
    public void A_trail_outlasts_a_rest()
    {
        using var game = new RunningGame();
        var trail = Effect.Show(new Trail(Sheets.Light, 10, Color.White, most: 5))!;
        trail.Push(default);
        // Without new points the trail runs out and leaves the list of effects. The next Push
        // shows it again, starting from a single point.
        for (int i = 0; i < 60; i++)
            Effects.Tick(default);
        Assert.Equal(0, Effects.Count);
        trail.Push(default);
        Assert.Equal((1, 1), (Effects.Count, trail.Count));
        // Release is final: a later Push no longer brings the trail back.
        trail.Release();
        Effects.Tick(default);
        trail.Push(default);
        Assert.Equal(0, Effects.Count);
    }

    /// <summary>
    /// The two numbers give the direction of the head in the model's own axes, which differs from
    /// model to model.
    /// </summary>
    [Theory]
    [InlineData("Fish04", 0, -1)]
    [InlineData("Bug02", 0, 1)]
    [InlineData("Ray01", 1, 0)]
    public void An_animal_looks_where_it_goes(string model, float x, float y)
    {
        // Where the head of a model lies that stands upright.
        var stand = new SceneObject("body");
        RynSpace.ApplyModelBasis(stand, 1);
        var head = stand.ToWorld(new Vector3(x, y, 0));
        foreach (GamePoint way in (GamePoint[])[(1, 0, 0), (0, -1, 0), (3, 4, 0)])
        {
            // Both vectors have length 1, so a product of 1 means the same direction. The way (3,
            // 4, 0) is 5 long and also tries a slanting course.
            var looks = Vector3.Transform(head, Animal.TurnOf(model, way, lean: 0));
            Assert.Equal(1, Vector3.Dot(looks, way.Direction().ToEngine()), 0.001f);
        }
        // No RunningGame clears up after this test, so the object is removed by hand.
        stand.DestroyNow();
    }

    [Fact]
    public void One_answer_for_each_map_load_decides_on_the_ring()
    {
        using var game = RunningGame.InWorld(withAssets: true);
        // The ring stands: the ground is raised by 50, the tile within is not safe and the one
        // beside it is.
        Assert.Equal((50, false, true), Ring());

        // Ground and tiles keep to what stands there until the map is loaded again.
        UiConfig.ApplyText("""{ "gfx": { "ring": { "on": 0.4 } } }""", "prueba");
        // Working out the tiles anew must not take up the new setting, or they would contradict a
        // ring still standing. Only Load does so, and there 0.4 counts as off.
        MapAttributes.Invalidate(0);
        Assert.Equal((50, false, true), Ring());
        MapLoader.Load(0);
        Assert.Equal((0, true, true), Ring());

        static (float Height, bool IsSafe, bool IsSafeBeside) Ring()
        {
            MapLoader.TryHeightAt(14400, 12500, out float ground);
            return (MathF.Round(RynSpace.GroundHeight(14400, 12500, 0) - ground), MapAttributes.IsSafeZone(142, 125), MapAttributes.IsSafeZone(136, 125));
        }
    }
}
