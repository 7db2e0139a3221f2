/*
 * Simulates fireflies and fountain drops on the processor and draws them as camera-facing squares
 * of one dynamic mesh. OnSetUp builds the parts of the mesh that stay fixed, then gives each spark
 * its first place and speed. Every late update moves the sparks and rewrites the corners and
 * colours in place. A spark is known by its index alone: it selects the kind of motion as well as
 * the four vertices and six triangle indices.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Small glowing pictures that turn to the camera: the spray of the fountain, and fireflies around it. One mesh holds them all.</summary>
[Order(50)] // after the camera has moved
sealed class DemoSparks : Component
{
    const int COUNT = 2000, FIREFLIES = 300;
    /// <summary>
    /// Units per second squared, and the height below which a drop is thrown anew.
    /// </summary>
    const float GRAVITY = 420, FLOOR = 55;

    struct Spark
    {
        public Vector3 Place, Speed;
        public float Size;
        public Vector4 Color;
    }

    /// <summary>
    /// The first FIREFLIES entries are fireflies, the rest drops; Move and OnSetUp both rely on
    /// this split.
    /// </summary>
    readonly Spark[] sparks = new Spark[COUNT];
    readonly Mesh mesh = new() { Name = "sparks", IsDynamic = true };
    readonly Dice dice = new(3);

    /// <summary>Blended by adding: give it <see cref="Blend.ONE"/> as target.</summary>
    public Material? Material { get; set; }

    protected override void OnSetUp()
    {
        var uv = new Vector2[COUNT * 4];
        var triangles = new int[COUNT * 6];
        // Corner 0 keeps the uv (0, 0) of a new array. The corners run in the order in which Turn
        // writes them; spark 1 has vertices 4 to 7 and fills indices 6 to 11.
        for (int i = 0; i < COUNT; i++)
        {
            (uv[i * 4 + 1], uv[i * 4 + 2], uv[i * 4 + 3]) = (new(0, 1), new(1, 1), new(1, 0));
            ((ReadOnlySpan<int>)[i * 4, i * 4 + 1, i * 4 + 2, i * 4, i * 4 + 2, i * 4 + 3]).CopyTo(triangles.AsSpan(i * 6));
        }
        mesh.Vertices = new Vector3[COUNT * 4];
        mesh.Colors = new Vector4[COUNT * 4];
        mesh.Uv = uv;
        mesh.SetTriangles(triangles);
        // Set by hand: the vertices are still all zero here, so they say nothing of the space the
        // sparks will fill.
        mesh.Bounds = Bounds.Around(new(0, 250, 0), new(1600, 700, 1600));

        var renderer = Owner.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.Material = Material;
        for (int i = 0; i < COUNT; i++)
        {
            // The random head start spreads the drops along their arcs; with 0 they would all
            // leave the nozzle together.
            if (i < FIREFLIES)
                Release(ref sparks[i]);
            else
                Throw(ref sparks[i], dice.Next());
        }
    }

    protected override void OnLateUpdate()
    {
        Move(Clock.StepF);
        if (Camera.Main is { } camera)
            Turn(camera.Owner.Right, camera.Owner.Up);
        mesh.Changed();
    }

    void Move(float seconds)
    {
        for (int i = 0; i < FIREFLIES; i++)
        {
            ref var spark = ref sparks[i];
            // Drawn back to the middle, they go round it for ever.
            var pull = new Vector3(-spark.Place.X, 250 - spark.Place.Y, -spark.Place.Z) * 0.3f;
            // Speed changes before place, which keeps the swing from growing step by step. A pull
            // of 0.3 per unit gives a round of about 11.5 seconds.
            spark.Speed += pull * seconds;
            spark.Place += spark.Speed * seconds;
        }
        for (int i = FIREFLIES; i < COUNT; i++)
        {
            ref var spark = ref sparks[i];
            spark.Speed.Y -= GRAVITY * seconds;
            spark.Place += spark.Speed * seconds;
            if (spark.Place.Y < FLOOR)
                Throw(ref spark, 0);
        }
    }

    void Turn(Vector3 right, Vector3 up)
    {
        var (places, colors) = (mesh.Vertices, mesh.Colors);
        for (int i = 0; i < COUNT; i++)
        {
            ref readonly var spark = ref sparks[i];
            // Size is half the side: a spark of size 5 is 10 units wide.
            Vector3 x = right * spark.Size, y = up * spark.Size;
            places[i * 4] = spark.Place - x - y;
            places[i * 4 + 1] = spark.Place - x + y;
            places[i * 4 + 2] = spark.Place + x + y;
            places[i * 4 + 3] = spark.Place + x - y;
            colors.AsSpan(i * 4, 4).Fill(spark.Color);
        }
    }

    /// <summary>A drop leaves the nozzle, or is already under way for so many seconds.</summary>
    void Throw(ref Spark spark, float seconds)
    {
        var (sine, cosine) = MathF.SinCos(dice.Range(0, MathF.Tau));
        float away = dice.Range(25, 150f);
        spark.Speed = new(sine * away, dice.Range(240, 330f), cosine * away);
        // The place after a fall of that many seconds, worked out in one go from the starting
        // speed, so gravity is taken off the speed only afterwards. With 1 second and 300 upwards:
        // height 205 + 300 - 210 = 295, speed -120.
        spark.Place = new Vector3(0, 205, 0) + spark.Speed * seconds - new Vector3(0, GRAVITY * seconds * seconds / 2, 0);
        spark.Speed.Y -= GRAVITY * seconds;
        spark.Size = dice.Range(3, 7f);
        spark.Color = Vector4.Lerp(new(0.06f, 0.14f, 0.20f, 1), new(0.24f, 0.32f, 0.36f, 1), dice.Next());
    }

    void Release(ref Spark spark)
    {
        spark.Place = dice.Direction() * new Vector3(700, 160, 700) + new Vector3(0, 260, 0);
        spark.Speed = dice.Direction() * new Vector3(260, 60, 260);
        spark.Size = dice.Range(5, 9f);
        spark.Color = new(1, 0.72f, 0.25f, 1);
    }
}
