using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>What of the world is seen, so that effects spend their work only there.</summary>
static partial class View
{
    /// <summary>How far the camera usually is from the hero.</summary>
    const float USUAL_DISTANCE = 2140;
    const float LEAST_FAR = 2600, OVER = 300;

    /// <summary>Points of the picture, from its bottom left corner; their rays bound the ground that is seen.</summary>
    static readonly Vector2[] corners = [new(0, 0), new(1, 0), new(0, 1), new(1, 1), new(0.5f, 1)];

    static Rect seen;
    static bool isKnown;

    /// <summary>The hero, or who stands for him: effects live around him.</summary>
    public static GamePoint Focus { get; private set; }

    /// <summary>The camera of this frame, and its directions.</summary>
    public static GamePoint Eye => GamePoint.Of(EyePlace);
    public static GamePoint Right => GamePoint.Of(Aside);
    public static GamePoint Up => GamePoint.Of(Above);
    public static GamePoint Forward => GamePoint.Of(Ahead);

    /// <summary>1 at the usual distance of the camera, more when it is farther away.</summary>
    public static float Zoom { get; private set; } = 1;

    /// <summary>Beyond this distance from the focus nothing is seen.</summary>
    public static float Far { get; private set; } = LEAST_FAR;

    /// <summary>How many times farther than usual one sees, 1 to 1.8.</summary>
    public static float Reach => isKnown ? Maths.Clamp(Far / LEAST_FAR, 1, 1.8f) : 1;

    /// <summary>Half while the machine can't keep up, else 1.</summary>
    public static float Thinning { get; private set; } = 1;

    // The same in the engine's space.
    internal static Vector3 EyePlace { get; private set; }
    internal static Vector3 Aside { get; private set; } = Vector3.UnitX;
    internal static Vector3 Above { get; private set; } = Vector3.UnitY;
    internal static Vector3 Ahead { get; private set; } = Vector3.UnitZ;

    static Section Settings => Section.OfMap("view");
    static float MostDistance => Settings.Number("maxDist", 4500);

    /// <summary>How many times more ground is seen than a square of this half side around the focus.</summary>
    public static float Density(float radius)
    {
        if (!isKnown || radius <= 1)
            return 1;
        var area = AreaAround(radius);
        return MathF.Min(MathF.Max(area.Width * area.Height / (4 * radius * radius), 1), Settings.Number("maxDensity", 2.5f));
    }

    /// <summary>Half the longer side of the ground that is seen, with such a square around the focus.</summary>
    public static float HalfSide(float radius)
    {
        var area = AreaAround(radius);
        return MathF.Max(area.Width, area.Height) / 2;
    }

    /// <summary>A place in that square or elsewhere in view, so high above the focus.</summary>
    public static GamePoint Somewhere(float radius, float height)
    {
        var area = AreaAround(radius);
        return new(Effect.Real(area.X, area.Right), Effect.Real(area.Y, area.Bottom), Focus.Z + height);
    }

    /// <summary>Whether a place lies in that area, made so many times larger.</summary>
    public static bool Holds(float radius, GamePoint place, float factor = 1)
    {
        var area = AreaAround(radius);
        float x = (factor - 1) / 2 * area.Width, y = (factor - 1) / 2 * area.Height;
        return place.X >= area.X - x && place.X < area.Right + x && place.Y >= area.Y - y && place.Y < area.Bottom + y;
    }

    /// <summary>A place so high in the world that the screen shows, or its surroundings: margins are shares of the picture.</summary>
    public static GamePoint OnScreen(float height, float aside = 0, float above = 0, float below = 0)
    {
        if (Camera.Main is not { } camera)
            return Focus.WithZ(height);
        var ray = RayThrough(camera, Effect.Real(-aside, 1 + aside), Effect.Real(-below, 1 + above));
        float most = MostDistance;
        var way = new Vector3(ray.Direction.X, 0, ray.Direction.Z);
        way = way.LengthSquared() > 0.000001f ? way.Normalised() : Vector3.UnitZ;
        var place = ray.Origin + way * most;
        if (ray.Direction.Y < -0.001f && (height - ray.Origin.Y) / ray.Direction.Y is > 0 and var length)
        {
            place = ray.Origin + ray.Direction * length;
            var offset = new Vector3(place.X - ray.Origin.X, 0, place.Z - ray.Origin.Z);
            if (offset.Length() > most)
                place = ray.Origin + offset.Normalised() * most;
        }
        return GamePoint.Of(place).WithZ(height);
    }

    /// <summary>Whether a place is behind the camera, or farther outside the picture than this share of it.</summary>
    public static bool IsOff(GamePoint place, float margin = 0)
    {
        if (Camera.Main is not { } camera)
            return true;
        var (point, depth) = camera.ToScreen(place.ToEngine());
        var size = camera.PixelSize;
        return depth <= 0 || point.X < -margin * size.X || point.X > (1 + margin) * size.X || point.Y < -margin * size.Y || point.Y > (1 + margin) * size.Y;
    }

    /// <summary>How many falling leaves are needed beside the usual ones, because the camera sees more.</summary>
    public static int MoreLeaves(int usual)
    {
        var settings = Settings;
        float factor = (Zoom - 1) * Maths.Clamp01(settings.Number("leafZoom", 0.6f)) + 1;
        return factor < 1 ? 0 : Maths.Round((MathF.Min(factor, settings.Number("maxDensity", 2.5f)) - 1) * usual * GameSettings.ParticleFraction * Thinning);
    }

    /// <summary>Once in each tick.</summary>
    internal static void Update(GamePoint focus)
    {
        Focus = focus;
        isKnown = false;
        WatchFrameRate();
        if (Camera.Main is not { } camera || !Settings.Is("on", true))
        {
            (Zoom, Far) = (1, LEAST_FAR);
            return;
        }
        float most = MostDistance, left = float.MaxValue, top = float.MaxValue, right = float.MinValue, bottom = float.MinValue;
        foreach (var corner in corners)
        {
            var place = GroundThrough(camera, corner, most);
            (left, right) = (MathF.Min(left, place.X), MathF.Max(right, place.X));
            (top, bottom) = (MathF.Min(top, place.Y), MathF.Max(bottom, place.Y));
        }
        seen = Rect.FromEdges(left, top, right, bottom);
        Zoom = Maths.Clamp(GamePoint.Of(camera.Owner).Distance(focus) / USUAL_DISTANCE, 0.3f, 3);
        // A short distance may lie below the least one, which then gives way.
        float x = MathF.Max(focus.X - left, right - focus.X), y = MathF.Max(focus.Y - top, bottom - focus.Y);
        Far = Maths.Clamp(MathF.Sqrt(x * x + y * y) + OVER, MathF.Min(LEAST_FAR, most + OVER), most + OVER);
        isKnown = true;
    }

    /// <summary>Once in each frame, before anything is drawn.</summary>
    internal static void Look(Camera camera)
    {
        var owner = camera.Owner;
        (EyePlace, Aside, Above, Ahead) = (owner.Position, owner.Right, owner.Up, owner.Forward);
    }

    internal static void Reset()
    {
        isKnown = false;
        (Zoom, Far, Thinning) = (1, LEAST_FAR, 1);
    }

    static void WatchFrameRate()
    {
        // Some countries have a limit of their own.
        var here = MapLoader.LoadedMap switch
        {
            MapNumbers.WINTER => Section.OfMap("winter"),
            MapNumbers.SEA => Section.OfMap("rodeda"),
            MapNumbers.DESERT => Section.OfMap("desert"),
            _ => Section.None,
        };
        float least = here.Number("fpsMin", Settings.Number("fpsMin", 24));
        Thinning = AutoQuality.IsBelow(least, wasBelow: Thinning < 1) ? 0.5f : 1;
    }

    /// <summary>Where a ray through the picture meets the height of the focus, no farther away than that.</summary>
    static GamePoint GroundThrough(Camera camera, Vector2 corner, float most)
    {
        var ray = RayThrough(camera, corner.X, corner.Y);
        var place = GamePoint.Of(ray.Direction.Y < -0.001f
            ? ray.Origin + ray.Direction * ((Focus.Z - ray.Origin.Y) / ray.Direction.Y)
            : ray.Origin + new Vector3(ray.Direction.X, 0, ray.Direction.Z).Normalised() * most);
        var way = (place - Focus).WithZ(0);
        return way.Length > most ? Focus + way * (most / way.Length) : place;
    }

    /// <summary>The ground that is seen, with such a square around the focus.</summary>
    internal static Rect AreaAround(float radius)
    {
        var square = new Rect(Focus.X - radius, Focus.Y - radius, 2 * radius, 2 * radius);
        if (!isKnown)
            return square;
        var wide = seen.Inset(-Settings.Number("margin", 150));
        return Rect.FromEdges(MathF.Min(square.X, wide.X), MathF.Min(square.Y, wide.Y), MathF.Max(square.Right, wide.Right), MathF.Max(square.Bottom, wide.Bottom));
    }

    static Ray RayThrough(Camera camera, float x, float y)
    {
        var size = camera.PixelSize;
        return camera.RayThrough(new(x * size.X, y * size.Y));
    }
}
