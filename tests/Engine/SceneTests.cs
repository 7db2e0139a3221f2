/*
 * Checks the order in which components get their callbacks, and how scene objects are destroyed,
 * walked over, moved, cloned and replaced when a scene loads. Most tests hang Writer components on
 * objects, let a RunningGame run frames and compare the shared journal with the expected lines. A
 * Writer notes each callback under the name of its object and then runs During, through which a
 * test interferes in the middle of a pass. The later tests look at transforms and at copied
 * references instead.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

public class SceneTests
{
    /// <summary>
    /// Static because the components write here without knowing the test instance. The tests of one
    /// class run one after another in xUnit, so they don't mix their lines.
    /// </summary>
    static readonly List<string> journal = [];

    /// <summary>
    /// xUnit makes a new instance for each test case, so each one starts with an empty journal.
    /// </summary>
    public SceneTests() => journal.Clear();

    /// <summary>Writes down what it is called for, and does what a test asks of it meanwhile.</summary>
    class Writer : Component
    {
        public Action<string>? During;

        void Note(string callback)
        {
            // The line is written before During runs, so a callback that throws there is still on
            // record.
            journal.Add($"{Name} {callback}");
            During?.Invoke(callback);
        }

        protected internal override void OnCreate() => Note("create");
        protected internal override void OnEnable() => Note("enable");
        protected internal override void OnDisable() => Note("disable");
        protected internal override void OnSetUp() => Note("set up");
        protected internal override void OnUpdate() => Note("update");
        protected internal override void OnLateUpdate() => Note("late");
        /// <summary>
        /// One method serves several passes, so the kind of the event is noted instead: "layout" or
        /// "repaint".
        /// </summary>
        protected internal override void OnGui() => Note(Gui.Event.Kind.ToString().ToLowerInvariant());
        protected internal override void OnDestroy() => Note("destroy");
        protected internal override void OnPause(bool paused) => Note(paused ? "pause" : "go on");
    }

    /// <summary>
    /// Lower numbers are updated earlier, so this one goes before a plain Writer that was added
    /// first.
    /// </summary>
    [Order(-5)]
    sealed class EarlyWriter : Writer;

    static Writer Add(string name, SceneObject? parent = null) => new SceneObject(name, parent).Add<Writer>();

    [Fact]
    public void A_component_lives_through_its_callbacks_in_order()
    {
        using var game = new RunningGame();
        var late = Add("a");
        late.Owner.Add<EarlyWriter>();
        game.Frame();
        // Both components write "a", the name of their object. Create and enable come in pairs,
        // one component after the other, while from set up on each pass goes through both before
        // the next begins.
        Assert.Equal(["a create", "a enable", "a create", "a enable", "a set up", "a set up", "a update", "a update", "a late", "a late",
            "a layout", "a layout", "a repaint", "a repaint"], journal);

        journal.Clear();
        late.Owner.Get<EarlyWriter>()!.DestroyNow();
        late.Enabled = false;
        game.Frame();
        late.Enabled = true;
        Callbacks.TellAllPause(true);
        late.Owner.Destroy();
        game.Frame();
        // DestroyNow gives the first two lines and switching off the third. The frame in between
        // adds nothing, because a disabled component is left out of all passes. Destroying an
        // enabled component disables it first.
        Assert.Equal(["a disable", "a destroy", "a disable", "a enable", "a pause", "a disable", "a destroy"], journal);
    }

    [Theory]
    [InlineData("update", "b create, b enable, b set up, b late, b layout, b repaint")]
    [InlineData("late", "b create, b enable, b set up, b layout, b repaint")]
    [InlineData("layout", "b create, b enable, b set up, b repaint")]
    [InlineData("repaint", "b create, b enable")]
    public void Who_joins_during_a_frame_takes_part_from_the_next_pass_on(string during, string calls)
    {
        using var game = new RunningGame();
        // Only "a" has this action, and each of its callbacks comes once in the frame, so exactly
        // one "b" is added.
        Add("a").During = callback =>
        {
            if (callback == during)
                Add("b");
        };
        game.Frame();
        // Set up still comes before the first pass that "b" takes part in: joining in update, it
        // misses that update but is set up in time for late. After repaint no pass is left, so set
        // up has to wait.
        Assert.Equal(calls, string.Join(", ", journal.Where(line => line.StartsWith('b'))));
    }

    [Fact]
    public void Order_numbers_rule_updates_and_depths_rule_the_gui()
    {
        using var game = new RunningGame();
        Add("a").GuiDepth = 1;
        new SceneObject("b").Add<EarlyWriter>().GuiDepth = 0;
        Add("c").GuiDepth = 2;
        game.Frame();
        // Updates go by order number and then by age: b, a, c. The gui goes from the greatest
        // depth to the smallest, so that b, with depth 0, is drawn last and lies on top.
        Assert.Equal("b update, a update, c update, b late, a late, c late, c layout, a layout, b layout, c repaint, a repaint, b repaint",
            string.Join(", ", journal.SkipWhile(line => line != "b update")));

        journal.Clear();
        // Topmost first is the reverse of the drawing order.
        Callbacks.RunGui(topmostFirst: true);
        Assert.Equal(["b repaint", "a repaint", "c repaint"], journal);
    }

    [Fact]
    public void A_failing_component_stops_nobody_else()
    {
        using var game = new RunningGame();
        game.Expect("InvalidOperationException: roto");
        var hooks = new List<string>();
        CallbackHooks.Begin = (name, pass) => hooks.Add($"+{name} {pass}");
        CallbackHooks.End = (name, pass) => hooks.Add($"-{name} {pass}");
        Add("a").During = callback =>
        {
            if (callback != "layout")
                return;
            // The colour is left changed on purpose when the callback throws; "b" must find white
            // again in all its callbacks.
            Gui.Color = Color.Red;
            throw new InvalidOperationException("roto");
        };
        var colors = new List<Color>();
        Add("b").During = _ => colors.Add(Gui.Color);
        for (int i = 0; i < 4; i++)
            game.Frame(0.3);
        // The hooks are static and would otherwise go on writing into this test's list.
        CallbackHooks.Begin = CallbackHooks.End = null;

        Assert.All(colors, color => Assert.Equal(Color.White, color));
        Assert.Equal(4, journal.Count(line => line == "b layout"));
        // The same failure comes in each of the four frames but is logged once. The fifth frame
        // below brings a second line, so repeats are held back only for a while.
        Assert.Equal(1, game.Lines.Count(line => line.Contains("Writer.OnGui") && line.Contains("roto")));
        // The hooks get the name of the type, not of the object. Create, enable and set up came
        // earlier without calling them, so the first pair belongs to an update.
        Assert.Equal(["+Writer Update", "-Writer Update"], hooks.Take(2));
        // The end hook is called even for a callback that throws, otherwise the counts would
        // differ.
        Assert.Equal(hooks.Count(line => line[0] == '+'), hooks.Count(line => line[0] == '-'));

        game.Frame(0.3);
        Assert.Equal(2, game.Lines.Count(line => line.Contains("roto")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_destroyed_is_absent_at_once(bool now)
    {
        using var game = new RunningGame();
        var root = new SceneObject("root");
        var gone = Add("gone", root);
        var below = Add("below", gone.Owner);
        Add("left", root);
        if (now)
            gone.Owner.DestroyNow();
        else
            gone.Owner.Destroy();
        // Destroying it a second time has to do no harm, whichever way it went the first time.
        gone.Owner.Destroy();

        Assert.False(gone.Alive() || below.Alive() || below.Owner.Alive());
        // The chain is null only if none of the three searches finds anything.
        Assert.Null(root.FindBelow("gone") ?? root.FindBelow("below") ?? Scenes.Find("below"));
        Assert.Equal(("left", 1), (root.GetBelow<Writer>()!.Name, root.ChildCount));
        Assert.Equal("left", root.GetChild(0).Name);

        // Whatever is hung on it goes the same way.
        Assert.False(new SceneObject("late", gone.Owner).Alive());
        game.Frame();
        // By now the frame has carried out a postponed Destroy, so this must not call the
        // callbacks again: "below destroy" stays at one line.
        gone.Owner.DestroyNow();
        Assert.Equal(1, journal.Count(line => line == "below destroy"));
        Assert.DoesNotContain("below update", journal);
    }

    [Fact]
    public void Children_can_change_while_somebody_walks_over_them()
    {
        using var game = new RunningGame();
        var (root, other) = (new SceneObject("root"), new SceneObject("other"));
        for (int i = 0; i < 6; i++)
            new SceneObject(i.ToString(), root);

        var met = new List<string>();
        foreach (var child in root)
        {
            met.Add(child.Name);
            if (child.Name is "0" or "3")
                child.DestroyNow();
            else if (child.Name == "1")
                child.SetParent(other);
            else if (child.Name == "2")
                root.FindBelow("4")!.Destroy();
            // Children added during the walk are not met by it; if they were, this loop would
            // never end.
            new SceneObject("new", root);
        }
        // "1" is met before it moves away, while "4" is destroyed during the visit to "2" and so
        // is passed over.
        Assert.Equal(["0", "1", "2", "3", "5"], met);
        game.Frame();
        // Left are "2", "5" and one "new" for each of the five visits, which makes seven, with the
        // old order kept.
        Assert.Equal((7, "2", "5", "new"), (root.ChildCount, root.GetChild(0).Name, root.GetChild(1).Name, root.GetChild(2).Name));
    }

    [Fact]
    public void Loading_a_scene_ends_the_old_one_before_the_new_one_begins()
    {
        using var game = new RunningGame();
        Scenes.Register("A", () => Add("a"));
        // The name becomes "bB" only if the new scene is already the active one while it is being
        // built.
        Scenes.Register("B", () => Add("b" + Scenes.ActiveName));
        Scenes.Loaded += name => journal.Add("loaded " + name);
        Add("kept").Owner.KeepAcrossScenes();
        Scenes.Load("A");
        game.Frame();

        journal.Clear();
        Scenes.Find("a")!.Get<Writer>()!.During = callback =>
        {
            journal.Add(Scenes.ActiveName);
            // An object made while the old scene is ending still belongs to that scene and has to
            // end with it.
            if (callback == "destroy")
                Add("last");
        };
        Scenes.Load("B");
        // Load only asks for the change; the next frame carries it out.
        Assert.Equal("A", Scenes.ActiveName);
        game.Frame();
        // SkipWhile drops the passes that "a" still takes part in. The change comes after them,
        // which is why "bB" is set up but not updated in this frame, and Loaded is raised after
        // the set up.
        Assert.Equal(["a disable", "A", "a destroy", "A", "last create", "last enable", "last disable", "last destroy",
            "bB create", "bB enable", "bB set up", "loaded B"], journal.SkipWhile(line => line != "a disable"));

        // Loading the active scene again builds it anew, hence the second "loaded B" below.
        Scenes.Load("B");
        game.Frame();
        Assert.Equal(("kept", true), (Scenes.Find("kept")!.Name, Scenes.Find("last") is null));
        Assert.Equal(2, journal.Count(line => line == "loaded B"));
    }

    [Fact]
    public void A_place_survives_mirrors_and_moves_between_parents()
    {
        using var game = new RunningGame();
        // At such distances neighbouring floats lie 1/128 apart, about 0.008, so places are
        // compared more loosely below than axes. The negative scale makes the parent a mirror.
        var root = new SceneObject("modelo") { LocalPosition = new(70000, 6, -90000), LocalScale = new(2, -2, 2), LocalRotation = Turn.Euler(10, 20, 30) };
        var thing = new SceneObject("hueso", root) { LocalPosition = new(1, 2, 3), LocalRotation = Turn.Euler(40, 50, 60) };
        Assert.True(Vector3.Distance(thing.ToLocal(thing.ToWorld(new(3, 1, 4))), new(3, 1, 4)) < 0.02f);

        // The turn is that of the axes, up to the side on which the mirror shows them.
        Assert.True(MathF.Abs(Vector3.Dot(Vector3.Normalize(thing.WorldMatrix.Z.AsVector3()), thing.Forward)) > 0.9999f);

        // Taken once, before the loop, so the errors of all three moves add up against the same
        // limits.
        var (place, turn) = (thing.WorldMatrix, thing.Rotation);
        foreach (var parent in new[] { null, root, new SceneObject("otro") { LocalScale = new(1, 1, -1), LocalRotation = Turn.Euler(0, 90, 0) } })
        {
            thing.SetParent(parent, keepPlace: true);
            // A quaternion and its negative are the same turn, so a dot product near -1 is as good
            // as one near 1.
            Assert.True(Quaternion.Dot(turn, thing.Rotation) is > 0.9999f or < -0.9999f);
            var moved = thing.WorldMatrix - place;
            Assert.True(moved.X.Length() + moved.Y.Length() + moved.Z.Length() < 0.001f && moved.W.Length() < 0.05f);
        }

        // The parent is now the mirrored and turned "otro", so setting a world rotation has to
        // allow for both.
        thing.Rotation = Turn.Euler(15, 25, 35);
        Assert.True(Quaternion.Dot(Turn.Euler(15, 25, 35), thing.Rotation) is > 0.9999f or < -0.9999f);
    }

    /// <summary>
    /// Carries one member of each sort that Clone has to tell apart: a reference to a component, a
    /// list of objects behind a property, a plain public number and a private field.
    /// </summary>
    sealed class Keeper : Component
    {
        public Component? Kept;
        public List<SceneObject?> Objects { get; set; } = [];
        public int Number = 1;
        int secret;

        internal int Secret { get => secret; set => secret = value; }
        /// <summary>
        /// The copy is expected to hold 3, the number of the original, so Clone must fill in values
        /// after this has run.
        /// </summary>
        protected internal override void OnCreate() => Number = 2;
    }

    [Fact]
    public void The_copy_of_a_tree_refers_to_itself()
    {
        using var game = new RunningGame();
        // Being inactive, the tree gets its create callbacks but no enable, and so does its copy
        // until it is switched on.
        var template = new SceneObject("model") { Layer = 4, LocalScale = new(2, -2, 2), Active = false };
        var pose = new SkeletonPose(new Skeleton(["hips", "head"], [-1, 0], [new(0, 0, 1), new(0, 0, 1)], [Quaternion.Identity, Quaternion.Identity]), template);
        var hat = new SceneObject("hat", template.FindBelow("head"));
        var renderer = new SceneObject("mesh", template).Add<SkinnedRenderer>();
        (renderer.Mesh, renderer.Bones, renderer.Material) = (new Mesh(), new BoneList(pose, [1]), new Material((Shader?)null));
        renderer.OwnValues = new();
        var layer = new SceneObject("layer", template).Add<SkinnedRenderer>();
        // Both renderers share one bone list, and their copies have to share one as well, though
        // not this one.
        layer.Bones = renderer.Bones;
        var outside = new SceneObject("outside");
        var keeper = hat.Add<Keeper>();
        (keeper.Kept, keeper.Objects, keeper.Number, keeper.Secret, keeper.Enabled) = (renderer, [hat, outside, null], 3, 4, false);
        hat.Add<Writer>();
        pose.SetLocal(0, new(0, 0, 5), Quaternion.Identity, Vector3.One);

        journal.Clear();
        var copy = template.Clone(outside);
        Assert.Equal(["hat create"], journal);
        Assert.Equal((false, 4, new Vector3(2, -2, 2), outside), (copy.Active, copy.Layer, copy.LocalScale, copy.Parent));
        var (newHat, newRenderer) = (copy.FindBelow("hat")!, copy.GetBelow<SkinnedRenderer>(includeInactive: true)!);
        // The hips were moved to z = 5 and the head sits 1 above them; the scale of 2 makes that
        // 12. So the copy takes over the current pose, not the rest pose.
        Assert.Equal(new(0, 0, 12), newHat.Position);
        Assert.Same(copy, newRenderer.Bones!.Pose.Root);
        Assert.Same(newRenderer.Bones, copy.FindBelow("layer")!.Get<SkinnedRenderer>()!.Bones);
        // Mesh and material are shared with the original, while its own values are left behind.
        Assert.Equal((renderer.Mesh, renderer.Material, null), (newRenderer.Mesh, newRenderer.Material, newRenderer.OwnValues));

        var newKeeper = newHat.Get<Keeper>()!;
        // References into the tree now lead into the copy. The private field stays at 0, as it
        // isn't copied.
        Assert.Equal((newRenderer, 3, 0, false), (newKeeper.Kept, newKeeper.Number, newKeeper.Secret, newKeeper.Enabled));
        // An object outside the tree is kept as it is, and the empty place in the list stays
        // empty.
        Assert.Equal([newHat, outside, null], newKeeper.Objects);

        // A copy below the original doesn't copy itself.
        Assert.Equal(copy.ChildCount, copy.Clone(copy).ChildCount);
        // The copy made just above is the last child. Left there, its hat would add lines to the
        // journal once the tree is active.
        copy.GetChild(copy.ChildCount - 1).DestroyNow();
        journal.Clear();

        template.DestroyNow();
        copy.Active = true;
        game.Frame();
        // The first line is from the template, which was never enabled and so isn't disabled
        // either. The rest shows that the copy lives on without it.
        Assert.Equal("hat destroy, hat enable, hat set up, hat update", string.Join(", ", journal.Take(4)));
    }
}
