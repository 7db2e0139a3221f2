using System.Numerics;
using Orvane.Engine;

namespace Orvane.Tests;

/// <summary>Draws small pictures off the screen with real OpenGL, and looks at single pixels.</summary>
[Trait("speed", "slow")]
public sealed class RenderingTests : IDisposable
{
    const int SIZE = 64;

    static readonly Mesh square = MakeSquare();

    readonly RunningGame game;
    readonly Camera camera;

    public RenderingTests()
    {
        Assert.True(Window.Open(new AppSettings { Headless = true, Width = SIZE, Height = SIZE }, out string reason), reason);
        game = new();
        Atmosphere.Reset();
        Atmosphere.Ambient = Color.White;

        // It sees the square from -1 to 1, as large as the picture.
        camera = new SceneObject("cámara") { LocalPosition = new(0, 0, -10) }.Add<Camera>();
        camera.Enabled = false;
        camera.IsOrthographic = true;
        camera.HalfHeight = 1;
        camera.Clear = CameraClear.Color;
        camera.ClearColor = Color.Black;
        camera.Target = new RenderTexture(SIZE, SIZE);
    }

    public void Dispose()
    {
        game.Dispose();
        Window.Close();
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
        wall.Owner.LocalScale = new(x, 1, z);

        Assert.Equal(seen, Name(At(-0.5f, 0.5f), At(0.5f, 0.5f), At(-0.5f, -0.5f), At(0.5f, -0.5f)));
    }

    [Fact]
    public void Values_of_the_sub_mesh_go_before_the_renderer_the_material_and_the_global_ones()
    {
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
        renderer.GetOwnValues(0)!.Set("_Color", Color.Cyan);
        Look();
        // A texture of its own as well.
        renderer.OwnValues.Set("_MainTex", Texture.Black);
        Look();
        renderer.SetOwnValues(0, null);
        renderer.OwnValues = null;
        Look();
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
        Place(queueA, distanceA, orderA, colorA);
        Place(queueB, distanceB, orderB, colorB);
        Assert.Equal(seen, Name(At(0, 0)));

        void Place(int queue, float distance, int order, string color)
        {
            var renderer = Add(color, new Material(Shader.Find("Sprites/Default")) { Queue = queue, Color = color == "red" ? Color.Red : Color.Green });
            renderer.Owner.LocalPosition = new(0, 0, distance - 10);
            renderer.DrawOrder = order;
        }
    }

    static Material Solid(Color color, Texture? texture = null) => new(Shader.Find("Standard")) { Color = color, MainTexture = texture };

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
        camera.DrawNow();
        int column = (int)((x + 1) / 2 * SIZE), row = (int)((y + 1) / 2 * SIZE);
        return camera.Target!.Pixels.AsSpan((row * SIZE + column) * 4, 4).ToArray();
    }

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
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        mesh.RecalculateNormals();
        mesh.RecalculateBounds();
        return mesh;
    }
}
