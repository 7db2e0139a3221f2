/*
 * Shows short texts that rise from a position in the world, slow down and fade. Spawn limits the
 * popups of one key, picks a spot beside the target and lets FindPlace move it off young numbers,
 * then enters the popup in two shared lists: active by key, and young for the overlap test.
 * OnLateUpdate moves each popup, keeps its screen position in young current, and takes it out of
 * there before or when it ends.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane;

/// <summary>A number or short text that rises from a figure and fades. Bursts of hits spread out, so that each can be read.</summary>
[Order(200)]
sealed class DamagePopup : Component
{
    public const int KindShield = 100;
    const int MaxPerTarget = 6, PLACES = 7;
    const float BESIDE = 75, LONGEST = 1.6f, YOUNG = 0.9f, TICKS_A_SECOND = 25, SLOWER = 0.3f;

    static readonly float[] Offsets = [0, -1, 1, -0.5f, 0.5f, -1.5f, 1.5f];
    static readonly Dictionary<int, List<DamagePopup>> active = [];
    /// <summary>
    /// Runs on after a key's popups are gone, so the next one takes the next offset.
    /// </summary>
    static readonly Dictionary<int, int> seq = [];

    /// <summary>Where a young number stands on the screen. They lie side by side, since every new one looks at all of them.</summary>
    struct Seen
    {
        public Vector2 At;
        public int Letters;
        public DamagePopup Popup;
    }

    static readonly List<Seen> young = [];

    /// <summary>
    /// Index of this popup's entry in young, or -1 when it has none, as without a camera.
    /// </summary>
    int youngAt = -1;
    WorldText text = null!;
    Color baseColor;
    int key;
    float life, tick, gravity = 10;

    /// <summary>The key is the target's id, or -1 for the hero.</summary>
    public static void Spawn(Vector3 position, string value, int kind, bool onLocalPlayer, int key, bool isMonster = false)
    {
        if (!active.TryGetValue(key, out var alive))
            active.Add(key, alive = []);
        // A popup destroyed without Remove is still listed here.
        alive.RemoveAll(popup => !popup.Alive());
        while (alive.Count >= MaxPerTarget)
            alive[0].Remove();
        // Number 1 gives -45 to the side, for a player -120, and 12 up, before size scales the
        // sideways part.
        int number = seq.GetValueOrDefault(key);
        seq[key] = number + 1;

        var camera = Camera.Main;
        var right = camera?.Owner.Right ?? Vector3.UnitX;
        float distance = camera is null ? 1000 : Vector3.Distance(camera.Owner.Position, position), size = Maths.Clamp(distance / 900, 0.8f, 2.2f);
        float side = Offsets[number % Offsets.Length] * 45;
        // A player has his name and his bars above him.
        if (!isMonster)
            side += side < 0 ? -BESIDE : BESIDE;
        position += right * (size * side) + Vector3.UnitY * (number % 3 * 12);
        float height = onLocalPlayer ? 30 : 26;
        if (camera is not null)
            position = FindPlace(camera, position, height * size, value);

        var popup = new SceneObject("DamagePopup") { Position = position, LocalScale = new(size) }.Add<DamagePopup>();
        popup.key = key;
        popup.baseColor = value == "MISS" ? new(0.75f, 0.75f, 0.75f) : ColorFor(kind, onLocalPlayer);
        popup.text = popup.Owner.Add<WorldText>();
        (popup.text.Text, popup.text.Height, popup.text.Color) = (value, height, popup.baseColor);
        alive.Add(popup);
        if (camera is not null)
        {
            popup.youngAt = young.Count;
            young.Add(new() { At = camera.ToScreen(position).Point.ToVector(), Letters = value.Length, Popup = popup });
        }
    }

    public static Color ColorFor(int kind, bool received = false) => kind switch
    {
        0 => received ? Color.Red : new(1, 0.6f, 0),
        1 => Color.Cyan,
        2 => new(0, 1, 0.6f),
        3 => new(0, 0.6f, 1),
        4 => Color.Magenta,
        5 => Color.Green,
        6 => new(0.7f, 0.4f, 1),
        KindShield => new(0.8f, 1, 0),
        _ => Color.White,
    };

    public static void Reset()
    {
        active.Clear();
        seq.Clear();
        young.Clear();
    }

    public void Remove()
    {
        active.GetValueOrDefault(key)?.Remove(this);
        GrowUp();
        Owner.Destroy();
    }

    protected override void OnLateUpdate()
    {
        life += Clock.StepF;
        // The rest of a tick carries over, so the rise doesn't depend on the frame rate: a frame
        // of 0.2 s makes five steps.
        for (tick += TICKS_A_SECOND * Clock.StepF; tick >= 1; tick--)
        {
            Owner.Position += Vector3.UnitY * gravity;
            gravity -= SLOWER;
        }
        // From 10, less 0.3 a tick, gravity falls below zero at the 34th tick, about 1.36 s.
        if (gravity <= 0 || life > LONGEST)
        {
            Remove();
            return;
        }
        // Opaque until gravity drops below about 1.56, near the 29th tick; at 1 the alpha is 0.64.
        text.Color = baseColor.WithAlpha(Maths.Clamp01(gravity * 0.4f * 1.6f));
        if (life > YOUNG)
            GrowUp();
        else if (youngAt >= 0 && Camera.Main is { } camera)
            CollectionsMarshal.AsSpan(young)[youngAt].At = camera.ToScreen(Owner.Position).Point.ToVector();
    }

    /// <summary>
    /// Covers destruction that bypasses Remove; after Remove it does nothing, as youngAt is already
    /// -1.
    /// </summary>
    protected override void OnDestroy() => GrowUp();

    /// <summary>Gives its place in the list to the last one.</summary>
    void GrowUp()
    {
        if (youngAt < 0)
            return;
        var last = young[^1];
        young[youngAt] = last;
        // The moved entry's popup must learn its new index, or it would later update or remove
        // another's entry.
        last.Popup.youngAt = youngAt;
        young.RemoveAt(young.Count - 1);
        youngAt = -1;
    }

    /// <summary>The first of some places around the wanted one where no young number stands.</summary>
    static Vector3 FindPlace(Camera camera, Vector3 position, float step, string value)
    {
        var (up, right) = (camera.Owner.Up, camera.Owner.Right);
        // Height of a text line in screen pixels, at least 8, measured by projecting one step
        // upwards.
        float line = MathF.Max(8, 1.05f * (camera.ToScreen(position + up * step).Point - camera.ToScreen(position).Point).Length());
        var place = position;
        for (int i = 0; i < PLACES; i++)
        {
            // Tries the wanted place, then right and left one row up, then two and three rows up.
            // If all seven are taken, the last is used despite the overlap.
            float side = i == 0 ? 0 : i % 2 == 1 ? 0.8f : -0.8f;
            place = position + up * (1.05f * step * ((i + 1) / 2)) + right * (side * step);
            if (!Collides(camera, place, line, value))
                break;
        }
        return place;
    }

    static bool Collides(Camera camera, Vector3 place, float line, string value)
    {
        var at = camera.ToScreen(place).Point.ToVector();
        foreach (ref readonly var other in CollectionsMarshal.AsSpan(young))
        {
            var away = Vector2.Abs(other.At - at);
            // A letter counts as 0.6 of a line wide. With a line of 20, "12" and a four-letter
            // text collide when their centres are less than 36 apart sideways and 20 in height.
            if (away.Y < line && away.X < 0.6f * line * (Math.Max(value.Length, 2) + other.Letters) / 2)
                return true;
        }
        return false;
    }
}
