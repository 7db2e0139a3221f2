using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>Sees the upright line over a figure with a single projection: each height on it costs one division more.</summary>
readonly struct HeadSight(Camera camera)
{
    readonly Matrix4x4 toClip = camera.ViewMatrix * camera.ProjectionMatrix;
    readonly Vector2 size = camera.PixelSize;

    public Line Over(GameEntity figure) =>
        new(Vector4.Transform(new Vector4(figure.Owner.Position, 1), toClip), new(toClip.M21, toClip.M22, toClip.M23, toClip.M24), size);

    /// <summary>Feet, and what one unit upwards adds, in the camera's clip space: its W is the distance in front of the camera.</summary>
    public readonly struct Line(Vector4 feet, Vector4 up, Vector2 size)
    {
        public float Depth => feet.W;

        /// <summary>Null behind the camera and beyond the distance.</summary>
        public GuiPoint? At(float height, float farthest)
        {
            var clip = feet + up * height;
            return clip.W > 0 && clip.W <= farthest ? new((clip.X / clip.W + 1) / 2 * size.X, (1 - clip.Y / clip.W) / 2 * size.Y) : null;
        }

        /// <summary>The height that is seen there, in pixels from the top.</summary>
        public float HeightAt(float y)
        {
            float seen = 1 - 2 * y / size.Y;
            return (seen * feet.W - feet.Y) / (up.Y - seen * up.W);
        }
    }
}
