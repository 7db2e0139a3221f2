namespace Orvane.Practice;

/// <summary>Degrees: ahead and outwards at the shoulder or the hip, and how far elbow or knee is bent.</summary>
readonly record struct Limb(float Ahead, float Outwards, float Bend)
{
    public static implicit operator Limb((float Ahead, float Outwards, float Bend) limb) => new(limb.Ahead, limb.Outwards, limb.Bend);

    public static Limb Between(Limb from, Limb to, float share) =>
        new(float.Lerp(from.Ahead, to.Ahead, share), float.Lerp(from.Outwards, to.Outwards, share), float.Lerp(from.Bend, to.Bend, share));
}

/// <summary>
/// One moment of a fight. The lower foot stands on the ground, unless one jumps; whoever bends his knees comes down by himself. A positive
/// twist draws the right shoulder back, and a wrist of 90 degrees brings the blade in line with the arm.
/// </summary>
readonly record struct Stance()
{
    const float THIGH = 41, CALF = 39;

    public Limb Right { get; init; } = (14, 16, 62);
    public Limb Left { get; init; } = (10, 14, 40);
    public Limb RightLeg { get; init; } = (-2, 4, 4);
    public Limb LeftLeg { get; init; } = (4, 4, 6);
    public float Lean { get; init; }
    public float Twist { get; init; }
    public float Wrist { get; init; }
    public float Jump { get; init; }
    /// <summary>The whole body, against the clock; 360 is once around.</summary>
    public float Turned { get; init; }

    public static Stance Between(in Stance from, in Stance to, float share) => new()
    {
        Right = Limb.Between(from.Right, to.Right, share), Left = Limb.Between(from.Left, to.Left, share),
        RightLeg = Limb.Between(from.RightLeg, to.RightLeg, share), LeftLeg = Limb.Between(from.LeftLeg, to.LeftLeg, share),
        Lean = float.Lerp(from.Lean, to.Lean, share), Twist = float.Lerp(from.Twist, to.Twist, share), Wrist = float.Lerp(from.Wrist, to.Wrist, share),
        Jump = float.Lerp(from.Jump, to.Jump, share), Turned = float.Lerp(from.Turned, to.Turned, share),
    };

    public Pose Pose
    {
        get
        {
            const int RIGHT = -1, LEFT = 1;
            float sunk = MathF.Max(Length(RightLeg), Length(LeftLeg)) - THIGH - CALF;
            var pose = new Pose().Shift("Bip01", 0, 0, Jump + sunk).Turn("Bip01", 0, 0, Turned)
                .Turn(Body.SPINE, 0.5f * Lean, 0, 0.4f * Twist).Turn(Body.CHEST, 0.5f * Lean, 0, 0.6f * Twist).Turn(Body.HEAD, -0.6f * Lean, 0, -0.8f * Twist);
            Motions.Leg(pose, RIGHT, RightLeg.Ahead, RightLeg.Bend, RightLeg.Outwards);
            Motions.Leg(pose, LEFT, LeftLeg.Ahead, LeftLeg.Bend, LeftLeg.Outwards);
            Motions.Arm(pose, RIGHT, Right.Ahead, Right.Outwards, Right.Bend);
            Motions.Arm(pose, LEFT, Left.Ahead, Left.Outwards, Left.Bend);
            return pose.Turn(Body.Of(RIGHT, "Hand"), Wrist);
        }
    }

    /// <summary>From the hip to the ankle, straight down.</summary>
    static float Length(Limb leg) =>
        MathF.Cos(float.DegreesToRadians(leg.Outwards)) * (THIGH * MathF.Cos(float.DegreesToRadians(leg.Ahead)) + CALF * MathF.Cos(float.DegreesToRadians(leg.Ahead - leg.Bend)));
}
