/*
 * Paints the round buttons in layers: DrawFace lays down shadow, disc and rim, and the other
 * methods put an icon, label, potion or weapon on top. The strength that StrengthOf gives for a
 * control is turned into separate opacities for body, rim and icon, each with its own cap. Item
 * pictures may not be ready, so DrawItem reports whether it painted one and its callers fall back
 * to a letter or a drawn sword. The one shared piece of state, iconWarned, limits the log to one
 * warning until ResetFaces.
 */
using Orvane.Engine;

namespace Orvane;

// What round buttons look like: a dark disc with a golden rim, and something on it.
partial class MobileHud
{
    static readonly Color gold = new(0.95f, 0.76f, 0.32f), darkGold = new(0.5f, 0.36f, 0.12f), litGold = new(1, 0.92f, 0.55f);

    static bool iconWarned;

    static void DrawButton(RoundButton button, HudIcon icon, bool isLit, Control control)
    {
        float strength = StrengthOf(control);
        DrawFace(button, isLit, strength);
        using (HudShapes.Fade(IconStrength(strength)))
            HudIcons.Draw(icon, button.Centre, 0.6f * button.Radius);
    }

    /// <summary>Without an icon. A strength of 1 is the usual transparency; plain ones are not transparent at all.</summary>
    static void DrawFace(RoundButton button, bool isLit, float? strength = null)
    {
        // Only the face is skipped on other events; callers still go on to their icons and texts.
        if (!Gui.Event.IsRepaint)
            return;
        var (centre, radius) = button;
        // Dividing by 0.9 cancels the disc's own alpha: a strength of 1 fades by 0.5, and 0.5
        // times 0.9 leaves 0.45. Without a strength the fade is 1 and the disc keeps its 0.9.
        using (HudShapes.Fade(strength is { } body ? MathF.Min(0.45f * body, 1) / 0.9f : 1))
        {
            HudShapes.Disc(new(centre.X, centre.Y + 0.05f * radius), 1.04f * radius, Color.Black.WithAlpha(0.35f));
            HudShapes.Disc(centre, radius, new(0.05f, 0.06f, 0.08f, 0.9f));
        }
        using (HudShapes.Fade(strength is { } rim ? MathF.Min(0.7f * rim, 1) : 1))
        {
            HudShapes.Ring(centre, radius, MathF.Max(2, 0.07f * radius), isLit ? litGold : gold);
            HudShapes.Ring(centre, 0.9f * radius, MathF.Max(1, 0.025f * radius), darkGold);
        }
    }

    /// <summary>
    /// A strength of 1 gives 0.85, and the cap is reached at about 1.18, earlier than for the rim
    /// (1.43) or the body (2.22). The icon therefore stays the clearest part.
    /// </summary>
    static float IconStrength(float strength) => MathF.Min(0.85f * strength, 1);

    /// <summary>A small button that says what it switches.</summary>
    static void DrawSwitch(RoundButton button, string label, bool isOn, Color tint, Control control)
    {
        float strength = StrengthOf(control);
        DrawFace(button, isOn, strength);
        using (HudShapes.Fade(IconStrength(strength)))
        {
            if (isOn)
                HudShapes.Disc(button.Centre, 0.86f * button.Radius, tint.WithAlpha(0.6f));
            // A single letter such as R can fill the button; longer labels such as ALT need
            // smaller type to fit.
            float size = (label.Length == 1 ? 0.95f : 0.62f) * button.Radius;
            HudShapes.Text(HudShapes.Square(button.Centre, button.Radius), label, size, isOn ? Color.White : new(0.85f, 0.85f, 0.88f), bold: true);
        }
    }

    static void DrawBarsSwitch(RoundButton button)
    {
        float strength = StrengthOf(Control.Bars), radius = button.Radius;
        bool isOn = HealthBars.On;
        // The face is never lit here, because the red ring and the heart's colour show the state.
        DrawFace(button, false, strength);
        using (HudShapes.Fade(IconStrength(strength)))
        {
            if (isOn)
                HudShapes.Ring(button.Centre, 1.02f * radius, MathF.Max(2.5f, 0.12f * radius), new(0.95f, 0.15f, 0.12f));
            // The heart is tinted through the global colour. Multiplying keeps the tint already in
            // force, and restoring it stops the red from reaching whatever is painted next.
            var color = Gui.Color;
            Gui.Color = color * (isOn ? new Color(0.92f, 0.12f, 0.1f) : new(0.55f, 0.55f, 0.58f));
            Gui.Picture(HudShapes.Square(button.Centre, 0.725f * radius), HealthBars.Heart);
            Gui.Color = color;
            HudShapes.Text(HudShapes.Square(button.Centre, radius).Moved(0, -0.08f * radius), "HP", 0.56f * radius, isOn ? Color.White : new(0.9f, 0.9f, 0.92f), bold: true);
        }
    }

    /// <summary>
    /// The key picks both the potion slot and the letter of its hot key: 0 for healing, 1 for mana.
    /// </summary>
    static void DrawPotion(RoundButton button, int key, Color color, Control control)
    {
        int slot = PotionKeys.SlotOf(key, out int count);
        float strength = StrengthOf(control), radius = button.Radius;
        // Lasts to the end of the method, so with no potion left the whole button is dimmed, not
        // just its icon.
        using var faint = HudShapes.Fade(count < 1 ? 0.6f : 1);
        DrawFace(button, false, strength);
        using (HudShapes.Fade(IconStrength(strength)))
        {
            var area = HudShapes.Square(button.Centre, 0.72f * radius).Moved(0, -0.08f * radius);
            // The order matters: a negative slot is never looked up, and DrawItem only runs for an
            // item that was found. If any step fails, the hot key's letter stands in.
            if (slot < 0 || !Hero.Inventory.TryGetValue(slot, out var item) || !DrawItem(area, item, isBig: false))
                HudShapes.Text(HudShapes.Square(button.Centre, radius), PotionKeys.HotKeyName[key], 0.9f * radius, color.WithAlpha(0.5f), bold: true);
            if (count > 0)
                HudShapes.Text(new(button.Centre.X - 0.9f * radius, button.Centre.Y + 0.2f * radius, 1.8f * radius, 0.8f * radius), $"{count}", 0.5f * radius, Color.White, TextAlign.BottomRight, bold: true);
        }
    }

    /// <summary>False as long as there is no picture of the item.</summary>
    static bool DrawItem(Rect area, in StoreItem item, bool isBig)
    {
        var state = ItemIcons.Draw(area, item, isBig);
        // One flag serves all items, so after the first missing picture further ones go
        // unreported. States other than Missing give no warning but still return false unless
        // Ready.
        if (state == ItemIcons.State.Missing && !iconWarned)
        {
            iconWarned = true;
            Log.Warning($"[HUD] sin icono 3D para {item.Group}/{item.Number}: se usa el dibujo vectorial");
        }
        return state == ItemIcons.State.Ready;
    }

    /// <summary>The attack button shows what the hero holds; good weapons glow.</summary>
    static void DrawWeapon(RoundButton button)
    {
        // Inventory slot 0 goes before slot 1. The sword is painted when both are empty or the
        // picture is not ready; a glow already painted then stays behind it.
        if ((!Hero.Inventory.TryGetValue(0, out var weapon) && !Hero.Inventory.TryGetValue(1, out weapon)) || !DrawWeapon(button, weapon))
            HudIcons.Draw(HudIcon.Sword, button.Centre, 0.6f * button.Radius);
    }

    static bool DrawWeapon(RoundButton button, in StoreItem weapon)
    {
        var (glow, strength) = GlowOf(weapon);
        if (strength > 0)
        {
            // Pulse runs from 0 to 1, faster from level 13 on. At level 15 the alpha moves between
            // 0.33 and 0.55, and the radius between 0.92 and 0.98 of the button's.
            float pulse = 0.5f + 0.5f * (float)Math.Sin((weapon.Level < 13 ? 2 : 3.2) * Clock.RealNow);
            HudShapes.Disc(button.Centre, (0.92f + 0.06f * pulse) * button.Radius, glow.WithAlpha(strength * (0.6f + 0.4f * pulse)));
        }
        var (width, height) = RynGameData.ItemSize(weapon.Group, weapon.Number);
        var matrix = Gui.Matrix;
        // Items taller than wide are laid diagonally to use the round space. The saved matrix must
        // be put back, or all later painting would be turned too.
        if (width < height)
            Gui.Turn(45, button.Centre);
        bool isDrawn = DrawItem(HudShapes.Square(button.Centre, 1.25f * button.Radius), weapon, isBig: true);
        Gui.Matrix = matrix;
        return isDrawn;
    }

    /// <summary>
    /// The first matching arm wins, so level goes before kind: an ancient weapon of level 9 gets
    /// the level's colour. Below 7 with neither kind the strength is 0 and DrawWeapon paints no
    /// glow.
    /// </summary>
    static (Color Color, float Strength) GlowOf(in StoreItem weapon) => weapon.Level switch
    {
        >= 15 => (new(1, 0.55f, 0.95f), 0.55f),
        >= 13 => (new(1, 0.8f, 0.35f), 0.42f),
        >= 11 => (new(0.5f, 0.85f, 1), 0.42f),
        >= 9 => (new(1, 0.85f, 0.5f), 0.3f),
        >= 7 => (new(0.9f, 0.9f, 1), 0.3f),
        _ when weapon.Ancient => (new(0.3f, 1, 0.85f), 0.28f),
        _ when weapon.Excellent => (new(0.35f, 0.75f, 1), 0.28f),
        _ => default,
    };

    static void ResetFaces() => iconWarned = false;
}
