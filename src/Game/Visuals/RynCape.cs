/*
 * Shapes a cape of 10 by 10 points anew each frame by formula, without simulating cloth. TryCreate
 * picks the cut by item number and calls Sew, which makes the mesh and material once; then
 * OnLateUpdate turns the owner's speed into tilt and calls Build. Build ties the top row to the
 * neck bone and derives the lower rows from it, in the root's space. The fields must be set before
 * Sew, as Build reads root, neck and cut.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>A cloth that hangs from the neck, sways, and lifts when its owner runs.</summary>
[Order(1000)]
sealed class RynCape : Component
{
    /// <summary>
    /// Sew and Build divide by 9, one less than these, so change them together.
    /// </summary>
    const int NH = 10, NV = 10;
    /// <summary>
    /// The first two are slopes, the way back for each unit down. At 1.5 a second the change from
    /// 0.3 to 0.75 takes 0.3 seconds.
    /// </summary>
    const float AT_REST = 0.3f, LIFTED = 0.75f, LIFT_A_SECOND = 1.5f, RUNS_FROM = 50, LOWEST = 5;

    readonly record struct CapeCut(string Texture, float Fy, float Fz, float Width, float Height);

    readonly Vector3[] verts = new Vector3[NH * NV];
    SceneObject root = null!, neck = null!;
    Mesh mesh = null!;
    CapeCut cut;
    float tilt;
    Vector3 lastRootPos;

    /// <summary>Null for items that are no capes, and for bodies without a neck.</summary>
    public static RynCape? TryCreate(SceneObject root, int item, int layer)
    {
        CapeCut? known = item switch
        {
            6193 => new("Item/NCcape.tga", 15, 5, 180, 170),
            6274 => new("Player/DarklordRobe.tga", 8, 10, 100, 100),
            6279 => new("Item/NCcape.tga", 15, 5, 150, 130),
            6686 => new("Player/DarklordRobe.tga", 8, 10, 180, 180),
            _ => null,
        };
        if (known is not { } cut || EquipmentVisual.FindBone(root, "Bip01 Neck") is not { } neck)
            return null;
        var cape = new SceneObject("Equip_Cape", root) { Layer = layer }.Add<RynCape>();
        (cape.root, cape.neck, cape.cut, cape.lastRootPos) = (root, neck, cut, root.Position);
        cape.Sew();
        return cape;
    }

    protected override void OnLateUpdate()
    {
        if (!root.Alive() || !neck.Alive())
            return;
        // The floor avoids a division by zero in a frame without length.
        float speed = Vector3.Distance(root.Position, lastRootPos) / MathF.Max(Clock.StepF, 1e-4f);
        lastRootPos = root.Position;
        tilt = Maths.MoveTowards(tilt, speed > RUNS_FROM ? LIFTED : AT_REST, LIFT_A_SECOND * Clock.StepF);
        Build();
    }

    protected override void OnDestroy() => mesh?.Destroy();

    void Sew()
    {
        string assets = CharacterModelFactory.ConvertedAssetsRoot, folder = Path.Combine(assets, Path.GetDirectoryName(cut.Texture)!);
        var (texture, hasAlpha) = RynTextures.LoadTexture(Path.GetFileName(cut.Texture), assets, folder);
        var blend = hasAlpha ? RynTextures.Blending.Cutout : RynTextures.Blending.Opaque;
        var material = RynTextures.Create(texture, blend);
        material.Set(Material.CULL, 0);
        RynTextures.Describe(material, texture, folder, blend);

        mesh = new Mesh { Name = "RynCape", IsDynamic = true, Uv = new Vector2[NH * NV], Normals = new Vector3[NH * NV] };
        // Point 95 is column 5 of row 9: u is 0.56, and v is 0.01, as the cap of 0.99 keeps it
        // from reaching 0.
        for (int i = 0; i < mesh.Uv.Length; i++)
            mesh.Uv[i] = new(i % NH / 9f, 1 - MathF.Min(i / NH / 9f, 0.99f));
        var corners = new List<int>();
        for (int row = 0; row < NV - 1; row++)
        {
            // Two triangles a cell: the first cell gives 0, 10, 1 and 1, 10, 11.
            for (int d = row * NH; d < row * NH + NH - 1; d++)
                corners.AddRange([d, d + NH, d + 1, d + 1, d + NH, d + NH + 1]);
        }
        mesh.SetTriangles([.. corners]);
        Build();
        // It swings far out, and must not vanish while it does.
        mesh.Bounds = Bounds.Around(Vector3.Zero, new Vector3(600));

        var renderer = Owner.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material, renderer.CastsShadows) = (mesh, material, false);
    }

    /// <summary>The body's space has z up: the cloth falls along -z from the neck.</summary>
    void Build()
    {
        for (int j = 0; j < NH; j++)
        {
            float u = j / 9f, edge = 2 * MathF.Abs(u - 0.5f);
            verts[j] = root.ToLocal(neck.ToWorld(new(cut.Fz, 10 * edge * edge - cut.Fy, 0.6f * cut.Width * u - 0.3f * cut.Width)));
        }
        Vector3 first = verts[0], last = verts[NH - 1], middle = (first + last) / 2;
        var across = new Vector2(last.X - first.X, last.Y - first.Y);
        // Neck ends that nearly coincide give no direction, so the X axis stands in.
        across = across.LengthSquared() > 1e-4f ? across.Normalised() : Vector2.UnitX;
        // Of the two perpendiculars this takes the one whose Y isn't negative, so the cloth stays
        // on the same side however the neck turns.
        var outward = across.X >= 0 ? new Vector2(-across.Y, across.X) : new Vector2(across.Y, -across.X);
        float sway = 3 * (float)Math.Sin(2.3 * Clock.Game);

        for (int i = 1; i < NV; i++)
        {
            // Dividing by the root keeps the slanted length equal to down. With height 170 and
            // tilt 0.75 the hem has down 136, drop 108.8 and, from the tilt, 81.6 back.
            float t = i / 9f, down = 0.8f * cut.Height * t, drop = down / MathF.Sqrt(tilt * tilt + 1);
            float back = sway * t + 0.4f * MathF.Min(down, 30) + tilt * drop;
            for (int j = 0; j < NH; j++)
            {
                float u = j / 9f - 0.5f, edge = 2 * MathF.Abs(u);
                var flat = new Vector2(middle.X, middle.Y) + across * ((0.4f * t + 0.6f) * cut.Width * u) + outward * (back - 10 * edge * edge);
                verts[i * NH + j] = new(flat, MathF.Max(middle.Z - drop, LOWEST));
            }
        }
        mesh.Vertices = verts;
        mesh.RecalculateNormals();
    }
}
