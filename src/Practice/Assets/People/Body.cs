using System.Numerics;

namespace Orvane.Practice;

/// <summary>The skeleton that all people share: some 170 units high, facing -y, the right hand at -x.</summary>
static class Body
{
    public const string PELVIS = "Bip01 Pelvis", SPINE = "Bip01 Spine", CHEST = "Bip01 Spine1", NECK = "Bip01 Neck", HEAD = "Bip01 Head", BACK = "Bone05",
        RIGHT_GRIP = "knife_gdf", LEFT_GRIP = "hand_bofdgne01";

    public static readonly Skeleton Skeleton = Make();

    /// <summary>The bone of one side, 1 for left and -1 for right.</summary>
    public static string Of(int side, string name) => $"Bip01 {(side > 0 ? 'L' : 'R')} {name}";

    public static Vector3 Joint(string bone) => Skeleton.Bones[Skeleton[bone]].Joint;

    static Skeleton Make()
    {
        var skeleton = new Skeleton();
        Vector3 up = Vector3.UnitZ, front = -Vector3.UnitY;
        skeleton.Add("Bip01", null, new(0, 0, 92));
        skeleton.Add(PELVIS, "Bip01", new(0, 0, 92), Axes(up, front));
        skeleton.Add(SPINE, PELVIS, new(0, 0, 100), Axes(up, front));
        skeleton.Add(CHEST, SPINE, new(0, 0, 114), Axes(up, front));
        skeleton.Add(NECK, CHEST, new(0, 0, 138), Axes(up, front));
        skeleton.Add(HEAD, NECK, new(0, 0, 144), Axes(up, front));
        // What hangs on the back is placed in the axes of the model.
        skeleton.Add(BACK, CHEST, new(0, 13, 112));
        foreach (int side in new[] { 1, -1 })
        {
            // The arms' second axis looks at the body.
            var inwards = new Vector3(-side, 0, 0);
            Vector3 shoulder = new(side * 18, 0, 132), elbow = new(side * 24, 1, 111), wrist = new(side * 29, -2, 91);
            skeleton.Add(Of(side, "Clavicle"), CHEST, new(side * 6, 0, 133), Axes(shoulder - new Vector3(side * 6, 0, 133), -up));
            skeleton.Add(Of(side, "UpperArm"), Of(side, "Clavicle"), shoulder, Axes(elbow - shoulder, inwards));
            skeleton.Add(Of(side, "Forearm"), Of(side, "UpperArm"), elbow, Axes(wrist - elbow, inwards));
            skeleton.Add(Of(side, "Hand"), Of(side, "Forearm"), wrist, Axes(wrist - elbow, inwards));
            // Weapons point along -y of their grip.
            skeleton.Add(side > 0 ? LEFT_GRIP : RIGHT_GRIP, Of(side, "Hand"), new(side * 30, -4, 84), Turns.Degrees(-20, 0, 0));

            Vector3 hip = new(side * 9, 0, 90), knee = new(side * 10, -1, 49), ankle = new(side * 10.5f, 2, 10);
            skeleton.Add(Of(side, "Thigh"), PELVIS, hip, Axes(knee - hip, front));
            skeleton.Add(Of(side, "Calf"), Of(side, "Thigh"), knee, Axes(ankle - knee, front));
            skeleton.Add(Of(side, "Foot"), Of(side, "Calf"), ankle, Axes(-up, front));
        }
        return skeleton;
    }

    /// <summary>The first axis runs along the bone, the second as near as it can to a direction.</summary>
    static Quaternion Axes(Vector3 along, Vector3 second)
    {
        var x = Vector3.Normalize(along);
        var y = Vector3.Normalize(second - x * Vector3.Dot(second, x));
        var z = Vector3.Cross(x, y);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
