/*
 * Paints the stick and the classic buttons from the press state that the rest of the class keeps,
 * and leaves that state alone. Draw lets only repaint events through to DrawControls, which hands
 * the stick's two points to MobileHud when that look is on and otherwise paints everything itself.
 * Round puts a label on a disc, and DrawCircle tints one white texture, built at the first draw
 * and shared by all discs.
 */
using Orvane.Engine;

namespace Orvane;

partial class TouchControls
{
    static Texture? circle;

    // Written anew only when their number changes.
    PotionLabel healing = new("Q"), mana = new("W");

    /// <summary>
    /// For changes the struct in place, so a field that holds one must not be readonly: the call
    /// would then work on a copy and build the string again at each draw.
    /// </summary>
    struct PotionLabel(string key)
    {
        /// <summary>
        /// Starts at -1 so that a first count of 0 still gets its text.
        /// </summary>
        int count = -1;
        string text = "";

        public string For(int now)
        {
            if (now != count)
                (count, text) = (now, $"{key}\n{now}");
            return text;
        }
    }

    /// <summary>Over what floats above figures, behind everything else of the HUD.</summary>
    public static void Draw()
    {
        if (Gui.Event.IsRepaint && AreShown && Instance is { IsActive: true } controls)
            controls.DrawControls();
    }

    void DrawControls()
    {
        bool isHeld = stickTouchId != NOBODY;
        var at = isHeld ? stickCenter : StickHome;
        // However far the finger strays, the knob stops at the rim.
        var knob = isHeld ? Towards(stickCenter, stickPos, StickRadius) : at;
        if (MobileHud.On)
        {
            MobileHud.DrawControls(at.ToGui(), knob.ToGui());
            return;
        }

        DrawCircle(at.ToGui(), StickRadius, new(1, 1, 1, 0.1f));
        DrawCircle(knob.ToGui(), 0.45f * StickRadius, new(1, 1, 1, 0.2f));
        string skill = SkillBar.SelectedSkill < 0 ? "Skill" : Short(RynGameData.SkillName(SkillBar.SelectedSkillNumber));
        PotionKeys.SlotOf(0, out int healingCount);
        PotionKeys.SlotOf(1, out int manaCount);
        Round(AttackCircle, "ATK", new(0.85f, 0.2f, 0.15f, 0.35f));
        Round(SkillCircle, skill, new(0.2f, 0.45f, 0.9f, 0.35f));
        Round(NextSkillCircle, ">", new(0.2f, 0.45f, 0.9f, 0.25f));
        Round(MoveCircle, "M", new(0.3f, 0.65f, 0.3f, 0.35f));
        Round(HpCircle, healing.For(healingCount), new(0.8f, 0.15f, 0.15f, 0.35f));
        Round(MpCircle, mana.For(manaCount), new(0.15f, 0.3f, 0.85f, 0.35f));
    }

    static void Round(Circle button, string label, Color tint)
    {
        var centre = button.Centre.ToGui();
        DrawCircle(centre, button.Radius, tint);
        // The skin's own label style stays as it is, since this is a copy. A radius of 50 gives
        // size 16; 24 would give 8 and is raised to 9.
        var style = Gui.Skin.Label with
        {
            Align = TextAlign.MiddleCentre, Bold = true, Wrap = true, TextColor = new(1, 1, 1, 0.9f), Size = Math.Max(9, Maths.Round(0.32f * button.Radius)),
        };
        Gui.Label(Square(centre, button.Radius), label, style);
    }

    static void DrawCircle(GuiPoint centre, float radius, Color tint)
    {
        circle ??= MakeCircle();
        var before = Gui.Color;
        // The colour is global to the GUI, so it has to be put back for whatever is drawn next.
        Gui.Color = tint;
        Gui.Picture(Square(centre, radius), circle);
        Gui.Color = before;
    }

    static Rect Square(GuiPoint centre, float radius) => new(centre.X - radius, centre.Y - radius, 2 * radius, 2 * radius);

    static string Short(string name) => name.Length < 9 ? name : name[..8];

    /// <summary>A white disc whose rim fades out.</summary>
    static Texture MakeCircle()
    {
        const int SIZE = 64, MIDDLE = SIZE / 2;
        var texture = new Texture(SIZE, SIZE) { Name = "circle", Wrap = TextureWrap.Clamp };
        for (int i = 0; i < SIZE * SIZE; i++)
        {
            float x = i % SIZE + 0.5f - MIDDLE, y = i / SIZE + 0.5f - MIDDLE, distance = MathF.Sqrt(x * x + y * y) / MIDDLE;
            texture.Pixels.AsSpan(4 * i, 3).Fill(255);
            // Opaque up to 7/8 of the radius, then fading to 0 at the edge: at 0.9375 the alpha is
            // 127. Corners lie beyond 1 and are clamped to 0.
            texture.Pixels[4 * i + 3] = (byte)(255 * Maths.Clamp01((1 - distance) * 8));
        }
        texture.Changed();
        return texture;
    }
}
