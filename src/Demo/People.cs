/*
 * Makes walking figures and moves them. People builds once what they share, a skeleton, a walking
 * clip and skinned meshes; Add joins five pieces into a person, with size, colours and head drawn
 * by dice, and hands the poses to a Walker. Its OnUpdate then moves the figure along a circle and
 * sets it on the ground, and its OnLateUpdate poses the pieces from the clip.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane.Demo;

/// <summary>
/// Makes people for the plaza. Each consists of five pieces, as dressed figures do, and each piece has a copy of the skeleton:
/// a piece can be exchanged without touching the others.
/// </summary>
sealed class People
{
    /// <summary>The frames of one walking step with each foot; 25 are played in a second.</summary>
    const int FRAMES = 26;

    /// <summary>
    /// Eight left bones start at index 7 and the right ones follow in the same order at 15; JointOf
    /// relies on that distance of 8. The meshes use 0, 2 and 4 directly as pelvis, chest and head,
    /// so a new bone must not shift them.
    /// </summary>
    static readonly string[] bones =
    [
        "Pelvis", "Spine", "Chest", "Neck", "Head", "Hair", "Back",
        "L Shoulder", "L Arm", "L Forearm", "L Hand", "L Grip", "L Thigh", "L Calf", "L Foot",
        "R Shoulder", "R Arm", "R Forearm", "R Hand", "R Grip", "R Thigh", "R Calf", "R Foot",
    ];
    static readonly int[] parents = [-1, 0, 1, 2, 3, 4, 2, 2, 7, 8, 9, 10, 0, 12, 13, 2, 15, 16, 17, 18, 0, 20, 21];

    // Places of the joints in the model, for the left side; the right one is mirrored.
    static readonly Vector3[] joints =
    [
        new(0, 92, 0), new(0, 102, 0), new(0, 116, 0), new(0, 138, 0), new(0, 145, 1), new(0, 164, -4), new(0, 118, -12),
        new(-6, 134, 0), new(-19, 132, 0), new(-23, 111, -1), new(-25, 90, 2), new(-25, 84, 4), new(-9, 90, 0), new(-9, 49, 1), new(-9, 9, -1),
    ];

    readonly Skeleton skeleton = MakeSkeleton();
    readonly PoseClip walk;
    readonly Material material;
    readonly (Mesh, int[])[] heads;
    readonly (Mesh, int[]) shirt, hands, trousers, boots;
    /// <summary>
    /// The seed is fixed, so the same calls of Add give the same people.
    /// </summary>
    readonly Dice dice = new(5);

    public People(Material material)
    {
        this.material = material;
        walk = MakeWalk();
        heads = [Head(new(0.35f, 0.22f, 0.14f), 0), Head(new(0.92f, 0.76f, 0.42f), 1), Head(new(0.86f, 0.70f, 0.40f), 2), Head(new(0.16f, 0.13f, 0.14f), 1)];
        shirt = Shirt();
        hands = Hands();
        trousers = Trousers();
        boots = Boots();
    }

    /// <summary>Somebody who walks on the spot until <see cref="Walker.Radius"/> says in what circle.</summary>
    public Walker Add(SceneObject? parent = null)
    {
        var person = new SceneObject("Person", parent) { LocalScale = new(dice.Range(0.94f, 1.08f)) };
        Color cloth = Hue(dice.Next()), legs = Hue(dice.Next()) * 0.6f;
        var poses = new[]
        {
            AddPiece(person, heads[dice.Range(0, heads.Length)], Color.White),
            AddPiece(person, shirt, cloth.WithAlpha(1)),
            AddPiece(person, hands, new(0.96f, 0.78f, 0.64f)),
            AddPiece(person, trousers, legs.WithAlpha(1)),
            AddPiece(person, boots, new(0.42f, 0.28f, 0.2f)),
        };

        var walker = person.Add<Walker>();
        walker.Clip = walk;
        walker.Pieces = poses;
        walker.ClipTime = dice.Next();
        return walker;
    }

    SkeletonPose AddPiece(SceneObject person, (Mesh, int[]) shape, Color color)
    {
        var (mesh, itsBones) = shape;
        var piece = new SceneObject(mesh.Name, person);
        var pose = new SkeletonPose(skeleton, piece);
        var renderer = piece.Add<SkinnedRenderer>();
        renderer.Mesh = mesh;
        renderer.Material = material;
        renderer.Bones = new(pose, itsBones);
        // The colour belongs to this renderer alone; set in the shared material, it would dye the
        // other pieces too.
        renderer.OwnValues = new();
        renderer.OwnValues.Set(Material.COLOR, color);
        return pose;
    }

    static Color Hue(float turn)
    {
        // Three waves about a third of a turn apart, each from 0.46 to 0.86. A turn of 0 gives
        // (0.86, 0.56, 0.56), a pale red.
        float Part(float shift) => 0.66f + 0.2f * MathF.Cos(MathF.Tau * (turn + shift));
        return new(Part(0), Part(0.33f), Part(0.67f));
    }

    /// <summary>
    /// A right bone takes its left one's joint with x flipped: R Hand, 18, uses joint 10 and lands
    /// at (25, 90, 2).
    /// </summary>
    static Vector3 JointOf(int bone) => bone < joints.Length ? joints[bone] : joints[bone - 8] * new Vector3(-1, 1, 1);

    static Skeleton MakeSkeleton()
    {
        var places = new Vector3[bones.Length];
        // Bones are placed from their parent, joints in the model: L Calf becomes (0, -41, 1).
        // Plain differences are enough because no bone is turned at rest.
        for (int i = 0; i < places.Length; i++)
            places[i] = JointOf(i) - (parents[i] < 0 ? default : JointOf(parents[i]));
        return new(bones, parents, places, [.. Enumerable.Repeat(Quaternion.Identity, bones.Length)]);
    }

    /// <summary>Arms and legs swing against each other; forwards is +z.</summary>
    PoseClip MakeWalk()
    {
        var places = new Vector3[FRAMES][];
        var turns = new Quaternion[FRAMES][];
        // Frame 26 would repeat frame 0 and is left out; Walker blends from 25 back to 0.
        for (int frame = 0; frame < FRAMES; frame++)
        {
            places[frame] = [.. skeleton.BindPositions];
            turns[frame] = [.. Enumerable.Repeat(Quaternion.Identity, bones.Length)];
            float phase = MathF.Tau * frame / FRAMES;
            // Two waves in a cycle, one for each foot: highest at frame 0, where the legs pass,
            // lowest a quarter cycle later, where they are furthest apart.
            places[frame][0].Y += 2 * MathF.Cos(phase * 2);
            // Turns add up along the spine: 6 - 11 + 6 leaves the head about 1 degree off, so it
            // looks ahead while hips and chest twist.
            Set("Pelvis", 0, 6 * MathF.Sin(phase));
            Set("Chest", 3, -11 * MathF.Sin(phase));
            Set("Head", -2, 6 * MathF.Sin(phase));
            foreach (var (side, shift) in (ReadOnlySpan<(string, float)>)[("L", 0), ("R", MathF.PI)])
            {
                // Lift is above 0 only while the leg comes forward, and it bends the knee: at
                // frame 0 the left calf stands at 52 degrees, the right at 8.
                float swing = MathF.Sin(phase + shift), lift = MathF.Max(0, MathF.Cos(phase + shift));
                Set(side + " Thigh", -27 * swing - 9 * lift, 0);
                Set(side + " Calf", 8 + 44 * lift, 0);
                Set(side + " Foot", 12 * swing, 0);
                Set(side + " Arm", 24 * swing, 0);
                Set(side + " Forearm", -18 + 12 * swing, 0);
            }

            void Set(string bone, float x, float y) => turns[frame][Array.IndexOf(bones, bone)] = Turn.Euler(x, y, 0);
        }
        return new(bones, places, turns);
    }

    (Mesh, int[]) Head(Color hair, int style)
    {
        var shape = new Shape { Bone = 4, Color = new(0.96f, 0.78f, 0.64f) };
        shape.Round(new(0, 136, 0), 6, (0, 5.5f), (12, 5));
        shape.Round(new(0, 145, 1), 10, (0, 3), (3, 8), (10, 10.5f), (18, 10), (23, 5));
        shape.Color = new(0.12f, 0.1f, 0.1f);
        shape.Box(new(-4, 155, 10.6f), new(2, 3, 1.5f));
        shape.Box(new(4, 155, 10.6f), new(2, 3, 1.5f));
        shape.Color = hair;
        if (style == 2)
        {
            shape.Round(new(0, 163, 0), 14, (0, 24), (2, 24), (3, 12), (11, 10), (12, 0));
        }
        else
        {
            shape.Round(new(0, 159, -1.5f), 10, (0, 11), (5, 12), (10, 9), (13, 2));
            // 136 + 26 and 150 + 12 both make 162, so the two styles differ only in how far the
            // hair hangs.
            shape.Box(new(0, style == 1 ? 136 : 150, -8), new(18, style == 1 ? 26 : 12, 7));
        }
        return shape.ToSkinnedMesh("head", skeleton);
    }

    (Mesh, int[]) Shirt()
    {
        var shape = new Shape { Bone = 0 };
        shape.Round(new(0, 78, 0), 10, (0, 22), (14, 18), (24, 13));
        shape.Bone = 2;
        shape.Round(new(0, 100, 0), 10, (0, 13), (18, 16.5f), (33, 14), (38, 5));
        Limb(shape, "Arm", "Forearm", 6.5f, 5.5f);
        Limb(shape, "Forearm", "Hand", 5.5f, 4.5f);
        return shape.ToSkinnedMesh("shirt", skeleton);
    }

    (Mesh, int[]) Hands()
    {
        var shape = new Shape();
        foreach (string side in (ReadOnlySpan<string>)["L", "R"])
        {
            shape.Bone = Array.IndexOf(bones, side + " Hand");
            shape.Round(JointOf(shape.Bone) - new Vector3(0, 13, 0), 6, (0, 2), (4, 4), (14, 3.5f));
        }
        return shape.ToSkinnedMesh("hands", skeleton);
    }

    (Mesh, int[]) Trousers()
    {
        var shape = new Shape();
        Limb(shape, "Thigh", "Calf", 9, 7);
        Limb(shape, "Calf", "Foot", 7, 5.5f);
        return shape.ToSkinnedMesh("trousers", skeleton);
    }

    (Mesh, int[]) Boots()
    {
        var shape = new Shape();
        foreach (string side in (ReadOnlySpan<string>)["L", "R"])
        {
            shape.Bone = Array.IndexOf(bones, side + " Foot");
            shape.Box(JointOf(shape.Bone) with { Y = 0 } + new Vector3(0, 0, 5), new(10, 9, 25));
            shape.Round(JointOf(shape.Bone) with { Y = 6 }, 6, (0, 6.5f), (18, 7));
        }
        return shape.ToSkinnedMesh("boots", skeleton);
    }

    /// <summary>A tube from one joint down to the next, on both sides.</summary>
    static void Limb(Shape shape, string from, string to, float above, float below)
    {
        foreach (string side in (ReadOnlySpan<string>)["L ", "R "])
        {
            shape.Bone = Array.IndexOf(bones, side + from);
            Vector3 top = JointOf(shape.Bone), bottom = JointOf(Array.IndexOf(bones, side + to));
            float length = top.Y - bottom.Y;
            // Runs from 2 below the lower joint to 3 above the upper one, so that limbs overlap
            // where they bend. For L Thigh the joints are at 90 and 49, the length is 41 and the
            // tube goes from 47 to 93.
            shape.Round(((top + bottom) / 2) with { Y = bottom.Y - 2 }, 7, (0, below * 0.6f), (3, below), (length, above), (length + 5, above * 0.6f));
        }
    }
}

/// <summary>Walks in a circle over the ground and moves the bones of all pieces.</summary>
sealed class Walker : Component
{
    const float FRAMES_PER_SECOND = 25, SPEED = 95;

    uint ground;

    public Vector3 Middle { get; set; }
    public float Radius { get; set; }
    /// <summary>Where on the circle, in radians from +z towards +x.</summary>
    public float Angle { get; set; }
    public bool Clockwise { get; set; }
    public PoseClip? Clip { get; set; }
    /// <summary>Where the clip stands, in seconds.</summary>
    public float ClipTime { get; set; }
    public SkeletonPose[] Pieces { get; set; } = [];

    protected override void OnSetUp() => ground = Layers.MaskOf("Ground");

    protected override void OnUpdate()
    {
        // Guards the division below; the clip plays on all the same.
        if (Radius <= 0)
            return;
        float side = Clockwise ? 1 : -1;
        // Distance over radius is the angle, so the speed is 95 units a second on any circle: a
        // radius of 950 turns 0.1 radians a second.
        Angle += side * SPEED * Clock.StepF / Radius;
        var (sine, cosine) = MathF.SinCos(Angle);
        var place = Middle + new Vector3(sine, 0, cosine) * Radius;
        // Searches from 3000 down to -3000, which takes in the heights of Ground; without a hit
        // the height of Middle stays.
        if (Rays.Down(place with { Y = 3000 }, 6000, ground, out var hit))
            place.Y = hit.Point.Y;
        Owner.LocalPosition = place;
        // Faces along the circle: at angle 0 the person stands at +z of Middle and, going
        // clockwise, looks towards +x.
        Owner.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Angle + side * MathF.PI / 2);
    }

    protected override void OnLateUpdate()
    {
        if (Clip is null)
            return;
        ClipTime += Clock.StepF;
        float time = Maths.Repeat(ClipTime * FRAMES_PER_SECOND, Clip.FrameCount);
        // At ClipTime 1.03 the time is 25.75: frame 25, three quarters of the way to frame 0. Min
        // catches a time rounded up to FrameCount itself.
        int frame = Math.Min((int)time, Clip.FrameCount - 1);
        foreach (var piece in Pieces)
            piece.Take(Clip, frame, (frame + 1) % Clip.FrameCount, time - frame, pinRoot: false);
    }
}
