using System.Numerics;

namespace Orvane.Engine;

/// <summary>Something that rays hit. Its layer is that of its object.</summary>
public abstract class Collider : Component;

public sealed class BoxCollider : Collider
{
    public Vector3 Centre { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
}

/// <summary>A capsule along the y axis of its object.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Centre { get; set; }
    public float Radius { get; set; } = 0.5f;
    /// <summary>The whole height, both round ends included.</summary>
    public float Height { get; set; } = 2;
}

/// <summary>The triangles of a tile: both, one of the four that are left where a corner is cut off, or none.</summary>
public enum TileShape : byte { Whole, None, WithoutBottomLeft, WithoutBottomRight, WithoutTopLeft, WithoutTopRight }

/// <summary>Ground from a grid of heights; x and z run with the columns and rows. It can change at any time.</summary>
public sealed class HeightGridCollider : Collider
{
    /// <summary>(Columns + 1) x (Rows + 1) heights, row by row.</summary>
    public float[] Heights { get; set; } = [];
    public TileShape[] Tiles { get; set; } = [];
    public int Columns { get; set; }
    public int Rows { get; set; }
    public float TileSize { get; set; } = 100;
}
