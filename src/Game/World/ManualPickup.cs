/*
 * Finds the ground item the hand button means and hands it to the hero through PickUpFromButton.
 * There are two ways in: PickNearest, which TickHold repeats while the button is held, and PickAt,
 * which resolves a dragged point through FindAt. Requests and refusals write a time into the
 * item's HandSkipsUntil. Nearest obeys that time, while FindAt ignores it, so a thing pointed at
 * directly can be asked for again at once. Times are seconds of Clock.Game.
 */
using System.Numerics;
using Orvane.Engine;

namespace Orvane;

/// <summary>The hand button: picks up what lies nearest, or what the hand is dragged to.</summary>
static partial class ManualPickup
{
    const int MaxTiles = 10, MERGED = 253;
    const double HOLD_EVERY = 0.35, ASKED_SKIP = 1.5, REFUSED_SKIP = 30, ANSWER_WITHIN = 5;

    static readonly RayHit[] hits = new RayHit[16];
    static GroundItem? lastRequested;
    static double lastRequestedAt = -10, lastHoldTry;

    /// <summary>What is under the dragged hand.</summary>
    public static GroundItem? Hover { get => field.Alive() ? field : null; set; }

    /// <summary>
    /// Overwrites the earlier time, so the last call counts, not the longest wait.
    /// </summary>
    public static void Skip(GroundItem item, double seconds) => item.HandSkipsUntil = Clock.Game + seconds;

    public static void OnRequested(GroundItem item)
    {
        (lastRequested, lastRequestedAt) = (item, Clock.Game);
        // Lets a held button go on to the next item while the answer is under way: asked for at
        // 10.0, this one is passed over until 11.5.
        Skip(item, ASKED_SKIP);
    }

    /// <summary>The server refused: others go first for a while. Merged stacks are no refusal.</summary>
    public static void OnFailed(int reason)
    {
        // The answer brings only a reason and no item, so it is laid to the last request if that
        // is at most 5 seconds old. Asked at 10 and refused at 14, the item is skipped until 44; a
        // refusal at 16 changes nothing.
        if (reason != MERGED && lastRequested is not null && Clock.Game - lastRequestedAt <= ANSWER_WITHIN)
            Skip(lastRequested, REFUSED_SKIP);
    }

    public static bool PickNearest(bool quiet)
    {
        if (Hero.Figure is not { IsDead: false } hero)
            return false;
        if (Nearest(hero) is not { } item)
        {
            if (!quiet)
                Status.Show("No hay ítems cerca");
            return false;
        }
        hero.PickUpFromButton(item);
        Log.Info($"[HUD] mano -> {item.Label} (id {item.ServerId}) en ({item.TileX},{item.TileY})");
        return true;
    }

    /// <summary>To be called in every frame while the button is held.</summary>
    public static void TickHold()
    {
        // The pattern also fails when there is no figure. A hero who already has something to do
        // is not given another item.
        if (Hero.Figure is not { HasPickTarget: false, HasAttackTarget: false, StickHeld: false } || Clock.Game - lastHoldTry < HOLD_EVERY)
            return;
        // Set before the try, so a vain search waits its 0.35 seconds too.
        lastHoldTry = Clock.Game;
        PickNearest(quiet: true);
    }

    public static bool PickAt(ScreenPoint point)
    {
        if (Hero.Figure is not { IsDead: false } hero)
            return false;
        if (FindAt(point, out string how) is not { } item)
        {
            Log.Info($"[HUD] modo mano: sin item cerca de ({point.X:0},{point.Y:0})");
            return false;
        }
        hero.PickUpFromButton(item);
        Log.Info($"[HUD] modo mano -> {item.Label} (id {item.ServerId}) por {how}");
        return true;
    }

    /// <summary>The thing meant by a point: its label, its model, the nearest one on screen, or what lies near that spot of the ground.</summary>
    public static GroundItem? FindAt(ScreenPoint point, out string how)
    {
        how = "";
        if (Hero.Figure is not { } hero || Camera.Main is not { } camera || GroundItems.Count == 0)
            return null;
        var ray = camera.RayThrough(point);
        GroundItem? found;
        // The first way that finds something wins, from the most exact to the roughest; how stays
        // empty when all four fail.
        if ((found = GroundItemLabels.ItemAt(point)) is not null)
            how = "etiqueta";
        else if ((found = Touched(ray)) is not null)
            how = "modelo";
        else if ((found = NearestOnScreen(camera, point)) is not null)
            how = "radio px";
        else if ((found = NearestOnGround(ray, hero.Owner.Position.Y)) is not null)
            how = "casilla";
        return found;
    }

    public static GroundItem? Nearest(PlayerController hero)
    {
        // Tuples compare by tiles first and by world distance only on a tie.
        var best = (Tiles: int.MaxValue, Distance: float.MaxValue);
        GroundItem? nearest = null;
        foreach (var item in GroundItems.All)
        {
            if (!item.Alive() || Clock.Game < item.HandSkipsUntil)
                continue;
            // Diagonal steps count as one: 3 across and 2 down are 3 tiles.
            int tiles = Math.Max(Math.Abs(item.TileX - hero.TileX), Math.Abs(item.TileY - hero.TileY));
            // An item on a tile that can't be walked on counts only from the same or a
            // neighbouring tile.
            if (tiles > MaxTiles || !IsOnScreen(item) || tiles >= 2 && !MapAttributes.IsWalkable(item.TileX, item.TileY))
                continue;
            var found = (tiles, Vector3.Distance(item.Owner.Position, hero.Owner.Position));
            if (found.CompareTo(best) < 0)
                (best, nearest) = (found, item);
        }
        return nearest;
    }

    public static void Reset() => (lastRequested, lastRequestedAt, lastHoldTry, Hover) = (null, -10, 0, null);

    static bool IsOnScreen(GroundItem item)
    {
        // Without a camera nothing is ruled out, so Nearest still works.
        if (Camera.Main is not { } camera)
            return true;
        var (point, depth) = camera.ToScreen(item.Owner.Position);
        return depth > 0 && point.X >= 0 && point.Y >= 0 && point.X <= Screen.Width && point.Y <= Screen.Height;
    }

    static GroundItem? Touched(Ray ray)
    {
        // The buffer is shared between casts: only the first count entries belong to this one.
        int count = Rays.CastAll(ray, 100000, uint.MaxValue, hits);
        float nearest = float.MaxValue;
        GroundItem? found = null;
        foreach (var hit in hits.AsSpan(0, count))
        {
            // Hits without an item above them are passed over, so other things in front don't
            // block the choice.
            if (hit.Distance < nearest && hit.Object.GetAbove<GroundItem>() is { } item)
                (nearest, found) = (hit.Distance, item);
        }
        return found;
    }

    static GroundItem? NearestOnScreen(Camera camera, ScreenPoint point)
    {
        // The reach in pixels grows with the screen's density but is never under 40: 160 dpi gives
        // 26 and so 40, 320 dpi gives 52.
        float nearest = MathF.Max(40, 26 * MathF.Max(1, Screen.Dpi / 160));
        GroundItem? found = null;
        foreach (var item in GroundItems.All)
        {
            var (at, depth) = camera.ToScreen(item.Owner.Position);
            float distance = (at - point).Length();
            if (depth > 0 && distance < nearest)
                (nearest, found) = (distance, item);
        }
        return found;
    }

    static GroundItem? NearestOnGround(Ray ray, float height)
    {
        // How far along the ray it meets the level plane at the hero's height: from 1000 down to
        // 200 with a direction of -0.8 makes 1000. Items count within 130 units of that spot,
        // measured flat.
        float way = (height - ray.Origin.Y) / ray.Direction.Y, nearest = 130;
        // A level ray divides by zero and gives infinity or NaN; a negative way lies behind the
        // origin. Written this way round, the test turns NaN away too.
        if (!(way > 0 && float.IsFinite(way)))
            return null;
        var meeting = ray.Origin + ray.Direction * way;
        GroundItem? found = null;
        foreach (var item in GroundItems.All)
        {
            var away = item.Owner.Position - meeting;
            float distance = new Vector2(away.X, away.Z).Length();
            if (distance < nearest)
                (nearest, found) = (distance, item);
        }
        return found;
    }
}
