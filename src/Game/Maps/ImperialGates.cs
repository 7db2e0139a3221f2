/*
 * Puts the model of a fortress gate or statue where the table says and gives its entity a box to
 * be hit. Fit looks for a row by type, map and tile, moves and scales the model if there is one,
 * and calls MakeTarget in either case. That order matters, because the box is measured from the
 * model's bounds in the world.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The gates and statues of the fortress stand in its walls, not on the tiles that the server names.</summary>
static class ImperialGates
{
    const float BaseScale = 1.25f, THIN = 60, HUGE = 3000;

    /// <summary>Tiles from and to, both included; then the place in the world. Map -1 is any, scale 0 the model's own.</summary>
    readonly record struct Row(int Type, int Map, int X0, int X1, int Y0, int Y1, float X, float Z, float Scale);

    static readonly Row[] Table =
    [
        new(524, 69, 233, 233, 55, 55, 23350, 5520, 0),
        new(524, 69, 165, 167, 25, 27, 16710, 2620, 0),
        new(524, 70, 49, 51, 64, 66, 5075, 6490, 0),
        new(524, 70, 40, 42, 116, 118, 4200, 11680, 0),
        new(524, 71, 118, 120, 191, 193, 11985, 19250, 0.9f),
        new(524, 71, 221, 223, 159, 161, 22300, 16000, 1.08f),
        new(525, 69, 234, 234, 28, 28, 23450, 2820, 0),
        new(525, 69, 216, 216, 80, 80, 21650, 8000, 0),
        new(525, 69, 194, 194, 25, 25, 19450, 2530, 0),
        new(525, 69, 153, 155, 52, 54, 15510, 5360, 1.15f),
        new(525, 69, 180, 180, 79, 79, 18070, 7950, 0),
        new(525, 70, 74, 76, 66, 68, 7620, 6740, 1.17f),
        new(525, 70, 18, 20, 64, 66, 1950, 6500, 0),
        new(525, 70, 36, 38, 92, 94, 3770, 9250, 1.1f),
        new(525, 70, 54, 56, 153, 155, 5515, 15350, 1.15f),
        new(525, 70, 106, 108, 111, 113, 10830, 11180, 1.05f),
        new(525, 71, 145, 147, 190, 192, 14700, 19140, 1.28f),
        new(525, 71, 88, 90, 194, 196, 9010, 19580, 1.1f),
        new(525, 71, 221, 223, 133, 135, 22300, 13360, 1.1f),
        new(525, 71, 222, 224, 192, 194, 22305, 19280, 1.1f),
        new(525, 71, 166, 168, 216, 218, 16720, 21750, 1.23f),
        new(527, -1, 49, 51, 68, 70, 5080, 6920, 1),
        new(527, -1, 51, 53, 190, 192, 5270, 19120, 1),
        new(527, -1, 196, 198, 131, 133, 19750, 13220, 1),
        new(528, -1, 80, 82, 68, 70, 8115, 6880, 0.8f),
        new(528, -1, 31, 33, 89, 91, 3250, 9000, 0.9f),
        new(528, -1, 33, 35, 175, 177, 3470, 17600, 0.8f),
        new(528, -1, 68, 70, 165, 167, 6915, 16650, 0.9f),
        new(528, -1, 155, 157, 131, 133, 15710, 13250, 0.9f),
        new(528, -1, 223, 225, 158, 160, 22500, 16000, 0.8f),
        new(528, -1, 213, 215, 23, 25, 21480, 2430, 0.9f),
    ];

    /// <summary>
    /// Call it once per model: a second call would multiply the scale again and could add another
    /// box.
    /// </summary>
    public static void Fit(NetEntity? entity, SceneObject? model, int type, int x, int y)
    {
        if (entity is null || model is null)
            return;
        // The first row that fits wins. Type 528 on tile 81, 69 fits on any map and goes to 8115,
        // 6880; without a row the model stays where it is.
        int at = Array.FindIndex(Table, row => row.Type == type && (row.Map < 0 || row.Map == MapAttributes.CurrentMap) && x >= row.X0 && x <= row.X1 && y >= row.Y0 && y <= row.Y1);
        if (at >= 0)
        {
            var row = Table[at];
            model.Position = new(row.X, model.Position.Y, row.Z);
            // The table's scales count for a model that comes at BaseScale: 0.9 multiplies by 0.9
            // / 1.25 = 0.72.
            if (row.Scale > 0)
                model.LocalScale *= row.Scale / BaseScale;
            Log.Info($"[IG] puerta {type} ({x},{y}) mapa {MapAttributes.CurrentMap}: posición PC ({row.X},{row.Z}) escala {(row.Scale > 0 ? row.Scale : BaseScale)}");
        }
        MakeTarget(entity, model);
    }

    /// <summary>A gate is hit in all its width.</summary>
    static void MakeTarget(NetEntity entity, SceneObject model)
    {
        var renderers = new List<Renderer>();
        model.GetAllBelow(renderers, includeInactive: true);
        var bounds = renderers.Aggregate(Bounds.Empty, (all, renderer) => all.Union(renderer.WorldBounds));
        // No box for a model without renderers, thin both ways, or with a diagonal above HUGE; the
        // entity then keeps its capsule. A gate 300 wide and 20 deep passes, as only one side is
        // thin.
        if (renderers.Count == 0 || bounds.Size.X < THIN && bounds.Size.Z < THIN || bounds.Size.Length() > HUGE)
            return;
        var target = new SceneObject("GateHit", entity.Owner) { Layer = entity.Owner.Layer };
        // The bounds lie along the world's axes, so the box stands unturned, whatever way the
        // model faces.
        target.Place(bounds.Centre, Quaternion.Identity);
        target.Add<BoxCollider>().Size = Vector3.Max(bounds.Size, new(100, 150, 100));
        // The capsule goes only once the box is there, so the entity can still be hit.
        entity.Owner.Get<CapsuleCollider>()?.DestroyNow();
    }
}
