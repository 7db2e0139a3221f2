/*
 * Moves the main camera along a closed curve above a map and draws the logo over the picture.
 * OnSetUp finds the camera, loads the map if its files exist and starts at a random distance;
 * OnUpdate then advances that distance and places the camera again. Sample turns a distance into a
 * point, and Place derives the view direction from a second point further ahead. Without the map
 * the flight still runs, in front of black.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Behind the login: an endless flight over a map, with the logo above.</summary>
sealed class LoginBackground3D : Component
{
    const int LoginMap = 77;
    const float Speed = 300, CamHeight = 320, PitchUp = 14, LookAhead = 260;

    // A closed curve: x and y across the ground in world units, and a height.
    static readonly Vector3[] Path =
    [
        new(11200, 20700, 169.5f), new(10900, 20900, 169.5f), new(10500, 21100, 169.5f), new( 9900, 21200, 169.5f),
        new( 9300, 21100, 169.5f), new( 8800, 20900, 169.5f), new( 8300, 20600, 169.5f), new( 7800, 20200, 169.5f),
        new( 7300, 19700, 169.5f), new( 6700, 18900, 169.5f), new( 6200, 18400, 169.5f), new( 5600, 18000, 169.5f),
        new( 4900, 17800, 169.5f), new( 4300, 18000, 322.5f), new( 3800, 18400, 322.5f), new( 3400, 18700, 322.5f),
        new( 3200, 19200, 322.5f), new( 3200, 19800, 169.5f), new( 3500, 20500, 169.5f), new( 4000, 21100, 169.5f),
        new( 4800, 21500, 169.5f), new( 5400, 21700, 169.5f), new( 5900, 21500, 169.5f), new( 6400, 21100, 169.5f),
        new( 6900, 20500, 169.5f), new( 7100, 20000, 169.5f), new( 7400, 19200, 169.5f), new( 7800, 18600, 169.5f),
        new( 8200, 18200, 169.5f), new( 8900, 17900, 169.5f), new( 9600, 17900, 169.5f), new(10300, 18200, 169.5f),
        new(11200, 18900, 169.5f), new(11500, 19400, 169.5f), new(11600, 19900, 169.5f), new(11600, 20300, 169.5f),
        new(11300, 20600, 169.5f),
    ];

    /// <summary>
    /// Entry i is the ground distance from point i to the next, and the last entry leads back to
    /// point 0. The first is the root of 300² + 200², about 360.6. Static fields are set in textual
    /// order, so Path must stay above this line and total below it.
    /// </summary>
    static readonly float[] segLen = Path.Select((point, i) => Flat(Path[(i + 1) % Path.Length] - point).Length()).ToArray();
    static readonly float total = segLen.Sum();

    Camera? cam;
    float s;
    Quaternion rot = Quaternion.Identity;

    protected override void OnSetUp()
    {
        cam = Camera.Main ?? Scenes.FindFirst<Camera>();
        if (!MapLoader.HasMap(LoginMap))
            Log.Warning("[Login3D] Faltan los archivos de World78: se deja el fondo negro.");
        else
            LoadMap();
        s = total * Dice.Main.Next();
        // Snaps, because rot is still the identity and easing from it would show a swing at the
        // start.
        Place(snap: true);
    }

    protected override void OnUpdate()
    {
        // Whole laps are taken off, so the position does not jump, and s stays small enough for a
        // float to keep fine steps.
        s += Clock.StepF * Speed;
        if (s > 4 * total)
            s -= 4 * total;
        Place(snap: false);
        // Follows a resized or turned screen without doing the work in each frame.
        if (Clock.Frame % 30 == 0)
            FitFov();
    }

    protected override void OnGui()
    {
        float width = MathF.Min(Screen.Width * 0.34f, Screen.Height * 0.62f);
        StartUi.DrawLogo(new((Screen.Width - width) / 2, 0.04f * Screen.Height, width, Screen.Height));
    }

    /// <summary>The place on the curve, this far along it; the curve has no end.</summary>
    public static Vector3 Sample(float d)
    {
        // The second remainder brings negative distances into the lap as well. For d = 460.6 the
        // first segment uses up 360.6, and the remaining 100 of 447.2 gives t = 0.22 on the
        // second.
        float rest = (d % total + total) % total;
        int c = 0;
        while (rest > segLen[c])
        {
            rest -= segLen[c];
            c = (c + 1) % Path.Length;
        }
        float t = segLen[c] > 0.001f ? rest / segLen[c] : 0;
        Vector3 before = Path[(c - 1 + Path.Length) % Path.Length], from = Path[c], to = Path[(c + 1) % Path.Length], after = Path[(c + 2) % Path.Length];
        // A Catmull-Rom spline: t = 0 gives from and t = 1 gives to, so neighbouring segments join
        // without a corner.
        return 0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * (t * t) + (3 * from - before - 3 * to + after) * (t * t * t));
    }

    /// <summary>The vertical angle that shows 90 degrees across, within sensible limits.</summary>
    public static float FieldOfViewFor(float aspect)
    {
        if (aspect <= 0.01f)
            aspect = 16 / 9f;
        // 16:9 gives about 58.7 degrees. A square screen would need 90 and is held at 75.
        return Maths.Clamp(2 * MathF.Atan(1 / aspect) * Maths.RadiansToDegrees, 50, 75);
    }

    void LoadMap()
    {
        MapLoader.Load(LoginMap);
        Air.Start = static () => MapLoader.OwnAir() with { Fog = Color.Black, FogStart = 3600, FogEnd = 6200 };
        MapAttributes.Enter(0);
        if (cam is null)
            return;
        cam.Near = 10;
        // Just beyond the end of the fog, so the map has turned black before it is cut off.
        cam.Far = 6500;
        cam.Samples = Device.IsPhone ? 1 : 2;
        FitFov();
    }

    void FitFov()
    {
        if (cam is not null)
            cam.FieldOfView = FieldOfViewFor((float)Screen.Width / Screen.Height);
    }

    void Place(bool snap)
    {
        if (!cam.Alive())
            return;
        Vector3 here = Sample(s), way = Flat(Sample(s + LookAhead) - here);
        if (way.LengthSquared() < 0.0001f)
            way = Vector3.UnitX;
        way = way.Normalised();

        (float up, float ahead) = MathF.SinCos(PitchUp * Maths.DegreesToRadians);
        var target = Turn.Look(new(ahead * way.X, up, ahead * way.Y));
        // The exponential makes the easing independent of the frame rate: at 60 frames a second
        // about 4 % of the remaining turn is made per frame.
        rot = snap ? target : Quaternion.Slerp(rot, target, 1 - MathF.Exp(-2.5f * Clock.StepF));
        // The curve keeps height in Z and the engine in Y, so the two are swapped here.
        cam.Owner.Place(new(here.X, here.Z + CamHeight, here.Y), rot);
    }

    static Vector3 Flat(Vector3 v) => v with { Z = 0 };
}
