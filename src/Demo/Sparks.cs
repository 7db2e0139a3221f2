using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>Glowing pictures that turn to the camera: the spray of the fountain, and fireflies around it. Each is a scene object.</summary>
[Order(50)] // after the camera has moved
sealed class Sparks : Component
{
    const int COUNT = 2000, FIREFLIES = 300;
    const float GRAVITY = 480, FLOOR = 55;

    struct Spark
    {
        public SceneObject Object;
        public Vector3 Place, Speed;
    }

    readonly Spark[] sparks = new Spark[COUNT];
    readonly Dice dice = new(3);

    /// <summary>Blended by adding: give it <see cref="Blend.ONE"/> as target.</summary>
    public Material? Material { get; set; }

    protected override void OnSetUp()
    {
        var shape = new Shape();
        shape.Face(new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0));
        var mesh = shape.ToMesh("spark");
        for (int i = 0; i < COUNT; i++)
        {
            sparks[i].Object = new SceneObject("Spark", Owner) { LocalScale = new(i < FIREFLIES ? 7 : dice.Range(4, 9f)) };
            var renderer = sparks[i].Object.Add<MeshRenderer>();
            renderer.Mesh = mesh;
            renderer.Material = Material;
            renderer.OwnValues = new();
            renderer.OwnValues.Set(Material.COLOR, i < FIREFLIES ? Release(ref sparks[i]) : Throw(ref sparks[i], dice.Range(0, 1.8f)));
        }
    }

    protected override void OnLateUpdate()
    {
        Move(Clock.StepF);
        var turn = Camera.Main?.Owner.Rotation ?? Quaternion.Identity;
        foreach (ref var spark in sparks.AsSpan())
        {
            spark.Object.LocalPosition = spark.Place;
            spark.Object.LocalRotation = turn;
        }
    }

    void Move(float seconds)
    {
        for (int i = 0; i < FIREFLIES; i++)
        {
            ref var spark = ref sparks[i];
            // Drawn back to the middle, they go round it for ever.
            spark.Speed += (new Vector3(0, 250, 0) - spark.Place) * (0.3f * seconds);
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

    /// <summary>A drop leaves the nozzle, or is already under way for so many seconds.</summary>
    Color Throw(ref Spark spark, float seconds)
    {
        var (sine, cosine) = MathF.SinCos(dice.Range(0, MathF.Tau));
        float away = dice.Range(20, 95f);
        spark.Speed = new(sine * away, dice.Range(330, 500f), cosine * away);
        spark.Place = new Vector3(0, 205, 0) + spark.Speed * seconds - new Vector3(0, GRAVITY * seconds * seconds / 2, 0);
        spark.Speed.Y -= GRAVITY * seconds;
        return Color.Lerp(new(0.08f, 0.18f, 0.28f), new(0.28f, 0.38f, 0.45f), dice.Next());
    }

    Color Release(ref Spark spark)
    {
        spark.Place = dice.Direction() * new Vector3(700, 160, 700) + new Vector3(0, 260, 0);
        spark.Speed = dice.Direction() * new Vector3(260, 60, 260);
        return new(1, 0.72f, 0.25f);
    }
}
