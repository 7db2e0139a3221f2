using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Follows the hero. The player zooms, tilts and turns it; a low view comes closer to the ground.</summary>
[Order(100)]
sealed partial class CameraController : Component
{
    const string PrefPitch = "zk.cam.pitch";
    const float OTHERS_FAR = 20000, LOWEST_FAR = 2400, CLEARANCE = 80;
    // The hero never walks so far in one frame, in world units.
    const float JUMP = 400;
    // From straight above the town would be paving stones.
    const float FIRST_TILT = 15;
    // How steeply the usual view looks down at its upper edge.
    const float UPPER_EDGE = 0.342f;

    static CameraController? inst;

    Camera cam = null!;
    Vector3 lastTarget = new(float.PositiveInfinity);
    float defPitch = -1, pitchTarget, pitchCur, targetZoom = 18, baseZoom = -1, currentZoom = 18, farBase = -1;

    /// <summary>The hero; without one the camera stands still.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Its height and the zoom set the usual pitch, its horizontal part the direction of the view.</summary>
    public Vector3 Offset { get; set; } = new(0, 18, -12);
    public float SmoothSpeed { get; set; } = 8;
    public float RotationY { get; set; }
    public float MinZoom { get; set; } = 10;
    public float MaxZoom { get; set; } = 25;

    public float CurrentZoom
    {
        get => currentZoom;
        set => currentZoom = targetZoom = Maths.Clamp(value, MinZoom, FarthestZoom);
    }

    /// <summary>Farther away, the upper part of the picture would be nothing but fog.</summary>
    float FarthestZoom => MathF.Max(MathF.Min(MaxZoom, GameSettings.FogEnd * UPPER_EDGE), MinZoom);

    /// <summary>0 for the usual view, 1 for the lowest one.</summary>
    public static float LowAmount { get; private set; }

    public float PitchMaxNow => UiConfig.CamPitchMax is > 0 and var most && most < defPitch ? most : defPitch;
    public float PitchMinNow => MathF.Min(UiConfig.CamPitchMin, PitchMaxNow - 1);

    /// <summary>Until the player chooses another one.</summary>
    float PitchFirst => MathF.Max(PitchMaxNow - FIRST_TILT, PitchMinNow);

    public void TiltBy(float degrees)
    {
        EnsurePitch();
        pitchTarget = Maths.Clamp(pitchTarget + degrees, PitchMinNow, PitchMaxNow);
    }

    public void SaveTilt()
    {
        EnsurePitch();
        Preferences.Set(PrefPitch, pitchTarget);
        Preferences.Save();
    }

    public static void ResetView()
    {
        Preferences.Delete(PrefPitch);
        Preferences.Save();
        if (!inst.Alive())
            return;
        inst.EnsurePitch();
        inst.pitchTarget = inst.PitchFirst;
        inst.ResetZoom();
    }

    public void ResetZoom() => targetZoom = baseZoom;
    public void ZoomScale(float factor) => targetZoom = Maths.Clamp(targetZoom * factor, MinZoom, FarthestZoom);

    protected override void OnCreate()
    {
        inst = this;
        cam = Owner.GetOrAdd<Camera>();
        cam.IsOrthographic = false;
        cam.FieldOfView = 50;
    }

    // The scene has chosen its zoom by now.
    protected override void OnSetUp() => targetZoom = baseZoom = currentZoom;

    protected override void OnLateUpdate()
    {
        if (!Target.Alive())
            return;
        if (MathF.Abs(Input.MouseWheel) > 0.01f && !GameHud.PointerOverUI(Input.MousePosition))
            ZoomScale(Input.MouseWheel > 0 ? 0.9f : 1.1f);
        currentZoom += (MathF.Min(targetZoom, FarthestZoom) - currentZoom) * Ease(12);

        EnsurePitch();
        pitchTarget = Maths.Clamp(pitchTarget, PitchMinNow, PitchMaxNow);
        pitchCur += (pitchTarget - pitchCur) * Ease(10);
        float range = PitchMaxNow - PitchMinNow;
        LowAmount = range > 0.01f ? Maths.Clamp01((PitchMaxNow - pitchCur) / range) : 0;

        Follow(Target.Position);
        FitFar();
        if (Effects.Trembling > 0)
            Owner.Position += Dice.Main.Direction() * MathF.Cbrt(Dice.Main.Next()) * Effects.Trembling * 30;
    }

    void Follow(Vector3 target)
    {
        var direction = Vector3.Transform(Offset, Turn.About(Vector3.UnitY, RotationY));
        direction = (direction with { Y = 0 }).Normalised();
        float height = Offset.Y * (baseZoom > 0 ? currentZoom / baseZoom : 1);
        float distance = MathF.Sqrt(currentZoom * currentZoom + height * height) * (1 + LowAmount * (UiConfig.CamLowDist - 1));
        (float sin, float cos) = MathF.SinCos(pitchCur * Maths.DegreesToRadians);
        var wanted = target + new Vector3(direction.X * cos, sin, direction.Z * cos) * distance;
        bool hasJumped = Vector3.DistanceSquared(target, lastTarget) > JUMP * JUMP;
        lastTarget = target;
        var place = hasJumped ? wanted : Vector3.Lerp(Owner.Position, wanted, Maths.Clamp01(Clock.StepF * SmoothSpeed));
        if (LowAmount > 0.001f && MapLoader.TryHeightAt(place.X, place.Z, out float ground))
            place.Y = MathF.Max(place.Y, ground + CLEARANCE);
        Owner.Place(place, Turn.Look(target + new Vector3(0, LowAmount * 130 + 1.5f, 0) - place));
    }

    /// <summary>A low view sees less far, for the same cost. A far plane that somebody else set stays.</summary>
    void FitFar()
    {
        if (cam.Far >= OTHERS_FAR)
            return;
        if (farBase < 0)
            farBase = cam.Far;
        if (LowAmount > 0.001f)
            cam.Far = MathF.Max(GameSettings.FarClip * (1 + LowAmount * (UiConfig.CamLowFar - 1)), LOWEST_FAR);
        else if (MathF.Abs(cam.Far - farBase) > 1)
            cam.Far = farBase = GameSettings.FarClip;
    }

    void EnsurePitch()
    {
        if (defPitch > 0)
            return;
        defPitch = MathF.Atan2(Offset.Y, baseZoom > 0 ? baseZoom : MathF.Max(currentZoom, 1)) * Maths.RadiansToDegrees;
        pitchTarget = pitchCur = Maths.Clamp(Preferences.GetFloat(PrefPitch, PitchFirst), PitchMinNow, PitchMaxNow);
    }

    static float Ease(float rate) => Maths.Clamp01(1 - MathF.Exp(-rate * Clock.StepF));
}
