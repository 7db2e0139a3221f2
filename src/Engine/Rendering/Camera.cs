using System.Numerics;

namespace Orvane.Engine;

public enum CameraClear { Sky, Color, DepthOnly, Nothing }

/// <summary>Looks along the z axis of its object. A disabled camera draws only on request.</summary>
public sealed partial class Camera : Component
{
    static readonly List<Camera> active = [];

    // Asked for each name and bar over a crowd: computed again only after the camera changed.
    Matrix4x4 viewedFrom, view, projection;
    (Vector2, bool, float, float, float, float) projectedBy;

    /// <summary>The first enabled camera that draws to the screen; it may be missing.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in InOrder)
            {
                if (!camera.IsDestroyed && camera.Target is null)
                    return camera;
            }
            return null;
        }
    }

    /// <summary>All enabled cameras, in the order in which they draw.</summary>
    internal static List<Camera> InOrder
    {
        get
        {
            // Few and nearly always in order: an insertion sort keeps equal ones as they are, and allocates nothing.
            for (int i = 1; i < active.Count; i++)
            {
                for (int j = i; j > 0 && active[j].DrawOrder < active[j - 1].DrawOrder; j--)
                    (active[j], active[j - 1]) = (active[j - 1], active[j]);
            }
            return active;
        }
    }

    /// <summary>Raised before a camera chooses what it draws.</summary>
    public static event Action<Camera>? AboutToCull;

    /// <summary>The vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public bool IsOrthographic { get; set; }
    /// <summary>Half the height that an orthographic camera sees, in units.</summary>
    public float HalfHeight { get; set; } = 5;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;
    /// <summary>One bit for each layer that it draws.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;
    public CameraClear Clear { get; set; } = CameraClear.Sky;
    public Color ClearColor { get; set; } = Color.Black;
    public int Samples { get; set; } = 1;
    /// <summary>Cameras with a lower number draw first.</summary>
    public int DrawOrder { get; set; }
    /// <summary>Null is the screen.</summary>
    public RenderTexture? Target { get; set; }
    /// <summary>Gets the picture as source, in colours that may exceed 1, and must fill the target. Only for pictures that begin with an opaque ground.</summary>
    public Action<RenderTexture, RenderTexture?>? PostProcess { get; set; }
    /// <summary>Draws only this object and what lies below it; null draws all that its layers hold.</summary>
    public SceneObject? Subject { get; set; }
    /// <summary>Draws with exposure 1, neutral light and time standing still, as pictures need that are kept for the whole run.</summary>
    public bool UsesNeutralLight { get; set; }

    /// <summary>Draws now, into <see cref="Target"/>, in the middle of any callback. The picture can be used at once.</summary>
    public void DrawNow() => Renderers.DrawOnRequest(this);

    /// <summary>Pixels from the bottom left and the distance in front of the camera; at most 0 is behind it.</summary>
    public (ScreenPoint Point, float Depth) ToScreen(Vector3 world)
    {
        var size = PixelSize;
        var view = Vector3.Transform(world, ViewMatrix);
        var clip = Vector4.Transform(new Vector4(view, 1), ProjectionMatrix);
        float w = clip.W == 0 ? 0.00001f : clip.W;
        return (new((clip.X / w + 1) / 2 * size.X, (clip.Y / w + 1) / 2 * size.Y), view.Z);
    }

    /// <summary>The ray from the near plane through a point of the screen.</summary>
    public Ray RayThrough(ScreenPoint point)
    {
        var size = PixelSize;
        float x = point.X / size.X * 2 - 1, y = point.Y / size.Y * 2 - 1, aspect = size.X / size.Y;
        if (IsOrthographic)
            return new(Owner.Position + Owner.Right * (x * HalfHeight * aspect) + Owner.Up * (y * HalfHeight) + Owner.Forward * Near, Owner.Forward);

        float slope = MathF.Tan(FieldOfView * Maths.DegreesToRadians / 2);
        var direction = Vector3.Normalize(Owner.Forward + Owner.Right * (x * slope * aspect) + Owner.Up * (y * slope));
        return new(Owner.Position + direction * (Near / Vector3.Dot(direction, Owner.Forward)), direction);
    }

    /// <summary>The six planes around what it sees; their normals point inwards and have length 1.</summary>
    public void GetPlanes(Span<Plane> planes)
    {
        var view = new DrawView(this, (int)PixelSize.X, (int)PixelSize.Y, hasFog: false);
        for (int i = 0; i < 6; i++)
        {
            // Relative to the eye until here.
            var (normal, distance) = (view.Planes[i].AsVector3(), view.Planes[i].W);
            planes[i] = Plane.Normalize(new(normal, distance - Vector3.Dot(normal, view.Eye)));
        }
    }

    public Vector2 PixelSize => Target is { } target ? new(target.Width, target.Height) : new(Screen.Width, Screen.Height);

    public Matrix4x4 ViewMatrix
    {
        get
        {
            ref readonly var place = ref Owner.WorldMatrix;
            if (viewedFrom != place)
                (viewedFrom, view) = (place, Matrix4x4.CreateLookToLeftHanded(Owner.Position, Owner.Forward, Owner.Up));
            return view;
        }
    }

    /// <summary>Left-handed, with depth from 0 to 1; the renderer turns it into OpenGL's range.</summary>
    public Matrix4x4 ProjectionMatrix
    {
        get
        {
            var lens = (PixelSize, IsOrthographic, HalfHeight, FieldOfView, Near, Far);
            if (projectedBy != lens)
                (projectedBy, projection) = (lens, ProjectionFor(PixelSize.X / MathF.Max(PixelSize.Y, 1)));
            return projection;
        }
    }

    internal Matrix4x4 ProjectionFor(float aspect)
    {
        // Wrong values from a setting must not end the frame.
        float near = IsOrthographic ? Near : MathF.Max(Near, 0.001f), far = MathF.Max(Far, near + 0.001f);
        return IsOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(HalfHeight * 2 * aspect, HalfHeight * 2, near, far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Maths.Clamp(FieldOfView, 0.1f, 179) * Maths.DegreesToRadians, aspect, near, far);
    }

    internal void RaiseAboutToCull() => AboutToCull?.Invoke(this);

    protected internal override void OnEnable() => active.Add(this);
    protected internal override void OnDisable() => active.Remove(this);
}
