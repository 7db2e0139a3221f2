/*
 * Draws into a 64 by 64 picture with real OpenGL and compares single pixels, usually by the name
 * of their colour. The constructor opens a headless window, starts a game and sets up a camera
 * that sees x and y from -1 to 1; Dispose takes this down again. There are two ways to a picture:
 * At makes the camera draw at once and reads a pixel, while tests of whole frames enable the
 * camera, call Frame on the game and read with Pixel. Add, Solid and Blended put squares into the
 * scene.
 */
using System.Numerics;
using Orvane.Engine;
using Silk.NET.OpenGL;
using Shader = Orvane.Engine.Shader;
using Texture = Orvane.Engine.Texture;

namespace Orvane.Tests;

/// <summary>Draws small pictures off the screen with real OpenGL, and looks at single pixels.</summary>
[Trait("speed", "slow")]
public sealed class RenderingTests : IDisposable
{
    const int SIZE = 64;

    /// <summary>
    /// Shared by the tests, so it must stay as it is; those that alter a mesh call MakeSquare for
    /// one of their own.
    /// </summary>
    static readonly Mesh square = MakeSquare();

    readonly RunningGame game;
    readonly Camera camera;

    public RenderingTests()
    {
        // xUnit makes a new instance for each test and each case of a theory, so they all get
        // their own window, game and camera.
        Assert.True(Window.Open(new AppSettings { Headless = true, Width = SIZE, Height = SIZE }, out string reason), reason);
        game = new();
        // These pictures bring their own air.
        Scenes.FindFirst<EffectsRunner>()!.Owner.Destroy();
        Atmosphere.Reset();
        // White light from all around lets a material's colour reach the picture unshaded.
        Atmosphere.Ambient = Color.White;

        // It sees the square from -1 to 1, as large as the picture.
        camera = new SceneObject("cámara") { LocalPosition = new(0, 0, -10) }.Add<Camera>();
        // Switched off, the camera stays out of the frames and draws when At asks it. Tests that
        // look at a whole frame switch it on.
        camera.Enabled = false;
        camera.IsOrthographic = true;
        camera.HalfHeight = 1;
        camera.Clear = CameraClear.Color;
        camera.ClearColor = Color.Black;
        camera.Target = new RenderTexture(SIZE, SIZE);
    }

    public void Dispose()
    {
        // OpenGL keeps an error until it is asked for, so this catches a mistake in the draws of
        // the test. It has to be asked while the window, and with it the context, is still open.
        Assert.Equal(GLEnum.NoError, Graphics.Gl.GetError());
        game.Dispose();
        Window.Close();
    }

    [Fact]
    public void The_warm_up_draws_with_every_pass_of_every_shader()
    {
        // Counting from zero leaves out earlier draws, so the sum at the end is that of the
        // warm-up: one draw for each pass.
        RenderCounts.Reset();
        int shaders = ShaderWarmup.DrawAll();

        Assert.Contains(Shader.All(), shader => shader.Name == "RynMobile/Terrain");
        Assert.Equal(Shader.All().Count(), shaders);
        Assert.Equal(Shader.All().Sum(shader => shader.PassCount), RenderCounts.Draws);
    }

    [Theory]
    [InlineData(1, 1, "red green blue white")]
    [InlineData(-1, 1, "green red white blue")]    // a mirrored model keeps its front
    [InlineData(-1, -1, "black black black black")] // turned about: its back isn't drawn
    public void A_picture_on_a_wall_reads_as_it_was_painted(float x, float z, string seen)
    {
        // Two by two, bottom row first: blue, white, red, green.
        var texture = new Texture(2, 2) { Filter = TextureFilter.Point };
        byte[] pixels = [0, 0, 255, 255, 255, 255, 255, 255, 255, 0, 0, 255, 0, 255, 0, 255];
        pixels.CopyTo(texture.Pixels, 0);
        var wall = Add("muro", Solid(Color.White, texture));
        // A scale of -1 along x alone reverses the winding of the triangles, and the front must be
        // drawn all the same, with left and right swapped. -1 along both x and z is half a turn
        // about y, which shows the camera the back.
        wall.Owner.LocalScale = new(x, 1, z);

        Assert.Equal(seen, Name(At(-0.5f, 0.5f), At(0.5f, 0.5f), At(-0.5f, -0.5f), At(0.5f, -0.5f)));
    }

    [Fact]
    public void Values_of_the_sub_mesh_go_before_the_renderer_the_material_and_the_global_ones()
    {
        // The material has no colour of its own yet, so the first look shows the shader's white
        // and the second the global red. From then on each step sets the same name one level
        // closer to the triangles and has to win.
        var material = new Material(Shader.Find("Standard"));
        var renderer = Add("a", material);
        var seen = new List<string>();
        void Look() => seen.Add(Name(At(0, 0)));

        Look();
        ShaderValues.Global.Set("_Color", Color.Red);
        Look();
        material.Color = Color.Green;
        Look();
        renderer.OwnValues = new();
        renderer.OwnValues.Set("_Color", Color.Blue);
        Look();
        renderer.SetOwnValues(0, new());
        // The set is changed after it was handed over, and the next draw must see that.
        renderer.GetOwnValues(0)!.Set("_Color", Color.Cyan);
        Look();
        // A texture of its own as well.
        renderer.OwnValues.Set("_MainTex", Texture.Black);
        // Levels are joined value by value: _Color still comes from the sub-mesh while _MainTex
        // comes from the renderer, and cyan times black is black.
        Look();
        renderer.SetOwnValues(0, null);
        renderer.OwnValues = null;
        Look();
        // Global values are static and outlive the test, so a red left here could colour the ones
        // that follow.
        ShaderValues.Global.Clear();

        Assert.Equal("white red green blue cyan black green", string.Join(' ', seen));
    }

    [Theory]
    // queue, distance, order number and colour of two squares, the one created first in front; then what is seen
    [InlineData(3000, 5, 0, "red", 3000, 4, 0, "green", "green")]   // far to near
    [InlineData(3000, 4, 0, "red", 3000, 5, 0, "green", "red")]
    [InlineData(3000, 4, 0, "red", 3000, 4, 0, "green", "green")]   // equal ones as they were created
    [InlineData(3000, 5, 1, "red", 3000, 4, 0, "green", "red")]     // order numbers go before the distance
    [InlineData(3001, 5, 0, "red", 3000, 4, 1, "green", "red")]     // queues before both
    [InlineData(2010, 4, 0, "red", 2010, 5, 0, "green", "green")]   // layers on the ground: as created
    [InlineData(2011, 4, 5, "red", 2010, 5, 6, "green", "red")]
    public void Blended_things_are_drawn_in_order(int queueA, float distanceA, int orderA, string colorA, int queueB, float distanceB, int orderB, string colorB, string seen)
    {
        // Both squares fill the picture with full alpha, so the pixel shows the one drawn last.
        // With queue 2010, red at 4 is nearer than green at 5 and would win if drawn far to near,
        // but green, created later, is on top.
        Place(queueA, distanceA, orderA, colorA);
        Place(queueB, distanceB, orderB, colorB);
        Assert.Equal(seen, Name(At(0, 0)));

        void Place(int queue, float distance, int order, string color)
        {
            var renderer = Add(color, new Material(Shader.Find("Sprites/Default")) { Queue = queue, Color = color == "red" ? Color.Red : Color.Green });
            // The camera stands at z -10, so a distance of 4 means z -6.
            renderer.Owner.LocalPosition = new(0, 0, distance - 10);
            renderer.DrawOrder = order;
        }
    }

    [Fact]
    public void Further_materials_draw_the_last_sub_mesh_again_and_what_adds_comes_after_what_covers()
    {
        var mesh = MakeSquare();
        mesh.SubMeshCount = 2;
        mesh.SetTriangles([0, 1, 2], 0); // upper left half
        mesh.SetTriangles([0, 2, 3], 1); // lower right half
        Material glow = Blended(Color.Green, Blend.ONE, Blend.ONE), cover = Blended(Color.Blue, Blend.SOURCE_ALPHA, Blend.ONE_MINUS_SOURCE_ALPHA);
        // The first two materials go to one sub-mesh each, and the other two draw the second
        // again. The lower right half therefore gets red, then blue that covers it, then green
        // that adds to the blue: cyan. Glow stands before cover in the list, and drawn in that
        // order it would be hidden under blue.
        Add("a", Solid(Color.Red), mesh).Materials = [Solid(Color.Red), glow, Solid(Color.Red), cover];

        // Red is drawn below green and blue, whatever their place in the list, and green adds to blue.
        Assert.Equal("red cyan", Name(At(-0.5f, 0.5f), At(0.5f, -0.5f)));
    }

    [Fact]
    public void What_only_darkens_leaves_the_dark_as_it_is_and_what_adds_still_adds()
    {
        Add("white", Solid(Color.White)).Owner.LocalPosition = new(-1, 0, 0);
        Add("red", Solid(Color.Red)).Owner.LocalPosition = new(1, 0, 0);
        // DARKER keeps the smaller value of each channel: white becomes yellow, and red stays red
        // because its blue is 0 already.
        Add("limit", Blended(Color.Yellow, Blend.DARKER, Blend.ONE)).Owner.LocalPosition = new(0, 0, -0.1f);
        var light = Blended(Color.Blue, Blend.ONE, Blend.ONE);
        // One queue later, the light is drawn after the limit. In the upper half it adds blue, so
        // yellow becomes white and red magenta. Drawn before, its blue would be cut off again.
        light.Queue++;
        Add("light", light).Owner.LocalPosition = new(0, 1, -0.2f);
        Assert.Equal("yellow red white magenta", Name(At(-0.5f, -0.5f), At(0.5f, -0.5f), At(-0.5f, 0.5f), At(0.5f, 0.5f)));
    }

    [Fact]
    public void Pictures_with_a_clear_ground_have_a_right_alpha()
    {
        // The ground has alpha 0, so the alpha read back comes from the squares alone. Square a
        // covers x up to -0.5, b from 0.5 on, and c from -0.25 to 0.25.
        camera.ClearColor = Color.Clear;
        Add("a", Solid(Color.Green.WithAlpha(0.2f))).Owner.LocalPosition = new(-1.5f, 0, 0);
        Add("b", Blended(new(1, 0, 0, 0.5f), Blend.SOURCE_ALPHA, Blend.ONE_MINUS_SOURCE_ALPHA)).Owner.LocalPosition = new(1.5f, 0, 0);
        Add("c", Blended(new(0, 0, 0.5f), Blend.ONE, Blend.ONE)).Owner.LocalScale = new(0.25f);

        Near([0, 255, 0, 255], At(-0.75f, 0));  // solid, whatever its texture says
        // Half red blended onto clear black gives 0.5 red at alpha 0.5. The picture must hold the
        // colour with its alpha divided out: 255 at 128.
        Near([255, 0, 0, 128], At(0.75f, 0));   // not darkened by the ground
        Near([0, 0, 255, 128], At(0, 0));       // light covers as much as it shines
        Near([0, 0, 0, 0], At(0, 0.6f));
        // x -0.484 falls into column 0.516 / 2 * 64 = 16, the first one beside the square, whose
        // edge is exactly where column 16 begins. It is see-through but must carry the green of
        // its neighbour.
        Near([0, 255, 0, 0], At(-0.484f, 0));   // no dark rim where the picture is scaled

        static void Near(byte[] wanted, byte[] seen)
        {
            // Differences of up to 2 pass, since 0.5 may be rounded to 127 or 128.
            for (int i = 0; i < 4; i++)
                Assert.True(Math.Abs(wanted[i] - seen[i]) < 3, $"{string.Join(' ', wanted)} / {string.Join(' ', seen)}");
        }
    }

    [Fact]
    public void Pictures_on_request_have_no_fog_and_the_frame_has()
    {
        (Atmosphere.HasFog, Atmosphere.FogColor, Atmosphere.FogStart, Atmosphere.FogEnd) = (true, Color.Blue, 1, 2);
        // The camera is 10 units away and the fog is full after 2, so in a frame nothing of the
        // wall's red is left.
        var wall = Add("a", Solid(Color.Red));
        Assert.Equal("red", Name(At(0, 0)));

        camera.Enabled = true;
        game.Frame();
        Assert.Equal(("blue", true), (Name(Pixel(0, 0)), wall.WasSeen));

        // Before nothing but fog there is no use in drawing it; what shines through the fog is still there.
        camera.ClearColor = Color.Blue;
        // The clear colour is now that of the fog, so the wall can't be told from the ground and
        // may be left out. The small square adds red to the blue: magenta within 0.5 of the
        // middle, still blue at 0.8.
        Add("b", Blended(Color.Red, Blend.ONE, Blend.ONE)).Owner.LocalScale = new(0.5f);
        game.Frame();
        game.Frame();
        Assert.Equal(("magenta blue", false), (Name(Pixel(0, 0), Pixel(0.8f, 0)), wall.WasSeen));
    }

    [Fact]
    public void Moved_bones_move_their_vertices_and_far_stages_stand_still()
    {
        // At 90,000 two neighbouring floats lie 1/128 apart, a quarter of a pixel. Camera and
        // model both hang on the stage, so they are close to each other though far from the
        // origin.
        var stage = new SceneObject("escenario") { LocalPosition = new(-90000, -90000, -90000) };
        camera.Owner.SetParent(stage);
        var pose = new SkeletonPose(new Skeleton(["hueso"], [-1], [new(0.5f, 0, 0)], [Quaternion.Identity]), new SceneObject("modelo", stage));
        var mesh = MakeSquare();
        // The four vertices hang on bone 0. The bind pose takes back the bone's resting place, so
        // the square lies where its vertices say until the bone moves.
        mesh.BoneIndices = new int[4];
        mesh.BindPoses = [pose.Skeleton.BindPoseOf(0)];
        var renderer = pose.Root.Add<SkinnedRenderer>();
        renderer.Mesh = mesh;
        renderer.Material = Solid(Color.Red);
        renderer.Bones = new(pose, [0]);
        pose.Root.LocalScale = new(0.5f);

        Assert.Equal("red red black", Name(At(-0.4f, 0), At(0.4f, 0), At(0.9f, 0)));
        // The bone goes 1 unit to the right of its rest at 0.5, halved by the root's scale: the
        // square now covers 0 to 1 instead of -0.5 to 0.5.
        pose.SetLocal(0, new(1.5f, 0, 0), Quaternion.Identity, Vector3.One);
        Assert.Equal("black red red", Name(At(-0.4f, 0), At(0.4f, 0), At(0.9f, 0)));

        // Out of the picture and, with a clip that goes far, back into it.
        pose.Root.LocalPosition = new(-20, 0, 0);
        Assert.Equal("black", Name(At(0.4f, 0)));
        // The clip's second key puts the bone 40 units from its rest, 20 after scaling, which
        // makes up for the root at -20. A renderer judged by its root's place alone would be left
        // out here.
        pose.Take(new(["hueso"], [[new(0.5f, 0, 0)], [new(40.5f, 0, 0)]], [[Quaternion.Identity], [Quaternion.Identity]]), 1, 1, 0, pinRoot: false);
        Assert.Equal("red", Name(At(0.4f, 0)));
        pose.Root.Destroy();
        Assert.Equal("black", Name(At(0.4f, 0)));
    }

    [Fact]
    public void Layers_go_where_their_model_goes_and_outlive_its_mesh()
    {
        var pose = new SkeletonPose(new Skeleton(["hueso"], [-1], [default], [Quaternion.Identity]), new SceneObject("modelo"));
        var mesh = MakeSquare();
        mesh.BoneIndices = new int[4];
        mesh.BindPoses = [pose.Skeleton.BindPoseOf(0)];
        // Both layers use the same mesh and bone list, so switching off or destroying one must
        // leave the other whole and moving.
        var bones = new BoneList(pose, [0]);
        SkinnedRenderer Layer(Material material)
        {
            var layer = new SceneObject("capa", pose.Root).Add<SkinnedRenderer>();
            (layer.Mesh, layer.Material, layer.Bones) = (mesh, material, bones);
            return layer;
        }
        SkinnedRenderer below = Layer(Solid(Color.Red)), above = Layer(Blended(Color.Green, Blend.ONE, Blend.ONE));
        // At 0.4 the square is 0.8 wide and covers only the half where the root stands, so moving
        // the root swaps the two colours.
        pose.Root.LocalScale = new(0.4f);
        pose.Root.LocalPosition = new(-0.5f, 0, 0);
        Assert.Equal("yellow black", Name(At(-0.5f, 0), At(0.5f, 0)));

        pose.Root.LocalPosition = new(0.5f, 0, 0);
        Assert.Equal("black yellow", Name(At(-0.5f, 0), At(0.5f, 0)));
        below.Owner.Active = false;
        // The lower layer is off while the root moves, and the upper one still has to follow.
        pose.Root.LocalPosition = new(-0.5f, 0, 0);
        Assert.Equal("green black", Name(At(-0.5f, 0), At(0.5f, 0)));
        below.Owner.Active = true;
        above.Owner.Destroy();
        pose.Root.LocalPosition = new(0.5f, 0, 0);
        Assert.Equal("black red", Name(At(-0.5f, 0), At(0.5f, 0)));
    }

    [Fact]
    public void A_texture_can_change_and_be_destroyed_while_it_is_in_use()
    {
        // New pixels are 0, which shows as black; the solid shader pays no heed to their alpha of
        // 0.
        var texture = new Texture(1, 1);
        var renderer = Add("a", Solid(Color.White, texture));
        Assert.Equal("black", Name(At(0, 0)));
        texture.Pixels[0] = 255;
        // The texture has been drawn already, so the write to Pixels is announced for the next
        // draw to show it.
        texture.Changed();
        Assert.Equal("red", Name(At(0, 0)));

        // It can stand for another one, whose picture leaves the main memory, and be itself again.
        var finer = new Texture(2, 2, mipmaps: true) { KeepsPixels = false };
        Array.Fill(finer.Pixels, (byte)255);
        texture.Show(finer);
        renderer.Material = new(renderer.Material!);
        // Two looks, because the first draw may hand the pixels over and let go of them, and the
        // second has to manage without.
        Assert.Equal("white white", Name(At(0, 0), At(0, 0)));
        texture.Show(null);
        Assert.Equal("red", Name(At(0, 0)));
        texture.Show(finer);
        finer.Destroy();
        Assert.Equal("red", Name(At(0, 0)));
        texture.Destroy();
        Assert.Equal("white", Name(At(0, 0)));

        // Also a picture that a camera drew.
        renderer.Material!.Color = Color.Green;
        camera.DrawNow();
        // The finished picture becomes a texture, so the camera gets another target: in OpenGL,
        // reading from the one being drawn to is undefined. Four samples also try a target whose
        // samples must be merged before its pixels can be read.
        var picture = camera.Target!;
        camera.Target = new RenderTexture(SIZE, SIZE, samples: 4);
        renderer.Material = Solid(Color.White, picture);
        Assert.Equal("green", Name(At(0, 0)));
    }

    [Fact]
    public void Shaders_share_parts_and_a_value_that_is_taken_back_is_again_what_they_declare()
    {
        // Light is used twice, and GLSL would refuse its functions if they were put in twice. The
        // call of withLamps, times 0.0, needs the part without changing the colour, which is the
        // declared 0 1 0: green.
        var shader = Shader.Make("Parte", "use Light;\nuse Light;\nglobal vec3 _Prueba = 0 1 0;\n#fragment\nvec4 fragment() { return vec4(_Prueba + 0.0 * withLamps(vec3(0.0)), 1.0); }");
        Add("a", new(shader));
        Assert.Equal("green", Name(At(0, 0)));
        ShaderValues.Global.Set("_Prueba", Color.Red);
        Assert.Equal("red", Name(At(0, 0)));
        ShaderValues.Global.Unset("_Prueba");
        Assert.Equal("green", Name(At(0, 0)));
    }

    [Fact]
    public void A_shader_with_a_mistake_counts_as_missing()
    {
        game.Expect("[Shader]");
        Assert.Null(Shader.Make("Suelto", "use Nada;"));
        // The name nothing isn't declared, a mistake in the GLSL itself rather than in the
        // engine's own lines around it.
        Assert.Null(Shader.Make("Roto", "#fragment\nvec4 fragment() { return nothing; }"));
        Assert.Single(game.Lines, line => line.StartsWith("[Shader] Roto"));
        Assert.Null(Shader.Make("Mal", "property float _A = mucho;"));
        Assert.Null(Shader.Find("No existe"));
        // Hiding acts on the shaders that the tests share, so Standard has to be shown again
        // before the end.
        Shader.Hide("Standard");
        Assert.Null(Shader.Find("Standard"));
        Shader.Hide("Standard", false);
        Assert.True(Shader.Find("Standard")!.Declares("_Color"));
    }

    [Fact]
    public void A_camera_can_work_on_its_picture_and_draw_smaller()
    {
        // Pass 0 moves the colour channels round by one, pass 1 turns them into their opposites.
        // Red (1, 0, 0) goes through pass 1 to (0, 1, 1) and then through pass 0 to (1, 1, 0),
        // yellow; black becomes white and stays so.
        var shader = Shader.Make("Negativo", """
            property sampler2D _MainTex = white; // 1 of 1
            vec4 read() { return texture(_MainTex, uv); }
            #pass
            #screen
            #fragment
            vec4 fragment() { return read().gbra; }
            #pass
            #screen
            #fragment
            vec4 fragment() { return vec4(1.0 - read().rgb, 1.0); }
            """);
        var material = new Material(shader);
        camera.PostProcess = (source, target) =>
        {
            // The picture goes through a rented target of 32 by 32, which is given back only after
            // the second Blit has read it.
            var between = Renderers.RentTarget(SIZE / 2, SIZE / 2);
            Renderers.Blit(source, between, material, 1);
            Renderers.Blit(between, target, material);
            Renderers.ReturnTarget(between);
        };
        Add("a", Solid(Color.Red)).Owner.LocalPosition = new(-1, 0, 0);
        Assert.Equal("yellow white", Name(At(-0.5f, 0), At(0.5f, 0)));
    }

    [Fact]
    public void What_is_added_for_one_frame_is_gone_in_the_next()
    {
        camera.Enabled = true;
        var values = new ShaderValues();
        // With row vectors the matrix on the left works first: the square is scaled to 0.8 wide,
        // then moved into a quarter of the picture.
        Matrix4x4 left = Matrix4x4.CreateScale(0.4f) * Matrix4x4.CreateTranslation(-0.5f, 0.5f, 0), right = left * Matrix4x4.CreateTranslation(1, 0, 0);
        var material = Solid(Color.Red);

        // One set of values is filled again for each call and holds black in the end. Each draw
        // has to keep what the set held when it was called, or green and blue would be lost before
        // the frame.
        values.Set("_Color", Color.Green);
        Renderers.DrawMesh(square, 0, material, left, values);
        values.Set("_Color", Color.Blue);
        values.Set("_MainTex", Texture.White);
        Renderers.DrawMesh(square, 0, material, right, values, camera);
        values.Set("_Color", Color.Black);
        Matrix4x4 down = Matrix4x4.CreateTranslation(0, -1, 0);
        // Three places but two colours: the third copy lies at y -1.5, below the picture, and has
        // no colour of its own.
        Renderers.DrawInstanced(square, 0, material, [left * down, right * down, right * down * down], [Color.Cyan, Color.White]);
        // Meant for another camera, so this large red square must stay out of the picture.
        Renderers.DrawMesh(square, 0, material, Matrix4x4.Identity, camera: new SceneObject("otra").Add<Camera>());
        game.Frame();
        Assert.Equal("green blue cyan white", Name(Pixel(-0.5f, 0.5f), Pixel(0.5f, 0.5f), Pixel(-0.5f, -0.5f), Pixel(0.5f, -0.5f)));
        game.Frame();
        Assert.Equal("black", Name(Pixel(-0.5f, 0.5f)));
    }

    [Fact]
    public void Of_many_copies_the_first_share_is_shown()
    {
        Matrix4x4 Tuft(float x) => Matrix4x4.CreateScale(0.1f) * Matrix4x4.CreateTranslation(x, 0, 0);
        var tufts = new SceneObject("mata") { LocalPosition = new(0, 0.5f, 0) }.Add<CopiesRenderer>();
        (tufts.Mesh, tufts.Material) = (square, Solid(Color.Red));
        // The places are relative to the object, which stands at y 0.5. UNSET leaves the second
        // copy the material's red. The fourth is out of view until the object moves to x -5, which
        // brings it to 0.
        tufts.SetCopies([Tuft(-0.5f), Tuft(0), Tuft(0.5f), Tuft(5)], [Color.Green, GlobalValues.UNSET, Color.Blue, Color.Blue]);
        string Look() => Name(At(-0.5f, 0.5f), At(0, 0.5f), At(0.5f, 0.5f), At(0.25f, 0.5f));

        Assert.Equal("green red blue black", Look());
        tufts.Share = 0.5f;
        Assert.Equal("green red black black", Look());
        tufts.Owner.LocalPosition = new(-5, 0.5f, 0);
        tufts.Share = 1;
        Assert.Equal("black blue black black", Look());
        // A copy reaches 0.1 to each side of its place, so the bounds run from -0.6 to 5.1 along
        // x: 5.7.
        Assert.Equal(5.7f, tufts.WorldBounds.Size.X, 3);
    }

    [Fact]
    public void A_frame_may_bring_any_number_of_new_looks()
    {
        camera.Enabled = true;
        // Each square has a material of its own and stands a little nearer than the one before, so
        // the 300th, the green one, is in front and shows only if the last look arrives as well.
        for (int i = 0; i < 300; i++)
            Renderers.DrawMesh(square, 0, Solid(i < 299 ? Color.Red : Color.Green), Matrix4x4.CreateTranslation(0, 0, -i / 100f));
        game.Frame();
        Assert.Equal("green", Name(Pixel(0, 0)));
    }

    [Fact]
    public void New_bounds_bring_every_mesh_back_into_view()
    {
        var meshes = new List<Mesh>();
        foreach (var (x, color) in new[] { (-0.5f, Color.Red), (0.5f, Color.Green) })
        {
            var mesh = MakeSquare();
            // The bounds lie 50 units off, 20 after scaling, so the squares count as out of view
            // although their vertices are in it.
            mesh.Bounds = Bounds.Around(new(50, 0, 0), default);
            meshes.Add(mesh);
            var renderer = Add("a", Solid(color), mesh);
            renderer.Owner.LocalPosition = new(x, 0, 0);
            renderer.Owner.LocalScale = new(0.4f);
        }
        Assert.Equal("black black", Name(At(-0.5f, 0), At(0.5f, 0)));
        meshes.ForEach(mesh => mesh.RecalculateBounds());
        Assert.Equal("red green", Name(At(-0.5f, 0), At(0.5f, 0)));
    }

    [Fact]
    public void A_frame_may_need_more_memory_than_any_before()
    {
        // Its vertices are written anew in each frame; the square is drawn beside them and must survive the larger buffer.
        var vertices = new Vector3[150_000];
        (vertices[^4], vertices[^3], vertices[^2], vertices[^1]) = (new(-1, -1, 0), new(-1, 1, 0), new(0, 1, 0), new(0, -1, 0));
        // Just the last four of the 150,000 vertices are used. Their numbers lie above 65,535, too
        // high for 16-bit indices.
        var giant = new Mesh { IsDynamic = true, Vertices = vertices };
        int last = vertices.Length - 1;
        giant.SetTriangles([last - 3, last - 2, last - 1, last - 3, last - 1, last]);
        giant.RecalculateBounds();
        Add("a", Solid(Color.Red)).Owner.LocalPosition = new(1, 0, 0);
        Add("b", Solid(Color.Green), giant);
        for (int i = 0; i < 5; i++)
            Assert.Equal("green red", Name(At(-0.5f, 0), At(0.5f, 0)));

        // The mesh uses this very array, so writing to it and calling Changed is enough. With its
        // left edge moved to x 0 the shape has no width left and vanishes.
        vertices[^4].X = vertices[^3].X = 0;
        giant.Changed();
        Assert.Equal("black red", Name(At(-0.5f, 0), At(0.5f, 0)));
    }

    [Fact]
    public void Of_a_large_ground_everything_in_view_is_drawn()
    {
        const int SIDE = 80;
        // 80 by 80 vertices make 79 by 79 cells of two triangles, 12,482 in all, of which the
        // picture shows an area of 2 by 2 units.
        var ground = new Mesh { Vertices = [.. from y in Enumerable.Range(0, SIDE) from x in Enumerable.Range(0, SIDE) select new Vector3(x, y, 0)] };
        ground.SetTriangles([.. from y in Enumerable.Range(0, SIDE - 1) from x in Enumerable.Range(0, SIDE - 1) let a = x + y * SIDE
            from corner in (int[])[a, a + SIDE, a + 1, a + 1, a + SIDE, a + SIDE + 1] select corner]);
        ground.RecalculateBounds();
        foreach (var material in (Material[])[Solid(Color.Green), Blended(Color.Green, Blend.SOURCE_ALPHA, Blend.ONE_MINUS_SOURCE_ALPHA)])
        {
            var renderer = Add("suelo", material, ground);
            renderer.Owner.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.3f);
            foreach (var (x, y) in new[] { (5, 5), (40, 41), (70, 20), (12, 77) })
            {
                // Puts vertex (x, y) in the middle of the picture. The points keep at least 2
                // units from the ground's edge, more than the 1.35 to the pixels looked at, so
                // these must be green at any turn.
                renderer.Owner.LocalPosition = -Vector3.Transform(new(x, y, 0), renderer.Owner.LocalRotation);
                Assert.Equal("green green green green", Name(At(-0.95f, -0.95f), At(0.95f, -0.95f), At(-0.95f, 0.95f), At(0.95f, 0.95f)));
            }
            // Gone at once, without waiting for a frame, or the solid ground could still show when
            // the blended one is looked at.
            renderer.Owner.DestroyNow();
        }
    }

    [Fact]
    public void What_stands_beside_the_picture_throws_its_shadow_into_it_unseen()
    {
        camera.Enabled = true;
        // The wall paints white where light falls and black where shadowAt reports shadow. It
        // casts none, so the shadow comes from the other object alone.
        Add("muro", new(Shader.Make("Sombra", "use Light;\n#fragment\nvec4 fragment() { return vec4(vec3(1.0 - shadowAt(vec3(0.0, 0.0, -1.0))), 1.0); }"))).CastsShadows = false;
        var thing = Add("cosa", Solid(Color.Red));
        thing.Owner.LocalPosition = new(3, 0, -3);
        thing.Owner.LocalScale = new(0.3f);
        // Light that travels along (-1, 0, 1) from (3, 0, -3) meets the wall at x 0. The thing,
        // outside the picture at x 3, therefore darkens the middle to about 0.3 on each side and
        // leaves 0.7 bright.
        Atmosphere.SunDirection = new(-1, 0, 1);
        Atmosphere.Shadows = new(new(0.4f, 0, 0), 8, 1);
        game.Frame();
        Assert.Equal("black white white white", Name(Pixel(0, 0), Pixel(0.7f, 0), Pixel(-0.7f, 0), Pixel(0, 0.7f)));
        Assert.False(thing.WasSeen);

        thing.CastsShadows = false;
        game.Frame();
        Assert.Equal("white", Name(Pixel(0, 0)));
    }

    [Fact]
    public void A_renderer_knows_whether_it_was_seen()
    {
        camera.Enabled = true;
        MeshRenderer near = Add("a", Solid(Color.Red)), far = Add("b", Solid(Color.Red)), hidden = Add("c", Solid(Color.Red));
        far.Owner.LocalPosition = new(5, 0, 0);
        hidden.Owner.Layer = 4;
        // The mask has each bit set but that of layer 4, so hidden is left out though it stands in
        // view.
        camera.LayerMask = ~(1u << 4);
        game.Frame();
        Assert.Equal((true, false, false), (near.WasSeen, far.WasSeen, hidden.WasSeen));

        far.Owner.LocalPosition = default;
        near.Owner.Active = false;
        game.Frame();
        game.Frame();
        Assert.Equal((false, true, false), (near.WasSeen, far.WasSeen, hidden.WasSeen));
    }

    /// <summary>
    /// The blend factors are values of the material, so one shader can cover, add or darken.
    /// </summary>
    static Material Blended(Color color, int source, int target)
    {
        var material = new Material(Shader.Find("Sprites/Default")) { Color = color };
        material.Set(Material.SOURCE_BLEND, source);
        material.Set(Material.TARGET_BLEND, target);
        return material;
    }

    static Material Solid(Color color, Texture? texture = null) => new(Shader.Find("Standard")) { Color = color, MainTexture = texture };

    /// <summary>
    /// Unmoved, the default square fills the whole picture at z 0, 10 units from the camera.
    /// </summary>
    static MeshRenderer Add(string name, Material material, Mesh? mesh = null)
    {
        var renderer = new SceneObject(name).Add<MeshRenderer>();
        renderer.Mesh = mesh ?? square;
        renderer.Material = material;
        return renderer;
    }

    /// <summary>The colour that the camera sees at a place of the world, red first.</summary>
    byte[] At(float x, float y)
    {
        // Draws anew on each call, so a change to the scene shows in the very next look without a
        // frame.
        camera.DrawNow();
        return Pixel(x, y);
    }

    /// <summary>
    /// Reads the target without drawing. x and y run from -1 up to but not including 1, which would
    /// be column 64, and rows count from the bottom. 0.5 gives 1.5 / 2 * 64 = 48.
    /// </summary>
    byte[] Pixel(float x, float y)
    {
        int column = (int)((x + 1) / 2 * SIZE), row = (int)((y + 1) / 2 * SIZE);
        return camera.Target!.Pixels.AsSpan((row * SIZE + column) * 4, 4).ToArray();
    }

    /// <summary>
    /// A channel counts as lit above 127, and alpha is ignored.
    /// </summary>
    static string Name(params byte[][] pixels) => string.Join(' ', pixels.Select(pixel => (pixel[0] > 127, pixel[1] > 127, pixel[2] > 127) switch
    {
        (true, false, false) => "red",
        (false, true, false) => "green",
        (false, false, true) => "blue",
        (true, true, true) => "white",
        (false, true, true) => "cyan",
        (true, true, false) => "yellow",
        (true, false, true) => "magenta",
        _ => "black",
    }));

    static Mesh MakeSquare()
    {
        var mesh = new Mesh
        {
            Vertices = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        };
        // Seen from the camera at negative z the corners go clockwise, which makes that side the
        // front. Normals and bounds are worked out afterwards, from the finished shape.
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        mesh.RecalculateNormals();
        mesh.RecalculateBounds();
        return mesh;
    }
}
